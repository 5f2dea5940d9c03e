/// <summary>Aims at the nearest creature that it may stun, and fires bursts of bolts at where that will be.</summary>
public sealed class LaserHat : TurretHat<LaserHat.ShotStats>
{
    [Record]
    public sealed class ShotStats : TurretShotStats
    {
        public float m_stunTime = 3;

        /// <summary>
        /// Raises the base default of one shot to three, so a laser fires in bursts unless other
        /// stats are set.
        /// </summary>
        public ShotStats() => m_burstSize = 3;
    }

    private const float Reach = 50, LongestLead = 1, GlowFade = 10, WidestDemoYaw = 140;

    /// <summary>A turn of more than 60 degrees is heard.</summary>
    private const float QuietTurn = 0.5f;

    [Stored] public string m_barrelName = "Barrel", m_lightName = "Light";
    [Stored] public ParticleView m_laseFlash = null!;

    private readonly List<Collider> inReach = [];
    private Thing m_transRoot = null!, m_transBarrel = null!;
    [Varies("it glows before a shot")] private View m_lightRenderer = null!;
    private float m_boltSpeed = 20, m_glowValue;
    /// <summary>
    /// Kept through a burst and chosen again after it; m_cachedAimTargetRigidbody is its Body, and
    /// the two are set together in UpdateTarget.
    /// </summary>
    private Thing? m_aimTarget;
    private Body? m_cachedAimTargetRigidbody;

    /// <summary>
    /// Runs within the base's FirstFrame, after the base and the muzzle are found and before
    /// SetStateActive, whose search for a target already needs m_transRoot.
    /// </summary>
    protected override void Prepare()
    {
        m_laseFlash.PlaysAtOnce = false;
        (m_transRoot, m_transBarrel) = (m_transBase.Parent!, Thing.FindBelow(m_barrelName)!);
        // Hung under the barrel, the muzzle follows its pitch as well as the yaw of the base.
        m_transMuzzlePoint.Parent = m_transBarrel;
        m_lightRenderer = Thing.FindBelow(m_lightName)!.Get<View>()!;
        // Worked out once: a base speed of 20 on a barrel of scale 1.5 gives 30.
        // GetInterceptDirection and FireBolt must share this value, or the lead would not fit the
        // flight.
        m_boltSpeed = m_shotStats.m_boltBaseSpeed * Util.GetGlobalScaleQuick(m_transBarrel);
    }

    public override void SetStateActive()
    {
        base.SetStateActive();
        UpdateTarget();
    }

    public override void UpdateTimers()
    {
        base.UpdateTimers();
        // The glow falls from 1 to 0 in a tenth of a second. The step that reaches 0 still
        // refreshes, which switches the keyword off; after that the material is left alone.
        if (m_glowValue <= 0) return;
        m_glowValue = MathF.Max(m_glowValue - GlowFade * Clock.Delta, 0);
        RefreshGlow();
    }

    public void RefreshGlow() =>
        m_lightRenderer.OwnMaterial.Set("_Tint", Colour.White).Set("_TintIntensity", m_glowValue / 2).Keyword("TINT_ON", m_glowValue > 0);

    protected override void UpdateStateActive()
    {
        var aim = m_aimTarget.Alive() ? GetInterceptDirection() : m_transRoot.Right;
        // Compared before the gun turns, while the barrel still shows the old direction; the dot
        // product of two unit vectors is 0.5 at 60 degrees.
        if (Vector3.Dot(aim, m_transBarrel.Right.Unit()) < QuietTurn) AttemptPlayMoveSound();
        UpdateGunDir(aim);
        m_shotTimer -= Clock.Delta;
        if (m_shotTimer > 0) return;
        if (m_aimTarget.Alive())
        {
            FireBolt();
            // In the middle of a burst the target is kept; only the last shot of a burst goes on
            // to look for a new one.
            if (!CountShot()) return;
        }
        else m_shotTimer = m_shotRateTime;
        UpdateTarget();
    }

    // ---- aiming

    public void UpdateTarget()
    {
        if (GameLogic.player is not { } shark) return;
        m_aimTarget = shark.CanFireLaser() ? FindBestTarget() : null;
        if (m_aimTarget.Alive()) m_cachedAimTargetRigidbody = m_aimTarget.Get<Body>();
    }

    public Thing? FindBestTarget()
    {
        Physics.Overlap(m_transRoot.Position, Reach, inReach, GameLogic.layerBitsEdible);
        // The collider may belong to a part of a creature, so the test is made on its root.
        return Shooting.Nearest(inReach, this, static (_, _, root) => root.Get<Edible>() is { } edible && edible.CanBeLaserStunned(false));
    }

    /// <summary>
    /// Leads the target by the time a bolt needs to its present place, at most one second. With a
    /// bolt speed of 20, a target 10 units off is led by 0.5 seconds of its velocity, one 40 units
    /// off by 1 and not 2. A target without a Body gives the direction straight ahead.
    /// </summary>
    public Vector3 GetInterceptDirection()
    {
        if (m_cachedAimTargetRigidbody.OrNone() is not { } target) return m_transRoot.Right;
        var way = target.Thing.Position - m_transMuzzlePoint.Position;
        return (way + target.Velocity * MathF.Min(way.Length() / m_boltSpeed, LongestLead)).Unit();
    }

    /// <summary>A shark that rolls over holds its turret still.</summary>
    public void UpdateGunDir(Vector3 worldAimDir)
    {
        if (Clock.Delta <= 0) return;
        var aim = m_transRoot.DirectionToLocal(worldAimDir);
        // The yaw allowed shrinks as the shark rolls: with the root's up axis in the XY plane it
        // is 180 degrees either way, with a Z of 0.5 it is 90, and with the axis fully along Z it
        // is 0.
        var widest = (1 - MathF.Min(MathF.Abs(m_transRoot.Up.Unit().Z), 1)) * 180;
        var yaw = Math.Clamp(MathF.Atan2(aim.Y, aim.X) * Maths.ToDegrees, -widest, widest);
        // Turning the aim back by the yaw leaves only what the barrel must pitch. An aim along Y
        // has a yaw of 90, comes back onto X, and needs a pitch of 0.
        var fromBase = Util.RotateXYDegrees(aim, -yaw);
        TurnTowards(yaw, MathF.Atan2(-aim.Z, fromBase.X) * Maths.ToDegrees);
    }

    protected override float AnyYaw() => Dice.Between(-WidestDemoYaw, WidestDemoYaw);

    protected override void TurnTowards(float yaw, float pitch)
    {
        (m_oldYaw, m_oldPitch) = (Turned(m_oldYaw, yaw, TurnRate), Turned(m_oldPitch, pitch, TurnRate));
        (m_transBase.LocalAngles, m_transBarrel.LocalAngles) = (new Vector3(0, 0, m_oldYaw), new Vector3(0, m_oldPitch, 0));
    }

    public void FireBolt()
    {
        // The bolt takes this direction for both its rotation and its velocity, whatever way the
        // barrel points, since the barrel may still be turning.
        var way = GetInterceptDirection();
        var size = Util.GetGlobalScaleQuick(m_transBarrel);
        var bolt = SpawnerManager.Spawn(m_boltPrefab, null, m_transMuzzlePoint.Position, Maths.FromTo(Vector3.UnitX, way), size, -1);
        // Hands over the hat too, so that the bolt can have the stun sound played from it when it
        // strikes.
        bolt.Get<LaserBolt>()!.Init(this, m_shotStats.m_stunTime);
        bolt.Get<Body>()!.Velocity = way * m_boltSpeed;
        m_laseFlash.Emit(1);
        // Full glow at the shot; UpdateTimers fades it over the next frames.
        m_glowValue = 1;
        RefreshGlow();
        PlayShootSound();
    }
}
