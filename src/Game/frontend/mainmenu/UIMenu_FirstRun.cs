/// <summary>The first screen of a player who has never been in the sea: one shark, one button.</summary>
public partial class UIMenu_FirstRun : UIMenu
{
    private static readonly Vector3 cameraPlace = new(0, -6.77f, -5.66f);

    /// <summary>On the left, where the button stands later, the logo is in the way.</summary>
    private static readonly Vector2 rewardPlace = new(866, 330);

    [Stored] public Thing? m_optionsButtonGO, m_playButtonGO;

    protected override void Wake()
    {
        AwakeZELK();
        if (QZM.AutonymRewardBtn.createOn(Thing, this) is { } reward) reward.Get<Area>()!.Offset = rewardPlace;
        QZM.ButtonAgeHint.createOn(Thing, this);
    }

    private static void AwakeZELK()
    {
        if (SharksCarouselManager.Instance is not { } row) return;
        row.SetShark(SharkType.reef);
        if (row.m_sharksCam.Alive()) row.m_sharksCam.Teleport(cameraPlace);
    }

    protected override void FirstFrame() => ButtonSelectedByDefault = m_playButtonGO;

    protected override void Frame()
    {
        if (!PopupManager.Instance.IsPopupShowing() && IsBackPressed()) IAPCNManager.Instance.QuitGame();
    }

    public void OnButton_Play()
    {
        if (IsMenuTouchBlocked()) return;
        QZM.QZMKidsValidate.checkAutonym(static () =>
            Deza._Instance.StartRoutine(Deza._FlowManager.LaunchGamePlay_fromLoadingTips()));
    }

    public void OnButton_Options() { if (!IsMenuTouchBlocked()) PopupManager.Instance.OpenPopup(PopupManager.EPopupType.Options); }
    public void OnButton_CloudSave() { if (!IsMenuTouchBlocked()) Deza._PersistenceManager.ProccessCloudSaveButtonClicked(); }
}
