/*
 * Turns changes of the player's currencies into "role-income-update" logs for the partner. They
 * come in two ways: the nested sender overrides the game's own reports, and currencyUpdate takes
 * changes told through the tracker. Both end in roleIncomeUpdate, which has SendIncome build the
 * log and hand it to IAPCNManager.
 */
namespace QZM;

/// <summary>Tells the partner of every change of coins, gems and pearls.</summary>
public sealed class QZMTrackerSandrel : Tracker
{
    /// <summary>Hears the changes that the game reports by itself.</summary>
    public sealed class QZMZELKAnalyticsSandrel : ZELKAnalyticsEventSender
    {
        /// <summary>
        /// The balance is read from Currency at the time of the report. The source is joined
        /// without separators: shark "A", attribute "B" and level 3 give "AB3".
        /// </summary>
        public override void ReportBoughtAttribute(string? shark, string? attribute, int level, int coins, string? PostPurchaseFlag) =>
            roleIncomeUpdate(false, Currency.Type.Coins, coins, Currency.coins, $"{shark}{attribute}{level}");

        public override void ReportBoughtSharkWithCoins(string? shark, int coins, string? PostPurchaseFlag, int percentageDiscounted,
            string? discountEventId) => roleIncomeUpdate(false, Currency.Type.Coins, coins, Currency.coins, shark);

        public override void ReportBoughtSharkWithGems(string? shark, int gems, string? PostPurchaseFlag, int percentageDiscounted,
            string? discountEventId) => roleIncomeUpdate(false, Currency.Type.Gems, gems, Currency.gems, shark);

        /// <summary>
        /// Unlike the purchases above, it sends the balance that came with the report and does not
        /// read Currency.
        /// </summary>
        public override void ReportCurrencyCollected(string? source, bool isPremiumCurrency, int amount, int coinBalance, int gemBalance)
        {
            if (isPremiumCurrency) roleIncomeUpdate(true, Currency.Type.Gems, amount, gemBalance, source);
            else roleIncomeUpdate(true, Currency.Type.Coins, amount, coinBalance, source);
        }
    }

    /// <summary>
    /// Adds the tracker only; the nested sender is not registered here.
    /// </summary>
    public static void init() => QZMTracking.Instance.addTracker(new QZMTrackerSandrel());

    /// <summary>
    /// The sign moves into the direction: -30 becomes a decrease of 30, sent as updateType "0" and
    /// itemCount 30. A count of 0 goes out as a decrease of 0.
    /// </summary>
    public override void currencyUpdate(Currency.Type currency, int count, int remains, string source) =>
        roleIncomeUpdate(count > 0, currency, Math.Abs(count), remains, source);

    /// <summary>Never fails: it is called in the middle of payments.</summary>
    public static void roleIncomeUpdate(bool isIncrease, Currency.Type currency, int count, int remains, string? source) =>
        FlowManager.Guard(nameof(QZMTrackerSandrel), () => SendIncome(isIncrease, currency, count, remains, source));

    /// <summary>
    /// Called from within the guarded lambda, so that building the map, with its call for the shark
    /// progression, is guarded as well as the sending. Expects a count without sign, as isIncrease
    /// alone tells the direction; coins alone are marked as not precious.
    /// </summary>
    private static void SendIncome(bool isIncrease, Currency.Type currency, int count, int remains, string? source) =>
        IAPCNManager.Instance.sendGameInfoLog("91", "role-income-update", new ValueMap
        {
            ["roleLevel"] = ZELKAnalytics.GetMaxSharkProgression(),
            ["roleVipLevel"] = 0,
            ["updateType"] = isIncrease ? "1" : "0",
            ["itemId"] = currency.ToString(),
            ["itemName"] = itemName(currency),
            ["isPrecious"] = currency == Currency.Type.Coins ? "0" : "1",
            ["itemCount"] = count,
            ["remains"] = remains,
            ["custom"] = source,
        });

    /// <summary>The partner's own words, whatever language the game shows.</summary>
    public static string itemName(Currency.Type c) => c switch
    {
        Currency.Type.Coins => "金币",
        Currency.Type.Gems => "宝石",
        Currency.Type.Points => "珍珠",
        _ => c.ToString(),
    };
}
