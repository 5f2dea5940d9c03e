public partial class Edible
{
    public virtual bool CanBeBitten() =>
        !m_isDying && CauseOfDeath != DeathCause.Skewered && m_theImpaleBehaviour != ImpaleBehaviour.firedImpaleOnly && (!m_ai.Alive() || m_ai.CanBeBitten());

    /// <summary>The one entry of a bite; true when it was eaten.</summary>
    public virtual bool OnBitten(Eater? eater, KillStyle killStyle, KillAccumulator? killAccumulator)
    {
        SpawnerManager.KillObject(Thing, false);
        return true;
    }

    public virtual int GetPointsForKillingInCurrentState() => m_pointsForKilling * GetStatePointsMultiplier();
    public virtual int GetStatePointsMultiplier() => 1;
    public void AwardPointsForKill(Eater? eater, KillAccumulator? killAccumulator) { }
    public BabySharkReaction GetBabySharkReaction() => BabySharkReaction.none;
    public bool CanBeConvertedIntoGold() => false;
    public void ConvertToGoldForced() { }
    public void SetModelRenderersEarly() { }
    public virtual void SpawnGibs() { }
}
