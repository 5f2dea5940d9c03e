/*
 * Builds the spawner manager's prefab, with instant respawn switched off and a bird spawner that
 * gets its two birds from templates.
 */
namespace SharkTide.Content.spawning;

internal static class SpawnerManagerTemplate
{
    [Template("Prefabs/Managers/SpawnerManager")]
    private static void Build(Thing root)
    {
        root.Add<SpawnerManager>().m_debugInstantRespawn = false;
        var birds = root.Add<BirdSpawner>();
        (birds.m_pelicanPrefab, birds.m_rareBirdPrefab) = (Templates.Get("creatures/Pelican"), Templates.Get("creatures/RareBird"));
    }
}
