/// <summary>A place that gives nothing until something has happened.</summary>
public abstract class LockableSpawner : Spawner
{
    private bool m_isUnlocked;

    /// <summary>As it was when the manager last asked.</summary>
    public bool IsUnlocked => m_isUnlocked;

    public override bool CanSpawn()
    {
        m_isUnlocked = HasUnlockRequirements();
        return base.CanSpawn() && m_isUnlocked;
    }

    public abstract bool HasUnlockRequirements();
}
