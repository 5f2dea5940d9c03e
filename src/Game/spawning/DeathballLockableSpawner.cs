/// <summary>Gives the death ball, the prize of the pumpkin hunt, as soon as that is won: even before the player's eyes.</summary>
public sealed class DeathballLockableSpawner : LockableSpawner
{
    public delegate bool UnlockRequirement();

    /// <summary>Set by the event for as long as it runs.</summary>
    public static UnlockRequirement? UnlockCheck;

    public override bool HasUnlockRequirements()
    {
        if (UnlockCheck == null || !UnlockCheck()) return false;
        WaitUntilOffScreen = false;
        return true;
    }
}
