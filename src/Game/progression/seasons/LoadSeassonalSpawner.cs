/// <summary>Puts the places of the seasons that are on into the sea, once, when a run's scene starts.</summary>
public sealed class LoadSeassonalSpawner : Component
{
    public const string Folder = "Prefabs/SeassonalSpawners/";

    /// <summary>One that belongs to a campaign also needs that campaign, whose sku is its key.</summary>
    public readonly record struct Seasson(string m_seassonKey, string m_seassonSpawnerPrefabName, bool m_defaultValue = false,
        bool m_isLiveEventCollectable = false);

    [Stored] public Seasson[] m_seassons = [];
    [Stored] public string m_ruroruPortalsPrefabName = "";
    [Stored, Optional("then they stand by themselves")] public Thing? m_ruroruPortalsParent;

    protected override void Wake()
    {
        foreach (var season in m_seassons) if (IsOn(season)) Place(Folder + season.m_seassonSpawnerPrefabName);
        if (Surroundings.ChosenShark != SharkType.ruroru || m_ruroruPortalsPrefabName == "") return;
        if (Templates.Get(Folder + m_ruroruPortalsPrefabName) is { } portals) Templates.Make(portals, under: m_ruroruPortalsParent).Name = portals.Name;
    }

    private static bool IsOn(Seasson season) =>
        RemoteConfigManager.Instance.GetVariableBoolean("RemoteConfigSwitch." + season.m_seassonKey, season.m_defaultValue)
        && (!season.m_isLiveEventCollectable
            || LiveEventCollectablesManager.Instance.GetCurrentLiveEvent() is { IsActive: true } campaign && campaign.m_sku == season.m_seassonKey);

    private void Place(string path)
    {
        if (Templates.Get(path) is { } places) Templates.Make(places, under: Thing);
        else ZELK.ZELKLogger.LogError($"Spawners Prefab with path {path}can't be found");
    }
}
