/// <summary>
/// A swim ring that takes the bite of a large enemy and pushes the shark away. Then it is flat for a while, and fills again.
/// </summary>
public sealed class DonutFloat : Component
{
    [Stored] public float m_coolDownTimer = 10, m_impulseTimer = 2, m_inflateTime = 1;

    /// <summary>Speed of the push over its time, and size of the ring while it fills.</summary>
    [Stored] public Curve m_curveAcceleration = Curve.Straight((0, 0), (1, 1)), m_inflateCurve = Curve.Straight((0, 0), (1, 1));

    /// <summary>Share of the speed that is kept at a wall, and the chance of a word about it.</summary>
    [Stored] public float m_bounciness = 0.9f, m_bounceQuipChance = 0.5f;

    [Stored, Varies("once bitten it stays flat for a while")] public Thing? m_inflated, m_uninflated;

    private float m_scapeSpeed = 20, m_currentSpeed, m_currentTime;
    private bool m_hasBeenBitten, m_isCoolDown, m_isInflating, m_initialized;
    private Emitter? m_bubbleEmitter;
    private Vector3 m_floatScale = Vector3.One;

    /// <summary>A push is on.</summary>
    public bool hasBeenBitten => m_hasBeenBitten;

    public Vector3 biteDirection { get; set; }
    public Vector3 CurrentSpeed => biteDirection * m_currentSpeed;

    public void Init(SharkType sharkType)
    {
        if (App.sharkStats.Alive()) m_scapeSpeed = 2 * App.sharkStats.GetStats(sharkType)!.speedMax;
        m_initialized = true;
        m_bubbleEmitter = ParticleManager.SpawnAttached(ParticleManager.ID.bubbleStream, Thing, float.PositiveInfinity);
        SetBubbles(false);
        m_floatScale = Thing.LocalScale;
        ShowInflated(true);
    }

    /// <summary>The next bite can come: it will not reach the shark.</summary>
    public bool IsInmune() => !m_hasBeenBitten && !m_isCoolDown;

    public void OnBitten(Vector3 direction)
    {
        m_currentTime = 0;
        m_hasBeenBitten = true;
        biteDirection = direction.WithZ(0);
        m_currentSpeed = m_scapeSpeed;
        SetBubbles(true);
        ShowInflated(false);
    }

    public void OnRevive()
    {
        if (!m_hasBeenBitten && !m_isCoolDown) return;
        m_hasBeenBitten = m_isCoolDown = false;
        m_currentSpeed = 0;
        SetBubbles(false);
        BeginInflating();
    }

    protected override void Frame()
    {
        if (!m_initialized || App.paused) return;
        if (GameLogic.player is { isDead: true }) m_currentTime = m_impulseTimer;
        if (m_hasBeenBitten) Push();
        if (m_isCoolDown) CoolDown();
        if (m_isInflating) Inflate();
    }

    private void Push()
    {
        m_currentTime += Clock.Delta;
        m_currentSpeed = m_curveAcceleration.At(m_currentTime / m_impulseTimer) * m_scapeSpeed;
        if (m_currentTime < m_impulseTimer && GameLogic.player is not { IsGoldRush: true }) return;
        m_currentTime = m_currentSpeed = 0;
        m_hasBeenBitten = false;
        SetBubbles(false);
        m_isCoolDown = true;
    }

    private void CoolDown()
    {
        m_currentTime += Clock.Delta;
        if (m_currentTime < m_coolDownTimer) return;
        m_isCoolDown = false;
        BeginInflating();
    }

    private void BeginInflating()
    {
        m_currentTime = 0;
        m_isInflating = true;
        ShowInflated(true);
    }

    private void Inflate()
    {
        m_currentTime += Clock.Delta;
        Thing.LocalScale = m_floatScale * m_inflateCurve.At(Maths.Clamp01(m_currentTime / m_inflateTime));
        if (m_currentTime < m_inflateTime) return;
        m_currentTime = 0;
        m_isInflating = false;
    }

    private void SetBubbles(bool on)
    {
        if (!m_bubbleEmitter.Alive()) return;
        // Switched off it would go back to where it was borrowed.
        if (on) m_bubbleEmitter.UnPause(); else m_bubbleEmitter.Pause();
    }

    private void ShowInflated(bool full)
    {
        if (m_inflated.Alive()) m_inflated.On = full;
        if (m_uninflated.Alive()) m_uninflated.On = !full;
    }
}
