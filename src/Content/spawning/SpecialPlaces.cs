/*
 * Sets up spawners that need more than a record can say. The templates under SpawnPlaces.Folder
 * are picked up by SpawnPlaces.Place through the creature's name, so their own spawner is used
 * instead of a plain one. The scene methods then add the giant crabs, which rely on the Lair
 * template, and the flocks of the alien sky, which bypass SpawnPlaces altogether.
 */
using SharkTide.Content.creatures;
using Area = AreaTransitionManager.Area;
using WaveInfo = AlienAirSpawner.SpawnWave.WaveInfo;

namespace SharkTide.Content.spawning;

/// <summary>The places with rules of their own.</summary>
internal static class SpecialPlaces
{
    private const float HalfOfArena = 25;

    private static readonly Vector2 lairOfCrab = new(3600, -55);

    /// <summary>
    /// The first three differ only in scale, since they share one creature and so one place
    /// template.
    /// </summary>
    private static readonly (GiantCrabType Type, string Creature, float Scale)[] crabs =
    [
        (GiantCrabType.small, "CrabGiant", 1), (GiantCrabType.medium, "CrabGiant", 1.4f), (GiantCrabType.large, "CrabGiant", 1.8f),
        (GiantCrabType.largeFinal, "CrabGiantBlack", 2.2f),
    ];

    /// <summary>
    /// The ends of the arena are children, so they follow the root to wherever Place puts it: for a
    /// lair at x 3600 they lie at 3575 and 3625.
    /// </summary>
    [Template(SpawnPlaces.Folder + "CrabGiant"), Template(SpawnPlaces.Folder + "CrabGiantBlack")]
    private static void Lair(Thing root)
    {
        new Thing("ArenaLeft", root).LocalPosition = new Vector3(-HalfOfArena, 0, 0);
        new Thing("ArenaRight", root).LocalPosition = new Vector3(HalfOfArena, 0, 0);
        root.Add<GiantCrabSpawnerData>();
        root.Add<GiantCrabSpawner>();
    }

    /// <summary>Nothing ever unlocks her, so she is there from the start.</summary>
    [Template(SpawnPlaces.Folder + "SealMum")]
    private static void SealMother(Thing root) => root.Add<SealMomLockableSpawner>().m_isUnlockedSealMom = true;

    [Scene("Master_spawn_low"), Scene("Master_spawn_medium"), Scene("Master_spawn_high")]
    private static void GiantCrabs()
    {
        foreach (var (type, creature, scale) in crabs)
        {
            if (Templates.Get(CreatureBuilder.Folder + creature) == null) continue;
            // A radius of 0 keeps the crab from being scattered around the lair.
            var life = new SpawnRegion.Inhabitant { creature = creature, radius = 0, back = -1 };
            var place = SpawnPlaces.Place("SP_GiantCrab_" + type, lairOfCrab, life, Area.CrabCave);
            // Equal ends leave nothing to chance, so each type has one fixed size.
            place.m_scaleMin = place.m_scaleMax = scale;
            // Lair has put this component on the template, which is why it can be taken for
            // granted here.
            place.Get<GiantCrabSpawnerData>()!.m_crabType = type;
        }
    }

    [Scene("Master_spawn_low"), Scene("Master_spawn_medium"), Scene("Master_spawn_high")]
    private static void AlienSky()
    {
        if (Templates.Get(CreatureBuilder.Folder + "AlienPelican") is not { } bird) return;
        var sky = new Thing("AlienAirSpawner");
        sky.Add<AreaTransitionListener>().m_area = Area.AlienWorld;
        // Larger flocks come low and often, 2 to 5 birds at heights 3 to 9; smaller ones come
        // high, with longer pauses.
        sky.Add<AlienAirSpawner>().m_spawnObjectDatas = [Wave(bird, (2, 5), (6, 10), (3, 9)), Wave(bird, (1, 3), (12, 18), (18, 30))];
    }

    private static WaveInfo Wave(Thing bird, (int Min, int Max) number, (float Min, float Max) pause, (int Min, int Max) height) => new()
    {
        Prefab = bird, NumSpawnedInWaveMin = number.Min, NumSpawnedInWaveMax = number.Max,
        WaveCooldownTimeMin = pause.Min, WaveCooldownTimeMax = pause.Max, SpawnMinHeight = height.Min, SpawnMaxHeight = height.Max,
    };
}
