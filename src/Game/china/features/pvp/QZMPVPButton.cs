namespace QZM;

/// <summary>The main menu's way to the duels: locked until the second shark, and with the player's head and its bonus on it.</summary>
public sealed class QZMPVPButton : Component
{
    private const float SecondsBetweenLooks = 60;

    /// <summary>The badge stands for a duel whose reward waits among the records.</summary>
    [Stored] public Thing locked = null!, m_objMainProperty = null!, hintObj = null!;
    [Stored] public UIColorFX colorFX = null!;
    [Stored] public Label tip = null!, m_labProperty = null!;
    [Stored] public Image m_imgSprite3D = null!, m_imgSprite3DFrame = null!;
    [Stored] public Area m_tranPropertyBG = null!;

    protected override void Wake() =>
        tip.Text = string.Format(Localization.Get(TextKey.pvpLockTip), QZMTool.sharkStats(PVPUIManager.minSharkType).LocalisedShortName);

    protected override void Frame()
    {
        var isOpen = PVPUIManager.isEnablePVPMode();
        locked.On = !isOpen;
        BFOAPI.setColorFXRamp(colorFX, isOpen);
        hintObj.On = isOpen && QZMPVPManager.Instance.IsRewardWaiting;
    }

    protected override void FirstFrame() => StartRoutine(FollowRecords());

    /// <summary>A rival may hand in his score while the menu stands open, or the computer sleep until a duel has lapsed.</summary>
    private static IEnumerator FollowRecords()
    {
        var duels = QZMPVPManager.Instance;
        // A duel may have ended since the last look, and the server take its time.
        duels.recordsTask.Expire();
        while (true)
        {
            while (!duels.HasUserID) yield return Wait.Seconds(1);
            // Before the server is asked: it ends what has waited too long for a score.
            yield return duels.StartRoutine(PVPUIManager.SendKeptScore());
            yield return duels.recordsTask.running();
            var asked = Clock.UtcNow;
            do yield return Wait.Seconds(1);
            while (Math.Abs((Clock.UtcNow - asked).TotalSeconds) < SecondsBetweenLooks || duels.KnowsAllResults);
        }
    }

    public void PutPropertyUIToManager()
    {
        m_objMainProperty.On = false;
        QZMSharkCameraManager.Instance.GetMenuPropertyUI(m_imgSprite3D, m_imgSprite3DFrame, m_objMainProperty, m_labProperty, m_tranPropertyBG);
    }
}
