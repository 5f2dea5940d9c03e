/// <summary>Turns into something else when it falls into the sea.</summary>
public sealed class SpawnedObjectSwapper : Component
{
    [Stored] public Thing? m_swapObject;

    private SpawnedObject? m_spawnedObject;

    protected override void FirstFrame() => m_spawnedObject = Get<SpawnedObject>();

    protected override void Frame()
    {
        // A null m_spawnedObject passes the last test, so a thing without that component is
        // swapped too, but with no place.
        if (Thing.Position.Y >= 0 || !m_swapObject.Alive() || m_spawnedObject is { IsLeaving: true }) return;
        // Read before HandOver and KillObject, so that the replacement is spawned for the same
        // place.
        var place = m_spawnedObject.Alive() ? m_spawnedObject.spawner : null;
        SpawnerManager.Spawn(m_swapObject, place, Thing.Position, Thing.Rotation, Thing.LocalScale.X, -1);
        if (m_spawnedObject.Alive()) m_spawnedObject.HandOver();
        SpawnerManager.KillObject(Thing, true);
    }
}
