/// <summary>Portals that stay closed for some time. The locks outlive the runs, and the save carries them on.</summary>
public sealed partial class AreaTransitionManager
{
    private static Dictionary<string, TimeLock> m_timeLockedPortals = new();

    /// <summary>By the names of the portals.</summary>
    public static Dictionary<string, TimeLock> TimeLockedPortals => m_timeLockedPortals;

    /// <summary>How long each portal stays closed after a visit.</summary>
    private static void LockPortals()
    {
        // Overriding gives the real cooldown to a lock that LoadUnlockTimeForPortals may have made
        // earlier with none, so the two can run in either order.
        var settings = RemoteConfigManager.Instance;
        GetTimeLockForPortal("PF_ArcticPortal",
            TimeSpan.FromSeconds(settings.GetVariableInt("AreaTransitionPortal.SecondsUntilReactivation", 43200)), true);
        GetTimeLockForPortal("PF_VolcanoIslandPortalEntry",
            TimeSpan.FromHours(settings.GetVariableDouble("Portals.VolcanoIsland.PortalTime", 2)), true);
        GetTimeLockForPortal("PF_TitanicPortalEntry",
            TimeSpan.FromHours(settings.GetVariableDouble("Portals.Titanic.PortalTime", 12)), true);
    }

    public static TimeLock GetTimeLockForPortal(string portalName, TimeSpan defaultCooldown, bool overrideExistingCooldown)
    {
        // A portal has one lock, made at the first request and shared afterwards. An existing lock
        // takes the new cooldown only if the caller insists.
        if (!m_timeLockedPortals.TryGetValue(portalName, out var time)) m_timeLockedPortals[portalName] = time = new TimeLock(defaultCooldown);
        else if (overrideExistingCooldown) time.CooldownDuration = defaultCooldown;
        return time;
    }

    public static void LoadUnlockTimeForPortals(string[] lockedPortalNames, DateTime[] portalUnlockTimes)
    {
        // The arrays are read in pairs up to the end of the shorter one: three names and two times
        // load at most two locks.
        for (var i = 0; i < Math.Min(lockedPortalNames.Length, portalUnlockTimes.Length); i++)
        {
            if (lockedPortalNames[i] == "") continue;
            // Zero only serves a portal that is not known yet, until LockPortals sets its
            // cooldown; a known one keeps what it has.
            GetTimeLockForPortal(lockedPortalNames[i], TimeSpan.Zero, false).NextUnlockTime = portalUnlockTimes[i];
        }
    }
}
