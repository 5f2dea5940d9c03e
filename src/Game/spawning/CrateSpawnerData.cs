/// <summary>What the crates of a place hold.</summary>
public sealed class CrateSpawnerData : RewardSpawnerData;
