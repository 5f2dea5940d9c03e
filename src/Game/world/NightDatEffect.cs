/// <summary>Turns the days of the world.</summary>
public sealed partial class NightDatEffect : Component
{
    public delegate void DelegatePhaseDayChanged(Environment.DayState dayState);

    public DelegatePhaseDayChanged? OnPhaseDayChanged;

    private static NightDatEffect? instance;

    public static NightDatEffect? Instance => instance.OrNone();

    /// <summary>
    /// The one that wakes last takes the place of an earlier one; before the first there is no
    /// Instance.
    /// </summary>
    protected override void Wake() => instance = this;

    /// <summary>
    /// The answer is Morning at any time, so IsNight, which rests on it, is false.
    /// </summary>
    public Environment.DayState DayPhase() => Environment.DayState.Morning;
    public bool IsNight() => DayPhase() == Environment.DayState.Night;

    /// <summary>The days of one area.</summary>
    [Record]
    public sealed partial class Environment
    {
        public enum DayState { Sunrise, Morning, Evening, Night, AnyTime }
    }
}
