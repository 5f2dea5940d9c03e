/// <summary>What is done to a pelican. Stunned, it drops like a stone and floats until it comes to.</summary>
public partial class AIPelican
{
    private const float LowestSplash = 2, DeepestLift = 2, Buoyancy = 20, SafeAfterFall = 2;

    /// <summary>
    /// Only a bird that is not in its flying shape can be stunned by a landing.
    /// </summary>
    public override bool CanBeLandingStunned() => base.CanBeLandingStunned() && m_mode != Mode.fly;
    public override void OnLaserStun(float stunTime) => Drop(State.laserStunned, stunTime, Flapping);
    public override void OnStunByHit(float stunTime) => Drop(State.laserStunned, stunTime, Flapping);
    public override void OnFreeze(float freezeTime) => Drop(State.frozen, freezeTime, 0);
    /// <summary>
    /// The time is kept in m_medusaStunTime and passed on in one go. A flapping of 0 holds the
    /// wings still, as for a frozen bird.
    /// </summary>
    public override void OnMedusaStun(float stunTime) => Drop(State.medusaStunned, m_medusaStunTime = stunTime, 0);

    public void OnHitByFootball()
    {
        // A sitting bird is startled, as if it had seen a shark; a flying one is stunned for
        // FootballStun seconds. In other states the ball does nothing.
        if (m_state == State.idle) SetStateEvade();
        else if (m_state is State.wander or State.evade) OnLaserStun(FootballStun);
    }

    private void Drop(State state, float time, float flapping)
    {
        // Entering the state sets m_stateTime to 0, and Fall measures the stun by it. A second
        // stun therefore starts the time afresh.
        Enter(state);
        // The splash counts as done already if the bird is lower than LowestSplash, so only a fall
        // from 2 or higher makes one.
        PlayFly(flapping);
        (m_stunTime, m_doneFallSplash) = (time, Thing.Position.Y < LowestSplash);
    }

    private void Fall()
    {
        // The depth is positive under water and negative in the air, where gravity alone acts.
        var (push, depth, velocity) = (Physics.Gravity, -Thing.Position.Y, m_rigidbody.Velocity);
        if (depth > 0)
        {
            // The lift grows with the depth up to a limit: 10 at a depth of 0.5, 40 at 2 and
            // below. The drag grows with the square of the speed, 9 at a speed of 3, and calms the
            // bobbing.
            push += Vector3.UnitY * (MathF.Min(depth, DeepestLift) * Buoyancy) - velocity * velocity.Length();
            Splash();
        }
        m_rigidbody.AddAcceleration(push);
        if (m_stateTime >= m_stunTime) ComeTo();
    }

    private void Splash()
    {
        // The bird may bob through the surface many times in one stun, but it splashes once.
        if (m_doneFallSplash) return;
        m_doneFallSplash = true;
        ParticleManager.EmitBatchedParticle(ParticleManager.ID.splashMedium, Thing.Position.WithY(0));
        Surroundings.Play(Sfx.sfx_water_splash_01, Thing.Position.WithY(0));
    }

    private void ComeTo()
    {
        // The state still names the stun here, so the report must come before SetStateEvade
        // changes it.
        if (m_state == State.laserStunned) m_edible.OnLaserStunTimeOut();
        else if (m_state == State.frozen) m_edible.OnFrozenTimeOut();
        else m_edible.OnMedusaStunTimeOut();
        if (m_edible.isDying) return;
        SetStateEvade();
        // For these seconds ContactStays does nothing, which gives the bird time to get clear of
        // what it floated against.
        m_noCollisionCullTime = SafeAfterFall;
    }

    public override void OnVortexStun()
    {
        Panic(State.vortexStunned);
        // PullIntoVortex carries this time on from frame to frame, so each vortex must begin at 0.
        m_vortexStateTime = 0;
    }

    public override void OnIgnite(float igniteTime, KillAccumulator? killAccumulator)
    {
        Panic(State.ignited);
        // Frame has no case for ignited, so the bird keeps this reversed course without further
        // steering.
        m_rigidbody.Velocity = -m_rigidbody.Velocity;
    }

    private void Panic(State state)
    {
        Enter(state);
        Steering.LeavePlaneOfPlay(m_rigidbody);
        PlayFly(Flapping);
    }

    public override void OnLured(Thing? target, bool on)
    {
        // When the lure is gone it flies across the sky, even if it sat on the water before.
        if (!on) { InitFlying(); return; }
        Enter(State.lure);
        (m_targetObj, m_animationStateFly.Speed) = (target, 1);
    }

    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator)
    {
        // This state also makes ContactStays return at once, so a bitten bird is not killed again
        // by what it touches.
        Enter(State.die);
        ParticleManager.EmitBatchedParticle(ParticleManager.ID.featherPuff, Thing.Position);
    }
}
