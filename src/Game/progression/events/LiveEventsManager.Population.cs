/*
 * Gathers event payloads from the save, the server and local json files into m_liveEvents, then
 * passes their configuration on to the discount, collectable, clean-up and shark home managers.
 * PopulateWithCachedOrDownloadedLiveEvents drives this: cached payloads come first, then
 * downloaded ones, each going through Enlist, which keeps one entry per id. RefreshConfigEvents
 * then rebuilds m_configEvents, which Route walks for the Apply methods, so it must run before
 * them. The current event is chosen after that.
 */
using System.Linq;

namespace ZELK.LiveEvents;

/// <summary>Makes one list of the saved events, the server's and the game's own, and hands out what they carry.</summary>
public sealed partial class LiveEventsManager
{
    /// <summary>One less than an event may last.</summary>
    private const int DaysOfLocalEvent = 59;

    private const string Folder = "JsonConfig/";

    /// <summary>The clean-up and the sharks' home are configured like any event, from files that begin anew at every start.</summary>
    private void AddLocalEvents()
    {
        if (ReadLocalEvent("REZConfig") is { } cleanUp) mDownloadedLiveEventsData.Add(cleanUp);
        // Both files are needed: the template gives the event's fields, and the config text
        // becomes its raw data. If either is missing, no home is added.
        if (ReadLocalEvent("UniversalTemplate") is not { } home || ReadResource("SharkHomeConfig") is not { } config) return;
        (home["rawData"], home[LiveEvent.IdKey], home["name"]) = (config, "eventLocal1102", localSharkName);
        mDownloadedLiveEventsData.Add(home);
    }

    private static ValueMap? ReadLocalEvent(string name)
    {
        if (ReadResource(name) is not { } text) return null;
        try
        {
            var data = Json.ReadObject(text);
            // The event starts at the current server time and ends 59 days, or 5,097,600 seconds,
            // later, whatever dates the file holds.
            var now = (long)(QZM.ServerTimeManager.Instance.UtcNow - DateTime.UnixEpoch).TotalSeconds;
            (data["start"], data["end"]) = (now, now + DaysOfLocalEvent * TimeSpan.SecondsPerDay);
            // On the wire it is a text. A file that people edit may spell it out.
            if (data.GetValueOrDefault("rawData") is ValueMap config) data["rawData"] = Json.Write(config);
            return data;
        }
        catch (FormatException e)
        {
            ZELKLogger.LogError($"{DEBUG_TAG}{Folder}{name}: {e.Message}");
            return null;
        }
    }

    private static string? ReadResource(string name)
    {
        var text = TextAsset.Load(Folder + name)?.Text;
        if (text == null) ZELKLogger.LogWarn($"{DEBUG_TAG}{Folder}{name} is missing: what it configures stays off");
        return text;
    }

    public void LoadEventLocally(ValueMap dict)
    {
        mDownloadedLiveEventsData.Add(dict);
        LoadEventLocallyQZM();
    }

    public void LoadEventLocallyQZM()
    {
        mDownloadedLiveEventsReady = true;
        PopulateWithCachedOrDownloadedLiveEvents();
    }

    public void PopulateWithCachedOrDownloadedLiveEvents()
    {
        if (!mEnabled) return;
        // Saved events go in first, merged with fresh payloads of the same id. Expired ones are
        // then dropped, and only a payload enlisted in the download pass triggers a save.
        ListCachedEvents();
        m_liveEvents.RemoveAll(static liveEvent => liveEvent.Expired);
        if (ListDownloadedEvents()) Deza.SaveGame(false);
        RefreshConfigEvents();
        ApplySharkDiscounts();
        ApplyCollectables();
        ApplyREZ();
        HasPopulated = true;
        // While a discounted shark disables live events no new choice is made, and the field keeps
        // the value it has.
        if (SharkDiscountsManager.Instance.FindSharkWithDiscount(false) is not { disableLiveEvents: true })
            mActiveLiveEvent = FindActiveEvent();
        if (mActiveLiveEvent != null) ZELKAnalytics.ReportLiveOpsCalendar(ZELKAnalytics.ELiveOpsEventType.LiveEvent, mActiveLiveEvent.EventId);
    }

    private void ListCachedEvents()
    {
        foreach (var cached in mCachedLiveEventsData)
        {
            if (LiveEvent.ReadId(cached) is not { } id) continue;
            // When the download holds the same event, its payload is used with the saved state
            // copied in, and it leaves the download list so that ListDownloadedEvents does not
            // handle it again.
            var fresh = mDownloadedLiveEventsData.Find(data => LiveEvent.ReadId(data) == id);
            if (fresh != null)
            {
                LiveEvent.CopySavedState(cached, fresh);
                mDownloadedLiveEventsData.Remove(fresh);
            }
            Enlist(fresh ?? cached);
        }
        mCachedLiveEventsData = [];
    }

    /// <summary>The server lists again what the save has brought already: the new payload takes over the player's state.</summary>
    private bool ListDownloadedEvents()
    {
        var isAnyListed = false;
        foreach (var data in mDownloadedLiveEventsData)
        {
            if (data.TryGetValue(LiveEvent.IdKey, out string? id) && FindPersistentEvent(id!) is { } known)
                LiveEvent.CopySavedState(known.Save(), data);
            // This operator does not short-circuit, so each payload is enlisted even after the
            // first success; a short-circuiting || would skip the rest.
            isAnyListed |= Enlist(data);
        }
        mDownloadedLiveEventsData = [];
        return isAnyListed;
    }

    /// <summary>
    /// A payload that does not parse is refused. A known id is replaced at its index, and
    /// mActiveLiveEvent moves to the new object too, or it would go on pointing at one that has
    /// left the list.
    /// </summary>
    private bool Enlist(ValueMap data)
    {
        if (LiveEvent.Parse(data) is not { } parsed) return false;
        if (FindPersistentEvent(parsed.EventId) is { } old) m_liveEvents[m_liveEvents.IndexOf(old)] = parsed;
        else m_liveEvents.Add(parsed);
        if (mActiveLiveEvent?.EventId == parsed.EventId) mActiveLiveEvent = parsed;
        return true;
    }

    private LiveEvent? FindActiveEvent()
    {
        // In the first-time funnel no event is offered until one game loop has been counted;
        // DisableLiveEvents blocks the choice in either case.
        if (ZELKAnalytics.m_IsUserInFirstTimeFunnel && ZELKAnalytics.m_GameLoopCount < 1 || DisableLiveEvents) return null;
        // Of several running events the one that began first wins, the reverse of the order in
        // m_configEvents; with none running the result is null.
        return m_liveEvents.Where(static liveEvent => liveEvent is { Active: true, IsDBUpdate: false, IsHiddenForX: false })
            .MinBy(static liveEvent => liveEvent.StartDate);
    }

    // ---- what the events carry

    /// <summary>The event that began last has the first say in every setting.</summary>
    public void RefreshConfigEvents()
    {
        m_configEvents = [.. m_liveEvents.Where(static liveEvent => liveEvent is { Active: true, MeetsParticipationRequirements: true })
            .OrderByDescending(static liveEvent => liveEvent.StartDate)];
        RemoteConfigManager.Instance.OverrideWithLiveEventsRemoteConfigs([.. m_configEvents.Select(static running => running.RemoteConfig!)]);
    }

    private void ApplySharkDiscounts()
    {
        Route(running =>
        {
            var end = ServerTimeToClientTime(running.EndDate);
            foreach (var (shark, terms) in Block(running, "SharkDiscount") ?? [])
                ReportDiscount(terms is ValueMap read && AddDiscount(SharkStats.ParseSharkType(shark), read, end, running.EventId), running);
            if (Block(running, "SharkDiscountV2") is { } record)
                ReportDiscount(SharkDiscountsManager.Instance.AddSharkDiscount(record, running.EventId, end), running);
        });
        // Waits until each event has had its turn, so that the accepted discounts are in before
        // they are applied.
        SharkDiscountsManager.Instance.ApplyDiscountsFromRemoteConfig();
    }

    private static bool AddDiscount(SharkType shark, ValueMap terms, DateTime end, string eventId)
    {
        int Whole(string key) => GameDataUtils.GetValue(terms, key, 0);
        var gems = GameDataUtils.GetValue(terms, "HardCurrencyDiscount", 0f);
        var coins = GameDataUtils.GetValue(terms, "SoftCurrencyDiscount", 0f);
        // Without a gem or coin discount above 0 the manager is not called, so a fixed price alone
        // makes no discount.
        return (gems > 0 || coins > 0) && SharkDiscountsManager.Instance.AddSharkDiscount(shark, gems, coins, end, eventId,
            Whole("HardCurrencyPriceAfterDiscount"), Whole("SoftCurrencyPriceAfterDiscount"), Whole("Priority"), false, false, false);
    }

    private static void ReportDiscount(bool isAccepted, LiveEvent running)
    {
        if (isAccepted) ZELKAnalytics.ReportLiveOpsCalendar(ZELKAnalytics.ELiveOpsEventType.SharkDiscount, running.EventId);
    }

    private void ApplyCollectables() => Route(static running =>
    {
        if (Block(running, "LiveEventCollectable") is { } block) LiveEventCollectablesManager.Instance.AddLiveEventCollectables(block, running);
    });

    public void ApplyREZ() => Route(running =>
    {
        // One event feeds only one of the two: with a LocalREZ block, its shark home block is not
        // read.
        if (Block(running, "LocalREZ") is { } cleanUp) REZManager.Instance.InitREZ(cleanUp, running);
        else if (Block(running, localSharkName) is { } home) QZM.QZMSharkHomeManager.Instance.InitSharkHome(home, running);
    });

    public void ApplyGGJZELK() => Route(static running =>
    {
        if (Block(running, "REZ") is { } cleanUp) REZManager.Instance.InitREZ(cleanUp, running);
    });

    private static ValueMap? Block(LiveEvent running, string key) => running.RemoteConfig?.GetObject(key, null) as ValueMap;

    /// <summary>A block that its reader cannot make sense of must not cost the other events theirs.</summary>
    private void Route(Action<LiveEvent> handOver)
    {
        foreach (var running in m_configEvents)
        {
            // A failure ends only this event's turn: a bad SharkDiscount also costs it its
            // SharkDiscountV2, while the next event goes on. Exceptions of other types pass
            // through.
            try { handOver(running); }
            catch (Exception e) when (e is FormatException or InvalidCastException or OverflowException or KeyNotFoundException)
            {
                ZELKLogger.LogError($"{DEBUG_TAG}-> '{running.EventId}': {e.Message}");
            }
        }
    }
}
