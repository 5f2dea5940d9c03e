/*
 * Answers presses on the main menu's simple buttons by opening a window or another menu, turning
 * the row of sharks or showing a notice. A typical handler gives up while IsMenuTouchBlocked says
 * so, acts on m_currentShark, the shark in the middle, and then tells the analytics through
 * Report. Some handlers serve keys and gamepad as well, since UpdateZELK and BrowseByKeys call
 * them, so a change here changes both ways in.
 */
using Popup = PopupManager.EPopupType;
using Used = ZELKAnalytics.EUIButton;

/// <summary>The plain buttons.</summary>
public partial class UIMenu_Main
{
    private static void Report(Used button) => ZELKAnalytics.ReportUIButtonClick(button);

    public void OnButton_AddCurrency()
    {
        if (!IsMenuTouchBlocked())
            PopupManager.Instance.OpenPromoOrIAP(PopupManager.EIAPTab.Gems, ZELKAnalytics.EIAPStoreOrigin.MenuButton, null);
    }

    /// <summary>
    /// Arrow and row go opposite ways: the left arrow slides the row to the right, which brings the
    /// shark with the lower index to the middle. BrowseByKeys counts on this, and TellToGrowFirst
    /// uses it to reach the shark before.
    /// </summary>
    public void OnButton_LeftArrow() => Scroll(toRight: true);
    public void OnButton_RightArrow() => Scroll(toRight: false);

    private void Scroll(bool toRight)
    {
        if (IsMenuTouchBlocked() || Row() is not { } row) return;
        row.StartSharkScroll(toRight);
        Report(Used.carousel_arrow);
    }

    public void OnButton_SharkInfo()
    {
        if (IsMenuTouchBlocked()) return;
        var progress = m_currentSharkStats.progress;
        var card = PopupManager.Instance.OpenPopup<Popup_SharkInfo>(Popup.SharkInfo);
        // The third argument is true just for a shark that is still locked for play but open for
        // buying. One that is owned (playLocked false) or not opened yet (both locks true) gets
        // false.
        card.SetShark(m_currentShark, mCurrentSharkDiscount, progress is { playLocked: true, buyLocked: false }, false, false);
        if (mCurrentSharkDiscount == null) card.KeepSecret();
        Report(Used.infopopup_shark);
    }

    public void OnButton_Options()
    {
        if (IsMenuTouchBlocked()) return;
        PopupManager.Instance.OpenPopup(Popup.Options);
        Report(Used.settings_icon);
    }

    public void OnButton_Missions()
    {
        if (IsMenuTouchBlocked()) return;
        PopupManager.Instance.OpenPopup<Popup_MissionsView>(Popup.MissionsView).Setup(m_currentShark, true, true);
        Report(Used.missions_icon);
    }

    public void OnButton_Edit()
    {
        if (IsMenuTouchBlocked()) return;
        // The shared stats learn of the shark before the panel changes, so that whatever reads
        // currentShark from then on finds this one.
        m_sharkStats.currentShark = m_currentShark;
        SetSubMenuPanel(ESubPanel.SharkEquip);
        Report(Used.equip_icon);
    }

    public void OnButton_Unlock()
    {
        if (!IsMenuTouchBlocked()) PopupManager.Instance.ShowNotification(Localization.Get("TID_UNLOCK_PREVIOUS_SHARK"), null);
    }

    public void OnButton_CloudSave()
    {
        if (IsMenuTouchBlocked()) return;
        Deza._PersistenceManager.ProccessCloudSaveButtonClicked();
        Report(Used.cloudsave_icon);
    }

    public void OnButton_Upgrade()
    {
        if (IsMenuTouchBlocked()) return;
        // The close action is ignored, so OnUpgraded runs however the window closes, even if
        // nothing was upgraded.
        PopupManager.Instance.OpenPopup<Popup_BuySharkUpgrades>(Popup.BuySharkUpgrades, _ => OnUpgraded()).Setup(m_currentShark);
        Report(Used.upgrade_icon);
    }

    private void OnUpgraded()
    {
        if (m_sharkProgress.Alive()) m_sharkProgress.refreshAttributes();
        PresentNextShark(SharkStats.canUnlockBuyNextShark);
    }

    public void OnButton_DailyReward()
    {
        if (IsMenuTouchBlocked()) return;
        var popup = PopupManager.Instance.GetPopup<Popup_DailyReward>(Popup.DailyReward);
        popup.Setup();
        popup.ShowPopup(popup.OnCoseAction);
        // Saved as soon as the window has been shown, without waiting for OnCoseAction.
        Deza.SaveGame();
        Report(Used.dailyreward_icon);
    }

    public void OnButton_REZPopup()
    {
        REZManager.Instance.OpenPopupGreenGameJam(ZELKAnalytics.EGGJPopupOrigin.mainMenu, 0);
        Report(Used.REZ_button);
    }

    public void OnButton_Xpromo()
    {
        if (IsMenuTouchBlocked()) return;
        var popup = PopupManager.Instance.GetPopup<Popup_Xpromo>(Popup.Xpromo);
        popup.Setup();
        popup.ShowPopup(null);
        // Reported under the button's own name instead of a value of Used, so renaming the button
        // in the layout changes what the analytics receive.
        XpromoManager.Instance.AnalyticsUIButtonPressed(m_xPromoButton!.Name);
    }

    /// <summary>A released game has none.</summary>
    public void OnButton_Cheats() { }

    public bool needCheckInternet() => false;
    public bool needCheckLiveEvent() => false;

    public void OnButton_Photo()
    {
        if (IsMenuTouchBlocked()) return;
        m_sharkStats.currentShark = m_currentShark;
        MenuManager.Instance.OpenPhotoMenu(MenuManager.EMenuType.Main);
        Report(Used.camera_icon);
    }

    public void OnButton_FakePVPLeaderboards()
    {
        if (IsMenuTouchBlocked()) return;
        MenuManager.Instance.OpenSuperSharksMenu();
        Report(Used.invaders_killrecord);
    }
}
