using AreaSubject = TransitionFramework.Subject<AreaTransitionManager.Area>;

/// <summary>Its object is there only while the shark is in this area. It must begin switched on, or it never hears of
/// any.</summary>
public sealed class AreaTransitionListener : Component
{
    [Stored] public AreaTransitionManager.Area m_area = AreaTransitionManager.Area.MainMap;

    private AreaSubject? m_areas;

    protected override void FirstFrame()
    {
        if (AreaTransitionManager.Instance is not { } areas) return;
        m_areas = areas.CurrentAreaSubject;
        m_areas.Changed += OnAreaChanged;
    }

    private void OnAreaChanged(object? sender, AreaSubject.SubjectChangedEventArgs change) => Thing.On =
        change.NewValue == m_area;

    protected override void Removed() { if (m_areas != null) m_areas.Changed -= OnAreaChanged; }
}
