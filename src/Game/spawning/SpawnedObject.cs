/// <summary>Ties an object to the place it came from.</summary>
public partial class SpawnedObject : Component
{
    public Spawner? spawner;

    /// <summary>In view at the last look.</summary>
    public bool isOnScreen = true;

    /// <summary>Its body sleeps while it is out of view.</summary>
    public bool physicsCull;
}
