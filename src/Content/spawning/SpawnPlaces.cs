using SharkTide.Content.creatures;
using SharkTide.Content.world;
using Area = AreaTransitionManager.Area;

namespace SharkTide.Content.spawning;

/// <summary>Makes the places where creatures come from, and puts those into the sea that are set by hand.</summary>
public static class SpawnPlaces
{
    /// <summary>
    /// A template "places/NAME" is what every place of the creature NAME begins as: it brings data components, the spawners of
    /// a crew, or a spawner of a special kind.
    /// </summary>
    public const string Folder = "places/";

    /// <summary>The fastest shark moves and widens the view by so much in a frame.</summary>
    private const float FastestView = 1.3f;

    [Scene("Master_spawn_low"), Scene("Master_spawn_medium"), Scene("Master_spawn_high")]
    private static void Build()
    {
        foreach (var row in DataFile.RecordsBelow<SpawnRow>("spawning/places"))
        {
            if (Templates.Get(FishTemplates.Folder + row.creature) != null) Fill(row);
        }
    }

    private static void Fill(SpawnRow row)
    {
        foreach (var at in row.Points())
        {
            // Named by where it is, which stays when its file grows: saves name the places that are empty for good.
            var name = row.name != "" ? row.name : FormattableString.Invariant($"SP_{row.creature}_{at.X:0}");
            var place = Place(name, at, row, row.area);
            (place.m_spawnAtFixedHeight, place.m_permanentDelete) = (row.on != SpawnRow.Footing.water, row.once);
            if (row.variant >= 0) (place.m_overrideVariant, place.m_overrideVariantValue) = (true, row.variant);
        }
    }

    /// <summary>One place for a creature whose template exists.</summary>
    public static Spawner Place(string name, Vector2 at, SpawnRegion.Inhabitant life, Area area = Area.MainMap, Thing? under = null)
    {
        if (area == Area.MainMap) at.X = BesideStarts(at.X, life.apart);
        var thing = Templates.Exists(Folder + life.creature) ? Templates.Make(Folder + life.creature, under: under)! : new Thing(name, under);
        thing.Name = name;
        thing.Position = at.XY0();
        thing.Layer = GameLayers.Spawner;
        var place = thing.Get<Spawner>() ?? (life.shoal ? thing.Add<ShoalSpawner>() : thing.Add<Spawner>());
        if (place is ShoalSpawner shoal) shoal.m_shoal = AddShoal(thing, life.count[1], RoomAt(at, area));
        else KeepInWater(thing, life.creature, RoomAt(at, area));
        place.m_spawnObject = Templates.Get(FishTemplates.Folder + life.creature);
        (place.m_minSpawn, place.m_maxSpawn) = (life.count[0], life.count[1]);
        place.m_randomSpawnRadius = life.radius;
        place.m_baseRespawnTime = life.back;
        place.m_minSharkType = life.shark;
        place.m_area = area;
        place.m_dayPhase = life.day;
        place.m_randomSpawnPercent = life.chance;
        (place.m_exclusiveSharkType, place.m_spawnOnlyInGoldrush) = (life.only, life.rush);
        place.m_extraBoundsSizeX = place.m_extraBoundsSizeY = MathF.Max(place.m_extraBoundsSizeX, Margin(life));
        return place;
    }

    /// <summary>Nobody is shot or bitten before he has looked around.</summary>
    private static float BesideStarts(float x, float apart)
    {
        foreach (var start in AreaMap.Of(nameof(Area.MainMap)).starts)
        {
            if (MathF.Abs(x - start.at.X) < apart) x = start.at.X + (x < start.at.X ? -apart : apart);
        }
        return x;
    }

    /// <summary>One comes a frame, and even the last one must come before the view is there.</summary>
    private static float Margin(SpawnRegion.Inhabitant life)
    {
        var length = Templates.Get(FishTemplates.Folder + life.creature)!.GetBelow<View>(withInactive: true)?.Bounds.Size.X ?? 1;
        var needed = length + FastestView * (life.count[1] + 2);
        // The size of a place for several counts double.
        return life.count[1] > 1 ? MathF.Max(needed - life.radius, 0) : 2 * needed;
    }

    /// <summary>How far water reaches around a place.</summary>
    private static float RoomAt(Vector2 at, Area area)
    {
        var room = Sowing.Clearance;
        while (room < 12 && SeaMap.IsWater(at, room + 1, area.ToString())) room++;
        return room;
    }

    /// <summary>Between rocks creatures take smaller rounds.</summary>
    private static void KeepInWater(Thing thing, string creature, float room)
    {
        if (Templates.Get(FishTemplates.Folder + creature)!.Get<AIGenericFish>() is not { } mind || mind.m_wanderRangeY < room) return;
        if (thing.Get<AIGenericFishData>() != null) return;
        var data = thing.Add<AIGenericFishData>();
        (data.m_moveRangeX, data.m_moveRangeY) = (mind.m_wanderRangeX, room - 0.5f);
    }

    private static Shoal AddShoal(Thing thing, int count, float room)
    {
        var shoal = thing.GetOrAdd<Shoal>();
        shoal.m_centreMoveRangeX = 9;
        shoal.m_centreMoveRangeY = 0;
        shoal.m_centreMoveSpeedX = 3;
        shoal.m_centreMoveSpeedY = 2;
        (shoal.m_shoalRadiusX, shoal.m_shoalRadiusY) = (1.5f + count * 0.18f, 0.8f + count * 0.1f);
        shoal.m_centreMoveRangeY = Math.Clamp(room - shoal.m_shoalRadiusY, 0, 2.5f);
        (shoal.m_evadeRadiusX, shoal.m_evadeRadiusY) = (7, 4);
        // One look around for all its members.
        shoal.m_evadeCheck = true;
        return shoal;
    }
}
