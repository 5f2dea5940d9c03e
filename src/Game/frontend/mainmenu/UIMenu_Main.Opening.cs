/// <summary>How the menu comes and goes.</summary>
public partial class UIMenu_Main
{
    private const string Globe = "UIPrefabs/Notifications/NotificationGlobe", Badges = "AnchorNotification";

    protected override void Wake()
    {
        AwakeZELK();
        MountEdition();
    }

    private void AwakeZELK()
    {
        m_sharkStats = Deza._Instance._SharkStats;
        // Must be set before SharkDiscountSetup below, which reads these stats when the menu is
        // not on.
        m_currentSharkStats = m_sharkStats.GetStats(m_currentShark)!;
        m_buttonBuyWithCoinsAddOns = m_buttonBuyWithCoins.OrNone()?.Get<ButtonAddOns>();
        m_buttonBuyWithGemsAddOns = m_buttonBuyWithGems.OrNone()?.Get<ButtonAddOns>();
        ShowPurse();
        SharkDiscountSetup(enable: false, checkEvolution: false);
        if (!XpromoManager.Instance.IsAvailable()) Show(m_xPromoButton, false);
        ListenToRow();
        // The event belongs to the class Localization and outlives the menu; OnDestroyZELK has to
        // take the handler off, or a removed menu would still be called.
        Localization.LocalizationChanged += OnLocalise;
        m_newItemsNotification = MakeGlobe(m_buttonEquip.OrNone()?.Thing.FindBelow(Badges));
        m_newItemsNotificationLabel = m_newItemsNotification.OrNone()?.GetBelow<Label>(withInactive: true);
        // Stays hidden until UpdateItemsNewCount finds at least one new item for the shark.
        Show(m_newItemsNotification, false);
        mSuperSharkNotifGlove = MakeGlobe(m_superSharksNotificationAnchor);
        Show(mSuperSharkNotifGlove, SharkInvadersManager.Instance.HasChallengesCompleted());
        UpdateTimers();
        // Every frame hides it again, but the first picture may come before the first frame.
        Show(m_rezEventButton, false);
    }

    private static void ShowPurse()
    {
        if (CurrencyManager.Instance.OrNone() is not { } purse) return;
        purse.InitializeUICurrency();
        purse.ShowWallet();
    }

    private void ListenToRow()
    {
        // Without a row nothing is subscribed. Each handler added here needs its counterpart in
        // OnDestroyZELK.
        if (Row() is not { } row) return;
        // First of all: who waits for the end of one scroll finds the menu up to date.
        row.OnScrollFinished += OnSharkChanged;
        row.SetShark(m_currentShark);
        if (m_sharkNavigator.Alive()) row.OnStartScroll += m_sharkNavigator.SetShark;
        row.OnHideMenuButtons += OnHideMenuButtons;
    }

    private static Thing? MakeGlobe(Thing? anchor)
    {
        // Gives null when the anchor or the template is missing; the menu then goes on without
        // that globe.
        if (!anchor.Alive() || Templates.Make(Globe, under: anchor) is not { } globe) return null;
        globe.LocalPosition = Vector3.Zero;
        return globe;
    }

    protected override void Removed()
    {
        OnDestroyZELK();
        QZM.QZMManager.Instance.removeResolutionChanged(this);
    }

    private void OnDestroyZELK()
    {
        Localization.LocalizationChanged -= OnLocalise;
        // Whoever goes in the middle of a surprise must not leave a dead screen behind.
        EndReveal();
        // Stands after EndReveal, so that input is given back even when the row is already gone.
        if (Row() is not { } row) return;
        row.OnScrollFinished -= OnSharkChanged;
        // This handler and the next two are added for a single scroll and take themselves off when
        // it ends. They are still there only if the menu goes in mid-scroll; taking off an absent
        // one does nothing.
        row.OnScrollFinished -= FinishGoToPlayeableShark;
        row.OnScrollFinished -= OnFinishUnlockSecretShark;
        row.OnScrollFinished -= OnFinishScrollUnlockNextShark;
        if (m_sharkNavigator.OrNone() is { } strip) row.OnStartScroll -= strip.SetShark;
        row.OnHideMenuButtons -= OnHideMenuButtons;
    }

    public override void OnMenuClosed()
    {
        base.OnMenuClosed();
        CancelColours();
        if (Row() is { } row) row.SharkDragEnabled = false;
    }

    public override void OnPopupsClosed()
    {
        // A window may have changed whether purchases are confirmed, and the price buttons carry
        // that as IsCostly.
        MarkPrices();
        // Whatever window sold or gave it.
        if (isShownLocked && !m_currentSharkStats.progress.playLocked) OnSharkBought();
        // With the button already on there is nothing to ask; otherwise each closing of the popups
        // tries again to enable it.
        if (!m_superSharksButton.Alive() || m_superSharksButton.On) return;
        SharkInvadersManager.Instance.TryEnableIt();
        m_superSharksButton.On = SharkInvadersManager.Instance.IsAvailable();
    }
}
