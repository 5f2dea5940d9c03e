/// <summary>Ticks at intervals of game time.</summary>
[Unplaced("all that moves follows the game's own clocks")]
public class IntervalClock : TweenClock
{
    [Stored] public float interval = 1;

    protected override void Wake() => StartRoutine(Run());

    private IEnumerator Run()
    {
        while (true)
        {
            yield return Wait.Seconds(interval);
            // The set interval is handed out, not the time really passed; the first tick comes one
            // interval after Wake.
            OnTick(interval);
        }
    }
}
