/*
 * Turns calls from QZMTracking into named telemetry events with ordered parameters. Once init has
 * registered an instance, each override picks an event id and passes its pairs to Send, which
 * fills a ValueMap and gives it to sendEvent, the one way out to ZELKAnalyticsVYN. Events without
 * details share a single id through sendCountEvent and differ only in their name. Balances that
 * are not handed in are read from Currency at the moment of sending, so a caller must book a gain
 * or a cost before it reports if the figures are to include it.
 */
using System.Globalization;
using ZELK.IAP;

namespace QZM;

/// <summary>Turns the edition's events into those of the studio's telemetry. Receivers know every spelling here, odd ones too.</summary>
public partial class QZMTrackerVYN : Tracker
{
    public const string customMonetisationIAPPackClick = "Monetisation.IAPPack.Click";
    public const string customMonetisationIAPPurchasedIAP = "Monetisation.IAP.PurchasedIAP";
    public const string customSocialSocialAction = "Social.SocialAction", customSocialSocialShare = "Social.SocialShare";

    /// <summary>
    /// Shared by economiesSink and spendPoint, so spent pearls arrive as the same event as spent
    /// coins and gems, told apart by Currency.
    /// </summary>
    private const string Sink = "Economies.Currencies.Sink";

    /// <summary>
    /// Call it once. Each call makes a new instance, which addTracker does not recognise as a
    /// duplicate, and a second one would send every event twice.
    /// </summary>
    public static void init() => QZMTracking.Instance.addTracker(new QZMTrackerVYN());

    /// <summary>
    /// Send ends here, so an override of this method sees each event of the class with its finished
    /// map.
    /// </summary>
    public virtual void sendEvent(string eventID, ValueMap optParams) => ZELKAnalyticsVYN.sendEvent(eventID, optParams);

    /// <summary>The parameters keep this order.</summary>
    private void Send(string eventID, params ReadOnlySpan<(string Key, object? Value)> parameters)
    {
        var map = new ValueMap(parameters.Length);
        foreach (var (key, value) in parameters) map[key] = value;
        sendEvent(eventID, map);
    }

    /// <summary>
    /// The name travels as a parameter: findTreasure sends the id "General.countEvent" with
    /// eventName "FindTreasure".
    /// </summary>
    public void sendCountEvent(string eventName) => Send("General.countEvent", ("eventName", eventName));

    public void sendInteractionEvent(string context) =>
        Send("interaction.click", ("Context", context), ("ZELKID", QZMPVPManager.Instance.UserID));

    /// <summary>
    /// Tracker declares no such event, so Tell cannot reach it; the caller needs this tracker
    /// itself. The same holds for socialShare.
    /// </summary>
    public void socialAction(string context, string actionName, string socialNetwork) =>
        Send(customSocialSocialAction, ("Context", context), ("Action", actionName), ("SocialNetwork", socialNetwork));

    public void socialShare(string context, string content, string socialNetwork) =>
        Send(customSocialSocialShare, ("Context", context), ("Content", content), ("SocialNetwork", socialNetwork));

    // ---- the store

    public override void IAPPackClick(string AnalyticsName, string context, string actionName) =>
        Send(customMonetisationIAPPackClick, ("AnalyticsName", AnalyticsName), ("Context", context), ("ActionName", actionName));

    /// <summary>Only the edition's own products; an amount that is no number counts as 0.</summary>
    public override void IAPPurchased(ILocalStoreProduct? product, IIAPTransaction transaction)
    {
        // A null product matches neither type and leaves here too, so product is not null below.
        if (product is not (LocalStoreProduct or TierPackLocalStoreProduct)) return;
        // Only a plain whole number passes: "500" gives 500, while "2.5" and "1,000" give 0.
        var amount = int.TryParse(product.AnalyticsAmount, CultureInfo.InvariantCulture, out var number) ? number : 0;
        Send(customMonetisationIAPPurchasedIAP, ("SpenderType", ZELKAnalytics.GetSpenderType()), ("IAPResult", "Succeeded"),
            ("IAP", product.AnalyticsName), ("DollarPrice", product.UsdPriceEstimation),
            ("PurchaseNumber", ZELKAnalytics.m_TotalPurchaseCount), ("CurrencyIssued", product.AnalyticsType), ("Amount", amount),
            ("CoinsBalance", Currency.coins), ("GemsBalance", Currency.gems), ("TransactionID", transaction.TransactionId));
    }

    public override void findTreasure() => sendCountEvent("FindTreasure");
    /// <summary>
    /// A pack named "box" with 30 gems is counted as "box_30", so each pair of name and amount is
    /// an event name of its own.
    /// </summary>
    public override void purchasedRandomPack(string analytics, int gems) => sendCountEvent($"{analytics}_{gems}");
    public override void redeem(string code) => sendCountEvent("duihuan" + code);

    public override void economiesSink(string sink, string virtualGood, string currency, int buyNumber, int amount,
        string hasMoneyBeenSpentIngame) =>
        Send(Sink, ("Sink", sink), ("VirtualGood", virtualGood), ("Currency", currency), ("BuyNumber", buyNumber), ("Amount", amount),
            ("PostPurchaseFlag", hasMoneyBeenSpentIngame), ("GemsBalance", Currency.gems), ("CoinsBalance", Currency.coins));

    // ---- matches and their pearls

    public override void pvpMatchMakingSuccess() => sendCountEvent("PVP");
    public override void entrancePointShop(string from) => sendCountEvent("PointFrom_" + from);
    public override void clickBuyPointShopItem(string item) => sendCountEvent("PointClick_" + item);
    public override void clickWantPoint(string from) => sendCountEvent("PointWant_" + from);
    /// <summary>
    /// The menu's button passes "main", which is counted as "PVPFrom_main".
    /// </summary>
    public override void entrancePVP(string from) => sendCountEvent("PVPFrom_" + from);

    /// <summary>
    /// Uses the general event for income with a fixed source and currency. QZMTracking drops an
    /// amount of 0 before it gets here.
    /// </summary>
    public override void earnPoint(int point) =>
        Send("Economies.Currencies.Source", ("Source", "PVP"), ("Currency", "Points"), ("Amount", point),
            ("GemsBalance", Currency.gems), ("CoinsBalance", Currency.coins), ("PointsBalance", Currency.points));

    /// <summary>
    /// Unlike economiesSink, it takes the buy number from ZELKAnalytics instead of from the caller,
    /// and it adds the balance of points.
    /// </summary>
    public override void spendPoint(int point, string virtualGood, string purchaseFlag) =>
        Send(Sink, ("Sink", "PointItem"), ("VirtualGood", "Point_" + virtualGood), ("Currency", "Points"),
            ("BuyNumber", ZELKAnalytics.BuyNumber), ("Amount", point), ("PostPurchaseFlag", purchaseFlag),
            ("GemsBalance", Currency.gems), ("CoinsBalance", Currency.coins), ("PointsBalance", Currency.points));
}
