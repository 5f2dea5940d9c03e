namespace QZM;

/// <summary>Leads from the main menu to the clean-up and to the seasons of the invaders.</summary>
public sealed class QZMModeButton : Component
{
    public const SharkType minREZUnlockSharkType = SharkType.mako;

    /// <summary>Absent until the modes open, then 1 until the player has been there.</summary>
    private const string HintKey = "GjjModeHint";

    public static bool m_NeedNewModeHint;

    [Stored] public Thing locked = null!, hintObj = null!, newHintObj = null!;
    [Stored] public UIColorFX colorFX = null!;
    [Stored] public Button btnMode = null!;
    [Stored] public Label tip = null!;

    /// <summary>The player owns a basic shark that is large enough. The first yes raises the badge.</summary>
    public static bool IsModeEnabled()
    {
        if (!OwnsSharkFrom(minREZUnlockSharkType)) return false;
        if (Preferences.Has(HintKey)) return true;
        m_NeedNewModeHint = true;
        Preferences.Set(HintKey, 1);
        return true;
    }

    public static bool OwnsSharkFrom(SharkType least)
    {
        var sharks = SharkStats.basicTypes;
        for (var i = 0; i < sharks.Count; i++) if (sharks[i] >= least && !QZMTool.sharkStats(sharks[i]).progress.playLocked) return true;
        return false;
    }

    /// <summary>The player has been there: no more badge.</summary>
    public static void UpdateNotification()
    {
        m_NeedNewModeHint = false;
        Preferences.Set(HintKey, 0);
    }

    protected override void Wake()
    {
        tip.Text = string.Format(Localization.Get(TextKey.modeLockTip), QZMTool.sharkStats(minREZUnlockSharkType).LocalisedShortName);
        m_NeedNewModeHint = Preferences.Number(HintKey) > 0;
    }

    protected override void Frame()
    {
        locked.On = !IsModeEnabled();
        (newHintObj.On, hintObj.On) = (m_NeedNewModeHint, !locked.On && QZMModeSelectPage.IsAnythingWaiting);
        BFOAPI.setColorFXRamp(colorFX, !locked.On);
    }
}
