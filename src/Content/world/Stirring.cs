using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using SharkTide.Content.spawning;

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

    /// <summary>The largest passers have fins that hang so far down.</summary>
    private const float RoomBelow = 3;

    public static void Put(Land land, Thing under, List<Thing> nightly, List<Bounds> landmarks)
    {
        var circling = under.Add<Circling>();
        foreach (var entry in DataFile.Records<Entry>("world/stirring.json"))
        {
            if (entry.area != land.Map.name) continue;
            if (entry.circles != "") PutCircling(entry, land, under, circling, nightly, landmarks);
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
        ParticleView.AddTo(thing, preset)!.PlaysAtOnce = true;
        return thing.Add<NearbyEmitter>();
    }

    private static void PutCircling(Entry entry, Land land, Thing under, Circling circling, List<Thing> nightly, List<Bounds> landmarks)
    {
        var random = new Random(Sowing.SeedOf(entry.circles) + (int)entry.from);
        float Among(float low, float high) => float.Lerp(low, high, random.NextSingle());
        for (var left = entry.from; left < entry.to; left += entry.every)
            for (var depth = entry.depth[0]; depth < entry.depth[1]; depth += entry.every * Storey)
            {
                var at = new Vector3(Among(left, MathF.Min(left + entry.every, entry.to)),
                    -Among(depth, MathF.Min(depth + entry.every * Storey, entry.depth[1])), Among(entry.z[0], entry.z[^1]));
                // A school that always turned on one sail would look as if it hung there.
                for (var i = 0; i < 8 && landmarks.Exists(room => room.DistanceSquared(at) < Room * Room); i++) at.X += Room;
                if (land.OpenAt(at.XY()) < 7) continue;
                if (entry.height > 0)
                {
                    if (at.Y < HighestGround(land, at, entry.radius) + entry.height + RoomBelow * entry.size[^1]) continue;
                    var passer = new Thing(entry.circles, under, at) { LocalScale = new Vector3(Among(entry.size[0], entry.size[^1])) };
                    Bodies.Prop(passer, entry.circles);
                    circling.AddPasser(passer, entry.radius * entry.speed * Maths.ToRadians * Among(0.8f, 1.2f),
                        new Vector2(entry.radius, entry.height), Among(0, 360), entry.roll);
                    continue;
                }
                var pivot = new Thing("Circling", under, at) { LocalAngles = new Vector3(0, Among(0, 360), 0) };
                var speed = entry.speed * Among(0.8f, 1.2f);
                var animal = new Thing(entry.circles, pivot, new Vector3(0, 0, entry.radius));
                animal.LocalScale = new Vector3(Among(entry.size[0], entry.size[^1]));
                Bodies.Prop(animal, entry.circles);
                if (entry.rises) nightly.Add(pivot);
                // Who shines does not turn while it circles: its light always faces the player.
                circling.Add(pivot, speed, entry.radius, entry.nights.Length == 0 ? null : animal);
                if (entry.nights.Length == 0) continue;
                for (var colour = 0; colour < entry.nights.Length; colour++)
                {
                    var shine = new Thing("Shine", animal, new Vector3(0, 0, 0.4f)).Add<MeshView>();
                    (shine.Mesh, shine.Material) = (FarLife.LightsOfJellies(colour), NightLights.Look(Planting.LightOf(entry.nights[colour])));
                    nightly.Add(shine.Thing);
                }
            }
    }

    /// <summary>What passes low over hills would swim into them.</summary>
    private static float HighestGround(Land land, Vector3 at, float reach)
    {
        var highest = float.MinValue;
        for (var aside = -reach; aside <= reach; aside += reach / 2) highest = MathF.Max(highest, FarGround.Seen(land, at.X + aside, at.Z).Y);
        return highest;
    }
}
