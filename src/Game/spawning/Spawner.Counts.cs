/// <summary>What becomes of a place's creatures, and when the next ones come.</summary>
public partial class Spawner
{
    /// <summary>One of its creatures is gone: dead, or only out of view.</summary>
    public virtual void OnSpawnedObjectKilled(SpawnedObject sp, bool onlyCulled)
    {
        m_numActive--;
        // A boat whose crew is all dead counts as killed even if it only left the view, so it is
        // not owed.
        if (onlyCulled && !allChildrenDead)
        {
            m_numSleeping++;
            return;
        }
        // Spawn counts what it has yet to make in m_numSleeping. If the first of three dies at
        // once, none is active but two are owed, and the wait does not begin.
        if (m_numActive == 0 && m_numSleeping == 0 && m_state is State.active or State.sleeping) PrepareForNextSpawn();
        if (m_spawnerOnBreakableWall.Alive()) m_spawnerOnBreakableWall.RemoveSpawnedObject(sp.Thing);
        if (m_worldObjectRelated.Alive()) m_worldObjectRelated.On = false;
        OnSpawnedObjectedKilledEvent?.Invoke(this);
    }

    public void OnChildObjectKilled(AttachedChildSpawner child, bool onlyCulled)
    {
        if (m_destroyWhenAttachedChildrenDead && !onlyCulled) m_numChildrenAlive--;
    }

    public void PrepareForNextSpawn()
    {
        if (m_baseRespawnTime < 0 || m_permanentDelete)
        {
            m_state = State.dead;
            if (m_permanentDelete) SpawnerManager.SetSpawnerPermanentlyDeleted(Thing.Name);
            return;
        }
        var manager = App.spawnerManager;
        // A moment on the game clock, not a duration, because CanSpawnZELK compares it with
        // GameTime. At time 100, a base of 60 and a scale of 1.5 give 190.
        m_waitTime = manager.m_debugInstantRespawn
            ? 0
            : GameLogic.GameTime + m_baseRespawnTime * Util.RandRange(manager.m_respawnTimeRandomScaleMin, manager.m_respawnTimeRandomScaleMax);
        m_state = State.waiting;
        foreach (var child in Thing.GetAll<AttachedChildSpawner>()) child.Reset();
        m_numChildrenAlive = m_numChildren;
    }
}
