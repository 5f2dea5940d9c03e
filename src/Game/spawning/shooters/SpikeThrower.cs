/// <summary>Carries a row of spikes, throws one at whatever enters its trigger, and grows all anew when the last is gone.</summary>
public sealed class SpikeThrower : Component
{
    public enum EState { CoolDown, Active }

    private const float Damage = 1000;

    [Stored] public Projectile m_projectilePrefab = null!;

    /// <summary>Where the spikes sit, and the seconds of rest after each of them.</summary>
    [Stored] public Thing[] m_projectilePosition = [];
    [Stored] public float[] m_coolDownTimes = [];

    [Stored] public float m_projectileSpeed = 20;

    /// <summary>
    /// A slot is null once its spike is thrown; m_projectileCollider keeps the same index.
    /// </summary>
    private Projectile?[] m_currentProjectile = [];
    private Collider?[] m_projectileCollider = [];
    private float m_coolDownTime, m_stateTime;
    private int m_projectileIndex, m_totalProjectiles;
    private Thing? m_target;
    private EState m_state = EState.Active;

    protected override void FirstFrame()
    {
        m_totalProjectiles = m_projectilePosition.Length;
        (m_currentProjectile, m_projectileCollider) = (new Projectile?[m_totalProjectiles], new Collider?[m_totalProjectiles]);
        CreateProjectiles();
    }

    private void CreateProjectiles()
    {
        for (var i = 0; i < m_totalProjectiles; i++)
        {
            // The collider is kept beside the spike, so that Shoot can switch it on without
            // looking for it again.
            var spike = Shooting.Carry(m_projectilePrefab, m_projectilePosition[i]);
            (m_currentProjectile[i], m_projectileCollider[i]) = (spike, spike.Get<Collider>());
        }
    }

    protected override void Frame()
    {
        if (App.paused) return;
        m_stateTime += Clock.Delta;
        if (m_state == EState.CoolDown) UpdateCoolDown();
    }

    /// <summary>
    /// Only time ends the rest. What entered the trigger meanwhile is not remembered, so another
    /// entry is needed for the next throw.
    /// </summary>
    private void UpdateCoolDown() { if (m_stateTime >= m_coolDownTime) (m_state, m_stateTime) = (EState.Active, 0); }

    protected override void TriggerEntered(Collider other)
    {
        if (m_state != EState.Active || GameLogic.player is { isDead: true }) return;
        m_target = other.Thing;
        Shoot();
    }

    private void Shoot()
    {
        // With no positions there is no slot to read and the modulo below would divide by zero.
        // Leaving here starts no rest, so the next entry may try again.
        if (m_totalProjectiles == 0 || m_currentProjectile[m_projectileIndex].OrNone() is not { } spike || !m_target.Alive()) return;
        // Let go before it is turned and launched, so that it no longer moves with the thrower;
        // its place in the world is kept.
        spike.Thing.SetParent(null, keepWorldPose: true);
        if (m_projectileCollider[m_projectileIndex].OrNone() is { } collider) collider.On = true;
        spike.Thing.Rotation = Shooting.Along(m_target.Position - spike.Thing.Position);
        // The flight is measured from the thrower's own position, not from the spike's seat.
        spike.Get<AIAccurateProjectile>()!.Init(Thing.Position, m_target, Damage, true);
        (m_coolDownTime, m_currentProjectile[m_projectileIndex]) = (m_coolDownTimes[m_projectileIndex], null);
        // Moves on only after the rest time and the slot were handled under the old index. With
        // three spikes it runs 0, 1, 2, 0.
        m_projectileIndex = (m_projectileIndex + 1) % m_totalProjectiles;
        // Back at 0 means that the last one has just left, so the whole row is made anew while the
        // rest begins.
        if (m_projectileIndex == 0) CreateProjectiles();
        (m_state, m_stateTime) = (EState.CoolDown, 0);
    }
}
