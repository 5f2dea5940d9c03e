/*
 * Builds the settings window, the choice of language and the support window, and hands their parts
 * to the popup classes. Build stacks its entries in one column: AddSwitches puts the switches on
 * top, borrowed from the pause window, and Row adds the plain buttons below. The column gives them
 * their places, so the order of the calls is the order on the screen. Presses go to handlers of
 * the popup, and what is shown or hidden is not decided here, except for one row that carries a
 * component for it.
 */
namespace SharkTide.Content.frontend;

/// <summary>The settings, and the small windows behind the buttons that this edition hides.</summary>
internal static class OptionsPopup
{
    private const float Gap = 16;

    private static readonly Vector2 buttonSize = new(640, 108);

    [Template("UIPrefabs/Popups/Popup_Options")]
    private static void Build(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_Options>(root, "FE_OPTIONS_TITLE", new Vector2(900, 770));
        // This window hides the common frame, and keeps one of its own.
        root.FindBelow("BasePopup")!.Name = "OptionsFrame";
        // The renaming has to come first. This empty area then takes over the old name, so a
        // search for BasePopup finds it and not the frame.
        Ui.Area(root, "BasePopup");
        // The window is 770 high and a row takes 108 + 16. Six visible rows need 6 * 108 + 5 * 16
        // = 728, and a seventh would need 852.
        var column = Ui.Area(content, "Buttons", default, buttonSize).Thing;
        Ui.Arrange<Column>(column, Gap);
        AddSwitches(popup, column);
        popup.m_tiltButton = Row(column, Icons.Fin, "FE_OPTIONS_CONTROLS", popup.OnButton_Touch, "BtnControls");
        Row(column, Icons.Shield, "FE_OPTIONS_INVADERS", popup.OnButton_SharkInvaders, "BtnSharkInvaders")
            .Add<DeactivateForX>().m_deactivateType = DeactivateForX.DeactivateType.HideIfSuperSharksNotSupported;
        Row(column, Icons.Star, "FE_SCREEN_Options_More_Settings", popup.OnButton_MoreSettings, "BtnMoreSettings");
        Row(column, Icons.Map, "FE_SCREEN_LanguageSelection", popup.OnButton_Language, "BtnOptionLanguage");
        Row(column, Icons.Info, "FE_SCREEN_Options_Support", popup.OnButton_Support, "BtnOptionSupport");
        Row(column, Icons.Lock, "FE_SCREEN_AgeGate_GDPR", popup.OnButton_PrivacySettings, "BtnOptionPrivacy");
        popup.m_LogOutButton = Row(column, Icons.Return, "TID_CLOUDSAVE_SIGNOUT_GENERIC", popup.OnButton_LogOut, "BtnLogOut");
        // This is the picture on the button's own Thing, so recolouring it changes the button and
        // not a panel behind it.
        popup.m_logOutBackground = popup.m_LogOutButton.Get<Image>()!;
    }

    private static void AddSwitches(Popup_Options popup, Thing column)
    {
        (popup.m_soundSwitchOn, popup.m_soundSwitchOff) = PausePopup.Switch(column, default, buttonSize, "FE_OPTIONS_SOUND",
            Icons.Sound, Icons.SoundOff, popup.OnButton_SoundState, "BtnSound");
        // Switch gives back its two looks, which are direct children of the button. Their parent
        // is therefore the whole row, here and for the two switches below.
        popup.m_showDefaultButtonForConsole = popup.m_soundSwitchOn.Parent;
        (popup.m_purchasesOn, popup.m_purchasesOff) = PausePopup.Switch(column, default, buttonSize, "FE_OPTIONS_CONFIRM",
            Icons.Question, Icons.Question, popup.OnButton_ConfirmPurchases, "BtnPurchases");
        popup.m_purchasesButton = popup.m_purchasesOn.Parent!;
        (popup.m_notificationsOn, popup.m_notificationsOff) = PausePopup.Switch(column, default, buttonSize,
            "FE_OPTIONS_NOTIFICATIONS", Icons.Clock, Icons.Clock, popup.OnButton_Notifications, "BtnNotifications");
        popup.m_notificationsButton = popup.m_notificationsOn.Parent!;
        (popup.m_screenOn, popup.m_screenOff) = PausePopup.Switch(column, default, buttonSize, "FE_CONTROLS_SCREEN", ControlsPopup.Screen, ControlsPopup.Screen,
            popup.OnButton_Screen, "BtnScreen");
    }

    /// <summary>
    /// The position is left at default because the column sets it.
    /// </summary>
    private static Thing Row(Thing column, Sprite icon, string key, Action press, string name) =>
        Frames.Row(column, icon, key, Skin.Back, default, buttonSize, press, name).Thing;

    [Template("UIPrefabs/Popups/Popup_LanguageSelection")]
    private static void Languages(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_LanguageSelection>(root, "FE_SCREEN_LanguageSelection", new Vector2(900, 520));
        Ui.Arrange<Column>(content, 22);
        // The second argument of Language becomes the name of the button's Thing, and the third is
        // what the player reads.
        popup.m_buttons = [Language(popup, content, Localization.Chinese, "简体中文"), Language(popup, content, "English", "English")];
    }

    /// <summary>Every language is called by its own name.</summary>
    private static Thing Language(Popup_LanguageSelection popup, Thing content, string language, string ownName)
    {
        var button = Ui.Button(content, ownName, Skin.Back, default, buttonSize, name: language);
        // The handler gets the Thing, whose name is the language, so renaming the button would
        // change what is chosen. It is attached after creation because it needs the finished
        // button.
        button.Clicked += () => popup.OnLanguageClicked(button.Thing);
        var tick = Ui.Image(button.Thing, Icons.Tick, name: "Tick");
        (tick.Area.Size, tick.IsTouchable) = (new Vector2(64), false);
        // The face of the button ends above its lip, so the tick is raised by half the lip to look
        // centred.
        tick.Area.Pin(Side.Right, -36, Skin.Back.LipHeight / 2);
        return button.Thing;
    }

    [Template("UIPrefabs/Popups/Popup_Options_Support")]
    private static void Support(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_Support>(root, "FE_SCREEN_Options_Support", new Vector2(1100, 720));
        Frames.Text(content, "FE_SUPPORT_TEXT", 42, new Vector2(0, 205), new Vector2(940, 120), Texts.Small).Wraps = true;
        // Three lines of 54, set 60 apart, reach from 87 to -87 and stay within the 210 of the
        // sheet.
        var sheet = Ui.Panel(content, Skin.Paper, new Vector2(0, 20), new Vector2(940, 210), "Ids").Thing;
        popup.m_cloudId = SupportLine(sheet, 60, "CloudId");
        popup.m_privateId = SupportLine(sheet, 0, "PrivateId");
        popup.m_customerSupportUrlLabel = SupportLine(sheet, -60, "Address");
        popup.m_showDefaultButtonForConsole = Frames.Button(content, "FE_SUPPORT_CONTACT", Skin.Go, new Vector2(0, -190),
            new Vector2(420, 130), popup.OnButton_Contact, "BtnContact").Thing;
    }

    private static Label SupportLine(Thing sheet, float y, string name)
    {
        // The texts come at run time and their length is unknown, so they shrink to fit 880. Rich
        // text is off, so that signs in an id are shown and not read as markup.
        var line = Ui.Label(sheet, "", 38, new Vector2(0, y), new Vector2(880, 54), Texts.Dark, name);
        (line.Fits, line.IsRich) = (true, false);
        return line;
    }
}
