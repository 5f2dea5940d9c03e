/// <summary>Opens the map of the sea. There is none yet, so nobody may see it.</summary>
public sealed partial class MapManager
{
    public bool IsMapOpened { get; private set; }

    public bool CanShowMap() => false;
    public void OnButtonMapClicked() { }
}
