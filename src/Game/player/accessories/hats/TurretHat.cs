/// <summary>What the hats that shoot by themselves share: a turret, a rhythm for each size of shark, and three voices.</summary>
public abstract class TurretHat<TStats> : Component where TStats : TurretShotStats, new()
{
    public enum State { disabled, active, shopDemo }

    /// <summary>Degrees a second.</summary>
    protected const float TurnRate = 500;
    private const float SecondsBetweenMoveSounds = 2, WidestDemoPitch = 45;

    [Stored] public string m_baseName = "Base", m_muzzlePointName = "MuzzlePoint";
    [Stored] public Thing m_boltPrefab = null!;

    [Stored]
    public TStats m_shotStatsReef = new(), m_shotStatsMako = new(), m_shotStatsHammerhead = new(), m_shotStatsTiger = new(),
        m_shotStatsGreatWhite = new(), m_shotStatsMegalodon = new();

    /// <summary>
    /// Found in FirstFrame before Prepare is called, so a subclass may use both there.
    /// </summary>
    protected Thing m_transBase = null!, m_transMuzzlePoint = null!;
    protected TStats m_shotStats = null!;
    /// <summary>
    /// m_shotTimer starts at 0, so the first active frame may already fire.
    /// </summary>
    protected float m_shotTimer, m_shotRateTime, m_oldYaw, m_oldPitch, m_demoDestPitch, m_demoDestYaw;
    private State m_state;
    private int m_numBurstShotsDone;
    private float m_lockMoveSoundTime, m_demoTimer;
    private SoundSource m_sfxLaserShoot = null!, m_sfxLaserMove = null!, m_sfxLaserStun = null!;

    protected override void FirstFrame()
    {
        (m_transBase, m_transMuzzlePoint) = (Thing.FindBelow(m_baseName)!, Thing.FindBelow(m_muzzlePointName)!);
        // Without a living wearer the hat is on display: it takes the reef stats and only looks
        // about.
        var isInRun = AttachPointController.Wearer.Alive();
        m_shotStats = Shooting.Against(isInRun ? Surroundings.PlayingShark : SharkType.reef, m_shotStatsReef, m_shotStatsMako, m_shotStatsHammerhead,
            m_shotStatsTiger, m_shotStatsGreatWhite, m_shotStatsMegalodon);
        // Turns shots a second into seconds a shot: a rate of 10 gives 0.1. The rate must be above
        // 0.
        m_shotRateTime = 1 / m_shotStats.m_burstRateOfFire;
        // The hat needs at least three sources, and their order decides which voice is which; with
        // fewer, the indexing throws.
        var sources = Thing.GetAll<SoundSource>();
        m_sfxLaserShoot = sources[0];
        m_sfxLaserMove = sources[1];
        m_sfxLaserStun = sources[2];
        // Has to come before the state is set, since SetStateActive may be overridden to use what
        // Prepare finds.
        Prepare();
        if (isInRun) SetStateActive(); else SetStateShopDemo();
    }

    /// <summary>Finds the further parts, before it first aims.</summary>
    protected virtual void Prepare() { }

    public virtual void SetStateActive() => m_state = State.active;
    public void SetStateShopDemo()
    {
        m_state = State.shopDemo;
        // A timer at 0 makes the first demo step pick a goal at once, so the zeros below are
        // replaced before the turret turns towards them.
        m_demoTimer = 0;
        m_demoDestPitch = 0;
        m_demoDestYaw = 0;
    }

    protected override void Frame()
    {
        // A pause holds everything, the shot timer and the lock on the move sound included.
        if (App.paused) return;
        UpdateTimers();
        if (m_state == State.active) UpdateStateActive();
        else if (m_state == State.shopDemo) UpdateStateShopDemo();
    }

    /// <summary>
    /// An override must call this, or the lock set by AttemptPlayMoveSound would not run down and
    /// the turret would fall silent after its first move.
    /// </summary>
    public virtual void UpdateTimers() => m_lockMoveSoundTime = MathF.Max(m_lockMoveSoundTime - Clock.Delta, 0);

    protected abstract void UpdateStateActive();

    /// <summary>It looks here and there.</summary>
    protected void UpdateStateShopDemo()
    {
        if (Clock.Delta <= 0) return;
        m_demoTimer -= Clock.Delta;
        // Each goal is held for 0.3 to 1 second, and a new one is picked even if the turret hasn't
        // reached the old one.
        if (m_demoTimer <= 0)
        {
            (m_demoTimer, m_demoDestPitch, m_demoDestYaw) = (Dice.Between(0.3f, 1), Dice.Between(-WidestDemoPitch, WidestDemoPitch), AnyYaw());
        }
        TurnTowards(m_demoDestYaw, m_demoDestPitch);
    }

    protected abstract float AnyYaw();
    protected abstract void TurnTowards(float yaw, float pitch);

    /// <summary>
    /// One frame's step towards an angle, no larger than the rate allows: from 0 to 90 at 500
    /// degrees a second, a frame of 0.02 seconds gives 10. Near the goal the step is just what is
    /// left, so it doesn't overshoot.
    /// </summary>
    protected static float Turned(float from, float to, float rate) =>
        from + Math.Clamp(Maths.DeltaAngle(from, to), -rate * Clock.Delta, rate * Clock.Delta);

    /// <summary>Sets the wait for the next shot; true when this one ended a burst.</summary>
    protected bool CountShot()
    {
        // With a burst of 3, a rate of 10 and a delay of 1, the waits after the shots are 0.1, 0.1
        // and 1 second. With a burst of 1 each shot is the last, and the rate of fire plays no
        // part here.
        var isLast = ++m_numBurstShotsDone >= m_shotStats.m_burstSize;
        if (isLast) m_numBurstShotsDone = 0;
        m_shotTimer = isLast ? m_shotStats.m_burstDelay : m_shotRateTime;
        return isLast;
    }

    public void AttemptPlayMoveSound()
    {
        // The lock counts from the start of the sound, so a short one isn't repeated within two
        // seconds, and a longer one is left to finish.
        if (m_sfxLaserMove.IsPlaying || m_lockMoveSoundTime > 0) return;
        Surroundings.Play(Sfx.sfx_LaserMove, m_sfxLaserMove);
        m_lockMoveSoundTime = SecondsBetweenMoveSounds;
    }

    public void AttemptPlayStunSound() => PlayAnew(Sfx.sfx_LaserStun, m_sfxLaserStun);
    protected void PlayShootSound() => PlayAnew(Sfx.sfx_LaserShoot, m_sfxLaserShoot);

    /// <summary>
    /// A source that is still playing is started over, so quick shots cut each other off and don't
    /// pile up. This relies on each source serving a single sound.
    /// </summary>
    private static void PlayAnew(Sfx sound, SoundSource source)
    {
        if (source.IsPlaying) source.Play(); else Surroundings.Play(sound, source);
    }
}
