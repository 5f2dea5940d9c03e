/*
 * Turns offers, shark discounts and the question before a purchase into events, with at most one
 * Send for each report. The two reports on offer promotions first look up the store product,
 * because its identifier and dollar estimate belong in the event, and they return early when it is
 * missing. The discount reports work from the SharkDiscount that is handed in and choose its gem
 * or its coin half. Balances and stats are only read, so nothing here changes the analytics
 * totals.
 */
using ZELK;
using ZELK.IAP;
using SharkDiscount = SharkDiscountsManager.SharkDiscount;

/// <summary>Offers and discounts, and the question before a shark is bought.</summary>
public static partial class ZELKAnalytics
{
    /// <summary>Silent when the store does not know the promotion's product.</summary>
    public static void ReportOfferPromoAction(NewsPromo? promo, EOfferPromoOrigin origin, EOfferPromoAction action)
    {
        // A missing promotion is logged as an error, unlike a product that is missing from the
        // store, which is dropped below without a log line.
        if (promo == null)
        {
            ZELKLogger.LogError($"[ANALYTICS] ReportOfferPromoAction('promo' is NULL, 'action' = {action})");
            return;
        }
        // The promotion's iapProductID has to be mapped by NewsPromoManager before the lookup; the
        // event later carries the identifier from the remote info instead.
        var product = InAppPurchase.Instance.GetByProductId(NewsPromoManager.GetProductIDfromPlatformID(promo.iapProductID));
        if (product?.RemoteProductInfo is not { } info) return;
        var isFirst = promo.promoKey == NewsPromoManager.mAnaltyics_firstPromosId;
        Send(sender => sender.ReportOfferPromoAction(promo.promoKey, ZoneOf(promo, origin), action.ToString(),
            promo.mainRewardType.ToString(), info.ProductIdentifier, product.UsdPriceEstimation, (int)promo.discount, isFirst,
            NewsPromoManager.mAnaltyics_allPromosIds, origin.ToString()));
    }

    /// <summary>
    /// Two origins have a fixed zone that overrides the promotion's own: CurrencyShopPanel gives
    /// "button_at_popupIAP" even if promo.zone is filled. Any other origin falls through to
    /// promo.zone.
    /// </summary>
    private static string ZoneOf(NewsPromo promo, EOfferPromoOrigin origin) => origin switch
    {
        EOfferPromoOrigin.MainMenuIcon => "button_at_mainMenu",
        EOfferPromoOrigin.CurrencyShopPanel => "button_at_popupIAP",
        _ => promo.zone,
    };

    /// <summary>Silent when there is no such offer in the store.</summary>
    public static void ReportAdsFreeOfferAction(string zone, EOfferPromoAction action, EOfferPromoOrigin origin)
    {
        // The pattern fails alike for a missing product, a missing mIAP and missing remote info,
        // so past this line both product and info are set.
        if (AdsFreeOfferPackManager.Instance.GetAdsFreeOfferProduct()?.mIAP is not { RemoteProductInfo: { } info } product) return;
        // There is no NewsPromo behind this offer, so AnalyticsName fills both the promotion's key
        // and the list of all promotions, with discount 0 and the first-promotion flag set to
        // true.
        Send(sender => sender.ReportOfferPromoAction(product.AnalyticsName, zone, action.ToString(), "AdsFreeOfferPack",
            info.ProductIdentifier, product.UsdPriceEstimation, 0, true, product.AnalyticsName, origin.ToString()));
    }

    public static void ReportOfferPromoItemObtained(string promoKey, string itemId) =>
        Send(sender => sender.ReportOfferPromoItemObtained(promoKey, itemId));

    public static void ReportOfferWall(EOfferWallActionResult actionResult) =>
        Send(sender => sender.ReportOfferWall(actionResult.ToString()));

    public static void ReportSharkProgressionJump(int initialValue, int finalValue, int numberOfJumps) =>
        Send(sender => sender.ReportSharkProgressionJump(initialValue, finalValue, numberOfJumps));

    public static void ReportSharkDiscountPopup(ESharkDiscountPopupAction action, bool discountForGems,
        SharkDiscount sharkDiscount,
        ESharkDiscountPopupPlacement placement)
    {
        // One flag picks name, fraction and price together, so they cannot come from different
        // currencies. The price is the one after the discount; the fraction still has to pass
        // through Percent.
        var (currency, fraction, price) = discountForGems
            ? ("gems", sharkDiscount.gemsDiscount, sharkDiscount.gemsWithDiscount)
            : ("coins", sharkDiscount.coinsDiscount, sharkDiscount.coinsWithDiscount);
        Send(sender => sender.ReportSharkDiscountPopup(action.ToString(), sharkDiscount.sharkType.ToString(), currency,
            Percent(fraction), price, placement.ToString()));
    }

    public static void ReportSharkDiscountRedirection(SharkType sharkType, ESharkDiscountRedirection placement,
        ESharkDiscountPopupPlacement originPopup)
    {
        // Without an origin popup the placement's name stands alone; otherwise the two names are
        // joined by an underscore, placement first.
        var way = originPopup == ESharkDiscountPopupPlacement.None ? placement.ToString() : $"{placement}_{originPopup}";
        Send(sender => sender.ReportSharkDiscountRedirection(sharkType.ToString(), way));
    }

    public static void ReportBuySharkPopup(SharkType shark, SharkDiscount? sharkDiscount,
        CurrencyManager.ECurrencyType currenyType,
        string action)
    {
        // The full prices come from the stats, so a shark without them gets no event.
        if (Catalogue.GetStats(shark) is not { } stats) return;
        var (coins, gems) = (CoinBalance, GemBalance);
        // The reduced price counts only if the discount is above zero in the chosen currency. With
        // gemsDiscount 0 and coinsDiscount 0.2, a purchase in gems shows PremiumCost and one in
        // coins shows coinsWithDiscount. Any currency other than Gems is priced in coins.
        var price = currenyType == CurrencyManager.ECurrencyType.Gems
            ? sharkDiscount is { gemsDiscount: > 0 } ? sharkDiscount.gemsWithDiscount : stats.PremiumCost
            : sharkDiscount is { coinsDiscount: > 0 } ? sharkDiscount.coinsWithDiscount : stats.Cost;
        var checkbox = BuyingProgress.m_dontAskConfirmBuy ? "ON" : "OFF";
        Send(sender => sender.ReportBuySharkPopup(shark.ToString(), currenyType.ToString(), coins, gems, price, checkbox, action, sharkDiscount != null));
    }
}
