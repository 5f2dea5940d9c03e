/// <summary>
/// The screen between two runs: the shark in the middle of the row behind it, and around it what can be done with that shark.
/// It keeps nothing of its own: every refresh reads all anew from the sharks' records.
/// </summary>
public partial class UIMenu_Main : UIMenu, QZM.QZMManager.ResolutionChangedEvent
{
    public enum ESubPanel { None, SharkNavigator, SharkEquip }
    public enum ScrollAnimState { Init, Go, Wait, Return }

    // ---- the template's parts
    [Stored] public UIMenu_Main_SharkProgress? m_sharkProgress;
    [Stored] public UIMenu_Main_SharkEquip? m_sharkEquip;
    [Stored] public UIMenu_Main_SharkNavigator? m_sharkNavigator;
    [Stored] public Thing? m_contentBase, m_contentSharkSelect, m_contentSharkEquip;

    /// <summary>Groups of which the shark's state shows some.</summary>
    [Stored] public Thing? m_buttonPlayAnchor, m_buttonEquipAnchor, m_buttonLockedAnchor, m_buttonEvolveAnchor, m_buttonsCostBox;

    [Stored] public Thing? m_buttonPhoto, m_evolvedLook;
    [Stored]
    public Button? m_buttonPlay, m_buttonEquip, m_buttonSharkInfo, m_buttonEvolve, m_buttonBuyWithCoins,
        m_buttonBuyWithGems;
    /// <summary>The prices, and why coins do not count yet.</summary>
    [Stored] public Label? m_buttonGemsAmount, m_buttonCoinsAmount, m_growFirst, m_secretHint;
    [Stored] public Thing? m_btnSharkArrowLeft, m_btnSharkArrowRight;

    /// <summary>While it is selected, left and right go from shark to shark.</summary>
    [Stored] public Button? m_btnSharkSelectedDot;

    /// <summary>The settings stand beside the first shark of the strip.</summary>
    [Stored] public Button? m_buttonOptions;

    [Stored] public Thing? m_dailyRewardButton, m_dailyBubblesActive, m_dailyBubblesInactive;
    [Stored] public Label? m_dailyTimerLabel;
    [Stored] public Tween? m_dailyRewardTween;
    [Stored] public NewPromoButtonView? m_newpromoView;
    [Stored]
    public SharkDiscountView? m_sharkDiscountView, m_sharkDiscountViewForGems, m_sharkDiscountViewForCoins,
        m_sharkDiscountViewEvolved;
    [Stored] public Thing? m_superSharksButton, m_superSharksNotificationAnchor, m_xPromoButton;
    [Stored] public Label? m_superSharksTimeLeft, m_xPromoTimeLeft;
    [Stored] public Thing? m_evolveCoins, m_evolveGems;
    [Stored] public Label? m_evolvePriceCoins, m_evolvePriceGems;
    [Stored] public Thing? m_liveEventButton, m_liveEventButtonUnevolveSwitch, m_rezPlayButton, m_rezEventButton;

    // ---- how the shark was before its last run: the results grow from here
    public static float m_previousSharkLevelGrowth, m_previousSharkTotalGrowth;
    public static int m_previosLevel = 1;

    private ButtonAddOns? m_buttonBuyWithCoinsAddOns, m_buttonBuyWithGemsAddOns;
    private SharkType m_currentShark = SharkType.reef;
    private SharkStats m_sharkStats = null!;
    private SharkStats.Stats m_currentSharkStats = null!;
    private Menu_Shark? m_currentMenuShark;
    private SharkDiscountsManager.SharkDiscount? mCurrentSharkDiscount;

    /// <summary>Whose sale counts; none while the menu shows no price.</summary>
    private SharkType pricedShark = SharkType.none;

    private bool mDontShowPopupsWhenOpened, mMustShowREzPlayButton, isShownLocked, m_checkRemoteStoreProductsLoaded = true;
    private float mJoystickPressTimer, mSharkDiscountIconCheckTimer;
    private Button? aboveStrip;
    private Thing? m_newItemsNotification, mSuperSharkNotifGlove, m_dailyRewardNotification, m_XPromoNotification;

    /// <summary>The least that the countdown has shown: it never goes up.</summary>
    private int mDailyRewardTimerDisplayed = int.MaxValue;
    private Label? m_newItemsNotificationLabel;

    // The uncovering of a secret shark.
    private int m_secretSharkIndex;
    private float m_animTime;
    private bool m_playUnlockSecretShark, isSecretInView;

    /// <summary>A secret shark comes out of the dark, and everything waits for it.</summary>
    public bool IsRevealing => m_playUnlockSecretShark || isSecretInView;
    private ScrollAnimState m_scrollState;

    private ESubPanel mCurrentSubPanel = ESubPanel.None;

    // What the edition has mounted.
    private QZM.QZMMenu_MainPopup? qzmMenu;
    private QZM.DiscoveringTip? discoveringTip;
    private QZM.PubTaskTip? m_PubTaskTip;
    private QZM.SharkPubStop? m_SharkPubStop;
    private Thing? m_SharkHomeButton, m_btnSharkPubEnter;

    private static SharksCarouselManager? Row() => SharksCarouselManager.Instance;

    /// <summary>Remembers the shark as it goes into the sea.</summary>
    public static void RememberGrowth(SharkStats.Stats shark)
    {
        m_previosLevel = shark.progress.sizeLevel;
        m_previousSharkLevelGrowth = shark.progress.currentLevelGrowth;
        m_previousSharkTotalGrowth = shark.progress.growth;
    }

    /// <summary>The menu has something of its own to show: nobody else may come with an offer.</summary>
    public bool SkipPopups() => mDontShowPopupsWhenOpened;

    public ESubPanel GetSubPanel() => mCurrentSubPanel;

    // ---- opening

    /// <summary>Opens on a shark, or on the selected one.</summary>
    public void Setup(SharkType shark, bool isSharkDiscount)
    {
        SetupZELK(shark, isSharkDiscount, SharkStats.canUnlockBuyNextShark);
        checkEvolutionShark();
    }

    public void SetupZELK(SharkType shark, bool isSharkDiscount, Func<SharkStats.SharkProgress, bool> opensNext)
    {
        m_currentShark = FormOf(shark == SharkType.none ? SharkStats.GetBasicSharkFromEvolved(m_sharkStats.currentShark) : shark);
        mDontShowPopupsWhenOpened = isSharkDiscount || UnlockPendingSharkInSecretState();
        if (Row() is { } row)
        {
            // A shark that may not be chosen does not stand in the row.
            if (row.SharksAreLoaded && row.GetSharkIndex(m_currentShark) < 0) m_currentShark = SharkType.reef;
            row.SetShark(m_currentShark);
            row.SharkDragEnabled = true;
        }
        if (m_sharkNavigator.Alive()) m_sharkNavigator.SetInitShark(m_currentShark);
        OnSharkChanged();
        SetSubMenuPanel(ESubPanel.SharkNavigator);
        PresentNextShark(opensNext);
    }

    /// <summary>The player sees a shark in the form that he has chosen for it.</summary>
    private SharkType FormOf(SharkType shark)
    {
        if (m_sharkStats.GetStats(shark) is { } stats) return stats.IsEvolved ? stats.evolvedSharkType : shark;
        ZELK.ZELKLogger.LogError($"Current Shark Type has failed with value {shark}. Reef shark is set as default.");
        return SharkType.reef;
    }

    // ---- panels

    public void SetSubMenuPanel(ESubPanel newSubPanel)
    {
        if (newSubPanel == mCurrentSubPanel) return;
        if (mCurrentSubPanel == ESubPanel.SharkEquip && m_sharkEquip.Alive()) m_sharkEquip.CloseEquipPanel();
        if (mCurrentSubPanel == ESubPanel.SharkNavigator) Show(m_contentSharkSelect, false);
        mCurrentSubPanel = newSubPanel;
        if (newSubPanel == ESubPanel.SharkEquip && m_sharkEquip.Alive()) m_sharkEquip.OpenEquipPanel(m_currentShark);
        if (newSubPanel == ESubPanel.SharkNavigator) Show(m_contentSharkSelect, true);
        ShowEditionPanel(newSubPanel != ESubPanel.SharkEquip);
    }

    public void OnTryCloseEquipPanel() => SetSubMenuPanel(ESubPanel.SharkNavigator);

    /// <summary>What was bought may have brought new things.</summary>
    public void OnTryRebuildShopItems()
    {
        if (!IsEquipping) return;
        m_sharkEquip!.RenewShopItems();
        UpdateItemsNewCount();
    }

    public void OnTryRefreshRemoveAllButton() { if (IsEquipping) m_sharkEquip!.RefreshRemoveAllButton(); }

    protected override bool IsBusy => IsRevealing || Row() is { IsScrolling: true };

    private bool IsEquipping => mCurrentSubPanel == ESubPanel.SharkEquip && m_sharkEquip.Alive();

    /// <summary>Brings a shark into the middle, for whoever wants to point at it.</summary>
    public void OnTryScrollToShark(SharkType shark)
    {
        SetSubMenuPanel(ESubPanel.SharkNavigator);
        ScrollTo(shark);
    }

    private void ScrollTo(SharkType shark)
    {
        if (Row() is not { } row) return;
        row.ScrollToShark(shark);
        if (m_sharkNavigator.Alive()) m_sharkNavigator.SetShark(row.ActiveSharkIndex);
    }

    private static bool IsShown(Thing? what) => what.Alive() && what.On;
}
