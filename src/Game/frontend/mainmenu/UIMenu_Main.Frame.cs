/// <summary>What the menu does by itself: it listens to "back" and to the pad, and counts down.</summary>
public partial class UIMenu_Main
{
    private const float SecondsBetweenSharks = 0.2f, SecondsBetweenDiscounts = 0.5f, SecondsUntilPagesRun = 0.4f;

    private bool isPadOnDot;
    private float pageHeldFor;
    private (long Minute, ZELK.LiveEvents.LiveEvent? Contest, int Sharks) newsCountedIn;

    private static (long, ZELK.LiveEvents.LiveEvent?, int) Present =>
        (Clock.UtcNow.Ticks / TimeSpan.TicksPerMinute, ZELK.LiveEvents.LiveEventsManager.Instance.CurrentLiveEvent, QZM.BFOAPI.sharksPlayerOwned);

    protected override void Frame()
    {
        UpdateZELK(static () => { IAPCNManager.Instance.QuitGame(); return true; });
        Show(m_rezEventButton, false);
        Show(m_SharkHomeButton, mMustShowREzPlayButton && QZM.QZMSharkHomeManager.Instance.Enabled);
    }

    /// <summary>The hook is asked when the player wants to leave, and says whether it has taken care of that.</summary>
    private void UpdateZELK(Func<bool> quit)
    {
        if (m_checkRemoteStoreProductsLoaded && ZELK.IAP.InAppPurchase.Instance.mRemoteStoreProductInfosLoaded)
        {
            m_checkRemoteStoreProductsLoaded = false;
            UpdateItemsNewCount();
        }
        if (m_newpromoView.Alive() && !m_newpromoView.HasPromo) m_newpromoView.CheckPromos();
        if (m_playUnlockSecretShark) { UpdateUnlockSecretShark(); return; }
        if (!PopupManager.Instance.IsPopupShowing())
        {
            if (IsBackPressed() && !GUIRoot.Instance.IsSpinnerEnabled() && !GoBack(quit)) return;
            if (HasJoypad && ZELKControllerMapper.Instance!.GetButtonDown("BUTTON_Y")) OnButton_AddCurrency();
            if (!IsEquipping && Input.IsDown("Missions")) OnButton_Missions();
            BrowseByKeys();
        }
        LookForDiscount();
        FollowDiscount();
        RecountNews();
        UpdateTimers();
    }

    /// <summary>From a shark that he only looks at, the gamepad's "back" leads the player to his own. Tells whether the menu goes on.</summary>
    private bool GoBack(Func<bool> quit)
    {
        if (CancelColours()) return true;
        if (IsEquipping) CloseEquipment();
        else if (Input.IsDown("Back") && m_currentSharkStats.progress.playLocked) ScrollTo(OwnedOr(m_currentShark));
        else if (quit()) return false;
        else QuitPopup.Open();
        return true;
    }

    /// <summary>The shark gets its old skin back. Tells whether the player was trying colours.</summary>
    private bool CancelColours()
    {
        if (!IsEquipping || !m_sharkEquip!.IsEditingColours) return false;
        m_sharkEquip.OnButton_CancelEditedColors();
        return true;
    }

    private void CloseEquipment()
    {
        m_sharkEquip!.OnButton_CloseEquipPanel();
        ButtonSelectedForJoystick = null;
        if (m_buttonEquip.Alive()) ButtonSelectedForJoystick = m_buttonEquip.Thing;
    }

    /// <summary>The shoulder buttons go from shark to shark at any time, left and right while the strip's dot is selected.</summary>
    private void BrowseByKeys()
    {
        var wayOfPad = WayOfPad();
        if (mJoystickPressTimer >= 0) mJoystickPressTimer -= Clock.Delta;
        if (mJoystickPressTimer >= 0 || Row() is not { } row || mCurrentSubPanel != ESubPanel.SharkNavigator) return;
        var way = PagedWay is not 0 and var paged ? paged : wayOfPad;
        if (way < 0 && row.ActiveSharkIndex > 0) OnButton_LeftArrow();
        else if (way > 0 && row.ActiveSharkIndex < row.GetSharksCount() - 1) OnButton_RightArrow();
        else return;
        mJoystickPressTimer = SecondsBetweenSharks;
    }

    private int WayOfPad()
    {
        var way = HeldWay;
        var isHeld = way != 0;
        // The press that has led to the dot is used up.
        isPadOnDot = m_btnSharkSelectedDot.Alive() && m_btnSharkSelectedDot.IsSelected && (isPadOnDot || !isHeld);
        // Whoever runs along the strip to its end stays there; the next press leads on.
        if (!isHeld) LeadAlongStrip(Row() is { IsScrolling: false } row ? row.ActiveSharkIndex : null);
        return isPadOnDot ? way : WayOfHeldPage();
    }

    /// <summary>Page keys run on while they are held; a tap turns one shark.</summary>
    private int WayOfHeldPage()
    {
        var way = Input.IsHeld(Key.PageUp) ? -1 : Input.IsHeld(Key.PageDown) ? 1 : 0;
        pageHeldFor = way == 0 ? 0 : pageHeldFor + Clock.Delta;
        return pageHeldFor > SecondsUntilPagesRun ? way : 0;
    }

    private void LookForDiscount()
    {
        if (!m_sharkDiscountView.Alive() || m_sharkDiscountView.Discount != null) return;
        mSharkDiscountIconCheckTimer -= Clock.Delta;
        if (mSharkDiscountIconCheckTimer > 0) return;
        mSharkDiscountIconCheckTimer = SecondsBetweenDiscounts;
        if (SharkDiscountsManager.Instance.FindSharkWithDiscount(false) is not { } discount) return;
        m_sharkDiscountView.Setup(discount, true);
        if (m_sharkNavigator.Alive()) m_sharkNavigator.CheckDiscount();
        OnSharkChanged();
    }

    /// <summary>
    /// Price and badge come and go with a sale, which may begin while the menu stands. In a window that is open already the player still
    /// pays what he has read.
    /// </summary>
    private void FollowDiscount()
    {
        var isShown = SharkDiscountsManager.Instance.HasDiscountAlive(pricedShark) ? mCurrentSharkDiscount?.IsAlive() == true : mCurrentSharkDiscount == null;
        if (!isShown && !IsBusy && !IsEquipping && !PopupManager.Instance.IsPopupShowing()) OnSharkChanged();
    }

    /// <summary>Contests, sales and new sharks bring things into the shop.</summary>
    private void RecountNews()
    {
        if (newsCountedIn != Present && !IsBusy && !mIsVaderEdulving && !PopupManager.Instance.IsPopupShowing()) UpdateItemsNewCount();
    }
}
