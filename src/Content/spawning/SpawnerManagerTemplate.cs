namespace SharkTide.Content.spawning;

internal static class SpawnerManagerTemplate
{
    [Template("Prefabs/Managers/SpawnerManager")]
    private static void Build(Thing root)
    {
        root.Add<SpawnerManager>().m_debugInstantRespawn = false;
        root.Add<BirdSpawner>();
    }
}
