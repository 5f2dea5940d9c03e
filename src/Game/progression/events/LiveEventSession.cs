using TransitionFramework;
using ZELK.LiveEvents;
using Region = AreaTransitionManager.Area;

/// <summary>Scores one run for a live event.</summary>
public sealed class LiveEventSession(LiveEvent liveEvent)
{
    private readonly LiveEvent m_liveEvent = liveEvent;
    private readonly Subject<int> m_currentScoreSubject = new(0);
    private readonly Subject<bool> active = new(false);
    private int m_bestScore;
    private float m_timer, m_activeTime, m_enemyTime;
    private bool m_eventWasActive, isRacing;
    private Subject<Region>? watched;

    public Subject<int> CurrentScoreSubject => m_currentScoreSubject;

    public string EventName => m_liveEvent.GetLocalisedEventName();

    /// <summary>What happens now counts: always, or while the shark is in the event's area.</summary>
    public Subject<bool> Active => active;
    public float ActiveTime => m_activeTime;

    /// <summary>Its score is the run's own time.</summary>
    public bool IsWholeRun => m_liveEvent.EventType == LiveEvent.Type.TIME_MAX && m_liveEvent.RequiredArea == Region.None;

    /// <summary>While the shark lies dead, nothing is its doing.</summary>
    private bool Counts => active && GameLogic.player is not { isDead: true };

    private int Score { get => m_currentScoreSubject; set => m_currentScoreSubject.Change(value); }
    private bool IsRace => m_liveEvent.EventType == LiveEvent.Type.ENEMY_TIME_MIN;

    public void BeginSession()
    {
        m_liveEvent.BeginSession();
        if (m_liveEvent.RequiredArea == Region.None) active.Change(true);
        // The run's state wakes before the areas' manager does.
        else if (World.Find<AreaTransitionManager>() is { } areas) (watched = areas.CurrentAreaSubject).Changed += HandleAreaChanged;
        m_eventWasActive = m_liveEvent.Active;
    }

    public void EndSession()
    {
        m_liveEvent.EndSession();
        FinaliseCurrentScore();
        Drop();
    }

    /// <summary>The run does not take part: nothing is scored, and no area is watched any more.</summary>
    public void Drop()
    {
        active.Change(false);
        if (watched != null) watched.Changed -= HandleAreaChanged;
    }

    public void PostScore()
    {
        m_liveEvent.UpdateScore(m_bestScore);
        LiveEventsManager.Instance.PostAllDirtyScores(static _ => { }, false);
    }

    public bool ShouldShowEventButtonAfterSession() => m_eventWasActive || m_liveEvent.Active;

    /// <summary>The score as the display writes it; nothing before the first point.</summary>
    public string GetLocalisedHUDScore()
    {
        var total = Score + (m_liveEvent.IsCumulativeScoreEvent ? Math.Max(m_liveEvent.ScoreToPost, 0) : 0);
        return total < 1 ? "" : m_liveEvent.GetLocalisedHUDScore(total);
    }

    private void HandleAreaChanged(object? sender, Subject<Region>.SubjectChangedEventArgs change)
    {
        if (!change.Initialising && change.OldValue == m_liveEvent.RequiredArea)
        {
            active.Change(false);
            FinaliseCurrentScore();
        }
        if (change.NewValue == m_liveEvent.RequiredArea) active.Change(true);
    }

    /// <summary>A sum goes on at the next visit of the area; otherwise each visit is an attempt of its own.</summary>
    private void FinaliseCurrentScore()
    {
        m_activeTime = 0;
        if (IsRace) return;
        if (m_liveEvent.IsCumulativeScoreEvent) m_bestScore = Score;
        else (m_bestScore, Score) = (Math.Max(m_bestScore, Score), 0);
    }

    // ---- what the run reports

    public void AddPoints(int points) { if (Counts && m_liveEvent.IsPointsEvent) Score += points; }
    public void AddCoins(int coins) { if (Counts && m_liveEvent.IsCoinsEvent) Score += coins; }

    public void AddTime(float deltaTime)
    {
        if (!Counts) return;
        m_activeTime += deltaTime;
        if (m_liveEvent.IsTimeEvent && !IsRace) CountSeconds(ref m_timer, deltaTime);
    }

    public void EatEnemy(TypeAttributes attributes)
    {
        if (!Counts || !m_liveEvent.IsEnemyTypeEvent) return;
        var target = m_liveEvent.TargetEnemyType;
        if (target == TypeAttributes.TypeID.unassigned ? attributes.OwnsToSpecie(m_liveEvent.TargetEnemySpecies) : attributes.ID == target) Score++;
    }

    public void AddGenericEvent(string genericEventKey, int count)
    {
        if (Counts && m_liveEvent.IsGenericEvent && genericEventKey == m_liveEvent.GenericEventKey) Score += count;
    }

    public void AddGenericEventTime(string genericEvent, float deltaTime) { if (Counts) Score += (int)deltaTime; }

    private void CountSeconds(ref float clock, float deltaTime)
    {
        for (clock += deltaTime; clock >= 1; clock--) Score++;
    }

    // ---- the race for one creature: its clock runs while it lives

    private bool IsRacedFor(TypeAttributes.TypeID enemyType) => IsRace && enemyType == m_liveEvent.TargetEnemyType;

    public void AddEnemyTimeMin(float deltaTime, TypeAttributes.TypeID enemyType)
    {
        if (!Counts || !IsRacedFor(enemyType)) return;
        isRacing = true;
        CountSeconds(ref m_enemyTime, deltaTime);
    }

    public void ResetEnemeyMinTimeEnvet(TypeAttributes.TypeID enemyType)
    {
        if (!active || !IsRacedFor(enemyType)) return;
        // It has got away, or somebody else was quicker.
        if (isRacing && Score > 0) Tell("IG_EVENT_RACE_LOST");
        isRacing = false;
        m_enemyTime = 0;
        m_currentScoreSubject.SetValue(0);
    }

    public void EndEnemyMinTimeEvent(TypeAttributes.TypeID enemyType)
    {
        if (!IsRacedFor(enemyType)) return;
        isRacing = false;
        m_enemyTime = 0;
        if (Score > 0) Tell("IG_EVENT_RACE_WON");
        // A best of 0 means none, so a count of 0 must not take the place of a real time.
        if (Score > 0 && (m_bestScore == 0 || Score < m_bestScore)) (m_bestScore, Score) = (Score, 0);
    }

    private void Tell(string key) => Surroundings.Announce(ScreenMessage.EPresetStyle.BigInfo,
        string.Format(Localization.Get(key), m_liveEvent.GetLocalisedEatTarget(), m_liveEvent.GetLocalisedScore(Score)));
}
