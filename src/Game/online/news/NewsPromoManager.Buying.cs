/*
 * Sells a promotion and keeps its rewards tied to a payment that may end much later. PurchasePromo
 * writes a record of the offer to the preferences, under the product's id, before it turns to the
 * store. Conclude deletes the record on success and leaves it after any other result.
 * CheckIfPromoProduct uses that record to turn a plain store product back into the offer, unless
 * the promotion is among promosAlreadyPurchased. DeletePendingOnceSaved removes the record only
 * after a save that reports itself safe.
 */
using System.Linq;
using ZELK;
using ZELK.IAP;
using ZELK.Server;
using static ZELKAnalytics;

/// <summary>Buying a promotion. It is remembered until it is granted, so that a payment that comes late brings its rewards too.</summary>
public sealed partial class NewsPromoManager
{
    /// <summary>
    /// Create it with new(): a default value skips the initializers and leaves rewards null.
    /// </summary>
    public struct PendingPurchasePromoInfo()
    {
        public string? promoKey, productId;
        public Dictionary<string, int> rewards = [];
        public SharkType sharkOfferedForIAP = SharkType.none;
        public int gemsOfferedForIAP;
    }

    /// <summary>
    /// Records are written under PendingKey plus the product's id; OldPendingKey is a single record
    /// for whatever product, which is only read and removed here.
    /// </summary>
    private const string PendingKey = "PPPInfo", OldPendingKey = "PENDING_PURCHASE_PROMO_INFO";

    /// <summary>
    /// Each chain is in order of need, and a name is looked up in the first chain that holds it.
    /// "Treasure Map" needs "Basic Map", "Shark Signal Upgrade3" needs the first two upgrades, and
    /// "Basic Map" gives an empty list, not null.
    /// </summary>
    private static readonly string[][] itemChains =
    [
        ["Basic Map", "Mission Map"], ["Basic Map", "Treasure Map"], ["Basic Map", "Zuzir Uziduriz Map"],
        ["Shark Signal Upgrade1", "Shark Signal Upgrade2", "Shark Signal Upgrade3"],
    ];

    /// <summary>What a player needs before this item is of use; null for an item of no chain.</summary>
    public static List<string>? GetItemsRequiredToObtainThisOne(string itemName) =>
        Array.Find(itemChains, chain => chain.Contains(itemName))?.TakeWhile(item => item != itemName).ToList();

    public void PurchasePromo(string promoKey, EOfferPromoOrigin origin, Action<BuyingProgress.Result> callback)
    {
        // A promotion that is no longer listed answers Cancelled at once, without a report, a
        // record or a call to the store.
        if (!m_currentPromos.TryGetValue(promoKey, out var promo)) { callback(BuyingProgress.Result.Cancelled); return; }
        ReportOfferPromoAction(promo, origin, EOfferPromoAction.Click);
        // The '!' rests on Read, which lets in only promotions whose product the store knows.
        var product = ProductOf(promo)!;
        // Must come before the purchase: if the game ends during the payment, this record is what
        // still names the rewards.
        SavePendingPurchasePromoInfo(promo, product.ProductIdentifier);
        var retry = ReportIAPTaskStart(EIAPTaskOrigin.make_purchase);
        var offer = new PromoOfferProduct(product, promoKey, RewardsOf(promo), promo.sharkOfferedForIAP, promo.gemsOfferedForIAP);
        InAppPurchase.Instance.MakePurchase(offer, EIAPOrigin.PromoOfferPopup, result =>
        {
            ReportIAPTaskResult(EIAPTaskOrigin.make_purchase, result, retry);
            callback(Conclude(promo, product.ProductIdentifier, origin, result));
        }, null, promoKey);
    }

    private BuyingProgress.Result Conclude(NewsPromo promo, string productId, EOfferPromoOrigin origin, IAPResult result)
    {
        // The record stays and the promotion is not marked as purchased, since the payment may
        // still come through.
        if (result.MyCode == IAPResult.Code.InPendingState)
        {
            PopupManager.Instance.OpenShowMessage(Localization.Get("FE_POPUP_APPSTORE_NAME"), Localization.Get("FE_POPUP_GOOGLEPLAY_CASH_DESC"), null);
            return BuyingProgress.Result.PendingPurchase;
        }
        if (result.IsSuccess)
        {
            SetPromoToPurchased(promo.promoKey);
            DeletePendingPurchasePromoInfo(productId);
            Deza.SaveGame(false);
        }
        ReportOfferPromoAction(promo, origin, result.IsSuccess ? EOfferPromoAction.Purchased : EOfferPromoAction.Error);
        return result.IsSuccess ? BuyingProgress.Result.Purchased : BuyingProgress.Result.Cancelled;
    }

    private static Dictionary<string, int> RewardsOf(NewsPromo promo)
    {
        var rewards = new Dictionary<string, int>();
        foreach (var reward in promo.rewards) rewards[reward.itemKey] = reward.quantity;
        return rewards;
    }

    // ---- the remembered purchase

    /// <summary>The product as its promotion sells it, while such a purchase is remembered and not yet granted.</summary>
    public static ILocalStoreProduct? CheckIfPromoProduct(ILocalStoreProduct? product)
    {
        var info = GetPendingPurchasePromoInfo(product?.ProductIdentifier ?? "");
        // The fallback to the old key can return the record of another product, so the id is
        // compared as well.
        if (product == null || string.IsNullOrEmpty(info.promoKey) || info.productId != product.ProductIdentifier) return product;
        // A record left over from a granted promotion must not attach its rewards a second time.
        if (promosAlreadyPurchased.Contains(info.promoKey)) return product;
        return new PromoOfferProduct(product, info.promoKey, info.rewards, info.sharkOfferedForIAP, info.gemsOfferedForIAP);
    }

    /// <summary>
    /// There is one record for each product, so a second promotion of the same product replaces the
    /// first.
    /// </summary>
    public static void SavePendingPurchasePromoInfo(NewsPromo promo, string productId)
    {
        Preferences.Set(PendingKey + productId, Json.Write(new ValueMap
        {
            ["promoKey"] = promo.promoKey,
            ["productId"] = productId,
            ["rewards"] = RewardsOf(promo).ToDictionary(static reward => reward.Key, static reward => (object?)reward.Value),
            ["sharkOfferedForIAP"] = promo.sharkOfferedForIAP.ToString(),
            ["gemsOfferedForIAP"] = promo.gemsOfferedForIAP,
        }));
        Preferences.Flush();
    }

    /// <summary>Of a damaged record, what could be read.</summary>
    public static PendingPurchasePromoInfo GetPendingPurchasePromoInfo(string productId)
    {
        var info = new PendingPurchasePromoInfo();
        // The product's own record goes first. With neither record the result has a null promoKey,
        // which CheckIfPromoProduct takes as nothing pending.
        var text = Preferences.Text(PendingKey + productId) is { Length: > 0 } own ? own : Preferences.Text(OldPendingKey);
        if (text == "") return info;
        try
        {
            var record = new NewsEntry(Json.ReadObject(text));
            (info.promoKey, info.productId) = (Members.Text(record.Data, "promoKey"), Members.Text(record.Data, "productId"));
            // The members are filled in one after another. If "rewards" is missing, promoKey and
            // productId are kept, the rewards stay empty, the shark stays none and the gems stay
            // 0.
            var rewards = record.Object("rewards");
            foreach (var name in rewards.Data.Keys) info.rewards[name] = rewards.Int(name);
            info.sharkOfferedForIAP = SharkStats.ParseSharkType(Members.Text(record.Data, "sharkOfferedForIAP"));
            info.gemsOfferedForIAP = record.Int("gemsOfferedForIAP", 0);
        }
        catch (FormatException e) { ZELKLogger.LogError($"{DEBUG_TAG}PendingPurchasePromoInfo parsing error: {e.Message}"); }
        return info;
    }

    /// <summary>
    /// Both keys must go: with the old one left, GetPendingPurchasePromoInfo would fall back to it
    /// and find a record again.
    /// </summary>
    public static void DeletePendingPurchasePromoInfo(string productId)
    {
        Preferences.Remove(PendingKey + productId);
        Preferences.Remove(OldPendingKey);
    }

    /// <summary>Until the grant is on the disk, the record is all that a next start would know of the promotion.</summary>
    private static IEnumerator DeletePendingOnceSaved(string promoKey, string productId)
    {
        // Compares the promotion too, since a newer purchase of the same product may have replaced
        // the record.
        bool IsRemembered() => GetPendingPurchasePromoInfo(productId).promoKey == promoKey;
        // Gives way for a frame, after which the record may already be gone and no save is needed.
        yield return null;
        if (!IsRemembered()) yield break;
        // Asked again once the save is done, because the record can change while it runs.
        Deza._PersistenceManager.SaveNow(false, isSafe => { if (isSafe && IsRemembered()) DeletePendingPurchasePromoInfo(productId); });
    }
}
