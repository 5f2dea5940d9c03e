/// <summary>A member of a shoal: it has a moving place of its own in the group, and in the swirl round a threat.</summary>
[FrameOrder(-51)]
public partial class ShoalObject : Component
{
    private Shoal? m_shoal;
    private Vector3 m_shoalPos;
    private Thing? m_avoidObject;
    private float m_rotPhase, m_radiusPhase;

    [NeverGone] public Shoal? shoal => m_shoal.OrNone();

    /// <summary>Where it belongs at this moment.</summary>
    public Vector3 shoalPos => m_shoalPos;

    /// <summary>The threat that it swirls around.</summary>
    [NeverGone] public Thing? avoidObject { get => m_avoidObject.OrNone(); set => m_avoidObject = value; }

    public List<Collider>? evadeList => m_shoal.Alive() ? m_shoal.evadeList : null;

    public void Init(Shoal parentShoal)
    {
        m_shoal = parentShoal;
        m_rotPhase = Util.RandAngleRadians();
        m_radiusPhase = Util.RandAngleRadians();
        FindPlace(parentShoal);
    }

    protected override void Frame()
    {
        if (App.paused || !m_shoal.Alive()) return;
        FindPlace(m_shoal);
        var swirls = m_avoidObject.Alive();
        var (turning, breathing) = swirls
            ? (m_shoal.evadeRotRate, m_shoal.evadeRadiusRate) : (m_shoal.shoalRotRate, m_shoal.shoalRadiusRate);
        m_rotPhase = Util.FixAngleRadians(m_rotPhase + Clock.Delta * turning);
        m_radiusPhase = Util.FixAngleRadians(m_radiusPhase + Clock.Delta * breathing);
    }

    private void FindPlace(Shoal group)
    {
        if (m_avoidObject.Alive())
        {
            var distance = 0.8f + 0.2f * MathF.Sin(m_radiusPhase);
            m_shoalPos = m_avoidObject.Position + OnEllipse(distance, group.evadeRadiusX, group.evadeRadiusY);
            return;
        }
        // From -1 to 1: members pass through the middle.
        m_shoalPos = group.centrePos + OnEllipse(MathF.Sin(m_radiusPhase), group.radiusX, group.radiusY);
    }

    private Vector3 OnEllipse(float share, float x, float y) =>
        new(share * MathF.Cos(m_rotPhase) * x, share * MathF.Sin(m_rotPhase) * y, 0);
}
