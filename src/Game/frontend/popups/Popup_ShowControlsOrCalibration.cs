/// <summary>Shows how to steer with what the player has at hand.</summary>
public sealed class Popup_ShowControlsOrCalibration : UIPopup
{
    /// <summary>One page for mouse and keys, one for a gamepad.</summary>
    [Stored] public Thing? m_layerMobile, m_layerConsole;
    [Stored] public Thing? m_acceptButton;

    protected override void Wake()
    {
        base.Wake();
        ShowClosePopupButton = false;
    }

    /// <summary>Before a run there is a button to begin; from the settings one to go back.</summary>
    public void SetupControls(bool fromOptions)
    {
        ShowClosePopupButton = fromOptions;
        Show(m_acceptButton, !fromOptions);
        RememberSpecialRuns();
        Show(m_layerMobile, !HasJoypad);
        Show(m_layerConsole, HasJoypad);
        ButtonSelectedForJoystick = fromOptions ? mCloseButtonGO : m_acceptButton;
    }

    /// <summary>Nothing tilts here: the page for the hands is shown instead.</summary>
    public void SetupCalibrate(bool fromOptions) => SetupControls(fromOptions);

    /// <summary>Runs with rules of their own explain themselves once.</summary>
    private static void RememberSpecialRuns()
    {
        var root = Deza._Instance;
        if (root.Alive() && root._SharkStats.currentShark == SharkType.ruroru) GameProgress.BizLogic.ControlsRuroruShown = true;
        if (REZManager.Instance.mIsREZRun) GameProgress.BizLogic.ControlsREZShown = true;
    }
}
