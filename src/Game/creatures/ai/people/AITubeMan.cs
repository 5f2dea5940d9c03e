/// <summary>A man on a swim ring: he twists to and fro, drinks, scratches himself, and never sees it coming.</summary>
public class AITubeMan : AIPerson
{
    /// <summary>Degrees to either side, and of the swing in a second.</summary>
    [Stored] public float m_twistRange = 180, m_twistRate = 123;

    /// <summary>Seconds between two gestures.</summary>
    [Stored] public float m_nonIdleTimeMin = 2, m_nonIdleTimeMax = 5;

    private Floater m_floater = null!;
    private TubeManAnimControl m_animControl = null!;
    private float m_twistPhase, m_randomExtraYaw, m_idleWaitTimer, m_laserStunTime, m_frozenTime, m_vortexStunTime;
    private bool m_playingIdle, m_dying, m_laserStunned, m_frozen, m_vortexStunned;

    private bool IsUnharmed => !m_dying && !m_laserStunned && !m_frozen && !m_vortexStunned;

    protected override void Wake()
    {
        m_floater = Get<Floater>()!;
        m_animControl = Get<TubeManAnimControl>()!;
    }

    protected override void FirstFrame()
    {
        (m_twistPhase, m_randomExtraYaw) = (Util.RandAngleDegrees(), Util.RandAngleDegrees());
        m_idleWaitTimer = Util.RandRange(0, m_nonIdleTimeMax);
    }

    protected override void Frame()
    {
        if (App.paused || m_dying) return;
        UpdateGestures();
        m_twistPhase = Util.FixAngleDegrees(m_twistPhase + m_twistRate * Clock.Delta);
        m_floater.yaw = Util.FixAngleDegrees(MathF.Sin(m_twistPhase * Maths.ToRadians) * m_twistRange + m_randomExtraYaw);
        if (RunsOut(ref m_laserStunned, ref m_laserStunTime)) Get<Edible>()?.OnLaserStunTimeOut();
        if (RunsOut(ref m_frozen, ref m_frozenTime)) Get<Edible>()?.OnFrozenTimeOut();
        if (!m_vortexStunned) return;
        PullIntoVortex(m_vortexStunTime);
        m_vortexStunTime += Clock.Delta;
    }

    private static bool RunsOut(ref bool isOn, ref float timeLeft)
    {
        if (!isOn || (timeLeft -= Clock.Delta) > 0) return false;
        isOn = false;
        return true;
    }

    private void UpdateGestures()
    {
        if (!m_playingIdle && (m_idleWaitTimer -= Clock.Delta) <= 0)
        {
            m_idleWaitTimer = Util.RandRange(m_nonIdleTimeMin, m_nonIdleTimeMax);
            m_playingIdle = true;
            if (Util.RandBool()) m_animControl.PlayIdleDrinkBeer(); else m_animControl.PlayIdleScratchBelly();
        }
        if (m_animControl is not { state: AnimControl.State.idle, isFinished: true }) return;
        m_playingIdle = false;
        m_animControl.PlaySwim(0);
    }

    public override bool CanBeLaserStunned() => IsUnharmed;
    public override bool CanBeFrozen() => IsUnharmed;
    public override bool CanBeVortexStunned() => IsUnharmed;
    public override bool CanBeLured() => false;

    public override void OnLaserStun(float stunTime) => (m_laserStunned, m_laserStunTime) = (true, stunTime);
    public override void OnFreeze(float freezeTime) => (m_frozen, m_frozenTime) = (true, freezeTime);

    public override void OnVortexStun()
    {
        (m_vortexStunned, m_vortexStunTime) = (true, 0);
        LeavePlaneOfPlay();
        m_floater.On = false;
    }

    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator)
    {
        m_floater.On = m_vortexStunned = false;
        m_dying = true;
        if (Thing.Has<Edible>() && Thing.FindBelow("Bip002") is { } hips)
        {
            ParticleManager.SpawnGibs(5, hips.Position, 1.5f, 2, true);
        }
    }
}
