/// <summary>What the baubles of a place hold.</summary>
public sealed class ChristmasBaubleSpawnerData : RewardSpawnerData;
