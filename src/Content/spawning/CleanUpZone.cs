using SharkTide.Content.world;
using SharkTide.Content.world.ways;

namespace SharkTide.Content.spawning;

/// <summary>One record of "data/events/clean-up.json", and the garbage that it lays into the sea.</summary>
public sealed class CleanUpZone
{
    /// <summary>With the boss, who counts 15, a zone holds 150.</summary>
    public const int Pieces = 135;

    /// <summary>No shark feels any pressure down to here.</summary>
    public const float Deepest = -43;

    private const int PiecesOfDrift = 6, SpillMonsters = 3, Jellyfish = 4, Barrels = 3, ShoalsAtEachStep = 3;
    private const float Sky = 200, Floor = -420, Apart = 2.6f, Room = 2;

    public string sku = "";
    public float from, to;
    public Colour colour;
    public Vector2 boss;
    public string[] litter = [], shoals = [];

    private readonly List<Vector2> taken = [];
    private Random random = null!;
    private Thing group = null!;

    [Scene("Master_spawn_low"), Scene("Master_spawn_medium"), Scene("Master_spawn_high")]
    private static void Build()
    {
        // The marker below would remove all of it from any other run, which so is spared making it.
        if (!REZManager.Instance.mIsREZRun) return;
        var root = new Thing("REZ_Spawners", World.Find("Spawners") ?? new Thing("Spawners"));
        root.Add<DeactivateForX>().m_deactivateType = DeactivateForX.DeactivateType.HideIfREZNotActive;
        var (manager, areas) = (root.Add<REZSpawnerManager>(), new Thing("ColorAreas", root));
        foreach (var zone in DataFile.Records<CleanUpZone>("events/clean-up.json"))
        {
            manager.m_zones.Add(zone.Outline(areas));
            zone.Fill(new Thing(zone.sku, root));
        }
    }

    private REZArea Outline(Thing areas)
    {
        var thing = new Thing(sku, areas);
        thing.Add<ZoneOutline>().points = [new(from, Floor), new(to, Floor), new(to, Sky), new(from, Sky)];
        // In the rock, where neither the shark nor a display is.
        new Thing("NameAnchor", thing, new Vector3((from + to) / 2, -120, 0));
        var area = thing.Add<REZArea>();
        (area.m_sku, area.m_areaColor) = (sku, colour.WithAlpha(0.11f));
        return area;
    }

    private void Fill(Thing under)
    {
        (group, random) = (under, new Random(Sowing.SeedOf(sku)));
        Once("Boss", boss, "Rez_TrashBoss").Get<TrashBossSpawner>()!.m_REZZoneSku = sku;
        const int drifts = (Pieces - SpillMonsters) / PiecesOfDrift;
        for (var i = 0; i < drifts; i++) Drift(i, drifts);
        for (var i = 0; i < SpillMonsters; i++) Once($"{drifts * PiecesOfDrift + i + 1}", Spot(i, SpillMonsters), "Rez_SpillMonster");
        for (var i = 0; i < Jellyfish; i++) Once($"Jellyfish{i + 1}", Spot(i, Jellyfish), "Rez_Jellyfish");
        for (var i = 0; i < Barrels; i++) Once($"Barrel{i + 1}", Spot(i, Barrels), "Rez_ToxicBarrel");
        for (var step = 0; step < shoals.Length; step++) for (var i = 0; i < ShoalsAtEachStep; i++) Shoal(step, i);
    }

    /// <summary>A few pieces in a curved line, which one sweep takes.</summary>
    private void Drift(int index, int count)
    {
        Vector2[] line;
        do
        {
            var (start, slope, bend) = (Spot(index, count), Between(-0.5f, 0.5f), Between(-0.07f, 0.07f));
            line = new Vector2[PiecesOfDrift];
            for (var i = 0; i < line.Length; i++) line[i] = start + new Vector2(i, slope * i + bend * i * i) * Apart;
        }
        while (!Array.TrueForAll(line, at => IsFree(at, Room)));
        for (var i = 0; i < line.Length; i++) Once($"{index * PiecesOfDrift + i + 1}", line[i], litter[(index + i % 2) % litter.Length]);
    }

    /// <summary>Free water in one of so many stretches of the zone, or beside it where that has no room.</summary>
    private Vector2 Spot(int index, int count)
    {
        for (var spread = 0f; ; spread += 0.05f)
        {
            var at = new Vector2(float.Lerp(from, to, Between(index - spread, index + 1 + spread) / count), Between(Deepest, -Room));
            if (IsFree(at, Sowing.Clearance)) return at;
        }
    }

    private bool IsFree(Vector2 at, float room) => at.X > from + room && at.X < to - room && at.Y > Deepest && SeaMap.IsWater(at, room)
        && !taken.Exists(other => Vector2.Distance(at, other) < Apart) && !WallRecord.All.Exists(wall => wall.Covers(at, Sowing.Clearance));

    private float Between(float low, float high) => float.Lerp(low, high, random.NextSingle());

    /// <summary>One place for each piece: the first bite marks a place as emptied for good.</summary>
    private Spawner Once(string number, Vector2 at, string creature)
    {
        var place = SpawnPlaces.Place($"{REZManager.SpawnerPrefix}{sku}_{number}", at, new SpawnRegion.Inhabitant { creature = creature, radius = 0 });
        (place.m_permanentDelete, place.Thing.Parent) = (true, group);
        taken.Add(at);
        return place;
    }

    private void Shoal(int step, int index)
    {
        var life = new SpawnRegion.Inhabitant { creature = shoals[step], count = [7, 10], shoal = shoals[step] == "Sardine", back = 30 };
        var place = SpawnPlaces.Place($"SP_Clean{sku}_{step}{index}", Spot(index, ShoalsAtEachStep), life);
        (place.m_rezCleanPercentage, place.Thing.Parent) = ((step + 1f) / (shoals.Length + 1), group);
    }

    [Template(SpawnPlaces.Folder + "Rez_TrashBoss")]
    private static void Lair(Thing root) => root.Add<TrashBossSpawner>();
}
