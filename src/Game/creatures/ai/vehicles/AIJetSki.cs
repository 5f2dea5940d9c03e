/// <summary>Races to and fro along the surface, whooping, and runs over a shark that is in its way.</summary>
public class AIJetSki : AI
{
    private const float LookAhead = 2;

    /// <summary>It turns so far to either side of where it began.</summary>
    [Stored] public float m_wanderRangeX = 20;

    [Stored] public float m_movementSpeed = 5, m_playerAttackDamage = 20, m_yehawIntervalLow = 1, m_yehawIntervalHigh = 3;
    [Stored] public bool m_doesDamage = true, m_hasEngine = true;

    private JetSkiMovementControl m_movementControl = null!;
    private Body m_rigidbody = null!;
    private AnimControl? m_animControl;
    private Thing? m_solidCollisionObj, m_damageCollisionObj;
    private SoundSource? m_engineAudio, m_yeehawAudio;
    private float m_wanderPointLeft, m_wanderPointRight, m_stunTime, m_vortexStunTime, m_yehawTimer;
    private bool m_wanderDirRight;

    protected override void FirstFrame()
    {
        m_movementControl = Get<JetSkiMovementControl>()!;
        m_rigidbody = Get<Body>()!;
        m_animControl = Get<AnimControl>();
        SnapToWaterHeight();
        (m_state, m_wanderDirRight) = (State.wander, Util.RandBool());
        (m_wanderPointLeft, m_wanderPointRight) = (Thing.Position.X - m_wanderRangeX, Thing.Position.X + m_wanderRangeX);
        (m_solidCollisionObj, m_damageCollisionObj) =
            (Thing.Child("SolidCollision"), m_doesDamage ? Thing.Child("DamageCollision") : null);
        var sources = Thing.GetAll<SoundSource>();
        (m_engineAudio, m_yeehawAudio) = (sources[0], sources[1]);
        StartEngine();
        if (GameLogic.player is not { IsMegaShark: true }) return;
        Util.SetLayerRecursively(m_solidCollisionObj, GameLogic.layerIndexSolidEdible);
        Util.SetLayerRecursively(m_damageCollisionObj, GameLogic.layerIndexSolidEdible);
    }

    public void SnapToWaterHeight() => Thing.Teleport(Thing.Position.WithY(0));

    private void StartEngine() { if (m_hasEngine) Surroundings.Play(Sfx.sfx_jetski_engine, m_engineAudio); }

    protected override void Frame()
    {
        if (App.paused) return;
        switch (m_state)
        {
            case State.wander: Race(); break;
            case State.laserStunned or State.frozen or State.medusaStunned: UpdateStunned(); break;
            case State.vortexStunned: Steering.PullIntoVortex(m_rigidbody, ref m_vortexStunTime); break;
        }
    }

    private void Race()
    {
        if ((m_yehawTimer -= Clock.Delta) <= 0)
        {
            m_yehawTimer = Util.RandRange(m_yehawIntervalLow, m_yehawIntervalHigh);
            Surroundings.Play(Sfx.sfx_JetSkiYeehaw1, m_yeehawAudio);
        }
        var x = Thing.Position.X;
        var isAtEnd = m_wanderDirRight ? x >= m_wanderPointRight : x <= m_wanderPointLeft;
        if (isAtEnd || CheckWorldCollision()) m_wanderDirRight = !m_wanderDirRight;
        m_movementControl.MoveTowardsVelocityX(m_wanderDirRight ? m_movementSpeed : -m_movementSpeed);
    }

    /// <summary>
    /// A wall lies just ahead. One that it is already turning from does not count, or it would dither before it.
    /// </summary>
    public bool CheckWorldCollision() => Thing.Right.X > 0 == m_wanderDirRight
        && Physics.Ray(Thing.Position, Thing.Right, out var hit, LookAhead, GameLogic.layerBitDefault)
        && hit.Collider.Thing.Tag == "WorldCollider";

    protected override void ContactBegan(Contact contact)
    {
        if (m_doesDamage && m_state != State.vortexStunned && Steering.SharkIn(contact) is { IsMegaShark: false } shark)
        {
            if (contact.OwnCollider.Thing != m_damageCollisionObj) return;
            shark.OnAttackDamage(m_playerAttackDamage, Thing, ZELK.Player.DamageBlood.medium, true);
            return;
        }
        if (m_state != State.die) Steering.GiveWay(Thing, contact, ref m_wanderDirRight, ref m_wanderPointLeft, ref m_wanderPointRight);
    }

    // ---- what is done to it

    public override bool CanBeLaserStunned() => m_state == State.wander;
    public override bool CanBeFrozen() => m_state == State.wander;
    public override bool CanBeVortexStunned() => m_state == State.wander;
    public override bool CanBeLured() => false;
    public override void OnLaserStun(float stunTime) => Stun(State.laserStunned, stunTime);
    public override void OnFreeze(float freezeTime) => Stun(State.frozen, freezeTime);
    public override void OnMedusaStun(float stunTime) => Stun(State.medusaStunned, m_medusaStunTime = stunTime);

    private void Stun(State state, float time)
    {
        (m_state, m_stunTime) = (state, time);
        m_movementControl.CutEngine();
        if (state == State.laserStunned) return;
        if (m_animControl.Alive()) m_animControl.SetLocalRateScale(0);
        Surroundings.Play(Sfx.sfx_JetSkiEat, m_engineAudio);
    }

    private void UpdateStunned()
    {
        if ((m_stunTime -= Clock.Delta) > 0) return;
        var (stun, edible) = (m_state, Get<Edible>());
        m_state = State.wander;
        if (m_animControl.Alive()) m_animControl.SetLocalRateScale(1);
        if (stun != State.laserStunned) StartEngine();
        if (!edible.Alive()) return;
        if (stun == State.laserStunned) edible.OnLaserStunTimeOut();
        else if (stun == State.frozen) edible.OnFrozenTimeOut();
        else edible.OnMedusaStunTimeOut();
    }

    public override void OnVortexStun()
    {
        m_state = State.vortexStunned;
        m_vortexStunTime = 0;
        m_movementControl.On = false;
        Steering.LeavePlaneOfPlay(m_rigidbody);
    }

    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator)
    {
        if (m_solidCollisionObj.Alive()) m_solidCollisionObj.On = false;
        if (m_damageCollisionObj.Alive()) m_damageCollisionObj.On = false;
        m_state = State.die;
        Surroundings.Play(m_hasEngine ? Sfx.sfx_JetSkiEat : Sfx.sfx_beachbystander_male_aarrgh, Thing.Position);
    }

    public void OnSelfDestruct(KillAccumulator? killAccumulator)
    {
        m_state = State.die;
        Get<Edible>()?.OnBitten(null, Edible.KillStyle.instagibs, killAccumulator);
    }
}
