/// <summary>Counters that the save keeps and rules of the game ask for.</summary>
public static partial class ZELKAnalytics
{
    private const int SharkCount = SharkStats.numPlayerSharkTypes, Levels = 21, DaysOfWeek = 7, CoinsOfGem = 100;

    public static string m_UserGUID = "";

    /// <summary>The player has not begun a second run yet.</summary>
    public static bool m_IsUserInFirstTimeFunnel = true;

    /// <summary>Seconds for which the game was open when the player last took a first step, and until the last save.</summary>
    public static long m_LastFunnelEventTime, m_TotalAppOpenTime;

    /// <summary>Seconds since the game was opened, at the last save.</summary>
    public static float m_AppOpenTimeAtLastSave;

    public static int m_SessionNum, m_GameDay, m_DaysInARow;

    /// <summary>Runs begun, and runs finished.</summary>
    public static int m_GameLoopCount, m_GameLoopDone;

    public static int m_TimeSpentInGame, m_ScoreTotal, m_GemsCollectedTotal, m_CoinsCollectedTotal;
    public static int m_SaveMeUseCount, m_AreaPortalsEntered, m_GamesSinceLastLevelUp;
    public static int m_TotalDollarsPurchased, m_TotalPurchaseCount, m_TotalPromoPurchaseCount;
    public static int m_TotalCoinsSpent, m_TotalCoinsPurchased, m_TotalGemsSpent, m_TotalGemsPurchased;

    /// <summary>Runs on each day of the last week.</summary>
    public static int[] m_sessionsPerDay = new int[DaysOfWeek];

    // By the number of the shark, and by its size level.
    public static int[] m_TimeShark = new int[SharkCount], m_ScoreShark = new int[SharkCount];
    public static int[] m_CoinsCollectedShark = new int[SharkCount], m_GemsCollectedShark = new int[SharkCount];
    public static int[,] m_TimeSharkLevel = new int[SharkCount, Levels], m_ScoreSharkLevel = new int[SharkCount, Levels];
    public static int[,] m_CoinsCollectedSharkLevel = new int[SharkCount, Levels];
    public static int[,] m_GemsCollectedSharkLevel = new int[SharkCount, Levels];

    /// <summary>Things bought with coins and gems.</summary>
    public static int BuyNumber { get; set; }

    public static bool HasEverSpentMoney => m_TotalDollarsPurchased != 0;
    public static bool hasEverSpentMoney => HasEverSpentMoney;

    public static bool HasPaidUserStatus() =>
        m_TotalDollarsPurchased > 0 || m_TotalGemsPurchased > 0 || m_TotalCoinsPurchased > 0;

    /// <summary>The kind of customer, by the dollars spent so far.</summary>
    public static string GetSpenderType() => m_TotalDollarsPurchased switch
    {
        <= 0 => "Krill",
        < 5 => "Minnow",
        < 20 => "Dolphin",
        _ => "Whale",
    };

    /// <summary>Seconds for which the game has ever been open. The save counts by the same clock.</summary>
    public static long GetAppOpenTime() => m_TotalAppOpenTime + (int)((float)Clock.SinceStart - m_AppOpenTimeAtLastSave);

    /// <summary>Seconds of all runs.</summary>
    public static int GetRealGamePlayTime() => m_TimeSpentInGame;

    /// <summary>All progress as one number: the save carries it, to compare two of them.</summary>
    public static uint CalculateGameProgress() => unchecked((uint)(m_TotalCoinsPurchased + m_CoinsCollectedTotal
        + CoinsOfGem * (m_TotalGemsPurchased + m_GemsCollectedTotal) + (HasEverSpentMoney ? 1 : 0)));
}
