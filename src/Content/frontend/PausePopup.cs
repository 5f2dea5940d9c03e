/*
 * Builds the pause window in a mobile and a console form, and the switch that the settings window
 * uses too. Both forms take their buttons from AddButtons, which makes resume, sound and quit and
 * returns the two looks of the sound switch. The mobile form calls it once, the console form once
 * for each of its two layers. The looks lie on top of each other, and showing the right one is
 * left to the popup.
 */
namespace SharkTide.Content.frontend;

/// <summary>The run stands still.</summary>
internal static class PausePopup
{
    [Template("UIPrefabs/Popups/Popup_Pause_mobile")]
    private static void Build(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_Pause>(root, "STRING_PAUSED", new Vector2(860, 760));
        (popup.m_soundOn, popup.m_soundOff) = AddButtons(popup, content);
    }

    /// <summary>For a television: one set of buttons for the gamepad, and one that stays hidden for a keyboard.</summary>
    [Template("UIPrefabs/Popups/Popup_Pause_console")]
    private static void BuildForConsoles(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_Pause>(root, "STRING_PAUSED", new Vector2(860, 760));
        (popup.m_layerKeyboard, popup.m_layerConsole) = (Ui.Full(content, "Keyboard").Thing, Ui.Full(content, "Console").Thing);
        (popup.m_soundOn_keyboard, popup.m_soundOff_keyboard) = AddButtons(popup, popup.m_layerKeyboard);
        (popup.m_soundOn, popup.m_soundOff) = AddButtons(popup, popup.m_layerConsole);
        // The order above matters. AddButtons also sets the default button and the duel note, so
        // the second call replaces what the first has set, and the visible layer must come last.
        popup.m_layerKeyboard.On = false;
    }

    /// <summary>Gives back the two looks of the sound's switch.</summary>
    private static (Thing On, Thing Off) AddButtons(Popup_Pause popup, Thing content)
    {
        // With a height of 130 the rows at 180, 10 and -160 leave 40 between them.
        var size = new Vector2(540, 130);
        var resume = Frames.Row(content, Icons.Play, "FE_PAUSE_RESUME", Skin.Go, new Vector2(0, 180), size, popup.OnButtonClose, "BtnResume");
        popup.m_showDefaultButtonForConsole = resume.Thing;
        var looks = Switch(content, new Vector2(0, 10), size, "FE_OPTIONS_SOUND", Icons.Sound, Icons.SoundOff,
            popup.OnSoundButtonClicked, "BtnSound");
        Frames.Row(content, Icons.Home, "FE_PAUSE_QUIT", Skin.Danger, new Vector2(0, -160), size, popup.OnQuitGameClicked, "BtnQuit");
        popup.m_duelNote = Ui.Label(content, "", 36, new Vector2(0, -260), new Vector2(730, 52), Engine.Texts.Plain, "DuelNote");
        popup.m_duelNote.Fits = true;
        return looks;
    }

    /// <summary>A button with a switch on it; gives back its two looks.</summary>
    public static (Thing On, Thing Off) Switch(Thing content, Vector2 at, Vector2 size, string key, Sprite iconOn, Sprite iconOff, Action press, string name)
    {
        var button = Frames.Button(content, key, Skin.Back, at, size, press, name).Thing;
        var middle = Skin.Back.LipHeight / 2;
        Frames.AlignRow(button, 190);
        button.Add<UIColorFX>();
        button.Add<ButtonAddOns>().m_useButtonAnim = ButtonAddOns.ButtonAnim.HighlightInRampColor;
        return (Look("On", iconOn, Skin.GreenPill, 30), Look("Off", iconOff, Skin.Pill, -30));

        Thing Look(string state, Sprite icon, Skin pill, float knob)
        {
            // Both looks are still on when Switch returns, so the owner has to turn one off.
            var look = Ui.Full(button, state).Thing;
            Ui.Image(look, icon, size: new Vector2(size.Y * 0.62f)).Area.Pin(Side.Left, size.Y * 0.28f, middle);
            var track = Ui.Panel(look, pill, default, new Vector2(132, 68), "Track");
            track.Area.Pin(Side.Right, -36, middle);
            // The knob goes 30 to either side: with its radius of 30 it ends at 60, and the track
            // at 66.
            Ui.Panel(track.Thing, Skin.Knob, new Vector2(knob, 0), new Vector2(60), "Knob");
            // The pictures cover the whole button, so they are made untouchable to let the press
            // reach it.
            foreach (var image in look.GetAllBelow<Image>(withInactive: true)) image.IsTouchable = false;
            return look;
        }
    }
}
