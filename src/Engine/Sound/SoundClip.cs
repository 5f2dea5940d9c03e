using SharkTide.Engine.Synthesis;

namespace SharkTide.Engine;

/// <summary>
/// A sound that code makes. Its length is known from the start, so that the game's timing never depends on whether
/// the samples are ready; they are made once, away from the main thread, when somebody is about to hear them.
/// </summary>
public sealed class SoundClip(string name, float length, Func<Wave> make)
{
    private readonly System.Threading.Lock gate = new();
    private volatile SampleData? samples;

    public string Name { get; } = name;

    /// <summary>Seconds at pitch 1.</summary>
    public float Length { get; } = length;

    public bool IsReady => samples != null;

    /// <summary>The samples, or null while nobody has made them.</summary>
    internal SampleData? Samples => samples;

    /// <summary>Makes the samples within this call unless they are there.</summary>
    public SampleData Render()
    {
        if (samples is { } ready) return ready;
        lock (gate) return samples ??= Make();
    }

    private SampleData Make()
    {
        try
        {
            using var wave = make();
            return SampleData.From(wave, Length);
        }
        catch (Exception e)
        {
            Log.Exception(e, null);
            using var silence = new Wave(Length);
            return SampleData.From(silence, Length);
        }
    }

    public override string ToString() => Name;
}
