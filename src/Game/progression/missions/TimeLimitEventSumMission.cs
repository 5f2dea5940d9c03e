/*
 * Keeps a sliding count of units by remembering when each one came. The ring has as many slots as
 * the target, and Expire takes off the units that have left the window, both before new ones are
 * added and before progress is read. ResetMission sizes the ring, so it must run after the target
 * is set; SetActive calls it.
 */
namespace ZELK.MissionSystem;

/// <summary>So many within any span of the window's length: what is older drops out.</summary>
public sealed class TimeLimitEventSumMission : TimedEventSumMission
{
    /// <summary>A ring with the time of each unit that counts.</summary>
    private float[] m_eatTimes = [];
    /// <summary>
    /// The head is the next slot to write, the tail the oldest unit still counted.
    /// </summary>
    private int m_head, m_tail;

    protected override bool TellsWindowAlone => requiredEventQuantity == 0;

    public override void ResetMission()
    {
        base.ResetMission();
        m_head = m_tail = 0;
        if (m_eatTimes.Length != requiredEventQuantity) m_eatTimes = new float[Math.Max(0, requiredEventQuantity)];
        else Array.Clear(m_eatTimes);
    }

    public override float GetActivePercentageOfCompletionNormalized()
    {
        Expire();
        return CountedShare;
    }

    protected override void EventPassed(MissionEventBase eb)
    {
        Expire();
        currentEventQuantity += eb.Count;
        // Completion is tested before any stamp is written, so the units that finish the mission
        // never enter the ring.
        if (HasToSetCompleted())
        {
            SetComplete();
            m_eatTimes = [];
            return;
        }
        for (var i = 0; i < eb.Count; i++)
        {
            m_eatTimes[m_head] = m_timeActive;
            m_head = (m_head + 1) % m_eatTimes.Length;
        }
    }

    private void Expire()
    {
        // The test is strict: with a window of 60, a unit stamped at 10 still counts at 70 and
        // drops out just after.
        while (currentEventQuantity >= 1 && m_eatTimes.Length > 0 && m_timeActive - m_eatTimes[m_tail] > m_timeWindow)
        {
            m_eatTimes[m_tail] = 0;
            m_tail = (m_tail + 1) % m_eatTimes.Length;
            currentEventQuantity--;
        }
    }
}
