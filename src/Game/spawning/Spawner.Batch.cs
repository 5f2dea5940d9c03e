using TypeID = TypeAttributes.TypeID;

/// <summary>How a place gives what it has: one creature a frame.</summary>
public partial class Spawner
{
    /// <summary>The camera has come near.</summary>
    public virtual void OnActivated()
    {
        // Hidden with the wall that it hangs on, it keeps its turn until it is shown again.
        if (m_state is not (State.waiting or State.sleeping) || !Thing.IsActive) return;
        if (m_state == State.waiting) m_numChildrenAlive = m_numChildren;
        m_keepAlive = true;
        On = true;
        StartRoutine(Spawn());
        m_state = State.active;
    }

    public void OnDeactivated() { if (m_state == State.active) m_state = State.sleeping; }

    public void KeepAliveTick() => m_keepAlive = true;

    protected override void Frame()
    {
        if (App.paused) return;
        if (!m_keepAlive)
        {
            OnDeactivated();
            On = false;
        }
        m_keepAlive = m_neverDespawn;
    }

    /// <summary>
    /// What has not been made yet is owed from the start, and each one counts from the moment it exists. So the count is right
    /// whatever happens to the first ones, or to the place, before the last one is there.
    /// </summary>
    public IEnumerator Spawn()
    {
        if (m_isUnique && (AIRocketSanta.m_santasInScene > 0 || AIParaglider.m_parasInScene > 0)) yield break;
        var planned = Math.Min(m_state == State.waiting ? SizeOfNewBatch() : m_numSleeping, m_maxSpawn);
        IsGivingBack = m_state == State.sleeping;
        m_state = State.active;
        m_numSleeping = planned;
        var children = m_numChildren >= 1 ? Thing.GetAll<AttachedChildSpawner>() : null;
        var scale = Util.RandRange(m_scaleMin, m_scaleMax);
        for (var i = 0; i < planned && m_state == State.active; i++)
        {
            var made = MakeOne(scale);
            if (children != null) foreach (var child in children) MakeChild(child, made, scale);
            if (i == 0 && made.Has<Edible>()) ReportBoss();
            yield return null;
        }
        // Fallen asleep meanwhile, it still owes the rest.
        m_numSpawned = m_numActive + m_numSleeping;
    }

    private int SizeOfNewBatch()
    {
        if (GameLogic.player is { IsGoldRush: true }) return m_maxSpawn;
        return m_spawnOnlyInGoldrush ? 0 : Util.RandRange(m_minSpawn, m_maxSpawn);
    }

    private Thing MakeOne(float scale)
    {
        var offset = Util.RandInsideUnitCircle() * m_randomSpawnRadius;
        if (m_spawnAtFixedHeight) offset.Y = 0;
        var turned = m_inheritTransform ? m_transform.Rotation : Quaternion.Identity;
        var template = m_variants.Count > 0 ? Dice.Pick(m_variants) : m_spawnObject!;
        var made = SpawnerManager.Spawn(template, this, m_transform.Position + offset, turned, scale, m_variant);
        m_numActive++;
        m_numSleeping = Math.Max(m_numSleeping - 1, 0);
        if (m_inheritTransform) made.LocalScale = m_transform.LocalScale;
        if (m_attachSpawnedObjectToParent) made.Parent = m_transform.Parent;
        if (m_spawnerOnBreakableWall.Alive()) m_spawnerOnBreakableWall.AddSpawnedObject(made);
        if (m_worldObjectRelated.Alive()) m_worldObjectRelated.On = true;
        InitSpawnedObject(made);
        if (m_fishData.Alive() && made.Get<AIGenericFish>() is { } fish)
        {
            (fish.m_wanderRangeX, fish.m_wanderRangeY) = (m_fishData.m_moveRangeX, m_fishData.m_moveRangeY);
        }
        return made;
    }

    /// <summary>For places that give their creatures something to carry, before the first frame of these.</summary>
    protected virtual void InitSpawnedObject(Thing obj) { }

    /// <summary>Puts one of the crew on its seat, unless it has been eaten.</summary>
    private void MakeChild(AttachedChildSpawner child, Thing boat, float scale)
    {
        if (child.state is not (AttachedChildSpawner.State.waiting or AttachedChildSpawner.State.sleeping) || !child.m_childObject.Alive()) return;
        if (boat.Child(child.m_parentAttachPointName) is not { } seat)
        {
            ZELK.ZELKLogger.LogError($"{boat.Name} has no seat '{child.m_parentAttachPointName}'", boat);
            return;
        }
        var made = SpawnerManager.Spawn(child.m_childObject, null, seat.Position, seat.Rotation, scale, m_variant);
        made.SetParent(boat, keepWorldPose: true);
        var link = made.Add<SpawnedObject>();
        link.Init(null, child);
        child.OnSpawned(link);
    }

    private void ReportBoss()
    {
        if (m_spawnType == TypeID.helicopter) ZELKAnalytics.ReportBossSpawned(ZELKAnalytics.Boss.Helicopter);
        else if (m_spawnType == TypeID.enemySharkMegalodon) ZELKAnalytics.ReportBossSpawned(ZELKAnalytics.Boss.Megalodon);
        else if (m_spawnType == TypeID.crabGiant) ZELKAnalytics.ReportBossSpawned(ZELKAnalytics.Boss.GiantCrab);
    }
}
