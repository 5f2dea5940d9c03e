using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using SharkTide.Content.spawning;
using Member = SharkTide.Engine.CrowdView.Member;

namespace SharkTide.Content.world;

/// <summary>
/// Plants the gardens of an area. The same numbers give the same garden every time. Things are grouped into patches, so that only
/// those before the camera are looked at.
/// </summary>
internal sealed partial class Planting(Land land, int hands)
{
    private const float PatchWidth = 24;

    /// <summary>Behind this the haze hides everything small.</summary>
    private const float Farthest = 34;

    /// <summary>Behind this the haze has them half already: a weak computer does without them, and with fewer plants.</summary>
    private const float SmallThingsEnd = 9;

    /// <summary>Caves are not as deep as the open floor.</summary>
    private const float ShareInCaves = 0.3f;

    private const float WallsEnd = 26, WidestWall = 11;

    /// <summary>So many of a kind cling to the cut rock together, and the next ones grow as far away as if there were more.</summary>
    private const int InTuft = 4, RoomOfTuft = 7;
    private static readonly Vector2 halfOfTuft = new(1.528f, 0.805f);

    /// <summary>How many metres apart lights grow in a cave, and how far before its wall their glow is.</summary>
    private const float WallLightsEvery = 7, RarerByDay = 1.5f, BeforeWall = 1.5f, BehindPlay = 0.15f;

    /// <summary>The ground is round where it is cut: of pipes, whose roots are long, one would see those before it. For a size of 1.</summary>
    private const float BehindRim = 0.45f;

    /// <summary>For a size of 1 what grows there begins so far in the wall.</summary>
    private const float FootInWall = 0.15f;

    /// <summary>The haze of a cave is bright already, and on open ground light falls on the plants before it as well.</summary>
    private const float LightInHall = 0.6f, LightOnGround = 0.7f;

    /// <summary>What people lost has hardly any light of its own, or barrels among shining plants would shine as well.</summary>
    private const float LightOfLost = 0.12f;

    private const float LowEnough = 1.3f, HalfOfShark = 0.5f;

    /// <summary>
    /// What shines far behind on a dark slope seems to hang in the water, and a boulder or a splinter of ice there shows its upright side and seems
    /// cut off: both need ground as level as this.
    /// </summary>
    private const float LevelGround = 0.8f, SteepHill = 0.3f;

    /// <summary>Where a hill falls more steeply than this, one would look at the foot of a whole reef.</summary>
    private const float SteepForHead = 0.6f;

    private static readonly Colour lampLight = Colour.Hex("FFE0B0") * 2.4f, shimmer = Colour.Hex("6080FF") * 2, shadeOfCave = new(0.5f, 0.5f, 0.68f),
        shadeOfLair = new(0.72f, 0.72f, 0.86f), hillInCave = new(0.9f, 0.9f, 1.05f);

    /// <summary>So near to its ends the hills of an area are cliffs that face the player: whatever stands there in the haze seems to hang.</summary>
    private const float EndCliff = 55;

    /// <summary>Plants with so much light of their own also light up the water around them.</summary>
    private const float Shining = 0.5f;

    public static readonly (string Name, Colour Light)[] Lights =
        [("teal", Colour.Hex("1E9C94")), ("pink", Colour.Hex("A02C78")), ("purple", Colour.Hex("6434B8")),
            ("yellow", Colour.Hex("94701C")), ("orange", Colour.Hex("A0501C"))];

    private readonly Dictionary<(int X, int Y, bool IsSpare, bool IsNightly, bool IsAfloat), List<Member>> patches = new();
    private readonly List<Vector3> perches = [];

    /// <summary>The room that landmarks and crags take through which nobody should swim.</summary>
    private readonly List<Bounds> large = [];

    private readonly Shore shore = Shore.Of(land);
    private readonly List<Skyline> skylines = DataFile.Records<Skyline>("world/skylines.json").FindAll(line => line.area == land.Map.name);
    private Random random = new(0);

    /// <summary>Whether what is planted now can be missed. It takes no part in chance, so the rest stands where it always did.</summary>
    private bool isSpare;

    private bool isNightly, isAfloat;

    /// <summary>What stands in a cave is darker, or it would outshine the sharks before it.</summary>
    private bool isInCave;

    [Scene("Master_low"), Scene("Master_medium"), Scene("Master_high")]
    private static void Build()
    {
        Dress("MainMap", null);
        Dress("Arctic", null);
        Dress("AlienWorld", null);
        Dress("CrabCave", null);
    }

    /// <summary>Puts the gardens, towers and landmarks of an area there, and what stirs between them.</summary>
    public static void Dress(string area, Thing? under) => Planted.Of(area).Put(Land.Of(area), new Thing("Gardens", under));

    /// <summary>Finds out all of that, without a scene.</summary>
    public static Planted Plan(string area, int hands)
    {
        var land = Land.Of(area);
        var work = new Planting(land, hands);
        var gardens = DataFile.Records<Garden>("world/gardens.json").FindAll(garden => garden.area == area);
        gardens.ForEach(work.Plant);
        work.PlaceLandmarks(drifting: false);
        foreach (var line in work.skylines) work.Raise(line);
        work.PlaceLandmarks(drifting: true);
        gardens.ForEach(work.PlantSteeps);
        foreach (var vista in DataFile.Records<Vista>("world/vistas.json")) if (vista.area == area) work.Overlook(vista);
        work.FillHalls();
        work.ThickenTips();
        work.ClearInTowers();
        work.ClearInWalls();
        work.ClearFaces();
        work.ClearLedges();
        // Somebody may have been faster, and this takes longest.
        if (Planted.IsReady(area)) return Planted.Of(area);
        work.HideFeet();
        work.FreeJellyfish();
        work.ClearPlaces();
        work.ClearCutCaps();
        work.ClearPiercedCaps();
        work.ClearLights();
        work.DeepenLights();
        work.FindGround();
        work.ClearPerches();
        return new Planted
        {
            Patches = work.Gather(),
            Vents = work.fumes.ConvertAll(static vent => vent.Smoke),
            Stirs = Stirring.Plan(land, work.large, work.StoneOrCaps(), work.banks.ConvertAll(static it => it.At)),
            Perches = [.. work.perches],
            Stones = [.. work.stones],
            Afloat = [.. work.moored, .. work.loose],
        };
    }

    /// <summary>Leaves out single things that no rule finds, but that look broken from the play.</summary>
    private void ClearPlaces()
    {
        foreach (var bare in DataFile.Records<BarePlace>("world/bare.json"))
        {
            if (bare.area != land.Map.name) continue;
            foreach (var patch in patches.Values) patch.RemoveAll(thing => bare.Covers(thing.Mesh.Name, thing.Pose.Translation));
        }
    }

    private List<Planted.Patch> Gather()
    {
        var gathered = new List<Planted.Patch>();
        foreach (var (place, patch) in patches)
        {
            for (var i = patch.Count - 1; i >= 0; i--) if (shades.TryGetValue((patch[i].Mesh, patch[i].Pose), out var shade)) patch.Add(shade);
            if (patch.Count > 0) gathered.Add(new Planted.Patch([.. patch], place.IsSpare, place.IsNightly, place.IsAfloat));
        }
        return gathered;
    }

    // ---- where

    /// <summary>The edges of the land on which this garden lies, at a place.</summary>
    private IEnumerable<Vector2> SoilAt(Garden garden, float x)
    {
        switch (garden.on)
        {
            case Garden.Soil.island:
                var top = new Vector2(x, land.GroundBelow(new Vector2(x, land.Map.top - 1)));
                if (land.IsIsland(top)) yield return top;
                break;
            case Garden.Soil.floor:
                yield return land.FloorEdge(x);
                break;
            default:
                foreach (var middle in CavesAt(x)) yield return new Vector2(x, land.GroundBelow(middle));
                break;
        }
    }

    /// <summary>The middles of all caves at a place.</summary>
    private IEnumerable<Vector2> CavesAt(float x)
    {
        foreach (var cave in land.Map.caves)
        {
            for (var i = 1; i < cave.line.Length; i++)
            {
                var (a, b) = (cave.line[i - 1], cave.line[i]);
                if (x < MathF.Min(a.X, b.X) || x >= MathF.Max(a.X, b.X)) continue;
                yield return new Vector2(x, float.Lerp(a.Y, b.Y, (x - a.X) / (b.X - a.X)));
            }
        }
    }

    /// <summary>The sea floor so far behind the play, up to the hills in the haze.</summary>
    private Vector3 FloorAt(float x, float z) =>
        z > Shore.Depths[^1] ? new FarGround(land, x).Point(z) : shore.Behind(land.FloorEdge(x), z);

    /// <summary>The same as it is seen. Towers take the smooth shape: on the number of their drums hangs all chance after them.</summary>
    private Vector3 GroundAt(float x, float z) => z > Shore.Depths[^1] ? FarGround.Seen(land, x, z) : FloorAt(x, z);

    // ---- what

    public void Plant(Garden garden)
    {
        random = new Random(Sowing.SeedOf(garden.name));
        for (var x = garden.from; x < garden.to; x += garden.beds * Between(0.6f, 1.4f)) PlantBed(garden, x);
        for (var x = garden.from; x < garden.to; x += garden.every * Between(0.3f, 1.7f))
        {
            foreach (var soil in SoilAt(garden, x))
            {
                var (prop, back) = (Pick(garden.between), Depth(0.2f, Farthest, 1.5f));
                isSpare = back > SmallThingsEnd;
                Put(garden, soil, prop, back, Between(0.5f, 1.1f));
            }
        }
        isSpare = false;
        // Large ones far behind fill the slopes that one sees between the others.
        for (var x = garden.from; x < garden.to; x += garden.beds * Between(0.35f, 0.9f) / garden.groves)
        {
            var mixture = garden.mixtures[random.Next(garden.mixtures.Count)];
            var (back, count) = (Between(11, Farthest), random.Next(2, 5));
            if (garden.glow >= Shining) foreach (var soil in SoilAt(garden, x)) AddHalo(garden, soil, back, mixture[0]);
            for (var i = 0; i < count; i++)
            {
                isSpare = i % 2 == 1;
                foreach (var soil in SoilAt(garden, x + Between(-2.5f, 2.5f)))
                    Put(garden, soil, mixture[random.Next(Math.Min(3, mixture.Length))], back + Between(-2, 2), Between(1.3f, 2.6f));
            }
            isSpare = false;
        }
        PlantHills(garden);
        CrownHills(garden);
        if (garden.serpent.Length > 0) LaySerpent(garden.serpent[0], garden.serpent[1]);
        if (garden.dens > 0) Dig(garden);
        if (garden.buried.Length > 0) Embed(garden);
        if (garden.face.Length == 0) return;
        foreach (var soil in Along(garden, garden.clings * RoomOfTuft, 0.7f, 1.5f))
            ClingTogether(garden, soil - land.AwayAt(soil) * (garden.size + Between(0.6f, 3)), Pick(garden.face));
        if (garden.on == Garden.Soil.floor) PlantWalls(garden);
        if (garden.on == Garden.Soil.floor) HangBelow(garden);
        if (garden.on == Garden.Soil.cave) LightWalls(garden);
        if (land.Map.isClosed) LightBackWall(garden);
    }

    /// <summary>Bunches that shine on the walls behind a cave, however steep it is: where nothing else grows there would be only dark stone.</summary>
    private void LightWalls(Garden garden)
    {
        var every = WallLightsEvery * (garden.glow < Shining ? RarerByDay : 1);
        foreach (var cave in land.Map.caves)
            for (var i = 1; i < cave.line.Length; i++)
            {
                var (from, way) = (cave.line[i - 1], cave.line[i] - cave.line[i - 1]);
                if (from.X < garden.from || from.X > garden.to) continue;
                var aside = new Vector2(-way.Y, way.X) / way.Length();
                for (var along = Between(2, every); along < way.Length(); along += every * Between(0.7f, 1.3f))
                {
                    aside = -aside;
                    var at = from + way * (along / way.Length()) + aside * cave.radius;
                    for (var step = 0; step < 30 && land.OpenAt(at) > 0; step++) at += aside * 0.25f;
                    if (land.OpenAt(at) > 0) continue;
                    var (prop, back) = (Pick(garden.face), Between(3.5f, 6.5f));
                    if (prop.Begins("mushroom")) prop = InsteadOfCap(prop);
                    for (var k = random.Next(2, 4) - (garden.glow < Shining ? 1 : 0); k > 0; k--)
                    {
                        var place = shore.Behind(at + Between(-1.8f, 1.8f) * way.Unit(), back + Between(-1.2f, 1.2f));
                        var large = Between(1.4f, 2.6f);
                        var pose = Facing(place + new Vector3(0, 0, FootInWall * large), large);
                        Add(prop, garden.glow, pose);
                    }
                    // Where daylight comes they wake by night.
                    var (light, size) = (shore.Behind(at, back), Between(9, 12));
                    if (garden.glow < Shining) AddNightHalo(light, size, prop);
                    else AddHalo(light, size, prop, LightInHall);
                }
            }
    }

    /// <summary>On a wall, or growing towards the player, the cap of a mushroom would hide its stem and hang in the water.</summary>
    private static string InsteadOfCap(string prop) => "crystals" + prop[prop.IndexOf('-')..];

    /// <summary>The same on the wall that closes a whole area, in two rows by turns.</summary>
    private void LightBackWall(Garden garden)
    {
        var isHigh = false;
        for (var x = garden.from; x < garden.to; x += WallLightsEvery * Between(0.8f, 1.2f))
        {
            var (y, prop) = (land.FloorEdge(x).Y + (isHigh ? Between(26, 34) : Between(13, 21)), Pick(garden.mixtures[random.Next(garden.mixtures.Count)]));
            isHigh = !isHigh;
            // Lanterns would stand out like spokes.
            if (prop.Begins("mushroom") || prop.Begins("lanterns")) prop = InsteadOfCap(prop);
            for (var k = 0; k < 3; k++)
            {
                var (at, size) = (LandScenes.OnBackWall(land.Map, x + Between(-3, 3), y + Between(-2.5f, 2.5f)), Between(2.4f, 4));
                var pose = prop.Begins("fan-") ? Spread(at, size) : Facing(at, size);
                if (LandScenes.LostOnBackWall(at) < 0.5f) Add(prop, garden.glow, pose);
            }
            var wide = Between(14, 18);
            if (LandScenes.LostOnBackWall(LandScenes.OnBackWall(land.Map, x, y)) < 0.5f) AddHalo(new Vector3(x, y, BeforeBackWall(x, y, wide / 3)), wide, prop);
        }
    }

    /// <summary>How far back a light may be so that nothing of the rough wall around it comes forward and cuts it.</summary>
    private float BeforeBackWall(float x, float y, float around)
    {
        var nearest = LandScenes.OnBackWall(land.Map, x, y).Z - BeforeWall;
        for (var i = 0; i < 16; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            var away = i < 8 ? around : around / 2;
            nearest = MathF.Min(nearest, LandScenes.OnBackWall(land.Map, x + cos * away, y + sin * away).Z);
        }
        return nearest - BeforeWall;
    }

    /// <summary>Groups on the cut rock of islands, which would fill the screen with stones alone.</summary>
    private void PlantWalls(Garden garden)
    {
        for (var x = garden.from; x < garden.to; x += garden.clings * Between(2.5f, 4.5f))
            for (var y = -2f; y > -WallsEnd; y -= garden.clings * Between(2.5f, 5))
            {
                var middle = new Vector2(x + Between(-1, 1), y);
                if (land.IsIsland(middle) && land.OpenAt(middle) >= -WidestWall) ClingTogether(garden, middle, Pick(garden.face));
            }
    }

    /// <summary>Groves and boulders on the hills in the haze. They are as large as one sees from there.</summary>
    private void PlantHills(Garden garden)
    {
        if (garden.on != Garden.Soil.floor || land.Map.ceiling.Length > 0) return;
        for (var x = garden.from; x < garden.to; x += garden.beds * Between(0.8f, 2.4f) / garden.groves)
        {
            var back = Between(43, 84);
            var mixture = garden.mixtures[random.Next(garden.mixtures.Count)];
            var isWeed = garden.tall.Length > 0 && random.NextSingle() < 0.18f;
            var count = random.Next(3, 7);
            for (var i = 0; i < count; i++)
            {
                // Between things that shine a boulder would be a dark hole.
                var boulder = land.Map.isSnowy ? "crystals-ice" : garden.glow < Shining ? garden.boulder : mixture[0];
                var prop = isWeed ? Pick(garden.hills.Length > 0 ? garden.hills : garden.tall) : random.NextSingle() < 0.12f ? boulder
                    : mixture[random.Next(Math.Min(3, mixture.Length))];
                var at = FarGround.Seen(land, x + Between(-7, 7), back + Between(-4, 4));
                if (IsHead(prop) && FallOfHill(at, 1) > SteepForHead) prop = mixture[0];
                var size = Between(2.2f, 4.5f) * (1 + (back - 43) * 0.012f);
                if (IsHead(prop)) size *= 0.55f;
                isSpare = i % 3 != 0;
                var pose = Standing(at, size);
                if (Array.Exists(land.Map.edges, edge => MathF.Abs(edge - at.X) < EndCliff)) continue;
                var isPlant = !Props.IsStone(prop) && !Props.IsIce(prop);
                if (garden.glow < Shining && isPlant || FallOfHill(at, 1) < SteepHill) Root(prop, garden.glow, pose, size, at.XY());
            }
            isSpare = false;
        }
    }

    private Matrix4x4 Standing(Vector3 at, float size) =>
        Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(Between(0, MathF.Tau))
        * Matrix4x4.CreateRotationZ(Between(-0.12f, 0.12f)) * Matrix4x4.CreateTranslation(at - new Vector3(0, 0.05f * size, 0));

    private void PlantBed(Garden garden, float x)
    {
        var mixture = garden.mixtures[random.Next(garden.mixtures.Count)];
        var count = random.Next(garden.plants[0], garden.plants[1] + 1);
        var middle = Depth(0.3f, 18, 1.8f);
        for (var i = 0; i < count; i++)
        {
            // Dense in the middle, loose towards the edge; the largest ones stand behind.
            var aside = (Between(-1, 1) + Between(-1, 1)) * 1.7f;
            var back = Math.Clamp(middle + Between(-1.4f, 2.6f), 0.12f, Farthest);
            var kind = mixture[Math.Min((int)(random.NextSingle() * random.NextSingle() * 1.6f * mixture.Length), mixture.Length - 1)];
            isSpare = i % (back > SmallThingsEnd ? 2 : 3) == 1;
            foreach (var soil in SoilAt(garden, x + aside)) Put(garden, soil, kind, back, Between(0.55f, 1.25f) * (1 + back * 0.035f));
        }
        isSpare = false;
        if (garden.glow >= Shining) foreach (var soil in SoilAt(garden, x)) AddHalo(garden, soil, middle, mixture[0]);
        if (garden.tall.Length == 0 || random.NextSingle() < 0.55f) return;
        var weed = Pick(garden.tall);
        var weeds = random.Next(2, 5);
        for (var i = 0; i < weeds; i++)
        {
            foreach (var soil in SoilAt(garden, x + Between(-2.2f, 2.2f))) Put(garden, soil, weed, middle + Between(0.8f, 3.5f), Between(0.8f, 1.5f));
        }
    }

    private bool Grows(Garden garden, Vector2 soil) =>
        -soil.Y >= garden.depth[0] && -soil.Y <= garden.depth[1] && land.AwayAt(soil).Y >= 0.45f;

    private bool MayShine(Garden garden, Vector2 soil, float z) =>
        garden.glow < Shining || z <= SmallThingsEnd || land.AwayAt(soil).Y >= LevelGround;

    private void Put(Garden garden, Vector2 soil, string prop, float back, float size)
    {
        if (!Grows(garden, soil)) return;
        if (garden.on == Garden.Soil.cave) back *= ShareInCaves;
        if (garden.on == Garden.Soil.cave && prop.Begins("mushroom") && land.AwayAt(soil).Y < LevelGround) prop = InsteadOfCap(prop);
        size *= garden.size;
        var at = shore.Behind(soil, MathF.Max(back, NearestFor(prop, size)));
        var pose = Standing(at, size);
        if (!MayShine(garden, soil, at.Z)) return;
        // Only what is highest of it would come out of the wall that closes the area.
        if (land.Map.isClosed && at.Z > LandScenes.OnBackWall(land.Map, at.X, at.Y + size).Z - size) return;
        Root(prop, garden.glow, pose, size, soil);
    }

    /// <summary>
    /// What is as high as a shark must not reach into the plane of play, or it would hide who swims there. No stone hangs over the edge, and no foot.
    /// </summary>
    private float NearestFor(string prop, float size)
    {
        var mesh = Bodies.PropMesh(prop);
        var isLow = mesh.High.Y * size < LowEnough;
        if (isLow && !Props.IsStone(prop) && !IsCrystal(prop)) return (prop.Begins(Pipe) ? BehindRim : FootOf(prop).Reach) * size;
        return MathF.Max(MathF.Max(-mesh.Low.X, mesh.High.X), MathF.Max(-mesh.Low.Z, mesh.High.Z)) * size + (isLow ? 0 : HalfOfShark);
    }

    private static float NearestFor(string prop, float size, float turn)
    {
        var mesh = Bodies.PropMesh(prop);
        var (across, deep) = (MathF.Max(-mesh.Low.X, mesh.High.X), MathF.Max(-mesh.Low.Z, mesh.High.Z));
        var (sin, cos) = MathF.SinCos(turn * Maths.ToRadians);
        return (across * MathF.Abs(sin) + deep * MathF.Abs(cos)) * size + HalfOfShark;
    }

    private void AddHalo(Garden garden, Vector2 soil, float back, string plant)
    {
        if (garden.on == Garden.Soil.cave) back *= ShareInCaves;
        var at = shore.Behind(soil, back) + new Vector3(0, 0.8f, 0.4f);
        var size = Between(6, 10) * garden.size;
        // What grows on the sea floor also falls into the shafts below it, whose walls would cut the light.
        if (garden.on != Garden.Soil.cave && (land.Buried(soil) > MouthOfCave || IsBehindBank(soil, at))) return;
        // Without the plants that were left out there it would be a stain on bare rock.
        if (!Grows(garden, soil) || !MayShine(garden, soil, at.Z)) return;
        AddHalo(at, size, plant, garden.on == Garden.Soil.cave ? LightInHall : LightOnGround);
    }

    /// <summary>Whether the ground rises before a light, so that one would only see a piece of its glow with a hard edge.</summary>
    private bool IsBehindBank(Vector2 soil, Vector3 light)
    {
        for (var z = 1f; z < light.Z; z += 2) if (shore.Behind(soil, z).Y > light.Y) return true;
        return false;
    }

    /// <summary>The light has the colour with which a name ends.</summary>
    private void AddHalo(Vector3 at, float size, string name, float strength = 1)
    {
        if (!HasLight(name)) return;
        var light = LightOf(name);
        Add(Bodies.Halo, isNightly ? NightLights.Look(light) : Bodies.GlowLook(light * strength), Posed(at, size, 0));
    }

    /// <summary>This one wakes when it grows dark.</summary>
    private void AddNightHalo(Vector3 at, float size, string name)
    {
        isNightly = true;
        AddHalo(at, size, name);
        isNightly = false;
    }

    private static bool HasLight(string name) => Array.Exists(Lights, light => name.Ends(light.Name));

    public static Colour LightOf(string name) => Array.Find(Lights, light => name.Ends(light.Name)).Light;

    /// <summary>Side by side where little light comes: each by itself they would be dots on the stone.</summary>
    private void ClingTogether(Garden garden, Vector2 middle, string prop)
    {
        var (size, tilt, large) = (garden.size * Between(0.75f, 1), Between(-0.3f, 0.3f), random.Next(1, InTuft - 1));
        var half = halfOfTuft * size;
        if (!IsInStone(middle, half, tilt) || !Claim(middle, half, tilt)) return;
        var ground = Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(tilt) * Matrix4x4.CreateTranslation(middle.XY0());
        // The trunks of fans would end on the smooth face of the stone: something else grows there, but on ice nothing does.
        var isFan = prop.Begins("fan-");
        if (isFan) prop = land.Map.isSnowy ? "" : Array.Find(garden.face, static other => !other.Begins("fan-")) ?? "";
        if (prop != "" && DarkInStone(middle, half * 1.3f, tilt) is var dark) Add(dark.Mesh, dark.Material, dark.Pose);
        for (var i = 0; i < InTuft; i++)
        {
            isSpare = i != large && i % 2 == 1;
            var own = Between(0.4f, 0.7f) * garden.size * (i == large ? 1.6f : 1);
            var foot = new Vector2(0.6f * (i - (InTuft - 1) / 2f), isFan ? 0.1f * (i % 2) - 0.2f : Between(-0.3f, 0.05f));
            var pose = Facing(Vector3.Transform(new Vector3(foot, -0.04f), ground), own);
            if (prop != "") Add(prop, garden.glow, pose);
        }
        isSpare = false;
    }

    /// <summary>Flat things that grow up along a wall: turned any other way they would be seen from their edge, as loose strands.</summary>
    private Matrix4x4 Spread(Vector3 at, float size) => Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(Between(-0.45f, 0.45f))
        * Matrix4x4.CreateRotationX(-0.35f) * Matrix4x4.CreateTranslation(at);

    /// <summary>Grows out of a wall towards the player.</summary>
    private Matrix4x4 Facing(Vector3 at, float size) => Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(Between(0, MathF.Tau))
        * Matrix4x4.CreateRotationX(-1.15f) * Matrix4x4.CreateTranslation(at);

    /// <summary>Stone is as bright as the ground of its area, and where it floats its weed rises with the surface. A statue keeps its colours.</summary>
    private Material LookOf(string prop, float glow)
    {
        if (lying.Contains(prop)) glow = MathF.Min(glow, LightOfLost);
        if (Props.MatterOf(prop) != Props.Matter.stone) return Bodies.PropLook(prop, glow);
        // Lamps and all that shines around them light what was built; boulders stay dark.
        if (glow > 0 && !isAfloat && land.Map.light == 1 && !prop.Begins("rock"))
        {
            return Bodies.Once(FormattableString.Invariant($"lit stone {glow}"),
                () => Bodies.Stone.OwnCopy().Set("_Left", lampLight * glow).Set("_Right", shimmer * glow));
        }
        var usual = Bodies.PropLook(prop, glow);
        if (!isAfloat && land.Map.light == 1) return usual;
        var tone = land.Map.OnStone(Colour.White);
        return Bodies.Once(FormattableString.Invariant($"stone {glow} {isAfloat} {tone}"),
            () => usual.OwnCopy().Set("_Afloat", isAfloat ? 1 : 0).Set("_Color", tone));
    }

    private Material LookInCave(string prop, float glow) => prop.Begins("dripstone") ? Dripstone
        : Bodies.Once(FormattableString.Invariant($"{prop} {glow} in a cave of {land.Map.name}"),
            () => LookOf(prop, glow).OwnCopy().Set("_Color", land.Map.isClosed ? shadeOfLair : prop == "knoll" ? hillInCave : shadeOfCave));

    /// <summary>It is of the rock from which it has grown, and has the light of that.</summary>
    private Material Dripstone => Bodies.Once("dripstone of " + land.Map.name, () => Bodies.Stone.OwnCopy()
        .Set("_Color", land.Map.isClosed ? (land.Map.ToneAt(land.Map.from).Rock * 1.9f) with { A = 1 } : Colour.White)
        .Set("_Stones", new Vector4(2.4f, 2.4f, 0, 0)).Set("_Left", Colour.Hex("40C8D8") * 0.2f).Set("_Right", Colour.Hex("6C68EC") * 0.22f));

    private void Add(string prop, float glow, in Matrix4x4 pose)
    {
        var shines = prop.Ends(Props.Lights) || prop.Begins("hanging-fruits");
        Add(Bodies.PropMesh(prop), isInCave && !shines ? LookInCave(prop, glow) : LookOf(prop, glow), pose);
        if (Props.HasLights(prop)) Add(prop + Props.Lights, glow, pose);
    }

    private void Add(Mesh mesh, Material look, in Matrix4x4 pose)
    {
        var key = ((int)MathF.Floor(pose.M41 / PatchWidth), (int)MathF.Floor(pose.M42 / PatchWidth / 2), isSpare, isNightly, isAfloat);
        if (!patches.TryGetValue(key, out var patch)) patches[key] = patch = [];
        patch.Add(new Member(mesh, look, pose));
    }

    // ---- chance

    private float Between(float low, float high) => low + (high - low) * random.NextSingle();

    /// <summary>The one value, or one between two.</summary>
    private float Among(float[] range) => Between(range[0], range[^1]);

    /// <summary>More often near than far.</summary>
    private float Depth(float near, float far, float power) => near + (far - near) * MathF.Pow(random.NextSingle(), power);

    private string Pick(string[] names) => names[random.Next(names.Length)];
}
