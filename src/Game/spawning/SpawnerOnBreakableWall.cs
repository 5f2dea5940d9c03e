/// <summary>Ties a place to a wall that can be broken, and knows what hangs on that wall.</summary>
public partial class SpawnerOnBreakableWall : Component
{
    [Stored] public string m_breakableWallName = "";

    private readonly List<Thing> m_spwanedObjects = [];

    public void AddSpawnedObject(Thing obj) { if (!m_spwanedObjects.Contains(obj)) m_spwanedObjects.Add(obj); }

    public void RemoveSpawnedObject(Thing obj) => m_spwanedObjects.Remove(obj);

    public void OnBreakWall(string wallName) { }
    public void OnBrokenWallRespawn(string wallName) { }
}
