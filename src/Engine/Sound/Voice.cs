namespace SharkTide.Engine;

/// <summary>
/// One sounding clip inside the mixer. The game's thread writes what it wants to hear; the mixing thread follows in
/// small ramps, so that no change clicks.
/// </summary>
internal sealed class Voice(SoundClip clip, bool loops, double start)
{
    /// <summary>A one-shot whose samples come later than this is left out: a late bite is worse than none.</summary>
    private const float MostDelay = 0.2f;

    /// <summary>Loops are let go gently, short sounds at once; neither clicks.</summary>
    private const float LoopFade = 0.25f;

    private double position, delay;
    private float release = 1;
    private float heardLeft, heardRight;
    private bool hasBegun;

    /// <summary>A loop that begins where it matches the beat of another one, which repeats after so many seconds.</summary>
    public (Voice leader, float every)? Step { get; init; }

    /// <summary>Makes this one play a little higher or lower than the last.</summary>
    public float Detune { get; init; } = 1;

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
        if (IsReleased) LetGo(wet.Length / 2);
        if (IsOver || IsPaused && heardLeft == 0 && heardRight == 0) return;
        if (!hasBegun) Begin(samples);
        var strength = IsPaused ? 0 : release;
        var (left, right) = (Left * strength, Right * strength);
        if (left != 0 || right != 0 || heardLeft != 0 || heardRight != 0) Render(samples, left, right, wet, dry);
        else Skip(samples, wet.Length / 2);
    }

    /// <summary>What is too far away to be heard only moves on.</summary>
    private void Skip(SampleData samples, int frames)
    {
        position += (double)Pitch * samples.Rate / Mixer.Rate * frames;
        if (position < samples.FrameCount) return;
        if (loops) position %= samples.FrameCount; else IsOver = true;
    }

    private void LetGo(int frames)
    {
        // The last block has already brought it down to nothing.
        if (release == 0 || !hasBegun || IsPaused) IsOver = true;
        release = loops ? Math.Max(0, release - frames / (LoopFade * Mixer.Rate)) : 0;
    }

    private double Seconds => clip.Samples is { } samples ? position / samples.Rate : 0;

    private void WaitForSamples(int frames)
    {
        delay += (double)frames / Mixer.Rate;
        IsOver = IsReleased || !loops && delay > MostDelay;
    }

    private void Begin(SampleData samples)
    {
        hasBegun = true;
        var seconds = start;
        if (Step is { } step)
        {
            var ahead = (step.leader.Seconds - start) % step.every;
            seconds += ahead < 0 ? ahead + step.every : ahead;
        }
        position = seconds * samples.Rate % samples.FrameCount;
        // Samples begin at zero of their own accord: a ramp would only blunt the attack.
        if (seconds == 0) (heardLeft, heardRight) = (Left, Right);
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
