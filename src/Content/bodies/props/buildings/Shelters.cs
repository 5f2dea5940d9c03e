using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.buildings;

/// <summary>Where somebody stays for a while: on the beach, on the ice, and below the sea.</summary>
public static class Shelters
{
    private static readonly Colour lamp = Hex("FFD878").WithAlpha(0), fire = Hex("FF8A2E").WithAlpha(0), steel = Hex("405468");

    /// <summary>Of the house below the sea.</summary>
    private static readonly (float X, float Size, float Z)[] domes = [(-7.5f, 3.1f, 0), (0.5f, 4.6f, 1), (8.6f, 2.7f, -0.6f)];

    /// <summary>A section of a wooden pier, 4 long, that floats on barrels; its deck lies at 2.4.</summary>
    /// <param name="floats">Or it stands on long posts, where it comes ashore: barrels would be half buried there.</param>
    public static Sculptor Pier(bool floats = true)
    {
        const float high = 2.4f;
        var foot = high - (floats ? 1.1f : 2.6f);
        var s = new Sculptor { IsFarBehind = true };
        for (var i = 0; i < 8; i++)
            s.Box(new(-1.75f + i * 0.5f, high, 0), new(0.235f, 0.06f, 1.1f), _ => Colour.Lerp(Hex("B98550"), Hex("8F6238"), Contour.Noise(i * 3)));
        foreach (var z in new[] { -0.85f, 0.85f })
        {
            s.Box(new(0, high - 0.14f, z), new(2, 0.08f, 0.08f), _ => Hex("7A5230"));
            foreach (var x in new[] { -1.3f, 1.3f })
            {
                s.Tube([new(x, foot, z), new(x, high + 0.55f, z)], 5, _ => 0.12f, t => Colour.Lerp(Hex("4A5E4A"), Hex("8A6038"), t * 1.4f));
            }
        }
        if (floats) Barrels(s, high - 1.1f, -0.85f);
        return s;
    }

    /// <summary>Two old drums in a row carry it; those behind them would hardly be seen. They rust at their hoops, and weed hangs from them.</summary>
    private static void Barrels(Sculptor s, float y, float z)
    {
        (float X, float Radius, float Light)[] rings = [(0.05f, 0, 0.5f), (0.06f, 0.36f, 0.6f), (0.5f, 0.42f, 1), (0.58f, 0.46f, 0.5f), (0.66f, 0.42f, 1),
            (1.1f, 0.42f, 0.9f), (1.18f, 0.46f, 0.45f), (1.7f, 0.36f, 0.6f), (1.71f, 0, 0.5f)];
        for (var side = -1; side <= 1; side += 2)
        {
            var paint = Lerp(Hex("D07848"), Hex("8C9CA0"), side < 0 ? 0.1f : 0.75f);
            s.NewSurface();
            s.Sheet(rings.Length, 9, (r, c) =>
            {
                var ((x, radius, light), (sin, cos)) = (rings[side > 0 ? r : rings.Length - 1 - r], MathF.SinCos(c % 8 * MathF.Tau / 8));
                var tone = Colour.Lerp(paint * light, Hex("3C5C40") * (0.7f + 0.3f * light), Maths.Between(0.35f, -0.5f, cos)).WithAlpha(0.4f);
                return (new Vector3(side * x, y + radius * cos, z - radius * sin), tone);
            });
        }
        for (var i = 0; i < 13; i++)
        {
            var (down, aside) = (0.2f + 0.9f * Contour.Noise(i + 20) * Contour.Noise(i + 40), 0.3f * (Contour.Noise(i + 60) - 0.5f));
            var foot = new Vector3(1.6f * (2 * Contour.Noise(i + 5) - 1), y - 0.27f, z - 0.2f);
            s.Leaf(Hex("3C6040"), Hex("84A050"), foot + new Vector3(0.07f, 0, 0), foot - new Vector3(0.07f, 0, 0), foot + new Vector3(aside, -down, 0));
        }
    }

    /// <summary>A bar under a roof of straw.</summary>
    public static Sculptor Hut()
    {
        var s = new Sculptor();
        foreach (var x in new[] { -1.2f, 1.2f })
            foreach (var z in new[] { -0.7f, 0.7f }) s.Tube([new(x, -0.1f, z), new(x, 2, z)], 6, _ => 0.08f, _ => Hex("A8794A"));
        s.Box(new(0, 0.5f, -0.7f), new(1.3f, 0.5f, 0.12f), p => p.Y > 0.6f ? Hex("FFB35A") : Hex("D9804A"));
        s.Box(new(0, 1.05f, -0.72f), new(1.45f, 0.06f, 0.28f), _ => Hex("8A5E38"));
        for (var layer = 0; layer < 3; layer++)
        {
            var (low, high) = (1.75f + layer * 0.32f, 2.25f + layer * 0.32f);
            s.NewSurface();
            s.Sheet(2, 17, (r, c) =>
            {
                var angle = c % 16 * MathF.Tau / 16;
                var far = (r == 0 ? 0.75f : 1.9f - layer * 0.35f) - layer * 0.2f;
                return (new Vector3(MathF.Cos(angle) * far, r == 0 ? high : low - (c % 2) * 0.1f, -MathF.Sin(angle) * far * 0.75f),
                    c % 2 == 0 ? Hex("E8C46A") : Hex("C99A42"));
            });
        }
        return s;
    }

    public static Sculptor Igloo()
    {
        var s = new Sculptor();
        for (var row = 0; row < 5; row++)
        {
            var (upper, lower) = (MathF.SinCos(row * 0.33f), MathF.SinCos((row + 1) * 0.33f));
            s.Lathe([(upper.Sin * 1.7f, upper.Cos * 1.6f), (lower.Sin * 1.74f, lower.Cos * 1.6f)], 12,
                p => p.Y > lower.Cos * 1.6f + 0.01f ? White : Hex("A8D4F4"));
        }
        s.Tube([new(0, 0.2f, -1), new(0, 0.2f, -2.1f)], 10, static _ => 0.7f, static _ => Hex("E4F4FF"));
        s.Ball(new(0, 0.2f, -2.05f), new Vector3(0.56f, 0.56f, 0.08f), 5, 8, static _ => Hex("FFB850").WithAlpha(0));
        return s;
    }

    /// <summary>A house on the sea floor that its people left in a hurry, 24 wide: domes on legs, with the lights still on.</summary>
    public static Sculptor SeaHouse()
    {
        var s = new Sculptor { IsFarBehind = true };
        Colour wall = Hex("F0ECE0"), orange = Hex("F08038"), glass = Hex("8CF4FF").WithAlpha(0), dark = steel;
        foreach (var (x, size, z) in domes)
        {
            s.Place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(x, 3.2f, z);
            // Shells of steel: every second one is darker, and each a little at its foot, where weed begins.
            (float Wide, float Up)[] dome = [(0, 1), (0.26f, 0.97f), (0.27f, 0.965f), (0.5f, 0.87f), (0.71f, 0.71f), (0.72f, 0.7f), (0.87f, 0.5f),
                (0.97f, 0.25f), (1, 0)];
            s.NewSurface();
            for (var gore = 0; gore < 16; gore++)
            {
                s.Sheet(dome.Length, 2, (r, c) =>
                {
                    var (sin, cos) = MathF.SinCos((gore + c) % 16 * MathF.PI / 8);
                    var tone = r < 2 ? orange : Lerp(Hex("5C9C80"), wall, 0.55f + 0.7f * dome[r].Up) * (gore / 2 % 2 == 0 ? 1 : 0.84f);
                    return (new Vector3(dome[r].Wide * cos, dome[r].Up, -dome[r].Wide * sin), tone);
                });
            }
            s.Lathe([(1, 0), (1.07f, -0.03f), (1.07f, -0.16f), (0.8f, -0.32f), (0, -0.36f)], 16, p => p.Y > -0.2f ? orange : dark);
            for (var i = 0; i < 5; i++)
            {
                // Windows look out of the wall all along the side that one sees.
                var turn = (i - 2) * 0.62f;
                var towards = new Vector3(MathF.Sin(turn) * 0.92f, 0.42f, -MathF.Cos(turn) * 0.92f);
                s.Cap(towards * 0.86f, 0.2f, towards, 75, 10, dark, dark);
                s.Cap(towards * 0.91f, 0.16f, towards, 70, 10, i == 3 ? lamp : glass, i == 3 ? fire : glass * 0.8f);
            }
            for (var i = 0; i < 4; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 2 + 0.78f);
                s.Rod(new(cos * 0.7f, -0.2f, sin * 0.7f), new(cos * 1.05f, -3.4f / size, sin * 1.05f), 0.06f, steel, 6);
            }
        }
        s.Place = Matrix4x4.Identity;
        foreach (var (from, to) in ((float, float)[])[(-4.8f, -3.6f), (4.8f, 6.3f)])
        {
            s.Tube([new(from, 4, 0), new(to, 4, 0)], 10, static _ => 1, _ => wall * 0.9f);
            s.Tube([new((from + to) / 2 - 0.2f, 4, 0), new((from + to) / 2 + 0.2f, 4, 0)], 10, static _ => 1.12f, _ => orange);
        }
        // Masts are short: from above one would see their lamps, and not what they stand on.
        s.Rod(new(0.5f, 7.6f, 1), new(0.5f, 9.4f, 1), 0.12f, dark);
        s.Ball(new(0.5f, 9.5f, 1), 0.35f, 5, Hex("FF5A48").WithAlpha(0));
        s.Rod(new(-7.5f, 6, 0), new(-7.5f, 8, 0), 0.1f, dark);
        s.Ball(new(-7.5f, 8.1f, 0), 0.3f, 4, lamp);
        for (var i = 0; i < 5; i++)
            s.Rod(new(-1.2f, 2.6f - i * 0.6f, -3.8f - i * 0.3f), new(1.2f, 2.6f - i * 0.6f, -3.8f - i * 0.3f), 0.09f, orange, 4);
        foreach (var x in (float[])[-1.2f, 1.2f]) s.Rod(new(x, 3, -3.6f), new(x, -0.2f, -5.2f), 0.1f, dark, 4);
        s.Corals((new(-4.2f, 4.9f, -0.5f), 1.3f, "E8642C", "FFD080"), (new(5.6f, 4.9f, -0.6f), 1.3f, "D83C88", "FFB8E0"));
        return s;
    }

    /// <summary>On a slope its legs stand on piles.</summary>
    public static Sculptor PilesOfSeaHouse()
    {
        var s = new Sculptor { IsFarBehind = true };
        foreach (var (x, size, z) in domes)
            for (var i = 0; i < 4; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 2 + 0.78f);
                var foot = new Vector3(x + 1.05f * size * cos, -0.1f, z + 1.05f * size * sin);
                s.Rod(foot, foot - new Vector3(0, 4, 0), 0.09f * size, steel, 6);
            }
        return s;
    }
}
