namespace ZELK;

/// <summary>What a run earns: points, coins, growth, and the gold rush.</summary>
public partial class Player
{
    public void AwardPointsHealthBoostCoinsGemsGrowth(int points, float health, float boost, int coins, int gems, float growth) { }
    public void ResetPointsHealthBoostCoinsGemsGrowth() { }
    public void OnLevelUp(int level) { }
    public void LockGoldRushPoints() { }
    public void UnlockGoldRushPoints() { }
    private void UpdateInstantGrowthChange() { }
    private void UpdateGoldRush() { }
}
