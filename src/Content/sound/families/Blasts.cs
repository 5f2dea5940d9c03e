/*
 * Makes explosions, fire, ice and other violent or seething sounds by stacking noise, falling
 * tones and strewn fragments on the recipe's canvas. One-shot sounds mostly start with a hard
 * front and let the layers die away, while fire and volcano can also loop and then avoid anything
 * that would mark the start of each round. Fragments come from helpers shared within the class,
 * such as Sparks, Cracks, Drops and Rubble. Drive and Hall come last, since they work on the
 * finished mixture.
 */
using SharkTide.Engine.Synthesis;

namespace SharkTide.Content.sound.families;

public static partial class Families
{
    /// <summary>A blast: a hard front, a deep push, and a cloud that rolls away.</summary>
    private static Wave Explosion(SoundRecipe r)
    {
        var (c, wave, size) = (r.Chance, r.Canvas(), r.Size);
        wave.Hiss(c, 1.5f, new Envelope(0.001f, 0.03f), 3800, 900, 0, 0.3f, narrow: 0.5f);
        // Size lowers the push and lengthens it: size 4 starts at 65 Hz instead of 130 and decays
        // over 0.64 s instead of 0.16. The decays follow the size and not the seconds, so a large
        // blast needs a longer recipe to ring out.
        wave.Chirp(1.2f, new Envelope(0.003f, 0.16f * size), 130 / MathF.Sqrt(size), 34, 0, edge: 1.8f, bend: 0.35f);
        wave.Hiss(c, 1.1f, new Envelope(0.008f, 0.2f * size), 900, 120, narrow: 0.6f, part: Part.Low, bend: 0.5f);
        wave.Hiss(c, 2.4f, new Envelope(0.02f, 0.26f * size), 1800, 380, narrow: 0.7f);
        Rubble(wave, c, (int)(12 * size), r.Seconds * 0.7f, 420, 0.25f);
        // Only blasts with "water" above 0 get spray, which falls after the front has passed.
        if (r.Get("water", 0) > 0) Drops(wave, c, (int)(26 * size), 0.15f, r.Seconds * 0.9f, 250, 1500, 0.3f);
        return wave.Drive(1.7f).Hall(0.14f, 1.5f);
    }

    /// <summary>Glass, baubles and jars burst.</summary>
    private static Wave Shatter(SoundRecipe r)
    {
        var (c, wave, size) = (r.Chance, r.Canvas(), r.Size);
        wave.Hiss(c, 0.8f, new Envelope(0.0006f, 0.02f), 5200, 2600, 0, 0.15f, narrow: 0.6f);
        wave.Chirp(0.4f, new Envelope(0.001f, 0.03f), 300, 110, 0, 0.2f, edge: 1);
        // Compared as a fraction, so the number of shards rounds up: size 1 gives 26, size 0.25
        // gives 19.
        for (var i = 0; i < 16 + 10 * size; i++)
        {
            // Crowds the shards towards the start: a draw of 0.5 becomes about 0.29. Late shards
            // are also quieter.
            var part = MathF.Pow(c.Value, 1.8f);
            wave.Ring(c, c.Between(0.1f, 0.4f) * (1 - part * 0.6f), c.Between(1500, 4200) * r.Pitch, c.Between(0.015f, 0.07f), Timbre.Glass,
                part * r.Seconds * 0.75f, 0.0003f, 0.05f);
        }
        return wave.Hall(0.08f, 0.7f);
    }

    /// <summary>Fireworks burst: a clap far up, then sparks.</summary>
    private static Wave Firework(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // Scales the clap and the thud only. With 0 both are silent and the sound is nothing but
        // sparks.
        var pow = r.Get("pow", 1);
        wave.Hiss(c, 1.2f * pow, new Envelope(0.0008f, 0.04f), 1800 * r.Pitch, 400, 0, 0.4f, narrow: 0.5f);
        wave.Chirp(pow, new Envelope(0.002f, 0.09f), 180 * r.Pitch, 45, 0, 0.6f, edge: 1.4f, bend: 0.4f);
        // Sparks are counted per second, 140 in two seconds by default. They wait 0.08 s for the
        // clap, or start at once when there is none.
        Sparks(wave, c, (int)(r.Seconds * r.Get("sparks", 70)), pow > 0 ? 0.08f : 0, r.Seconds * 0.92f, 0.5f);
        return wave.Hall(0.16f, 1.6f);
    }

    /// <summary>A rocket climbs away whistling.</summary>
    private static Wave Rocket(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // Shared by the exhaust and the whistle, so the two swell and fade together.
        var climb = new Envelope(0.06f, r.Seconds * 0.45f);
        wave.Hiss(c, 0.9f, climb, 700 * r.Pitch, 3200 * r.Pitch, narrow: 1.1f, bend: 0.7f);
        wave.Chirp(0.25f, climb, 900 * r.Pitch, 2300 * r.Pitch, edge: 0.8f, wobble: 0.02f, wobbleHertz: 23, bend: 0.8f);
        Sparks(wave, c, 16, 0, r.Seconds * 0.7f, 0.15f);
        return wave;
    }

    /// <summary>Flames: a soft roar with crackles in it.</summary>
    private static Wave Fire(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // A loop starts at full level and decays so slowly that it stays practically even, which
        // lets its end meet its start. A single flare swells and dies in proportion to its
        // seconds.
        var flare = r.Loops ? new Envelope(0, 1000) : new Envelope(r.Seconds * 0.12f, r.Seconds * 0.35f);
        wave.Hiss(c, 0.9f, flare, 360 * r.Pitch, 260 * r.Pitch, narrow: 0.6f, pink: true, flutter: 0.8f);
        wave.Hiss(c, 0.3f, flare, 1500 * r.Pitch, 1100 * r.Pitch, narrow: 0.8f, flutter: 1);
        Sparks(wave, c, (int)(r.Seconds * 30), 0, r.Seconds * 0.9f, 0.4f);
        return wave;
    }

    /// <summary>The mountain: rumbling when it sleeps, roaring when it throws stones.</summary>
    private static Wave Volcano(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // Opens the rumble to higher pitches, brings in the roar and multiplies the thumps; at 0
        // the roar is silent.
        var rage = r.Get("rage", 0.3f);
        Swell(wave, c, 1.6f, 60, 140 + 120 * rage, r.Seconds / 2, Part.Low);
        Swell(wave, c, 0.5f * rage, 300, 900, r.Seconds / 3, Part.Band);
        // The curves span the wave's own seconds, because a loop's canvas is longer than the
        // recipe: 3 s become 3.5. Otherwise they would end before the piece that is folded back
        // over the start.
        wave.Motor(c, 0.3f, Wander(c, wave.Seconds, 21, 0.2f), Wander(c, wave.Seconds, 0.7f, 0.4f), 1, 260);
        // Four seconds give 4 thumps at rage 0 and 24 at rage 1.
        for (var i = 0; i < r.Seconds * (1 + 5 * rage); i++)
        {
            wave.Chirp(0.5f * c.Value, new Envelope(0.006f, 0.1f), c.Between(70, 120), 38, c.Value * r.Seconds * 0.85f, 0.5f, edge: 1.6f);
        }
        // Only for a single eruption; in a loop this burst would return with every round.
        if (!r.Loops) wave.Hiss(c, 1.4f, new Envelope(0.01f, 0.5f), 1200, 160, narrow: 0.5f, part: Part.Low);
        return wave.Drive(1.4f);
    }

    /// <summary>Ice cracks, creaks and rings.</summary>
    private static Wave Ice(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var freezes = r.Get("freezes", 0) > 0;
        if (freezes)
        {
            // The frost creeps up in pitch while sixteen glassy notes, each 2.4 steps higher,
            // climb through the first half.
            wave.Hiss(c, 0.5f, new Envelope(r.Seconds * 0.3f, r.Seconds * 0.15f), 2200, 7000, narrow: 1.2f);
            for (var i = 0; i < 16; i++)
            {
                wave.Ring(c, 0.22f, Hertz(24 + 2.4f * i) * c.Near(0.02f), 0.05f, Timbre.Glass, r.Seconds * 0.5f * i / 16, 0.0003f);
            }
        }
        // Freezing halves the cracks and holds them back until 30 percent, so that the ice forms
        // before it creaks; breaking ice cracks from the start.
        Cracks(wave, c, freezes ? 8 : 16, freezes ? r.Seconds * 0.3f : 0, r.Seconds * 0.6f, 2200 * r.Pitch, 0.7f);
        for (var i = 0; i < 7; i++)
        {
            wave.Ring(c, 0.35f, c.Between(900, 2400) * r.Pitch, 0.09f, Timbre.Glass, c.Value * r.Seconds * 0.5f, 0.0005f);
        }
        return wave.Hall(0.18f);
    }

    /// <summary>Poison fizzes and bubbles.</summary>
    private static Wave Fizz(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        wave.Hiss(c, 0.35f, new Envelope(0.05f, r.Seconds * 0.35f), 5200 * r.Pitch, 3200 * r.Pitch, narrow: 1);
        // The number follows the length, 110 drops in two seconds, so the fizz is equally dense in
        // short and long sounds.
        Drops(wave, c, (int)(55 * r.Seconds), 0, r.Seconds * 0.9f, 320 * r.Pitch, 1700 * r.Pitch, 0.35f);
        wave.Chirp(0.5f, new Envelope(0.03f, r.Seconds * 0.28f), 190 * r.Pitch, 120 * r.Pitch, edge: 2.2f, wobble: 0.08f, wobbleHertz: 9);
        return wave;
    }
}
