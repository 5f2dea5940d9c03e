/*
 * Builds one-off background models as meshes of tubes, lofts, balls and spikes. The methods don't
 * call one another and keep nothing between calls: each starts a new Sculptor, marks it
 * IsFarBehind, adds shapes in local coordinates and returns it. In those coordinates x runs along
 * the model, y goes up, and a smaller z lies nearer the viewer, as the near legs of the mammoth
 * show. Spool gives a single piece of a row, and SerpentHead puts its neck at x = 0 so that such a
 * row can go on from there. Thickness and colour are mostly callbacks, given t along a tube or a
 * height on a surface.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

/// <summary>Those of which there is only one in a sea, or few.</summary>
public static partial class Fossils
{
    /// <summary>A piece of a backbone that is 1 long, for a row of them: with a rib that reaches down, or with none as in a neck or a tail.</summary>
    public static Sculptor Spool(bool hasRib)
    {
        var s = new Sculptor { IsFarBehind = true };
        if (hasRib)
        {
            // The rib bows towards the viewer, to z = -0.26, and comes back to 0.04 at its tip,
            // while its radius shrinks from 0.17 to 0.07.
            s.Tube([new(0, -0.05f, -0.1f), new(0.3f, -0.5f, -0.26f), new(0.42f, -1.1f, -0.26f), new(0.3f, -1.75f, -0.14f), new(0, -2.25f, 0.04f)], 5,
                static t => 0.17f - 0.1f * t, static t => Lerp(quiet, old, 0.2f + 0.8f * t));
        }
        // The radius is 0.18 in the middle (t = 0.5) and grows to 0.18 + 0.56 * 0.5 * 0.75 = 0.39
        // at both ends, which gives the waist of a vertebra. The points stop at 0.42 either side,
        // so pieces set 1 apart leave 0.16 between their end points.
        s.Tube([new(-0.42f, 0, 0), new(-0.3f, 0, 0), new(0, 0, 0), new(0.3f, 0, 0), new(0.42f, 0, 0)], 7,
            static t => 0.18f + 0.56f * MathF.Abs(t - 0.5f) * (1.25f - MathF.Abs(t - 0.5f)),
            static t => Lerp(old, quiet, 0.35f + 1.3f * MathF.Abs(t - 0.5f)));
        // The radius falls slowly to about 0.1 and only becomes 0 at t = 1, which closes the tip
        // of this upper spur.
        s.Tube([new(0, 0.1f, 0), new(0.16f, 0.42f, 0), new(0.42f, 0.66f, 0), new(0.5f, 0.7f, 0)], 5, static t => t < 1 ? 0.14f - 0.04f * t : 0,
            static t => Lerp(quiet, old, 0.5f * t));
        return s;
    }

    /// <summary>The skull of a sea serpent, which looks to the left: 4 long from its neck on 0 to its nose.</summary>
    public static Sculptor SerpentHead()
    {
        var s = new Sculptor { IsFarBehind = true };
        // A section holds x, the upper edge, the lower edge and the depth, in order from nose to
        // neck. The last one ends at x = 0.1, a little past the neck, so that it overlaps what
        // joins there.
        s.Loft(Sculptor.Sections(9, new(-4, -0.1f, -0.35f, 0.1f), new(-3.4f, 0.22f, -0.38f, 0.3f), new(-2.2f, 0.4f, -0.36f, 0.4f),
            new(-1.3f, 0.98f, -0.4f, 0.5f), new(-0.5f, 0.86f, -0.42f, 0.46f), new(0.1f, 0.3f, -0.3f, 0.2f)), 9,
            static (_, up) => Lerp(old, quiet, 0.75f + 0.35f * up));
        // Its jaw has sunk, as if it still roared.
        s.Tube([new(-0.35f, -0.45f, -0.1f), new(-1.2f, -1.12f, -0.16f), new(-2.4f, -1.5f, -0.14f), new(-3.5f, -1.52f, 0)], 5,
            static t => 0.26f - 0.13f * t, static t => Lerp(quiet, old, 0.4f * t));
        // Upper teeth hang from y = -0.3 and shorten towards the nose, from 0.56 to 0.26. Their x
        // runs from -1.5 to -3.54.
        for (var i = 0; i < 7; i++)
        {
            var x = -1.5f - 0.34f * i;
            s.Spike(new(x, -0.3f, -0.16f), new(x + 0.1f, -0.86f + 0.05f * i, -0.2f), Vector3.UnitX, 0.12f, 0.08f, quiet, bone);
            // The roots sink by 0.04 a tooth to follow the sloping jaw. There are only six, as a
            // seventh would stand at x = -3.64, beyond the end of the jaw at -3.5.
            if (i < 6) s.Spike(new(x - 0.1f, -1.26f - 0.04f * i, -0.14f), new(x, -0.88f - 0.05f * i, -0.16f), Vector3.UnitX, 0.1f, 0.08f, quiet, bone);
        }
        // Both horns sweep back past the neck to x = 1.1 and 1.05, so they overhang the start of
        // whatever follows the skull.
        foreach (var (from, to) in ((Vector3, Vector3)[])[(new(-0.7f, 0.78f, -0.1f), new(1.1f, 1.35f, 0)), (new(-0.2f, 0.5f, -0.16f), new(1.05f, 0.75f, 0))])
            s.Spike(from, to, Vector3.UnitX, 0.24f, 0.16f, Lerp(quiet, old, 0.5f), quiet);
        // Sockets are not cut out. They are flat balls in the hollow colour, set so far forward
        // (here to z = -0.52) that they show on the near side of the skull.
        s.Ball(new(-1.35f, 0.42f, -0.45f), new Vector3(0.34f, 0.24f, 0.07f), 4, 9, static _ => hollow);
        s.Ball(new(-3.45f, 0, -0.3f), new Vector3(0.16f, 0.09f, 0.06f), 3, 7, static _ => hollow);
        return s;
    }

    /// <summary>A lizard that hunted on the land before it sank, 7 long, with its head thrown back.</summary>
    public static Sculptor Tyrant()
    {
        var s = new Sculptor { IsFarBehind = true };
        // Pairs of t and height along the spine, from the tail at 0 through the low hips to the
        // raised neck at 1.
        var back = Contour.Through((0, 1.5f), (0.2f, 0.35f), (0.45f, 0.2f), (0.7f, 0.75f), (0.88f, 1.35f), (1, 1.95f));
        // Hips, ribs, shoulder and head all hang from this curve, with x going from -3.7 to 1.9.
        // Knees, toes and the ends of the arm are fixed points instead, so they must be moved by
        // hand if the curve changes.
        Vector3 Back(float t) => new(-3.7f + 5.6f * t, back.At(t) - 0.3f, 0);
        // Legs that still run.
        foreach (var (knee, heel, toe) in ((Vector3, Vector3, Vector3)[])
            [(new(0.55f, -1.05f, -0.1f), new(-0.35f, -1.6f, -0.1f), new(0.1f, -2.15f, 0)),
                (new(-0.75f, -1.15f, 0), new(-1.75f, -1.3f, 0), new(-2.05f, -1.95f, 0))])
        {
            s.Tube([Back(0.47f), knee, heel, toe], 5, static t => 0.2f - 0.1f * t, static t => Lerp(quiet, old, 0.15f + 0.4f * t));
            // Three claws fan out from the toe, with tips at -0.32, -0.12 and 0.08 from its
            // height.
            for (var i = -1; i <= 1; i++) s.Spike(toe, toe + new Vector3(0.42f, -0.12f + 0.2f * i, -0.05f), Vector3.UnitY, 0.08f, 0.07f, quiet, old);
        }
        // The thickness grows from 0.07 at the tip of the tail to 0.24 at t = 2/3, and the Min
        // holds it there up to the head.
        Chain(s, 17, Back, static t => 0.07f + 0.17f * MathF.Sin(MathF.Min(1, t * 1.5f) * 0.5f * MathF.PI));
        for (var i = 0; i < 7; i++)
        {
            // The sine makes the ribcage deepest near its middle: reach is about 0.95 for the
            // first rib, 1.33 for the third and fourth, and 0.61 for the last.
            var (from, reach) = (Back(0.54f + i * 0.05f), 1.35f * MathF.Sin((i + 2.5f) / 10 * MathF.PI));
            s.Tube([from, from + new Vector3(0.06f, -0.5f * reach, -0.2f), from + new Vector3(-0.2f, -reach, 0)], 4,
                static t => 0.1f - 0.05f * t, static t => Lerp(quiet, old, 0.6f * t));
        }
        s.Tube([Back(0.85f) - new Vector3(0, 0.3f, 0.1f), new(1.65f, -0.15f, -0.1f), new(1.95f, 0.05f, 0)], 4,
            static t => 0.09f - 0.05f * t, static _ => quiet);
        // Skull, jaw, teeth and sockets are placed from this point, so the head moves as a whole
        // with the end of the spine.
        var head = Back(1);
        s.Loft(Sculptor.Sections(8, new(head.X - 0.3f, head.Y + 0.35f, head.Y - 0.3f, 0.2f), new(head.X + 0.3f, head.Y + 0.62f, head.Y - 0.25f, 0.36f),
            new(head.X + 1.1f, head.Y + 0.5f, head.Y - 0.1f, 0.3f), new(head.X + 1.75f, head.Y + 0.2f, head.Y, 0.14f)), 8,
            static (_, up) => Lerp(old, quiet, 0.8f + 0.3f * up));
        s.Tube([head + new Vector3(-0.1f, -0.3f, -0.05f), head + new Vector3(0.7f, -0.72f, -0.08f), head + new Vector3(1.5f, -0.66f, 0)], 5,
            static t => 0.2f - 0.1f * t, static _ => Lerp(quiet, old, 0.25f));
        for (var i = 0; i < 5; i++)
        {
            var at = head + new Vector3(0.55f + 0.24f * i, -0.1f + 0.02f * i, -0.14f);
            s.Spike(at, at + new Vector3(0.02f, -0.32f, 0), Vector3.UnitX, 0.1f, 0.08f, bone, bone);
        }
        s.Ball(head + new Vector3(0.3f, 0.24f, -0.34f), new Vector3(0.19f, 0.15f, 0.06f), 4, 8, static _ => hollow);
        s.Ball(head + new Vector3(0.85f, 0.22f, -0.3f), new Vector3(0.2f, 0.1f, 0.06f), 4, 8, static _ => hollow);
        return s;
    }

    /// <summary>It walked over the ice in a colder time: 5 long with its tusks.</summary>
    public static Sculptor Mammoth()
    {
        var s = new Sculptor { IsFarBehind = true };
        // These are locals, so the callbacks that use them cannot be static like those of the
        // skeletons.
        Colour wool = Hex("2C3474"), lit = Hex("6C7CC4"), ivory = Hex("D4ECF8");
        // It has the shape of a Loft callback, and the ball of the head calls it too, with unit.Y
        // as the height.
        Colour Wool(Vector3 _, float up) => Lerp(wool, lit, 0.45f + 0.55f * up);
        for (var i = 0; i < 4; i++)
        {
            // The legs stand at x = -1.75, -1.03, 0.11 and 0.83: the extra 0.42 parts the hind
            // pair from the front pair. Odd ones are the near legs, set further forward and lit
            // more.
            var (x, isNear) = (-1.75f + 0.72f * i + (i > 1 ? 0.42f : 0), i % 2 == 1);
            s.Tube([new(x, -0.3f, isNear ? -0.2f : -0.08f), new(x + 0.1f, -1.1f, isNear ? -0.2f : -0.08f), new(x - 0.02f, -1.75f, isNear ? -0.2f : -0.08f),
                new(x, -1.75f, 0)], 6, static t => 0.3f - 0.06f * t, t => Lerp(wool, lit, (isNear ? 0.4f : 0.1f) * (1 - t)));
        }
        s.Loft(Sculptor.Sections(9, new(-2.3f, 0.2f, -0.3f, 0.1f), new(-1.9f, 0.66f, -0.8f, 0.4f), new(-0.6f, 0.95f, -0.95f, 0.55f),
            new(0.5f, 1.35f, -0.85f, 0.55f), new(1.05f, 1.1f, -0.5f, 0.4f), new(1.4f, 0.7f, -0.1f, 0.2f)), 9, Wool);
        // Its wool hangs down in strands.
        for (var i = 0; i < 8; i++)
        {
            var x = -1.8f + 0.4f * i;
            // Odd strands hang 0.16 lower, which makes the hem uneven.
            s.Spike(new(x, -0.6f, -0.42f), new(x - 0.12f, -1.22f - 0.16f * (i % 2), -0.36f), Vector3.UnitX, 0.26f, 0.06f, Lerp(wool, lit, 0.35f), wool);
        }
        s.Ball(new(1.5f, 0.98f, -0.2f), new Vector3(0.58f, 0.78f, 0.42f), 6, 9, unit => Wool(unit, unit.Y));
        s.Tube([new(1.9f, 0.7f, -0.3f), new(2.2f, 0.05f, -0.3f), new(2.15f, -0.7f, -0.28f), new(2.3f, -1.25f, -0.25f), new(2.62f, -1.4f, -0.2f)], 6,
            static t => 0.26f - 0.16f * t, t => Lerp(lit, wool, 0.3f + 0.5f * t));
        // With t squared the tusk stays thick for long and thins late: 0.14 at the root, about
        // 0.11 halfway and 0.014 at the tip.
        s.Tube([new(1.75f, 0.35f, -0.5f), new(2.2f, -0.35f, -0.55f), new(2.8f, -0.5f, -0.5f), new(3.2f, -0.12f, -0.4f), new(3.22f, 0.45f, -0.3f)], 5,
            static t => 0.14f * (1 - 0.9f * t * t), _ => ivory);
        // The ear takes a weight of only 0.05 to 0.45, darker than most of the head, so that it
        // stands out against it.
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
        // Planks are bands of up, each 1 / 3.4 or about 0.29 high. At up = 0 the floor is 10,
        // even, so wood; at 0.3 it is 11, so the darker mix. The 10 is even and leaves that order
        // as it is.
        s.Patchwork([new(-3.1f, 0.95f, 0.75f, 0.05f), new(-2.75f, 0.3f, -0.1f, 0.2f), new(-1.8f, -0.12f, -0.75f, 0.42f), new(0, -0.3f, -1.05f, 0.5f),
            new(1.8f, -0.12f, -0.75f, 0.42f), new(2.75f, 0.3f, -0.1f, 0.2f), new(3.1f, 0.95f, 0.75f, 0.05f)], 14,
            (at, up) => (int)MathF.Floor(up * 3.4f + 10) % 2 == 0 ? wood : Lerp(wood, dark, 0.6f));
        for (var i = 0; i < 6; i++)
        {
            // The square lifts the outer shields, to about -0.04 against -0.31 in the middle, so
            // the row follows the curved rim of the hull.
            var middle = new Vector3(-1.9f + 0.76f * i, -0.32f + 0.045f * (i - 2.5f) * (i - 2.5f), -0.5f);
            // The callback captures i itself, which a for loop shares between its turns, so the
            // alternating colours rely on Ball calling it before the loop goes on.
            s.Ball(middle, new Vector3(0.3f, 0.3f, 0.07f), 4, 9, _ => i % 2 == 0 ? Hex("8C4468") : Hex("88A4C8"));
            s.Ball(middle - new Vector3(0, 0, 0.06f), new Vector3(0.09f, 0.09f, 0.05f), 3, 6, _ => dark);
        }
        // A dragon looks ahead, and its tail is the stern.
        s.Tube([new(2.95f, 0.6f, 0), new(3.35f, 1.15f, -0.05f), new(3.3f, 1.65f, -0.08f), new(3.55f, 1.8f, -0.08f), new(3.95f, 1.62f, -0.05f)], 5,
            static t => 0.17f - 0.08f * t, _ => wood);
        s.Spike(new(3.35f, 1.78f, -0.08f), new(3.05f, 2.12f, -0.05f), Vector3.UnitX, 0.13f, 0.08f, wood, sail);
        // Neck and tail both start at y = 0.6, just inside the ends of the hull at x = 3.1 and
        // -3.1, so no gap shows at the joints.
        s.Tube([new(-2.95f, 0.6f, 0), new(-3.4f, 1.1f, -0.05f), new(-3.25f, 1.6f, -0.05f), new(-2.95f, 1.5f, -0.05f)], 5,
            static t => 0.16f - 0.1f * t, _ => wood);
        return s;
    }

    /// <summary>Air that rose from the sea floor until the ice closed round it, 4 high.</summary>
    public static Sculptor FrozenAir()
    {
        var s = new Sculptor { IsFarBehind = true };
        // The count of 13 belongs with the 12 that divides i: up then runs from exactly 0 to 1,
        // and the heights from -1.9 to 1.9.
        for (var i = 0; i < 13; i++)
        {
            // They wind upwards in two rows, and the highest are the smallest.
            var (up, size) = (i / 12f, (0.42f - 0.022f * i) * (0.7f + 0.6f * Contour.Noise(i + 5)));
            // Even and odd bubbles sit 0.75 to either side, and both rows sway by the same sine, a
            // little over one full wave. The clamp is needed as the weight would run from -0.5 at
            // the bottom of a bubble to 1.1 at its top.
            s.Ball(new((i % 2 - 0.5f) * 1.5f + 0.5f * MathF.Sin(up * 7), -1.9f + 3.8f * up, 0.05f), new Vector3(size, 0.85f * size, 0.5f * size),
                4, 8, static unit => Lerp(Hex("3C90D0"), Hex("C8F0FF"), Maths.Clamp01(0.3f + 0.8f * unit.Y)));
        }
        return s;
    }
}
