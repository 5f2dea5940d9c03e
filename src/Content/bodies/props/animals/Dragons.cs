/*
 * Builds the meshes of a sleeping dragon, her eggs and a hatchling, each public method filling a
 * new Sculptor and returning it. The scene is made to be seen from -z: faces, spots and the folded
 * wing lie on that side, and what glows is brightest there. Mother lays a tube along a smoothed
 * path and adds plates, wing and head; Hatchling shares her head builder, while Brood and Eggs
 * share the one for eggs. The Place of the Sculptor is the state to watch: Egg puts it back as it
 * was, but Head leaves it at identity.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.animals;

/// <summary>A sea dragon that sleeps in its cave, and her brood.</summary>
public static class Dragons
{
    private static readonly Colour back = Hex("98184C"), side = Hex("F04858"), belly = Hex("FFB468"), crest = Hex("FFC048"), dark = Hex("381030");

    /// <summary>Her skin shines a little, or in the dark she would be a hill.</summary>
    private const float Glimmer = 0.04f;

    /// <summary>
    /// Compared with the z of a unit direction, so 0.5 means the body runs more than 30 degrees out
    /// of the xy plane.
    /// </summary>
    private const float MostTurned = 0.5f;

    /// <summary>No light falls on what shines by itself: it is round because it is darker towards its edges.</summary>
    private static Colour Glowing(float height, float facing) =>
        (Lerp(Hex("A03C18"), Hex("D89840"), height) * Lerp(Hex("6C5878"), Colour.White, MathF.Max(0, facing))).WithAlpha(0);

    private static void Egg(Sculptor s, Vector3 middle, float size, float leans)
    {
        // The egg leans about its own middle, is then moved, and only then takes the place set
        // before, so it can sit inside a larger arrangement. A positive lean tips its top towards
        // -x.
        var was = s.Place;
        s.Place = Matrix4x4.CreateRotationZ(leans) * Matrix4x4.CreateTranslation(middle) * was;
        s.Ball(Vector3.Zero, new Vector3(0.78f, 1, 0.78f) * size, 8, 12,
            static unit => Glowing(0.5f + 0.5f * unit.Y, -unit.Z));
        // Six spots on the near half: turn runs from -1.4 to 1.35 radians round -z. The factor
        // flat keeps the direction at length 1 (up 0.45 gives about 0.89). Their middles lie just
        // under the shell, at 0.74 against 0.78, so that only a part of each bulges out.
        for (var i = 0; i < 6; i++)
        {
            var (turn, up) = (i * 0.55f - 1.4f, i % 2 == 0 ? 0.45f : -0.2f);
            var flat = MathF.Sqrt(1 - up * up);
            var way = new Vector3(flat * MathF.Sin(turn), up, -flat * MathF.Cos(turn));
            s.Ball(way * new Vector3(0.74f, 0.95f, 0.74f) * size, size * (i % 3 == 0 ? 0.17f : 0.11f), 3, Hex("902848").WithAlpha(0));
        }
        s.Place = was;
    }

    /// <summary>Plates stand along its back: from the neck to the tail, the highest over the shoulders.</summary>
    private static void Crest(Sculptor s, Vector3[] path, Func<float, float> radius, int every)
    {
        // Starting at 2 and stopping two short of the end keeps plates off both tips and leaves
        // path[i - 1] and path[i + 1] in range.
        for (var i = 2; i + 2 < path.Length; i += every)
        {
            var t = i / (path.Length - 1f);
            var (way, thick) = ((path[i + 1] - path[i - 1]).Unit(), radius(t));
            // Where she turns towards the player they would lie on her skin.
            if (MathF.Abs(way.Z) > MostTurned) continue;
            // What is left of straight up once the part along the body is taken away, so plates
            // stand square to the spine. A path that runs vertically would leave no length to
            // normalise.
            var up = (Vector3.UnitY - way * way.Y).Unit();
            // The foot is sunk to 0.85 of the radius so that no gap shows; the tip leans back
            // towards the start of the path, which is the neck.
            s.Spike(path[i] + up * thick * 0.85f, path[i] + up * thick * 1.75f - way * thick * 0.5f, way,
                0.46f * thick, 0.3f * thick, back.WithAlpha(Glimmer), Lerp(side, crest, 0.6f).WithAlpha(Glimmer));
        }
    }

    /// <summary>
    /// Runs one curve per coordinate through the knots and samples them at steps + 1 points. Knots
    /// are spaced evenly by index, not by distance, so knots set close together get denser rings.
    /// It needs at least two knots, or the division is by zero.
    /// </summary>
    private static Vector3[] Smooth(int steps, params Vector3[] knots)
    {
        Curve Of(Func<Vector3, float> value)
        {
            var points = new (float, float)[knots.Length];
            for (var i = 0; i < knots.Length; i++) points[i] = (i / (knots.Length - 1f), value(knots[i]));
            return Contour.Through(points);
        }
        var (x, y, z) = (Of(static p => p.X), Of(static p => p.Y), Of(static p => p.Z));
        var path = new Vector3[steps + 1];
        for (var i = 0; i <= steps; i++) path[i] = new(x.At(i / (float)steps), y.At(i / (float)steps), z.At(i / (float)steps));
        return path;
    }

    /// <summary>She sleeps round her eggs: 24 long, 8 high. Their light falls on her belly.</summary>
    public static Sculptor Mother()
    {
        var s = new Sculptor();
        const int rings = 46;
        // Every odd ring is a seam, drawn in and darkened. Rounding is needed because t comes back
        // as a fraction: 3/46 times 46 may fall just short of 3. As rings is even, neither end is
        // a seam.
        static bool IsSeam(float t) => (int)MathF.Round(t * rings) % 2 == 1;
        // From the neck, back and over behind the eggs, then round in front to the tail. The head
        // is placed by hand near the first knot, so the two must be moved together.
        var path = Smooth(rings, new(-7.4f, 1.6f, -3), new(-10, 2.4f, -1.6f), new(-10, 4, 0.4f), new(-7, 5, 1.8f), new(-3, 5.4f, 2.4f), new(1.5f, 5.2f, 2.4f),
            new(6, 4.2f, 2), new(9.6f, 2.8f, 0.6f), new(10.4f, 1.3f, -1.8f), new(7.6f, 0.7f, -3.2f), new(4.4f, 0.7f, -3.4f), new(2.4f, 1.3f, -3.2f));
        var girth = Contour.Through((0, 1), (0.12f, 1.15f), (0.24f, 1.6f), (0.38f, 2.5f), (0.52f, 2.6f), (0.66f, 1.7f), (0.8f, 0.95f),
            (0.92f, 0.5f), (1, 0.12f));
        // The tube is painted only white or grey; Shade then multiplies the skin by that grey as
        // ring.R. Plates, wing and head come after it and so keep their own colours. The warmth on
        // her belly is full within 4 of the middle, half at 6.5 and gone at 9.
        s.NewSurface();
        // Rings of scales: smooth, she would be a tube.
        s.Tube(path, 14, t => girth.At(t) * (IsSeam(t) ? 0.95f : 1.02f), static t => White * (IsSeam(t) ? 0.55f : 1));
        // Dark above, and warm where the eggs shine.
        s.Shade(static (p, way, ring) => (Lerp(Lerp(side, back, Maths.Between(-0.3f, 0.8f, way.Y)), belly,
            Maths.Between(0.35f, 0.9f, -way.Y) * Maths.Between(9, 4, MathF.Abs(p.X))) * ring.R).WithAlpha(Glimmer));
        Crest(s, path, girth.At, 3);
        // A leaf at the end of her tail.
        s.Spike(path[^1], path[^1] + new Vector3(-1.3f, 0.9f, 0), new(0.7f, 0.7f, 0), 0.5f, 0.2f, side.WithAlpha(Glimmer), crest.WithAlpha(Glimmer));
        // Her wing lies folded along her side.
        Vector3 shoulder = new(-5.6f, 6.8f, -1.2f);
        for (var i = 0; i < 4; i++)
        {
            Vector3 Tip(int finger) => new(4.6f - 1.6f * finger, 7.2f - 1.15f * finger, -1.4f - 0.12f * finger);
            s.Tube([shoulder, Vector3.Lerp(shoulder, Tip(i), 0.5f) + new Vector3(0, 0.5f, -0.2f), Tip(i)], 5,
                static t => 0.26f * (1.1f - t), static t => Lerp(side, crest, 0.3f + 0.7f * t).WithAlpha(Glimmer));
            // Four fingers hold three webs, for each web needs the next tip as well.
            if (i == 3) continue;
            // The hem is drawn 1.6 back between two tips, so that it sags like skin; the other
            // point follows the bend of the finger.
            var (fold, middle) = ((Tip(i) + Tip(i + 1)) / 2 - new Vector3(1.6f, 0, 0), Vector3.Lerp(shoulder, Tip(i), 0.5f) + new Vector3(0, 0.5f, -0.1f));
            s.Leaf(Lerp(back, side, 0.2f).WithAlpha(Glimmer), Lerp(side, crest, 0.45f).WithAlpha(Glimmer), shoulder, middle, Tip(i), fold, Tip(i + 1));
        }
        Head(s, Matrix4x4.CreateRotationY(0.12f) * Matrix4x4.CreateTranslation(-7.2f, 1.5f, -3.3f), isAwake: false);
        return s;
    }

    /// <summary>Looks to the right.</summary>
    private static void Head(Sculptor s, in Matrix4x4 place, bool isAwake)
    {
        // The place passed in must be complete, since it replaces the one that was set and is not
        // combined with it.
        s.Place = place;
        // Both halves start from the same side colour at up = 0, so no edge shows where back and
        // belly meet.
        s.Loft(Sculptor.Sections(10, new(-0.9f, 0.9f, -0.9f, 0.9f), new(0.4f, 1.35f, -1, 1.25f), new(1.6f, 1, -0.95f, 1), new(2.9f, 0.45f, -0.85f, 0.75f),
            new(4, 0.5f, -0.8f, 0.72f), new(4.5f, 0.1f, -0.55f, 0.3f)), 12, static (_, up) => Lerp(side, up > 0 ? back : belly, MathF.Abs(up) * 0.8f));
        // A smile, an eye, a nostril.
        s.Tube([new(1.2f, -0.2f, -1.08f), new(2.2f, -0.48f, -0.96f), new(3.2f, -0.42f, -0.82f), new(4.1f, -0.25f, -0.66f)], 4,
            static _ => 0.07f, static _ => dark);
        if (isAwake)
        {
            // White, pupil and glint each reach farther towards -z than the one before (-1.37,
            // -1.48, -1.61), or they would be hidden in it. Their shift along x makes it look
            // ahead.
            s.Ball(new(1, 0.65f, -0.95f), new Vector3(0.78f, 0.82f, 0.42f), 7, 12, static _ => White.WithAlpha(0.3f));
            s.Ball(new(1.2f, 0.65f, -1.28f), new Vector3(0.44f, 0.55f, 0.2f), 6, 10, static _ => dark);
            s.Ball(new(1.35f, 0.88f, -1.46f), 0.15f, 4, White.WithAlpha(0));
        }
        else
        {
            s.Ball(new(0.95f, 0.5f, -0.98f), new Vector3(0.5f, 0.42f, 0.34f), 6, 10, static _ => Lerp(back, side, 0.3f));
            s.Tube([new(0.45f, 0.5f, -1.26f), new(0.7f, 0.3f, -1.36f), new(1.1f, 0.26f, -1.36f), new(1.45f, 0.44f, -1.22f)], 4,
                static _ => 0.09f, static _ => dark);
        }
        s.Ball(new(4, 0.26f, -0.55f), new Vector3(0.17f, 0.11f, 0.14f), 4, 6, static _ => dark);
        foreach (var z in (float[])[-0.75f, 0.6f])
            s.Tube([new(-0.1f, 0.9f, z), new(-1.1f, 1.8f, z * 1.2f), new(-2.3f, 2.2f, z * 1.3f), new(-3.2f, 2.9f, z * 1.3f)], 7,
                static t => 0.34f * (1 - t), static t => Lerp(crest, belly, t));
        // Tips are 0.75 apart but roots only 0.5, so the frill fans out.
        for (var i = 0; i < 3; i++) s.Spike(new(-0.5f, 0.1f - 0.5f * i, -1), new(-2, 0.5f - 0.75f * i, -1.7f), Vector3.UnitY, 0.32f, 0.1f, side, crest);
        s.Place = Matrix4x4.Identity;
    }

    /// <summary>The eggs round which she lies.</summary>
    public static Sculptor Brood()
    {
        var s = new Sculptor { IsFarBehind = true };
        // These share the space of her path, and lie where her belly is shaded warm; move them and
        // that range no longer fits.
        foreach (var (x, y, z, size, leans) in ((float, float, float, float, float)[])
            [(-1.6f, 1.9f, -0.9f, 2, 0.2f), (1.5f, 2.2f, -0.6f, 2.3f, -0.12f), (4.5f, 1.7f, -1, 1.9f, -0.35f), (-0.1f, 1.1f, -2.5f, 1.5f, 0.5f)])
            Egg(s, new(x, y, z), size, leans);
        return s;
    }

    /// <summary>One that has just hatched looks out of its shell, 5 high.</summary>
    public static Sculptor Hatchling()
    {
        var s = new Sculptor();
        // The neck starts below the rim of the broken shell that Eggs builds round the same
        // origin, so its open end is hidden there.
        s.Tube([new(0.2f, 0.6f, 0), new(-0.1f, 2, 0), new(0.1f, 3, -0.1f), new(0.5f, 3.7f, -0.2f)], 10,
            static t => 1.05f - 0.45f * t, static t => Lerp(belly, side, 0.3f + 0.7f * t));
        foreach (var z in (float[])[-1, 0.8f]) s.Spike(new(-0.2f, 1.9f, z * 0.8f), new(-2.3f, 3.4f, z * 1.6f), Vector3.UnitY, 0.8f, 0.14f, side, crest);
        // Scaled first, so the offset stays in full units and meets the end of the neck.
        Head(s, Matrix4x4.CreateScale(0.62f) * Matrix4x4.CreateRotationZ(0.12f) * Matrix4x4.CreateTranslation(0.6f, 3.9f, -0.2f), isAwake: true);
        return s;
    }

    /// <summary>Its shell, and two who still sleep in theirs.</summary>
    public static Sculptor Eggs()
    {
        var s = new Sculptor();
        const int around = 14;
        // From above one looks into it.
        foreach (var isInside in (bool[])[false, true])
        {
            s.NewSurface();
            // One column more than around closes the ring: column 14 wraps to the angle of column
            // 0. The count must stay even, or the jagged rim would not match at the join.
            s.Sheet(isInside ? 3 : 4, around + 1, (r, c) =>
            {
                // Running the columns backwards turns the faces inwards.
                if (isInside) c = around - c;
                var (sin, cos) = MathF.SinCos(c % around * MathF.Tau / around);
                // The top row alternates between 2 and 1.3, which makes the teeth of the break.
                // The inner sheet has no row 3, so it ends at height 0.
                var (radius, height) = r switch { 0 => (1.5f, c % 2 == 0 ? 2 : 1.3f), 1 => (1.6f, 0.9f), 2 => (1.2f, 0), _ => (0.3f, -0.5f) };
                var tone = Glowing(Maths.Between(-0.5f, 2, height), sin);
                return (new Vector3(radius * cos, height, -radius * sin), (isInside ? tone * 0.5f : tone).WithAlpha(0));
            });
        }
        // The two whole eggs stand on either side of the open one and lean away from it.
        Egg(s, new(-3, 1.4f, 0.6f), 1.7f, 0.25f);
        Egg(s, new(2.8f, 1.1f, 0.2f), 1.4f, -0.3f);
        return s;
    }
}
