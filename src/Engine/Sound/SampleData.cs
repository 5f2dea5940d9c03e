using SharkTide.Engine.Synthesis;

namespace SharkTide.Engine;

/// <summary>Finished samples of 16 bits; two channels lie side by side.</summary>
public sealed class SampleData(short[] values, int channels, int rate)
{
    public short[] Values { get; } = values;
    public int Channels { get; } = channels;
    public int Rate { get; } = rate;
    public int FrameCount => Values.Length / Channels;

    /// <summary>The wave, cut or filled up to exactly this length.</summary>
    public static SampleData From(Wave wave, float seconds)
    {
        var frames = Math.Max(1, (int)MathF.Round(seconds * wave.Rate));
        var channels = wave.IsStereo ? 2 : 1;
        // They stay for ever, and most of all that is kept is samples: pinned, no collection moves them.
        var values = GC.AllocateArray<short>(frames * channels, pinned: true);
        var count = Math.Min(frames, wave.Length);
        for (var i = 0; i < count; i++) values[i * channels] = ToShort(wave.Left[i]);
        if (wave.IsStereo) for (var i = 0; i < count; i++) values[i * 2 + 1] = ToShort(wave.Right[i]);
        return new SampleData(values, channels, wave.Rate);
    }

    private static short ToShort(float value) => (short)(Math.Clamp(value, -1f, 1f) * short.MaxValue);
}
