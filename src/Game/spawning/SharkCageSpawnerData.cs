/// <summary>On the place of a cage boat: how deep its cage hangs, and how the cage was when it left the view.</summary>
public sealed class SharkCageSpawnerData : Component
{
    [Stored] public float m_overrideCageDepth;

    public float hitPoints { get; set; }
    public SharkCage.SpawnType spawnType { get; set; }

    public static void CheckOverrideCageDepth(Thing obj, ref float depth)
    {
        if (obj.Get<SpawnedObject>()?.spawner?.Get<SharkCageSpawnerData>() is { m_overrideCageDepth: > 0 } data)
        {
            depth = data.m_overrideCageDepth;
        }
    }
}
