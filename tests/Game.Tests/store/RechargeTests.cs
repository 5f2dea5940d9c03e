/*
 * Tests the monthly recharge campaign, in which payments add up and open six tiers of rewards. A
 * test begins a game at a chosen time, pays with Pay, opens the screen with OpenCampaign and
 * claims tiers with Claim or by the buttons themselves. States sums up the six tiers in one line
 * for comparison. Campaign and Tiers read the current menu, so they work only while the campaign
 * screen is open. Restart and SetDate then show what is saved and what a new month wipes out.
 */
using System.Linq;
using QZM;
using ZELK.IAP;

namespace SharkTide.GameTests;

public sealed class RechargeTests : PayingGame
{
    /// <summary>
    /// Looked up on each use, so it is right again after a restart. The cast throws when another
    /// menu is open.
    /// </summary>
    private static Menu_RechargePackage Campaign => (Menu_RechargePackage)MenuManager.Instance.GetCurrentMenu!;
    private static QZMRechargePackageItem[] Tiers => Campaign.m_rechargeItemList;
    /// <summary>
    /// One word per tier: "had" when claimed, "can" when it can be claimed, otherwise the progress
    /// text. After a payment of 30 with the second tier claimed it reads "can had 30/68 30/128
    /// 30/198 30/328".
    /// </summary>
    private static string States => string.Join(" ", Tiers.Select(tier => tier.m_hasRecv.On ? "had" : tier.m_canRecv.On ? "can" : tier.m_notRecvText.Text));

    private static void Pay(string product)
    {
        InAppPurchase.Instance.MakePurchase(InAppPurchase.Instance.getByAnalyticsName(product)!, default, static _ => { });
        Seconds(1.5f);
        Frames(10);
    }

    private static void OpenCampaign() => Click(Seen("rechargPackageBtn"));

    /// <summary>
    /// Tiers count from 0. Escape leaves what the claim has brought up, so that the next tier can
    /// be clicked.
    /// </summary>
    private static void Claim(int tier)
    {
        Click(Tiers[tier].m_canRecv, 1);
        Escape();
    }

    [Fact]
    public void A_tier_pays_once_and_the_next_month_begins_anew()
    {
        Begin();
        Pay("gems3");
        OpenCampaign();
        Assert.Equal("can can 30/68 30/128 30/198 30/328", States);
        Tiers[1].OnRecvButtonClick();
        // The second call must pay nothing. The 930 gems below are the 500 of the start, the pack
        // and one reward.
        Tiers[1].OnRecvButtonClick();
        Frames(3);
        Restart();
        OpenCampaign();
        Assert.Equal((930, "can had 30/68 30/128 30/198 30/328"), (Purse.Gems, States));
        // In the new month the sum is back at 0, and the first tier, reached but never claimed, is
        // gone too.
        Restart("2027-01-02T12:00");
        OpenCampaign();
        Assert.Equal("0/6 0/30 0/68 0/128 0/198 0/328", States);
    }

    [Fact]
    public void The_shark_on_its_shelf_is_the_one_of_the_menu()
    {
        Begin();
        OpenCampaign();
        // Comparing whole lists also proves that the shelf of the last tier shows exactly one
        // skinned mesh.
        var shown = Tiers[^1].Thing.GetAllBelow<SkinnedView>().ConvertAll(static view => view.Mesh!.Name);
        Assert.Equal([Templates.Get("Prefabs/MenuSharks/PF_MenuSharkwereshark")!.GetBelow<SkinnedView>(withInactive: true)!.Mesh!.Name], shown);
    }

    [Fact]
    public void The_button_calls_until_all_is_taken_and_goes_on_with_the_next_month_in_an_open_game()
    {
        static bool IsCalling() => Seen("rechargPackageBtn")!.FindBelow("AnchorNotification")!.Children[0].IsActive;
        Begin("2026-12-31T21:00");
        Assert.False(IsCalling());
        Pay("gems3");
        Assert.Equal("3 小时内领", Countdown.Text);
        // An hour and a half is left, which is told as 2 hours: the countdown rounds up.
        SetDate("2026-12-31T22:30");
        Frames(2);
        Assert.Equal((true, "2 小时内领", 1), (IsCalling(), Countdown.Text, Countdown.Get<Group>()!.Opacity));
        OpenCampaign();
        Frames(2);
        // At 22:30 on the last day the button for paying is gone, but tiers already reached can be
        // claimed until midnight.
        Assert.Equal((true, false), (Campaign.m_onlyClaims.On, Campaign.btnRecharge.Thing.On));
        Assert.Contains("1月1日 00:00", Seen("LastDay")!.GetBelow<Label>()!.Text);
        Claim(0);
        Claim(1);
        Escape();
        Assert.False(IsCalling());

        // The month turns without a restart, so the running game has to notice it by itself.
        SetDate("2027-01-01T00:01");
        Seconds(2);
        Assert.False(IsCalling());
        OpenCampaign();
        Assert.Equal("0/6 0/30 0/68 0/128 0/198 0/328", States);
    }

    private static Label Countdown => Seen("rechargPackageBtn")!.FindBelow("Text_CountTime")!.Get<Label>()!;

    /// <summary>
    /// With everything owned, the four upper tiers pay 120 + 300 + 100 + 650 = 1170 gems instead,
    /// and the purse ends at 1670. With nothing owned they pay no gems, and the tickets come to 10.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 10)]
    [InlineData(true, 120 + 300 + 100 + 650, 1)]
    public void What_the_player_has_already_is_paid_in_gems(bool hasAll, int instead, int tickets)
    {
        Begin();
        var (bag, rewards) = (Deza._Instance._InventoryManager, QZMApp.Instance.qzmIAPRechargeReward);
        string[] items = ["Baby Pirate", "Jawsome Hat", "Titanic Ticket"];
        Assert.Equal((true, false), (rewards.isLocked(SharkType.wereshark), rewards.isLocked(SharkType.ghost)));
        if (hasAll) Array.ForEach(items, item => QZMTool.archiveShopItem(item));
        if (hasAll) QZMTool.UnlockShark(SharkType.wereshark, "");
        Pay("coins6");
        OpenCampaign();
        Assert.Null(World.Find<ZELK.Player>());
        // The first two tiers stay unclaimed, so that their rewards do not enter the sums below.
        for (var tier = 2; tier < 6; tier++) Claim(tier);
        // The restart makes the checks read what was saved and not what the running game holds.
        Restart();
        Assert.Equal([1, 1, tickets], items.Select(Deza._Instance._InventoryManager.GetItemQuantity));
        Assert.Equal((500 + instead, false), (Purse.Gems, Sharks.GetStats(SharkType.wereshark)!.progress.playLocked));
    }

    [Theory]
    [InlineData("coins1", Key.Right, "BtnInfo")]
    [InlineData("coins1", Key.Up, "BtnRecharge")]
    [InlineData("gems3", Key.Right, "BtnClaim")]
    public void From_a_claim_keys_reach_what_lies_beside_and_above(string paid, Key way, string reached)
    {
        Begin();
        Pay(paid);
        OpenCampaign();
        Press(Key.Up, 9);
        Interface.Selected = Tiers[0].m_canRecv;
        Press(way, 9);
        // The buttons of several tiers bear the same name, so the name alone would not prove that
        // the selection has moved.
        Assert.Equal((reached, false), (Interface.Selected!.Name, Interface.Selected == Tiers[0].m_canRecv));
    }

    [Fact]
    public void Who_goes_on_tapping_after_the_last_reward_is_not_led_into_the_shop()
    {
        Begin();
        Pay("gems3");
        OpenCampaign();
        Press(Key.Up, 9);
        // Only two tiers can be claimed, so most of these presses come when nothing is left. None
        // may end up on a button that opens the shop.
        for (var i = 0; i < 9; i++)
        {
            Press(Key.Enter, 9);
            Seconds(1);
            Assert.Null(World.Find<Popup_IAP_Store>());
        }
        Assert.Equal("had had 30/68 30/128 30/198 30/328", States);
    }

    [Fact]
    public void An_evolved_form_and_its_base_are_saved_while_the_reward_still_shows()
    {
        Begin();
        // The last tier is made to give an evolved shark before the payment, so that claiming it
        // has two sharks to unlock.
        QZMApp.Instance.qzmIAPRechargeReward.iapRechargeRewardsList[5].m_itemKey = "tigerEvolved";
        Pay("coins6");
        OpenCampaign();
        Click(Tiers[5].m_canRecv);
        // There is no Escape before this, so the unlocking must have been saved by the claim
        // itself and not by closing the reward.
        Restart();
        Assert.All([SharkType.tiger, SharkType.tigerEvolved], shark => Assert.False(Sharks.GetStats(shark)!.progress.playLocked));
    }

    [Fact]
    public void Refreshing_cools_down_and_the_last_hours_count_no_more()
    {
        Begin("2026-12-31T21:59");
        OpenCampaign();
        Click(Campaign.btnRefresh.Thing);
        Assert.Equal(("02:59", false, true), (Campaign.txtCoolDown.Text, Campaign.btnRefresh.IsInteractable, Campaign.m_imageRecharge.On));
        SetDate("2026-12-31T22:01");
        Frames(2);
        Assert.Equal((false, Localization.Get(TextKey.rechargeEndTip)), (Campaign.m_imageRecharge.On, PopupManager.Instance.Notification!.Message));
        // A payment after the end of recharging still goes through, but the campaign's sum stays
        // at 0.
        Pay("gems1");
        Assert.StartsWith("0/6 ", States);
    }

    [Fact]
    public void Its_pause_is_counted_by_the_real_clock()
    {
        Begin("2026-12-31T21:59");
        OpenCampaign();
        Campaign.OnTotalButtonClick();
        // The clock jumps by two seconds while the game runs a single frame. A pause counted in
        // game time would hardly have moved, but the text drops to 02:57.
        Date.Dropped += 2;
        Frames(1);
        Assert.Equal("02:57", Campaign.txtCoolDown.Text);
    }

    /// <summary>
    /// Days are rounded up: from noon on 29 November it is a day and a half to December, told as 2,
    /// and one minute before it is told as 1. Null means that no message comes and the screen
    /// opens.
    /// </summary>
    [Theory]
    [InlineData("2026-11-29T12:00", "充值活动 2 天后开始")]
    [InlineData("2026-11-30T23:59", "充值活动 1 天后开始")]
    [InlineData("2026-12-31T23:59", null)]
    [InlineData("2027-01-01T00:01", "充值活动已经结束")]
    public void The_campaign_opens_while_it_runs(string now, string? told)
    {
        Begin();
        SetDate(now);
        MenuManager.Instance.tryOpenRecharge();
        Frames(3);
        Assert.Equal((told, told == null), (PopupManager.Instance.Notification?.Message, MenuManager.Instance.GetCurrentMenu is Menu_RechargePackage));
    }

    [Fact]
    public void The_month_that_the_clock_is_set_to_brings_its_campaign_also_an_earlier_one()
    {
        Begin();
        // The id is year and month as one number, so December 2027 gives 202712. The second step
        // sets the clock back a year, and the id must follow.
        foreach (var (now, id) in new[] { ("2027-12-26T12:00", 202712), ("2026-12-26T12:00", 202612) })
        {
            SetDate(now);
            Seconds(61);
            Assert.Equal(id, QZMManager.Instance.rechargeID);
        }
    }
}
