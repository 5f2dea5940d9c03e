/*
 * Builds the noises of eating from short layers: a knock or thump, then cracks, wet grains and
 * drops placed after it. The family methods choose times and pitches from the recipe, and the
 * helpers Cracks, Wet and Sparks mix many small random events into the wave they are given. They
 * return nothing, so they have to run before the wave passes through a final Hall or Drive.
 * Animals, blasts and energy sounds use these helpers too, so a change in one is heard there as
 * well.
 */
using SharkTide.Engine.Synthesis;

namespace SharkTide.Content.sound.families;

public static partial class Families
{
    /// <summary>Jaws rush in, teeth meet, something gives way.</summary>
    private static Wave Bite(SoundRecipe r)
    {
        var (c, wave, size) = (r.Chance, r.Canvas(), r.Size);
        // The root softens the effect of size: a biter of size 4 sounds at half the pitch, not a
        // quarter.
        var pitch = r.Pitch * c.Near(0.1f) / MathF.Sqrt(size);
        // The moment the teeth meet. The rush of water swells until then, and knock, thump, cracks
        // and wet noise are all timed from it, so moving it moves the bite as a whole.
        const float snap = 0.028f;
        wave.Hiss(c, 0.3f, new Envelope(snap, 0.02f), 700 * pitch, 2400 * pitch, 0, snap + 0.03f, narrow: 1);
        wave.Ring(c, 0.8f, 620 * pitch, 0.012f, Timbre.Wood, snap, 0.0009f, 0.1f);
        wave.Ring(c, 0.5f, 1500 * pitch, 0.008f, Timbre.Stone, snap + 0.004f, 0.0005f, 0.12f);
        wave.Chirp(0.75f, new Envelope(0.002f, 0.045f), 210 * pitch, 70 * pitch, snap, 0.25f, edge: 1.2f);
        // A larger mouth breaks more: size 1 gives 8 cracks, size 2 gives 11.
        Cracks(wave, c, (int)(5 + 3 * size), snap + 0.01f, snap + 0.13f, 900 * pitch, 0.45f);
        Wet(wave, c, snap + 0.03f, 0.14f, 420 * pitch, 0.4f);
        Drops(wave, c, 7, snap + 0.05f, r.Seconds * 0.85f, 500 * pitch, 2200 * pitch, 0.18f);
        return wave;
    }

    /// <summary>Bones or shells break in a row of sharp cracks.</summary>
    private static Wave Crunch(SoundRecipe r)
    {
        var (c, wave, size) = (r.Chance, r.Canvas(), r.Size);
        var pitch = r.Pitch / MathF.Sqrt(size);
        wave.Chirp(0.5f, new Envelope(0.002f, 0.04f), 170 * pitch, 80 * pitch, 0, 0.2f, edge: 1);
        // The table may set the number; with 0 only the thump and the wet noise remain.
        Cracks(wave, c, (int)r.Get("cracks", 12), 0, r.Seconds * 0.7f, 1100 * pitch, 0.8f);
        Wet(wave, c, 0.03f, r.Seconds * 0.6f, 500 * pitch, r.Get("wet", 0.25f));
        return wave;
    }

    /// <summary>Something soft and wet is pressed together.</summary>
    private static Wave Squelch(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var pitch = r.Pitch / MathF.Sqrt(r.Size);
        wave.Chirp(0.5f, new Envelope(0.006f, 0.06f), 240 * pitch, 90 * pitch, 0, 0.3f, edge: 1.3f);
        Wet(wave, c, 0, r.Seconds * 0.5f, 480 * pitch, 1);
        // Starts at 28 percent, while the first layer still runs until 50, so the two merge into
        // one movement that shifts to a higher pitch.
        Wet(wave, c, r.Seconds * 0.28f, r.Seconds * 0.5f, 760 * pitch, 0.7f);
        Drops(wave, c, 12, 0.02f, r.Seconds * 0.8f, 300 * pitch, 1400 * pitch, 0.3f);
        return wave;
    }

    /// <summary>Several quick bites with a closed mouth.</summary>
    private static Wave Chew(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var times = (int)r.Get("times", 3);
        for (var i = 0; i < times; i++)
        {
            // Three bites in 0.6 s start at 0, 0.18 and 0.36, each up to 0.02 s late so that the
            // chewing is not mechanical.
            var at = r.Seconds * 0.9f * i / times + c.Between(0, 0.02f);
            var pitch = r.Pitch * c.Near(0.14f);
            wave.Ring(c, 0.5f, 540 * pitch, 0.012f, Timbre.Wood, at, 0.0012f, 0.1f);
            Cracks(wave, c, 4, at, at + 0.05f, 800 * pitch, 0.5f);
            Wet(wave, c, at + 0.02f, 0.09f, 460 * pitch, 0.5f);
        }
        return wave;
    }

    /// <summary>A jelly wobbles apart, with a sting in it.</summary>
    private static Wave Jelly(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // The base of the wobble, the wet noise and the drops alike, so a large jelly is deeper in
        // all three; the sparks of the sting keep their own pitch.
        var hertz = 260 * r.Pitch / r.Size;
        wave.Chirp(0.8f, new Envelope(0.004f, r.Seconds * 0.25f), hertz * 1.7f, hertz, edge: 0.9f, wobble: 0.16f, wobbleHertz: 17);
        Wet(wave, c, 0, r.Seconds * 0.6f, hertz * 2, 0.6f);
        Sparks(wave, c, 14, 0.02f, r.Seconds * 0.6f, 0.12f);
        Drops(wave, c, 8, 0.05f, r.Seconds * 0.8f, hertz * 1.5f, hertz * 5, 0.2f);
        return wave;
    }

    /// <summary>
    /// Scatters sharp cracks between two times, crowded towards the first and weaker towards the
    /// last. A count of 0 adds nothing.
    /// </summary>
    private static void Cracks(Wave wave, Chance c, int count, float from, float to, float hertz, float gain)
    {
        for (var i = 0; i < count; i++)
        {
            // The power pulls values towards 0: a draw of 0.5 becomes about 0.38, so more cracks
            // fall early. The same value weakens late ones, down to 45 percent at the end.
            var part = MathF.Pow(c.Value, 1.4f);
            var at = from + (to - from) * part;
            // Using the draw as an exponent varies the pitch by ratio, so up and down weigh the
            // same: a draw of 0.5 gives a factor of about 1.46, and -0.5 its inverse.
            var pitch = hertz * MathF.Pow(2, c.White * 1.1f);
            var loud = gain * c.Between(0.35f, 1) * (1 - part * 0.55f);
            wave.Ring(c, loud * 0.7f, pitch, c.Between(0.004f, 0.011f), Timbre.Stone, at, 0.0004f, 0.15f);
            wave.Hiss(c, loud, new Envelope(0.0006f, c.Between(0.003f, 0.011f)), pitch * 2.4f, pitch * 1.4f, at, 0.05f, narrow: 1.1f);
        }
    }

    /// <summary>
    /// Lays a chain of narrow, gliding hisses that sound like one moist movement fading away.
    /// </summary>
    private static void Wet(Wave wave, Chance c, float at, float seconds, float hertz, float gain)
    {
        // One grain for each full 0.035 s, so 0.09 s gives 2. At least one remains, so that a very
        // short span is still heard.
        var steps = Math.Max(1, (int)(seconds / 0.035f));
        for (var i = 0; i < steps; i++)
        {
            var pitch = hertz * c.Between(0.7f, 1.9f);
            // Grains last 0.09 s but start less than 0.07 s apart when there are several, so they
            // overlap without gaps. The last one can run on past the given span.
            wave.Hiss(c, gain * c.Between(0.4f, 1) * (1 - 0.6f * i / steps), new Envelope(0.008f, 0.018f), pitch,
                pitch * c.Between(0.6f, 2.2f),
                at + seconds * i / steps, 0.09f, narrow: 4);
        }
    }

    /// <summary>
    /// Strews tiny clicks evenly over the span in no order of time, and unlike Cracks without
    /// weakening the later ones.
    /// </summary>
    private static void Sparks(Wave wave, Chance c, int count, float from, float to, float gain)
    {
        for (var i = 0; i < count; i++)
        {
            wave.Hiss(c, gain * c.Between(0.3f, 1), new Envelope(0.0003f, c.Between(0.001f, 0.006f)), c.Between(3000, 9000),
                c.Between(2500, 6000),
                c.Between(from, to), 0.03f, narrow: 1.5f);
        }
    }
}
