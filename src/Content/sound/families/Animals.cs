/*
 * Synthesizes voices of birds, beasts and monsters. Each family method takes the recipe's chance
 * and an empty canvas, mixes calls into that wave at times in seconds, and returns it, often
 * through Hall; SoundRecipe.Make then filters, levels and fades it. The random numbers come from
 * one repeatable sequence per sound, so adding, dropping or moving a draw changes those that
 * follow, and with them the sound. Bird builds on Gull, while Cracks and Wet are shared with the
 * other families of this class.
 */
using SharkTide.Engine.Synthesis;

namespace SharkTide.Content.sound.families;

public static partial class Families
{
    /// <summary>A sea bird squawks, and feathers fly when it is eaten.</summary>
    private static Wave Bird(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var calls = (int)r.Get("calls", 2);
        // Spreads the starts over the first 70 percent and takes a fifth of the first gain off
        // each further call. Two calls in one second start at 0 and 0.35 with gains 0.8 and 0.64;
        // a sixth would have gain 0.
        for (var i = 0; i < calls; i++) Gull(wave, c, r.Seconds * 0.7f * i / calls, 0.8f * (1 - 0.2f * i), r.Pitch * c.Near(0.07f));
        if (r.Get("eaten", 0) > 0)
        {
            Cracks(wave, c, 9, 0, 0.16f, 1000, 0.5f);
            // Six overlapping puffs start 0.055 s apart, from 0.08 to 0.355 s. These times are
            // fixed, so a recipe with "eaten" needs enough seconds to hold them.
            for (var i = 0; i < 6; i++) wave.Hiss(c, 0.35f, new Envelope(0.012f, 0.02f), 1300, 700, 0.08f + i * 0.055f, 0.09f, narrow: 0.9f);
        }
        return wave.Hall(0.1f);
    }

    /// <summary>
    /// Adds one squawk that rises quickly and sinks again. It takes 0.2 s whatever the recipe's
    /// length, so the caller decides only where it starts. The random factor here comes on top of
    /// the one already in pitch.
    /// </summary>
    private static void Gull(Wave wave, Chance c, float at, float gain, float pitch)
    {
        var hertz = 980 * pitch * c.Near(0.04f);
        var beak = new Throat { Size = 0.42f, Rough = 0.5f, Breath = 0.2f, Vibrato = 0.01f, Ringing = 5 };
        wave.Speak(c, beak, gain, new Course((0, hertz * 0.75f), (0.05f, hertz * 1.25f), (0.2f, hertz * 0.85f)),
            new Course((0, 0), (0.02f, 1), (0.12f, 0.7f), (0.2f, 0)), [Vowel.I, Vowel.A, Vowel.A], at, 0.2f);
    }

    /// <summary>Small birds at dawn.</summary>
    private static Wave Songbirds(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // The 0.4 s kept free at the end hold a whole phrase: four notes take 3 * 0.07 + 0.08 =
        // 0.29 s. A sound of 0.4 s or less therefore gets no phrase. The next phrase may begin
        // before the last is over, as if several birds sang.
        for (var at = 0f; at < r.Seconds - 0.4f; at += c.Between(0.12f, 0.35f))
        {
            // Drawn once per phrase, so that its notes repeat one motif; the cast cuts the
            // fraction off the number of notes.
            var (hertz, times, loud) = (c.Between(2300, 4600), (int)c.Between(1, 5), c.Between(0.15f, 0.5f));
            // Below 1 the notes of the phrase slide down, above 1 they slide up.
            var bend = c.Between(0.75f, 1.4f);
            for (var i = 0; i < times; i++)
            {
                wave.Chirp(loud, new Envelope(0.008f, 0.022f), hertz, hertz * bend, at + i * 0.07f, 0.08f, edge: 0.35f,
                    wobble: 0.03f, wobbleHertz: 40);
            }
        }
        return wave.Hall(0.25f, 1.6f);
    }

    /// <summary>
    /// Gives one long hoot, two short ones and a last long one, all at the same base pitch.
    /// </summary>
    private static Wave Owl(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // The starts are laid out for a sound of 1.7 s and stretched to the recipe's seconds
        // below, but the lengths stay as written. At 0.85 s the second hoot starts at 0.275,
        // before the first ends at 0.3.
        ReadOnlySpan<(float at, float length)> calls = [(0, 0.3f), (0.55f, 0.14f), (0.75f, 0.14f), (0.95f, 0.5f)];
        foreach (var (at, length) in calls)
        {
            var hertz = 395 * r.Pitch;
            wave.Speak(c, new Throat { Size = 0.9f, Breath = 0.35f, Rough = 0.05f, Vibrato = 0.015f, VibratoHertz = 7 }, 1,
                new Course((0, hertz * 0.94f), (length * 0.3f, hertz), (length, hertz * 0.9f)),
                new Course((0, 0), (length * 0.3f, 1), (length, 0)), [Vowel.U, Vowel.U],
                at * r.Seconds / 1.7f, length);
        }
        return wave.Hall(0.35f, 1.7f);
    }

    /// <summary>Seals bark, pups whine.</summary>
    private static Wave Seal(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var barks = (int)r.Get("barks", 2);
        for (var i = 0; i < barks; i++)
        {
            // Each bark lasts 0.8 of the time divided by the barks, while starts lie 0.95 of it
            // apart, which leaves a short rest. Two barks in one second last 0.4 s and start at 0
            // and 0.475.
            var length = r.Seconds * 0.8f / barks;
            // A larger animal gets both a lower pitch here and a larger throat below: size 2
            // halves the pitch.
            var hertz = 260 * r.Pitch / r.Size * c.Near(0.05f);
            wave.Speak(c, new Throat { Size = 0.95f * r.Size, Rough = 0.6f, Growl = 0.5f, Breath = 0.3f, Ringing = 4 }, 1,
                new Course((0, hertz * 0.8f), (length * 0.3f, hertz * 1.2f), (length, hertz * 0.85f)),
                new Course((0, 0), (length * 0.15f, 1), (length * 0.6f, 0.8f), (length, 0)), [Vowel.O, Vowel.A, Vowel.O],
                r.Seconds * 0.95f * i / barks, length);
        }
        return wave.Hall(0.12f);
    }

    /// <summary>A penguin trumpets.</summary>
    private static Wave Penguin(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var calls = (int)r.Get("calls", 3);
        for (var i = 0; i < calls; i++)
        {
            // Three calls in 1.2 s last 0.34 s each and start at 0, 0.38 and 0.76. The level rises
            // within a fixed 0.02 s, so the attack stays sharp however long the call is.
            var length = r.Seconds * 0.85f / calls;
            var hertz = 340 * r.Pitch * c.Near(0.08f);
            wave.Speak(c, new Throat { Size = 0.55f, Rough = 0.5f, Growl = 0.75f, Breath = 0.15f, Ringing = 5 }, 1,
                new Course((0, hertz * 0.9f), (length * 0.5f, hertz * 1.15f), (length, hertz)),
                new Course((0, 0), (0.02f, 1), (length * 0.75f, 0.8f), (length, 0)),
                [Vowel.E, Vowel.A, Vowel.E], r.Seconds * 0.95f * i / calls, length);
        }
        return wave;
    }

    /// <summary>
    /// Calls climb in pitch and alternate between two pairs of vowels.
    /// </summary>
    private static Wave Monkey(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var calls = (int)r.Get("calls", 5);
        for (var i = 0; i < calls; i++)
        {
            var length = r.Seconds * 0.7f / calls;
            // Each call starts from a base 90 Hz higher: before the random factor, five calls at
            // pitch 1 use 380, 470, 560, 650 and 740.
            var hertz = (380 + 90 * i) * r.Pitch * c.Near(0.08f);
            wave.Speak(c, new Throat { Size = 0.6f, Rough = 0.35f, Breath = 0.25f }, 1,
                new Course((0, hertz * 0.8f), (length * 0.4f, hertz * 1.5f), (length, hertz)),
                new Course((0, 0), (0.015f, 1), (length, 0)), i % 2 == 0 ? [Vowel.U, Vowel.O] : [Vowel.A, Vowel.A],
                r.Seconds * 0.95f * i / calls, length);
        }
        return wave;
    }

    /// <summary>
    /// Gobbles in a fast row of equal calls that sink in pitch.
    /// </summary>
    private static Wave Turkey(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // The length sets the number of calls, so the speed stays the same. One second gives 13
        // calls about 0.072 s apart, each 0.052 s long; below a thirteenth of a second there are
        // none.
        var calls = (int)(r.Seconds * 13);
        for (var i = 0; i < calls; i++)
        {
            var hertz = (620 - 260f * i / calls) * r.Pitch * c.Near(0.05f);
            wave.Speak(c, new Throat { Size = 0.6f, Rough = 0.3f, Breath = 0.1f }, 1,
                new Course((0, hertz * 1.3f), (0.05f, hertz * 0.8f)),
                new Course((0, 0), (0.008f, 1), (0.05f, 0)), [Vowel.O, Vowel.U], r.Seconds * 0.93f * i / calls, 0.052f);
        }
        return wave;
    }

    /// <summary>A whale sings through half the sea.</summary>
    private static Wave Whale(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var hertz = 120 * r.Pitch * c.Near(0.1f);
        var length = r.Seconds * 0.9f;
        // The highest point falls at 30 to 60 percent of the song, which keeps it ahead of the
        // fixed point at 80 percent, so the times in the glide stay in order.
        var turn = c.Between(0.3f, 0.6f);
        var glide = new Course((0, hertz * 0.8f), (length * turn, hertz * c.Between(1.4f, 2)), (length * 0.8f, hertz * 1.1f), (length, hertz * 0.7f));
        var level = new Course((0, 0), (length * 0.2f, 1), (length * 0.75f, 0.8f), (length, 0));
        wave.Speak(c,
            new Throat
            {
                Size = 1.9f, Rough = 0.1f, Growl = 0.15f, Breath = 0.05f, Vibrato = 0.02f, VibratoHertz = 4,
                Ringing = 10
            },
            1, glide, level,
            [Vowel.U, Vowel.O, Vowel.A, Vowel.U], 0, length);
        // A quieter second voice reuses the glide and the level, so both move as one animal. The
        // factor lies just beside 3, so the voice is not an exact multiple of the first.
        wave.Speak(c, new Throat { Size = 1.3f, Rough = 0.1f, Breath = 0.05f, Ringing = 12 }, 0.35f, Scaled(glide, 2.99f, length),
            level, [Vowel.U, Vowel.I, Vowel.U], 0, length);
        return wave.Hall(0.6f, 2.2f);
    }

    /// <summary>
    /// Jumps up, holds the note with a slight sag and drops at the end: at pitch 1 from 198 Hz to
    /// 429, then 403 and 389, and down to 231.
    /// </summary>
    private static Wave Howl(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var (length, hertz) = (r.Seconds * 0.88f, 330 * r.Pitch);
        wave.Speak(c,
            new Throat { Size = 1.15f, Rough = 0.12f, Growl = 0.15f, Breath = 0.12f, Vibrato = 0.012f, VibratoHertz = 5 }, 1,
            new Course((0, hertz * 0.6f), (length * 0.2f, hertz * 1.3f), (length * 0.3f, hertz * 1.22f),
                (length * 0.75f, hertz * 1.18f), (length, hertz * 0.7f)),
            new Course((0, 0), (length * 0.15f, 0.8f), (length * 0.5f, 1), (length, 0)), [Vowel.U, Vowel.O, Vowel.O, Vowel.U], 0,
            length);
        return wave.Hall(0.4f, 2);
    }

    /// <summary>A creature of the deep or of a laboratory complains.</summary>
    private static Wave Monster(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var (length, hertz) = (r.Seconds * 0.92f, 150 * r.Pitch / r.Size);
        // The throat grows only with the root of the size, while the pitch falls with the size
        // itself: size 4 gives a quarter of the pitch but twice the throat.
        var throat = new Throat
        {
            Size = 1.1f * MathF.Sqrt(r.Size), Rough = 0.7f, Growl = 0.6f, Breath = 0.4f, Vibrato = 0.05f,
            VibratoHertz = 11, Ringing = 6
        };
        // Three of the four vowels are drawn, so variants with other names complain differently;
        // the closing one is fixed.
        wave.Speak(c, throat, 1, new Course((0, hertz), (length * 0.3f, hertz * c.Between(1.3f, 2)), (length * 0.6f, hertz * 0.9f), (length, hertz * 0.5f)),
            new Course((0, 0), (0.04f, 1), (length * 0.6f, 0.8f), (length, 0)),
            [c.Pick<Vowel>(all), c.Pick<Vowel>(all), c.Pick<Vowel>(all), Vowel.U], 0, length);
        Wet(wave, c, 0, r.Seconds * 0.5f, 500 / r.Size, 0.25f);
        // Drive comes first, so it works on the voice and the wet noise together but not on what
        // Hall adds.
        return wave.Drive(1.8f).Hall(0.16f);
    }
}
