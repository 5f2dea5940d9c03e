/*
 * Runs the boot as one coroutine, from the loading spinner to the opening of the menu. The order
 * carries meaning: the save is loaded first, then the age is asked, and only then do crash
 * reports, full analytics and online services start. The cloud save and the remote configuration
 * follow, then the managers, then purchases still pending. Most steps run inside Guard, so that a
 * failure in one does not end the boot, and the waits for outside answers have limits. Only a
 * required app update stops it before the menu.
 */
using ZELK.LiveEvents;
using static ZELKAnalytics;

/// <summary>From the first frame to the menu.</summary>
public sealed partial class FlowManager
{
    /// <summary>
    /// Upper limits, not fixed delays: each wait ends as soon as its answer is there. The last one
    /// serves both the cloud save and the consolidation of purchases.
    /// </summary>
    private const int MostSecondsForSignIn = 7, MostSecondsForStore = 11, MostSecondsForAnswer = 15;

    /// <summary>
    /// What is started before the menu opens, in this order. One that fails is logged, and the others start all the same.
    /// </summary>
    public List<(string Name, Action Start)> Managers { get; } =
    [
        ("NewsPromoManager", static () => NewsPromoManager.Instance.Initialize()),
        ("NewsInterstitialManager", static () => NewsInterstitialManager.Instance.Initialize()),
        ("GameInterstitialManager", static () => GameInterstitialManager.Instance.Initialize()),
        ("DiscoveryPackManager", static () => DiscoveryPackManager.Instance.Initialize()),
        ("CollectablesManager", static () => Deza._Instance._CollectablesManager.Initialize()),
        ("VideoAdsManager", static () => VideoAdsManager.Instance.Initialize()),
        ("VideoAdsManager", static () => VideoAdsManager.Instance.StartEngine()),
        ("OfferWallManager", static () => OfferWallManager.Instance.Init()),
        ("AdsFreeOfferPackManager", static () => AdsFreeOfferPackManager.Instance.Initialize()),
        ("SharkInvadersManager", static () => SharkInvadersManager.Instance.Init()),
        ("XpromoManager", static () => XpromoManager.Instance.Init()),
        ("MiscManager", static () => MiscManager.Instance.Init()),
    ];

    public IEnumerator LaunchFrontEnd_fromFirstLoading() =>
        LaunchFrontEnd_fromFirstLoadingZELK(QZM.QZMManager.Instance.onPersistenceLoadDone);

    /// <summary>The hook is called once, when the save has been loaded.</summary>
    public IEnumerator LaunchFrontEnd_fromFirstLoadingZELK(Action hook)
    {
        // Stays false for the whole boot and becomes true just before the menu is launched.
        mNewFLowStateIsReady = false;
        Stage.Globals.Set("_Saturation", 0);
        State = EState.LoadingFrontEnd;
        Guard("AgeGateManager", AgeGateManager.Instance.InitializeAndStart);
        Guard("MenuManager", MenuManager.Instance.OpenLoadingSpinner);
        // Gives the spinner two frames before the work of loading begins.
        yield return null;
        yield return null;
        Guard("Localization", SetLanguageToSystemLanguage);
        Guard("ZELKServer", static () => ZELKServer.Instance.Ping(null));
        // Providers are added in two rounds: those for true here, run once the save is loaded, and
        // those for false in StartAnalytics, after the question of age.
        Guard("ZELKAnalytics", static () => AddProviders(true));
        TellStep("00-Start");

        var persistenceLoadDone = false;
        // The callback sets a local that the loop below looks at once a frame. Unlike the cloud
        // save this wait has no limit, since what follows needs the loaded save.
        Deza._PersistenceManager.InitAndLoadPersistence(() => persistenceLoadDone = true);
        while (!persistenceLoadDone) yield return null;
        Guard("PersistenceManager", Deza._PersistenceManager.Rehearse);
        Guard("QZMManager", hook);
        TellStep("10-PostInitAndLoadPersistence");
        Guard("ZELKAnalytics", InitAndRunProviders);

        // Must come before crash reports and analytics, because both look at the answer to decide
        // what they may do.
        yield return AskAge();
        Guard("CrashlyticsManager", static () =>
        {
            if (AgeGateManager.Instance.IsAdultWithMarketingAllowed()) CrashlyticsManager.InitialiseAndStart();
        });
        StartAnalytics();
        yield return StartServices();
        var isTooOld = false;
        // If the check itself fails, Guard leaves the flag false and the boot goes on.
        Guard("ForceAppUpdate", () => isTooOld = ForceAppUpdate.IsAppUpdateRequired());
        if (isTooOld)
        {
            ForceAppUpdate.ShowAppUpdateMessage();
            // Ends the boot for good: no manager of the list is started, the ready flag stays
            // false and the menu is not launched.
            yield break;
        }
        Guard("ZELKAnalytics", ReportAppStartedOrMaximized);
        TellStep("40-PreManagers");
        // Comes after StartServices, so the managers start once the cloud save and the remote
        // configuration have had their turn.
        foreach (var (name, start) in Managers) Guard(name, start);
        TellStep("80-PostManagers");
        yield return WaitForStore();
        yield return SplashLoader.LogInWithoutSplash();

        // Starts the inactivity clock here, so that the seconds spent booting do not count against
        // the player.
        Deza.UserInactivityReset();
        // Both flags are set before the launch, so that code run by it already sees them.
        mNewFLowStateIsReady = true;
        mIsStartSession = true;
        TellStep("99-Finished");
        LaunchFrontEnd(false);
    }

    /// <summary>
    /// Guarded by itself, so a report that fails cannot stop the boot. The numbers in front keep
    /// the steps sortable in the order they are reached.
    /// </summary>
    private static void TellStep(string step) =>
        Guard("ZELKAnalytics", () => ReportMiscInfo(EMiscInfoKey.FirstLoadingFunnel, step));

    private static IEnumerator AskAge()
    {
        var ages = AgeGateManager.Instance;
        // Someone who has already answered is not asked again, and neither of the two popup
        // reports is sent.
        if (ages.IsUserAgeQueryCompleted()) yield break;
        ReportAgeGatePopupAction(EAgeGateAction.shown, EAgeGateSource.Homepage);
        yield return ages.AskUserAge();
        ReportAgeGatePopupAction(EAgeGateAction.answered, EAgeGateSource.Homepage);
    }

    /// <summary>
    /// One Guard holds the whole group, so a failure in one call skips the calls after it.
    /// </summary>
    private static void StartAnalytics() => Guard("ZELKAnalytics", static () =>
    {
        AddProviders(false);
        InitAndRunProviders();
        ReportFirstTimeFunnelStage(FUNNEL_STEPS.FirstBoot);
        ReportPlayerInfo(false);
        ReportGameLocalization();
        ReportDeviceInfo();
        // The identifier of the player is not reported for a child, which is why the age must be
        // known by now.
        if (!AgeGateManager.Instance.IsUserAChild()) ReportMiscInfo(EMiscInfoKey.clientGUID, m_UserGUID);
    });

    private IEnumerator StartServices()
    {
        Guard("ZELKServer", ZELKServer.Instance.Init);
        // Cleared before the request, because the callback may come at once. The answer is not
        // awaited here but in WaitForStore, so signing in overlaps with the services below.
        hasSignInAnswered = false;
        Guard("SocialFeatures", () => SocialFeatures.Auth_InBootTime(_ => hasSignInAnswered = true));
        Guard("RemoteConfigManager", RemoteConfigManager.Instance.Initialize);
        Guard("LiveEventsManager", LiveEventsManager.Instance.Initialize);
        Guard("InAppPurchase", ZELK.IAP.InAppPurchase.Instance.Initialize);

        var persistenceSyncDone = false;
        Guard("PersistenceManager", () => Deza._PersistenceManager.SyncPersistenceWithCloudSave(() => persistenceSyncDone = true));
        // If the sync fails without calling back, this lasts the full 15 seconds, is logged, and
        // the boot goes on. An answer that comes later only sets a local that is no longer looked
        // at.
        yield return WaitFor(() => persistenceSyncDone, MostSecondsForAnswer, "The cloud save");
        TellStep("30-PostSyncPersistenceWithCloudSave");
        Guard("RemoteConfigManager", RemoteConfigManager.Instance.PopulateWithCachedOrDownloadedConfig);
        // Set even if the step above failed, since Guard does not pass the failure on. It tells
        // that the attempt is over.
        mFirstRemoteConfigurationLoaded = true;
    }

    /// <summary>
    /// Written by the sign-in callback from StartServices and read by the countdown in
    /// WaitForStore.
    /// </summary>
    private bool hasSignInAnswered;

    /// <summary>Goes on when it is so, or when nobody can be expected to wait any longer.</summary>
    private static IEnumerator WaitFor(Func<bool> isSo, float mostSeconds, string what)
    {
        // Measured in real time, so a changed or stopped game clock does not stretch the limit. A
        // condition that already holds costs no frame.
        var end = Clock.RealNow + mostSeconds;
        while (!isSo() && Clock.RealNow < end) yield return null;
        // Asked once more, because the loop also ends when the answer arrives, and only a missing
        // one is an error.
        if (!isSo()) ZELK.ZELKLogger.LogError($"{what} did not answer within {mostSeconds} seconds");
    }

    /// <summary>Purchases that were paid for and have not arrived are worth some seconds.</summary>
    private IEnumerator WaitForStore()
    {
        // The waits add up to about 7 + 11 + 15 = 33 seconds at most. Usually fewer apply, as each
        // has its own condition.
        var store = ZELK.IAP.InAppPurchase.Instance;
        Guard("InAppPurchase", () =>
        {
            var retry = ReportIAPTaskStart(EIAPTaskOrigin.app_started);
            // The value handed out when the start was reported goes back with the result, which
            // joins the two reports. Nothing here waits for this callback.
            store.EnsureReady(result => ReportIAPTaskResult(EIAPTaskOrigin.app_started, result, retry));
        });
        // Only Google Play players whose sign-in prompt is not yet marked as shown are waited for.
        var mustSignIn = SocialPlatform.InstanceForFeatures.mSocialPlatform == SocialPlatform.ESocialPlatform.GooglePlay
            && Preferences.Number("PROMPTED_FTE_GPG_SIGN_IN") == 0;
        // Looks once a second, so an answer after 2.5 seconds is noticed at about 3. After seven
        // rounds the boot goes on without it.
        for (var seconds = MostSecondsForSignIn; mustSignIn && !hasSignInAnswered && seconds > 0; seconds--)
        {
            yield return Wait.Seconds(1);
        }

        Guard("ZELKNativeBinding", static () =>
        {
            var installer = ZELKNativeBinding.GetInstallerPackageName(ZELKNativeBinding.OwnPackage);
            ReportMiscInfo(EMiscInfoKey.InstallerPackageName, installer == "" ? "unknown" : installer);
        });

        // Without a pending purchase there is nothing to wait for, and without a network the store
        // could not answer.
        if (!ZELK.IAP.IAPProvider_GooglePlay.HasPendingPurchases() || MyUtils.internetReachability == Reachability.None)
        {
            yield break;
        }
        for (var seconds = MostSecondsForStore; !store.mRemoteStoreProductInfosLoaded && seconds > 0; seconds--)
        {
            yield return Wait.Seconds(1);
        }
        // Without the product data the consolidation is left out of this boot.
        if (!store.mRemoteStoreProductInfosLoaded) yield break;
        var consolidatingIAPisOver = false;
        Guard("Purchases", () => PopupManager.Instance.ConsolidateIAPsWithPopup(_ => consolidatingIAPisOver = true));
        // The popup reports back through the flag. If it does not within 15 seconds, that is
        // logged and the menu opens anyway.
        yield return WaitFor(() => consolidatingIAPisOver, MostSecondsForAnswer, "The store");
    }

    // ---- the language

    public void SetLanguageToSystemLanguage() => ChangeLanguage(System.Globalization.CultureInfo.InstalledUICulture.Name switch
    {
        "zh-TW" or "zh-HK" or "zh-MO" or "zh-Hant" => "Traditional Chinese",
        var name => name.Split('-')[0] switch
        {
            "de" => "German",
            "ru" => "Russian",
            "fr" => "French",
            "ja" => "Japanese",
            "ko" => "Korean",
            "es" => "Spanish",
            "tr" => "Turkish",
            "pt" => "Brazilian Portuguese",
            "it" => "Italian",
            _ => "English",
        },
    });

    /// <summary>This edition speaks Simplified Chinese whatever is asked for.</summary>
    public void ChangeLanguage(string lang)
    {
        // A language that cannot be set is logged and not thrown on, so callers go on after a
        // failure.
        try { Localization.instance.currentLanguage = lang; }
        catch (Exception e)
        {
            // Characters that are not plain are replaced before the name goes into the log.
            ZELK.ZELKLogger.LogError($"Caught exception while trying to change language to {ZELK.ZELKUtilities.ReplaceNonCharacters(lang, '?')} : {e}");
        }
    }
}
