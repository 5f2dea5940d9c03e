/*
 * Prepares a place for the run. Wake first lets a live event exchange the template, because
 * AwakeZELK then derives the bounds, type, variant and reward overrides from the result. AwakeZELK
 * removes places that do not suit the chosen shark or device, registers the others with the
 * spawner manager and leaves them waiting or dead. The lot drawn here is kept in m_lot, so that
 * ChangeChance can judge the same draw again when the chance changes later.
 */
using ZELK.LiveEvents;

/// <summary>A place decides once, when it wakes, whether it exists in this run and what it gives.</summary>
public partial class Spawner
{
    private const string Gemfish = "PF_Gemfish", Zombie = "PF_EnemySharkZombie";
    private const float ScaleOfQZMZombie = 0.38f;

    protected override void Wake()
    {
        if (m_spawnObject.Alive() && LiveEventsManager.Instance.CurrentLiveEvent is { } running) SwapForEvent(running);
        AwakeZELK();
    }

    /// <summary>Some creatures come in disguise while an event runs.</summary>
    private void SwapForEvent(LiveEvent running)
    {
        switch (m_spawnObject!.Name)
        {
            case "PF_GoldPot" when running.TargetEnemyType == global::TypeAttributes.TypeID.QZMMooncake:
                replaceSpawnObject("PF_Mooncake");
                break;
            case "PF_GoldPot" when running.TargetEnemyType == global::TypeAttributes.TypeID.QZMHeartNationalDay:
                replaceSpawnObject("PF_HeartNationalDay");
                break;
            // The guard itself makes the swap. If the template is missing it fails, and the day
            // phase, shark limit and scale below stay as they were.
            case "PF_BabySealEnemy" or Zombie when RemoteConfigSwitch.liveEventHasVariable(running, QZM.ZELKRemoteConfigKey.switchKeySpawnEnemySharkZombie)
                && replaceSpawnObject("PF_QZMEnemySharkZombie"):
                m_dayPhase = NightDatEffect.Environment.DayState.AnyTime;
                // Has to be cleared before AwakeZELK, where ExistsForThisShark would still remove
                // the place for a smaller shark.
                m_minSharkType = SharkType.none;
                m_scaleMin = m_scaleMax = ScaleOfQZMZombie;
                break;
        }
    }

    public bool replaceSpawnObject(string targetName)
    {
        if (Templates.Get(targetName) is not { } target) return false;
        m_spawnObject = target;
        Get<CrateSpawnerData>()?.RemoveNow();
        return true;
    }

    protected virtual void AwakeZELK()
    {
        // UpdateSpawnerActivating never activates a place that is already On, so it starts
        // switched off and OnActivated switches it on.
        On = false;
        if (!ExistsForThisShark()) { Thing.Remove(); return; }
        if (m_state == State.dead) return;
        // SetBounds reads the position through m_transform, so this comes first.
        m_transform = Thing;
        m_state = State.waiting;
        SetBounds();
        App.spawnerManager.AddSpawner(this);
        // The template set directly wins over the one named by text; with neither, the type stays
        // at its default.
        var shown = m_spawnObject.OrNone() ?? (m_loadSpawnObject.Length > 0 ? Templates.Get(m_loadSpawnObject) : null);
        m_attrib = shown.Alive() ? shown.Get<TypeAttributes>() : null;
        if (m_attrib.Alive()) m_spawnType = m_attrib.ID;
        SetupVariant();
        // Without the flag the count stays 0: allChildrenDead is then false, and Spawn makes no
        // crew.
        if (m_destroyWhenAttachedChildrenDead) m_numChildren = Thing.GetAll<AttachedChildSpawner>().Count;
        RollForExistence();
        if (m_permanentDelete && IsGoneForGood()) m_state = State.dead;
        // IsUnique and LoadRemoteConfiguration read m_spawnObject, so a template found by name has
        // to be stored before them.
        if (!m_spawnObject.Alive()) m_spawnObject = shown;
        m_isUnique = SpawnerManager.IsUnique(m_spawnObject);
        LoadRemoteConfiguration(RemoteConfigManager.Instance);
        FindCompanions();
    }

    private bool ExistsForThisShark()
    {
        var shark = Surroundings.ChosenShark;
        return Array.IndexOf(m_dontSpawnWithShark, shark) < 0 && PlatformUtils.Instance.deviceType >= m_minDeviceQuality
            && shark >= m_minSharkType && (m_exclusiveSharkType == SharkType.none || m_exclusiveSharkType == shark);
    }

    /// <summary>Several creatures spread further than one.</summary>
    protected void SetBounds()
    {
        var width = 2 * m_randomSpawnRadius + m_extraBoundsSizeX;
        var height = 2 * m_randomSpawnRadius + m_extraBoundsSizeY;
        // The extra size is doubled as well: a radius of 4 and an extra 4 give 12 for one creature
        // and 24 for several.
        if (m_maxSpawn > 1) (width, height) = (2 * width, 2 * height);
        var centre = m_transform.Position;
        m_bounds.Set(centre.X, centre.Y, width, height);
        m_insertIntoMultipleGridCells = width >= SeveralCellsSize || height >= SeveralCellsSize;
    }

    private void RollForExistence()
    {
        // What the shark wears brings more of these, and that is not known yet.
        if (m_spawnObject.Alive() && m_spawnObject.Name == Gemfish) App.spawnerManager.AddLateRandomCheckSpawner(this);
        else PerformLateRandomCheck();
    }

    public void PerformLateRandomCheck()
    {
        // At 100 percent no lot is drawn, and m_lot stays null until a lower chance asks for one.
        if (m_randomSpawnPercent >= 100 || App.spawnerManager.m_debugIgnoreRandomSpawnPercent) return;
        // Drawn once and then kept, so asking again cannot turn a lost place into a lucky one.
        m_lot ??= Util.RandRange(0f, 100f);
        if (HasLost) m_state = State.dead;
    }

    /// <summary>
    /// A null lot compares as false, so a place that has not drawn has not lost.
    /// </summary>
    private bool HasLost => m_lot > m_randomSpawnPercent;

    /// <summary>Most places have drawn their lots before it is known what the shark wears. The lot stays, and the chance changes.</summary>
    public void ChangeChance(float percentPoints)
    {
        // Taken before the chance changes, to tell a place that is dead by its lot from one that
        // is dead for another reason. A lot of 70 loses at 60 percent; 15 points more make 75, and
        // the place waits again.
        var hadLost = HasLost;
        m_randomSpawnPercent = Math.Clamp(m_randomSpawnPercent + percentPoints, 0, 100);
        if (m_state == State.waiting) PerformLateRandomCheck();
        else if (hadLost && !HasLost && !(m_permanentDelete && IsGoneForGood())) m_state = State.waiting;
    }

    /// <summary>
    /// Both lists go by name, so places that share a name are gone together.
    /// </summary>
    private bool IsGoneForGood() => SpawnerManager.IsSpawnerPermanentlyDeleted(Thing.Name)
        || REZManager.Instance.mIsREZRun && REZManager.Instance.IsSpawnerAlreadyCollected(Thing.Name);

    private void FindCompanions()
    {
        m_spawnerOnBreakableWall = Get<SpawnerOnBreakableWall>();
        m_fishData = Get<AIGenericFishData>();
        m_collectable = Get<CollectableItemToSpawn>();
        if (m_worldObjectRelatedName.Length > 0) m_worldObjectRelated = World.Find(m_worldObjectRelatedName);
    }

    public void LoadRemoteConfiguration(RemoteConfigManager provider)
    {
        if (!m_spawnObject.Alive()) return;
        // The key is made from the template's name, as in
        // Spawner.PF_Gemfish.OverrideCoinsForKilling. A value of -5 becomes -1, which means no
        // override.
        int Read(string what, int own) => NoneIfNegative(provider.GetVariableInt($"Spawner.{m_spawnObject.Name}.{what}", own));
        m_overridePointsForKilling = Read("OverridePointsForKilling", m_overridePointsForKilling);
        m_overrideCoinsForKilling = Read("OverrideCoinsForKilling", m_overrideCoinsForKilling);
        m_overrideGemsForKilling = Read("OverrideGemsForKilling", m_overrideGemsForKilling);
    }

    /// <summary>No bite may cost the player coins.</summary>
    private static int NoneIfNegative(int reward) => Math.Max(reward, -1);

    // ---- looks

    public Variant? GetVariantComponent(Thing template)
    {
        if (template.Get<Variant>() is { } own) return own;
        // Looks only at direct children, and the first one with a Variant decides.
        foreach (var child in template.Children) if (child.Get<Variant>() is { } below) return below;
        return null;
    }

    /// <summary>All its creatures of one run look alike.</summary>
    public void SetupVariant()
    {
        if (!m_spawnObject.Alive() || GetVariantComponent(m_spawnObject) is not { } looks) return;
        // The upper bound is the last index, held at 0 when the list is empty. Without a Variant
        // the method has already returned and m_variant keeps its -1.
        m_variant = m_overrideVariant ? m_overrideVariantValue : Util.RandRange(0, Math.Max(looks.m_variants.Length - 1, 0));
    }

    public void SetREZArea() => m_rezAreaData ??= REZManager.Instance.GetAreaDataByPos(Thing.Position.XY());

    /// <summary>
    /// The manager may be gone before its places, so it is checked first.
    /// </summary>
    protected override void Removed() { if (App.spawnerManager.Alive()) App.spawnerManager.RemoveSpawner(this); }
}
