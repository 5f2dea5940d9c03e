/// <summary>Closes a portal for some time after each visit, also while the game is closed.</summary>
public sealed class TimeLock(TimeSpan cooldownDuration)
{
    public TimeLock() : this(TimeSpan.Zero) { }

    private DateTime nextUnlockTime = Clock.LocalNow;

    /// <summary>Local time. Where the clock has been put back since the visit, a whole pause from now at most.</summary>
    public DateTime NextUnlockTime
    {
        get
        {
            var latest = Clock.LocalNow + CooldownDuration;
            return CooldownDuration > TimeSpan.Zero && nextUnlockTime > latest ? nextUnlockTime = latest : nextUnlockTime;
        }
        set => nextUnlockTime = value;
    }

    public TimeSpan CooldownDuration { get; set; } = cooldownDuration;

    public void Lock() => NextUnlockTime = Clock.LocalNow + CooldownDuration;
    public bool IsLocked() => IsLocked(Clock.LocalNow);
    public bool IsLocked(DateTime referenceDt) => referenceDt < NextUnlockTime;
    public TimeSpan GetTimeUntilUnlocked() => GetTimeUntilUnlocked(Clock.LocalNow);
    public TimeSpan GetTimeUntilUnlocked(DateTime referenceDt) => NextUnlockTime - referenceDt;
}
