/*
 * Ties a live event to the state of one run, with activity and score held as subjects that others
 * can watch. The methods that report play have empty bodies, so calling them changes neither
 * subject.
 */
using ZELK.LiveEvents;

/// <summary>Scores one run for a live event.</summary>
public partial class LiveEventSession(LiveEvent liveEvent)
{
    public LiveEvent LiveEvent => liveEvent;
    public TransitionFramework.Subject<bool> Active { get; } = new(false);
    public TransitionFramework.Subject<int> CurrentScoreSubject { get; } = new(0);

    /// <summary>The score as the display writes it; nothing before the first point.</summary>
    public string GetLocalisedHUDScore() => "";

    /// <summary>
    /// Set from outside; AddTime does not add to it.
    /// </summary>
    public float ActiveTime { get; set; }

    public void BeginSession() { }
    public void EndSession() { }
    public void PostScore() { }
    public void AddPoints(int points) { }
    public void AddCoins(int coins) { }
    public void AddTime(float deltaTime) { }
    /// <summary>
    /// Reached from MuseumManager.IncreaseTimesEaten, which passes on only attributes that are
    /// alive.
    /// </summary>
    public void EatEnemy(TypeAttributes attributes) { }
    public void AddGenericEvent(string genericEventKey, int count) { }
    public void AddEnemyTimeMin(float deltaTime, TypeAttributes.TypeID enemyType) { }
    public void ResetEnemeyMinTimeEnvet(TypeAttributes.TypeID enemyType) { }
    public void EndEnemyMinTimeEvent(TypeAttributes.TypeID enemyType) { }
}
