/*
 * Builds the raised, hung and painted trimmings that set single shark skins apart: wounds, plates,
 * pincers, cloth, weed and paint. Each public method only captures its arguments and returns an
 * action; drawing happens when that action is run with a SharkMaker, whose Look gives the detail
 * level, whose Shape gives places and normals on the body, and whose Mesh takes the corners. Flat
 * pieces go through Blade, rings round the body through Roll, wounds through Gash and humps
 * through Dome. Places are told as x, growing towards the head, and as an angle from the back,
 * mirrored by a side of -1 or 1. Scatter comes from Contour.Noise fed with numbers made from the
 * loop index.
 */
namespace SharkTide.Content.bodies.sharks;

/// <summary>What skins of the shop bring along: scars, plates, bows, weed.</summary>
public static partial class SharkExtras
{
    /// <summary>A closed flat shape with a thick middle, seen from both sides. Its outline is told in shares of width and height.</summary>
    private static void Blade(SharkMaker maker, Vector3 foot, Vector3 up, Vector3 along, float thick, Colour inside, Colour rim,
        Pull pull, params ReadOnlySpan<Vector2> outline)
    {
        var mesh = maker.Mesh;
        // Up and along carry the size in their lengths, and the outline's X and Y are shares of
        // them. Only across is made a unit vector, so thick is a plain distance.
        var across = Vector3.Cross(along, up).Unit();
        var middle = Vector2.Zero;
        // The mean of the outline becomes the hub of a fan, so every edge must be visible from
        // that mean, or triangles fold over each other.
        foreach (var p in outline) middle += p / outline.Length;
        foreach (var face in (ReadOnlySpan<float>)[-1, 1])
        {
            mesh.NewSurface();
            // Only the hub is pushed out by thick; the rim points stay in the middle plane. The
            // two halves therefore meet in a sharp edge and need no side wall.
            var hub = mesh.Corner(foot + along * middle.X + up * middle.Y + across * thick * face, inside, pull);
            var first = mesh.CornerCount;
            foreach (var p in outline) mesh.Corner(foot + along * p.X + up * p.Y, rim, pull);
            for (var i = 0; i < outline.Length; i++)
            {
                var (a, b) = (first + i, first + (i + 1) % outline.Length);
                var (u, v) = (outline[i] - middle, outline[(i + 1) % outline.Length] - middle);
                // Seen from where "across" points, which way round the two lie.
                if ((u.X * v.Y - u.Y * v.X) * face > 0) mesh.Triangle(hub, b, a); else mesh.Triangle(hub, a, b);
            }
        }
    }

    /// <summary>A roll round the body, as of cloth or loose skin; lift and colour are asked with the angle from the back in degrees.</summary>
    private static void Roll(SharkMaker maker, float x, float wide, int columns, Func<int, float, float> lift, Func<int, Colour> colour, float lean = 0)
    {
        // Five rows make a rounded profile. The two outer ones take -0.12 of the lift, which puts
        // them under the skin and hides the open edges.
        maker.Mesh.NewSurface();
        (float along, float out1)[] ring = [(-0.5f, -0.12f), (-0.34f, 0.62f), (0, 1), (0.34f, 0.62f), (0.5f, -0.12f)];
        // The extra column closes the ring: the first lies at -180 degrees and the last at 180,
        // both under the belly. The colour index is wrapped, but lift gets the bare column, so a
        // lift that depends on it must answer the same for 0 and for columns.
        maker.Mesh.Sheet(ring.Length, columns + 1, (r, c) =>
        {
            var angle = (c / (float)columns * 2 - 1) * MathF.PI;
            var (side, around) = (angle > 0 ? -1 : 1, MathF.Abs(angle));
            // Lean moves nothing at the back and its full amount at the belly, towards the tail.
            // With a lean of 0.16, a point at 90 degrees shifts by 0.08.
            var at = x + ring[r].along * wide - lean * around / MathF.PI;
            var place = maker.Shape.Point(at, around, side) + maker.Shape.Normal(at, around, side) * lift(c, around * Maths.ToDegrees) * ring[r].out1;
            return (place, colour(c % columns), SharkMaker.Spine(at));
        });
    }

    // ---- wounds

    /// <summary>A wide old wound that stands out of the skin, with dark edges.</summary>
    private static void Gash(SharkMaker maker, int side, (float x, float degrees) from, (float x, float degrees) to, float width, float bow = 0.06f)
    {
        var steps = maker.Look.Detail == 2 ? 7 : 4;
        (float, float) Way(float t) => (Maths.LerpFree(from.x, to.x, t) + bow * MathF.Sin(t * MathF.PI), Maths.LerpFree(from.degrees, to.degrees, t));
        // The sine brings the width to zero at both ends; the added 0.001 keeps the band from
        // closing up entirely there.
        float Thick(float t) => width * MathF.Sin(Maths.Clamp01(t) * MathF.PI) + 0.001f;
        // The dark band is 1.9 times as wide as the pale one that follows on the same path, so it
        // remains visible as a border on both sides.
        maker.Band(side, steps, Way, t => Thick(t) * 1.9f, Colour.Hex("241F2E").WithAlpha(0.3f), 0.008f);
        maker.Band(side, steps, Way, Thick, Colour.Hex("DDB4A4").WithAlpha(0.3f), 0.022f, Colour.Hex("B8908A").WithAlpha(0.3f));
    }

    /// <summary>One scar through the eye, the marks of a claw on the flank, a seam, and a plaster.</summary>
    public static Action<SharkMaker> BattleScars() => maker =>
    {
        if (maker.Look.Detail == 0) return;
        maker.BothSides(side =>
        {
            Gash(maker, side, (1.16f, 18), (1.52f, 116), 0.04f, 0.03f);
            // Each claw mark starts 0.17 further back and is shorter than the one before: the
            // first runs from 26 to 92 degrees, the fourth from 35 to 77.
            for (var i = 0; i < 4; i++) Gash(maker, side, (0.28f - i * 0.17f, 26 + i * 3), (-0.04f - i * 0.17f, 92 - i * 5), 0.042f - i * 0.002f);
            Gash(maker, side, (-1.0f, 20), (-1.3f, 80), 0.03f);
        });
        // Stitches covers both sides by itself, so it is run outside BothSides; inside, every seam
        // would be drawn twice.
        Stitches(0.62f, 22, 74)(maker);
        maker.BothSides(side =>
        {
            foreach (var turn in (ReadOnlySpan<float>)[-1, 1])
            {
                // Turn flips the slope: one strip runs from 32 to 72 degrees, the other from 72 to
                // 32, and they cross at x 1.62, 52 degrees. Their last numbers differ so that the
                // strips do not lie in the same layer.
                maker.Band(side, 4, t => (1.62f + (t - 0.5f) * 0.26f, 52 + turn * (t - 0.5f) * 40), _ => 0.036f,
                    Colour.Hex("D9A878").WithAlpha(0.1f), turn > 0 ? 0.026f : 0.016f);
            }
        });
    };

    // ---- bone and horn

    /// <summary>Two staggered rows of upright plates, the largest over the hips, and spikes at the tail.</summary>
    public static Action<SharkMaker> Kites(int count, float height, Colour bone, Colour rim, Colour spike) => maker =>
    {
        for (var i = 0; i < count; i++)
        {
            // The first and last plates sit exactly on the ends of the range, which takes a count
            // of at least 2, as the divisor is count - 1.
            var t = i / (count - 1f);
            var x = Maths.LerpFree(-1.55f, 1.05f, t);
            // The sine is cut off before it reaches zero, so the end plates keep about 0.52 of the
            // height while the middle one has all of it.
            var tall = height * (0.3f + 0.7f * MathF.Sin((0.1f + 0.8f * t) * MathF.PI));
            var side = i % 2 == 0 ? -1 : 1;
            // The foot is sunk by 0.06 so that the straight base of the plate does not show above
            // the curved skin.
            var foot = maker.Shape.Point(x, Rad(12), side) - new Vector3(0, 0.06f, 0);
            Blade(maker, foot, new Vector3(-0.12f, 1, side * 0.16f) * tall, Vector3.UnitX * tall * 0.78f, 0.05f, bone.WithAlpha(0.7f), rim.WithAlpha(0.5f),
                SharkMaker.Spine(x), new(0.2f, 0), new(0.46f, 0.42f), new(0.24f, 0.76f), new(0, 1), new(-0.26f, 0.76f), new(-0.46f, 0.4f), new(-0.2f, 0));
        }
        maker.BothSides(side =>
        {
            for (var i = 0; i < 2; i++)
            {
                // Both spikes of a side take the spine's pull at -1.7 instead of at their own x of
                // -1.66 and -1.86, so they move as one group.
                var foot = maker.Shape.Point(-1.66f - i * 0.2f, Rad(48), side);
                maker.Mesh.Spike(foot, foot + new Vector3(-0.22f, 0.30f, side * 0.2f), Vector3.UnitX, 0.05f, 0.05f, spike * 0.8f, spike,
                    SharkMaker.Spine(-1.7f));
            }
        });
    };

    /// <summary>Round scutes along the back, and smaller ones beside them.</summary>
    public static Action<SharkMaker> Scutes(int count, float size, Colour colour, float from = -1.3f, float to = 0.95f, bool hasSides = true) => maker =>
    {
        for (var i = 0; i < count; i++)
        {
            var x = Maths.LerpFree(from, to, i / (count - 1f));
            // End scutes have about 0.75 of the full size and the middle one all of it. As the
            // range is shared out by count - 1, count must be at least 2.
            var wide = size * (0.55f + 0.45f * MathF.Sin(Maths.LerpFree(0.15f, 0.85f, i / (count - 1f)) * MathF.PI));
            Dome(maker, x, 0, 1, wide, colour);
            // The side scutes are set 0.6 of size further forward, which staggers them against the
            // middle row.
            if (hasSides && maker.Look.Detail == 2) maker.BothSides(side => Dome(maker, x + size * 0.6f, 34, side, wide * 0.72f, colour * 0.92f));
        }
    };

    internal static void Dome(SharkMaker maker, float x, float degrees, int side, float wide, Colour colour)
    {
        var (at, normal) = (maker.Shape.Point(x, Rad(degrees), side), maker.Shape.Normal(x, Rad(degrees), side));
        // Taking the normal's share out of the X axis leaves a direction that lies flat on the
        // skin. This needs a normal that does not point straight along X.
        var along = (Vector3.UnitX - normal * normal.X).Unit();
        var across = Vector3.Cross(along, normal);
        var (mesh, pull) = (maker.Mesh, SharkMaker.Spine(x));
        mesh.NewSurface();
        var top = mesh.Corner(at + normal * wide * 0.42f, (colour * 1.15f).WithAlpha(0.9f), pull);
        const int around = 6;
        var first = mesh.CornerCount;
        for (var ring = 0; ring < 2; ring++)
        {
            for (var i = 0; i < around; i++)
            {
                var (s, c) = MathF.SinCos(i * MathF.Tau / around);
                var reach = ring == 0 ? 0.62f : 1;
                // The inner ring stands at 0.34 of the width, a little below the top's 0.42; the
                // outer ring dips 0.12 under the skin, so the dome has no visible gap at its foot.
                // Halving the outer colour darkens that foot.
                mesh.Corner(at + (along * c + across * s) * wide * reach + normal * wide * (ring == 0 ? 0.34f : -0.12f),
                    (colour * (ring == 0 ? 1 : 0.5f)).WithAlpha(0.8f), pull);
            }
        }
        var faces = Vector3.Dot(Vector3.Cross(across, along), normal) > 0;
        for (var i = 0; i < around; i++)
        {
            // The six inner corners come first and the six outer ones after them, so a + around is
            // the corner straight outside a. The remainder leads the last one back to the first.
            var (a, b) = (first + i, first + (i + 1) % around);
            if (faces) { mesh.Triangle(top, a, b); mesh.Quad(a, a + around, b + around, b); }
            else { mesh.Triangle(top, b, a); mesh.Quad(a, b, b + around, a + around); }
        }
    }

    /// <summary>A pair of pincers on short arms, which move with the fins.</summary>
    public static Action<SharkMaker> Pincers(float size, Colour colour, Colour tip) => maker => maker.BothSides(side =>
    {
        // The arm, the claw and both jaws share this one pull, so the pincer stays whole when the
        // fin moves.
        var pull = Pull.One(side < 0 ? SharkBones.FinNear : SharkBones.FinFar);
        var root = maker.Shape.Point(0.5f, Rad(138), side);
        var elbow = root + new Vector3(0.12f, -0.24f, side * 0.16f) * size;
        var hand = root + new Vector3(0.55f, -0.42f, side * 0.16f) * size;
        // The path starts 0.05 above the root, inside the body, which hides the open end of the
        // tube. The stretch between 0.55 and 0.7 of its length is painted in the tip colour as a
        // band.
        maker.Mesh.Tube([root + new Vector3(0, 0.05f, 0), root, elbow, hand], 7, t => size * (0.075f + 0.02f * MathF.Sin(t * 9)),
            t => (t is > 0.55f and < 0.7f ? tip : colour).WithAlpha(0.8f), _ => pull);
        maker.Mesh.Ball(hand + new Vector3(0.12f, 0, 0) * size, new Vector3(0.24f, 0.17f, 0.11f) * size, 6, 9, _ => colour.WithAlpha(0.9f), pull);
        var (along, up) = (new Vector3(1, -0.08f, 0) * size, new Vector3(0.08f, 1, 0) * size);
        Blade(maker, hand, up, along, 0.08f * size, colour.WithAlpha(0.9f), tip.WithAlpha(0.8f), pull,
            new(0.12f, 0.16f), new(0.4f, 0.24f), new(0.66f, 0.1f), new(0.7f, 0), new(0.5f, 0.06f), new(0.3f, 0.02f));
        // The lower jaw mirrors the upper one only roughly, and its outline runs the other way
        // round; Blade sorts out the facing. The gap between the two inner edges is the open mouth
        // of the claw.
        Blade(maker, hand, up, along, 0.07f * size, colour.WithAlpha(0.9f), tip.WithAlpha(0.8f), pull,
            new(0.12f, -0.15f), new(0.36f, -0.22f), new(0.58f, -0.14f), new(0.64f, -0.03f), new(0.46f, -0.09f), new(0.28f, -0.04f));
    });

    /// <summary>Stiff feelers of the brow that sweep back over the body; a light may sit at their end.</summary>
    public static Action<SharkMaker> Antennae(float length, float rise, Colour colour, Colour? light = null, float x = 1.5f,
        float radius = 0.028f) => maker => maker.BothSides(side =>
    {
        var foot = maker.Shape.Point(x, Rad(34), side);
        var path = new Vector3[8];
        for (var i = 0; i < path.Length; i++)
        {
            var t = i / (path.Length - 1f);
            // The sine bulges the feeler forward first, then the square of t takes over and sweeps
            // it back. The height peaks near t 0.83, where t * 1.9 passes a quarter turn, so the
            // end dips slightly.
            path[i] = foot + new Vector3(0.22f * MathF.Sin(t * MathF.PI) - length * t * t, rise * MathF.Sin(t * 1.9f), side * 0.18f * t);
        }
        // Without a light the feeler thins to a tenth of its radius; with one it keeps 0.6, so the
        // ball does not sit on a thread.
        maker.Mesh.Tube(path, 5, t => radius * (1 - t * (light == null ? 0.9f : 0.4f)), t => Colour.Lerp(colour, colour * 0.7f, t).WithAlpha(0.6f),
            _ => Pull.One(SharkBones.Neck));
        if (light is { } shine) maker.Mesh.Ball(path[^1], 0.085f, maker.Look.Detail == 2 ? 6 : 4, shine.WithAlpha(0), Pull.One(SharkBones.Neck));
    });

    // ---- cloth

    /// <summary>Skin that hangs in folds, lowest at the belly.</summary>
    public static Action<SharkMaker> Folds(Colour above, Colour below, params (float x, float wide, float lift)[] folds) => maker =>
    {
        var columns = maker.Look.Detail == 2 ? 18 : 10;
        foreach (var (x, wide, lift) in folds)
        {
            // The lift grows from 0.75 of its value on the upper flank to 1.65 under the belly,
            // which gives the sagging look.
            Roll(maker, x, wide, columns, (_, degrees) => lift * (0.75f + 0.9f * Maths.Between(60, 180, degrees)),
                c => Colour.Lerp(above, below, Maths.Between(82, 112, MathF.Abs(c / (float)columns * 2 - 1) * 180)).WithAlpha(0.5f), 0.16f);
        }
    };

    /// <summary>The pleated collar of a clown.</summary>
    public static Action<SharkMaker> Ruff(float x, float size, Colour one, Colour other) => maker =>
    {
        // The number of columns must stay even: high and low pleats alternate, and the closing
        // column has to match column 0 under the belly.
        var columns = maker.Look.Detail == 2 ? 32 : 16;
        Roll(maker, x, 0.26f, columns, (c, _) => size * (c % 2 == 0 ? 1 : 0.72f), c => (c % 2 == 0 ? one : other).WithAlpha(0.4f), 0.08f);
    };

    /// <summary>A bow of cloth that stands on the back, or hangs at the flank.</summary>
    public static Action<SharkMaker> Bow(float x, float size, Colour cloth, Colour knot, float lift = 0.12f) => maker =>
    {
        var (at, pull) = (maker.Shape.Point(x, 0, 1) + new Vector3(0, lift * size * 2, 0), SharkMaker.Spine(x));
        foreach (var way in (ReadOnlySpan<float>)[-1, 1])
        {
            // Way mirrors the along vector, so one outline serves both loops. Its small Y part
            // changes sign too, which sets the whole bow on a slant instead of raising both ends.
            Blade(maker, at, new Vector3(-0.1f, 1, 0) * size, new Vector3(way, way * 0.12f, 0) * size, 0.16f * size, cloth.WithAlpha(0.6f),
                (cloth * 0.82f).WithAlpha(0.4f), pull,
                new(0, 0.06f), new(0.42f, 0.44f), new(0.78f, 0.46f), new(0.84f, 0.04f), new(0.74f, -0.34f), new(0.4f, -0.34f), new(0, -0.08f));
            // The tails use negative Y shares, so they hang from the knot although up still points
            // upwards.
            Blade(maker, at, new Vector3(0, 1, 0) * size, new Vector3(way, 0, 0) * size, 0.05f * size, cloth.WithAlpha(0.5f),
                (cloth * 0.75f).WithAlpha(0.4f), pull,
                new(0, 0), new(0.34f, -0.56f), new(0.2f, -0.5f), new(0.1f, -0.6f));
        }
        // The ball covers the place where the loops and tails meet.
        maker.Mesh.Ball(at, new Vector3(0.15f, 0.17f, 0.2f) * size, 5, 8, _ => knot.WithAlpha(0.9f), pull);
    };

    /// <summary>The horns of a fool's cap, with bells.</summary>
    public static Action<SharkMaker> FoolsCap(float length, Colour near, Colour far, Colour bell) => maker => maker.BothSides(side =>
    {
        var foot = maker.Shape.Point(0.98f, Rad(26), side);
        // The first point is sunk into the head by a fixed 0.06; the others scale with length,
        // rise, sweep back and drop at the end, where the bell hangs.
        Vector3[] path = [foot - new Vector3(0, 0.06f, 0), foot + new Vector3(-0.05f, 0.32f, side * 0.14f) * length,
            foot + new Vector3(-0.3f, 0.62f, side * 0.24f) * length,
            foot + new Vector3(-0.66f, 0.62f, side * 0.3f) * length, foot + new Vector3(-0.9f, 0.36f, side * 0.34f) * length];
        var cloth = side < 0 ? near : far;
        maker.Mesh.Tube(path, 7, t => length * 0.2f * (1 - 0.8f * t), _ => cloth.WithAlpha(0.5f), _ => Pull.One(SharkBones.Neck));
        maker.Mesh.Ball(path[^1], 0.11f * length, maker.Look.Detail == 2 ? 6 : 4, bell.WithAlpha(1), Pull.One(SharkBones.Neck));
    });

    // ---- growth

    /// <summary>Strands of weed that hang from the flanks.</summary>
    public static Action<SharkMaker> HangingWeed(int count, float length, Colour root, Colour tip, float from = -1.35f, float to = 0.95f,
        float degrees = 84) => maker => maker.BothSides(side =>
    {
        if (maker.Look.Detail == 0) return;
        for (var i = 0; i < count; i++)
        {
            // Side is part of the number, so the two flanks do not mirror each other. The numbers
            // n to n + 3 feed four separate choices, and a step of 7 keeps strands of one side
            // from sharing them.
            var n = i * 7 + side + 20;
            var x = Maths.LerpFree(from, to, (i + Contour.Noise(n)) / count);
            var at = maker.Shape.Point(x, Rad(degrees - 26 * Contour.Noise(n + 1)), side) + new Vector3(0, 0, side * 0.02f);
            var tall = length * (0.55f + 0.75f * Contour.Noise(n + 2));
            var wide = 0.085f + 0.05f * Contour.Noise(n + 3);
            // Up points down here, so an outline Y of 1 is the loose end of the strand. It also
            // drifts towards the tail and a little outwards.
            Blade(maker, at, new Vector3(-0.35f, -1, side * 0.12f) * tall, new Vector3(1, -0.2f, 0) * wide, 0.02f, root.WithAlpha(0.4f),
                tip.WithAlpha(0.4f), SharkMaker.Spine(x),
                new(-0.4f, 0), new(-0.62f, 0.3f), new(-0.3f, 0.6f), new(-0.4f, 0.82f), new(0, 1), new(0.36f, 0.78f), new(0.2f, 0.55f),
                new(0.6f, 0.28f), new(0.4f, 0));
        }
    });

    /// <summary>Leaves stuck to the back.</summary>
    public static Action<SharkMaker> Leaves(int count, float length, Colour one, Colour other) => maker =>
    {
        for (var i = 0; i < count; i++)
        {
            var n = i * 13 + 5;
            // Each leaf keeps to its own share of the range, and the 0.6 limits how far it strays
            // within it.
            var x = Maths.LerpFree(-1.3f, 1.0f, (i + 0.6f * Contour.Noise(n)) / count);
            var side = i % 2 == 0 ? -1 : 1;
            var at = maker.Shape.Point(x, Rad(6 + 20 * Contour.Noise(n + 1)), side) - new Vector3(0, 0.02f, 0);
            var tall = length * (0.7f + 0.6f * Contour.Noise(n + 2));
            var tone = i % 3 == 0 ? other : one;
            // The direction is made a unit vector before it is scaled, so the random tilt changes
            // the slant of the leaf but not its length.
            Blade(maker, at, new Vector3(-0.9f, 0.62f + 0.4f * Contour.Noise(n + 3), side * 0.25f).Unit() * tall,
                new Vector3(0.5f, 0.85f, 0) * tall * 0.42f, 0.012f,
                tone.WithAlpha(0.3f), (tone * 0.7f).WithAlpha(0.3f), SharkMaker.Spine(x), new(0, 0), new(0.5f, 0.35f), new(0.34f, 0.72f), new(0, 1),
                new(-0.4f, 0.7f), new(-0.5f, 0.32f));
        }
    };

    // ---- paint that takes the player's colours

    /// <summary>Splashes and drips; each takes one of the three colours of the skin.</summary>
    public static Action<SharkMaker> Splashes() => maker =>
    {
        if (maker.Look.Detail == 0) return;
        (float part, float x, float degrees, float size)[] blots =
        [
            (SharkMaker.FinsAndPattern, 0.42f, 46, 0.19f), (SharkMaker.Belly, -0.28f, 34, 0.15f), (SharkMaker.FinsAndPattern, -0.86f, 48, 0.12f),
            (SharkMaker.Belly, 1.02f, 28, 0.10f), (SharkMaker.Back, 0.1f, 122, 0.10f), (SharkMaker.FinsAndPattern, -0.36f, 128, 0.08f),
        ];
        maker.BothSides(side =>
        {
            foreach (var (part, x, degrees, size) in blots)
            {
                // The region has to be set before the blot is drawn. The paint itself is white, so
                // the colour is left to the region.
                maker.Mesh.Region = part;
                maker.Dot(side, x, degrees, size, Colour.White);
                for (var i = 0; i < 6; i++)
                {
                    // Steps of 1.13 radians do not add up to a full turn over six drops, and size
                    // * 20 turns the start, so the drops are unevenly spread and differ from blot
                    // to blot.
                    var (s, c) = MathF.SinCos(i * 1.13f + size * 20);
                    maker.Dot(side, x + c * size * 1.5f, degrees + s * size * 130, size * (0.2f + 0.16f * Contour.Noise(i + (int)(size * 100))), Colour.White);
                }
                // Only blots above 90 degrees drip; those at 122 and 128 already lie on the
                // underside, where a run to larger angles would climb towards the belly line.
                for (var i = -1; i <= 1 && degrees < 90; i++)
                {
                    var run = size * (260 + 110 * Contour.Noise(i + 9 + (int)(x * 10)));
                    // The three drips start 0.55 of size apart. Each widens slowly from 0.15 of
                    // size and is cut to 0.6 of its width past t 0.9, which gives it a narrowed
                    // end.
                    maker.Band(side, 4, t => (x + i * size * 0.55f, degrees + run * t), t => size * (0.15f + 0.05f * t) * (t > 0.9f ? 0.6f : 1),
                        Colour.White.WithAlpha(0.7f), 0.009f);
                }
            }
        });
    };
}
