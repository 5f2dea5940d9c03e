namespace QZM;

/// <summary>Leads to the seasons of the invaders.</summary>
public partial class QZMModeButton : Component
{
    /// <summary>The player has been there: no more hint.</summary>
    public static void UpdateNotification() => Preferences.Set("GjjModeHint", 0);
}
