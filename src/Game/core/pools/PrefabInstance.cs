/// <summary>Names the template that an object was made from.</summary>
public sealed class PrefabInstance : Component
{
    [Stored] private Thing? m_prefab;

    public Thing? prefab => m_prefab;

    public void Init(Thing initPrefab) => m_prefab = initPrefab;
}
