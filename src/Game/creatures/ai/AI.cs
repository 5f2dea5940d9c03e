/// <summary>
/// The mind of a creature, a vehicle or a hazard. The rest of the game tells it what happens to it and asks what may happen to
/// it; here it only answers from its state.
/// </summary>
[FrameOrder(-50)]
public abstract class AI : Component
{
    public enum State
    {
        none, idle, wander, chase, evade, die, fall, stunned, laserStunned, hitStunned, frozen, vortexStunned, shoot, ignited,
        lure, medusaStunned, goOutOftheScreen,
    }

    protected State m_state;

    /// <summary>May be bitten through walls.</summary>
    [Stored] public bool m_eatThroughObstructions;

    [Stored] public float m_medusaStunTime = 3;

    public State state => m_state;
    public bool eatThroughObstructions => m_eatThroughObstructions;

    /// <summary>It is being eaten. Fish eat fish without anybody counting.</summary>
    public virtual void OnBitten(Eater? eater, KillAccumulator? killAccumulator) { }

    /// <summary>It was too big for the mouth.</summary>
    public virtual void OnFailedBite(Eater? eater, bool showNeedBiggerSharkHud) { }

    /// <summary>Held in a mouth.</summary>
    public virtual void OnStun(Eater? eater) { }

    public virtual void OnStunEscape(Eater? eater) { }
    public virtual void OnLaserStun(float stunTime) { }

    /// <summary>Knocked out: stars circle over the head.</summary>
    public virtual void OnStunByHit(float stunTime) { }

    public virtual void OnVortexStun() { }

    /// <summary>The mover has bounced off something.</summary>
    public virtual void OnCollReactBounce() { }

    public virtual bool CanBeBitten() => m_state != State.die;
    public virtual bool CanBeLaserStunned() =>
        m_state is not (State.die or State.stunned or State.laserStunned or State.hitStunned);

    public virtual bool CanBeFrozen() =>
        m_state is not (State.die or State.stunned or State.laserStunned or State.hitStunned or State.frozen);

    public virtual bool CanBeVortexStunned() => m_state is not (State.die or State.stunned);
    public virtual bool CanBeIgnited() => m_state is not (State.die or State.stunned or State.ignited);
    public virtual void OnFreeze(float freezeTime) { }
    public virtual void OnIgnite(float igniteTime, KillAccumulator? killAccumulator) { }
    public virtual bool CanBeLandingStunned() => CanBeLaserStunned();
    public virtual bool CanBeLured() => m_state != State.lure && CanBeFrozen();

    /// <summary>A lure pulls it towards a target, or lets go.</summary>
    public virtual void OnLured(Thing? target, bool on) { }

    public virtual void OnMedusaStun(float stunTime) { }
    public virtual bool IsEnemyAttacker() => false;
}
