public partial class AIGenericFish
{
    public virtual void SetStateIdle() { }
    protected virtual void UpdateIdle() { }
    public virtual void SetStateWander() { }
    protected virtual void UpdateWander() { }
    public virtual void SetStateLure(Thing? target) { }
    protected virtual void UpdateLure() { }
    public void SetStateChase(Thing? target, bool isPlayer) { }
    protected virtual void UpdateChase() { }
    public virtual void SetStateEvade(Thing? target, bool isTargetChasingUs) { }
    protected virtual void UpdateEvade() { }
    public void SetStateDie() { }
    public void SetStateStunned() { }
    public void SetStateLaserStunned(float stunTime) { }
    public void SetStateHitStunned(float stunTime) { }
    public void SetStateVortexStunned() { }
    public void SetStateFrozen(float freezeTime) { }
    public void SetStateMedusaStunned(float stunTime) { }
    protected virtual void UpdateMedusaStunned() { }
    public void SetStateIgnited(float igniteTime) { }
    public void LeaveScreenAndDie() { }
    protected virtual void CheckEvadeOrAttack() { }
    protected virtual void UpdateAnimation() { }
    protected virtual void OnDamagedPlayer() { }
    protected virtual void OnStartLungeAttack() { }
    protected virtual void BiteKillTarget(Edible edible) { }
    public void SaveEnemyData() { }
    public void ResetEnemyData() { }
}
