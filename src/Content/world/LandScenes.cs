using System.Collections.Concurrent;
using System.Threading.Tasks;
using SharkTide.Content.spawning;
using SharkTide.Content.world.planting;

namespace SharkTide.Content.world;

/// <summary>Puts the land of an area into the scene: in squares, so that only those before the camera are drawn.</summary>
public static class LandScenes
{
    /// <summary>The far ground lies behind the mantles, with larger pieces.</summary>
    private const int FarWidth = 120;

    /// <summary>A snowy sea ends in steep coasts, each so wide. They are bare ice: snow on each of their steps would be stripes.</summary>
    private const float SnowyCoast = 70;

    /// <summary>Far behind the play they begin here, and so much further on no snow is left.</summary>
    private const float FarCoast = 58, ThinSnow = 28;

    private static readonly Colour snow = new(0.72f, 0.9f, 0.96f);

    // Land never changes, and making it takes longer than all the rest of a scene.
    [Cache] private static readonly ConcurrentDictionary<string, Lazy<(List<LandSquare> Pieces, List<Mesh> Far)>> known = new();

    /// <summary>Makes and plants the land in the background while the player looks at the first screens, in the order in which a run needs it.</summary>
    public static void Prepare() => Task.Factory.StartNew(static () =>
    {
        Threads.GiveWay();
        Prepare(apart: false);
        foreach (var region in DataFile.RecordsBelow<SpawnRegion>("spawning")) Sowing.Places(region);
        Prepare(apart: true);
    }, TaskCreationOptions.LongRunning);

    /// <summary>All of the land comes first: whoever presses play at once plants it himself, which is faster with all hands.</summary>
    private static void Prepare(bool apart)
    {
        var areas = AreaMap.All.FindAll(map => map.isApart == apart).ConvertAll(static map => map.name);
        foreach (var area in areas)
        {
            Made(area, hands: 1);
            if (!Planted.IsReady(area)) SolidRock.LandOf(area);
        }
        foreach (var area in areas) Planted.Of(area, hands: 1);
    }

    [Scene("Master_low"), Scene("Master_medium"), Scene("Master_high")]
    private static void MainSea()
    {
        foreach (var map in AreaMap.All) if (!map.isApart) Put(map.name);
    }

    /// <summary>The cut faces of an area. Their second coordinate tells how far inside the rock a corner lies.</summary>
    public static List<Mesh> Faces(string area) => Made(area).Pieces.ConvertAll(static piece => piece.Face);

    /// <summary>All ground that is seen in an area.</summary>
    public static IEnumerable<Mesh> Surfaces(string area)
    {
        var (pieces, far) = Made(area);
        foreach (var piece in pieces)
        {
            yield return piece.Face;
            if (piece.Mantle is { } mantle) yield return mantle;
        }
        foreach (var mesh in far) yield return mesh;
    }

    public static Thing Put(string area, Thing? under = null)
    {
        var (pieces, far) = Made(area);
        var land = new Thing("Land_" + area, under);
        var map = AreaMap.Of(area);
        var (rock, ground) = (Rock(map, map.isSnowy), Ground(map, map.isSnowy));
        var iceberg = map.islands.Exists(static island => island.isIce) ? (Rock: Rock(map, isSnowy: true), Ground: Ground(map, isSnowy: true)) : default;
        // Whatever the cut faces will cover need not be painted first.
        var hidden = new Material("depth", "behind " + area);
        var coast = map.isSnowy ? Ground(map, isSnowy: true).Set("_Slides", 0.23f)
            : Frozen(Ground(map, isSnowy: false), new(0.95f, 1.2f, 1.3f), 0.9f).Set("_Slides", 0.25f);
        // Beside a cliff of ice green weed on the edge of the cut would be a ribbon.
        var frosted = map.isSnowy ? rock : rock.OwnCopy().Set("_Moss", new Colour(0.4f, 0.78f, 0.95f));
        var halls = ground.OwnCopy().Keyword("HALLS");
        // On every slope down to the deep, snow with a fringe of blades would be torn paper.
        var wintry = map.hasWinter ? rock.OwnCopy().Set("_Moss", snow).Set("_Blades", 0).Set("_Sand", new Colour(1.3f, 1.5f, 1.65f)) : null;
        foreach (var piece in pieces)
        {
            var square = new Thing(GameLayers.LandName, land) { Tag = "WorldCollider" };
            var isIce = map.islands.Exists(island => island.isIce && IsPartOf(island, piece.Face));
            Show(square, piece.Face, isIce ? iceberg.Rock : piece.Mantle is { } slope && IsCoast(map, slope) ? frosted : rock, hidden);
            if (wintry != null) SnowAtChristmas(square, wintry);
            if (piece.Mantle is { } mantle)
                Show(square, mantle, isIce ? iceberg.Ground : IsCoast(map, mantle) ? coast : HasHall(mantle) ? halls : ground, hidden);
            if (piece.Solid is { } solid) square.Add<LandCollider>().Mesh = solid;
        }
        // Far away, pieces as small as those close to a shark would be a flicker.
        var distant = map.isSnowy ? BareAtCoasts(ground.OwnCopy(), map) : Ground(map, isSnowy: false).Set("_Stones", Vector4.One);
        var gates = distant.OwnCopy().Keyword("HALLS");
        foreach (var mesh in far) Show(new Thing("Far ground", land), mesh, HasHall(mesh) ? gates : distant, hidden);
        foreach (var x in map.edges) PutEdge(map, land, x);
        return land;
    }

    /// <summary>Whether it is a cliff of ice. The floor at the foot of one in a warm sea is sand like the rest.</summary>
    private static bool IsCoast(AreaMap map, Mesh mantle) => map.isSnowy
        ? mantle.High.X < map.from + SnowyCoast || mantle.Low.X > map.to - SnowyCoast
        : mantle.High.X < map.iceUntil && mantle.High.Y - mantle.Low.Y > mantle.High.X - mantle.Low.X;

    private static bool HasHall(Mesh mantle) => Array.Exists(mantle.SecondCoordinates, static lost => lost.Y > 0);

    private static bool IsPartOf(AreaMap.Island island, Mesh face) =>
        Array.Exists(island.line, at => at.X >= face.Low.X - 1 && at.X <= face.High.X + 1 && at.Y >= face.Low.Y - 1 && at.Y <= face.High.Y + 1);

    /// <summary>It comes after the backdrop, or the edge of the sea would shine through it.</summary>
    private static Material Rock(AreaMap map, bool isSnowy)
    {
        var rock = new Material("rock", "rock of " + map.name) { Queue = 2610 }.Set("_Color", map.OnStone(Colour.White)).Keyword("MELT", map.isMolten);
        // Brighter than white, because the blue of the ice and its shade are multiplied in.
        return isSnowy ? rock.Keyword("ICE").Set("_Moss", snow).Set("_Sand", new Colour(2.9f, 2.4f, 2.45f))
            : rock.Set("_Moss", new Vector4(map.moss, 0)).Set("_Sand", new Vector4(map.beach, 0));
    }

    private static void SnowAtChristmas(Thing square, Material look)
    {
        var change = square.Add<RemoteConfigChangeSkin>();
        (change.m_key, change.m_skin) = ("Xmas", look);
    }

    /// <summary>It comes after the stones that stand on it, which hide much of it.</summary>
    private static Material Ground(AreaMap map, bool isSnowy)
    {
        var ground = new Material("terrain", "ground of " + map.name) { Queue = 2101 }.Set("_Sand", Colour.White)
            .Set("_Rock", new Colour(0.72f, 0.72f, 0.8f)).Set("_Color", (Colour.White * map.light) with { A = 1 })
            .Set("_Stones", new Vector4(1.45f, 1.45f, 0, 0)).Set("_Patches", new Vector4(map.patches, 0)).Set("_Slides", map.slides)
            .Set("_Dusk", map.hasDusk ? 1 : 0).Keyword("MELT", map.isMolten);
        // Warm sunlight would make sand of the snow.
        if (isSnowy) Frozen(ground, new(0.62f, 1.04f, 1.3f), 1.35f).Set("_Sunny", new Colour(0.98f, 1, 1.1f));
        // A lair is nothing but walls: as light and overgrown as others they would be so loud that a small shark is lost before them.
        if (map.isClosed) ground.Set("_Rock", new Colour(0.5f, 0.5f, 0.58f)).Set("_Quiet", 0.35f);
        if (!isSnowy) ground.Set("_Coat", Colour.Hex("9030F0") with { A = map.isClosed ? 0.06f : 0.21f }).Set("_Thick", Colour.Hex("FF4098"));
        // An iceberg in another sea has the tone of its floor, which is blue and dark enough.
        if (isSnowy) ground.Set("_Sand", map.isSnowy ? new Colour(0.94f, 1.01f, 1.13f) : new Colour(1.04f, 1.02f, 1));
        // Slopes that face away from the sun would be one dark plane. Light of their own from both sides shows their shape.
        return isSnowy && !map.isSnowy ? ground : ground.Set("_Left", map.left).Set("_Right", map.right);
    }

    /// <summary>
    /// Far snow grows thin towards the coasts, and the ice below it has pieces as large as theirs: up to their foot it would be a sheet, cut off with a knife.
    /// </summary>
    private static Material BareAtCoasts(Material far, AreaMap map) => far.Set("_Slides", 0.5f).Set("_Stones", new Vector4(0.65f, 0.65f, 0, 0))
        .Set("_Coasts", new Vector4((map.from + map.to) / 2, (map.to - map.from) / 2 - FarCoast, 1 / ThinSnow, 0));

    /// <summary>Ground of ice, on which nothing grows; so many of its pieces lie where rock would have one.</summary>
    private static Material Frozen(Material ground, Colour ice, float pieces) =>
        ground.Keyword("FROST").Set("_Rock", ice).Set("_Weed", 0).Set("_Stones", new Vector4(pieces, pieces, 0, 0));

    private static void Show(Thing square, Mesh mesh, params Material[] looks)
    {
        var view = square.Add<MeshView>();
        (view.Mesh, view.Materials) = (mesh, looks);
    }

    /// <summary>An invisible wall for the shark alone.</summary>
    private static void PutEdge(AreaMap map, Thing land, float x)
    {
        var outside = x < (map.from + map.to) / 2 ? -5 : 5;
        var edge = new Thing("Edge", land, new Vector3(x + outside, -140, 0)) { Layer = GameLayers.WorldEdge, Tag = "WorldCollider" };
        edge.Add<BoxCollider>().Size = new Vector3(10, 520, 20);
    }

    // ---- making it

    /// <param name="hands">Threads that may work on it at once, with this one among them; -1 for as many as there are processors.</param>
    private static (List<LandSquare> Pieces, List<Mesh> Far) Made(string area, int hands = -1) =>
        known.GetOrAdd(area, static (a, hands) => new(() => Make(a, hands)), hands).Value;

    private static (List<LandSquare>, List<Mesh>) Make(string area, int hands)
    {
        var land = Land.Of(area);
        var (across, up) = ((land.Columns + LandMaker.Size - 1) / LandMaker.Size,
            (land.Rows + LandMaker.Size - 1) / LandMaker.Size);
        var pieces = new LandSquare?[across * up];
        Parallel.For(0, pieces.Length, new ParallelOptions { MaxDegreeOfParallelism = hands }, i =>
        {
            var (column, row) = (i / up * LandMaker.Size, i % up * LandMaker.Size);
            pieces[i] = new LandMaker(land).Make(column, row);
            if (pieces[i]?.Solid is { } solid) LandCollider.Prepare(solid);
        });
        var kept = new List<LandSquare>();
        foreach (var piece in pieces) if (piece != null) kept.Add(piece);
        var far = new List<Mesh>();
        if (land.Map.isClosed) far.Add(MakeBackWall(land.Map));
        if (land.Map.ceiling.Length > 0) return (kept, far);
        var first = far.Count;
        for (var x = 0; x < land.Columns - 1; x += FarWidth) far.Add(MakeFar(land, land.Left + x));
        for (var i = first + 1; i < far.Count; i++) Join(far[i - 1].Normals, far[i].Normals);
        far.AddRange(Bank.Between(land, land.Left, land.Left + land.Columns));
        return (kept, far);
    }

    /// <summary>Where one piece of the far ground ends and the next begins both have the same light, or there would be a seam.</summary>
    private static void Join(CornerNormal[] before, CornerNormal[] next)
    {
        var row = FarGround.Depths.Length;
        for (var k = 0; k < row; k++) before[^(row - k)] = next[k] = (before[^(row - k)].Direction + next[k].Direction).Unit();
    }

    /// <summary>
    /// The wall that closes a cave behind the play has gates, so many metres from one to the next, and so wide and high as a share of the way there and
    /// up to the roof. Solid rock lies around them, and they are lost in the haze: one looks into more halls.
    /// </summary>
    private const float Gates = 46, HalfOfGate = 0.42f, HeightOfGate = 0.46f, GateLies = 41, InFrontOfGates = 26, BelowFloor = 8, AboveRoof = 14;

    private const float ReliefWidth = 6, ReliefLight = 0.28f;

    /// <summary>Where a place lies, from the middle of the nearest gate: 1 is its edge.</summary>
    private static Vector2 FromGate(AreaMap map, float x, float y)
    {
        var (middle, floor, roof) = ((map.from + map.to) / 2, AreaMap.HeightOf(map.floor, x), AreaMap.HeightOf(map.ceiling, x));
        var gate = Math.Clamp(MathF.Round((x - middle) / Gates), -1, 1);
        return new((x - middle - gate * Gates) / (HalfOfGate * Gates), (y - (floor + roof) / 2) / (HeightOfGate * (roof - floor)));
    }

    private static float InGate(AreaMap map, float x, float y)
    {
        var (at, rough) = (FromGate(map, x, y), Roughness.At(x * 0.06f, y * 0.07f) - 0.5f);
        return Maths.SmoothStep(0, 1, Maths.Between(1.25f, 0.5f, MathF.Sqrt(at.X * at.X + MathF.Pow(at.Y, 4)) + 0.8f * rough));
    }

    /// <summary>A place on that wall.</summary>
    public static Vector3 OnBackWall(AreaMap map, float x, float y)
    {
        var wall = 33 - 12 * Roughness.At(x * 0.07f, y * 0.09f) - 5 * Roughness.At(x * 0.21f, y * 0.25f);
        return new(x, y, float.Lerp(wall, GateLies, InGate(map, x, y)));
    }

    public static float LostOnBackWall(Vector3 at) => Maths.SmoothStep(0, 1, Maths.Between(29, 38, at.Z));

    /// <summary>What grows on so large a wall covers it in wide patches, each with its own faint light.</summary>
    private static Colour GrownOver(Colour rock, float x, float y)
    {
        static float Patch(float noise) => Maths.SmoothStep(0, 1, Maths.Between(0.48f, 0.64f, noise));
        var tone = Colour.Lerp(rock, Colour.Hex("A060FF"), Patch(Roughness.At(x * 0.045f + 3, y * 0.06f)));
        return Colour.Lerp(tone, Colour.Hex("28C0B0") * 0.9f, Patch(Roughness.At(x * 0.05f + 40, y * 0.055f + 9)));
    }

    /// <summary>How much light a place on it has: what stands out is bright and what lies back is dark, or all of it would be one blurred plane.</summary>
    private static float Relief(AreaMap map, Vector3 at)
    {
        var around = 0f;
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            around += OnBackWall(map, at.X + ReliefWidth * cos, at.Y + ReliefWidth * sin).Z / 8;
        }
        return Math.Clamp(1 + ReliefLight * (around - at.Z), 0.45f, 1.7f);
    }

    /// <summary>Rough rock that leans towards the play above and below.</summary>
    private static Mesh MakeBackWall(AreaMap map)
    {
        var (maker, lost) = (new MeshMaker(), new List<Vector2>());
        const float step = 3.5f;
        var middle = (map.from + map.to) / 2;
        var (low, high) = (AreaMap.HeightOf(map.floor, middle) - BelowFloor, AreaMap.HeightOf(map.ceiling, middle) + AboveRoof);
        var (columns, rows) = ((int)((map.to - map.from) / step) + 2, (int)((high - low) / step) + 2);
        for (var i = 0; i < columns; i++)
            for (var k = 0; k < rows; k++)
            {
                var (x, y) = (map.from + i * step, low + k * step);
                var at = OnBackWall(map, x, y);
                // Its pattern follows the sides of a gate only in part, or it would be drawn out to streaks there for one eye or the other.
                var back = 0.4f * MathF.Max(0, at.Z - InFrontOfGates) * FromGate(map, x, y);
                var tone = GrownOver(map.ToneAt(x).Rock * (0.8f * Relief(map, at)), x, y) with { A = 0 };
                maker.Corner(at, tone, new Vector2(x, 1.3f * (y - map.bottom) + 20) - back);
                // One looks through its gates into the next halls.
                lost.Add(new Vector2(LostOnBackWall(at)));
            }
        for (var i = 0; i + 1 < columns; i++)
            for (var k = 0; k + 1 < rows; k++)
            {
                var a = i * rows + k;
                maker.Quad(a, a + rows, a + rows + 1, a + 1);
            }
        var mesh = maker.Build("back wall");
        mesh.SecondCoordinates = lost.ToArray();
        mesh.KeepsShape = true;
        return mesh;
    }

    private static Mesh MakeFar(Land land, float left)
    {
        var maker = new MeshMaker();
        const int steps = FarWidth / FarGround.Step;
        for (var i = 0; i <= steps; i++)
        {
            var far = new FarGround(land, left + i * FarGround.Step);
            foreach (var z in FarGround.Depths)
            {
                var at = far.Corner(z);
                maker.Corner(at, land.Map.ToneAt(far.X).Sand, at.XY() - new Vector2(land.Left, land.Bottom) + far.ToEye * Shore.SeenBetween(0, z));
            }
        }
        var row = FarGround.Depths.Length;
        for (var i = 0; i < steps; i++)
            for (var k = 0; k + 1 < row; k++)
            {
                var a = i * row + k;
                maker.Quad(a, a + row, a + row + 1, a + 1);
            }
        var mesh = maker.Build("far ground");
        mesh.KeepsShape = true;
        return mesh;
    }
}
