/// <summary>The settings: sound, purchases without a question, how to steer, and who made the game.</summary>
public sealed class Popup_Options : UIPopup
{
    private const float SecondsUntilSaved = 0.2f;

    // The two looks of each switch.
    [Stored] public Thing? m_soundSwitchOn, m_soundSwitchOff, m_purchasesOn, m_purchasesOff;

    private static SoundPlayer? Sounds => Deza._Instance.OrNone()?._SoundPlayer;

    protected override void Wake()
    {
        base.Wake();
        CheckSoundState();
        CheckPurchasesState();
    }

    /// <summary>The purse has nothing to do with the settings.</summary>
    protected override void InitializeCurrencyBarControl() => m_canControlCurrencyBar = false;

    public void CheckSoundState() => ShowSwitch(m_soundSwitchOn, m_soundSwitchOff, Sounds.Alive() && !Sounds.IsSoundMuted);
    public void CheckPurchasesState() => ShowSwitch(m_purchasesOn, m_purchasesOff, !BuyingProgress.m_dontAskConfirmBuy);

    private static void ShowSwitch(Thing? on, Thing? off, bool isOn)
    {
        Show(on, isOn);
        Show(off, !isOn);
    }

    public void OnButton_SoundState()
    {
        if (Sounds.OrNone() is { } sounds) sounds.IsSoundMuted = !sounds.IsSoundMuted;
        CheckSoundState();
        Deza.Wait(SecondsUntilSaved, static () => Deza.SaveGame());
    }

    public void OnButton_ConfirmPurchases()
    {
        BuyingProgress.m_dontAskConfirmBuy = !BuyingProgress.m_dontAskConfirmBuy;
        ZELKAnalytics.ReportUIButtonClick(ZELKAnalytics.EUIButton.confirm_purchases);
        CheckPurchasesState();
        Deza.SaveGame();
    }

    /// <summary>A desktop has nothing to calibrate: this shows how to steer.</summary>
    public void OnButton_Touch() => ShowControls();

    public static void ShowControls()
    {
        var popup = PopupManager.Instance.GetPopup<Popup_ShowControlsOrCalibration>(PopupManager.EPopupType.ShowControlsOrCalibration);
        popup.SetupControls(true);
        popup.ShowPopup(null);
    }

    public void OnButton_MoreSettings() => PopupManager.Instance.OpenPopup(PopupManager.EPopupType.Options_More_Settings);
}
