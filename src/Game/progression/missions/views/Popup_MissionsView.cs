/// <summary>The missions of one shark: what is done, how far the others are, and what each pays.</summary>
public sealed class Popup_MissionsView : UIPopup
{
    /// <summary>The first row, of which the others are copies.</summary>
    [Stored] public MissionInfoView m_missionInfoPrefab = null!;
    [Stored] public Thing m_missionsContainer = null!, m_achievementButton = null!;
    [Stored] public Label m_sharkTitle = null!;
    [Stored] public Image m_portrait = null!;

    /// <summary>One for each mission, lit when it is done.</summary>
    [Stored] public Image[] m_stars = [];

    private SharkType mSharkType = SharkType.none;

    /// <summary>Counted by the running clock, which nobody can set back or forth during the pause.</summary>
    private double m_gamePausedAt = Clock.SinceStart;

    private int openedIn;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        (m_gamePausedAt, openedIn) = (Clock.SinceStart, Clock.FrameCount);
    }

    /// <summary>The key that opens it closes it too, but not by the same press.</summary>
    protected override void Frame()
    {
        base.Frame();
        if (State == EState.Running && Clock.FrameCount > openedIn && Input.IsDown("Missions")) OnButtonClose();
    }

    /// <summary>This edition never shows the way to the achievements.</summary>
    public void Setup(SharkType sharkType, bool showInfoButton, bool showAchievementsButton) => SetupZELK(sharkType, false, false);

    public void SetupZELK(SharkType sharkType, bool showInfoButton, bool showAchievementsButton)
    {
        mSharkType = sharkType;
        m_achievementButton.On = showAchievementsButton;
        if (showAchievementsButton) ButtonSelectedForJoystick = m_achievementButton;
        var set = Deza._Instance._MissionAchievementsManager.SetOf(sharkType);
        ShowShark(set);
        for (var i = 1; i < set.Length; i++)
        {
            Fill(Templates.Make(m_missionInfoPrefab.Thing, under: m_missionsContainer).Get<MissionInfoView>()!, set[i]);
        }
        m_missionInfoPrefab.Thing.On = set.Length > 0;
        if (set.Length > 0) Fill(m_missionInfoPrefab, set[0]);
    }

    private void ShowShark(NewMission[] set)
    {
        var done = Deza._Instance._MissionAchievementsManager.GetNumMissionsComplete(false, set);
        var stats = Deza._Instance._SharkStats.GetStats(mSharkType);
        m_sharkTitle.Text = $"{stats?.LocalisedName} ({done}/{set.Length})";
        m_portrait.Sprite = Atlas.GetSharkMuseum(mSharkType);
        if (stats != null) m_portrait.Colour = UIMenu_Main_SharkNavigator.ColourOf(stats);
        for (var i = 0; i < m_stars.Length; i++) m_stars[i].Thing.On = i < set.Length && set[i].Status == MissionStatus.eCompleted;
    }

    private static void Fill(MissionInfoView row, NewMission mission)
    {
        if (mission is { Status: MissionStatus.eUnavailable, IsSuperMission: false }) mission.SetAvailable();
        row.SetupMission(mission);
    }

    public void OnButtonViewAchievementsClicked() => SocialFeatures.Achievements_OpenWindow();

    /// <summary>The invaders wait for as long as the player was away.</summary>
    public override void OnButtonClose()
    {
        base.OnButtonClose();
        var seconds = (int)(Clock.SinceStart - m_gamePausedAt);
        if (seconds > 0) SharkInvadersManager.Instance.OnGamePlay_GamePlayResumed(seconds);
    }
}
