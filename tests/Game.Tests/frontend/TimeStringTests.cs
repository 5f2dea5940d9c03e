/*
 * Checks the short Chinese texts for a time left: which units are named, when the second is
 * dropped, and when a text is used again.
 */
namespace SharkTide.GameTests;

public sealed class TimeStringTests : FreshGame
{
    /// <summary>
    /// The method takes minutes, hence the division by 60. A second unit has two digits and goes
    /// when it is zero or the first reaches ten, except after days. Thousandths are rounded first:
    /// 59.9994 stays at 59 seconds, 59.9997 becomes a minute.
    /// </summary>
    [Theory]
    [InlineData(0, "0秒")]
    [InlineData(45, "45秒")]
    [InlineData(4 * 60 + 7, "4分07秒")]
    [InlineData(4 * 60, "4分")]
    [InlineData(12 * 60 + 30, "12分")]
    [InlineData(3600 + 5 * 60, "1小时05分")]
    [InlineData(10 * 3600 - 1, "9小时59分")]
    [InlineData(10 * 3600 + 30 * 60, "10小时")]
    [InlineData(3 * 3600 + 20, "3小时")]
    [InlineData(27 * 3600 + 20 * 60, "1天03小时")]
    [InlineData(48 * 3600 + 40 * 60, "2天")]
    [InlineData(63 * 3600, "2天15小时")]
    [InlineData(59.9994, "59秒")]
    [InlineData(59.9997, "1分")]
    [InlineData(-60, "已暂停")]
    [InlineData(-3 * 3600, "")]
    public void Two_units_at_most(double seconds, string text) => Assert.Equal(text, TimeString.GetFormatedTimeString(seconds / 60));

    [Fact]
    public void No_time_left_has_words_of_its_own()
    {
        Assert.Equal("已暂停", TimeString.GetFormatedTimeString(0, "STRING_PAUSED"));
        // 630 minutes are 10:30, and the last flag keeps the minutes that the table above drops.
        Assert.Equal("10小时30分", TimeString.GetFormatedTimeString(630, null, false, true));
        Assert.Equal("1分钟01秒", TimeString.GetFormatedTimeString(61 / 60.0, null, true));
    }

    [Fact]
    public void The_same_moment_is_written_once()
    {
        var time = new TimeString();
        var first = time.GetFormatedTimeString(TimeSpan.FromSeconds(90.2), 1.5, null);
        // 90.2 and 90.9 lie in the same second, so the first string comes back and the 7 is not
        // looked at until second 91.
        Assert.Same(first, time.GetFormatedTimeString(TimeSpan.FromSeconds(90.9), 7, null));
        Assert.Equal("7分", time.GetFormatedTimeString(TimeSpan.FromSeconds(91), 7, null));
    }
}
