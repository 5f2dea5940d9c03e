namespace SharkTide.Content.frontend;

/// <summary>The settings, and the page that shows who made the game.</summary>
internal static class OptionsPopup
{
    private static readonly Vector2 buttonSize = new(640, 124);

    [Template("UIPrefabs/Popups/Popup_Options")]
    private static void Build(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_Options>(root, "FE_OPTIONS_TITLE", new Vector2(900, 830));
        (popup.m_soundSwitchOn, popup.m_soundSwitchOff) = PausePopup.Switch(content, new Vector2(0, 220), buttonSize, "FE_OPTIONS_SOUND",
            Icons.Sound, Icons.SoundOff, popup.OnButton_SoundState, "BtnSound");
        popup.m_showDefaultButtonForConsole = content.FindBelow("BtnSound");
        (popup.m_purchasesOn, popup.m_purchasesOff) = PausePopup.Switch(content, new Vector2(0, 74), buttonSize, "FE_OPTIONS_CONFIRM",
            Icons.Question, Icons.Question, popup.OnButton_ConfirmPurchases, "BtnPurchases");
        Frames.Row(content, Icons.Fin, "FE_OPTIONS_CONTROLS", Skin.Back, new Vector2(0, -72), buttonSize, popup.OnButton_Touch, "BtnControls");
        Frames.Row(content, Icons.Star, "FE_OPTIONS_CREDITS", Skin.Back, new Vector2(0, -218), buttonSize, popup.OnButton_MoreSettings, "BtnCredits");
    }

    [Template("UIPrefabs/Popups/Popup_Options_More_Settings")]
    private static void Credits(Thing root)
    {
        var (_, content) = Frames.Popup<UIPopup>(root, "FE_OPTIONS_CREDITS", new Vector2(1060, 820));
        var logo = Ui.Image(content, null, new Vector2(0, 170), new Vector2(470, 242), "Logo");
        logo.KeepsShape = true;
        logo.Thing.Add<UIImageLocalizer>().m_imageName = "Logo";
        Frames.Text(content, "FE_CREDITS_TEXT", 42, new Vector2(0, -110), new Vector2(860, 270), Texts.Small).Wraps = true;
        var version = Ui.Label(content, ZELKNativeBinding.GetBundleVersion(), 30, new Vector2(0, -290), style: Texts.Small, name: "Version");
        version.Alpha = 0.7f;
    }
}
