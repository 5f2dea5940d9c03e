/// <summary>How the player holds a device that steers by tilting: a puck that follows it, and how finely it steers.</summary>
public sealed class ControlCalibration : Component
{
    /// <summary>Below these distances the device counts as level, and as tilting.</summary>
    public const float TOLERANCE_GREEN = 0.35f, TOLERANCE_YELLOW = 0.7f;

    /// <summary>Seconds for which it has to be held level.</summary>
    public const float COUNTDOWN_DURATION = 2;

    private const float Dimmed = 0.6f, SecondsUntilSaved = 0.2f;

    private static readonly Colour green = new(0, 1, 0);

    /// <summary>Once tilt has been the way to steer, it stays chosen until the player flips the switch.</summary>
    public static bool m_tiltEnabled;

    [Stored] public Area m_range = null!, m_puck = null!;
    [Stored] public Slider m_slider = null!;
    [Stored] public Sprite m_normalPuck = null!, m_tiltPuck = null!, m_warningPuck = null!;
    [Stored] public Thing m_switchOn = null!, m_switchOff = null!, m_touchGroup = null!;
    [Stored] public ButtonAddOns m_calibrateButtonAddOns = null!;

    private List<Graphic> m_canvasRenderers = [];
    private Image m_puckImage = null!;
    private GameInput m_gameInput = null!;

    /// <summary>How far from level the device was in the last frame.</summary>
    public double PuckDistance { get; private set; }

    protected override void Wake()
    {
        m_gameInput = Deza._Instance._GameInput;
        m_slider.Value = m_gameInput.tiltSensitivity;
        m_puckImage = m_puck.Get<Image>()!;
        m_canvasRenderers = m_touchGroup.GetAllBelow<Graphic>();
        m_tiltEnabled |= GameInput.CurrentControlMethod == ControlMethod.tilt;
    }

    protected override void FirstFrame() => CheckTiltState();

    public void CheckTiltState()
    {
        (m_switchOn.On, m_switchOff.On) = (m_tiltEnabled, !m_tiltEnabled);
        m_slider.IsInteractable = m_calibrateButtonAddOns.GetButton()!.IsInteractable = m_tiltEnabled;
        if (m_tiltEnabled) m_calibrateButtonAddOns.RenderAs_Normal(); else m_calibrateButtonAddOns.RenderAs_Disabled();
        foreach (var graphic in m_canvasRenderers) graphic.Alpha = m_tiltEnabled ? 1 : Dimmed;
    }

    protected override void Frame()
    {
        if (!m_tiltEnabled || !m_puck.Alive()) return;
        var tilt = new Vector2(m_gameInput.tiltX, m_gameInput.tiltY);
        m_puck.Offset = tilt * m_range.Size / 2;
        PuckDistance = tilt.Length();
        m_puckImage.Colour = PuckDistance < TOLERANCE_GREEN ? green : Colour.White;
        m_puckImage.Sprite = PuckDistance < TOLERANCE_YELLOW ? m_tiltPuck
            : m_gameInput.isDodgyCalibratePosition ? m_warningPuck : m_normalPuck;
    }

    public void OnCalibrateClicked() => m_gameInput.CalibrateTilt();
    public void OnSliderChanged(float value) => m_gameInput.tiltSensitivity = value;

    public void SwtichTilt()
    {
        m_tiltEnabled = !m_tiltEnabled;
        GameInput.CurrentControlMethod = m_tiltEnabled ? ControlMethod.tilt : ControlMethod.touch;
        ZELKAnalytics.ReportControlChoice(GameInput.CurrentControlMethod);
        CheckTiltState();
        Deza.Wait(SecondsUntilSaved, static () => Deza.SaveGame());
    }
}
