/// <summary>Before a run the page closes by itself, once the device has been held level for long enough.</summary>
public sealed partial class Popup_ShowControlsOrCalibration
{
    [Stored] public Thing m_layerCalibration = null!, m_touchSwitch = null!;
    [Stored] public Label m_calibrationLabel = null!;

    private ControlCalibration? m_calibration;
    private bool m_isCalibrating, m_startCounter, m_calibrateFromOptions;
    /// <summary>
    /// Seconds the device must still be held level. It is refilled in full, never topped up by
    /// parts.
    /// </summary>
    private float m_calibrateTime;

    /// <summary>
    /// Shows the page but does not start the countdown, which waits for OnCalibrate. With
    /// fromOptions there is a close button and Frame never closes the page.
    /// </summary>
    public void SetupCalibrate(bool fromOptions)
    {
        ShowClosePopupButton = m_calibrateFromOptions = fromOptions;
        m_layerCalibration.On = m_isCalibrating = true;
        m_calibration = Thing.GetBelow<ControlCalibration>();
        Show(m_calibrationLabel, false);
        m_calibrateTime = ControlCalibration.COUNTDOWN_DURATION;
        ButtonSelectedForJoystick = m_layerCalibration.FindBelow("ButtonCalibrate");
        m_touchSwitch.On = fromOptions;
    }

    public void OnCalibrate()
    {
        Deza._Instance._GameInput.CalibrateTilt();
        m_startCounter = true;
    }

    protected override void Frame()
    {
        base.Frame();
        ListenToBack();
        if (IsPopupOver() || !m_isCalibrating || !m_startCounter || !m_calibration.Alive() || m_calibrateFromOptions) return;
        Show(m_calibrationLabel, true);
        var isLevel = m_calibration.PuckDistance < ControlCalibration.TOLERANCE_GREEN;
        SetTitleId(isLevel ? "FE_POPUP_CALIBRATION_CAPTION_RIGHT" : "FE_POPUP_CALIBRATION_TITLE");
        // One frame out of tolerance refills the countdown, so only an unbroken hold counts. The
        // page closes a frame after the time has dropped below zero: with 0.01 left and a frame of
        // 0.02 it becomes -0.01, the label reads 0.0, and the next level frame closes.
        if (!isLevel) m_calibrateTime = ControlCalibration.COUNTDOWN_DURATION;
        else if (m_calibrateTime >= 0) m_calibrateTime -= Clock.RealDelta;
        else Close(ECloseAction.AcceptButton, false);
        m_calibrationLabel.Text = isLevel ? MathF.Max(0, m_calibrateTime).ToString("0.0") : "";
    }
}
