/*
 * Opens the windows of the prompts that the interstitial queue hands out. Each OpenPopup method
 * fits the queue's display delegate and has to call dismissed once, with a short word for
 * analytics, even when it shows nothing: until then the queue keeps the entry and starts no other.
 * The rate prompt does its work before it dismisses, while the others dismiss first and then act
 * on an acceptance.
 */
using static GameInterstitialQueue;
using static UIPopup.ECloseAction;
using Popup = PopupManager.EPopupType;

/// <summary>The windows of the four prompts.</summary>
public sealed partial class GameInterstitialManager
{
    /// <summary>How a prompt ends that has nothing to show.</summary>
    private const string Skipped = "Skipped";
    private const float SecondsForPermission = 0.3f;

    private static PopupManager Popups => PopupManager.Instance;

    public void OpenPopup_RateMe(GameInterstitial entry, CancelToken token, Action<string> dismissed)
    {
        // Noted on opening, whatever the answer will be; RatedApp below follows only on yes or no,
        // not on "later".
        ShownRateApp();
        Popups.GetPopup<Popup_GameInterstitial_RateMe>(Popup.GameInterstitial_RateMe).ShowPopup(action =>
        {
            if (action is AcceptButton or CancelButton) RatedApp();
            // An action that is none of the three buttons gives null. It is not reported as an
            // answer, but the prompt is still dismissed.
            var answer = action switch { AcceptButton => "YES", LaterButton => "LATER", CancelButton => "NO", _ => null };
            if (answer != null) ZELKAnalytics.ReportRateThisApp(answer);
            if (action == AcceptButton) Deza.OpenStoreToInstallBFO();
            dismissed(action.ToString());
        });
    }

    public void OpenPopup_EnableCloudSave(GameInterstitial entry, CancelToken token, Action<string> dismissed)
    {
        // Cloud save may have been turned on while the prompt waited. Dismissing, rather than just
        // returning, takes the entry out of the queue and frees it for the next one.
        if (PersistenceManager.IsCloudSaveActive) { dismissed(Skipped); return; }
        var popup = Popups.GetPopup<Popup_GameInterstitial_EnableCloudSave>(Popup.GameInterstitial_EnableCloudSave);
        popup.SetEnableCloudSaveMessage(string.Format(Localization.Get("FE_CLOUDSAVE_ENABLE_CLOUD_SAVE_MESSAGE"),
            Localization.Get("FE_CLOUDSAVE_ENABLE_CLOUD_SAVE_LOGIN_GOOGLEPLUS")));
        popup.ShowPopup(action =>
        {
            dismissed(action == AcceptButton ? "Enabled" : "NoThanks");
            if (action == AcceptButton) Deza._PersistenceManager.ProccessCloudSaveButtonClicked();
        });
    }

    public void OpenPopup_SpecialSharkUnlocked(GameInterstitial entry, CancelToken token, Action<string> dismissed)
    {
        var shark = SharkStats.ParseSharkType(entry.Data?.GetValueOrDefault(SharkKey) as string);
        // A prompt may wait for long, and the shark may have come in a pack meanwhile.
        if (Deza._Instance._SharkStats.GetStats(shark) is not { progress.playLocked: true }) { dismissed(Skipped); return; }
        var popup = Popups.GetPopup<Popup_GameInterstitial_SpecialSharkUnlocked>(Popup.GameInterstitial_SpecialSharkUnlocked);
        popup.Setup(shark);
        popup.ShowPopup(action =>
        {
            dismissed(action.ToString());
            // The menu is looked up after the dismissal, and the player is taken to the shark only
            // if the main menu is the current one at that time.
            if (action == AcceptButton && MenuManager.Instance.GetCurrentMenu is UIMenu_Main menu) menu.GoToSee(shark);
        });
    }

    public void OpenPopup_NotificationsActivationQuery(GameInterstitial entry, CancelToken token, Action<string> dismissed)
    {
        var popup = Popups.showMessage("TID_LN_PERMISSIONS_INGAME_TITLE", "TID_LN_PERMISSIONS_INGAME_DESC",
            "TID_LN_PERMISSIONS_INGAME_ACCEPT_BUTTON", action =>
            {
                dismissed(action.ToString());
                if (action == AcceptButton) AskForPermission();
            }, true);
        popup.SetImage(Atlas.Instance!.m_sprite_PresentBox!);
    }

    private static void AskForPermission()
    {
        const ZELKAnalytics.ELocalNotifPermissionZone zone = ZELKAnalytics.ELocalNotifPermissionZone.Interstitial;
        // Kept from before the request, so that the later step can tell whether the setting has
        // changed.
        var wasActive = Reminders.HasNotificationsActive();
        Reminders.RequestAppNotificationsPermission();
        // The system's answer is not returned by the request, so it is read after a pause of 0.3
        // seconds.
        Deza.Wait(SecondsForPermission, () =>
        {
            var isAllowed = Reminders.HasAppNotificationsAllowed();
            Reminders.SetNotificationsActive(isAllowed);
            ZELKAnalytics.ReportLocalNotificationOSPermissionQuery(isAllowed, zone);
            // Reported on a change only, and then !wasActive is the new state: from off to on it
            // reports true.
            if (Reminders.HasNotificationsActive() != wasActive) ZELKAnalytics.ReportLocalNotificationPermissionState(!wasActive, zone);
        }, ignoreTimescale: false);
    }
}
