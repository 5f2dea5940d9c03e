/// <summary>A shot that grows on its carrier, flies at the nearest prey ahead, and grows again.</summary>
public sealed class AIShooterBodyPart : Component
{
    [Stored] public Projectile m_projectilePrefab = null!;
    [Stored] public Thing m_projectileParentTransform = null!;
    [Stored] public float m_shotSpeed = 40, m_findDistance = 15, m_findRadius = 4;

    /// <summary>Seconds that the shot grows, and seconds from the start of the clip to its launch.</summary>
    [Stored] public float m_cooldownTime = 0.25f, m_animShotTime;

    [Stored] public bool m_spawnByPlayer;

    /// <summary>The least cosine between its nose and the way to a target: a right angle.</summary>
    [Stored] public float m_angleFacing = -4.371139e-8f;

    private readonly List<Collider> inReach = [];
    /// <summary>
    /// The shot now being carried. It is null after a launch, which makes InstantiateProjectile
    /// grow a new one.
    /// </summary>
    private Projectile? m_projectileInstance;
    private Collider? m_projectileCollider;
    /// <summary>
    /// Runs from 0 at a launch up to m_cooldownTime. It starts full, so the first shot is ready at
    /// once.
    /// </summary>
    private float m_currentCooldownTime;
    private Thing? m_target;
    private AnimControl? m_animControl;
    private Body? m_rigidBody;

    protected override void FirstFrame()
    {
        (m_animControl, m_rigidBody) = (Get<AnimControl>(), Get<Body>());
        InstantiateProjectile();
        m_currentCooldownTime = m_cooldownTime;
    }

    private Projectile InstantiateProjectile()
    {
        // Handing back the living shot lets Frame call this each time without making more; a shot
        // that was destroyed while carried is replaced here.
        if (m_projectileInstance.Alive()) return m_projectileInstance;
        m_projectileInstance = Shooting.Carry(m_projectilePrefab, m_projectileParentTransform);
        m_projectileInstance.Thing.LocalScale = Vector3.One;
        m_projectileCollider = m_projectileInstance.Get<Collider>();
        return m_projectileInstance;
    }

    protected override void PhysicsStep() { if (m_currentCooldownTime < m_cooldownTime) m_currentCooldownTime += Clock.Delta; }

    protected override void Frame()
    {
        var isCharged = m_currentCooldownTime >= m_cooldownTime;
        // At 0.1 of 0.25 seconds the shot has a scale of 0.4. A cool down of 0 counts as charged,
        // so there is no division by zero.
        InstantiateProjectile().Thing.LocalScale = new Vector3(isCharged ? 1 : m_currentCooldownTime / m_cooldownTime);
        // A living m_target means that a shot is already winding up, so no second routine is
        // started.
        if (!isCharged || App.paused || !Surroundings.IsInGame || m_target.Alive()) return;
        m_target = FindBestTarget();
        if (m_target.Alive()) StartRoutine(ShootAtTarget());
    }

    public Thing? FindBestTarget()
    {
        Physics.Overlap(Thing.Position, m_findDistance, inReach, GameLogic.layerBitsEdible);
        return Shooting.Nearest(inReach, this, static (self, collider, _) => self.Wants(collider.Thing));
    }

    /// <summary>
    /// Both vectors have length 1, so the dot product is the cosine of the angle between them. The
    /// default, practically 0, takes in the whole half ahead; 0.5 would leave 60 degrees to each
    /// side.
    /// </summary>
    private bool Wants(Thing prey) => prey.Get<Edible>() is { } edible && edible.CanBeBitten()
        && Surroundings.PlayingShark >= edible.m_minSharkType
        && Vector3.Dot((prey.Position - Thing.Position).Unit(), Thing.Right) >= m_angleFacing;

    private IEnumerator ShootAtTarget()
    {
        Shooting.PlayShot(m_animControl);
        yield return Wait.Seconds(m_animShotTime);
        if (!m_target.Alive() || Shooting.IsSharkCloaking) yield break;
        // Must run before m_projectileInstance is cleared, or it would launch a freshly made shot
        // and leave the grown one on the carrier.
        ShootToTarget(m_target);
        if (m_animControl.Alive()) m_animControl.PlaySwim(0);
        m_target = null;
        m_currentCooldownTime = 0;
        m_projectileInstance = null;
    }

    public void ShootToTarget(Thing target)
    {
        var shot = InstantiateProjectile();
        // The shot itself is tested for its type, since a homing one is a kind of Projectile and
        // needs the target instead of a velocity.
        if (shot is AIAccurateProjectile homing) homing.Init(Thing.Position, target, 0, m_spawnByPlayer);
        else shot.Init(Thing.Right * m_shotSpeed + (m_rigidBody.Alive() ? m_rigidBody.Velocity : Vector3.Zero), 0, m_spawnByPlayer);
        if (m_projectileCollider.Alive()) m_projectileCollider.On = true;
        // Lets go of the carrier without a jump: the shot keeps its place in the world and no
        // longer moves with the shooter.
        shot.Thing.SetParent(null, keepWorldPose: true);
    }
}
