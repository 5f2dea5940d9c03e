/// <summary>A diver from a cage: he turns in all directions, and towards his aim once he has one.</summary>
public class CageDiverMovementControl : MovementControl
{
    private const float GentleTurn = 20;

    public bool lockedOn { get; set; }
    public Vector3 aimingDirection { get; set; } = Vector3.UnitX;

    public override void RotateToPointInDirection(Vector3 dir, bool snap) =>
        base.RotateToPointInDirection(lockedOn ? aimingDirection : dir, snap);

    /// <summary>Or it would go on as it was last told.</summary>
    public void Halt() => m_setMovementVelocity = m_setAngularVelocity = Vector3.Zero;

    public void RotateToPointInDirection3D(Vector3 dir)
    {
        var target = Maths.FromTo(Vector3.UnitX, dir);
        m_setAngularVelocity = Util.GetAngularVelocityForRotationBlend(m_transform.Rotation, target, m_rotBlendSpeed, GentleTurn);
    }
}
