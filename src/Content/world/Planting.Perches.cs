using System.Linq;
using System.Runtime.InteropServices;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using SharkTide.Content.world.ways;

namespace SharkTide.Content.world;

/// <summary>Leaves out what rock hides: perches below which it stands out, where things would hang half inside it, and lights of plants behind it.</summary>
internal sealed partial class Planting
{
    /// <summary>
    /// The middle of what hangs from a perch, half its size, and the water that it needs behind it: before the face of a rock it would seem to be stuck on
    /// that.
    /// </summary>
    private static readonly Vector3 belowPerch = new(0, -3, 0), hanging = new(1.2f, 2.2f, 1);
    private const float BehindHanging = 12, BeforeLand = 2.5f;

    /// <summary>From which landmark a light comes, if not from plants; "" for fire or ice, of which nothing else is seen.</summary>
    private readonly Dictionary<Vector3, string> owners = new();

    /// <summary>What a light comes from lies within this share of its width, aside, before it and behind it.</summary>
    private const float SourceAside = 0.3f, SourceBefore = 0.5f, SourceBehind = 1.2f, NearTop = 0.8f;

    /// <summary>A glow in open water or on bare rock would be a stain: where nothing is left from which it comes, or stone hides that, it goes too.</summary>
    private void ClearLights()
    {
        var all = patches.Values.SelectMany(static patch => patch).Where(static thing => !thing.Material.IsLight)
            .Select(static thing => (thing.Mesh, thing.Pose, Box: View.BoxOf(thing.Pose, thing.Mesh.Low, thing.Mesh.High))).ToList();
        var stones = all.FindAll(static thing => Props.IsRock(thing.Mesh.Name) || Props.Exists(thing.Mesh.Name) && Props.IsHewn(thing.Mesh.Name));
        var plants = all.FindAll(static thing => MayShine(thing.Mesh.Name));
        bool IsSeen(Vector3 at) => (ground.Behind(at.XY()) is not { } land || land.At.Z > at.Z)
            && !stones.Exists(stone => stone.Box.Low.Z < at.Z && stone.Box.Contains(at with { Z = stone.Box.Low.Z })
                && Reach(stone.Mesh, stone.Pose, at, -Vector3.UnitZ) > 0);
        bool IsNear(Bounds box, Vector3 at, float wide) => at.Z - box.Centre.Z < SourceBefore * wide && box.Centre.Z - at.Z < SourceBehind * wide
            && MathF.Abs(at.X - box.Centre.X) < box.Extents.X + SourceAside * wide && MathF.Abs(at.Y - box.Centre.Y) < box.Extents.Y + SourceAside * wide;
        bool HasSource(Vector3 at, float wide) => owners.GetValueOrDefault(at) is { } owner && !HasLight(owner)
            ? owner == "" || all.Exists(thing => thing.Mesh.Name == owner && IsNear(thing.Box, at, wide))
            : plants.Exists(thing => thing.Mesh.Name.Begins(owners.GetValueOrDefault(at, "")) && IsNear(thing.Box, at, wide)
                && (IsSeen(thing.Box.Centre) || IsSeen(thing.Box.Centre + new Vector3(0, NearTop * thing.Box.Extents.Y, 0))));
        foreach (var patch in patches.Values) patch.RemoveAll(thing => thing.Mesh == Bodies.Halo && !HasSource(thing.Pose.Translation, thing.Pose.M11));
    }

    private static bool MayShine(string name) => HasLight(name) || Props.Exists(name) && Props.IsThin(name);

    /// <summary>So much of a light's radius is bright.</summary>
    private const float BrightPart = 0.5f;

    /// <summary>What is so wide and high hides a light behind it, also for an eye that looks past it at such a slant.</summary>
    private const float Hiding = 5, Aslant = 0.3f, BesideTower = 0.2f;

    /// <summary>
    /// Makes each light so deep that it falls on all that stands before it, up to the play: the ground or a plant would cut a flat one in two. It stays behind
    /// what is large: one would look for its plants there.
    /// </summary>
    private void DeepenLights()
    {
        var before = patches.Values.SelectMany(static patch => patch).Where(static thing => !thing.Material.IsLight && !MayShine(thing.Mesh.Name))
            .Select(static thing => View.BoxOf(thing.Pose, thing.Mesh.Low, thing.Mesh.High))
            .Where(static box => MathF.Min(box.Size.X, box.Size.Y) > Hiding).ToList();
        var walls = WallRecord.All.FindAll(wall => wall.area.ToString() == land.Map.name);
        foreach (var patch in patches.Values)
            foreach (ref var thing in CollectionsMarshal.AsSpan(patch))
            {
                if (thing.Mesh != Bodies.Halo) continue;
                var (at, half, reach) = (thing.Pose.Translation, BrightPart * thing.Mesh.High.X * thing.Pose.M11, thing.Pose.M43);
                foreach (var box in before)
                {
                    // What stands on a ledge beside a tower lights that up as well. Only a crater hides its own fire.
                    if (box.Centre.Z + BesideTower * box.Extents.Z >= at.Z) continue;
                    // An eye beside it sees the one before the other, too.
                    var aside = half + Aslant * (at.Z - box.Centre.Z);
                    if (MathF.Abs(at.X - box.Centre.X) < box.Extents.X + aside && MathF.Abs(at.Y - box.Centre.Y) < box.Extents.Y + aside)
                        reach = MathF.Min(reach, MathF.Max(0, at.Z - box.High.Z));
                }
                if (walls.Exists(wall => wall.Covers(at.XY(), half))) reach = MathF.Min(reach, MathF.Max(0, at.Z - WallRecord.Depth));
                // It is a ball of its own width in any case, but nobody sees fire in a crater before the brim of that.
                reach = owners.GetValueOrDefault(at) == "" ? 0 : MathF.Max(reach, 0.5f * thing.Pose.M11);
                thing = thing with { Pose = thing.Pose with { M33 = 2 * reach } };
            }
    }

    private List<(Mesh Mesh, Matrix4x4 Pose, Bounds Box)> RocksBehind() => patches.Values.SelectMany(static patch => patch)
        .Where(static thing => Props.IsRock(thing.Mesh.Name))
        .Select(static thing => (thing.Mesh, thing.Pose, View.BoxOf(thing.Pose, thing.Mesh.Low, thing.Mesh.High))).ToList();

    /// <summary>
    /// The stone must hold on to a hook all round, so far from its middle and so far below its place: at the edge of a lip it would hang in the water beside
    /// that. It goes up into the stone in such steps, and no further than this.
    /// </summary>
    private const float RoundHook = 0.3f, BelowHook = 0.2f, HookUp = 0.1f, HighestHook = 0.8f;

    private void ClearPerches()
    {
        var rocks = RocksBehind();
        perches.RemoveAll(perch =>
        {
            var room = new Bounds(perch + belowPerch - hanging, perch + belowPerch + hanging + new Vector3(0, 0, BehindHanging));
            return IsBeforeLand(perch) || rocks.Exists(rock => rock.Box.Overlaps(room) && StandsOut(rock.Mesh, rock.Pose, room));
        });
        for (var i = perches.Count - 1; i >= 0; i--)
        {
            if (Held(perches[i]) is { } held) perches[i] = held;
            else perches.RemoveAt(i);
        }
    }

    private Vector3? Held(Vector3 perch)
    {
        for (var up = 0f; up < HighestHook; up += HookUp)
        {
            var (at, isHeld) = (perch + new Vector3(0, up, 0), true);
            for (var i = 0; i < 8 && isHeld; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
                isHeld = IsInRock(at + new Vector3(sin * RoundHook, -BelowHook, cos * RoundHook));
            }
            if (isHeld) return at;
        }
        return null;
    }

    /// <summary>Whether a slope comes so near to what would hang from a perch that it would cut that.</summary>
    private bool IsBeforeLand(Vector3 perch)
    {
        for (var i = 0; i < 25; i++)
        {
            var place = perch + belowPerch + new Vector3(i % 5 - 2, i / 5 - 2, 0) * 0.5f * hanging;
            if (ground.Behind(place.XY()) is { } slope && slope.At.Z < perch.Z + BeforeLand) return true;
        }
        return false;
    }

    /// <summary>Whether the front of a rock passes through a room or before it, as the player sees it.</summary>
    private static bool StandsOut(Mesh mesh, in Matrix4x4 pose, Bounds room)
    {
        for (var k = 0; k < mesh.Triangles.Length; k += 3)
        {
            var a = Vector3.Transform(mesh.Points[mesh.Triangles[k]], pose);
            var b = Vector3.Transform(mesh.Points[mesh.Triangles[k + 1]], pose);
            var c = Vector3.Transform(mesh.Points[mesh.Triangles[k + 2]], pose);
            if (!new Bounds(Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c))).Overlaps(room)) continue;
            (b, c) = (b - a, c - a);
            var area = b.X * c.Y - b.Y * c.X;
            for (var i = 0; i < 25; i++)
            {
                var way = room.Centre + new Vector3(i % 5 - 2, i / 5 - 2, 0) * 0.5f * room.Extents - a;
                var (v, w) = ((way.X * c.Y - way.Y * c.X) / area, (b.X * way.Y - b.Y * way.X) / area);
                if (v >= 0 && w >= 0 && v + w <= 1 && a.Z + v * b.Z + w * c.Z < room.High.Z) return true;
            }
        }
        return false;
    }
}
