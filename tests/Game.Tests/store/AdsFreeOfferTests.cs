/*
 * Follows the offer that removes ads, from the test group that sets its price to the window, the
 * purchase and the daily rewards. SwitchOn writes the remote configuration, applies it and only
 * then initialises the manager; BuyInWindow goes on from there through the window's button. What
 * happened is read from the recorded reports, the purse and the window itself. Time is moved by
 * shifting the start of the date, not by waiting.
 */
using ZELK.IAP;

namespace SharkTide.GameTests;

public sealed class AdsFreeOfferTests : StoreGame
{
    private readonly RecordingSender reports;
    private readonly ScriptedStore other;

    public AdsFreeOfferTests() => (reports, other) = (RecordingSender.Register(), ScriptedStore.Install());

    private static AdsFreeOfferPackManager Offer => AdsFreeOfferPackManager.Instance;
    private static Popup_AdsFreeOffer? Window => PopupManager.Instance.GetCurrentPopup<Popup_AdsFreeOffer>();

    /// <summary>
    /// Takes the third field of each report, so that a window opened and closed reads as "View
    /// Closed".
    /// </summary>
    private string Actions => string.Join(' ', reports.Of("ReportOfferPromoAction").ConvertAll(static call => call.Split(", ")[2]));

    private static void SwitchOn(int group, bool mustWatch = true)
    {
        RemoteConfigManager.Instance.GetMasterRemoteConfig()["AdsFreeOffer"] = new ValueMap
        {
            ["EnabledSince722"] = true,
            ["ABTestType"] = group,
            ["Interstitial"] = new ValueMap { ["Enabled"] = true, ["Frequency"] = 60, ["ForceMaxPrio"] = true, ["MustWatchFirstVideoAd"] = mustWatch },
        };
        Deza._FlowManager.ApplyRemoteConfigZELK();
        Offer.Initialize();
        Store.EnsureReady(static _ => { });
        // The offer shows itself only once a video has been watched; without this entry the
        // interstitial is refused.
        Preferences.Set("NbVideoWatched", 1);
    }

    private static void BuyInWindow()
    {
        SwitchOn(1);
        Assert.True(Offer.TryDislayInterstitial(true, null));
        Seconds(0.5f);
        Window!.OnButton_Buy();
        Seconds(3);
    }

    /// <summary>
    /// Only groups 1 and 2 have a price and thus an offer. A group outside the range, such as -2,
    /// is treated as control.
    /// </summary>
    [Theory]
    [InlineData(0, "Control", null)]
    [InlineData(1, "A", "¥18")]
    [InlineData(2, "B", "¥30")]
    [InlineData(3, "Control", null)]
    [InlineData(-2, "Control", null)]
    public void The_group_decides_the_price(int group, string name, string? price)
    {
        SwitchOn(group);
        Assert.Equal((price, price != null), (Offer.GetPrice(), Offer.CanShowAdsFreeOffer()));
        Assert.Equal([$"AB_AdsFreeOffer, AB_AdsFreeOffer_{name}, False"], reports.Of("ReportABTestExperiment"));
    }

    [Fact]
    public void A_drawn_group_stays()
    {
        // -1 asks for a draw. The report ends in True when the group is newly drawn and in False
        // when it is the stored one, hence the replacement below.
        SwitchOn(-1);
        var drawn = Assert.Single(reports.Of("ReportABTestExperiment"));
        Assert.EndsWith("True", drawn);
        Frames(3);
        Restart();
        var later = RecordingSender.Register();
        SwitchOn(-1);
        Assert.Equal([drawn.Replace("True", "False")], later.Of("ReportABTestExperiment"));
    }

    [Fact]
    public void After_a_run_it_takes_its_own_turn_at_most_once_an_hour()
    {
        SwitchOn(1);
        var closings = 0;
        Assert.Equal((false, true), (Offer.TryDislayInterstitial(false, null), Offer.TryDislayInterstitial(true, () => closings++)));
        Seconds(0.5f);
        Assert.Equal("¥18", Window!.m_valueLabel.Text);
        Window.OnButtonClose();
        Seconds(0.5f);
        Assert.Equal((1, "View Closed"), (closings, Actions));
        Assert.Equal(["AdsFreeOfferInterstitial, adsFree1, Closed"], reports.Of("ReportViewedInterstitial"));
        // The frequency of 60 is in minutes. With the moments already played, 3590 seconds fall
        // just short of the hour and ten more pass it.
        Date.Start += TimeSpan.FromSeconds(3590);
        Assert.False(Offer.CanInterstitialToBeShow());
        Date.Start += TimeSpan.FromSeconds(10);
        Assert.True(Offer.CanInterstitialToBeShow());
        Preferences.Remove("NbVideoWatched");
        Assert.False(Offer.CanInterstitialToBeShow());
    }

    [Fact]
    public void It_never_speaks_up_unless_a_video_must_come_first()
    {
        SwitchOn(1, mustWatch: false);
        // The offer can still be had, but it does not open on its own when no video must be
        // watched first.
        Assert.Equal((true, false), (Offer.CanShowAdsFreeOffer(), Offer.CanInterstitialToBeShow()));
    }

    [Fact]
    public void The_pack_pays_gems_at_once_and_coins_later_also_after_a_restart()
    {
        BuyInWindow();
        Assert.Equal((true, false, true), (GameProgress.BizLogic.IsAdsFree, Window!.m_buyButton.On, Window.m_purchasedLabel.On));
        Assert.Equal(("View Click Purchased", false), (Actions, Offer.CanShowAdsFreeOffer()));
        var (coins, gems, refreshes) = (Purse.Currency, Purse.PremiumCurrency, 0);
        Offer.OnRefreshReward += () => refreshes++;
        // The tuple is filled from left to right, so amount is set before it is read. ClaimReward
        // returns false for gems, here 2, and true for coins, later 120.
        Assert.Equal((true, false, 2), (Offer.IsRewardClaimable(), Offer.ClaimReward(out var amount), amount));
        Assert.Equal((1, 8640), (refreshes, Offer.GetClaimTimer()));
        Frames(5);

        // 8600 seconds are short of the 8640 on the timer; the 60 that follow bring it to 8660,
        // and the coins are due.
        Date.Start += TimeSpan.FromSeconds(8600);
        Restart();
        Assert.False(Offer.IsRewardClaimable());
        Date.Start += TimeSpan.FromSeconds(60);
        Assert.Equal((true, true, 120), (Offer.IsRewardClaimable(), Offer.ClaimReward(out amount), amount));
        Assert.Equal((coins + 120, gems + 2), (Purse.Currency, Purse.PremiumCurrency));
    }

    [Theory]
    [InlineData(IAPResult.Code.UserCancelled, "View Click Error")]
    [InlineData(IAPResult.Code.InPendingState, "View Click Closed")]
    public void A_purchase_that_does_not_end_frees_from_nothing(IAPResult.Code code, string actions)
    {
        other.Payment = new IAPResult(code);
        BuyInWindow();
        PopupManager.Instance.GetCurrentPopup<Popup_Message>()?.OnAcceptClicked();
        Seconds(1);
        Assert.Equal((false, actions), (GameProgress.BizLogic.IsAdsFree, Actions));
        // After a cancelled purchase the window stays with a working button, so the player can try
        // again; a pending one closes it.
        Assert.Equal(code == IAPResult.Code.UserCancelled, Window.Alive() && Window.m_buyButton.IsActive);
    }
}
