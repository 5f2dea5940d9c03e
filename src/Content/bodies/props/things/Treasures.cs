/*
 * Holds a table that pairs each treasure's name with the method that adds its shapes to a Sculptor
 * supplied by the caller. Pair, Egg, Sitting and Settled are building blocks that several of these
 * methods share. Shapes are laid out by the Place in force when they are added, so a method that
 * tilts a part must set Place back before it adds upright ones. Settled sets Place itself and
 * leaves it at identity, which is why it comes last wherever it is used. Smaller Z is nearer to
 * the player, and flat details lie slightly in front of what they decorate.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.things;

/// <summary>The fifteen sunken things that can be found. Each is about 1 across, stands round its middle and faces the player.</summary>
public static class Treasures
{
    private static readonly Colour gold = Hex("FFC828"), red = Hex("E83838"), black = Hex("242030"), cream = Hex("FFF0D0"),
        brown = Hex("B87438"), tin = Hex("B8C8DC"), green = Hex("38C878"), teal = Hex("18A0A8"), pink = Hex("FF7898");

    /// <summary>In the order of their types.</summary>
    public static readonly (string Name, Action<Sculptor> Make)[] All =
    [
        ("teddy", Teddy), ("dart-board", DartBoard), ("tin-monkey", Monkey), ("toy-robot", Robot), ("false-teeth", Teeth),
        ("brush", Brush), ("radio", Radio), ("egg-picture", EggPicture), ("horseshoe", Horseshoe), ("leaning-tower", Tower),
        ("golden-shrine", Shrine), ("moon-on-a-stick", Moon), ("jade-dragon", Dragon), ("guitar", Guitar), ("sprout", Sprout),
    ];

    /// <summary>Two balls, left and right of the middle.</summary>
    private static void Pair(Sculptor s, Vector3 right, float radius, Colour colour)
    {
        // Only X is mirrored, so the caller gives the right ball, and height and depth are the
        // same for both.
        s.Ball(right, radius, 5, colour);
        s.Ball(right with { X = -right.X }, radius, 5, colour);
    }

    private static void Egg(Sculptor s, Vector3 middle, Vector3 radius, Colour colour) => s.Ball(middle, radius, 6, 10, _ => colour);

    /// <summary>It has lain in the sea for long: a starfish holds on to it, and a young one beside it.</summary>
    private static void Settled(Sculptor s, Vector3 at, Colour tone)
    {
        foreach (var (size, turn, beside) in ((float, float, Vector3)[])[(1, 0.3f, Vector3.Zero), (0.5f, -0.4f, new(0.15f, -0.1f, 0.01f))])
        {
            // The star is drawn round the origin, then shrunk, turned and moved, in that order, so
            // that size and turn do not shift it. It ends 0.03 nearer to the player than the point
            // given. This replaces any Place the caller had set.
            s.Place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(turn) * Matrix4x4.CreateTranslation(at + beside - Vector3.UnitZ * 0.03f);
            Trinkets.Star(s, 5, 0.16f, 0.075f, size == 1 ? tone : Lerp(tone, cream, 0.45f));
        }
        // Callers may have left a tilt behind before this call. Identity here means that none of
        // it reaches whatever is added next.
        s.Place = Matrix4x4.Identity;
    }

    /// <summary>
    /// The body that Teddy and Monkey share. The caller gives the right ear and Pair mirrors it.
    /// Features lie on the surface of the head: at the eyes' X and Y its front is at about Z -0.19,
    /// which is where their middles are, so half of each eye stands out.
    /// </summary>
    private static void Sitting(Sculptor s, Colour fur, Colour body, Vector3 ear)
    {
        Egg(s, new(0, -0.2f, 0), new(0.26f, 0.3f, 0.22f), body);
        Egg(s, new(0, 0.26f, 0), new(0.26f, 0.23f, 0.22f), fur);
        Egg(s, new(0, 0.2f, -0.17f), new(0.13f, 0.1f, 0.09f), cream);
        s.Ball(new(0, 0.24f, -0.26f), 0.035f, 3, black);
        Pair(s, ear, 0.1f, fur);
        Pair(s, new(0.1f, 0.33f, -0.19f), 0.035f, black);
        Pair(s, new(0.22f, -0.42f, -0.14f), 0.13f, fur);
    }

    private static void Teddy(Sculptor s)
    {
        Sitting(s, brown, brown, new(0.2f, 0.45f, 0));
        Pair(s, new(0.29f, -0.1f, -0.06f), 0.11f, brown);
        Pair(s, new(0.07f, 0.03f, -0.18f), 0.07f, red);
        // His belly is worn.
        Egg(s, new(0, -0.22f, -0.14f), new(0.17f, 0.2f, 0.1f), Hex("E8B878"));
        Settled(s, new(-0.2f, -0.36f, -0.26f), Hex("FF9838"));
    }

    private static void Monkey(Sculptor s)
    {
        // The ears sit lower and further out than the teddy's, at the sides of the head, and the
        // darker fur sets the cream muzzle off.
        Sitting(s, brown * 0.6f, red, new(0.29f, 0.27f, 0));
        s.Rod(new(0, 0.44f, 0), new(0, 0.6f, 0), 0.1f, red, 8);
        for (var side = -1; side <= 1; side += 2) Egg(s, new(side * 0.24f, -0.1f, -0.24f), new(0.08f, 0.18f, 0.16f), gold);
        s.Rod(new(0, -0.2f, 0.1f), new(0.45f, -0.2f, 0.1f), 0.025f, tin);
        s.Arc(new(0.5f, -0.2f, 0.1f), new(0.06f, 0.13f), 0, 360, 0.025f, tin);
        Settled(s, new(-0.2f, 0.42f, -0.16f), teal);
    }

    /// <summary>Twenty fields in two tones, as everyone knows them, with a narrow ring of red and green at their end and in their middle.</summary>
    private static void DartBoard(Sculptor s)
    {
        // The disc is turned round Y, so this tips its upper side towards the player: height 0.03
        // becomes Z -0.03, and the fields at -0.045 lie just in front of it.
        s.Place = Matrix4x4.CreateRotationX(-MathF.PI / 2);
        s.Lathe([(0, 0.03f), (0.5f, 0.03f), (0.55f, 0), (0.5f, -0.04f), (0, -0.04f)], 20, static _ => black);
        s.Place = Matrix4x4.Identity;
        s.NewSurface();
        float[] rings = [0.08f, 0.25f, 0.31f, 0.42f, 0.48f];
        for (var field = 0; field < 20; field++)
            for (var ring = 0; ring + 1 < rings.Length; ring++)
            {
                // Bands 1 and 3, from 0.25 to 0.31 and from 0.42 to 0.48, are the narrow ones in
                // red and green. Twenty is even, so the tones also alternate between field 19 and
                // field 0.
                var tone = (ring % 2, field % 2) switch { (0, 0) => Hex("38304C"), (0, _) => cream, (_, 0) => red, _ => green };
                // Each quad makes its own four corners, because a corner carries one tone and
                // neighbours differ.
                int At(float radius, int side)
                {
                    // Half a field is taken off, so that field 0 straddles the top, from -9 to 9
                    // degrees.
                    var (sin, cos) = MathF.SinCos((field + side - 0.5f) * MathF.Tau / 20);
                    return s.Corner(new(radius * sin, radius * cos, -0.045f), tone);
                }
                s.Quad(At(rings[ring], 1), At(rings[ring + 1], 1), At(rings[ring + 1], 0), At(rings[ring], 0));
            }
        // Its radius of 0.09 covers the hole of 0.08 that the innermost band leaves.
        Egg(s, new(0, 0, -0.03f), new(0.09f, 0.09f, 0.035f), green);
        s.Ball(new(0, 0, -0.05f), 0.04f, 4, red);
        s.Rod(new(0.05f, 0.05f, 0), new(0.3f, 0.3f, -0.35f), 0.02f, tin);
        s.Spike(new(0.32f, 0.32f, -0.38f), new(0.18f, 0.18f, -0.18f), Vector3.UnitX, 0.09f, 0.09f, gold, gold);
        Settled(s, new(-0.4f, -0.36f, -0.06f), Hex("FF9838"));
    }

    private static void Robot(Sculptor s)
    {
        s.Slab(new(0, -0.06f, 0), new(0.22f, 0.2f, 0.15f), Hex("3888E8"));
        s.Slab(new(0, 0.29f, 0), new(0.17f, 0.13f, 0.14f), tin);
        // The body's front is at -0.15 and this pane at -0.155. In the same plane the two would
        // fight over which one shows.
        s.Pane(new(0, -0.04f, -0.155f), 0.13f, 0.09f, gold);
        s.Pane(new(0, 0.22f, -0.145f), 0.09f, 0.02f, black);
        Pair(s, new(0.08f, 0.32f, -0.13f), 0.05f, red);
        s.Rod(new(0, 0.4f, 0), new(0, 0.55f, 0), 0.015f, tin);
        s.Ball(new(0, 0.57f, 0), 0.05f, 4, red);
        for (var side = -1; side <= 1; side += 2)
        {
            s.Slab(new(side * 0.12f, -0.4f, 0), new(0.08f, 0.15f, 0.11f), red);
            // The height of the hand is multiplied by side as well, so the right arm is raised to
            // 0.18 and the left one hangs to -0.18.
            s.Rod(new(side * 0.2f, 0.07f, 0), new(side * 0.4f, side * 0.18f, -0.05f), 0.055f, tin);
            s.Ball(new(side * 0.41f, side * 0.19f, -0.05f), 0.08f, 4, red);
        }
        Settled(s, new(0.17f, -0.18f, -0.18f), Hex("FF9838"));
    }

    private static void Teeth(Sculptor s)
    {
        for (var jaw = -1; jaw <= 1; jaw += 2)
        {
            Egg(s, new(0, jaw * 0.24f, 0), new(0.46f, 0.14f, 0.34f), Hex("FF6888"));
            for (var i = -3; i <= 3; i++)
            {
                // Seven teeth follow an ellipse of 0.4 by 0.29, up to about 62 degrees to either
                // side. The product is 2 at i = 2 in the upper jaw and at i = -2 in the lower, so
                // each jaw has one gold tooth, on opposite sides.
                s.Slab(new(MathF.Sin(i * 0.36f) * 0.4f, jaw * 0.13f, -MathF.Cos(i * 0.36f) * 0.29f), new(0.055f, 0.08f, 0.04f), i * jaw == 2 ? gold : White);
            }
        }
        // It lies behind the teeth and shows dark through the gap of 0.1 between the two rows.
        Egg(s, new(0, 0, 0.15f), new(0.34f, 0.22f, 0.14f), Hex("801838"));
        Settled(s, new(0.36f, 0.3f, -0.24f), Hex("FFB838"));
    }

    private static void Brush(Sculptor s)
    {
        s.Place = Matrix4x4.CreateRotationZ(-0.6f);
        // Radius 0 at the start closes the end of the handle. The next point is only 0.07 further
        // on, so the handle is at nearly full width at once and then narrows to 0.03.
        s.Tube([new(0, -0.62f, 0), new(0, -0.55f, 0), new(0, -0.2f, 0), new(0, 0.3f, 0)], 7, static t => t == 0 ? 0 : 0.09f - 0.06f * t,
            static _ => Hex("F050A0"));
        var head = new Vector3(0, 0.35f, 0);
        for (var i = 0; i < 40; i++)
        {
            // Steps of 2.4 radians, about 137.5 degrees, keep the bristles from lining up in
            // columns, while the height climbs evenly from -1.2 to about 1.24. Unit brings them
            // all to one length, so the tips lie on a ball of radius 0.3.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            s.Spike(head, head + new Vector3(cos, i / 16f - 1.2f, sin).Unit() * 0.3f, new(0.3f, 1, 0.2f), 0.08f, 0.08f, tin, White);
        }
        s.Place = Matrix4x4.Identity;
        Settled(s, new(-0.26f, -0.38f, -0.09f), Hex("FFB838"));
    }

    private static void Radio(Sculptor s)
    {
        s.Slab(Vector3.Zero, new(0.48f, 0.3f, 0.16f), Hex("E85838"));
        s.Pane(new(-0.17f, 0, -0.165f), 0.24f, 0.23f, cream);
        // Case, cloth and slats are at Z -0.16, -0.165 and -0.17, each just in front of the one
        // before.
        for (var i = -2; i <= 2; i++) s.Pane(new(-0.17f, i * 0.085f, -0.17f), 0.2f, 0.015f, brown * 0.6f);
        Egg(s, new(0.27f, 0.09f, -0.16f), new(0.14f, 0.14f, 0.04f), gold);
        foreach (var x in (float[])[0.19f, 0.35f]) s.Ball(new(x, -0.17f, -0.17f), 0.05f, 4, black);
        // Its middle is on the top of the case, at 0.3, so half an ellipse is enough to meet the
        // case at both ends.
        s.Arc(new(0, 0.3f, 0), new(0.25f, 0.13f), 0, 180, 0.03f, black);
        s.Rod(new(0.36f, 0.3f, 0), new(0.55f, 0.65f, 0), 0.015f, tin);
        Settled(s, new(-0.42f, -0.22f, -0.2f), pink);
    }

    /// <summary>A gentleman egg. Without a face it would be a picture that is missing.</summary>
    private static void EggPicture(Sculptor s)
    {
        // The picture is 0.48 high to either side, so the blend runs from 0.02 at the bottom to
        // 0.98 at the top.
        s.Box(Vector3.Zero, new(0.38f, 0.48f, 0.03f), static p => Lerp(Hex("104858"), Hex("40B8A8"), 0.5f + p.Y));
        for (var side = -1; side <= 1; side += 2)
        {
            s.Tube([new(side * 0.4f, -0.5f, 0), new(side * 0.4f, 0.5f, 0)], 6, static _ => 0.075f, static _ => gold);
            s.Tube([new(-0.4f, side * 0.5f, 0), new(0.4f, side * 0.5f, 0)], 6, static _ => 0.075f, static _ => gold);
            s.Rod(new(side * 0.31f, -0.43f, -0.04f), new(side * 0.31f, 0.43f, -0.04f), 0.022f, brown);
            s.Rod(new(-0.32f, side * 0.42f, -0.04f), new(0.32f, side * 0.42f, -0.04f), 0.022f, brown);
            // These cover the corners, where the bars of the frame only cross.
            Pair(s, new(0.4f, side * 0.5f, -0.02f), 0.11f, Hex("FFE070"));
        }
        s.Box(new(0, -0.39f, -0.05f), new(0.28f, 0.06f, 0.03f), static _ => Hex("382048"));
        s.Ball(new(0, -0.09f, -0.06f), new Vector3(0.2f, 0.26f, 0.08f), 8, 12, static p => Lerp(Hex("FFD0A0"), Hex("FFFAF0"), 0.6f + 0.5f * p.Y));
        Egg(s, new(0, 0.12f, -0.1f), new(0.23f, 0.035f, 0.06f), black);
        s.Slab(new(0, 0.24f, -0.08f), new(0.14f, 0.12f, 0.05f), black);
        s.Slab(new(0, 0.165f, -0.085f), new(0.145f, 0.03f, 0.055f), red);
        foreach (var x in (float[])[-0.08f, 0.08f])
        {
            Egg(s, new(x, 0, -0.14f), new(0.045f, 0.055f, 0.02f), White);
            // The shift of 0.01 is not mirrored, so both pupils look the same way.
            s.Ball(new(x + 0.01f, -0.005f, -0.16f), 0.025f, 4, black);
            // One half of the moustache. X carries the sign, which mirrors it, and the width falls
            // from about 0.047 in the middle to almost nothing at the tip.
            s.Tube([new(0, -0.1f, -0.15f), new(x * 0.8f, -0.12f, -0.15f), new(x * 2, -0.06f, -0.13f)], 5, static t => 0.045f * (1.05f - t),
                static _ => Hex("703818"));
            Egg(s, new(x, -0.27f, -0.14f), new(0.075f, 0.05f, 0.03f), red);
        }
        s.Arc(new(0.08f, 0, -0.16f), new(0.065f), 0, 360, 0.012f, gold, 10);
        s.Ball(new(0, -0.27f, -0.16f), 0.03f, 4, gold);
        Settled(s, new(0.4f, -0.44f, -0.12f), pink);
    }

    private static void Horseshoe(Sculptor s)
    {
        // The arc spans 290 degrees and leaves the gap between 55 and 125 degrees, at the top. The
        // balls of the next line sit on its ends: 0.36 * cos 55 is 0.21 and 0.44 * sin 55 is 0.36.
        s.Arc(Vector3.Zero, new(0.36f, 0.44f), 125, 415, 0.11f, tin, 14);
        Pair(s, new(0.21f, 0.36f, 0), 0.12f, tin);
        for (var i = 0; i < 3; i++) Pair(s, new(0.36f * MathF.Cos(0.4f - i * 0.7f), 0.44f * MathF.Sin(0.4f - i * 0.7f), -0.09f), 0.035f, gold);
        Settled(s, new(-0.26f, -0.3f, -0.12f), red);
    }

    private static void Tower(Sculptor s)
    {
        // The base is added before Place is tilted, so it stays level while the tower leans.
        s.Lathe([(0, -0.45f), (0.36f, -0.45f), (0.38f, -0.55f), (0, -0.55f)], 10, static _ => green);
        s.Place = Matrix4x4.CreateRotationZ(-0.2f);
        for (var floor = 0; floor < 5; floor++)
        {
            // Floors are 0.21 high and stacked without gaps. The lowest starts at -0.48, inside
            // the base whose top is at -0.45, so the lean opens no crack there.
            var (y, radius) = (floor * 0.21f - 0.48f, floor == 4 ? 0.14f : 0.2f);
            s.Lathe([(0, y + 0.21f), (radius + 0.04f, y + 0.21f), (radius, y + 0.16f), (radius, y)], 10, static _ => cream);
            // The wall curves away from the player, so the outer windows are set 0.015 further
            // back than the middle one.
            for (var i = -1; i <= 1; i++) s.Pane(new(i * radius * 0.55f, y + 0.09f, -radius - (i == 0 ? 0.005f : -0.01f)), 0.028f, 0.05f, brown * 0.6f);
        }
        s.Place = Matrix4x4.Identity;
        Settled(s, new(-0.26f, -0.44f, -0.3f), pink);
    }

    /// <summary>Two roofs with lifted corners, red pillars, and a golden shark who lives between them.</summary>
    private static void Shrine(Sculptor s)
    {
        // Each step is 0.07 high in all, the same as the rise from one to the next, so they touch.
        for (var i = 0; i < 3; i++) s.Slab(new(0, -0.5f + i * 0.07f, 0), new(0.46f - i * 0.05f, 0.035f, 0.3f - i * 0.03f), gold * (0.7f + 0.15f * i));
        s.Box(new(0, -0.11f, 0.12f), new(0.3f, 0.22f, 0.03f), static _ => Hex("8C1C38"));
        foreach (var x in (float[])[-0.3f, -0.19f, 0.19f, 0.3f]) s.Rod(new(x, -0.33f, -0.17f), new(x, 0.1f, -0.17f), 0.035f, red, 6);
        foreach (var (foot, wide, high) in ((float, float, float)[])[(0.08f, 0.56f, 0.2f), (0.33f, 0.38f, 0.27f)])
        {
            // Four sides make a pyramid, and an eighth of a turn puts a flat side to the front.
            // The stretch must follow the turn, or the roof would lie askew.
            s.Place = Matrix4x4.CreateRotationY(MathF.PI / 4) * Matrix4x4.CreateScale(1.3f, 1, 0.8f);
            s.Lathe([(0, foot + high), (wide * 0.2f, foot + high * 0.6f), (wide * 0.5f, foot + high * 0.25f), (wide, foot), (0, foot - 0.01f)], 4,
                p => Lerp(Hex("E08818"), Hex("FFE070"), Maths.Between(foot, foot + high, p.Y)));
            s.Place = Matrix4x4.Identity;
            // The gilded edge follows the front of the roof, which lies at wide * 0.71 * 0.8,
            // about 0.57 of wide. The roof's corners are at about 0.92 of wide, so the ends run
            // past them and lift.
            s.Tube([new(-wide * 1.1f, foot + 0.12f, -wide * 0.55f), new(-wide * 0.85f, foot + 0.01f, -wide * 0.57f), new(0, foot - 0.01f, -wide * 0.58f),
                new(wide * 0.85f, foot + 0.01f, -wide * 0.57f), new(wide * 1.1f, foot + 0.12f, -wide * 0.55f)], 5, static _ => 0.032f,
                static _ => Hex("FFF0A0"));
        }
        s.Slab(new(0, 0.29f, 0), new(0.15f, 0.06f, 0.1f), red);
        s.Ball(new(0, 0.64f, 0), 0.065f, 5, Hex("FF4050").WithAlpha(0));
        // He shines a little, for he sits in the shade of his roof.
        var shine = Hex("FFD850").WithAlpha(0.02f);
        // The shark's parts lie between the pillars at Z -0.17 and the back wall at 0.12.
        Egg(s, new(0, -0.18f, -0.08f), new(0.14f, 0.08f, 0.06f), shine);
        s.Spike(new(-0.02f, -0.13f, -0.08f), new(-0.06f, 0.02f, -0.08f), Vector3.UnitX, 0.06f, 0.02f, shine, shine);
        foreach (var y in (float[])[-0.25f, -0.09f])
            s.Spike(new(-0.12f, -0.18f, -0.08f), new(-0.2f, y, -0.08f), Vector3.UnitX, 0.035f, 0.02f, shine, shine);
        s.Ball(new(0.08f, -0.16f, -0.14f), 0.02f, 3, black);
        Settled(s, new(0.4f, -0.42f, -0.3f), pink);
    }

    /// <summary>It sleeps, and a star hangs from its tip.</summary>
    private static void Moon(Sculptor s)
    {
        s.Rod(new(0, -0.62f, 0), new(0, -0.05f, 0), 0.035f, White, 6);
        // The red stripes are 0.042 thick over a stick of 0.035, so they wrap it.
        for (var i = 0; i < 5; i++) s.Rod(new(0, -0.58f + i * 0.11f, 0), new(0, -0.53f + i * 0.11f, 0), 0.042f, red, 6);
        var path = new Vector3[17];
        // Seventeen points go from about 54 to 320 degrees, which leaves the hollow of the
        // crescent open to the right.
        for (var i = 0; i < path.Length; i++) path[i] = new(0.3f * MathF.Cos(0.95f + i * 0.29f) + 0.08f, 0.24f + 0.32f * MathF.Sin(0.95f + i * 0.29f), 0);
        // The sine makes both tips sharp and the middle 0.17 thick. At t = 1 rounding puts the
        // sine of pi slightly below 0, and Pow of a negative number with the exponent 0.8 gives
        // NaN, hence Max.
        s.Tube(path, 9, static t => 0.17f * MathF.Pow(MathF.Max(0, MathF.Sin(t * MathF.PI)), 0.8f), static t => Lerp(Hex("FFF4A0"), Hex("FFC040"), t).WithAlpha(0.1f));
        // A nose towards its hollow, a closed eye, a smile and a red cheek.
        Egg(s, new(-0.05f, 0.27f, -0.02f), new(0.08f, 0.05f, 0.06f), Hex("FFD868"));
        // Only the lower part of an ellipse is drawn, which reads as a closed lid. The mouth below
        // it is made in the same way.
        s.Arc(new(-0.19f, 0.34f, -0.165f), new(0.05f, 0.04f), 190, 350, 0.014f, black, 5);
        s.Arc(new(-0.13f, 0.2f, -0.155f), new(0.06f, 0.06f), 200, 330, 0.014f, Hex("A03020"), 5);
        Egg(s, new(-0.23f, 0.2f, -0.14f), new(0.045f, 0.035f, 0.02f), Hex("FF8868"));
        s.Rod(new(0.2f, 0.48f, 0), new(0.2f, 0.28f, 0), 0.008f, White, 3);
        // The star is drawn round the origin, so Place carries it to the end of its thread. The
        // bow below then gets a Place of its own.
        s.Place = Matrix4x4.CreateTranslation(0.2f, 0.2f, 0);
        Trinkets.Star(s, 5, 0.13f, 0.06f, Hex("FFE858").WithAlpha(0));
        s.Place = Matrix4x4.CreateTranslation(0, -0.08f, -0.05f);
        foreach (var side in (int[])[-1, 1]) Egg(s, new(side * 0.1f, 0, 0), new(0.1f, 0.06f, 0.04f), Hex("38A0F0"));
        s.Ball(Vector3.Zero, 0.045f, 4, Hex("1870C8"));
        s.Place = Matrix4x4.Identity;
        Settled(s, new(0.02f, -0.48f, -0.05f), pink);
    }

    /// <summary>It winds upwards in two bows, with a mane, antlers and whiskers of gold, and reaches for its pearl.</summary>
    private static void Dragon(Sculptor s)
    {
        const int low = 15, all = 25;
        var path = new Vector3[all];
        var outward = new Vector3[all];
        for (var i = 0; i < all; i++)
        {
            var isLow = i < low;
            // The lower bow runs from 165 to 450 degrees and ends at the top of its circle,
            // (-0.04, 0.03). That is also the bottom of the upper circle, at 270 degrees, from
            // which the second bow turns the other way. It starts one step on, at 250.5, so that
            // the meeting point is not there twice.
            var (sin, cos) = MathF.SinCos((isLow ? 165 + i * 285f / (low - 1) : 270 - (i - low + 1) * 19.5f) * Maths.ToRadians);
            outward[i] = new(cos, sin, 0);
            path[i] = isLow ? new Vector3(-0.04f, -0.24f, 0) + outward[i] * 0.27f : new Vector3(-0.04f, 0.25f, 0) + outward[i] * 0.22f;
        }
        Colour deep = Hex("0C8858"), pale = Hex("80F0A8");
        // The body swells from 0.025 at the tail to 0.12 at t = 0.625 and keeps that width up to
        // the head.
        s.Tube(path, 9, static t => 0.025f + 0.095f * MathF.Sqrt(MathF.Min(1, 1.6f * t)),
            t => Lerp(deep, pale, (int)(t * (all - 1) + 0.5f) % 2 * 0.55f + 0.2f));
        // The ends are left out because each spike needs the next point for its direction, and the
        // tail has its own fan.
        for (var i = 1; i < all - 1; i++)
        {
            // Spikes grow on points 1 to 6 and 17 to 23 only. Where the bows meet, outward points
            // from the lower one straight into the upper one.
            if (i is > 6 and < 17) continue;
            s.Spike(path[i] + outward[i] * 0.06f, path[i] + outward[i] * 0.22f - (path[i + 1] - path[i]) * 0.9f, path[i + 1] - path[i], 0.055f, 0.03f,
                Hex("FF8820"), gold);
        }
        // A fan at the end of its tail.
        for (var i = -1; i <= 1; i++)
            s.Spike(path[0], path[0] + new Vector3(-0.1f + 0.09f * i, 0.2f - 0.05f * i * i, 0), Vector3.UnitX, 0.05f, 0.03f, gold, Hex("FF8820"));
        foreach (var (foot, way) in ((Vector3, Vector3)[])[(path[5], new(-0.08f, -0.15f, -0.08f)), (path[9], new(0.16f, 0.06f, -0.08f))])
        {
            s.Tube([foot, foot + way * 0.7f + new Vector3(0.03f, 0, 0), foot + way * 1.2f], 5, static t => 0.06f - 0.02f * t, _ => pale);
            // Claws start at 1.15 of the way, inside the paw that ends at 1.2, so they do not come
            // loose.
            for (var i = -1; i <= 1; i++)
                s.Spike(foot + way * 1.15f, foot + way * 1.5f + new Vector3(0.05f * i, -0.02f, 0), Vector3.UnitY, 0.022f, 0.02f, gold, White);
        }
        // It hangs over the claws of the raised foot, whose tips reach about (0.24, 0.07) from the
        // same path point. Moving that foot means moving the pearl.
        s.Ball(path[9] + new Vector3(0.24f, 0.13f, -0.09f), 0.1f, 7, Hex("FF5058").WithAlpha(0.1f));
        // The rest of the head is placed from this point, so it follows if the path changes.
        var head = path[^1] + new Vector3(0.1f, -0.01f, -0.03f);
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos((110 + i * 34) * Maths.ToRadians);
            s.Spike(head, head + new Vector3(cos * 0.28f, sin * 0.24f, 0.03f), new(sin, -cos, 0), 0.07f, 0.04f, Hex("FF8820"), gold);
        }
        Egg(s, head, new(0.16f, 0.13f, 0.13f), Hex("38D088"));
        Egg(s, head + new Vector3(0.17f, -0.005f, 0), new(0.14f, 0.07f, 0.1f), Hex("58E098"));
        Egg(s, head + new Vector3(0.12f, -0.11f, 0), new(0.14f, 0.035f, 0.08f), deep);
        Egg(s, head + new Vector3(0.14f, -0.07f, 0), new(0.12f, 0.04f, 0.085f), red);
        foreach (var x in (float[])[0.12f, 0.2f, 0.27f])
            s.Spike(head + new Vector3(x, -0.04f, -0.08f), head + new Vector3(x, -0.1f, -0.08f), Vector3.UnitX, 0.02f, 0.02f, White, White);
        s.Ball(head + new Vector3(0.28f, 0.04f, -0.05f), 0.035f, 4, pale);
        s.Ball(head + new Vector3(0.06f, 0.05f, -0.11f), 0.055f, 5, White);
        s.Ball(head + new Vector3(0.08f, 0.05f, -0.155f), 0.03f, 4, black);
        foreach (var z in (float[])[-0.06f, 0.06f])
        {
            // The root already holds z and the points above it add z again, so the antlers spread
            // from 0.06 to 0.12 on either side.
            var root = head + new Vector3(-0.02f, 0.1f, z);
            s.Tube([root, root + new Vector3(-0.05f, 0.12f, z), root + new Vector3(-0.14f, 0.2f, z)], 4, static t => 0.028f * (1.1f - t),
                static _ => Hex("FFE890"));
            s.Rod(root + new Vector3(-0.05f, 0.12f, z), root + new Vector3(0.03f, 0.2f, z), 0.014f, Hex("FFE890"), 4);
        }
        Vector3[] whisker = [new(0.26f, 0, -0.09f), new(0.36f, -0.06f, -0.1f), new(0.33f, -0.18f, -0.1f), new(0.4f, -0.26f, -0.1f)];
        s.Tube(Array.ConvertAll(whisker, at => head + at), 4, static t => 0.018f * (1.1f - t), static _ => gold);
    }

    private static void Guitar(Sculptor s)
    {
        // Kept apart from s.Place because each layer of the body puts its own scale and shift in
        // front of it, while neck and strings use it alone.
        var place = Matrix4x4.CreateRotationZ(-0.7f) * Matrix4x4.CreateTranslation(-0.05f, 0, 0);
        // Two horns, a waist and a round foot, anticlockwise from the neck.
        Vector2[] rim = [new(0, 0.14f), new(-0.07f, 0.15f), new(-0.19f, 0.34f), new(-0.27f, 0.3f), new(-0.25f, 0.1f), new(-0.21f, 0), new(-0.28f, -0.14f),
            new(-0.28f, -0.28f), new(-0.18f, -0.39f), new(0, -0.42f), new(0.18f, -0.39f), new(0.28f, -0.28f), new(0.28f, -0.14f), new(0.21f, 0),
            new(0.25f, 0.1f), new(0.25f, 0.22f), new(0.18f, 0.26f), new(0.07f, 0.15f)];
        (float Size, float Near, Colour Tone)[] layers = [(1.12f, 0, Hex("8C1028")), (1, 0.03f, red), (0.66f, 0.075f, White)];
        foreach (var (size, near, tone) in layers)
        {
            // Larger layers lie further back, so the dark one shows as an edge round the red, and
            // the white one lies on top. The scale leaves Z alone, so the thickness stays the
            // same.
            s.Place = Matrix4x4.CreateScale(size, size, 1) * Matrix4x4.CreateTranslation(0, -0.27f, -near) * place;
            // The remainder lets an index past the last point come round to the first, which
            // closes the rim.
            Trinkets.Cushion(s, rim.Length, i => rim[i % rim.Length], 0.07f, tone);
        }
        s.Place = place;
        s.Slab(new(0, 0.17f, -0.1f), new(0.042f, 0.4f, 0.025f), Hex("6C3418"));
        for (var i = 0; i < 6; i++) s.Slab(new(0, 0.02f + i * 0.09f, -0.127f), new(0.042f, 0.008f, 0.004f), tin);
        s.Slab(new(0.015f, 0.66f, -0.1f), new(0.07f, 0.1f, 0.025f), gold);
        for (var i = 0; i < 3; i++) s.Ball(new(0.11f, 0.59f + i * 0.07f, -0.1f), 0.025f, 3, tin);
        foreach (var y in (float[])[-0.2f, -0.31f]) s.Slab(new(0, y, -0.15f), new(0.09f, 0.025f, 0.02f), black);
        // Strings slope from Z -0.165 at the bridge to -0.135 at the head and so stay in front of
        // the frets, which reach -0.131.
        foreach (var x in (float[])[-0.022f, 0, 0.022f]) s.Rod(new(x, -0.42f, -0.165f), new(x, 0.6f, -0.135f), 0.005f, White, 3);
        Pair(s, new(0.17f, -0.4f, -0.08f), 0.025f, gold);
        Settled(s, new(-0.36f, -0.42f, -0.1f), Hex("FFB838"));
    }

    private static void Sprout(Sculptor s)
    {
        s.Lathe([(0, -0.12f), (0.24f, -0.12f), (0.3f, -0.08f), (0.3f, -0.2f), (0.25f, -0.2f), (0.19f, -0.52f), (0, -0.52f)], 10, static _ => Hex("E07840"));
        s.Rod(new(0, -0.15f, 0), new(0, 0.2f, 0), 0.03f, green);
        for (var side = -1; side <= 1; side += 2)
        {
            // The leaf is turned about its inner end and then carried up the stem. Turn and offset
            // both change sign with side, so the two leaves rise alike, and each reaches 0.02 past
            // the middle to hide the joint.
            s.Place = Matrix4x4.CreateRotationZ(side * 0.6f) * Matrix4x4.CreateTranslation(0, 0.17f, 0);
            Egg(s, new(side * 0.25f, 0, 0), new(0.27f, 0.14f, 0.04f), side < 0 ? Hex("E8E040") : green);
        }
        // Without this the face would take the tilt of the last leaf. No starfish is added here,
        // so nothing else would set Place back.
        s.Place = Matrix4x4.Identity;
        // The pot is glad to be found.
        Pair(s, new(0.08f, -0.29f, -0.23f), 0.03f, black);
        s.Arc(new(0, -0.33f, -0.23f), new(0.06f, 0.05f), 200, 340, 0.014f, black, 5);
        Pair(s, new(0.14f, -0.34f, -0.2f), 0.03f, pink);
    }
}
