using System.Globalization;
using System.Linq;

namespace SharkTide.Outside.phone;

/// <summary>
/// The phone's pending notifications, for both of its plug-ins. One that falls due while the program runs is shown once as a
/// notice; the others expire. The operating system knows of none. Fault at "permissions/notifications": "denied".
/// </summary>
[Plugin("localnotification"), Plugin("com.kelbrx.localnotifications.LNManager")]
public sealed class Reminders
{
    public sealed class Reminder
    {
        public DateTime DueUtc;
        public long DelayMilliseconds;
        public string Title = "", Message = "";
    }

    private const int FramesBetweenLooks = 30;

    private readonly StateFile<Dictionary<string, Reminder>> file = new("notifications.json");
    private bool isInBackground;
    private string openingSku = "";

    public Reminders()
    {
        var started = Clock.UtcNow.AddSeconds(-Clock.RealNow);
        Remove(Pending.Where(entry => entry.Value == null || entry.Value.DueUtc < started).Select(static entry => entry.Key));
        Answers.Later(Look, FramesBetweenLooks);
    }

    public Dictionary<string, Reminder> Pending => file.Value;

    // ---- the daily reminder's plug-in

    public int sendNotification(int id, long delayMilliseconds, string title, string message, byte[] colour, bool sound, bool vibration,
        bool lights, string bigIcon, string? soundName, string channel, string[] actions)
    {
        Put(id.ToString(CultureInfo.InvariantCulture), delayMilliseconds, title, message);
        file.Save();
        return id;
    }

    public void cancelNotification(int id) => Remove([id.ToString(CultureInfo.InvariantCulture)]);

    // ---- the scheduler's library

    public void initialize() => openingSku = "";
    public bool hasAppNotificationsAllowed() => !Faults.Strikes("permissions/notifications", "denied");
    public void openAppSettings() => Parties.Get<GamePlugin>().openSettingsPage();
    public void onAppStateChanged(bool paused) => isInBackground = paused;
    public void cancelAllPendingNotifications(string ids) => Remove(ids.Split(','));

    /// <summary>A notice leaves by itself.</summary>
    public void cleanAllAlreadyPostedNotifications() { }

    /// <summary>The one that was last shown while the game was in the background counts as having brought the player back.</summary>
    public string getOpeningSku(bool reset)
    {
        var sku = openingSku;
        if (reset) openingSku = "";
        return sku;
    }

    public void syncNotifications(string[] ids, int[] seconds, string[] titles, string[] messages, bool[] toBeRemoved)
    {
        Remove(Pending.Keys.Where(IsSchedulers));
        for (var i = 0; i < ids.Length; i++) if (!toBeRemoved[i]) Put(ids[i], seconds[i] * 1000L, titles[i], messages[i]);
        file.Save();
    }

    private static bool IsSchedulers(string id) => id.Contains('_');

    private void Put(string id, long delay, string title, string message) =>
        Pending[id] = new Reminder { DueUtc = Clock.UtcNow.AddMilliseconds(delay), DelayMilliseconds = delay, Title = title, Message = message };

    private void Remove(IEnumerable<string> ids) { if (ids.ToList().Count(Pending.Remove) > 0) file.Save(); }

    private void Look()
    {
        Answers.Later(Look, FramesBetweenLooks);
        foreach (var (id, reminder) in Pending)
        {
            if (reminder.DueUtc > Clock.UtcNow) continue;
            Notice.Show(reminder.Title == "" ? "鲨潮" : reminder.Title, reminder.Message);
            if (isInBackground && IsSchedulers(id)) openingSku = id;
            Remove([id]);
            return;
        }
    }
}
