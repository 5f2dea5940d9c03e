/// <summary>A strip of equal elements that always comes to rest with one of them in the middle.</summary>
public sealed class ScrollSnapContent : Component
{
    private const float NearEnough = 0.1f, Speed = 10;

    /// <summary>Its children are the elements.</summary>
    [Stored] public Area? m_content;

    /// <summary>Marks the middle.</summary>
    [Stored] public Area? m_center;

    private Area[] m_elements = [];
    /// <summary>
    /// Runs parallel to m_elements; Setup sizes both together and FindNearest fills it.
    /// </summary>
    private float[] m_distances = [];
    private int m_elementDistance, m_minElementNum;
    private bool isSetUp;

    public bool IsScrolling { get; private set; }
    public bool IsDragging { get; private set; }
    public int GetCurrendIndex() => m_minElementNum;

    public void StartDrag() => IsDragging = true;
    public void EndDrag() => IsDragging = false;

    /// <summary>Call it when the elements are there. A single one stays where it is.</summary>
    public void Setup()
    {
        if (!m_content.Alive()) return;
        var elements = new List<Area>();
        foreach (var child in m_content.Thing.Children) if (child.Get<Area>() is { } area) elements.Add(area);
        m_elements = [.. elements];
        m_distances = new float[m_elements.Length];
        // Measured between the first two only, so the elements must stand evenly spaced, in the
        // order of the children. Below two it is 0, which makes the goal 0 for any index.
        m_elementDistance = m_elements.Length < 2 ? 0 : (int)MathF.Abs(m_elements[1].Offset.X - m_elements[0].Offset.X);
        isSetUp = true;
    }

    /// <summary>Jumps there, or glides.</summary>
    public void SetCurrentElement(int index, bool direct)
    {
        m_minElementNum = index;
        if (direct) MoveTo(Goal);
        else IsScrolling = true;
    }

    /// <summary>
    /// The content moves left to bring later elements in: with a distance of 300, element 2 needs
    /// an X of -600.
    /// </summary>
    private float Goal => -(float)(m_elementDistance * m_minElementNum);

    private void MoveTo(float x) { if (m_content.Alive()) m_content.Offset = m_content.Offset with { X = x }; }

    protected override void Frame()
    {
        if (!m_content.Alive()) return;
        // During a requested glide the nearest element is not sought; otherwise those passed on
        // the way would replace the requested index.
        if (IsScrolling)
        {
            // The pull below covers only a share of the rest in each frame, so the end is declared
            // once the content is near enough.
            if (MathF.Abs(m_content.Offset.X - Goal) <= NearEnough)
            {
                MoveTo(Goal);
                IsScrolling = false;
            }
        }
        else if (isSetUp) FindNearest();
        // At 60 frames a second this covers a sixth of the rest. The clamp stops a frame longer
        // than 0.1 seconds from overshooting. While dragging, the pointer alone moves the content.
        if (!IsDragging) MoveTo(Maths.Lerp(m_content.Offset.X, Goal, Maths.Clamp01(Clock.Delta * Speed)));
    }

    /// <summary>
    /// Keeps the index up to date while the strip is dragged or at rest, so a released strip
    /// settles on the closest element. On equal distances the later one wins; without a centre mark
    /// the index stays.
    /// </summary>
    private void FindNearest()
    {
        if (!m_center.Alive()) return;
        var least = float.MaxValue;
        for (var i = 0; i < m_elements.Length; i++)
        {
            m_distances[i] = MathF.Abs(m_center.Thing.Position.X - m_elements[i].Thing.Position.X);
            if (m_distances[i] > least) continue;
            (least, m_minElementNum) = (m_distances[i], i);
        }
    }
}
