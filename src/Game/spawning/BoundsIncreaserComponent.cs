/// <summary>For a creature whose model is larger than it seems: it must be further out of view before it is taken away.</summary>
public sealed class BoundsIncreaserComponent : Component
{
    [Stored] public int IncreaseBoundsXSize, IncreaseBoundsYSize;

    private SpawnedObject? m_SpawnedObject;

    protected override void FirstFrame()
    {
        m_SpawnedObject = Get<SpawnedObject>();
        if (m_SpawnedObject.Alive()) m_SpawnedObject.IncreaseCullingSize(IncreaseBoundsXSize, IncreaseBoundsYSize);
    }
}
