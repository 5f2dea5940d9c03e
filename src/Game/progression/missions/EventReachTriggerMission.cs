/// <summary>A place that missions send the shark to.</summary>
public sealed class EventReachTriggerMission : Component
{
    public enum TriggerTypes { CrabCave, VolcanoPortal, TitanicPortal, PimboCave }

    [Stored] public TriggerTypes m_triggerType;

    private readonly ReachPointMissionEvent reachEvent = new();

    /// <summary>A fish that swims by must not do the player's errand.</summary>
    protected override void TriggerEntered(Collider other)
    {
        if (GameLogic.player is not { } shark || other != shark.CachedCollider) return;
        reachEvent.m_triggerType = m_triggerType;
        ZELK.MissionSystem.MissionEventManager.Instance.EventFired(reachEvent);
    }
}
