/// <summary>Things to find in the sea that come and go with the season.</summary>
public sealed partial class CollectablesManager
{
    /// <summary>One collection.</summary>
    public sealed partial class Collectable
    {
        public string m_name = "";
    }

    public Collectable? GetCollectableByReward(string rewardId) => null;
    public void Initialize() { }
    public void OnGamePlayStart() { }
    public void OnCollectableCollected(TypeAttributes.TypeID id) { }
    public bool IsCollectableActive(string name) => false;
    public bool IsCollectableItemReadyToBeSpawned(string collectableName, string collectableItemSku) => false;

    private ValueMap kept = [];

    /// <summary>Its part of the save, which nothing here changes yet.</summary>
    public void Load(ValueMap data) => kept = data;
    public ValueMap Save() => kept;
}
