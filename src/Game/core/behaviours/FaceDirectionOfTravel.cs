/// <summary>Points its body to where it flies, and rolls it about that line.</summary>
public sealed class FaceDirectionOfTravel : Component
{
    private const float Following = 5;

    /// <summary>The axis along which the model looks.</summary>
    [Stored] public Vector3 m_forwardDirection = Vector3.UnitX;

    /// <summary>Degrees a second.</summary>
    [Stored] public float m_spinSpeed;
    private float m_currentSpinAmount;
    private Body? m_cachedRigidbody;
    private Vector3 m_dampedTravelDirection;

    protected override void Wake() => m_cachedRigidbody = Get<Body>();

    protected override void PhysicsStep()
    {
        if (!m_cachedRigidbody.Alive() || m_cachedRigidbody.Kinematic) return;
        m_currentSpinAmount += m_spinSpeed * Clock.Delta;
        m_dampedTravelDirection = Maths.Lerp(m_dampedTravelDirection, m_cachedRigidbody.Velocity.Unit(), Following * Clock.Delta);
        var way = m_dampedTravelDirection.Unit();
        if (way == Vector3.Zero) return;
        Thing.Rotation = Quaternion.Normalize(Maths.About(way, m_currentSpinAmount) * Maths.FromTo(m_forwardDirection, way));
    }
}
