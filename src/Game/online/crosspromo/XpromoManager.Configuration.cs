/*
 * Reads the calendar's switch, settings and reward definitions from the remote configuration and
 * enables the calendar only if all three steps succeed. The order matters: ReadSettings sets the
 * group and the cycle length that ReadDefinitions and ListOwnDays then use. A failure is either
 * returned through Refuse or thrown as a parsing exception that Parses turns into a refusal, and
 * the remaining steps are skipped. Join ties the settings to the counters in the save, whether or
 * not the save has been loaded yet.
 */
using System.Globalization;
using System.Linq;
using ZELK;
using ZELK.Server;

/// <summary>The calendar's dates and days, from the configuration.</summary>
public sealed partial class XpromoManager
{
    private const string SettingsKey = "Xpromo.xPromoSettings", DefinitionsKey = "Xpromo.xPromoRewardsDefinitions";

    /// <summary>Whatever is wrong with it is logged and switches the calendar off.</summary>
    public void ApplyRemoteConfig(RemoteConfigManager provider) =>
        mEnabled = Parses("Xpromo.Enabled", () => provider.GetVariableBoolean("Xpromo.Enabled", mEnabled)) && ReadBlock(provider, SettingsKey, ReadSettings)
            && ReadBlock(provider, DefinitionsKey, ReadDefinitions);

    private static bool ReadBlock(RemoteConfigManager provider, string key, Func<ValueMap, bool> read) =>
        provider.GetVariableObject(key, null) is ValueMap block ? Parses(key, () => read(block)) : Refuse($"MISSING: '{key}' in RemoteConfig");

    /// <summary>
    /// Only these three exception types count as bad configuration; any other passes through to the
    /// caller.
    /// </summary>
    private static bool Parses(string key, Func<bool> read)
    {
        try { return read(); }
        catch (Exception e) when (e is FormatException or InvalidCastException or OverflowException)
        {
            return Refuse($"PARSING: '{key}' FAILED: {e.Message}");
        }
    }

    /// <summary>
    /// Returns false in all cases, so a caller can log and fail in one expression.
    /// </summary>
    private static bool Refuse(string why)
    {
        ZELKLogger.LogError(DEBUG_TAG + why);
        return false;
    }

    private bool ReadSettings(ValueMap block)
    {
        var settings = new NestedDictionary(block);
        var experiment = settings.GetString("experiment", "");
        // Checked before any field is assigned, so a block without an experiment leaves the
        // earlier settings in place.
        if (string.IsNullOrEmpty(experiment)) return Refuse($"'{SettingsKey}.experiment' cannot be empty");
        (mABgroup, mTotalCycleDays) = (settings.GetString("ABgroup", "A"), settings.GetInt("CycleSize", mTotalCycleDays));
        mMinRuns = settings.GetInt("minRuns", mMinRuns);
        // A missing date becomes an empty text, which fails to parse and so refuses the whole
        // block.
        DateTime Date(string name) => ParseTimeSecondsOrDate(Members.AsText(block.GetValueOrDefault(name)) ?? "");
        mStartDate = Date("startDate");
        mEndDate = Date("endDate");
        mRecruitingLimitDate = Date("recruitingLimitDate");
        // Comes last, so a date that cannot be read leaves the experiment and its counters
        // untouched.
        Join(experiment);
        return true;
    }

    private void Join(string experiment)
    {
        // A later configuration must not take back the days that were collected since the save was loaded.
        if (mPersistenceMap != null && mHasOwnCounters) mPersistenceMap = Save();
        (mExperiment, mHasOwnCounters) = (experiment, true);
        // Without a loaded save there are no counters to read yet, but the experiment is already
        // set.
        if (mPersistenceMap == null) return;
        mDailyCounter = Members.AsInt(mPersistenceMap.GetValueOrDefault(CounterKey)) ?? 0;
        mIncomingDayGiven = Members.AsInt(mPersistenceMap.GetValueOrDefault(IncomingDayKey)) ?? 0;
        // A save without a first day starts counting from now, while the other two counters start
        // at 0.
        mFirstDayStamp = Members.AsLong(mPersistenceMap.GetValueOrDefault(FirstDayKey)) ?? Util.GetUnixTimestamp(Clock.LocalNow);
    }

    /// <summary>
    /// A text that fits an int is taken as seconds since 1970, so "86400" is 2 January 1970.
    /// Anything else must match DATE_FORMAT exactly.
    /// </summary>
    private static DateTime ParseTimeSecondsOrDate(string text) => int.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out var seconds)
        ? TimestampToDate(seconds, false) : DateTime.ParseExact(text, DATE_FORMAT, CultureInfo.InvariantCulture);

    /// <summary>
    /// Milliseconds are cut to whole seconds: 1500 becomes 1. The clamp to the range of int keeps
    /// AddSeconds from leaving the range of DateTime, an exception that Parses would not catch.
    /// </summary>
    private static DateTime TimestampToDate(long stamp, bool isMilliseconds) =>
        DateTime.UnixEpoch.AddSeconds(Math.Clamp(isMilliseconds ? stamp / 1000 : stamp, int.MinValue, int.MaxValue));

    private bool ReadDefinitions(ValueMap block)
    {
        // Rewards are gathered in a local dictionary and replace the old ones only if every
        // enabled entry is valid. The loop goes on after a refusal, so one run logs all such
        // mistakes.
        var (rewards, isValid) = (new Dictionary<(string, string, int), Reward>(), true);
        foreach (var (sku, value) in block)
        {
            var definition = new NestedDictionary(value as ValueMap ?? throw new FormatException($"'{sku}' is no object"));
            // Disabled entries are skipped before the checks, so they may be incomplete or repeat
            // a day.
            if (!definition.GetBool("enabled", true)) continue;
            var reward = RewardOf(definition);
            if (reward.origin == "") isValid = Refuse($" Day '{reward.day}': missing 'origin' value");
            else if (reward.abGroup == "") isValid = Refuse($" Day '{reward.day}': missing 'abGroup' value");
            else if (!rewards.TryAdd((reward.origin, reward.abGroup, reward.day), reward))
            {
                isValid = Refuse($" Day '{reward.day}' DUPLICATED in conent! SKU: {sku}");
            }
        }
        if (!isValid) return false;
        mRewardsByGame = rewards;
        // If this game has no rewards for the group, the day list is left alone and no missing
        // days are logged.
        if (mRewardsByGame.Keys.Any(key => key.Origin == ThisGame && key.Group == mABgroup)) ListOwnDays();
        return true;
    }

    private static Reward RewardOf(NestedDictionary definition)
    {
        string Text(string name) => definition.GetString(name, "") ?? "";
        // Negative amounts become 0. The day is not clamped, but ListOwnDays looks only from day 1
        // upwards.
        int Count(string name) => Math.Max(0, definition.GetInt(name, 0));
        return new Reward
        {
            abGroup = Text("ABgroup"), day = definition.GetInt("day", 0), origin = Text("origin"), destination = Text("destination"),
            type = Text("type"), amount = Count("amount"), rewardSku = Text("rewardSku"), altCoins = Count("altSC"), altGems = Count("altPC"),
            icon = Text("icon"), tid = Text("tid"),
        };
    }

    private void ListOwnDays()
    {
        // A cycle of millions of days must not hang the game with complaints.
        const int mostMissing = 31;
        var (days, missing) = (new List<Reward>(), 0);
        for (var day = 1; day <= mTotalCycleDays && missing < mostMissing; day++)
        {
            if (mRewardsByGame.TryGetValue((ThisGame, mABgroup, day), out var reward)) { days.Add(reward); continue; }
            ZELKLogger.LogError($"{DEBUG_TAG}MISSING Day '{day}' in BFO content! abGroup: {mABgroup}");
            missing++;
        }
        // The list is replaced only if it has no gaps, so index 0 is day 1, index 1 is day 2 and
        // so on. In a cycle of 7 without day 4, the gap is logged and the earlier list stays.
        if (missing == 0) mRewardsByDay = days;
    }
}
