/*
 * Makes lasers, currents, shields and magic from gliding tones, filtered noise and glittering
 * notes. Most methods first fix a shape, the course of loudness, and hand it to several layers so
 * that they swell and fade as one. Values from the recipe turn the direction round, and its loop
 * flag swaps the shape for an even level and drops single accents. Shine adds the glitter, and
 * Hall or Drive finishes the mixture.
 */
using SharkTide.Engine.Synthesis;

namespace SharkTide.Content.sound.families;

public static partial class Families
{
    /// <summary>A bolt of light leaves its barrel.</summary>
    private static Wave Laser(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var pitch = r.Pitch * c.Near(0.03f);
        var shape = new Envelope(0.001f, r.Seconds * 0.22f);
        wave.Chirp(0.8f, shape, 2400 * pitch, 240 * pitch, edge: 2.2f, fold: 1.5f, bend: 0.45f);
        wave.Chirp(0.4f, shape, 3700 * pitch, 420 * pitch, edge: 1.2f, fold: 2.01f, bend: 0.5f);
        wave.Hiss(c, 0.4f, new Envelope(0.0006f, 0.02f), 5200, 1600, 0, 0.12f);
        wave.Chirp(0.5f, new Envelope(0.001f, 0.03f), 180, 70, 0, 0.2f, edge: 1);
        return wave.Hall(0.1f, 0.8f);
    }

    /// <summary>Current jumps and crackles.</summary>
    private static Wave Zap(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var hertz = 58 * r.Pitch;
        // A loop keeps one level throughout; a single zap reaches silence at 97 percent, just
        // before its end.
        var level = r.Loops ? new Course((0, 1)) : new Course((0, 1), (r.Seconds * 0.6f, 0.6f), (r.Seconds * 0.97f, 0));
        // Both motors hang on one base, at 2 and 7 times 58 Hz, so 116 and 406 at pitch 1. Wander
        // gets the wave's seconds so that it also covers the extra piece of a loop.
        wave.Motor(c, 0.9f, Wander(c, wave.Seconds, hertz * 2, 0.05f), level, 0.9f, 5500);
        wave.Motor(c, 0.5f, Wander(c, wave.Seconds, hertz * 7, 0.12f), level, 1, 8000);
        Sparks(wave, c, (int)(r.Seconds * 90), 0, r.Seconds * 0.95f, 0.8f);
        return wave.Drive(2);
    }

    /// <summary>Power gathers, or ebbs away when it falls.</summary>
    private static Wave Charge(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var falls = r.Get("falls", 0) > 0;
        var (from, to) = falls ? (620 * r.Pitch, 110 * r.Pitch) : (110 * r.Pitch, 620 * r.Pitch);
        // Rising power swells for three quarters of the time and breaks off quickly: in 2 s it
        // peaks at 1.5 and decays over 0.14. Falling power starts almost at once and ebbs slowly.
        var shape = falls ? new Envelope(0.01f, r.Seconds * 0.4f) : new Envelope(r.Seconds * 0.75f, r.Seconds * 0.07f);
        wave.Chirp(0.6f, shape, from, to, edge: 1.6f, fold: 2.005f, wobble: 0.015f, wobbleHertz: 13);
        wave.Chirp(0.35f, shape, from * 1.5f, to * 1.505f, edge: 0.9f, fold: 3, wobble: 0.02f, wobbleHertz: 9);
        wave.Hiss(c, 0.35f, shape, from * 3, to * 6, narrow: 2.5f);
        // The glitter sets in just before the peak at 75 percent, as a sign that the charge is
        // full.
        if (!falls) Shine(wave, c, r.Seconds * 0.72f, 8, 0.03f, 0.3f);
        return wave.Hall(0.2f);
    }

    /// <summary>Space folds: a swirl that rises or falls, full of glitter.</summary>
    private static Wave Portal(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var falls = r.Get("falls", 0) > 0;
        var (from, to) = falls ? (900 * r.Pitch, 160 * r.Pitch) : (160 * r.Pitch, 900 * r.Pitch);
        var shape = r.Loops ? new Envelope(0, 1000) : new Envelope(r.Seconds * 0.3f, r.Seconds * 0.2f);
        // Has to follow the choice above and precede the layers, since it overrides "falls" for
        // loops. The tones then nearly stand still: the highest moves only from 604.5 to 595.5 Hz
        // at pitch 1.
        if (r.Loops) (from, to) = (300 * r.Pitch, 300 * r.Pitch);
        wave.Hiss(c, 0.9f, shape, from, to * 2, narrow: 5);
        wave.Hiss(c, 0.6f, shape, from * 2.4f, to * 3.1f, narrow: 6);
        for (var i = 0; i < 4; i++)
        {
            wave.Chirp(0.2f, shape, from * (0.5f + 0.505f * i), to * (0.5f + 0.495f * i), edge: 1.2f, wobble: 0.05f,
                wobbleHertz: 4 + 1.5f * i);
        }
        // Left out of loops, where the same run of notes would be heard again in every round.
        if (!r.Loops) Shine(wave, c, r.Seconds * 0.25f, 12, 0.035f, 0.22f);
        return wave.Hall(0.25f, 1.2f);
    }

    /// <summary>Gold or moonlight glitters.</summary>
    private static Wave Shimmer(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // Dividing by the count makes the notes fill 60 percent of the time however many there
        // are: 18 in 1.8 s come 0.06 s apart. A count of 0 gives an infinite step, but Shine then
        // adds no note.
        Shine(wave, c, 0, (int)r.Get("count", 18), r.Seconds * 0.6f / r.Get("count", 18), 0.5f);
        wave.Hiss(c, 0.07f, new Envelope(r.Seconds * 0.2f, r.Seconds * 0.25f), 5200, 8200, narrow: 1);
        var hertz = Hertz(0) * r.Pitch;
        // Ratios close to a fifth, an octave and the third above it, held as a soft chord. The
        // wobble quickens with the ratio, from 5 to about 12.6 Hz, so the tones do not pulse in
        // step.
        foreach (var step in (ReadOnlySpan<float>)[1, 1.4983f, 2.002f, 2.5198f])
        {
            wave.Chirp(0.1f, new Envelope(r.Seconds * 0.25f, r.Seconds * 0.25f), hertz * step, hertz * step, edge: 0.5f,
                wobble: 0.006f, wobbleHertz: 5 * step);
        }
        return wave.Hall(0.3f, 1.3f);
    }

    /// <summary>A shield of light or steel closes.</summary>
    private static Wave Shield(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // Works as an amount and as a switch: the value raises the gain of the first ring, 0.4 at
        // 0 and 0.8 at 1, and anything above 0 changes its timbre.
        var steel = r.Get("steel", 0);
        wave.Hiss(c, 0.5f, new Envelope(0.12f, 0.08f), 500, 3800, 0, r.Seconds * 0.6f, narrow: 2);
        // The ring falls at 0.14 s, when the rush before it has just peaked and the deep tone
        // below reaches its height, so it is heard as the moment of closing. These times do not
        // scale with the seconds.
        wave.Ring(c, 0.4f + 0.4f * steel, Hertz(-5) * r.Pitch, 0.35f, steel > 0 ? Timbre.Sheet : Timbre.Bell, 0.14f, 0.001f, 0.004f);
        wave.Ring(c, 0.3f, Hertz(7) * r.Pitch, 0.3f, Timbre.Bar, 0.16f, 0.0008f, 0.004f);
        wave.Chirp(0.5f, new Envelope(0.14f, 0.12f), 80, 160, 0, edge: 1.3f);
        Shine(wave, c, 0.15f, 10, 0.03f, 0.3f);
        return wave.Hall(0.25f);
    }

    /// <summary>A cry too strong for the ears, bent by the water.</summary>
    private static Wave Sonic(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var shape = r.Loops ? new Envelope(0, 1000) : new Envelope(0.03f, r.Seconds * 0.35f);
        var hertz = 520 * r.Pitch;
        for (var i = 0; i < 3; i++)
        {
            // Three tones at 1, 1.503 and 2.006 times the base: 520, about 782 and 1043 Hz at
            // pitch 1. A single cry rises by a quarter; a loop keeps its tones level, so that they
            // do not jump back at the seam.
            wave.Chirp(0.4f, shape, hertz * (1 + 0.503f * i), hertz * (r.Loops ? 1 : 1.25f) * (1 + 0.503f * i), edge: 1.8f,
                wobble: 0.06f, wobbleHertz: 26 + 4 * i);
        }
        wave.Hiss(c, 0.5f, shape, hertz * 3, hertz * 4, narrow: 3);
        return wave.Drive(1.3f);
    }

    /// <summary>
    /// Strews glassy notes that climb a fixed scale with small random detours, one in each step of
    /// time.
    /// </summary>
    private static void Shine(Wave wave, Chance c, float at, int count, float step, float gain)
    {
        ReadOnlySpan<float> scale = [0, 4, 7, 9, 12, 16, 19, 21, 24];
        for (var i = 0; i < count; i++)
        {
            // Goes up two entries per note plus a random offset, and wraps round at the end of the
            // nine. The fifth note, i = 4, with offset 2 has index 10, which wraps to 1 and gives
            // 24 + 4 = 28.
            var note = 24 + scale[(i * 2 + (int)c.Between(0, 3)) % scale.Length];
            // A note is late by at most half a step, so the order of the notes is kept.
            wave.Ring(c, gain * c.Between(0.5f, 1), Hertz(note), c.Between(0.05f, 0.16f), Timbre.Glass,
                at + step * (i + 0.5f * c.Value), 0.0004f, 0.004f);
        }
    }
}
