namespace SharkTide.Engine;

/// <summary>
/// One sounding clip inside the mixer. The game's thread writes what it wants to hear; the mixing thread follows in
/// small ramps, so that no change clicks.
/// </summary>
internal sealed class Voice(SoundClip clip, bool loops, double start)
{
    /// <summary>A one-shot whose samples come later than this is left out: a late bite is worse than none.</summary>
    private const float MostDelay = 0.2f;

    private double position = start * (clip.Samples?.Rate ?? 0);
    private double delay;
    private float heardLeft, heardRight;
    private bool hasBegun;

    // Written by the game.
    public volatile float Left, Right, Pitch = 1, Wetness = 1;
    public volatile bool IsPaused, IsReleased;

    /// <summary>Written by the mixer: nothing more will come.</summary>
    public volatile bool IsOver;

    /// <summary>Adds the next samples to the part that passes through the water and to the part that does not.</summary>
    public void AddTo(Span<float> wet, Span<float> dry)
    {
        if (clip.Samples is not { } samples)
        {
            WaitForSamples(wet.Length / 2);
            return;
        }
        var silent = IsPaused || IsReleased;
        if (silent && heardLeft == 0 && heardRight == 0)
        {
            IsOver = IsReleased;
            return;
        }
        if (!hasBegun) Begin(samples);
        Render(samples, silent ? 0 : Left, silent ? 0 : Right, wet, dry);
        if (IsReleased) IsOver = true;
    }

    private void WaitForSamples(int frames)
    {
        delay += (double)frames / Mixer.Rate;
        IsOver = IsReleased || !loops && delay > MostDelay;
    }

    private void Begin(SampleData samples)
    {
        hasBegun = true;
        position = start * samples.Rate % samples.FrameCount;
        // Samples begin at zero of their own accord: a ramp would only blunt the attack.
        if (start == 0) (heardLeft, heardRight) = (Left, Right);
    }

    private void Render(SampleData samples, float left, float right, Span<float> wet, Span<float> dry)
    {
        var frames = wet.Length / 2;
        var (stepLeft, stepRight) = ((left - heardLeft) / frames, (right - heardRight) / frames);
        var step = (double)Pitch * samples.Rate / Mixer.Rate;
        var (values, channels, count) = (samples.Values, samples.Channels, samples.FrameCount);
        var toWater = Wetness / short.MaxValue;
        var toEar = (1 - Wetness) / short.MaxValue;
        for (var i = 0; i < wet.Length; i += 2)
        {
            if (position >= count)
            {
                if (!loops) { IsOver = true; return; }
                position %= count;
            }
            var at = (int)position;
            var next = at + 1 < count ? at + 1 : loops ? 0 : at;
            var part = (float)(position - at);
            float l = values[at * channels], r = l;
            l += (values[next * channels] - l) * part;
            if (channels == 2)
            {
                r = values[at * 2 + 1];
                r += (values[next * 2 + 1] - r) * part;
            }
            else r = l;
            heardLeft += stepLeft;
            heardRight += stepRight;
            l *= heardLeft;
            r *= heardRight;
            wet[i] += l * toWater;
            wet[i + 1] += r * toWater;
            dry[i] += l * toEar;
            dry[i + 1] += r * toEar;
            position += step;
        }
        (heardLeft, heardRight) = (left, right);
    }
}
