/*
 * Models the sunken finds out of balls, rods, blocks, lathed shapes and spikes, each added to the
 * Sculptor that is handed in. All pairs a name with the method that makes the find, and a caller
 * picks an entry and runs its Make. Pair and Egg are the shared building steps, and Sitting is the
 * figure that the teddy and the monkey have in common. X runs across, Y up, and the front lies
 * towards negative Z. Place moves the shapes added after it is set. Several makers leave it turned
 * when they return, and none sets it back first, so each expects a Sculptor whose Place is still
 * the identity.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

/// <summary>The fifteen sunken things that can be found. Each is about 1 across, stands round its middle and faces the player.</summary>
public static class Treasures
{
    /// <summary>
    /// Shared by the makers, which darken or lighten a tone by multiplying it, as in brown * 0.6f.
    /// As these are static fields, even static lambdas can read them.
    /// </summary>
    private static readonly Colour gold = Hex("FFC828"), red = Hex("E83838"), black = Hex("242030"), cream = Hex("FFF0D0"),
        brown = Hex("B87438"), tin = Hex("B8C8DC"), green = Hex("38C878");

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
        s.Ball(right, radius, 5, colour);
        // Only X changes sign, so (0.2, 0.45, 0) gets its twin at (-0.2, 0.45, 0). Height and
        // depth stay the same.
        s.Ball(right with { X = -right.X }, radius, 5, colour);
    }

    /// <summary>
    /// Takes a radius for each axis, so a small one flattens the ball into a disc or a leaf.
    /// </summary>
    private static void Egg(Sculptor s, Vector3 middle, Vector3 radius, Colour colour) => s.Ball(middle, radius, 6, 10, _ => colour);

    /// <summary>
    /// Adds trunk, head, muzzle, nose, ears, eyes and feet, but no arms, which the caller adds. The
    /// ear is given for the positive X side only, and Pair mirrors it.
    /// </summary>
    private static void Sitting(Sculptor s, Colour fur, Colour body, Vector3 ear)
    {
        Egg(s, new(0, -0.2f, 0), new(0.26f, 0.3f, 0.22f), body);
        Egg(s, new(0, 0.26f, 0), new(0.26f, 0.23f, 0.22f), fur);
        Egg(s, new(0, 0.2f, -0.17f), new(0.13f, 0.1f, 0.09f), cream);
        // The muzzle reaches forward to -0.17 - 0.09 = -0.26, so the nose is centred just on its
        // tip. Move both together.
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
    }

    private static void Monkey(Sculptor s)
    {
        Sitting(s, brown * 0.6f, red, new(0.29f, 0.27f, 0));
        s.Rod(new(0, 0.44f, 0), new(0, 0.6f, 0), 0.1f, red, 8);
        // Thin in X and deep in Y and Z, these are two discs whose flat sides face each other
        // across the middle.
        for (var side = -1; side <= 1; side += 2) Egg(s, new(side * 0.24f, -0.1f, -0.24f), new(0.08f, 0.18f, 0.16f), gold);
        s.Rod(new(0, -0.2f, 0.1f), new(0.45f, -0.2f, 0.1f), 0.025f, tin);
        // A full turn closes the grip of the key. Its near edge lies at 0.5 - 0.06 = 0.44, so it
        // overlaps the end of the shaft at 0.45.
        s.Bow(new(0.5f, -0.2f, 0.1f), new(0.06f, 0.13f), 0, 360, 0.025f, tin);
    }

    private static void DartBoard(Sculptor s)
    {
        // A lathe turns its outline round Y. This quarter turn brings +Y to -Z, so the discs face
        // the front.
        s.Place = Matrix4x4.CreateRotationX(-MathF.PI / 2);
        Colour[] rings = [black, green, cream, red, cream, red];
        for (var i = 0; i < rings.Length; i++)
        {
            // The discs are whole and lie over one another, from radius 0.52 down to 0.07. Each
            // smaller one stands 0.004 prouder, from 0.04 to 0.06, or the larger one would cover
            // it or flicker through.
            var (radius, face, tone) = (0.52f - i * 0.09f, 0.04f + i * 0.004f, rings[i]);
            s.Lathe([(0, face), (radius, face), (radius, -face), (0, -face)], 16, _ => tone);
        }
        // The dart is given in upright coordinates, so the turn has to be undone before it is
        // added.
        s.Place = Matrix4x4.Identity;
        s.Rod(new(0.05f, 0.05f, 0), new(0.3f, 0.3f, -0.35f), 0.02f, tin);
        // The flight lies along the shaft and narrows towards the board, with its wide end at the
        // tail.
        s.Spike(new(0.32f, 0.32f, -0.38f), new(0.18f, 0.18f, -0.18f), Vector3.UnitX, 0.09f, 0.09f, gold, gold);
    }

    private static void Robot(Sculptor s)
    {
        s.Block(new(0, -0.06f, 0), new(0.22f, 0.2f, 0.15f), Hex("3888E8"));
        s.Block(new(0, 0.29f, 0), new(0.17f, 0.13f, 0.14f), tin);
        // Blocks take half their size, so the chest ends at -0.15. The panel floats 0.005 before
        // it so that the two faces do not coincide.
        s.Pane(new(0, -0.04f, -0.155f), 0.13f, 0.09f, gold);
        s.Pane(new(0, 0.22f, -0.145f), 0.09f, 0.02f, black);
        Pair(s, new(0.08f, 0.32f, -0.13f), 0.05f, red);
        s.Rod(new(0, 0.4f, 0), new(0, 0.55f, 0), 0.015f, tin);
        s.Ball(new(0, 0.57f, 0), 0.05f, 4, red);
        for (var side = -1; side <= 1; side += 2)
        {
            s.Block(new(side * 0.12f, -0.4f, 0), new(0.08f, 0.15f, 0.11f), red);
            // The height of the hand is multiplied by side as well, so the arms are not mirrored:
            // one rises to 0.18 and the other hangs to -0.18. The ball below must follow the same
            // signs.
            s.Rod(new(side * 0.2f, 0.07f, 0), new(side * 0.4f, side * 0.18f, -0.05f), 0.055f, tin);
            s.Ball(new(side * 0.41f, side * 0.19f, -0.05f), 0.08f, 4, red);
        }
    }

    private static void Teeth(Sculptor s)
    {
        for (var jaw = -1; jaw <= 1; jaw += 2)
        {
            Egg(s, new(0, jaw * 0.24f, 0), new(0.46f, 0.14f, 0.34f), Hex("FF6888"));
            for (var i = -3; i <= 3; i++)
            {
                // Seven teeth follow an arc of about 62 degrees to either side of the front. The
                // test i * jaw == 2 holds once in each jaw, at i = 2 above and i = -2 below, so
                // the gold teeth sit diagonally.
                s.Block(new(MathF.Sin(i * 0.36f) * 0.4f, jaw * 0.13f, -MathF.Cos(i * 0.36f) * 0.29f), new(0.055f, 0.08f, 0.04f), i * jaw == 2 ? gold : White);
            }
        }
        Egg(s, new(0, 0, 0.15f), new(0.34f, 0.22f, 0.14f), Hex("801838"));
    }

    private static void Brush(Sculptor s)
    {
        s.Place = Matrix4x4.CreateRotationZ(-0.6f);
        // A radius of 0 at the start closes the butt of the handle. The other end, 0.03 thick,
        // disappears among the bristles.
        s.Tube([new(0, -0.62f, 0), new(0, -0.55f, 0), new(0, -0.2f, 0), new(0, 0.3f, 0)], 7, static t => t == 0 ? 0 : 0.09f - 0.06f * t,
            static _ => Hex("F050A0"));
        var head = new Vector3(0, 0.35f, 0);
        for (var i = 0; i < 40; i++)
        {
            // Steps of 2.4 radians are close to the golden angle, which spreads the bristles round
            // the head without lining them up in rows.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            // The height runs from -1.2 to about 1.24 against a sideways part of length 1, so the
            // direction is never zero and the bristles lean at most about 51 degrees up or down.
            // The vector (0.3, 1, 0.2) rises about 70 degrees and so is parallel to none of them.
            s.Spike(head, head + new Vector3(cos, i / 16f - 1.2f, sin).Unit() * 0.3f, new(0.3f, 1, 0.2f), 0.08f, 0.08f, tin, White);
        }
    }

    private static void Radio(Sculptor s)
    {
        s.Block(Vector3.Zero, new(0.48f, 0.3f, 0.16f), Hex("E85838"));
        s.Pane(new(-0.17f, 0, -0.165f), 0.24f, 0.23f, cream);
        // The slats lie 0.005 before the cream panel, which itself lies 0.005 before the case.
        for (var i = -2; i <= 2; i++) s.Pane(new(-0.17f, i * 0.085f, -0.17f), 0.2f, 0.015f, brown * 0.6f);
        Egg(s, new(0.27f, 0.09f, -0.16f), new(0.14f, 0.14f, 0.04f), gold);
        foreach (var x in (float[])[0.19f, 0.35f]) s.Ball(new(x, -0.17f, -0.17f), 0.05f, 4, black);
        s.Bow(new(0, 0.3f, 0), new(0.25f, 0.13f), 0, 180, 0.03f, black);
        s.Rod(new(0.36f, 0.3f, 0), new(0.55f, 0.65f, 0), 0.015f, tin);
    }

    private static void EggPicture(Sculptor s)
    {
        s.Block(Vector3.Zero, new(0.38f, 0.48f, 0.03f), Hex("3050A0"));
        for (var side = -1; side <= 1; side += 2)
        {
            // The uprights reach 0.53, which is 0.47 + 0.06, the outer edge of the crossbars, so
            // the corners of the frame are filled.
            s.Block(new(side * 0.38f, 0, 0), new(0.06f, 0.53f, 0.06f), gold);
            s.Block(new(0, side * 0.47f, 0), new(0.38f, 0.06f, 0.06f), gold);
        }
        Egg(s, Vector3.Zero, new(0.2f, 0.28f, 0.09f), cream);
    }

    private static void Horseshoe(Sculptor s)
    {
        // From 125 to 415 degrees is a sweep of 290, which leaves a gap of 70 centred on the top.
        // The ends lie at 55 and 125 degrees, about (0.21, 0.36) and its mirror image, where the
        // next line puts the knobs.
        s.Bow(Vector3.Zero, new(0.36f, 0.44f), 125, 415, 0.11f, tin, 14);
        Pair(s, new(0.21f, 0.36f, 0), 0.12f, tin);
        // The studs follow the same ellipse as the bow, so its two radii must change in both
        // places.
        for (var i = 0; i < 3; i++) Pair(s, new(0.36f * MathF.Cos(0.4f - i * 0.7f), 0.44f * MathF.Sin(0.4f - i * 0.7f), -0.09f), 0.035f, gold);
    }

    private static void Tower(Sculptor s)
    {
        s.Lathe([(0, -0.45f), (0.36f, -0.45f), (0.38f, -0.55f), (0, -0.55f)], 10, static _ => green);
        // Set only after the base, so that the ground stays level while the floors lean.
        s.Place = Matrix4x4.CreateRotationZ(-0.2f);
        for (var floor = 0; floor < 5; floor++)
        {
            // Floors are 0.21 high and 0.21 apart, so the top of one is the foot of the next. The
            // last is narrower.
            var (y, radius) = (floor * 0.21f - 0.48f, floor == 4 ? 0.14f : 0.2f);
            s.Lathe([(0, y + 0.21f), (radius + 0.04f, y + 0.21f), (radius, y + 0.16f), (radius, y)], 10, static _ => cream);
            // The round wall falls away to the sides, so the outer windows sit further back: at
            // radius 0.2 the middle one is at -0.205 and the others at -0.19.
            for (var i = -1; i <= 1; i++) s.Pane(new(i * radius * 0.55f, y + 0.09f, -radius - (i == 0 ? 0.005f : -0.01f)), 0.028f, 0.05f, brown * 0.6f);
        }
    }

    private static void Shrine(Sculptor s)
    {
        s.Block(new(0, -0.1f, 0), new(0.36f, 0.2f, 0.2f), gold * 0.85f);
        s.Spike(new(0, 0.1f, 0), new(0, 0.42f, 0), Vector3.UnitX, 0.52f, 0.34f, gold, cream);
        s.Block(new(0, 0.11f, 0), new(0.42f, 0.035f, 0.25f), gold);
        s.Rod(new(-0.6f, -0.22f, -0.22f), new(0.6f, -0.22f, -0.22f), 0.03f, brown);
        Pair(s, new(0.3f, -0.35f, -0.12f), 0.07f, gold);
        Pair(s, new(0.2f, -0.05f, -0.2f), 0.05f, green);
        s.Ball(new(0, -0.05f, -0.2f), 0.08f, 4, red);
    }

    private static void Moon(Sculptor s)
    {
        s.Rod(new(0, -0.6f, 0), new(0, -0.05f, 0), 0.03f, brown);
        var path = new Vector3[11];
        for (var i = 0; i < path.Length; i++) path[i] = new(0.3f * MathF.Cos(1 + i * 0.46f) + 0.08f, 0.24f + 0.3f * MathF.Sin(1 + i * 0.46f), 0);
        // The sine is 0 at both ends and 1 halfway, so the open arc becomes a crescent with
        // pointed tips, 0.14 thick in its middle.
        s.Tube(path, 7, static t => 0.14f * MathF.Sin(t * MathF.PI), static _ => Hex("FFE868"));
        s.Ball(new(-0.18f, 0.3f, -0.12f), 0.03f, 3, black);
    }

    private static void Dragon(Sculptor s)
    {
        var path = new Vector3[15];
        // Tail first: a wave that climbs slowly to the right. Spines, head and legs take their
        // places from these points, so they follow when the curve changes.
        for (var i = 0; i < path.Length; i++) path[i] = new(i * 0.06f - 0.55f, 0.2f * MathF.Sin(i * 0.6f) + i * 0.012f - 0.08f, 0);
        s.Tube(path, 7, static t => 0.02f + 0.1f * MathF.Sqrt(t), static _ => green);
        for (var i = 2; i < 13; i++) s.Spike(path[i], path[i] + new Vector3(-0.04f, 0.2f, 0), Vector3.UnitX, 0.06f, 0.03f, gold, gold);
        var head = path[^1] + new Vector3(0.08f, 0.02f, 0);
        Egg(s, head, new(0.22f, 0.13f, 0.13f), green);
        s.Ball(head + new Vector3(0.02f, 0.05f, -0.11f), 0.04f, 3, red);
        s.Spike(head, head + new Vector3(-0.2f, 0.32f, 0), Vector3.UnitX, 0.06f, 0.06f, gold, cream);
        // The legs drop straight from the body to -0.4, just inside the plinth, whose top is at
        // -0.39.
        foreach (var i in (int[])[6, 10]) s.Rod(path[i], path[i] with { Y = -0.4f }, 0.045f, green * 0.8f);
        s.Block(new(0, -0.43f, 0), new(0.42f, 0.04f, 0.15f), brown * 0.6f);
    }

    private static void Guitar(Sculptor s)
    {
        // Body, neck and head are laid out upright along Y and leaned together by this turn.
        s.Place = Matrix4x4.CreateRotationZ(-0.7f);
        Egg(s, new(0, -0.38f, 0), new(0.29f, 0.24f, 0.07f), red);
        Egg(s, new(0, -0.13f, 0), new(0.21f, 0.18f, 0.07f), red);
        Egg(s, new(0.03f, -0.28f, -0.04f), new(0.13f, 0.19f, 0.04f), White);
        s.Block(new(0, 0.15f, -0.06f), new(0.04f, 0.4f, 0.025f), brown);
        s.Block(new(0.015f, 0.62f, -0.06f), new(0.07f, 0.09f, 0.025f), cream);
        s.Block(new(0, -0.4f, -0.08f), new(0.08f, 0.02f, 0.02f), black);
    }

    private static void Sprout(Sculptor s)
    {
        // The outline runs from the middle of the soil to the middle of the underside. The soil at
        // -0.12 lies lower than the rim at -0.08, so the pot looks filled but not level.
        s.Lathe([(0, -0.12f), (0.24f, -0.12f), (0.3f, -0.08f), (0.3f, -0.2f), (0.25f, -0.2f), (0.19f, -0.52f), (0, -0.52f)], 10, static _ => Hex("E07840"));
        s.Rod(new(0, -0.15f, 0), new(0, 0.2f, 0), 0.03f, green);
        for (var side = -1; side <= 1; side += 2)
        {
            // The turn comes first and the lift second, so each leaf tilts about its inner end and
            // then moves to the top of the stalk. The other order would swing it round the origin.
            // With side in both angle and position, both leaves rise outwards.
            s.Place = Matrix4x4.CreateRotationZ(side * 0.6f) * Matrix4x4.CreateTranslation(0, 0.17f, 0);
            Egg(s, new(side * 0.25f, 0, 0), new(0.27f, 0.14f, 0.04f), side < 0 ? Hex("E8E040") : green);
        }
    }
}
