using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props.afar;
using SharkTide.Content.spawning;
using SharkTide.Content.world.planting;

namespace SharkTide.Content.world;

/// <summary>What moves and sounds around the play without taking part in it; "data/world/stirring.json" lists it.</summary>
internal static class Stirring
{
    public sealed class Entry
    {
        public string area = "MainMap", circles = "", drifts = "";
        public string[] nights = [];
        public Sfx[] sounds = [];
        public float from, to, every = 60, radius, height, roll = 24, speed = 20;
        public bool rises;
        public float[] depth = [8, 400], z = [20, 40], size = [1];
    }

    /// <summary>From one storey of circling animals to the next one below.</summary>
    private const float Storey = 0.6f;

    /// <summary>So far they keep from landmarks and crags.</summary>
    private const float Room = 6;

    /// <summary>A round is looked at in so many places, and moved out of stone in so many steps to each side.</summary>
    private const int PlacesOfRound = 8, PlacesOfAnimal = 31, MostMoved = 8;
    private const float StepAside = 3;

    /// <summary>One animal, or a school of them: the middle of its way, its size, how fast it is beside others, and where on its way it begins.</summary>
    public readonly record struct Round(Vector3 At, float Size, float Pace, float Turn, SwimWay? Way);

    /// <summary>Finds a place for all of it.</summary>
    /// <param name="land">Where it is.</param>
    /// <param name="landmarks">What fills the view, and what passes by keeps above that.</param>
    /// <param name="isStone">Tells whether a place lies in rock.</param>
    /// <param name="crests">The tops of far mountains, on which something stands.</param>
    public static List<(Entry Entry, List<Round> Rounds)> Plan(Land land, List<Bounds> landmarks, Predicate<Vector3> isStone, List<Vector3> crests) =>
        DataFile.Records<Entry>("world/stirring.json").FindAll(entry => entry.area == land.Map.name)
            .ConvertAll(entry => (entry, entry.circles == "" ? [] : FindRounds(entry, land, landmarks, isStone, crests)));

    /// <param name="land">Where it is.</param>
    /// <param name="under">Bears all of it.</param>
    /// <param name="nightly">Gets what wakes when it grows dark.</param>
    /// <param name="stirs">What there is.</param>
    public static void Put(Land land, Thing under, List<Thing> nightly, List<(Entry Entry, List<Round> Rounds)> stirs)
    {
        var circling = under.Add<Circling>();
        foreach (var (entry, rounds) in stirs)
        {
            foreach (var round in rounds) Put(entry, round, under, circling, nightly);
            if (entry.drifts != "") Fumes(new Thing("Drift", under), entry.drifts).Follow(entry.from, entry.to, entry.depth);
            if (entry.sounds.Length == 0) continue;
            for (var x = entry.from; x <= entry.to; x += entry.every)
            {
                var y = MathF.Max(-entry.depth[0], land.FloorEdge(x).Y);
                new Thing("Sounds", under, new Vector3(x, y, 0)).Add<PlaySfxRepeating>().m_effects = entry.sounds;
            }
        }
    }

    public static NearbyEmitter Fumes(Thing thing, string preset)
    {
        ParticleView.AddTo(thing, preset);
        foreach (var view in thing.GetAllBelow<ParticleView>()) view.PlaysAtOnce = true;
        return thing.Add<NearbyEmitter>();
    }

    private static List<Round> FindRounds(Entry entry, Land land, List<Bounds> landmarks, Predicate<Vector3> isStone, List<Vector3> crests)
    {
        var (random, rounds) = (new Random(Sowing.SeedOf(entry.circles) + (int)entry.from), new List<Round>());
        float Among(float low, float high) => float.Lerp(low, high, random.NextSingle());
        var way = entry.height > 0 ? WayOf(entry, land, landmarks) : null;
        for (var left = entry.from; left < entry.to; left += entry.every)
            for (var depth = entry.depth[0]; depth < entry.depth[1]; depth += entry.every * Storey)
            {
                var at = new Vector3(Among(left, MathF.Min(left + entry.every, entry.to)),
                    -Among(depth, MathF.Min(depth + entry.every * Storey, entry.depth[1])), Among(entry.z[0], entry.z[^1]));
                // A school that always turned on one sail would look as if it hung there.
                for (var i = 0; i < 8 && landmarks.Exists(room => room.DistanceSquared(at) < Room * Room); i++) at.X += Room;
                if (way == null && !FindRoom(ref at, entry, landmarks, isStone)) continue;
                if (land.OpenAt(at.XY()) < 7) continue;
                if (way == null)
                {
                    var (turn, pace) = (Among(0, 360), Among(0.8f, 1.2f));
                    rounds.Add(new Round(at, Among(entry.size[0], entry.size[^1]), pace, turn, null));
                    continue;
                }
                at.Y = BesideCrests(at, entry.radius, crests);
                if (at.Y >= way.HeightAt(at.X)) rounds.Add(new Round(at, Among(entry.size[0], entry.size[^1]), Among(0.8f, 1.2f), Among(0, 360), way));
            }
        return rounds;
    }

    private static void Put(Entry entry, in Round round, Thing under, Circling circling, List<Thing> nightly)
    {
        if (round.Way is { } way)
        {
            var passer = new Thing(entry.circles, under, round.At) { LocalScale = new Vector3(round.Size) };
            Bodies.Prop(passer, entry.circles);
            circling.AddPasser(passer, entry.radius * entry.speed * Maths.ToRadians * round.Pace,
                new Vector2(entry.radius, entry.height), round.Turn, entry.roll, RoomOf(entry) * round.Size, way);
            return;
        }
        var pivot = new Thing("Circling", under, round.At) { LocalAngles = new Vector3(0, round.Turn, 0) };
        var animal = new Thing(entry.circles, pivot, new Vector3(0, 0, entry.radius)) { LocalScale = new Vector3(round.Size) };
        Bodies.Prop(animal, entry.circles);
        if (entry.rises) nightly.Add(pivot);
        // Who shines does not turn while it circles: its light always faces the player.
        circling.Add(pivot, entry.speed * round.Pace, entry.radius, entry.nights.Length == 0 ? null : animal);
        for (var colour = 0; colour < entry.nights.Length; colour++)
        {
            var shine = new Thing("Shine", animal, new Vector3(0, 0, 0.4f)).Add<MeshView>();
            (shine.Mesh, shine.Material) = (FarLife.LightsOfJellies(colour), NightLights.Look(Lights.Of(entry.nights[colour])));
            nightly.Add(shine.Thing);
        }
    }

    /// <summary>Right before a crest it would carry on its back what stands there, so it passes above that, or further down before the flank.</summary>
    private static float BesideCrests(Vector3 at, float reach, List<Vector3> crests)
    {
        const float Above = 8, Below = 16;
        foreach (var crest in crests)
        {
            var over = at.Y - crest.Y;
            if (MathF.Abs(at.X - crest.X) > Vistas.Half + reach || over is > Above or < -Below) continue;
            at.Y = crest.Y + (over > (Above - Below) / 2 && crest.Y < -2 * Above ? Above : -Below);
        }
        return at.Y;
    }

    /// <summary>Moves a round along the sea until nothing of it leads through stone, a tower or a building. False if there is no such place nearby.</summary>
    private static bool FindRoom(ref Vector3 at, Entry entry, List<Bounds> landmarks, Predicate<Vector3> isStone)
    {
        var x = at.X;
        for (var i = 0; i <= 2 * MostMoved; i++)
        {
            // By turns further east and further west.
            at.X = x + (i % 2 == 0 ? -i / 2 : (i + 1) / 2) * StepAside;
            if (IsClear(at, entry, landmarks, isStone)) return true;
        }
        return false;
    }

    private static bool IsClear(Vector3 middle, Entry entry, List<Bounds> landmarks, Predicate<Vector3> isStone)
    {
        var (mesh, size) = (Bodies.PropMesh(entry.circles), entry.size[^1]);
        var (low, high) = (middle + mesh.Low * size, middle + mesh.High * size);
        var reach = new Vector3(entry.radius, 0, entry.radius);
        if (landmarks.Exists(it => it.Overlaps(new Bounds(low - reach, high + reach)))) return false;
        for (var i = 0; i < PlacesOfRound; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / PlacesOfRound);
            var at = middle + new Vector3(sin, 0, cos) * entry.radius;
            // From its crowns to the ends of its arms.
            for (var k = 0; k < PlacesOfAnimal; k++)
                if (isStone(at + mesh.Points[k * mesh.Points.Length / PlacesOfAnimal] * size)) return false;
        }
        return true;
    }

    /// <summary>How far the fins of a passer of size 1 hang down while it leans.</summary>
    private static float RoomOf(Entry entry)
    {
        var (mesh, (sin, cos)) = (Bodies.PropMesh(entry.circles), MathF.SinCos(entry.roll * Maths.ToRadians));
        return -mesh.Low.Y * cos + mesh.High.Z * sin;
    }

    /// <summary>They swim on as long as somebody looks, far past their own place.</summary>
    private static SwimWay WayOf(Entry entry, Land land, List<Bounds> landmarks)
    {
        const float Past = 300;
        var inTheWay = landmarks.FindAll(it => it.High.Z > entry.z[0] && it.Low.Z < entry.z[^1]);
        return new SwimWay(MathF.Max(entry.from - Past, land.Left), MathF.Min(entry.to + Past, land.Left + land.Columns), x =>
        {
            var highest = MathF.Max(FarGround.Seen(land, x, entry.z[0]).Y, FarGround.Seen(land, x, entry.z[^1]).Y);
            foreach (var it in inTheWay) if (x > it.Low.X && x < it.High.X) highest = MathF.Max(highest, it.High.Y);
            return highest;
        });
    }
}
