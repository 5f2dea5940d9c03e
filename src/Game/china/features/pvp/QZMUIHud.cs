namespace QZM;

/// <summary>What a duel adds to the display: the opponent, and a clock that no pause stops and that ends the run.</summary>
public sealed class QZMUIHud : Component
{
    public const string PrefabPath = "GUIPrefabs/QZMPVPInGameUI";

    private const int RedFrom = 30, CountdownFrom = 12, NumbersFrom = 10, LastNumber = 2;

    private static readonly Colour red = Colour.Hex("FF5A48"), behind = Colour.Hex("FFE27A"), ahead = Colour.Hex("9CFF8A");

    [Stored] public Thing m_PvpRoot = null!, m_CoolDownObj = null!;
    [Stored] public Label m_TextLeftTime = null!;

    /// <summary>How far the player is behind or ahead.</summary>
    [Stored] public Label standing = null!;

    private static QZMUIHud? instance;

    private double? secondsGameStart;
    private int secondsRounded, rivalScore;
    private int? shownLead;
    private Label? timeLabel;
    private Action<float>? timeFormat;

    /// <summary>What the clock of a duel leaves; outside of duels there is always time.</summary>
    public static double SecondsLeft =>
        instance is { secondsGameStart: { } start } ? QZMPVPManager.secondsInGame - (Clock.SinceStart - start) : double.PositiveInfinity;

    public static void createOnMenu(Label? label, Action<float>? format)
    {
        var overlay = GUIRoot.Instance.instantiateOnMenuLayer(Templates.Get(PrefabPath)!).Get<QZMUIHud>()!;
        (overlay.timeLabel, overlay.timeFormat) = (label, format);
        foreach (var plate in (Thing[])[overlay.m_PvpRoot, overlay.standing.Thing.Parent!]) GameLogic.Messages.OrNone()?.KeepClearOf(plate);
        GameLogic.Messages.OrNone()?.KeepClearOfLetters(overlay.m_TextLeftTime);
    }

    protected override void Wake()
    {
        instance = this;
        m_PvpRoot.On = PVPUIManager.isPVP;
        if (!PVPUIManager.isPVP || QZMPVPManager.Instance.currentMatchVo is not { opponent: var opponent }) return;
        m_PvpRoot.Get<ProfileInfo>()!.set(opponent.UserName, opponent.UserIcon, -1, 0, -1);
        rivalScore = opponent.score;
    }

    protected override void Removed()
    {
        (timeLabel, timeFormat) = (null, null);
        if (instance == this) instance = null;
    }

    protected override void Frame()
    {
        if (Deza._FlowManager.State == FlowManager.EState.ResultsScreen) { Thing.On = false; return; }
        ShowStanding();
        if (secondsGameStart is not { } start) { StartWithTheRun(); return; }
        if (Math.Round(Clock.SinceStart - start) - secondsRounded < 1) return;
        // One second a frame at most, so that a hitch skips no number.
        secondsRounded = Math.Min(secondsRounded + 1, QZMPVPManager.secondsInGame);
        ShowTime(QZMPVPManager.secondsInGame - secondsRounded);
        if (secondsRounded == QZMPVPManager.secondsInGame) TimeOver();
    }

    /// <summary>A server may keep the rival's score to itself until the end.</summary>
    private void ShowStanding()
    {
        standing.Thing.Parent!.On = rivalScore > 0;
        var lead = GameLogic.playerScore - rivalScore;
        if (rivalScore <= 0 || shownLead == lead) return;
        shownLead = lead;
        standing.Text = string.Format(Localization.CurrentCultureInfo, Localization.Get(lead > 0 ? "QZM_PVP_AHEAD" : "QZM_PVP_BEHIND"), Math.Abs(lead));
        standing.Colour = lead > 0 ? ahead : behind;
    }

    /// <summary>The display is made behind the loading screen, whose time is not the player's.</summary>
    private void StartWithTheRun()
    {
        if (Deza._FlowManager.State == FlowManager.EState.LoadingGame) return;
        secondsGameStart = Clock.SinceStart;
        PVPUIManager.KeepNought();
        ShowTime(QZMPVPManager.secondsInGame);
    }

    private void ShowTime(int remaining)
    {
        if (remaining <= RedFrom && timeLabel.Alive()) timeLabel.Colour = red;
        timeFormat?.Invoke(remaining);
        m_CoolDownObj.On = remaining <= CountdownFrom;
        if (remaining >= CountdownFrom) m_TextLeftTime.Text = Localization.Get("QZM_PVP_COOLDOWN_START");
        else if (remaining < LastNumber) m_TextLeftTime.Text = Localization.Get("QZM_PVP_COOLDOWN_END");
        else if (remaining <= NumbersFrom) m_TextLeftTime.Text = PVPUIManager.Digits(remaining);
    }

    /// <summary>Waits for any window but the pause. That one and the map go first, or the sea would stand still for ever.</summary>
    private static void TimeOver()
    {
        var pause = PopupManager.Instance.GetCurrentPopup<Popup_Pause>();
        if (GameLogic.IsGameOver || BFOAPI.isSpinnerRunning || BFOAPI.isPopupShowing && !pause.Alive()) return;
        if (pause.Alive()) pause.CloseNow(UIPopup.ECloseAction.PopupXButton);
        UIHudManager.Instance?.CloseMap();
        GameLogic.OnPlayerDeath();
    }
}
