/// <summary>Ties an object to the place it came from.</summary>
public partial class SpawnedObject : Component
{
    public Spawner? spawner;
}
