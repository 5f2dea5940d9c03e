/// <summary>What changed in the sea for good, and the parts that other managers fill by themselves.</summary>
public sealed partial class PersistencePopulation
{
    /// <summary>
    /// Stands after each name in the list of locked portals, so no portal's name may contain it.
    /// </summary>
    private const char Delimiter = '|';
    private const string LockedPortals = "AreaTransitionManager.LockedPortals", UnlockTime = "AreaTransitionManager.UnlockTime.";

    /// <summary>
    /// Each entry only holds delegates; the managers are asked when Load or Store runs, not when
    /// this class is first used. An absent text arrives as an empty string, an absent number as 0.
    /// </summary>
    private static readonly Value[] spawners =
    [
        Text("PermanentDeletedSpawners", SpawnerManager.GetPermanentDeletedSpawners, SpawnerManager.LoadPermanentDeletedSpawners),
        Number("GiantCrabLastKilledType", static () => (int)GiantCrabSpawnerData.ms_lastKilledType,
            static v => GiantCrabSpawnerData.ms_lastKilledType = (GiantCrabType)v),
    ];

    /// <summary>
    /// An absent node still reaches its owner, as an empty one. Failures differ by direction: a
    /// throwing Save is logged and skipped, a throwing Load ends the whole load.
    /// </summary>
    private static readonly Value[] purchases =
    [
        Section("InAppPurchase", static node => ZELK.IAP.InAppPurchase.Instance.Load(node), static () => ZELK.IAP.InAppPurchase.Instance.Save()),
    ];

    private static readonly Value[] events =
    [
        Section("LiveEventsFacade", static node => ZELK.LiveEvents.LiveEventsManager.Instance.Load(node),
            static () => ZELK.LiveEvents.LiveEventsManager.Instance.Save()),
        Section("LiveEventCollectables", static node => LiveEventCollectablesManager.Instance.Load(node),
            static () => LiveEventCollectablesManager.Instance.Save()),
        Section("GreenGameJam", static node => REZManager.Instance.Load(node), static () => REZManager.Instance.Save()),
        Section("BFOCrossPromotion", static node => GameCrossPromoManager.Instance.Load(node), static () => GameCrossPromoManager.Instance.Save()),
        Section("InterstitialQueue", static node => GameInterstitialManager.Instance.GetQueue.Load(node),
            static () => GameInterstitialManager.Instance.GetQueue.Save()),
    ];

    private static readonly Value[] collectables =
    [
        Section("Collectables", static node => Deza._Instance._CollectablesManager.Load(node),
            static () => Deza._Instance._CollectablesManager.Save()),
        Section("AppsFlyer", ZELKAnalyticsAppsFlyer.Load, ZELKAnalyticsAppsFlyer.Save),
    ];

    private static readonly Value[] offers =
    [
        Section("OfferWall", OfferWallManager.Load, OfferWallManager.Save),
        Section("SharkInvaders", static node => SharkInvadersManager.Instance.Load(node), static () => SharkInvadersManager.Instance.Save()),
        Section("Xpromo", static node => XpromoManager.Instance.Load(node), static () => XpromoManager.Instance.Save()),
        Section("IncomingRewards", static node => IncomingRewardsManager.Instance.Load(node), static () => IncomingRewardsManager.Instance.Save()),
    ];

    /// <summary>
    /// Runs last, as the callback that ApplyData and GenerateData pass on; a direct caller of
    /// ApplyDataZELK gives its own step instead. The reactivation time has a Value of its own
    /// because GetUnlockTime accepts an unreadable time, where GetDateTime would throw.
    /// </summary>
    private static readonly Value[] edition =
    [
        new(static () => AreaTransitionPortal.PortalReactivationTime = GetUnlockTime("AreaTransitionPortal.PortalReactivationTime", default),
            static () => AddValue("AreaTransitionPortal.PortalReactivationTime", AreaTransitionPortal.PortalReactivationTime)),
        Section("qzm.pvp.pMIDs", static node => QZM.PVPUIManager.Instance.load(node), static () => QZM.PVPUIManager.Instance.save()),
        Section("qzm.mDiscovery", static node => QZM.QZMManager.Instance.missionDiscovery.load(node),
            static () => QZM.QZMManager.Instance.missionDiscovery.save()),
        Section("qzm.vur", static node => QZM.DataVaderEdu.Instance.load(node), static () => QZM.DataVaderEdu.Instance.save()),
        Section("qzm.sharkHome", static node => QZM.QZMSharkHomeManager.Instance.Load(node), static () => QZM.QZMSharkHomeManager.Instance.Save()),
    ];

    private static void LoadPortals()
    {
        var text = GetString(LockedPortals, "");
        if (text == "") return;
        // Taken once: a listed portal with no time in the save gets this moment as its unlock
        // time.
        var now = Clock.LocalNow;
        var names = text.Split(Delimiter);
        // The stored list ends with the delimiter, so "a|b|" splits into a, b and an empty name.
        // The empty one stays in, with the present time, which keeps names and times in step by
        // index.
        var times = Array.ConvertAll(names, name => name == "" ? now : GetUnlockTime(UnlockTime + name, now));
        AreaTransitionManager.LoadUnlockTimeForPortals(names, times);
    }

    /// <summary>A time that cannot be read opens its portal; the rest of the save is worth more.</summary>
    private static DateTime GetUnlockTime(string key, DateTime open)
    {
        // Text such as "abc" and ticks below zero both arrive as FormatException, because Read
        // wraps what the conversion throws.
        try { return GetDateTime(key, open); }
        catch (FormatException) { return open; }
    }

    private static void StorePortals()
    {
        var locked = "";
        foreach (var (portal, time) in AreaTransitionManager.TimeLockedPortals)
        {
            // An open portal gets no name in the list. A time still in the save from an earlier
            // lock is then not read, since LoadPortals looks up times only for listed names.
            if (!time.IsLocked()) continue;
            locked += portal + Delimiter;
            AddValue(UnlockTime + portal, time.NextUnlockTime);
        }
        // Written even when empty, or the old list would stay in the save and its portals would be
        // loaded as locked ones again.
        AddValue(LockedPortals, locked);
    }
}
