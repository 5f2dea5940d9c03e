/*
 * Shows the settings and applies a change as soon as its switch is pressed. For sound, screen and
 * purchases the window keeps no copy of the state: it reads the sound player, Window or
 * BuyingProgress while waking, and a handler changes the state there and calls the matching Check
 * method to redraw. Sound and purchase changes end in Deza.SaveGame. The privacy settings open in
 * their own window, and their ticks are stored after acceptance.
 */
using static ZELKAnalytics;
using Popup = PopupManager.EPopupType;

/// <summary>The settings: sound, purchases without a question, how to steer, and the way to statistics, tips and credits.</summary>
public sealed partial class Popup_Options : UIPopup
{
    private const float SecondsUntilSaved = 0.2f;

    /// <summary>
    /// Names of buttons below the column that Wake hides; it looks them up by these names.
    /// </summary>
    private static readonly string[] notInThisEdition = ["BtnOptionLanguage", "BtnOptionSupport", "BtnOptionPrivacy"];

    // The two looks of each switch.
    [Stored] public Thing? m_soundSwitchOn, m_soundSwitchOff, m_purchasesOn, m_purchasesOff, m_notificationsOn, m_notificationsOff;
    [Stored] public Thing? m_screenOn, m_screenOff;

    [Stored] public Thing m_tiltButton = null!, m_purchasesButton = null!, m_notificationsButton = null!, m_LogOutButton = null!;
    [Stored] public Image m_logOutBackground = null!;

    private static SoundPlayer? Sounds => Deza._Instance.OrNone()?._SoundPlayer;

    protected override void Wake()
    {
        AwakeZELK();
        var column = m_tiltButton.Parent!;
        column.Get<Area>()!.Height = 0;
        column.GetOrAdd<Fit>().Height = true;
        foreach (var name in notInThisEdition) Show(column.FindBelow(name), false);
    }

    private void AwakeZELK()
    {
        base.Wake();
        SetBasePopupInvisible();
        CheckSoundState();
        CheckScreen();
        CheckPurchasesState();
        m_purchasesButton.On = true;
        OfferNotifications();
        OfferLogOut();
    }

    /// <summary>The purse has nothing to do with the settings.</summary>
    protected override void InitializeCurrencyBarControl() => m_canControlCurrencyBar = false;

    protected override void Frame()
    {
        base.Frame();
        // A key does the same.
        CheckScreen();
    }

    private void CheckScreen() => ShowSwitch(m_screenOn, m_screenOff, Window.IsFullscreen);

    /// <summary>
    /// Without a living sound player the switch shows off.
    /// </summary>
    public void CheckSoundState() => ShowSwitch(m_soundSwitchOn, m_soundSwitchOff, Sounds.Alive() && !Sounds.IsSoundMuted);
    /// <summary>
    /// The flag is the reverse of the switch: m_dontAskConfirmBuy true shows m_purchasesOff.
    /// </summary>
    public void CheckPurchasesState() => ShowSwitch(m_purchasesOn, m_purchasesOff, !BuyingProgress.m_dontAskConfirmBuy);

    private static void ShowSwitch(Thing? on, Thing? off, bool isOn)
    {
        // Both looks are set in one call, so one replaces the other.
        Show(on, isOn);
        Show(off, !isOn);
    }

    public void OnButton_SoundState()
    {
        // With no sound player nothing is toggled, yet the redraw and the delayed save still run.
        if (Sounds.OrNone() is { } sounds) sounds.IsSoundMuted = !sounds.IsSoundMuted;
        CheckSoundState();
        Deza.Wait(SecondsUntilSaved, static () => Deza.SaveGame());
    }

    public void OnButton_ConfirmPurchases()
    {
        BuyingProgress.m_dontAskConfirmBuy = !BuyingProgress.m_dontAskConfirmBuy;
        ReportUIButtonClick(EUIButton.confirm_purchases);
        CheckPurchasesState();
        Deza.SaveGame();
    }

    public void OnButton_Screen()
    {
        Window.ToggleFullscreen();
        CheckScreen();
    }

    /// <summary>A player who chose tilt on a desktop could not steer: this shows how to steer instead of offering it.</summary>
    public void OnButton_Touch() => ShowControls();

    /// <summary>
    /// Static, so the controls can be shown without an options window.
    /// </summary>
    public static void ShowControls()
    {
        var popup = PopupManager.Instance.GetPopup<Popup_ShowControlsOrCalibration>(Popup.ShowControlsOrCalibration);
        popup.SetupControls(true);
        popup.ShowPopup(null);
    }

    public void OnButton_SharkInvaders() => PopupManager.Instance.OpenPopup(Popup.SharkInvadersConfig);
    public void OnButton_MoreSettings() => PopupManager.Instance.OpenPopup(Popup.Options_More_Settings);
    public void OnButton_Language() => PopupManager.Instance.OpenPopup(Popup.LanguageSelection);
    public void OnButton_Support() => PopupManager.Instance.OpenPopup(Popup.Options_Support);

    public void OnButton_PrivacySettings()
    {
        var gate = AgeGateManager.Instance;
        ReportAgeGatePopupAction(EAgeGateAction.shown, EAgeGateSource.Settings_Page);
        var popup = PopupManager.Instance.GetPopup<Popup_AgeGate_GDPR>(Popup.AgeGate_GDPR);
        popup.SetMode(Popup_AgeGate_GDPR.EMode.GDPR_Settings_from_Options);
        // Set before ShowPopup, because the window reads it in its first frame; a child then finds
        // both ticks off and locked.
        popup.mTicksMustBeDisabled = gate.IsUserAChild();
        popup.ShowPopup(action =>
        {
            // Closing in another way drops the ticks, unlike at launch. The age is asked about
            // again here, so for a child the stored consents are not touched.
            if (action != ECloseAction.AcceptButton || gate.IsUserAChild()) return;
            // The ticks go into the gate first; SaveData called before that would save the old
            // ones.
            popup.StoreTicks();
            gate.SaveData();
            ReportAgeGatePopupAction(EAgeGateAction.answered, EAgeGateSource.Settings_Page);
            ReportPlayerInfo(true);
        });
    }
}
