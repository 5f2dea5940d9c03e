/*
 * Checks how the frame rate of a run is sampled and packed into a text of points joined by '|'.
 * The first two tests go through the runner, the last feeds a Heatmap with rates and a place of
 * its own.
 */
namespace SharkTide.GameTests;

public sealed class HeatmapTests : FreshGame
{
    [Theory]
    [InlineData(1.5f, -1, 0)]
    [InlineData(23, 30, 0)]
    [InlineData(50, 30, 2)]
    [InlineData(600, 30, 27)]
    [InlineData(1900, 30, 80)]
    public void A_run_is_measured_from_its_third_second(float seconds, float rate, int points)
    {
        var runner = new Thing("run").Add<AnalyticsFPSHeatmapRunner>();
        Seconds(seconds);
        Assert.Equal((rate, rate, rate), (runner.Min, runner.Max, runner.GetAverage()));
        // A run too short for a point gives null, which counts as 0.
        Assert.Equal(points, runner.StopAndGetHeatmap()?.Split('|').Length ?? 0);
        Assert.Null(runner.StopAndGetHeatmap());
    }

    [Fact]
    public void The_rate_is_that_of_the_pictures()
    {
        Clock.Source = new SystemTime();
        var runner = new Thing("run").Add<AnalyticsFPSHeatmapRunner>();
        Clock.PictureSeconds = 1 / 8f;
        Seconds(3);
        Clock.PictureSeconds = 1 / 64f;
        Seconds(1);
        Assert.Equal((8, 64), (runner.Min, runner.Max));
        // With the first two seconds left out, about one second of each rate remains: (8 + 64) / 2
        // = 36. All four seconds would give 22.
        Assert.InRange(runner.GetAverage(), 34, 38);
    }

    [Fact]
    public void Only_slow_places_are_kept_and_a_restart_leaves_one_sampler()
    {
        var rates = new Queue<float>([500, 300, 31.9f]);
        var map = new Heatmap(new Thing("host").Add<AnalyticsFPSHeatmapRunner>(), 2, 400, 1, 2, rates.Dequeue, static () => new(-120.7f, 45.2f));
        map.StartHeatmap();
        Assert.Null(map.StopAndGetHeatmap());
        map.StartHeatmap();
        map.StartHeatmap();
        Seconds(3.5f);
        Assert.Equal(0, map.NumDataPoints);
        Seconds(20);
        // The 500 leaves no point, 300 is cut to 255, and fractions are dropped towards zero: 31.9
        // to 31, -120.7 to -120. A fourth Dequeue would throw.
        Assert.Equal("255,-120,45|31,-120,45", map.StopAndGetHeatmap());
    }
}
