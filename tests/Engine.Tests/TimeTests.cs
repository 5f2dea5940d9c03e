namespace SharkTide.EngineTests;

public sealed class TimeTests
{
    [Fact]
    public void A_computer_that_has_lost_its_date_goes_on_from_when_it_was_last_played()
    {
        var now = new SystemTime().UtcNow;
        Assert.InRange(new SystemTime(now.AddDays(-30)).UtcNow - now, TimeSpan.Zero, TimeSpan.FromHours(1));
        var without = new SystemTime(now.AddDays(30));
        var first = without.UtcNow;
        Assert.InRange(first - now, TimeSpan.FromDays(30), TimeSpan.FromDays(30.1));
        Assert.True(without.UtcNow > first);
    }
}
