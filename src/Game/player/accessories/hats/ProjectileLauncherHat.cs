/// <summary>Swings to and fro and fires missiles, which find their own prey.</summary>
public sealed class ProjectileLauncherHat : TurretHat<ProjectileLauncherHat.ShotStats>
{
    [Record]
    public sealed class ShotStats : TurretShotStats;

    /// <summary>
    /// Degrees a second, faster than TurnRate: a half turn takes 180 / 750, about 0.24 seconds.
    /// </summary>
    private const float SwingRate = 750;
    private const int Puffs = 20;

    [Stored] public ParticleView? m_launchingFlush;

    protected override void UpdateStateActive()
    {
        // The swing of the shop demo serves in play as well, because this turret doesn't aim.
        UpdateStateShopDemo();
        m_shotTimer -= Clock.Delta;
        if (m_shotTimer > 0) return;
        FireProjectile();
        // The result isn't needed, as there is no target to renew, but the call must stay: it sets
        // m_shotTimer, without which a missile would leave every frame. By default each shot is a
        // burst of its own, one second apart.
        CountShot();
    }

    /// <summary>
    /// Half turns only, so the turret swings from one side right over to the other.
    /// </summary>
    protected override float AnyYaw() => Dice.Int(0, 2) * 180;

    protected override void TurnTowards(float yaw, float pitch)
    {
        (m_oldYaw, m_oldPitch) = (Turned(m_oldYaw, yaw, SwingRate), Turned(m_oldPitch, pitch, TurnRate));
        m_transBase.LocalAngles = new Vector3(0, m_oldPitch, m_oldYaw);
    }

    public void FireProjectile()
    {
        if (GameLogic.player is not { } shark) return;
        var size = Util.GetGlobalScaleQuick(m_transBase) / 2;
        var missile = SpawnerManager.Spawn(m_boltPrefab, null, m_transMuzzlePoint.Position.XY0(), Maths.Look(Vector3.UnitX), size, -1);
        missile.Get<AIHommingProyectile>()!.Init(m_shotStats.m_boltBaseSpeed, shark.bitePower);
        // The missile leaves along the muzzle as it points at that moment in the swing, flattened
        // into the plane of play.
        missile.Rotation = Maths.Look(m_transMuzzlePoint.Right.XY0().Unit());
        if (m_launchingFlush.Alive()) m_launchingFlush.Emit(Puffs);
        PlayShootSound();
    }
}
