namespace ZELK;

/// <summary>What everything that comes along does to this run.</summary>
public partial class Player
{
    public void ApplyAccessoryGameplayEffects() { }
    public void InstantiateTrailFromAccessory(Thing trail) { }
    public void InstantiateBoostTrail() { }
}
