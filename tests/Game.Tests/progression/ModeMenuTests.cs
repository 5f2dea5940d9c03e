/*
 * Plays the mode menu by button name, key and gamepad, and checks the money gained, the screen
 * that is open and the kind of run that starts. The page has three tabs, told by the static
 * QZMModeSelectPage.m_index: 0 is the clean-up with its seven days, 1 the challenges and the
 * record of kills, 2 the road with its pass, packs and hunt. Setting that index before the page
 * opens chooses the tab. Tests about time move Date.Start and often call Launch, which starts the
 * game again from what was kept; a state that has to survive this is usually saved first. Money is
 * noted before a step and compared afterwards with AssertGained.
 */
using System.Linq;
using QZM;
using Screen = MenuManager.EMenuType;

namespace SharkTide.GameTests;

public sealed class ModeMenuTests : ModesGame
{
    private static Screen Open => MenuManager.Instance.CurrentMenuType;

    /// <summary>
    /// A purchase takes a while and leaves popups behind. At least five rounds of 20 frames pass;
    /// from the sixth on an open window is closed per round until no popup is showing, and after
    /// twelve rounds the wait ends in any case.
    /// </summary>
    private static void Pay(string button)
    {
        Click(button);
        for (var i = 0; i < 12 && (i < 5 || PopupManager.Instance.IsPopupShowing()); i++)
        {
            Frames(20);
            if (i >= 5 && SharkTide.Driver.GameCommands.HasWindow) SharkTide.Driver.GameCommands.Close();
        }
    }

    /// <summary>
    /// Expects the main menu to be showing and ends on tab 2.
    /// </summary>
    private static void OpenRoad()
    {
        Click("BtnMode");
        Click("BtnRight");
    }

    private static void Collect()
    {
        Click("BtnCollect");
        Click("BtnGet");
    }

    [Fact]
    public void The_button_opens_with_the_mako_and_the_two_road_tabs_with_the_hammerhead()
    {
        Own(SharkType.hammerhead, false);
        Own(SharkType.mako, false);
        Click("BtnMode");
        Assert.Equal((Screen.Main, true), (Open, Seen("BtnMode")!.Get<QZMModeButton>()!.locked.On));
        // Gives whatever the refused press put on the screen time to go, so that the notification
        // found below belongs to the right tab.
        Seconds(4);
        Own(SharkType.mako);
        Click("BtnMode");
        Click("BtnRight");
        // The index is still 0 because the locked tab did not open, although its button was
        // pressed.
        Assert.Equal((0, true, 0), (QZMModeSelectPage.m_index, PopupManager.Instance.Notification.Alive(), Preferences.Number("GjjModeHint", 7)));
        Assert.NotNull(Seen("Img_lock"));
    }

    /// <summary>
    /// One kill was made in all three cases. On tab 0 it is the garbage that decides: none leaves
    /// the run selected, 119 pieces put the selection on the reward.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "BtnPlay")]
    [InlineData(0, 119, "BtnCollect")]
    [InlineData(1, 0, "BtnPlay")]
    public void Keys_begin_at_a_reward_that_waits_and_else_at_the_run(int tab, int garbage, string button)
    {
        Kill(BeginRun()[0]);
        Jam.OnGarbageCollected(null, garbage);
        QZMModeSelectPage.m_index = tab;
        Press(Key.Up);
        Interface.Selected = Seen("BtnMode");
        Press(Key.Enter);
        Seconds(1);
        Assert.Equal(button, Interface.Selected.OrNone()?.Name);
        if (tab == 0) return;
        // On tab 1 the selection can wander into the record of kills, and Left has to lead from
        // its first row back to the run.
        Interface.Selected = Road.m_killsContentGO.Children[0];
        Press(Key.Left);
        Assert.Equal(button, Interface.Selected.OrNone()?.Name);
    }

    [Fact]
    public void Up_from_the_tab_of_the_clean_up_lies_its_run_and_not_a_price()
    {
        Click("BtnMode");
        // Key use and selection are set by hand, so the single step upward is what decides the
        // result.
        Interface.IsByKeys = true;
        Interface.Selected = Seen("BtnLeft");
        Press(Key.Up);
        Assert.Equal("BtnPlay", Interface.Selected.OrNone()?.Name);
    }

    [Fact]
    public void A_menu_that_opens_is_first_seen_when_it_knows_what_the_player_owns()
    {
        MenuManager.Instance.backMain(SharkType.none, false);
        var frames = 0;
        // Ends at the first frame in which the menu counts as ready, since the locks must be right
        // in just that frame. The limit of ten turns a menu that never gets ready into a failed
        // range and not an endless loop.
        for (; !Interface.IsReady && frames < 10; frames++) Frames(1);
        Assert.InRange(frames, 1, 4);
        Assert.Equal((false, false), (Seen("BtnMode")?.Get<QZMModeButton>()!.locked.On, Seen("BtnHome")?.Get<QZMHomeButton>()!.locked.On));
    }

    [Fact]
    public void After_seven_days_the_left_tab_is_gone_as_soon_as_all_that_was_earned_is_taken()
    {
        // Opening the page once starts the seven days; without it the shift of the clock below
        // would have nothing to end.
        Click("BtnMode");
        Click("BtnClose");
        Jam.OnGarbageCollected(null, 97);
        Deza.SaveGame(false);
        // Seven days are 604,800 seconds, so this is one second past the end.
        Date.Start = Date.Start.AddSeconds(604801);
        Launch();
        Assert.True(Seen("BtnMode")!.Get<QZMModeButton>()!.hintObj.On);
        var before = Money;
        Click("BtnMode");
        // With the time over neither a run nor the pass is offered; only the reward is left, and
        // leaving the page pays it.
        Assert.Equal((null, null), (Seen("BtnPlay"), Seen("BtnBuyPass")));
        Press(Key.Escape);
        AssertGained(before, 600, 0);
        Seconds(1);
        Click("BtnMode");
        Assert.Null(Seen("BtnLeft"));
    }

    [Fact]
    public void The_button_tells_of_the_next_season_whose_free_pack_waits_behind_it()
    {
        OpenRoad();
        Click("BtnOpenHonor");
        Click(Road.m_btnFreeHonor.Thing, 20);
        // The first press closes the panel with the packs, the second the page.
        Press(Key.Escape);
        Press(Key.Escape);
        Seconds(1);
        Assert.False(Seen("BtnMode")!.Get<QZMModeButton>()!.hintObj.On);
        // Past the seven days of a season. The page has to be opened and left once, after which
        // the hint for the new free pack is on.
        Date.Start = Date.Start.AddDays(8);
        Click("BtnMode");
        Press(Key.Escape);
        Seconds(1);
        Assert.True(Seen("BtnMode")!.Get<QZMModeButton>()!.hintObj.On);
    }

    [Fact]
    public void The_left_tab_counts_seven_days_also_after_a_clock_that_ran_ahead()
    {
        Click("BtnMode");
        Click("BtnClose");
        // The first opening happened with a clock 300 days ahead. After it is set right the
        // countdown has to start anew and not show 307 days.
        Date.Start = Date.Start.AddDays(-300);
        Click("BtnMode");
        Click("BtnCenter");
        Date.Start = Date.Start.AddHours(1);
        Frames(2);
        // One hour of 168 is gone, and the two frames take it just below 167:00:00.
        Assert.StartsWith("166:59:", SevenDays.m_labSelectPageCountDownTime!.Text);
        Click("BtnClose");
        Date.Start = Date.Start.AddSeconds(604801);
        Launch();
        Click("BtnMode");
        Assert.Null(Seen("BtnLeft"));
        // The two tabs that remain move to equal distances from the middle, and the index goes
        // from the vanished 0 to 1.
        Assert.Equal((-200, 200, 1), (Seen("BtnCenter")!.Get<Area>()!.Offset.X, Seen("BtnRight")!.Get<Area>()!.Offset.X, QZMModeSelectPage.m_index));
        // The seven days and these 293 make up the 300 taken away, so the clock is back at the
        // first opening. The clean-up must not come to life again there.
        Date.Start = Date.Start.AddDays(293);
        Assert.False(QZMMenu_SevenDChallenge.CalCanPlaySevenDChallenge());
    }

    /// <summary>A week earlier, in which none of it had begun.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_a_start_with_a_clock_that_was_behind_season_clean_up_and_days_in_a_row_go_on(bool isSetRightWhileOpen)
    {
        Kill(BeginRun()[0], 2);
        OpenRoad();
        Pay("BtnBuyPass");
        Press(Key.Escape);
        // Takes the reward of day 4, so the day expected at the end is 5.
        DailyRewardManager.Instance.GiveRewardAndIncreaseCycle(4, DailyRewardManager.EDailyRewardOrigin.IngameChest, false);
        Deza.SaveGame(false);
        var (season, end) = (Season.CurrentSeasonId, QZMMenu_SevenDChallenge.SEVEND_FINISH_Time);
        // Ten days back and eleven forward leave one day gone in total. That is within the season,
        // so its number, the two kills and the pass have to stand, and the daily reward moves on
        // by one day.
        foreach (var days in (int[])[-10, 11])
        {
            Date.Start = Date.Start.AddDays(days);
            // The start with the late clock always happens; the correction comes either with a new
            // start or while the game is running.
            if (days < 0 || !isSetRightWhileOpen) Launch();
            OpenRoad();
            Press(Key.Escape);
            Deza.SaveGame(false);
        }
        Assert.Equal((season, 2, false), (Season.CurrentSeasonId, Season.GetTotalKillsAmount(), Season.IsSeasonOver()));
        Assert.True(QZMTool.getUserDataByKey(QZMMenu_HegemonyRoad.INV_PURCHASED_KEY, false));
        // The end is worked out again from the clock, so a second of difference is allowed.
        Assert.Equal(end, QZMMenu_SevenDChallenge.SEVEND_FINISH_Time, TimeSpan.FromSeconds(1));
        Assert.Equal(5, DailyRewardManager.Instance.CalcDayToReward());
    }

    [Fact]
    public void The_seven_days_pay_the_free_track_at_once_and_the_paid_one_after_the_pass()
    {
        // With the vacuum already owned, the way out leads straight to the main menu. Without it a
        // sheet comes first, as the next test shows.
        Deza._Instance._InventoryManager.AddItemToInventory("REZ Vacuum", 1, false, SharkType.none);
        Jam.OnGarbageCollected(null, 810);
        var before = Money;
        Click("BtnMode");
        // While free rewards wait, the plain way out is replaced by the button that takes them.
        Assert.Null(Seen("BtnClose"));
        // The way out takes them along.
        Click("BtnTakeFirst");
        Assert.Equal(Screen.Main, Open);
        AssertGained(before, 2900, 45);
        Seconds(3);
        // The counter on the screen runs up to the new sum, so it is compared only after three
        // seconds.
        Assert.Equal(Money, CurrencyManager.Instance!.GetUICurrencyScript()!.Shown);

        Click("BtnMode");
        Assert.Equal((true, false), (SevenDays.m_closeBtnObj.IsActive, SevenDays.m_takeFirst.IsActive));
        Click("BtnCollect");
        // The free track is paid and the paid one is still closed, so the panel has nothing to
        // give.
        Assert.Null(Seen("BtnGet"));
        Pay("BtnBuy");
        // Measured from the same starting sum: buying the pass brings nothing by itself, its
        // rewards have to be collected.
        AssertGained(before, 2900, 45);
        // The pass has to outlast a new start before its track is collected.
        Launch();
        before = Money;
        Click("BtnMode");
        Collect();
        AssertGained(before, 7000, 140);
        Assert.Equal(1, Deza._Instance._InventoryManager.GetItemQuantity("Baby Pirate"));
        Assert.False(SevenDays.m_road.m_buttonCollect.IsInteractable);
    }

    [Fact]
    public void Whoever_takes_his_rewards_on_the_way_out_reads_what_is_among_them()
    {
        Jam.OnGarbageCollected(null, 810);
        Click("BtnMode");
        Click("BtnTakeFirst");
        var sheet = World.Find<QZMTipReward>()!;
        Assert.Equal("海洋吸尘器", Assert.Single(sheet.Thing.GetAllBelow<QZMTipItemView>()).Thing.GetBelow<Label>()!.Text);
        Seconds(1);
        // The rewards were booked on the way out; the sheet only has to be dismissed to reach the
        // main menu.
        sheet.onClicked();
        Assert.Equal((Screen.Main, 1), (Open, Deza._Instance._InventoryManager.GetItemQuantity("REZ Vacuum")));
    }

    [Fact]
    public void One_kill_and_the_free_pack_reach_the_first_step_and_the_pack_pays_once()
    {
        Kill(BeginRun()[0]);
        var before = Money;
        OpenRoad();
        Click("BtnOpenHonor");
        Click("BtnPack0");
        // The second press must bring nothing: the kill gives 1 honor and the pack 2, and together
        // these 3 reach the first step. Its 200 coins come from the step, the 5 gems from the
        // pack.
        Click("BtnPack0");
        Press(Key.Escape);
        Collect();
        AssertGained(before, 200, 5);
        Assert.Equal(("+1", "+2"), (Road.m_killsAmountLabel.Text, Road.m_buyAmountLabel.Text));
        Press(Key.Escape);
        Assert.Equal((Screen.Main, true), (Open, SharksCarouselManager.Instance!.Thing.On));
    }

    [Fact]
    public void What_is_bought_counts_for_one_season_and_leaves_nothing_for_the_next()
    {
        var before = Money;
        OpenRoad();
        Pay("BtnBuyPass");
        Click("BtnOpenHonor");
        Pay("BtnPack1");
        Press(Key.Escape);
        Collect();
        AssertGained(before, 6 * 600, 15);
        // The item by which a purchase is known has to be used up. If it stayed in the inventory,
        // the next season would find it and grant the same goods again.
        Assert.False(RoadProducts.HoldsMarker(Jam.PassProductId) || RoadProducts.HoldsMarker("com.tarvo.bfo.raridadavu.pack1"));

        Date.Start = Date.Start.AddDays(7);
        Launch();
        OpenRoad();
        // No season is running now, though the page still shows the packs of the old one: the
        // small pack as received, the big one as closed with the season.
        Assert.Equal(-1, Season.CurrentSeasonId);
        Click("BtnOpenHonor");
        Assert.Equal(["已领取", "赛季已结束"], ((Button[])[Road.m_btnSmallIap, Road.m_btnBigIap])
            .Select(static pack => string.Concat(pack.Thing.Children.Where(static part => part.On).Select(static part => part.Get<Label>()!.Text))));
        Press(Key.Escape);
        // Leaving the page ends the old season for good, and the next opening shows the new one
        // without pass or bought honor.
        Click("BtnClose");
        OpenRoad();
        Assert.Equal((false, "0", true), (Road.m_road.HasPass, Road.m_buyAmountLabel.Text, Road.m_btnBigIap.IsInteractable));
        Assert.False(Jam.GetInvaderRewards()[0].mGiven);
    }

    /// <summary>
    /// Puts only the item of a product into the inventory, which is the state after a payment that
    /// the road has not noticed yet. No money moves here; the road credits the item when it is
    /// opened. An id that is not for sale ends in an exception.
    /// </summary>
    private static void ReceiveUnseen(params string[] products)
    {
        foreach (var id in products)
        {
            Deza._Instance._InventoryManager.AddItemToInventory(RoadProducts.ForSale(id)!.Goods.ShopItems[0].ID, 1, false, SharkType.none);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_next_season_pays_what_the_last_one_owes_whichever_way_the_player_leaves(bool byKey)
    {
        Kill(BeginRun()[0], 10);
        ReceiveUnseen(Jam.PassProductId, "com.tarvo.bfo.raridadavu.pack1");
        // Saved before the start in the next week, so that kills and items are still there to be
        // paid.
        Deza.SaveGame(false);
        Date.Start = Date.Start.AddDays(7);
        Launch();
        var before = Money;
        OpenRoad();
        if (byKey) Press(Key.Escape); else Click("BtnClose");
        // Both ways out must pay the same, and the message has to name the same sums: 3,600 coins
        // and 15 + 18 = 33 gems.
        AssertGained(before, 6 * 600, 15 + 18);
        Assert.Contains("3,600 金币\n33 宝石", PopupManager.Instance.GetCurrentPopup<Popup_Message>()!.Thing.GetAllBelow<Label>().Select(static label => label.Text)
            .First(static text => text.Contains("金币")));
        Assert.Equal(0, Jam.GetMaxInvaderRewardIndex());
    }

    /// <summary>A game that is killed after the first of two would find the road paid and open again, with the honor of the last season.</summary>
    [Fact]
    public void The_next_season_begins_in_one_save()
    {
        static uint Saves() => Deza._PersistenceManager.qzmPersistenceData.LocalSavesCount;
        Kill(BeginRun()[0], 10);
        Deza.SaveGame(false);
        Date.Start = Date.Start.AddDays(7);
        Launch();
        OpenRoad();
        // Read after launch and opening, so that saves made by those do not count.
        var (coins, saves) = (Money.Coins, Saves());
        Press(Key.Escape, 0);
        // The coins have risen and exactly one save was written, so payment and new season must
        // lie in the same one.
        Assert.Equal((true, 1u), (Money.Coins > coins, Saves() - saves));
    }

    [Fact]
    public void A_lost_fight_takes_back_no_step_that_was_reached()
    {
        var invader = BeginRun()[0];
        Kill(invader, 3);
        // Three kills reach the first step. Two lost fights take the balance down to 1, but the
        // reward has to stay collectable.
        Season.OnGamePlay_SuperSharkWins(invader);
        Season.OnGamePlay_SuperSharkWins(invader);
        var before = Money;
        OpenRoad();
        Collect();
        AssertGained(before, 200, 0);
    }

    /// <summary>
    /// Runs with the first and the fourth product id of the pass, since an item of either has to
    /// open the same pass.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void A_payment_that_ended_elsewhere_is_found_by_its_item(int levelOfPass)
    {
        // No run is begun here, so the season is made by hand before the items arrive.
        Season.CreateNewSeason();
        ReceiveUnseen(Season.mProductId[levelOfPass], "com.tarvo.bfo.raridadavu.pack2");
        var before = Money;
        OpenRoad();
        // The panel is opened twice to show that the pack is credited once: 60 gems and 60 honor,
        // not 120.
        for (var i = 0; i < 2; i++)
        {
            Click("BtnOpenHonor");
            Press(Key.Escape);
        }
        AssertGained(before, 0, 60);
        Assert.Equal((true, "+60"), (Road.m_road.HasPass, Road.m_buyAmountLabel.Text));
    }

    [Fact]
    public void A_pass_that_the_store_lacks_is_not_offered_and_the_rest_works()
    {
        // Replaced before the road is opened, because the offer is looked up from this id.
        Season.mProductId[0] = "gone";
        Kill(BeginRun()[0], 3);
        var before = Money;
        OpenRoad();
        Assert.Null(Seen("BtnBuyPass"));
        Collect();
        AssertGained(before, 200, 0);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(2, false)]
    [InlineData(0, true)]
    [InlineData(2, true)]
    public void Play_starts_the_run_of_its_tab_unless_the_shark_is_away(int tab, bool isAway)
    {
        QZMModeSelectPage.m_index = tab;
        Click("BtnMode");
        // Sends the selected shark away after the page has opened, so the check has to happen at
        // the press and not at the opening.
        if (isAway) QZMManager.Instance.missionDiscovery.missions[0].startDiscover(Clock.LocalNow, "reef", false);
        var sender = RecordingSender.Register();
        // The button is clicked directly and no frame is run before the state is read, so loading
        // must begin within the click.
        Seen("BtnPlay")!.Get<Button>()!.Click();
        Assert.Equal(isAway ? FlowManager.EState.InFrontEnd : FlowManager.EState.LoadingGame, Deza._FlowManager.State);
        var isCleanUp = tab == 0 && !isAway;
        // The clean-up flag and its report belong to tab 0, the season to tab 2, and a shark that
        // is away sets neither.
        Assert.Equal((isCleanUp, isCleanUp ? 1 : 0, tab == 2 && !isAway), (Jam.mIsREZRun, sender.Of("ReportREZStart").Count, Season.IsAvailable()));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_secret_that_has_come_to_light_does_not_hold_up_who_is_on_his_way_into_the_sea(int tab)
    {
        // Owning the great white is what brings the megalodon to light. The run has to start
        // regardless, and the new visibility must still be recorded.
        Own(SharkType.greatWhite);
        QZMModeSelectPage.m_index = tab;
        Click("BtnMode");
        Click("BtnPlay");
        Assert.NotEqual(FlowManager.EState.InFrontEnd, Deza._FlowManager.State);
        Assert.Equal(SecretSharkVisibility.relic, QZMTool.sharkStats(SharkType.megalodon).m_lastVisibility);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_start_that_is_called_off_leaves_the_next_run_an_ordinary_one(int tab)
    {
        Payloads.Show(Payloads.Contest(more: """ "requiredAccessory": "baby" """));
        QZMModeSelectPage.m_index = tab;
        Click("BtnMode");
        Click("BtnPlay");
        // Closing by the X calls the start off: no run is used up and the chosen mode is cleared.
        Message!.Close(UIPopup.ECloseAction.PopupXButton, false);
        Seconds(1);
        Assert.Equal((0, QZMModeSelectPage.SelectModePlayType.none), (Jam.GameRunsDone, QZMModeSelectPage.SELECT_MODE_PLAY_TYPE));
        Click("BtnPlay");
        // Cancel, unlike the X, goes on into the sea. The run must then carry neither the clean-up
        // nor the season left over from the first attempt.
        Message!.OnCancelClicked();
        Seconds(1);
        Assert.Equal((false, false, false), (Deza._FlowManager.State == FlowManager.EState.InFrontEnd, Jam.mIsREZRun, Season.mEnabledInSettings));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(10)]
    public void A_hunt_has_invaders_though_the_season_ended_while_its_page_stood_open(int kills)
    {
        Kill(BeginRun()[0], kills);
        OpenRoad();
        Date.Start = Date.Start.AddDays(7);
        Frames(4);
        Click("BtnPlay");
        // Ten kills leave rewards owed by the ended season, and their message has to be closed
        // before the run goes on; without kills there is none.
        if (kills > 0) Press(Key.Escape);
        Seconds(1);
        Assert.NotEqual(FlowManager.EState.InFrontEnd, Deza._FlowManager.State);
        // The check for invaders is made at the start of the run, which is called here directly.
        Season.OnGamePlay_GameRunInit();
        Assert.True(Season.IsSeasonActiveInCurrentRun);
    }

    [Fact]
    public void A_special_shark_is_told_that_it_has_no_invaders()
    {
        Own(SharkType.robo);
        // The menu looks what is new in the shop for the shark that it shows.
        Frames(1);
        Deza._Instance._SharkStats.currentShark = SharkType.robo;
        OpenRoad();
        Click("BtnPlay");
        Assert.Equal((FlowManager.EState.InFrontEnd, Localization.Get("QZM_MOD_HUNT_SPECIAL")),
            (Deza._FlowManager.State, PopupManager.Instance.Notification!.Message));
    }

    /// <summary>The button of the page lies where the first press was.</summary>
    [Fact]
    public void A_double_click_on_the_button_only_opens_the_page()
    {
        QZMModeSelectPage.m_index = 0;
        var at = Seen("BtnMode")!.Get<Area>()!.OnCanvas.Centre;
        for (var i = 0; i < 2; i++)
        {
            // The canvas and the pointer measure height from opposite edges, so Y is turned over.
            Interface.ClickAt(at.X, Interface.Size.Y - at.Y);
            // Three frames are too few for the page to settle, so the second click falls into its
            // opening. If it were accepted, a mode would be chosen and a run started.
            Frames(3);
        }
        Seconds(1);
        Assert.Equal((Screen.SharkInvaders, QZMModeSelectPage.SelectModePlayType.none), (Open, QZMModeSelectPage.SELECT_MODE_PLAY_TYPE));
    }

    [Fact]
    public void A_challenge_is_claimed_with_the_keys_alone_and_the_record_lists_winners_first()
    {
        var all = BeginRun();
        // The record needs one shark that won. It counts as -1 and has to come last, although it
        // fought first.
        Season.OnGamePlay_SuperSharkWins(all[29]);
        Kill(all[0]);
        Kill(all[1], 7);
        var before = Money;
        QZMModeSelectPage.m_index = 1;
        Click("BtnMode");
        var rows = Road.m_killsContentGO.GetAllBelow<SuperSharksEntry>();
        Assert.Equal(["+7", "+1", "-1"], rows.ConvertAll(static row => row.m_userTotal.Text));
        Press(Key.Down);
        Assert.Equal("BtnClaim", Interface.Selected!.Name);
        Press(Key.Enter);
        AssertGained(before, 80, 0);
        // The claim button goes away with the claim, so the selection has to pass to the run
        // button of the same challenge and not get lost.
        Assert.Equal(Road.m_challengesView[0].m_btnPlay.Thing, Interface.Selected);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void A_shark_in_the_pub_stays_there(int tab)
    {
        QZMModeSelectPage.m_index = tab;
        Click("BtnMode");
        // The shark goes to the pub while the page is already open, so the press itself has to
        // notice it and lead back to the main menu.
        var task = QZMSharkHomeManager.Instance.m_pubReward[0];
        (task.mUseShark, task.mInProgress, task.mStartTime) = ("reef", true, ServerTimeManager.Instance.Now);
        Click("BtnPlay");
        Assert.Equal((FlowManager.EState.InFrontEnd, Screen.Main), (Deza._FlowManager.State, Open));
        Assert.Null(Seen("BtnMode"));
        Assert.Equal((0, false), (Jam.GameRunsDone, Season.mEnabledInSettings));
    }

    [Theory]
    [InlineData(0, null)]
    [InlineData(0, "BtnCollect")]
    [InlineData(1, null)]
    [InlineData(2, null)]
    [InlineData(2, "BtnCollect")]
    [InlineData(2, "BtnOpenHonor")]
    public void The_gamepad_reaches_every_button_and_goes_on_where_it_was_after_a_panel(int tab, string? opener)
    {
        // With 100 pieces of garbage and three kills, rewards wait on both sides and the buttons
        // that collect them can be used.
        Jam.OnGarbageCollected(null, 100);
        var all = BeginRun();
        for (var i = 0; i < 3; i++) Kill(all[i]);
        QZMModeSelectPage.m_index = tab;
        Click("BtnMode");
        Press(Key.GamepadDown);
        var scope = Road.Thing;
        if (opener != null)
        {
            Interface.Selected = Seen(opener);
            Frames(1);
            Press(Key.GamepadSouth);
            // Only one of the two panels is open, depending on the opener, and from then on the
            // search is confined to it.
            scope = Seen("Collect") ?? Seen("GetHonor")!;
        }
        var reached = Walk();
        // Buttons that are out of use or shut out from navigation need not be reached. The rest
        // are turned into names, so that a failure tells which ones cannot be.
        Assert.Empty(scope.GetAllBelow<Button>().FindAll(button => button.CanUse && button.Navigation != Navigation.None && !reached.Contains(button.Thing))
            .ConvertAll(static button => $"{button.Thing.Parent!.Name}/{button.Thing.Name}"));
        if (opener == null) return;
        Press(Key.GamepadEast);
        Assert.Equal(opener, Interface.Selected!.Name);
    }

    [Fact]
    public void Right_leads_from_tab_to_tab()
    {
        Jam.OnGarbageCollected(null, 100);
        Click("BtnMode");
        (Interface.Selected, Interface.IsByKeys) = (Seen("BtnLeft"), true);
        for (var i = 0; i < 2; i++) Press(Key.GamepadRight);
        Assert.Equal("BtnRight", Interface.Selected!.Name);
    }

    /// <summary>All that the four directions lead to from the selection, at which it ends again.</summary>
    private static List<Thing> Walk()
    {
        List<Thing> reached = [Interface.Selected!];
        // The list grows while it is read and so serves as the queue of places still to try. A
        // thing enters it only once, which is why the loop comes to an end.
        for (var i = 0; i < reached.Count; i++)
        {
            foreach (var way in (Vector2[])[Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY])
            {
                // Go moves the selection, so it is put back before the next direction is tried.
                Interface.Selected = reached[i];
                Interface.Go(way);
                if (!reached.Contains(Interface.Selected!)) reached.Add(Interface.Selected!);
            }
        }
        // The caller goes on pressing keys from here, so the selection returns to where the walk
        // began.
        Interface.Selected = reached[0];
        return reached;
    }
}
