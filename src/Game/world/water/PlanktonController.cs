/// <summary>Keeps a cloud of specks around the shark, and hides it near the surface, where the light would swallow them.</summary>
public sealed class PlanktonController : Component
{
    /// <summary>
    /// Stands for "no height known yet", so the first frame with a shark only records its height
    /// and ShowByDepth has two real heights to compare.
    /// </summary>
    private const float NotYet = float.MaxValue;

    [Stored] public float m_MinHeightBelowWater = 5;
    [Stored] public Vector3 m_PositionOffsetFromShark;
    [Stored] public bool m_CheckAgainstWaterHeight, m_UseOffsetInLocalSpace;

    private ParticleView? m_PlanktonPS;
    private View? m_cachedRenderer;
    private float m_previousY;

    protected override void Wake() { if (App.LowOrMediumDevice) Thing.Remove(); }

    protected override void FirstFrame()
    {
        m_PlanktonPS = Get<ParticleView>();
        m_cachedRenderer = m_PlanktonPS;
        m_previousY = NotYet;
    }

    protected override void Frame()
    {
        if (App.paused || GameLogic.player is not { } shark) return;
        var height = shark.position.Y;
        if (m_previousY != NotYet && m_CheckAgainstWaterHeight) ShowByDepth(height);
        // Stored only after ShowByDepth, which needs the height of the frame before.
        m_previousY = height;
        Thing.Position = m_UseOffsetInLocalSpace ? shark.Thing.PointToWorld(m_PositionOffsetFromShark)
            : shark.position + m_PositionOffsetFromShark;
    }

    /// <summary>
    /// Acts only on the frame that crosses the limit. With m_MinHeightBelowWater 5 the limit is -5:
    /// going from -6 to -4 hides the specks, from -4 to -6 shows them. A shark exactly at -5
    /// changes nothing until it moves on, and the equal signs catch it then.
    /// </summary>
    private void ShowByDepth(float height)
    {
        var limit = -m_MinHeightBelowWater;
        if (height > limit && limit >= m_previousY) Show(false);
        else if (height < limit && limit <= m_previousY) Show(true);
    }

    private void Show(bool on)
    {
        if (m_PlanktonPS.Alive())
        {
            m_PlanktonPS.Emits = on;
            if (on) m_PlanktonPS.Play(); else m_PlanktonPS.Stop();
        }
        if (m_cachedRenderer.Alive()) m_cachedRenderer.Visible = on;
    }
}
