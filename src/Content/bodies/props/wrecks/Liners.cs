using SharkTide.Content.bodies.props.plants;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.wrecks;

/// <summary>Steamships that went down, with their lamps still burning.</summary>
public static class Liners
{
    private static readonly Colour wood = Hex("B87048"), rust = Hex("A85C38"), ember = Hex("C88840").WithAlpha(0);

    /// <summary>An ocean liner, 28 long, whose lamps still burn. Through a wound in her side one looks into her decks.</summary>
    public static Sculptor Liner()
    {
        var s = new Sculptor { IsFarBehind = true };
        HullOfLiner(s, Hex("46526C"));
        var white = Hex("DCDCD0");
        for (var deck = 0; deck < 3; deck++)
        {
            var (half, y, z) = (9.4f - deck * 1.3f, 4.3f + deck * 0.62f, 1.5f - deck * 0.2f);
            s.Box(new(-0.5f, y, 0), new(half, 0.31f, z), p => p.Y < y ? white * 0.6f : white * 0.85f);
            // The edge of each deck stands out over the windows below it, on pillars.
            s.Slab(new(-0.5f, y + 0.3f, -0.12f), new(half + 0.15f, 0.05f, z + 0.1f), deck == 2 ? Hex("B08C60") : white);
            for (var x = -half; x < half - 0.8f; x += 0.6f) s.Pane(new(x, y, -z - 0.02f), 0.15f, 0.13f, Window(x + deck * 40));
            for (var x = -half - 0.3f; x < half - 0.5f; x += 2.4f) s.Pane(new(x, y, -z - 0.2f), 0.035f, 0.3f, white * 0.9f);
        }
        for (var x = -10f; x < 10; x += 0.8f)
            for (var y = 2.1f; y < 3.2f; y += 0.75f)
                if (Wounded(x, y) > Whole) Porthole(s, x, y, 0.12f, Window(x + y * 30));
        for (var i = 0; i < 6; i++)
            if (i != 3) Lifeboat(s, new(-6.2f + i * 2.2f, 5.92f, -1.05f));
        for (var i = 0; i < 4; i++)
        {
            // The last one has broken off.
            var (x, high) = (i * 3.6f - 6, i == 3 ? 7.1f : 8.2f);
            Vector3 Up(float y) => new(x - (y - 5.4f) * 0.135f, y, 0);
            s.Tube([Up(5.6f), Up(high), Up(high + 0.02f), Up(high + 0.6f), Up(high + 0.61f)], 9, static t => t < 1 ? 0.62f : 0,
                t => t < 0.3f ? Hex("D89048") : i == 3 ? rust : Hex("282834"));
        }
        foreach (var x in (float[])[-11, 10.5f]) s.Rod(new(x + 0.14f, 2.5f, 0), new(x - 0.6f, 10.5f, 0), 0.09f, wood);
        return s;
    }

    /// <summary>It stands on its chocks under a cover, between the two davits that would have let it down.</summary>
    private static void Lifeboat(Sculptor s, Vector3 at)
    {
        Section Rib(float x, float keel, float wide) => new(at.X + x, at.Y + 0.42f, at.Y + keel, wide);
        s.Place = Matrix4x4.CreateTranslation(0, 0, at.Z);
        s.Loft([Rib(-0.78f, 0.3f, 0.02f), Rib(-0.5f, 0.06f, 0.2f), Rib(0.5f, 0.06f, 0.2f), Rib(0.78f, 0.3f, 0.02f)], 6,
            static (_, up) => up > 0.4f ? Hex("B8A888") : Hex("E0DCCC"), 0.7f);
        foreach (var x in (float[])[-0.42f, 0.42f])
        {
            s.Slab(at.WithZ(0) + new Vector3(x, 0.02f, 0), new(0.06f, 0.1f, 0.16f), wood * 0.6f);
            s.Tube([at.WithZ(0.15f) + new Vector3(x * 1.5f, -0.05f, 0), at.WithZ(0.15f) + new Vector3(x * 1.5f, 0.6f, 0),
                at.WithZ(-0.05f) + new Vector3(x * 1.4f, 0.74f, 0)], 3, static _ => 0.035f, static _ => Hex("DCDCD0"));
        }
        s.Place = Matrix4x4.Identity;
    }

    /// <summary>
    /// A steamer of the coast, 28 long, that has lain on the ground for long: her house stands amidships between two holds, one funnel has broken off, and
    /// coral grows on her decks.
    /// </summary>
    public static Sculptor Steamer()
    {
        var s = SinkingSteamer();
        (float X, float Y, float Size, string Tone)[] grown =
            [(-11, 4, 1.5f, "FF7898"), (-6.9f, 3.9f, 1.8f, "FFB040"), (5.6f, 4, 1.6f, "F85888"), (8.6f, 4.1f, 1.3f, "FFC048"), (11.6f, 4.4f, 1.1f, "B070F0")];
        foreach (var (x, y, size, tone) in grown)
        {
            s.Place = Matrix4x4.CreateTranslation(x, y, -0.7f);
            s.Add(Plants.Fingers((int)x + 20, 6, Hex(tone) * 0.6f, Hex(tone), size));
        }
        s.Place = Matrix4x4.Identity;
        return s;
    }

    /// <summary>The same in her last hour.</summary>
    public static Sculptor SinkingSteamer()
    {
        var s = new Sculptor { IsFarBehind = true };
        HullOfLiner(s, Hex("2C7484"));
        Colour white = Hex("F0E8D4"), red = Hex("E0502C");
        // The house: each storey is rounded in front, and the edge of its roof throws a shadow.
        for (var deck = 0; deck < 3; deck++)
        {
            var (from, to, y, z) = (-5.6f + deck * 1.1f, 4.4f - deck * 0.9f, 4 + deck * 1.15f, 1.6f - deck * 0.15f);
            Section At(float x, float share, float more) => new(x, y + 1.05f + more, y - 0.1f, z * share + more);
            s.Loft([At(from, 0.1f, 0), At(from + 0.05f, 0.95f, 0), At(to - 1.2f, 1, 0), At(to - 0.4f, 0.8f, 0), At(to, 0.2f, 0)], 8,
                (p, up) => up > 0.6f ? wood * 0.9f : white * (up < -0.5f ? 0.5f : 0.82f + 0.2f * Contour.Noise((int)(p.X * 2) + deck * 9)), 0.4f);
            s.Slab(new((from + to) / 2, y + 1.1f, 0), new((to - from) / 2 + 0.15f, 0.07f, z + 0.25f), deck == 1 ? red : white);
            for (var x = from + 0.7f; x < to - 0.9f; x += 0.95f)
            {
                s.Pane(new(x, y + 0.5f, -z - 0.04f), 0.28f, 0.3f, rust * 0.7f);
                s.Pane(new(x, y + 0.5f, -z - 0.06f), 0.2f, 0.22f, Window(x + deck * 31));
            }
        }
        for (var x = -10f; x < 10; x += 1.1f) if (Wounded(x, 2.7f) > Whole) Porthole(s, x, 2.7f, 0.16f, Window(x * 7));
        FunnelOf(s, -2.6f, 7.2f, 11.2f, red);
        FunnelOf(s, 0.6f, 7.2f, 8.7f, red);
        foreach (var (x, high) in ((float, float)[])[(-8, 11.5f), (6.6f, 13)])
        {
            s.Tube([new(x, 3.6f, 0), new(x - 0.3f, high, 0)], 6, static t => 0.2f - 0.1f * t, static _ => Hex("E0A840"));
            s.Rod(new(x - 0.1f, 5.4f, -0.2f), new(x + (x < 0 ? -3.4f : 3), 8.6f, -0.5f), 0.09f, Hex("E0A840"), 4);
            s.Rod(new(x - 0.3f, high - 0.4f, 0), new(x + (x < 0 ? -3.4f : 3), 8.6f, -0.5f), 0.03f, wood * 0.5f, 3);
            s.Rod(new(x - 0.3f, high - 0.3f, 0), new(x + (x < 0 ? 4.6f : -4), 7.4f, 0), 0.03f, wood * 0.5f, 3);
        }
        return s;
    }

    private static void FunnelOf(Sculptor s, float x, float from, float to, Colour paint)
    {
        Vector3 Up(float y) => new(x - (y - from) * 0.12f, y, 0);
        // Each colour has a piece of its own, so that borders are sharp.
        foreach (var (low, high, tone) in ((float, float, Colour)[])[(0, 1.7f, paint), (1.7f, 2.5f, White), (2.5f, 3.2f, paint), (3.2f, 4, Hex("282834"))])
            if (from + low < to) s.Tube([Up(from + low), Up(MathF.Min(from + high, to))], 9, static _ => 0.8f, _ => tone);
        s.Ball(Up(to - 0.02f), new Vector3(0.78f, 0.05f, 0.78f), 3, 9, static _ => Hex("14101C"));
    }

    /// <summary>How far her side is from her middle, at a share of her height.</summary>
    private static float SideOfLiner(float x, float up)
    {
        var half = x < -10.5f ? float.Lerp(0.1f, 1.7f, Maths.Between(-14, -10.5f, x)) : float.Lerp(1.7f, 0.05f, MathF.Pow(Maths.Between(8, 14, x), 1.6f));
        return half * MathF.Pow(1 - MathF.Pow(MathF.Abs(2 * up - 1), 6), 0.2f);
    }

    /// <summary>Her stem leans forward: upright, her bow would look sawn off.</summary>
    private static float Raked(float x, float up) => 2.2f * (1 - up) * Maths.Between(9.5f, 14, x);

    /// <summary>Below 1 where her plates are torn.</summary>
    private static float Wounded(float x, float y) => new Vector2((x - 1.6f) / 2.7f, (y - 1.9f) / 1.15f).Length();

    /// <summary>From here on her plates are not bent any more, and would cover no part of a porthole.</summary>
    private const float Whole = 2.2f;

    /// <summary>Riveted from plates, each a little different, from which rust runs down to the red of her bottom.</summary>
    private static void HullOfLiner(Sculptor s, Colour side)
    {
        float[] along = [-14, -13, -11.8f, -10.5f, -8, -5.5f, -3.2f, -1.9f, -0.8f, 0.4f, 1.6f, 2.8f, 4, 5.2f, 7.4f, 9.5f, 11.5f, 13, 14];
        float[] up = [0, 0.05f, 0.17f, 0.29f, 0.45f, 0.61f, 0.77f, 0.89f, 0.97f, 1];
        Vector3 At(int row, int column)
        {
            var (x, share) = (along[column], up[row]);
            var low = x < -10.5f ? 3.4f * MathF.Pow(Maths.Between(-10.5f, -14, x), 1.5f) : Maths.Between(11, 14, x) * 0.8f;
            var high = 4 + 0.6f * Maths.Between(8, 14, x);
            var at = new Vector3(x - Raked(x, share), float.Lerp(low, high, share), share == 1 ? SideOfLiner(x, 0.9f) : -SideOfLiner(x, share));
            // The edge of the wound is ragged, and bent outwards.
            var torn = Contour.Bump(Wounded(x, at.Y), 1, 0.5f);
            var chance = row * 31 + column;
            return at + torn * new Vector3(Contour.Noise(chance) - 0.5f, 0.7f * (Contour.Noise(chance + 400) - 0.5f), -0.5f * Contour.Noise(chance + 800));
        }
        Colour bottom = Hex("9C4438"), dark = Hex("1C2030");
        var rails = Hex("D8D0BC");
        s.NewSurface();
        for (var r = 0; r + 1 < up.Length; r++)
            for (var c = 0; c + 1 < along.Length; c++)
            {
                var middle = (At(r, c) + At(r + 1, c + 1)) / 2;
                // Her bottom is whole, or one would see through her where she lies in the sand.
                if (r is > 2 and < 7 && Wounded(middle.X, middle.Y) < 0.95f) continue;
                var paint = (r < 3 ? bottom : r == 7 ? rails : r == 8 ? Hex("B08C60") : side) * (0.78f + 0.42f * Contour.Noise((c + r % 2) / 2 + r * 57));
                Colour Tone(int row, int column) => Lerp(paint, rust * 0.8f,
                    (r is > 2 and < 8 ? 1.1f - 0.8f * up[row] : 0.4f) * Maths.Between(0.4f, 0.9f, Contour.Noise(column * 5 + 3))).WithAlpha(0.5f);
                s.Quad(s.Corner(At(r, c), Tone(r, c)), s.Corner(At(r, c + 1), Tone(r, c + 1)), s.Corner(At(r + 1, c + 1), Tone(r + 1, c + 1)),
                    s.Corner(At(r + 1, c), Tone(r + 1, c)));
            }
        Trim(s);
        // Decks, frames and the light of a corridor.
        s.Pane(new(1.6f, 1.9f, -0.4f), 4.6f, 1.75f, dark);
        for (var i = 0; i < 3; i++) s.Slab(new(1.6f, 0.95f + i * 0.85f, -0.95f), new(3.2f, 0.06f, 0.55f), Hex("8C7C6C") * (0.7f + 0.15f * i));
        for (var i = 0; i < 6; i++) s.Pane(new(-0.6f + i * 0.95f, 1.65f, -1.2f), 0.05f, 1.65f, rust * 0.7f);
        foreach (var (x, y) in ((float, float)[])[(0.3f, 2.2f), (2.2f, 2.2f), (3.1f, 1.35f)]) Lit(s, new(x, y, -0.5f), 0.42f, 0.34f);
    }

    /// <summary>On the side of her that the player sees.</summary>
    private static Vector3 OnSide(float x, float y, float away)
    {
        var up = y / (4 + 0.6f * Maths.Between(8, 14, x));
        return new Vector3(x - Raked(x, up), y, -SideOfLiner(x, up) - away);
    }

    /// <summary>A round one in a frame of brass: a square of light would be a loose speck.</summary>
    private static void Porthole(Sculptor s, float x, float y, float radius, Colour light)
    {
        foreach (var (share, away, tone) in ((float, float, Colour)[])[(1.45f, 0.04f, Hex("C89048")), (1, 0.06f, light)])
        {
            s.NewSurface();
            int At(int i)
            {
                var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 8);
                return s.Corner(OnSide(x, y, away) + new Vector3(cos, sin, 0) * radius * share, tone);
            }
            for (var i = 1; i < 7; i++) s.Triangle(At(0), At(i), At(i + 1));
        }
    }

    /// <summary>What tells from afar that this is the side of a ship, even if only a part of it is in view: her lines, and the anchor at her bow.</summary>
    private static void Trim(Sculptor s)
    {
        Colour cream = Hex("F4E8C8"), brass = Hex("E8B050");
        // Above the wound they go on; below, they would hang before it.
        foreach (var (up, from, thick, tone) in ((float, float, float, Colour)[])[(1.28f, 4.7f, 0.06f, cream), (3.5f, -12, 0.05f, brass)])
        {
            var line = new Vector3[12];
            for (var i = 0; i < line.Length; i++)
            {
                var x = float.Lerp(from, 13.8f, i / 11f);
                line[i] = OnSide(x, up + 0.5f * Maths.Between(8, 14, x), 0.02f);
            }
            s.Tube(line, 3, _ => thick, _ => tone);
        }
        Vector3 At(float x, float y) => OnSide(11.4f + x, 2.9f + y, 0.12f);
        s.Ball(At(0, 0.75f), new Vector3(0.26f, 0.22f, 0.1f), 4, 8, static _ => Hex("141828"));
        s.Rod(At(0, 0.7f), At(0, -0.75f), 0.09f, cream);
        s.Rod(At(-0.35f, 0.35f), At(0.35f, 0.35f), 0.07f, cream);
        s.Tube([At(-0.68f, -0.2f), At(-0.5f, -0.6f), At(0, -0.82f), At(0.5f, -0.6f), At(0.68f, -0.2f)], 5, static _ => 0.09f, _ => cream);
        foreach (var side in (int[])[-1, 1]) s.Spike(At(side * 0.62f, -0.35f), At(side * 0.72f, 0.1f), Vector3.UnitX, 0.2f, 0.08f, cream, cream);
    }

    /// <summary>A room with a lamp in it: brightest below.</summary>
    private static void Lit(Sculptor s, Vector3 at, float wide, float high)
    {
        s.NewSurface();
        int At(float x, float y) => s.Corner(at + new Vector3(x * wide, y * high, 0), (y < 0 ? ember : ember * 0.4f).WithAlpha(0));
        s.Quad(At(-1, -1), At(1, -1), At(1, 1), At(-1, 1));
    }

    /// <summary>No two lamps burn alike, and many have gone out.</summary>
    private static Colour Window(float place)
    {
        var left = Maths.Between(0.3f, 1, Contour.Noise((int)(place * 7) + 200));
        return left == 0 ? Hex("1C2840") : Lerp(Hex("5C2C14"), ember, left).WithAlpha(0);
    }

    /// <summary>One that broke off, 4 long, half sunk in the sand.</summary>
    public static Sculptor Funnel()
    {
        var s = new Sculptor { Place = Matrix4x4.CreateRotationZ(-1.35f) * Matrix4x4.CreateTranslation(-2, 0.15f, 0) };
        FunnelOf(s, 0, 0, 3.2f, Hex("E0803C"));
        s.Ball(Vector3.Zero, new Vector3(0.79f, 0.05f, 0.79f), 3, 9, static _ => Hex("14101C"));
        // What tells that it is one: a broad brim, the pipe of its whistle, and the plates that tore where it stood on the deck.
        s.Place = Matrix4x4.CreateTranslation(-0.36f, 0, 0) * s.Place;
        s.Lathe([(0.7f, 3.5f), (0.98f, 3.5f), (0.98f, 3.2f), (0.78f, 3.1f)], 9, static p => Hex("C89048") * (p.Y > 3.3f ? 1 : 0.7f));
        s.Place = Matrix4x4.CreateRotationZ(-1.35f) * Matrix4x4.CreateTranslation(-2, 0.15f, 0);
        s.Tube([new(-0.35f, 0.3f, -0.86f), new(-0.68f, 3, -0.86f), new(-0.72f, 3.3f, -1.05f)], 5, static _ => 0.1f, static _ => Hex("C89048"));
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 9);
            var foot = new Vector3(cos, 0, sin) * 0.78f;
            s.Spike(foot, foot * 1.15f - new Vector3(0, 0.25f + 0.5f * Contour.Noise(i + 70), 0), new Vector3(-sin, 0, cos), 0.27f, 0.04f, rust, rust * 0.7f);
        }
        s.Place = Matrix4x4.Identity;
        return s;
    }
}
