using TypeID = TypeAttributes.TypeID;

/// <summary>The elf who stole the presents, and the leprechaun: they zigzag through air and water alike.</summary>
public class AIThiefElf : AIPerson
{
    private const float AtTarget = 0.1f, MostTurn = 45, Bumping = 0.5f, Swerving = 5, TurnRate = 5, ShakeEvery = 0.2f;
    private const float IceSinks = 5, IceRises = 2, IceHeight = 2;
    private const int Presents = 5;

    [Stored] public float m_wanderSpeed = 5;

    /// <summary>How long a straight leg is, and how far from home it turns back.</summary>
    [Stored] public float m_maxWanderRange = 8, m_minWanderRange = 2, m_maxDistanceFromSpawn = 20;

    /// <summary>What drives it under water, and in the air.</summary>
    [Stored] public Thing? m_bubbles, m_fire;

    private Vector3 m_spawnOrigin, m_targetPosition, m_targetDirection;
    private float m_speed, m_shakeTime = ShakeEvery;

    protected override void FirstFrame()
    {
        (m_spawnOrigin, m_targetDirection) = (Thing.Position, Thing.Right);
        SetStateWander();
    }

    protected override void SwitchedOn() { if (m_state != State.none) SetStateWander(); }

    private void SetStateWander()
    {
        Enter(State.wander);
        m_speed = m_wanderSpeed;
        GetTargetPoint();
    }

    private void GetTargetPoint()
    {
        var length = Util.RandRange(m_minWanderRange, m_maxWanderRange);
        var turn = Util.RandRange(0, MostTurn);
        Head(Util.RotateXYDegrees(m_targetDirection, Util.Rand01() <= 0.5f ? -turn : turn), length);
    }

    private void Head(Vector3 direction, float length)
    {
        m_targetDirection = Util.NormalizedXY(direction);
        m_targetPosition = (Thing.Position + m_targetDirection * length).XY0();
    }

    protected override void Frame()
    {
        m_stateTime += Clock.Delta;
        switch (m_state)
        {
            case State.wander or State.lure: Roam(); break;
            case State.laserStunned or State.ignited: Jitter(); break;
            case State.frozen: Drift(); break;
            case State.vortexStunned:
                Thing.Position =
                Maths.MoveTowards(Thing.Position, SuctionPoint(1), SuctionSpeed * Clock.Delta); break;
        }
        if (m_state is State.laserStunned or State.frozen or State.hitStunned && IsStunOver) SetStateWander();
        var flies = Thing.Position.Y > 0;
        if (m_bubbles.Alive()) m_bubbles.On = !flies;
        if (m_fire.Alive()) m_fire.On = flies;
    }

    private void Roam()
    {
        var home = m_spawnOrigin - Thing.Position;
        if (home.Length() >= m_maxDistanceFromSpawn) Head(home, Util.RandRange(m_minWanderRange, m_maxWanderRange));
        else if (Vector3.Distance(Thing.Position, m_targetPosition) < AtTarget) GetTargetPoint();
        if (Physics.Ray(Thing.Position, m_targetDirection, out var hit, Swerving))
        {
            if (hit.Distance <= Bumping) Head(-m_targetDirection, m_minWanderRange); else GetTargetPoint();
        }
        Move();
        var facing = Maths.About(Vector3.UnitY, m_targetDirection.X < 0 ? 180 : 0);
        Thing.Rotation = Maths.Slerp(Thing.Rotation, facing, TurnRate * Clock.Delta);
    }

    private void Move() => Thing.Position += m_targetDirection * (m_speed * Clock.Delta);

    private void Jitter()
    {
        if ((m_shakeTime -= Clock.Delta) <= 0) (m_targetDirection, m_shakeTime) = (Util.RandInsideUnitCircle(), ShakeEvery);
        Move();
    }

    /// <summary>Ice drops out of the air, and bobs up from the deep.</summary>
    private void Drift()
    {
        var height = Thing.Position.Y;
        Util.SetPosY(Thing, height + (height >= IceHeight ? -IceSinks : height < 0 ? IceRises : 0) * Clock.Delta);
    }

    // ---- what is done to it

    private void Panic(State state, float time)
    {
        Enter(state, time);
        (m_speed, m_targetDirection) = (2 * m_wanderSpeed, Util.RandInsideUnitCircle());
    }

    public override void OnIgnite(float igniteTime, KillAccumulator? killAccumulator) => Panic(State.ignited, 0);
    public override void OnLaserStun(float stunTime) => Panic(State.laserStunned, stunTime);
    public override void OnFreeze(float freezeTime) => Enter(State.frozen, freezeTime);
    public override void OnStunByHit(float stunTime) => Enter(State.hitStunned, stunTime);
    public override void OnVortexStun() => Enter(State.vortexStunned);

    public override void OnLured(Thing? target, bool on)
    {
        if (m_state == State.lure) SetStateWander();
        else if (!on) m_stateTime = 0;
        else if (target.Alive())
        {
            Enter(State.lure);
            m_speed = m_wanderSpeed;
            Head(target.Position - Thing.Position, Vector3.Distance(target.Position, Thing.Position));
        }
    }

    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator)
    {
        var type = Get<Edible>()?.TypeID;
        if (type == TypeID.leprechaun) Surroundings.Play(Sfx.sfx_gold_shine, Thing.Position);
        if (type == TypeID.ThiefElf) GiveBackPresents();
    }

    private void GiveBackPresents()
    {
        var present = Add<TypeAttributes>();
        present.ID = TypeID.xmasPresent;
        for (var i = 0; i < Presents; i++) GameLogic.LiveEventSession?.EatEnemy(present);
        ParticleManager.EmitBatchedParticle(ParticleManager.ID.presentParticle, Thing.Position);
        ZELKAnalytics.ReportEnemyKilled("ThiefElf", ZELKAnalytics.Boss.None);
        ZELKAnalytics.ReportXmasGiftCollected(Presents);
        Surroundings.Play(Sfx.sfx_thief_elf_dead_gift, Thing.Position);
    }
}
