/// <summary>Keeps the item that keys or a gamepad have selected in the middle of a strip, and tells when the selection leaves the strip.</summary>
public sealed class ScrollRectPosition : Component
{
    /// <summary>The parent of the items.</summary>
    [Stored] public Thing? m_itemsGameObjectRoot;

    /// <summary>Where the content stands when the first item is seen.</summary>
    [Stored] public float m_itemsBasePositionX;

    /// <summary>The items' places are those of their centres.</summary>
    [Stored] public bool m_isItemsAnchorCentered;

    /// <summary>How many levels the button lies below its item.</summary>
    [Stored] public int m_buttonToItemsJumps;

    /// <summary>Stands under the selected item.</summary>
    [Stored, Optional("where the ring around the selection is enough")] public Area? m_selectionForJoypad;

    private Area? scrollRectTransform, contentPanel;
    private ScrollView? scroll;
    private Thing? lastSelected;
    private Action<Thing?>? mOnExitCallback;
    private float targetX;
    private bool isGliding;

    /// <summary>Called once, with what was selected last, when the selection leaves the strip.</summary>
    public void CallWhenJoypadFocusExit(Action<Thing?>? callback) => mOnExitCallback = callback;

    protected override void FirstFrame()
    {
        scrollRectTransform = Get<Area>();
        scroll = Get<ScrollView>();
        contentPanel = scroll.OrNone()?.Content;
    }

    protected override void Frame()
    {
        if (scroll.Alive()) scroll.FollowsSelection = !UIJoystickLayer.PlaysWithButtons;
        if (!UIJoystickLayer.PlaysWithButtons || !contentPanel.Alive() || !scrollRectTransform.Alive()) return;
        var selected = Interface.Selected;
        if (!selected.Alive()) { ShowMark(false); return; }
        var item = ItemOf(selected);
        if (!item.Alive()) { Leave(); return; }
        if (m_selectionForJoypad.Alive()) m_selectionForJoypad.Offset = m_selectionForJoypad.Offset with { X = item.Offset.X };
        ShowMark(true);
        if (selected == lastSelected) Glide();
        else Aim(selected, item);
    }

    private Area? ItemOf(Thing selected)
    {
        Thing? item = selected;
        for (var i = 0; i < m_buttonToItemsJumps && item.Alive(); i++) item = item.Parent;
        return item.Alive() && item.Parent == m_itemsGameObjectRoot ? item.Get<Area>() : null;
    }

    private void Leave()
    {
        ShowMark(false);
        isGliding = false;
        var tell = mOnExitCallback;
        mOnExitCallback = null;
        tell?.Invoke(lastSelected);
    }

    private void ShowMark(bool isShown) => Show(m_selectionForJoypad, isShown);

    private void Aim(Thing selected, Area item)
    {
        var width = scrollRectTransform!.Width;
        targetX = m_itemsBasePositionX - (item.Offset.X - width / 2) - (m_isItemsAnchorCentered ? 0 : item.Width / 2);
        var last = m_itemsBasePositionX - (contentPanel!.Width - width) - scroll!.RoomAtEnd;
        targetX = targetX > m_itemsBasePositionX ? m_itemsBasePositionX : MathF.Max(targetX, last);
        (lastSelected, isGliding) = (selected, true);
    }

    /// <summary>Half of what is left in every frame. Once there, the strip is free for others to move.</summary>
    private void Glide()
    {
        if (!isGliding) return;
        var at = contentPanel!.Offset;
        var step = (targetX - at.X) * 0.5f;
        isGliding = MathF.Abs(step) >= 1;
        contentPanel.Offset = at with { X = isGliding ? at.X + step : targetX };
    }
}
