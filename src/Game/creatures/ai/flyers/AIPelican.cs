/// <summary>A sea bird that sits on the water until a shark startles it, or crosses the sky. It never lands again.</summary>
public partial class AIPelican : AI
{
    public enum Mode { none, swim, fly }

    private const float Flapping = 8, LureReach = 0.5f, FootballStun = 2;

    [Stored] public string m_modelNameSwim = "", m_modelNameFly = "", m_animNameSwim = "", m_animNameFly = "";
    /// <summary>
    /// The bobbing rates are degrees a second: at 120 one rise and fall takes 3 seconds.
    /// </summary>
    [Stored] public float m_bobbingRangeY = 1, m_bobbingRateMin = 100, m_bobbingRateMax = 130;
    [Stored] public float m_seeSharkDistX = 15, m_seeSharkDistY = 3, m_startleTime = 1;
    [Stored] public float m_flySpeedXMin = 5, m_flySpeedXMax = 6, m_flySpeedYMin = 4, m_flySpeedYMax = 5;

    private Body m_rigidbody = null!;
    private Edible m_edible = null!;
    private ClipPlayer m_animSwim = null!, m_animFly = null!;
    private ClipState m_animationStateFly = null!;
    private Mode m_mode;
    private bool m_facingRight, m_doneFallSplash;
    private float m_stateTime, m_bobbingRate, m_bobbingPhase, m_startleTimer, m_stunTime, m_noCollisionCullTime,
        m_vortexStateTime;
    /// <summary>
    /// The velocity it is meant to reach. During take-off the body gets only a share of it.
    /// </summary>
    private Vector3 m_flyingVel;
    private Thing? m_targetObj;

    protected override void Wake()
    {
        (m_rigidbody, m_edible) = (Get<Body>()!, Get<Edible>()!);
        (m_animSwim, m_animFly) = (Thing.Child(m_modelNameSwim)!.Get<ClipPlayer>()!,
            Thing.Child(m_modelNameFly)!.Get<ClipPlayer>()!);
        m_animationStateFly = m_animFly[m_animNameFly]!;
        (m_bobbingRate, m_bobbingPhase) = (Util.RandRange(m_bobbingRateMin, m_bobbingRateMax), Util.RandAngleDegrees());
        // A side is chosen before any state is entered, because AnySpeedAhead takes its sign from
        // it.
        Face(Util.RandBool());
        m_edible.SetModelRenderersEarly();
    }

    /// <summary>One that an ordinary place has made was told nothing.</summary>
    protected override void FirstFrame()
    {
        if (m_state != State.none) return;
        // A bird higher than its bobbing could carry it can't be sitting on the water, so it
        // starts in flight.
        if (Thing.Position.Y > m_bobbingRangeY) InitFlying(); else InitIdle();
    }

    public void InitIdle()
    {
        Enter(State.idle);
        SetMode(Mode.swim);
        m_animSwim.CrossFade(m_animNameSwim, 0.2f);
        Face(m_facingRight);
    }

    public void InitFlying()
    {
        Enter(State.wander);
        PlayFly(1);
        m_rigidbody.Velocity = m_flyingVel = Vector3.UnitX * AnySpeedAhead();
        Face(m_facingRight);
    }

    /// <summary>
    /// Every change of state goes through here, so that m_stateTime counts from the start of the
    /// current one.
    /// </summary>
    private void Enter(State state) => (m_state, m_stateTime) = (state, 0);
    private void Face(bool right) => (m_facingRight, Thing.Rotation) = (right, Steering.Facing(right));
    private float AnySpeedAhead() => Util.RandRange(m_flySpeedXMin, m_flySpeedXMax) * (m_facingRight ? 1 : -1);

    private void SetMode(Mode mode)
    {
        // The mode starts as none, so the first call goes through. A repeated call leaves the
        // models alone and doesn't disturb their clips.
        if (mode == m_mode) return;
        m_mode = mode;
        ZELK.ZELKUtilities.PurposefullySetActiveRecursively(m_animSwim.Thing, mode == Mode.swim);
        ZELK.ZELKUtilities.PurposefullySetActiveRecursively(m_animFly.Thing, mode == Mode.fly);
    }

    private void PlayFly(float rate)
    {
        SetMode(Mode.fly);
        m_animFly.Play(m_animNameFly);
        m_animationStateFly.Speed = rate;
    }

    protected override void Frame()
    {
        if (App.paused) return;
        m_stateTime += Clock.Delta;
        m_noCollisionCullTime = MathF.Max(m_noCollisionCullTime - Clock.Delta, 0);
        // Wander, ignited and die have no case: the body goes on with the velocity it was given on
        // entering.
        switch (m_state)
        {
            case State.idle: Bob(); CheckStartle(); break;
            case State.evade: TakeOff(); break;
            case State.laserStunned or State.frozen or State.medusaStunned: Fall(); break;
            case State.vortexStunned: Steering.PullIntoVortex(m_rigidbody, ref m_vortexStateTime); break;
            case State.lure: FollowLure(); break;
        }
    }

    private void Bob()
    {
        // The height is set outright, not added to, so the bird swings about 0: between -1 and 1
        // with a range of 1.
        Util.SetPosY(Thing, MathF.Sin(m_bobbingPhase * Maths.ToRadians) * m_bobbingRangeY);
        m_bobbingPhase = Util.FixAngleDegrees(m_bobbingPhase + m_bobbingRate * Clock.Delta);
    }

    private void CheckStartle()
    {
        if (GameLogic.player is not { } shark) return;
        // Cloaking hides the shark itself but not its babies. The return keeps the babies from
        // startling the bird a second time in the same frame.
        if (!shark.IsCloaking && Sees(shark.position)) { SetStateEvade(); return; }
        // If several babies are seen, each starts the flight anew and draws other speeds; the last
        // draw counts.
        foreach (var baby in GameLogic.babySharks ?? []) if (baby.Alive() && Sees(baby.Thing.Position)) SetStateEvade();
    }

    /// <summary>
    /// The field of view is a box, not a circle: with ranges of 15 and 3, a shark 14 away and 2
    /// below is seen, one 14 away and 4 below is not.
    /// </summary>
    private bool Sees(Vector3 shark) =>
        MathF.Abs(Thing.Position.X - shark.X) < m_seeSharkDistX && MathF.Abs(Thing.Position.Y - shark.Y) < m_seeSharkDistY;

    private void SetStateEvade()
    {
        Enter(State.evade);
        PlayFly(1);
        (m_flyingVel, m_startleTimer) =
            (new Vector3(AnySpeedAhead(), Util.RandRange(m_flySpeedYMin, m_flySpeedYMax), 0), m_startleTime);
    }

    /// <summary>For half of its fright it only flaps.</summary>
    private void TakeOff()
    {
        // Once the fright is over the velocity is left as it is, so the bird climbs away on a
        // straight course and stays in this state.
        if (m_startleTimer <= 0) return;
        m_startleTimer = MathF.Max(m_startleTimer - Clock.Delta, 0);
        var progress = 1 - m_startleTimer / m_startleTime;
        // Progress up to 0.5 gives no speed, 0.75 gives half and 1 gives all of m_flyingVel.
        m_rigidbody.Velocity = m_flyingVel * MathF.Max(2 * progress - 1, 0);
        // The wings start at 9 times the normal rate and slow to 1 as the bird gains speed.
        m_animationStateFly.Speed = (1 - progress) * Flapping + 1;
    }

    private void FollowLure()
    {
        // With the target gone the way has no length, so the bird stops where it is.
        var way = m_targetObj.Alive() ? m_targetObj.Position - Thing.Position : Vector3.Zero;
        m_flyingVel = Vector3.Zero;
        // Closer than this it stands still. Otherwise it would keep overshooting the lure and
        // turning round.
        if (way.Length() > LureReach)
        {
            if (m_mode != Mode.fly) PlayFly(1);
            // Half the shark's speed, however far the lure is.
            m_flyingVel = way.Unit() * (App.sharkStats.sharkSpeed / 2);
            Face(m_flyingVel.X > 0);
            // At or below the surface only the sideways part is kept, so a lure under water can't
            // pull the bird down.
            if (Thing.Position.Y <= 0) m_flyingVel.Y = 0;
        }
        m_rigidbody.Velocity = m_flyingVel;
    }

    /// <summary>Whatever solid it flies into is its end, and pays nothing.</summary>
    protected override void ContactStays(Contact contact)
    {
        var other = contact.Other;
        // A laser-stunned bird may touch things as it drops, and one that has just come to has
        // m_noCollisionCullTime. Frozen and medusa-stunned birds are not spared.
        if (m_state is State.die or State.laserStunned || m_noCollisionCullTime > 0) return;
        // A football is left out because OnHitByFootball deals with it by a fright or a stun.
        if (!Steering.IsSolid(other.Layer) || other.Has<Football>()) return;
        // The helicopter adds only sounds and gibs; the bird is removed below in any case.
        if (other.Has<AIHelicopter>())
        {
            Surroundings.Play(Sfx.sfx_squelsh2, Thing.Position);
            Surroundings.Play(Sfx.sfx_pelican_eatten_1, Thing.Position);
            ParticleManager.SpawnGibs(GameLogic.extraGore ? 9 : 3, Thing.Position, GameLogic.extraGore ? 0.8f : 0.2f, 1, true);
        }
        SpawnerManager.KillObject(Thing, true);
    }
}
