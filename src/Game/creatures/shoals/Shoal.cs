/// <summary>
/// Fish that belong together. It sits where they come from and moves the middle of the group; <see cref="ShoalObject"/> makes
/// each member's own place of that.
/// </summary>
[FrameOrder(-52)]
public partial class Shoal : Component
{
    /// <summary>How far and how fast the middle drifts.</summary>
    [Stored] public float m_centreMoveRangeX = 20, m_centreMoveRangeY = 5, m_centreMoveSpeedX = 10, m_centreMoveSpeedY = 7.1f;

    /// <summary>Half the size of the group, and how fast (degrees a second) members circle and come and go in it.</summary>
    [Stored] public float m_shoalRadiusX = 12, m_shoalRadiusY = 9, m_shoalRotRate = 32, m_shoalRadiusRate = 7;

    /// <summary>The same for the swirl round a threat.</summary>
    [Stored] public float m_evadeRadiusX = 20, m_evadeRadiusY = 9, m_evadeRotRate = 256, m_evadeRadiusRate = 56;

    /// <summary>The shoal looks out for all its members.</summary>
    [Stored] public bool m_evadeCheck;
    [Stored] public float m_evadeCheckDistance = 5;

    private Thing m_transform = null!;
    private Spawner? m_spawner;
    private Vector3 m_centrePos;
    private float m_shoalScale = 1;
    private readonly List<Collider> m_found = [];
    private bool m_hasList;
    private float m_centreMovePhaseX, m_centreMovePhaseY, m_centreMoveRateX, m_centreMoveRateY;

    public Vector3 centrePos => m_centrePos;

    /// <summary>The share that is still there: who is left closes ranks.</summary>
    public float shoalScale => m_shoalScale;

    public float radiusX => m_shoalRadiusX * m_shoalScale;
    public float radiusY => m_shoalRadiusY * m_shoalScale;
    public float shoalRotRate => m_shoalRotRate * Maths.ToRadians;
    public float shoalRadiusRate => m_shoalRadiusRate * Maths.ToRadians;
    public float evadeRotRate => m_evadeRotRate * Maths.ToRadians;
    public float evadeRadiusRate => m_evadeRadiusRate * Maths.ToRadians;
    public float evadeRadiusX => m_evadeRadiusX;
    public float evadeRadiusY => m_evadeRadiusY;

    /// <summary>Fish near the shoal; none when members must look for themselves.</summary>
    public List<Collider>? evadeList => m_hasList ? m_found : null;

    /// <summary>Members eaten since the shoal came, and their coins.</summary>
    public int numKilled { get; set; }
    public int cashEarned { get; set; }

    protected override void Wake()
    {
        m_transform = Thing;
        m_centrePos = Thing.Position;
    }

    protected override void FirstFrame()
    {
        m_spawner = Get<Spawner>();
        m_centrePos = m_transform.Position;
        if (m_centreMoveRangeX > 0) m_centreMoveRateX = m_centreMoveSpeedX / m_centreMoveRangeX;
        if (m_centreMoveRangeY > 0) m_centreMoveRateY = m_centreMoveSpeedY / m_centreMoveRangeY;
        m_centreMovePhaseX = Util.RandAngleRadians();
        m_centreMovePhaseY = Util.RandAngleRadians();
        if (m_centrePos.Z > 1) m_evadeCheck = false;
    }

    protected override void Frame()
    {
        if (App.paused) return;
        var (x, y) = (m_centreMoveRangeX * MathF.Sin(m_centreMovePhaseX), m_centreMoveRangeY * MathF.Sin(m_centreMovePhaseY));
        m_centrePos = m_transform.Position + new Vector3(x, y, 0);
        m_centreMovePhaseX = Util.FixAngleRadians(m_centreMovePhaseX + Clock.Delta * m_centreMoveRateX);
        m_centreMovePhaseY = Util.FixAngleRadians(m_centreMovePhaseY + Clock.Delta * m_centreMoveRateY);
        if (!m_spawner.Alive()) return;
        if (m_spawner.numSpawned > 0) m_shoalScale = (m_spawner.numActive + m_spawner.numSleeping) / (float)m_spawner.numSpawned;
        LookOut(m_spawner.numActive > 0);
    }

    private void LookOut(bool hasMembers)
    {
        m_found.Clear();
        m_hasList = m_evadeCheck && hasMembers;
        if (m_hasList) Physics.Overlap(m_centrePos, m_evadeCheckDistance + m_shoalRadiusX, m_found, GameLogic.layerBitFish);
    }

    protected override void SwitchedOff()
    {
        m_found.Clear();
        m_hasList = false;
    }
}
