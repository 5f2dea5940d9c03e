using System.Globalization;

/// <summary>Leaves one reminder with the device whenever the game goes to the background or ends.</summary>
public sealed class NotificationManager : Component
{
    private const int ReminderId = 1;

    private static readonly byte[] background = [255, 68, 68, 255];

    /// <summary>The time of day at which it comes.</summary>
    [Stored] public string? pushTime;
    [Stored] public string title = "", message = "";

    /// <summary>When that time has passed for today, it comes after this delay.</summary>
    [Stored] public int delaySeconds;

    /// <summary>The preference that is not empty while a reminder has been left.</summary>
    [Stored] public string notificationKey = "notificationKey";

    private Plugin plugin = null!;

    protected override void Wake()
    {
        plugin = Plugins.Get("localnotification");
        Cancel();
        Thing.Keep();
    }

    protected override void WindowMinimised() => Schedule();
    protected override void WindowRestored() => Cancel();

    protected override void GameClosing()
    {
        Cancel();
        Schedule();
    }

    private double SecondsUntilPushTime()
    {
        if (pushTime == null) return double.NegativeInfinity;
        var time = DateTime.Parse(pushTime, CultureInfo.CurrentCulture, DateTimeStyles.NoCurrentDateDefault).TimeOfDay;
        return (time - Clock.LocalNow.TimeOfDay).TotalSeconds;
    }

    private void Cancel()
    {
        if (SecondsUntilPushTime() <= 0) return;
        Stamp("");
        plugin.Call("cancelNotification", ReminderId);
    }

    private void Schedule()
    {
        var remaining = SecondsUntilPushTime();
        var delay = (remaining > 0 ? (long)Math.Round(remaining, MidpointRounding.ToEven) : delaySeconds) * 1000;
        if (remaining > 0 || Preferences.Text(notificationKey) == "")
        {
            if (remaining <= 0) plugin.Call("cancelNotification", ReminderId);
            Stamp(Clock.LocalNow.ToString(CultureInfo.CurrentCulture));
            // Sound, vibration and lights; the usual sound, and no actions.
            plugin.Call("sendNotification", ReminderId, delay, title, message, background, true, true, true, "app_icon", null,
                "default", Array.Empty<string>());
        }
        Log.Info("Notification delay: " + delay);
    }

    private void Stamp(string text)
    {
        if (Preferences.Text(notificationKey) == text) return;
        Preferences.Set(notificationKey, text);
        Preferences.Flush();
    }
}
