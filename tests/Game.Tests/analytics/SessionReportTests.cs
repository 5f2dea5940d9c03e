/*
 * Checks what is counted when the game is launched, left and reopened, and how far the damage of a
 * throwing sender reaches. Dates and earlier counters are put into the saved progress first, then
 * the launch or the report is run and the static counters are read back. Time is moved by shifting
 * the clock, so some durations pass without a frame. Most reports let a sender's exception
 * through, which also stops what follows, while those used around saving and paying swallow it.
 */
using static ZELKAnalytics;

namespace SharkTide.GameTests;

/// <summary>Launches, days, absences, and what a failing sender may spoil.</summary>
public sealed class SessionReportTests : ReportingGame
{
    [Fact]
    public void A_launch_counts_once_and_starts_each_sender_once()
    {
        InitAndRunProviders();
        var late = RecordingSender.Register();
        // The second launch call must leave the session number at 1. It starts the sender
        // registered in between, and does not start the first one again.
        InitAndRunProviders();
        Assert.Equal((1, 36), (m_SessionNum, m_UserGUID.Length));
        Assert.Equal(($"InitAnalytics({m_UserGUID})", $"InitAnalytics({m_UserGUID})"), (Sender.Take(), late.Take()));
    }

    [Fact]
    public void Senders_are_found_by_their_exact_class()
    {
        AddProviders(true);
        AddProviders(false);
        Assert.Equal(4, m_analyticsSenders.Count);
        Assert.Same(m_analyticsSenders[1], GetAnalyticsSenderInstance<ZELKAnalyticsVYN>());
        // The senders derive from this base class, yet asking for it finds none, as the lookup
        // compares exact types.
        Assert.Null(GetAnalyticsSenderInstance<ZELKAnalyticsEventSender>());
    }

    /// <summary>
    /// After 9 days with one day away, cell 9 mod 7 = 2 of the week is emptied. In the third row
    /// three cells are emptied from 6 on, wrapping round to 0 and 1, and the game day still rises
    /// by just one. A last play in the future changes nothing.
    /// </summary>
    [Theory]
    // days since the first and the last play -> game day, days in a row, runs of the week
    [InlineData(0, 0, 5, 3, "1111111")]
    [InlineData(9, 1, 6, 4, "1101111")]
    [InlineData(6, 3, 6, 0, "0011110")]
    [InlineData(40, 30, 6, 0, "0000000")]
    [InlineData(9, -2, 5, 3, "1111111")]
    public void Days_are_counted_at_the_launch(int first, int last, int gameDay, int inARow, string week)
    {
        (m_GameDay, m_DaysInARow) = (5, 3);
        // Filled with ones so that an emptied day shows up as 0.
        Array.Fill(m_sessionsPerDay, 1);
        GameProgress.BizLogic.m_firstGame = Clock.LocalNow.Date.AddDays(-first);
        // Late in the evening on purpose: calendar days are compared, so 23:00 yesterday counts as
        // one day away even when fewer than 24 hours have passed.
        GameProgress.BizLogic.m_lastPlayed = Clock.LocalNow.Date.AddDays(-last).AddHours(23);
        InitAndRunProviders();
        Assert.Equal((gameDay, inARow, week), (m_GameDay, m_DaysInARow, string.Concat(m_sessionsPerDay)));
    }

    [Fact]
    public void A_save_that_gave_no_dates_gives_no_days()
    {
        // Unset dates lie in the year 1 and would otherwise give a huge number of days.
        GameProgress.BizLogic.m_firstGame = GameProgress.BizLogic.m_lastPlayed = default;
        InitAndRunProviders();
        Assert.Equal((0, 0), (m_GameDay, m_RealDay));
    }

    [Theory]
    [InlineData(59, 1)]
    [InlineData(60, 2)]
    public void A_minute_away_is_a_new_visit(int seconds, int visits)
    {
        ReportAppStartedOrMaximized();
        ReportGamePlaySessionStart();
        ReportGamePlaySessionStart();
        ReportAppMinimizedOrQuit();
        // 59 seconds away still belongs to the same visit, and 60 starts a new one. StartSession
        // is sent on both returns, so only the retention counters tell them apart.
        Wait(seconds);
        ReportAppStartedOrMaximized();
        Assert.Equal(visits, Sender.Of("ReportRetentionCounters").Count);
        Assert.Equal("Krill, 0, 0, 0, Reef, 9, 700, 0, 0, False, -1", Sender.Of("ReportRetentionCounters")[0]);
        Assert.Equal((2, 2), (Sender.Of("StartSession").Count, Sender.Of("ReportGamePlaySession").Count));
    }

    [Fact]
    public void Loading_is_timed_from_its_first_start_even_within_one_frame()
    {
        ReportLoadingTimeStart(ELoadingTimesAction.GameEnd);
        Wait(2.25);
        // A second start does not restart the clock, so the full 2.25 seconds are told. Reading
        // the time uses the timer up: the next reading gives 0 and sends nothing.
        ReportLoadingTimeStart(ELoadingTimesAction.GameEnd);
        Assert.Equal(2.25f, ReportLoadingTimeNow(ELoadingTimesAction.GameEnd));
        Assert.Equal(0, ReportLoadingTimeNow(ELoadingTimesAction.GameEnd));
        Assert.Equal("ReportLoadingTimes(GameEnd, 2.25)", Sender.Take());
    }

    [Fact]
    public void First_steps_are_timed_until_the_second_run()
    {
        m_TotalAppOpenTime = 30;
        ReportFirstTimeFunnelStage(FUNNEL_STEPS.FirstBoot);
        ReportGameStarted(0, false);
        // The stage is told as the 12 seconds since the one before, not as the 42 of total open
        // time. After the second run starts, stages are no longer sent.
        m_TotalAppOpenTime += 12;
        ReportFirstTimeFunnelStage(FUNNEL_STEPS.GameOver);
        ReportGameStarted(0, false);
        ReportFirstTimeFunnelStage(FUNNEL_STEPS.StartGame);
        Assert.Equal(["FirstBoot, 30", "GameOver, 12"], Sender.Of("ReportFirstTimeFunnelStage"));
    }

    [Theory]
    [InlineData("", "NotAvailable")]
    [InlineData("ad-7", "ad-7")]
    public void The_advertising_id_comes_later(string id, string kept)
    {
        ZELKNativeBinding.AdvertisingId = id;
        (bool, string)? answer = null;
        ObtainAdvertisingId((found, text) => answer = (found, text));
        // The answer must not come within the call itself, but on a later frame. For an empty id
        // the callback gets false and the empty text, while NotAvailable is what is kept.
        Assert.Null(answer);
        Frames(5);
        Assert.Equal((id != "", id), answer);
        Assert.Equal(kept, mAdvertisingId);
    }

    [Fact]
    public void A_failing_sender_ends_the_report_and_what_follows_it()
    {
        var second = RecordingSender.Register();
        Sender.FailsAt = "ReportBoughtItemWithCoins";
        Assert.Throws<InvalidOperationException>(static () => ReportBoughtItemWithCoins("Hat", "Cap", 50, false, true));
        // Shows the order of the steps: the buy number is raised before the senders are called and
        // the coins spent are added after, so an exception leaves 1 and 0. The second sender is
        // never reached.
        Assert.Equal((1, 0, ""), (BuyNumber, m_TotalCoinsSpent, second.Take()));
    }

    [Fact]
    public void Saving_and_paying_never_hear_of_a_failing_sender()
    {
        var second = RecordingSender.Register();
        (string Hook, Action Report)[] reports =
        [
            ("ReportCloudSaveError", static () => ReportCloudSaveError("full")),
            ("ReportCloudSavePrompt", static () => ReportCloudSavePrompt("boot", "yes")),
            ("ReportMiscInfo", static () => ReportMiscInfo(EMiscInfoKey.clientGUID, "id")),
            ("ReportIAPTaskStart", static () => ReportIAPTaskStart(EIAPTaskOrigin.make_purchase)),
            ("ReportIAPTaskResult", static () => ReportIAPTaskResult(EIAPTaskOrigin.make_purchase, new(ZELK.IAP.IAPResult.Code.None), 0)),
        ];
        foreach (var (hook, report) in reports)
        {
            // One hook fails per round, and the report must return normally. The call is recorded
            // before it throws, which proves the failing hook was reached. The second sender still
            // hears nothing, as the failure ends the round of senders.
            Sender.FailsAt = hook;
            report();
            Assert.Single(Sender.Of(hook));
        }
        Assert.Empty(second.Calls);
    }
}
