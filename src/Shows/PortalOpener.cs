namespace SharkTide.Shows;

/// <summary>"place shows/OpenPortal 0 0" lets the shark with the portal power use it at once, charged or not.</summary>
public sealed class PortalOpener : Component
{
    [Template("shows/OpenPortal")]
    private static void Build(Thing root) => root.Add<PortalOpener>();

    protected override void FirstFrame()
    {
        if (PortalController.Instance is { } power) power.OpenPortal();
        Thing.Remove();
    }
}
