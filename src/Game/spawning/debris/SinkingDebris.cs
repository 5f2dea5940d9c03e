/// <summary>A piece of wreckage that turns and sinks until something else removes it.</summary>
public sealed class SinkingDebris : Component
{
    private const float Acceleration = 200, DampingRange = 0.5f, MostDamping = 0.125f;

    [Stored] public float m_sinkSpeed = 3;

    /// <summary>Degrees a second.</summary>
    [Stored] public float m_maxRotSpeed = 200;

    private Vector3 m_desiredVel, m_rotAxis;
    private float m_rotSpeed;
    private Body m_cachedRigidbody = null!;

    /// <summary>
    /// A body is added where the prefab has none. Speed given to the piece before this frame is
    /// wiped, so it sinks from rest.
    /// </summary>
    protected override void FirstFrame()
    {
        m_desiredVel = new Vector3(0, -m_sinkSpeed, 0);
        m_cachedRigidbody = Thing.GetOrAdd<Body>();
        m_cachedRigidbody.Velocity = Vector3.Zero;
        (m_rotSpeed, m_rotAxis) = (Util.RandRange(0, m_maxRotSpeed), Dice.OnSphere());
    }

    protected override void Frame()
    {
        if (App.paused) return;
        // The turning is written straight to the object and does not go through the body, whose
        // velocity only carries the sinking.
        if (m_rotSpeed != 0) Thing.LocalRotation *= Maths.About(m_rotAxis, Clock.Delta * m_rotSpeed);
        var velocity = m_cachedRigidbody.Velocity;
        // The step grows with the frame time: 0.02 s allows a change of up to 4. The method works
        // on a local copy, which has to be written back to the body.
        Util.MoveTowardsVector3XYWithDamping(ref velocity, m_desiredVel, Clock.Delta * Acceleration, DampingRange, MostDamping);
        m_cachedRigidbody.Velocity = velocity;
    }
}
