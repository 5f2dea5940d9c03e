using System.Collections.Concurrent;

namespace SharkTide.Engine;

/// <summary>
/// Adds up all voices: what passes through the water runs through its filter and a little room, the rest goes straight
/// to the limiter. Runs on the loudspeakers' thread, or on the game's when only a recording is made.
/// </summary>
internal sealed class Mixer
{
    public const int Rate = 44100;
    private const int Block = 256;

    /// <summary>Room for several sounds at once before the limiter has to press them down.</summary>
    private const float Headroom = 0.75f;

    private readonly ConcurrentQueue<Voice> newcomers = new();
    private readonly List<Voice> voices = new(128);
    private readonly float[] wet = new float[Block * 2], dry = new float[Block * 2];
    private readonly WaterFilter water = new();
    private readonly Room room = new();
    private readonly Limiter limiter = new();
    private float heardVolume;

    // Written by the game.
    public volatile float Volume = 1, Submerged;
    public volatile bool IsPaused;

    public void Add(Voice voice) => newcomers.Enqueue(voice);

    /// <summary>Fills the span with left and right samples in turn.</summary>
    public void Mix(Span<float> output)
    {
        while (newcomers.TryDequeue(out var voice)) voices.Add(voice);
        while (output.Length > 0)
        {
            var count = Math.Min(output.Length, Block * 2);
            MixBlock(output[..count]);
            output = output[count..];
        }
    }

    private void MixBlock(Span<float> output)
    {
        var target = IsPaused ? 0 : Volume * Headroom;
        if (IsPaused && heardVolume == 0)
        {
            voices.RemoveAll(static voice => voice.IsReleased);
            output.Clear();
            return;
        }
        var wetPart = wet.AsSpan(0, output.Length);
        var dryPart = dry.AsSpan(0, output.Length);
        wetPart.Clear();
        dryPart.Clear();
        for (var i = voices.Count - 1; i >= 0; i--)
        {
            voices[i].AddTo(wetPart, dryPart);
            if (voices[i].IsOver) voices.RemoveAt(i);
        }
        room.AddTo(wetPart, Submerged);
        water.Filter(wetPart, Submerged);
        var step = (target - heardVolume) / (output.Length / 2);
        for (var i = 0; i < output.Length; i += 2)
        {
            heardVolume += step;
            output[i] = (wetPart[i] + dryPart[i]) * heardVolume;
            output[i + 1] = (wetPart[i + 1] + dryPart[i + 1]) * heardVolume;
        }
        heardVolume = target;
        limiter.Limit(output);
    }
}
