/// <summary>Keeps a body on the water: it bobs and rolls, and can drive along.</summary>
public sealed class Floater : Component
{
    [Stored] public bool m_spawnAtWaterLine = true;
    [Stored] public float m_gravityScale = 1, m_buoyancy = 20, m_buoyancyMaxDepth = 10, m_dragAir, m_dragWater = 1;

    /// <summary>Rates in degrees a second; ranges in metres and degrees.</summary>
    [Stored] public float m_bobbingRate = 123, m_bobbingRange = 0.2f, m_rollRate = 100, m_rollRange = 3;

    /// <summary>How high the body's own point lies above its water line.</summary>
    [Stored] public float m_pivotOffsetY;

    [Stored] public bool m_canMoveX, m_lockX, m_lockZ;
    [Stored] public float m_drivingForceX = 10;

    private float m_bobbingPhase, m_rollPhase, m_yaw, m_desiredSpeedX;
    private Body? m_rigidbody;

    public float yaw { get => m_yaw; set => m_yaw = value; }
    public float desiredSpeedX { get => m_desiredSpeedX; set => m_desiredSpeedX = value; }

    protected override void Wake()
    {
        m_rigidbody = Get<Body>();
        if (m_spawnAtWaterLine) Thing.Position = Thing.Position.WithY(m_pivotOffsetY);
        m_bobbingPhase = Dice.Between(0, 360);
        if (!m_rigidbody.Alive()) return;
        if (m_lockX) m_rigidbody.FreezePosition |= Axes.X;
        if (m_lockZ) m_rigidbody.FreezePosition |= Axes.Z;
    }

    protected override void Frame()
    {
        if (App.paused || !m_rigidbody.Alive()) return;
        m_bobbingPhase = Maths.Repeat(m_bobbingPhase + Clock.Delta * m_bobbingRate, 360);
        var level = Thing.Position.Y - m_pivotOffsetY + MathF.Sin(m_bobbingPhase * Maths.ToRadians) * m_bobbingRange;
        m_rigidbody.AddAcceleration(Push(MathF.Max(-level, 0), m_rigidbody.Velocity));
        m_rollPhase = Maths.Repeat(m_rollPhase + Clock.Delta * m_rollRate, 360);
        Thing.Rotation = Maths.FromAngles(0, m_yaw, MathF.Sin(m_rollPhase * Maths.ToRadians) * m_rollRange);
    }

    private Vector3 Push(float depth, Vector3 velocity)
    {
        var push = Physics.Gravity * m_gravityScale;
        if (depth > 0)
        {
            push.Y += MathF.Min(depth, m_buoyancyMaxDepth) * m_buoyancy;
            // Water slows by the square of the speed. Written like this, a body at rest stays at rest.
            push -= velocity.Length() * velocity;
        }
        if (!m_canMoveX) return push;
        var drive = MathF.Min(1, MathF.Abs(velocity.X - m_desiredSpeedX)) * m_drivingForceX;
        push.X += m_desiredSpeedX < velocity.X ? -drive : drive;
        return push;
    }
}
