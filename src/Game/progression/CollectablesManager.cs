/// <summary>Things to find in the sea that come and go with the season.</summary>
public sealed partial class CollectablesManager
{
    public void Initialize() { }
    public void OnGamePlayStart() { }
    public bool IsCollectableActive(string name) => false;
    public bool IsCollectableItemReadyToBeSpawned(string collectableName, string collectableItemSku) => false;
}
