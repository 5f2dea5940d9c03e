using System.Linq;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using SharkTide.Content.bodies.props.afar;
using SharkTide.Content.spawning;

namespace SharkTide.Content.world;

/// <summary>What gives open water its depth, far behind the play.</summary>
internal sealed partial class Planting
{
    /// <summary>So far behind the play the hills are highest, which would be seen through the foot of a bank.</summary>
    private const float HillsBehind = 100;

    private const float RoomBelowShoal = 8;

    /// <summary>Before the first of these it is <see cref="PlantHills"/> that plants; behind the last one the ground ends.</summary>
    private const float FirstCrest = 84, LastCrest = 126, GrovesEvery = 13;

    private const float EyeBelow = 12, EyeBefore = 28;

    private const float NearestStream = 17;

    /// <summary>
    /// Swarms are so far apart, and so far behind the play: in a hall where its walls are half lost in the haze, and at its mouth right before them.
    /// </summary>
    private const float SwarmsEvery = 14, StepOfSwarm = 2, SwarmsLie = 8, SwarmsLieAtMouth = 4.5f;

    /// <summary>Two banks of one kind are seen in one picture if they stand no farther apart.</summary>
    private static readonly Vector2 sameView = new(66, 62);

    /// <summary>The crests far behind the play, and what stands on them.</summary>
    private readonly List<(string Thing, Vector3 At)> banks = [];

    private void Overlook(Vista vista)
    {
        random = new Random(Sowing.SeedOf(vista.things[0]) + (int)vista.from);
        var next = 0;
        for (var down = 0f; down <= vista.storeys[1]; down += vista.storeys[0])
            for (var x = vista.from; x <= vista.to; x += vista.every * Between(0.8f, 1.2f))
            {
                var at = new Vector3(x, -down - Among(vista.top), Among(vista.z));
                Overlook(OtherThanNear(vista.things, next++, at), at, 2 * random.Next(2) - 1, vista.z);
            }
    }

    /// <summary>The next in turn that is not seen near by already: the same hill twice, one above the other, would be a slip.</summary>
    private string OtherThanNear(string[] things, int next, Vector3 at)
    {
        for (var i = 0; i < things.Length; i++)
        {
            var thing = things[(next + i) % things.Length];
            if (!banks.Exists(it => it.Thing == thing && MathF.Abs(it.At.X - at.X) < sameView.X && MathF.Abs(it.At.Y - at.Y) < sameView.Y)) return thing;
        }
        return things[next % things.Length];
    }

    /// <summary>How far back a bank has most room from those whose flanks cross its own: on one sheet, they would tear each other.</summary>
    private float BetweenBanks(Vector3 at, float[] z)
    {
        var (best, most) = (at.Z, -1f);
        for (var back = z[0]; back <= z[1]; back++)
        {
            var room = float.MaxValue;
            foreach (var (_, other) in banks)
            {
                if (MathF.Abs(other.X - at.X) > 2 * Vistas.Wide || MathF.Abs(other.Y - at.Y) > Vistas.Dissolved) continue;
                room = MathF.Min(room, MathF.Abs(other.Z - back));
            }
            if (room > most) (best, most) = (back, room);
        }
        return most == float.MaxValue ? at.Z : best;
    }

    private void Overlook(string thing, Vector3 at, int side, float[] z)
    {
        if (thing is "shoal" or "stream" or "ball" or "ring" or "lanterns")
        {
            at.Z = BetweenTowers(at, thing switch
            {
                "ball" => Shoals.BallRoom,
                "ring" => Shoals.RingRoom,
                "shoal" => Shoals.ShoalRoom,
                _ => Shoals.StreamRoom
            });
            if (!IsOpen(at, RoomBelowShoal, at.Z, thing == "ball" ? Shoals.BallRoom.X : thing == "ring" ? Shoals.RingRoom.X : Vistas.Half)) return;
            var (fish, look) = thing switch
            {
                "ball" => (Shoals.Ball(), Bodies.BallLook),
                "ring" => (Shoals.Ring(), Bodies.RingLook),
                "stream" => (Shoals.Stream(), Bodies.StreamLook),
                "lanterns" => (Shoals.Lanterns(), Bodies.LanternLook),
                _ => (Shoals.Shoal(), Bodies.ShoalLook)
            };
            isSpare = true;
            Add(fish, look, Posed(at, 1, 0));
            isSpare = false;
            return;
        }
        if (!IsOpen(at, Vistas.Foot, HillsBehind, Vistas.Half)) return;
        var bank = Bodies.PropMesh(thing);
        (bank.SeenFromBelow, bank.Low.Y) = (Vistas.SeenFromBelow, -Vistas.Dissolved);
        at.Z = BetweenBanks(at, z);
        banks.Add((thing, at));
        Add(bank, Bodies.VistaLook, Matrix4x4.CreateScale(side, 1, 1) * Matrix4x4.CreateTranslation(at));
    }

    /// <summary>Jellyfish that drift in caves, where there would be nothing but coloured haze and dark stone.</summary>
    private void FillHalls()
    {
        isSpare = true;
        foreach (var cave in land.Map.caves)
        {
            var last = new Vector2(float.MaxValue);
            for (var i = 1; i < cave.line.Length; i++)
            {
                var (from, way) = (cave.line[i - 1], cave.line[i] - cave.line[i - 1]);
                for (var along = 0f; along < way.Length(); along += StepOfSwarm)
                {
                    var at = from + way * (along / way.Length());
                    if (Vector2.Distance(at, last) < SwarmsEvery || land.Buried(at) < 0) continue;
                    var place = new Vector3(at, float.Lerp(SwarmsLieAtMouth, SwarmsLie, land.HallAt(at)));
                    if (large.Exists(it => it.Overlaps(new Bounds(place - Shoals.SwarmRoom, place + Shoals.SwarmRoom)))) continue;
                    Add(Shoals.Swarm(), Bodies.SwarmLook, Posed(place, 1, 0));
                    last = at;
                }
            }
        }
        isSpare = false;
    }

    /// <summary>
    /// Groves up to the crests of the farthest hills, which would be one bare slope behind half of the home waters. Their place in chance is their own.
    /// </summary>
    private void CrownHills(Garden garden)
    {
        if (garden.on != Garden.Soil.floor || land.Map.ceiling.Length > 0) return;
        var others = random;
        random = new Random(Sowing.SeedOf(garden.name) + 1);
        for (var x = garden.from; x < garden.to; x += GrovesEvery * Between(0.6f, 1.4f))
        {
            var (crest, mixture) = (CrestAt(x), garden.mixtures[random.Next(garden.mixtures.Count)]);
            var (back, isWeed) = (crest - Between(0, 0.9f) * (crest - FirstCrest), garden.tall.Length > 0 && random.NextSingle() < 0.6f);
            for (var i = isWeed ? 2 : random.Next(2, 4); i > 0; i--)
            {
                var prop = isWeed ? garden.crest : mixture[random.Next(Math.Min(3, mixture.Length))];
                if (prop == garden.afar[0]) prop = garden.afar[1];
                var (at, size) = (FarGround.Seen(land, x + Between(-6, 6), back + Between(-3, 1)), Between(4.5f, 7.5f));
                var pose = Standing(at, size);
                if (crest <= FirstCrest || Array.Exists(land.Map.edges, edge => MathF.Abs(edge - at.X) < EndCliff)) continue;
                isSpare = i == 1;
                Root(prop, garden.glow, pose, size, at.XY());
            }
        }
        (isSpare, random) = (false, others);
    }

    /// <summary>How far behind the play the hills end for the eye, there where it mostly is.</summary>
    private float CrestAt(float x)
    {
        var (crest, steepest) = (0f, float.MinValue);
        for (var z = FirstCrest - 6; z <= LastCrest; z += 6)
        {
            var steepness = (FarGround.Seen(land, x, z).Y + EyeBelow) / (z + EyeBefore);
            if (steepness > steepest) (crest, steepest) = (z, steepness);
        }
        return crest;
    }

    /// <summary>Fish that came out of the rock would be odd: they keep before or behind what is large, as near to their place as they can.</summary>
    private float BetweenTowers(Vector3 at, Vector3 room)
    {
        List<Bounds> stone = [.. large, .. Pillars()];
        for (var aside = 0f; aside < 24; aside += 3)
            foreach (var z in (ReadOnlySpan<float>)[at.Z + aside, at.Z - aside])
                if (z >= NearestStream && !stone.Exists(it => it.Overlaps(new Bounds(at.WithZ(z) - room, at.WithZ(z) + room)))) return z;
        return at.Z;
    }

    /// <summary>The room of all towers, and of the shelves that they carry.</summary>
    private List<Bounds> Pillars() =>
    [
        .. towers.Select(tower => new Bounds(new Vector3(tower.Top.X - tower.Wide, land.Bottom, tower.Top.Z - tower.Wide),
            tower.Top + new Vector3(tower.Wide, 0, tower.Wide))),
        .. sights.Select(static sight => new Vector3(sight.x[0], sight.y[0], sight.z[0]) is var top ? new Bounds(
            top - new Vector3(1, LowestBed, ShelfDepth) * sight.rock, top + new Vector3(1, 0, ShelfDepth) * sight.rock) : default),
    ];

    /// <summary>What nothing can pass through: rock, and mushrooms as high as towers.</summary>
    private Predicate<Vector3> StoneOrCaps()
    {
        const float Stem = 0.35f, Room = 3;
        var caps = new List<Bounds>();
        foreach (var patch in patches.Values)
            foreach (var thing in patch)
            {
                if (!thing.Mesh.Name.Begins("great-cap")) continue;
                var cap = View.BoxOf(thing.Pose, thing.Mesh.Low, thing.Mesh.High);
                var (middle, half) = ((cap.Low + cap.High) / 2, cap.Size * (Stem / 2));
                caps.Add(cap);
                // The stem leans a little.
                caps.Add(new Bounds((middle - half).WithY(land.Bottom), middle + half));
            }
        return at => IsInRock(at) || caps.Exists(cap => cap.DistanceSquared(at) < Room * Room);
    }

    /// <summary>Whether there is only water so far down, also beside it and behind it.</summary>
    private bool IsOpen(Vector3 at, float below, float back, float half)
    {
        for (var aside = -1; aside <= 1; aside++)
            foreach (var z in (ReadOnlySpan<float>)[at.Z, back])
                if (FloorAt(at.X + aside * half, z).Y > at.Y - below) return false;
        return true;
    }
}
