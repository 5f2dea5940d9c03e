/// <summary>Events of coins and gems: what they buy, and where they come from.</summary>
public sealed partial class ZELKAnalyticsVYN
{
    /// <summary>
    /// Sink is the event ID for all spending and has to stay equal to its entry in EventsIDs, or
    /// the event is no longer among those that may be kept. Coins and Gems name the currency for
    /// spending and for income alike, so the two sides can be compared.
    /// </summary>
    private const string Sink = "Economies.Currencies.Sink", Coins = "Coins", Gems = "Gems", Item = "Item";

    /// <summary>
    /// The good's name packs three values together: shark "Reef", attribute "Bite" and level 3 give
    /// "ReefBiteLevel3".
    /// </summary>
    public override void ReportBoughtAttribute(string? shark, string? attribute, int level, int coins, string? PostPurchaseFlag) =>
        ReportSink("Attribute", $"{shark}{attribute}Level{Digits(level)}", Coins, coins, PostPurchaseFlag);

    public override void ReportBoughtItemWithCoins(string? item_type, string? item_name, int coins, string? PostPurchaseFlag) =>
        ReportSink(Item, item_name, Coins, coins, PostPurchaseFlag);

    /// <summary>
    /// SinkOf files a bought continue apart from ordinary items; the coin variant above uses Item
    /// for whatever type it is given.
    /// </summary>
    public override void ReportBoughtItemWithGems(string? item_type, string? item_name, int gems, string? PostPurchaseFlag) =>
        ReportSink(SinkOf(item_type), item_name, Gems, gems, PostPurchaseFlag);

    /// <summary>
    /// No coins or gems are spent, so "Video" stands in the currency field and the amount is 0.
    /// </summary>
    public override void ReportBoughtItemWithVideoView(string? item_type, string? item_name, string? PostPurchaseFlag) =>
        ReportSink(SinkOf(item_type), item_name, "Video", 0, PostPurchaseFlag);

    /// <summary>
    /// Takes the shark path because that record also carries the two discount fields.
    /// </summary>
    public override void ReportBoughtSharkWithCoins(string? shark, int coins, string? PostPurchaseFlag, int percentageDiscounted,
        string? discountEventId) => ReportSharkSink(shark, Coins, coins, PostPurchaseFlag, percentageDiscounted, discountEventId);

    public override void ReportBoughtSharkWithGems(string? shark, int gems, string? PostPurchaseFlag, int percentageDiscounted,
        string? discountEventId) => ReportSharkSink(shark, Gems, gems, PostPurchaseFlag, percentageDiscounted, discountEventId);

    public override void ReportRerollPinataWithGems(int gems) => ReportSink("pinata", "", Gems, gems, "");
    /// <summary>
    /// For a gift the source fills the currency field and the amount is 0, so sums of spending are
    /// not raised by gifts.
    /// </summary>
    public override void ReportGiftedItem(string? itemName, string? source) => ReportSink(Item, itemName, source, 0, "");
    public override void ReportGiftedShark(string? shark, string? source) => ReportSink("Shark", shark, source, 0, "");

    /// <summary>
    /// Goes straight to sendEvent with three fields. Readers of the sink event must therefore
    /// accept records without balances, BuyNumber, VirtualGood or PostPurchaseFlag.
    /// </summary>
    public override void ReportCurrenciesSinkWithStrSource(string? sink, string? currency, int amount) =>
        sendEvent(Sink, new() { ["Sink"] = sink, ["Currency"] = currency, ["Amount"] = amount });

    /// <summary>
    /// The match is exact and case-sensitive; null or another type gives Item.
    /// </summary>
    private static string SinkOf(string? itemType) => itemType == "SaveMe" ? "Continue" : Item;

    private void ReportSink(string sink, string? good, string? currency, int amount, string? postPurchase) =>
        Report(Sink, () => SinkRecord(sink, good, currency, amount, postPurchase));

    /// <summary>
    /// Copies the common record into a new map and adds the discount fields, so a change in
    /// SinkRecord reaches shark purchases too. IsEvolved decides whether the sink is "Evolve" or
    /// "Shark".
    /// </summary>
    private void ReportSharkSink(string? shark, string currency, int amount, string? postPurchase, int discount, string? discountId) =>
        Report(Sink, () => new(SinkRecord(IsEvolved(shark) ? "Evolve" : "Shark", shark, currency, amount, postPurchase))
        {
            ["PercentageDiscounted"] = discount,
            ["DiscountEventId"] = discountId,
        });

    /// <summary>
    /// The balances are read from Sharks while the record is built. Whether they include this
    /// purchase depends on whether the caller changed them before reporting, so keep that order
    /// when moving a call.
    /// </summary>
    private static ValueMap SinkRecord(string sink, string? good, string? currency, int amount, string? postPurchase) => new()
    {
        ["Sink"] = sink,
        ["VirtualGood"] = good,
        ["Currency"] = currency,
        ["BuyNumber"] = ZELKAnalytics.BuyNumber,
        ["Amount"] = amount,
        ["PostPurchaseFlag"] = postPurchase,
        ["GemsBalance"] = Sharks.PremiumCurrency,
        ["CoinsBalance"] = Sharks.Currency,
    };

    // ---- sources

    public override void ReportCurrencyCollected(string? source, bool isPremiumCurrency, int amount, int coinBalance, int gemBalance) =>
        ReportCurrencyCollectedWithStrSource(source, isPremiumCurrency ? Gems : Coins, amount, coinBalance, gemBalance);

    /// <summary>
    /// The currency is "Points" whatever isPremiumCurrency says.
    /// </summary>
    public override void ReportCurrencyCollectedWithHonor(string? source, bool isPremiumCurrency, int amount, int coinBalance,
        int gemBalance) => ReportCurrencyCollectedWithStrSource(source, "Points", amount, coinBalance, gemBalance);

    /// <summary>
    /// Unlike the sink record, the balances come from the caller and not from Sharks.
    /// </summary>
    public override void ReportCurrencyCollectedWithStrSource(string? source, string? currency, int amount, int coinBalance,
        int gemBalance) => Report("Economies.Currencies.Source", () => new()
        {
            ["Source"] = source,
            ["Currency"] = currency,
            ["Amount"] = amount,
            ["GemsBalance"] = gemBalance,
            ["CoinsBalance"] = coinBalance,
        });
}
