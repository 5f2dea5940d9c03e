/// <summary>Clicks, and the frame under the player's finger.</summary>
public partial class UIMenu_Main_SharkNavigator
{
    /// <summary>
    /// Zero if the group has a single place, so Frame checks it before dividing.
    /// </summary>
    private float m_selectorDistance => m_maxSelectorOffset - m_minSelectorOffset;

    /// <summary>
    /// Chooses the range in which the frame can be dragged. It copies what FindRanges has measured,
    /// so StartZELK measures first and calls this last.
    /// </summary>
    public void SetSharkBarType(SharkType shark)
    {
        m_isInBasicShark = Row() is { } row && row.GetBasicSharkIndex(shark) >= 0;
        (m_minSelectorOffset, m_maxSelectorOffset) = m_isInBasicShark ? (m_minSelectorOffsetNormalShark, m_maxSelectorOffsetNormalShark)
            : (m_minSelectorOffsetLabShark, m_maxSelectorOffsetLabShark);
    }

    /// <summary>The frame glides to this place.</summary>
    public void SetShark(int index)
    {
        // Before the places exist the array is empty, and every index is turned away here.
        if (index < 0 || index >= m_sharkSlots.Length || Row() is not { } row) return;
        // Set before the glide begins, because HideBadgeUnderSelector compares it with the
        // discount's place when the glide ends.
        m_currentIndex = index;
        if (m_selector.Alive() && m_selectorTween.Alive())
        {
            // Null matters too: it takes away the callback that an earlier glide to the discount
            // may have left.
            m_selectorTween.OnFinish = index == m_sharkDiscountIndex ? HideBadgeUnderSelector : null;
            m_selectorTween.Begin(m_selector.Thing.Position, m_sharkSlots[index].m_slot.Thing.Position, m_baseTweenDuration,
                Tween.TweenType.Position, Tween.TweenEffect.Decelerate);
        }
        // The badge returns as soon as the frame leaves for another place, but is hidden only when
        // the frame has arrived on it.
        if (m_sharkDiscountIndex >= 0 && index != m_sharkDiscountIndex && m_sharkDiscountView.Alive())
            m_sharkDiscountView.On = true;
        ShowChosen(row.GetSharkType(index));
    }

    /// <summary>The frame stands there at once.</summary>
    public void SetInitShark(SharkType shark)
    {
        CreateOnce();
        if (Row() is not { } row || row.GetSharkIndex(shark) is not (>= 0 and var index) || index >= m_sharkSlots.Length) return;
        // The frame copies the position of a place, so the places must be arranged first.
        LayOut();
        PutSelectorOn(index);
        m_currentIndex = index;
        ShowChosen(shark);
    }

    private void ShowChosen(SharkType shark)
    {
        ShowIcon(shark);
        SetSharkBarType(shark);
    }

    public void OnSlot_Clicked(SharkSlot slot)
    {
        if (m_IsVaderEdulving || Row() is not { } row || PopupManager.Instance.GetPopupsCount() > 0) return;
        row.RaiseHideMenuButtons();
        ZELKAnalytics.ReportUIButtonClick(m_evolvedIndexes.Contains(slot.m_index)
            ? ZELKAnalytics.EUIButton.Evolve_Carousel : ZELKAnalytics.EUIButton.discount_carouselbutton);
        // This moves only the frame; the row needs its own call to bring the same shark into the
        // middle.
        SetShark(slot.m_index);
        row.ScrollToShark(slot.m_index);
        if (m_discount is not { } offer || row.GetSharkType(slot.m_index) != offer.sharkType) return;
        ZELKAnalytics.ReportSharkDiscountRedirection(offer.sharkType,
            ZELKAnalytics.ESharkDiscountRedirection.AllSharksSelectionBar, ZELKAnalytics.ESharkDiscountPopupPlacement.None);
    }

    // ---- dragging

    public void OnStartDrag(Pointer pointer)
    {
        if (m_IsVaderEdulving || Row() is not { } row || m_sharkSlots.Length == 0) return;
        row.RaiseHideMenuButtons();
        m_isDragging = true;
        // A glide still under way would pull the frame from the finger.
        Enable(m_selectorTween, false);
        row.CameraMoveOut();
        Enable(m_selectorIcon, false);
    }

    protected override void Frame()
    {
        // Stands before the return below, so a bought discount disappears without any dragging.
        ForgetBoughtDiscount();
        if (!m_isDragging || !m_selector.Alive() || Row() is not { } row || row.CamIsZooming()) return;
        var at = m_selector.Thing.LocalPosition;
        // Math.Clamp throws if the minimum exceeds the maximum, hence the Math.Max around the
        // upper bound.
        var x = Math.Clamp(WorldToLocalPoint(Interface.Pointer.Position.XY0()).X, m_minSelectorOffset,
            Math.Max(m_minSelectorOffset, m_maxSelectorOffset));
        m_selector.Thing.LocalPosition = new Vector3(x, at.Y, 0);
        // The row gets the share of the way within the group, from 0 to 1. With a range from -100
        // to 300, x = 0 gives 100 / 400 = 0.25.
        row.DragSharkSelector(m_selectorDistance > 0 ? (x - m_minSelectorOffset) / m_selectorDistance : 0, m_isInBasicShark);
    }

    /// <summary>From the canvas, which is the world of all elements, to the strip's own measure.</summary>
    public Vector2 WorldToLocalPoint(Vector3 point) => Thing.PointToLocal(point).XY();

    public void OnEndDrag(Pointer pointer)
    {
        // An end without an accepted start, as during an evolution, changes nothing.
        if (!m_isDragging || Row() is not { } row) return;
        m_isDragging = false;
        var index = NearestSlot(m_selector!.Thing.LocalPosition.X);
        row.CameraMoveIn(index);
        row.SetShark(index);
        row.RaiseScrollFinished();
        // The frame was let go somewhere between places, so it is put exactly on the nearest one,
        // without a glide.
        PutSelectorOn(index);
        m_currentIndex = index;
        Enable(m_selectorIcon, true);
        ShowChosen(row.GetSharkType(index));
        ZELKAnalytics.ReportUIButtonClick(ZELKAnalytics.EUIButton.carousel_drag);
    }

    private int NearestSlot(float x)
    {
        // The first place always beats float.MaxValue. With places at 0 and 100 and x = 50, both
        // are 50 away; 50 is not below 49.99, so index 0 stays.
        var (best, least) = (0, float.MaxValue);
        for (var i = 0; i < m_sharkSlots.Length; i++)
        {
            var distance = MathF.Abs(PlaceOf(i) - x);
            // Halfway between two the first one counts, whatever rounding says.
            if (distance < least - 0.01f) (best, least) = (i, distance);
        }
        return best;
    }
}
