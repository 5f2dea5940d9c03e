using System.Linq;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using SharkTide.Content.bodies.props.stone;
using SharkTide.Content.spawning;
using SharkTide.Content.world.ways;

namespace SharkTide.Content.world;

/// <summary>Towers that rise from the floor behind the play, so that there is something to see at every depth.</summary>
internal sealed partial class Planting
{
    private const float DrumHeight = 2, LongestBridge = 46, BridgesEvery = 30, LedgeLight = 11, LightsEvery = 13, LightInIce = 5;

    /// <summary>Stones are rough: so many times their radius before their middle there is only water.</summary>
    private const float BeforeStone = 1.5f;

    /// <summary>Ribs of a tower with a radius of 1 reach so far forward.</summary>
    private const float BeforeRibs = 2.1f;

    /// <summary>Islands reach so far back; what is nearer must stay below them.</summary>
    private const float BehindIslands = 34, BelowIslands = 27;

    /// <summary>Towers of a row pass behind the sights that have a shelf of their own, and bridges do not cross them.</summary>
    private const float SightHeight = 14, RoomBesideSight = 3, BehindSights = 37, ShelfDepth = 0.55f;

    /// <summary>Nearer to the axis of a tower with a radius of 1 its stones begin, in which none of these may stand.</summary>
    private const float InTower = 1.1f;

    /// <summary>So near to a wall the foot of what grows there may reach into it. Ice lies strewn beside its own.</summary>
    private const float BesideWall = 1, BesideIce = 3;
    private static readonly string[] swallowed = ["giant-kelp", "column", "grove-", Smoker];

    private const int ShelfPlants = 6;

    /// <summary>On a step of a shelf with a radius of 1.</summary>
    private const float PlantsOnStep = 0.6f;

    /// <summary>So far below the top of a shelf with a radius of 1 the light of what hangs there begins.</summary>
    private const float HungFrom = -0.34f;

    /// <summary>This plant stands, and with the other word before its name it hangs.</summary>
    private const string Lanterns = "lanterns", Hanging = "hanging-";

    /// <summary>Between these the lower side of a shelf with a radius of 1 is sought in such steps, and rises less than this in a metre.</summary>
    private const int BehindLip = 2;
    private const float WidestLip = 1.3f, NarrowestLip = 0.6f, LipInset = 0.035f, LevelLip = 0.7f;

    /// <summary>Where no other light is near, something so much larger grows on a ledge, and shines. If each ledge had a light, none would be seen.</summary>
    private const float Beacon = 1.7f;
    private static readonly Vector2 beaconsApart = new(17, 10);

    /// <summary>How wide the light of a sight is, for a shelf with a radius of 1.</summary>
    private const float LightOfSight = 2.4f, MostLight = 28;

    /// <summary>Pale things, such as an aeroplane, must not outshine the player's shark in it.</summary>
    private const float LightOnSight = 0.55f;

    /// <summary>Light wanders about in ice. Lit from outside alone, a tower of it would be one of grey stone.</summary>
    private const float LightWithinIce = 0.3f;

    private const float MostStretched = 1.6f, RoomAboveMountain = 6;

    /// <summary>No tower makes way for a mountain so far that it would stand right behind the play.</summary>
    private const float NearestTower = 16, FarthestTower = 56;

    /// <summary>Behind the mouth of a cave the ground falls towards the play. On that bank a tower would seem to hang above the gorge.</summary>
    private const float BehindMouths = 46;

    /// <summary>Nothing as high as a tower stands before so much of a mountain with a radius of 1.</summary>
    private const float InTheWay = 0.85f;

    /// <summary>On its ridges a mountain is that much wider.</summary>
    private const float InsideRidge = 0.92f;

    /// <summary>So far below its top a ledge is held.</summary>
    private const float HeldBelow = 0.3f;

    /// <summary>The ribs of a crag stand out so much further than its usual radius, and its ledges with them.</summary>
    private const float MostBeside = 1.6f;

    /// <summary>So high above the ground they begin: what grows on a lower one would seem to hover above that.</summary>
    private const float LowestLedge = 4;

    /// <summary>Nothing else has room beside the plants of a smaller ledge, and no foot is wider than this, for a radius of 1.</summary>
    private const float RoomyLedge = 3, WidestOnLedge = 0.55f;

    /// <summary>What grows in crowds on the steps of stone has this much light of its own, so that its colours are seen in deep water.</summary>
    private const float LightOfCrowd = 0.5f;

    /// <summary>What doesn't shine must be so much larger to be seen from the play.</summary>
    private const float Lush = 1.5f;

    /// <summary>How much of the stone is encrusted: more than a third would look like camouflage.</summary>
    private const float Coated = 0.16f;

    /// <summary>There must be stone a little further out than the middle of a plant.</summary>
    private const float FootOnStep = 1.15f;
    private static readonly Vector3 beforePlant = new(0, 0, 0.3f);

    /// <summary>So deep plants may stand in a ledge with a radius of 1.</summary>
    private const float DeepInLedge = 0.12f;
    private const int PlantsOnSlab = 6;

    /// <summary>And so much of the stone of a step they may go through.</summary>
    private const float ShareInStep = 0.7f;

    /// <summary>So many blocks lie round the side of a tower that the player sees, and as a share of its radius, this large.</summary>
    private const int Blocks = 7;
    private const float SmallestBlock = 0.2f, LargestBlock = 0.42f, SplinterLeans = 0.4f;

    /// <summary>Some of them lean on it, with up to this share of their own size inside.</summary>
    private const float BlockInTower = 0.3f;

    /// <summary>Those of a crag are higher than wide.</summary>
    private static readonly Vector4 highStones = new(1.15f, 0.6f, 0, 0);

    /// <summary>So much stone there is above a hook.</summary>
    private const float HookInStone = 0.2f;

    /// <summary>A shelf with a radius of 1 has beds down to here. What grew on the tower there would grow into them.</summary>
    private const float LowestBed = 1.35f, PlantBelowShelf = 2;

    /// <summary>Stems of a plant of size 1 come out of the ground no further from its middle.</summary>
    private const float WidestStem = 0.4f;

    /// <summary>Further below the middle of its top a ledge with a radius of 1 bears nothing.</summary>
    private const float RimOfLedge = 0.15f;

    /// <summary>Where something can hang beside the lanterns of a shelf, from its front round; and from the middle of a bridge with a radius of 1.</summary>
    private static readonly float[] perchesOfShelf = [-1.4f, -1.1f, 1.1f, 1.4f];
    private static readonly float[] belowBridge = [-0.6f, -0.3f, 0, 0.3f, 0.6f];

    /// <summary>Little light comes to the ground so far around a tower, for a radius of 1.</summary>
    private const float ShadeOfTower = 2.2f, ShadeOfWeed = 2;

    /// <summary>On a steeper slope the bumps of the ground would cut off so wide a flat shade in a straight line.</summary>
    private const float LevelForShade = 0.86f;

    /// <summary>So high they hide the trunk that stands in them, for a slim one with a radius of 1.</summary>
    private const float HeightOfRoots = 1.2f;

    private readonly List<Matrix4x4> mountains = [];

    /// <summary>Smoke, from what it rises, and where that has its light.</summary>
    private readonly List<(Matrix4x4 Source, Planted.Vent Smoke, Vector3 Light)> fumes = [];

    private readonly List<Vector2> beacons = [];

    /// <summary>Of these the tower is made that is being raised now, with its ledges.</summary>
    private readonly List<(Mesh Mesh, Matrix4x4 Pose)> pieces = [];

    /// <summary>Where they end, and how wide they are at their feet.</summary>
    private readonly List<(Vector3 Top, float Wide)> towers = [];

    private readonly List<Landmark> sights =
        DataFile.Records<Landmark>("world/landmarks.json").FindAll(mark => mark.stands != "" && mark.area == land.Map.name);

    private void Raise(Skyline line)
    {
        random = new Random(Sowing.SeedOf(line.name));
        Vector3? before = null;
        for (var next = line.from; next <= line.to; next += line.every * Between(0.75f, 1.25f))
        {
            var x = BesideMountains(next);
            var top = new Vector3(x, -Among(line.top), Among(line.z));
            while (IsInMountain(top)) top.Z -= 1;
            if (top.Z < NearestTower) continue;
            if (top.Z < BehindIslands && land.IsIsland(new Vector2(x, -8))) top.Y = MathF.Min(top.Y, -BelowIslands);
            var foot = MathF.Min(FloorAt(x, top.Z).Y, land.FloorEdge(x).Y);
            if (top.Y < FloorAt(x, top.Z).Y + 4) continue;
            if (sights.Exists(sight => MathF.Abs(sight.x[0] - x) < sight.rock + RoomBesideSight)) top.Z = MathF.Max(top.Z, BehindSights);
            if (FarGround.IsMouth(land, x)) top.Z = MathF.Max(top.Z, BehindMouths);
            var size = Among(line.size);
            if (mountains.Exists(mountain => Covers(mountain, top, RoomAboveMountain))) continue;
            // It passes behind what lies on the floor, such as a wreck, unless that lies far behind itself.
            foreach (var room in standing)
                if (room.Overlaps(new Bounds(new Vector3(top.X - size, room.Low.Y, top.Z - size), new Vector3(top.X + size, room.High.Y, top.Z + size))))
                    top.Z = room.High.Z + 1.5f * BeforeRibs * size;
            if (top.Z > FarthestTower) continue;
            // The chain of a buoy goes on in the ground, as much as the buoy rises for an eye below the water.
            isAfloat = line.drums[0] == "chain";
            if (isAfloat)
            {
                foot -= top.Z;
                loose.Add(Bounds.Around(top, new Vector3(size)));
            }
            if (line.crowns.Length > 0) Crown(line, top, size);
            Pile(line, top, foot, size);
            if (line.clump.Length > 0) Surround(line, top, size);
            isAfloat = false;
            if (line.ledge == "") Illuminate(line, top, foot, size);
            if (before is { } other) Bridge(line, other, top, foot);
            before = top;
        }
    }

    /// <summary>Takes away what would come out of a tower that was raised where it stands.</summary>
    private void ClearInTowers()
    {
        foreach (var patch in patches.Values)
            patch.RemoveAll(thing => Array.Exists(swallowed, thing.Mesh.Name.Begins)
                && towers.Exists(tower => thing.Pose.M42 < tower.Top.Y
                    && Vector3.Distance(tower.Top, thing.Pose.Translation with { Y = tower.Top.Y }) < InTower * tower.Wide));
    }

    /// <summary>The same between the stones of a wall that can be broken.</summary>
    private void ClearInWalls()
    {
        var walls = WallRecord.All.FindAll(wall => wall.area.ToString() == land.Map.name);
        foreach (var patch in patches.Values)
            patch.RemoveAll(thing => thing.Pose.M43 < WallRecord.Depth
                && walls.Exists(wall => wall.Covers(thing.Pose.Translation.XY(), wall.ice ? BesideIce : BesideWall)));
    }

    /// <summary>Lower ones round the first, as weed grows from one patch of stones: evenly spread they would be a fence.</summary>
    private void Surround(Skyline line, Vector3 top, float size)
    {
        for (var i = random.Next(line.clump[0], line.clump[^1] + 1); i > 0; i--)
        {
            var (away, share) = (Between(0.9f, 2) * size, Between(0.3f, 0.85f));
            var (x, z) = (top.X + (i % 2 == 0 ? away : -away) * (1 + i / 3), top.Z + Between(-2, 3) * size);
            if (FarGround.IsMouth(land, x)) z = MathF.Max(z, BehindMouths);
            var (foot, slim) = (FloorAt(x, z).Y, size * Between(0.7f, 1));
            var end = new Vector3(x, float.Lerp(foot, top.Y, share), z);
            if (line.crowns.Length > 0) Crown(line, end, slim);
            Pile(line, end, foot, slim);
        }
    }

    /// <summary>A tower of one row that carries a landmark on a wide shelf, between what grows in that region.</summary>
    private void RaiseBelow(Landmark mark, Vector3 top)
    {
        var line = skylines.Find(line => line.name == mark.stands) ?? throw new ArgumentException($"No row of towers is called {mark.stands}");
        // It is squarer than a circle, and turned far its corners would come forward.
        var terrace = Posed(Vector3.Zero, mark.rock, 0.3f * Between(-0.3f, 0.3f)) * Matrix4x4.CreateScale(1, 1, ShelfDepth)
            * Matrix4x4.CreateTranslation(top);
        // Several sights share one tower, which passes behind all of them: each with its own would be a fence.
        var (highest, slim, tower) = TowerAt(mark.x[0]);
        // The lowest bed of each ends in that tower. Straight below its shelf it would hang before it like a plug.
        terrace.M23 -= MathF.Max(0, tower - Vector3.Transform(Cliffs.TipOfTerrace, terrace).Z) / -Cliffs.TipOfTerrace.Y;
        AddToned(line, "terrace", terrace);
        for (var i = 0; i < Cliffs.Steps; i++)
            Overgrow(line, (Bodies.PropMesh("terrace"), terrace), Vector3.Transform(Cliffs.StepOfTerrace(i), terrace),
                new Vector2(0.2f, 0.06f) * mark.rock, Math.Max(5, (int)(PlantsOnStep * mark.rock)));
        ClotheShelf(line, terrace, mark.rock);
        foreach (var turn in perchesOfShelf)
            if (LowerSideOf(Bodies.PropMesh("terrace"), terrace, turn, HookInStone) is [var lip, ..]) perches.Add(lip + new Vector3(0, HookInStone / 2, 0));
        for (var i = 0; i < ShelfPlants; i++)
        {
            // In front of it, and more at the sides.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / ShelfPlants + Between(-0.15f, 0.15f));
            var at = top + new Vector3(cos, 0, sin * ShelfDepth) * mark.rock * Between(0.6f, 0.78f);
            var (plant, pose) = (Pick(line.grows), Standing(at, Between(1.2f, 1.5f + MathF.Abs(cos))));
            // The sight hides what would stand right behind it.
            if (sin < MathF.Abs(cos)) Add(plant, line.glow, pose);
        }
        HangLights(mark, line, terrace);
        LightUp(mark, line, top);
        if (mark.y[0] < highest.y[0]) return;
        top.Z = tower;
        Pile(line, top - new Vector3(0, mark.rock * 0.3f, 0), MathF.Min(FloorAt(top.X, top.Z).Y, land.FloorEdge(top.X).Y), slim);
    }

    /// <summary>The highest sight on a tower, how slim that is, and how far behind the play.</summary>
    private (Landmark Highest, float Slim, float Z) TowerAt(float x)
    {
        var shelves = sights.FindAll(sight => sight.x[0] == x);
        var highest = shelves.MaxBy(static sight => sight.y[0]) ?? throw new ArgumentException($"No sight has a tower at {x}");
        var slim = 1.6f + highest.rock * 0.14f;
        return (highest, slim, shelves.Count == 1 ? highest.z[0] : shelves.Max(static sight => sight.z[0] + ShelfDepth * sight.rock) + BeforeRibs * slim);
    }

    /// <summary>
    /// An islet is the top of the tower at its place, or it would hang in the water. The end of that floats with it: it comes out of the tower as far as the
    /// islet rises for an eye below the water.
    /// </summary>
    private void HoldIslet(ref Matrix4x4 islet)
    {
        var (highest, slim, z) = TowerAt(islet.M41);
        islet.M43 = z;
        var line = skylines.Find(line => line.name == highest.stands)!;
        var size = InsideTower * slim;
        for (var y = FootOfIslet * islet.M22; y > highest.y[0] - highest.rock - z; y -= size * DrumHeight)
            AddToned(line, Pick(line.drums), Posed(new Vector3(islet.M41, y - size * DrumHeight, z), size, 0.5f));
    }

    private const float InsideTower = 0.85f, FootOfIslet = -5;

    /// <summary>Who comes from below would see nothing but the dark side of a shelf: lanterns hang there.</summary>
    private void HangLights(Landmark mark, Skyline line, in Matrix4x4 shelf)
    {
        if (Array.Find(line.grows, static plant => plant.Begins(Lanterns)) is not { } lanterns) return;
        for (var i = -1; i <= 1; i++)
        {
            var (turn, size) = (0.55f * i, Between(2.2f, 2.9f) - 0.3f * MathF.Abs(i));
            if (LowerSideOf(Bodies.PropMesh("terrace"), shelf, turn, Bodies.PropMesh(Hanging + lanterns).High.Y * size) is not [_, ..] places) continue;
            // Right behind the edge, as one sees it from below, too.
            Add(Hanging + lanterns, line.glow, Posed(places[Math.Min(BehindLip, places.Count - 1)], size, -turn));
        }
        var light = shelf.Translation + new Vector3(0, HungFrom - 0.2f, -ShelfDepth) * mark.rock;
        AddHalo(light, 1.3f * mark.rock, lanterns, LightOnSight);
    }

    /// <summary>
    /// Places on the lower side of a shelf, so far round from its front, where that is level and has stone enough for a root so deep: from the lip to the
    /// next bed. Its lip is a face, on which things would begin in the middle, and what is higher than one bed would come out between two of them.
    /// </summary>
    private static List<Vector3> LowerSideOf(Mesh mesh, in Matrix4x4 shelf, float turn, float root)
    {
        var ((sin, cos), places) = (MathF.SinCos(turn), new List<Vector3>());
        float? before = null;
        for (var away = WidestLip; away > NarrowestLip; away -= LipInset)
        {
            var at = Vector3.Transform(new Vector3(sin, 0, -cos) * away, shelf);
            var (_, under, bed) = Through(mesh, shelf, at);
            var isLevel = MathF.Abs(under - before ?? float.MaxValue) < LevelLip * LipInset * shelf.M22;
            if (!isLevel && places.Count > 0) break;
            if (isLevel && bed > under + root) places.Add(at with { Y = under!.Value });
            before = under;
        }
        return places;
    }

    /// <summary>A sight has one light, larger than all others around it: by that the eye finds it in the dark.</summary>
    private void LightUp(Landmark mark, Skyline line, Vector3 top)
    {
        // Behind it, or inside, its own tower would cut the light in two.
        var (at, size) = (top + new Vector3(0, 0.4f, -ShelfDepth) * mark.rock - Vector3.UnitZ, MathF.Min(LightOfSight * mark.rock, MostLight));
        if (line.glow >= Shining) AddHalo(at, size, mark.halo != "" ? mark.halo : Array.Find(line.grows, HasLight) ?? "", LightOnSight);
        else if (line.nights.Length > 0) AddNightHalo(at, size, NightOf(line, top.X));
    }

    /// <summary>Takes away what a new mountain covers. Otherwise here and there a tip would stick out of its slope.</summary>
    private void Bury(Matrix4x4 mountain)
    {
        bool IsCovered(Matrix4x4 pose) => !mountains.Contains(pose) && Covers(mountain, pose.Translation, above: 0, InsideRidge);
        foreach (var patch in patches.Values) patch.RemoveAll(thing => IsCovered(thing.Pose));
        mountains.Add(mountain);
    }

    /// <summary>Moves a tower away from before a mountain, in which it would seem to be stuck.</summary>
    private float BesideMountains(float x)
    {
        foreach (var mountain in mountains)
        {
            var (from, room) = (x - mountain.M41, InTheWay * mountain.M22);
            if (MathF.Abs(from) < room) return mountain.M41 + (from < 0 ? -room : room);
        }
        return x;
    }

    /// <summary>Whether a tower would come out of the slope of a mountain, where one sees no foot of it.</summary>
    private bool IsInMountain(Vector3 top) => mountains.Exists(mountain => Covers(mountain, GroundAt(top.X, top.Z), above: 0));

    private bool IsAtMountain(Vector3 at) => mountains.Exists(mountain => Covers(mountain, at, RoomAboveMountain));

    /// <summary>Whether a place lies in a mountain, or no more than so much above its slope.</summary>
    private static bool Covers(Matrix4x4 mountain, Vector3 place, float above, float away = 1)
    {
        var (from, size) = (place - mountain.Translation, mountain.M22);
        return from.Y - above < size * FireMountains.HeightOfCone(away * new Vector2(from.X, from.Z).Length() / size);
    }

    /// <summary>How wide weed is so high above its foot.</summary>
    private static float Slender(float high, float size) => Maths.Between(-0.5f, 4, high / size) * 0.85f + 0.15f;

    private static bool IsCrag(Skyline line) => line.drums[0].Contains("crag");

    private void Pile(Skyline line, Vector3 top, float foot, float slim)
    {
        if (IsCrag(line)) { RaiseCrag(line, top, foot, slim); return; }
        var nextLedge = top.Y - line.ledges * Between(0.3f, 1);
        stones.Add(new Vector3(top.X, top.Z, slim * (1 + line.taper)));
        if (Props.IsStone(line.drums[0])) towers.Add((top, stones[^1].Z));
        var lowest = top.Y;
        for (var y = top.Y; y > foot - slim; lowest = y)
        {
            // They widen towards the foot, but never so far that they would close the view.
            var size = slim * (1 + line.taper * MathF.Min(1, (top.Y - y) / 60)) * (1 + line.crooked * Between(-0.7f, 0.7f));
            var aside = y == top.Y ? 0 : slim * line.crooked * Between(-1, 1);
            y -= size * DrumHeight;
            var turn = line.crooked > 0 ? Between(0, MathF.Tau) : 0.5f;
            // The ribs of a pillar of stone run on, and columns have their light side on the left.
            if (Props.IsStone(line.drums[0])) turn = 0.5f;
            else if (Props.IsTower(line.drums[0])) turn = 0.08f * (turn - 3);
            var (drum, pose) = (Pick(line.drums), Posed(new Vector3(top.X + aside, y, top.Z), size, turn));
            // Weed has no blades where it holds on to the ground, which would cut them off.
            if (Props.IsThin(drum)) pose = Matrix4x4.CreateScale(Slender(y + size - foot, size), 1, Slender(y + size - foot, size)) * pose;
            if (!IsInRoots(line, y + size * DrumHeight, top, slim)) AddToned(line, drum, pose);
            pieces.Add((Bodies.PropMesh(drum), pose));
            if (drum.Begins("stack") && size > RoomyLedge)
            {
                for (var i = 0; i < Cliffs.Slabs; i++)
                    Overgrow(line, (Bodies.PropMesh(drum), pose), Vector3.Transform(Cliffs.StepOfDrum(drum[^1] - '0', i), pose),
                        new Vector2(0.3f, 0.16f) * size, PlantsOnSlab);
            }
            for (; line.ledge != "" && nextLedge > y; nextLedge -= line.ledges * Between(0.6f, 1.4f))
            {
                AddLedge(line, new Vector3(top.X + aside, nextLedge, top.Z), size, (Bodies.PropMesh(drum), pose));
            }
        }
        var wide = slim * (1 + line.taper * MathF.Min(1, (top.Y - foot) / 60));
        if (line.foot != "") SpreadRoots(line.foot, GroundAt(top.X, top.Z), wide, top.X);
        // Where the ground falls away beside it, its root goes on.
        var end = line.foot != "" ? float.MaxValue : RootOf(line, top, slim * (1 + line.taper));
        for (var y = lowest; y > end;)
        {
            y -= slim * (1 + line.taper) * DrumHeight;
            var root = Posed(top with { Y = y }, slim * (1 + line.taper), 0.5f);
            AddToned(line, line.drums[0], root);
            pieces.Add((Bodies.PropMesh(line.drums[0]), root));
        }
        Strew(line, top, wide);
    }

    /// <summary>Whether the leaves at the upper end of a piece of trunk would come out of the roots below it.</summary>
    private bool IsInRoots(Skyline line, float end, Vector3 top, float slim) => line.foot != "" && end < GroundAt(top.X, top.Z).Y + HeightOfRoots * slim;

    /// <summary>They follow the ground out to their ends, of which some would otherwise hang above a hollow.</summary>
    private void SpreadRoots(string roots, Vector3 at, float size, float turn)
    {
        var pose = Posed(at, size, turn);
        Add(Drape(roots, pose, SeenGround), LookOf(roots, 0), pose);
    }

    /// <summary>
    /// What broke off lies round the foot. Straight columns that end in bare sand would seem to hang above it. It takes no part in chance.
    /// </summary>
    private void Strew(Skyline line, Vector3 top, float radius)
    {
        var foot = GroundAt(top.X, top.Z);
        var isDark = !isAfloat && !Props.IsIce(line.drums[0]);
        if (isDark && Props.IsThin(line.drums[0])) DarkenBelowWeed(foot, radius);
        else if (isDark) DarkenRound(foot, ShadeOfTower * MathF.Max(radius, ReachOfTower(top, -Vector3.UnitZ, radius)));
        var block = Props.IsTower(line.drums[0]) ? line.drums[0][..^1] + "-block" : line.rubble;
        if (block != "") Scatter(block, top, radius);
        pieces.Clear();
    }

    private void DarkenBelowWeed(Vector3 foot, float radius)
    {
        var normal = OutOfGround(foot, land.FloorEdge(foot.X));
        if (normal.Y > LevelForShade && ShadeAt(foot, normal, radius * ShadeOfWeed) is { } shade) Add(shade.Mesh, shade.Material, shade.Pose);
    }

    private void Scatter(string block, Vector3 middle, float radius)
    {
        for (var i = 0; i < Blocks; i++)
        {
            var (chance, other) = (Contour.Noise(i * 7 + (int)middle.X), Contour.Noise(i * 13 + (int)middle.X));
            var (sin, cos) = MathF.SinCos(2 * (i + 0.6f * chance - 0.5f * Blocks) / (0.5f * Blocks));
            var (size, away) = (radius * float.Lerp(SmallestBlock, LargestBlock, other), radius * (0.85f + 0.4f * chance));
            // Ribs and ledges reach further out than the rest, and would cover it.
            away = MathF.Max(away, ReachOfTower(middle, new Vector3(sin, 0, -cos), away) + (chance - BlockInTower) * size);
            var at = GroundAt(middle.X + sin * away, MathF.Max(size, middle.Z - cos * away));
            var pose = Posed(at, size, i * 2.4f);
            if (Props.IsRootedIce(block))
            {
                // Upright they would be a wall. They are flat below, and on a slope one would see that they end there.
                pose = Matrix4x4.CreateScale(float.Lerp(0.5f, 0.85f, chance)) * pose;
                Swing(ref pose, Vector3.UnitY, new Vector3(SplinterLeans * sin, 1, -SplinterLeans * cos).Unit());
                pose.M42 = LowestRound(at, FootOf(block).Reach * size);
            }
            if (Props.IsTower(block) && !HideRim(Bodies.PropMesh(block), ref pose)) continue;
            Add(block, 0, pose);
        }
    }

    /// <summary>How far the tower that is being raised reaches this way where it comes out of the ground; 0 if something else stands there.</summary>
    private float ReachOfTower(Vector3 middle, Vector3 way, float near)
    {
        var (foot, far) = (middle + way * near, 0f);
        var axis = middle with { Y = GroundAt(foot.X, MathF.Max(0, foot.Z)).Y };
        foreach (var (mesh, pose) in pieces)
            if (View.BoxOf(pose, mesh.Low, mesh.High) is var box && box.Low.Y < axis.Y && box.High.Y > axis.Y)
                far = MathF.Max(far, Reach(mesh, pose, axis, way));
        return far;
    }

    private float LowestRound(Vector3 at, float reach)
    {
        var lowest = at.Y;
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            lowest = MathF.Min(lowest, GroundAt(at.X + sin * reach, MathF.Max(0, at.Z + cos * reach)).Y);
        }
        return lowest;
    }

    /// <summary>The lowest ground round the foot of a tower, on the side that the player sees.</summary>
    private float RootOf(Skyline line, Vector3 top, float reach)
    {
        if (isAfloat || Props.IsThin(line.drums[0])) return float.MaxValue;
        var low = GroundAt(top.X, MathF.Max(0, top.Z - reach)).Y;
        for (var side = -reach; side <= reach; side += 2 * reach) low = MathF.Min(low, GroundAt(top.X + side, top.Z).Y);
        return low;
    }

    /// <summary>A crag is one piece, however high it is.</summary>
    private void RaiseCrag(Skyline line, Vector3 top, float foot, float slim)
    {
        var high = top.Y - foot + slim;
        // Over deep ground it is a larger mountain, not a needle.
        var wide = MathF.Max(slim * (1.2f + line.taper), high / Cliffs.HeightOfCrag / MostStretched);
        stones.Add(new Vector3(top.X, top.Z, wide));
        towers.Add((top, wide));
        large.Add(new Bounds(new Vector3(top.X - wide, foot, top.Z - wide), top + new Vector3(wide, 0, wide)));
        // Its ribs stand out furthest at the foot.
        var deep = MathF.Max(high, top.Y - RootOf(line, top, MostBeside * wide));
        var stretched = Matrix4x4.CreateScale(1, deep / wide / Cliffs.HeightOfCrag, 1);
        var (crag, pose) = (Pick(line.drums), stretched * Posed(top, wide, Between(-0.5f, 0.5f)));
        AddToned(line, crag, pose);
        pieces.Add((Bodies.PropMesh(crag), pose));
        if (line.ledge != "") AddLedges(line, top, high - slim, down => 0.85f * wide * Cliffs.GirthOfCrag(down / high), (Bodies.PropMesh(crag), pose));
        Strew(line, top, wide);
    }

    private void AddLedges(Skyline line, Vector3 top, float lowest, Func<float, float> girth, (Mesh Mesh, Matrix4x4 Pose) crag)
    {
        for (var down = line.ledges * Between(0.6f, 1.2f); down < lowest; down += line.ledges * Between(0.6f, 1.4f))
            AddLedge(line, top - new Vector3(0, down, 0), MathF.Max(0.8f, girth(down)), crag);
    }

    private void Crown(Skyline line, Vector3 top, float size)
    {
        var prop = "";
        for (var i = 0; i < line.crowd; i++)
        {
            prop = Pick(line.crowns);
            // One stands in the middle, the others around it.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var aside = i == 0 ? Vector3.Zero : new Vector3(cos, 0, sin) * (0.62f * size);
            Add(prop, Props.IsTower(prop) ? 0 : line.glow, Posed(top + aside, size * Among(line.crownSize), line.crooked > 0 ? Between(-0.5f, 0.5f) : 0.5f));
        }
        if (line.glow >= Shining) AddHalo(top + new Vector3(0, size * 0.5f, -BeforeStone * size), size * 5, prop);
    }

    /// <summary>On the side that the player sees, with a tuft of what grows there.</summary>
    private void AddLedge(Skyline line, Vector3 axis, float radius, (Mesh Mesh, Matrix4x4 Pose) tower)
    {
        var turn = Between(-1.6f, 1.6f);
        var (sin, cos) = MathF.SinCos(turn);
        var (way, size) = (new Vector3(sin, 0, -cos), radius * Between(0.55f, 0.9f));
        // Piled drums of stone are round.
        var reach = !Props.IsStone(line.drums[0]) || IsCrag(line) ? Reach(tower.Mesh, tower.Pose, axis - new Vector3(0, HeldBelow * size, 0), way) : 0;
        var at = axis + way * (reach > 0 ? MathF.Min(reach, IsCrag(line) ? MostBeside * radius : radius) : radius) * 0.95f;
        if (at.Y < GroundAt(at.X, at.Z).Y + LowestLedge) return;
        var ledge = Posed(at, size, Between(-0.3f, 0.3f) - turn);
        AddToned(line, line.ledge, ledge);
        pieces.Add((Bodies.PropMesh(line.ledge), ledge));
        if (line.grows.Length == 0) return;
        var plant = OnLedge(Pick(line.grows));
        var isBeacon = line.glow >= Shining && IsDark(new Vector2(at.X, at.Y));
        if (isBeacon) beacons.Add(new Vector2(at.X, at.Y));
        for (var i = random.Next(2, 4); i > 0; i--)
        {
            var place = at + new Vector3(sin * 0.3f + Between(-0.45f, 0.45f), 0, -cos * 0.3f + Between(-0.3f, 0.2f)) * size;
            // Its top is chipped: beyond the rim a foot would hang in the water.
            var top = TopOf(Bodies.PropMesh(line.ledge), ledge, place);
            for (var step = 0; step < 3 && top < at.Y - RimOfLedge * size; step++)
            {
                place = Vector3.Lerp(place, at, 0.4f);
                top = TopOf(Bodies.PropMesh(line.ledge), ledge, place);
            }
            place.Y = MathF.Min(at.Y, MathF.Max(top, at.Y - RimOfLedge * size));
            isSpare = i == 2;
            var large = isBeacon ? Beacon : line.glow < Shining ? Lush : 1;
            var (other, pose) = (i == 3 ? OnLedge(Pick(line.grows)) : plant, Standing(place, Between(1, 1.9f) * large));
            // What shines without being a beacon stays modest.
            if (!isBeacon && line.glow >= Shining && i != 1) continue;
            var grown = size < RoomyLedge ? plant : other;
            // A pool of lava as wide as its ledge would be the brim of a hat.
            var wide = FootOf(grown).Reach * new Vector3(pose.M21, pose.M22, pose.M23).Length();
            if (wide > WidestOnLedge * size) pose = Matrix4x4.CreateScale(WidestOnLedge * size / wide) * pose;
            if (IsBelowShelf(place)) continue;
            Settle(grown, ref pose, place.Y, DeepInLedge * size);
            if (line.glow < Shining && line.nights.Length > 0 && Props.IsThin(grown)) Add(Bodies.PropMesh(grown), NightLights.Plants, pose);
            else Add(grown, line.glow, pose);
        }
        isSpare = false;
        if (size > RoomyLedge)
        {
            var middle = at + new Vector3(sin, 0, -cos) * 0.2f * size;
            Overgrow(line, (Bodies.PropMesh(line.ledge), ledge), middle, new Vector2(0.8f, 0.6f) * size, (int)(1.5f * size));
        }
        if (isBeacon) AddHalo(at with { Y = at.Y + 1.5f }, Between(12, 15), plant);
        else if (line.glow < Shining && line.nights.Length > 0) AddNightHalo(at with { Y = at.Y + 1 }, LedgeLight, NightOf(line, at.Y));
    }

    /// <summary>
    /// On a wide step one tuft would be lost, and the stone bare. It has a chance of its own, so that the towers stand where they always did.
    /// </summary>
    private void Overgrow(Skyline line, (Mesh Mesh, Matrix4x4 Pose) rock, Vector3 step, Vector2 half, int count)
    {
        if (line.grows.Length == 0 || step.Y < GroundAt(step.X, step.Z).Y + LowestLedge) return;
        if (rock.Mesh.Name != "terrace" && IsBelowShelf(step)) return;
        var others = random;
        (random, isSpare) = (new Random((int)(step.X * 31 + step.Y * 7)), true);
        var (most, large) = (OnLedge(Pick(line.grows)), Math.Clamp(0.5f * half.X, 1, 1.35f));
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f + 0.4f);
            var aside = new Vector3(cos * half.X, 0, sin * half.Y) * MathF.Sqrt((i + 0.5f) / count);
            var (plant, size) = (i % 3 == 2 ? OnLedge(Pick(line.grows)) : most, Between(1.3f, 2.2f) * large);
            // A pool of lava is as wide as a step, and would hang over its edges like a roof.
            if (plant.Begins("lava")) continue;
            // Its edge is rough: where there is no stone, or a steep one, nothing stands.
            var foot = step + aside * FootOnStep;
            var (top, nearer) = (TopOf(rock.Mesh, rock.Pose, foot), TopOf(rock.Mesh, rock.Pose, foot - beforePlant));
            if (MathF.Abs(top - step.Y) > 0.7f * half.X || MathF.Abs(top - nearer) > beforePlant.Z) continue;
            // Nor may a stem stand beside it or before it, where one would see its root.
            var wide = MathF.Min(FootOf(plant).Reach, WidestStem) * size;
            bool IsBeyond(float x, float z) => TopOf(rock.Mesh, rock.Pose, foot + new Vector3(x, 0, z) * wide) < top - beforePlant.Z;
            if (IsBeyond(-1, 0) || IsBeyond(1, 0) || IsBeyond(0, -1)) continue;
            var pose = Standing(step + aside with { Y = top - step.Y }, size);
            Settle(plant, ref pose, top, MathF.Max(DeepInLedge * half.X, ShareInStep * (top - (Through(rock.Mesh, rock.Pose, foot).Under ?? top))));
            Add(plant, LightOfCrowd, pose);
        }
        (random, isSpare) = (others, false);
    }

    /// <summary>Whether a plant there would pierce the shelf of a sight.</summary>
    private bool IsBelowShelf(Vector3 at) => sights.Exists(sight => MathF.Abs(sight.x[0] - at.X) < sight.rock
        && at.Y < sight.y[0] - 0.5f && at.Y > sight.y[0] - LowestBed * sight.rock - PlantBelowShelf);

    /// <summary>A table coral stands on a trunk that belongs into the ground. On thin stone it would be seen, like a barrel on a wall.</summary>
    private static string OnLedge(string plant) => plant.Begins(Table) ? InsteadOfTable + plant[Table.Length..] : plant;

    /// <summary>Lifts a plant whose foot would come out below its ledge, which is thin near the lip.</summary>
    private static void Settle(string plant, ref Matrix4x4 pose, float ledge, float deep)
    {
        var foot = Bodies.PropMesh(plant).Low.Y * new Vector3(pose.M21, pose.M22, pose.M23).Length();
        pose.M42 = MathF.Max(pose.M42, ledge - foot - deep);
    }

    private bool IsDark(Vector2 at)
    {
        bool IsNear(Vector2 light) => MathF.Abs(light.X - at.X) < beaconsApart.X && MathF.Abs(light.Y - at.Y) < beaconsApart.Y;
        return !beacons.Exists(IsNear) && !sights.Exists(sight => IsNear(new Vector2(sight.x[0], sight.y[0])));
    }

    /// <summary>How far a tower reaches this way from its axis. It is rough, and a ledge where its widest point would be hangs beside it.</summary>
    private static float Reach(Mesh mesh, in Matrix4x4 pose, Vector3 axis, Vector3 way)
    {
        var far = 0f;
        for (var k = 0; k < mesh.Triangles.Length; k += 3)
        {
            var a = Vector3.Transform(mesh.Points[mesh.Triangles[k]], pose);
            var b = Vector3.Transform(mesh.Points[mesh.Triangles[k + 1]], pose) - a;
            var c = Vector3.Transform(mesh.Points[mesh.Triangles[k + 2]], pose) - a;
            var (from, across) = (axis - a, Vector3.Cross(way, c));
            var along = Vector3.Cross(from, b);
            var area = Vector3.Dot(b, across);
            var (v, w) = (Vector3.Dot(from, across) / area, Vector3.Dot(way, along) / area);
            if (v >= 0 && w >= 0 && v + w <= 1) far = MathF.Max(far, Vector3.Dot(c, along) / area);
        }
        return far;
    }

    /// <summary>The highest point of an upright rock above or below a place; far below everything where there is none.</summary>
    private static float TopOf(Mesh mesh, in Matrix4x4 pose, Vector3 place) => Through(mesh, pose, place).Top ?? float.MinValue;

    /// <summary>
    /// Where a plumb line through a place would go into an upright rock, and where it would come out below; and where it went into the last bed of that.
    /// </summary>
    private static (float? Top, float? Under, float? Bed) Through(Mesh mesh, in Matrix4x4 pose, Vector3 place)
    {
        Matrix4x4.Invert(pose, out var inside);
        // A shelf leans back, and so the line leans in it.
        var plumb = Vector3.TransformNormal(Vector3.UnitY, inside);
        var slope = (plumb / plumb.Y) with { Y = 0 };
        Vector3 Level(Vector3 point) => point - slope * point.Y;
        var (at, top, under, bed) = (Level(Vector3.Transform(place, inside)), float.MinValue, float.MaxValue, float.MaxValue);
        for (var k = 0; k < mesh.Triangles.Length; k += 3)
        {
            var a = Level(mesh.Points[mesh.Triangles[k]]);
            var (b, c, p) = (Level(mesh.Points[mesh.Triangles[k + 1]]) - a, Level(mesh.Points[mesh.Triangles[k + 2]]) - a, at - a);
            var area = b.X * c.Z - b.Z * c.X;
            var (v, w) = ((p.X * c.Z - p.Z * c.X) / area, (b.X * p.Z - b.Z * p.X) / area);
            if (!(v >= 0 && w >= 0 && v + w <= 1)) continue;
            var height = a.Y + v * b.Y + w * c.Y;
            (top, under) = (MathF.Max(top, height), MathF.Min(under, height));
            if (area > 0) bed = MathF.Min(bed, height);
        }
        if (top < under) return (null, null, null);
        float Seen(float height, in Matrix4x4 pose) => Vector3.Transform(at with { Y = height } + slope * height, pose).Y;
        return (Seen(top, pose), Seen(under, pose), Seen(MathF.Min(bed, top), pose));
    }

    /// <summary>Ice shines from within by night.</summary>
    private void Illuminate(Skyline line, Vector3 top, float foot, float size)
    {
        if (line.nights.Length == 0) return;
        // One that is half in the ground would end there in a line.
        foot = MathF.Max(foot, GroundAt(top.X, top.Z).Y + 0.3f * LightInIce * size);
        for (var y = top.Y - size; y > foot; y -= LightsEvery)
        {
            var at = new Vector3(top.X, y, top.Z - 2 * BeforeStone * size);
            owners[at] = "";
            AddNightHalo(at, LightInIce * size, NightOf(line, y + top.X));
        }
    }

    /// <summary>It takes no part in chance, so the towers stand where they always did.</summary>
    private static string NightOf(Skyline line, float place) => line.nights[(int)MathF.Abs(place) % line.nights.Length];

    private void Bridge(Skyline line, Vector3 a, Vector3 b, float foot)
    {
        var way = (b - a) with { Y = 0 };
        if (line.bridges <= 0 || way.Length() > LongestBridge) return;
        for (var y = MathF.Min(a.Y, b.Y) - Between(6, BridgesEvery); y > foot; y -= BridgesEvery)
        {
            if (random.NextSingle() > line.bridges || Crosses((a.X + b.X) / 2, way.Length() / 2, y)) continue;
            var middle = ((a + b) / 2) with { Y = y };
            var span = Posed(middle, way.Length() / 2, MathF.Atan2(-way.Z, way.X));
            AddToned(line, "span", span);
            foreach (var along in belowBridge)
            {
                var place = middle + way * (along / 2);
                if (Through(Bodies.PropMesh("span"), span, place).Under is { } under) perches.Add(place with { Y = under + HookInStone / 2 });
            }
        }
    }

    private bool Crosses(float middle, float half, float y) => sights.Exists(sight =>
        MathF.Abs(sight.x[0] - middle) < sight.rock + half && y > sight.y[0] - SightHeight / 2 && y < sight.y[0] + SightHeight);

    private static Matrix4x4 Posed(Vector3 at, float size, float turn) =>
        Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(turn) * Matrix4x4.CreateTranslation(at);

    /// <summary>Stone takes the colour of its region.</summary>
    private void AddToned(Skyline line, string prop, in Matrix4x4 pose)
    {
        var tone = land.Map.OnStone(line.tone * line.light);
        // What juts out of them is of the same stone. Terraces lie level, and have sand.
        var isSteep = prop == line.ledge || Array.IndexOf(line.drums, prop) >= 0;
        Material Stone()
        {
            var stone = Bodies.Stone.OwnCopy().Set("_Color", tone).Set("_Left", line.left).Set("_Right", line.right)
                .Set("_Afloat", isAfloat ? 1 : 0).Keyword("STEEP", isSteep);
            return line.coats is [var thin, var thick] ? stone.Set("_Coat", thin with { A = Coated }).Set("_Thick", thick) : stone;
        }
        var name = $"{tone} {line.left} {line.right} {string.Concat(line.coats)} {isSteep} {isAfloat}";
        var look = !Props.IsStone(prop) ? Bodies.PropLook(prop, prop.Begins("ice") ? LightWithinIce : 0)
            : IsCrag(line) ? Bodies.Once("crag " + name, () => Stone().Set("_Stones", highStones))
            : Bodies.Once("stone " + name, Stone);
        Add(Bodies.PropMesh(prop), look, pose);
    }
}
