/*
 * Turns the season's state into a flat map of values and back, and takes settings from a remote
 * configuration. Save and Load must agree on their keys: lists are written as a count plus entries
 * under prefixes such as "Mission[0]." and "Invader[0].", and enums by name. Load replaces the
 * missions and rivals in memory, then, once the rivals' definitions are loaded, drops what points
 * outside them. ApplyRemoteConfig touches other fields, and swaps the table of archetype rules as
 * a whole.
 */
using System.Globalization;

/// <summary>What the save holds of a season, and what may be set from afar.</summary>
public sealed partial class SharkInvadersManager
{
    private const string DirectorKey = "SharkInvaders.AIDirector";

    public ValueMap Save()
    {
        var data = new ValueMap
        {
            ["CurrentSeasonId"] = mCurrentSeasonId, ["NemesisSharkDef"] = mNemesisSharkDef, ["EnabledInSettings"] = mEnabledInSettings,
            ["Missions"] = mMissions.Length, ["Invaders"] = mKills.Count, ["WeekOfEnd"] = mWeekOfEnd,
        };
        for (var i = 0; i < mMissions.Length; i++)
        {
            var (key, mission) = ($"Mission[{i}].", mMissions[i]);
            (data[key + "Challenge"], data[key + "Step"], data[key + "TotalSteps"]) = (mission.mChallenge.ToString(), mission.mStep, mission.mTotalSteps);
            (data[key + "TotalKillStreaks"], data[key + "CoinsToRerward"]) = (mission.mTotalKillStreaks, mission.mCoinsToRerward);
        }
        for (var i = 0; i < mKills.Count; i++)
        {
            var (key, invader) = ($"Invader[{i}].", mKills[i]);
            (data[key + "SharkType"], data[key + "AI"]) = (invader.mSharkType.ToString(), invader.mAI.ToString());
            (data[key + "UserWins"], data[key + "UserLose"], data[key + "DefIndex"]) = (invader.mUserWins, invader.mUserLose, invader.mDefIndex);
        }
        return data;
    }

    public void Load(ValueMap? data)
    {
        if (data == null) return;
        // The session id of the analytics is set together with the season's id, so that both name
        // the same season after loading.
        ZELKAnalytics.mInvadersSessionId = mCurrentSeasonId = Number(data, "CurrentSeasonId", mCurrentSeasonId);
        // Falls back to the season id just read, so it has to follow that line: a save with
        // CurrentSeasonId 7 and no WeekOfEnd gives 7.
        mWeekOfEnd = Number(data, "WeekOfEnd", mCurrentSeasonId);
        mNemesisSharkDef = Number(data, "NemesisSharkDef", mNemesisSharkDef);
        if (data.GetValueOrDefault("EnabledInSettings") is bool isEnabled) mEnabledInSettings = isEnabled;
        // A negative count would make the array throw, so it is raised to 0. A save without a
        // count leaves no missions, not the ones held before.
        mMissions = new Mission[Math.Max(Number(data, "Missions", 0), 0)];
        for (var i = 0; i < mMissions.Length; i++) mMissions[i] = ReadMission(data, $"Mission[{i}].");
        mKills = [];
        for (var i = 0; i < Number(data, "Invaders", 0); i++) mKills.Add(ReadInvader(data, $"Invader[{i}]."));
        // A save from the cloud comes after the start, and no Init follows it.
        if (mSuperSharksDefs.Count == 0) return;
        mEnabledInSettings = false;
        // Needs the definitions, hence the return above: against an empty list each index is out
        // of range, and the whole record would be lost.
        ForgetUnknownRivals();
    }

    private static Mission ReadMission(ValueMap data, string key) => new()
    {
        mChallenge = Named(data.GetValueOrDefault(key + "Challenge"), EChallenge.Sharkeater), mStep = Number(data, key + "Step", 0),
        mTotalSteps = Number(data, key + "TotalSteps", 1), mTotalKillStreaks = Number(data, key + "TotalKillStreaks", 0),
        mCoinsToRerward = Number(data, key + "CoinsToRerward", 1),
    };

    private static Invader ReadInvader(ValueMap data, string key) => new()
    {
        mSharkType = Named(data.GetValueOrDefault(key + "SharkType"), SharkType.reef), mAI = Named(data.GetValueOrDefault(key + "AI"), AI.Runaway),
        mUserWins = Number(data, key + "UserWins", 0), mUserLose = Number(data, key + "UserLose", 0), mDefIndex = Number(data, key + "DefIndex", 0),
    };

    /// <summary>
    /// A missing or null value gives the fallback, and other numeric types are converted. A value
    /// that is there but is no number, such as a word, throws.
    /// </summary>
    private static int Number(ValueMap data, string key, int otherwise) =>
        data.GetValueOrDefault(key) is { } value ? Convert.ToInt32(value, CultureInfo.InvariantCulture) : otherwise;

    /// <summary>
    /// Asks for a defined name before parsing, because Enum.Parse alone would also accept digits
    /// such as "99" and return a value that no member has.
    /// </summary>
    private static T Named<T>(object? name, T otherwise) where T : struct, Enum =>
        name is string text && Enum.IsDefined(typeof(T), text) ? Enum.Parse<T>(text) : otherwise;

    /// <summary>The save knows rivals by their place in the list, and may come from a version with a longer one.</summary>
    private void ForgetUnknownRivals()
    {
        // The cast lets one comparison catch both ends: -1 becomes 4294967295 and fails like an
        // index past the end.
        mKills.RemoveAll(invader => (uint)invader.mDefIndex >= mSuperSharksDefs.Count);
        if ((uint)mNemesisSharkDef >= mSuperSharksDefs.Count) DrawNemesis();
    }

    // ---- remote configuration

    public void ApplyRemoteConfig(RemoteConfigManager provider)
    {
        mEnabled = provider.GetVariableBoolean("SharkInvaders.Enabled", mEnabled);
        mDisableNewSeasons = provider.GetVariableBoolean("SharkInvaders.DisableNewSeasons", mDisableNewSeasons);
        // Kept between 0 and the supported maximum, whatever number arrives from outside.
        mTotalSpawnPoints = Math.Clamp(provider.GetVariableInt("SharkInvaders.TotalSpawnPoints", mTotalSpawnPoints), 0, MAX_SPAWNS_POINTS_SUPPORTED);
        MIN_SHARK_PROGRESSION = provider.GetVariableInt("SharkInvaders.MinSharkProgression", MIN_SHARK_PROGRESSION);
        if (provider.GetVariableObject(DirectorKey, null) is not ValueMap director) return;
        // Gathered in a new table that replaces the old one at the end, so an archetype missing
        // from the configuration loses its rule. An archetype without a rule so far gets none.
        var rules = new Dictionary<AI, ArchetypeUpdateData>();
        foreach (var name in director.Keys)
        {
            var ai = Named(name, AI.None);
            if (m_archetypeUpdate.TryGetValue(ai, out var rule)) rules[ai] = ReadRule(provider, $"{DirectorKey}.{name}.", rule);
        }
        m_archetypeUpdate = rules;
    }

    /// <summary>
    /// Each part of the old rule serves as the default for its own key. A name that is not in the
    /// enum keeps the old ArchetypeToEvolveInto.
    /// </summary>
    private static ArchetypeUpdateData ReadRule(RemoteConfigManager provider, string key, ArchetypeUpdateData old) => new(
        provider.GetVariableInt(key + "ArchetypeToKill", old.ArchetypeToKill),
        provider.GetVariableInt(key + "ArchetypeToReplace", old.ArchetypeToReplace),
        Named(provider.GetVariableString(key + "ArchetypeToEvolveInto", ""), old.ArchetypeToEvolveInto),
        provider.GetVariableInt(key + "ChanceModifier", old.ChanceModifier));
}
