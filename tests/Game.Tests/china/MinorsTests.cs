/*
 * Checks the limits on minors: the evening hour in which they may play, the yuan they may spend
 * and the tip about a timed task. Apart from the calendar check, which calls the holiday table
 * directly, the tests start a game through PartnerGame with an identity and a clock setting. They
 * then drive QZMKidsRecordManager, which holds minutes and spending, and read back what the
 * policies or the popup say. The record outlives a restart, so one test can spend as an adult and
 * be judged as a minor.
 */
using System.Globalization;
using QZM;
using SharkTide.Outside.common;
using static QZM.QZMKidsIAPPolicy;
using static QZM.QZMKidsIAPPolicy.IAPPolicyResult;

namespace SharkTide.GameTests;

public sealed class MinorsTests : PartnerGame
{
    private const string Minor = "partner.identity=minor", Saturday = "edition.clock=2026-12-26T20:58:30";

    /// <summary>
    /// Only asks and books nothing: MonthSpending is still 0 after Buying(50) in the January check
    /// below.
    /// </summary>
    private static IAPPolicyResult Buying(uint yuan) => Gate.Get<QZMKidsIAPPolicy>()!.doCheck(yuan);

    [Theory]
    [InlineData("2026-12-26 19:59:59", false)]
    [InlineData("2026-12-26 20:00:00", true)]
    [InlineData("2026-12-25 20:59:59", true)]
    [InlineData("2026-12-27 21:00:00", false)]
    [InlineData("2026-12-29 20:10:00", false)]
    [InlineData("2026-10-01 20:10:00", true)]
    [InlineData("2026-02-17 20:10:00", true)]
    // New Year's Eve, and the day on which the dead are honoured: the fourth of April in some years.
    [InlineData("2028-01-25 20:10:00", true)]
    [InlineData("2028-04-04 20:10:00", true)]
    [InlineData("2028-04-05 20:10:00", false)]
    [InlineData("2099-01-01 20:10:00", true)]
    [InlineData("2025-12-28 20:10:00", false)]
    public void The_hour_of_play(string moment, bool mayPlay)
    {
        // No game is started here, so the table has to be loaded by hand. The hour includes
        // 20:00:00 and excludes 21:00:00. The last case is a Sunday inside the hour and is still
        // refused, so the weekday alone does not decide.
        KidsPolicyHolidayUtil.loadHolidyConfig();
        Assert.Equal(mayPlay, KidsPolicyHolidayUtil.isHoliday(DateTime.Parse(moment, CultureInfo.InvariantCulture)));
    }

    [Fact]
    public void At_nine_the_game_ends_and_no_change_of_scene_saves_it()
    {
        Start(Minor, Saturday);
        Clock.Scale = 4;
        // Seconds run in real time and played minutes in game time: 25 × 4 = 100 game seconds add
        // one minute to the one counted at the start, while the date only reaches about 20:58:55.
        Seconds(25);
        Assert.Equal((2, false), (QZMKidsRecordManager.DayMinutes, BFOAPI.isPopupShowing));
        Clock.Scale = 0;
        // The date is now past nine, but with the scale at 0 no minute is completed, so neither
        // the count nor the message moves.
        Date.Start += TimeSpan.FromMinutes(2);
        Seconds(10);
        Assert.Equal(2, QZMKidsRecordManager.DayMinutes);
        Clock.Scale = 4;
        // 24 more game seconds make 124, which completes the next minute, and with it the late
        // hour is noticed.
        Seconds(6);
        Assert.Equal((3, true), (QZMKidsRecordManager.DayMinutes, Shows("QZM_KID_TIME_RULE")));
        Message!.Thing.Remove();
        // It comes back below a sheet, which he still answers.
        Sheet.Show("付款", "", new Choice("好"));
        Seconds(5);
        Press(Key.Enter, 2);
        Assert.False(Sheet.Current.Alive());
        // Whoever sprints as it comes has not read it.
        Interface.IsByKeys = true;
        Seconds(1.5f);
        Press(Key.Space, 2);
        Assert.False(Window.WantsToClose);
        // The same key that was ignored after 1.5 seconds closes the game once the message has
        // stood longer.
        Seconds(2);
        Press(Key.Space, 2);
        Assert.True(Window.WantsToClose);
    }

    [Theory]
    [InlineData("minor", true)]
    [InlineData("adult", false)]
    [InlineData("visitor", false)]
    public void On_a_Tuesday_only_a_minor_is_stopped(string identity, bool isStopped)
    {
        Start("partner.identity=" + identity, "edition.clock=2026-12-29T20:10");
        Assert.Equal(isStopped, Shows("QZM_KID_TIME_RULE"));
    }

    [Theory]
    [InlineData(7, 0, 0, UNDER_8_NO_IAP)]
    [InlineData(8, 0, 50, UNDER_16_ONCE_OVER)]
    [InlineData(15, 160, 40, UNDER_16_MONTH_OVER)]
    [InlineData(16, 300, 100, UNDER_18_ONCE_OVER)]
    [InlineData(17, 350, 50, UNDER_18_MONTH_OVER)]
    public void One_yuan_more_is_refused(int age, uint spent, uint most, IAPPolicyResult refusal)
    {
        Start(Minor, Saturday, "partner.age=" + age);
        QZMKidsRecordManager.updateIAPRecord(spent);
        // Age 7 has no permitted amount, so only the refusal of 1 yuan is checked.
        if (most > 0) Assert.Equal(OK, Buying(most));
        // At 15, 160 + 41 = 201 breaks the month's limit though 41 is within the single one. At
        // 16, 101 breaks the single limit and 300 + 101 the month's, and the single one is
        // reported.
        Assert.Equal(refusal, Buying(most + 1));
        Assert.True(Localization.Has(TextKey.tipIAPLimit(refusal)));
    }

    [Fact]
    public void What_an_adult_has_spent_counts_for_a_minor_until_the_month_ends()
    {
        Start(Saturday);
        QZMKidsRecordManager.updateIAPRecord(648);
        Assert.Equal(OK, Buying(648));
        Restart(Minor, Saturday);
        Assert.Equal(UNDER_16_MONTH_OVER, Buying(1));
        Restart(Minor, "edition.clock=2027-01-01T20:00");
        // The tuple is evaluated from left to right, so MonthSpending is read after the purchase
        // was allowed.
        Assert.Equal((OK, 0, 1), (Buying(50), QZMKidsRecordManager.MonthSpending, QZMKidsRecordManager.DayMinutes));
    }

    [Fact]
    public void The_tip_comes_once_and_names_the_timed_task()
    {
        Start(Minor, Saturday);
        var policy = Gate.Get<QZMKidsTimePolicy>()!;
        // The start has already counted one minute, so this makes 149 and the tip stays away; the
        // one added below reaches 150.
        QZMKidsRecordManager.updateDayTimeRecord(148);
        policy.checkKidRewardTip();
        Assert.Null(Message);
        QZMKidsRecordManager.updateDayTimeRecord(1);
        for (var i = 0; i < 2; i++) policy.checkKidRewardTip();
        Frames(3);
        Assert.Equal(1, PopupManager.Instance.GetPopupsCount());
        Assert.StartsWith("20:00 至 21:00", Seen("Time")!.Get<Label>()!.Text);
    }
}
