/// <summary>Closes a portal for some time after each visit, also while the game is closed.</summary>
public sealed class TimeLock(TimeSpan cooldownDuration)
{
    public TimeLock() : this(TimeSpan.Zero) { }

    /// <summary>Local time.</summary>
    public DateTime NextUnlockTime { get; set; } = Clock.LocalNow;

    public TimeSpan CooldownDuration { get; set; } = cooldownDuration;

    public void Lock() => NextUnlockTime = Clock.LocalNow + CooldownDuration;
    public bool IsLocked() => IsLocked(Clock.LocalNow);
    public bool IsLocked(DateTime referenceDt) => referenceDt < NextUnlockTime;
    public TimeSpan GetTimeUntilUnlocked() => GetTimeUntilUnlocked(Clock.LocalNow);
    public TimeSpan GetTimeUntilUnlocked(DateTime referenceDt) => NextUnlockTime - referenceDt;
}
