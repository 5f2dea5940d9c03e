/// <summary>A place where creatures or things appear.</summary>
public partial class Spawner : Component
{
    public int numActive, numSleeping, numSpawned;
}
