/*
 * Checks the daily tasks from the runs that fill them to the board that pays them. Ends reports a
 * finished run to the controller, SetClock moves the server's time, and the state is then read
 * from the task by The, from its note by NoteOf or from the main menu's button by IsCalling.
 * Rewards are claimed directly through Claim or by clicks and keys on the board. Much rests on
 * order: some changes show after a frame, and notes change places once claimed.
 */
using System.Linq;
using QZM;
using Result = QZM.TaskRewardType.Result;

namespace SharkTide.GameTests;

public sealed class DailyTaskTests : MainMenuGame
{
    private static DailySharkController Day => QZMManager.Instance.DailySharkController;
    /// <summary>
    /// Each use also asserts that the board is the current menu, so a test fails here as soon as
    /// the board has been left.
    /// </summary>
    private static MenuDailyShark Board => Assert.IsType<MenuDailyShark>(MenuManager.Instance.GetCurrentMenu);
    private static DateTime Now => ServerTimeManager.Instance.Now;

    private static T The<T>() where T : QZM.Task => Day.Tasks.OfType<T>().Single();
    /// <summary>
    /// Notes are looked up by their task because their order on the board changes. Single fails
    /// when a task has no note or more than one.
    /// </summary>
    private static DailySharkItemView NoteOf<T>() => Board.Views.Single(static note => note.taskMode is T);
    private static void Ends(int coins = 0, int eats = 0, int saves = 0, GameMode mode = GameMode.PVE) => Day.fireGameOver(coins, 0, 0, eats, saves, 0, mode);

    /// <summary>
    /// Hours count from midnight of the server's current day and may leave that day: 29 is five in
    /// the morning of the next, and a negative number goes back. Each call starts from the day that
    /// the last one led to.
    /// </summary>
    private static void SetClock(double hour) => Date.Start += Now.Date.AddHours(hour) - Now;

    private static void OpenBoard()
    {
        Click(Menu.Thing.FindBelow("BtnDailyTasks")!);
        Frames(5);
    }

    /// <summary>
    /// The answer comes through a callback. If none arrives within the 15 frames, Result.Default is
    /// returned, which is neither success nor failure to the tests.
    /// </summary>
    private static Result Claim<T>() where T : QZM.Task
    {
        var result = Result.Default;
        The<T>().claim(told => result = told);
        Frames(15);
        return result;
    }

    [Fact]
    public void Runs_add_up_or_keep_their_best_until_five_in_the_morning()
    {
        SetClock(4.9);
        foreach (var (coins, eats) in ((int, int)[])[(30, 80), (50, 240), (40, 99)]) Ends(coins, eats);
        Ends(mode: GameMode.PVP);
        // Coins keep the best run, 50. Eating adds up to 80 + 240 = 320 and then stops, as its
        // goal is reached, so the last 99 are not counted. The duel goes to TaskPVP and leaves
        // TaskPlay at 3.
        Assert.Equal((50, 320, 3, 1), (The<TaskCoin>().Value, The<TaskEat>().Value, The<TaskPlay>().Value, The<TaskPVP>().Value));
        SetClock(5);
        Ends(eats: 7);
        Assert.Equal((0, 7, 1, 0), (The<TaskCoin>().Value, The<TaskEat>().Value, The<TaskPlay>().Value, The<TaskPVP>().Value));
    }

    private static bool IsCalling => Menu.Thing.GetBelow<DailySharkMissionButton>()!.tipGO.On;

    [Fact]
    public void A_reward_goes_with_its_day_and_not_with_a_clock_that_is_set_back()
    {
        SetClock(8);
        Ends(eats: 300);
        // At 4.8 the clock stands before the hour at which the day turns, so it seems to be the
        // day before. The reward must outlast both that and the return to 8.
        foreach (var hour in (double[])[4.8, 8])
        {
            SetClock(hour);
            Ends();
            Frames(1);
            Assert.Equal((true, true), (The<TaskEat>().canClaim, IsCalling));
        }
        SetClock(29);
        // No run ends here: a frame of the main menu is enough to notice the new day.
        Frames(1);
        Assert.False(IsCalling);

        // Nor does a clock that was years ahead stop the days.
        SetClock(24 * 500);
        Ends(eats: 300);
        // The clock was 500 days ahead, so this leads back to midnight of the day it had left. The
        // reward stays until the next five o'clock, which comes 29 hours later and must clear it.
        SetClock(-24 * 500);
        Ends();
        Assert.True(The<TaskEat>().canClaim);
        SetClock(29);
        Ends();
        Assert.Equal(0, The<TaskEat>().Value);
    }

    [Theory]
    [InlineData(17.9, false), InlineData(18, true), InlineData(22, false)]
    public void Only_looking_in_within_its_hours_does_the_timed_task(double hour, bool isDone)
    {
        SetClock(hour);
        Ends();
        // The end of a run does not fulfil the timed task, not even at 18. The frame after it,
        // spent in the main menu, does.
        Assert.False(The<TaskTime>().isDone);
        Frames(1);
        Assert.Equal(isDone, IsCalling);
        OpenBoard();
        Assert.Equal((isDone, !isDone), (Board.Views[0].claim.On, Board.Views[0].incomplete.On));
    }

    [Fact]
    public void The_open_board_follows_the_clock()
    {
        SetClock(17.9);
        Ends(eats: 300);
        OpenBoard();
        // The board stays open throughout. At 18 the timed task joins the one for eating; at 29 a
        // new day has begun and both rewards are gone.
        foreach (var (hour, isTimely, isFed) in ((double, bool, bool)[])[(18, true, true), (29, false, false)])
        {
            SetClock(hour);
            Frames(1);
            Assert.Equal((isTimely, isFed), (NoteOf<TaskTime>().claim.On, NoteOf<TaskEat>().claim.On));
        }
    }

    [Fact]
    public void A_claim_pays_once_and_its_note_goes_to_the_end()
    {
        Ends(eats: 300);
        Frames(1);
        Assert.True(Menu.Thing.GetBelow<DailySharkMissionButton>()!.tipGO.On);
        OpenBoard();
        // The note is kept before the claim, since the places in Views shift with it.
        var (coins, note) = (Sharks.Currency, Board.Views[1]);
        Click(note.claim);
        // The claimed note is now the last, and claiming it again must add nothing to the 150
        // coins.
        Board.onClaim(Board.Views[^1]);
        Assert.Equal((coins + 150, true, true), (Sharks.Currency, Board.Views[^1].taskMode is TaskEat, Board.Views[^1].claimed.On));
        Frames(9);
        Board.OnBackButtonClicked();
        // Board asserts its own type, so this means that going back so soon after a claim has not
        // closed the board.
        Assert.NotNull(Board);
    }

    /// <summary>A press of the mouse, wherever it is.</summary>
    private static void Press()
    {
        Input.Set(Key.MouseLeft, true);
        Frames(2);
        Input.Set(Key.MouseLeft, false);
        Frames(30);
    }

    [Theory]
    [InlineData(0, true), InlineData(40, false)]
    public void Who_goes_on_clicking_where_a_reward_was_is_not_sent_out_to_sea(float aside, bool staysAshore)
    {
        Ends(eats: 300);
        OpenBoard();
        // The place is kept as a point, because the note that was there moves away after its
        // claim.
        var at = Board.Views.First(static note => note.claim.On).claim.Get<Area>()!.OnCanvas.Centre;
        Input.SetPointer(at);
        Frames(30);
        // The && binds first: at most five rounds serve the rewards, but pressing goes on beyond
        // them while something lies in the top layer.
        for (var i = 0; i < 5 && Board.Views.Any(static note => note.claim.On) || GUIRoot.Instance.topLayerChild().Alive(); i++) Press();
        // Makes sure that a button leading out to sea now lies under the pointer; otherwise
        // staying ashore would prove nothing. Only a press after moving 40 aside may set it off.
        Assert.Equal("BtnGo", Interface.At(at)!.Thing.Name);
        Input.SetPointer(at + new Vector2(aside, 0));
        Press();
        Assert.Equal(staysAshore, Deza._FlowManager.State == FlowManager.EState.InFrontEnd);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(9)]
    public void Rewards_wait_in_their_places_and_come_into_view_when_none_is_left_there(int firstInView)
    {
        Of(SharkType.mako).playLocked = Of(SharkType.tiger).playLocked = Of(SharkType.megalodon).playLocked = false;
        // Three rich runs with the sharks unlocked fulfil enough tasks for some rewards to lie
        // outside the view, which is asserted below.
        for (var i = 0; i < 3; i++) Day.fireGameOver(1000, 400000, 240, 100, 1, 1, GameMode.PVE);
        OpenBoard();
        var strip = Board.Thing.GetBelow<CardStrip>()!;
        strip.Open(firstInView, Board.itemPrefab.Get<Area>()!.Width);
        Frames(2);
        // The lookup is filled at once, so it keeps which rewards were in view before any claim.
        // The task is stored beside its note, because a note can come to show another task.
        var rewards = Board.Views.Where(static note => note.claim.On).Select(static note => (note, task: note.taskMode))
            .ToLookup(reward => strip.Shows(reward.note.Thing));
        Assert.NotEmpty(rewards[false]);
        foreach (var (note, task) in rewards[true])
        {
            // Claiming one reward in view must not have put another task into the place of the
            // next.
            Assert.Equal(task, note.taskMode);
            Click(note.claim);
            Frames(30);
            // Puts away what the claim has laid over the board, so that the next note can be
            // clicked.
            Click(GUIRoot.Instance.topLayerChild());
        }
        var waiting = Board.Views.Where(static note => note.claim.On).ToList();
        // The rewards that were out of view must still be there, in the same order, and now all be
        // visible.
        Assert.Equal(rewards[false].Select(static reward => reward.task), waiting.Select(static note => note.taskMode));
        Assert.All(waiting, note => Assert.True(strip.Shows(note.Thing)));
    }

    [Fact]
    public void An_arrow_is_grey_where_the_board_ends()
    {
        OpenBoard();
        static bool? IsGrey(string arrow) => Board.Thing.FindBelow(arrow)!.Get<Button>()!.LooksDisabled;
        Assert.Equal((true, false), (IsGrey("Left"), IsGrey("Right")));
        // One step for each note is enough to reach the end, however many fit into the view.
        for (var i = 0; i < Board.Views.Count; i++)
        {
            Board.onRight();
            Seconds(1);
        }
        Assert.Equal((false, true), (IsGrey("Left"), IsGrey("Right")));
    }

    [Fact]
    public void After_the_last_claim_keys_lead_back_and_not_out_to_sea()
    {
        // Three runs that eat 300 together leave two rewards, hence two claims before the way back
        // is selected.
        for (var i = 0; i < 3; i++) Ends(eats: 100);
        OpenBoard();
        Press(Key.Up);
        foreach (var chosen in (string[])["BtnClaim", "BtnClaim", "ButtonBack"])
        {
            Frames(20);
            Assert.Equal(chosen, Interface.Selected.OrNone()?.Name);
            Press(Key.Enter);
            Frames(30);
            // The second Enter puts away what the claim has opened; without it the next round
            // would not find the board's own selection.
            if (chosen == "BtnClaim") Press(Key.Enter);
        }
    }

    [Fact]
    public void From_an_arrow_keys_go_to_the_nearest_note_and_not_past_them_all()
    {
        OpenBoard();
        Press(Key.Up);
        foreach (var (arrow, key, side) in ((string, Key, int)[])[("Right", Key.Left, 1), ("Left", Key.Right, -1)])
        {
            Interface.Selected = Board.Thing.FindBelow(arrow);
            Frames(2);
            Press(key);
            Assert.Equal("BtnGo", Interface.Selected.OrNone()?.Name);
            // The sign tells the half of the screen: 1 is right of the middle, -1 left of it. From
            // the right arrow the note must lie on the right, or the nearer ones were skipped.
            Assert.Equal(side, MathF.Sign(Interface.Selected!.Get<Area>()!.OnCanvas.Centre.X - Interface.Size.X / 2));
        }
    }

    [Fact]
    public void Keys_turn_the_board_also_when_no_further_note_has_a_button()
    {
        OpenBoard();
        Press(Key.Up);
        // With the buttons from the fifth note on hidden, the fourth is the last that can be
        // selected, so Right has to go to the arrow.
        foreach (var note in Board.Views.Skip(4)) note.goDoing.On = false;
        Interface.Selected = Board.Views[3].goDoing;
        Frames(2);
        float Place() => Board.Views[0].Get<Area>()!.OnCanvas.X;
        var before = Place();
        foreach (var key in (Key[])[Key.Right, Key.Enter]) Press(key);
        Seconds(1);
        // Enter on the arrow turns the board, which moves the first note to the left. PageUp must
        // bring it back to exactly where it was.
        Assert.Equal(("Right", true), (Interface.Selected.OrNone()?.Name, Place() < before));
        Press(Key.PageUp);
        Seconds(1);
        Assert.Equal(("Left", before), (Interface.Selected.OrNone()?.Name, Place()));
    }

    [Fact]
    public void A_locked_task_gathers_and_pays_also_who_can_carry_no_more()
    {
        Of(SharkType.mako).playLocked = Of(SharkType.hammerhead).playLocked = true;
        Ends(saves: 1);
        // The rescue is counted although the task is locked. Unlocking the mako makes it claimable
        // without another run, even with the hammerhead still locked.
        Assert.False(The<TaskSave>().canClaim);
        Of(SharkType.mako).playLocked = false;
        // Fills the inventory with ten of each shop item, so that the reward has to succeed for
        // one who is already laden.
        foreach (var item in Deza._Instance._ShopManager.m_shopItems) Deza._Instance._InventoryManager.AddItemToInventory(item.id, 10, false, SharkType.reef);
        Assert.Equal((Result.Success, false), (Claim<TaskSave>(), The<TaskSave>().canClaim));
    }

    [Theory]
    [InlineData("body:{\"data\":{\"pvppoint\":20},\"errcode\":-1}", Result.Success, 20)]
    [InlineData("body:{\"err\":\"claimed before\",\"errcode\":80}", Result.Success, 7)]
    [InlineData("body:{\"err\":\"bad request\",\"errcode\":20}", Result.Fail, 7)]
    [InlineData("status:500", Result.Fail, 7)]
    public void Pearls_are_claimed_from_the_server(string reply, Result result, int pearls)
    {
        for (var i = 0; i < 2; i++) Ends(mode: GameMode.PVP);
        QZMPVPManager.Instance.SetPlayerInfo(new() { ["name"] = "小鲨鱼", ["icon"] = "1" });
        QZMManager.Instance.pointController.pointAmount = 7;
        Faults.Inject("edition", reply);
        // On success the balance becomes the server's 20, not 7 + 20. Code 80, claimed before,
        // also counts as success but leaves the 7 as they are; other errors leave both balance and
        // task unclaimed.
        Assert.Equal((result, pearls, false), (Claim<TaskPVP>(), (int)Currency.points, BFOAPI.isSpinnerRunning));
        Assert.Equal(result == Result.Success, The<TaskPVP>().isClaimed);
    }

    [Fact]
    public void The_way_to_the_duels_is_open_while_the_chosen_shark_is_away()
    {
        // Sends the reef shark away on a mission. Unlike a run, the way to the duels must not
        // depend on it.
        QZMManager.Instance.missionDiscovery.missions[0].startDiscover(Now, "reef", false);
        OpenBoard();
        Board.onGoDoing(NoteOf<TaskPVP>());
        Assert.IsType<Menu_PVP>(MenuManager.Instance.GetCurrentMenu);
    }

    [Theory]
    [InlineData(false, FlowManager.EState.LoadingGame), InlineData(true, FlowManager.EState.InFrontEnd)]
    public void Go_starts_a_run_unless_the_shark_is_away(bool isAway, FlowManager.EState state)
    {
        if (isAway) QZMManager.Instance.missionDiscovery.missions[0].startDiscover(Now, "reef", false);
        OpenBoard();
        Board.onGoDoing(NoteOf<TaskPlay>());
        // With the shark away, the board gives way to the main menu and no run is loaded.
        Assert.Equal((state, isAway), (Deza._FlowManager.State, MenuManager.Instance.GetCurrentMenu is UIMenu_Main));
    }
}
