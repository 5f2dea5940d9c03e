/*
 * Paints the sounds that have pitch: chimes, fanfares, coins, clicks and warnings. A recipe's
 * notes are half tones, which Notes reads from text and Hertz turns into a frequency over one
 * shared key; Note then plays that frequency on a named voice, with Brass as one of them. Painters
 * in the other parts of the class use Hertz and Note as well, so a change to the key or to a voice
 * is heard far beyond the families here. Stomach only adds a growl under Danger.
 */
using System.Linq;
using SharkTide.Engine.Synthesis;

namespace SharkTide.Content.sound.families;

public static partial class Families
{
    /// <summary>All tuned sounds count their half tones from the key note of the music, so that none of them jars.</summary>
    private const float KeyHertz = 293.665f;

    /// <summary>
    /// Twelve half tones double the frequency: 0 gives the key, 12 about 587.3 and -12 about 146.8.
    /// Fractions and negative numbers are allowed.
    /// </summary>
    internal static float Hertz(float halfTones) => KeyHertz * MathF.Pow(2, halfTones / 12);

    /// <summary>
    /// Reads a comma-separated list, so "0,7,12" becomes three numbers; otherwise stands in when
    /// the recipe has no notes. Split gives at least one entry, so callers may use Length - 1
    /// without a check.
    /// </summary>
    private static float[] Notes(SoundRecipe r, string otherwise) =>
        r.Text("notes", otherwise).Split(',').Select(SoundTable.Number).ToArray();

    /// <summary>Notes one after the other on a small instrument: rewards, counters, messages.</summary>
    private static Wave Chime(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var notes = Notes(r, "0,7,12");
        var step = r.Get("step", 0.08f);
        var decay = r.Get("decay", 0.22f);
        for (var i = 0; i < notes.Length; i++)
        {
            // The last note rings 1.3 times as long, 0.286 against 0.22, to close the phrase.
            Note(wave, c, r.Text("voice", "bell"), Hertz(notes[i] + 12) * r.Pitch, i * step,
                i == notes.Length - 1 ? decay * 1.3f : decay, 0.6f);
        }
        // The shine starts a little before the row would take its next step: three notes of 0.08
        // end their steps at 0.24, the shine begins at 0.192, after the last note at 0.16.
        if (r.Get("shine", 0) > 0) Shine(wave, c, notes.Length * step * 0.8f, (int)r.Get("shine", 0), 0.035f, 0.16f);
        return wave.Hall(0.16f, 0.9f);
    }

    /// <summary>
    /// Plays one note on a voice, adding to the wave at the given time. The bell has no case of its
    /// own: "bell" and any unknown or misspelt voice fall to the default, so a wrong name in a
    /// recipe gives a bell and no error. Decay and gain are rescaled for some voices, so equal
    /// arguments do not ring equally long.
    /// </summary>
    private static void Note(Wave wave, Chance c, string voice, float hertz, float at, float decay, float gain)
    {
        switch (voice)
        {
            case "drum":
                // The number over hertz is a share of one cycle, so the stroke shortens as the
                // note rises and keeps its character: 0.16 of a cycle at 587 is about 0.27 ms.
                wave.Ring(c, gain, hertz, decay, Timbre.SteelDrum, at, 0.16f / hertz, 0.003f);
                // A second, quieter drum 0.4 percent higher beats slowly against the first, about
                // 2.3 times a second at 587.
                wave.Ring(c, gain * 0.35f, hertz * 1.004f, decay, Timbre.SteelDrum, at, 0.16f / hertz, 0.003f);
                break;
            case "wood":
                wave.Ring(c, gain, hertz, decay * 0.35f, Timbre.Wood, at, 0.35f / hertz, 0.003f);
                wave.Hiss(c, gain * 0.08f, new Envelope(0.0005f, 0.006f), 3000, 2000, at, 0.03f);
                break;
            case "glass":
                wave.Ring(c, gain, hertz * 2, decay, Timbre.Glass, at, 0.2f / hertz, 0.002f);
                break;
            case "brass":
                // Brass is blown and not struck, so the decay is turned into a length, 1.6 times
                // as long, and the gain is lowered to suit.
                Brass(wave, c, hertz, at, decay * 1.6f, gain * 0.55f);
                break;
            default:
                wave.Ring(c, gain * 0.8f, hertz, decay, Timbre.Bar, at, 0.3f / hertz, 0.002f);
                wave.Ring(c, gain * 0.3f, hertz * 2.003f, decay * 0.8f, Timbre.Bar, at, 0.2f / hertz, 0.002f);
                wave.Hiss(c, gain * 0.05f, new Envelope(0.0005f, 0.005f), 5000, 3500, at, 0.03f);
                break;
        }
    }

    /// <summary>
    /// Two horns nearly in tune, the second 0.4 percent higher, hold a level pitch with a light
    /// vibrato. A puff of noise at four to three times the pitch marks the tongue.
    /// </summary>
    private static void Brass(Wave wave, Chance c, float hertz, float at, float seconds, float gain)
    {
        for (var i = 0; i < 2; i++)
        {
            // The slice runs to 1.3 times the asked length, so the tone has time to fade before it
            // is cut.
            wave.Chirp(gain * 0.7f, new Envelope(0.022f, 0.07f, seconds * 0.6f), hertz * (1 + 0.004f * i),
                hertz * (1 + 0.004f * i), at, seconds * 1.3f,
                edge: 1.9f, fold: 1, wobble: 0.004f, wobbleHertz: 5.5f);
        }
        wave.Hiss(c, gain * 0.08f, new Envelope(0.01f, 0.03f), hertz * 4, hertz * 3, at, 0.1f);
    }

    /// <summary>A short phrase with chords under it: the great moments.</summary>
    private static Wave Fanfare(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var notes = Notes(r, "0,4,7,12");
        var step = r.Get("step", 0.13f);
        for (var i = 0; i < notes.Length; i++)
        {
            var last = i == notes.Length - 1;
            var (hertz, at) = (Hertz(notes[i] + 12), i * step);
            Note(wave, c, "drum", hertz, at, last ? 0.5f : 0.16f, 0.6f);
            Note(wave, c, "brass", hertz / 2, at, last ? 0.42f : step * 0.55f, 0.4f);
            // Only the last note goes on to the chord and the cymbal.
            if (!last) continue;
            // Counted from the last note and without the octave that the tune gets. A last note of
            // 12 puts the chord at 0, 7 and 16, below the drum at 24.
            foreach (var under in (ReadOnlySpan<float>)[-12, -5, 4])
            {
                Note(wave, c, "brass", Hertz(notes[i] + under), at, 0.42f, 0.25f);
            }
            wave.Hiss(c, 0.25f, new Envelope(0.002f, 0.28f), 7500, 5500, at, narrow: 0.7f);
        }
        wave.Chirp(0.5f, new Envelope(0.003f, 0.09f), 120, 52, 0, 0.4f, edge: 1);
        // The second boom falls on the last note, at 0.39 with four notes of 0.13.
        wave.Chirp(0.7f, new Envelope(0.003f, 0.13f), 130, 50, (notes.Length - 1) * step, 0.6f, edge: 1);
        Shine(wave, c, notes.Length * step, (int)r.Get("shine", 8), 0.04f, 0.14f);
        return wave.Hall(0.2f, 1.2f);
    }

    /// <summary>The tune of a lost run: down, and under.</summary>
    private static Wave Lament(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var notes = Notes(r, "7,5,3,0");
        var step = r.Get("step", 0.24f);
        for (var i = 0; i < notes.Length; i++)
        {
            // No octave is added here, unlike in Chime and Fanfare, and the brass goes one lower
            // still, which makes the tune dark.
            Note(wave, c, "drum", Hertz(notes[i]), i * step, 0.4f, 0.6f);
            Note(wave, c, "brass", Hertz(notes[i] - 12), i * step, step * 0.8f, 0.4f);
        }
        // The drops begin before the tune is over: four steps of 0.24 put them at about 0.67,
        // ahead of the last note at 0.72.
        Drops(wave, c, 30, notes.Length * step * 0.7f, r.Seconds * 0.95f, 260, 1100, 0.16f);
        return wave.Hall(0.25f, 1.4f);
    }

    /// <summary>Coins: one is picked up, many pour.</summary>
    private static Wave Coins(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var count = (int)r.Get("count", 2);
        for (var i = 0; i < count; i++)
        {
            // The cast matters, since i / count in whole numbers would be 0 for these coins. The
            // first coin sounds at once; halfway through a pour the curve gives 0.35 of the
            // length, a little later than an even spacing would.
            var at = i == 0 ? 0 : r.Seconds * 0.65f * MathF.Pow((float)i / count, 0.9f) + c.Between(0, 0.015f);
            // One or two coins have set pitches, 1976 and about 2638, so a pickup is recognised
            // each time. From three on the pitch is drawn and the ring is shorter, to keep the
            // pour from blurring.
            var hertz = (count <= 2 ? 1976 * (1 + 0.335f * i) : c.Between(1700, 3100)) * r.Pitch;
            wave.Ring(c, 0.7f * c.Between(0.6f, 1), hertz, count <= 2 ? 0.11f : 0.06f, Timbre.Coin, at, 0.0004f, 0.006f);
            wave.Hiss(c, 0.08f, new Envelope(0.0004f, 0.004f), 7800, 6000, at, 0.02f);
        }
        return wave.Hall(0.08f, 0.6f);
    }

    /// <summary>Something was bought: the drawer, the coins, and the pleasure.</summary>
    private static Wave Purchase(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        wave.Ring(c, 0.5f, 480, 0.03f, Timbre.Wood, 0, 0.001f);
        wave.Hiss(c, 0.3f, new Envelope(0.001f, 0.03f), 3600, 1800, 0, 0.1f);
        for (var i = 0; i < r.Get("count", 9); i++)
        {
            // The jitter stays below the spacing of 0.032, so coins never overtake each other.
            // Nine of them end near 0.31, under the tune that enters at 0.12.
            wave.Ring(c, 0.3f, c.Between(1800, 3200), 0.05f, Timbre.Coin, 0.05f + i * 0.032f + c.Between(0, 0.012f), 0.0004f);
        }
        var notes = Notes(r, "12,16,19,24");
        for (var i = 0; i < notes.Length; i++) Note(wave, c, r.Text("voice", "bell"), Hertz(notes[i] + 12), 0.12f + i * 0.075f, 0.3f, 0.5f);
        // The time is fixed to suit the four default notes, the last of which starts at 0.345. A
        // longer list runs on beneath the shine.
        Shine(wave, c, 0.35f, (int)r.Get("shine", 7), 0.04f, 0.14f);
        return wave.Hall(0.16f);
    }

    /// <summary>A key of the interface gives way under the finger.</summary>
    private static Wave Click(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var hertz = Hertz(r.Get("note", 12)) * r.Pitch;
        wave.Ring(c, 0.8f, hertz, 0.028f, Timbre.Wood, 0, 0.0014f, 0.004f);
        wave.Chirp(0.35f, new Envelope(0.001f, 0.014f), hertz * 0.5f, hertz * 0.3f, 0, 0.08f, edge: 0.8f);
        wave.Hiss(c, 0.14f, new Envelope(0.0004f, 0.004f), 4500, 3000, 0, 0.02f);
        var second = r.Get("second", 0);
        // A second of 0 means no second tone, so the key note itself cannot be asked for here.
        // Otherwise it follows 45 ms later and turns the click into a small answer.
        if (second != 0) wave.Ring(c, 0.6f, Hertz(second) * r.Pitch, 0.05f, Timbre.Bar, 0.045f, 0.001f, 0.004f);
        return wave;
    }

    /// <summary>Something is wrong with the shark: a heart that beats, and a soft signal over it.</summary>
    private static Wave Danger(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var beats = (int)r.Get("beats", 3);
        var notes = Notes(r, "3,0");
        for (var i = 0; i < beats; i++)
        {
            // Beats spread over 0.94 of the length: three in 3 seconds start at 0, 0.94 and 1.88.
            var at = r.Seconds * 0.94f * i / beats;
            wave.Chirp(1f, new Envelope(0.006f, 0.06f), 92, 44, at, 0.3f, edge: 1.2f);
            wave.Chirp(0.8f, new Envelope(0.006f, 0.06f), 80, 40, at + 0.17f, 0.3f, edge: 1.2f);
            for (var n = 0; n < notes.Length; n++)
            {
                // Notes are 0.17 apart, the same as the two thumps of the heart, so the default
                // pair falls right on them. Change both numbers together.
                Note(wave, c, r.Text("voice", "wood"), Hertz(notes[n] + 12), at + n * 0.17f, 1.1f, 1.5f);
            }
        }
        var growl = r.Get("growl", 0);
        if (growl > 0) Stomach(wave, c, growl, r.Seconds);
        return wave.Hall(0.12f);
    }

    /// <summary>
    /// Growls once with a large, rough throat: the pitch rises from 48 to 74 and sinks to 52. The
    /// level curve and the length both end at 0.6 of the seconds given, so the last beats are left
    /// clear. Seconds must exceed 0.3, or the level point at 0.12 would come after the next.
    /// </summary>
    private static void Stomach(Wave wave, Chance c, float gain, float seconds)
    {
        var hungry = new Throat { Size = 2.4f, Rough = 0.9f, Growl = 0.6f, Breath = 0.3f };
        wave.Speak(c, hungry, gain, new Course((0, 48), (seconds * 0.3f, 74), (seconds * 0.55f, 52)),
            new Course((0, 0), (0.12f, 1), (seconds * 0.4f, 0.7f), (seconds * 0.6f, 0)),
            [Vowel.U, Vowel.O, Vowel.U], 0.1f, seconds * 0.6f);
    }
}
