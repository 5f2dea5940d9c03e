namespace ZELK;

/// <summary>Snapping at prey, and killing it.</summary>
public partial class Player
{
    /// <summary>Looks ahead, and opens the mouth for the first thing that will be in reach.</summary>
    public void CheckStartBiteAttempt() { }

    /// <summary>Eats whatever lies in the mouth.</summary>
    public void BiteKill() { }

    public bool ClearPathToVictim(Thing victim) => true;
    public void AbortShake() { }
    public void RequestAlienMouthAttackAnim() { }
    public void PlayRoar() { }
    public void RemoteKillGameObject(Thing target, KillAccumulator accumulator, bool doublePoints, Edible.DeathCause cause) { }
}
