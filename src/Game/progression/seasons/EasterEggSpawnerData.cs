/// <summary>What the eggs of a place pay.</summary>
public sealed class EasterEggSpawnerData : Component
{
    [Stored] public int m_coins = 50;
}
