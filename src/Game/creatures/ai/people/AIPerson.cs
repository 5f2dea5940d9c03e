using Effect = ParticleManager.ID;

/// <summary>What the minds of all people share: a clock for each state, the end of stuns, and the way into a vortex.</summary>
public abstract class AIPerson : AI
{
    private const float SlowSuction = 10, FastSuction = 100, SuctionTimeScale = 0.5f;

    protected float m_stateTime;

    /// <summary>How long the present stun lasts.</summary>
    protected float m_stunTime;

    private float m_splashTimer;

    protected bool IsStunOver => m_stateTime > m_stunTime;
    protected float SuctionSpeed => SuctionSpeedAfter(m_stateTime);
    protected static Thing? Shark => GameLogic.player is { } shark ? shark.Thing : null;

    /// <summary>Whatever begins, the stun before it is over, and so is what it did to the person.</summary>
    protected void Enter(State next, float stunTime = 0)
    {
        var before = m_state;
        m_state = next;
        m_stateTime = 0;
        m_stunTime = stunTime;
        if (before == next) return;
        OnLeft(before);
        if (next == State.die || Get<Edible>() is not { } edible) return;
        if (before == State.laserStunned) edible.OnLaserStunTimeOut();
        else if (before == State.frozen) edible.OnFrozenTimeOut();
        else if (before == State.medusaStunned) edible.OnMedusaStunTimeOut();
    }

    /// <summary>The place to let clips run at their usual rate again.</summary>
    protected virtual void OnLeft(State before) { }

    /// <summary>Some report the end of any blow as that of a laser's stun.</summary>
    protected void ReportEndOfBlow() => Get<Edible>()?.OnLaserStunTimeOut();

    // ---- sucked in

    private static float SuctionSpeedAfter(float time) => Maths.Lerp(SlowSuction, FastSuction, Maths.Clamp01(time));

    protected void LeavePlaneOfPlay() { if (Get<Body>() is { } body) body.FreezePosition &= ~Axes.Z; }

    protected Vector3 SuctionPoint(float randomizer) => GameLogic.player is { vortex: { } vortex }
        ? vortex.GetSuctionPos(m_stateTime, randomizer, 0, SuctionTimeScale) : Thing.Position;

    /// <summary>For those who have no mover.</summary>
    protected void PullIntoVortex(float time)
    {
        if (GameLogic.player is not { vortex: { } vortex } || Get<Body>() is not { } body) return;
        vortex.MoveObjectToSuctionPos(body, SuctionSpeedAfter(time), time, 1, 0, SuctionTimeScale);
    }

    // ---- overboard

    protected void LeaveBoat()
    {
        Thing.Parent = null;
        if (Get<Body>() is { } body) body.Kinematic = false;
    }

    protected void JumpOverboard(float ahead, float up)
    {
        LeaveBoat();
        if (Get<Body>() is { } body) body.Velocity = (Thing.Right * ahead).WithY(up);
    }

    /// <summary>Falls through the air; the water lifts and slows.</summary>
    protected void Float(float gravityScale, float buoyancy, float buoyancyMaxDepth)
    {
        if (Get<Body>() is not { } body) return;
        var push = Physics.Gravity * gravityScale;
        if (Thing.Position.Y < 0)
        {
            push.Y += MathF.Min(-Thing.Position.Y, buoyancyMaxDepth) * buoyancy;
            push -= body.Velocity * body.Velocity.Length();
        }
        body.AddAcceleration(push);
    }

    // ---- thrashing at the surface

    protected void SplashAtOnce() => m_splashTimer = 0;

    protected void SplashNowAndThen()
    {
        m_splashTimer -= Clock.Delta;
        if (m_splashTimer > 0) return;
        var at = Thing.Position;
        ParticleManager.EmitBatchedParticle(Util.RandBool() ? Effect.splashJumpSmall : Effect.splashJumpMedium,
            new Vector3(at.X + Util.RandRange(-0.5f, 0.5f), 0, at.Z));
        Surroundings.Play(Sfx.sfx_water_splash_breach_01, at);
        m_splashTimer = Util.RandRange(0.2f, 0.8f);
    }
}
