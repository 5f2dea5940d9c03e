/// <summary>Gives a group of deleters their common life when the object wakes.</summary>
public sealed class InitAutoDeleter : Component
{
    [Stored] public AutoDeleter[]? m_autoDeleters;
    [Stored] public float m_lifeTime = 2;
    [Stored] public float m_fadeTime = 1;

    /// <summary>For builders: takes every deleter on this object and below it.</summary>
    public void CollectDeleters() => m_autoDeleters = Thing.GetAllBelow<AutoDeleter>(withInactive: true).ToArray();

    protected override void Wake()
    {
        if (m_autoDeleters is { Length: > 0 })
        {
            var data = new AutoDeleter.SharedData(m_lifeTime, m_fadeTime);
            foreach (var deleter in m_autoDeleters) deleter.Initialize(data);
        }
        m_autoDeleters = null;
    }
}
