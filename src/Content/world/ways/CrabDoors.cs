using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using Area = AreaTransitionManager.Area;

namespace SharkTide.Content.world.ways;

/// <summary>The two gates of the giant crab's cave: an old temple front with a slab that lifts.</summary>
internal static class CrabDoors
{
    private const float HalfWidth = 4.2f, Top = 4, Foot = -10, LeafDepth = 4;

    /// <summary>Below the displays of a run.</summary>
    private const int FadeOrder = 50;

    public static readonly Vector3 InSea = new(318, -55, 0), InCave = new(3525, -53, 0);

    /// <summary>Half of how wide each row of stones above the opening is. The lifted slab hides behind the narrowest.</summary>
    private static readonly float[] steps = [8.7f, 8, 6.8f, 6.4f, 5.2f, 4.8f];
    private const float HeightOfStep = 1.8f;

    private static readonly Colour[] stones = [Colour.Hex("C89878"), Colour.Hex("B88480"), Colour.Hex("C8A878"), Colour.Hex("A88490")];
    private static readonly Colour moss = Colour.Hex("70A83C"), glow = Colour.Hex("FF7838"), trodden = Colour.Hex("7C7C70");

    /// <summary>Where fire burns: before both towers, and on top.</summary>
    private static readonly Vector3[] fires = [new(-5.5f, 0.9f, 2.1f), new(5.5f, 0.9f, 2.1f), new(0, Top + 6 * HeightOfStep + 0.45f, 4.2f)];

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
        Show(new Thing("Gate", root), Bodies.Once("crab gate", Gate), Sunlit);
        Show(new Thing("Lamps", root), Bodies.Once("crab gate lamps", Lamps), Bodies.Skin);
        Show(new Thing("Growth", root), Bodies.Once("crab gate growth", Growth), Bodies.Leaves);
        var leaf = new Thing(name + "Leaf", root, new Vector3(0, 0, LeafDepth));
        Show(leaf, Bodies.Once("crab gate leaf", Leaf), Bodies.Stone);
        Whirls.Card(leaf, "Emblem", new Vector3(0, -0.4f, -0.62f), 9, Emblems.Engrave(beyond), "glow");
        // The shark has its own colours until it sinks into the blue of the cave, and is seen against the light from the depth even there.
        var blue = Whirls.Card(root, "Blue", new Vector3(0, -2, 12.5f), 14, Picture.White);
        blue.Material!.Set("_Color", Colour.Hex("1428A0").WithAlpha(0.72f));
        Light(root, new Vector3(0, -1.5f, 16.5f), 17, Colour.Hex("20A0E8") * 1.5f);
        foreach (var fire in fires) Light(root, fire + new Vector3(0, 0.7f, -0.7f), 6, glow);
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

    /// <summary>Old walls are dark by night. These are bright enough for a sight, and have the colours of the deep at their sides.</summary>
    private static Material Sunlit => Bodies.Once("crab gate stone", static () => Bodies.Stone.OwnCopy().Set("_Color", new Colour(1.35f, 1.26f, 1.24f))
        .Set("_Rock", new Colour(1, 0.88f, 0.78f)).Set("_Left", Colour.Hex("805848") * 1.4f).Set("_Right", Colour.Hex("503890") * 1.4f));

    /// <summary>Moss hangs over its upper edge, and it is warm near a fire.</summary>
    private static void Block(Sculptor s, Vector3 middle, Vector3 half, int seed)
    {
        var tone = stones[seed % stones.Length] * (0.85f + 0.3f * Contour.Noise(seed));
        s.Hewn(middle, half - new Vector3(0.03f), seed, p =>
        {
            var high = Maths.Between(-half.Y, half.Y, p.Y - middle.Y);
            var grown = Maths.Between(0.4f, 0.95f, high) * Maths.Between(0.3f, 0.6f, Contour.Noise(seed * 5 + (int)(p.X * 2)));
            var c = Colour.Lerp(tone * (0.6f + 0.4f * high), moss, grown);
            // From above one sees their tops side by side: with sand on them and each in its own full colour they would be painted boards.
            var isTop = high > 0.84f;
            if (isTop) c = Colour.Lerp(c, trodden, 0.65f);
            foreach (var fire in fires)
                c = Colour.Lerp(c, glow, (isTop ? 0.35f : 0.7f) * Maths.Between(5, 0.5f, Vector3.Distance(p, fire + new Vector3(0, 0.8f, 0))));
            return c.WithAlpha(isTop ? 0.3f : 1);
        });
    }

    /// <summary>Two towers, and steps above the opening that hide the lifted slab. The sea has moved the stones at their ends.</summary>
    private static Mesh Gate()
    {
        var s = new Sculptor { IsFarBehind = true };
        var seed = 0;
        for (var side = -1; side <= 1; side += 2)
        {
            var footing = side < 0 ? -4 : -6;
            for (var y = footing + 1; y < Top; y += 2)
            {
                Block(s, new Vector3(side * (HalfWidth + 1.4f), y, 6 - Contour.Noise(++seed) * 0.4f), new Vector3(1.4f, 1, 3.4f), seed);
                // The joints of both rows take turns, so that the lowest stone outside is half as high.
                var half = y < footing + 2 ? 0.5f : 1;
                Block(s, new Vector3(side * (HalfWidth + 3.9f), y - half, 7), new Vector3(1.2f + Contour.Noise(++seed) * 0.4f, half, 3.2f), seed);
            }
            Footing(s, side, footing);
            Block(s, new Vector3(side * (HalfWidth + 3.9f), Top - 0.5f, 7), new Vector3(1.4f, 0.5f, 3.2f), seed);
            Core(s, new Vector3(side * (HalfWidth + 2.3f), (Foot + Top) / 2, 7.4f), new Vector3(2, (Top - Foot) / 2, 2.8f));
            // A jamb behind the edge of the leaf, beside which light would come through the joints.
            Core(s, new Vector3(side * (HalfWidth + 0.25f), (Foot + Top) / 2, 4.75f), new Vector3(0.18f, (Top - Foot) / 2, 0.25f));
            Claw(s, side);
        }
        for (var row = 0; row < steps.Length; row++)
        {
            var (count, half, y) = (row < 2 ? 5 : 4 - row % 2, steps[row], Top + (row + 0.5f) * HeightOfStep);
            var from = -half - 0.5f * Contour.Noise(row + 40);
            for (var i = 1; i <= count; i++)
            {
                var isEnd = i == 1 || i == count;
                var to = i == count ? half + 0.5f * Contour.Noise(row + 50) : half * (2f * i / count - 1) + 0.9f * (Contour.Noise(++seed) - 0.5f);
                // Those at the ends are worn most.
                var (worn, moved) = (isEnd ? 0.1f * Contour.Noise(seed + 7) : 0, 0.3f * Contour.Noise(seed + 9));
                var middle = new Vector3((from + to) / 2, y - worn, 5.6f + row * 0.18f - moved);
                Block(s, middle, new Vector3((to - from) / 2, HeightOfStep / 2 - worn, 3.4f), ++seed);
                from = to;
            }
            // So deep that it never looks out between the worn tops of the last row.
            Core(s, new Vector3(0, y - 0.45f, 6.2f + row * 0.18f), new Vector3(half - 0.4f, HeightOfStep / 2, 3.4f));
        }
        return s.Build("crab gate");
    }

    /// <summary>
    /// Two great stones under a tower. They reach from above the highest sand into the ground, so that the sand never meets a joint, in
    /// which it would show and make the stones above hang.
    /// </summary>
    private static void Footing(Sculptor s, int side, float top)
    {
        var (y, half) = ((top + Foot) / 2, (top - Foot) / 2);
        void Stone(float x, float z, float wide, int seed) => s.Hewn(new Vector3(side * (HalfWidth + x), y, z), new Vector3(wide, half, 3.6f), seed,
            p => Colour.Lerp(stones[seed % 4] * 0.64f, moss, p.Y > y ? 0.5f * Contour.Noise(seed * 5 + (int)(p.X * 2)) : 0).WithAlpha(1));
        Stone(1.85f, 5.6f, 1.85f, 4);
        Stone(4.7f, 6.1f, 1.5f, 6);
    }

    /// <summary>What is seen between the stones. Without it there would be open water.</summary>
    private static void Core(Sculptor s, Vector3 middle, Vector3 half) => s.Box(middle, half, static _ => Colour.Hex("6C4040"));

    /// <summary>Corals that have settled on the steps and at the feet of the claws.</summary>
    private static Mesh Growth()
    {
        var s = new Sculptor();
        (string Plant, float X, int Step, float Size)[] plants = [("fan-pink", -7.1f, 2, 1.9f), ("anemone-orange", 7.1f, 2, 2), ("fan-red", 5.9f, 4, 1.8f),
            ("anemone-pink", -5.8f, 4, 2), ("fan-purple", -4, 6, 1.6f), ("fan-pink", 3.9f, 6, 1.9f)];
        foreach (var (plant, x, step, size) in plants)
        {
            s.Place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(x, Top + step * HeightOfStep - 0.15f, 3.6f);
            s.Add(Props.Make(plant)!);
        }
        return s.Build("crab gate growth");
    }

    /// <summary>A raised claw, carved of stone and painted, with a gilded ring at its joint. Its arm grows out of the lowest step.</summary>
    private static void Claw(Sculptor s, int side)
    {
        Colour red = Colour.Hex("D8402C"), tip = Colour.Hex("FFE0A8");
        s.Place = Matrix4x4.CreateScale(side, 1, 1) * Matrix4x4.CreateTranslation(0, Top, 3.4f);
        void Limb(float thick, Func<float, float> radius, Func<float, Colour> paint, Vector2 from, Vector2 over, Vector2 to)
        {
            var path = new Vector3[9];
            for (var i = 0; i < path.Length; i++)
            {
                var t = i / (path.Length - 1f);
                path[i] = new Vector3(Vector2.Lerp(Vector2.Lerp(from, over, t), Vector2.Lerp(over, to, t), t), 0);
            }
            s.Tube(path, 9, t => thick * radius(t), paint);
        }
        Limb(0.66f, static t => 1 + 0.18f * MathF.Cos(t * 18), t => (red * (0.7f + 0.3f * t)).WithAlpha(1), new(7.8f, 0.7f), new(11, 0.1f), new(10.3f, 3.4f));
        s.Ball(new Vector3(10.3f, 3.1f, 0), new Vector3(1.05f, 0.36f, 1), 5, 10, static _ => Colour.Hex("FFA030"));
        s.Ball(new Vector3(10, 5, 0), new Vector3(1.55f, 2, 1.1f), 7, 10, _ => red);
        // A strong finger outside, and a slender one that closes against it.
        static float Pointed(float t) => MathF.Pow(1 - t, 0.7f);
        Colour Finger(float t) => Colour.Lerp(red, tip, Maths.Between(0.4f, 0.75f, t));
        Limb(1.2f, Pointed, Finger, new(10.4f, 4.6f), new(12.2f, 8.8f), new(8.6f, 10));
        Limb(0.85f, Pointed, Finger, new(9.4f, 5), new(7.2f, 7), new(8.2f, 9));
        s.Place = Matrix4x4.Identity;
    }

    private static Mesh Lamps()
    {
        var s = new Sculptor { IsFarBehind = true };
        for (var lamp = 0; lamp < fires.Length; lamp++)
        {
            var at = fires[lamp];
            s.Place = Matrix4x4.CreateTranslation(at);
            // A bowl of bronze on a bracket, in which the melt of the deep burns with tongues of different height.
            s.Lathe([(0.95f, 0.42f), (0.82f, 0.3f), (0.6f, -0.1f), (0.2f, -0.4f), (0.28f, -0.75f), (0, -1)], 9,
                static p => Colour.Lerp(Colour.Hex("5C3424"), Colour.Hex("D89848"), Maths.Between(-0.9f, 0.45f, p.Y)));
            s.Lathe([(0, 0.46f), (0.8f, 0.32f)], 9, static _ => Colour.Hex("FFB040").WithAlpha(0));
            for (var i = 0; i < 5; i++)
            {
                var (away, high) = (i == 0 ? 0 : 0.42f, i == 0 ? 1.75f : 0.75f + 0.5f * Contour.Noise(i + lamp));
                s.Place = Matrix4x4.CreateTranslation(at + new Vector3(away * MathF.Cos(i * 1.57f + 0.5f), 0.3f, -away * MathF.Sin(i * 1.57f + 0.5f)));
                s.Lathe([(0, high), (0.13f, 0.68f * high), (0.3f, 0.3f * high), (0.24f, 0)], 6,
                    p => Colour.Lerp(Colour.Hex("FFF0A0"), Colour.Hex("FF6A18"), Maths.Between(0.2f, high, p.Y)).WithAlpha(0));
            }
        }
        var lamps = s.Build("crab gate lamps");
        lamps.KeepsShape = true;
        return lamps;
    }

    private static Mesh Leaf()
    {
        var s = new Sculptor { IsFarBehind = true };
        for (var i = 0; i < 4; i++)
        {
            var tone = (Colour.Hex("88A8BC") * (0.85f + 0.25f * Contour.Noise(i))).WithAlpha(1);
            s.Hewn(new Vector3((i - 1.5f) * 2.2f, -2, 0), new Vector3(1.08f, 6.2f, 0.4f), i, _ => tone);
        }
        // Behind the joints, through which the light of the cave would shine.
        s.Box(new Vector3(0, -2, 0.2f), new Vector3(4.2f, 6, 0.1f), static _ => Colour.Hex("284868"));
        // Two ribs of its own stone hold the slabs together, with a boss on each.
        foreach (var y in (float[])[2.6f, -3.4f])
        {
            s.Hewn(new Vector3(0, y, -0.14f), new Vector3(4.4f, 0.26f, 0.45f), (int)y + 9, static _ => Colour.Hex("6C8CA4"));
            for (var i = 0; i < 4; i++)
                s.Hewn(new Vector3((i - 1.5f) * 2.2f, y, -0.36f), new Vector3(0.34f, 0.34f, 0.4f), i + 19, static _ => Colour.Hex("A0BCCC"));
        }
        return s.Build("crab gate leaf");
    }
}
