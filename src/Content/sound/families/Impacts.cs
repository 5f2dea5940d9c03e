/*
 * Paints sounds of things being struck, broken, swung and stepped on. A recipe reaches these
 * methods through Make, which looks up the delegate that Find stored under the method's name, so
 * renaming a method here renames the family that recipes must ask for. A painter takes the canvas
 * and the Chance from its recipe, lays short layers over each other on that one wave, and returns
 * it, some after a hall or echo. Rubble returns nothing and takes other parameters, so Find passes
 * it over and it stays a helper for Rocks and Smash.
 */
using SharkTide.Engine.Synthesis;

namespace SharkTide.Content.sound.families;

public static partial class Families
{
    /// <summary>A hull, a cage, a mine case is struck.</summary>
    private static Wave Metal(SoundRecipe r)
    {
        var (c, wave, size) = (r.Chance, r.Canvas(), r.Size);
        // Size divides the pitch: at pitch 1 a thing of size 2 rings at 155 instead of 310.
        var hertz = 310 * r.Pitch / size;
        // The ring lengthens only with the root of the size, so size 4 doubles 0.18 to 0.36 while
        // the pitch falls to a quarter.
        var decay = r.Get("ring", 0.18f) * MathF.Sqrt(size);
        wave.Chirp(0.55f, new Envelope(0.002f, 0.05f * size), 160 / size, 60 / size, 0, 0.4f, edge: 1);
        wave.Ring(c, 0.5f, hertz, decay, Timbre.Sheet, 0, 0.0008f, 0.03f);
        // A factor of 1.37 is no whole multiple, so this ring (about 425 against 310) does not
        // melt into the first as an overtone would. It also comes 6 ms later and dies sooner.
        wave.Ring(c, 0.25f, hertz * 1.37f, decay * 0.6f, Timbre.Sheet, 0.006f, 0.0005f, 0.05f);
        wave.Hiss(c, 0.35f, new Envelope(0.001f, 0.014f), 3200, 1600, 0, 0.1f, narrow: 0.8f);
        return wave.Hall(0.12f, 0.8f);
    }

    /// <summary>Stones knock against each other and crumble.</summary>
    private static Wave Rocks(SoundRecipe r)
    {
        var (c, wave, size) = (r.Chance, r.Canvas(), r.Size);
        var pitch = r.Pitch / size;
        wave.Chirp(0.8f, new Envelope(0.003f, 0.07f * size), 130 * pitch, 48 * pitch, 0, 0.5f, edge: 1.4f);
        wave.Hiss(c, 0.6f, new Envelope(0.002f, 0.06f * size), 700 * pitch, 250 * pitch, 0, 0.5f, narrow: 0.7f);
        // The cast cuts the fraction off: size 1 gives 20 stones, size 0.55 gives 15. Ending at
        // 0.8 of the length leaves the last stones room to ring.
        Rubble(wave, c, (int)(10 + 10 * size), r.Seconds * 0.8f, 500 * pitch, 0.6f);
        return wave;
    }

    /// <summary>
    /// Scatters count small stone rings between the start and until, dense at first and then
    /// thinning out. It draws from the caller's Chance, so another count also changes the draws of
    /// whatever the caller paints afterwards.
    /// </summary>
    private static void Rubble(Wave wave, Chance c, int count, float until, float hertz, float gain)
    {
        for (var i = 0; i < count; i++)
        {
            // Squaring crowds the stones towards the start: a draw of 0.5 lands at 0.25 of the
            // time, and only draws above 0.71 reach the second half.
            var part = c.Value * c.Value;
            // Later stones are quieter, down to 0.3 of their gain at part 1. The pitch is spread
            // in octaves, so a White of 1 gives about 2.46 times hertz and -1 about 0.41 times.
            wave.Ring(c, gain * c.Between(0.2f, 0.9f) * (1 - part * 0.7f), hertz * MathF.Pow(2, c.White * 1.3f),
                c.Between(0.008f, 0.03f), Timbre.Stone,
                part * until, 0.001f, 0.1f);
        }
    }

    /// <summary>Planks, crates and oars.</summary>
    private static Wave Wood(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var hertz = 240 * r.Pitch / r.Size;
        var knocks = (int)r.Get("knocks", 1);
        for (var i = 0; i < knocks; i++)
        {
            // Knocks share three quarters of the length: 3 knocks in 2 seconds fall near 0, 0.5
            // and 1. The first gets no jitter, because a negative one would put it before the
            // start of the wave.
            var at = r.Seconds * 0.75f * i / knocks + (i == 0 ? 0 : c.Between(-0.02f, 0.02f));
            var loud = i == 0 ? 1 : c.Between(0.4f, 1);
            wave.Ring(c, 0.9f * loud, hertz * c.Near(0.08f), 0.045f, Timbre.Wood, at, 0.0012f, 0.06f);
            wave.Hiss(c, 0.3f * loud, new Envelope(0.001f, 0.012f), 1800, 800, at, 0.08f, narrow: 0.8f);
            wave.Chirp(0.5f * loud, new Envelope(0.002f, 0.03f), hertz * 0.7f, hertz * 0.4f, at, 0.15f, edge: 0.8f);
        }
        return wave;
    }

    /// <summary>A large thing comes apart: blow, tearing sheets, pieces that fall.</summary>
    private static Wave Smash(SoundRecipe r)
    {
        var (c, wave, size) = (r.Chance, r.Canvas(), r.Size);
        // A share between two materials: 0.7 gives the sheet rings 0.7 of a piece's loudness and
        // the wood rings the other 0.3, so the sum stays the same.
        var metal = r.Get("metal", 0.7f);
        wave.Chirp(0.9f, new Envelope(0.002f, 0.1f * size), 150 / size, 40 / size, 0, 0.8f, edge: 1.6f);
        wave.Hiss(c, 0.9f, new Envelope(0.001f, 0.05f), 3000, 700, 0, 0.4f, narrow: 0.6f);
        wave.Hiss(c, 0.5f, new Envelope(0.02f, 0.2f * size), 1500, 350, 0, narrow: 0.6f);
        for (var i = 0; i < 7; i++)
        {
            // Piece 0 belongs to the blow itself, at time 0 and louder than the others can get.
            // The other six are squared draws, so they gather early within the first 0.6 of the
            // length.
            var at = i == 0 ? 0 : c.Value * c.Value * r.Seconds * 0.6f;
            var loud = i == 0 ? 0.6f : c.Between(0.12f, 0.4f);
            wave.Ring(c, loud * metal, c.Between(260, 900) * r.Pitch / size, 0.11f, Timbre.Sheet, at, 0.0007f, 0.05f);
            wave.Ring(c, loud * (1 - metal), c.Between(160, 500) * r.Pitch / size, 0.05f, Timbre.Wood, at, 0.001f, 0.08f);
        }
        Rubble(wave, c, (int)(8 + 6 * size), r.Seconds * 0.8f, 700 / size, 0.3f);
        return wave.Hall(0.1f);
    }

    /// <summary>A dull hit on something soft.</summary>
    private static Wave Thump(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var hertz = 190 * r.Pitch / r.Size;
        // The pitch drops to about a third, 190 to 66.5 at size 1, and a larger body is both lower
        // and slower to fade.
        wave.Chirp(1, new Envelope(0.002f, 0.055f * r.Size), hertz, hertz * 0.35f, 0, 0.5f, edge: 1.1f, bend: 0.4f);
        wave.Hiss(c, 0.5f, new Envelope(0.001f, 0.016f), 1400 * r.Pitch, 500 * r.Pitch, 0, 0.12f, narrow: 0.8f);
        Wet(wave, c, 0.01f, 0.09f, 420 * r.Pitch, r.Get("wet", 0));
        return wave;
    }

    /// <summary>A blade or a tail cuts through.</summary>
    private static Wave Swing(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var pitch = r.Pitch / MathF.Sqrt(r.Size);
        // Both layers of air share this swell, so they peak together at 0.3 of the length. The
        // metal ring at 0.22 comes just before that peak and the hit at 0.32 just after it; move
        // them along if the swell moves.
        var swell = new Envelope(r.Seconds * 0.3f, r.Seconds * 0.13f);
        wave.Hiss(c, 1, swell, 480 * pitch, 2100 * pitch, narrow: 2.2f, bend: 0.6f);
        wave.Hiss(c, 0.4f, swell, 1400 * pitch, 5200 * pitch, narrow: 1.4f, bend: 0.6f);
        var metal = r.Get("metal", 0);
        if (metal > 0) wave.Ring(c, 0.35f * metal, 2300 * r.Pitch, 0.22f, Timbre.Bar, r.Seconds * 0.22f, 0.0004f, 0.02f);
        var hit = r.Get("hit", 0);
        if (hit > 0) wave.Chirp(hit, new Envelope(0.002f, 0.06f), 200 * pitch, 60 * pitch, r.Seconds * 0.32f, 0.3f, edge: 1.3f);
        return wave;
    }

    /// <summary>A tail lashes: the tip cracks.</summary>
    private static Wave Whip(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // The moment of the crack. The rush of air rises for exactly this long, and the two sharp
        // layers start there, so one change moves them together.
        const float crack = 0.1f;
        wave.Hiss(c, 0.5f, new Envelope(crack, 0.01f), 500 * r.Pitch, 4200 * r.Pitch, 0, crack + 0.03f, narrow: 2, bend: 2);
        wave.Hiss(c, 1.5f, new Envelope(0.0004f, 0.012f), 3800 * r.Pitch, 1500 * r.Pitch, crack, 0.12f, narrow: 0.6f);
        wave.Chirp(0.7f, new Envelope(0.0006f, 0.012f), 1900 * r.Pitch, 260 * r.Pitch, crack, 0.08f, edge: 2.5f);
        return wave.Echo(0.11f, 0.28f, 2600);
    }

    /// <summary>Two claws meet.</summary>
    private static Wave Claw(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var hertz = 700 * r.Pitch / r.Size;
        for (var i = 0; i < (int)r.Get("times", 2); i++)
        {
            // The first claw waits 0.02 so that its swish, which starts 0.02 earlier and rises for
            // as long, begins at 0 and not before it. At size 1 the claws meet at 0.02 and 0.13,
            // at size 4 at 0.02 and 0.24.
            var at = 0.02f + i * 0.11f * MathF.Sqrt(r.Size);
            wave.Hiss(c, 0.3f, new Envelope(0.02f, 0.008f), 900, 2600, at - 0.02f, 0.05f, narrow: 1.4f);
            wave.Ring(c, 1, hertz * c.Near(0.05f), 0.02f, Timbre.Wood, at, 0.0006f, 0.05f);
            wave.Ring(c, 0.6f, hertz * 2.1f, 0.012f, Timbre.Stone, at + 0.003f, 0.0004f, 0.1f);
        }
        Cracks(wave, c, 4, 0.03f, 0.12f, hertz * 1.4f, 0.25f);
        return wave;
    }

    /// <summary>Many hard feet on stone, in a rhythm that closes with the loop.</summary>
    private static Wave Legs(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // A whole number of steps makes the gap from the last step to the next pass equal to the
        // others: 2.1 seconds at rate 6 is 12.6, so 13 steps.
        var steps = Math.Max(4, (int)MathF.Round(r.Seconds * r.Get("rate", 6)));
        for (var i = 0; i < steps; i++)
        {
            // Odd steps come 12 ms late, which makes the gait uneven without moving the first step
            // off the seam.
            var at = r.Seconds * i / steps + (i % 2 == 0 ? 0 : 0.012f);
            var loud = i % 4 == 0 ? 1 : c.Between(0.45f, 0.75f);
            wave.Ring(c, loud, 420 * r.Pitch / r.Size * c.Near(0.12f), 0.022f, Timbre.Stone, at, 0.001f, 0.08f);
            wave.Hiss(c, 0.25f * loud, new Envelope(0.002f, 0.02f), 1500, 700, at, 0.1f, narrow: 0.8f);
            wave.Chirp(0.4f * loud, new Envelope(0.002f, 0.035f), 150 / r.Size, 60 / r.Size, at, 0.2f, edge: 1);
        }
        // What still rings past r.Seconds is folded back only for a recipe that loops; a single
        // run keeps its tail.
        return r.Loops ? wave.WrapTail(r.Seconds) : wave;
    }
}
