/// <summary>A submarine: during a hunt it keeps its bow on the target while it moves.</summary>
public class SubMovementControl : MovementControl
{
    public Vector3 aimingDirection { get; set; } = Vector3.UnitX;
    public bool useAimingDirection { get; set; }

    public override void RotateToPointInDirection(Vector3 dir, bool snap) =>
        base.RotateToPointInDirection(useAimingDirection ? aimingDirection : dir, snap);
}
