/*
 * Plays whole weeks of the contest against a local events service, from its announcement to the
 * payment of its prize. Boot is the heart of it: it quits, sets the clock, logs in, changes the
 * calendar's rules or injects faults, and only then starts LiveEventsManager and lets it show its
 * window. Score adds a result, posts it and saves, so the next Boot finds it. Contests are named
 * by week and change on Monday, which is why two days after the Saturday used here the old one is
 * over. A test that wants something to survive a Boot must save before it.
 */
using System.Linq;
using ZELK.LiveEvents;

namespace SharkTide.GameTests;

/// <summary>A week's contest against the events service, from its announcement to its prize.</summary>
public sealed class ContestTests : OnlineGame
{
    /// <summary>
    /// The Saturday lies in week 2972, so two days later it is week 2973. The other date lies in
    /// week 2975, which has a treasure hunt in place of a contest.
    /// </summary>
    private static readonly DateTime saturday = new(2026, 12, 26, 12, 0, 0), treasureWeek = new(2027, 1, 13);

    private static LiveEventsManager Events => LiveEventsManager.Instance;
    private static UIPopup? Window => PopupManager.Instance.GetCurrentPopup<UIPopup>();

    /// <summary>
    /// Starts the game again, at the given time or with the clock left as it was. The options last
    /// for one start only and must be passed again if the next one needs them. Rules and faults
    /// have to be in place before Initialize, as the events are requested from there on.
    /// </summary>
    private void Boot(DateTime? now = null, bool refusesPosts = false, string? claimFault = null, int quietStarts = 0, bool isLate = false,
        bool isBeforeTreasureWeeks = false, bool allWin = false)
    {
        Quit();
        if (now != null) Date.Start = now.Value;
        LogIn();
        Parties.Get<Outside.events.Calendar>().Rules.quietStarts = quietStarts;
        if (isBeforeTreasureWeeks) foreach (var contest in Parties.Get<Outside.events.Calendar>().Rules.contests) contest.elseCampaign = false;
        if (allWin) Parties.Get<Outside.events.Calendar>().Rules.prizes[0].share = 1;
        if (refusesPosts) Faults.Inject("events/BFY/Submit", "refused");
        // Limited to one use, so a later claim gets a true answer.
        if (claimFault != null) Faults.Inject("events/BFY/ClaimEventRewards", claimFault, 1);
        ZELKAnalytics.m_IsUserInFirstTimeFunnel = false;
        // Brings up the menu and lets three seconds pass before the events arrive, so that their
        // news comes to a player who is already busy there.
        if (isLate)
        {
            ZELKAnalytics.m_GameLoopCount = 1;
            Deza._FlowManager.LaunchFrontEnd(fromGamePlay: false);
            Seconds(3);
        }
        Events.Initialize();
        Frames(5);
        Events.LogicUpdate();
        Frames(15);
        Events.TryDisplayLiveEventRewardPopup();
        Frames(15);
    }

    private static void Score(int result)
    {
        Events.CurrentLiveEvent!.UpdateScore(result);
        // Sends the result; the five frames let the answer come in before the save, so that the
        // saved score already knows whether it was accepted.
        Events.PostAllDirtyScores(static _ => { }, false);
        Frames(5);
        Deza.SaveGame();
    }

    private static void CloseWindows()
    {
        // Closing one window may let the next one open, so this goes on until none is left.
        while (Window.OrNone() is { } window)
        {
            window.CloseNow(UIPopup.ECloseAction.PopupXButton);
            Frames(2);
        }
    }

    /// <summary>
    /// Reads the ids from what would be written to the save, not from the live list. Local events
    /// are left out, and sorting makes the result fit for a plain comparison.
    /// </summary>
    private static string[] SavedIds() => [.. PersistenceUtils.DeserializeList((ValueMap)Events.Save()["LiveEvents"]!,
        static data => (string)((ValueMap)data!)["eventID"]!).Where(static id => !id.StartsWith("eventLocal", StringComparison.Ordinal)).Order()];

    [Fact]
    public void An_event_is_announced_once_listed_once_and_its_season_and_sale_end_in_time()
    {
        Boot(saturday);
        Assert.IsType<Popup_LiveEventInfo>(Window);
        Score(12);
        // Started twice, so the announcement has to stay away at later starts as well as at the
        // first one after it was seen.
        Boot();
        Boot();
        Assert.IsNotType<Popup_LiveEventInfo>(Window);
        Assert.Equal(["base", "sale-2972", "weekly2972", "xmas-2026"], SavedIds());
        Assert.Equal((12, LiveEventsManager.EState.EventReady), (Events.CurrentLiveEvent!.ScoreToPost, Events.GetState()));
        Assert.True(RemoteConfigManager.Instance.GetVariableBoolean("RemoteConfigSwitch.Xmas", false));
        Assert.Equal(4800, SharkDiscountsManager.Instance.GetSharkDiscountIfExists(SharkType.tiger)!.coinsWithDiscount);

        // Two weeks on, in week 2974: the season is off and its event gone, and the sale is the
        // new one. The old contest with its score is still listed, and drops out only by 29
        // January.
        Boot(new DateTime(2027, 1, 5));
        Assert.False(RemoteConfigManager.Instance.GetVariableBoolean("RemoteConfigSwitch.Xmas", false));
        Assert.Equal(["base", "sale-2974", "weekly2972", "weekly2974"], SavedIds());
        Boot(new DateTime(2027, 1, 29));
        Assert.DoesNotContain("weekly2972", SavedIds());
    }

    [Fact]
    public void A_contest_that_came_quietly_is_announced_at_the_next_start()
    {
        Boot(saturday, quietStarts: 1);
        // The event is ready to play, although no window tells of it.
        Assert.Equal((false, LiveEventsManager.EState.EventReady), (Window.Alive(), Events.GetState()));
        // Without this save the next start would count as the first again, and stay quiet too.
        Deza.SaveGame();
        Boot(quietStarts: 1);
        Assert.IsType<Popup_LiveEventInfo>(Window);
    }

    [Fact]
    public void News_that_come_while_the_player_is_at_work_wait_until_the_menu_comes_again()
    {
        Boot(saturday, isLate: true);
        Assert.False(Window.Alive());
        Deza._FlowManager.LaunchFrontEnd(fromGamePlay: true);
        Assert.IsType<Popup_LiveEventInfo>(Window);
    }

    [Fact]
    public void The_result_of_the_old_contest_comes_before_the_window_of_the_new_one()
    {
        Boot(saturday);
        CloseWindows();
        Score(20);
        Boot(saturday.AddDays(2));
        Assert.IsType<Popup_LiveEventReward>(Window);
        // The new contest must not wait as a second window behind the result; it gets its turn at
        // the next start.
        Assert.Equal(1, PopupManager.Instance.GetPopupsCount());
        Deza.SaveGame();
        Boot();
        Assert.IsType<Popup_LiveEventInfo>(Window);
    }

    [Fact, LogsFault("[GameServer]", "[ZELK.Server]")]
    public void A_prize_is_paid_once_even_when_every_post_was_refused()
    {
        Boot(saturday, refusesPosts: true);
        Score(20);
        // The refused post leaves the score marked as unsent, which is the state that the next
        // start has to deal with.
        Assert.True(Events.CurrentLiveEvent!.DirtyScore);

        // Taken before the restart, because the prize is paid during it and not when its window is
        // closed.
        var before = Purse.Currency;
        Boot(saturday.AddDays(2), refusesPosts: true);
        Assert.IsType<Popup_LiveEventReward>(Window);
        Assert.Equal(before + 700, Purse.Currency);
        // The server knew of no result, and has not kept the new contest quiet.
        Assert.Equal(1, PopupManager.Instance.GetPopupsCount());
        CloseWindows();
        Events.LogicUpdate();
        Assert.IsType<Popup_LiveEventInfo>(Window);

        Boot();
        Assert.IsNotType<Popup_LiveEventReward>(Window);
        // The claim is remembered over a further start, and that is what keeps the 700 from being
        // paid again.
        Assert.True(Events.FindPersistentEvent("weekly2972")!.ClaimedReward);
    }

    [Fact, LogsFault("[GameServer]", "[ZELK.Server]")]
    public void A_server_that_never_tells_the_old_result_does_not_keep_the_new_contest_quiet()
    {
        Boot(saturday, refusesPosts: true);
        CloseWindows();
        Score(20);
        // The claim gets no answer at all, so at first neither the old result nor the new contest
        // is shown.
        Boot(saturday.AddDays(2), refusesPosts: true, claimFault: "silence");
        Assert.False(Window.Alive());
        // Long enough for the silent request to be given up. Coming back to the menu after that
        // must announce the new contest.
        Seconds(31);
        ZELKAnalytics.m_GameLoopCount = 1;
        Deza._FlowManager.LaunchFrontEnd(fromGamePlay: true);
        Assert.IsType<Popup_LiveEventInfo>(Window);
    }

    [Fact]
    public void A_week_that_the_treasure_hunt_has_now_still_pays_who_took_part_in_its_contest()
    {
        // With elseCampaign off, week 2975 holds a contest that he can score in.
        Boot(treasureWeek, isBeforeTreasureWeeks: true);
        Score(100_000);
        Boot(treasureWeek.AddDays(7));
        // Makes sure that the second start really has the usual rules again, with the hunt in that
        // week; otherwise the test would prove nothing.
        Assert.Contains(Parties.Get<Outside.events.Calendar>().Rules.contests, static contest => contest.elseCampaign);
        Assert.IsType<Popup_LiveEventReward>(Window);
    }

    /// <summary>
    /// The item comes with 30 gems. A player who has it gets 60 gems and no item, and the label
    /// must not name it.
    /// </summary>
    [Theory]
    [InlineData(false, 30)]
    [InlineData(true, 60)]
    public void The_first_prize_is_an_item_or_gems_for_who_has_it(bool hasItem, int gems)
    {
        Boot(saturday);
        CloseWindows();
        if (hasItem) Deza._Instance._InventoryManager.AddItemToInventory("Santa Cannon", 1, false, SharkType.reef);
        Score(20);
        var before = Purse.PremiumCurrency;
        // Gives the first prize to the whole board, so a score of 20 is enough to win it.
        Boot(saturday.AddDays(2), allWin: true);
        var prize = Assert.IsType<Popup_LiveEventReward>(Window).m_prizeView.m_rewardLabel.Text;
        Assert.Equal((before + gems, true), (Purse.PremiumCurrency, Deza._Instance._InventoryManager.HasBoughtItem("Santa Cannon")));
        Assert.Equal((!hasItem, true), (prize.Contains("圣诞"), prize.Contains($"{gems} 宝石")));
    }

    [Fact]
    public void What_was_announced_while_the_clock_ran_ahead_is_forgotten_when_it_is_put_back()
    {
        // Three weeks ahead, in week 2975. Once the clock is back, none of what was saved then may
        // remain beside the events of week 2972.
        Boot(saturday.AddDays(21));
        Deza.SaveGame();
        Boot(saturday);
        Assert.Equal(["base", "sale-2972", "weekly2972", "xmas-2026"], SavedIds());
    }

    [Fact]
    public void A_score_waits_out_a_start_with_a_clock_that_is_some_days_behind()
    {
        Boot(new DateTime(2027, 1, 23));
        CloseWindows();
        Score(20);
        // The clock is now ten days behind the scored week, 2976, and stands in a week of the
        // treasure hunt. The save made here must still carry the score, for it is paid once the
        // clock is past that week's end.
        Boot(treasureWeek);
        Assert.Null(Events.CurrentLiveEvent);
        Deza.SaveGame();
        Boot(new DateTime(2027, 1, 25));
        Assert.IsType<Popup_LiveEventReward>(Window);
    }

    /// <summary>
    /// Week 2972 is followed by another contest. Week 2974 is followed by the treasure hunt, so
    /// there is no current contest and the manager waits.
    /// </summary>
    [Theory]
    [InlineData(0, "weekly2973", LiveEventsManager.EState.EventReady)]
    [InlineData(2, null, LiveEventsManager.EState.AwaittingEvent)]
    public void In_an_open_game_too_the_new_week_brings_the_prize_of_the_old_one_and_what_runs_now(int weeks, string? next, LiveEventsManager.EState state)
    {
        Boot(saturday.AddDays(7 * weeks));
        CloseWindows();
        Score(20);
        // Moves the clock under the running game, without a new Boot, so the manager has to notice
        // the change of week by itself.
        Date.Start = Date.Start.AddDays(2);
        Seconds(3);
        Assert.IsType<Popup_LiveEventReward>(Window);
        Assert.Equal((next, state), (Events.CurrentLiveEvent?.EventId, Events.GetState()));
    }

    [Fact]
    public void A_run_over_the_end_of_the_week_counts_for_the_contest_in_which_it_began()
    {
        Boot(saturday);
        CloseWindows();
        var run = new LiveEventSession(Events.CurrentLiveEvent!);
        run.BeginSession();
        // The week ends while the state says that a run is on. The result is posted to the contest
        // with which the session was made, and its prize comes after the return to the menu.
        Deza._FlowManager.State = FlowManager.EState.InGame;
        Date.Start = Date.Start.AddDays(2);
        Seconds(3);
        run.CurrentScoreSubject.Change(20);
        run.EndSession();
        run.PostScore();
        Deza._FlowManager.LaunchFrontEnd(fromGamePlay: true);
        Seconds(3);
        Assert.IsType<Popup_LiveEventReward>(Window);
    }

    [Fact, LogsFault("[ZELK.Server]")]
    public void A_server_that_says_nothing_of_the_new_week_is_asked_every_five_minutes()
    {
        Boot(saturday);
        CloseWindows();
        // Three refusals, then a true answer. With one request in five minutes these come at about
        // 0, 5, 10 and 15 minutes, which gives the four requests counted below.
        Faults.Inject("events/BFY/GetRunningEvents", "refused", 3);
        Date.Start = Date.Start.AddDays(2);
        // Drops the requests of the start, so that only those made after the change of week are
        // counted.
        Asked.Clear();
        for (var minute = 0; minute < 16; minute++)
        {
            Assert.Equal("weekly2972", Events.CurrentLiveEvent!.EventId);
            Seconds(1);
            // A step is one second of play and one minute of calendar, so sixteen of them cover a
            // quarter of an hour.
            Date.Start = Date.Start.AddMinutes(1);
        }
        Assert.Equal("weekly2973", Events.CurrentLiveEvent!.EventId);
        Assert.Equal(4, Asked.Count(static request => request.Path.EndsWith("GetRunningEvents", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_prize_waits_for_a_player_who_was_away_for_months()
    {
        Boot(saturday);
        CloseWindows();
        Score(20);
        // Ten weeks later the prize is still paid. The start after that no longer has the contest
        // in its save.
        Boot(saturday.AddDays(70));
        Assert.IsType<Popup_LiveEventReward>(Window);
        Boot();
        Assert.DoesNotContain("weekly2972", SavedIds());
    }

    [Fact]
    public void At_the_end_of_a_contest_the_shops_badge_no_longer_counts_its_prize()
    {
        // The treasure hunt comes next, and has no prize in the shop.
        Boot(saturday.AddDays(14));
        CloseWindows();
        Frames(5);
        var menu = (UIMenu_Main)MenuManager.Instance.GetCurrentMenu!;
        // Reads the number from the label even while it is hidden.
        int Badge() => int.Parse(menu.m_buttonEquip!.Thing.FindBelow("AnchorNotification")!.GetBelow<Label>(withInactive: true)!.Text);
        // Makes the menu work out its badge now, so that the first count is not an old one.
        menu.OnSharkChanged();
        var before = Badge();
        Date.Start = Date.Start.AddDays(2);
        Frames(30);
        // Exactly one less: the contest's prize leaves the count, and the hunt that follows adds
        // nothing.
        Assert.Equal(before - 1, Badge());
    }

    [Fact]
    public void The_week_of_the_babies_leads_to_them_and_sells_its_pack_until_its_end_on_the_players_clock()
    {
        Date.Zone = TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(8), "", "");
        Boot(new DateTime(2026, 11, 10));
        Assert.Equal("eventPack", Events.needPurchasePackViaLiveEventConfig()?.AnalyticsName);
        // The week ends on Monday 16 November at midnight UTC, which is 8 o'clock in the morning
        // for a player eight hours east. The two seconds allow for the time that passes during the
        // test.
        Assert.Equal(new DateTime(2026, 11, 16, 8, 0, 0), Events.clientTimeEndDateTime("eventPack"), TimeSpan.FromSeconds(2));
        CloseWindows();
        var menu = (UIMenu_Main)MenuManager.Instance.GetCurrentMenu!;
        // With keys the strip also follows what is selected.
        Interface.IsByKeys = true;
        menu.OnButton_Play(isGreenGameJam: false);
        Answer(yes: true);
        Frames(90);
        Assert.Equal(Category.Babies, menu.m_sharkEquip!.CurrentCategory);
        // The right shelf is not enough; the selection must also stand on its first item.
        Assert.Equal(menu.m_sharkEquip.GetCategoryItemsList(Category.Babies)![0].LocalisedName, Interface.Selected!.Get<MenuEdit_ItemView>()!.m_itemName.Text);
    }

    [Fact, LogsFault("[GameServer]", "[ZELK.Server]")]
    public void The_board_shows_a_score_that_came_too_soon_to_be_posted_with_the_players_row_in_the_middle()
    {
        Boot(saturday);
        CloseWindows();
        Score(5);
        // Follows the first post too closely and is refused, so the service still holds 5 while
        // the game holds 20. The board has to show the 20.
        Score(20);
        Assert.True(Events.CurrentLiveEvent!.DirtyScore);
        Events.OpenLeaderboardsPopup(true, null);
        Frames(30);
        var board = Assert.IsType<Popup_LiveEventLeaderboard>(Window);
        var rows = board.Thing.GetAllBelow<LiveEventLeaderboardEntry>();
        // The player's row is known by its colour, and there must be exactly one.
        var own = Assert.Single(rows, static row => row.m_bgImage.Colour == row.m_myPlayerColor);
        Assert.Equal((21, "20", "57"), (rows.Count, own.m_scoreLabel.Text, rows[0].m_scoreLabel.Text));
        Assert.Matches("第 47 名.*前 50%", own.m_positionLabel.Text);
        // The board has to scroll by itself, so that the player's row ends up in the middle of the
        // view.
        Assert.Equal(board.m_scrollView.OnCanvas.Centre.Y, own.Get<Area>()!.OnCanvas.Centre.Y, 2f);
    }

    /// <summary>
    /// Both directions lead from the list to the same button, which opens the window with the
    /// prizes.
    /// </summary>
    [Theory]
    [InlineData(Key.Left)]
    [InlineData(Key.Right)]
    public void Keys_begin_on_the_list_of_the_board_and_reach_the_prizes_with_one_press(Key aside)
    {
        Boot(saturday);
        CloseWindows();
        Input.IsScripted = true;
        Press(Key.Down);
        Events.OpenLeaderboardsPopup(true, null);
        Frames(30);
        Assert.True(Interface.Selected!.Has<ScrollBar>());
        Press(aside);
        Press(Key.Enter);
        Frames(15);
        Assert.IsType<Popup_LiveEventInfo>(Window);
    }

    [Fact]
    public void A_prize_for_an_event_that_the_game_does_not_know_is_dropped_and_the_real_one_comes_later()
    {
        Boot(saturday);
        Score(20);
        Boot(saturday.AddDays(2), claimFault: "unknown-event");
        // The prize is neither shown nor marked as claimed. If it were marked, the true answer a
        // day later could no longer pay it.
        Assert.False(Window is Popup_LiveEventReward || Events.FindPersistentEvent("weekly2972")!.ClaimedReward);
        Boot(saturday.AddDays(3));
        Assert.IsType<Popup_LiveEventReward>(Window);
    }

    [Fact]
    public void A_point_of_the_contest_leaves_no_garbage_but_its_text()
    {
        Boot(saturday);
        var (session, text) = (new LiveEventSession(Events.CurrentLiveEvent!), "");
        session.BeginSession();
        // The text is built at each change, so its cost is part of what is measured.
        session.CurrentScoreSubject.Changed += (_, _) => text = session.GetLocalisedHUDScore();
        void Score() { for (var i = 1; i <= 1000; i++) session.CurrentScoreSubject.Change(i); }
        // An average over a thousand changes, which leaves room for the new text and little more.
        Assert.InRange(Garbage.Measure(Score) / 1000, 0, 72);
        Assert.Equal("游客 ×1,000", text);
    }

    [Fact]
    public void A_post_does_not_clear_a_score_that_changed_on_its_way()
    {
        Boot(saturday);
        Events.CurrentLiveEvent!.UpdateScore(5);
        var answers = new List<bool>();
        Events.PostAllDirtyScores(answers.Add, false);
        // The post with 5 is still on its way. Its answer confirms only that value, so the 9 must
        // stay marked as unsent.
        Events.CurrentLiveEvent.UpdateScore(9);
        Frames(5);
        Assert.Equal([true], answers);
        Assert.True(Events.CurrentLiveEvent.DirtyScore);
    }

    [Theory, LogsFault("[GameServer]", "[ZELK.Server]")]
    [InlineData(false)]
    [InlineData(true)]
    public void A_board_that_fails_says_so_unless_it_was_closed(bool isClosed)
    {
        Boot(saturday);
        CloseWindows();
        Faults.Inject("events", "maintenance");
        Events.OpenLeaderboardsPopup(true, null);
        // Closed before any frame has passed, so the failure arrives for a board that is gone and
        // must not open a message.
        if (isClosed) Window!.CloseNow(UIPopup.ECloseAction.PopupXButton);
        Frames(30);
        Assert.Equal(isClosed ? null : typeof(Popup_Message), Window.OrNone()?.GetType());
    }

    /// <summary>
    /// One broken event or a refused server time still leaves a contest to play. Silence or
    /// maintenance leaves the manager waiting. The shark home stays enabled in each case.
    /// </summary>
    [Theory, LogsFault("[LiveEvents]", "[GameServer]", "[ZELK.Server]")]
    [InlineData("events/BFY/GetRunningEvents", "broken-event", LiveEventsManager.EState.EventReady)]
    [InlineData("events/BFY/GetServerTime", "refused", LiveEventsManager.EState.EventReady)]
    [InlineData("events/BFY/GetRunningEvents", "silence", LiveEventsManager.EState.AwaittingEvent)]
    [InlineData("events", "maintenance", LiveEventsManager.EState.AwaittingEvent)]
    public void A_failing_service_costs_at_most_the_contest(string where, string fault, LiveEventsManager.EState state)
    {
        LogIn();
        Faults.Inject(where, fault);
        ZELKAnalytics.m_IsUserInFirstTimeFunnel = false;
        Events.Initialize();
        Frames(5);
        Events.LogicUpdate();
        Assert.Equal((state, true), (Events.GetState(), QZM.QZMSharkHomeManager.Instance.Enabled));
    }
}
