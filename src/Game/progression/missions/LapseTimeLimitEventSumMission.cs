namespace ZELK.MissionSystem;

/// <summary>So many before the time is up; then only a reset gives another chance.</summary>
public sealed class LapseTimeLimitEventSumMission : TimedEventSumMission
{
    private bool IsInTime => m_timeActive <= m_timeWindow;

    protected override bool TellsWindowAlone => requiredEventQuantity < 2;

    public override float GetActivePercentageOfCompletionNormalized() => IsInTime ? CountedShare : 0;

    protected override void EventPassed(MissionEventBase eb)
    {
        currentEventQuantity += eb.Count;
        if (HasToSetCompleted() && IsInTime) SetComplete();
    }
}
