/*
 * Fills each abstract method of the engine with an empty body or a fixed answer, so the planning
 * code can run without a plug-in and nothing gets scheduled.
 */
namespace KelBRX;

/// <summary>Notifications for development: all are allowed, and none is shown.</summary>
public class LocalNotificationsEngine_Editor : LocalNotificationsEngine
{
    public override void Initialize() { }
    /// <summary>
    /// True lets callers that check the permission go on.
    /// </summary>
    public override bool HasAppNotificationsAllowed() => true;
    public override void CleanAllAlreadyPostedNotifications() { }
    /// <summary>
    /// Empty means that no notification opened the game.
    /// </summary>
    public override string GetNotificationSkuThatLaunchedAPP(bool resetValue) => "";
    public override void SyncWithNativeCode(List<LocalNotificationsManager.NotifEntry> allNotifications) { }
    public override void CancelAll(Dictionary<string, LocalNotificationsManager.NotifDefs> allNotifDef) { }
    public override void RequestAppNotificationsPermission() { }
    public override void OpenAppSetting() { }
    public override void OnAppStateChanged(bool paused) { }
}
