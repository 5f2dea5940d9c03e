namespace QZM;

/// <summary>Leads to the home of the sharks.</summary>
public partial class QZMHomeButton : Component
{
    /// <summary>The player has been there: no more hint.</summary>
    public static void UpdateNotification() => Preferences.Set("SharkHomeHint", 0);
}
