/// <summary>What the bottles of a place hold.</summary>
public sealed class BottleSpawnerData : RewardSpawnerData;
