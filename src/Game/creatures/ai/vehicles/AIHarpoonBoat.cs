/// <summary>Patrols, and fires bursts of harpoons down at the shark, for as long as its gunner is fit.</summary>
public class AIHarpoonBoat : Component
{
    private const float GentleTurn = 5, LeastDamping = 0.125f;

    [Stored] public string m_gunPivotName = "", m_gunBarrelName = "";

    /// <summary>Degrees around straight down, and degrees a second.</summary>
    [Stored] public float m_gunFOV = 140, m_gunRotSpeed = 150;

    [Stored] public Thing m_spearPrefab = null!;
    [Stored] public float m_seePlayerRange = 20, m_shootPlayerRange = 10;
    [Stored] public float m_maxRateOfFire = 1, m_shotBurstSize = 3, m_shotBurstDelay = 2;
    [Stored] public float m_spearSpeed = 20, m_spearDamage = 25, m_gunRecoilDistance = 0.2f, m_gunRecoilTime = 0.5f;
    [Stored] public float m_wanderRangeX = 20, m_wanderSpeed = 5;

    public bool m_aiActive = true, m_blokeDead;

    private Spawner? m_spawner;
    private Floater m_floater = null!;
    private TriggerBossCam? m_triggerBossCam;
    private SoundSource m_engineAudioSource = null!;
    private Thing m_gunPivot = null!, m_gunBarrel = null!;
    private float m_gunRot, m_gunDesiredRot, m_shotTimer, m_gunRecoilBlend, m_gunInitLocalX;
    private float m_moveRangeLeft, m_moveRangeRight;
    private int m_burstShotsDone;
    private bool m_moveDirRight;

    public void OnBlokeDied() => (m_aiActive, m_blokeDead) = (false, true);
    public void OnBlokeLaserStun() => m_aiActive = false;
    public void OnBlokeFreeze() => m_aiActive = false;
    public void OnBlokeIgnite() => m_aiActive = false;
    public void OnBlokeLaserStunTimeOut() => m_aiActive |= !m_blokeDead;
    public void OnBlokeFreezeTimeOut() => m_aiActive |= !m_blokeDead;
    public void OnBlokeVortexStun() => m_aiActive = true;

    protected override void Wake() => m_engineAudioSource = Steering.AddEngine(Thing);
    protected override void SwitchedOn() => Surroundings.Play(Sfx.sfx_BoatEngine, m_engineAudioSource);
    protected override void SwitchedOff() { if (m_engineAudioSource.Alive()) m_engineAudioSource.Stop(); }

    protected override void FirstFrame()
    {
        (m_gunPivot, m_gunBarrel) = (Thing.FindBelow(m_gunPivotName)!, Thing.FindBelow(m_gunBarrelName)!);
        m_triggerBossCam = Get<TriggerBossCam>();
        m_floater = Get<Floater>()!;
        m_spawner = Get<SpawnedObject>()?.spawner;
        m_gunInitLocalX = m_gunBarrel.LocalPosition.X;
        ParticleManager.SpawnAttached(ParticleManager.ID.smoke, Thing.FindBelow("smoke_point"), Emitter.InfiniteLife);
        Spawner.CheckOverrideWanderRangeX(Thing, ref m_wanderRangeX);
        (m_moveRangeLeft, m_moveRangeRight) = (Thing.Position.X - m_wanderRangeX, Thing.Position.X + m_wanderRangeX);
        m_moveDirRight = Util.RandBool();
    }

    protected override void Frame()
    {
        if (m_triggerBossCam.Alive()) m_triggerBossCam.On = !(m_spawner.Alive() && m_spawner.allChildrenDead);
        if (!m_aiActive)
        {
            m_floater.desiredSpeedX = 0;
            return;
        }
        if (GameLogic.player is { } shark) AimAndFire(shark);
        PoseGun();
        var x = Thing.Position.X;
        m_moveDirRight = m_moveDirRight ? x <= m_moveRangeRight : x < m_moveRangeLeft;
        m_floater.desiredSpeedX = m_moveDirRight ? m_wanderSpeed : -m_wanderSpeed;
    }

    /// <summary>A burst that has begun runs to its end wherever the shark goes.</summary>
    private void AimAndFire(ZELK.Player shark)
    {
        var distance = m_burstShotsDone > 0 ? 0 : Vector3.Distance(m_gunPivot.Position, shark.position);
        if (distance <= m_seePlayerRange)
        {
            var lead = Steering.Lead(m_gunPivot, m_spearSpeed, shark.position, 2 * shark.velocity);
            m_gunDesiredRot = Math.Clamp(Util.FixAnglePlusMinusDegrees(Util.ToAngleDegreesXY(lead) + 90), -m_gunFOV / 2, m_gunFOV / 2);
        }
        m_shotTimer = MathF.Max(m_shotTimer - Clock.Delta, 0);
        if (m_shotTimer > 0 || distance > m_shootPlayerRange) return;
        FireHarpoon();
        m_shotTimer = 1 / m_maxRateOfFire;
        if (++m_burstShotsDone >= m_shotBurstSize) (m_burstShotsDone, m_shotTimer) = (0, m_shotTimer + m_shotBurstDelay);
    }

    private void FireHarpoon()
    {
        var (way, from) = (m_gunPivot.Right, m_gunPivot.Position);
        var harpoon = SpawnerManager.Spawn(m_spearPrefab, null, from, Shooting.Along(way), 1, -1);
        harpoon.Get<Projectile>()!.Init(way * m_spearSpeed, m_spearDamage, false);
        Surroundings.Play(Sfx.sfx_torpidolauch, from);
        m_gunRecoilBlend = 1;
    }

    private void PoseGun()
    {
        if (m_gunRot != m_gunDesiredRot)
        {
            m_gunRot = Util.MoveTowardsWithDamping(m_gunRot, m_gunDesiredRot, m_gunRotSpeed * Clock.Delta, GentleTurn, LeastDamping);
            m_gunPivot.LocalAngles = new Vector3(0, 90, Util.FixAngleDegrees(-m_gunRot));
        }
        var x = m_gunInitLocalX - m_gunRecoilDistance * m_gunRecoilBlend;
        if (x != m_gunBarrel.LocalPosition.X) m_gunBarrel.LocalPosition = m_gunBarrel.LocalPosition.WithX(x);
        m_gunRecoilBlend = MathF.Max(m_gunRecoilBlend - Clock.Delta / m_gunRecoilTime, 0);
    }
}
