using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props.afar;
using SharkTide.Content.spawning;
using static SharkTide.Content.world.planting.Poses;

namespace SharkTide.Content.world.planting;

/// <summary>What gives open water its depth, far behind the play: hills that fade into it, and swarms.</summary>
internal sealed class Horizon(Ground ground, Scenery scenery, Rooms rooms)
{
    /// <summary>So far behind the play the hills are highest, which would be seen through the foot of a bank.</summary>
    private const float HillsBehind = 100;

    private const float RoomBelowShoal = 8;

    /// <summary>Swarms come no nearer to the play.</summary>
    public const float NearestStream = 17;

    /// <summary>Two banks of one kind are seen in one picture if they stand no farther apart.</summary>
    private static readonly Vector2 sameView = new(66, 62);

    /// <summary>The crests far behind the play, and what stands on them.</summary>
    private readonly List<(string Thing, Vector3 At)> banks = [];

    /// <summary>For each kind of swarm how much room it takes, how far to each side there is only water, and how it looks.</summary>
    public static (Vector3 Room, float Open, Mesh Fish, Material Look)? SwarmOf(string thing) => thing switch
    {
        "ball" => (Shoals.BallRoom, Shoals.BallRoom.X, Shoals.Ball(), Bodies.BallLook),
        "ring" => (Shoals.RingRoom, Shoals.RingRoom.X, Shoals.Ring(), Bodies.RingLook),
        "stream" => (Shoals.StreamRoom, Vistas.Half, Shoals.Stream(), Bodies.StreamLook),
        "lanterns" => (Shoals.StreamRoom, Vistas.Half, Shoals.Lanterns(), Bodies.LanternLook),
        "shoal" => (Shoals.ShoalRoom, Vistas.Half, Shoals.Shoal(), Bodies.ShoalLook),
        _ => null,
    };

    /// <summary>The places of all banks.</summary>
    public List<Vector3> Fill()
    {
        foreach (var vista in DataFile.Records<Vista>("world/vistas.json")) if (vista.area == ground.Land.Map.name) Fill(vista);
        return banks.ConvertAll(static bank => bank.At);
    }

    private void Fill(Vista vista)
    {
        var chance = new Random(Sowing.SeedOf(vista.things[0]) + (int)vista.from);
        var next = 0;
        for (var down = 0f; down <= vista.storeys[1]; down += vista.storeys[0])
            for (var x = vista.from; x <= vista.to; x += vista.every * chance.Between(0.8f, 1.2f))
            {
                var at = new Vector3(x, -down - chance.Among(vista.top), chance.Among(vista.z));
                var (thing, side) = (OtherThanNear(vista.things, next++, at), 2 * chance.Next(2) - 1);
                if (SwarmOf(thing) is { } swarm) AddSwarm(swarm, at);
                else AddBank(thing, at, side, vista.z);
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

    private void AddSwarm((Vector3 Room, float Open, Mesh Fish, Material Look) swarm, Vector3 at)
    {
        at.Z = BetweenTowers(at, swarm.Room);
        if (IsOpen(at, RoomBelowShoal, at.Z, swarm.Open)) scenery.Add(new(swarm.Fish, swarm.Look, Posed(at, 1, 0)), new(IsSpare: true));
    }

    private void AddBank(string thing, Vector3 at, int side, float[] z)
    {
        if (!IsOpen(at, Vistas.Foot, HillsBehind, Vistas.Half)) return;
        var bank = Bodies.PropMesh(thing);
        (bank.SeenFromBelow, bank.Low.Y) = (Vistas.SeenFromBelow, -Vistas.Dissolved);
        at.Z = BetweenBanks(at, z);
        banks.Add((thing, at));
        scenery.Add(new(bank, Bodies.VistaLook, Matrix4x4.CreateScale(side, 1, 1) * Matrix4x4.CreateTranslation(at)));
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

    /// <summary>Fish that came out of the rock would be odd: they keep before or behind what is large, as near to their place as they can.</summary>
    private float BetweenTowers(Vector3 at, Vector3 room)
    {
        List<Bounds> stone = [.. rooms.Large, .. rooms.Sights.Shelves, .. rooms.Towers.ConvertAll(tower => new Bounds(
            new Vector3(tower.Top.X - tower.Wide, ground.Land.Bottom, tower.Top.Z - tower.Wide), tower.Top + new Vector3(tower.Wide, 0, tower.Wide)))];
        for (var aside = 0f; aside < 24; aside += 3)
            foreach (var z in (ReadOnlySpan<float>)[at.Z + aside, at.Z - aside])
                if (z >= NearestStream && !stone.Exists(it => it.Overlaps(new Bounds(at.WithZ(z) - room, at.WithZ(z) + room)))) return z;
        return at.Z;
    }

    /// <summary>Whether there is only water so far down, also beside it and behind it.</summary>
    private bool IsOpen(Vector3 at, float below, float back, float half)
    {
        for (var aside = -1; aside <= 1; aside++)
            foreach (var z in (ReadOnlySpan<float>)[at.Z, back])
                if (ground.SmoothAt(at.X + aside * half, z).Y > at.Y - below) return false;
        return true;
    }

    /// <summary>Swarms are so far apart, and so far behind the play: in a hall where its walls are half lost in the haze.</summary>
    private const float SwarmsEvery = 14, StepOfSwarm = 2, SwarmsLie = 8, SwarmsLieAtMouth = 4.5f;

    /// <summary>Jellyfish that drift in caves, where there would be nothing but coloured haze and dark stone.</summary>
    public void FillHalls()
    {
        foreach (var cave in ground.Land.Map.caves)
        {
            var last = new Vector2(float.MaxValue);
            for (var i = 1; i < cave.line.Length; i++)
            {
                var (from, way) = (cave.line[i - 1], cave.line[i] - cave.line[i - 1]);
                for (var along = 0f; along < way.Length(); along += StepOfSwarm)
                {
                    var at = from + way * (along / way.Length());
                    if (Vector2.Distance(at, last) < SwarmsEvery || ground.Land.Buried(at) < 0) continue;
                    var place = new Vector3(at, float.Lerp(SwarmsLieAtMouth, SwarmsLie, ground.Land.HallAt(at)));
                    if (rooms.Large.Exists(it => it.Overlaps(new Bounds(place - Shoals.SwarmRoom, place + Shoals.SwarmRoom)))) continue;
                    scenery.Add(new(Shoals.Swarm(), Bodies.SwarmLook, Posed(place, 1, 0)), new(IsSpare: true));
                    last = at;
                }
            }
        }
    }
}
