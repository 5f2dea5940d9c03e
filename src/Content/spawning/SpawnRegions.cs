using SharkTide.Content.creatures;
using SharkTide.Content.world;

namespace SharkTide.Content.spawning;

/// <summary>Fills the main sea with the places where its creatures come from.</summary>
public static class SpawnRegions
{
    /// <summary>The fastest shark moves the view by so much in a frame.</summary>
    private const float FastestView = 0.9f;

    private const float NearBackground = 24, FarBackground = 60;

    [Scene("Master_spawn_low"), Scene("Master_spawn_medium"), Scene("Master_spawn_high")]
    private static void Build()
    {
        foreach (var region in DataFile.Records<SpawnRegion>("spawning/regions.json")) Fill(region);
    }

    private static void Fill(SpawnRegion region)
    {
        region.lives.RemoveAll(static life => !Exists(life));
        region.floats.RemoveAll(static life => !Exists(life));
        region.behind.RemoveAll(static life => !Exists(life));
        var random = new Random(Sowing.SeedOf(region.name) + 1);
        var number = 0;
        foreach (var place in Sowing.Places(region.name, region.from, region.to, region.dense))
        {
            // One throw for each place, whoever lives there: a new neighbour in the table must not move all others.
            var luck = random.NextSingle();
            number++;
            if (Choose(region.lives, -place.Y, luck) is { } life) Place($"SP_{region.name}_{number}", place, life);
        }
        FillSurface(region);
        FillBackground(region);
    }

    /// <summary>Shapes that pass by in the haze, and are out of reach.</summary>
    private static void FillBackground(SpawnRegion region)
    {
        foreach (var life in region.behind)
        {
            var random = new Random(Sowing.SeedOf(region.name + life.creature + "behind"));
            var number = 0;
            for (var x = region.from + random.NextSingle() * life.every; x < region.to; x += life.every * (0.6f + 0.8f * random.NextSingle()))
            {
                var depth = float.Lerp(life.depth[0], life.depth[1], random.NextSingle());
                var z = float.Lerp(NearBackground, FarBackground, random.NextSingle());
                number++;
                if (!SeaMap.IsWater(new Vector2(x, -depth), 6)) continue;
                var place = Place($"SP_{region.name}_Far{life.creature}_{number}", new Vector2(x, -depth), life);
                place.Thing.Position = new Vector3(x, -depth, z);
                // Gold that nobody can reach would only tease.
                place.m_overrideCoinsForKilling = 0;
            }
        }
    }

    private static bool Exists(SpawnRegion.Inhabitant life) => Templates.Get(FishTemplates.Folder + life.creature) != null;

    /// <summary>In rows along the surface, each kind with a shift of its own.</summary>
    private static void FillSurface(SpawnRegion region)
    {
        foreach (var life in region.floats)
        {
            var shift = new Random(Sowing.SeedOf(region.name + life.creature)).NextSingle();
            var number = 0;
            for (var x = region.from + shift * life.every; x < region.to; x += life.every)
            {
                number++;
                if (!SeaMap.IsWater(new Vector2(x, -Sowing.Clearance), Sowing.Clearance)) continue;
                Place($"SP_{region.name}_{life.creature}_{number}", new Vector2(x, 0), life).m_spawnAtFixedHeight = true;
            }
        }
    }

    private static SpawnRegion.Inhabitant? Choose(List<SpawnRegion.Inhabitant> lives, float depth, float luck)
    {
        bool CanLive(SpawnRegion.Inhabitant life) => depth >= life.depth[0] && depth <= life.depth[1];
        var shares = 0f;
        foreach (var life in lives) if (CanLive(life)) shares += life.share;
        var left = luck * shares;
        foreach (var life in lives) if (CanLive(life) && (left -= life.share) <= 0) return life;
        return null;
    }

    public static Spawner Place(string name, Vector2 at, SpawnRegion.Inhabitant life)
    {
        var thing = new Thing(name, null, at.XY0()) { Layer = GameLayers.Spawner };
        Spawner place;
        if (life.shoal)
        {
            var shoal = thing.Add<ShoalSpawner>();
            shoal.m_shoal = AddShoal(thing, life.count[1], RoomAt(at));
            place = shoal;
        }
        else
        {
            place = thing.Add<Spawner>();
            KeepInWater(thing, life.creature, RoomAt(at));
        }
        place.m_spawnObject = Templates.Get(FishTemplates.Folder + life.creature);
        (place.m_minSpawn, place.m_maxSpawn) = (life.count[0], life.count[1]);
        (place.m_randomSpawnRadius, place.m_baseRespawnTime, place.m_minSharkType) = (life.radius, life.back, life.shark);
        place.m_extraBoundsSizeX = place.m_extraBoundsSizeY = Margin(life);
        return place;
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
    private static float RoomAt(Vector2 at)
    {
        var room = Sowing.Clearance;
        while (room < 12 && SeaMap.IsWater(at, room + 1)) room++;
        return room;
    }

    /// <summary>Between rocks creatures take smaller rounds.</summary>
    private static void KeepInWater(Thing thing, string creature, float room)
    {
        if (Templates.Get(FishTemplates.Folder + creature)!.Get<AIGenericFish>() is not { } mind || mind.m_wanderRangeY < room) return;
        var data = thing.Add<AIGenericFishData>();
        (data.m_moveRangeX, data.m_moveRangeY) = (mind.m_wanderRangeX, room - 0.5f);
    }

    private static Shoal AddShoal(Thing thing, int count, float room)
    {
        var shoal = thing.Add<Shoal>();
        (shoal.m_centreMoveRangeX, shoal.m_centreMoveRangeY, shoal.m_centreMoveSpeedX, shoal.m_centreMoveSpeedY) = (9, 0, 3, 2);
        (shoal.m_shoalRadiusX, shoal.m_shoalRadiusY) = (1.5f + count * 0.18f, 0.8f + count * 0.1f);
        shoal.m_centreMoveRangeY = Math.Clamp(room - shoal.m_shoalRadiusY, 0, 2.5f);
        (shoal.m_evadeRadiusX, shoal.m_evadeRadiusY) = (7, 4);
        return shoal;
    }
}
