using Node = ZELK.MissionSystem.EventCriteria.Criteria;

namespace ZELK.MissionSystem;

/// <summary>What both kinds of mission against the clock have: a window of time, and a clock that stands in the pause.</summary>
public abstract class TimedEventSumMission : EventSumMission
{
    [Stored] public float m_timeWindow = 60;

    /// <summary>Its texts tell the window in seconds, not in minutes.</summary>
    [Stored] public bool m_timeInSeconds;

    /// <summary>Seconds since its last reset.</summary>
    protected float m_timeActive;

    public float TimeWindow { get => m_timeWindow; set => m_timeWindow = value; }

    /// <summary>Which of the two a text with one place for a number gets.</summary>
    protected abstract bool TellsWindowAlone { get; }

    public override void PrefabUpdate() { if (!App.paused) m_timeActive += Clock.Delta; }

    public override void ResetMission()
    {
        base.ResetMission();
        m_timeActive = 0;
    }

    protected override string FormatForCriteria(string localisedText)
    {
        var window = Node.Whole(m_timeInSeconds ? m_timeWindow : m_timeWindow / 60);
        return localisedText.Contains("{1}") ? string.Format(localisedText, QuantityText, window)
            : string.Format(localisedText, TellsWindowAlone ? window : QuantityText);
    }
}
