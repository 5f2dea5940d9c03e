/*
 * Offers the telemetry service as flat functions that pass objects as long handles. New puts a
 * value into the table, Need fetches it and throws when the handle is unknown or of another type,
 * and View gives a part a handle that goes with its owner. A caller initialises, builds and passes
 * a configuration, then opens a session through a facade. Slow work comes back as an Outcome,
 * which the AsyncResult functions poll or finish.
 */
using System.Linq;

namespace SharkTide.Outside.telemetry;

public sealed partial class ServicesLibrary
{
    /// <summary>
    /// A type of its own, so that a plain text in the list of kinds fails the cast in
    /// new_GameConfigEvent.
    /// </summary>
    private sealed record EventKind(string Name);

    private sealed record SessionStart(string PlayerData, string Blob);

    private sealed record Session(string SessionId, string ProfileId);

    /// <summary>
    /// The two objects carry no data. They give View a stable identity, so asking twice yields the
    /// same handle.
    /// </summary>
    private sealed class Facade { public readonly object Authentication = new(), Events = new(); }

    private sealed class Credentials;

    private readonly TelemetryService service = Parties.Get<TelemetryService>();

    public void initializeSdk() => service.Initialise();
    public int injectActivityJava(Plugin? activity) => activity == null ? -1 : 0;
    /// <summary>
    /// Gives 0 when accepted, 4 before initializeSdk and 5 for an empty sku.
    /// </summary>
    public int configureSdk(long config) => service.Configure(Need<TelemetryService.Configuration>(config));
    public long PlatformHelper_changeState(int state) => New(Outcome.Success());

    // ---- texts and records

    public long new_String(string text) => New(text);
    public long new_ApplicationId(string guid) => New(guid);
    public string getText(long text) => Need<string>(text);

    public long new_Vector() => New(new List<object>());
    public uint Vector_size(long vector) => (uint)Need<List<object>>(vector).Count;
    /// <summary>
    /// The vector keeps the object, not the handle, so the element's handle may be deleted
    /// afterwards.
    /// </summary>
    public void Vector_add(long vector, long element) => Need<List<object>>(vector).Add(Need<object>(element));
    /// <summary>
    /// The handle belongs to the vector and dies with it. An index out of range throws.
    /// </summary>
    public long Vector_at(long vector, int index) => View(vector, Need<List<object>>(vector)[index]);

    public long new_EventTypeInfo(int type, long name) => New(new EventKind(getText(name)));
    public long new_PlayerCredentialsSilent() => New(new Credentials());
    /// <summary>
    /// The texts are read out now, so their handles need not live until the session is created.
    /// </summary>
    public long new_EventsParams(long playerStart, long previous) => New(new SessionStart(getText(playerStart), getText(previous)));

    public long new_GameConfigEvent(long version, long sku, long kinds, long startData, long secret, uint mostBytes)
    {
        // Read for the check alone: a null or released handle throws here.
        _ = (getText(version), getText(secret));
        var names = Need<List<object>>(kinds).Cast<EventKind>().Select(static kind => kind.Name).ToHashSet();
        return New(new TelemetryService.Configuration(getText(sku), names, getText(startData), mostBytes));
    }

    public long new_GameConfig(long applicationId, long buildId, int access, long events)
    {
        _ = (getText(applicationId), getText(buildId));
        // A second handle to the same Configuration, which stays valid when the events handle is
        // deleted.
        return New(Need<TelemetryService.Configuration>(events));
    }

    public long new_EventInfoCustom(long name) => New(new TelemetryService.Event(getText(name), []));
    /// <summary>
    /// Data that is no JSON object becomes an empty map.
    /// </summary>
    public long new_EventInfoCustom(long name, long data) => New(TelemetryService.Event.From(getText(name), getText(data)));

    public long new_EventInfoGameLocalization(long audio, long menu, int subtitles, long subtitlesLanguage, long data)
    {
        _ = (getText(audio), getText(subtitlesLanguage));
        var told = TelemetryService.Event.From("game.localization", getText(data));
        // Set after the data is read, so it replaces a menuLanguage already in there.
        told.Data["menuLanguage"] = getText(menu);
        return New(told);
    }

    // ---- the session

    public long new_Facade() => New(new Facade());
    public long Facade_getAuthenticationClient(long facade) => View(facade, Need<Facade>(facade).Authentication);
    public long Facade_getEventClient(long facade) => Faults.Strikes(TelemetryService.Place, "no-client") ? 0 : View(facade, Need<Facade>(facade).Events);

    public long Facade_createSession(long facade, long credentials, long applicationGroups, long spaceGroups, long events)
    {
        _ = (Need<Facade>(facade), Need<Credentials>(credentials), Vector_size(applicationGroups), Vector_size(spaceGroups));
        var start = Need<SessionStart>(events);
        // The Outcome is still processing when it is returned; the session opens when its work
        // runs.
        return New(service.Open(start.PlayerData, start.Blob));
    }

    /// <summary>
    /// 0 until the session is open, so callers must test the handle before they ask for its ids.
    /// </summary>
    public long AuthenticationClient_getSessionInfo(long client) => service.IsOpen ? New(new Session(service.SessionId, service.ProfileId)) : 0;
    public long SessionInfo_getSessionId(long info) => View(info, Need<Session>(info).SessionId);
    public long SessionInfo_getProfileId(long info) => View(info, Need<Session>(info).ProfileId);

    public int EventClient_pushEvent(long client, long told)
    {
        service.Push(Need<TelemetryService.Event>(told));
        // 0 does not mean delivered: before the session opens, the event waits in the service.
        return 0;
    }

    /// <summary>
    /// Finished on return, with no frames to wait for. What it yields has left the service, so the
    /// caller must keep the text.
    /// </summary>
    public long EventClient_popUnsentEvents(long client, long previous) => New(service.Pop(getText(previous)));

    // ---- results

    public bool AsyncResult_isProcessing(long result) => Need<Outcome>(result).IsProcessing;
    /// <summary>
    /// This and hasFailed are both false while the work goes on, and also when it ended in neither
    /// way.
    /// </summary>
    public bool AsyncResult_hasSucceeded(long result) => Need<Outcome>(result).Succeeded == true;
    public bool AsyncResult_hasFailed(long result) => Need<Outcome>(result).Succeeded == false;
    public string AsyncResult_getDescription(long result) => Need<Outcome>(result).Description;
    public long AsyncResult_getResult(long result) => View(result, Need<Outcome>(result).Text);

    /// <summary>No frame comes while the main thread waits, so the work is done here.</summary>
    public bool AsyncResult_wait(long result)
    {
        // Finish clears the work before running it, so the call that comes with a later frame does
        // nothing. An Outcome made by Never has no work: it stays processing, and the wait returns
        // false.
        Need<Outcome>(result).Finish();
        return AsyncResult_hasSucceeded(result);
    }
}
