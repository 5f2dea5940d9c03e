namespace SharkTide.Engine;

/// <summary>Takes the sharp edge off what is heard under water, and opens within a tenth of a second at the surface.</summary>
internal sealed class WaterFilter
{
    private const float OpenHertz = 17000, ClosedHertz = 2300;

    /// <summary>A part of the bright sound comes through, or bites and coins would lose their snap.</summary>
    private const float Leak = 0.22f;

    private float depth, left1, left2, right1, right2;

    public void Filter(Span<float> samples, float submerged)
    {
        depth += (submerged - depth) * Math.Min(1, samples.Length / 2 / (0.08f * Mixer.Rate));
        var hertz = OpenHertz * MathF.Pow(ClosedHertz / OpenHertz, depth);
        var k = 1 - MathF.Exp(-MathF.Tau * hertz / Mixer.Rate);
        var leak = 1 - depth * (1 - Leak);
        for (var i = 0; i < samples.Length; i += 2)
        {
            var (l, r) = (samples[i], samples[i + 1]);
            left1 += (l - left1) * k;
            left2 += (left1 - left2) * k;
            right1 += (r - right1) * k;
            right2 += (right1 - right2) * k;
            samples[i] = left2 + (l - left2) * leak;
            samples[i + 1] = right2 + (r - right2) * leak;
        }
    }
}
