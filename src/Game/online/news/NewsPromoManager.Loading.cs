/*
 * Turns the entries of the promotion feed into offers valued at the store's prices.
 * RequestPromoOffersZELK asks for the feed, and ParseWhenPricesAreKnown waits for the store's
 * product data before ParseJson sends each entry through Read and Add into m_currentPromos. Read
 * works in a fixed order, for Appraise needs the price, the main reward and the extra rewards
 * already in place. Afterwards the views of promotions that are no longer current are forgotten
 * and the list is saved. mRequestInProgress stays set from the request to the end of the parsing,
 * which holds back a second one.
 */
using System.Linq;
using ZELK;
using ZELK.IAP;

/// <summary>From the feed's entries to promotions.</summary>
public sealed partial class NewsPromoManager
{
    /// <summary>
    /// An entry whose JSONVersion is 6 is skipped; one without a version counts as 0 and passes.
    /// </summary>
    private const int NewestFormat = 5;
    private const string Complaint = DEBUG_TAG + "Something is wrong with the json couldn't parse it: ";

    /// <summary>
    /// Matched without regard to case, but the spelling given here is the one that goes into the
    /// store's name.
    /// </summary>
    private static readonly string[] packsOfSameName =
    [
        "advancedPack", "intermediatePack", "campaign1Promo2", "campaign1Promo5", "campaign1Promo10", "campaign1Promo40",
        "campaign2Promo2", "campaign2Promo5", "campaign2Promo10", "campaign2Promo40",
        "progressionPack1", "progressionPack2", "progressionPack3", "seasonalPack1", "seasonalPack2", "seasonalPack3",
    ];

    /// <summary>The store's name for a pack of the feed; one that it does not know stays as it is.</summary>
    public static string GetProductIDfromPlatformID(string platformID)
    {
        const string prefix = "com.zelk.BrinefangOrigins.";
        var id = platformID.ToLowerInvariant();
        if (Array.Find(packsOfSameName, pack => pack.ToLowerInvariant() == id) is { } name) return prefix + name;
        // Each pattern allows exactly one character after its word. "PromoCoins3" becomes the
        // prefix with "coinspromo3", while "promocoins7" and "promocoins12" come back unchanged. A
        // shark offer is the one kind whose prefix is put in lower case too.
        return id switch
        {
            [.. "promocoins", >= '1' and <= '6' and var size] => $"{prefix}coinspromo{size}",
            [.. "promogems", >= '1' and <= '6' and var size] => $"{prefix}gemspromo{size}",
            [.. "sharkoffer", >= '0' and <= '6'] => prefix.ToLowerInvariant() + id,
            _ => platformID,
        };
    }

    public void RequestPromoOffersZELK()
    {
        if (IsConsole || mRequestInProgress) return;
        m_lastGameLoopChecked = ZELKAnalytics.m_GameLoopCount;
        // Offline the flag stays false, so a later call can try again.
        mRequestInProgress = ZELKUtilities.InternetReachable(false);
        if (!mRequestInProgress) return;
        KelvaneNewsManager.Instance.LoadFeed(m_moduleKey, (texts, start, end) =>
        {
            // With texts the flag stays raised, and the coroutine lowers it when it has parsed
            // them; without texts nothing else would lower it.
            if (texts is { Length: > 0 }) CoroutineUtils.StartOnRoot(ParseWhenPricesAreKnown(texts, start, end));
            else mRequestInProgress = false;
        });
    }

    /// <summary>
    /// Looks once a second whether the store's product data has come. Read drops a promotion whose
    /// product has no remote data, so parsing sooner could lose offers that are perfectly good.
    /// </summary>
    private IEnumerator ParseWhenPricesAreKnown(string[] texts, string? start, string? end)
    {
        while (!InAppPurchase.Instance.mRemoteStoreProductInfosLoaded) yield return Wait.Seconds(1);
        // Read first: a promotion that is over writes the list while it is parsed.
        var known = Preferences.Text(ActiveKey);
        foreach (var text in texts) ParseJson(text, start, end);
        ClearUpOldData(known);
        mRequestInProgress = false;
    }

    private void ClearUpOldData(string known)
    {
        // With "a,b" remembered and only b current, the views of a are forgotten.
        foreach (var key in known.Split(',', StringSplitOptions.RemoveEmptyEntries).Except(m_currentPromos.Keys)) NewsRecord.ForgetViews(key);
        SaveListOfPromos();
    }

    /// <summary>
    /// The two dates belong to the whole feed text and are passed to ReadDates for each entry in
    /// it.
    /// </summary>
    public void ParseJson(string jsonString, string? startDateStr, string? endDateStr)
    {
        if (Json.ObjectIn(jsonString) is not { } feed) { ZELKLogger.LogError(Complaint + "it is no object"); return; }
        mIsParsing = true;
        NewsEntry.ReadAll(feed, Complaint, entry => { if (Read(entry, startDateStr, endDateStr) is { } promo) Add(promo); });
        mIsParsing = false;
    }

    private void Add(NewsPromo promo)
    {
        promo.LoadViews();
        promo.availableState = GetAvailabilityState(promo);
        // Add throws for a key that is already there; Read has refused such an entry before it
        // gets this far.
        m_currentPromos.Add(promo.promoKey, promo);
        // A promotion that is not active stays in the list but is not reported.
        if (promo.availableState != AvailabilityState.Active) return;
        ZELKAnalytics.ReportLiveOpsCalendar(ZELKAnalytics.ELiveOpsEventType.NewsPromotion, promo.promoKey);
    }

    /// <summary>Null for an entry that is not meant for this player.</summary>
    private NewsPromo? Read(NewsEntry entry, string? start, string? end)
    {
        // Comes before any member is read, so that the values of the player's test group are the
        // ones that count.
        if (entry.Has("AB-Test")) ApplyExperiment(new NestedDictionary(entry.Data));
        var promo = new NewsPromo { promoKey = entry.Text("PromotionKey") };
        // The first entry of a key wins; a repeat is passed over, also when it comes in a later
        // text.
        if (promo.promoKey == "" || m_currentPromos.ContainsKey(promo.promoKey)) return null;
        if (!entry.IsForThisGame(NewestFormat) || !promo.ReadDates(start, end)) return null;
        (promo.priority, promo.iapProductID) = (entry.Int("Priority", 1), entry.Text("IAPPackID"));
        if (promo.iapProductID == "") return null;
        var display = entry.Object("Display");
        promo.ReadDisplay(display);
        (promo.title, promo.description) = (display.Localised("Title"), display.Localised("Description"));
        if (!promo.ReadSegmentation(entry.ObjectOrEmpty("Segmentation"))) return null;
        ReadRewards(promo, entry);
        // A product that the store does not know, or knows without remote data, drops the entry,
        // for it would have no price to show or to compare.
        if (ProductOf(promo) is not { RemoteProductInfo: { } price } product || !ReadMainReward(promo, product, entry)) return null;
        Appraise(promo, price.FormattedPrice);
        return promo;
    }

    private static void ApplyExperiment(NestedDictionary entry)
    {
        // A test that is not enabled leaves the entry as it came.
        if (new ABTestEntry(entry, null, "AB-Test") is { Enabled: true } test) ABTestEntry.OverrideValues(test.GetGroupParams(), entry, "", DEBUG_TAG);
    }

    private static void ReadRewards(NewsPromo promo, NewsEntry entry)
    {
        // The list itself is required: without "Rewards" this throws and ReadAll drops the entry,
        // while an empty list is accepted.
        var rewards = entry.Objects("Rewards");
        promo.iapProductPosition = entry.Int("UIPosition", 0);
        // Positions count only when they are complete: one reward without a "UIPosition", or a
        // product position of 0, turns them off for the whole offer.
        promo.useItemPositions = promo.iapProductPosition != 0 && rewards.TrueForAll(static reward => reward.Has("UIPosition"));
        promo.rewards = rewards.ConvertAll(static reward => new NewsPromo.Reward
        {
            itemKey = reward.Text("ItemKey"),
            quantity = reward.Int("Quantity") is >= 0 and var quantity ? quantity : throw new FormatException("a reward must not take away"),
            currencyType = reward.Text("Type"),
            position = reward.Int("UIPosition", 0),
        });
    }

    /// <summary>
    /// Null when the store has no product under the translated name.
    /// </summary>
    private static ILocalStoreProduct? ProductOf(NewsPromo promo) =>
        InAppPurchase.Instance.GetByProductId(GetProductIDfromPlatformID(promo.iapProductID));

    /// <summary>
    /// A currency pack brings its own kind and amount. A shark offer product takes its content from
    /// the entry: the named shark if there is one, otherwise gems, of which there must be at least
    /// 1. A product of any other kind gives false and drops the promotion.
    /// </summary>
    private static bool ReadMainReward(NewsPromo promo, ILocalStoreProduct product, NewsEntry entry)
    {
        if (product is CurrencyLocalStoreProduct pack)
        {
            (promo.mainRewardType, promo.mainRewardAmount) = (pack.IsGems ? NewsPromo.MainReward.GemsPack : NewsPromo.MainReward.CoinsPack, pack.Amount);
            return true;
        }
        if (product is not SharkOfferLocalStoreProduct) return false;
        if (entry.Has("SharkOfferedForIAP"))
        {
            (promo.mainRewardType, promo.sharkOfferedForIAP) = (NewsPromo.MainReward.SharkPack, entry.Named("SharkOfferedForIAP", SharkType.none));
            // The amount stays 0 for a shark, which does no harm, as Worth does not use the
            // quantity of a shark.
            return IsOfUse(promo.sharkOfferedForIAP);
        }
        promo.mainRewardType = NewsPromo.MainReward.GemsPack;
        promo.mainRewardAmount = promo.gemsOfferedForIAP = entry.Int("GemsOfferedForIAP", 0);
        return promo.gemsOfferedForIAP >= 1;
    }

    /// <summary>
    /// A shark is worth offering only while it is locked in some way. An evolved one is also
    /// refused as long as the basic shark it comes from is locked for play.
    /// </summary>
    private static bool IsOfUse(SharkType shark) => Sharks.GetStats(shark) is { } stats && IsLocked(stats)
        && !(SharkStats.IsEvolvedShark(shark) && Sharks.GetStats(SharkStats.GetBasicSharkFromEvolved(shark))!.progress.playLocked);

    private static bool IsLocked(SharkStats.Stats shark) => shark.progress.buyLocked || shark.progress.playLocked;
    private static SharkStats.Stats? SharkNamed(string name) => Sharks.GetStats(SharkStats.ParseSharkType(name));

    // ---- what it is worth

    private static void Appraise(NewsPromo promo, string formattedPrice)
    {
        // Gives the main reward a name that Worth understands, so that it is valued by the same
        // rules as the extra ones.
        var main = promo.mainRewardType switch
        {
            NewsPromo.MainReward.CoinsPack => Coins,
            NewsPromo.MainReward.GemsPack => Gems,
            _ => promo.sharkOfferedForIAP.ToString(),
        };
        (promo.formatedCost, promo.promoCost) = (formattedPrice, Util.ExtractPriceFromString(formattedPrice));
        promo.originalCost = Worth(main, promo.mainRewardAmount, "")
            + promo.rewards.Sum(static reward => Worth(reward.itemKey, reward.quantity, reward.currencyType));
        // A price of 5 for contents worth 20 gives (1 - 0.25) * 100 = 75 percent. Contents worth
        // nothing give 0 instead of a division by zero.
        promo.discount = promo.originalCost > 0 ? (1 - promo.promoCost / promo.originalCost) * 100 : 0;
    }

    /// <summary>
    /// The worth in the store's money, by way of the price of a single coin or gem. A name that is
    /// neither a shark, a currency nor an item of the shop adds 0, and so does an item whose
    /// currency is neither Coins nor Gems.
    /// </summary>
    private static float Worth(string name, int quantity, string currency)
    {
        var (coin, gem) = (InAppPurchase.Instance.singleCoinPrice, InAppPurchase.Instance.singleGemPrice);
        // A locked shark is valued at its price in gems, one that is already unlocked at its price
        // in coins.
        if (SharkNamed(name) is { } shark) return IsLocked(shark) ? shark.PremiumCost * gem : shark.Cost * coin;
        if (name is Coins or Gems) return quantity * (name == Gems ? gem : coin);
        if (currency is not (Coins or Gems) || Deza._Instance._ShopManager.GetItemFromName(name) is not { } item) return 0;
        // The named currency gives way to the other when the item has no price in it. Two items
        // valued in Coins, with a coin price of 0 and a gem price of 10, count as 20 gems; an item
        // valued in Gems without a gem price counts by its coin price.
        var isInGems = currency == Coins ? item.standardCurrencyPrice < 1 : item.premiumCurrencyPrice > 0;
        return quantity * (isInGems ? item.premiumCurrencyPrice * gem : item.standardCurrencyPrice * coin);
    }
}
