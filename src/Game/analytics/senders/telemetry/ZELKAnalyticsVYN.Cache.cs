using System.Linq;
using QZM;

/// <summary>Events of launches that never had a session: a JSON array of texts, each an entry with its parameters as a text.</summary>
public sealed partial class ZELKAnalyticsVYN
{
    private const string keyEventID = "e", keyParams = "o";

    private static string pathUnsentEvents => EventCacheFile.PathOf("qzmevcache");

    private List<QueuedEvents> EarlierEvents => earlierEvents ??=
        [.. (Json.In(unsentEvents.Text) as List<object?> ?? []).OfType<string>().Select(fromJson).Where(static told => told.eventId != "")];

    /// <summary>The last thing to do when the game quits.</summary>
    public static void writeUnsentEventsToCache() => VYNAnalytics()?.writeQueuedEventsToCache();

    private void writeQueuedEventsToCache()
    {
        if (m_queuedEvents is not { Count: > 0 }) return;
        var entries = EarlierEvents.Concat(m_queuedEvents).TakeLast(MostWaitingEvents).Select(toJson).OfType<string>();
        unsentEvents.Write(QZMJson.Serialize(entries));
    }

    private void sendCachedEvents()
    {
        if (m_vynManager == null) return;
        foreach (var (eventId, optParams) in EarlierEvents) m_vynManager.Send(eventId, optParams);
        EarlierEvents.Clear();
        unsentEvents.Delete();
    }

    /// <summary>None for an event whose parameters cannot be written.</summary>
    private static string? toJson(QueuedEvents told) => VYNManager.PayloadOf(told.optParams) is { } payload
        ? QZMJson.Serialize(new ValueMap { [keyEventID] = told.eventId, [keyParams] = payload })
        : null;

    /// <summary>A damaged entry has an empty id.</summary>
    private static QueuedEvents fromJson(string text) =>
        Json.ObjectIn(text) is { } entry && entry.GetValueOrDefault(keyEventID) is string id && entry.TryGetValue(keyParams, out var payload)
            ? new QueuedEvents(id, Json.ObjectIn(payload as string))
            : new QueuedEvents("", null);
}
