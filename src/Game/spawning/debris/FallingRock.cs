/// <summary>A rock off a wall: it tumbles, sinks and fades. Its first child is what tumbles.</summary>
public sealed class FallingRock : Component
{
    private const int FastestSpin = 200;

    [Stored] public float m_gravityMultiplier = 0.2f, m_lifeTime = 1.5f;

    private float m_currentLifeTime, m_maxAngle;
    private Vector3 m_gravity, m_pos, m_speed, m_rotationSpeed;
    private Thing m_modelTransform = null!;
    private View? m_renderer;

    /// <summary>It flies off at this speed, turned by up to so many degrees.</summary>
    public void Init(Vector3 speed, float angle) => (m_speed, m_maxAngle) = (speed, angle);

    protected override void FirstFrame()
    {
        (m_gravity, m_pos) = (Physics.Gravity * m_gravityMultiplier, Thing.Position);
        m_speed = Util.RotateXYDegrees(m_speed, Util.RandRange(-m_maxAngle, m_maxAngle));
        m_rotationSpeed = new Vector3(AnySpin(), AnySpin(), AnySpin());
        (m_modelTransform, m_renderer) = (Thing.Children[0], Thing.GetBelow<View>());
    }

    private static int AnySpin() => Dice.Int(-FastestSpin, FastestSpin);

    protected override void Frame()
    {
        m_currentLifeTime += Clock.Delta;
        if (m_currentLifeTime > m_lifeTime)
        {
            Thing.Remove();
            return;
        }
        m_speed += m_gravity * Clock.Delta;
        Thing.Position = m_pos += m_speed * Clock.Delta;
        m_modelTransform.LocalRotation *= Maths.FromAngles(m_rotationSpeed * Clock.Delta);
        if (m_renderer.Alive()) m_renderer.OwnMaterial.Set("_Alpha", 1 - m_currentLifeTime / m_lifeTime);
    }
}
