/*
 * Keeps the state of the link to the publisher's services and carries events over it. Send turns
 * parameters into JSON and pushes them through the event client of mFacade, which the session
 * start creates. On each game save, once there is a session, undelivered events are taken from the
 * client and written to an EventCacheFile, from where the next session start picks them up. Calls
 * into the services run mostly inside Try, so that their exceptions end up in the log and not in
 * the game.
 */
using System.Globalization;
using System.Linq;
using KelServices;
using ZELK;
using NativeText = KelServices.String;

/// <summary>The link to the publisher's services: one anonymous session, the events that go into it, and those it could not deliver.</summary>
public sealed partial class VYNManager
{
    public const string DEBUG_TAG = "[VYN] ";

    /// <summary>
    /// An event with the name in LocalizationEvent is sent by Push as a type of its own.
    /// </summary>
    private const string KEY_VYNPROFILEID = "VYN.profileId", LocalizationEvent = "game.localization";

    private static readonly Dictionary<string, string> LanguageCodes = new()
    {
        ["German"] = "de-DE",
        ["English"] = "en-US",
        ["Russian"] = "ru-RU",
        ["ChineseTraditional"] = "zh-CN",
        ["French"] = "fr-FR",
        ["Japanese"] = "ja-JP",
        ["Korean"] = "ko-KR",
        ["Spanish"] = "es-ES",
        ["Turkish"] = "tr-TR",
        ["Portuguese"] = "pt-BR",
        ["Italian"] = "it-IT",
    };

    private static KelmobileToolkit? mKelmtk;
    private static string mVYN_ProfileID = "";
    /// <summary>
    /// Static, so that remote configuration can set it before there is an instance. It counts only
    /// if it is set before an attempt reaches that step.
    /// </summary>
    private static bool mSkipGetCountryAndTime;

    /// <summary>
    /// The path is empty when there is no data folder; the cache then lives in memory only.
    /// </summary>
    private readonly string unsentEventsPath = EventCacheFile.PathOf("evcache"), mBuildId = ZELKNativeBinding.GetBundleVersion();
    private readonly EventCacheFile cache;
    private bool mInitialized, mCreatingSession;

    /// <summary>Of the latest attempt, whatever came of it.</summary>
    private Facade? mFacade;

    /// <summary>
    /// Made here because a field initializer cannot read another instance field such as
    /// unsentEventsPath.
    /// </summary>
    public VYNManager() => cache = new EventCacheFile(unsentEventsPath);

    /// <summary>
    /// Becomes true at the end of a successful attempt. Saves and pauses are passed on only from
    /// then.
    /// </summary>
    public bool mSessionCreated { get; private set; }

    /// <summary>Of this session, or else of the last one; empty for somebody who never had one.</summary>
    public static string VYNProfileID
    {
        get => mVYN_ProfileID != "" ? mVYN_ProfileID : Preferences.Text(KEY_VYNPROFILEID);
        // Sets the field and the preference together, so the id survives a restart.
        set => Preferences.Set(KEY_VYNPROFILEID, mVYN_ProfileID = value);
    }

    /// <summary>
    /// Clearing the field alone would not do: the getter would fall back to the stored id.
    /// </summary>
    public static void DeleteProfileIDs() => VYNProfileID = "";

    /// <summary>
    /// The present value goes along as the default for a variable that is not configured.
    /// </summary>
    public static void LoadRemoteConfiguration(RemoteConfigManager provider) =>
        mSkipGetCountryAndTime = provider.GetVariableBoolean("VYN.SkipGetCountryAndTime", mSkipGetCountryAndTime);

    /// <summary>Empty while there is no session.</summary>
    public string GetProfileID() => IdOfSession(static session => session.getProfileId());

    public void OnApplicationPause(bool paused)
    {
        if (!mSessionCreated) return;
        PlatformHelper.changeState(paused ? PlatformHelper.State.Suspended : PlatformHelper.State.Foreground).Dispose();
    }

    /// <summary>
    /// The selector picks which id to read while the session info is still open. A missing facade,
    /// client, info or id gives an empty text.
    /// </summary>
    private string IdOfSession(Func<SessionInfo, KelServices.Guid?> which)
    {
        using var session = mFacade?.getAuthenticationClient()?.getSessionInfo();
        return session is null ? "" : which(session)?.getTextUtf8() ?? "";
    }

    /// <summary>A failure of the services is logged, and ends nothing but this step.</summary>
    private static bool Try(string what, Action step)
    {
        // The result tells the caller whether the step ran to its end; StartSessionZELK stops
        // stepping on false.
        try
        {
            step();
            return true;
        }
        catch (Exception e)
        {
            ZELKLogger.LogError($"{DEBUG_TAG}{what}: FAILED: {e}");
            return false;
        }
    }

    // ---- events

    /// <summary>Pushes one event, or logs why it cannot.</summary>
    public void Send(string name, ValueMap? optParams) => Try(name, () =>
    {
        // Asks for the client itself and not for mSessionCreated, so what counts is whether the
        // latest facade has one.
        using var client = mFacade?.getEventClient();
        if (client is null) ZELKLogger.LogError(DEBUG_TAG + "Trying to log events before event service was created!");
        else if (PayloadOf(optParams) is { } payload) Push(client, name, payload, optParams != null);
    });

    /// <summary>
    /// Without parameters only the id is sent and the payload is left out, except for
    /// LocalizationEvent, which takes its data either way.
    /// </summary>
    private static void Push(EventClient client, string name, string payload, bool hasParameters)
    {
        using NativeText id = name, data = payload;
        using EventInfoBase told = name == LocalizationEvent ? Localised(data)
            : hasParameters ? new EventInfoCustom(id, data) : new EventInfoCustom(id);
        client.pushEvent(told);
    }

    /// <summary>
    /// The language is read at the moment of sending. One that is not in LanguageCodes gives an
    /// empty code and the event still goes out.
    /// </summary>
    private static EventInfoGameLocalization Localised(NativeText data)
    {
        using NativeText none = "", menu = LanguageCodes.GetValueOrDefault(Localization.instance.currentLanguage, "");
        return new EventInfoGameLocalization(none, menu, SubtitlesActivation.Disabled, none, data);
    }

    /// <summary>The parameters as JSON; none, with an error, when they cannot be written.</summary>
    internal static string? PayloadOf(ValueMap? optParams)
    {
        // Plain throws a FormatException for NaN or infinity, so one such number, however deep in
        // the parameters, drops the whole event. For 0.1f it goes through the text "0.1" and
        // yields the double 0.1.
        try { return Json.Write(Plain(optParams)); }
        catch (Exception e) when (e is FormatException or InvalidCastException or OverflowException)
        {
            ZELKLogger.LogError(DEBUG_TAG + "Can't convert event payload to valid JSON!!! Failed to send the report");
            return null;
        }
    }

    /// <summary>Left to itself the writer would make 0 of what is no number, and 0.10000000149 of 0.1f.</summary>
    private static object? Plain(object? value) => value switch
    {
        float number => Plain(double.Parse(number.ToString(CultureInfo.InvariantCulture), CultureInfo.InvariantCulture)),
        double number when !double.IsFinite(number) => throw new FormatException("No number"),
        ValueMap map => map.ToDictionary(static pair => pair.Key, static pair => Plain(pair.Value)),
        IList list => list.Cast<object?>().Select(Plain).ToList(),
        _ => value,
    };

    // ---- what was not delivered

    public void OnGameSave()
    {
        // The check keeps the cache untouched before a session exists. Try keeps a failure here
        // from reaching the code that saves the game.
        if (mSessionCreated) Try("Store unsent events", StoreUnsentEvents);
    }

    /// <summary>
    /// The text already cached is handed to the client, and what comes back replaces it. If there
    /// is no client or the call fails, the cache stays as it was.
    /// </summary>
    public void StoreUnsentEvents()
    {
        using NativeText previous = LoadUnsentEventsFromCache();
        using var result = mFacade?.getEventClient()?.popUnsentEvents(previous);
        // Comparing with true also covers a missing result, which is then logged as having no
        // event client.
        if (result?.wait() == true) WriteUnsentEventsToCache(result.getResult().getUtf8());
        else ZELKLogger.LogError($"{DEBUG_TAG}Store unsent events: FAILED: {result?.getDescription() ?? "There is no event client"}");
    }

    public string LoadUnsentEventsFromCache() => cache.Text;
    /// <summary>
    /// The new text can be read back at once, though it is written to disk in the background. Equal
    /// text is not written again unless the last change failed.
    /// </summary>
    public void WriteUnsentEventsToCache(string unsentCachedEvents) => cache.Write(unsentCachedEvents);
    public void DeleteUnsentEventCache() => cache.Delete();
}
