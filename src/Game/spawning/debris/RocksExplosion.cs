/// <summary>Rocks that break off a wall. Not available yet.</summary>
public sealed class RocksExplosion : Component
{
    [Stored] public string m_meshName = "block";

    public void Play() { }
}
