namespace SharkTide.Engine.Synthesis;

public sealed partial class Wave
{
    public Wave Highpass(float hertz, float narrow = 0.7f)
    {
        Each(samples =>
        {
            var filter = new Filter();
            filter.Tune(hertz, narrow, Rate);
            for (var i = 0; i < samples.Length; i++)
            {
                filter.Pass(samples[i]);
                samples[i] = filter.High;
            }
        });
        return this;
    }

    /// <summary>Pushes the sound into a soft ceiling: fuller and rougher the higher the drive.</summary>
    public Wave Drive(float drive)
    {
        var level = 1 / MathF.Tanh(drive);
        Each(samples => { for (var i = 0; i < samples.Length; i++) samples[i] = MathF.Tanh(samples[i] * drive) * level; });
        return this;
    }

    /// <summary>A second copy a moment later, again and again: walls nearby.</summary>
    public Wave Echo(float seconds, float amount, float dullHertz = 4000)
    {
        var delay = Math.Max(1, (int)(seconds * Rate));
        Each(samples =>
        {
            var soft = 0f;
            var k = 1 - MathF.Exp(-MathF.Tau * dullHertz / Rate);
            for (var i = delay; i < samples.Length; i++)
            {
                soft += (samples[i - delay] - soft) * k;
                samples[i] += soft * amount;
            }
        });
        return this;
    }

    /// <summary>A small hall behind the sound.</summary>
    public Wave Hall(float amount, float size = 1)
    {
        AddHall(Left, amount, size);
        // Walls that differ on the two sides make the room wide.
        if (IsStereo) AddHall(Right, amount, size * 1.07f);
        return this;
    }

    private void AddHall(Span<float> samples, float amount, float size)
    {
        var lines = Array.ConvertAll([0.0297f, 0.0371f, 0.0411f, 0.0437f], length => new float[Math.Max(1, (int)(length * size * Rate))]);
        var (at, soft) = (new int[lines.Length], new float[lines.Length]);
        // All walls at once: one after the other they would need a second wave, and for a tune that is 15 MB.
        for (var i = 0; i < samples.Length; i++)
        {
            var sum = 0f;
            for (var k = 0; k < lines.Length; k++)
            {
                var line = lines[k];
                var held = line[at[k]];
                soft[k] += (held - soft[k]) * 0.5f;
                line[at[k]] = samples[i] + soft[k] * 0.72f + 1e-18f;
                if (++at[k] == line.Length) at[k] = 0;
                sum += held;
            }
            samples[i] += sum * amount * 0.3f;
        }
    }

    /// <summary>Folds what reaches beyond the given length back over the start, so that the loop has no seam.</summary>
    public Wave CloseLoop(float seconds)
    {
        var count = Math.Min(Length, (int)MathF.Round(seconds * Rate));
        Each(samples => Fold(samples, count));
        Length = count;
        return this;
    }

    private static void Fold(Span<float> samples, int count)
    {
        var over = Math.Min(samples.Length - count, count);
        for (var i = 0; i < over; i++)
        {
            // Equal power: the two ends do not know each other.
            var (sin, cos) = MathF.SinCos((i + 0.5f) / over * MathF.PI / 2);
            samples[i] = samples[i] * sin + samples[count + i] * cos;
        }
    }

    /// <summary>Lets what rings on beyond the given length ring over the start: for loops made of single blows.</summary>
    public Wave WrapTail(float seconds)
    {
        var count = Math.Min(Length, (int)MathF.Round(seconds * Rate));
        Each(samples => { for (var i = count; i < samples.Length; i++) samples[(i - count) % count] += samples[i]; });
        Length = count;
        return this;
    }

    /// <summary>Brings the sound to a common loudness, so that the table's volumes mean the same for all.</summary>
    public Wave Level(float loudness = 0.2f, float peak = 0.95f)
    {
        var loud = Loudness();
        if (loud < 1e-7f) return this;
        var gain = loudness / loud;
        Each(samples => { for (var i = 0; i < samples.Length; i++) samples[i] = Ceiling(samples[i] * gain, peak); });
        return this;
    }

    /// <summary>The loudest tenth of a second, weighed roughly as ears do.</summary>
    public float Loudness()
    {
        var window = Rate / 10;
        Span<float> one = Left, other = IsStereo ? Right : Left;
        float most = 0, sum = 0, low = 0, last = 0;
        var squares = new float[window];
        var k = 1 - MathF.Exp(-MathF.Tau * 180 / Rate);
        for (var i = 0; i < Length; i++)
        {
            var value = (one[i] + other[i]) * 0.5f;
            low += (value - low) * k;
            var heard = value - low * 0.75f + (value - last) * 1.2f;
            last = value;
            var square = heard * heard;
            sum += square - squares[i % window];
            squares[i % window] = square;
            most = Math.Max(most, sum / window);
        }
        return MathF.Sqrt(most);
    }

    private static float Ceiling(float value, float peak)
    {
        var knee = peak * 0.7f;
        var size = Math.Abs(value);
        if (size <= knee) return value;
        return MathF.CopySign(knee + (peak - knee) * MathF.Tanh((size - knee) / (peak - knee)), value);
    }

    /// <summary>Starts and ends at zero, so that nothing clicks.</summary>
    public Wave Fade(float inSeconds = 0.001f, float outSeconds = 0.01f)
    {
        Each(samples =>
        {
            var (rise, fall) = ((int)(inSeconds * Rate), (int)(outSeconds * Rate));
            for (var i = 0; i < rise && i < samples.Length; i++) samples[i] *= (float)i / rise;
            for (var i = 0; i < fall && i < samples.Length; i++) samples[^(i + 1)] *= (float)i / fall;
        });
        return this;
    }
}
