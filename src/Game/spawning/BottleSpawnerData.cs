/// <summary>What the bottles of a place hold.</summary>
public partial class BottleSpawnerData : Component
{
    [Stored] public int m_points, m_coins = 50, m_gems, m_health;
    [Stored] public float m_coinsFactor = 0.33f, m_gemsFactor = 0.66f;

    /// <summary>One of the three, by chance.</summary>
    public void GetReward(ref int coins, ref int gems, ref int health)
    {
        var luck = Util.Rand01();
        (coins, gems, health) = luck < m_coinsFactor ? (m_coins, 0, 0) : luck < m_gemsFactor ? (0, m_gems, 0) : (0, 0, m_health);
    }
}
