namespace SharkTide.Content;

/// <summary>The run stands still.</summary>
internal static class PausePopup
{
    [Template("UIPrefabs/Popups/Popup_Pause_mobile")]
    private static void Build(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_Pause>(root, "STRING_PAUSED", new Vector2(860, 760));
        var size = new Vector2(540, 130);
        var resume = Frames.Button(content, Icons.Play, "FE_PAUSE_RESUME", Skin.Go, new Vector2(0, 180), size, popup.OnButtonClose, "BtnResume");
        popup.m_showDefaultButtonForConsole = resume.Thing;
        var sound = Ui.Area(content, "BtnSound", new Vector2(0, 10), size).Thing;
        sound.Add<Button>().Clicked += popup.OnSoundButtonClicked;
        popup.m_soundOn = Look(sound, "FE_OPTIONS_SOUND_ON", Icons.Sound, Skin.Buy, size);
        popup.m_soundOff = Look(sound, "FE_OPTIONS_SOUND_OFF", Icons.SoundOff, Skin.Cannot, size);
        Frames.Button(content, Icons.Home, "FE_PAUSE_QUIT", Skin.Danger, new Vector2(0, -160), size, popup.OnQuitGameClicked, "BtnQuit");
    }

    /// <summary>One of the two looks of a switch; the button behind them takes the press.</summary>
    public static Thing Look(Thing button, string key, Sprite icon, Skin skin, Vector2 size)
    {
        var look = Ui.Panel(button, skin, default, size, key).Thing;
        Ui.Image(look, icon, new Vector2(size.X * -0.5f + size.Y * 0.62f, skin.LipHeight / 2), new Vector2(size.Y * 0.62f)).IsTouchable = false;
        var label = Frames.Text(look, key, size.Y * 0.44f, new Vector2(size.Y * 0.4f, skin.LipHeight / 2), new Vector2(size.X - size.Y * 1.6f, size.Y * 0.7f),
            skin.Text, "Label");
        label.IsTouchable = false;
        return look;
    }
}
