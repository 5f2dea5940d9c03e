/*
 * Checks how the edition stores, converts and shows values: saved numbers and times, spans and
 * blocks of days, countdowns and running counters. Storage tests write a value, mostly send it
 * through text, and read it back with a default whose type decides the type of the result. The
 * last two tests set the game's clock against real time, because the countdown follows the one and
 * the counter the other.
 */
using QZM;

namespace SharkTide.GameTests;

public sealed class EditionValueTests : GameWithManagers
{
    /// <summary>
    /// Lies after 2038 and carries a fraction of a second, so a store that overflows or rounds to
    /// seconds shows itself.
    /// </summary>
    private static readonly DateTime moment = new DateTime(2041, 6, 5, 23, 59, 1).AddTicks(1234567);

    [Fact]
    public void Values_come_back_from_the_text_of_the_save()
    {
        QZMTool.setUserDataByKey(UserDataKey.taskValue("T1"), 7);
        QZMTool.setUserDataByKey(UserDataKey.guestTime, 12.5f);
        QZMTool.setUserDataByKey(UserDataKey.guestStart, true);
        QZMTool.setUserDataByKey("qzm.when", moment);
        var text = QZMJson.Serialize(QZMTool.getUserDataDictionaryByKey("qzm"));
        // Dots in a key become nested maps: the task value of T1 is stored under task, T1 and v.
        // Its number can therefore be read by the full path below, and resetting the task branch
        // removes it.
        Assert.Contains("""{"T1":{"v":7}}""", text);
        // A time is written as its ticks in quotes, which keeps the digits out of number parsing.
        Assert.Contains($"\"{moment.Ticks}\"", text);

        QZMTool.setUserDataDictionaryByKey("qzm", (ValueMap)QZMJson.Deserialize(text)!);
        Assert.Equal(("7", 12.5f, true, moment), (QZMTool.getUserDataByKey("qzm.task.T1.v", ""), QZMTool.getUserDataByKey("qzm.guest.t", 0f),
            QZMTool.getUserDataByKey("qzm.guest.s", false), QZMTool.getUserDataByKey("qzm.when", DateTime.MinValue)));
        QZMTool.resetUserDataDictionaryByKey(UserDataKey.task);
        Assert.Equal(-3, QZMTool.getUserDataByKey("qzm.task.T1.v", -3));
    }

    [Fact]
    public void Nodes_keep_times_to_the_tick_and_cap_numbers()
    {
        // Both values lie outside the range of int, one as a number and one as text; reading them
        // caps at the nearest limit instead of wrapping round.
        var node = new ValueMap { ["large"] = 3_000_000_000, ["small"] = "-3000000000" };
        PersistencePopulationTool.addValue(node, "when", moment);
        node = Json.ReadObject(Json.Write(node));
        Assert.Equal(moment, PersistencePopulationTool.getValue(node, "when", DateTime.MinValue));
        Assert.Equal([int.MaxValue, int.MinValue, 5], Array.ConvertAll(["large", "small", "none"], key => PersistencePopulationTool.getValue(node, key, 5)));
    }

    [Fact]
    public void A_time_of_this_computer_outlasts_2038()
    {
        QZMPlayerPrefHelper.setUserDataByKey("then", moment);
        QZMPlayerPrefHelper.setUserDataByKey("never", -1);
        // This store keeps whole seconds, so the fraction is lost, unlike in the save. A stored -1
        // counts as no time and yields the default.
        Assert.Equal(new DateTime(2041, 6, 5, 23, 59, 1), QZMPlayerPrefHelper.getUserDataByKey("then", DateTime.MinValue));
        Assert.Equal(moment, QZMPlayerPrefHelper.getUserDataByKey("never", moment));
    }

    [Theory]
    [InlineData(59.9, "59秒")]
    [InlineData(90, "1分钟30秒")]
    [InlineData(3600, "1小时")]
    [InlineData(49 * 3600, "2天1小时")]
    public void A_span_is_told_in_two_units(double seconds, string text) => Assert.Equal(text, QZMTool.formatTimeSpan(TimeSpan.FromSeconds(seconds)));

    [Fact]
    public void A_block_of_days_ends_at_the_midnight_that_begins_its_last_day()
    {
        var (friday, monday) = (new DateTime(2021, 6, 4), new DateTime(2021, 6, 7));
        var block = new QZMDateBlock(friday.AddHours(18), monday.AddHours(9));
        // The hours of both ends are dropped. The block from Friday 18:00 to Monday 09:00 holds
        // Friday from 00:00 and still Monday 00:00, but not one second later.
        Assert.Equal([false, true, true, false], Array.ConvertAll([friday.AddMinutes(-1), friday, monday, monday.AddSeconds(1)], block.containsDateTime));
        Assert.Equal("20210604", block.startString());
        Assert.True(QZMDate.TryParseExact(" 20210604 ", out var day) && day == friday);
        Assert.False(QZMDate.TryParseExact("2021-06-04", out _));
    }

    [Fact]
    public void While_the_game_stands_still_a_countdown_runs_out_once_and_a_counter_waits()
    {
        var canvas = Ui.Canvas("Lab");
        var (clock, number) = (Ui.Label(canvas, "", 40), Ui.Label(canvas, "", 40));
        var (countdown, counter, ends) = (clock.Thing.Add<QZMCountdownRealtime>(), number.Thing.Add<QZMQuantities>(), 0);
        countdown.CountdownComplete += () => ends++;
        countdown.setCountdownTime(1);
        counter.setQuantities(1234567, true);
        // A scale of 0 stops game time while frames go on: 40 of them are 1.3 real seconds, enough
        // to end the countdown, and the counter stays at 0.
        Clock.Scale = 0;
        Frames(40);
        Assert.Equal((1, countdown.formatString(0), "0"), (ends, clock.Text, number.Text));
        Clock.Scale = 1;
        Frames(12);
        // Half of 1,234,567 is 617,283.5, so 12 frames are half the way; the last digit is left
        // open to rounding.
        Assert.StartsWith("617,28", number.Text);
        Frames(13);
        Assert.Equal("1,234,567", number.Text);
    }

    [Fact]
    public void A_countdown_is_over_in_time_on_a_computer_that_drops_frames()
    {
        var (countdown, ends) = (Ui.Label(Ui.Canvas("Lab"), "", 40).Thing.Add<QZMCountdownRealtime>(), 0);
        countdown.CountdownComplete += () => ends++;
        countdown.setCountdownTime(1);
        Frames(1);
        Assert.Equal(0, ends);
        // Adds a second of real time without any frames. A countdown that counted frames would
        // still be near its start.
        Date.Dropped += 1;
        Frames(1);
        Assert.Equal(1, ends);
    }
}
