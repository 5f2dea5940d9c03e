/// <summary>The player's records and totals over all runs.</summary>
public sealed class GameStats
{
    public const int eMaxStats = 20;

    private readonly int[] m_GameStats = new int[eMaxStats];

    public enum StatsType
    {
        highestScore, bestSurvivalTime, longestSwim, mostCoins, mostEats, highestJump, mostItems,
        totalEats, totalTime, totalSwam, totalCoins, totalGems,
        deathByHunger, deathByFish, deathByMine, deathByToxic, deathByJelly, deathByBeached, deathByDiver, deathByTorpedo,
    }

    public int GetStat(StatsType type) => m_GameStats[(int)type];
    public void SetStat(StatsType type, int value) => m_GameStats[(int)type] = value;

    /// <summary>Totals stop at the largest number instead of turning negative.</summary>
    public void AddToStat(StatsType type, int increment) =>
        m_GameStats[(int)type] = (int)Math.Clamp((long)m_GameStats[(int)type] + increment, int.MinValue, int.MaxValue);
}
