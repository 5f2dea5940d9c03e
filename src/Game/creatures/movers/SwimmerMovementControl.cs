/// <summary>Bathers: they move along x, while the water or the ground holds them at a height.</summary>
public class SwimmerMovementControl : MovementControl
{
    private const float Rate = 256, HoldingReach = 0.1f, TurnRate = 5, TurnedEnough = 2.5f;

    /// <summary>
    /// Height to hold, written to the body only while m_snapY is set; MoveTowardsYPos decides both
    /// anew at each call.
    /// </summary>
    private float m_fixedY;
    private bool m_snapY;
    private float m_fallSpeed;

    /// <summary>
    /// The base frame is left out, so no breach lock is tracked and no bounce fades here; it only
    /// lets the next physics step write once.
    /// </summary>
    protected override void Frame() { if (!App.paused) canApplyUpdate = true; }

    public override void CheckRequestTurnAnim(float linearSpeed, float desiredPitch, float deltaAng) =>
        m_requestStartTurn = false;

    public void MoveTowardsXPos(float px)
    {
        var speed = m_movementSpeed * m_movementSpeedScaleModifier;
        if (GameLogic.player is { IsWolf: true }) speed *= m_movementSpeedScalerWolf;
        var way = px - m_transform.Position.X;
        var distance = MathF.Abs(way);
        // Slows in proportion over the last stretch: at slowDistance 0.5, a target 0.25 away
        // halves the speed.
        if (distance != 0 && distance < slowDistance) speed *= distance / slowDistance;
        MoveTowardsXVel(way < 0 ? -speed : speed);
    }

    public void MoveTowardsXVel(float vx)
    {
        var now = m_rigidbody.Alive() ? m_rigidbody.Velocity.X : 0;
        var speed = Util.MoveTowardsWithDamping(now, vx, Clock.Delta * Rate, DampingRange, LeastDamping);
        // Takes the fall speed that MoveTowardsYPos last left, so call that one first to have this
        // frame's value.
        m_setMovementVelocity = new Vector3(speed, m_fallSpeed, 0);
        // Faces by the damped speed, not the wanted one: it turns only once it really moves the
        // other way.
        RotateToLeftRightDir(speed >= 0);
    }

    /// <summary>Falls to the height, then keeps to it.</summary>
    public void MoveTowardsYPos(float py, bool onGround)
    {
        var y = m_transform.Position.Y;
        // True from 0.1 above the height and anywhere below it: with py 0, y 0.05 or -3 holds, y
        // 0.5 falls.
        m_snapY = y - py <= HoldingReach;
        if (m_snapY)
        {
            m_fallSpeed = 0;
            m_fixedY = Util.MoveTowardsWithDamping(y, py, Clock.Delta * Rate, DampingRange, LeastDamping);
        }
        else m_fallSpeed += Clock.Delta * Physics.Gravity.Y;
    }

    public void RotateToLeftRightDir(bool right) => RotateToYawAngle(right ? 0 : 180);

    public void RotateToYawAngle(float desiredYaw)
    {
        var target = Maths.About(Vector3.UnitY, desiredYaw);
        var angle = AngleBetween(m_transform.Rotation, target);
        // Each frame covers a share of the angle left, a tenth at 0.02 s, so the last 2.5 degrees
        // are snapped.
        m_transform.Rotation = angle < TurnedEnough ? target : Maths.Slerp(m_transform.Rotation, target, Clock.Delta * TurnRate);
    }

    public void SnapStop() => m_setMovementVelocity = new Vector3(0, m_fallSpeed, 0);

    public override void ApplyUpdate()
    {
        base.ApplyUpdate();
        // Comes after the velocity, and holds the height even where the base found no free body.
        if (m_snapY) m_transform.Position = m_transform.Position.WithY(m_fixedY);
    }

    public void OnVortexStun() => m_snapY = false;
}
