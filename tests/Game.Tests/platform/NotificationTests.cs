/*
 * Checks which local notifications are left pending when the game is closed or minimised, and what
 * becomes of them on return. Two sources fill the same Pending table: the evening reminder, which
 * is told of events by name, and the scheduler, which builds its plan from definitions when the
 * app pauses or an update is asked for. The clock is moved by hand, so delays can be compared to
 * the millisecond. Scheduler tests set up the engine and the definitions before they pause, resume
 * or update.
 */
using System.Linq;
using SharkTide.Outside.common;
using SharkTide.Outside.phone;
using static LocalNotificationsManager;

namespace SharkTide.GameTests;

public sealed class NotificationTests : FreshGame
{
    private static Dictionary<string, Reminders.Reminder> Pending => Parties.Get<Reminders>().Pending;
    private static LocalNotificationsManager Scheduler => LocalNotificationsManager.Instance;

    /// <summary>
    /// The clock shows Start plus the time already run, so that time is taken off again. With ten
    /// seconds run, "15:00" puts Start at 14:59:50 and the clock reads 15:00 at once. The date
    /// stays as it was.
    /// </summary>
    private static void SetTime(string time) => Date.Start = Date.Start.Date + TimeSpan.Parse(time) - TimeSpan.FromSeconds(Clock.RealNow);

    private static Thing Reminder() => Templates.Make("QZMSplashLoader")!.GetBelow<NotificationManager>()!.Thing;

    /// <summary>
    /// The reminder aims at 19:00, so 15:00 leaves four hours, or 14,400,000 ms. Half seconds round
    /// to the even second: 1.5 gives 2000 and 0.5 gives 0. From 19:00 on, minimising sets a full
    /// day. A return at 16:00 removes the reminder, one at 20:00 or 21:00 does not, and in the last
    /// row the hour set at 18:00 stays.
    /// </summary>
    [Theory]
    [InlineData("15:00 WindowMinimised", 14_400_000L)]
    [InlineData("15:00 WindowMinimised, 16:00 WindowRestored", null)]
    [InlineData("18:59:58.5 GameClosing", 2000L)]
    [InlineData("18:59:59.5 GameClosing", 0L)]
    [InlineData("20:00 WindowMinimised, 21:00 WindowRestored", 86_400_000L)]
    [InlineData("18:00 WindowMinimised, 20:00 WindowRestored, 20:01 WindowMinimised", 3_600_000L)]
    public void One_reminder_is_left_for_the_evening_or_for_tomorrow(string story, long? delay)
    {
        // The same object hears the whole story, because later steps depend on what earlier ones
        // left behind.
        var reminder = Reminder();
        foreach (var step in story.Split(", ").Select(static step => step.Split(' ')))
        {
            SetTime(step[0]);
            reminder.Tell(step[1]);
        }
        Assert.Equal(delay, Pending.GetValueOrDefault("1")?.DelayMilliseconds);
    }

    /// <summary>
    /// Closing at 20:00 sets a full day, so the reminder falls due at 20:00 the next day. A start
    /// at 19:59:58 meets it two seconds later, within the four that are run; a start at 20:00:05
    /// has missed it. Either way nothing stays pending.
    /// </summary>
    [Theory]
    [InlineData("19:59:58", true)]
    [InlineData("20:00:05", false)]
    public void A_reminder_shows_only_when_it_falls_due_while_the_game_runs(string nextStart, bool shows)
    {
        SetTime("20:00");
        Reminder().Tell("GameClosing");
        Loop.Reset();
        Clock.Source = Date;
        // The day has to be moved first, since SetTime changes the time within the current date.
        Date.Start = Date.Start.AddDays(1);
        SetTime(nextStart);
        Reminder();
        Seconds(4);
        Assert.Equal(shows ? "你的鲨鱼饿了，回海里看看吧！" : null, Notice.Current.OrNone()?.Text);
        Assert.Empty(Pending);
    }

    /// <summary>
    /// Enters the definitions before switching the scheduler on. They belong to Retention, so their
    /// keys in Pending are "Retention_" and the sku. Without arguments it starts a scheduler that
    /// has nothing to plan.
    /// </summary>
    private static void StartScheduler(params (string Sku, int Seconds, int Priority)[] definitions)
    {
        (Scheduler.engine, Scheduler.mEnabled) = (LocalNotificationsEngine.CreateInstance(), true);
        foreach (var (sku, seconds, priority) in definitions)
        {
            Scheduler.mAllNotifDefs[sku] = new NotifDefs
            {
                Category = ECategories.Retention, Sku = sku, Enabled = true, DelayedSeconds = seconds, Priority = priority, TimeStart = ETimeStart.AppClosed,
            };
        }
        Scheduler.SetNotificationsActive(true);
    }

    // It is four in the morning; "a" comes at five.
    [Theory]
    [InlineData(3600 + 1799, 100, 86400, "b")]
    [InlineData(3600 + 1800, 100, 86400, "ab")]
    [InlineData(3600 + 1800, 1, 86400, "b")]
    [InlineData(3600 + 86400, 1, 86400, "ab")]
    [InlineData(10, 100, 86400, "a")]
    [InlineData(7200, 100, 6 * 3600, "a")]
    public void The_scheduler_keeps_what_is_far_enough_apart_within_the_hours_and_the_days_cap(int delay, int cap, int hoursEnd, string kept)
    {
        // "b" has the higher priority and wins when both cannot stay. At 1799 seconds apart one
        // must go, at 1800 both fit. A cap of one counts by day, so "b" a day later is kept too.
        // Ten seconds is too soon for "b" whatever its priority. At 7200 seconds it would come at
        // six, and an end of six already shuts it out.
        StartScheduler(("a", 3600, 1), ("b", delay, 2));
        (Scheduler.mMaxDailyNotifications, Scheduler.mArrivalTimeRangeEnd) = (cap, hoursEnd);
        Scheduler.OnAppPausedOrResumed(true);
        Assert.Equal(kept, string.Concat(Pending.Keys.Select(static id => id["Retention_".Length..])));
    }

    [Fact]
    public void The_scheduler_rebuilds_at_most_every_twenty_seconds_and_obeys_the_switch()
    {
        StartScheduler(("a", 3600, 1));
        Scheduler.OnAppPausedOrResumed(true);
        Scheduler.mAllNotifDefs["a"].Enabled = false;
        Seconds(19);
        // Nineteen seconds after the first plan this pause changes nothing, so "a" remains
        // although it is disabled. Two seconds later the next pause plans anew and drops it.
        Scheduler.OnAppPausedOrResumed(true);
        Assert.Single(Pending);
        Seconds(2);
        Scheduler.OnAppPausedOrResumed(true);
        Assert.Empty(Pending);
        Scheduler.mAllNotifDefs["a"].Enabled = true;
        // Switching on again lifts the wait, so "a" returns without another twenty seconds.
        Scheduler.SetNotificationsActive(true);
        Scheduler.OnAppPausedOrResumed(true);
        Assert.Single(Pending);
        Scheduler.SetNotificationsActive(false);
        Assert.Empty(Pending);
    }

    [Fact]
    public void A_definition_comes_from_configuration_and_its_text_gets_the_events_score()
    {
        new Thing("Deza").Add<Deza>().OpensMenu = false;
        StartScheduler();
        RemoteConfigManager.Instance.GetMasterRemoteConfig().Data = Json.ReadObject("""
            { "N": { "Enabled": true, "DelayTime": "2h", "TID": "{LiveEventScore} {SharkDiscountName}", "TimeStart": "appclosed" } }
            """);
        Scheduler.mAllNotifDefs["x"] = new NotifDefs(ECategories.LiveEvents, "x", RemoteConfigManager.Instance, "N.");
        // The score has to be there before the update, which writes it into the message. The other
        // placeholder has no value here and stays as it is.
        Payloads.Show(Payloads.Contest("ENEMY_SUM", """ "targetEnemy": "fish" """)).UpdateScore(1250);
        Scheduler.UpdateAllNotifications();
        Assert.Equal((7_200_000, "1250 {SharkDiscountName}"), (Pending["LiveEvents_x"].DelayMilliseconds, Pending["LiveEvents_x"].Message));
    }

    /// <summary>
    /// "mustOwnTodaysChest" asks for a collection today, so one day ago fails.
    /// "uncollectedChestTime" of "2d" fails after one day and holds from the second. After 1001
    /// days nothing is planned even without criteria.
    /// </summary>
    [Theory]
    [InlineData(0, """{"mustOwnTodaysChest":true}""", true)]
    [InlineData(1, """{"mustOwnTodaysChest":true}""", false)]
    [InlineData(1, """{"uncollectedChestTime":"2d"}""", false)]
    [InlineData(2, """{"uncollectedChestTime":"2d"}""", true)]
    [InlineData(1001, "{}", false)]
    public void A_reminder_of_the_daily_reward_depends_on_when_it_was_last_collected(int daysAgo, string criteria, bool isPlanned)
    {
        Scenes.LoadNow("MenuShow");
        Frames(10);
        StartScheduler(("a", 3600, 1));
        var def = Scheduler.mAllNotifDefs["a"];
        (def.Category, def.Criteria) = (ECategories.DailyReward, Json.ReadObject(criteria));
        GameProgress.BizLogic.m_dailyRewardLastCollected = Clock.LocalNow.Date.AddDays(-daysAgo);
        Scheduler.UpdateAllNotifications();
        Assert.Equal(isPlanned, Pending.ContainsKey("DailyReward_a"));
    }

    [Fact]
    public void A_return_by_notification_and_a_changed_permission_are_reported_once()
    {
        var sender = RecordingSender.Register();
        (Scheduler.engine, Scheduler.mEnabled) = (LocalNotificationsEngine.CreateInstance(), true);
        Scheduler.CheckPermissionAtBoot();
        Scheduler.CheckPermissionAtBoot();
        // The first two checks see the same permission and give one report. This single denial is
        // a change, so the third check gives another.
        Faults.Inject("permissions/notifications", "denied", times: 1);
        Scheduler.CheckPermissionAtBoot();
        Assert.Collection(sender.Of("ReportLocalNotificationPermissionState"),
            static first => Assert.Contains("App_Boot", first), static second => Assert.Contains("Outside_App", second));

        // Eleven seconds is just beyond the ten that the scheduler refuses as too soon, and
        // thirteen seconds carry the clock past it. The first resume reports the return, the
        // second finds nothing left to report.
        StartScheduler(("a", 11, 1));
        Scheduler.OnAppPausedOrResumed(true);
        Seconds(13);
        Scheduler.OnAppPausedOrResumed(false);
        Scheduler.OnAppPausedOrResumed(false);
        Assert.Contains("Maximize", Assert.Single(sender.Of("ReportLocalNotificationReturn")));
    }
}
