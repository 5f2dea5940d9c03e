public partial class Edible
{
    public bool IsLaserStunned => m_laserStunned;
    public bool IsFrozen => m_frozenStunned;
    public bool IsHitStunned => m_hitStunned;
    public bool IsVortexStunned => m_vortexStunned;

    public bool CanBeLaserStunned(bool hasToBeBigger) => false;
    public bool CanBeMindControlled() => false;
    public bool CanBeLandingStunned() => false;
    public bool CanBeStunnedByHit() => false;
    public bool CanBeMedusaStunned() => false;
    public bool CanBeFrozen() => false;
    public bool CanBeVortexStunned() => false;
    public virtual bool CanBeLured() => false;

    public void OnStun(Eater? eater) { }
    public void OnStunEscape(Eater? eater) { }
    public void OnStunHitStars(float stunTime) { }
    public void UpdateHitStun() { }
    public void OnHitStun(float stunTime, ParticleManager.ID fx) { }
    public void OnLaserStun(float stunTime, bool electricShark) { }
    public void OnLaserStunTimeOut() { }
    public void OnMedusaStun(float stunTime, bool killOnMedusaStun) { }
    public void OnMedusaStunTimeOut() { }
    public virtual void OnFreeze(float freezeTime, bool noSound = false, bool killOnFreeze = false) { }
    public void OnFrozenTimeOut() { }
    public virtual void OnIgnite(float igniteTime, KillAccumulator? killAccumulator) { }
    public void OnIgniteAll(float igniteTime, KillAccumulator? killAccumulator, ParticleManager.ID particleId) { }
    public void OnVortexStun(bool isVoidMouth) { }
    public void ResetVortexStun() => m_vortexStunned = false;
    public void OnLured(Thing? target, bool on) { }
    public bool OnPoisonEnemy() => false;
    public void ClearCustomMaterial() { }
}
