/*
 * Checks the daily reward from the calendar to the window: which day is paid, how a streak goes on
 * or breaks, and what a wrong clock or a restart does to it. Tests move the calendar through
 * Date.Start and collect either directly with Collect or through the window's buttons. HandOut has
 * to come before the collection or the window that should follow its settings. The purse begins at
 * 2000 coins, which the expected sums build on.
 */
using System.Linq;
using ZELK.Ads;
using static GameProgress;

namespace SharkTide.GameTests;

public sealed class DailyRewardTests : ShopGame
{
    private static DailyRewardManager Rewards => DailyRewardManager.Instance;
    private static Popup_DailyReward Window => PopupManager.Instance.GetCurrentPopup<Popup_DailyReward>()!;

    /// <summary>
    /// Works out the day anew at each call and returns the amount paid, so Date.Start must be moved
    /// beforehand. It goes past the window and its buttons.
    /// </summary>
    private static int Collect() =>
        Rewards.GiveRewardAndIncreaseCycle(Rewards.CalcDayToReward(), DailyRewardManager.EDailyRewardOrigin.IngameChest, false);

    private static void HandOut(string settings)
    {
        // Replaces the whole remote configuration, so settings made earlier are gone. The managers
        // see the new ones through the apply call that follows.
        RemoteConfigManager.Instance.GetMasterRemoteConfig().Data = Json.ReadObject($$"""{ "DailyRewards_v2": {{settings}} }""");
        Deza._FlowManager.ApplyRemoteConfigZELK();
    }

    private static void OpenWindow()
    {
        Menu.OnButton_DailyReward();
        Frames(9);
    }

    /// <summary>The tiles in order: ticked, tomorrow's, or neither.</summary>
    private static string Tiles() => string.Concat(Window.Thing.GetAllBelow<DailyRewardView>()
        .Select(static day => day.m_tick.Thing.On ? 'v' : day.m_dayTitle.Text == "明天再来" ? 't' : '.'));

    /// <summary>
    /// The standard cycle has five days, so the sixth collection pays 100 again. A gap of two days
    /// also starts it anew, except with NonConsecutiveDays, where the fourth payment is still 1500.
    /// The streak breaks there all the same, and its counter stands one above the days collected: 7
    /// after six days, 2 after a fresh start.
    /// </summary>
    [Theory]
    [InlineData("{}", new[] { 0, 1, 1, 1, 1, 1 }, new[] { 100, 200, 3, 1500, 20, 100 }, 7)]
    [InlineData("{}", new[] { 0, 1, 1, 2 }, new[] { 100, 200, 3, 100 }, 2)]
    [InlineData("""{ "RewardsCycle": "NonConsecutiveDays" }""", new[] { 0, 1, 1, 2 }, new[] { 100, 200, 3, 1500 }, 2)]
    [InlineData("""{ "UseSevenDays": true, "Day2": { "Amount": 7 } }""", new[] { 0, 1, 1, 1 }, new[] { 100, 7, 3, 400 }, 5)]
    public void The_cycle_goes_on_from_day_to_day(string settings, int[] daysBetween, int[] paid, int inARow)
    {
        HandOut(settings);
        foreach (var (days, amount) in daysBetween.Zip(paid))
        {
            Date.Start = Date.Start.AddDays(days);
            Assert.True(Rewards.CalcDailyRewardDaysPassed() > 0);
            Assert.Equal((amount, 0), (Collect(), Rewards.CalcDailyRewardDaysPassed()));
        }
        // The payments of 3 and 20 are not coins and stay out of the sum. The first case ends at
        // 2000 + 100 + 200 + 1500 + 100 = 3900.
        Assert.Equal((2000 + paid.Where(static n => n > 20 || n == 7).Sum(), inARow), (Purse.Coins, BizLogic.DailyRewardTotalConsecutiveDays));
    }

    [Fact]
    public void A_computer_that_is_a_day_behind_the_server_pays_once_even_over_a_restart()
    {
        static void AskServer()
        {
            OutsideSettings.Set("edition.clock", "2026-06-02T12:00:00");
            QZM.ServerTimeManager.Instance.init();
            Frames(20);
            // Makes sure the server's date is in force, or the rest of the test would run on the
            // computer's own clock.
            Assert.Equal(2, QZM.ServerTimeManager.Instance.Now.Day);
        }
        AskServer();
        Collect();
        Assert.Equal(0, Rewards.CalcDailyRewardDaysPassed());
        // Saved by hand, so that the day just collected is in what the restart loads.
        Deza.SaveGame();
        KillAndLoad();
        AskServer();
        Assert.Equal(0, Rewards.CalcDailyRewardDaysPassed());
    }

    /// <summary>The first start after a collection finds another date, and so does the next.</summary>
    [Theory]
    [InlineData(-1, 1, 0)]
    [InlineData(-30, 31, 1)]
    [InlineData(-365, 1, 1)]
    public void A_clock_that_was_behind_pays_no_day_twice_and_one_that_was_ahead_keeps_nobody_waiting(int days, int thenDays, int passed)
    {
        // The jumps add up. -30 and 31 end one day after the collection, so one day has passed; -1
        // and 1 end on the same day, so none has. -365 and 1 end far before it, yet the one day
        // since the last start counts.
        Collect();
        foreach (var jump in (int[])[days, thenDays])
        {
            Deza.SaveGame();
            Date.Start = Date.Start.AddDays(jump);
            KillAndLoad();
        }
        Assert.Equal(passed, Rewards.CalcDailyRewardDaysPassed());
    }

    [Fact]
    public void Tomorrow_begins_a_second_after_midnight()
    {
        // The time since the start is taken off, so the clock now reads 23:59:29.9. That is 30.1
        // seconds to midnight and 31.1 with the extra second, given as 31.
        Date.Start = new DateTime(2026, 6, 1, 23, 59, 29, 900).AddSeconds(-Clock.RealNow);
        Assert.Equal(31, Rewards.GetSecondsLeftToTomorrow());
    }

    [Fact]
    public void The_window_cannot_be_left_before_the_claim_and_then_shows_tomorrow()
    {
        var reports = RecordingSender.Register();
        HandOut("""{ "UseSevenDays": true }""");
        OpenWindow();
        // Escape must do nothing yet, which the unticked tiles and the missing button for leaving
        // confirm.
        Press(Key.Escape);
        Assert.Equal((".......", false, true), (Tiles(), Window.m_goItButton.On, Window.m_adButton.On));
        Click(Window.m_claimButton);
        Seconds(2.5f);
        Assert.Equal(("vt.....", false), (Tiles(), Window.m_claimButton.On));
        Click(Window.m_goItButton);
        // Leaving without the video is reported with the 100 coins it would have multiplied.
        Assert.Equal(["VideoAdIgnored, 2, 100"], reports.Of("ReportMultiplyEarnedCoinsByVideoAdWatch"));
        BizLogic.DailyRewardCounter = 7;
        OpenWindow();
        // Today's reward has been taken, so this claim must pay nothing: the purse stays at 2000 +
        // 100.
        Window.OnButton_Claim();
        Assert.Equal(("vvvvvvt", 2100), (Tiles(), Purse.Coins));
        // On the evening of the last day the next one is the first again.
        Click(Window.m_goItButton);
        Collect();
        OpenWindow();
        Assert.Equal("tvvvvvv", Tiles());
    }

    [Theory]
    [InlineData(AdResultType.Cancelled, 1)]
    [InlineData(AdResultType.Failure, 2)]
    public void A_video_that_does_not_end_pays_nothing(AdResultType result, int windows)
    {
        OpenWindow();
        var window = Window;
        // The result is handed over directly, without playing a video. A failure opens a second
        // window and a cancelled video does not; after both the plain claim is still there.
        window.OnVideoOver(new AdResult(result));
        Assert.Equal((2000, windows, true), (Purse.Coins, PopupManager.Instance.GetPopupsCount(), window.m_claimButton.On));
    }
}
