/// <summary>What the display does by itself in every frame, and its buttons.</summary>
public sealed partial class UIHudManager
{
    private const float SecondsUntilPaused = 1;

    private static bool HasJoypad => UIJoystickLayer.HasJoypad;

    private static bool IsPressed(string button) => ZELKControllerMapper.Instance?.GetButtonDown(button) == true;

    private static bool IsMapPressed => HasJoypad && IsPressed("BUTTON_Y") || Input.IsDown("Map");

    public bool IsMapOpened => m_mapManager is { IsMapOpened: true };

    public bool HasMissions => App.missionAchievementsManager.OrNone() is { } missions && missions.newMissions[(int)m_sharkType].Length > 0;

    protected override void Frame() => UpdateZELK(QZM.PVPUIManager.isPVP);

    public void UpdateZELK(bool isPVP)
    {
        if (!App.gameLogic.Alive()) return;
        NoteLostJoypad();
        if (App.paused)
        {
            if (IsMapOpened && (IsMapPressed || UIJoystickLayer.IsBackPressed() || Input.IsDown("Select"))) OnMapButtonClicked();
            return;
        }
        m_player = m_player.OrNone() ?? GameLogic.player;
        m_hud.SetHealthAlarm(m_player.Alive() && m_player.IsWearingDown);
        UpdateTimes(isPVP);
        UpdateGoldRush();
        // Whoever looks at something else comes back to a run that has waited for him.
        if (Clock.RealNow - awaySince >= SecondsUntilPaused) AppWasPaused = true;
        if (m_saveMe.OrNone()?.Get<SharkDeath>() is { } offer) offer.NoteTap();
        if (m_player.Alive() && !m_player.isDead && !PopupManager.Instance.IsPopupShowing()) ReadButtons();
    }

    private void UpdateTimes(bool isPVP)
    {
        m_updateTimeCoolDown += Clock.Delta;
        // Counted by frames alone it would lag behind what others count in the same run.
        var second = (int)GameLogic.GameTime;
        if (m_updateTimeCoolDown < SecondsBetweenTimes && second == m_shownSecond) return;
        (m_updateTimeCoolDown, m_shownSecond) = (0, second);
        if (!isPVP) m_hud.SetTime(GameLogic.GameTime);
        m_hud.SetSpecialWorldtime(AreaTransitionManager.Instance?.TimeRestriction ?? 0);
    }

    private void ReadButtons()
    {
        if (HasMissions && Input.IsDown("Missions")) OnMissionsClicked();
        else if (IsMapPressed) AskForMap();
        // Taken from all others, or the same press would close the window that it opens.
        else if (Deza.IsBackButtonPressed()) PauseGame();
        else if (AppWasPaused && mHudShown)
        {
            AppWasPaused = false;
            PauseGame();
        }
    }

    private void AskForMap()
    {
        if (m_mapManager!.CanShowMap()) OnMapButtonClicked();
        else Surroundings.Announce(ScreenMessage.EPresetStyle.Info, Localization.Get(MapManager.IsSeaMapped ? "IG_MAP_MISSING" : "IG_MAP_UNCHARTED"));
    }

    // ---- the player is elsewhere

    private int joypads;

    /// <summary>The gamepad with which he played has dropped out, and he has not turned to anything else yet.</summary>
    public bool IsHelpless { get; private set; }

    /// <summary>Nobody steers then, and the run waits too: also one that a window held when it happened.</summary>
    private void NoteLostJoypad()
    {
        var there = Input.JoystickNames.Count;
        if (there < joypads && GameInput.CurrentControlMethod == ControlMethod.joystick) IsHelpless = true;
        else if (there > joypads || Input.IsAnyUsed) IsHelpless = false;
        joypads = there;
        if (IsHelpless && !App.paused) AppWasPaused = true;
    }

    /// <summary>Nobody watches the run.</summary>
    public bool IsAway => awaySince < double.MaxValue;

    protected override void WindowMinimised() => awaySince = Clock.RealNow - SecondsUntilPaused;
    protected override void WindowRestored() => awaySince = double.MaxValue;

    protected override void WindowFocus(bool hasFocus)
    {
        if (hasFocus) awaySince = double.MaxValue;
        else if (!IsAway) awaySince = Clock.RealNow;
    }

    // ---- gold rush

    /// <summary>The score blinks, and while it is gone the full bar lights up.</summary>
    private void UpdateGoldRush()
    {
        if (!m_player.Alive()) return;
        if (m_player.IsGoldRush)
        {
            m_scoreFlashTimer += Clock.Delta;
            if (m_scoreFlashTimer <= SecondsOfFlash) return;
            m_scoreFlashTimer = 0;
            m_showScore = !m_showScore;
        }
        else
        {
            if (m_showScore) return;
            m_showScore = true;
            m_scoreFlashTimer = 0;
            m_hud.SetGoldRushActive(true);
        }
        m_hud.SetScoreActive(m_showScore);
        m_hud.SetGoldRushBlink(m_showScore);
    }

    // ---- growing

    public int Level
    {
        get => m_level;
        private set
        {
            if (m_level == value) return;
            m_level = value;
            m_hud.SetLevel(value);
            if (value == 1) return;
            if ((m_player.OrNone() ?? GameLogic.player) is { } player) player.OnLevelUp(value);
            if (ScreenMessage is not { } messages) return;
            messages.ShowAtOnce(ScreenMessage.EPresetStyle.Info, Phrases.Next(value == m_maxLevel ? "TID_SHARK_MAX_LVL_REACHED" : "IG_TEXTPULSE_LEVELUP"),
                messages.m_defaultColor, messages.m_defaultMaterial);
        }
    }

    public void SetGrowth(float growth)
    {
        if (m_level >= m_maxLevel) return;
        var level = ShowGrowth(growth);
        Level = level;
    }

    private int ShowGrowth(float growth)
    {
        var level = m_sharkStats.CalculateCurrentLevel(growth, out m_remainingLevelGrowth, out m_liveGrowth, out m_nextLevelGrowth,
            out m_levelCompletionPercent);
        m_hud.SetLevelProgress(level >= m_maxLevel ? 1 : m_levelCompletionPercent);
        return level;
    }

    // ---- windows

    /// <summary>The dead have nothing to pause, look up or plan.</summary>
    private bool IsDead => m_player.Alive() && m_player.isDead;

    public void PauseGame() => PauseGameZELK(VideoAdsManager.Instance.showInterstitial);

    public void PauseGameZELK(Action extra)
    {
        if (IsDead) return;
        var popup = PopupManager.Instance.GetPopup<Popup_Pause>(PopupManager.EPopupType.Pause);
        popup.SetTitleId("FE_MAINMENU_BTN_OPTIONS");
        App.AddToPauseStack(popup.Thing);
        popup.ShowPopup(AfterPause);
        CloseMap();
        extra();
    }

    private void AfterPause(UIPopup.ECloseAction action)
    {
        AppWasPaused = false;
        if (action == UIPopup.ECloseAction.QuitGameRun) QuitRun();
    }

    /// <summary>The player gives up, and is paid for what he has.</summary>
    public void QuitRun()
    {
        ZELKAnalytics.m_KilledBy = nameof(ZELKAnalytics.KILLED_BY.Quit);
        var at = m_player.Alive() ? m_player.position : default;
        ZELKAnalytics.ReportDeath(at.X, at.Y, (int)GameLogic.GameTime, false);
        GameLogic.OnPlayerDeath();
    }

    public void OnMissionsClicked()
    {
        if (IsDead) return;
        var popup = PopupManager.Instance.GetPopup<Popup_MissionsView>(PopupManager.EPopupType.MissionsView);
        popup.Setup(m_sharkType, false, false);
        App.AddToPauseStack(popup.Thing);
        popup.ShowPopup(null);
    }

    public void CloseMap() { if (IsMapOpened) OnMapButtonClicked(); }

    public void OnMapButtonClicked()
    {
        if (m_mapManager == null || IsDead && !m_mapManager.IsMapOpened) return;
        if (m_uiSharkInvader.Alive()) m_uiSharkInvader.HideFeedback();
        m_mapManager.OnButtonMapClicked();
    }
}
