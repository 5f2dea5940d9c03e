/// <summary>Whether a place may give something now. Asked every frame while the camera is near.</summary>
public partial class Spawner
{
    /// <summary>The zombie only ever comes in its other form.</summary>
    public virtual bool CanSpawn() => !(m_spawnObject.Alive() && m_spawnObject.Name == Zombie) && CanSpawnZELK();

    /// <summary>
    /// SpawnerManager.Visit asks this of active places too, before KeepAliveTick. A refusal
    /// therefore lets an active place fall asleep, unless m_neverDespawn holds it, and sets
    /// WaitUntilOffScreen.
    /// </summary>
    public bool CanSpawnZELK()
    {
        var manager = App.spawnerManager;
        if (m_dayPhase != NightDatEffect.Environment.DayState.AnyTime && NightDatEffect.Instance is { } day
            && day.DayPhase() != m_dayPhase) return false;
        // The wait and the gold rush bind only a new batch. A sleeping place may give back what it
        // owes without either.
        if (m_state == State.waiting && m_waitTime > GameLogic.GameTime) return false;
        if (m_state == State.waiting && m_spawnOnlyInGoldrush && GameLogic.player is not { IsGoldRush: true }) return false;
        if (m_exclusiveSharkType != SharkType.none && m_exclusiveSharkType != Surroundings.ChosenShark) return false;
        if (Surroundings.PlayingShark < m_minSharkType && !manager.m_debugIgnoreMinSharkLimit) return false;
        if (GameLogic.sessionStandardCurrency < m_minCredits && !manager.m_debugIgnoreMinCreditsLimit) return false;
        return IsCollectableDue() && IsZoneCleanEnough();
    }

    private bool IsCollectableDue() => !m_collectable.Alive() || Deza._Instance._CollectablesManager
        .IsCollectableItemReadyToBeSpawned(m_collectable.collectableName, m_collectable.collectableItemSku);

    /// <summary>
    /// A percentage of 0, a run that is not a REZ run, or missing area data lets the place pass.
    /// </summary>
    private bool IsZoneCleanEnough() => m_rezCleanPercentage <= 0 || !REZManager.Instance.mIsREZRun
        || m_rezAreaData == null || m_rezAreaData.CanBeSpawned(m_rezCleanPercentage);
}
