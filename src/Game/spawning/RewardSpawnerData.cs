/// <summary>What the things of a place hold: each has coins, or gems, or health.</summary>
public abstract class RewardSpawnerData : Component
{
    [Stored] public int m_points, m_coins = 50, m_gems, m_health;

    /// <summary>A draw below the first gives coins, one below the second gems, any other health.</summary>
    [Stored] public float m_coinsFactor = 0.33f, m_gemsFactor = 0.66f;

    public void GetReward(ref int coins, ref int gems, ref int health) => (coins, gems, health) = RewardFor(Util.Rand01());

    public (int Coins, int Gems, int Health) RewardFor(float draw) =>
        draw < m_coinsFactor ? (m_coins, 0, 0) : draw < m_gemsFactor ? (0, m_gems, 0) : (0, 0, m_health);
}
