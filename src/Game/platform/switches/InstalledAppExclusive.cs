/// <summary>Marks an object that depends on a sibling game being installed. On this platform it changes nothing.</summary>
[Unplaced("the game runs on one platform, where it cannot see what else is installed")]
public sealed class InstalledAppExclusive : Component
{
    [Stored] public string m_applicationURI = "local.sharktide.bfx";
    [Stored] public bool m_activeWhenInstalled;
}
