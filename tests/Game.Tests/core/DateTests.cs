/*
 * Checks the conversion between local times, Unix seconds and the text of web services, the
 * wording of the time left and the limits of periods. In replaces the shared Clock.Source by one
 * with a fixed moment and a chosen zone, so results do not depend on the computer. Dispose puts
 * the system time back after each test, because the source is static and would otherwise reach
 * later ones.
 */
namespace SharkTide.GameTests;

public sealed class DateTests : FreshGame, IDisposable
{
    public void Dispose() => Clock.Source = new SystemTime();

    private static void In(string zone) =>
        Clock.Source = new SteadyTime(new DateTime(2026, 7, 1, 12, 0, 0), TimeZoneInfo.FindSystemTimeZoneById(zone));

    // London kept summer time all through 1970, so a fixed offset would be an hour off in winter.
    [Theory]
    [InlineData("Asia/Shanghai", "2026-01-15T12:00:00", 1768449600)]
    [InlineData("Asia/Shanghai", "2026-07-15T12:00:00", 1784088000)]
    [InlineData("Europe/London", "2026-01-15T12:00:00", 1768478400)]
    [InlineData("Europe/London", "2026-07-15T12:00:00", 1784113200)]
    public void Local_times_and_Unix_seconds(string zone, string local, long unix)
    {
        // Noon in Shanghai is 04:00 UTC all year. Noon in London is 12:00 UTC in January and 11:00
        // in July, so the pairs lie 28800 and 25200 seconds apart.
        In(zone);
        OtherCultures.Everywhere(() =>
        {
            var time = DateTime.Parse(local);
            Assert.Equal(unix, DateTimeUlti.GetTimeStamp(time));
            // Half a second is rounded up to the next whole one.
            Assert.Equal(unix + 1, DateTimeUlti.GetTimeStamp(time.AddSeconds(0.5)));
            Assert.Equal(time, DateTimeUlti.GetDateTime(unix));
            Assert.Equal(time, DateTimeUlti.GetDateTime(unix.ToString()));
            Assert.Equal(unix, ZELK.ZELKUtilities.DateTimeToUnixTimeStamp(time));
        });
        // The fixed moment is noon UTC on 1 July 2026, whatever the zone: 13 days and 16 hours
        // before the Shanghai time in July above.
        Assert.Equal(1782907200, Util.GetUnixTimestamp());
    }

    [Theory]
    [InlineData("2026-12-26T08:30:00+08:00", "2026-12-26T00:30:00.000Z")]
    [InlineData("2026-12-26T08:30:00.0051234Z", "2026-12-26T08:30:00.005Z")]
    [InlineData("2026-12-26T08:30:00.5", "2026-12-26T08:30:00.500Z")]
    [InlineData("2026-12-26", null)]
    [InlineData("", null)]
    public void Times_of_web_services(string text, string? utc)
    {
        // Far from UTC on purpose: a text without an offset counts as UTC, and read as local time
        // its 08:30 would come out as 00:30.
        In("Asia/Shanghai");
        var isTime = ZELK.Rfc3339DateTime.TryParse(text, out var time);
        Assert.Equal(utc, isTime ? ZELK.Rfc3339DateTime.ToString(time) : null);
    }

    /// <summary>
    /// At most two units are shown, starting with the largest that is not zero. Zero units in
    /// between are skipped, but minutes are followed by seconds even when these are 0.
    /// </summary>
    [Theory]
    [InlineData(1, 3, 5, 0, "1天3小时")]
    [InlineData(1, 0, 0, 9, "1天9秒")]
    [InlineData(0, 2, 0, 7, "2小时7秒")]
    [InlineData(0, 0, 4, 0, "4分钟0秒")]
    [InlineData(0, 0, 0, 0, "")]
    public void Time_left_in_Chinese(int d, int h, int m, int s, string text)
    {
        Assert.Equal(text, DateTimeUlti.GetLeftoverTimeString(new TimeSpan(d, h, m, s), true));
        if (text != "") Assert.Equal("剩余" + text, DateTimeUlti.GetLeftoverTimeString(new TimeSpan(d, h, m, s), false));
    }

    [Fact]
    public void Periods_include_both_ends()
    {
        var (start, end) = (new DateTime(2026, 1, 1), new DateTime(2026, 1, 2));
        // Both limits may be left out. With limits, a single tick beyond either end is already
        // outside.
        Assert.True(DateTimeUlti.CheckDate(start, start, end) && DateTimeUlti.CheckDate(end, start, end) && DateTimeUlti.CheckDate(start));
        Assert.False(DateTimeUlti.CheckDate(start.AddTicks(-1), start) || DateTimeUlti.CheckDate(end.AddTicks(1), null, end));
    }
}
