/// <summary>What the puddings of a place hold.</summary>
public sealed class ChristmasPuddingSpawnerData : RewardSpawnerData;
