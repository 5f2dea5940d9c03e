/*
 * Builds the root with the pools for projectiles and for sound sources. Each pool sits on a child
 * of its own, and its reference is stored in Poolers.
 */
namespace SharkTide.Content.core;

/// <summary>The objects behind the singletons that are made on first use.</summary>
internal static class Singletons
{
    [Template("Prefabs/Singletons/Poolers")]
    private static void Poolers(Thing root)
    {
        var poolers = root.Add<Poolers>();
        poolers.m_enemyLaserPooler = TimedPool(root, "EnemyLaser", "Prefabs/Projectiles/EnemyLaser");
        poolers.m_meteorPooler = TimedPool(root, "Meteor", "Prefabs/Projectiles/Meteor");
        poolers.m_volcanoMeteorPooler = TimedPool(root, "VolcanoMeteor", "Prefabs/Projectiles/VolcanoMeteor");
        poolers.m_soundPlayerAudioSourcePooler = new Thing("AudioSource", root).Add<MonoPooler>();
    }

    private static PrefabTimedMonoPooler TimedPool(Thing root, string name, string template)
    {
        var pool = new Thing(name, root).Add<PrefabTimedMonoPooler>();
        // The template is fetched while the root is being built, so the pool has its prefab before
        // anyone receives it.
        pool.m_pooledPrefab = Templates.Get(template);
        return pool;
    }
}
