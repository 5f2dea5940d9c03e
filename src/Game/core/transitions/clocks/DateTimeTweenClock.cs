/// <summary>Ticks once a frame with the seconds that passed outside the game.</summary>
[Unplaced("all that moves follows the game's own clocks")]
public class DateTimeTweenClock : TweenClock
{
    // Universal time: a change to summer time must not look like an hour.
    private DateTime m_lastTickTime;

    protected override void Wake()
    {
        m_lastTickTime = Clock.UtcNow;
        StartRoutine(Run());
    }

    private IEnumerator Run()
    {
        while (true)
        {
            var now = Clock.UtcNow;
            OnTick((float)(now - m_lastTickTime).TotalSeconds);
            m_lastTickTime = now;
            yield return null;
        }
    }
}
