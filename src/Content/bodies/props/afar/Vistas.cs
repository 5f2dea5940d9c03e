using SharkTide.Content.bodies.props.plants;
using SharkTide.Content.bodies.props.stone;
using SharkTide.Content.bodies.props.wrecks;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.afar;

/// <summary>
/// What stands so far behind open water that only its shape is left: mountains with something on them. Their crest lies at 0, and their flanks go down
/// until they are lost in the haze below the picture, so they may stand above any depth.
/// </summary>
public static class Vistas
{
    /// <summary>Half as long as the crest of a bank with its shoulders, and how far below it there is only water.</summary>
    public const float Half = 26, Foot = 30;

    /// <summary>Half as wide as all of it, and so far below the crest nothing of it is seen any more.</summary>
    public const float Wide = 42, Dissolved = 46;

    /// <summary>"vista.glsl" hides them from whoever is so far below their crest.</summary>
    public const float SeenFromBelow = 20;

    /// <summary>What stands on the crest reaches so far into it, and there no farther forward.</summary>
    private const float Rooted = 1.6f;

    /// <summary>So far to both sides its crest is level.</summary>
    private const float Level = 14;

    private static readonly Colour ground = Hex("50587C"), stone = Hex("B8B4C4"), wood = Hex("B89878"), leaf = Hex("98C890");

    /// <summary>
    /// The crest of a bank at a place along it: shelves of different height, and a slope down to both ends. Who saw it end before it is lost in the haze
    /// would see it hang there.
    /// </summary>
    private static float CrestAt(float x, int seed)
    {
        var shelves = 1.5f * MathF.Sin(x * 0.23f + seed * 1.7f) + 0.9f * MathF.Sin(x * 0.61f + seed * 2.9f);
        return shelves - 2 - Dissolved * MathF.Pow(Maths.Between(Level, Wide, MathF.Abs(x)), 1.2f);
    }

    /// <summary>Terraces: their edges catch the light that comes down to them, and below each it is dim.</summary>
    private static Sculptor Bank(int seed)
    {
        var s = new Sculptor { IsFarBehind = true };
        // From behind the crest over its edge down to where it ends.
        (float Down, float Z, float Light)[] rows =
            [(0, 3, 0.9f), (0.4f, -2, 1.25f), (4, -2.6f, 0.45f), (4.6f, -4.4f, 1.1f), (10, -5, 0.4f), (10.8f, -6.8f, 0.9f),
                (26, -7.4f, 0.45f), (27, -8.8f, 0.8f), (3 * Dissolved, -10, 0.4f)];
        const int columns = 32;
        for (var r = 0; r + 1 < rows.Length; r++)
        {
            s.NewSurface();
            for (var c = 0; c < columns; c++)
            {
                int At(int row, int column)
                {
                    var chip = Contour.Noise(seed * 37 + row / 2 * 19 + column);
                    var tone = Lerp(leaf, ground * 1.3f, Maths.Between(1, 7, row))
                        * (rows[row].Light * (0.75f + 0.5f * Contour.Noise(seed * 61 + row * 23 + column)));
                    var x = Wide * (2f * column / columns - 1) + 1.6f * (chip - 0.5f);
                    // Further down it would be a pane that nobody sees, and yet cuts off the banks behind it.
                    var y = MathF.Max(CrestAt(x, seed) - rows[row].Down * (0.6f + 0.8f * chip), -Dissolved);
                    return s.Corner(new Vector3(x, y, rows[row].Z - 2 * chip), tone);
                }
                s.Quad(At(r + 1, c), At(r + 1, c + 1), At(r, c + 1), At(r, c));
            }
        }
        // Weed grows on it in tufts that open like fans.
        for (var i = 0; i < 16; i++)
        {
            var (x, lean) = (Half * (1.5f * Contour.Noise(seed * 5 + i / 4) - 0.75f), (i % 4 - 1.5f) * 0.42f + 0.2f * Contour.Noise(i));
            var high = (2 + 2 * Contour.Noise(seed + i / 4)) * (1 - 0.25f * MathF.Abs(lean));
            var foot = new Vector3(x, CrestAt(x, seed) - 0.7f, -2.2f);
            Vector3 On(float up, float aside) => foot + new Vector3(lean * up * (0.6f + 0.5f * up) + aside, up, 0) * high;
            s.Leaf(leaf * 0.5f, leaf * 1.1f, foot, On(0.4f, -0.09f), On(0.8f, -0.1f), On(1, 0), On(0.75f, 0.08f), On(0.35f, 0.09f));
        }
        return s;
    }

    /// <summary>Puts a body on the crest, leaning to the left by so many degrees. What goes into the ground stays behind the slope.</summary>
    private static void Set(Sculptor bank, int seed, Sculptor body, float x, float size, float tilt = 0, float turn = 0, float up = -0.6f)
    {
        bank.Place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(tilt * Maths.ToRadians) * Matrix4x4.CreateRotationY(turn * Maths.ToRadians)
            * Matrix4x4.CreateTranslation(x, CrestAt(x, seed) + up * size, 0);
        var warp = bank.Warp;
        bank.Warp = p =>
        {
            p = warp?.Invoke(p) ?? p;
            var over = p.Y - CrestAt(p.X, seed);
            return new Vector3(p.X, p.Y - MathF.Min(0, over + Rooted), MathF.Max(p.Z, -Rooted - 1.2f * MathF.Max(0, over)));
        };
        bank.Add(body);
        (bank.Place, bank.Warp) = (Matrix4x4.Identity, warp);
    }

    public static Sculptor Galleon()
    {
        var s = Bank(1);
        Set(s, 1, SailingShips.Galleon(SailingShips.Striped), 1, 1.25f, 9, -14, up: -1.3f);
        return s;
    }

    public static Sculptor Broken()
    {
        var s = Bank(2);
        Set(s, 2, SailingShips.Bow(), -5, 3, 12, 188);
        Set(s, 2, SailingShips.Mast(), 7, 2.2f, -16, 180);
        Set(s, 2, SailingShips.Mast(), 13, 1.5f, 24, 180);
        return s;
    }

    public static Sculptor Gate()
    {
        var s = Bank(3);
        // From so far its beds alone would be a smooth ring, so it has broken into blocks.
        s.Warp = static p => p + new Vector3(1.5f, 1.3f, 0) * (Contour.Noise((int)(p.X * 0.8f + 90) * 31 + (int)(p.Y * 0.8f + 90)) - 0.5f);
        Set(s, 3, Rocks.Arch(1), -3, 1.9f);
        s.Warp = null;
        Set(s, 3, Plants.Table(leaf, stone), 9, 4);
        Set(s, 3, Plants.Table(leaf, stone), 13, 2.6f);
        return s;
    }

    /// <summary>What is left of a hall: three columns still bear their beam and a piece of its gable, the others are broken.</summary>
    public static Sculptor Columns()
    {
        var s = Bank(4);
        const float whole = 9.5f, apart = 3.4f;
        var floor = CrestAt(0, 4);
        void Jag(Vector3 at, Colour root, float light, params ReadOnlySpan<(float X, float Y)> outline)
        {
            Span<Vector3> corners = stackalloc Vector3[outline.Length];
            for (var i = 0; i < outline.Length; i++) corners[i] = at + new Vector3(outline[i].X, outline[i].Y, -0.7f);
            s.Leaf(root, root * light, corners);
        }
        for (var i = 0; i < 6; i++)
        {
            var isWhole = i is 2 or 3 or 4;
            var (x, tone) = ((i - 3) * apart + 1, stone * (0.9f + 0.1f * (i % 2)));
            // All of them go deep into the ground, which is not level.
            var foot = new Vector3(x, (isWhole ? floor : CrestAt(x, 4)) - 1.6f, -0.6f);
            var top = foot + new Vector3(0, isWhole ? whole : 3.4f + 3.4f * Contour.Noise(i * 7 + 3), 0);
            s.Rod(foot, top, 0.74f, tone, 7);
            s.Slab(foot + new Vector3(0, 1.5f, 0), new(1.15f, 0.35f, 1.1f), tone);
            if (isWhole)
            {
                s.Slab(top - new Vector3(0, 0.35f, 0), new(0.95f, 0.25f, 0.95f), tone);
                s.Slab(top + new Vector3(0, 0.1f, 0), new(1.25f, 0.3f, 1.2f), tone * 1.15f);
            }
            // A column breaks aslant.
            else Jag(top, tone, 1.15f, (-0.72f, -0.3f), (-0.66f, 0.5f), (-0.1f, 1.2f), (0.2f, 0.35f), (0.72f, 0.1f), (0.72f, -0.3f));
        }
        var beam = new Vector3(1, floor + whole - 0.8f, -0.6f);
        s.Slab(beam, new(apart + 1.4f, 0.55f, 1), stone * 1.1f);
        s.Slab(beam + new Vector3(0.2f, 0.75f, 0), new(apart + 1.7f, 0.2f, 1.2f), stone * 0.4f);
        Jag(beam, stone, 1.1f, (-apart - 1.3f, 0.9f), (-0.7f, 2.5f), (0.1f, 2.2f), (0.7f, 1.5f), (1.6f, 1.3f), (2, 0.9f));
        return s;
    }

    public static Sculptor Steamer()
    {
        var s = Bank(5);
        Set(s, 5, Liners.Steamer(), 0, 1, -8, 10, up: -1.6f);
        return s;
    }

    /// <summary>What shines by itself where no sun comes.</summary>
    public static Sculptor Glade()
    {
        var s = Bank(7);
        (Colour Deep, Colour Light)[] lights = [(Hex("1C6C98"), Hex("48C8D8")), (Hex("6C3CA0"), Hex("C078E0")), (Hex("2858B0"), Hex("78A8F0"))];
        for (var i = 0; i < 9; i++)
        {
            var (deep, light) = lights[i % 3];
            var isCap = i is 1 or 4 or 5;
            var plant = isCap ? Mushrooms.Small(deep, light, 1.7f, spots: 5) : Minerals.Crystals(deep, light);
            // Caps and crystals shine, stems do not.
            plant.Shade((at, colour) => isCap && at.Y < 1.6f ? deep * 0.5f : colour.WithAlpha(0));
            var size = i % 4 == 1 ? 4.5f : 1.4f + 1.6f * Contour.Noise(i * 3 + 1);
            Set(s, 7, plant, 2.9f * i - 11.6f + 1.8f * Contour.Noise(i * 11), size, 30 * (Contour.Noise(i * 5) - 0.5f), up: 0);
        }
        return s;
    }

}
