/// <summary>Keys and gamepad. From outside the strip is one large button, which hands the selection on to a tile.</summary>
public partial class UIMenu_Main_SharkEquip
{
    private const float SecondsUntilCapture = 0.01f;

    private bool IsOnTile => Interface.Selected.OrNone() is { } selected && selected.Parent == m_scrollViewContent;

    public void SetJoypadFocus(Thing? button)
    {
        mLastButtonSelectedByJoypad = button;
        OnJoypadCaptured();
    }

    public void OnJoypadCaptured()
    {
        if (!PlaysWithButtons) return;
        LeadKeys(toTiles: true);
        m_scrollRectPos.CallWhenJoypadFocusExit(static _ => { });
        Deza.Wait(SecondsUntilCapture, () =>
        {
            if (!this.Alive() || !m_equipPanel.IsActive || m_poolItemView.Count == 0 || PopupManager.Instance.GetPopupsCount() > 0) return;
            ButtonSelectedForJoystick = mLastButtonSelectedByJoypad.Alive() ? mLastButtonSelectedByJoypad : m_poolItemView[0].Thing;
            m_scrollRectPos.CallWhenJoypadFocusExit(OnJoypadLeft);
        });
    }

    private void OnJoypadLeft(Thing? lastSelected)
    {
        m_menuMain.mButtonFocusForJoystick = m_btnToCaptureJoypad.Thing;
        mLastButtonSelectedByJoypad = lastSelected;
        LeadKeys(toTiles: false);
    }

    private void LeadKeys(bool toTiles)
    {
        m_btnToCaptureJoypad.Get<Button>()!.Navigation = toTiles ? Navigation.None : Navigation.Automatic;
        foreach (var view in m_poolItemView) view.m_btnUsedByJoypad.Navigation = toTiles ? Navigation.Automatic : Navigation.None;
    }

    /// <summary>A press on a tile is one on the last of its buttons.</summary>
    public void OnButton_ItemsAreaUsingJoypad(MenuEdit_ItemView view)
    {
        if (view.Thing.GetAllBelow<Button>() is [_, .., var last]) last.Click();
    }

    public void UpdateCategoriesJoypad()
    {
        if (!PlaysWithButtons || Interface.Selected != m_categoriesArea.Thing || ZELKControllerMapper.Instance.OrNone() is not { } pad) return;
        var before = heldWay;
        heldWay = pad.GetDPadLeft() || Input.IsHeld("DPadLeft") || Input.IsDown(Key.A) ? -1
            : pad.GetDPadRight() || Input.IsHeld("DPadRight") || Input.IsDown(Key.D) ? 1 : 0;
        if (heldWay == 0 || heldWay == before) return;
        if (heldWay < 0) OnButton_PreviousCategory(); else OnButton_NextCategory();
        SetFirstItemCategorySelected();
    }

    public void SetFirstItemCategorySelected()
    {
        focusAfterGlide = GetCategoryItemsList(m_currentCategory) is [var first, ..] ? first : null;
        if (ViewOf(focusAfterGlide) is { } view) mLastButtonSelectedByJoypad = view.Thing;
    }

    private void FocusAfterGlide()
    {
        var view = ViewOf(focusAfterGlide);
        focusAfterGlide = null;
        if (!view.Alive()) return;
        if (IsOnTile) SetJoypadFocus(view.Thing);
        else mLastButtonSelectedByJoypad = view.Thing;
    }
}
