/*
 * Controls the main menu's button to the sharks' home: its lock, its colours and its two hints.
 * IsModeEnabled searches the player's sharks and, on the first success, raises the hint for the
 * new mode, which UpdateNotification takes down after a visit. SetHint keeps the static flag and
 * the stored preference in step. Frame asks anew each time, so a new shark opens the button
 * without a reload.
 */
namespace QZM;

/// <summary>Leads to the home of the sharks, once the player owns one that is large enough.</summary>
public sealed class QZMHomeButton : Component
{
    /// <summary>Absent until the home opens, then 1 until the first visit, then 0.</summary>
    private const string Hint = "SharkHomeHint";
    private const int NeverOpen = -1;

    public static SharkType minRadioUnlockSharkType = SharkType.hammerhead;
    public static bool m_NeedNewModeHint;

    [Stored] public Sprite[] m_allHeadSprites = [], m_allHeadFrameSprites = [], m_allStarSprites = [], m_allHeadLevelSprites = [];
    [Stored] public Thing locked = null!, hintObj = null!, newHintObj = null!;
    [Stored] public UIColorFX colorFX = null!;
    [Stored] public Button btnMode = null!;
    [Stored] public Label tip = null!;

    public bool m_IsModeEnabled;

    /// <summary>What a locked button says.</summary>
    public static string LockTip =>
        SharkHomeViews.Text(TextKey.modeLockTip, QZMTool.sharkStats(minRadioUnlockSharkType).LocalisedShortName);

    public static bool IsModeEnabled()
    {
        for (var i = 0; i < SharkStats.basicTypes.Count; i++)
        {
            var shark = SharkStats.basicTypes[i];
            // Sharks are compared by their enum values, so the order of SharkType decides which
            // are large enough.
            if (shark < minRadioUnlockSharkType || QZMTool.sharkStats(shark).progress.playLocked) continue;
            // Only the missing value raises the hint. After a visit 0 is stored, which differs
            // from -1, so the hint does not return.
            if (Preferences.Number(Hint, NeverOpen) == NeverOpen) SetHint(true);
            return true;
        }
        return false;
    }

    /// <summary>The player has been there: no more hint.</summary>
    public static void UpdateNotification() => SetHint(false);

    private static void SetHint(bool isNeeded)
    {
        m_NeedNewModeHint = isNeeded;
        Preferences.Set(Hint, isNeeded ? 1 : 0);
    }

    protected override void Wake()
    {
        QZMSharkCameraManager.Instance.InitHeadSpritesDicEvent(m_allHeadSprites, m_allHeadFrameSprites, m_allStarSprites, m_allHeadLevelSprites);
        tip.Text = LockTip;
        // Both -1 and 0 mean no hint here; the first Frame may still raise it through
        // IsModeEnabled.
        m_NeedNewModeHint = Preferences.Number(Hint, NeverOpen) > 0;
    }

    protected override void Frame()
    {
        m_IsModeEnabled = IsModeEnabled();
        newHintObj.On = m_NeedNewModeHint;
        hintObj.On = QZMSharkHomeManager.SHARKHOME_RADIO_SHOWHINT || QZMSharkHomeManager.SHARKHOME_PUB_SHOWHINT;
        locked.On = !m_IsModeEnabled;
        BFOAPI.setColorFXRamp(colorFX, m_IsModeEnabled);
    }
}
