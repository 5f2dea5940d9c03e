/// <summary>A diver with a spear gun: while he shoots he faces what he aims at.</summary>
public class DiverSpearGunMovementControl : FishMovementControl
{
    public Vector3 aimingDirection { get; set; } = Vector3.UnitX;

    public override void RotateToPointInDirection(Vector3 dir, bool snap)
    {
        var aims = m_animControl is { state: AnimControl.State.attack };
        base.RotateToPointInDirection(aims ? aimingDirection : dir, snap);
    }
}
