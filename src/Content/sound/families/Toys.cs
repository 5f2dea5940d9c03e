/*
 * Paints sounds with a fixed little story, such as a chest that opens or a shark that evolves, as
 * further families for Make. Several of them place their events at fixed seconds and not at shares
 * of r.Seconds, so a shorter recipe does not squeeze them together. They lay noise, knocks and
 * motors on the recipe's canvas and take musical tones from Note and Hertz, which keeps them in
 * the key of the other tuned sounds. When one event is moved, those timed around it must be moved
 * by hand unless they share a constant.
 */
using SharkTide.Engine.Synthesis;

namespace SharkTide.Content.sound.families;

/// <summary>Sounds that belong to one thing each.</summary>
public static partial class Families
{
    /// <summary>A hollow ball is hit.</summary>
    private static Wave Ball(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var hertz = 210 * r.Pitch;
        // The skin gives and springs back: the tone slides from 262.5 to 189 at pitch 1, while the
        // ring above it stays at 483.
        wave.Chirp(1, new Envelope(0.001f, 0.05f), hertz * 1.25f, hertz * 0.9f, 0, 0.3f, edge: 0.9f);
        wave.Ring(c, 0.5f, hertz * 2.3f, 0.03f, Timbre.Wood, 0, 0.002f);
        wave.Hiss(c, 0.5f, new Envelope(0.0006f, 0.01f), 2400, 1300, 0, 0.08f);
        return wave.Hall(0.1f, 0.5f);
    }

    /// <summary>An old lid creaks open, and there is gold.</summary>
    private static Wave Chest(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        wave.Ring(c, 0.6f, 260, 0.05f, Timbre.Wood, 0, 0.0012f);
        // The creak starts at 0.06 and its curves count from there, so its level reaches 0 at 0.81
        // on the canvas, shortly after the lid knocks at 0.72.
        wave.Motor(c, 0.5f, new Course((0, 26), (0.35f, 60), (0.7f, 44)),
            new Course((0, 0), (0.1f, 1), (0.55f, 0.7f), (0.75f, 0)), 0.8f, 1500, 0.06f, 0.8f);
        wave.Ring(c, 0.7f, 200, 0.06f, Timbre.Wood, 0.72f, 0.0015f);
        Shine(wave, c, 0.6f, 26, 0.034f, 0.3f);
        // The delay grows with the note, which strums the chord upwards: 0.75, 0.806, 0.846 and
        // 0.878.
        foreach (var note in (ReadOnlySpan<float>)[0, 7, 12, 16]) Note(wave, c, "drum", Hertz(note + 12), 0.75f + note * 0.008f, 0.4f, 0.35f);
        return wave.Hall(0.25f, 1.2f);
    }

    /// <summary>Heavy stone is dragged over stone.</summary>
    private static Wave Drag(SoundRecipe r)
    {
        var (c, wave, size) = (r.Chance, r.Canvas(), r.Size);
        var level = new Envelope(0.12f, r.Seconds * 0.1f, r.Seconds * 0.6f);
        wave.Hiss(c, 1, level, 260 * r.Pitch / size, 200 * r.Pitch / size, narrow: 0.7f, pink: true);
        // A spread of 0.3 is far wider than the 0.015 of Engine, so the stone catches and slips
        // instead of humming. The level is gone at 0.9 of the length.
        wave.Motor(c, 0.7f, Wander(c, r.Seconds, 30 * r.Pitch, 0.3f),
            new Course((0, 0), (0.15f, 1), (r.Seconds * 0.8f, 0.8f), (r.Seconds * 0.9f, 0)), 1, 700 / size);
        // The limit is a float, so a broken part still counts: 2 seconds give 36 grains, 0.1
        // seconds give 2.
        for (var i = 0; i < r.Seconds * 18; i++)
        {
            // The time is drawn without squaring, so the grains lie evenly over the drag and do
            // not crowd at the start as in Rubble.
            wave.Ring(c, c.Between(0.1f, 0.4f), c.Between(300, 900) * r.Pitch / size, 0.012f, Timbre.Stone,
                c.Value * r.Seconds * 0.8f, 0.001f, 0.1f);
        }
        // The stone settles just after the drag begins to fade at 0.8, so the thud covers the end
        // of the scraping.
        wave.Chirp(1.2f, new Envelope(0.003f, 0.09f), 110 / size, 40, r.Seconds * 0.82f, edge: 1.3f);
        return wave.Hall(0.2f, 1.3f);
    }

    /// <summary>A bomb falls, as in old films.</summary>
    private static Wave Drop(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var fall = new Envelope(0.06f, r.Seconds, r.Seconds);
        wave.Chirp(0.6f, fall, 1500 * r.Pitch, 420 * r.Pitch, edge: 0.5f, wobble: 0.008f, wobbleHertz: 14, bend: 1.2f);
        // Narrow noise glides along with the whistle, a little above it, and shares its envelope
        // so that both fade as one.
        wave.Hiss(c, 0.2f, fall, 1600 * r.Pitch, 500 * r.Pitch, narrow: 6);
        wave.Ring(c, 0.4f, 500, 0.03f, Timbre.Sheet, 0, 0.0007f);
        return wave;
    }

    /// <summary>A shark becomes something greater.</summary>
    private static Wave Evolve(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // The turning point: the two rising layers peak here, and the boom, the chord and the
        // shine start from it.
        const float burst = 1.15f;
        wave.Chirp(0.4f, new Envelope(burst, 0.05f), 90, 700, 0, burst + 0.15f, edge: 1.5f, wobble: 0.02f, wobbleHertz: 12);
        wave.Hiss(c, 0.4f, new Envelope(burst, 0.06f), 400, 5200, 0, burst + 0.2f, narrow: 2);
        // Nine rising notes, 0.11 apart, from 0.16 to 1.04, louder from 0.25 to 0.49. The burst at
        // 1.15 is exactly where a tenth would fall; these times do not follow burst if it changes.
        for (var i = 0; i < 9; i++)
            Note(wave, c, "drum", Hertz(((ReadOnlySpan<float>)[0, 2, 4, 7, 9, 12, 14, 16, 19])[i] + 12), 0.16f + i * 0.11f, 0.14f, 0.25f + 0.03f * i);
        wave.Chirp(1.4f, new Envelope(0.003f, 0.2f), 130, 40, burst, 1, edge: 1.4f);
        wave.Hiss(c, 0.5f, new Envelope(0.002f, 0.4f), 7000, 4800, burst, narrow: 0.7f);
        foreach (var note in (ReadOnlySpan<float>)[-12, 0, 7, 16, 24]) Note(wave, c, "brass", Hertz(note), burst, 0.6f, 0.35f);
        Shine(wave, c, burst + 0.05f, 24, 0.04f, 0.2f);
        return wave.Hall(0.3f, 1.6f);
    }

    /// <summary>The game begins: a rush, a chord, and a snap of the jaws.</summary>
    private static Wave Play(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        wave.Ring(c, 0.7f, Hertz(12), 0.04f, Timbre.Wood, 0, 0.0014f);
        wave.Hiss(c, 0.8f, new Envelope(0.3f, 0.08f), 350, 3200, 0, 0.6f, narrow: 1.1f);
        ReadOnlySpan<float> notes = [0, 7, 12, 16];
        // The chord is rolled at 0.05, 0.125, 0.2 and 0.275, so it stands complete before the jaws
        // close at 0.42.
        for (var i = 0; i < notes.Length; i++) Note(wave, c, "drum", Hertz(notes[i] + 12), 0.05f + i * 0.075f, 0.35f, 0.5f);
        // The snap: this knock and the thud below share 0.42, and the cracks and drops follow 10
        // and 30 ms later. Keep the four together.
        wave.Ring(c, 0.8f, 560, 0.014f, Timbre.Wood, 0.42f, 0.0009f);
        wave.Chirp(1, new Envelope(0.002f, 0.08f), 190, 55, 0.42f, 0.5f, edge: 1.3f);
        Cracks(wave, c, 5, 0.43f, 0.5f, 900, 0.3f);
        Drops(wave, c, 26, 0.45f, 1.3f, 350, 1800, 0.2f);
        return wave.Hall(0.2f);
    }

    /// <summary>A bubble of the interface opens or closes.</summary>
    private static Wave Pop(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // Half tones from the key: the defaults rise an octave, about 294 to 587. A recipe that
        // swaps them gets the falling bubble.
        var (from, to) = (Hertz(r.Get("from", 0)), Hertz(r.Get("to", 12)));
        wave.Chirp(0.9f, new Envelope(0.004f, 0.05f), from, to, 0, 0.2f, edge: 0.5f, bend: 0.7f);
        // The small ring sits an octave above the end of the slide and enters 0.05 later, when the
        // slide is well on its way.
        wave.Ring(c, 0.4f, to * 2, 0.04f, Timbre.Wood, 0.05f, 0.0012f, 0.004f);
        wave.Hiss(c, 0.16f, new Envelope(0.012f, 0.02f), 1800, 3600, 0, 0.12f);
        return wave.Hall(0.08f, 0.5f);
    }

    /// <summary>A machine loses its last current.</summary>
    private static Wave Powerdown(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // The motor reaches its lowest pitch at 0.8 of the length and is silent at 0.9, so the
        // slow last turns are still heard. The clank at 0.72 falls into them.
        wave.Motor(c, 0.8f, new Course((0, 260), (r.Seconds * 0.8f, 22)),
            new Course((0, 1), (r.Seconds * 0.8f, 0.5f), (r.Seconds * 0.9f, 0)), 0.2f, 2600);
        wave.Chirp(0.4f, new Envelope(0.004f, r.Seconds * 0.3f), 1400, 90, edge: 1.8f);
        Sparks(wave, c, 40, 0, r.Seconds * 0.6f, 0.6f);
        wave.Ring(c, 0.7f, 220, 0.12f, Timbre.Sheet, r.Seconds * 0.72f, 0.001f);
        return wave.Hall(0.15f);
    }

    /// <summary>A fish blows itself up.</summary>
    private static Wave Puff(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // Air and body swell together for about 0.2 seconds; the wobbling squeal and the drops
        // begin only at 0.3, when the fish is full.
        wave.Hiss(c, 0.7f, new Envelope(0.2f, 0.04f), 380, 1500, 0, 0.4f, narrow: 2.2f);
        wave.Chirp(0.8f, new Envelope(0.18f, 0.05f), 130 * r.Pitch, 340 * r.Pitch, 0, 0.42f, edge: 1.1f, wobble: 0.03f, wobbleHertz: 22);
        wave.Chirp(0.9f, new Envelope(0.002f, 0.05f), 420 * r.Pitch, 260 * r.Pitch, 0.3f, 0.25f, edge: 0.8f, wobble: 0.08f, wobbleHertz: 19);
        Drops(wave, c, 10, 0.3f, r.Seconds * 0.9f, 500, 1900, 0.2f);
        return wave;
    }

    /// <summary>Small wheels on planks.</summary>
    private static Wave Roll(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var level = new Envelope(0.08f, 0.12f, r.Seconds * 0.75f);
        wave.Hiss(c, 0.8f, level, 420, 520, narrow: 0.8f, pink: true);
        wave.Hiss(c, 0.2f, level, 2300, 2600, narrow: 2);
        // Knocks go by the clock, 0.21 apart, so a longer recipe gets more of them and not slower
        // ones: one second has pairs at 0.1, 0.31, 0.52 and 0.73.
        for (var at = 0.1f; at < r.Seconds * 0.85f; at += 0.21f)
        {
            wave.Ring(c, 0.6f, 330 * c.Near(0.1f), 0.02f, Timbre.Wood, at, 0.001f);
            // The second knock of a pair comes 45 ms later with its own draw of pitch, like a rear
            // wheel over the same gap.
            wave.Ring(c, 0.45f, 330 * c.Near(0.1f), 0.02f, Timbre.Wood, at + 0.045f, 0.001f);
        }
        return wave;
    }
}
