using System.Linq;
using System.Runtime.InteropServices;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;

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

    /// <summary>The light before each ledge, the place of that ledge, and its radius.</summary>
    private readonly List<(Vector3 Light, Vector3 Ledge, float Size)> lit = [];

    /// <summary>On a ledge with a radius of 1: where one of these can be seen, so can what shines there.</summary>
    private static readonly Vector3[] plantsOnLedge = [new(-0.35f, 0.5f, -0.3f), new(0, 0.5f, -0.3f), new(0.35f, 0.5f, -0.3f), new(0, 0.9f, 0)];

    /// <summary>A glow on bare rock, with all that shines behind it, would be a stain.</summary>
    private void ClearLights()
    {
        var rocks = RocksBehind();
        var hidden = lit.FindAll(light => Array.TrueForAll(plantsOnLedge, plant =>
        {
            var at = light.Ledge + plant * light.Size;
            return rocks.Exists(rock => rock.Box.Low.Z < at.Z && rock.Box.Contains(at with { Z = rock.Box.Low.Z })
                && Reach(rock.Mesh, rock.Pose, at, -Vector3.UnitZ) > 0);
        }));
        foreach (var patch in patches.Values)
            patch.RemoveAll(thing => thing.Mesh == Bodies.Halo
                && hidden.Exists(light => thing.Pose.M41 == light.Light.X && thing.Pose.M43 == light.Light.Z));
    }

    /// <summary>So much of a light's radius is bright, and no further than this stone stands out of one that it cuts; nearer to the play none comes.</summary>
    private const float BrightPart = 0.5f, MostCut = 7, NearestLight = 4, BeforeCut = 0.3f;

    /// <summary>Brings lights forward out of the towers before which they hang: a rib that came through one would be a black wedge in it.</summary>
    private void FreeLights()
    {
        var rocks = RocksBehind().FindAll(static rock => Props.IsStone(rock.Mesh.Name) && rock.Box.Size.Y > Large);
        foreach (var patch in patches.Values)
            foreach (ref var thing in CollectionsMarshal.AsSpan(patch))
            {
                if (thing.Mesh != Bodies.Halo || thing.Pose.M43 < NearestLight) continue;
                var (at, half, cut) = (thing.Pose.Translation, BrightPart * thing.Mesh.High.X * thing.Pose.M11, 0f);
                var room = new Bounds(at - new Vector3(half, half, MostCut), at + new Vector3(half, half, 0));
                foreach (var rock in rocks)
                {
                    if (!rock.Box.Overlaps(room)) continue;
                    for (var i = 0; i < 25; i++)
                        cut = MathF.Max(cut, Reach(rock.Mesh, rock.Pose, at + new Vector3(i % 5 - 2, i / 5 - 2, 0) * (half / 2), -Vector3.UnitZ));
                }
                if (cut > 0 && cut < MostCut) thing = thing with { Pose = thing.Pose with { M43 = MathF.Max(NearestLight, at.Z - cut - BeforeCut) } };
            }
    }

    private List<(Mesh Mesh, Matrix4x4 Pose, Bounds Box)> RocksBehind() => patches.Values.SelectMany(static patch => patch)
        .Where(static thing => Props.IsRock(thing.Mesh.Name))
        .Select(static thing => (thing.Mesh, thing.Pose, View.BoxOf(thing.Pose, thing.Mesh.Low, thing.Mesh.High))).ToList();

    private void ClearPerches()
    {
        var rocks = RocksBehind();
        perches.RemoveAll(perch =>
        {
            var room = new Bounds(perch + belowPerch - hanging, perch + belowPerch + hanging + new Vector3(0, 0, BehindHanging));
            return IsBeforeLand(perch) || rocks.Exists(rock => rock.Box.Overlaps(room) && StandsOut(rock.Mesh, rock.Pose, room));
        });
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
