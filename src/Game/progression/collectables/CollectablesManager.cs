using System.Linq;

/// <summary>Dated hunts: their items come into the sea one after another, and the last one brings a gift.</summary>
public sealed partial class CollectablesManager
{
    public const string DATE_FORMAT = "yyyy-MM-dd";

    private const string BuiltIn = "Rorizuda2018", CountKey = "itemsCollected";

    /// <summary>Its type is one of those of the things to find; its text is said when it is eaten, and may be empty.</summary>
    [Record]
    public sealed class Item
    {
        public string sku = "", tid = "";
        public TypeAttributes.TypeID type;
    }

    private readonly List<Collectable> m_allCollectables;
    private ValueMap mPersistence = [];

    /// <summary>The hunt whose tip was due at the last start of a run; their number for none, -1 before the first run.</summary>
    public int m_tipIndex { get; private set; } = -1;

    public CollectablesManager(Settings_Collectables? settings)
    {
        m_allCollectables = [.. settings?.allCollectables ?? []];
        if (GetCollectableByName(BuiltIn) is not { } hunt) return;
        hunt.m_startDate = "2018-12-14";
        hunt.m_expireDate = "2019-01-01";
        hunt.m_IntervalInHours = 12;
        hunt.LoadRemoteConfig(RemoteConfigManager.Instance, BuiltIn);
    }

    public void LoadRemoteConfig(RemoteConfigManager remoteConfig)
    {
        foreach (var name in remoteConfig.GetVariableString("RemoteConfigSwitch.CollectableName", "").Split(','))
            foreach (var hunt in m_allCollectables) if (hunt.m_name == name) hunt.LoadRemoteConfig(remoteConfig, name);
    }

    public void Initialize() => CheckAndActivateCollectable();

    public void CheckAndActivateCollectable()
    {
        foreach (var hunt in m_allCollectables)
            hunt.ActivateIfDue(GameDataUtils.GetValue(mPersistence.GetValueOrDefault(hunt.m_name) as ValueMap, CountKey, 0));
    }

    public void OnGamePlayStart()
    {
        CheckAndActivateCollectable();
        m_tipIndex = m_allCollectables.TakeWhile(static hunt => !hunt.IsActive || hunt.IsTipShown).Count();
        if (m_tipIndex < m_allCollectables.Count) m_allCollectables[m_tipIndex].MarkTipShown();
    }

    public Collectable? GetCollectableByName(string name)
    {
        foreach (var hunt in m_allCollectables) if (hunt.m_name == name) return hunt;
        return null;
    }

    public Collectable? GetCollectableByReward(string rewardId) => m_allCollectables.Find(hunt => hunt.m_rewardId == rewardId);
    public bool IsCollectableActive(string name) => GetCollectableByName(name) is { IsActive: true };
    public bool IsCollectableCompleted(string name) => GetCollectableByName(name) is { IsCompleted: true };
    public bool IsCollectableItemCollected(string name, string sku) => GetCollectableByName(name)?.IsItemCollected(sku) ?? false;
    public bool IsCollectableItemReadyToBeSpawned(string name, string sku) => GetCollectableByName(name)?.IsItemDue(sku) ?? false;

    public void OnCollectableCollected(TypeAttributes.TypeID id) =>
        m_allCollectables.Find(hunt => hunt.m_itemsList.Exists(item => item.type == id))?.Collect(id);

    public void Load(ValueMap? data) => mPersistence = data ?? mPersistence;

    /// <summary>What the save holds of hunts that do not run stays as it is.</summary>
    public ValueMap Save()
    {
        foreach (var hunt in m_allCollectables) if (hunt.IsActive) mPersistence[hunt.m_name] = new ValueMap { [CountKey] = hunt.ItemsCollected };
        return mPersistence;
    }
}
