/*
 * Builds voice-like sounds from a SoundRecipe. The sound methods share one pattern: take the
 * recipe's canvas and random source, derive pitch and timing from its values, then add layers to
 * the canvas and return it. Voices come from Speak with a Throat, a pitch Course, a loudness
 * Course and a row of vowels, while Hiss adds air, consonants and claps. Times are mostly
 * fractions of r.Seconds, so a longer recipe stretches the sound or adds syllables to it. Scuba
 * has no voice and borrows Drops, which also serves the water sounds of this partial class.
 */
using SharkTide.Engine.Synthesis;

namespace SharkTide.Content.sound.families;

public static partial class Families
{
    /// <summary>
    /// Chatter takes the first vowel of a syllable from all and the second from bright, so no
    /// syllable closes on U.
    /// </summary>
    private static readonly Vowel[] bright = [Vowel.A, Vowel.E, Vowel.I, Vowel.O],
        all = [Vowel.A, Vowel.E, Vowel.I, Vowel.O, Vowel.U];

    /// <summary>Large jaws open and the sea shakes.</summary>
    private static Wave Roar(SoundRecipe r)
    {
        var (c, wave, size) = (r.Chance, r.Canvas(), r.Size);
        // Pitch falls in proportion to size: with Pitch 1, size 1 gives 88 hertz and size 2 gives
        // 44.
        var hertz = 88 * r.Pitch / size;
        var length = r.Seconds;
        // Points are pairs of time and value. From 88 hertz the voice starts near 70, peaks near
        // 119 at a fifth of the length and sinks to about 48.
        var glide = new Course((0, hertz * 0.8f), (length * 0.2f, hertz * 1.35f), (length * 0.55f, hertz * 1.1f), (length, hertz * 0.55f));
        // Loudness reaches zero at 97 percent of the length, so the voices are silent before the
        // canvas ends.
        var level = new Course((0, 0), (length * 0.1f, 1), (length * 0.5f, 0.9f), (length * 0.97f, 0));
        Vowel[] mouth = [Vowel.O, Vowel.A, Vowel.A, Vowel.O, Vowel.U];
        // The throat grows only with the root of size: at size 4 the pitch is a quarter but the
        // throat just twice as large.
        wave.Speak(c, new Throat { Size = 1.45f * MathF.Sqrt(size), Rough = 0.85f, Growl = 0.7f, Breath = 0.5f, Ringing = 4 },
            0.9f, glide, level, mouth);
        // A second, smaller and breathier throat follows the same curve about half as high again,
        // with the same loudness and vowels, so both are heard as one animal.
        wave.Speak(c, new Throat { Size = 1.05f * MathF.Sqrt(size), Rough = 1, Growl = 0.4f, Breath = 0.9f, Ringing = 3 }, 0.5f,
            Scaled(glide, 1.51f, length), level, mouth);
        wave.Hiss(c, 0.35f, new Envelope(length * 0.12f, length * 0.3f), 900 / size, 380 / size, narrow: 0.8f);
        wave.Chirp(0.5f, new Envelope(length * 0.1f, length * 0.3f), 60, 38, edge: 1.5f);
        return wave.Drive(2.2f).Hall(0.2f, 1.4f);
    }

    /// <summary>Ho ho ho, he he he, or worse.</summary>
    private static Wave Laugh(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var throat = new Throat { Size = r.Size, Rough = r.Get("rough", 0.2f), Growl = r.Get("growl", 0), Breath = 0.2f };
        var hertz = 150 * r.Pitch;
        // Cut to a whole number. With zero the loop is skipped, so the divisions by times inside
        // it are not reached.
        var times = (int)r.Get("times", 5);
        Vowel[] mouth = r.Text("says", "ha") switch
        {
            "ho" => [Vowel.O, Vowel.U],
            "he" => [Vowel.E, Vowel.I],
            _ => [Vowel.A, Vowel.A]
        };
        for (var i = 0; i < times; i++)
        {
            // Starts lie 0.93 / times of the whole apart and a syllable lasts 0.72 / times, which
            // leaves a gap. One second with 5 syllables gives starts every 0.186 s and lengths of
            // 0.144 s; the last ends near 0.9 s.
            var at = r.Seconds * 0.93f * i / times;
            var length = r.Seconds / times * 0.72f;
            // The laugh sinks as it goes on: with 5 syllables the factor runs from 1.18 down to
            // 0.94, before the small random change.
            var pitch = hertz * (1.18f - 0.3f * i / times) * c.Near(0.05f);
            // The breath of the h comes first; the vowel follows 15 ms later.
            wave.Hiss(c, 0.16f, new Envelope(0.012f, 0.02f), 1700 / r.Size, 1200 / r.Size, at, 0.08f);
            wave.Speak(c, throat, 0.9f * (1 - 0.35f * i / times), new Course((0, pitch * 1.15f), (length, pitch * 0.82f)),
                new Course((0, 0), (0.025f, 1), (length * 0.5f, 0.7f), (length, 0)), mouth, at + 0.015f, length);
        }
        return wave.Hall(0.14f);
    }

    /// <summary>Beach talk without words: questions and delight, or grumbling.</summary>
    private static Wave Chatter(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var glad = r.Get("glad", 1) > 0;
        var throat = new Throat { Size = r.Size, Rough = glad ? 0.08f : 0.25f, Breath = 0.12f };
        var hertz = 135 * r.Pitch;
        var at = 0f;
        // New syllables begin only in the first 80 percent, which leaves room for the last one to
        // finish. Each pass moves on by a syllable and a pause, at least about 0.1 s, so the loop
        // ends.
        while (at < r.Seconds * 0.8f)
        {
            var length = c.Between(0.1f, 0.2f);
            var part = at / r.Seconds;
            // The whole phrase climbs when glad and falls otherwise, and the syllable below bends
            // the same way: up by 16 percent or down by 14.
            var pitch = hertz * (glad ? 1.1f + 0.45f * part : 1.2f - 0.35f * part) * c.Near(0.1f);
            // Only a draw below 0.6 gives the syllable a consonant, a tick of noise just ahead of
            // the vowel. This also changes how many draws are used up, so later syllables shift
            // with it.
            if (c.Value < 0.6f) wave.Hiss(c, 0.09f, new Envelope(0.006f, 0.014f), c.Between(1800, 4600), c.Between(1500, 3600), at, 0.05f, narrow: 2);
            wave.Speak(c, throat, 0.8f, new Course((0, pitch), (length, pitch * (glad ? 1.16f : 0.86f))),
                new Course((0, 0), (0.02f, 1), (length * 0.6f, 0.8f), (length, 0)), [c.Pick<Vowel>(all), c.Pick<Vowel>(bright)],
                at + 0.01f, length);
            at += length + c.Between(0.005f, 0.05f);
        }
        return wave;
    }

    /// <summary>One shout: yeehaw, woop, why, aah.</summary>
    private static Wave Shout(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // The random factor is drawn once, so it moves the whole shout and leaves the shape of its
        // curve alone.
        var (length, hertz) = (r.Seconds * 0.94f, 170 * r.Pitch * c.Near(0.06f));
        var throat = new Throat
        {
            Size = r.Size, Rough = r.Get("rough", 0.15f), Growl = r.Get("growl", 0), Breath = 0.15f,
            Vibrato = 0.02f
        };
        // Vowels and pitch curve are chosen together because they belong to one word. The first
        // arm spells out its array type: the bare lists in the other arms have no type of their
        // own and take it from there. Any unknown word falls to the last arm, which is also the
        // default "woop".
        var (mouth, glide) = r.Text("says", "woop") switch
        {
            "yeehaw" =>
                (new[] { Vowel.I, Vowel.I, Vowel.I, Vowel.A, Vowel.A, Vowel.O },
                    new Course((0, hertz * 1.1f), (length * 0.3f, hertz * 1.9f), (length * 0.5f, hertz * 1.4f),
                        (length * 0.62f, hertz * 2.1f), (length, hertz * 1.1f))),
            "why" => ([Vowel.U, Vowel.A, Vowel.A, Vowel.I],
                new Course((0, hertz * 0.9f), (length * 0.3f, hertz * 1.5f), (length, hertz * 0.8f))),
            "yeah" =>
                ([Vowel.I, Vowel.E, Vowel.A, Vowel.A],
                    new Course((0, hertz), (length * 0.25f, hertz * 1.35f), (length, hertz * 0.85f))),
            "bwaa" =>
                ([Vowel.M, Vowel.U, Vowel.A, Vowel.A],
                    new Course((0, hertz * 0.7f), (length * 0.3f, hertz), (length, hertz * 0.62f))),
            "oh" => ([Vowel.O, Vowel.O, Vowel.U], new Course((0, hertz * 1.5f), (length, hertz * 0.75f))),
            "hey" => ([Vowel.A, Vowel.E, Vowel.I],
                new Course((0, hertz * 1.2f), (length * 0.4f, hertz * 1.5f), (length, hertz * 1.25f))),
            _ => ([Vowel.U, Vowel.U, Vowel.O, Vowel.U],
                new Course((0, hertz), (length * 0.6f, hertz * 2.3f), (length, hertz * 1.9f))),
        };
        wave.Speak(c, throat, 1, glide, new Course((0, 0), (0.04f, 1), (length * 0.7f, 0.85f), (length, 0)), mouth, 0, length);
        return wave.Hall(0.16f, 1.1f);
    }

    /// <summary>A stand full of people who cheer, or sigh.</summary>
    private static Wave Crowd(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // Above 0 the crowd cheers, otherwise it sighs; only above 1 does it clap as well. The
        // default of 1 therefore cheers without clapping.
        var glad = r.Get("glad", 1);
        for (var i = 0; i < 16; i++)
        {
            var hertz = c.Between(140, 330);
            // Voices join during the first quarter, but length is what remains, so they stop
            // together 0.02 s before the end. In 2 s, a voice that enters at 0.5 lasts 1.48.
            var at = c.Value * r.Seconds * 0.25f;
            var length = r.Seconds - at - 0.02f;
            var glide = glad > 0 ? new Course((0, hertz), (length * 0.3f, hertz * c.Between(1.2f, 1.6f)), (length, hertz * 1.1f))
                : new Course((0, hertz * 1.2f), (length, hertz * 0.7f));
            wave.Speak(c, new Throat { Size = c.Between(0.8f, 1.1f), Rough = 0.4f, Breath = 0.4f }, 0.2f, glide,
                new Course((0, 0), (length * 0.2f, 1), (length * 0.6f, 0.7f), (length, 0)),
                glad > 0 ? [Vowel.E, Vowel.A, Vowel.A] : [Vowel.O, Vowel.O, Vowel.U], at, length);
        }
        wave.Hiss(c, 0.5f, new Envelope(r.Seconds * 0.2f, r.Seconds * 0.35f), 1500, 1100, narrow: 0.6f);
        // Forty very short bursts scattered between 20 and 90 percent of the time make the
        // applause.
        if (glad > 1)
            for (var i = 0; i < 40; i++) wave.Hiss(c, 0.3f, new Envelope(0.0006f, 0.006f), 1500, 1100, c.Between(0.2f, 0.9f) * r.Seconds, 0.04f, narrow: 1.2f);
        return wave.Hall(0.2f, 1.6f);
    }

    /// <summary>A diver breathes: air in through the valve, bubbles out.</summary>
    private static Wave Scuba(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // Breathing in fills the first 45 percent; the bubbles and the low rumble start where it
        // stops.
        var half = r.Seconds * 0.45f;
        wave.Hiss(c, 0.5f, new Envelope(half * 0.4f, half * 0.2f), 1500, 2300, 0, half, narrow: 2.6f);
        wave.Hiss(c, 0.2f, new Envelope(half * 0.4f, half * 0.2f), 4200, 5200, 0, half, narrow: 2);
        // The recipe gives bubbles per second of the whole sound, but all of them fall after half:
        // 40 over 3 s puts 120 into the second part.
        Drops(wave, c, (int)(r.Get("bubbles", 40) * r.Seconds), half, r.Seconds * 0.97f, 220, 1300, 0.5f);
        wave.Hiss(c, 0.4f, new Envelope(0.05f, half * 0.4f), 340, 240, half, narrow: 1.5f);
        return wave;
    }

    /// <summary>
    /// Reads the track at twelve evenly spaced times and builds a new Course from the multiplied
    /// values. A corner between two of these times is not carried over exactly.
    /// </summary>
    private static Course Scaled(Course track, float factor, float seconds)
    {
        // Twelve points enclose eleven steps, hence the 11 below: the last point then lies exactly
        // at seconds. Change both numbers together.
        var points = new (float, float)[12];
        for (var i = 0; i < points.Length; i++) points[i] = (seconds * i / 11, track.At(seconds * i / 11) * factor);
        return new Course(points);
    }
}
