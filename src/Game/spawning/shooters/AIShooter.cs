/// <summary>Lets a baby shark fire single shots: by itself from time to time, or when the baby says so.</summary>
public sealed class AIShooter : Component
{
    /// <summary>
    /// The order is Idle, Shooting, Shoot, CoolDownShot and back to Idle: Shooting is the search
    /// for a target, and Shoot the single frame that starts the shot. With the defaults at least 5
    /// + 1.5 seconds pass between the end of one round and the next shot's start.
    /// </summary>
    public enum State { Idle, Shoot, Shooting, CoolDownShot }

    /// <summary>From the start of the clip to the shot.</summary>
    private const float WindUp = 0.3f;

    /// <summary>Seconds of rest, and then seconds until it looks for a target.</summary>
    [Stored] public float m_shootCoolDown = 5, m_findTargetCoolDown = 1.5f;

    [Stored] public float m_bulletSpeed = 40, m_targetFindDistance = 50, m_roboMissileDamage;
    /// <summary>
    /// With m_dontShootAutomatically the states stand still, and shots come only from calls to
    /// ShootAtTarget or ShootToTarget.
    /// </summary>
    [Stored] public bool m_spawnByPlayer, m_dontShootAutomatically;
    [Stored] public Thing m_bulletPrefab = null!, m_bulletSpawnPoint = null!;

    private readonly List<Collider> inReach = [];
    private State m_currentState;
    private float m_stateTime;
    /// <summary>
    /// Found by FindBestTarget for an ordinary baby; a protector fires only at what SetTarget has
    /// given it.
    /// </summary>
    private Thing? m_target;
    private BabyShark? m_Baby;
    private AnimControl? m_animControl;
    private Body? m_cachedRigidbody;

    /// <summary>A shot takes no time, so the baby never has to wait for one.</summary>
    public bool IsShooting => false;

    public void SetTarget(Thing? target) => m_target = target;

    public Thing? GetTarget() => m_target.OrNone();

    protected override void FirstFrame()
    {
        m_animControl = Get<AnimControl>();
        m_Baby = Get<BabyShark>();
        m_cachedRigidbody = Get<Body>();
        Enter(State.Idle);
        if (m_animControl.Alive()) m_animControl.PlaySwim(0);
    }

    private void Enter(State state) => (m_currentState, m_stateTime) = (state, 0);

    protected override void Frame()
    {
        if (App.paused || m_dontShootAutomatically) return;
        switch (m_currentState)
        {
            case State.Idle: UpdateIdle(); break;
            case State.Shooting: UpdateShooting(); break;
            case State.Shoot: UpdateShoot(); break;
            case State.CoolDownShot: UpdateCoolDownShoot(); break;
            default: throw new InvalidOperationException("Unknown state:" + m_currentState);
        }
    }

    private void UpdateIdle()
    {
        m_stateTime += Clock.Delta;
        if (m_stateTime < m_shootCoolDown) return;
        Enter(State.Shooting);
        // Drops what a protector was given during its rest, so that only a target set from now on
        // is shot at.
        if (m_Baby.Alive() && m_Baby.IsProtector) m_target = null;
    }

    private void UpdateShooting()
    {
        if (!m_Baby.Alive()) return;
        m_stateTime += Clock.Delta;
        // The time is not reset when this fails, so after the first 1.5 seconds the question is
        // asked again each frame until a shot is allowed and a target is there.
        if (m_stateTime < m_findTargetCoolDown || !(m_Baby.IsProtector ? m_Baby.CanProtectorShoot() : m_Baby.CanShoot())) return;
        if (!m_Baby.IsProtector) m_target = FindBestTarget();
        if (m_target.Alive()) m_currentState = State.Shoot;
    }

    private void UpdateShoot()
    {
        // The routine runs on beside the states: the shot leaves after WindUp, while the machine
        // is already back in Idle and resting.
        StartRoutine(ShootAtTarget());
        Enter(State.CoolDownShot);
    }

    private void UpdateCoolDownShoot() => Enter(State.Idle);

    /// <summary>The nearest that can be bitten now.</summary>
    public Thing? FindBestTarget()
    {
        // The one list is handed over for each search, so that no new one has to be made.
        Physics.Overlap(Thing.Position, m_targetFindDistance, inReach, GameLogic.layerBitsEdible);
        return Shooting.Nearest(inReach, this, static (_, _, root) => root.Get<Edible>() is { } edible && edible.CanBeBitten());
    }

    public IEnumerator ShootAtTarget()
    {
        Shooting.PlayShot(m_animControl);
        yield return Wait.Seconds(WindUp);
        // The target may have died, or the shark may have cloaked, during the wind-up, so both are
        // looked at again before anything is spawned.
        if (!m_target.Alive() || m_Baby.Alive() && Shooting.IsSharkCloaking) yield break;
        ShootToTarget(m_target);
        if (m_animControl.Alive()) m_animControl.PlaySwim(0);
        m_target = null;
    }

    /// <summary>Fires one shot at once.</summary>
    public void ShootToTarget(Thing target)
    {
        var aim = Shooting.Along(target.Position - Thing.Position);
        var made = SpawnerManager.Spawn(m_bulletPrefab, null, m_bulletSpawnPoint.Position.XY0(), aim, 1, -1);
        Shooting.SpareShark(made);
        var drift = m_cachedRigidbody.Alive() ? m_cachedRigidbody.Velocity : Vector3.Zero;
        // A homing shot is given the target itself. Any other prefab must carry a Projectile, and
        // its velocity comes from the shooter's right axis, not from aim: 40 by default plus the
        // body's own, so 45 when it swims that way at 5.
        if (made.Get<AIAccurateProjectile>() is { } homing) homing.Init(Thing.Position, target, m_roboMissileDamage, m_spawnByPlayer);
        else made.Get<Projectile>()!.Init(Thing.Right.Unit() * m_bulletSpeed + drift, m_roboMissileDamage, m_spawnByPlayer);
    }
}
