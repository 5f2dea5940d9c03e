/*
 * Drives the expedition feature through the running main menu and compares what the screens show
 * with the mission model. The usual path goes from the main menu to the chart of expeditions, from
 * a card to the shark chooser, and back to the chart once a shark is sent. Menus, model and clock
 * are shared singletons, so the order of steps matters: locks and departures are mostly set up
 * before the chart opens, and time passes by moving Date.Start and then running frames. Sharks are
 * moved in the row and given time to settle before a button is judged, except where the movement
 * itself is under test.
 */
using System.Linq;
using QZM;
using Seat = QZM.DiscoveryMissonData.SeatType;

namespace SharkTide.GameTests;

public sealed class ExpeditionTests : MainMenuGame
{
    private static BFOMissionDiscovery Model => QZMManager.Instance.missionDiscovery;
    private static DateTime Now => ServerTimeManager.Instance.Now;
    /// <summary>
    /// Reading Chart or Chooser is itself a check: it fails unless that menu is the current one.
    /// Both look the menu up again on each read, so they stay right after a screen has been closed
    /// and opened anew.
    /// </summary>
    private static MenuMissionDiscovery Chart => Assert.IsType<MenuMissionDiscovery>(MenuManager.Instance.GetCurrentMenu);
    private static MenuSelectExplorer Chooser => Assert.IsType<MenuSelectExplorer>(MenuManager.Instance.GetCurrentMenu);
    /// <summary>
    /// A copy of the two balances at the moment of reading, so a stored pair can be compared with a
    /// later one.
    /// </summary>
    private static (int Coins, int Gems) Purse => (Sharks.Currency, Sharks.PremiumCurrency);

    /// <summary>
    /// Needs the main menu in front, since it clicks the tile there. The frames let the chart
    /// become the current menu before Chart is read.
    /// </summary>
    private static void OpenChart()
    {
        Click(Menu.Thing.FindBelow("BtnDiscovery")!);
        Frames(3);
    }

    /// <summary>
    /// Waits until the row has come to rest. Tests that need a row still in motion call
    /// Row.ScrollToShark themselves.
    /// </summary>
    private static void TurnTo(SharkType shark)
    {
        Row.ScrollToShark(shark);
        Seconds(2);
    }

    [Fact]
    public void No_upgrade_is_sold_for_the_shark_that_is_gliding_in()
    {
        OpenChart();
        Click(Chart.Views[0].btnSelect);
        TurnTo(SharkType.reef);
        // No frame runs between this scroll and the press, so the row is still on its way from
        // reef to greatWhite and the press must open nothing. The same press on a row at rest then
        // opens the popup, which shows that the button does work.
        Row.ScrollToShark(SharkType.greatWhite);
        Chooser.OnButton_Upgrade();
        Assert.False(BFOAPI.isPopupShowing);
        TurnTo(SharkType.reef);
        Chooser.OnButton_Upgrade();
        Assert.True(BFOAPI.isPopupShowing);
    }

    [Fact]
    public void An_arrow_is_grey_where_the_row_of_sharks_ends()
    {
        OpenChart();
        Click(Chart.Views[0].btnSelect);
        // Index 0 greys only the left arrow, the last index only the right one. Index 1 stands for
        // the middle, which holds only while the row has at least three sharks.
        foreach (var (index, isFirst, isLast) in ((int, bool, bool)[])[(0, true, false), (1, false, false), (Row.GetSharksCount() - 1, false, true)])
        {
            Row.ScrollToShark(index);
            Seconds(2);
            Assert.Equal((isFirst, isLast), (Chooser.arrowLeft.LooksDisabled, Chooser.arrowRight.LooksDisabled));
        }
    }

    [Fact]
    public void The_second_of_two_quick_taps_on_a_card_sends_nobody_away()
    {
        OpenChart();
        Interface.Selected = Chart.Views[0].btnSelect;
        Press(Key.Enter, 6);
        Press(Key.Enter, 30);
        // The chooser is open with its send button focused, yet no explorer is set: the second tap
        // neither missed the screen nor sent a shark. The third Enter does send one, so the block
        // is a passing one.
        Assert.Equal((Chooser.select.Thing, ""), (Interface.Selected, Model.missions[0].explorer));
        Press(Key.Enter);
        Assert.True(Model.missions[0].hasExplorer);
    }

    [Fact]
    public void Keys_find_the_shark_on_the_strip_and_send_it()
    {
        OpenChart();
        Click(Chart.Views[0].btnSelect);
        // The shark that the chooser opens at is the reference: PageUp has to leave it and
        // PageDown has to return to it.
        var fit = Row.ActiveShark;
        foreach (var (key, isFit) in ((Key, bool)[])[(Key.PageUp, false), (Key.PageDown, true)])
        {
            Press(key);
            Seconds(1);
            Assert.Equal(isFit, Row.ActiveShark == fit);
        }
        Press(Key.Down);
        Press(Key.Down);
        // After two presses of Down the focus is on the frame of the strip. There Right and Left
        // change the shark while the focus stays where it is, and Up followed by Enter then sends
        // the shark that was returned to.
        foreach (var key in (Key[])[Key.Right, Key.Left])
        {
            Press(key);
            Seconds(1);
            Assert.Equal((key == Key.Left, Chooser.frame.Thing), (Row.ActiveShark == fit, Interface.Selected));
        }
        Press(Key.Up);
        Press(Key.Enter);
        Assert.Equal(fit.ToString(), Model.missions[0].explorer);
    }

    [Fact]
    public void A_newcomer_is_told_by_pointer_and_keys_which_shark_may_set_out()
    {
        // Leaves reef as the one unlocked shark of the basic order, so the tile has to refuse.
        foreach (var shark in Sharks.m_basicSharksOrder) Of(shark).playLocked = shark != SharkType.reef;
        Seconds(2.1f);
        var tile = Menu.Thing.FindBelow("BtnDiscovery")!;
        Press(Key.Right);
        Interface.Selected = tile;
        Press(Key.Enter);
        // The notice says that expeditions open once the mako is obtained. The plate keeps full
        // opacity, so the notice is what tells the player, not a faded tile.
        Assert.Equal("获得鲭鲨后开放", PopupManager.Instance.Notification!.Thing.GetBelow<Label>()!.Text);
        Assert.Equal(1, tile.FindBelow("Plate")!.Get<Group>()!.Opacity);
    }

    [Fact]
    public void The_special_shark_sets_out_comes_back_and_pays_once()
    {
        OpenChart();
        var mission = Model.missions[0];
        var special = SharkStats.ParseSharkType(mission.specialCondition);
        // Only the fourth card is locked for this player. Of the others, the first is marked as
        // having its best candidate and the third as having one that is not owned yet.
        Assert.Equal([false, false, false, true], Chart.Views.Take(4).Select(static card => card.rootLock.On));
        Assert.Equal(["最佳人选", "还没拥有"], ((int[])[0, 2]).Select(static card => Chart.Views[card].best.GetBelow<Label>()!.Text));
        Click(Chart.Views[0].btnSelect);
        Assert.Equal((special, true), (Row.ActiveShark, Chooser.select.IsInteractable));
        // Picks a shark other than the special one: mako, or hammerhead when mako is the special
        // one. It must leave the send button grey and dead.
        TurnTo(special == SharkType.mako ? SharkType.hammerhead : SharkType.mako);
        Assert.Equal((false, -1f), (Chooser.select.IsInteractable, Chooser.select.Get<UIColorFX>()!.saturation));
        TurnTo(special);
        Click(Chooser.select.Thing);
        Assert.Equal((special.ToString(), "远征中"), (mission.explorer, Chart.Views[0].disableLabel.Get<Label>()!.Text));

        var (coins, gems) = Purse;
        // A claim before the trip is over must leave the purse as it was.
        Model.claim(mission);
        Assert.Equal((coins, gems), Purse);
        // The clock jumps by the 900 seconds of this trip, and a little over a second of frames
        // then lets the card show its reward.
        Date.Start = Date.Start.AddSeconds(900);
        Seconds(1.1f);
        var card = Chart.Views[0];
        // The amounts are read before the click, because claiming turns the card back into one
        // that offers a new trip.
        var (shown, found) = (int.Parse(card.rewardCoins.Text), int.Parse(card.rewardGems.Text));
        Click(card.rootReward.FindBelow("BtnClaim")!);
        Assert.True(card.btnSelect.IsActive);
        // This second claim comes after the payment. The last check adds the shown amounts once,
        // so paying twice would fail it.
        Model.claim(mission);
        Assert.Contains(shown, (int[])[240, 300, 360]);
        Assert.InRange(found, 1, 2);
        Assert.Equal((coins + shown, gems + found), Purse);
    }

    [Fact]
    public void A_clock_that_is_put_back_holds_the_shark_for_one_trip_at_most()
    {
        var mission = Model.missions[0];
        mission.startDiscover(Now, "reef", false);
        Date.Start = Date.Start.AddDays(-363);
        Assert.False(mission.hasCompleted(Now));
        // The clock was put back 363 days, yet one trip length and a second must be enough. A
        // departure time left in the future would keep the shark away for about a year.
        Date.Start = Date.Start.AddSeconds(mission.totalSeconds + 1);
        Assert.True(mission.hasCompleted(Now));
    }

    [Fact]
    public void Enter_takes_the_reward_that_is_seen_and_not_one_further_on()
    {
        Model.missions[0].startDiscover(Now, "reef", false);
        Model.missions[^1].startDiscover(Now, Model.missions[^1].baseCondition, false);
        foreach (var shark in Sharks.m_basicSharksOrder) Of(shark).playLocked = false;
        // Both trips end before the chart opens, so two rewards wait in it at the same time.
        Date.Start = Date.Start.AddDays(2);
        OpenChart();
        Frames(10);
        // The query is lazy and runs at Assert.Single on the next line, still before Enter.
        // Exactly one claim button may be in view then.
        var (coins, seen) = (Purse.Coins, Chart.Views.Where(static card => card.btnClaim.IsActive && IsSeen(card.btnClaim)));
        var reward = int.Parse(Assert.Single(seen).rewardCoins.Text);
        Press(Key.Enter);
        // The first mission is emptied and the last one, also finished, still waits. The coins
        // grow by the amount that was on the visible card.
        Assert.Equal((false, true, coins + reward), (Model.missions[0].hasExplorer, Model.missions[^1].hasExplorer, Purse.Coins));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_shark_that_the_player_swims_with_is_proposed_only_if_no_other_may_go(bool isOtherAway)
    {
        var mission = Model.missions[0];
        var own = SharkStats.ParseSharkType(mission.specialCondition);
        TurnTo(own);
        // Sending the base shark of the first mission on the second one leaves the player's own
        // shark as the candidate. Without that, reef is expected although the player swims with
        // the special shark.
        if (isOtherAway) Model.missions[1].startDiscover(Now, mission.baseCondition, false);
        OpenChart();
        Click(Chart.Views[0].btnSelect);
        Assert.Equal((isOtherAway ? own : SharkType.reef, true), (Row.ActiveShark, Chooser.select.IsInteractable));
    }

    [Fact]
    public void With_both_seats_taken_a_watched_video_opens_the_third()
    {
        Model.missions[0].startDiscover(Now, "reef", false);
        Model.missions[1].startDiscover(Now, "mako", false);
        OpenChart();
        var card = Chart.Views[2];
        Assert.Equal((false, true), (card.btnSelect.On, card.btnSelectAd.On));
        // The failed video comes first. Reading Chart at the top of the next round proves that the
        // failure left the player on the chart, and the spinner must be gone after either result.
        foreach (var result in (ZELK.Ads.AdResultType[])[ZELK.Ads.AdResultType.Failure, ZELK.Ads.AdResultType.Success])
        {
            Assert.NotNull(Chart);
            Frames(9);
            card.selectSharkAd();
            VideoAdsManager.Instance.OnShowVideoADEnd(default, [new ZELK.Ads.AdResult(result)]);
            Assert.False(BFOAPI.isSpinnerRunning);
        }
        Seconds(6);
        // The seat is kept when the game is closed now.
        var saved = Model.save();
        // Clears the paid seat in memory, so that only the loaded save can bring it back.
        Model.isSeatPaid = false;
        Model.load(saved);
        Press(Key.Escape);
        Frames(9);
        Click(Chart.Views[2].btnSelect);
        TurnTo(SharkType.mako);
        // Mako is away on the second mission, so a sign replaces the send button.
        Assert.Equal((true, false), (Chooser.exploring.On, Chooser.select.Thing.On));
        TurnTo(SharkType.hammerhead);
        Chooser.selectedExplorer();
        Assert.Equal((true, Seat.none, false), (Model.missions[2].isAd, Model.hasSeatType, Model.isTip));
        // Ending the trip does not return the paid seat: the reopened chart asks for a video
        // again, as the first two missions still hold their seats.
        Model.missions[2].stopDiscover();
        Seconds(1);
        Press(Key.Escape);
        Frames(9);
        OpenChart();
        Assert.True(Chart.Views[2].btnSelectAd.On);
    }

    [Fact]
    public void A_free_seat_calls_only_a_player_who_has_a_shark_for_it()
    {
        // Compares by the order of the enum, so sharks above reef are locked. Once reef leaves, a
        // common seat is still free but the tip goes out, as there is nobody to send.
        foreach (var shark in Sharks.m_basicSharksOrder) Of(shark).playLocked = shark > SharkType.reef;
        Assert.True(Model.isTip);
        Model.missions[0].startDiscover(Now, "reef", false);
        Assert.Equal((Seat.common, false), (Model.hasSeatType, Model.isTip));
    }

    [Fact]
    public void No_video_is_shown_for_an_expedition_whose_sharks_are_all_busy()
    {
        foreach (var shark in Sharks.m_basicSharksOrder) Of(shark).playLocked = shark > SharkType.greatWhite;
        Model.missions[0].startDiscover(Now, "tiger", false);
        Model.missions[1].startDiscover(Now, "mako", false);
        OpenChart();
        // The notice says that the tiger shark is busy. No spinner runs, so the refusal comes
        // before a video is requested and the player does not watch one for nothing.
        Chart.Views[3].selectSharkAd();
        Assert.Equal((false, "虎鲨正忙着，等它有空再派吧"), (BFOAPI.isSpinnerRunning, PopupManager.Instance.Notification!.Thing.GetBelow<Label>()!.Text));
    }

    [Fact]
    public void A_shark_that_is_away_has_a_sign_in_place_of_Play_and_stays_away_in_the_save()
    {
        Model.missions[2].startDiscover(Now, "hammerhead", false);
        // Goes through JSON text and back, so that the values are restored from what a stored save
        // can hold. The empty load then wipes the departure, which proves that the second load
        // brings it back.
        var saved = (ValueMap)QZMJson.Deserialize(QZMJson.Serialize(Model.save()))!;
        Model.load([]);
        Assert.False(Model.isExploring("hammerhead"));
        Model.load(saved);
        TurnTo(SharkType.hammerhead);
        Assert.Equal((false, true), (Menu.m_buttonPlay!.Thing.On, Menu.Thing.GetBelow<DiscoveringTip>()!.root.Thing.On));
        // This trip lasts an hour: it is still running after 3590 seconds and over at 3600.
        Assert.Equal((false, true), (Model.missions[2].hasCompleted(Now.AddSeconds(3590)), Model.missions[2].hasCompleted(Now.AddSeconds(3600))));
        TurnTo(SharkType.mako);
        Assert.True(Menu.m_buttonPlay.Thing.On);
    }

    [Fact]
    public void The_day_begins_at_five_and_a_stop_gives_back_only_a_departure_of_that_day()
    {
        var (night, mission) = (new DateTime(2026, 6, 2, 4, 59, 0), Model.missions[0]);
        // The offsets give 4:59, 5:00 and 4:00 on the next morning. The first call resets, 5:00
        // begins a new day, and 4:00 still belongs to it.
        Assert.Equal([true, true, false], ((double[])[0, 1, 23 * 60 + 1]).Select(minutes => Model.discovery.checkReset(night.AddMinutes(minutes))));
        mission.startDiscover(night, "reef", false);
        // The departure above belongs to an older day by now. If the stop lowered the new count,
        // two departures would not reach the limit in the loop below.
        Model.discovery.checkReset(night.AddDays(2));
        mission.stopDiscover();
        for (var i = 0; i < 2; i++)
        {
            Assert.False(mission.isMax);
            mission.startDiscover(night, "reef", false);
        }
        Assert.True(mission.isMax);
        mission.stopDiscover();
        Assert.False(mission.isMax);
    }

    [Fact]
    public void The_chart_opens_at_the_best_that_is_open()
    {
        foreach (var shark in Sharks.m_basicSharksOrder) Of(shark).playLocked = shark > SharkType.megalodon;
        OpenChart();
        Seconds(1);
        // A card counts as visible when its centre lies inside the window, so one cut off at the
        // edge may still count. The best open card, megalodon, has to appear with its neighbour on
        // either side.
        Assert.Equal(["greatWhite", "megalodon", "moby"], Chart.Views
            .Where(static card => Chart.itemPrefab.Thing.Parent!.Get<CardStrip>()!.window.Get<Area>()!.OnCanvas.Contains(card.Get<Area>()!.OnCanvas.Centre))
            .TakeLast(3).Select(static card => card.mission.unlockCondition));
    }

    [Fact]
    public void The_card_that_keys_choose_stays_in_sight_though_the_row_was_still_gliding()
    {
        OpenChart();
        Seconds(1);
        Input.Set(Key.MouseLeft, true);
        // Drags the row 400 units to the left in steps, one frame each, and lets go. The keys
        // follow at once, while the row may still glide, and the two seconds let both movements
        // end.
        for (var x = 1200; x >= 800; x -= 100)
        {
            Input.SetPointer(new Vector2(x, 540));
            Frames(1);
        }
        Input.Set(Key.MouseLeft, false);
        Frames(1);
        Press(Key.Left);
        Press(Key.Left);
        Seconds(2);
        Assert.True(IsSeen(Interface.Selected!));
    }

    [Fact]
    public void Keys_go_on_at_the_expedition_that_the_player_was_busy_with()
    {
        foreach (var shark in Sharks.m_basicSharksOrder) Of(shark).playLocked = shark > SharkType.megalodon;
        Press(Key.Up);
        OpenChart();
        Press(Key.Up);
        Frames(10);
        AssertFocusIsSeen();
        Click(Chart.Thing.Child("Left")!);
        Frames(20);
        Interface.Selected = Chart.Views[2].btnSelect;
        Press(Key.Enter);
        Press(Key.Escape);
        Frames(10);
        Assert.Equal(Chart.Views[2].btnSelect, Interface.Selected);
        AssertFocusIsSeen();
        Press(Key.Enter);
        Seconds(1);
        Press(Key.Enter);
        Frames(10);
        // The card just used stays in view, but it has nothing left to select, so the focus moves
        // on to the next one. When the hour is over, the focus comes back to claim the reward.
        Assert.True(Model.missions[2].hasExplorer && IsSeen(Chart.Views[2].disableLabel.Thing.Parent!));
        Assert.Equal(Chart.Views[3].btnSelect, Interface.Selected);
        AssertFocusIsSeen();
        Date.Start = Date.Start.AddSeconds(3600);
        Seconds(1.1f);
        Assert.Equal(Chart.Views[2].btnClaim, Interface.Selected);
        AssertFocusIsSeen();
    }

    /// <summary>
    /// Also requires that the keys are in charge of the focus. The name of the focused thing is the
    /// failure message.
    /// </summary>
    private static void AssertFocusIsSeen() => Assert.True(Interface.IsByKeys && IsSeen(Interface.Selected!), Interface.Selected.OrNone()?.Name);

    [Fact]
    public void A_shark_that_comes_back_while_the_menu_stands_open_is_announced_there()
    {
        Model.missions[0].startDiscover(Now, "mako", false);
        TurnTo(SharkType.mako);
        (string, string) Said() => (Menu.Thing.GetBelow<DiscoveringTip>()!.headline.Get<Label>()!.Text, Menu.Thing.GetBelow<SharkPubStop>()!.m_labStop.Text);
        Assert.Equal(("远征中", "中止远征"), Said());
        // The menu is not left or turned here, so the change from "on expedition" and "stop" to
        // "back with a full load" and "claim" has to come from the open menu itself.
        Date.Start = Date.Start.AddSeconds(900);
        Seconds(1.1f);
        Assert.Equal(("满载而归！", "领取"), Said());
    }

    [Fact]
    public void The_arrows_stop_at_the_ends_and_Escape_leads_home()
    {
        OpenChart();
        var first = Chart.Views[0].Thing;
        var start = first.Position.X;
        // Each pair holds an arrow and the number of cards the row must have moved in total since
        // the start. Left at the start stays at 0, and the sixth Right stays at 5.
        foreach (var (arrow, cards) in ((string, int)[])[("Left", 0), ("Right", 1), ("Right", 2), ("Right", 3), ("Right", 4), ("Right", 5), ("Right", 5)])
        {
            Click(Chart.Thing.Child(arrow)!);
            Frames(12);
            Assert.Equal(start - cards * first.Get<Area>()!.Width, first.Position.X, 1f);
        }
        // The hint of a card has one button and no cross.
        Chart.Views[4].showRewardInfo();
        Frames(12);
        // The first Escape closes only the hint and leaves the chart alive. The second one leaves
        // the chart.
        Press(Key.Escape);
        Frames(4);
        Assert.Equal((true, 0), (Chart.Alive(), PopupManager.Instance.GetPopupsCount()));
        Press(Key.Escape);
        Assert.IsType<UIMenu_Main>(MenuManager.Instance.GetCurrentMenu);
    }
}
