/// <summary>A small plane that flies to and fro, and turns in a wide loop before walls and other planes.</summary>
public class AIDiscoveryPlane : AICollisionBasedEntity
{
    public const string Tag = "DiscoveryPlane";

    /// <summary>It turns so many degrees too far, which brings it back to the plane of play.</summary>
    private const float Overshoot = 15, InPlane = 0.01f;

    /// <summary>It looks ahead by the square of the distance.</summary>
    [Stored] public float m_speed = 10, m_distanceToTurnOver = 10;

    /// <summary>Seconds of a turn, and between two looks ahead.</summary>
    [Stored] public float m_maxRotationTime = 5, m_timerToCheckCollision = 0.2f;

    [Stored] public bool m_flyingRight = true;

    private bool m_isRotating;
    private float m_rotationTime, m_currentTime;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        m_distanceToTurnOver *= m_distanceToTurnOver;
        if (Util.RandBool()) (m_flyingRight, Thing.Rotation) = (false, Steering.Facing(false));
    }

    protected override void Frame()
    {
        CheckWorldCollision();
        Thing.Position += Thing.Right * (m_speed * Clock.Delta);
        if (m_isRotating) Turn();
        if (!m_isRotating) Thing.Rotation = Steering.Facing(m_flyingRight);
    }

    public void CheckWorldCollision()
    {
        m_currentTime += Clock.Delta;
        if (m_isRotating || m_currentTime <= m_timerToCheckCollision) return;
        m_currentTime = 0;
        if (!Physics.Ray(Thing.Position, Thing.Right, out var hit, m_distanceToTurnOver)) return;
        if (hit.Collider.Thing.Tag is "WorldCollider" or Tag) (m_isRotating, m_rotationTime) = (true, 0);
    }

    private void Turn()
    {
        m_rotationTime = MathF.Min(m_rotationTime + Clock.Delta, m_maxRotationTime);
        var share = m_rotationTime / m_maxRotationTime;
        var yaw = m_flyingRight ? Maths.Lerp(0, 180 + Overshoot, share) : Maths.Lerp(180, -Overshoot, share);
        Thing.Rotation = Maths.About(Vector3.UnitY, yaw);
        // Either way round the loop lies on the camera's side.
        if (share < 1 || Thing.Position.Z < -InPlane) return;
        m_isRotating = false;
        m_flyingRight = !m_flyingRight;
        Thing.Position = Thing.Position.XY0();
    }

    protected override void ContactBegan(Contact contact) { if (contact.Other.Tag == "Player") Destroy(Surroundings.PlayersEater); }
}
