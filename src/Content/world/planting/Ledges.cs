using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using SharkTide.Content.bodies.props.stone;
using static SharkTide.Content.world.planting.Poses;

namespace SharkTide.Content.world.planting;

/// <summary>Ledges of towers, and what grows on them and on every other step of stone.</summary>
internal sealed class Ledges(Ground ground, Scenery scenery, Rooms rooms)
{
    /// <summary>What grows in crowds on the steps of stone has this much light of its own, so that its colours are seen in deep water.</summary>
    public const float LightOfCrowd = 0.5f;

    /// <summary>The ribs of a crag stand out so much further than its usual radius, and its ledges with them.</summary>
    public const float MostBeside = 1.6f;

    /// <summary>So high above the ground they begin: what grows on a lower one would seem to hover above that.</summary>
    private const float LowestLedge = 4;

    /// <summary>So far below its top a ledge is held.</summary>
    private const float HeldBelow = 0.3f;

    /// <summary>Nothing else has room beside the plants of a smaller ledge.</summary>
    private const float RoomyLedge = 3;

    /// <summary>Where no other light is near, something so much larger grows on a ledge, and shines. If each ledge had a light, none would be seen.</summary>
    private const float Beacon = 1.7f;
    private static readonly Vector2 beaconsApart = new(17, 10);
    private readonly List<Vector2> beacons = [];

    /// <summary>What doesn't shine must be so much larger to be seen from the play. Its light by night is so wide.</summary>
    private const float Lush = 1.5f, LedgeLight = 11;

    /// <summary>Further below the middle of its top a ledge with a radius of 1 bears nothing, and plants may stand so deep in it.</summary>
    private const float RimOfLedge = 0.15f, DeepInLedge = 0.12f;

    /// <summary>
    /// Adds one on the side that the player sees, with a tuft of what grows there: from the axis of a tower so wide, out of one of its pieces.
    /// </summary>
    public void Add(Skyline line, Vector3 axis, float radius, Rock tower, List<Rock> rocks, Random chance)
    {
        var turn = chance.Between(-1.6f, 1.6f);
        var (sin, cos) = MathF.SinCos(turn);
        var (way, size) = (new Vector3(sin, 0, -cos), radius * chance.Between(0.55f, 0.9f));
        // Piled drums of stone are round.
        var reach = !Props.IsStone(line.drums[0]) || line.IsCrag ? tower.Reach(axis - new Vector3(0, HeldBelow * size, 0), way) : 0;
        var at = axis + way * (reach > 0 ? MathF.Min(reach, MostBeside * radius) : radius) * 0.95f;
        if (at.Y < ground.At(at).Y + LowestLedge) return;
        var ledge = scenery.Add(line, line.ledge, Posed(at, size, chance.Between(-0.3f, 0.3f) - turn));
        rocks.Add(ledge);
        if (line.grows.Length == 0) return;
        var (isDay, plant) = (line.glow < Lights.Shining, Props.OnStone(chance.Pick(line.grows)));
        var isBeacon = !isDay && IsDark(at.XY());
        if (isBeacon) beacons.Add(at.XY());
        for (var i = chance.Next(2, 4); i > 0; i--)
        {
            var place = at + new Vector3(sin * 0.3f + chance.Between(-0.45f, 0.45f), 0, -cos * 0.3f + chance.Between(-0.3f, 0.2f)) * size;
            // Its top is chipped: beyond the rim a foot would hang in the water.
            var top = ledge.TopAt(place);
            for (var step = 0; step < 3 && top < at.Y - RimOfLedge * size; step++)
            {
                place = Vector3.Lerp(place, at, 0.4f);
                top = ledge.TopAt(place);
            }
            place.Y = MathF.Min(at.Y, top);
            var (other, pose) = (i == 3 ? Props.OnStone(chance.Pick(line.grows)) : plant,
                chance.Standing(place, chance.Between(1, 1.9f) * (isBeacon ? Beacon : isDay ? Lush : 1)));
            // What shines without being a beacon stays modest.
            if (!isBeacon && !isDay && i != 1 || rooms.Sights.HaveShelfAbove(place)) continue;
            var grown = size < RoomyLedge ? plant : other;
            Lift(grown, ref pose, place.Y, DeepInLedge * size);
            if (isDay) scenery.Add(new(Bodies.PropMesh(grown), NightLights.Plants, pose), new(IsSpare: i == 2));
            else scenery.Add(grown, line.glow, pose, new(IsSpare: i == 2));
        }
        if (size > RoomyLedge) Overgrow(line, ledge, at + new Vector3(sin, 0, -cos) * 0.2f * size, new Vector2(0.8f, 0.6f) * size, (int)(1.5f * size));
        if (isBeacon) scenery.Lights.Add(at with { Y = at.Y + 1.5f }, chance.Between(12, 15), plant);
        else if (isDay) scenery.Lights.AddNightly(at with { Y = at.Y + 1 }, LedgeLight, NightOf(line, at.Y));
    }

    private bool IsDark(Vector2 at) => !rooms.Sights.AreNear(at, beaconsApart)
        && !beacons.Exists(light => MathF.Abs(light.X - at.X) < beaconsApart.X && MathF.Abs(light.Y - at.Y) < beaconsApart.Y);

    /// <summary>It takes no part in chance, so the towers stand where they always did.</summary>
    public static string NightOf(Skyline line, float place) => line.nights[(int)MathF.Abs(place) % line.nights.Length];

    /// <summary>Lifts a plant whose foot would come out below its ledge, which is thin near the lip.</summary>
    private static void Lift(string plant, ref Matrix4x4 pose, float ledge, float deep) =>
        pose.M42 = MathF.Max(pose.M42, ledge - Bodies.PropMesh(plant).Low.Y * pose.Size() - deep);

    /// <summary>There must be stone a little further out than the middle of a plant.</summary>
    private const float FootOnStep = 1.15f;
    private static readonly Vector3 beforePlant = new(0, 0, 0.3f);

    /// <summary>Stems go through so much of the stone of a step.</summary>
    private const float ShareInStep = 0.7f;

    private const int PlantsOnSlab = 6;

    /// <summary>The slabs of a drum of stone jut out like ledges.</summary>
    public void OvergrowSlabs(Skyline line, Rock drum, float size)
    {
        if (size <= RoomyLedge) return;
        for (var i = 0; i < Cliffs.Slabs; i++)
            Overgrow(line, drum, Vector3.Transform(Cliffs.StepOfDrum(drum.Mesh.Name[^1] - '0', i), drum.Pose), new Vector2(0.3f, 0.16f) * size, PlantsOnSlab);
    }

    /// <summary>
    /// On a wide step one tuft would be lost, and the stone bare. It has a chance of its own, so that the towers stand where they always did.
    /// </summary>
    public void Overgrow(Skyline line, Rock rock, Vector3 step, Vector2 half, int count)
    {
        if (step.Y < ground.At(step).Y + LowestLedge || rock.Mesh.Name != Shelves.Terrace && rooms.Sights.HaveShelfAbove(step)) return;
        var chance = new Random((int)(step.X * 31 + step.Y * 7));
        var (most, large) = (Props.OnStone(chance.Pick(line.grows)), Math.Clamp(0.5f * half.X, 1, 1.35f));
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f + 0.4f);
            var aside = new Vector3(cos * half.X, 0, sin * half.Y) * MathF.Sqrt((i + 0.5f) / count);
            var (plant, size) = (i % 3 == 2 ? Props.OnStone(chance.Pick(line.grows)) : most, chance.Between(1.3f, 2.2f) * large);
            // A pool of lava is as wide as a step, and would hang over its edges like a roof.
            if (Props.Is(plant, Kind.pool)) continue;
            // Its edge is rough: where there is no stone, or a steep one, nothing stands.
            var foot = step + aside * FootOnStep;
            var (top, nearer) = (rock.TopAt(foot), rock.TopAt(foot - beforePlant));
            if (MathF.Abs(top - step.Y) > 0.7f * half.X || MathF.Abs(top - nearer) > beforePlant.Z) continue;
            // Nor may a stem stand beside it or before it, where one would see its root.
            var wide = Foot.Of(plant).Reach * size;
            bool IsBeyond(float x, float z) => rock.TopAt(foot + new Vector3(x, 0, z) * wide) < top - beforePlant.Z;
            if (IsBeyond(-1, 0) || IsBeyond(1, 0) || IsBeyond(0, -1)) continue;
            var pose = chance.Standing(step + aside with { Y = top - step.Y }, size);
            Lift(plant, ref pose, top, ShareInStep * (top - (rock.Through(foot).Under ?? top)));
            scenery.Add(plant, LightOfCrowd, pose, new(IsSpare: true));
        }
    }
}
