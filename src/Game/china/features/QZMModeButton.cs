namespace QZM;

/// <summary>Leads to the seasons of the invaders.</summary>
public partial class QZMModeButton : Component
{
    public static SharkType minREZUnlockSharkType = SharkType.mako;

    /// <summary>The player owns a basic shark that is large enough. The hint for a newly opened way is not available yet.</summary>
    public static bool IsModeEnabled()
    {
        foreach (var shark in SharkStats.basicTypes)
        {
            if (shark >= minREZUnlockSharkType && !QZMTool.sharkStats(shark).progress.playLocked) return true;
        }
        return false;
    }

    /// <summary>The player has been there: no more hint.</summary>
    public static void UpdateNotification() => Preferences.Set("GjjModeHint", 0);
}
