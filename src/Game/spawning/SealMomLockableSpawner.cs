/// <summary>Where the seal mother lives.</summary>
public sealed class SealMomLockableSpawner : LockableSpawner
{
    [Stored] public bool m_isUnlockedSealMom;

    /// <summary>
    /// CanSpawn asks this anew each time, so OnActivateSpawner takes effect at the next ask.
    /// </summary>
    public override bool HasUnlockRequirements() => m_isUnlockedSealMom;

    public void OnActivateSpawner(bool value) => m_isUnlockedSealMom = value;
}
