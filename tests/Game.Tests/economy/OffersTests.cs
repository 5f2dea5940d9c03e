/*
 * Checks what the menu offers besides the shop: the price of coins in gems, the carousel of
 * promotions, the gift box and the bonus event. The tests share the scene that OffersGame loads,
 * with its promotion and event already running or due. They change settings or move the clock with
 * Travel, let frames pass, and read the views. Carousel and Seen serve the two tests on turning
 * panels, where a short text stands for the whole state.
 */
using System.Linq;
using SharkTide.Shows;

namespace SharkTide.GameTests;

public sealed class OffersTests : OffersGame
{
    private static OffersPanelIAPShop Carousel(int panels) => OffersShow.Carousel([.. Enumerable.Range(0, panels).Select(static _ => OffersShow.Promotion(0))]);

    /// <summary>The panel that stands in the middle, and the dots.</summary>
    private static string Seen(OffersPanelIAPShop carousel) =>
        carousel.items.FindIndex(item => MathF.Abs(item.m_panel.Position.X - carousel.Thing.Position.X) < 1)
        + string.Concat(carousel.m_dotsContainer!.Children.Select(static dot => dot.Child("Dot_active")!.On ? 'o' : '.'));

    /// <summary>
    /// Group -1 has no offer, so both numbers are -1. Group 7 gets the same as group 0.
    /// </summary>
    [Theory]
    [InlineData(-1, -1, -1)]
    [InlineData(0, 20, 600)]
    [InlineData(1, 20, 900)]
    [InlineData(3, 20, 750)]
    [InlineData(7, 20, 600)]
    public void Coins_for_gems_follow_the_group(int group, int gems, int coins)
    {
        Sharks.GetStats(SharkType.greatWhite)!.progress.playLocked = false;
        Settings.GetMasterRemoteConfig()["GemsToCoins.ABTestCase"] = group;
        Settings.GetMasterRemoteConfig()["IncomingRewards.Enabled"] = false;
        // The lines above merely write into the configuration; the managers take the values over
        // here.
        Deza._FlowManager.ApplyRemoteConfigZELK();
        Assert.Equal((gems, coins), (Deza._Instance._GemsToCoinsManager.GetGemsCost(0), Deza._Instance._GemsToCoinsManager.GetCoinsValue(0)));
    }

    [Fact]
    public void The_carousel_goes_round_forwards_by_itself()
    {
        var carousel = Carousel(3);
        foreach (var seen in (string[])["0o..", "1.o.", "2..o", "0o.."])
        {
            Seconds(1);
            Assert.Equal(seen, Seen(carousel));
            var leaving = carousel.selectedItem.m_panel;
            // The change is awaited for 40 frames at most, so a carousel that stands still fails
            // below instead of hanging.
            for (var i = 0; i < 40 && carousel.selectedItem.m_panel == leaving; i++) Frames(1);
            Frames(2);
            // The old panel must go out to the left each time, also from the last panel to the
            // first, where a plain way back would send it to the right.
            Assert.True(leaving.Position.X < carousel.Thing.Position.X - 100);
        }
    }

    /// <summary>
    /// A single panel has no dots. In "&gt;&gt;&lt;&gt;&gt;" the selection goes 1, 2, 1, 2, 3.
    /// After "&lt;x" three of four panels are left, with the first of them in the middle. The
    /// second "x" removes a panel that is already gone, and -1 means that nothing stands in the
    /// middle.
    /// </summary>
    [Theory]
    [InlineData(1, ">", "0")]
    [InlineData(2, "><", "0o.")]
    [InlineData(3, "<", "2..o")]
    [InlineData(3, ">>", "2..o")]
    [InlineData(4, ">><>>", "3...o")]
    [InlineData(4, "<x", "0o..")]
    [InlineData(1, "xx", "-1")]
    public void Hasty_steps_leave_the_selected_panel_in_sight(int panels, string steps, string seen)
    {
        var carousel = Carousel(panels);
        var first = carousel.selectedItem.m_panel;
        foreach (var step in steps)
        {
            if (step == '>') carousel.SelectNextItem(); else if (step == '<') carousel.SelectPreviousItem(); else carousel.RemovePanel(first);
            Frames(2);
        }
        // Long enough for the panels to settle, yet shorter than the second for which a panel
        // stands before the carousel moves by itself.
        Seconds(0.5f);
        Assert.Equal(seen, Seen(carousel));
    }

    /// <summary>
    /// Coins are put together in one cell: 6,000 from the product and 5 from each extra make 6,010
    /// or 6,005. Sharks have no quantity. When the cells of the layout run out, the last one is
    /// cloned. Positions move the product, at 9, behind the extras; with four extras a single cell
    /// is left.
    /// </summary>
    [Theory]
    [InlineData("Coins Coins", false, "XL x6,010")]
    [InlineData("Gems", false, "LargeLeft x6,000, Big x5")]
    [InlineData("Gems Coins mako", false, "LargeLeft x6,005, Small x5, Medium ")]
    [InlineData("Gems mako", true, "LargeLeft x5, Small , Medium x6,000")]
    [InlineData("Gems mako tiger", false, "LargeLeft x6,000, Small x5, Small(Clone) , Small(Clone) ")]
    [InlineData("Gems mako tiger Bicorne", true, "LargeLeft x5")]
    public void A_panel_lays_out_what_the_promotion_gives(string extras, bool byPosition, string cells)
    {
        var promotion = OffersShow.Promotion(150, extras.Split(' '));
        (promotion.useItemPositions, promotion.iapProductPosition) = (byPosition, 9);
        // The promotion whose product is not sold must get no panel, so exactly one remains.
        var panel = Assert.Single(OffersShow.Carousel(new NewsPromo { iapProductID = "unsold" }, promotion).items).m_panel;
        Assert.Equal(cells, string.Join(", ", panel.GetAllBelow<NewsPromotionItemRewardView>()
            .Select(static cell => $"{cell.Thing.Name} {cell.m_itemQuantityLabel.Text}")));
        // A discount of 150 is shown as 99 at most.
        Assert.Equal("-99%", panel.Get<OffersPanelView>()!.m_discountLabel.Text);
    }

    [Fact]
    public void The_gift_box_counts_down_and_goes_with_its_promotion()
    {
        var box = World.Find<GiftBoxView>()!;
        Assert.Equal((true, true, false), (box.mRoot.On, box.mPresentSprite.Thing.On, box.mPiggyBankSprite.Thing.On));
        // The promotion has three hours to run, so 30 seconds are left, or 29 once the frames have
        // taken their share.
        Travel(3 * 3600 - 30);
        Frames(1);
        Assert.Matches("^(29|30)秒", box.mTimerLabel.Text);
        Travel(30);
        Frames(1);
        Assert.False(box.mRoot.On);
    }

    [Fact]
    public void The_icon_of_the_experiment_is_drawn_once_and_reported_once()
    {
        var reports = RecordingSender.Register();
        // The group is settled beforehand, so the icon does not depend on chance.
        Preferences.Set("GiftBoxABTest", 1);
        Settings.GetMasterRemoteConfig()["GiftBox.IconToUse"] = "abTesting";
        GiftBoxView.LoadRemoteConfiguration(Settings);
        var box = World.Find<GiftBoxView>()!;
        // Three boxes now ask for the icon, and there must still be one report. The last copy is
        // the one looked at.
        for (var i = 0; i < 2; i++) box = Templates.Make(box.Thing, under: box.Thing.Parent).Get<GiftBoxView>()!;
        Frames(1);
        Assert.Equal((false, true), (box.mPresentSprite.Thing.On, box.mPiggyBankSprite.Thing.On));
        Assert.Equal(["GiftBoxICON, GiftBox_Pig, False"], reports.Of("ReportABTestExperiment"));
    }

    [Fact]
    public void A_bonus_event_is_announced_once_counts_down_runs_and_ends()
    {
        var (events, tag) = (BonusEventManager.Instance, World.Find<BonusTagView>()!);
        // The minutes may be written with or without the second character, so it is taken out
        // before comparing.
        Assert.Equal("距开始 59分", tag.m_bonusTimeLabel.Text.Replace("钟", "").Trim());
        // The announcement comes before the event begins. The second attempt, further down, must
        // be refused.
        Assert.Equal((false, true), (events.IsEventRunning(), events.TryDisplayInterstitial(null)));
        CloseWindow();
        Travel(3600 + 86400);
        Frames(1);
        // The event began after one hour and lasts two days, so a day later a little under 24
        // hours remain.
        Assert.StartsWith("距结束 23", tag.m_bonusTimeLabel.Text);
        Assert.Equal((true, false), (events.IsEventTypeRunning(BonusEventManager.EBonusType.Growth), events.TryDisplayInterstitial(null)));
        // Without a game played the event does not run, even in its time. The count goes back to 1
        // afterwards, so that the last check depends on the date alone.
        ZELKAnalytics.m_GameLoopCount = 0;
        Assert.False(events.IsEventRunning());
        ZELKAnalytics.m_GameLoopCount = 1;
        Travel(86400);
        Frames(1);
        Assert.Equal((false, false), (events.IsEventRunning(), tag.Thing.On));
    }
}
