/*
 * Builds water sounds, from a single plop to long beds of sea noise. The short ones layer Hiss and
 * Chirp on the recipe's canvas and call Drops, which scatters many calls of Bubble over a span of
 * time. Undersea and Seaside instead lay down Swell, filtered noise that rises and falls, and
 * place rare events over it. The helpers add to the wave they are given and draw from the same
 * Chance, so the order of calls affects the random details.
 */
using SharkTide.Engine.Synthesis;

namespace SharkTide.Content.sound.families;

public static partial class Families
{
    /// <summary>A body hits the surface: slap, spray, and drops that fall back.</summary>
    private static Wave Splash(SoundRecipe r)
    {
        var (c, size, wave) = (r.Chance, r.Size, r.Canvas());
        // Larger bodies sound lower, by the root of size: size 4 halves the pitches. The envelopes
        // below mostly grow with size itself.
        var dull = 1 / MathF.Sqrt(size);
        // The thump weakens below size 1 but gets no louder above it; large bodies get a longer
        // and lower one instead.
        wave.Chirp(0.5f * MathF.Min(1, size), new Envelope(0.004f, 0.07f * size), 150 * dull, 55 * dull, edge: 0.8f);
        wave.Hiss(c, 0.9f, new Envelope(0.003f, 0.035f), 2600 * dull, 900 * dull, narrow: 0.6f);
        wave.Hiss(c, 0.6f, new Envelope(0.02f * size, 0.15f * size), 3400 * dull, 1100 * dull, narrow: 0.6f, pink: true, flutter: 0.7f);
        wave.Hiss(c, 0.3f, new Envelope(0.09f * size, 0.26f * size), 5200, 2600 * dull, narrow: 0.7f, pink: true, flutter: 0.9f);
        // Size 1 gives 23 drops, size 2 gives 37.
        Drops(wave, c, (int)(9 + 14 * size), 0.05f, r.Seconds * 0.8f, 700 * dull, 3200 * dull, 0.13f);
        return wave;
    }

    /// <summary>A little plop with a few drops.</summary>
    private static Wave Splish(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        Bubble(wave, c, 0, 420 * r.Pitch * c.Near(0.15f), 0.7f, 0.06f, 2.1f);
        wave.Hiss(c, 0.3f, new Envelope(0.004f, 0.05f), 4800, 2600, narrow: 0.7f);
        Drops(wave, c, 7, 0.04f, r.Seconds * 0.8f, 1100 * r.Pitch, 3600 * r.Pitch, 0.25f);
        return wave;
    }

    /// <summary>Bubbles that rise, first many, then few.</summary>
    private static Wave Bubbles(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var low = 300 * r.Pitch / r.Size;
        wave.Hiss(c, 0.12f, new Envelope(0.05f, r.Seconds * 0.5f), low * 1.6f, low * 2.4f, narrow: 1.2f, pink: true);
        // Density is bubbles per second, so 2 s at 40 makes 80. That they thin out towards the end
        // comes from Drops.
        Drops(wave, c, (int)(r.Seconds * r.Get("density", 40)), 0, r.Seconds * 0.92f, low, low * 5, 0.3f);
        return wave;
    }

    /// <summary>Water pushed aside by something fast.</summary>
    private static Wave Surge(SoundRecipe r)
    {
        var (c, wave, size) = (r.Chance, r.Canvas(), r.Size);
        // Shared by the low rush and the tone under it, so that both rise and fade as one
        // movement.
        var swell = new Envelope(r.Seconds * 0.22f, r.Seconds * 0.24f);
        wave.Hiss(c, 0.9f, swell, 260 / size, 1100 / size, narrow: 0.9f, pink: true, bend: 0.5f, flutter: 0.5f);
        wave.Hiss(c, 0.3f, new Envelope(r.Seconds * 0.15f, r.Seconds * 0.2f), 2600, 900, narrow: 0.7f, flutter: 0.8f);
        wave.Chirp(0.3f, swell, 70 / size, 110 / size, edge: 1.2f);
        Drops(wave, c, (int)(28 * r.Seconds), 0.05f, r.Seconds * 0.85f, 380 / size, 1900 / size, 0.22f);
        return wave;
    }

    /// <summary>The sea from inside: a slow deep breath, far bubbles, now and then a groan from nowhere.</summary>
    private static Wave Undersea(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var seconds = wave.Seconds;
        // Three swells against five: both fit whole into r.Seconds, so the end meets the
        // beginning, yet within that time they do not fall into step.
        Swell(wave, c, 0.75f, 150, 380, r.Seconds / 3, Part.Low);
        Swell(wave, c, 0.16f, 500, 1000, r.Seconds / 5, Part.Band);
        // The margin of 1.2 s holds the longest cluster: 0.8 s of starts plus under 0.3 s for a
        // bubble at 350 hertz to die away.
        for (var at = 0.3f; at < seconds - 1.2f; at += c.Between(0.7f, 2.4f))
        {
            var low = c.Between(350, 900);
            Drops(wave, c, (int)c.Between(3, 9), at, at + c.Between(0.3f, 0.8f), low, low * 2.2f, c.Between(0.03f, 0.08f));
        }
        // A groan lasts 2.6 s, so none may start in the last 3.
        for (var at = 2f; at < seconds - 3; at += c.Between(4, 7))
        {
            var hertz = c.Between(90, 170);
            wave.Chirp(0.05f, new Envelope(0.9f, 0.5f), hertz, hertz * c.Between(0.75f, 1.3f), at, 2.6f, edge: 1.1f,
                wobble: 0.012f, wobbleHertz: 3);
        }
        return wave;
    }

    /// <summary>The sea from above: waves that come and go, a light wind, gulls in the distance.</summary>
    private static Wave Seaside(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        Swell(wave, c, 0.6f, 500, 1700, r.Seconds / 3, Part.Band);
        Swell(wave, c, 0.25f, 2600, 5200, r.Seconds / 3, Part.Band);
        Swell(wave, c, 0.3f, 180, 420, r.Seconds / 2, Part.Low);
        for (var at = 1.5f; at < wave.Seconds - 2; at += c.Between(3, 6))
        {
            // Each cry draws its own spacing: the second comes about 0.3 s after the first, the
            // third after 0.52 to 0.68 s.
            for (var i = 0; i < 3; i++) Gull(wave, c, at + i * c.Between(0.26f, 0.34f), c.Between(0.02f, 0.05f), c.Between(0.95f, 1.2f));
        }
        return wave;
    }

    /// <summary>Noise that breathes with a period which divides the loop.</summary>
    private static void Swell(Wave wave, Chance c, float gain, float lowHertz, float highHertz, float period, Part part)
    {
        // The filter carries its state from sample to sample, so each layer needs its own.
        var filter = new Filter();
        var samples = wave.Left;
        // A random starting point in the cycle, so layers of equal period do not all peak at once.
        var start = c.Value;
        for (var i = 0; i < samples.Length; i++)
        {
            var breath = 0.5f + 0.5f * MathF.Sin(MathF.Tau * (i / (period * wave.Rate) + start));
            // Retuning every 64 samples is enough for so slow a movement. Sample 0 is included, so
            // the filter is tuned before its first use.
            if (i % 64 == 0) filter.Tune(lowHertz + (highHertz - lowHertz) * breath, 0.7f, wave.Rate);
            filter.Pass(c.Pink());
            // Breath runs from 0 to 1, so the level moves between 0.45 and 1 times gain and the
            // noise does not die out between swells. It is added to what the wave already holds.
            samples[i] += (part == Part.Low ? filter.Low : filter.Band) * gain * (0.45f + 0.55f * breath);
        }
    }

    /// <summary>
    /// Scatters count bubbles between from and to, crowded towards the start. A count of zero adds
    /// nothing. Both pitches must be above zero, because their ratio is raised to a power.
    /// </summary>
    private static void Drops(Wave wave, Chance c, int count, float from, float to, float lowHertz, float highHertz, float gain)
    {
        for (var i = 0; i < count; i++)
        {
            // Squaring pulls the draws towards 0: a draw of 0.5 becomes 0.25, so half of the drops
            // start in the first quarter.
            var part = c.Value * c.Value;
            // Pitch is spread evenly by interval, not by hertz: a draw of 0.5 between 300 and 1500
            // gives about 671.
            var hertz = lowHertz * MathF.Pow(highHertz / lowHertz, c.Value);
            // Late drops are weaker, down to 0.4 of the gain, and low ones ring longer: 0.066 s at
            // 300 hertz, 0.012 s at 3000.
            Bubble(wave, c, from + (to - from) * part, hertz, gain * c.Between(0.3f, 1) * (1 - part * 0.6f), 18 / hertz + 0.006f, c.Between(1.1f, 1.7f));
        }
    }

    /// <summary>Air closed in by water rings, and rings higher the nearer it comes to the surface.</summary>
    private static void Bubble(Wave wave, Chance c, float at, float hertz, float gain, float decay, float rise) =>
        wave.Chirp(gain, new Envelope(0.0015f, decay), hertz, hertz * rise, at, decay * 5, edge: 0.25f, fold: 1, wobble: 0.01f,
            wobbleHertz: 30 * c.Value);
}
