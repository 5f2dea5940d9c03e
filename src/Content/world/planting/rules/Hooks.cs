using System.Linq;
using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world.planting.rules;

/// <summary>A perch has stone all round its hook, and below it no rock stands out: things would hang half inside that.</summary>
internal sealed class Hooks(Ground ground, Scenery scenery)
{
    /// <summary>
    /// The middle of what hangs from a perch, half its size, and the water that it needs behind it: before the face of a rock it would seem to be stuck on
    /// that.
    /// </summary>
    private static readonly Vector3 belowPerch = new(0, -3, 0), hanging = new(1.2f, 2.2f, 1);
    private const float BehindHanging = 12, BeforeLand = 2.5f;

    public void Hold()
    {
        var rocks = scenery.All.Where(static thing => Props.IsRock(thing.Mesh.Name))
            .Select(static thing => (Shape: new Rock(thing.Mesh, thing.Pose), Box: thing.Box())).ToList();
        var held = new List<Vector3>();
        foreach (var perch in scenery.Perches)
        {
            var room = new Bounds(perch + belowPerch - hanging, perch + belowPerch + hanging + new Vector3(0, 0, BehindHanging));
            if (!IsBeforeLand(perch) && !rocks.Exists(rock => rock.Box.Overlaps(room) && StandsOut(rock.Shape, room)) && Held(perch) is { } at) held.Add(at);
        }
        scenery.Perches.Clear();
        scenery.Perches.AddRange(held);
    }

    /// <summary>
    /// The stone must hold on to a hook all round, so far from its middle and so far below its place: at the edge of a lip it would hang in the water beside
    /// that. It goes up into the stone in such steps, and no further than this.
    /// </summary>
    private const float RoundHook = 0.3f, BelowHook = 0.2f, HookUp = 0.1f, HighestHook = 0.8f;

    private Vector3? Held(Vector3 perch)
    {
        for (var up = 0f; up < HighestHook; up += HookUp)
        {
            var at = perch + new Vector3(0, up, 0);
            if (Array.TrueForAll(Poses.Around(8), way => ground.IsRock(at + new Vector3(way.X * RoundHook, -BelowHook, way.Y * RoundHook)))) return at;
        }
        return null;
    }

    /// <summary>Whether a slope comes so near to what would hang from a perch that it would cut that.</summary>
    private bool IsBeforeLand(Vector3 perch)
    {
        for (var i = 0; i < 25; i++)
        {
            var place = perch + belowPerch + new Vector3(i % 5 - 2, i / 5 - 2, 0) * 0.5f * hanging;
            if (ground.SeenBehind(place.XY()) is { } slope && slope.At.Z < perch.Z + BeforeLand) return true;
        }
        return false;
    }

    /// <summary>Whether a rock passes through a room, as the player sees it.</summary>
    private static bool StandsOut(Rock rock, Bounds room)
    {
        for (var k = 0; k < rock.Mesh.Triangles.Length; k += 3)
        {
            var a = Vector3.Transform(rock.Mesh.Points[rock.Mesh.Triangles[k]], rock.Pose);
            var b = Vector3.Transform(rock.Mesh.Points[rock.Mesh.Triangles[k + 1]], rock.Pose);
            var c = Vector3.Transform(rock.Mesh.Points[rock.Mesh.Triangles[k + 2]], rock.Pose);
            if (!new Bounds(Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c))).Overlaps(room)) continue;
            (b, c) = (b - a, c - a);
            var area = b.X * c.Y - b.Y * c.X;
            for (var i = 0; i < 25; i++)
            {
                var way = room.Centre + new Vector3(i % 5 - 2, i / 5 - 2, 0) * 0.5f * room.Extents - a;
                var (v, w) = ((way.X * c.Y - way.Y * c.X) / area, (b.X * way.Y - b.Y * way.X) / area);
                if (v >= 0 && w >= 0 && v + w <= 1) return true;
            }
        }
        return false;
    }
}
