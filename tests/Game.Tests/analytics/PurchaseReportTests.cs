/*
 * Checks that a store purchase is both told to the senders and added to the running totals. The
 * tests call the static report methods directly, then compare the text that the recording sender
 * took down and the static counters those methods changed. Taking the record also empties it, so a
 * later check sees just the calls made since. Store tasks, products on show, item prices and
 * top-up attempts are checked the same way, and there the results depend on earlier calls in the
 * same test.
 */
using ZELK.IAP;
using static ZELKAnalytics;

namespace SharkTide.GameTests;

/// <summary>What purchases count, and in which order.</summary>
public sealed class PurchaseReportTests : ReportingGame
{
    /// <summary>
    /// Each read makes a new transaction with the same id, so two purchases in one test both carry
    /// t1, and both are counted.
    /// </summary>
    private static IAPTransaction Payment => new("pack", "t1");
    /// <summary>
    /// The price of 4.5 CNY appears in ReportIAPPurchased, while the dollar total grows by the
    /// pack's own estimate. A pack estimated at 5 adds 5, not 4.5.
    /// </summary>
    private static RemoteStoreProductInfo Priced => new("pack", "¥4.5", null, 4.5m, "CNY");

    /// <summary>
    /// A product of none of the kinds that the purchase report tells apart, used to reach its
    /// branch for unknown products.
    /// </summary>
    private sealed class Strange : CurrencyLocalStoreProduct
    {
        public override int Amount => 1;
        public override bool IsGems => false;
        public override string AnalyticsType => "";
        public override Sfx SoundToPlayOnPurchase => default;
    }

    [Fact]
    public void The_first_pack_has_number_0_and_already_makes_a_spender()
    {
        // The reported number is the count before this purchase, hence 0, but the spender type
        // already includes its 5 dollars, hence Dolphin. The balances stay at 700 and 9, because
        // reporting a purchase does not hand out the coins.
        var pack = new CoinsLocalStoreProduct { m_analyticsName = "Bag", m_numCoins = 900, m_usdPriceEstimation = 5 };
        pack.RemoteProductInfo = Priced;
        ReportIAPPurchased(pack, Payment);
        Assert.Equal("ReportIAPPurchased(t1, pack, CNY, 4.5) ReportCoinsPurchased(Bag, 900, 5, Dolphin, 0, 700, 9, t1) "
            + "ReportCurrencyCollected(IAP, False, 900, 700, 9) ReportFirstPurchaseCoins(Bag, 900, 5, Dolphin, 0)",
                Sender.Take());
        // The first report was taken above, so the record holds just the second purchase, which
        // must not be called a first one again. Two packs give 2 x 5 = 10 dollars and 2 x 900 =
        // 1800 coins.
        ReportIAPPurchased(pack, Payment);
        Assert.Empty(Sender.Of("ReportFirstPurchaseCoins"));
        Assert.Equal((2, 10, 1800, true),
            (m_TotalPurchaseCount, m_TotalDollarsPurchased, m_TotalCoinsPurchased, HasEverSpentMoney));
    }

    [Fact]
    public void A_promoted_pack_counts_as_that_pack_even_without_a_price()
    {
        // No RemoteProductInfo is set, so there is no currency or price to tell and
        // ReportIAPPurchased is left out. The other reports name the wrapped pack, Few, and not
        // the promotion, few.
        var pack = new GemsLocalStoreProduct { m_analyticsName = "Few", m_numGems = 20, m_usdPriceEstimation = 1 };
        ReportIAPPurchased(new NewsPromoManager.PromoOfferProduct(pack, "few", [], SharkType.none, 0), Payment);
        Assert.Equal("ReportGemsPurchased(Few, 20, 1, Minnow, 0, 700, 9, t1) ReportCurrencyCollected(IAP, True, 20, 700, 9) "
            + "ReportFirstPurchaseGems(Few, 20, 1, Minnow, 0)", Sender.Take());
        // One promoted purchase raises both the general and the promotion count, while the gems
        // are added once.
        Assert.Equal((1, 1, 20), (m_TotalPurchaseCount, m_TotalPromoPurchaseCount, m_TotalGemsPurchased));
        Assert.Equal(Clock.LocalNow, GameProgress.BizLogic.m_lastIAPDone);
    }

    [Fact]
    public void A_pack_of_the_edition_is_counted_without_complaint()
    {
        // This kind of pack has no coin or gem report, so the priced one stands alone. Its
        // estimate of 30 is still counted, which is what makes the player a Whale.
        ReportIAPPurchased(new QZM.PackLocalStoreProduct { usdPriceEstimation = 30, RemoteProductInfo = Priced }, Payment);
        Assert.Equal(("ReportIAPPurchased(t1, pack, CNY, 4.5)", 1, "Whale"),
            (Sender.Take(), m_TotalPurchaseCount, GetSpenderType()));
    }

    [Fact]
    [LogsFault("Unknown ILocalStoreProduct")]
    public void An_unknown_product_is_counted_too()
    {
        // The unknown kind costs one logged error and no exception, and the count and the 3
        // dollars are still added.
        ReportIAPPurchased(new Strange { m_usdPriceEstimation = 3 }, Payment);
        Assert.Equal((1, 3, 1), (m_TotalPurchaseCount, m_TotalDollarsPurchased, Log.ErrorCount));
    }

    private sealed class BrokenTracker : QZM.Tracker
    {
        public override void IAPPurchased(ILocalStoreProduct? product, IIAPTransaction transaction) =>
            throw new InvalidOperationException();
    }

    [Fact]
    [LogsFault("A tracker failed at a purchase")]
    public void A_broken_tracker_does_not_lose_the_purchase()
    {
        // The throwing tracker is called during the purchase report. Its exception must end as one
        // logged error, with the sender's report and both totals intact.
        QZM.QZMTracking.Instance.addTracker(new BrokenTracker());
        ReportIAPPurchased(new QZM.PackLocalStoreProduct { usdPriceEstimation = 6, RemoteProductInfo = Priced }, Payment);
        Assert.Equal(("ReportIAPPurchased(t1, pack, CNY, 4.5)", 1, 6, 1),
            (Sender.Take(), m_TotalPurchaseCount, m_TotalDollarsPurchased, Log.ErrorCount));
    }

    [Fact]
    public void Buying_with_coins_and_gems_is_counted()
    {
        ReportBoughtItemWithCoins("Potion", "Antidote", 50, true, false);
        // The shark costs 60 gems and the player starts with 9, so the balance is raised first.
        // Taking the record then drops the item report made above.
        Sharks.PremiumCurrency = 100;
        Sender.Take();
        BuyingProgress.Instance.BuyShark(SharkType.mako, null, static _ => { }, true);
        // Lets some frames pass before the record is read, so that reports made after BuyShark
        // returns are in it too.
        Frames(5);
        Assert.Equal("ReportBoughtSharkWithGems(Mako, 60, False, 0, none) ReportSharkUnlocked(mako) "
            + "ReportSharkProgressionJump(0, 21, 1)", Sender.Take());
        Assert.Equal((1, 50, 60), (BuyNumber, m_TotalCoinsSpent, m_TotalGemsSpent));
    }

    [Fact]
    public void The_store_is_timed_task_by_task()
    {
        var first = ReportIAPTaskStart(EIAPTaskOrigin.open_store);
        // The time passes after the first start and before the second, so open_store took 1.5
        // seconds, told as 1, and make_purchase took 0.
        Seconds(1.5f);
        var second = ReportIAPTaskStart(EIAPTaskOrigin.make_purchase);
        ReportIAPTaskResult(EIAPTaskOrigin.open_store, new(IAPResult.Code.Success), first);
        ReportIAPTaskResult(EIAPTaskOrigin.make_purchase, new(IAPResult.Code.UnknownError, "oh"), second);
        // The same task is finished a second time. Its start has been used up, so its duration is
        // told as -1. An empty message becomes no-msg.
        ReportIAPTaskResult(EIAPTaskOrigin.open_store, new(IAPResult.Code.Success), first);
        Assert.Equal(["0, open_store, 1, Success, no-msg", "1, make_purchase, 0, UnknownError, oh", "0, open_store, -1, Success, no-msg"],
            Sender.Of("ReportIAPTaskResult"));
    }

    [Fact]
    public void A_task_is_timed_in_seconds_however_few_frames_they_had()
    {
        var task = ReportIAPTaskStart(EIAPTaskOrigin.open_store);
        // No frame is run between start and result, and the 1.1 seconds must still come out as 1.
        Date.Dropped += 1.1;
        ReportIAPTaskResult(EIAPTaskOrigin.open_store, new(IAPResult.Code.Success), task);
        Assert.Equal(["0, open_store, 1, Success, no-msg"], Sender.Of("ReportIAPTaskResult"));
    }

    [Fact]
    public void Products_on_show_are_found_by_key_and_by_place()
    {
        ReportIAPStoreProductAdded(EIAPStoreKey.BestIAP, 1, "id", "a");
        ReportIAPStoreProductAdded(EIAPStoreKey.PromoOffer, 2, "other", "b");
        // Adding BestIAP again moves it from place 1 to place 2. The view of place 1 below then
        // finds nothing, and place 2 gives BestIAP. SharkDiscount was never added, so the click on
        // it is silent.
        ReportIAPStoreProductAdded(EIAPStoreKey.BestIAP, 2, "id", "a");
        Assert.Equal(3, Sender.Calls.Count);
        Sender.Take();
        ReportIAPStoreProductAction(EIAPStoreAction.Click, EIAPStoreKey.SharkDiscount, "a");
        ReportIAPStoreProductAction(EIAPStoreAction.View, EIAPStoreSection.Offers_and_Discounts, 1);
        ReportIAPStoreProductAction(EIAPStoreAction.View, EIAPStoreSection.Offers_and_Discounts, 2);
        Assert.Equal("ReportIAPStoreProductAction(View, BestIAP, Offers_and_Discounts, 2, a, id, DailyRewardButton, 0)", Sender.Take());
    }

    [Fact]
    public void The_items_of_a_shark_are_reported_when_they_change()
    {
        // A coin price alone is told as Coins. Once a gem price is set as well, Gems wins, and
        // with both at 0 the currency is other.
        var item = Deza._Instance._ShopManager.GetItemFromName("Antidote")!;
        (item.standardCurrencyPrice, item.premiumCurrencyPrice) = (250, 0);
        ReportItemsShopEntry(SharkType.reef, ["Nothing", "Antidote"]);
        // An unchanged repeat sends nothing and uses up no entry number, so the next report is
        // number 2.
        ReportItemsShopEntry(SharkType.reef, ["Nothing", "Antidote"]);
        item.premiumCurrencyPrice = 4;
        ReportItemsShopEntry(SharkType.reef, ["Antidote"]);
        item.standardCurrencyPrice = item.premiumCurrencyPrice = 0;
        ReportItemsShopEntry(SharkType.mako, ["Antidote"]);
        Assert.Equal(["1, reef, 2, Antidote, Coins, 250", "2, reef, 1, Antidote, Gems, 4", "3, mako, 1, Antidote, other, 0"],
            Sender.Of("ReportItemsShopEntry"));
    }

    [Fact]
    public void Attempts_to_top_up_count_while_their_reports_are_off()
    {
        static void Step() => ReportTopUpFunnel(ETopUpAction.TopUpPopup_purchased, ETopUpOrigin.BuyItem, "a", "b");
        ReportTopUpFunnelStart(false);
        Step();
        // The key has to be set before the popup manager applies the config, since applying is
        // what turns the reports on. The first step was silent but counted, so the second is told
        // as attempt 2.
        RemoteConfigManager.Instance.GetMasterRemoteConfig()["Popups.PopupTopUp.Enabled"] = true;
        PopupManager.Instance.ApplyRemoteConfig(RemoteConfigManager.Instance);
        Step();
        Assert.Equal("ReportTopUpFunnel(3-TopUpPopup_purchased, BuyItem, 2, a, b)", Sender.Take());
    }
}
