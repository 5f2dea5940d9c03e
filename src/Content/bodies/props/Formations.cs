using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

/// <summary>What the large shapes behind the play are piled from. A drum is about 2 wide and carries the next one 2 higher.</summary>
public static class Formations
{
    private static readonly Colour lava = Hex("FF7A1E").WithAlpha(0), embers = Hex("FFD24A").WithAlpha(0);

    private static Vector3 Round(float turn, float radius, float height) =>
        new(MathF.Cos(turn * MathF.Tau) * radius, height, -MathF.Sin(turn * MathF.Tau) * radius);

    /// <summary>A turned body whose corners stray from their circles; (radius, height) from the top down.</summary>
    private static Vector3 Rough((float Radius, float Height)[] outline, int row, int column, int around, int seed, float strays)
    {
        var chance = seed * 131 + row * 17 + column % around;
        var (radius, height) = outline[row];
        return Round(column % around / (float)around, radius * (1 + strays * (Contour.Noise(chance) - 0.5f)),
            height + radius * strays * 0.5f * (Contour.Noise(chance + 977) - 0.5f));
    }

    private static Sculptor Weathered((float, float)[] outline, int around, int seed, Func<int, Colour> colour)
    {
        var s = new Sculptor();
        s.NewSurface();
        s.Sheet(outline.Length, around + 1, (r, c) => (Rough(outline, r, c, around, seed, 0.34f), colour(r)));
        return s;
    }

    /// <summary>Every face has its own light and colour.</summary>
    private static void Cut(Sculptor s, (float, float)[] outline, int around, int seed, float strays, Func<int, int, Colour> colour)
    {
        for (var r = 0; r + 1 < outline.Length; r++)
            for (var c = 0; c < around; c++)
            {
                s.NewSurface();
                var tone = colour(r, c);
                int At(int row, int column) => s.Corner(Rough(outline, row, column, around, seed, strays), tone);
                s.Quad(At(r, c), At(r, c + 1), At(r + 1, c + 1), At(r + 1, c));
            }
    }

    // ---- stone

    public static Sculptor Drum(int seed) =>
        Weathered([(0, 2.35f), (0.7f, 2.25f), (1.02f, 1.85f), (0.92f, 1.2f), (1, 0.5f), (0.8f, -0.2f)], 9, seed,
            static row => row < 2 ? Hex("C4D0A4") : Hex("C8BCCC") * (row > 4 ? 0.62f : 1 - row * 0.04f));

    /// <summary>A shelf of radius 1 whose top lies at 0.</summary>
    public static Sculptor Ledge() =>
        Weathered([(0, 0.04f), (0.85f, 0), (1, -0.14f), (0.72f, -0.4f), (0, -0.95f)], 9, 5,
            static row => row < 2 ? Hex("E8DCB0") : Hex("C8BCCC") * (1.15f - row * 0.14f));

    /// <summary>A bridge from x -1 to 1.</summary>
    public static Sculptor Span()
    {
        var s = new Sculptor();
        var path = new Vector3[9];
        for (var i = 0; i < path.Length; i++) path[i] = new(i / 4f - 1, 0.3f * MathF.Sin(i * MathF.PI / 8) + 0.05f * Contour.Noise(i), 0);
        s.Tube(path, 7, static t => 0.2f - 0.11f * MathF.Sin(t * MathF.PI) + 0.03f * Contour.Noise((int)(t * 8.01f)),
            static _ => Hex("C4BCC4"));
        return s;
    }

    // ---- ice

    private static Colour Ice(int chance, float light) => Lerp(Hex("58B0F0"), Hex("F0FCFF"), light + 0.4f * Contour.Noise(chance));

    public static Sculptor IceDrum(int seed)
    {
        var s = new Sculptor();
        Cut(s, [(0, 3.1f), (0.7f, 2.2f), (1.05f, 1.1f), (0.8f, -0.4f)], 6, seed, 0.4f, (r, c) => Ice(seed + r * 7 + c, 0.5f - r * 0.2f));
        return s;
    }

    /// <summary>A floe with a cap of snow, and the long keel that hangs below it.</summary>
    public static Sculptor IceKeel(int seed)
    {
        var s = new Sculptor();
        Cut(s, [(0, 0.7f), (1.5f, 0.35f), (1.9f, -0.3f), (1.35f, -1.5f), (0.7f, -2.8f), (0, -4.4f)], 7, seed, 0.5f,
            (r, c) => r == 0 ? White : Ice(seed + r * 7 + c, 0.6f - r * 0.15f));
        for (var i = 0; i < 7; i++)
        {
            var foot = Round(i / 7f, 1.45f, -0.6f);
            s.Spike(foot, foot - Vector3.UnitY * (1.2f + 1.3f * Contour.Noise(seed + i)), Vector3.UnitX, 0.22f, 0.22f, Ice(i, 0.3f), White);
        }
        return s;
    }

    /// <summary>Blocks of ice that lean on each other round an opening of radius 1.</summary>
    public static Sculptor IceArch()
    {
        var s = new Sculptor();
        for (var i = -4; i <= 14; i++)
        {
            var angle = Math.Clamp(i, 0, 10) * MathF.PI / 10;
            var at = new Vector3(MathF.Cos(angle) * 1.25f, MathF.Sin(angle) * 1.25f - 0.45f * Math.Max(-i, Math.Max(i - 10, 0)), 0);
            s.Place = Matrix4x4.CreateScale(0.22f + 0.07f * Contour.Noise(i + 9)) * Matrix4x4.CreateRotationZ(angle - MathF.PI / 2)
                * Matrix4x4.CreateTranslation(at);
            Cut(s, [(0, 2.4f), (1.1f, 0.6f), (1.2f, -0.5f), (0, -1.2f)], 5, i + 9, 0.45f, (r, c) => Ice(i * 5 + r * 7 + c + 40, 0.4f - r * 0.2f));
        }
        return s;
    }

    public static Sculptor Crystals(Colour low, Colour high)
    {
        var s = new Sculptor();
        for (var i = 0; i < 5; i++)
        {
            s.Place = Matrix4x4.CreateScale(i == 0 ? 1 : 0.5f + 0.3f * Contour.Noise(i)) * Matrix4x4.CreateRotationZ(i == 0 ? 0.08f : 0.6f)
                * Matrix4x4.CreateRotationY(i * 1.7f);
            Cut(s, [(0, 1.9f), (0.26f, 1.45f), (0.18f, -0.2f)], 5, i, 0.1f, (r, c) => Lerp(low, high, r == 0 ? 1 : c % 3 * 0.3f));
        }
        return s;
    }

    // ---- fire

    /// <summary>A bundle of six-sided columns, between which the melt shines.</summary>
    public static Sculptor Basalt(int seed)
    {
        var s = new Sculptor();
        s.Lathe([(0, 1.9f), (0.68f, 1.7f), (0.68f, -0.3f)], 6, static p => p.Y > 1 ? lava : embers);
        for (var i = 0; i < 6; i++)
        {
            var top = 1.5f + Contour.Noise(seed * 11 + i);
            s.Place = Matrix4x4.CreateTranslation(Round((i + 0.12f * Contour.Noise(seed + i)) / 6, 0.72f, 0));
            Cut(s, [(0, top), (0.36f, top), (0.36f, -0.6f)], 6, i, 0.08f,
                (r, c) => r == 0 ? Hex("D89C84") : Hex("7C6478") * (0.75f + 0.6f * Contour.Noise(i * 6 + c)));
        }
        return s;
    }

    /// <summary>A mountain of radius 1 down which lava runs. One that rises from the deep has a foot that is never seen to end.</summary>
    public static Sculptor Cone(bool isDeep)
    {
        const int around = 20;
        var s = new Sculptor();
        (float, float)[] outline = [(0, 0.88f), (0.13f, 0.9f), (0.18f, 1), (0.26f, 0.78f), (0.38f, 0.54f), (0.56f, 0.3f), (0.78f, 0.08f), (1.1f, -0.2f),
            .. isDeep ? ((float, float)[])[(1.22f, -0.7f), (1.36f, -1.4f)] : []];
        Cut(s, outline, around, 3, 0.16f, static (r, c) => r < 2 ? embers : (Hex("301828") * (0.3f + 1.3f * Contour.Noise(r * 31 + c))).WithAlpha(0.2f));
        for (var c = 0; c < around; c += 3)
        {
            // Each stream finds its own way from face to face, and cools as it goes.
            var path = new Vector3[7 + c % 4];
            for (var i = 0; i < path.Length; i++)
            {
                var (row, aside) = (2 + i / 2, Contour.Noise(c * 13 + i));
                Vector3 At(int r) => Vector3.Lerp(Rough(outline, r, c, around, 3, 0.16f), Rough(outline, r, c + 1, around, 3, 0.16f), aside);
                path[i] = Vector3.Lerp(At(row), At(row + 1), i % 2 * 0.5f);
            }
            s.Tube(path, 3, static t => 0.028f * (1.02f - t), static t => Lerp(embers, Hex("FF2A00").WithAlpha(0), t * 2));
        }
        return s;
    }

    public static Sculptor LavaPool()
    {
        var s = new Sculptor();
        Cut(s, [(0, 0.55f), (0.4f, 0.48f), (0.75f, 0.36f), (0.95f, 0.44f), (1.4f, -0.3f)], 9, 2, 0.3f,
            static (r, c) => r == 0 ? embers : r == 1 || c % 4 == 1 ? lava : Hex("3C2C3C").WithAlpha(0.2f));
        return s;
    }

    // ---- what grows as high as a tower

    /// <summary>A piece of a stem with its blades.</summary>
    public static Sculptor GiantKelp(Colour low, Colour high)
    {
        var s = new Sculptor();
        s.Tube([new(0, -0.1f, 0), new(0.06f, 1, 0), new(0, 2.1f, 0)], 3, static _ => 0.04f, _ => low);
        for (var i = 0; i < 5; i++)
        {
            s.Place = Matrix4x4.CreateRotationY(i * 2.6f) * Matrix4x4.CreateTranslation(0, i * 0.4f, 0);
            s.Leaf(low, high, new(0, 0, 0), new(0.45f, 0.1f, 0.1f), new(0.8f, 0.55f, 0.1f), new(0.95f, 1.25f, 0), new(0.45f, 0.7f, -0.1f));
        }
        return s.Sway(static p => 2.5f * new Vector2(p.X, p.Z).Length());
    }

    /// <summary>A swollen piece of a trunk with a ring of light.</summary>
    public static Sculptor Stalk(Colour skin, Colour light)
    {
        var s = new Sculptor();
        s.Lathe([(0.5f, 2.1f), (0.58f, 1.7f), (0.8f, 1.2f), (0.84f, 1.1f), (0.84f, 0.95f), (0.8f, 0.85f), (0.58f, 0.3f), (0.5f, -0.1f)], 9,
            p => MathF.Abs(p.Y - 1.02f) < 0.1f ? light.WithAlpha(0) : skin * (1.1f - 0.35f * MathF.Abs(p.Y - 1)));
        return s;
    }

    /// <summary>A spotted cap of radius 1 with shining gills, on a stem so high.</summary>
    public static Sculptor Mushroom(Colour cap, Colour light, float stem)
    {
        var s = new Sculptor();
        light = light.WithAlpha(0);
        if (stem > 0) s.Lathe([(0.16f, stem), (0.13f, stem * 0.5f), (0.26f, -0.2f)], 6, static _ => Hex("E0D0F8"));
        s.Place = Matrix4x4.CreateTranslation(0, stem, 0);
        s.Lathe([(0, 0.55f), (0.45f, 0.48f), (0.82f, 0.26f), (1, 0)], 11, p => cap * (0.8f + 0.5f * p.Y));
        s.Lathe([(1, 0), (0.85f, -0.1f), (0.1f, -0.2f)], 11, _ => light);
        for (var i = 0; i < 7; i++) s.Ball(Round(i / 7f, i % 2 == 0 ? 0.75f : 0.5f, i % 2 == 0 ? 0.28f : 0.43f), 0.1f, 3, light);
        return s;
    }

    /// <summary>Curling stems that carry a light each.</summary>
    public static Sculptor Lanterns(Colour stem, Colour light)
    {
        var s = new Sculptor();
        for (var i = 0; i < 4; i++)
        {
            var high = 1.1f + 0.35f * i;
            s.Place = Matrix4x4.CreateRotationY(i * 1.9f);
            s.Tube([new(0.1f, -0.1f, 0), new(0.15f, high * 0.6f, 0), new(0.35f, high, 0), new(0.6f, high - 0.1f, 0)], 3, static _ => 0.035f, _ => stem);
            s.Ball(new(0.62f, high - 0.28f, 0), new Vector3(0.14f, 0.2f, 0.14f), 3, 5, _ => light);
        }
        return s.Sway(static p => p.Y * 0.6f);
    }

    /// <summary>Golden weed that floats in a tangle with its little bladders; a few thin strands hang below.</summary>
    public static Sculptor WeedRaft()
    {
        var s = new Sculptor();
        for (var i = 0; i < 44; i++)
        {
            var size = 0.75f + 0.5f * Contour.Noise(i);
            s.Place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ((Contour.Noise(i + 50) - 0.5f) * 2.6f)
                * Matrix4x4.CreateTranslation(Round(i * 0.382f, 0.33f * MathF.Sqrt(i), -0.3f * Contour.Noise(i + 90)));
            if (i % 4 == 0) s.Leaf(Hex("F0D880"), Hex("D8B050"), new(0, 0.13f, 0), new(0.12f, 0, 0), new(0, -0.13f, 0), new(-0.12f, 0, 0));
            else s.Leaf(Hex("7C6C24"), Hex("C8A038"), new(-0.42f, 0, 0), new(-0.1f, 0.13f, 0), new(0.42f, 0, 0), new(-0.1f, -0.13f, 0));
        }
        for (var i = 0; i < 6; i++)
        {
            var down = 0.8f + 1.1f * Contour.Noise(i + 7);
            s.Place = Matrix4x4.CreateTranslation(Round(i * 0.382f, 0.6f * MathF.Sqrt(i), 0));
            s.Leaf(Hex("8C7828"), Hex("5C7038"), new(0, 0, 0), new(0.07f, -0.4f * down, 0), new(0.15f, -down, 0), new(-0.05f, -0.5f * down, 0));
        }
        return s.Sway(static p => -p.Y * 0.8f);
    }
}
