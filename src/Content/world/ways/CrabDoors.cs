using SharkTide.Content.bodies;
using Area = AreaTransitionManager.Area;

namespace SharkTide.Content.world.ways;

/// <summary>The two gates of the giant crab's cave: an old temple front with a slab that lifts.</summary>
internal static class CrabDoors
{
    private const float HalfWidth = 4.2f, Top = 4, Foot = -10, LeafDepth = 4;

    /// <summary>Below the displays of a run.</summary>
    private const int FadeOrder = 50;

    public static readonly Vector3 InSea = new(318, -55, 0), InCave = new(3525, -53, 0);

    private const int StepsOfClaw = 14;

    private static readonly Colour stone = Colour.Hex("D8BCA4"), moss = Colour.Hex("90B080"), glow = Colour.Hex("FF7838");

    [Scene("Master_low"), Scene("Master_medium"), Scene("Master_high")]
    private static void Build()
    {
        var veil = Ui.Veil(Ui.Canvas("DoorFade", FadeOrder), 1);
        veil.IsTouchable = false;
        var fade = veil.Add<FadePanel>();
        veil.Thing.On = false;
        var (sea, cave) = (Door("CrabDoor", InSea, Area.MainMap, Area.CrabCave), Door("CrabCaveDoor", InCave, Area.CrabCave, Area.MainMap));
        (sea.m_destinationPortal, cave.m_destinationPortal) = (cave.Thing, sea.Thing);
        sea.m_fadePanel = cave.m_fadePanel = fade;
    }

    private static Portal Door(string name, Vector3 at, Area area, Area beyond)
    {
        var root = new Thing(name, null, at) { Layer = GameLayers.Volume };
        var reach = root.Add<BoxCollider>();
        reach.IsTrigger = true;
        reach.Size = new Vector3(4, 5, 4);
        reach.Centre = new Vector3(0, -1, 0);
        new Thing("OutsidePoint", root, new Vector3(0, -1, 0));
        new Thing("InsideGuidePoint", root, new Vector3(0, -1.5f, 6));
        new Thing("InsidePoint", root, new Vector3(0, -1, 16));
        Show(new Thing("Gate", root), Bodies.Once("crab gate", Gate), Bodies.Stone);
        Show(new Thing("Lamps", root), Bodies.Once("crab gate lamps", Lamps), Bodies.Skin);
        var leaf = new Thing(name + "Leaf", root, new Vector3(0, 0, LeafDepth));
        Show(leaf, Bodies.Once("crab gate leaf", Leaf), Bodies.Stone);
        Whirls.Card(leaf, "Emblem", new Vector3(0, -0.4f, -0.62f), 9, Emblems.Engrave(beyond), "glow");
        // Veils behind each other, so that the shark sinks into the blue of the cave, from whose depth a light comes.
        for (var i = 0; i < 4; i++)
        {
            var dark = Whirls.Card(root, "Dark", new Vector3(0, -2, 5 + i * 1.2f), 14, Picture.White);
            dark.Material!.Set("_Color", Colour.Hex("101A58").WithAlpha(i == 3 ? 1 : 0.3f));
        }
        Light(root, new Vector3(0, -2.5f, 8), 13, Colour.Hex("20A0D8"));
        for (var side = -1; side <= 1; side += 2) Light(root, new Vector3(side * 5.5f, 1.6f, 1.4f), 6, glow);
        var door = root.Add<Portal>();
        (door.m_area, door.m_doorObjectName) = (area, leaf.Name);
        return door;
    }

    private static void Light(Thing root, Vector3 at, float size, Colour light) =>
        Show(new Thing("Glow", root, at) { LocalScale = new Vector3(size) }, Bodies.Halo, Bodies.HaloLook(light));

    private static void Show(Thing thing, Mesh mesh, Material look)
    {
        var view = thing.Add<MeshView>();
        (view.Mesh, view.Material) = (mesh, look);
    }

    private static void Block(Sculptor s, Vector3 middle, Vector3 half, int seed) => s.Hewn(middle, half - new Vector3(0.03f), seed, p =>
        (Colour.Lerp(stone, moss, Contour.Noise(seed) * 0.6f) * (0.7f + 0.3f * Maths.Between(-half.Y, half.Y, p.Y - middle.Y))).WithAlpha(1));

    /// <summary>Two towers, and steps above the opening that hide the lifted slab.</summary>
    private static Mesh Gate()
    {
        var s = new Sculptor();
        var seed = 0;
        for (var side = -1; side <= 1; side += 2)
        {
            for (var y = Foot + 1; y < Top; y += 2)
            {
                Block(s, new Vector3(side * (HalfWidth + 1.4f), y, 6 - Contour.Noise(++seed) * 0.4f), new Vector3(1.4f, 1, 3.4f), seed);
                Block(s, new Vector3(side * (HalfWidth + 3.9f), y - 1, 7), new Vector3(1.2f + Contour.Noise(++seed) * 0.4f, 1, 3.2f), seed);
            }
            Block(s, new Vector3(side * (HalfWidth + 3.9f), Top - 0.5f, 7), new Vector3(1.4f, 0.5f, 3.2f), seed);
            Claw(s, side);
        }
        for (var row = 0; row < 6; row++)
        {
            var (count, half) = (row < 2 ? 5 : 4 - row % 2, row == 0 ? 8.4f : 7.6f - row * 0.55f);
            for (var i = 0; i < count; i++)
            {
                var x = half * ((2 * i + 1f) / count - 1);
                Block(s, new Vector3(x, Top + 0.9f + row * 1.8f, 5.6f + row * 0.14f), new Vector3(half / count, 0.9f, 3.4f), ++seed);
            }
        }
        return s.Build("crab gate");
    }

    /// <summary>Carved from the same stone, in rings, with what is left of its paint. It grows out of the lowest step.</summary>
    private static void Claw(Sculptor s, int side)
    {
        var (x, y) = (Contour.Through((0, 6.8f), (0.33f, 9.6f), (0.67f, 9.4f), (1, 7.4f)), Contour.Through((0, 1), (0.33f, 3), (0.67f, 5.6f), (1, 7.4f)));
        var path = new Vector3[StepsOfClaw + 1];
        for (var i = 0; i < path.Length; i++)
        {
            var t = i / (float)StepsOfClaw;
            path[i] = new Vector3(side * x.At(t), Top + y.At(t), 2.8f + 2 * MathF.Max(0, 1 - 3 * t));
        }
        static bool IsGroove(float t) => (int)MathF.Round(t * StepsOfClaw) % 3 == 2;
        s.Tube(path, 9, static t => t == 0 ? 0 : (0.8f + 2.2f * t) * (1 - t) * (IsGroove(t) ? 0.84f : 1),
            static t => Colour.Lerp(Colour.Hex("C86850"), Colour.Hex("E8B898"), t) * (IsGroove(t) ? 0.7f : 1));
    }

    private static Mesh Lamps()
    {
        var s = new Sculptor();
        for (var side = -1; side <= 1; side += 2)
        {
            s.Place = Matrix4x4.CreateTranslation(side * 5.5f, 0.9f, 2.1f);
            // A bowl of bronze on a bracket, in which the melt of the deep burns with tongues of different height.
            s.Lathe([(0.95f, 0.42f), (0.82f, 0.3f), (0.6f, -0.1f), (0.2f, -0.4f), (0.28f, -0.75f), (0, -1)], 9,
                static p => Colour.Lerp(Colour.Hex("5C3424"), Colour.Hex("D89848"), Maths.Between(-0.9f, 0.45f, p.Y)));
            s.Lathe([(0, 0.46f), (0.8f, 0.32f)], 9, static _ => Colour.Hex("FFB040").WithAlpha(0));
            for (var i = 0; i < 5; i++)
            {
                var (away, high) = (i == 0 ? 0 : 0.42f, i == 0 ? 1.75f : 0.75f + 0.5f * Contour.Noise(i + side));
                s.Place = Matrix4x4.CreateTranslation(side * 5.5f + away * MathF.Cos(i * 1.57f + 0.5f), 1.2f, 2.1f - away * MathF.Sin(i * 1.57f + 0.5f));
                s.Lathe([(0, high), (0.13f, 0.68f * high), (0.3f, 0.3f * high), (0.24f, 0)], 6,
                    p => Colour.Lerp(Colour.Hex("FFF0A0"), Colour.Hex("FF6A18"), Maths.Between(0.2f, high, p.Y)).WithAlpha(0));
            }
            s.Place = Matrix4x4.Identity;
        }
        return s.Build("crab gate lamps");
    }

    private static Mesh Leaf()
    {
        var s = new Sculptor();
        for (var i = 0; i < 4; i++)
        {
            var tone = (Colour.Hex("88A8BC") * (0.85f + 0.25f * Contour.Noise(i))).WithAlpha(1);
            s.Hewn(new Vector3((i - 1.5f) * 2.2f, -2, 0), new Vector3(1.08f, 6.2f, 0.4f), i, _ => tone);
        }
        // Two ribs of its own stone hold the slabs together, with a boss on each.
        foreach (var y in (float[])[2.6f, -3.4f])
            for (var i = 0; i < 4; i++)
            {
                var x = (i - 1.5f) * 2.2f;
                s.Hewn(new Vector3(x, y, -0.14f), new Vector3(1.1f, 0.26f, 0.45f), i + 9, static _ => Colour.Hex("6C8CA4"));
                s.Hewn(new Vector3(x, y, -0.36f), new Vector3(0.34f, 0.34f, 0.4f), i + 19, static _ => Colour.Hex("A0BCCC"));
            }
        return s.Build("crab gate leaf");
    }
}
