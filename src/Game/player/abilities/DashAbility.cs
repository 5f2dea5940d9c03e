/// <summary>A wind-up, then a burst of speed. Which shark dashes how is still to come.</summary>
public abstract class DashAbility : ZELK.AbilityControl
{
    public bool IsOn { get; protected set; }

    /// <summary>Factor on the boost speed.</summary>
    public float Speed { get; protected set; } = 1;
}
