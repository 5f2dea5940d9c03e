/*
 * Runs a carousel: AddPanel collects the panels, InitPanels hands them to the base selector and
 * lays them out, and a change of selection starts a slide through IndexChanged. AfterFrame then
 * moves the strip until Settle brings it to rest. The strip returns to offset zero after a slide,
 * so it is the order of the siblings that keeps the selected panel in sight. One clock,
 * m_currentTime, measures both the slide and the wait before the next one.
 */
using static ZELKAnalytics;

/// <summary>
/// Panels side by side, which slide on by a swipe or by themselves, with a dot for each. At rest the selected one is the first
/// child of the strip.
/// </summary>
public sealed class OffersPanelIAPShop : UISelectorTemplate<OfferItem>
{
    public delegate void OnFinishScrollDelegate();

    public OnFinishScrollDelegate? OnFinishScroll;

    [Stored] public Area m_content = null!;

    /// <summary>Seconds of a slide, and on one panel; without the latter it never moves by itself.</summary>
    [Stored] public float m_scrollDuration = 0.2f, m_waitDuration = 2;
    [Stored, Optional("then there are no dots")] public Thing? m_dotsContainer, m_dotInstance;

    private readonly List<OfferItem> m_panels = [];
    private Thing[] m_dots = [];
    private float m_currentTime, m_offset;
    private bool m_isScrolling, m_forward = true;
    private Vector2 m_anchoredPosition, m_newPosition;
    /// <summary>
    /// The panel that is leaving; Settle needs it to move that panel to the end.
    /// </summary>
    private int m_oldIndex;
    private EIAPStoreSection mAnalyticsIAPStoreSection;

    protected override void Wake()
    {
        OnSelectionIndexChanged += IndexChanged;
        enableEvents = true;
    }

    protected override void Removed() => OnSelectionIndexChanged -= IndexChanged;

    // ---- the panels

    public void AddPanel(Thing panel, EIAPStoreSection section)
    {
        // One section serves the whole carousel, so the last call decides what is reported.
        mAnalyticsIAPStoreSection = section;
        m_panels.Add(new OfferItem(panel));
    }

    /// <summary>After the last panel was added: begins at the first.</summary>
    public void InitPanels()
    {
        // Cleared before Init: should that raise a change of selection, Slide would settle the old
        // slide with an index that a removal may have put out of range, such as 2 when only two
        // panels are left.
        m_isScrolling = false;
        Init(m_panels);
        // Whatever was shown before, there is nothing to slide from.
        (m_isScrolling, m_content.Offset) = (false, Vector2.Zero);
        // Slides shuffle the siblings, so the order of the list is restored here.
        for (var i = 0; i < m_panels.Count; i++) m_panels[i].m_panel.SiblingIndex = i;
        // The first panel's width is the length of every slide, which presumes equally wide
        // panels.
        m_offset = m_panels.Count > 0 ? m_panels[0].Width : 0;
        MakeDots();
    }

    /// <summary>
    /// OfferItem is a record struct and compares by its panel, so a new wrapper finds the stored
    /// one. An unknown panel gives -1, which the overload ignores.
    /// </summary>
    public void RemovePanel(Thing panel) => RemovePanel(m_panels.IndexOf(new OfferItem(panel)));

    public void RemovePanel(int index)
    {
        if (index < 0 || index >= m_panels.Count) return;
        m_panels[index].m_panel.RemoveNow();
        m_panels.RemoveAt(index);
        InitPanels();
    }

    // ---- the dots

    private void MakeDots()
    {
        foreach (var dot in m_dots) dot.RemoveNow();
        m_dots = [];
        Show(m_dotsContainer, m_panels.Count > 1);
        if (!m_dotsContainer.Alive() || !m_dotInstance.Alive() || m_panels.Count <= 1) return;
        m_dots = new Thing[m_panels.Count];
        for (var i = 0; i < m_dots.Length; i++)
        {
            m_dots[i] = Templates.Make(m_dotInstance, under: m_dotsContainer);
            Mark(i, i == selectedIdx);
        }
    }

    public void ActivateDot(Thing dot, bool isOn) => Show(dot.Child("Dot_active"), isOn);

    /// <summary>
    /// Without dots the array is empty, so callers need no check of their own.
    /// </summary>
    private void Mark(int index, bool isOn) { if (index < m_dots.Length) ActivateDot(m_dots[index], isOn); }

    // ---- sliding

    public void IndexChanged(int oldIndex, int newIndex, bool looped)
    {
        // An unchanged index does not slide, but the view is still reported below.
        if (oldIndex != newIndex) Slide(oldIndex, newIndex, looped);
        if (mAnalyticsIAPStoreSection != EIAPStoreSection.None)
        {
            // Positions are reported from 1, so index 0 goes out as 1.
            ReportIAPStoreProductAction(EIAPStoreAction.View, mAnalyticsIAPStoreSection, newIndex + 1);
        }
        if (!UIJoystickLayer.HasJoypad) return;
        for (var i = 0; i < m_panels.Count; i++) if (m_panels[i].m_panel.Get<Group>() is { } group) group.IsInteractable = i == newIndex;
    }

    private void Slide(int from, int to, bool looped)
    {
        // A slide that is cut short would leave another offer in sight than the one that is selected.
        if (m_isScrolling) Settle();
        m_isScrolling = true;
        m_currentTime = 0;
        // Must follow Settle, which still needs the old index of the slide that was cut short.
        m_oldIndex = from;
        // Of four panels, 1 to 2 and 3 to 0 go forward, 0 to 3 and 2 to 1 go back. With two panels
        // the indexes alone do not tell: 0 to 1 is forward, 1 to 0 only when looped.
        if (m_panels.Count > 2) m_forward = to == from + 1 || from == m_panels.Count - 1 && to == 0;
        else if (m_panels.Count == 2) m_forward = from == 0 || looped;
        // Forward, the new panel is put right after the old one and the strip moves from 0 to -300
        // for a width of 300. Backward, it is put first, so the strip starts at -300 to keep the
        // old panel in sight and moves to 0.
        m_panels[to].m_panel.SiblingIndex = m_forward ? 1 : 0;
        if (!m_forward) m_content.Offset = new Vector2(-m_offset, 0);
        (m_anchoredPosition, m_newPosition) = (m_content.Offset, new Vector2(m_forward ? -m_offset : 0, 0));
        Mark(from, false);
    }

    protected override void AfterFrame()
    {
        // Not set back when a slide ends, so the wait includes the slide: with 0.2 and 2 seconds a
        // panel rests for 1.8.
        m_currentTime += Clock.Delta;
        if (m_isScrolling) GoOnSliding();
        else if (m_waitDuration > 0 && m_currentTime >= m_waitDuration)
        {
            m_currentTime = 0;
            SelectNextItem();
        }
    }

    private void GoOnSliding()
    {
        m_currentTime = MathF.Min(m_currentTime, m_scrollDuration);
        if (m_currentTime < m_scrollDuration)
        {
            m_content.Offset = Vector2.Lerp(m_anchoredPosition, m_newPosition, m_currentTime / m_scrollDuration);
            return;
        }
        // Settled before the event, so that listeners find the strip at rest.
        Settle();
        Mark(selectedIdx, true);
        OnFinishScroll?.Invoke();
    }

    private void Settle()
    {
        (m_isScrolling, m_content.Offset) = (false, Vector2.Zero);
        // Sending the old panel to the end makes the new one first, which matches the offset of
        // zero. After a slide backward the new one is first already.
        if (m_forward) m_panels[m_oldIndex].m_panel.SiblingIndex = m_content.Thing.Children.Count - 1;
    }
}
