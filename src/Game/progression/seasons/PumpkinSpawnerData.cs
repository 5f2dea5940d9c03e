/// <summary>Which pumpkin of the hunt a place holds, counted from 0, and what it pays.</summary>
public sealed class PumpkinSpawnerData : Component
{
    [Stored] public int m_coins = 50, m_pumkinNumber;
}
