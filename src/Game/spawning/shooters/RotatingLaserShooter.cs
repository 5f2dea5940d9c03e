/// <summary>A turret whose head follows the shark or looks about. It only shoots to the side that it is mounted on.</summary>
public sealed class RotatingLaserShooter : LaserShooter
{
    private const float TurnRate = 7, ShortestLook = 1, LongestLook = 5;

    /// <summary>Its forward axis is the gun.</summary>
    [Stored] public Thing m_toRatate = null!;

    private bool upwards;
    private Quaternion m_targetRotation = Quaternion.Identity;
    /// <summary>
    /// Starts at the longest look while m_nextRandChange is 0, so the first idle frame picks a
    /// direction at once.
    /// </summary>
    private float m_randChangeTimer = LongestLook, m_nextRandChange;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        upwards = m_toRatate.Position.Y > Util.GetRootPrefab(Thing).Position.Y;
    }

    /// <summary>
    /// The base call comes first because it refreshes m_directionToTarget, whose height is then
    /// compared with the mounted side. A target exactly level passes on either side.
    /// </summary>
    public override bool CalculateCanAttackTarget() =>
        base.CalculateCanAttackTarget() && (upwards ? m_directionToTarget.Y >= 0 : m_directionToTarget.Y <= 0);

    protected override void Frame()
    {
        // Must run before the head is turned: it renews m_canAttackTarget and m_directionToTarget,
        // and may fire a bolt.
        base.Frame();
        if (App.paused) return;
        if (m_canAttackTarget) m_targetRotation = Maths.Look(m_directionToTarget);
        else LookAbout();
        // Eases by a share of what is left, about 0.12 a frame at 60 frames a second, so the turn
        // slows near its end.
        m_toRatate.Rotation = Maths.Slerp(m_toRatate.Rotation, m_targetRotation, TurnRate * Clock.Delta);
    }

    private void LookAbout()
    {
        m_randChangeTimer += Clock.Delta;
        if (m_randChangeTimer < m_nextRandChange) return;
        (m_randChangeTimer, m_nextRandChange) = (0, Util.RandRange(ShortestLook, LongestLook));
        // The height is 0 or more when upwards and 0 or less otherwise, so an idle head also keeps
        // to its own side.
        m_directionToTarget = new Vector3(Util.RandMinus1To1(), Util.Rand01() * (upwards ? 1 : -1), Util.RandMinus1To1());
        m_targetRotation = Maths.Look(m_directionToTarget);
    }
}
