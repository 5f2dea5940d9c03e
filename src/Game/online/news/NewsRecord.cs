/*
 * Holds the conditions under which a piece of news may be shown, and checks them against the
 * player. ReadDates, ReadDisplay and ReadProgressNeeded fill the fields from the feed;
 * HasViewsLeft, HasRested and FitsProgress then answer from them. The view count and the time of
 * the last showing live in the preferences under Key: LoadViews fetches them, CountView changes
 * them in memory only, and StoreViews writes them back. Storing without having loaded first would
 * overwrite the saved count.
 */
using System.Globalization;
using static ZELKAnalytics;

/// <summary>What promotions and interstitials have in common: when, where, how often and to whom they are shown.</summary>
public abstract class NewsRecord
{
    /// <summary>
    /// Appended to Key to form the names in the preferences; other values here would orphan the
    /// counts already saved.
    /// </summary>
    private const string ViewsKey = "NumViews", ShownKey = "TimeSinceShown";

    /// <summary>Seconds since 1970.</summary>
    public int startTimeStamp, endTimeStamp, timeLastShown;
    public DateTime endDateTime = Clock.LocalNow;
    public string zone = "";
    public int priority, numberOfViews;

    /// <summary>No limit below 1.</summary>
    public int maxViews;

    /// <summary>Seconds between two showings.</summary>
    public int frequency;

    /// <summary>The least that the player must have reached, also <c>maxSharkTier</c>.</summary>
    public int appTime, totalSpend, maxSharkTier, minSessionNumber, daysSinceInstall, minGameLoops;
    /// <summary>
    /// An owned shark must be locked neither for buying nor for playing, while one not owned must
    /// be locked for playing. A shark that is locked for buying only therefore meets neither list.
    /// </summary>
    public List<string> sharksOwned = [], sharksNotOwned = [];
    public bool specialSharksAvailableRequired;

    internal abstract string Key { get; }
    internal bool HasViewsLeft => maxViews < 1 || numberOfViews < maxViews;
    /// <summary>
    /// Zero means never shown, which counts as rested. With a frequency of 3600, a record shown
    /// 1000 seconds ago has to wait another 2600.
    /// </summary>
    internal bool HasRested => timeLastShown == 0 || Util.GetUnixTimestamp() - timeLastShown >= frequency;

    private protected static SharkStats Sharks => Deza._Instance._SharkStats;

    // ---- from the feed

    internal bool ReadDates(string? start, string? end)
    {
        // Both dates are parsed before anything is written, so a bad one leaves the record as it
        // was.
        if (DateOf(start) is not { } from || DateOf(end) is not { } until) return false;
        startTimeStamp = StampOf(from);
        endTimeStamp = StampOf(until);
        endDateTime = until;
        return true;
    }

    private static DateTime? DateOf(string? text)
    {
        if (!DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out var date)) return null;
        // A text without an offset is not marked as UTC and is taken as local time as it stands.
        if (date.Kind != DateTimeKind.Utc) return date;
        // Moves UTC to local wall time: 12:00Z becomes 14:00 where the clock is two hours ahead.
        // The two clocks are read one after the other, so the difference is rounded to whole
        // minutes to remove the tiny gap. The stamps made from it count local time as well.
        return DateTime.SpecifyKind(date, DateTimeKind.Unspecified).AddMinutes(Math.Round((Clock.LocalNow - Clock.UtcNow).TotalMinutes));
    }

    /// <summary>An end in the far future must not wrap round into the past.</summary>
    private static int StampOf(DateTime date) => (int)Math.Clamp((date - DateTime.UnixEpoch).TotalSeconds, 0, int.MaxValue);

    internal void ReadDisplay(NewsEntry display)
    {
        zone = display.Text("Zone");
        maxViews = display.Int("MaxViews", 0);
        frequency = display.MinutesAsSeconds("Frequency");
    }

    private protected void ReadProgressNeeded(NewsEntry who)
    {
        appTime = who.MinutesAsSeconds("AppTime");
        totalSpend = who.Int("TotalSpend", 0);
        maxSharkTier = who.Int("MaxSharkTier", 0);
        (sharksOwned, sharksNotOwned) = (who.Texts("SharksOwned"), who.Texts("SharksNotOwned"));
        (minSessionNumber, daysSinceInstall) = (who.Int("MinSessionNumber", 0), who.Int("DaysSinceInstall", 0));
        (minGameLoops, specialSharksAvailableRequired) = (who.Int("MinGameLoops", 0), who.Flag("SpecialSharksAvailable"));
    }

    // ---- the player

    /// <summary>Throws for a name that is no shark's.</summary>
    private protected bool FitsProgress(bool ignoreCase) =>
        m_TimeSpentInGame >= appTime && m_TotalDollarsPurchased >= totalSpend && GetMaxSharkProgression() >= maxSharkTier
        && sharksOwned.TrueForAll(name => ProgressOf(name, ignoreCase) is { buyLocked: false, playLocked: false })
        && sharksNotOwned.TrueForAll(name => ProgressOf(name, ignoreCase).playLocked)
        && m_SessionNum >= minSessionNumber && m_GameLoopCount >= minGameLoops
        && (daysSinceInstall < 1 || GetDaysSince(GameProgress.BizLogic.m_firstGame) >= daysSinceInstall)
        && (!specialSharksAvailableRequired || AreSpecialSharksAvailable());

    /// <summary>
    /// Any one of the three is enough: enough game loops, the laboratory, or an unlocked novelty
    /// shark.
    /// </summary>
    private static bool AreSpecialSharksAvailable() => m_GameLoopCount >= GameProgress.BizLogic.m_playedSessionsNeededToUnlockSecretArea
        || GameProgress.IsLaboratoyAvailable() || Sharks.HasUnlockedAnyNoveltyShark();

    private protected static SharkStats.SharkProgress ProgressOf(string name, bool ignoreCase = false)
    {
        var comparison = ignoreCase ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal;
        // Finds the known spelling first and parses that, so a name in another letter case still
        // works when ignoreCase is set.
        var shark = SharkStats.ParseSharkType(Sharks.GetSharkNames().Find(known => known.Equals(name, comparison)));
        return Sharks.GetStats(shark)?.progress ?? throw new FormatException($"'{name}' is no shark");
    }

    // ---- views, which outlast the game in the preferences

    internal void LoadViews() => (numberOfViews, timeLastShown) = (Preferences.Number(Key + ViewsKey), Preferences.Number(Key + ShownKey));

    internal void CountView() => (numberOfViews, timeLastShown) = (numberOfViews + 1, Util.GetUnixTimestamp());

    internal void StoreViews()
    {
        Preferences.Set(Key + ViewsKey, numberOfViews);
        Preferences.Set(Key + ShownKey, timeLastShown);
    }

    /// <summary>
    /// Needs only the key, so views can be cleared without a record at hand.
    /// </summary>
    internal static void ForgetViews(string key)
    {
        Preferences.Remove(key + ViewsKey);
        Preferences.Remove(key + ShownKey);
    }
}
