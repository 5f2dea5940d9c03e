/// <summary>A list of which one item is selected. A swipe or a call moves on by one, past items that refuse.</summary>
public abstract class UISelectorTemplate<T> : Component, IDragged where T : IUISelectorItem
{
    public enum EDragDirection { Horizontal, Vertical }

    public delegate void ItemEvent(T? previous, T? selected);

    public delegate void IndexEvent(int previous, int selected, bool looped);

    [Stored] public EDragDirection m_dragDirection;

    /// <summary>The last item is followed by the first.</summary>
    [Stored] public bool m_loop;
    [Stored] public float m_minDragDistance = 50;
    [Stored] private bool m_enableEvents;

    private List<T> m_items = [];
    private int m_selectedIdx;
    private bool m_dragProcessed;

    /// <summary>Both are raised only while <see cref="enableEvents"/> is set, and also when the same item is selected again.</summary>
    public event ItemEvent? OnSelectionChanged;
    public event IndexEvent? OnSelectionIndexChanged;

    public List<T> items => m_items;
    public int selectedIdx { get => m_selectedIdx; set => SelectItem(value); }
    public T? selectedItem => GetItem(m_selectedIdx);
    public bool enableEvents { get => m_enableEvents; set => m_enableEvents = value; }

    /// <summary>Takes this very list, and selects its first item.</summary>
    public void Init(List<T>? items)
    {
        m_items = items ?? [];
        SelectItem(0);
    }

    public T? GetItem(int index) => Holds(index) ? m_items[index] : default;

    public void SelectItem(int index) { if (Holds(index) && m_items[index].CanBeSelected()) SelectItemInternal(index, false); }
    public void SelectItem(T item) => SelectItem(m_items.IndexOf(item));
    public void SelectNextItem() => Step(1);
    public void SelectPreviousItem() => Step(-1);

    private bool Holds(int index) => index >= 0 && index < m_items.Count;

    private void Step(int way)
    {
        var (index, looped) = (m_selectedIdx, false);
        for (var tried = 0; tried < m_items.Count; tried++)
        {
            index += way;
            if (!Holds(index))
            {
                if (!m_loop) return;
                (index, looped) = (way > 0 ? 0 : m_items.Count - 1, true);
            }
            if (!m_items[index].CanBeSelected()) continue;
            SelectItemInternal(index, looped);
            return;
        }
    }

    protected void SelectItemInternal(int index, bool looped)
    {
        if (!On) return;
        var previous = m_selectedIdx;
        m_selectedIdx = Math.Max(0, Math.Min(index, m_items.Count - 1));
        if (!m_enableEvents) return;
        OnSelectionChanged?.Invoke(GetItem(previous), selectedItem);
        OnSelectionIndexChanged?.Invoke(previous, m_selectedIdx, looped);
    }

    // ---- swipes

    public void DragBegan(Pointer pointer) => m_dragProcessed = false;
    public void DragEnded(Pointer pointer) => m_dragProcessed = false;

    /// <summary>To the right and downwards lies the previous item. A swipe makes one step, however long it is.</summary>
    public void Dragged(Pointer pointer)
    {
        if (m_dragProcessed || !GUIRoot.Instance.InteractableUI) return;
        var way = pointer.Position - pointer.PressedAt;
        var length = m_dragDirection == EDragDirection.Horizontal ? way.X : -way.Y;
        if (MathF.Abs(length) <= m_minDragDistance) return;
        m_dragProcessed = true;
        if (length > 0) SelectPreviousItem(); else SelectNextItem();
    }
}
