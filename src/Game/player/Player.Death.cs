namespace ZELK;

/// <summary>Death, and coming back from it.</summary>
public partial class Player
{
    public void AwardDeathToLastAttacker() { }
    public void ComeBackToLife(bool fromVideoAd) { }

    /// <summary>What a kill that was no bite counts as.</summary>
    public Edible.DeathCause GetDeathCause() => Edible.DeathCause.Eaten;

    private void UpdateDeath() { }
}
