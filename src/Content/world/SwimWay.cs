namespace SharkTide.Content.world;

/// <summary>How high the hills, and what stands on them, reach into the water through which animals pass far behind the play.</summary>
public sealed class SwimWay
{
    private const float Step = 6;

    /// <summary>Who passes rises so early that it is never steeper than this.</summary>
    private const float Steepest = 0.2f;

    private readonly float from;
    private readonly float[] heights;

    public SwimWay(float from, float to, Func<float, float> heightAt)
    {
        this.from = from;
        heights = new float[(int)((to - from) / Step) + 1];
        for (var i = 0; i < heights.Length; i++) heights[i] = heightAt(from + i * Step);
        for (var i = 1; i < heights.Length; i++) heights[i] = MathF.Max(heights[i], heights[i - 1] - Step * Steepest);
        for (var i = heights.Length - 2; i >= 0; i--) heights[i] = MathF.Max(heights[i], heights[i + 1] - Step * Steepest);
    }

    /// <summary>Beyond both ends there is no way.</summary>
    public float HeightAt(float x)
    {
        var at = (x - from) / Step;
        var i = (int)MathF.Floor(at);
        return i < 0 || i + 1 >= heights.Length ? 0 : float.Lerp(heights[i], heights[i + 1], at - i);
    }
}
