/// <summary>The place of a shell that opens a mission.</summary>
public partial class MissionShellSpawner : Spawner;
