using ZELK.IAP;

namespace QZM;

/// <summary>Names events for a counting service. This build is connected to none, and does not add the tracker.</summary>
public sealed class QZMTrackerUmeng : Tracker
{
    /// <summary>Hears the one report of the game that the service counts.</summary>
    public sealed class QZMZELKAnalyticsUmeng : ZELKAnalyticsEventSender
    {
        public override void ReportXmasTreePartCollected(string? partName) => Count("XmasTreePartCollected", partName);
    }

    private const string common = "CommonEvent";

    /// <summary>Where a service would be connected: each event with its id and its label.</summary>
    public static event Action<string, string?>? Counted;

    public static void init() { }

    private static void Count(string eventID, string? label) => Counted?.Invoke(eventID, label);

    public override void IAPPackClick(string AnalyticsName, string context, string actionName) => Count(actionName, AnalyticsName);
    public override void IAPPurchased(ILocalStoreProduct? product, IIAPTransaction transaction) => Count("BuyIAP", product?.AnalyticsName);
    public override void findTreasure() => Count(common, "FindTreasure");
    public override void purchasedRandomPack(string analytics, int gems) => Count(common, $"{analytics}_{gems}");
    public override void redeem(string code) => Count(common, "duihuan" + code);
    public override void kitOfflineExit() => Count(common, "offline-exit");
    public override void kitOfflineRetry() => Count(common, "offline-retry");
    public override void dailyMissionClick() => Count(common, DailyTask);
    public override void dailyMissionOffline() => Count(common, DailyTaskOffline);
    public override void guestClick() => Count(common, TouristModeClick);
}
