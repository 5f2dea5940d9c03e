using System.IO;
using System.Linq;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using SharkTide.Content.bodies.props.plants;
using SharkTide.Content.bodies.props.stone;
using SharkTide.Content.bodies.props.things;
using SharkTide.Content.spawning;
using Member = SharkTide.Engine.CrowdView.Member;

namespace SharkTide.Content.world;

/// <summary>Things at chosen places.</summary>
internal sealed partial class Planting
{
    /// <summary>What grows on the slopes of a mountain, how deep in them its foot is, how far it leans, and how far before them a light hangs.</summary>
    private static readonly string[] onMountain = ["fan-red", "crystals-pink", "fan-pink", "crystals-purple"];
    private const int TuftsOnMountain = 14;
    private const float FootOfMountain = 4;
    private const float FootInSlope = 0.3f, CrystalLeans = -0.7f, BeforeSlope = 8;

    /// <summary>In a cave there is water so high above the floor, and so much of what hangs from its roof is stuck in that.</summary>
    private const float Large = 8, RoomBefore = 5, AboveFloor = 4, RootInRoof = 0.15f, RootInWall = 0.6f, WidestCave = 14;

    /// <summary>So far what spans a shaft goes on in the rock, and so much aside in a metre things on a wall follow the slant of that.</summary>
    private const float EndInRock = 3, SlantedWall = 0.4f;

    /// <summary>
    /// No terrace reaches for a wall that is further away, nor deeper into one. There it comes nearer to the cut face, where one sees how it meets the rock.
    /// </summary>
    private const float MostWidened = 2.5f, TowardsCut = 1.5f, TerraceInRock = 6, Narrower = 0.75f;

    /// <summary>
    /// What would be a post on the sand of the strange sea; and how large the roots are for a tree with a size of 1, or how wide the ring of stones
    /// round a horn.
    /// </summary>
    private static readonly string[] rooted = ["lamp-tree", "hoop-tree"];
    private const float RootsOfTree = 2, StonesOfHorn = 1.4f;

    private const float MostSlanted = 1.5f;

    /// <summary>The piers of a bridge stand on slopes, where a corner of their foot comes out of the sand alone.</summary>
    private const float DarkRoundPier = 9, StonesRoundPier = 5;

    /// <summary>What is so near to the ground lies on it; further apart it has several feet, and the dark reaches so far around each.</summary>
    private const float TouchesGround = 0.4f, WidestFoot = 3.5f, ShadeRoundFoot = 1.6f;

    /// <summary>The same along a hull: one wide shade below that would lie apart from it.</summary>
    private const float AlongHull = 1.6f, ShadeOfHull = 1.3f, Apart = 30;

    /// <summary>Corals round the stem of a giant mushroom, and how far from its middle they stand, for a cap with a radius of 1.</summary>
    private const int CoralsAtStem = 4;
    private const float FootOfStem = 0.5f;

    /// <summary>From a roof that faces down less than this nothing hangs: it would lie against a wall like a dagger.</summary>
    private const float SteepestVault = 0.72f;

    /// <summary>How far one of these reaches for a size of 1.</summary>
    private const string Pillar = "dripstone-pillar";
    private const float WidestPillar = 2.3f;

    /// <summary>So much of its height may lie in the floor of a cave, which rises behind the play.</summary>
    private const float DeepestInCave = 0.2f;

    /// <summary>Ribs that only touched the ground with their tips would hover.</summary>
    private const float RibsInSand = 0.8f;

    /// <summary>The ground below a building is looked at in so many rows of so many places.</summary>
    private const int PlacesBelow = 6;

    /// <summary>So much of the plinth of a statue may lie in the sand.</summary>
    private const float PlinthInSand = 1.3f, CornerInSand = 0.8f;

    /// <summary>How wide a sunken lighthouse is at its foot, for a size of 1.</summary>
    private const float FootOfLight = 2.7f;

    /// <summary>Chimneys have wide roots, which come out of a slope, and so do pools of lava. A ship's funnel would hang level before it.</summary>
    private const float LevelForChimney = 0.92f;
    private const string Smoker = "smoker";

    /// <summary>The bones of a small fish lie flat, and a chair is low. A slope would cover all but a skull, or some cloth.</summary>
    private const float LevelForBones = 0.97f;

    /// <summary>How wide the neck of a stone head is, for a size of 1.</summary>
    private const float NeckOfIdol = 1.4f;

    /// <summary>Where the ground rises by more than this in a metre, no grove stands.</summary>
    private const float SteepForGrove = 0.4f;

    /// <summary>Nothing stands where less than this of the ground's direction is upwards.</summary>
    private const float Overhanging = 0.1f;

    /// <param name="drifting">Whether this is about those that keep clear of whatever floats already.</param>
    private void PlaceLandmarks(bool drifting)
    {
        var number = 0;
        foreach (var mark in DataFile.Records<Landmark>("world/landmarks.json"))
        {
            if (mark.area != land.Map.name) continue;
            random = new Random(Sowing.SeedOf(mark.things[0]) + number++);
            if (mark.drifts != drifting) continue;
            for (var i = 0; i < mark.count; i++)
            {
                var share = !mark.row ? random.NextSingle() : mark.count == 1 ? 0 : i / (mark.count - 1f);
                var prop = mark.row ? mark.things[i % mark.things.Length] : Pick(mark.things);
                var x = float.Lerp(mark.x[0], mark.x[^1], share);
                var pose = PoseOf(mark, prop, x);
                if (mark.on == Landmark.Place.vault && -land.AwayAt(RoofAbove(LowestCaveAt(x), 0).XY()).Y < SteepestVault) continue;
                if (mark.drifts && !Drift(prop, ref pose)) continue;
                if (mark.count > 1 && mark.on == Landmark.Place.floor && IsTaken(prop, pose)) continue;
                if (mark.on == Landmark.Place.roof && Props.IsIce(prop)) FollowRoof(prop, x, ref pose);
                if (prop.Begins(Pillar)) Span(x, ref pose);
                if (prop == "fire-mountain" && mark.on == Landmark.Place.floor) SinkFoot(ref pose);
                if (prop == "fire-mountain") Bury(pose);
                // What hangs in the sky stays over the horizon, too, when seen from below.
                isAfloat = mark.on == Landmark.Place.water || mark.on == Landmark.Place.free && pose.M42 > 0;
                if (prop == "islet") HoldIslet(ref pose);
                var isChimney = prop.Begins(Smoker) || prop.Begins("lava-") || prop == "funnel";
                if (mark.count > 1 && isChimney && SlopeAround(pose.Translation) < LevelForChimney) continue;
                if ((prop == "fish-bones" || prop == "chair" && mark.on == Landmark.Place.floor) && SlopeAround(pose.Translation) < LevelForBones) continue;
                isInCave = mark.on is Landmark.Place.cave or >= Landmark.Place.vault || prop.Begins("dripstone")
                    || land.Map.isClosed && Props.IsHewn(prop)
                    || mark.on == Landmark.Place.free && pose.M43 < Slope.HallDepth && land.Buried(pose.Translation.XY()) > MouthOfCave;
                if (isInCave && prop == "terrace") HoldByWall(ref pose);
                var mountain = prop == "fire-mountain" ? SpreadFoot(prop, pose) : null;
                if (mountain != null) Add(mountain, LookOf(prop, mark.glow), pose);
                else if (mark.on == Landmark.Place.floor && (mark.up == 0 || IsCrystal(prop))) { if (!PutDown(mark, prop, x, ref pose)) continue; }
                else if (mark.on == Landmark.Place.cave) { if (!PutInCave(mark, prop, x, ref pose)) continue; }
                else if (mark.on is Landmark.Place.vault or Landmark.Place.hall && prop.Begins("dripstone"))
                    Add(GrownFromRoof(prop, x, pose), LookInCave(prop, 0), pose);
                else
                {
                    if (mark.on == Landmark.Place.floor && IsShip(prop)) LayDown(prop, ref pose);
                    if (mark.on == Landmark.Place.floor && prop == "saucer") Crash(ref pose, x);
                    Add(prop, mark.glow, pose);
                    var size = new Vector3(pose.M21, pose.M22, pose.M23).Length();
                    if (mark.on == Landmark.Place.floor && prop == "aeroplane") DarkenFeet(Bodies.PropMesh(prop), pose);
                    // Further behind, two grounds lie over each other, and would cut the shades to splinters.
                    else if (mark.on == Landmark.Place.floor && IsShip(prop) && pose.M43 < Apart)
                        DarkenFeet(Bodies.PropMesh(prop), pose, AlongHull, ShadeOfHull);
                    else if (mark.on == Landmark.Place.floor && mark.up < 0)
                        Darken(Bodies.PropMesh(prop), pose, GroundAt(pose.M41, pose.M43), size, land.FloorEdge(x));
                }
                // Its round wall would end in the sand like the rim of a cup.
                if (mark.on == Landmark.Place.floor && prop == "drowned-light" && !land.Map.isSnowy)
                    Scatter(Rubble, GroundAt(pose.M41, pose.M43), FootOfLight * pose.M22);
                if (Array.IndexOf(rooted, prop) >= 0) SpreadRoots("stalk-roots", GroundAt(pose.M41, pose.M43), RootsOfTree * pose.M22, x);
                // It comes out of the ground aslant: roots would stand beside it as an open stump.
                if (prop == "alien-horn") Scatter(Rubble, Vector3.Transform(AlienPlants.FootOfHorn, pose), StonesOfHorn * pose.M22);
                if (prop == "viaduct-foot")
                {
                    pieces.Add((Bodies.PropMesh(prop), pose));
                    DarkenRound(GroundAt(pose.M41, pose.M43), DarkRoundPier);
                    Scatter(Rubble, GroundAt(pose.M41, pose.M43), StonesRoundPier);
                    pieces.Clear();
                }
                if (mark.stands != "") RaiseBelow(mark, pose.Translation);
                if (prop.Begins("arch")) OvergrowArch((Bodies.PropMesh(prop), pose));
                var mesh = mountain ?? Bodies.PropMesh(prop);
                if (mountain != null) PlantMountain(mesh, pose);
                var room = View.BoxOf(pose, mesh.Low, mesh.High);
                if (room.Size.Y > Large || Array.Exists(closed, prop.Begins)) large.Add(room);
                if (mark.on == Landmark.Place.floor && room.Size.X > Large && !IsHead(prop))
                {
                    ClearStones(room);
                    stones.Add(new Vector3(room.Centre.X, room.Centre.Z, MathF.Max(room.Extents.X, room.Extents.Z)));
                }
                if (HasFace(prop)) faces.Add(room);
                if (Array.Exists(closed, prop.Begins))
                {
                    ClearInside(mesh, pose);
                    if (mark.on == Landmark.Place.floor) standing.Add(room);
                }
                if (mark.on is Landmark.Place.floor or Landmark.Place.cave && room.Size.Y > Large && !Array.Exists(caps, prop.Begins))
                    ClearCaps(mesh, pose);
                // Of a mushroom in a knoll one would see half a cap, and no stem.
                if (prop == "knoll") ClearCaps(mesh, pose);
                if (mark.on is Landmark.Place.water or Landmark.Place.free) (mark.drifts ? loose : moored).Add(room);
                if (Props.IsIce(prop) && room.Size.Y > Large) ice.Add(room);
                Enliven(mark, mesh, pose);
                isAfloat = false;
            }
        }
        isInCave = false;
    }

    /// <summary>Lowers a mountain until its foot runs out into the ground wherever the player sees it. Otherwise it would end there as a steep slab.</summary>
    private void SinkFoot(ref Matrix4x4 mountain)
    {
        var (middle, size, above) = (mountain.Translation, mountain.M22, 0f);
        for (var i = -4; i <= 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 8);
            var ground = GroundAt(middle.X + sin * FireMountains.EndOfFoot.X * size, MathF.Max(0, middle.Z - cos * FireMountains.EndOfFoot.X * size));
            above = MathF.Max(above, middle.Y + FireMountains.EndOfFoot.Y * size - ground.Y);
        }
        mountain.M42 -= MathF.Min(above, MostSunk * size);
    }

    /// <summary>Lower than this a mountain of radius 1 would be a hill.</summary>
    private const float MostSunk = 0.35f;

    private const float RimInSand = 0.2f;

    /// <summary>It has dug its lower rim into the slope, and torn stones out of that.</summary>
    private void Crash(ref Matrix4x4 saucer, float x)
    {
        Swing(ref saucer, Vector3.UnitY, OutOfGround(saucer.Translation, land.FloorEdge(x)));
        // The ground falls towards the player, who would look below it.
        var front = Vector3.Transform(Contour.RoundFromFront(0, FromTheStars.Radius, 0), saucer);
        saucer.M42 -= MathF.Max(0, front.Y - GroundAt(front.X, MathF.Max(front.Z, 0)).Y) + RimInSand * saucer.M22;
        DarkenFeet(Bodies.PropMesh("saucer"), saucer);
        for (var i = -1; i <= 1; i++)
        {
            var rim = Vector3.Transform(FromTheStars.Radius * Contour.Round(0.5f + 0.11f * i, 1, 0), saucer);
            Scatter(Rubble, GroundAt(rim.X, MathF.Max(rim.Z, 0)), 0.7f * saucer.M22);
        }
    }

    /// <summary>Corals of the towers nearby grow on top of an arch.</summary>
    private void OvergrowArch((Mesh Mesh, Matrix4x4 Pose) arch)
    {
        var line = skylines.Find(line => line.grows.Length > 0 && line.from < arch.Pose.M41 && line.to > arch.Pose.M41);
        if (line == null) return;
        for (var side = -1; side <= 1; side++)
        {
            var at = Vector3.Transform(new Vector3(1.6f * side, Rocks.HeightOfArch - 0.4f * MathF.Abs(side), 0), arch.Pose);
            Overgrow(line, arch, at, new Vector2(1.6f, 0.8f), 4);
        }
    }

    /// <summary>Lets it down until no edge of it hangs in the water. One of many is left out where that cannot be.</summary>
    private bool PutDown(Landmark mark, string prop, float x, ref Matrix4x4 pose)
    {
        if (Props.HasFoundation(prop))
        {
            Build(prop, mark.glow, ref pose);
            return true;
        }
        var (soil, size) = (land.FloorEdge(x), new Vector3(pose.M21, pose.M22, pose.M23).Length());
        if (Props.IsStone(prop)) Submerge(prop, ref pose, ref size);
        if (mark.count > 1 && Props.IsStone(prop) && ReachesMouth(x, FootOf(prop).Reach * size)) return false;
        // It would fall into the cave, whose wall cuts its light.
        if (mark.count > 1 && IsCrystal(prop) && FarGround.IsMouth(land, x)) return false;
        if (!Props.IsStone(prop) && !Props.IsTower(prop) && FootOf(prop).Reach * size > WidestStanding)
        {
            // Many plants on one steep slope would be bent out of shape.
            if (mark.count > 1 && prop.Begins("grove") && Slant(pose.Translation, WidestStanding) > SteepForGrove) return false;
            // The lower half of a ring is in the ground anyway. Bent along that, it would be of rubber.
            var draped = prop == "ring-gate" ? Bodies.PropMesh(prop) : Drape(prop, pose, FloorAt);
            if (prop == "great-bones") pose.M42 -= RibsInSand * size;
            Add(draped, isInCave ? LookInCave(prop, mark.glow) : Bodies.PropLook(prop, mark.glow), pose);
            DarkenFeet(draped, pose);
            return true;
        }
        if (IsHead(prop) || IsCrystal(prop))
        {
            var (steep, tried) = (OutOfGround(pose.Translation, soil).Y, pose);
            if (mark.count > 1 && (steep < Overhanging || IsHead(prop) && !Sink(prop, ref tried, size, soil, isGrown: false))) return false;
            // There it leans with the ground, and not by chance.
            if (steep < LevelGround) Swing(ref pose, new Vector3(pose.M21, pose.M22, pose.M23).Unit(), Vector3.UnitY);
            Root(prop, mark.glow, pose, size, soil);
            return true;
        }
        var foot = pose.Translation;
        // Towers have roots of their own.
        var stands = Props.IsTower(prop) || land.Buried(soil) < MouthOfCave
            && (prop.Begins(Smoker) ? LieOnSlope(prop, ref pose, size) : Sink(prop, ref pose, size, soil, isGrown: false));
        if (!stands && mark.count > 1) return false;
        Add(prop, mark.glow, pose);
        // Below its middle there is only water.
        if (prop.Begins("arch")) DarkenFeet(Bodies.PropMesh(prop), pose);
        else if (!Props.IsTower(prop)) Darken(Bodies.PropMesh(prop), pose, foot, size, soil);
        // Where the ground falls away, one would see the neck of a head end above the sand.
        if (prop == "idol") Scatter(Rubble, pose.Translation, NeckOfIdol * size);
        return true;
    }

    /// <summary>Buildings are level: they stand on the highest ground below them, and their foundation reaches down to the lowest.</summary>
    private void Build(string prop, float glow, ref Matrix4x4 pose)
    {
        var foundation = Bodies.PropMesh(prop + Props.Foundation);
        var lowest = float.MaxValue;
        pose.M42 = float.MinValue;
        for (var i = 0; i < PlacesBelow * PlacesBelow; i++)
        {
            var share = new Vector3(i % PlacesBelow, 0, i / PlacesBelow) / (PlacesBelow - 1);
            var at = Vector3.Transform(foundation.Low + share * (foundation.High - foundation.Low), pose with { M42 = 0 });
            var ground = GroundAt(at.X, MathF.Max(at.Z, 0)).Y;
            (pose.M42, lowest) = (MathF.Max(pose.M42, ground), MathF.Min(lowest, ground));
        }
        // In a hollow much of the foundation would be seen, coming to a point like the keel of a boat.
        if (prop == "guard") pose.M42 -= MathF.Min(PlinthInSand * pose.M22, pose.M42 - lowest + CornerInSand);
        Add(prop, glow, pose);
        Add(foundation.Name, glow, pose);
        DarkenFeet(foundation, pose);
    }

    /// <summary>Little light comes to the ground round each foot of what stands or lies there: seen without that, it would hover.</summary>
    private void DarkenFeet(Mesh mesh, in Matrix4x4 pose, float widest = WidestFoot, float around = ShadeRoundFoot)
    {
        var (at, high) = (new Vector3[mesh.Points.Length], new float[mesh.Points.Length]);
        for (var i = 0; i < at.Length; i++)
        {
            at[i] = Vector3.Transform(mesh.Points[i], pose);
            high[i] = at[i].Y - GroundAt(at[i].X, MathF.Max(at[i].Z, 0)).Y;
        }
        var feet = new List<Bounds>();
        void Touch(Vector3 place)
        {
            var near = feet.FindIndex(foot => Vector3.Distance(foot.Centre with { Y = 0 }, place with { Y = 0 }) < widest);
            if (near < 0) feet.Add(new Bounds(place, place));
            else feet[near] = new Bounds(Vector3.Min(feet[near].Low, place), Vector3.Max(feet[near].High, place));
        }
        for (var i = 0; i < mesh.Triangles.Length; i++)
        {
            var (a, b) = (mesh.Triangles[i], mesh.Triangles[i % 3 == 2 ? i - 2 : i + 1]);
            if (high[a] > 0 && high[a] < TouchesGround) Touch(at[a]);
            if (high[a] > 0 != high[b] > 0) Touch(Vector3.Lerp(at[a], at[b], high[a] / (high[a] - high[b])));
        }
        foreach (var foot in feet)
        {
            var middle = GroundAt(foot.Centre.X, MathF.Max(foot.Centre.Z, 0));
            var wide = MathF.Max(foot.Extents.X, foot.Extents.Z) + around;
            if (ShadeAt(middle, OutOfGround(middle, land.FloorEdge(middle.X)), wide) is { } shade) Add(shade.Mesh, shade.Material, shade.Pose);
            // A smooth pillar would seem to be cut off right above the sand.
            if (mesh.Name == "ring-gate") Scatter(Rubble, middle, wide - around / 2);
        }
    }

    private float Slant(Vector3 at, float reach)
    {
        var (left, here, right) = (GroundAt(at.X - reach, at.Z).Y, GroundAt(at.X, at.Z).Y, GroundAt(at.X + reach, at.Z).Y);
        return MathF.Max(MathF.Abs(left - here), MathF.Abs(right - here)) / reach;
    }

    /// <summary>Beside the mouth of a cave the ground breaks off behind the play as well, and a wide foot would hang over the hole.</summary>
    private bool ReachesMouth(float x, float reach) => FarGround.IsMouth(land, x - reach) || FarGround.IsMouth(land, x + reach);

    /// <summary>Lets it down into the floor of a cave. One of many is left out where that is too steep.</summary>
    private bool PutInCave(Landmark mark, string prop, float x, ref Matrix4x4 pose)
    {
        if (prop.Begins("giant-mushrooms")) { PutGroup(prop, mark.glow, pose); return true; }
        Vector3 Floor(float aside, float z) => FloorOfCave(x + aside, MathF.Max(z, 0));
        var ((reach, _, height), size, foot) = (FootOf(prop), new Vector3(pose.M21, pose.M22, pose.M23).Length(), pose.Translation);
        var (radius, most) = (reach * size, DeepestInCave * height * size);
        var fall = foot.Y - MathF.Min(Floor(0, foot.Z - radius).Y, MathF.Min(Floor(-radius, foot.Z).Y, Floor(radius, foot.Z).Y));
        if (fall > 2 * most && mark.count > 1) return false;
        pose.M42 -= Math.Clamp(fall, 0, most);
        Add(prop, mark.glow, pose);
        Darken(Bodies.PropMesh(prop), pose, foot, size, Floor(0, 0).XY());
        return true;
    }

    /// <summary>The stems of a group stand apart, each on its own ground, which is dark round it, and corals there.</summary>
    private void PutGroup(string prop, float glow, Matrix4x4 pose)
    {
        var feet = Array.ConvertAll(Hermitage.Stems, stem => Vector3.Transform(stem.Foot, pose));
        Add(Drape(prop, pose, (x, z) =>
        {
            var (foot, at) = (feet[0], new Vector2(x, z));
            foreach (var other in feet) if (Vector2.Distance(new(other.X, other.Z), at) < Vector2.Distance(new(foot.X, foot.Z), at)) foot = other;
            return FloorOfCaveBelow(foot);
        }), LookInCave(prop, glow), pose);
        var coral = "fingers-" + prop[(prop.LastIndexOf('-') + 1)..];
        for (var i = 0; i < feet.Length; i++)
        {
            var floor = FloorOfCaveBelow(feet[i]);
            var normal = OutOfGround(floor, LowestCaveAt(floor.X) with { Y = floor.Y });
            if (ShadeAt(floor, normal, Hermitage.Stems[i].Wide * pose.M22) is { } shade) Add(shade.Mesh, shade.Material, shade.Pose);
            for (var k = 0; k < CoralsAtStem; k++)
            {
                var ((sin, cos), away) = (MathF.SinCos((k + 0.5f) / CoralsAtStem * MathF.PI), FootOfStem * Hermitage.Stems[i].Wide * pose.M22);
                var size = 0.8f + Between(0.3f, 0.5f) * away;
                Add(coral, glow, Standing(FloorOfCave(feet[i].X + cos * away, feet[i].Z - sin * away), size));
            }
        }
    }

    /// <summary>Tufts on the slope that the player sees. Its wide foot fills the picture of whoever swims before it, with nothing but stone.</summary>
    private void PlantMountain(Mesh mesh, Matrix4x4 mountain)
    {
        // Cut off by the foot of the mountain, a bare stem would hover over it.
        bool IsCut(Vector3 root) => TopOf(mesh, mountain, root) > GroundAt(root.X, root.Z).Y;
        foreach (var patch in patches.Values) patch.RemoveAll(thing => thing.Mesh.Name.Begins(Lanterns) && IsCut(thing.Pose.Translation));
        var others = random;
        random = new Random((int)mountain.M41);
        for (var i = 0; i < TuftsOnMountain; i++)
        {
            // Further down there is more room.
            var (turn, away) = (Between(-1.2f, 1.2f), mountain.M22 * MathF.Sqrt(Between(0.2f, 1.6f)));
            var (middle, plant) = (mountain.Translation + new Vector3(MathF.Sin(turn), 0, -MathF.Cos(turn)) * away, Pick(onMountain));
            // So far before the slope that this does not cut the light, and not at its sides, behind which there is open water.
            if (i % 3 == 0 && MathF.Abs(turn) < 0.6f && TopOf(mesh, mountain, middle) is var top && top > GroundAt(middle.X, middle.Z).Y + FootOfMountain)
                AddHalo(new Vector3(middle.X, top + 2, middle.Z - BeforeSlope), 2 * BeforeSlope, "orange");
            for (var k = 0; k < 3; k++)
            {
                var at = middle + new Vector3(Between(-3, 3), 0, Between(-3, 3));
                at.Y = TopOf(mesh, mountain, at);
                var size = Between(2.6f, 4.6f);
                // At its foot grows what grows on the hills.
                if (at.Y < GroundAt(at.X, at.Z).Y + FootOfMountain) continue;
                isSpare = k > 0;
                // Upright crystals would show their root.
                var leans = Matrix4x4.CreateRotationX(IsCrystal(plant) ? CrystalLeans : 0);
                Add(plant, LightOfCrowd, Standing(Vector3.Zero, size) * leans * Matrix4x4.CreateTranslation(at - new Vector3(0, FootInSlope * size, 0)));
            }
        }
        (random, isSpare) = (others, false);
    }

    private static readonly string[] boulders = ["rock", "iceberg", "reef-head"], caps = ["mushroom", "crystals", "tubes"];

    /// <summary>Boulders, heads of coral and peaks of ice would stand in what lies there, such as the bones of a whale, or hide its head.</summary>
    private void ClearStones(Bounds room) => Clear(boulders, new Bounds(room.Low - new Vector3(0, 0, RoomBefore), room.High), static _ => true);

    /// <summary>
    /// A ring or a stem would cut through what stood there before, such as the cap of a mushroom. Asked for a cap, this would take away the cap itself.
    /// </summary>
    private void ClearCaps(Mesh mesh, in Matrix4x4 pose)
    {
        var points = new Vector3[mesh.Points.Length];
        for (var i = 0; i < points.Length; i++) points[i] = Vector3.Transform(mesh.Points[i], pose);
        Clear(caps, View.BoxOf(pose, mesh.Low, mesh.High), cap => Array.Exists(points, cap.Contains));
    }

    /// <summary>Nothing grows inside these, or it would come out through their deck, shell or face; and what does grow.</summary>
    private static readonly string[] closed =
            ["great-pearl", "idol", "lost-submarine", "steamer", "liner", "galleon", "junk", "aeroplane", "temple", "guard", "hatchling", "shelf-mushrooms",
                "dragon", "drill"],
        growing = ["branches", "fingers", "tubes", "brain", "fan-", "table", "anemone", "kelp", "grass", "reef-head", "crystals", "lanterns", "mushroom",
            "clinging"];

    /// <summary>The room of those on the sea floor.</summary>
    private readonly List<Bounds> standing = [];

    /// <summary>The heads and statues at which one looks. Nothing higher than this share of them stands before one or in it.</summary>
    private readonly List<Bounds> faces = [];
    private const float BelowFace = 0.25f;
    private static readonly string[] inTheFace = [.. growing, Smoker, "lava", "rock", "iceberg"];

    private static bool HasFace(string prop) => prop is "idol" or "guard" or "octopus" or "dragon";

    private void ClearFaces()
    {
        foreach (var face in faces)
        {
            var eyes = face.Low.Y + BelowFace * face.Size.Y;
            Clear(inTheFace, new Bounds(face.Low with { Y = eyes, Z = 0 }, face.High), static _ => true);
        }
        ClearLonelyFumes();
        fumes.RemoveAll(vent => faces.Exists(face => vent.Smoke.At is var at && at == Vector3.Clamp(at, face.Low with { Z = 0 }, face.High)));
    }

    /// <summary>Smoke and light of a chimney that had to go would hang in the water.</summary>
    private void ClearLonelyFumes()
    {
        var standing = patches.Values.SelectMany(static patch => patch).Select(static thing => thing.Pose).ToHashSet();
        var lonely = fumes.FindAll(vent => !standing.Contains(vent.Source));
        foreach (var patch in patches.Values)
            patch.RemoveAll(thing => thing.Mesh == Bodies.Halo && lonely.Exists(vent => vent.Light == thing.Pose.Translation));
        fumes.RemoveAll(lonely.Contains);
    }

    /// <summary>Whether something large would stand in another one.</summary>
    private bool IsTaken(string prop, in Matrix4x4 pose)
    {
        var (low, high) = (Bodies.PropMesh(prop).Low, Bodies.PropMesh(prop).High);
        var room = View.BoxOf(pose, low, high);
        return room.Size.Y > Large && standing.Exists(other => other.Overlaps(room));
    }

    private void ClearInside(Mesh mesh, in Matrix4x4 pose)
    {
        Matrix4x4.Invert(pose, out var inside);
        var (middle, half) = ((mesh.High + mesh.Low) / 2, (mesh.High - mesh.Low) / 2);
        foreach (var patch in patches.Values)
            patch.RemoveAll(thing =>
            {
                var away = (Vector3.Transform(thing.Pose.Translation, inside) - middle) / half;
                if (away.X * away.X + away.Z * away.Z < 1 && MathF.Abs(away.Y) < 1.5f && Array.Exists(growing, thing.Mesh.Name.Begins)) return true;
                if (!thing.Mesh.Name.Begins(Lanterns)) return false;
                // Of bellflowers with their bells inside one would see a post that holds it up.
                var top = (Vector3.Transform(Vector3.Transform(thing.Mesh.High with { X = 0, Z = 0 }, thing.Pose), inside) - middle) / half;
                return MathF.Max(MathF.Abs(top.X), MathF.Max(MathF.Abs(top.Y), MathF.Abs(top.Z))) < 1;
            });
    }

    /// <summary>So much of the way to the rim of a mushroom's cap it is looked at, at so many places, of which so many may lie in the land.</summary>
    private const float NearRim = 0.9f;
    private const int PlacesOfRim = 12, MostInLand = 0;

    /// <summary>
    /// Takes away mushrooms whose caps are stuck in a cliff: one would see half a cap there, cut off straight, and no stem. Of bellflowers whose stem
    /// ends behind the roof of a lair one would only see the bells.
    /// </summary>
    private void ClearCutCaps()
    {
        foreach (var patch in patches.Values)
            patch.RemoveAll(thing => thing.Mesh.Name.Begins("mushroom") && IsCut(thing)
                || thing.Mesh.Name.Begins(Lanterns)
                    && IsBehindRoof(Vector3.Transform(thing.Mesh.High with { X = 0, Z = 0 }, thing.Pose)));
    }

    private bool IsBehindRoof(Vector3 at)
    {
        for (var z = at.Z; land.Map.isClosed && z > BehindPlay; z -= 2) if (RoofAt(at.X, z).Y < at.Y) return true;
        return false;
    }

    private bool IsCut(in Member mushroom)
    {
        var inLand = 0;
        for (var i = 0; i < PlacesOfRim; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / PlacesOfRim);
            var rim = Vector3.Transform(new Vector3(NearRim * cos, mushroom.Mesh.High.Y - Mushrooms.Height, NearRim * sin), mushroom.Pose);
            if (IsInRock(rim) || (rim.Z > Shore.Depths[^1] ? rim.Y < GroundAt(rim.X, rim.Z).Y : shore.Covers(rim))) inLand++;
        }
        return inLand > MostInLand;
    }

    /// <summary>So much of a cap's radius counts, and so far below its rim its gills hang. Nothing that pierces one is further away.</summary>
    private const float InsideCap = 0.95f, GillsBelow = 0.1f, NearCap = 9;

    /// <summary>A round coral of size 1 that grows so near to a mushroom hides where that stands.</summary>
    private const float LumpAtStem = 0.6f;

    /// <summary>Takes away what has grown through the cap of a mushroom, and the smaller one of two caps that are stuck in each other.</summary>
    private void ClearPiercedCaps()
    {
        static bool IsMushroom(in Member thing) => thing.Mesh.Name.Begins("mushroom-")
            || thing.Mesh.Name.Begins("cap-");
        static bool MayPierce(in Member thing) => Array.Exists(growing, thing.Mesh.Name.Begins);
        var near = new Dictionary<int, List<Member>>();
        foreach (var patch in patches.Values)
            foreach (var thing in patch)
            {
                if (!IsMushroom(thing)) continue;
                var column = (int)MathF.Floor(thing.Pose.M41 / NearCap);
                if (!near.TryGetValue(column, out var there)) near[column] = there = [];
                there.Add(thing);
            }
        if (near.Count == 0) return;
        foreach (var patch in patches.Values)
            patch.RemoveAll(thing =>
            {
                if (!MayPierce(thing)) return false;
                var (column, size) = ((int)MathF.Floor(thing.Pose.M41 / NearCap), thing.Pose.GetDeterminant());
                for (var beside = -1; beside <= 1; beside++)
                    if (near.TryGetValue(column + beside, out var caps)
                        && caps.Exists(cap => (!IsMushroom(thing) || cap.Pose.GetDeterminant() > size) && Pierces(thing, cap))) return true;
                return false;
            });
    }

    private static bool Pierces(in Member thing, in Member mushroom)
    {
        var apart = (thing.Pose.Translation - mushroom.Pose.Translation).Length();
        if (apart > NearCap) return false;
        if (thing.Mesh.Name.Begins("brain-") && apart < LumpAtStem * thing.Pose.M22) return true;
        Matrix4x4.Invert(mushroom.Pose, out var inside);
        var (pose, rim) = (thing.Pose * inside, mushroom.Mesh.High.Y - Mushrooms.Height);
        // Crystals have corners only at their ends.
        var (steps, from) = (IsCrystal(thing.Mesh.Name) ? 5 : 1, Vector3.Transform(Vector3.Zero, pose));
        foreach (var point in thing.Mesh.Points)
        {
            var to = Vector3.Transform(point, pose);
            for (var i = 1; i <= steps; i++)
            {
                var at = Vector3.Lerp(from, to, i / (float)steps);
                var away = (at.X * at.X + at.Z * at.Z) / (InsideCap * InsideCap);
                if (away < 1 && at.Y > rim - GillsBelow && at.Y < rim + Mushrooms.Height * MathF.Sqrt(1 - away)) return true;
            }
        }
        return false;
    }

    /// <summary>From its place, nothing that may have to go reaches further to the side.</summary>
    private const float WidestInTheWay = 40;

    /// <summary>Takes away what reaches into a room and is in the way there. Most of a garden is nowhere near, which is found out first.</summary>
    private void Clear(string[] kinds, Bounds room, Predicate<Bounds> isInTheWay)
    {
        foreach (var (place, patch) in patches)
        {
            if (MathF.Abs((place.X + 0.5f) * PatchWidth - room.Centre.X) > room.Extents.X + PatchWidth / 2 + WidestInTheWay) continue;
            patch.RemoveAll(thing => View.BoxOf(thing.Pose, thing.Mesh.Low, thing.Mesh.High) is var box && box.Overlaps(room)
                && Array.Exists(kinds, kind => thing.Mesh.Name.Begins(kind)) && isInTheWay(box));
        }
    }

    private static bool IsHead(string prop) => prop.Begins("reef-head");

    /// <summary>A part of one lies on the ground like a whole one.</summary>
    private static bool IsShip(string prop) => prop is "steamer" or "junk" or "funnel" || prop.Begins("galleon") || prop.Begins("wreck");

    private static bool IsCrystal(string prop) => prop.Begins("crystals");

    private Matrix4x4 PoseOf(Landmark mark, string prop, float x)
    {
        var (z, size, turn) = (Among(mark.z), Among(mark.size), Among(mark.turn));
        var isWide = mark.on == Landmark.Place.floor ? Props.IsStone(prop) || IsCrystal(prop) : mark.on == Landmark.Place.water && prop.Begins("ice");
        if (isWide) z = MathF.Max(z, NearestFor(prop, size, turn));
        var height = mark.on is Landmark.Place.free or Landmark.Place.wall or Landmark.Place.shaft && mark.y.Length > 0 ? Among(mark.y) : 0;
        var tilt = mark.tilt.Length == 0 ? 0 : Among(mark.tilt);
        if (mark.on == Landmark.Place.shaft)
        {
            var (left, right) = (WallOfCave(new Vector2(x, height), -1), WallOfCave(new Vector2(x, height), 1));
            if (float.IsInfinity(right - left)) throw NoWall(new Vector2(x, height));
            (x, size) = ((left + right) / 2, ((right - left) / 2 + EndInRock) / Bodies.PropMesh(prop).High.X);
        }
        var pose = Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(tilt * Maths.ToRadians) * Matrix4x4.CreateRotationY(turn * Maths.ToRadians);
        // Right behind the cut rock: further back one sees the slant of the roof, and what reaches up there would seem to end before it. Walls are lost there.
        if (mark.on >= Landmark.Place.vault)
            z -= View.BoxOf(pose, Bodies.PropMesh(prop).Low, Bodies.PropMesh(prop).High).Low.Z;
        var at = mark.on switch
        {
            Landmark.Place.water => new Vector3(x, 0, z),
            Landmark.Place.free or Landmark.Place.shaft => new Vector3(x, height, z),
            Landmark.Place.floor => GroundAt(x, z),
            Landmark.Place.roof => RoofAt(x, z) + new Vector3(0, RootInRoof * size, 0),
            Landmark.Place.cave => FloorOfCave(x, z),
            Landmark.Place.hall => (FloorOfCave(x, z) + RoofAbove(LowestCaveAt(x), z)) / 2,
            Landmark.Place.wall => WallOfCave(new Vector2(x, height), RootInWall * size).XY0() with { Z = z },
            Landmark.Place.vault => RoofAbove(LowestCaveAt(x), z) + new Vector3(0, RootInRoof * size, 0),
            _ => shore.Behind(new Vector2(x, land.GroundBelow(new Vector2(x, land.Map.top - 1))), z),
        };
        at.Y += mark.up - (mark.on <= Landmark.Place.floor ? 0.06f * size : 0);
        if (mark.on == Landmark.Place.wall)
        {
            // They grow to the right, and stand on a slanted wall as on an upright one.
            var away = land.AwayAt(at.XY());
            if (away.X < 0) pose *= Matrix4x4.CreateScale(-1, 1, 1);
            pose.M21 -= pose.M22 * Math.Clamp(away.Y / away.X, -SlantedWall, SlantedWall);
        }
        return pose * Matrix4x4.CreateTranslation(at);
    }

    /// <summary>Light and smoke come from its top.</summary>
    private void Enliven(Landmark mark, Mesh mesh, in Matrix4x4 pose)
    {
        var top = Vector3.Transform(new Vector3(0, mesh.High.Y, 0), pose);
        // A lamp hangs from what is highest, such as a mast.
        if (mark.night)
        {
            var at = Vector3.Transform(HighestOf(mesh), pose) - Vector3.UnitZ;
            owners[at] = mesh.Name;
            AddNightHalo(at, mark.haloSize, mark.halo);
        }
        // That of a crater rises behind its far brim: before it, one would not see how deep the crater is.
        var isCrater = mesh.Name.Begins("fire-");
        var light = top + Vector3.UnitZ * (isCrater ? 0.25f * pose.M22 : -1);
        if (mark.halo != "" && !mark.night)
        {
            // Where a crystal finds no hold, corals may grow in its place, which have no such light.
            if (!HasLight(mesh.Name) || IsCrystal(mesh.Name)) owners[light] = Props.IsTower(mesh.Name) ? "" : mesh.Name;
            AddHalo(light, mark.haloSize, mark.halo);
        }
        if (mark.fumes == "") return;
        var from = isCrater ? Vector3.Transform(new Vector3(0, FireMountains.Lake, 0), pose) : top;
        fumes.Add((pose, new Planted.Vent(mark.fumes, from, isAfloat), light));
    }

    /// <summary>The middle of a cave, of the lower one where two lie above each other.</summary>
    private Vector2 LowestCaveAt(float x)
    {
        var lowest = land.FloorEdge(x);
        foreach (var middle in CavesAt(x)) if (middle.Y < lowest.Y) lowest = middle;
        return lowest;
    }

    private Vector3 FloorOfCave(float x, float z) => shore.Behind(new Vector2(x, land.GroundBelow(LowestCaveAt(x))), z);

    /// <summary>Behind the play a floor goes on aside as well: what is below a place there began elsewhere at the cut face.</summary>
    private Vector3 FloorOfCaveBelow(Vector3 at)
    {
        var (x, floor) = (at.X, FloorOfCave(at.X, at.Z));
        for (var i = 0; i < 4; i++) floor = FloorOfCave(x += (at.X - floor.X) / 2, at.Z);
        return floor;
    }

    /// <summary>Widens a terrace into the nearest wall of its cave, and draws its lower beds aside into that. It would hang in the water like a plug.</summary>
    private void HoldByWall(ref Matrix4x4 terrace)
    {
        var (at, size) = (terrace.Translation.XY(), terrace.M22);
        var (left, right) = (WallOfCave(at, -1), WallOfCave(at, 1));
        var side = at.X - left < right - at.X ? -1 : 1;
        var (end, lip) = ((side < 0 ? left : right) + side * TerraceInRock, at.X - side * size);
        var wider = MathF.Max(1, MathF.Abs(end - lip) / (2 * size));
        if (land.OpenAt(at) <= 0 || wider > MostWidened) return;
        terrace.M11 *= wider;
        terrace.M13 -= side * TowardsCut;
        // Its steps would come out before the cut face.
        terrace.M33 *= Narrower;
        terrace.M41 = lip + side * size * wider;
        terrace.M43 -= TowardsCut;
        terrace.M21 += (end - terrace.M41) / Cliffs.TipOfTerrace.Y;
    }

    /// <summary>So deep in the nearest wall of a cave beside a place, which may lie in the rock itself.</summary>
    private Vector2 WallOfCave(Vector2 at, float deep)
    {
        var (left, right) = (WallOfCave(at, -1), WallOfCave(at, 1));
        var edge = at with { X = at.X - left < right - at.X ? left : right };
        if (float.IsInfinity(edge.X)) throw NoWall(at);
        return edge - deep * land.AwayAt(edge);
    }

    private static InvalidDataException NoWall(Vector2 at) => new(FormattableString.Invariant($"No wall of a cave is near {at}."));

    private float WallOfCave(Vector2 at, int side)
    {
        var isOpen = land.OpenAt(at) > 0;
        for (var far = 0f; far < 2 * WidestCave; far += 0.25f) if (land.OpenAt(at + new Vector2(side * far, 0)) > 0 != isOpen) return at.X + side * far;
        return side * float.PositiveInfinity;
    }

    /// <summary>What closes the water above the floor, so far behind the play.</summary>
    private Vector3 RoofAt(float x, float z) => RoofAbove(land.FloorEdge(x) + new Vector2(0, AboveFloor), z);

    private Vector3 RoofAbove(Vector2 edge, float z)
    {
        while (edge.Y < land.Map.top && land.OpenAt(edge) > 0) edge.Y += 0.25f;
        return shore.Behind(edge, z);
    }

    /// <summary>A row of icicles rises and sinks with what it hangs from, but each of them hangs straight. Level, some would begin in the water.</summary>
    private void FollowRoof(string prop, float x, ref Matrix4x4 pose)
    {
        var half = Bodies.PropMesh(prop).High.X * pose.M11;
        var (left, right) = (RoofAt(x - half, pose.M43), RoofAt(x + half, pose.M43));
        pose.M12 += pose.M11 * Math.Clamp((right.Y - left.Y) / MathF.Max(right.X - left.X, half), -MostSlanted, MostSlanted);
        // Between both ends it may be higher than at its middle.
        pose.M42 = MathF.Max(pose.M42, (left.Y + right.Y) / 2);
    }

    /// <summary>Stretches a pillar until both its ends are in the rock of its hall, all around.</summary>
    private void Span(float x, ref Matrix4x4 pose)
    {
        var (reach, low, high) = (WidestPillar * pose.M22, float.MaxValue, float.MinValue);
        for (var side = -1; side <= 1; side++)
            for (var back = -1; back <= 0; back++)
            {
                var (at, z) = (x + side * reach, MathF.Max(0, pose.M43 + back * reach));
                low = MathF.Min(low, FloorOfCave(at, z).Y);
                high = MathF.Max(high, RoofAbove(LowestCaveAt(at), z).Y);
            }
        var half = (high - low) / 2 + Dripstones.RockAtPillar;
        pose.M42 = (low + high) / 2;
        pose = Matrix4x4.CreateScale(1, MathF.Max(1, half / (Dripstones.HalfOfPillar * pose.M22)), 1) * pose;
    }

    /// <summary>So near to the roof a dripstone is like that, and further away less and less.</summary>
    private const float LikeRoof = 0.6f, UnlikeRoof = 2.6f;

    /// <summary>A dripstone that passes into its roof, in tone and light: with an end that one can see it would be a plug that carries nothing.</summary>
    private Mesh GrownFromRoof(string prop, float x, in Matrix4x4 pose)
    {
        var (mesh, edge) = (CopyOf(Bodies.PropMesh(prop)), RoofAbove(LowestCaveAt(x), 0).XY());
        var tone = new Slope(land, edge).ToneAt(pose.M43, land.AwayAt(edge).Y);
        Matrix4x4.Invert(pose, out var inside);
        (mesh.Normals, mesh.Colours) = ([.. mesh.Normals], [.. mesh.Colours]);
        for (var i = 0; i < mesh.Points.Length; i++)
        {
            var at = Vector3.Transform(mesh.Points[i], pose);
            if (ground.Nearest(at, UnlikeRoof) is not { Facing.Y: < 0 } roof) continue;
            var like = ground.Holds(at) ? 1 : Maths.SmoothStep(0, 1, Maths.Between(UnlikeRoof, LikeRoof, roof.Away));
            mesh.Normals[i] = Vector3.Lerp(mesh.Normals[i].Direction, Vector3.TransformNormal(roof.Facing, inside).Unit(), like).Unit();
            mesh.Colours[i] = Colour.Lerp(mesh.Colours[i].Colour, tone, like);
        }
        mesh.MeasureBounds();
        return mesh;
    }

    private static Vector3 HighestOf(Mesh mesh)
    {
        var highest = mesh.Points[0];
        foreach (var point in mesh.Points) if (point.Y > highest.Y) highest = point;
        return highest;
    }
}
