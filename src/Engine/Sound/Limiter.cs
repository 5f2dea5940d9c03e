namespace SharkTide.Engine;

/// <summary>Turns down what would overdrive the loudspeakers, a moment before the peak arrives.</summary>
internal sealed class Limiter
{
    private const int Ahead = 96;

    /// <summary>A decibel of room stays. The fastest blows get a little past what is aimed at.</summary>
    private const float Ceiling = 0.89f, Most = 0.95f * Ceiling;
    private const float Release = 1f / (0.12f * Mixer.Rate), Attack = 4f / Ahead;

    private readonly float[] line = new float[Ahead * 2];
    private int at;
    private float peak, gain = 1;

    public void Limit(Span<float> samples)
    {
        for (var i = 0; i < samples.Length; i += 2)
        {
            var (l, r) = (samples[i], samples[i + 1]);
            var loud = Math.Max(Math.Abs(l), Math.Abs(r));
            peak = loud > peak ? loud : peak + (loud - peak) * Release;
            var wanted = peak > Most ? Most / peak : 1;
            gain += (wanted - gain) * Attack;
            samples[i] = Math.Clamp(line[at] * gain, -Ceiling, Ceiling);
            samples[i + 1] = Math.Clamp(line[at + 1] * gain, -Ceiling, Ceiling);
            line[at] = l;
            line[at + 1] = r;
            at = at + 2 == line.Length ? 0 : at + 2;
        }
    }
}
