/// <summary>The king of summer on his float: he tilts towards the shark, and can rise above the waves.</summary>
public class DezaOfSummerMovementControl : FloatingMovementControl
{
    private const float MostTilt = 15, MostExtraHeight = 3, MostLift = 20;

    private float m_pitch;

    /// <summary>Below this height he is lifted as far as he asks for.</summary>
    [Stored] public float m_aboveWaterLimit;

    public float extraHeight { get; set; }

    protected override float ExtraLift(float height) =>
        extraHeight > 0 && height < m_aboveWaterLimit ? Util.Remap(extraHeight, 0, MostExtraHeight, 0, MostLift) : 0;

    public override void MoveTowardsVelocityX(float vx)
    {
        base.MoveTowardsVelocityX(vx);
        m_pitch = Util.MoveTowardsAngleDegreesWithDamping(m_pitch, WantedPitch(), Clock.Delta * TurnRate, GentleTurn, LeastDamping);
    }

    private float WantedPitch()
    {
        if (GameLogic.player is not { } shark || !shark.Alive()) return 0;
        var way = shark.position - m_transform.Position;
        var facesShark = m_yaw > 90 == way.X <= 0;
        return facesShark ? Math.Clamp(Util.FixAnglePlusMinusDegrees(Util.ToAngleDegreesXY(way)), -MostTilt, MostTilt) : 0;
    }

    protected override Quaternion Heading => base.Heading * Maths.About(Vector3.UnitZ, m_pitch);
}
