/*
 * Paints motors, blades, jets, guns, horns and small mechanisms, as families that Make calls by
 * method name. Running machines are built from Motor layers whose pitch and level follow Course
 * curves of time and value, with Steady noise under them; shots, clicks and launches are built
 * from short bursts at computed times. Wander and Steady serve the sounds that must last, and Toys
 * borrows Wander too. Where a sound loops, its beats are counted in whole numbers and its tail is
 * treated after the layers that cause it.
 */
using SharkTide.Engine.Synthesis;

namespace SharkTide.Content.sound.families;

public static partial class Families
{
    /// <summary>A motor that runs: strokes, exhaust, and the water or air around it.</summary>
    private static Wave Engine(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var hertz = r.Get("hertz", 32);
        var rough = r.Get("rough", 0.5f);
        // The level swells from 0.9 to 1 and back, ending at wave.Seconds and not r.Seconds, so
        // the curve covers the whole canvas even where that is longer than the recipe.
        var breath = new Course((0, 0.9f), (r.Seconds * 0.5f, 1), (wave.Seconds, 0.9f));
        wave.Motor(c, 0.9f, Wander(c, wave.Seconds, hertz, 0.015f), breath, rough, 900 * r.Pitch);
        // Slightly more than double, so the two motors slide against each other: with 32 the
        // second runs at 64.32, about a third of a cycle per second off the octave.
        wave.Motor(c, 0.35f, Wander(c, wave.Seconds, hertz * 2.01f, 0.01f), breath, rough, 2600 * r.Pitch);
        Steady(wave, c, 0.18f * r.Get("air", 1), 1100 * r.Pitch, 0.8f);
        // Water is off unless the recipe asks for it; Steady skips a gain of 0.
        Steady(wave, c, 0.35f * r.Get("water", 0), 500, 0.7f);
        return wave.Drive(1.2f);
    }

    /// <summary>Starts or stops: the motor climbs or dies.</summary>
    private static Wave Rev(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // The defaults climb. A recipe for a motor that stops gives a from above its to.
        var (from, to) = (r.Get("from", 18), r.Get("to", 70));
        // The target is reached at 0.45 of the length, then the motor settles to 0.8 of it: 18,
        // 70, 56 with the defaults.
        var glide = new Course((0, from), (r.Seconds * 0.45f, to), (r.Seconds, to * 0.8f));
        var level = new Course((0, 0.3f), (r.Seconds * 0.25f, 1), (r.Seconds * 0.7f, 0.8f), (r.Seconds, 0));
        wave.Motor(c, 1, glide, level, r.Get("rough", 0.6f), 1500 * r.Pitch);
        // The same curve doubled at its three points (1.6 is twice 0.8), so this layer stays an
        // octave above the first. Change both together.
        wave.Motor(c, 0.3f, new Course((0, from * 2), (r.Seconds * 0.45f, to * 2), (r.Seconds, to * 1.6f)), level, 0.5f, 4000 * r.Pitch);
        return wave.Drive(1.6f);
    }

    /// <summary>Blades that beat the air.</summary>
    private static Wave Rotor(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // Rounded to whole beats so that the last gap equals the others across the seam: 1.3
        // seconds at rate 11 is 14.3, so 14 beats.
        var beats = Math.Max(2, (int)MathF.Round(r.Get("rate", 11) * r.Seconds));
        for (var i = 0; i < beats; i++)
        {
            var at = r.Seconds * i / beats;
            wave.Hiss(c, 0.8f, new Envelope(0.02f, 0.02f), 350, 160, at, 0.12f, narrow: 0.8f);
            wave.Hiss(c, 0.25f, new Envelope(0.012f, 0.012f), 1800, 900, at, 0.08f, narrow: 1);
            wave.Chirp(0.6f, new Envelope(0.008f, 0.025f), 95, 55, at, 0.12f, edge: 1.2f);
        }
        // Folds the tail of the beats before the hum is added, because the hum closes its own
        // loop. The result is not used, so this relies on WrapTail changing the wave in place.
        wave.WrapTail(r.Seconds);
        // The extra 0.3 seconds give CloseLoop sound beyond the seam to work with. The hum is
        // disposed only when the method returns, after Add has read it.
        using var hum = new Wave(r.Seconds + 0.3f);
        hum.Motor(c, 0.22f, r.Get("hertz", 88), 1, 0.25f, 1600);
        return wave.Add(hum.CloseLoop(r.Seconds));
    }

    /// <summary>A burning jet or escaping steam.</summary>
    private static Wave Jet(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var pitch = r.Pitch;
        // A looping jet only burns: level noise and a rough motor, with no start or end. The rest
        // of the method is for a single ignition or shutdown.
        if (r.Loops)
        {
            Steady(wave, c, 0.9f, 420 * pitch, 0.7f);
            Steady(wave, c, 0.35f, 2600 * pitch, 0.8f);
            wave.Motor(c, 0.25f, 47 * pitch, 1, 1, 500 * pitch);
            return wave;
        }
        // Any value of off other than 0 means the jet dies: the noise then falls from 2200 to 180
        // instead of rising from 300 to 2400.
        var on = r.Get("off", 0) == 0;
        var (from, to) = on ? (300 * pitch, 2400 * pitch) : (2200 * pitch, 180 * pitch);
        wave.Hiss(c, 1, on ? new Envelope(0.05f, r.Seconds * 0.35f) : new Envelope(0.004f, r.Seconds * 0.22f), from, to,
            narrow: 1.1f, bend: 0.5f);
        if (on) wave.Hiss(c, 1.2f, new Envelope(0.002f, 0.03f), 600, 200, 0, 0.2f, narrow: 0.7f);
        // The undertone takes its direction from the same pair: 90 to 480 when lighting, 660 to 36
        // when dying, at pitch 1.
        wave.Chirp(0.4f, new Envelope(0.01f, r.Seconds * 0.2f), from * 0.3f, to * 0.2f, edge: 2);
        return wave;
    }

    /// <summary>Joints of a robot, a turret that turns, a crane that opens.</summary>
    private static Wave Servo(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var hertz = 210 * r.Pitch;
        // Runs up, creeps a little higher under load and sags at the end: 105, 210, 235, 84 at
        // pitch 1.
        var glide = new Course((0, hertz * 0.5f), (r.Seconds * 0.2f, hertz), (r.Seconds * 0.75f, hertz * 1.12f),
            (r.Seconds, hertz * 0.4f));
        // The first rise is a fixed 0.03 seconds, so the length must stay above about 0.04 for the
        // points to keep their order in time.
        var level = new Course((0, 0), (0.03f, 1), (r.Seconds * 0.8f, 0.9f), (r.Seconds * 0.98f, 0));
        wave.Motor(c, 0.8f, glide, level, 0.15f, 3200 * r.Pitch);
        wave.Hiss(c, 0.12f, new Envelope(0.05f, r.Seconds * 0.5f), 3400, 4600, narrow: 3);
        // The clank falls where the level starts to drop, as the joint reaches its stop. A clank
        // of 0 leaves it out.
        if (r.Get("clank", 1) > 0) wave.Ring(c, 0.7f, 520 * r.Pitch, 0.05f, Timbre.Sheet, r.Seconds * 0.8f, 0.0008f);
        return wave;
    }

    /// <summary>Teeth that cut: a drill or a saw.</summary>
    private static Wave Grind(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        // The teeth take their speed from hertz alone; r.Pitch moves only the noise below.
        var hertz = r.Get("hertz", 120);
        wave.Motor(c, 0.7f, Wander(c, wave.Seconds, hertz, 0.03f), 1, 0.5f, 4800);
        wave.Motor(c, 0.5f, Wander(c, wave.Seconds, hertz * 3.02f, 0.03f), 1, 0.3f, 7000);
        Steady(wave, c, 0.3f, 3600 * r.Pitch, 2);
        return wave.Drive(1.8f);
    }

    /// <summary>Shots: one, or a burst.</summary>
    private static Wave Gun(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var shots = (int)r.Get("shots", 1);
        for (var i = 0; i < shots; i++)
        {
            // The multiplication comes first and is in floats, so i / shots never becomes a
            // whole-number division. Five shots in one second fall at 0, 0.17, 0.34, 0.51 and
            // 0.68, and the rest is left for the echo.
            var at = r.Seconds * 0.85f * i / shots;
            wave.Hiss(c, 1.1f, new Envelope(0.0005f, 0.018f), 3200 * r.Pitch, 700 * r.Pitch, at, 0.15f, narrow: 0.6f);
            wave.Chirp(0.9f, new Envelope(0.001f, 0.03f), 320 * r.Pitch, 70 * r.Pitch, at, 0.2f, edge: 2, bend: 0.4f);
            wave.Ring(c, 0.15f, 1300 * r.Pitch, 0.03f, Timbre.Sheet, at + 0.012f, 0.0005f);
        }
        return wave.Echo(0.09f, 0.18f, 1800);
    }

    /// <summary>Compressed air throws a spear, a torpedo or a plunger.</summary>
    private static Wave Launch(SoundRecipe r)
    {
        var (c, wave, size) = (r.Chance, r.Canvas(), r.Size);
        wave.Chirp(1, new Envelope(0.002f, 0.05f * size), 260 * r.Pitch / size, 70 / size, 0, 0.4f, edge: 1.5f, bend: 0.5f);
        wave.Ring(c, 0.4f, 760 * r.Pitch / size, 0.04f, Timbre.Bar, 0, 0.0008f);
        // The two layers of air start 10 and 30 ms after the blow and fade more slowly, so the
        // thump is heard first and the air follows.
        wave.Hiss(c, 0.7f, new Envelope(0.006f, 0.12f * size), 3400 * r.Pitch, 700 * r.Pitch, 0.01f, narrow: 0.9f);
        wave.Hiss(c, 0.35f, new Envelope(0.05f, 0.2f * size), 900 * r.Pitch, 300 * r.Pitch, 0.03f, narrow: 1.2f);
        // The count is cut to a whole number: wet 0 asks for no drops, 0.55 for 5.
        Drops(wave, c, (int)(10 * r.Get("wet", 1)), 0.05f, r.Seconds * 0.8f, 400, 1900, 0.16f);
        return wave;
    }

    /// <summary>A horn that calls all hands: two tones, made of brass and tin.</summary>
    private static Wave Alarm(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var hertz = 392 * r.Pitch;
        // The calls are fitted to the length: 2.6 seconds with every at 1 gives 3 calls of about
        // 0.87 seconds. At least one call sounds, however short the recipe.
        var calls = Math.Max(1, (int)MathF.Round(r.Seconds / r.Get("every", 1)));
        for (var i = 0; i < calls; i++)
        {
            var at = r.Seconds * i / calls;
            // The last 18 percent of a call is silence, which separates it from the next.
            var length = r.Seconds / calls * 0.82f;
            // The curves count from the start of the call, not of the wave, so the same points
            // serve for any at.
            wave.Motor(c, 0.5f,
                new Course((0, hertz * 0.7f), (length * 0.25f, hertz), (length * 0.8f, hertz), (length, hertz * 0.75f)),
                new Course((0, 0), (0.03f, 1), (length * 0.85f, 0.9f), (length, 0)), 0.08f, 2600, at, length);
            // The second horn holds 1.498 times the first, a tempered fifth: 392 and about 587.
            wave.Motor(c, 0.35f, new Course((0, hertz * 1.05f), (length * 0.25f, hertz * 1.498f), (length, hertz * 1.1f)),
                new Course((0, 0), (0.03f, 1), (length * 0.85f, 0.9f), (length, 0)), 0.08f, 2200, at, length);
        }
        // The hall comes before the wrap, so that its echo is also carried over the seam.
        wave.Hall(0.2f, 1.3f);
        return r.Loops ? wave.WrapTail(r.Seconds) : wave;
    }

    /// <summary>A robot says yes, no, or counts.</summary>
    private static Wave Beep(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var notes = Notes(r, "0");
        var step = r.Get("step", 0.09f);
        for (var i = 0; i < notes.Length; i++)
        {
            // An octave above the key, so note 0 sounds at about 587 at pitch 1.
            var hertz = Hertz(notes[i] + 12) * r.Pitch;
            // A tone may last 1.6 steps, so it runs on into the next and the row does not break
            // into separate pips.
            wave.Chirp(0.7f, new Envelope(0.002f, 0.03f, step * 0.5f), hertz, hertz, i * step, step * 1.6f,
                edge: r.Get("edge", 1.4f), fold: 3, edgeFalls: 0.7f);
            wave.Chirp(0.2f, new Envelope(0.002f, 0.02f, step * 0.3f), hertz * 2.005f, hertz * 2.005f, i * step, step * 1.4f, edge: 0.6f);
        }
        wave.Hiss(c, 0.02f, new Envelope(0.001f, 0.02f), 5000, 4000, 0, 0.08f);
        return wave.Hall(0.12f, 0.7f);
    }

    /// <summary>Small mechanical clicks: a shutter, a counter, a lock.</summary>
    private static Wave Ratchet(SoundRecipe r)
    {
        var (c, wave) = (r.Chance, r.Canvas());
        var clicks = (int)r.Get("clicks", 2);
        for (var i = 0; i < clicks; i++)
        {
            // Clicks keep to the first 0.7 of the length: two in one second fall at 0 and 0.35.
            var at = r.Seconds * 0.7f * i / clicks;
            wave.Ring(c, 0.8f, 1900 * r.Pitch * c.Near(0.1f), 0.01f, Timbre.Bar, at, 0.0004f);
            wave.Hiss(c, 0.6f, new Envelope(0.0006f, 0.008f), 4600, 2600, at, 0.05f, narrow: 0.8f);
            wave.Ring(c, 0.5f, 420 * r.Pitch, 0.014f, Timbre.Wood, at + 0.002f, 0.0008f);
        }
        return wave;
    }

    /// <summary>Noise that stays, for loops.</summary>
    private static void Steady(Wave wave, Chance c, float gain, float hertz, float narrow)
    {
        // A fall of 1000 seconds is as good as level for a sound this short. The check spares the
        // work, and the draws from Chance, when a recipe turns the layer off.
        if (gain > 0) wave.Hiss(c, gain, new Envelope(0, 1000), hertz, hertz, narrow: narrow, pink: true);
    }

    /// <summary>
    /// Makes a pitch curve that strays around hertz, so a motor does not sound frozen. A new point
    /// is drawn about five times a second and the last lies exactly at seconds.
    /// </summary>
    private static Course Wander(Chance c, float seconds, float hertz, float spread)
    {
        // At least two points, because the loop divides by Length - 1: 0.1 seconds would otherwise
        // give one point and 0 / 0. Two seconds give 11 points, 0.2 apart.
        var points = new (float, float)[Math.Max(2, (int)(seconds * 5) + 1)];
        for (var i = 0; i < points.Length; i++) points[i] = (seconds * i / (points.Length - 1), hertz * c.Near(spread));
        return new Course(points);
    }
}
