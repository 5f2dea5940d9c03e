/*
 * Turns each region record into named spawners when one of the spawn scenes is built. Fill first
 * drops inhabitants that have no template, then makes three passes: the places sown by Sowing, a
 * row along the surface, and a scattered row in the background. The passes all end in
 * SpawnPlaces.Place, which builds the spawner itself. Chance is seeded from names and numbers
 * count skipped places too, so the same data gives the same names in the same spots.
 */
using SharkTide.Content.creatures;
using SharkTide.Content.world;

namespace SharkTide.Content.spawning;

/// <summary>Fills the regions of the sea with the places where its creatures come from.</summary>
public static class SpawnRegions
{
    private const float NearBackground = 24, FarBackground = 60;

    [Scene("Master_spawn_low"), Scene("Master_spawn_medium"), Scene("Master_spawn_high")]
    private static void Build()
    {
        foreach (var region in DataFile.RecordsBelow<SpawnRegion>("spawning")) Fill(region);
    }

    private static void Fill(SpawnRegion region)
    {
        // This must come before the passes: SpawnPlaces.Place reads the template without a check,
        // and a missing creature would still take its share in Choose.
        region.lives.RemoveAll(static life => !Exists(life));
        region.floats.RemoveAll(static life => !Exists(life));
        region.behind.RemoveAll(static life => !Exists(life));
        // Sowing draws the positions from the bare seed of the name. Without the 1 added here,
        // luck would repeat those very numbers and hang together with where a place lies.
        var random = new Random(Sowing.SeedOf(region.name) + 1);
        var walls = world.ways.WallRecord.All;
        var number = 0;
        foreach (var place in Sowing.Places(region))
        {
            // One throw for each place, whoever lives there: a new neighbour in the table must not move all others.
            var luck = random.NextSingle();
            // Counted before anything is skipped, so a new wall or an empty depth leaves a gap
            // instead of renaming the later places.
            number++;
            if (walls.Exists(wall => wall.Covers(place, Sowing.Clearance))) continue;
            if (Choose(region.lives, -place.Y, luck) is { } life) Place($"SP_{region.name}_{number}", place, life, region);
        }
        FillSurface(region);
        FillBackground(region);
    }

    /// <summary>Few live among garbage.</summary>
    private static Spawner Place(string name, Vector2 at, SpawnRegion.Inhabitant life, SpawnRegion region)
    {
        var place = SpawnPlaces.Place(name, at, life, region.area);
        // With foul at 40, a chance of 50 becomes 20; at 100 it stays. The background pass calls
        // SpawnPlaces directly, so foul does not touch it.
        if (REZManager.Instance.mIsREZRun) place.m_randomSpawnPercent *= region.foul / 100;
        return place;
    }

    /// <summary>Shapes that pass by in the haze, and are out of reach.</summary>
    private static void FillBackground(SpawnRegion region)
    {
        foreach (var life in region.behind)
        {
            var random = new Random(Sowing.SeedOf(region.name + life.creature + "behind"));
            var number = 0;
            // Steps vary from 0.6 to 1.4 times every, so 60 gives 36 to 84. It must be above zero,
            // or x would never reach the end.
            for (var x = region.from + random.NextSingle() * life.every; x < region.to; x += life.every * (0.6f + 0.8f * random.NextSingle()))
            {
                // Depth and distance are drawn before the water check, so a blocked point uses up
                // as many numbers as an open one and the rest stay put.
                var depth = float.Lerp(life.depth[0], life.depth[1], random.NextSingle());
                var z = float.Lerp(NearBackground, FarBackground, random.NextSingle());
                number++;
                if (!SeaMap.IsWater(new Vector2(x, -depth), 6, region.area.ToString())) continue;
                var name = $"SP_{region.name}_Far{life.creature}_{number}";
                var place = SpawnPlaces.Place(name, new Vector2(x, -depth), life, region.area);
                // Place takes only x and y, and may have moved x away from a start, so the full
                // position is set afterwards.
                place.Thing.Position = new Vector3(x, -depth, z);
                place.Thing.Add<OutOfReach>();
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
            // From 100, with every 60 and a shift of 0.25, the points are 115, 175 and 235.
            for (var x = region.from + shift * life.every; x < region.to; x += life.every)
            {
                number++;
                if (!SeaMap.IsWater(new Vector2(x, -Sowing.Clearance), Sowing.Clearance, region.area.ToString())) continue;
                var name = $"SP_{region.name}_{life.creature}_{number}";
                Place(name, new Vector2(x, 0), life, region).m_spawnAtFixedHeight = true;
            }
        }
    }

    /// <summary>
    /// Picks by share among those that can live at this depth, or returns null if there are none.
    /// With shares 1 and 3 and a luck of 0.5, left starts at 2, falls to 1, then to -2, so the
    /// second is taken; a luck up to 0.25 takes the first.
    /// </summary>
    private static SpawnRegion.Inhabitant? Choose(List<SpawnRegion.Inhabitant> lives, float depth, float luck)
    {
        bool CanLive(SpawnRegion.Inhabitant life) => depth >= life.depth[0] && depth <= life.depth[1];
        var shares = 0f;
        foreach (var life in lives) if (CanLive(life)) shares += life.share;
        var left = luck * shares;
        foreach (var life in lives) if (CanLive(life) && (left -= life.share) <= 0) return life;
        return null;
    }
}
