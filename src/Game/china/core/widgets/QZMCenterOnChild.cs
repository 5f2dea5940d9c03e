/// <summary>Spins the column of a scroll view, like a reel, and lets it come to rest on one of its rows.</summary>
[Unplaced("no screen has a reel")]
public sealed class QZMCenterOnChild : Component
{
    private const float SpinEndsWithin = 5, RestsWithin = 0.01f;

    [Stored] public float m_centerSpeed = 15;

    /// <summary>Hears on which row it will rest.</summary>
    public event Action<Thing>? onCenter;

    private readonly List<float> m_childrenPos = [];
    private ScrollView? m_scrollView;
    private Area? m_container;
    private float m_targetPos, m_distance, m_moveSpeed;
    private bool m_centering, m_startDrag;

    public Thing? m_centerChild { get; private set; }

    private float Y { get => m_container!.Offset.Y; set => m_container!.Offset = m_container.Offset with { Y = value }; }

    /// <summary>Measures the rows; call it when they are all there.</summary>
    public void Step()
    {
        m_scrollView = Get<ScrollView>();
        m_container = m_scrollView.OrNone()?.Content;
        if (!m_scrollView.Alive() || !m_container.Alive())
        {
            Debug.LogError("QZMCenterOnChild needs a scroll view with content on " + Thing.Name);
            return;
        }
        m_scrollView.IsUnrestricted = true;
        m_childrenPos.Clear();
        var rows = m_container.Thing.Children;
        for (var i = 0; i < rows.Count - 1; i++)
        {
            var height = rows[i].Get<Area>()!.Height;
            m_childrenPos.Add(i == 0 ? -height : m_childrenPos[^1] + height);
        }
    }

    /// <summary>In every physics step it goes this share of the way that is left to <paramref name="distance"/>.</summary>
    public void OnDrag(float distance, float speed)
    {
        m_distance = distance;
        m_moveSpeed = speed;
        m_centering = false;
        m_startDrag = true;
    }

    public void OnEndDrag()
    {
        m_startDrag = false;
        if (m_childrenPos.Count == 0) return;
        var nearest = 0;
        for (var i = 1; i < m_childrenPos.Count; i++)
        {
            if (MathF.Abs(m_childrenPos[i] - Y) < MathF.Abs(m_childrenPos[nearest] - Y)) nearest = i;
        }
        (m_targetPos, m_centerChild) = (m_childrenPos[nearest], m_container!.Thing.Children[nearest]);
        onCenter?.Invoke(m_centerChild);
        m_centering = true;
    }

    protected override void PhysicsStep()
    {
        if (!m_startDrag || !m_container.Alive()) return;
        Y = Maths.Lerp(Y, m_distance, Maths.Clamp01(m_moveSpeed));
        if (MathF.Abs(Y - m_distance) < SpinEndsWithin) OnEndDrag();
    }

    protected override void Frame()
    {
        if (!m_centering) return;
        Y = Maths.Lerp(Y, m_targetPos, Maths.Clamp01(m_centerSpeed * Clock.Delta));
        if (MathF.Abs(Y - m_targetPos) < RestsWithin) m_centering = false;
    }
}
