/// <summary>Switches its object off on platforms that its flags do not admit.</summary>
[Unplaced("the game runs on one platform, and shows all it has")]
public sealed class PlatformExclusive : Component
{
    [Stored] public PlatformUtils.PlatformFlags platformFlags = new();

    protected override void SwitchedOn() => DisableIfRequired();

    public void DisableIfRequired() { if (!PlatformUtils.Instance.FlagsMatchCurrentPlatform(platformFlags)) Thing.On = false; }
}
