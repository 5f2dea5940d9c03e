using System.Collections.Concurrent;
using System.Linq;
using System.Threading.Tasks;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using Member = SharkTide.Engine.CrowdView.Member;

namespace SharkTide.Content.world;

/// <summary>
/// The last word about whatever grows or lies on rock: nobody sees its foot. All that planted it before could only guess where the ground would be
/// drawn. Here that is measured, and what cannot stand is left out.
/// </summary>
internal sealed partial class Planting
{
    /// <summary>These look for their place, and so does all that lies strewn over the ground.</summary>
    private static readonly string[] rootedPlants =
    [
        "branches-", "fingers-", "tubes-", "brain-", "fan-", "table-", "anemone-", "kelp", "grass", "crystals-", "great-crystals-", "mushroom-", "lanterns-",
        "rock", "reef-head", Clinging,
    ];
    private static readonly HashSet<string> strewn =
        [.. DataFile.Records<Garden>("world/gardens.json").SelectMany(static garden => garden.between)];

    /// <summary>What people lost lies where it came to rest: on a slope it would be a sticker.</summary>
    private static readonly HashSet<string> lying =
        ["barrel", "crate", "chest", "anchor", "drum", "tyre", "can", "bottle", "plastic-bottle", "column-broken", "scallop", "conch"];

    /// <summary>Their pieces have one root. Deep in the ground that would be hidden, and they would fall apart.</summary>
    private static readonly string[] clusters = ["crystals-", "anemone-", Clinging];

    /// <summary>A foot is looked at in so many directions, so deep below the height at which the thing comes out of its ground.</summary>
    private const int SidesOfFoot = 10;
    private const float BelowFoot = 0.04f, AtGround = 0.02f;

    /// <summary>
    /// A thing goes into the ground until its foot is hidden, but no further than so much of its height; those with one root begin above their place. If
    /// that is not enough it leans out with the ground, and then it becomes smaller. Leaves that went deep would end there in broad cuts.
    /// </summary>
    private const float Above = 0.3f, Below = 0.35f, BelowCluster = 0.06f, BelowWeed = 0.1f, StepDown = 0.05f, ClusterSteps = 0.02f, LeansOut = 0.75f;
    private static readonly float[] smaller = [1, 0.75f, 0.55f];

    /// <summary>So near to its place there must be ground. Where that faces down, no bed of plants holds on to it.</summary>
    private const float NearGround = 2.5f, Underside = -0.3f;

    /// <summary>Right behind the play larger ones would be as coarse as beams, and so much larger they may be with each metre further back.</summary>
    private static readonly Vector2 largestClinging = new(1.3f, 0.2f);

    /// <summary>So much upwards grows what comes out of a wall.</summary>
    private const float Rises = 0.45f;

    /// <summary>
    /// So much upwards the ground faces at least where each of them stands: on steeper ground one would look at its foot. Fans take the place of corals
    /// there. They cling to it with a root of their own, lean out, and leave bare rock between their groups, which are so wide.
    /// </summary>
    private const float LevelForTall = 0.86f, LevelForLow = 0.76f, SteepestForPlant = 0.6f, FanLeansOut = 0.8f, GroupOnWall = 5, ShareOfWall = 0.5f;
    private static readonly string[] tall = ["kelp", "grass", "crystals-", "mushroom-", "lanterns-", "tubes-", "fingers-", "table-", "brain-"],
        low = ["branches-", "fan-", "anemone-"], weed = ["kelp", "grass"];

    /// <summary>The ground is looked at here and beside a thing.</summary>
    private static readonly Vector3[] around = [default, new(-1.5f, 0, 0), new(1.5f, 0, 0), new(0, 0, -1.5f), new(0, 0, 1.5f)];

    /// <summary>On such a slope stones would lie like stickers.</summary>
    private const float SteepForBoulder = 0.7f;

    /// <summary>On steeper ground what people lost would roll away, and an arm of an anchor would come out of it apart from its shank.</summary>
    private const float LevelForLost = 0.8f, LevelForAnchor = 0.9f;
    private const string Rubble = "rubble";

    /// <summary>
    /// So many places of a thing are looked at, in its upper half and on the way there. If more of them than this share lie in rock, only loose pieces of
    /// it would look out; of a boulder, a sharp splinter. Of crystals, bellflowers and what clings to a wall none may.
    /// </summary>
    private const int PlacesOfBody = 16;
    private const float OnTheWay = 0.7f, MostInRock = 0.25f, MostOfBoulder = 0.5f;

    /// <summary>So many of those places may lie in ice.</summary>
    private const int MostInClear = 1;

    /// <summary>The dark round the root of such a fan or of crystals, for a size of 1, and how far below its rim there is ground, as a share of it.</summary>
    private const float DarkAtRoot = 0.9f, SmallestAtRoot = 0.3f, DeepestBelowDark = 0.4f;
    private const string Clinging = "clinging-";

    /// <summary>So much the flat side of a fan faces the player at least.</summary>
    private const float FlatToPlayer = 0.5f;

    /// <summary>What hangs comes out of stone that faces down so much: on any steeper one its stem would end on bare rock.</summary>
    private const float SteepestLip = -0.4f;

    /// <summary>Bells hang below this, for a size of 1, and are turned in so many steps.</summary>
    private const float BelowRoot = -0.25f;
    private const int TurnsOfBells = 8;

    /// <summary>So near to a light are the plants of which it is.</summary>
    private const float PlantsOfLight = 3;

    private readonly Dictionary<Mesh, Vector3[]> footprints = new(), bodies = new();
    private readonly SolidRock ground = SolidRock.LandOf(land.Map.name), rocks = new();

    private ParallelOptions Hands => new() { MaxDegreeOfParallelism = hands };

    private void HideFeet()
    {
        var planted = patches.Values.SelectMany(static patch => patch).Select(static thing => thing.Mesh.Name).ToHashSet();
        foreach (var name in Props.Names)
        {
            // Those that cling to walls take the place of others.
            if (!Stands(name) || !planted.Contains(name) && !name.Begins(Clinging)) continue;
            var mesh = Bodies.PropMesh(name);
            (footprints[mesh], bodies[mesh]) = (FootprintOf(mesh), BodyOf(mesh));
        }
        foreach (var (place, patch) in patches)
            foreach (var thing in patch)
                if (!place.IsAfloat && !footprints.ContainsKey(thing.Mesh) && Props.IsRock(thing.Mesh.Name)) rocks.Add(thing.Mesh, thing.Pose);
        var changed = new ConcurrentBag<(Member From, Member? To)>();
        // One after the other: some patches hold a hundred times as much as others.
        Parallel.ForEach(Partitioner.Create(patches, EnumerablePartitionerOptions.NoBuffering), Hands, patch =>
        {
            if (patch.Key.IsAfloat) return;
            for (var i = patch.Value.Count - 1; i >= 0; i--)
            {
                var thing = patch.Value[i];
                if (thing.Mesh.Name == Rubble && FacingAround(thing.Pose.Translation)?.Y < SteepForBoulder)
                {
                    patch.Value.RemoveAt(i);
                    continue;
                }
                // Clear ice has no foot that a slope could hide.
                if (Props.IsRootedIce(thing.Mesh.Name) && thing.Pose.M43 < IceInSight && FacingAround(thing.Pose.Translation)?.Y < SteepForBoulder)
                {
                    changed.Add((thing, null));
                    patch.Value.RemoveAt(i);
                    continue;
                }
                if (thing.Mesh.Name.Begins(Hanging + Lanterns))
                {
                    if (Freed(thing) is { } free) patch.Value[i] = free;
                    else patch.Value.RemoveAt(i);
                    continue;
                }
                // What clings to the cut rock has a hollow there.
                if (thing.Pose.M43 < BehindPlay || !footprints.ContainsKey(thing.Mesh)) continue;
                var set = Settled(thing);
                if (set is { } there && (IsSwallowed(there) || IsSeenFromEdge(there))) set = null;
                if (set == thing) continue;
                changed.Add((thing, set));
                if (set is { } found) patch.Value[i] = found;
                else patch.Value.RemoveAt(i);
            }
        });
        foreach (var (from, to) in changed)
        {
            if (shades.Remove((from.Mesh, from.Pose), out var shade) && to is { } set)
                shades[(set.Mesh, set.Pose)] = ShadeUnder(set.Pose, from.Pose.Translation, shade);
            if (to is { } grown && HasDarkRoot(grown.Mesh.Name) && DarkAtRootOf(grown) is { } dark) shades[(grown.Mesh, grown.Pose)] = dark;
        }
        SpreadCrystals();
        ClearInIce();
        ClearInSights();
        ClearLonelyLights([.. changed.Where(static change => change.To == null).Select(static change => change.From.Pose.Translation.XY())]);
    }

    /// <summary>Crystals that have grown into each other show cut ends. Each has so much room, for a size of 1; the larger ones come first.</summary>
    private const float RoomOfCrystals = 0.75f;

    private void SpreadCrystals()
    {
        var (free, tight) = (new List<Vector4>(), new HashSet<Matrix4x4>());
        foreach (var pose in patches.Values.SelectMany(static patch => patch)
            .Where(static thing => IsCrystal(thing.Mesh.Name) && thing.Pose.M43 > BehindPlay).Select(static thing => thing.Pose)
            .OrderByDescending(static pose => pose.GetDeterminant()).ThenBy(static pose => pose.M41))
        {
            var (at, size) = (pose.Translation, MathF.Cbrt(pose.GetDeterminant()));
            if (free.Exists(other => Vector3.Distance(other.AsVector3(), at) < RoomOfCrystals * (other.W + size))) tight.Add(pose);
            else free.Add(new Vector4(at, size));
        }
        foreach (var patch in patches.Values) patch.RemoveAll(thing => IsCrystal(thing.Mesh.Name) && tight.Contains(thing.Pose));
    }

    /// <summary>Takes away what has grown through ice or a crystal: one would see loose twigs come out of its smooth faces.</summary>
    private void ClearInIce()
    {
        var clear = new SolidRock();
        foreach (var (place, patch) in patches)
            foreach (var thing in patch)
                if (!place.IsAfloat && IsClear(thing.Mesh.Name)) clear.Add(thing.Mesh, thing.Pose);
        Parallel.ForEach(patches, Hands, patch =>
        {
            if (!patch.Key.IsAfloat) patch.Value.RemoveAll(thing => IsStuckIn(clear, thing));
        });
    }

    private static bool IsClear(string name) => IsCrystal(name) || Props.IsRootedIce(name) || name.Begins("ice-crag");

    private bool IsStuckIn(SolidRock clear, Member thing)
    {
        if (thing.Pose.M43 < BehindPlay || IsClear(thing.Mesh.Name) || !bodies.TryGetValue(thing.Mesh, out var body)) return false;
        return Array.Exists(footprints[thing.Mesh], point => clear.Holds(Vector3.Transform(point, thing.Pose)))
            || Array.FindAll(body, point => clear.Holds(Vector3.Transform(point, thing.Pose))).Length > MostInClear;
    }

    /// <summary>Nothing may come out of these, which one knows whole.</summary>
    private static readonly string[] unbroken = ["great-jaws", "grove-caps", "saucer", "ice-arch"];

    /// <summary>On the way from its root to its corners a thing is looked at here: a thin cap would lie between two places further apart.</summary>
    private static readonly float[] alongThing = [0.3f, 0.45f, 0.6f, 0.72f, 0.84f, 0.95f];

    /// <summary>Takes away what has grown through a sight, and crystals with their root in ice, of which one would see a loose upper end.</summary>
    private void ClearInSights()
    {
        var (sights, ice) = (new List<(Bounds Room, SolidRock Shape)>(), new List<(Bounds Room, SolidRock Shape)>());
        foreach (var (place, patch) in patches)
            foreach (var thing in patch)
            {
                var isSight = Array.Exists(unbroken, thing.Mesh.Name.Begins);
                if (place.IsAfloat || !isSight && !Props.IsRootedIce(thing.Mesh.Name) && !thing.Mesh.Name.Begins("ice-crag")) continue;
                var shape = new SolidRock();
                shape.Add(thing.Mesh, thing.Pose);
                (isSight ? sights : ice).Add((View.BoxOf(thing.Pose, thing.Mesh.Low, thing.Mesh.High), shape));
            }
        // They have no back, so that whatever stands behind them would be inside as well.
        static bool IsIn((Bounds Room, SolidRock Shape) sight, Vector3 at) => sight.Room.Contains(at) && sight.Shape.Holds(at);
        bool IsStuck(Member thing)
        {
            if (!Array.Exists(growing, thing.Mesh.Name.Begins) || !bodies.TryGetValue(thing.Mesh, out var body)) return false;
            var (pose, box) = (thing.Pose, View.BoxOf(thing.Pose, thing.Mesh.Low, thing.Mesh.High));
            return sights.Exists(sight => sight.Room.Overlaps(box)
                    && Array.Exists(body, point => Array.Exists(alongThing, share => IsIn(sight, Vector3.Transform(share * point, pose)))))
                || IsCrystal(thing.Mesh.Name) && ice.Exists(sight => sight.Room.Overlaps(box)
                    && Array.FindAll(footprints[thing.Mesh], point => IsIn(sight, Vector3.Transform(point, pose))).Length > SidesOfFoot / 2);
        }
        Parallel.ForEach(patches, Hands, patch =>
        {
            if (!patch.Key.IsAfloat) patch.Value.RemoveAll(IsStuck);
        });
    }

    private static bool Stands(string prop) => Array.Exists(rootedPlants, prop.Begins) || strewn.Contains(prop);

    /// <summary>Lights of what was left out would be stains on bare rock.</summary>
    private void ClearLonelyLights(List<Vector2> gone)
    {
        bool IsLonely(Vector2 light) => gone.Exists(at => Vector2.Distance(at, light) < PlantsOfLight)
            && !patches.Values.Any(patch => patch.Exists(thing =>
                Vector2.Distance(thing.Pose.Translation.XY(), light) < PlantsOfLight && footprints.ContainsKey(thing.Mesh)));
        foreach (var patch in patches.Values) patch.RemoveAll(thing => thing.Mesh == Bodies.Halo && IsLonely(thing.Pose.Translation.XY()));
    }

    /// <summary>The same thing where nobody sees its foot, or what grows there in its place; null if nothing can.</summary>
    private Member? Settled(in Member thing)
    {
        if (FacingAround(thing.Pose.Translation) is not { } normal) return null;
        var name = thing.Mesh.Name;
        if (thing.Pose.M22 > 0 && IsWall(thing.Pose.Translation, normal) && (Array.Exists(tall, name.Begins) || Array.Exists(low, name.Begins))) return null;
        if (normal.Y < SteepForBoulder && name.Begins("rock")) return null;
        if (lying.Contains(name) && MathF.Min(normal.Y, SlopeAround(thing.Pose.Translation)) < (name == "anchor" ? LevelForAnchor : LevelForLost)) return null;
        var isTall = Array.Exists(tall, name.Begins);
        var isSteep = isTall ? normal.Y < LevelForTall || SlopeAround(thing.Pose.Translation) < LevelForTall
            : normal.Y < LevelForLow && Array.Exists(low, name.Begins);
        if (thing.Pose.M22 <= 0) return Settled(thing, normal);
        if (name == "anchor") return Settled(thing, normal) is { } anchor ? Dropped(anchor) : null;
        // The trunk of one fan on a level spot of a wall would end on bare stone.
        if (!isSteep && name.Begins("fan-") && SlopeAround(thing.Pose.Translation) < LevelForLow) return Settled(ClingingTo(normal, thing), normal);
        if (!isSteep) return Settled(thing, normal);
        // The foot of a mountain would cut off the shade of what clings right above it.
        if (IsCrystal(name) && IsAtMountain(thing.Pose.Translation)) return null;
        return Array.Exists(weed, name.Begins) || IsBare(thing.Pose.Translation) ? null : Settled(ClingingTo(normal, thing), normal);
    }

    /// <summary>An anchor that nobody laid askew leans as it fell: bolt upright it would seem to hover.</summary>
    private static Member Dropped(in Member anchor)
    {
        var pose = anchor.Pose;
        var isUpright = new Vector3(pose.M21, pose.M22, pose.M23).Unit().Y > Upright;
        return isUpright ? anchor with { Pose = Matrix4x4.CreateRotationZ(AnchorLeans) * pose } : anchor;
    }

    private const float Upright = 0.99f, AnchorLeans = 0.45f;

    /// <summary>Whether a place is so steep that whatever grew there would look like a sticker. A ledge before a cliff is none.</summary>
    private bool IsWall(Vector3 at, Vector3 normal) =>
        normal.Y < SteepestForPlant || SlopeAround(at) < SteepestForPlant && rocks.Nearest(at, NearGround) == null;

    /// <summary>Whether no group grows at a place on a wall.</summary>
    private static bool IsBare(Vector3 at) => Roughness.At((at.X + at.Z) / GroupOnWall, (at.Y + 0.5f * at.Z) / GroupOnWall) > ShareOfWall;

    /// <summary>The shade of what has sunk into a slope: it comes out of that further up, and would seem to hang above a shade that stayed behind.</summary>
    private static Member ShadeUnder(in Matrix4x4 plant, Vector3 place, in Member shade)
    {
        var (up, normal) = (new Vector3(plant.M21, plant.M22, plant.M23).Unit(), new Vector3(shade.Pose.M21, shade.Pose.M22, shade.Pose.M23));
        var (sunk, rises) = (Vector3.Dot(place - plant.Translation, normal), Vector3.Dot(up, normal));
        if (sunk <= 0 || rises < SteepestShade) return shade;
        var pose = shade.Pose;
        pose.Translation += plant.Translation + up * (sunk / rises) - place;
        return shade with { Pose = pose };
    }

    private static bool HasDarkRoot(string name) => name.Begins(Clinging) || name.Begins("anemone-") || IsCrystal(name);

    /// <summary>Little light comes to the ground round a root, of which nothing may stand out over an edge.</summary>
    private Member? DarkAtRootOf(in Member thing)
    {
        var (at, up) = (thing.Pose.Translation, new Vector3(thing.Pose.M21, thing.Pose.M22, thing.Pose.M23));
        var normal = FacingAround(at) ?? -Vector3.UnitZ;
        for (var i = 0; i < 10 && ground.Holds(at); i++) at += up * 0.05f;
        // On a rough wall there is room for a smaller one.
        for (var wide = DarkAtRoot; wide > SmallestAtRoot; wide *= 0.75f) if (DarkOn(at, normal, wide * up.Length()) is { } dark) return dark;
        return null;
    }

    private Member? DarkOn(Vector3 at, Vector3 normal, float wide)
    {
        var aside = Vector3.Cross(normal, MathF.Abs(normal.Z) > 0.9f ? Vector3.UnitY : Vector3.UnitZ).Unit();
        var (back, half) = (Vector3.Cross(aside, normal) * wide, aside * wide);
        foreach (var rim in (Vector3[])[half, -half, back, -back]) if (!IsInRock(at + rim - normal * (DeepestBelowDark * wide))) return null;
        return new Member(Bodies.Shade, Bodies.ShadeLook,
            new Matrix4x4(half.X, half.Y, half.Z, 0, normal.X, normal.Y, normal.Z, 0, back.X, back.Y, back.Z, 0, at.X, at.Y, at.Z, 1));
    }

    private Member? Settled(in Member thing, Vector3 normal)
    {
        var (foot, isCluster, pose) = (footprints[thing.Mesh], Array.Exists(clusters, thing.Mesh.Name.Begins), thing.Pose);
        var isFan = thing.Mesh.Name.Begins(Clinging);
        var (from, to, step) = isCluster ? (Above, -BelowCluster, ClusterSteps)
            : (0, Array.Exists(weed, thing.Mesh.Name.Begins) ? -BelowWeed : -Below, StepDown);
        if (!isCluster && IsHidden(foot, pose)) return thing;
        var (at, up) = (pose.Translation, new Vector3(pose.M21, pose.M22, pose.M23));
        // On a wall it still reaches for the light.
        var outwards = up.Y > 0 ? (normal with { Y = MathF.Max(normal.Y, 0) } + Rises * Vector3.UnitY).Unit() : normal;
        foreach (var size in smaller)
            for (var leans = isCluster && !isFan ? 1 : 0; leans < 2; leans++)
            {
                (pose, var height) = (Matrix4x4.CreateScale(size) * thing.Pose, size * up.Length() * thing.Mesh.High.Y);
                if (leans > 0) Swing(ref pose, up.Unit(), Vector3.Lerp(up.Unit(), outwards, LeansOut).Unit());
                if (leans > 0 && isFan) ShowFlat(ref pose, size * up.Length());
                for (var high = from; high > to; high -= step)
                {
                    pose.Translation = at + normal * (high * height);
                    if (IsHidden(foot, pose) && !(isFan && IsSwallowed(thing with { Pose = pose }))) return thing with { Pose = pose };
                }
            }
        return null;
    }

    /// <summary>Fans of the same colour that lean out of a wall, with their flat side towards the player.</summary>
    private static Member ClingingTo(Vector3 normal, in Member thing)
    {
        var (name, pose, size) = (thing.Mesh.Name, thing.Pose, new Vector3(thing.Pose.M21, thing.Pose.M22, thing.Pose.M23).Length());
        size = MathF.Min(size, largestClinging.X + largestClinging.Y * pose.M43);
        var up = (Vector3.UnitY + FanLeansOut * normal).Unit() * size;
        (pose.M21, pose.M22, pose.M23) = (up.X, up.Y, up.Z);
        ShowFlat(ref pose, size);
        var prop = Clinging + "fans" + HueOf(name);
        var look = Props.IsThin(name) ? thing.Material : Bodies.PropLook("fan-red", LightOfCrowd);
        return new Member(Bodies.PropMesh(prop), look, pose);
    }

    /// <summary>The fan that has the colour of another plant.</summary>
    private static string FanLike(string plant) => "fan" + HueOf(plant);

    private static string HueOf(string plant) => HasLight(plant) || plant.Ends("-red") ? plant[plant.LastIndexOf('-')..] : "-teal";

    private bool IsInRock(Vector3 at) => ground.Holds(at) || rocks.Holds(at);

    private bool IsHidden(Vector3[] foot, in Matrix4x4 pose)
    {
        foreach (var point in foot) if (!IsInRock(Vector3.Transform(point, pose))) return false;
        return true;
    }

    /// <summary>Whether a fan shows the player its edge, and would be a shredded strip.</summary>
    private static bool IsSeenFromEdge(in Member thing) => thing.Mesh.Name.Contains("fan")
        && MathF.Abs(thing.Pose.M33) < FlatToPlayer * new Vector3(thing.Pose.M31, thing.Pose.M32, thing.Pose.M33).Length();

    private bool IsSwallowed(in Member thing)
    {
        var isBoulder = thing.Mesh.Name.Begins("rock");
        if (!isBoulder && Props.IsRock(thing.Mesh.Name)) return false;
        var (body, inRock) = (bodies[thing.Mesh], 0);
        foreach (var point in body) if (IsInRock(Vector3.Transform(point, thing.Pose))) inRock++;
        var isWhole = thing.Mesh.Name.Begins(Lanterns) || thing.Mesh.Name.Begins(Clinging) || IsCrystal(thing.Mesh.Name);
        return inRock > (isWhole ? 0 : (isBoulder ? MostOfBoulder : MostInRock) * body.Length);
    }

    /// <summary>Bellflowers turned so that no bell is in the stone, of which one would see loose petals; null if they cannot be.</summary>
    private Member? Freed(in Member flowers)
    {
        if (HangsFrom(flowers.Pose.Translation) > SteepestLip) return null;
        for (var i = 0; i < TurnsOfBells; i++)
        {
            var pose = Matrix4x4.CreateRotationY(i * MathF.Tau / TurnsOfBells) * flowers.Pose;
            var isStuck = Array.Exists(flowers.Mesh.Points, point => point.Y < BelowRoot && IsInRock(Vector3.Transform(point, pose)));
            if (!isStuck) return flowers with { Pose = pose };
        }
        return null;
    }

    /// <summary>How much upwards the stone faces where something that hangs from a place inside comes out of it.</summary>
    private float HangsFrom(Vector3 root)
    {
        for (var i = 0; i < 8 && IsInRock(root); i++) root.Y -= 0.1f;
        return FacingAround(root)?.Y ?? 1;
    }

    /// <summary>Places all over what one is to see of a thing.</summary>
    private static Vector3[] BodyOf(Mesh mesh)
    {
        var upper = Array.FindAll(mesh.Points, point => point.Y > mesh.High.Y / 2);
        var places = new Vector3[PlacesOfBody];
        for (var i = 0; i < places.Length; i++) places[i] = upper[i * upper.Length / places.Length] * (i % 2 == 0 ? 1 : OnTheWay);
        return places;
    }

    /// <summary>The direction of the nearest ground, unless the water hides that.</summary>
    private Vector3? FacingAround(Vector3 at)
    {
        var (land, rock) = (ground.Nearest(at, NearGround), rocks.Nearest(at, NearGround));
        var nearest = rock is { } nearer && !(land?.Away < nearer.Away) ? nearer : land;
        return nearest?.IsLost == true ? null : nearest?.Facing;
    }

    /// <summary>
    /// How much upwards the land faces as a whole, 1 where there is none: on a steep slope there are level spots, but what stands there seems to hang.
    /// </summary>
    private float SlopeAround(Vector3 at)
    {
        var (sum, count) = (0f, 0);
        foreach (var aside in around)
        {
            if (ground.Nearest(at + aside, NearGround) is not { } land) continue;
            sum += land.Facing.Y;
            count++;
        }
        return count == 0 ? 1 : sum / count;
    }

    /// <summary>How far it reaches to each side where it comes out of the ground.</summary>
    private static Vector3[] FootprintOf(Mesh mesh)
    {
        var sides = new Vector3[SidesOfFoot];
        foreach (var point in mesh.Points)
        {
            if (point.Y > AtGround) continue;
            ref var side = ref sides[(int)((MathF.Atan2(point.Z, point.X) / MathF.Tau + 1) * SidesOfFoot) % SidesOfFoot];
            if (new Vector2(point.X, point.Z).LengthSquared() > new Vector2(side.X, side.Z).LengthSquared()) side = point;
        }
        // On a thin ledge its root would hang out below.
        return [.. sides.Select(static side => side with { Y = MathF.Max(side.Y, -BelowFoot) }), new Vector3(0, MathF.Min(0, mesh.Low.Y), 0)];
    }
}
