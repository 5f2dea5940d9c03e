namespace QZM;

/// <summary>Leads to the home of the sharks.</summary>
public partial class QZMHomeButton : Component
{
    public static SharkType minRadioUnlockSharkType = SharkType.hammerhead;

    /// <summary>The player owns a basic shark that is large enough. The hint for a newly opened way is not available yet.</summary>
    public static bool IsModeEnabled()
    {
        foreach (var shark in SharkStats.basicTypes)
        {
            if (shark >= minRadioUnlockSharkType && !QZMTool.sharkStats(shark).progress.playLocked) return true;
        }
        return false;
    }

    /// <summary>The player has been there: no more hint.</summary>
    public static void UpdateNotification() => Preferences.Set("SharkHomeHint", 0);
}
