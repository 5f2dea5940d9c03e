/// <summary>
/// Whatever rides on the waves under its own power: it bobs, and drives only while it touches the water or lies on something. Give
/// its body a drag of about 1, or the waves throw it higher and higher.
/// </summary>
public abstract class FloatingMovementControl : MovementControl
{
    private const float HighestDrive = 1, Calm = 12;
    protected const float TurnRate = 150, GentleTurn = 20;

    [Stored] public float m_gravityScale = 0.5f;

    /// <summary>Lift for each unit of depth, down to where it grows no more.</summary>
    [Stored] public float m_buoyancyMaxDepth = 2, m_buoyancy = 50;

    /// <summary>Degrees a second, and units up and down.</summary>
    [Stored] public float m_bobbingRate = 263, m_bobbingRange = 0.6f;

    /// <summary>The engine pushes less when the speed is nearly right.</summary>
    [Stored] public float m_maxDrivingForce = 10, m_slowRange = 1;

    [Stored] public float m_dragAir, m_dragWater = 0.1f;
    private float m_bobbingPhase;
    private Vector3 m_drivingForce;
    private bool m_isAground, m_isAdrift;

    /// <summary>0 faces right, 180 left.</summary>
    protected float m_yaw;

    protected override void Frame()
    {
        if (App.paused) return;
        UpdatePhysics();
        canApplyUpdate = true;
    }

    public void UpdatePhysics()
    {
        if (!HasFreeBody(out var body)) return;
        m_bobbingPhase = Util.FixAngleDegrees(m_bobbingPhase + Clock.Delta * m_bobbingRate);
        var height = m_transform.Position.Y + MathF.Sin(m_bobbingPhase * Maths.ToRadians) * m_bobbingRange;
        var depth = MathF.Max(0, -height);
        var acceleration = Physics.Gravity * (m_isAdrift ? 1 : m_gravityScale);
        acceleration.Y += MathF.Min(depth, m_buoyancyMaxDepth) * m_buoyancy + (m_isAdrift ? 0 : ExtraLift(height));
        var speed = body.Velocity.Length();
        acceleration -= body.Velocity * (speed * (depth > 0 ? m_dragWater : m_dragAir));
        // Only who rides leaps over the waves.
        if (m_isAdrift && m_transform.Position.Y < HighestDrive) acceleration.Y -= body.Velocity.Y * Calm;
        body.AddAcceleration(acceleration + m_drivingForce);
    }

    protected virtual float ExtraLift(float height) => 0;

    public virtual void MoveTowardsVelocityX(float vx)
    {
        var wanted = vx >= 0 ? 0 : 180;
        m_yaw = Util.MoveTowardsAngleDegreesWithDamping(m_yaw, wanted, Clock.Delta * TurnRate, GentleTurn, LeastDamping);
        Drive(vx);
    }

    /// <summary>It coasts until it is asked for a speed again.</summary>
    public void CutEngine()
    {
        m_drivingForce = Vector3.Zero;
        LieStill();
    }

    /// <summary>Until it is asked for a speed again it lies heavy in the water: nothing throws it up.</summary>
    public void LieStill() => m_isAdrift = true;

    /// <summary>Thrown onto a deck it must be able to leave again.</summary>
    protected override void ContactStays(Contact contact)
    {
        m_isAground |= contact.Normal.Y > 0;
        base.ContactStays(contact);
    }

    protected void Drive(float vx)
    {
        (m_drivingForce, m_isAdrift) = (Vector3.Zero, false);
        var hasGrip = m_isAground || m_transform.Position.Y <= HighestDrive;
        m_isAground = false;
        if (!hasGrip || !HasFreeBody(out var body)) return;
        var missing = vx - body.Velocity.X;
        var share = m_slowRange > 0 ? Math.Clamp(missing / m_slowRange, -1, 1) : MathF.Sign(missing);
        m_drivingForce.X = m_maxDrivingForce * share;
    }

    public override void ApplyUpdate() => m_transform.Rotation = Heading;

    protected virtual Quaternion Heading => Maths.About(Vector3.UnitY, m_yaw);
}
