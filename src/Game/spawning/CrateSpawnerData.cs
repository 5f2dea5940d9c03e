/// <summary>What the crates of a place hold.</summary>
public partial class CrateSpawnerData : Component;
