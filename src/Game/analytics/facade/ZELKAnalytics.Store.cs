using ZELK.IAP;

/// <summary>The way through the store: what it shows, what is pressed, and how long it takes to answer.</summary>
public static partial class ZELKAnalytics
{
    /// <summary>A product on show; positions count from 1.</summary>
    public readonly record struct IAPStoreData(EIAPStoreKey key, EIAPStoreSection section, string? productId, int position, string? extraKey);

    /// <summary>The store's window keeps these two.</summary>
    public static int mIAPStoreOpennedCount;
    public static EIAPStoreOrigin mIAPStoreOrigin = EIAPStoreOrigin.DailyRewardButton;

    private static OrderedDictionary<string, IAPStoreData> mIAPStoreProductsMap = [];
    private static Dictionary<SharkType, int> mItemsHashCodeByShark = [];
    private static Dictionary<int, float> mIapTaskLastTimeSinceStartup = [];
    private static int mItemsShopEntryCounter, mIapTaskRetry, mTopUpAttent = 1;

    public static void ReportIAPStoreEntry(EIAPStoreOrigin origin, string tab) =>
        Send(sender => sender.ReportIAPStoreEntry(origin.ToString(), tab));

    public static void ReportIAPPackAction(EIAPPackAction action, string iapProductID) =>
        Send(sender => sender.ReportIAPPackAction(action.ToString(), iapProductID));

    public static void ReportGemsExchangeCoins(string spendCurrency, string receiveCurrency, int spendQuantity,
        int receiveQuantiy) =>
        Send(sender => sender.ReportGemsExchangeCoins(spendCurrency, receiveCurrency, spendQuantity, receiveQuantiy));

    // ---- products on show

    public static EIAPStoreSection CalcIAPStoreProductSection(EIAPStoreKey key) => key switch
    {
        EIAPStoreKey.Gems => EIAPStoreSection.Gems,
        EIAPStoreKey.Coins => EIAPStoreSection.Coins,
        EIAPStoreKey.PromoOffer or EIAPStoreKey.SharkDiscount or EIAPStoreKey.BestIAP => EIAPStoreSection.Offers_and_Discounts,
        EIAPStoreKey.Daily_Reward or EIAPStoreKey.VideoAds_Reward or EIAPStoreKey.AdsFreeOffer_Purchase
            or EIAPStoreKey.AdsFreeOffer_Claim => EIAPStoreSection.Ads_and_FreeItems,
        _ => EIAPStoreSection.None,
    };

    public static void ReportIAPStoreProductAdded(EIAPStoreKey key, int position, string? productId, string? extraKey)
    {
        mIAPStoreProductsMap[key + extraKey] = new(key, CalcIAPStoreProductSection(key), productId, position, extraKey);
        ReportIAPStoreProductAction(EIAPStoreAction.Available, key, extraKey);
    }

    /// <summary>Silent for a product that was never added.</summary>
    public static void ReportIAPStoreProductAction(EIAPStoreAction action, EIAPStoreKey key, string? extraKey)
    {
        if (!mIAPStoreProductsMap.TryGetValue(key + extraKey, out var shown)) return;
        // The extra key goes as the product's id, and the id as the source: that is how the events are read.
        Send(sender => sender.ReportIAPStoreProductAction(action.ToString(), key.ToString(), shown.section.ToString(),
            shown.position,
            shown.extraKey, shown.productId, mIAPStoreOrigin.ToString(), mIAPStoreOpennedCount));
    }

    public static void ReportIAPStoreProductAction(EIAPStoreAction action, EIAPStoreSection section, int pos)
    {
        foreach (var shown in mIAPStoreProductsMap.Values)
        {
            if (shown.section != section || shown.position != pos) continue;
            ReportIAPStoreProductAction(action, shown.key, shown.extraKey);
            return;
        }
    }

    /// <summary>Reports every item with its price, unless this shark was shown the same list the last time.</summary>
    public static void ReportItemsShopEntry(SharkType sharkType, string[] allItemsNamesInOrder)
    {
        var hash = string.Concat(allItemsNamesInOrder).GetHashCode();
        if (mItemsHashCodeByShark.TryGetValue(sharkType, out var known) && known == hash) return;
        mItemsHashCodeByShark[sharkType] = hash;
        mItemsShopEntryCounter++;
        for (var i = 0; i < allItemsNamesInOrder.Length; i++)
        {
            var (name, position) = (allItemsNamesInOrder[i], i + 1);
            if (Deza._Instance._ShopManager.GetItemFromName(name) is not { } item) continue;
            var (currency, amount) = item.premiumCurrencyPrice >= 1 ? ("Gems", item.premiumCurrencyPrice)
                : item.standardCurrencyPrice >= 1 ? ("Coins", item.standardCurrencyPrice) : ("other", 0);
            Send(sender => sender.ReportItemsShopEntry(mItemsShopEntryCounter, sharkType.ToString(), position, name, currency, amount));
        }
    }

    // ---- waiting for the store

    /// <summary>Gives the number of the task, to be passed back with its result.</summary>
    public static int ReportIAPTaskStart(EIAPTaskOrigin origin)
    {
        var task = mIapTaskRetry++;
        mIapTaskLastTimeSinceStartup[task] = (float)Clock.SinceStart;
        TrySend(sender => sender.ReportIAPTaskStart(task, origin.ToString()));
        return task;
    }

    public static void ReportIAPTaskResult(EIAPTaskOrigin origin, IAPResult iapResult, int retry)
    {
        var seconds = mIapTaskLastTimeSinceStartup.TryGetValue(retry, out var since) ? (int)((float)Clock.SinceStart - since) : -1;
        var isSent = TrySend(sender => sender.ReportIAPTaskResult(retry, origin.ToString(), seconds, iapResult.MyCode.ToString(),
            string.IsNullOrEmpty(iapResult.InternalErrorMessage) ? "no-msg" : iapResult.InternalErrorMessage));
        if (isSent) mIapTaskLastTimeSinceStartup.Remove(retry);
    }

    // ---- topping up

    /// <summary>Begins a new way to the missing coins or gems, or counts a further attempt on the same.</summary>
    public static void ReportTopUpFunnelStart(bool reset) => mTopUpAttent = reset ? 1 : mTopUpAttent + 1;

    public static void ReportTopUpFunnel(ETopUpAction action, ETopUpOrigin origin, string recommendedIAP, string purchasedIAP)
    {
        if (m_analyticsSenders.Count == 0 || !PopupManager.Instance.mPopupTopUpEnabled) return;
        var step = $"{(int)action / 10}-{action}";
        Send(sender => sender.ReportTopUpFunnel(step, origin.ToString(), mTopUpAttent, recommendedIAP, purchasedIAP));
    }
}
