/*
 * Turns a payload map into a LiveEvent, or into null when it cannot be used. Parse checks the id,
 * then Read fills the fields in stages: the player's saved state, the dates, the configuration
 * held as JSON text in 'rawData', and last the requirements, scoring and prizes. Need, Named and
 * the other helpers throw FormatException on bad values, and Parse turns that into a log line and
 * null. The experiment must be applied before the configuration is read, and the version check
 * must come before the values that an older game may not know.
 */
using System.Linq;

namespace ZELK.LiveEvents;

/// <summary>Reads an event as the server, the save and the game's own files write it.</summary>
public sealed partial class LiveEvent
{
    public const string IdKey = "eventID";

    /// <summary>
    /// These four keys hold the player's state inside the payload map itself. Save writes them and
    /// Read takes them back, so a renamed key loses that part of existing saves.
    /// </summary>
    private const string ScoreKey = "ScoreToPost", DirtyKey = "DirtyScore", ClaimedKey = "ClaimedReward", ViewedKey = "ViewedPrizes";
    private const string Experiment = "AB-Test";

    /// <summary>Null for an event that is switched off or cannot be read; the log says why.</summary>
    public static LiveEvent? Parse(ValueMap? data)
    {
        if (data is not { Count: > 0 })
        {
            ZELKLogger.LogError(Tag + "Parse :: No data");
            return null;
        }
        if (ReadId(data) is not { } id) return null;
        // The map is kept, not copied, so a later Save writes the player's state into the caller's
        // own data.
        var liveEvent = new LiveEvent { m_eventId = id, m_jsonData = data };
        // Only these four kinds of exception count as a bad payload; any other goes on to the
        // caller.
        try { return liveEvent.Read(data) ? liveEvent : null; }
        catch (Exception e) when (e is FormatException or InvalidCastException or OverflowException or ArgumentException)
        {
            ZELKLogger.LogError($"{Tag}-> '{id}': {e.Message}");
            return null;
        }
    }

    public static string? ReadId(ValueMap data)
    {
        if (data.TryGetValue(IdKey, out string? id)) return id;
        ZELKLogger.LogError(Tag + "Failed to parse 'eventID'");
        return null;
    }

    /// <summary>Carries the player's score and flags over to a newer payload of the same event.</summary>
    public static void CopySavedState(ValueMap from, ValueMap to)
    {
        // A key that the older map lacks leaves the newer map's value as it is.
        foreach (var key in (string[])[ScoreKey, DirtyKey, ClaimedKey, ViewedKey]) if (from.TryGetValue(key, out var value)) to[key] = value;
    }

    /// <summary>
    /// Returns false for a switched-off event and throws for a bad one. Saved state is optional: a
    /// missing score reads as 0 and a missing flag as false.
    /// </summary>
    private bool Read(ValueMap data)
    {
        (m_scoreToPost, m_dirtyScore) = (GameDataUtils.GetValue(data, ScoreKey, 0), GameDataUtils.GetValue(data, DirtyKey, false));
        m_claimedReward = GameDataUtils.GetValue(data, ClaimedKey, false);
        m_viewedPrizes = GameDataUtils.GetValue(data, ViewedKey, false);
        IsQuiet = GameDataUtils.GetValue(data, "quiet", false);
        ReadDates(data);
        m_isDBUpdate = Need<bool>(data, "isDBUpdate", "Could not parse 'isDBUpdate'");
        var config = ReadConfiguration(data);
        // Asked after the experiment has been applied, so a test group can switch the event on or
        // off for its players.
        if (GameDataUtils.GetValue(config, "Disabled", false)) return false;
        m_minDeviceType = Named<PlatformUtils.DeviceType>("minDeviceType", Need<string>(config, "minDeviceType"));
        m_minimumBundleVersion = Need<string>(config, "minBundleVersion");
        m_disableClientUpdateButton = Need<bool>(config, "disableClientUpdateButton", "Could not parse 'disableClientUpdateButton'.");
        m_hiddenForX = IsHidden(config);
        // What a newer game's event holds may mean nothing to this one; it is kept, to offer the update.
        if (!MeetsMinimumBundleVersionRequirement) return true;
        m_remoteConfig = new NestedDictionary(Need<ValueMap>(config, "remoteConfig", "Could not parse 'remoteConfig'"));
        // An event that only carries settings stops here as valid, with its remoteConfig kept but
        // FullyParsed still false.
        if (m_isDBUpdate) return true;
        m_nameKey = Need<string>(config, "nameKey");
        ReadRequirements(config);
        ReadScoring(config);
        // Tiers of 50, 1 and 10 end up as 1, 10, 50, so a search from the front finds the
        // narrowest band that gives an item.
        m_prizeTiers = [.. Need<List<object?>>(data, "prizeTiers").Select(ReadPrize).OrderBy(static tier => tier.Percentile)];
        return FullyParsed = true;
    }

    private void ReadDates(ValueMap data)
    {
        m_startDate = ZELKUtilities.UnixTimeStampToDateTime(Need<long>(data, "start"));
        m_endDate = ZELKUtilities.UnixTimeStampToDateTime(Need<long>(data, "end"));
        // An end too far ahead does not fail the parse; it is moved to yesterday, so the event
        // reads as over. With a limit of 30 days, an end 40 days away is moved.
        if ((m_endDate - Clock.LocalNow).TotalDays > GameProgress.BizLogic.m_maxDaysAllowedForLiveEvent) m_endDate = Clock.LocalNow.AddDays(-1);
    }

    private ValueMap ReadConfiguration(ValueMap data)
    {
        var config = AsObject(Need<string>(data, "rawData", "Failed to parse 'rawData' as string"))
            ?? throw new FormatException("Failed to parse 'rawData' JSON!");
        // Only config is returned, so the group's values count because they are written through
        // the wrapper into that same map.
        ApplyExperiment(new NestedDictionary(config), Tag, m_eventId);
        return config;
    }

    /// <summary>When the block holds an experiment, the player's group writes its values over the block's.</summary>
    public static void ApplyExperiment(NestedDictionary block, string debugTag, string eventId)
    {
        if (block.ContainsKey(Experiment) && new ABTestEntry(block, null, Experiment, eventId) is { Enabled: true } test)
            ABTestEntry.OverrideValues(test.GetGroupParams(), block, "", debugTag);
    }

    /// <summary>
    /// One reason is enough, and the checks stop at the first that holds, so a malformed key
    /// further down throws only if nothing before it has hidden the event.
    /// </summary>
    private static bool IsHidden(ValueMap config) =>
        TextUnder(config, "hiddenFor", "HiddenFor") is { } audiences && GameProgress.MustBeHiddenFor(audiences)
        || Flag(config, "hiddenForMainPlatform")
        || Flag(config, "hiddenForChildren") && AgeGateManager.Instance.IsUserAChild()
        || IsHiddenByCountry(config, "countriesAllowed", "CountriesAllowed", hidesListed: false)
        || IsHiddenByCountry(config, "countriesExcluded", "CountriesExcluded", hidesListed: true);

    /// <summary>
    /// An absent list hides nobody, but an empty one is an error. When the player's country is
    /// unknown, either list hides the event. With "DE,FR" and the country "DE", the allowed list
    /// compares true with false and shows the event; the excluded list compares true with true and
    /// hides it.
    /// </summary>
    private static bool IsHiddenByCountry(ValueMap config, string key, string otherKey, bool hidesListed)
    {
        if (TextUnder(config, key, otherKey) is not { } countries) return false;
        if (countries == "") throw new FormatException($"'{key}' could NOT be empty!");
        var country = CountryLocator.Instance.GetCountry();
        return string.IsNullOrEmpty(country) || countries.Contains(country, StringComparison.Ordinal) == hidesListed;
    }

    private void ReadRequirements(ValueMap config)
    {
        // The key must be there even when nothing is required; empty text then leaves the default.
        if (Need<string>(config, "requiredShark") is { Length: > 0 } shark) m_requiredShark = Named<SharkType>("requiredShark", shark);
        m_requiredAccessory = Need<string>(config, "requiredAccessory");
        // Empty text and AnyBaby name no single shop item, so only other names are looked up.
        if (m_requiredAccessory is not ("" or AnyBaby) && Deza._Instance._ShopManager.GetItemFromName(m_requiredAccessory) == null)
            throw new FormatException("Failed to validate 'requiredAccessory': " + m_requiredAccessory);
        if (Need<string>(config, "requiredArea") is { Length: > 0 } area) m_requiredArea = Named<AreaTransitionManager.Area>("requiredArea", area);
        if (HasSharkRequirement && HasAccessoryRequirement)
            throw new FormatException("Not allowed to have a requiredSharkType and a requiredAccessory at the same time!");
    }

    private void ReadScoring(ValueMap config)
    {
        m_eventType = Named<Type>("type", Need<string>(config, "type"));
        if (IsGenericEvent) m_genericEventKey = Need<string>(config, "genericEventKey");
        if (!IsEnemyTypeEvent) return;
        var target = Need<string>(config, "targetEnemy");
        // A name is tried as an enemy type first and as a species second, so a word known to both
        // counts as a type, and one known to neither throws.
        if (!IsName(target, out m_targetEnemyType)) m_targetEnemySpecies = Named<TypeAttributes.Species>("targetEnemy", target);
    }

    private static PrizeTier ReadPrize(object? text) =>
        PrizeTier.Parse(AsObject(text as string) ?? throw new FormatException("Could not parse prize tier JSON: " + text))
        ?? throw new FormatException("Could not parse a prize.");

    private static T Need<T>(ValueMap data, string key, string? reason = null) =>
        data.TryGetValue(key, out T? value) ? value! : throw new FormatException(reason ?? $"Failed to parse '{key}'");

    /// <summary>
    /// An absent flag is false, but one that is present with another type throws.
    /// </summary>
    private static bool Flag(ValueMap config, string key) => config.ContainsKey(key) && Need<bool>(config, key, $"Could not parse '{key}'");

    /// <summary>
    /// The second spelling is tried only if the first is absent. Null means that neither is there;
    /// a value that is no string throws.
    /// </summary>
    private static string? TextUnder(ValueMap config, string key, string otherKey) =>
        !config.TryGetValue(key, out var value) && !config.TryGetValue(otherKey, out value) ? null
        : value as string ?? throw new FormatException($"Could not parse '{key}'");

    private static T Named<T>(string key, string text) where T : struct, Enum => IsName(text, out T value) ? value
        : throw new FormatException($"Failed to parse '{key}': {text}, with exception: it is no {typeof(T).Name}");

    private static bool IsName<T>(string text, out T value) where T : struct, Enum
    {
        // Enum.TryParse also accepts lists and numbers. The comma test refuses lists, and
        // IsDefined refuses numbers without a member, though a member's own number passes. Case
        // must match.
        if (!text.Contains(',') && Enum.TryParse(text, out value) && Enum.IsDefined(value)) return true;
        value = default;
        return false;
    }

    /// <summary>Null unless the text is a JSON object.</summary>
    internal static ValueMap? AsObject(string? text) => Json.ObjectIn(text);
}
