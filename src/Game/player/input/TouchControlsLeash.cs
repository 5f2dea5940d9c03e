/// <summary>The shark follows the finger as if on a leash, and glides to where it was let go.</summary>
public sealed class TouchControlsLeash : TouchControls
{
    public enum TrailVisualType { StraightLine, Trail }

    private const int MaxTrailLen = 10;
    private const float m_trailStampTimeLimit = 0.05f, Arrived = 0.1f, LeastPull = 0.2f, Near = 0.5f;

    [Stored] public TrailVisualType visualType;
    [Stored] public bool m_boostWithSwipeGesture = true;

    /// <summary>Little circles between shark and finger.</summary>
    [Stored] public Thing[] m_leashCirclePrefabs = [];

    /// <summary>Units beyond which a touch boosts.</summary>
    [Stored] public float m_boostRadiusToCheckX = 8, m_boostRadiusToCheckY = 6;

    /// <summary>How far it glides after a boost, and how far a touch must be for full speed.</summary>
    [Stored] public float m_boostSlowdownDistance = 10, m_maxClickDistanceInWorld = 3.5f;

    private float m_prevDistToTouch, m_distToTouch;

    // The finger's way over the last half second; empty places hold no number.
    private readonly Vector2[] m_touchPosTrail = new Vector2[MaxTrailLen];
    private readonly Vector3[] m_touchPosTrailWorld = new Vector3[MaxTrailLen];
    private int m_trailHead = MaxTrailLen - 1;
    private float m_trailStampTimer, m_boostDetectDistance = 200;
    private readonly List<ParticleView> m_touchParticles = [];

    protected override void FirstFrame()
    {
        base.FirstFrame();
        m_type = TouchControlsType.leash;
        foreach (var template in m_leashCirclePrefabs)
        {
            var circle = Templates.Make(template, under: Thing);
            if (circle.GetBelow<ParticleView>(withInactive: true) is not { } particles) continue;
            particles.Stop();
            particles.Visible = false;
            m_touchParticles.Add(particles);
        }
        ClearTrail();
        m_boostDetectDistance = (int)Interface.Size.Y / 4;
    }

    private void ClearTrail() => Array.Fill(m_touchPosTrail, new Vector2(float.MaxValue));

    private static bool IsStamped(Vector2 place) => place.X != float.MaxValue;

    protected override bool OnTouchPress() => OnTouchHeld();

    protected override bool OnTouchHeld()
    {
        RefreshCurrentTouchPos();
        m_diffVec = ToFinger();
        m_diffVecNorm = m_diffVec.Unit();
        m_wantsBoost = m_boostWithRadiusCheck && (MathF.Abs(m_diffVec.X) >= m_boostRadiusToCheckX || MathF.Abs(m_diffVec.Y) >= m_boostRadiusToCheckY);
        if (!m_wantsBoost) UpdateTouchTrail();
        return true;
    }

    private Vector3 ToFinger() => GameLogic.player is { } shark ? (m_currentTouchPosWorldSpace - shark.position).XY0() : Vector3.Zero;

    private void UpdateTouchTrail()
    {
        m_trailStampTimer += Clock.Delta;
        if (m_trailStampTimer < m_trailStampTimeLimit) return;
        m_trailStampTimer = 0;
        m_trailHead = (m_trailHead + 1) % MaxTrailLen;
        m_touchPosTrail[m_trailHead] = GameInput.touchPosition[0];
        m_touchPosTrailWorld[m_trailHead] = m_currentTouchPosWorldSpace;
    }

    /// <summary>The finger went over a quarter of the screen's height just before it left.</summary>
    private bool ShouldSwipeBoost()
    {
        var head = m_touchPosTrail[m_trailHead];
        // A mouse that is let go in motion means nothing: there a button boosts.
        if (!m_boostWithSwipeGesture || !IsStamped(head) || GameInput.CurrentControlMethod != ControlMethod.touch) return false;
        var longest = 0f;
        foreach (var place in m_touchPosTrail) if (IsStamped(place)) longest = MathF.Max(longest, Vector2.Distance(place, head));
        return longest > m_boostDetectDistance;
    }

    protected override bool OnTouchRelease()
    {
        m_wantsBoost = ShouldSwipeBoost();
        ClearTrail();
        if (m_wantsBoost) return false;
        m_diffVec = ToFinger();
        m_distToTouch = m_diffVec.Length();
        m_prevDistToTouch = m_distToTouch + 0.01f;
        return true;
    }

    public override void CalcSharkDesiredVelocity(float speed, bool disableDecceleration)
    {
        var way = m_diffVec.Length();
        m_distToTouch = ToFinger().Length();
        var glide = 1f;
        if (m_decelerate)
        {
            if (m_distToTouch >= Arrived && m_distToTouch < m_prevDistToTouch) glide = Maths.Clamp01(m_distToTouch / way);
            else EndGlide();
        }
        // A finger that rests on the shark holds it there; at full pull it would tremble about that point.
        var pull = Math.Clamp(way / m_maxClickDistanceInWorld, LeastPull, 1) * Maths.Clamp01(way / Near);
        m_sharkDesiredVel = m_diffVecNorm.XY() * (glide * pull * speed);
        m_prevDistToTouch = m_distToTouch;
    }

    private void EndGlide()
    {
        m_diffVecNorm = Vector3.Zero;
        m_decelerate = false;
        m_distToTouch = 0;
        SetTouchObjRendering(false);
    }

    public override void ClearBoost(bool forceDecceleration)
    {
        base.ClearBoost(forceDecceleration);
        // A finger that is still down goes on leading.
        if (IsDown || GameLogic.player is not { } shark) return;
        m_prevDistToTouch = float.MaxValue;
        m_currentTouchPosWorldSpace = shark.position + m_diffVecNorm * m_boostSlowdownDistance;
        m_decelerate = true;
    }

    public override void ReleaseTouch(bool force)
    {
        base.ReleaseTouch(force);
        ClearTrail();
    }

    protected override void SetRender(bool enable)
    {
        foreach (var circle in m_touchParticles)
        {
            if (enable) circle.Play(); else circle.Stop();
            circle.Visible = enable;
        }
    }

    public override void SetTouchObjRendering(bool on)
    {
        base.SetTouchObjRendering(on);
        if (!on || m_touchParticles.Count == 0 || GameLogic.player is not { } shark) return;
        for (var i = 0; i < m_touchParticles.Count; i++)
        {
            if (visualType == TrailVisualType.StraightLine)
            {
                m_touchParticles[i].Thing.Position = shark.position + m_diffVec * (1 - (float)i / m_touchParticles.Count);
            }
            else if (i <= m_trailHead && m_touchPosTrailWorld[m_trailHead - i] is { X: not 0, Y: not 0 } place) m_touchParticles[i].Thing.Position = place;
        }
    }
}
