using ZELK.LiveEvents;

/// <summary>
/// Where the game is on its way from the menu to a run and back. Its routines run on the root, so they outlive the scenes
/// that they change.
/// </summary>
public sealed partial class FlowManager
{
    public enum EState { LoadingFrontEnd, InFrontEnd, LoadingGame, InGame, ResultsScreen, UnloadingGame }

    private const float SecondsBetweenOffers = 0.25f, SecondsToCome = 2;

    public EState State
    {
        get;
        set => (field, lastHidden) = (value, Clock.RealNow);
    }

    /// <summary>False while a change from one state to the next is under way.</summary>
    public bool mNewFLowStateIsReady { get; private set; }

    /// <summary>Nothing has been played since the game was opened.</summary>
    public bool mIsStartSession { get; private set; }

    public bool mFirstRemoteConfigurationLoaded { get; private set; }

    /// <summary>Seconds from the press on "play" to the sea.</summary>
    public float mLoadGamePlayTaskDuration { get; private set; }

    /// <summary>The menu has stood long enough for the player to have begun something: what has news for him waits until it comes again.</summary>
    public bool IsPlayerBusy => State == EState.InFrontEnd && MenuManager.Instance.CurrentMenuType == MenuManager.EMenuType.Main
        && Clock.RealNow - lastHidden > SecondsToCome;

    private double lastHidden;
    private EState mPreviousState = EState.UnloadingGame;
    private float mFlowStateDeltaTime;
    private bool firtIterationDone;

    /// <summary>Runs ever begun.</summary>
    private static int RunCount => ZELKAnalytics.m_GameLoopCount;

    /// <summary>A step that fails is logged, and the way goes on without it. False when it failed.</summary>
    internal static bool Guard(string name, Action step)
    {
        try { step(); }
        catch (Exception e)
        {
            ZELK.ZELKLogger.LogError($"{name} failed: {e}");
            return false;
        }
        return true;
    }

    /// <summary>Called by the root in every frame.</summary>
    public void LogicUpdate()
    {
        if (!mNewFLowStateIsReady) return;
        if (State != mPreviousState)
        {
            mPreviousState = State;
            firtIterationDone = false;
            return;
        }
        mFlowStateDeltaTime -= Clock.Delta;
        if (mFlowStateDeltaTime > 0) return;
        mFlowStateDeltaTime = SecondsBetweenOffers;
        if (State == EState.InFrontEnd) PopupManager.Instance.OpenUnasked(FlowTasksWhileUserIsInFrontEnd);
    }

    /// <summary>In this edition managers keep their built-in values.</summary>
    public void ApplyRemoteConfig() => mFirstRemoteConfigurationLoaded = true;

    /// <summary>Hands settings from outside to every manager that has any.</summary>
    public void ApplyRemoteConfigZELK()
    {
        var settings = RemoteConfigManager.Instance;
        try
        {
            Deza._Instance._SharkStats.LoadRemoteConfiguration(settings);
            Deza._Instance._ShopManager.LoadRemoteConfiguration(settings);
            GameProgress.LoadRemoteConfiguration(settings);
            BuyingProgress.LoadRemoteConfiguration(settings);
            DailyRewardManager.Instance.LoadRemoteConfiguration(settings);
            Deza._Instance._GemsToCoinsManager.LoadRemoteConfiguration(settings);
            DiscoveryPackManager.Instance.LoadRemoteConfiguration(settings);
            VideoAdsManager.Instance.LoadRemoteConfiguration(settings);
            OfferWallManager.LoadRemoteConfiguration(settings);
            AdsFreeOfferPackManager.Instance.LoadRemoteConfiguration(settings);
            GiftBoxView.LoadRemoteConfiguration(settings);
            IncomingRewardsManager.Instance.ApplyRemoteConfig(settings);
            BonusEventManager.Instance.ApplyRemoteConfig(settings);
            PopupManager.Instance.ApplyRemoteConfig(settings);
            AgeGateManager.Instance.LoadRemoteConfiguration(settings);
            MiscManager.Instance.ApplyRemoteConfig(settings);
            PlatformUtils.LoadRemoteConfiguration(settings);
            LocalNotificationsManager.Instance.ApplyRemoteConfig(settings);
            XpromoManager.Instance.ApplyRemoteConfig(settings);
            GameCrossPromoManager.Instance.LoadRemoteConfiguration(settings);
            NewGamePromo.LoadRemoteConfiguration(settings);
            ForceAppUpdate.LoadRemoteConfiguration(settings);
            Settings_VideoAdsRewards.Instance.LoadRemoteConfiguration(settings);
            LiveEventsManager.LoadRemoteConfiguration(settings);
            SharkInvadersManager.Instance.ApplyRemoteConfig(settings);
            AreaTransitionPortal.LoadRemoteConfiguration(settings);
            VYNManager.LoadRemoteConfiguration(settings);
            ZELKAnalyticsAppsFlyer.LoadRemoteConfiguration(settings);
            AppTrackingTransparencyManager.Instance.ApplyRemoteConfig(settings);
            ReportExceptions.LoadRemoteConfiguration(settings);
            mFirstRemoteConfigurationLoaded = true;
        }
        catch (Exception e) { ZELK.ZELKLogger.LogError("Caught an exception while trying to load remote configuration: " + e); }
    }

    public void OnMenuOpenned(MenuManager.EMenuType menuType)
    {
        if (menuType == MenuManager.EMenuType.Main) SharkInvadersManager.Instance.TryEnableIt();
    }

    /// <summary>Brings the menu to this shark.</summary>
    public void AttentToFocusOnShark(SharkType sharkType)
    {
        if (sharkType == SharkType.none) return;
        if (MenuManager.Instance.CurrentMenuType != MenuManager.EMenuType.Main)
        {
            MenuManager.Instance.OpenMainMenu(sharkType, true);
        }
        else ScrollMenuTo(sharkType);
    }

    private static void ScrollMenuTo(SharkType shark)
    {
        if (MenuManager.Instance.GetCurrentMenu is UIMenu_Main menu && menu.Alive())
        {
            menu.OnTryScrollToShark(SharkStats.GetBasicSharkFromEvolved(shark));
        }
    }

    // ---- offers in the menu

    /// <summary>At most one thing at a time is put before the player.</summary>
    private void FlowTasksWhileUserIsInFrontEnd()
    {
        var menus = MenuManager.Instance;
        var isCovered = PopupManager.Instance.IsPopupShowing() || GUIRoot.Instance.IsCovered;
        if (isCovered || menus.CurrentMenuType != MenuManager.EMenuType.Main || SplashLoader.IsSeen) lastHidden = Clock.RealNow;
        if (isCovered || Deza.IsButtonClickInProcess()) return;
        // The search for an opponent goes on by itself: the next screen would open behind the message. Nor may it hide what a duel has brought.
        if (menus.CurrentMenuType is not (MenuManager.EMenuType.Menu_PVPProcess or MenuManager.EMenuType.Menu_PVPResult)
            && Deza._PersistenceManager.TryShowUnsavedPopup()) return;
        if (menus.CurrentMenuType == MenuManager.EMenuType.Main && menus.GetCurrentMenu is UIMenu_Main menu
            && menu.GetSubPanel() == UIMenu_Main.ESubPanel.SharkNavigator)
        {
            if (Deza._PersistenceManager.TryShowSyncClonflictPopup()) return;
            var events = LiveEventsManager.Instance;
            events.LogicUpdate();
            if (!IsPlayerBusy && (events.TryDisplayLiveEventFinishedPopup() || events.TryDisplayLiveEventRewardPopup())) return;
            if (mIsStartSession && OfferAtStart()) return;
        }
        else if (menus.CurrentMenuType != MenuManager.EMenuType.FirstRun)
        {
            firtIterationDone = true;
            return;
        }
        if (!OfferRewards()) firtIterationDone = true;
    }

    private bool OfferAtStart() =>
        NewsPromoManager.Instance.TryDisplayPopup(NewsPromoManager.Zones.start_session,
            ZELKAnalytics.EOfferPromoOrigin.AppBootInterstitial, firtIterationDone, null)
        || NewsInterstitialManager.Instance.TryDisplayPopup(NewsInterstitialManager.Zones.start_session, firtIterationDone)
        || OfferDiscount(ZELKAnalytics.ESharkDiscountPopupPlacement.AppBootInterstitial, ScrollMenuTo);

    private static bool OfferDiscount(ZELKAnalytics.ESharkDiscountPopupPlacement placement, Action<SharkType> show) =>
        SharkDiscountsManager.Instance.TryDisplaySharkDiscountInfoPopup(placement, shark =>
        {
            if (shark == SharkType.none) return;
            ZELKAnalytics.ReportSharkDiscountRedirection(shark, ZELKAnalytics.ESharkDiscountRedirection.SharkDiscountPopup, placement);
            show(shark);
        }, false, false);

    private static bool OfferRewards() =>
        XpromoManager.Instance.TryDisplayIncomingRewardPopup() || IncomingRewardsManager.Instance.TryDisplayIncomingRewardPopup();
}
