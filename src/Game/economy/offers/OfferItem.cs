/// <summary>One panel of the carousel of offers.</summary>
public readonly record struct OfferItem(Thing m_panel) : IUISelectorItem
{
    public Area m_panelRect => m_panel.Get<Area>()!;
    public float Width => m_panelRect.Width;

    public bool CanBeSelected() => true;
}
