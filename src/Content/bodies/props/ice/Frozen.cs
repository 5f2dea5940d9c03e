/*
 * Builds three shapes from tubes, balls, spikes and skins stretched over cross-sections. Each
 * method fills a Sculptor of its own and hands it back, so none depends on another or on the order
 * of calls. The side meant to be seen faces negative z: near legs, ear, eye and shields all lie
 * there. Parts are not joined but pushed into each other, so moving one may open a gap at its
 * root.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.ice;

/// <summary>What the ice has closed round. The middle of each lies on 0.</summary>
public static class Frozen
{
    /// <summary>It walked over the ice in a colder time: 5 long with its tusks.</summary>
    public static Sculptor Mammoth()
    {
        var s = new Sculptor { IsFarBehind = true };
        Colour wool = Hex("6C3C50"), lit = Hex("D89C84"), ivory = Hex("FFF4E0");
        Colour Wool(Vector3 _, float up) => Lerp(wool, lit, 0.45f + 0.55f * up);
        for (var i = 0; i < 4; i++)
        {
            // Odd legs are the near ones, set further forward in z and lit more. The extra 0.42
            // parts the hind pair from the fore pair: x is -1.75, -1.03, 0.11 and 0.83.
            var (x, isNear) = (-1.75f + 0.72f * i + (i > 1 ? 0.42f : 0), i % 2 == 1);
            s.Tube([new(x, -0.3f, isNear ? -0.2f : -0.08f), new(x + 0.1f, -1.1f, isNear ? -0.2f : -0.08f), new(x - 0.02f, -1.75f, isNear ? -0.2f : -0.08f),
                new(x, -1.75f, 0)], 6, static t => 0.3f - 0.06f * t, t => Lerp(wool, lit, (isNear ? 0.4f : 0.1f) * (1 - t)));
        }
        // The last section stops blunt at x 1.4, which the head hides, as it begins at 0.92.
        s.Loft(Sculptor.Sections(9, new(-2.3f, 0.2f, -0.3f, 0.1f), new(-1.9f, 0.66f, -0.8f, 0.4f), new(-0.6f, 0.95f, -0.95f, 0.55f),
            new(0.5f, 1.35f, -0.85f, 0.55f), new(1.05f, 1.1f, -0.5f, 0.4f), new(1.4f, 0.7f, -0.1f, 0.2f)), 9, Wool);
        // Its wool hangs down in strands.
        for (var i = 0; i < 8; i++)
        {
            var x = -1.8f + 0.4f * i;
            // Tips end by turns at -1.22 and -1.38, so the fringe is ragged.
            s.Spike(new(x, -0.6f, -0.42f), new(x - 0.12f, -1.22f - 0.16f * (i % 2), -0.36f), Vector3.UnitX, 0.26f, 0.06f, Lerp(wool, lit, 0.35f), wool);
        }
        s.Ball(new(1.5f, 0.98f, -0.2f), new Vector3(0.58f, 0.78f, 0.42f), 6, 9, unit => Wool(unit, unit.Y));
        s.Tube([new(1.9f, 0.7f, -0.3f), new(2.2f, 0.05f, -0.3f), new(2.15f, -0.7f, -0.28f), new(2.3f, -1.25f, -0.25f), new(2.62f, -1.4f, -0.2f)], 6,
            static t => 0.26f - 0.16f * t, t => Lerp(lit, wool, 0.3f + 0.5f * t));
        // Squaring t keeps the tusk stout for long and thins it late: 0.14 at the root, still 0.11
        // halfway, 0.014 at the tip.
        s.Tube([new(1.75f, 0.35f, -0.5f), new(2.2f, -0.35f, -0.55f), new(2.8f, -0.5f, -0.5f), new(3.2f, -0.12f, -0.4f), new(3.22f, 0.45f, -0.3f)], 5,
            static t => 0.14f * (1 - 0.9f * t * t), _ => ivory);
        // A flat disc just before the head, whose surface lies near z -0.51 here. It is darker
        // than the head, or it would be lost against it.
        s.Ball(new(1.12f, 0.85f, -0.56f), new Vector3(0.26f, 0.42f, 0.06f), 4, 7, unit => Lerp(wool, lit, 0.25f + 0.2f * unit.Y));
        // It sleeps.
        s.Tube([new(1.6f, 1, -0.62f), new(1.72f, 0.93f, -0.63f), new(1.85f, 1, -0.6f)], 3, static _ => 0.035f, _ => wool * 0.5f);
        return s;
    }

    /// <summary>A ship of those who sailed north, and of whom nobody heard again: 7 long.</summary>
    public static Sculptor Longboat()
    {
        var s = new Sculptor { IsFarBehind = true };
        Colour wood = Hex("5C5480"), dark = Hex("30305C"), sail = Hex("A4B8DC");
        s.Tube([new(-0.1f, -0.7f, -0.1f), new(0, 0.7f, -0.1f), new(0.12f, 1.75f, -0.08f)], 5, static t => 0.11f - 0.05f * t, _ => wood);
        // Its sail is furled.
        s.Tube([new(-1.5f, 1, -0.16f), new(-1.2f, 1.08f, -0.16f), new(0, 1.24f, -0.2f), new(1.2f, 1.52f, -0.16f), new(1.5f, 1.58f, -0.16f)], 6,
            static t => t is > 0.1f and < 0.9f ? 0.21f : 0.05f, t => t is > 0.1f and < 0.9f ? sail : wood);
        // Planks alternate with the parity of the floor, each about 0.29 of up: 0 gives 10 and
        // plain wood, 0.3 gives 11 and the darker one.
        s.Patchwork([new(-3.1f, 0.95f, 0.75f, 0.05f), new(-2.75f, 0.3f, -0.1f, 0.2f), new(-1.8f, -0.12f, -0.75f, 0.42f), new(0, -0.3f, -1.05f, 0.5f),
            new(1.8f, -0.12f, -0.75f, 0.42f), new(2.75f, 0.3f, -0.1f, 0.2f), new(3.1f, 0.95f, 0.75f, 0.05f)], 14,
            (at, up) => (int)MathF.Floor(up * 3.4f + 10) % 2 == 0 ? wood : Lerp(wood, dark, 0.6f));
        for (var i = 0; i < 6; i++)
        {
            // The parabola lets the row of shields follow the curve of the hull's upper edge:
            // -0.04 at both ends, -0.31 in the middle.
            var middle = new Vector3(-1.9f + 0.76f * i, -0.32f + 0.045f * (i - 2.5f) * (i - 2.5f), -0.5f);
            // The colour reads the loop's i, which all turns share, so it must be asked for before
            // the next turn.
            s.Ball(middle, new Vector3(0.3f, 0.3f, 0.07f), 4, 9, _ => i % 2 == 0 ? Hex("8C4468") : Hex("88A4C8"));
            // The boss stands out 0.04 beyond the shield, 0.11 against 0.07.
            s.Ball(middle - new Vector3(0, 0, 0.06f), new Vector3(0.09f, 0.09f, 0.05f), 3, 6, _ => dark);
        }
        // A dragon looks ahead, and its tail is the stern.
        s.Tube([new(2.95f, 0.6f, 0), new(3.35f, 1.15f, -0.05f), new(3.3f, 1.65f, -0.08f), new(3.55f, 1.8f, -0.08f), new(3.95f, 1.62f, -0.05f)], 5,
            static t => 0.17f - 0.08f * t, _ => wood);
        s.Spike(new(3.35f, 1.78f, -0.08f), new(3.05f, 2.12f, -0.05f), Vector3.UnitX, 0.13f, 0.08f, wood, sail);
        s.Tube([new(-2.95f, 0.6f, 0), new(-3.4f, 1.1f, -0.05f), new(-3.25f, 1.6f, -0.05f), new(-2.95f, 1.5f, -0.05f)], 5,
            static t => 0.16f - 0.1f * t, _ => wood);
        return s;
    }

    /// <summary>Air that rose from the sea floor until the ice closed round it, 4 high.</summary>
    public static Sculptor FrozenAir()
    {
        var s = new Sculptor { IsFarBehind = true };
        for (var i = 0; i < 13; i++)
        {
            // They wind upwards in two rows, and the highest are the smallest.
            var (up, size) = (i / 12f, (0.42f - 0.022f * i) * (0.7f + 0.6f * Contour.Noise(i + 5)));
            // Odd and even bubbles keep 1.5 apart while one sine sways both rows. The clamp is
            // needed as the shade would run from -0.5 to 1.1.
            s.Ball(new((i % 2 - 0.5f) * 1.5f + 0.5f * MathF.Sin(up * 7), -1.9f + 3.8f * up, 0.05f), new Vector3(size, 0.85f * size, 0.5f * size),
                4, 8, static unit => Lerp(Hex("3C90D0"), Hex("C8F0FF"), Maths.Clamp01(0.3f + 0.8f * unit.Y)));
        }
        return s;
    }
}
