/*
 * Moves the player's counters between the static fields of ZELKAnalytics and the keys of a save.
 * Single values stand in the counters table, whose rows each hold a way to load and a way to
 * store. The totals by shark, by level and by day are arrays, so LoadAnalytics and StoreAnalytics
 * go through them in loops, and the keys and suffixes of the one must match those of the other.
 * Storing also changes state: CountOpenTime first adds the time since the last save to the running
 * total.
 */
using static ZELKAnalytics;

/// <summary>The counters of a player's whole history.</summary>
public sealed partial class PersistencePopulation
{
    /// <summary>
    /// Part of the stored keys: with another text here, the values in older saves would no longer
    /// be found.
    /// </summary>
    private const string Prefix = "ZELKAnalytics.";

    /// <summary>
    /// A row serves both directions, so a new counter needs only one entry. In the rows made with
    /// new the key is written twice and must be the same in both places. GameLoopCount is stored as
    /// 0 during the first run; a stored 5 is loaded into both m_GameLoopCount and m_GameLoopDone,
    /// so no run counts as still open after loading.
    /// </summary>
    private static readonly Value[] counters =
    [
        Text(Prefix + "UserGUID", static () => m_UserGUID, static v => m_UserGUID = v),
        Number(Prefix + "GameLoopCount", static () => IsInFirstRun ? 0 : m_GameLoopCount, static v => m_GameLoopCount = m_GameLoopDone = v),
        Number(Prefix + "GameDay", static () => m_GameDay, static v => m_GameDay = v),
        Number(Prefix + "DaysInARow", static () => m_DaysInARow, static v => m_DaysInARow = v),
        Number(Prefix + "TotalDollarsPurchased", static () => m_TotalDollarsPurchased, static v => m_TotalDollarsPurchased = v),
        Number(Prefix + "TotalPurchaseCount", static () => m_TotalPurchaseCount, static v => m_TotalPurchaseCount = v),
        Number(Prefix + "TotalPromoPurchaseCount", static () => m_TotalPromoPurchaseCount, static v => m_TotalPromoPurchaseCount = v),
        Number(Prefix + "TotalCoinsSpent", static () => m_TotalCoinsSpent, static v => m_TotalCoinsSpent = v),
        Number(Prefix + "TotalCoinsPurchased", static () => m_TotalCoinsPurchased, static v => m_TotalCoinsPurchased = v),
        Number(Prefix + "TotalGemsSpent", static () => m_TotalGemsSpent, static v => m_TotalGemsSpent = v),
        Number(Prefix + "TotalGemsPurchased", static () => m_TotalGemsPurchased, static v => m_TotalGemsPurchased = v),
        Number(Prefix + "TimeTotal", static () => m_TimeSpentInGame, static v => m_TimeSpentInGame = v),
        Number(Prefix + "ScoreTotal", static () => m_ScoreTotal, static v => m_ScoreTotal = v),
        Number(Prefix + "GemsCollectedTotal", static () => m_GemsCollectedTotal, static v => m_GemsCollectedTotal = v),
        Number(Prefix + "CoinsCollectedTotal", static () => m_CoinsCollectedTotal, static v => m_CoinsCollectedTotal = v),
        Number(Prefix + "SaveMeUseCount", static () => m_SaveMeUseCount, static v => m_SaveMeUseCount = v),
        Number(Prefix + "AreaPortalsEntered", static () => m_AreaPortalsEntered, static v => m_AreaPortalsEntered = v),
        Number(Prefix + "GamesSinceLastLevelUp", static () => m_GamesSinceLastLevelUp, static v => m_GamesSinceLastLevelUp = v),
        Number(Prefix + "SessionNum", static () => m_SessionNum, static v => m_SessionNum = v),
        new(static () => m_LastFunnelEventTime = GetInt32(Prefix + "LastFunnelEventTime", 0),
            static () => AddValue(Prefix + "LastFunnelEventTime", m_LastFunnelEventTime)),
        new(static () => m_TotalAppOpenTime = GetLong(Prefix + "TotalAppOpenTime", 0),
            static () => AddValue(Prefix + "TotalAppOpenTime", m_TotalAppOpenTime)),
    ];

    /// <summary>It counts when it is over: whoever leaves it finds the menu of newcomers again.</summary>
    private static bool IsInFirstRun => m_GameLoopCount == 1 && m_GameLoopDone == 0;

    private static void LoadAnalytics()
    {
        // Without this key, which has no prefix, the player counts as new.
        m_IsUserInFirstTimeFunnel = GetBoolean("IsFirstTime", true);
        Load(counters);
        // The length of m_TimeShark decides for all four arrays, so the others must be at least as
        // long. A shark that the save does not know gets 0, which also clears what was in memory
        // before.
        for (var shark = 0; shark < m_TimeShark.Length; shark++)
        {
            var key = KeyOf(shark);
            m_TimeShark[shark] = GetInt32(key + ".Time", 0);
            m_ScoreShark[shark] = GetInt32(key + ".Score", 0);
            m_CoinsCollectedShark[shark] = GetInt32(key + ".CoinsCollected", 0);
            m_GemsCollectedShark[shark] = GetInt32(key + ".GemsCollected", 0);
            for (var level = 0; level < m_TimeSharkLevel.GetLength(1); level++)
            {
                var part = KeyOf(shark, level);
                m_TimeSharkLevel[shark, level] = GetInt32(part + ".Time", 0);
                m_ScoreSharkLevel[shark, level] = GetInt32(part + ".Score", 0);
                m_CoinsCollectedSharkLevel[shark, level] = GetInt32(part + ".CoinsCollected", 0);
                m_GemsCollectedSharkLevel[shark, level] = GetInt32(part + ".GemsCollected", 0);
            }
        }
        for (var day = 0; day < m_sessionsPerDay.Length; day++) m_sessionsPerDay[day] = GetInt32($"{Prefix}SessionsOnDay{day}", 0);
        BuyNumber = GetInt32(Prefix + "BuyNumber", 0);
    }

    /// <summary>
    /// Shark 3 gives "ZELKAnalytics.Shark[3]", and its level 2 "ZELKAnalytics.Shark[3][2]"; the
    /// callers append ".Time" and the like.
    /// </summary>
    private static string KeyOf(int shark) => $"{Prefix}Shark[{shark}]";
    private static string KeyOf(int shark, int level) => $"{Prefix}Shark[{shark}][{level}]";

    private static void StoreAnalytics()
    {
        // Must come before Store(counters), which writes m_TotalAppOpenTime; otherwise the seconds
        // since the last save would be missing from this one.
        CountOpenTime();
        AddValue("IsFirstTime", m_IsUserInFirstTimeFunnel);
        Store(counters);
        for (var shark = 0; shark < m_TimeShark.Length; shark++)
        {
            StoreTotals(KeyOf(shark), m_TimeShark[shark], m_ScoreShark[shark], m_CoinsCollectedShark[shark], m_GemsCollectedShark[shark]);
            for (var level = 0; level < m_TimeSharkLevel.GetLength(1); level++)
            {
                StoreTotals(KeyOf(shark, level), m_TimeSharkLevel[shark, level], m_ScoreSharkLevel[shark, level],
                    m_CoinsCollectedSharkLevel[shark, level], m_GemsCollectedSharkLevel[shark, level]);
            }
        }
        for (var day = 0; day < m_sessionsPerDay.Length; day++) AddValue($"{Prefix}SessionsOnDay{day}", m_sessionsPerDay[day]);
        AddValue(Prefix + "BuyNumber", BuyNumber);
    }

    /// <summary>
    /// The four numbers are all int, so the compiler does not notice two that are swapped. The
    /// suffixes are those that LoadAnalytics reads.
    /// </summary>
    private static void StoreTotals(string key, int time, int score, int coins, int gems)
    {
        AddValue(key + ".Time", time);
        AddValue(key + ".Score", score);
        AddValue(key + ".CoinsCollected", coins);
        AddValue(key + ".GemsCollected", gems);
    }

    /// <summary>Whole seconds since the last save; the rest is dropped.</summary>
    private static void CountOpenTime()
    {
        var now = (float)Clock.SinceStart;
        // With the last save at 100.0 and now at 160.7, 60 is added and the mark moves to 160.7,
        // so the next save does not count those seconds again.
        m_TotalAppOpenTime += (int)(now - m_AppOpenTimeAtLastSave);
        m_AppOpenTimeAtLastSave = now;
    }
}
