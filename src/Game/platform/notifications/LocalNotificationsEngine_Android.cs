/*
 * Hands each operation to the publisher's Java class and keeps no schedule of its own. The planned
 * entries are split into parallel arrays for the call, with times as seconds from now instead of
 * dates.
 */
using System.Linq;

namespace KelBRX;

/// <summary>Notifications through the publisher's library on the phone.</summary>
public sealed class LocalNotificationsEngine_Android : LocalNotificationsEngine
{
    /// <summary>
    /// Fetched when the engine is constructed, so it is there before Initialize calls it.
    /// </summary>
    public Plugin Java { get; } = Plugins.Get("com.kelbrx.localnotifications.LNManager");

    public override void Initialize() => Java.Call("initialize");
    public override bool HasAppNotificationsAllowed() => Java.Call<bool>("hasAppNotificationsAllowed");
    public override void CleanAllAlreadyPostedNotifications() => Java.Call("cleanAllAlreadyPostedNotifications");
    public override string GetNotificationSkuThatLaunchedAPP(bool resetValue) => Java.Call<string>("getOpeningSku", resetValue);

    public override void SyncWithNativeCode(List<LocalNotificationsManager.NotifEntry> allNotifications)
    {
        // Makes one array per property. All walk the same list in order, so equal indexes belong
        // to the same entry.
        T[] Each<T>(Func<LocalNotificationsManager.NotifEntry, T> of) => [.. allNotifications.Select(of)];
        // The second array holds whole seconds: an entry for 18:00 sent at 17:30 becomes 1800.
        Java.Call("syncNotifications", Each(static entry => entry.def.categoryAndSku),
            Each(static entry => (int)(entry.notifyAt - Clock.LocalNow).TotalSeconds), Each(static entry => entry.title),
            Each(static entry => entry.message), Each(static entry => entry.toBeRemoved));
    }

    /// <summary>
    /// Sends one text of names joined by commas. Enabled is not looked at, so disabled definitions
    /// are cancelled too.
    /// </summary>
    public override void CancelAll(Dictionary<string, LocalNotificationsManager.NotifDefs> allNotifDef) =>
        Java.Call("cancelAllPendingNotifications", string.Join(',', allNotifDef.Values.Select(static def => def.categoryAndSku)));

    /// <summary>
    /// The permission is asked for by opening the settings, where the player has to grant it.
    /// </summary>
    public override void RequestAppNotificationsPermission() => OpenAppSetting();
    public override void OpenAppSetting() => Java.Call("openAppSettings");
    public override void OnAppStateChanged(bool paused) => Java.Call("onAppStateChanged", paused);
}
