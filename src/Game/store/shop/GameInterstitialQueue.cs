/*
 * Keeps prompts sorted by priority and shows them through handlers registered for their type.
 * TryDisplayNextInterstitial walks the queue until a handler takes an entry; the handler later
 * calls back into Dismiss, which records the view, reports it and lets the entry leave the queue.
 * From the start of the walk to that dismissal m_processingQueue bars a second walk, so a handler
 * that never dismisses blocks the queue. Handlers must be registered before their prompts come up,
 * and Save and Load carry the persistent part between sessions.
 */
using System.Linq;
using static System.Globalization.CultureInfo;

/// <summary>Prompts that wait for a quiet moment. One shows at a time, and it leaves the queue only when it is dismissed.</summary>
public sealed partial class GameInterstitialQueue
{
    /// <summary>Shows the prompt, and tells once, by a short word, how it has ended.</summary>
    public delegate void DisplayInterstitialDelegate(GameInterstitial interstitial, CancelToken cancelToken, Action<string> dismissed);

    /// <summary>
    /// Only a flag: it closes nothing, so a handler that wants to heed it must look at it.
    /// </summary>
    public sealed class CancelToken
    {
        public bool Cancelled { get; set; }
    }

    private const string QueueKey = "Interstitials", ViewedKey = "ViewedInterstitialIDs", CountKey = "Count";

    private static GameInterstitialQueue? instance;

    /// <summary>
    /// Views that count only until the next Load, which clears this list.
    /// </summary>
    private readonly List<string> m_nonPersistentViewedInterstitialIDs = [];
    private readonly Dictionary<string, Func<bool>> m_validateInterstitialDelegates = [];
    private readonly Dictionary<string, DisplayInterstitialDelegate> m_displayInterstitialDelegates = [];
    private List<GameInterstitial> m_interstitialQueue = [];
    private List<string> m_persistentViewedInterstitialIDs = [];
    private GameInterstitial? m_currentInterstitial;
    private CancelToken? m_currentInterstitialCancelToken;
    private bool m_processingQueue;

    public static GameInterstitialQueue Instance => instance ??= new GameInterstitialQueue();

    /// <summary>The first registration of a type wins.</summary>
    public void RegisterDisplayInterstitialDelegate(string interstitialId, DisplayInterstitialDelegate displayInterstitialDelegate,
        Func<bool>? validateInterstitialDelegate = null)
    {
        // The validation is stored only if the handler was accepted, so that both come from the
        // same registration.
        if (m_displayInterstitialDelegates.TryAdd(interstitialId, displayInterstitialDelegate) && validateInterstitialDelegate != null)
        {
            m_validateInterstitialDelegates[interstitialId] = validateInterstitialDelegate;
        }
    }

    /// <summary>Only for a type that has a validation.</summary>
    public void UnregisterDisplayInterstitialDelegate(string interstitialId)
    {
        if (m_validateInterstitialDelegates.Remove(interstitialId)) m_displayInterstitialDelegates.Remove(interstitialId);
    }

    public void AddInterstitialToQueue(GameInterstitial interstitial)
    {
        var id = interstitial.ID;
        // The flags of the new prompt decide, not those of the one that waits. A prompt on show is
        // still in the queue and counts as well.
        if ((interstitial.OnlyOneInQueue || interstitial.OnlyDisplayOnce) && m_interstitialQueue.Exists(queued => queued.ID == id)) return;
        var wasViewed = m_persistentViewedInterstitialIDs.Contains(id) || m_nonPersistentViewedInterstitialIDs.Contains(id);
        if (interstitial.OnlyDisplayOnce && wasViewed) return;
        m_interstitialQueue.Add(interstitial);
        m_interstitialQueue.Sort();
    }

    /// <summary>The callback comes when the prompt is dismissed, or at once when there is none; never while another one shows.</summary>
    public bool TryDisplayNextInterstitial(bool force, Action? completeCallback)
    {
        // Here the callback is dropped, so a caller that gets false cannot tell from it whether
        // the callback has run.
        if (m_processingQueue) return false;
        m_processingQueue = true;
        // A copy: a handler may dismiss its prompt at once.
        foreach (var entry in m_interstitialQueue.ToArray())
        {
            // An entry that is refused, by its validation or by an error, stays in the queue and
            // is tried again on the next walk.
            var isShown = TryDisplayInterstitial(entry, force, () =>
            {
                // The entry leaves and the flag falls before the callback, so the callback may ask
                // for the next prompt straight away.
                m_interstitialQueue.Remove(entry);
                m_processingQueue = false;
                completeCallback?.Invoke();
            });
            if (isShown) return true;
        }
        m_processingQueue = false;
        completeCallback?.Invoke();
        return false;
    }

    /// <summary>
    /// True means that the handler has taken the prompt, and its dismissal may already have
    /// happened inside the call. When validation refuses or no handler is known, the result is
    /// false and dismissCallback does not run.
    /// </summary>
    public bool TryDisplayInterstitial(GameInterstitial interstitial, bool force, Action? dismissCallback)
    {
        if (!m_displayInterstitialDelegates.TryGetValue(interstitial.TypeID, out var display))
        {
            ZELK.ZELKLogger.LogError("[GameInterstitial] No DisplayInterstitialDelegate found for interstitialId: " + interstitial.ID);
            return false;
        }
        try
        {
            if (m_validateInterstitialDelegates.TryGetValue(interstitial.TypeID, out var isValid) && !isValid()) return false;
            (m_currentInterstitial, m_currentInterstitialCancelToken) = (interstitial, new CancelToken());
            // The current prompt is set before this call, because a handler may dismiss at once.
            // Set afterwards, it would name a prompt that is already gone.
            display(interstitial, m_currentInterstitialCancelToken, result => Dismiss(interstitial, result, dismissCallback));
            return true;
        }
        catch (Exception e)
        {
            // One prompt that breaks must not hold back all others.
            ZELK.ZELKLogger.LogError($"[GameInterstitial] {interstitial.ID} could not be shown: {e}");
            (m_currentInterstitial, m_currentInterstitialCancelToken) = (null, null);
            return false;
        }
    }

    private void Dismiss(GameInterstitial entry, string result, Action? dismissCallback)
    {
        (m_currentInterstitial, m_currentInterstitialCancelToken) = (null, null);
        // The view is noted before the save below, or that save would not hold it.
        if (entry.OnlyDisplayOnce) (entry.Persistent ? m_persistentViewedInterstitialIDs : m_nonPersistentViewedInterstitialIDs).Add(entry.ID);
        // Who quits right after it does not want to see it again.
        if (entry is { OnlyDisplayOnce: true, Persistent: true } && Deza._Instance.Alive()) Deza.SaveGame(false);
        ZELKAnalytics.ReportViewedInterstitial(entry.TypeID, entry.ContextID, result);
        dismissCallback?.Invoke();
    }

    /// <summary>
    /// Raises the flag and asks for the prompt to be queued again. The window is left to its
    /// handler, and the prompt stays the current one until Dismiss clears it.
    /// </summary>
    public void CancelCurrentInterstitial()
    {
        if (m_currentInterstitial == null || m_currentInterstitialCancelToken == null) return;
        m_currentInterstitialCancelToken.Cancelled = true;
        AddInterstitialToQueue(m_currentInterstitial);
    }

    // ---- its part of the save

    public ValueMap Save() => new()
    {
        [QueueKey] = Numbered([.. m_interstitialQueue.Where(static entry => entry.Persistent).Select(static entry => entry.Save())]),
        [ViewedKey] = Numbered([.. m_persistentViewedInterstitialIDs]),
    };

    /// <summary>
    /// A missing key leaves the present list as it is, while the views of the session are forgotten
    /// in either case. The queue is not sorted here; it was saved in order, and the next addition
    /// sorts it anyway.
    /// </summary>
    public void Load(ValueMap data)
    {
        if (data.GetValueOrDefault(QueueKey) is ValueMap queued) m_interstitialQueue = [.. Items<ValueMap>(queued).Select(GameInterstitial.Load)];
        if (data.GetValueOrDefault(ViewedKey) is ValueMap viewed) m_persistentViewedInterstitialIDs = [.. Items<string>(viewed)];
        m_nonPersistentViewedInterstitialIDs.Clear();
    }

    /// <summary>
    /// Stores a list as a map: two items become "Count" = 2, "0" and "1".
    /// </summary>
    private static ValueMap Numbered(object[] items)
    {
        var list = new ValueMap { [CountKey] = items.Length };
        for (var i = 0; i < items.Length; i++) list[i.ToString(InvariantCulture)] = items[i];
        return list;
    }

    /// <summary>
    /// A wrong count can neither be negative nor run far past the entries. With a count of 50 in a
    /// map of three entries, "Count" itself among them, the keys "0" to "2" are tried, and OfType
    /// drops what is missing or of another type.
    /// </summary>
    private static IEnumerable<T> Items<T>(ValueMap list) =>
        Enumerable.Range(0, Math.Clamp(Convert.ToInt32(list.GetValueOrDefault(CountKey), InvariantCulture), 0, list.Count))
            .Select(i => list.GetValueOrDefault(i.ToString(InvariantCulture))).OfType<T>();
}
