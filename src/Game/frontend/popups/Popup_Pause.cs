/// <summary>The run stands still: resume, quit, or switch the sound.</summary>
public sealed class Popup_Pause : UIPopup
{
    private const float SecondsUntilSaved = 0.2f;

    [Stored] public Thing? m_soundOn, m_soundOff;

    /// <summary>Offered only with a gamepad.</summary>
    [Stored, Optional("only the window for consoles has it")] public Thing? m_videoButton;

    // On a console: one set of buttons for each device.
    [Stored, Optional("only the window for consoles has it")]
    public Thing? m_layerKeyboard, m_layerConsole, m_soundOn_keyboard, m_soundOff_keyboard;

    /// <summary>Who leaves a duel loses what he has staked on it.</summary>
    [Stored] public Label? m_duelNote;

    private bool m_soundEnabled;

    /// <summary>Counted by the running clock, which nobody can set back or forth during the pause.</summary>
    private double m_gamePausedAt = Clock.SinceStart;

    private static SoundPlayer? Sounds => Deza._Instance.OrNone()?._SoundPlayer;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        m_gamePausedAt = Clock.SinceStart;
        if (Sounds.OrNone() is { } sounds) m_soundEnabled = !sounds.IsSoundMuted;
        CheckSoundState();
        Show(m_duelNote, QZM.PVPUIManager.isPVP);
        Write(m_duelNote, string.Format(Localization.CurrentCultureInfo, Localization.Get("QZM_PVP_LEAVE"), GameLogic.playerScore));
        if (m_videoButton.Alive() && !HasJoypad) m_videoButton.On = false;
        if (m_layerKeyboard.Alive() && m_layerConsole.Alive()) m_layerConsole.On = true;
    }

    public void CheckSoundState()
    {
        ShowSound(m_soundOn, m_soundOff);
        if (m_soundOn_keyboard.Alive() && m_soundOff_keyboard.Alive()) ShowSound(m_soundOn_keyboard, m_soundOff_keyboard);
    }

    private void ShowSound(Thing? on, Thing? off)
    {
        Show(on, m_soundEnabled);
        Show(off, !m_soundEnabled);
    }

    /// <summary>Heard at once; saved when the run goes on.</summary>
    public void OnSoundButtonClicked()
    {
        m_soundEnabled = !m_soundEnabled;
        if (Sounds.OrNone() is { } sounds) sounds.IsSoundMuted = !m_soundEnabled;
        CheckSoundState();
        Deza.Wait(SecondsUntilSaved, () => Deza.SaveGame());
    }

    public void OnQuitGameClicked() => Close(ECloseAction.QuitGameRun, false);

    public void OnShowVideoClicked() { }

    /// <summary>Back into the sea. The invaders wait for as long as the player was away.</summary>
    public override void OnButtonClose()
    {
        base.OnButtonClose();
        var seconds = (int)(Clock.SinceStart - m_gamePausedAt);
        if (seconds > 0) SharkInvadersManager.Instance.OnGamePlay_GamePlayResumed(seconds);
    }
}
