/// <summary>
/// A turret with a base that turns and a barrel that tilts; it sweeps about while the shark is out of reach. The barrel is its
/// forward axis, which points to the right of the picture while both are at 0.
/// </summary>
public sealed class TwoAxisRotatingLaserShooter : LaserShooter
{
    private const float DegreesPerSecond = 200, BlendRate = 5, YawPerUnit = 5;
    private const float ShortestSweep = 0.9f, LongestSweep = 2, SweepPitch = 40;

    [Stored] public Thing m_transBase = null!, m_transBarrel = null!;

    private float m_oldYaw, m_oldPitch, m_inactiveTimer, m_inactiveDestPitch, m_inactiveDestYaw;

    /// <summary>
    /// Does not call the base, so the order here is its own: aim first, then shoot, and without
    /// asking CollisionFree.
    /// </summary>
    protected override void Frame()
    {
        if (App.paused) return;
        var canAttack = CalculateCanAttackTarget();
        // On the frame that the target is lost, a timer of 0 makes UpdateStandby choose a new
        // sweep at once instead of finishing an old one.
        if (m_canAttackTarget && !canAttack) m_inactiveTimer = m_inactiveDestPitch = m_inactiveDestYaw = 0;
        m_canAttackTarget = canAttack;
        if (canAttack) UpdateAttack(); else UpdateStandby();
    }

    private void UpdateAttack()
    {
        UpdateGunDir(m_aimTargetRigid!.Thing.Position);
        // Runs down only while there is a target, so a rest between bursts is held over when the
        // shark leaves.
        m_shotTimer -= Clock.Delta;
        if (m_shotTimer <= 0) FireOneOfBurst();
    }

    private void UpdateGunDir(Vector3 target)
    {
        var way = target - m_transBarrel.Position;
        var (fromLeft, aside) = (Maths.AngleBetween(way, -Vector3.UnitX), target.X - m_transBase.Position.X);
        // Gives the angle from the level on whichever side the target is. Up and right at 45
        // degrees, fromLeft is 135 and tilt 45; up and left, both are 45.
        var tilt = aside > 0 ? 180 - fromLeft : fromLeft;
        var wanted = Maths.About(Vector3.UnitX, way.Y < 0 ? tilt : -tilt);
        m_transBarrel.LocalRotation = Maths.Slerp(m_transBarrel.LocalRotation, wanted, BlendRate * Clock.Delta);
        // Standby turns on from this pitch, so the barrel does not jump when the target is lost.
        m_oldPitch = m_transBarrel.LocalAngles.X;
        // Yaw is 0 for a target 18 or more to the right, -90 straight above or below, and -180 for
        // 18 or more to the left.
        RotateBase(Math.Clamp(YawPerUnit * aside, -90, 90) - 90, DegreesPerSecond * Clock.Delta);
    }

    private void UpdateStandby()
    {
        if (Clock.Delta <= 0) return;
        m_inactiveTimer -= Clock.Delta;
        if (m_inactiveTimer <= 0)
        {
            m_inactiveTimer = Util.RandRange(ShortestSweep, LongestSweep);
            (m_inactiveDestPitch, m_inactiveDestYaw) = (Util.RandRange(-SweepPitch, SweepPitch), Util.RandRange(-180f, 180f));
        }
        var step = DegreesPerSecond * Clock.Delta;
        m_oldPitch = Turned(m_oldPitch, m_inactiveDestPitch, step);
        m_transBarrel.LocalAngles = m_transBarrel.LocalAngles.WithX(m_oldPitch);
        RotateBase(m_inactiveDestYaw, step);
    }

    private void RotateBase(float targetYaw, float step)
    {
        // m_oldYaw is the yaw that counts for both aiming and sweeping; it is not read back from
        // the base.
        m_oldYaw = Turned(m_oldYaw, targetYaw, step);
        m_transBase.LocalAngles = new Vector3(m_transBase.LocalAngles.X, m_oldYaw, 0);
    }

    /// <summary>
    /// Goes at most one step and never past the goal: from 10 to 40 with a step of 3 gives 13, and
    /// from 39 it gives 40.
    /// </summary>
    private static float Turned(float from, float to, float step) => from + Math.Clamp(Maths.DeltaAngle(from, to), -step, step);
}
