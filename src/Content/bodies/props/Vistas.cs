using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

/// <summary>
/// What stands so far behind open water that only its shape is left: banks with something on them. Their crest lies at 0, and they dissolve towards
/// their foot, so they may stand above any depth.
/// </summary>
public static class Vistas
{
    /// <summary>Half as long as a bank, and how far below its crest it ends.</summary>
    public const float Half = 26, Foot = 30;

    /// <summary>"vista.glsl" hides them from whoever is so far below their crest.</summary>
    public const float SeenFromBelow = 20;

    /// <summary>So far to both sides its crest is level.</summary>
    private const float Level = 13;

    private static readonly Colour ground = Hex("50587C"), stone = Hex("B8B4C4"), wood = Hex("B89878"), leaf = Hex("98C890");

    /// <summary>The crest of a bank at a place along it: shelves of different height, with a cliff at both ends.</summary>
    private static float CrestAt(float x, int seed)
    {
        var shelves = 1.5f * MathF.Sin(x * 0.23f + seed * 1.7f) + 0.9f * MathF.Sin(x * 0.61f + seed * 2.9f);
        return shelves - 2 - 26 * MathF.Pow(Maths.Between(Level, Half, MathF.Abs(x)), 1.3f);
    }

    /// <summary>Every face has its own light, as rock has afar.</summary>
    private static Sculptor Bank(int seed)
    {
        var s = new Sculptor { IsFarBehind = true };
        // From behind the crest over its edge down to where it ends.
        (float Down, float Z)[] rows = [(0, 3), (0.4f, -2), (3.5f, -3.4f), (9, -3.8f), (18, -6), (Foot, -8)];
        const int columns = 17;
        s.NewSurface();
        for (var r = 0; r + 1 < rows.Length; r++)
            for (var c = 0; c < columns; c++)
            {
                int At(int row, int column)
                {
                    var tone = (row < 2 ? leaf : ground) * (0.6f + 0.9f * Contour.Noise(seed * 61 + row * 23 + column));
                    var chip = Contour.Noise(seed * 37 + row * 19 + column);
                    var x = Half * (2f * column / columns - 1) + 2.2f * (chip - 0.5f);
                    return s.Corner(new Vector3(x, CrestAt(x, seed) - rows[row].Down * (0.75f + 0.5f * chip), rows[row].Z - 3 * chip), tone);
                }
                s.Quad(At(r + 1, c), At(r + 1, c + 1), At(r, c + 1), At(r, c));
            }
        // Weed stands on it in tufts.
        for (var i = 0; i < 14; i++)
        {
            var (x, high) = (Level * (1.7f * Contour.Noise(seed * 5 + i / 4) - 0.85f) + i % 4 * 0.8f, 2.5f + 4 * Contour.Noise(seed + i));
            var foot = new Vector3(x, CrestAt(x, seed) - 0.6f, -2.2f);
            s.Leaf(leaf * 0.6f, leaf, foot, foot + new Vector3(0.5f, high * 0.5f, 0), foot + new Vector3(0.2f + 0.1f * high, high, 0),
                foot + new Vector3(-0.2f, high * 0.55f, 0));
        }
        return s;
    }

    /// <summary>Puts a body on the crest, leaning to the left by so many degrees.</summary>
    private static void Set(Sculptor bank, int seed, Sculptor body, float x, float size, float tilt = 0, float turn = 0, float up = -0.6f)
    {
        bank.Place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(tilt * Maths.ToRadians) * Matrix4x4.CreateRotationY(turn * Maths.ToRadians)
            * Matrix4x4.CreateTranslation(x, CrestAt(x, seed) + up * size, 0);
        bank.Add(body);
        bank.Place = Matrix4x4.Identity;
    }

    public static Sculptor Galleon()
    {
        var s = Bank(1);
        Set(s, 1, Relics.Galleon(), 1, 1.25f, 13, -14);
        return s;
    }

    public static Sculptor Broken()
    {
        var s = Bank(2);
        Set(s, 2, Relics.Bow(), -5, 3, 12, 188);
        Set(s, 2, Relics.Mast(), 7, 2.2f, -16, 180);
        Set(s, 2, Relics.Mast(), 13, 1.5f, 24, 180);
        return s;
    }

    public static Sculptor Gate()
    {
        var s = Bank(3);
        Set(s, 3, Wrecks.Arch(1), -3, 1.9f);
        Set(s, 3, Plants.Table(leaf, stone), 9, 4);
        Set(s, 3, Plants.Table(leaf, stone), 13, 2.6f);
        return s;
    }

    /// <summary>What is left of a hall: two columns still bear their beam.</summary>
    public static Sculptor Columns()
    {
        var s = Bank(4);
        for (var i = 0; i < 6; i++)
        {
            var (x, high) = (i * 3.8f - 10, i is 3 or 4 ? 9 : 2.5f + 5.5f * Contour.Noise(i * 7 + 3));
            var foot = new Vector3(x, CrestAt(i is 3 or 4 ? 3.3f : x, 4) - 0.8f, -0.5f);
            s.Block(foot, new(1.2f, 0.8f, 1.2f), stone);
            s.Rod(foot, foot + new Vector3(0, high, 0), 0.8f, stone * (0.8f + 0.08f * i), 6);
            if (i is 3 or 4) s.Block(foot + new Vector3(0, high, 0), new(1.2f, 0.4f, 1.2f), stone);
            if (i == 3) s.Block(foot + new Vector3(1.9f, high + 1.1f, 0), new(3.6f, 0.8f, 1), stone * 1.1f);
        }
        return s;
    }

    public static Sculptor Steamer()
    {
        var s = Bank(5);
        Set(s, 5, Relics.Steamer(), 0, 1.1f, -11, 10);
        return s;
    }

    /// <summary>Her lamps still burn.</summary>
    public static Sculptor Liner()
    {
        var s = Bank(6);
        Set(s, 6, Relics.Liner(), 0, 1.05f, 9, 8);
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
            var plant = isCap ? Mushrooms.Small(deep, light, 1.7f, spots: 5) : Formations.Crystals(deep, light);
            // Caps and crystals shine, stems do not.
            plant.Shade((at, colour) => isCap && at.Y < 1.6f ? deep * 0.5f : colour.WithAlpha(0));
            var size = i % 4 == 1 ? 4.5f : 1.4f + 1.6f * Contour.Noise(i * 3 + 1);
            Set(s, 7, plant, 2.9f * i - 11.6f + 1.8f * Contour.Noise(i * 11), size, 30 * (Contour.Noise(i * 5) - 0.5f), up: 0);
        }
        return s;
    }

    /// <summary>Fish of a shoal, each round its own middle: "shoal.glsl" leads them.</summary>
    public static Mesh Shoal() => Bodies.Once("shoal", static () => Fish("shoal", 56, 1, 0.46f, new Vector3(9.5f, 4, 5.5f)));

    /// <summary>A few that mill in a ball.</summary>
    public static Mesh Ball() => Bodies.Once("ball of fish", static () => Fish("ball of fish", 40, 1, 0.33f, BallRoom));

    /// <summary>Half of the room that a ball takes.</summary>
    public static readonly Vector3 BallRoom = new(4, 3.4f, 4);

    /// <summary>A stream of larger ones, which winds through the water and back.</summary>
    public static Mesh Stream() => Bodies.Once("stream", static () => Fish("stream", 84, 3, 0.6f, StreamRoom + Vector3.One));

    /// <summary>Half of the room that a stream takes.</summary>
    public static readonly Vector3 StreamRoom = new(23, 8, 6);

    /// <summary>Jellyfish that drift one after the other, like a string of lanterns.</summary>
    public static Mesh Lanterns() => Bodies.Once("string of jellyfish", static () =>
    {
        var maker = new MeshMaker();
        for (var i = 0; i < 42; i++)
        {
            var own = new Colour((i % 3 + (Contour.Noise(i * 5 + 3) + Contour.Noise(i * 11 + 4)) / 2) / 3, Contour.Noise(i * 3 + 1), Contour.Noise(i * 7 + 2));
            var size = 0.4f + 0.9f * MathF.Pow(Contour.Noise(i * 13 + 2), 2);
            int At(float x, float y, float dark) => maker.Corner(new Vector3(x, y, 0) * size, own.WithAlpha(dark));
            var (left, right, middle) = (At(-0.55f, -0.05f, 0.3f), At(0.55f, -0.05f, 0.3f), At(0, -0.12f, 0.1f));
            var (leftBrow, top, rightBrow) = (At(-0.4f, 0.32f, 0), At(0, 0.5f, 0), At(0.4f, 0.32f, 0));
            maker.Triangle(left, leftBrow, middle);
            maker.Triangle(leftBrow, top, middle);
            maker.Triangle(top, rightBrow, middle);
            maker.Triangle(rightBrow, right, middle);
            for (var arm = -1; arm <= 1; arm++)
                maker.Triangle(At(arm * 0.3f - 0.1f, -0.08f, 0.2f), At(arm * 0.3f + 0.1f, -0.08f, 0.2f),
                    At(arm * 0.36f + 0.1f, -1.3f - 0.5f * Contour.Noise(i + arm), 0.9f));
        }
        var mesh = maker.Build("string of jellyfish");
        (mesh.Low, mesh.High, mesh.KeepsShape) = (-StreamRoom - Vector3.One, StreamRoom + Vector3.One, true);
        return mesh;
    });

    private static Mesh Fish(string name, int count, int schools, float least, Vector3 room)
    {
        var maker = new MeshMaker();
        for (var i = 0; i < count; i++)
        {
            // A school is dense in its middle, and slender at both ends.
            var along = (Contour.Noise(i * 5 + 3) + Contour.Noise(i * 11 + 4)) / 2;
            var high = 0.5f + (Contour.Noise(i * 3 + 1) - 0.5f) * (0.3f + 1.4f * along * (1 - along) * 2);
            var own = new Colour((i % schools + along) / schools, high, Contour.Noise(i * 7 + 2));
            var size = least * (1 + 0.5f * Contour.Noise(i));
            int At(float x, float y, float dark) => maker.Corner(new Vector3(x, y, 0) * size, own.WithAlpha(dark));
            var (nose, root) = (At(1, -0.02f, 0.3f), At(-0.8f, 0, 0.4f));
            var (brow, back, vent, chin) = (At(0.5f, 0.24f, 1), At(-0.1f, 0.25f, 1), At(-0.1f, -0.24f, 0), At(0.5f, -0.24f, 0));
            maker.Triangle(nose, brow, chin);
            maker.Triangle(brow, back, chin);
            maker.Triangle(back, vent, chin);
            maker.Triangle(back, root, vent);
            maker.Triangle(At(-0.65f, 0, 0.2f), At(-1.3f, 0.32f, 0.6f), At(-1.05f, 0, 0.6f));
            maker.Triangle(At(-0.65f, 0, 0.2f), At(-1.05f, 0, 0.6f), At(-1.3f, -0.32f, 0.6f));
        }
        var mesh = maker.Build(name);
        (mesh.Low, mesh.High, mesh.KeepsShape) = (-room, room, true);
        return mesh;
    }
}
