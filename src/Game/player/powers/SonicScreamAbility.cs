namespace ZELK;

/// <summary>A scream that stuns whatever is ahead. It is silent so far.</summary>
public sealed class SonicScreamAbility : Component
{
    public bool IsInUse { get; private set; }
    public void Activate() { }
    public void OnPlayerDead() { }
    public void OnPlayerCameBackToLife() { }
}
