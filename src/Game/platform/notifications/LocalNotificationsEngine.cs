/// <summary>What the scheduler of notifications needs of a platform.</summary>
public abstract class LocalNotificationsEngine
{
    public static LocalNotificationsEngine? platform;

    public static LocalNotificationsEngine CreateInstance()
    {
        platform = new KelBRX.LocalNotificationsEngine_Android();
        platform.Initialize();
        platform.OnAppStateChanged(false);
        return platform;
    }

    public abstract void Initialize();
    public abstract bool HasAppNotificationsAllowed();
    public abstract void CleanAllAlreadyPostedNotifications();

    /// <summary>The category and sku of the notification that opened the game; empty when none did.</summary>
    public abstract string GetNotificationSkuThatLaunchedAPP(bool resetValue);

    /// <summary>Replaces all that is scheduled.</summary>
    public abstract void SyncWithNativeCode(List<LocalNotificationsManager.NotifEntry> allNotifications);

    public abstract void CancelAll(Dictionary<string, LocalNotificationsManager.NotifDefs> allNotifDef);
    public abstract void RequestAppNotificationsPermission();
    public abstract void OpenAppSetting();
    public abstract void OnAppStateChanged(bool paused);
}
