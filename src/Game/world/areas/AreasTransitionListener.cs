/*
 * Ties its Thing to the shark's area: the first frame subscribes to the area subject, and from
 * then on a change switches the object on if the new area is listed in m_enabledAreas, otherwise
 * off.
 */
using AreaSubject = TransitionFramework.Subject<AreaTransitionManager.Area>;

/// <summary>Its object is there only while the shark is in one of these areas.</summary>
[Unplaced("whatever belongs to a part of the world belongs to one, and has an AreaTransitionListener")]
public sealed class AreasTransitionListener : Component
{
    [Stored] public AreaTransitionManager.Area[] m_enabledAreas = [];

    private AreaSubject? m_areas;

    protected override void FirstFrame()
    {
        if (AreaTransitionManager.Instance is not { } areas) return;
        m_areas = areas.CurrentAreaSubject;
        m_areas.Changed += OnAreaChanged;
    }

    private void OnAreaChanged(object? sender, AreaSubject.SubjectChangedEventArgs change) =>
        Thing.On = Array.IndexOf(m_enabledAreas, change.NewValue) >= 0;

    /// <summary>
    /// m_areas is still null if removal comes before the first frame.
    /// </summary>
    protected override void Removed() { if (m_areas != null) m_areas.Changed -= OnAreaChanged; }
}
