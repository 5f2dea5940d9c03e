/*
 * Runs the reminder switch of the settings, which depends on both the system's permission and the
 * player's own setting. OfferNotifications shows or hides the button when the window wakes. A
 * press toggles the setting if the permission is there; otherwise it asks for it, and
 * TakePermission looks for the answer after a short wait. SwitchNotifications makes the change for
 * both ways.
 */
using Zone = ZELKAnalytics.ELocalNotifPermissionZone;

/// <summary>The switch for reminders, where a device can show them.</summary>
public sealed partial class Popup_Options
{
    private const float SecondsForPermission = 0.2f;

    private bool m_notificationsActive;

    /// <summary>The system has been asked for its permission from here.</summary>
    private bool updateNotificationsState;

    private static LocalNotificationsManager Reminders => LocalNotificationsManager.Instance;

    private void OfferNotifications()
    {
        m_notificationsActive = Reminders.IsAvailableForThisPlatform() && Reminders.IsAvailableForThisUser() && Reminders.IsEnabled;
        m_notificationsButton.On = m_notificationsActive;
        CheckNotificationsState();
    }

    /// <summary>
    /// A reminder setting that is on still shows as off while the system forbids notifications.
    /// </summary>
    public void CheckNotificationsState() => ShowSwitch(m_notificationsOn, m_notificationsOff,
        Reminders.HasAppNotificationsAllowed() && Reminders.HasNotificationsActive());

    public void OnButton_Notifications()
    {
        // Disarms a TakePermission still waiting from an earlier press: it will report, but not
        // switch on what this press may have switched off.
        updateNotificationsState = false;
        if (Reminders.HasAppNotificationsAllowed())
        {
            SwitchNotifications(!Reminders.HasNotificationsActive());
            return;
        }
        Reminders.OpenAppSettingsOrRequestPermission();
        updateNotificationsState = true;
        Deza.Wait(SecondsForPermission, TakePermission);
    }

    private void TakePermission()
    {
        var isAllowed = Reminders.HasAppNotificationsAllowed();
        ZELKAnalytics.ReportLocalNotificationOSPermissionQuery(isAllowed, Zone.Menu_Options);
        if (updateNotificationsState && isAllowed) SwitchNotifications(true);
    }

    private void SwitchNotifications(bool isOn)
    {
        Reminders.SetNotificationsActive(isOn);
        CheckNotificationsState();
        ZELKAnalytics.ReportLocalNotificationPermissionState(Reminders.HasNotificationsActive(), Zone.Menu_Options);
    }
}
