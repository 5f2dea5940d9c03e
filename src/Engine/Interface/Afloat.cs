namespace SharkTide.Engine;

/// <summary>Its element is placed over something in the scene anew in every frame. Like that, it is drawn between the last two.</summary>
[FrameOrder(1000)]
public sealed class Afloat : Component
{
    private Vector2 before, now;
    private int teleports;

    /// <summary>From where it lies to where it is drawn.</summary>
    internal Vector2 Lag => (before - now) * (1 - Stage.Between);

    protected internal override void SwitchedOn() => (before, teleports) = (now, -1);

    protected internal override void AfterFrame()
    {
        (before, now) = (now, Thing.Position.XY());
        if (teleports != Thing.TeleportStamp) (before, teleports) = (now, Thing.TeleportStamp);
    }
}
