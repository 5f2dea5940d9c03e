namespace QZM;

/// <summary>Leads from the main menu to the tasks of the day, from the first run on.</summary>
public sealed class DailySharkMissionButton : ButtonOnMenu
{
    /// <summary>Its faces with and without the server's clock, and the badge of a reward that waits.</summary>
    [Stored] public Thing enableGO = null!, netGO = null!, tipGO = null!;

    public static DailySharkMissionButton createOn(Thing parent, UIMenu uIMenu)
    {
        var button = doCreateOn<DailySharkMissionButton>(parent, uIMenu, "prefabs/dailySharkMission");
        button.Thing.SiblingIndex = 0;
        return button;
    }

    protected override void FirstFrame() => Thing.On = ZELKAnalytics.m_GameLoopCount > 0;

    protected override void Frame()
    {
        var tasks = QZMManager.Instance.DailySharkController;
        enableGO.On = tasks.isActive;
        netGO.On = !tasks.isActive;
        tipGO.On = tasks.hasRewardClaim;
    }

    public void clicked()
    {
        if (isMenuTouchBlocked()) return;
        QZMTracking.Instance.dailyMissionClick();
        MenuManager.Instance.openDailyShark();
    }

    public void clickedNetUnreachable()
    {
        QZMPopupMessage.show(TextKey.dailyShark, TextKey.dailySharkNeedNet, QZMPopupMessage.ContentIconType.Insular,
            QZMPopupMessage.TitleIconType.Warning);
        QZMTracking.Instance.dailyMissionOffline();
    }
}
