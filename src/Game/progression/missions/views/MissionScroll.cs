/// <summary>Turns the rows of missions page by page: by a swipe, the wheel, the keys or the stick.</summary>
public sealed class MissionScroll : UISelectorTemplate<MissionItem>, IWheeled
{
    /// <summary>
    /// A tilt must exceed this to count: 0.5 itself is still neutral, 0.51 is a direction.
    /// </summary>
    private const float StickTilt = 0.5f;

    [Stored] public int m_missionsPerPage = 3;
    [Stored] public float m_scrollDuration = 0.2f;
    [Stored] public Area m_scrollContent = null!;
    [Stored] public Button m_arrowUp = null!, m_arrowDown = null!;
    [Stored] public Thing m_dotsContainer = null!;

    /// <summary>The first page's dot, of which the others are copies.</summary>
    [Stored] public Image m_dotPrefab = null!;

    private readonly List<Image> m_dots = [];
    private int m_numPages, heldWay;
    private float m_distance, m_scrollTime;
    private Vector2 m_scrollFrom, m_scrollTo;
    private bool m_isScrolling;

    protected override void FirstFrame() => Init();

    public void Init()
    {
        var rows = m_scrollContent.Thing.Children;
        // Rounds up so that a part-filled page counts: 7 rows at 3 a page give (7 + 2) / 3 = 3.
        m_numPages = (rows.Count + m_missionsPerPage - 1) / m_missionsPerPage;
        m_dots.Add(m_dotPrefab);
        while (m_dots.Count < m_numPages) m_dots.Add(Templates.Make(m_dotPrefab.Thing, under: m_dotsContainer).Get<Image>()!);
        Init(m_dots.ConvertAll(static _ => new MissionItem()));
        m_scrollContent.Get<Arrangement>()!.LayOut();
        // A single row has no neighbour to measure against, so the distance stays 0 and the
        // content stays at the top.
        if (rows.Count > 1) m_distance = MathF.Abs(rows[0].LocalPosition.Y - rows[1].LocalPosition.Y);
        BeginWhereWorkIsLeft(rows);
        // Subscribed only after the starting page is chosen, so that this choice cannot reach
        // IndexChanged and start a glide.
        OnSelectionIndexChanged += IndexChanged;
        enableEvents = true;
        // Whoever opens the window while he steers does not mean to turn a page.
        heldWay = Way();
    }

    /// <summary>On the page of the first mission that is still to be done. It stands there at once, without a glide.</summary>
    private void BeginWhereWorkIsLeft(IReadOnlyList<Thing> rows)
    {
        for (var i = 0; i < rows.Count; i++)
        {
            // Passes over rows without a view, without a mission or with a completed one. If row 4
            // is the first left, 4 / 3 selects page 1.
            if (rows[i].Get<MissionInfoView>()?.m_mission is not { Status: not MissionStatus.eCompleted }) continue;
            SelectItem(i / m_missionsPerPage);
            break;
        }
        m_scrollContent.Offset = m_scrollContent.Offset with { Y = m_distance * selectedIdx * m_missionsPerPage };
        EnableDot(selectedIdx);
    }

    public void IndexChanged(int oldIndex, int newIndex, bool loop)
    {
        // Starts from where the content stands now, so a turn in the middle of a glide goes on
        // without a jump.
        m_scrollFrom = m_scrollContent.Offset;
        m_scrollTo = m_scrollFrom with { Y = m_distance * newIndex * m_missionsPerPage };
        (m_isScrolling, m_scrollTime) = (true, 0);
    }

    public void EnableDot(int index)
    {
        for (var i = 0; i < m_dots.Count; i++) m_dots[i].Colour = i == index ? Colour.White : Colour.Black;
        (m_arrowUp.LooksDisabled, m_arrowDown.LooksDisabled) = (index == 0, index == m_numPages - 1);
    }

    protected override void Frame()
    {
        if (m_isScrolling) Glide();
        var way = Way();
        // Only a change of direction turns a page, so holding the stick or key turns one page, not
        // one in every frame.
        if (way != heldWay) Turn(way);
        heldWay = way;
    }

    /// <summary>
    /// Notches that arrive during a glide are dropped, or one roll of the wheel would run through
    /// several pages.
    /// </summary>
    public void WheelTurned(Pointer pointer) { if (!m_isScrolling) Turn(Math.Sign(Input.Wheel)); }

    private void Turn(int way)
    {
        if (way < 0) SelectNextItem();
        else if (way > 0) SelectPreviousItem();
    }

    private void Glide()
    {
        m_scrollTime += Clock.RealDelta;
        // The clamp makes the last step land exactly on the target, even when the frame runs past
        // the duration.
        m_scrollContent.Offset = Vector2.Lerp(m_scrollFrom, m_scrollTo, Maths.Clamp01(m_scrollTime / m_scrollDuration));
        if (m_scrollTime < m_scrollDuration) return;
        m_isScrolling = false;
        // Dots and arrows change when the glide ends, not when the page is selected.
        EnableDot(selectedIdx);
    }

    /// <summary>1 up, -1 down.</summary>
    private static int Way()
    {
        var tilt = Input.AxisNow("Vertical") + (Input.IsHeld("DPadUp") ? 1 : 0) - (Input.IsHeld("DPadDown") ? 1 : 0);
        return MathF.Abs(tilt) > StickTilt ? Math.Sign(tilt) : 0;
    }
}
