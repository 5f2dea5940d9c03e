/*
 * Reports what is bought with coins, gems, video views and money, and keeps the running totals of
 * spending and purchases. Coin and gem reports send their event first and add the price to the
 * spent total afterwards. Money enters through ReportIAPPurchasedZELK, which unwraps a promotion,
 * adds the dollars, sends the general event, lets ReportPack choose the coin or gem report and
 * raises the purchase count last. That order matters, because the pack reports take a count of 0
 * as the sign of a first purchase. The pre-purchase data is a snapshot and sends nothing.
 */
using ZELK;
using ZELK.IAP;
using SharkDiscount = SharkDiscountsManager.SharkDiscount;

/// <summary>What is bought with coins, gems and money.</summary>
public static partial class ZELKAnalytics
{
    /// <summary>Money was spent since the game was opened.</summary>
    public static bool mIsPayingSession;

    /// <summary>
    /// Evaluated anew at each use, so an event carries the state at the moment its lambda runs.
    /// </summary>
    private static string PostPurchaseFlag => HasEverSpentMoney.ToString();

    // ---- with coins and gems

    public static void ReportBoughtItemWithCoins(string item_type, string item_name, int coins, bool consumable, bool increaseBuyNumber)
    {
        // The caller decides whether this counts as a buy; the shark and attribute reports raise
        // BuyNumber unconditionally.
        if (increaseBuyNumber) BuyNumber++;
        Debug.Log(BalanceLine("BoughtItemWithCoins", coins, item_name));
        Send(sender => sender.ReportBoughtItemWithCoins(item_type, item_name, coins, PostPurchaseFlag));
        // Added after the Send call, so a reader of the total up to that point sees the spending
        // before this purchase.
        m_TotalCoinsSpent += coins;
    }

    public static void ReportBoughtItemWithGems(string item_type, string item_name, int gems, bool consumable, bool increaseBuyNumber)
    {
        if (increaseBuyNumber) BuyNumber++;
        Debug.Log(BalanceLine("BoughtItemWithGems", gems, item_name));
        Send(sender => sender.ReportBoughtItemWithGems(item_type, item_name, gems, PostPurchaseFlag));
        m_TotalGemsSpent += gems;
    }

    /// <summary>
    /// A video view has no price, so BuyNumber rises but neither spent total does.
    /// </summary>
    public static void ReportBoughtItemWithVideoView(string item_type, string item_name, bool consumable, bool multiplayer)
    {
        BuyNumber++;
        Send(sender => sender.ReportBoughtItemWithVideoView(item_type, item_name, PostPurchaseFlag));
    }

    public static void ReportBoughtItemByName(string name)
    {
        BuyNumber++;
        // The name is normalised so that spelling in capitals or with spaces does not split the
        // statistics: "Extra Life" becomes "extra_life". The invariant culture keeps the result
        // the same on devices set to other languages.
        Send(sender => sender.ReportBoughtItemByName(name.ToLowerInvariant().Replace(' ', '_'), GetSpenderType(), PostPurchaseFlag));
    }

    public static void ReportBoughtSharkWithCoinsZELK(SharkType sharkType, int coins, SharkDiscount? sharkDiscount)
    {
        BuyNumber++;
        Debug.Log(BalanceLine("BoughtSharkWithCoins", coins, NameOf(sharkType)));
        // Without a discount the event carries a discount of 0 and the event name "none".
        Send(sender => sender.ReportBoughtSharkWithCoins(NameOf(sharkType), coins, PostPurchaseFlag,
            Percent(sharkDiscount?.coinsDiscount ?? 0), EventOf(sharkDiscount)));
        m_TotalCoinsSpent += coins;
        // Cells are indexed by growth level from 0, so Levels - 1 is the last one. This second
        // event sets the figures of that level beside the totals over the levels.
        const int last = Levels - 1;
        Send(sender => sender.ReportSharkTotals(NameOf(sharkType), Cell(m_ScoreSharkLevel, last), Cell(m_TimeSharkLevel, last),
            Cell(m_CoinsCollectedSharkLevel, last), Cell(m_GemsCollectedSharkLevel, last),
            Total(m_ScoreShark), Total(m_TimeShark), Total(m_CoinsCollectedShark), Total(m_GemsCollectedShark)));
    }

    public static void ReportBoughtSharkWithGemsZELK(SharkType sharkType, int gems, SharkDiscount? sharkDiscount)
    {
        BuyNumber++;
        Debug.Log(BalanceLine("BoughtSharkWithGems", gems, NameOf(sharkType)));
        Send(sender => sender.ReportBoughtSharkWithGems(NameOf(sharkType), gems, PostPurchaseFlag,
            Percent(sharkDiscount?.gemsDiscount ?? 0), EventOf(sharkDiscount)));
        m_TotalGemsSpent += gems;
    }

    /// <summary>
    /// Keeps two cases apart: "none" means that there was no discount, "unknown" that there was one
    /// without an event id.
    /// </summary>
    private static string EventOf(SharkDiscount? discount) => discount == null ? "none" : discount.eventID ?? "unknown";

    public static void ReportBoughtAttributeZELK(SharkType sharkType, string attribute, int level, int coins)
    {
        BuyNumber++;
        Debug.Log(BalanceLine("BoughtAttributeWithCoins", coins, attribute));
        Send(sender => sender.ReportBoughtAttribute(NameOf(sharkType), attribute, level, coins, PostPurchaseFlag));
        m_TotalCoinsSpent += coins;
    }

    // ---- with money

    /// <summary>The reports of a pack see its dollars counted, but not yet the purchase: the first has number 0.</summary>
    public static void ReportIAPPurchasedZELK(ILocalStoreProduct product, IIAPTransaction transaction)
    {
        mIsPayingSession = true;
        // A promotion wraps the pack that is really sold. It is swapped for its base product
        // before anything else, because the price, the remote info and the type tests in
        // ReportPack must all see that pack.
        if (product is NewsPromoManager.PromoOfferProduct promotion)
        {
            product = promotion.GetBaseProduct;
            m_TotalPromoPurchaseCount++;
        }
        m_TotalDollarsPurchased += product.UsdPriceEstimation;
        // Without remote info only this general event is left out; the totals and the pack's own
        // report still follow. It carries the store's currency and price, whereas the total above
        // adds up dollar estimates.
        if (product.RemoteProductInfo is { } info)
        {
            Send(sender => sender.ReportIAPPurchased(transaction.TransactionId, transaction.ProductIdentifier, info.CurrencyCode, (float)info.Price));
        }
        ReportPack(product, transaction);
        // Must stay behind ReportPack. Raised earlier, the count would already be 1 at the first
        // pack, and the first-purchase events would not be sent.
        m_TotalPurchaseCount++;
    }

    /// <summary>
    /// Coins and gems have events of their own. The four kinds in the last test are known and pass
    /// without a pack event, and anything else is logged as an error. In all these cases the caller
    /// still counts the dollars and the purchase.
    /// </summary>
    private static void ReportPack(ILocalStoreProduct product, IIAPTransaction transaction)
    {
        if (product is CoinsLocalStoreProduct coins) ReportCoinsPurchased(coins, transaction);
        else if (product is GemsLocalStoreProduct gems) ReportGemsPurchased(gems, transaction);
        else if (product is not (DiscoveryPackLocalStoreProduct or SharkOfferLocalStoreProduct or AdsFreeOfferLocalStoreProduct or QZM.LocalStoreProduct))
            ZELKLogger.LogError("Unknown ILocalStoreProduct purchased, not reporting analytics events: " + product);
    }

    public static void ReportCoinsPurchased(CoinsLocalStoreProduct product, IIAPTransaction transaction)
    {
        var (name, coins, dollars) = (product.AnalyticsName, product.NumCoins, product.UsdPriceEstimation);
        Debug.Log(BalanceLine("CoinsCollected", coins, "purchase"));
        // One sender gets both events before the next sender gets either. The count passed here
        // does not yet include this purchase.
        foreach (var sender in m_analyticsSenders)
        {
            sender.ReportCoinsPurchased(name, coins, dollars, GetSpenderType(), m_TotalPurchaseCount, CoinBalance, GemBalance,
                transaction.TransactionId);
            sender.ReportCurrencyCollected(nameof(CURRENCY_SOURCES.IAP), false, coins, CoinBalance, GemBalance);
        }
        // The count covers packs of any kind, so a coin pack bought after a gem pack finds 1 and
        // is not reported as first. The amount is sent as text, and the purchase number is the
        // literal "0" that the condition has just established.
        if (m_TotalPurchaseCount == 0)
            Send(sender => sender.ReportFirstPurchaseCoins(name, Digits(coins), dollars, GetSpenderType(), "0"));
        m_TotalCoinsPurchased += coins;
        GameProgress.BizLogic.m_lastIAPDone = Clock.LocalNow;
    }

    public static void ReportGemsPurchased(GemsLocalStoreProduct product, IIAPTransaction transaction)
    {
        var (name, gems, dollars) = (product.AnalyticsName, product.NumGems, product.UsdPriceEstimation);
        Debug.Log(BalanceLine("GemsCollected", gems, "purchase"));
        // The Boolean given to ReportCurrencyCollected names the currency: true for gems here,
        // false for coins in the coin report.
        foreach (var sender in m_analyticsSenders)
        {
            sender.ReportGemsPurchased(name, gems, dollars, GetSpenderType(), m_TotalPurchaseCount, CoinBalance, GemBalance,
                transaction.TransactionId);
            sender.ReportCurrencyCollected(nameof(CURRENCY_SOURCES.IAP), true, gems, CoinBalance, GemBalance);
        }
        if (m_TotalPurchaseCount == 0)
            Send(sender => sender.ReportFirstPurchaseGems(name, Digits(gems), dollars, GetSpenderType(), "0"));
        m_TotalGemsPurchased += gems;
        GameProgress.BizLogic.m_lastIAPDone = Clock.LocalNow;
    }

    /// <summary>How things stood before a purchase; it is kept with the transaction.</summary>
    public static Dictionary<string, string> GetPrePurchaseDataZELK(ILocalStoreProduct product) => new()
    {
        ["SpenderType"] = GetSpenderType(),
        ["IAPResult"] = "Verified",
        ["IAP"] = product.ProductIdentifier,
        ["DollarPrice"] = Digits(product.UsdPriceEstimation),
        ["CurrencyIssued"] = product.AnalyticsType,
        ["Amount"] = product.AnalyticsAmount,
        ["PurchaseNumber"] = Digits(m_TotalPurchaseCount),
        ["CoinsBalance"] = Digits(CoinBalance),
        ["GemsBalance"] = Digits(GemBalance),
        ["GameLoop"] = Digits(m_GameLoopCount),
        ["GameTime"] = Digits(GetAppOpenTime()),
        ["SessionCount"] = Digits(m_SessionNum),
    };

    /// <summary>
    /// Adds the time of the call to a dictionary freshly built for this caller. Call it before
    /// ReportIAPPurchasedZELK, since PurchaseNumber is the count at this moment: 0 for a first
    /// purchase, 1 if that purchase had already been reported.
    /// </summary>
    public static Dictionary<string, string> GetPrePurchaseData(ILocalStoreProduct product)
    {
        var data = GetPrePurchaseDataZELK(product);
        data["PurchasedTime"] = Digits(ZELKUtilities.DateTimeToUnixTimeStamp(Clock.LocalNow));
        return data;
    }
}
