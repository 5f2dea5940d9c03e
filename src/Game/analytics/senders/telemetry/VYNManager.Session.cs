/*
 * Opens the session with the publisher's services as a coroutine. StartSession leads to
 * StartSessionZELK, which steps through Attempt: set up the SDK once, configure it, ask for a
 * session and poll until there is an answer. An attempt reports success only through
 * mSessionCreated, and the callback then passes that on. Events left from earlier launches go
 * along with the request, and their cache is emptied only after the session is there.
 */
using KelServices;
using ZELK;
using NativeText = KelServices.String;

/// <summary>One attempt to open the session. Whoever wants another one starts it.</summary>
public sealed partial class VYNManager
{
    private const string GameVersion = "CN_Launch", InitFailed = "VYN INIT Failed: CreateSession... ";
    private const uint MostCacheBytes = 16384;
    /// <summary>
    /// One poll a second, so an attempt waits about a minute for the session before it gives up.
    /// </summary>
    private const int MostPolls = 60;

    public void Initializate()
    {
        // Later attempts come through here too. Without this check each would subscribe OnGameSave
        // again, and one save would then store the events several times.
        if (mInitialized) return;
        kelservices.initializeSdk();
        mKelmtk = KelmobileToolkit.instance;
        Deza._PersistenceManager.OnAfterSave += OnGameSave;
        // Set last, so that an exception from the SDK leaves the next attempt to try the setup
        // again.
        mInitialized = true;
    }

    /// <summary>The callback is told whether there is a session; it is not called when there was one, or one is being made.</summary>
    public IEnumerator StartSession(Action<bool> callback, string gameSku, string gameStartParams, string playerStartParams,
        IEnumerable<string>? allowedEventsToBeCached) =>
        StartSessionZELK(callback, gameSku, gameStartParams, playerStartParams, allowedEventsToBeCached, ReportBehaviourOn);

    public IEnumerator StartSessionZELK(Action<bool> callback, string gameSku, string gameStartParams, string playerStartParams,
        IEnumerable<string>? allowedEventsToBeCached, Action afterSuccess)
    {
        if (mSessionCreated || mCreatingSession) yield break;
        // Set before the first yield, so that a second routine started while this one waits ends
        // at the check above.
        mCreatingSession = true;
        // Nothing of the attempt runs yet: an iterator starts with its first MoveNext, which
        // happens inside Try, so even a failing setup is caught there.
        var attempt = Attempt(gameSku, gameStartParams, playerStartParams, allowedEventsToBeCached ?? []);
        // Stepped by hand: an exception must end the attempt, but not this routine and its caller.
        var goesOn = true;
        while (Try("Session start", () => goesOn = attempt.MoveNext()) && goesOn) yield return attempt.Current;
        // A failure in this step is logged only. The session stays open and the callback still
        // hears true.
        if (mSessionCreated) Try("After the session start", afterSuccess);
        // Cleared before the callback, which may therefore start another attempt at once when this
        // one failed.
        mCreatingSession = false;
        callback(mSessionCreated);
    }

    private IEnumerator Attempt(string gameSku, string gameStartParams, string playerStartParams, IEnumerable<string> keptEvents)
    {
        // Must come first, because it fills mKelmtk, which the next line uses without a null
        // check.
        Initializate();
        if (!mSkipGetCountryAndTime) yield return mKelmtk!.network_countryAndTime_init();
        if (Configure(gameSku, gameStartParams, keptEvents) != ConfigureResult.Success)
        {
            ZELKLogger.LogError(DEBUG_TAG + "KelServices configuration failed!");
            yield break;
        }
        using var creation = CreateSession(playerStartParams);
        // The state is checked before each wait, so an answer that is already there costs no
        // second. After 60 waits the loop ends even if the request is still running.
        for (var polls = 0; polls < MostPolls && creation.isProcessing(); polls++) yield return Wait.Seconds(1);
        // Also true after a timeout. The request has then neither succeeded nor failed, and the
        // log says TIMEOUT instead of a description.
        if (!creation.hasSucceeded())
        {
            ZELKLogger.LogError(DEBUG_TAG + InitFailed + (creation.hasFailed() ? "FAILED: " + creation.getDescription() : "TIMEOUT"));
            yield break;
        }
        // CreateSession has handed these events over. Deleting them only now keeps them for the
        // next attempt when this one fails.
        DeleteUnsentEventCache();
        VYNProfileID = GetProfileID();
        mSessionCreated = true;
    }

    /// <summary>
    /// The native objects are released in reverse order when the method ends, which is after
    /// configureSdk has returned.
    /// </summary>
    private ConfigureResult Configure(string gameSku, string gameStartParams, IEnumerable<string> keptEvents)
    {
        using var kinds = new Vector_EventTypeInfo();
        foreach (var name in keptEvents)
        {
            using NativeText text = name;
            using var kind = new EventTypeInfo(EventType.Custom, text);
            kinds.Add(kind);
        }
        using NativeText version = GameVersion, sku = gameSku, startData = gameStartParams, noSecret = "", build = mBuildId;
        using var events = new GameConfigEvent(version, sku, kinds, startData, noSecret, MostCacheBytes);
        using var application = new KelServices.ApplicationId(OutsideSettings.Text("telemetry.applicationId"));
        using var game = new GameConfig(application, build, OnlineAccessContext.Standard, events);
        return kelservices.configureSdk(game);
    }

    /// <summary>
    /// The caller owns the result and must dispose of it.
    /// </summary>
    private AsyncResult_Empty CreateSession(string playerStartParams)
    {
        using NativeText startData = playerStartParams, previous = LoadUnsentEventsFromCache();
        using var events = new EventsParams(startData, previous);
        using var credentials = new PlayerCredentialsSilent();
        using Vector_String applicationGroups = new(), spaceGroups = new();
        // A failed attempt leaves its facade behind; it is released here before another takes its
        // place.
        mFacade?.Dispose();
        mFacade = new Facade();
        return mFacade.createSession(credentials, applicationGroups, spaceGroups, events);
    }

    /// <summary>
    /// The step after success for callers of StartSession; those of StartSessionZELK bring their
    /// own. It needs the open session for its id.
    /// </summary>
    private void ReportBehaviourOn() => QZM.AutonymManager.Instance.reportBehaviourOn(QZM.QZMPVPManager.Instance.UserID,
        IdOfSession(static session => session.getSessionId()));
}
