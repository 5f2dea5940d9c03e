namespace SharkTide.Content.bodies.props.plants;

/// <summary>
/// Corals, sponges and weed. They stand on y = 0 and are made of few triangles, because there are many of them.
/// </summary>
public static class Plants
{
    /// <summary>A tree of short branches with bright tips.</summary>
    public static Sculptor Branches(int seed, Colour low, Colour high, float size = 1, int around = 5)
    {
        var s = new Sculptor();
        var n = seed * 100;
        void Branch(Vector3 from, Vector3 way, float length, float radius, int left)
        {
            var to = from + way * length;
            var bend = from + way * length * 0.5f + new Vector3(0, 0.03f * length, 0);
            Vector3[] path = left == 0 ? [from, bend, to, to + way * radius * 0.6f] : [from, to];
            s.Tube(path, around, t => radius * (left == 2 ? 1.9f - 1.25f * t : 1 - 0.35f * t) * (left == 0 && t > 0.99f ? 0.05f : 1),
                t => Colour.Lerp(low, high, ((from + (to - from) * t).Y / size - 0.1f) / 0.7f + (left == 0 ? 0.3f * t : 0)));
            if (left == 0) return;
            // The trunk begins in the ground.
            if (left == 2) length = 0.32f * size;
            for (var i = 0; i < (left == 2 ? 3 : 2); i++)
            {
                var turn = (i / (left == 2 ? 3f : 2f) + Contour.Noise(n++) * 0.3f) * MathF.Tau;
                var side = new Vector3(MathF.Cos(turn), 0.55f + 0.5f * Contour.Noise(n++), MathF.Sin(turn) * 0.7f);
                Branch(to - way * radius * 0.3f, (way * 0.6f + side).Unit(), length * (0.75f + 0.25f * Contour.Noise(n++)),
                    radius * 0.72f, left - 1);
            }
        }
        Branch(new Vector3(0, -0.25f * size, 0), Vector3.UnitY, 0.52f * size, 0.085f * size, 2);
        return s;
    }

    /// <summary>Fingers that grow from one foot.</summary>
    public static Sculptor Fingers(int seed, int count, Colour low, Colour high, float size = 1)
    {
        var s = new Sculptor();
        for (var i = 0; i < count; i++)
        {
            var turn = i * 2.4f + seed;
            var tall = size * (0.55f + 0.45f * Contour.Noise(seed * 31 + i));
            var foot = new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn) * 0.7f) * 0.16f * size * MathF.Sqrt(i / (float)count);
            var lean = new Vector3(foot.X * 1.6f, 1, foot.Z * 1.6f).Unit();
            // One root bears all of them.
            Vector3[] path = [0.4f * foot - new Vector3(0, 0.2f * size, 0), foot + lean * tall * 0.45f, foot + lean * tall * 0.88f, foot + lean * tall];
            float[] thick = [0.6f, 1, 0.9f, 0.05f];
            s.Tube(path, 5, t => 0.07f * size * thick[(int)MathF.Round(t * 3)], t => Colour.Lerp(low, high, t * 1.1f));
        }
        return s;
    }

    /// <summary>Little light comes down between them. As bright there as above, they would hover over the sand.</summary>
    private const float DarkFoot = 0.35f;

    /// <summary>
    /// Chimneys with a dark hole. They come out of the ground close together, or each would be a pipe that was put there; too thin, they would stand on a
    /// point.
    /// </summary>
    public static Sculptor Tubes(int seed, int count, Colour low, Colour high, float size = 1)
    {
        var s = new Sculptor();
        for (var i = 0; i < count; i++)
        {
            var turn = i * 2.4f + seed;
            var tall = size * (0.45f + 0.55f * Contour.Noise(seed * 17 + i));
            var foot = new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn) * 0.7f) * 0.2f * size * MathF.Sqrt(i / (float)count);
            s.Place = Matrix4x4.CreateRotationZ(-foot.X * 1.6f) * Matrix4x4.CreateTranslation(0.75f * foot);
            var r = size * (0.085f + 0.03f * Contour.Noise(i + seed));
            s.Lathe([(0.01f, tall * 0.8f), (r * 0.75f, tall * 0.97f), (r * 1.1f, tall), (r * 0.95f, tall * 0.6f), (r * 0.8f, -0.05f * size),
                (r * 0.6f, -0.35f * size)], 6,
                // One side of each is darker: in one tone they would flow together to a flat shape.
                p => p.Y < tall * 0.85f && p.X * p.X + p.Z * p.Z < r * r * 0.2f ? low * 0.3f
                    : Colour.Lerp(low * DarkFoot, high, p.Y / tall) * (0.92f - 0.2f * Math.Clamp(p.X / r, -0.6f, 1)));
        }
        s.Place = Matrix4x4.Identity;
        // One soft root bears them: bare, each would be seen to end in a straight cut where the ground slants.
        s.Lathe([(0.02f * size, 0.13f * size), (0.19f * size, 0.1f * size), (0.29f * size, -0.02f * size), (0.33f * size, -0.3f * size)], 8, _ => low * 0.8f);
        return s;
    }

    /// <summary>A round head with winding furrows.</summary>
    public static Sculptor Brain(Colour ridge, Colour furrow, float size = 1)
    {
        var s = new Sculptor();
        s.NewSurface();
        const int Rows = 6, Around = 13;
        s.Sheet(Rows + 1, Around + 1, (r, c) =>
        {
            var (down, angle) = (r * MathF.PI * 0.56f / Rows, c % Around * MathF.Tau / Around);
            var deep = (r * 5 + c % Around * 3) % 4 < 2;
            var at = new Vector3(MathF.Sin(down) * MathF.Cos(angle) * 0.52f, MathF.Cos(down) * 0.40f + 0.04f,
                -MathF.Sin(down) * MathF.Sin(angle) * 0.45f);
            return (at * size * (deep ? 0.95f : 1.02f), deep ? furrow : ridge);
        });
        return s;
    }

    /// <summary>A flat fan of fine twigs, seen from both sides.</summary>
    public static Sculptor Fan(Colour low, Colour high, float size = 1) =>
        Fan(new Sculptor(), low, high, size, 4).Sway(static p => MathF.Max(0, p.Y) * 0.28f);

    /// <summary>
    /// Fans that spread out of one root in a steep wall, like a bush: a trunk would be seen to end on bare stone. The root is as dark as that.
    /// </summary>
    public static Sculptor ClingingFans(Colour low, Colour high)
    {
        var s = new Sculptor();
        foreach (var (x, y, z, leans, size, twigs) in ((float, float, float, float, float, int)[])
            [(0.02f, -0.06f, 0.04f, -0.25f, 1.2f, 3), (-0.02f, -0.06f, 0, 0.3f, 1.3f, 3), (0.05f, -0.04f, -0.04f, -0.6f, 1.05f, 3),
                (-0.05f, -0.04f, -0.05f, 0.65f, 1, 3)])
        {
            s.Place = Matrix4x4.CreateRotationZ(leans) * Matrix4x4.CreateTranslation(x, y, z);
            Fan(s, low, high, size, twigs);
        }
        s.Place = Matrix4x4.Identity;
        s.Ball(new(0, -0.03f, 0), new Vector3(0.09f, 0.08f, 0.08f), 4, 7, _ => low);
        return s.Sway(static p => MathF.Max(0, p.Y - 0.2f) * 0.28f);
    }

    private static Sculptor Fan(Sculptor s, Colour low, Colour high, float size, int twigs)
    {
        var n = 1;
        void Twig(Vector3 from, float angle, float length, float width, int left)
        {
            var way = new Vector3(MathF.Sin(angle), MathF.Cos(angle), 0.12f * MathF.Sin(angle * 3));
            var side = new Vector3(MathF.Cos(angle), -MathF.Sin(angle), 0) * width;
            var to = from + way * length;
            Colour Tone(Vector3 p) => Colour.Lerp(low, high, p.Y / size * 1.1f);
            // The trunk is broad where it comes out of the ground. As thin as above, it would seem to end there.
            var foot = left == twigs ? 1.8f * side : side;
            s.NewSurface();
            s.Quad(s.Corner(from - foot, Tone(from)), s.Corner(from + foot, Tone(from)), s.Corner(to + side * 0.7f, Tone(to)),
                s.Corner(to - side * 0.7f, Tone(to)));
            if (left == 0) return;
            for (var i = -1; i <= 1; i++)
            {
                if (i == 0 && left <= 2) continue;
                Twig(to, angle + i * (0.42f + 0.12f * Contour.Noise(n++)), length * (0.74f + 0.18f * Contour.Noise(n++)), width * 0.74f, left - 1);
            }
        }
        Twig(new Vector3(0, -0.05f, 0), 0, 0.27f * size, 0.04f * size, twigs);
        return s;
    }

    /// <summary>
    /// A table with an uneven rim, where small fish hide. It widens from a broad foot like a cup: with a thin one it would seem to hover.
    /// On a steep slope the ground lies far below the front of that foot, so it goes deep.
    /// </summary>
    public static Sculptor Table(Colour top, Colour under, float size = 1)
    {
        var s = new Sculptor
        {
            Warp = static p =>
            {
                var turn = MathF.Atan2(p.Z, p.X);
                var lobes = Maths.Between(0.2f, 0.5f, new Vector2(p.X, p.Z).Length()) * (MathF.Sin(2 * turn + 0.6f) + 0.7f * MathF.Sin(3 * turn));
                return p * new Vector3(1 + 0.13f * lobes, 1, 1 + 0.13f * lobes) + new Vector3(0, 0.04f * lobes, 0);
            },
        };
        s.Lathe([(0.01f, 0.34f * size), (0.34f * size, 0.39f * size), (0.60f * size, 0.47f * size), (0.57f * size, 0.40f * size),
            (0.38f * size, 0.17f * size), (0.52f * size, -0.75f * size)], 11,
            p => p.Y > 0.33f * size && p.Y < 0.395f * size || p.Y > 0.42f * size
                ? Colour.Lerp(top, Colour.White, 0.5f * Contour.Bump(p.Length(), 0.75f * size, 0.2f * size)) : under);
        return s;
    }

    /// <summary>Soft arms round a mouth; clownfish like to be near. They come out of a soft mound, which has no edge where it meets the ground.</summary>
    public static Sculptor Anemone(Colour foot, Colour arm, Colour tip, float size = 1)
    {
        var s = new Sculptor();
        s.Lathe([(0.02f, 0.17f * size), (0.16f * size, 0.15f * size), (0.3f * size, 0.02f * size), (0.34f * size, -0.25f * size)], 8,
            p => foot * (0.4f + 0.6f * Maths.Between(0, 0.15f * size, p.Y)));
        for (var i = 0; i < 15; i++)
        {
            var turn = i * 2.4f;
            var away = 0.05f + 0.15f * MathF.Sqrt(i / 15f);
            var root = new Vector3(MathF.Cos(turn) * away, 0.12f, MathF.Sin(turn) * away) * size;
            var end = root
                + new Vector3(MathF.Cos(turn) * away * 1.5f, 0.4f + 0.1f * Contour.Noise(i), MathF.Sin(turn) * away * 1.3f) * size;
            s.Tube([root, Vector3.Lerp(root, end, 0.55f) + new Vector3(0, 0.05f * size, 0), end], 3,
                t => 0.032f * size * (1.05f - 0.4f * t), t => t > 0.9f ? tip : arm);
        }
        return s.Sway(p => MathF.Max(0, p.Y / size - 0.12f) * 0.9f);
    }

    /// <summary>Kelp goes so deep into the ground, which falls away before its foot on a steep slope.</summary>
    private const float Root = 0.7f;

    /// <summary>Long leaves with wavy edges that reach for the light.</summary>
    public static Sculptor Kelp(int seed, int count, Colour low, Colour high, float tall = 2.6f, int steps = 8)
    {
        var s = new Sculptor();
        for (var i = 0; i < count; i++)
        {
            s.NewSurface();
            var n = seed * 40 + i * 3;
            var foot = new Vector3(0.7f * (Contour.Noise(n) - 0.5f), -Root, 0.4f * (Contour.Noise(n + 1) - 0.5f));
            var length = Root - 0.12f + tall * (0.55f + 0.45f * Contour.Noise(n + 2));
            s.Sheet(steps + 1, 2, (r, c) =>
            {
                // However few steps it has, one is right above the ground.
                var aboveGround = (Root + 0.1f) / length;
                var t = r == 0 ? 0 : float.Lerp(aboveGround, 1, (r - 1f) / (steps - 1));
                // They come out of the ground as thin stems, close together: broad feet would end there in straight cuts.
                var grown = Maths.SmoothStep(0, 1, Maths.Between(0.1f, 1.5f, length * t - Root));
                var apart = float.Lerp(0.14f, 1.1f, grown);
                var wide = (c * 2 - 1) * 0.085f * (0.6f + 0.6f * MathF.Sin(t * MathF.PI)) * apart
                    * (1 + 0.35f * MathF.Sin(t * 19 + c * 2)) * (r == steps ? 0.1f : 1);
                var bend = MathF.Sin(t * 3 + i * 1.7f) * 0.2f * t;
                return (foot * new Vector3(apart, 1, apart) + new Vector3(bend + wide, length * t, wide * 0.5f), Colour.Lerp(low, high, t));
            });
        }
        return s.Sway(static p => MathF.Pow(MathF.Max(0, p.Y) * 0.75f, 1.3f));
    }

    /// <summary>A tuft of short blades.</summary>
    public static Sculptor Grass(int seed, int count, Colour low, Colour high, float tall = 0.6f)
    {
        var s = new Sculptor();
        for (var i = 0; i < count; i++)
        {
            s.NewSurface();
            var n = seed * 90 + i * 4;
            var foot = new Vector3(0.8f * (Contour.Noise(n) - 0.5f), -0.04f, 0.5f * (Contour.Noise(n + 1) - 0.5f));
            var length = tall * (0.5f + 0.5f * Contour.Noise(n + 2));
            var lean = 0.5f * (Contour.Noise(n + 3) - 0.5f);
            var a = s.Corner(foot + new Vector3(-0.028f, -0.2f, 0), low);
            var b = s.Corner(foot + new Vector3(0.028f, -0.2f, 0.01f), low);
            var c = s.Corner(foot + new Vector3(lean * 0.4f - 0.02f, length * 0.55f, 0), Colour.Lerp(low, high, 0.6f));
            var d = s.Corner(foot + new Vector3(lean * 0.4f + 0.02f, length * 0.55f, 0.01f), Colour.Lerp(low, high, 0.6f));
            var e = s.Corner(foot + new Vector3(lean, length, 0), high);
            s.Quad(a, b, d, c);
            s.Triangle(c, d, e);
        }
        return s.Sway(static p => MathF.Max(0, p.Y) * 0.7f);
    }
}
