/// <summary>Portals that stay closed for some time. The locks outlive the runs, and the save carries them on.</summary>
public sealed partial class AreaTransitionManager
{
    private static Dictionary<string, TimeLock> m_timeLockedPortals = new();

    /// <summary>By the names of the portals.</summary>
    public static Dictionary<string, TimeLock> TimeLockedPortals => m_timeLockedPortals;

    public static void LoadUnlockTimeForPortals(string[] lockedPortalNames, DateTime[] portalUnlockTimes)
    {
        for (var i = 0; i < Math.Min(lockedPortalNames.Length, portalUnlockTimes.Length); i++)
        {
            if (lockedPortalNames[i] == "") continue;
            if (!m_timeLockedPortals.TryGetValue(lockedPortalNames[i], out var time)) m_timeLockedPortals[lockedPortalNames[i]] = time = new TimeLock();
            time.NextUnlockTime = portalUnlockTimes[i];
        }
    }
}
