namespace ZELK;

/// <summary>Has a creature use its ability from time to time. None does yet.</summary>
public partial class AbilityControlAI : Component
{
    /// <summary>Not before these seconds are over.</summary>
    public void RestartCycle(float downTime) { }
}
