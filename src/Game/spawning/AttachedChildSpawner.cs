/// <summary>
/// On a place where boats come from, one for each of the crew: puts it on its seat, and remembers across the time out of view
/// whether it still lives.
/// </summary>
public sealed class AttachedChildSpawner : Component
{
    public enum State { waiting, dead, alive, sleeping }

    /// <summary>Path of the seat below the boat.</summary>
    [Stored] public string m_parentAttachPointName = "";
    [Stored] public Thing? m_childObject;

    private State m_state;

    // Here the crew member itself keeps what it wants to find again.
    public Vector3 userVector0;
    public int userInt0;
    public float userFloat0;

    public State state => m_state;

    public void Reset() => m_state = State.waiting;

    public void OnSpawned(SpawnedObject spawnedObj)
    {
        if (m_state == State.sleeping) spawnedObj.Thing.Tell("RestoreSpawnedState", this);
        m_state = State.alive;
    }

    public void OnSpawnedObjectKilled(SpawnedObject spawnedObj, bool onlyCulled)
    {
        if (onlyCulled)
        {
            m_state = State.sleeping;
            spawnedObj.Thing.Tell("SaveSpawnedState", this);
        }
        else if (m_state == State.alive) m_state = State.dead;
        if (Get<Spawner>() is { } place) place.OnChildObjectKilled(this, onlyCulled);
    }
}
