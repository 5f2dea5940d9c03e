/// <summary>The round button of one power. Eating fills it; when it is full it lights up, and a press fires the power.</summary>
[FrameOrder(-60)]
public sealed class UIHudAbility : Component
{
    public enum EType { Portal, AtomicBreath, VoidMouth, WhipOfChaos, HeartBeat, GhostShark, SonicScream, Roar, Toxic }

    /// <summary>
    /// A second tap counts only while no more than this has passed since the first, measured in
    /// RealDelta.
    /// </summary>
    private const float DoubleTapSeconds = 2;

    [Stored] public EType m_abilityType;
    [Stored] public Button m_abilityButton = null!;
    [Stored] public Image m_abilityFill = null!;

    /// <summary>Shown while it is full.</summary>
    [Stored] public Thing m_abilityCompleted = null!;
    [Stored, Optional("then the main fill changes its colour")] public Image? m_abilitySecondFill;
    [Stored] public Colour m_completedColor = Colour.White, m_normalColor = Colour.White;
    private float m_amount;
    /// <summary>
    /// The charge that counts as full, and the divisor of the shown share: at 50, an amount of 25
    /// fills half the button.
    /// </summary>
    [Stored] public float m_maxFoodNeeded = 1;
    private ZELK.EmissionFading? m_emission;
    private bool m_isButtonEnabled;
    private int m_tapsDone;
    private float m_tapsTime;
    /// <summary>
    /// Whether the remote was touched in the previous frame and in this one; a tap is the step from
    /// false to true.
    /// </summary>
    private bool m_oldTapPos, m_tapPos;
    private bool m_buttonHidden;

    /// <summary>The button of that shark; most have none.</summary>
    public static EType? TypeOf(SharkType shark) => ZELK.ButtonPower.Of(shark)?.Button;

    private ZELK.ButtonPower Power => ZELK.ButtonPower.Of(m_abilityType);

    /// <summary>The charge. It stays empty while the power is at work.</summary>
    public float AbilityAmount
    {
        get => m_amount;
        set
        {
            // While the power is at work whatever is written becomes 0, so eating then does not
            // recharge it. The amount itself has no upper limit: 60 of 50 is kept as 60, and only
            // the share stops at 1.
            m_amount = IsPlayerAbilityActivated() ? 0 : value;
            var share = Maths.Clamp01(m_amount / m_maxFoodNeeded);
            var wasReady = m_isButtonEnabled;
            m_isButtonEnabled = share >= 1;
            // Called only on the step from not full to full, so further food on a full button does
            // not announce it again. The flag is set already, and whoever listens finds the power
            // ready.
            if (m_isButtonEnabled && !wasReady) OnAbilityReady();
            ShowCharge(share);
        }
    }

    private void ShowCharge(float share)
    {
        m_abilityFill.Filled = share;
        m_abilityCompleted.On = m_isButtonEnabled;
        if (m_emission.Alive()) m_emission.Blink = m_isButtonEnabled;
        if (m_abilitySecondFill.Alive()) m_abilitySecondFill.Colour = m_isButtonEnabled ? m_completedColor : m_normalColor;
        else m_abilityFill.Colour = m_isButtonEnabled ? m_completedColor : Colour.White;
    }

    protected override void Wake()
    {
        // Looked up once. Without a player at this moment it stays null, and ShowCharge leaves out
        // the blinking.
        m_emission = GameLogic.player?.Get<ZELK.EmissionFading>();
        HideAbilityButton(false);
    }

    protected override void FirstFrame() => AbilityAmount = 0;

    /// <summary>The button of another shark never shows.</summary>
    public void HideAbilityButton(bool value)
    {
        // Asking to show is overruled when the type differs. For a shark without a power TypeOf
        // gives null, which equals no type, so its buttons all stay hidden.
        m_buttonHidden = value || TypeOf(Deza._Instance._SharkStats.currentShark) != m_abilityType;
        Thing.On = !m_buttonHidden;
    }

    public bool IsHidden => m_buttonHidden;
    public bool IsAbilityAvailable() => m_isButtonEnabled && !m_buttonHidden;

    public bool IsPlayerAbilityActivated() => GameLogic.player is { } shark && Power.IsInUse(shark);
    public void OnAbilityReady() { if (GameLogic.player is { } shark) Power.OnReady?.Invoke(shark); }

    /// <summary>The power empties the charge itself.</summary>
    public void OnButton_Ability()
    {
        if (m_isButtonEnabled && !IsPlayerAbilityActivated() && GameLogic.player is { isDead: false } shark) Power.Fire(shark);
    }

    /// <summary>
    /// Concerns clicks alone; whether the power is charged is kept apart in m_isButtonEnabled.
    /// </summary>
    public void SetAbilityEnabledZELK(bool value) => m_abilityButton.IsInteractable = value;

    /// <summary>In this edition the button always takes a click.</summary>
    public void SetAbilityEnabled(bool value) => SetAbilityEnabledZELK(true);

    // ---- key, pad and remote

    protected override void Frame()
    {
        if (App.paused || !IsAbilityAvailable() || GameLogic.player is not { isDead: false }) return;
        if (PlatformUtils.hack_ignoreJoystick || PlatformUtils.Instance.mIgnoreJoystickControl || IsPlayerAbilityActivated()) return;
        // Input is read only after the checks above, so a press before the button is full is not
        // remembered, and taps on the remote are not counted until then.
        if (Input.IsDown("Power") || IsPressedOnController()) OnButton_Ability();
    }

    /// <summary>
    /// A connected pad goes first: the remote's taps are looked at only without one.
    /// </summary>
    private bool IsPressedOnController() => ZELKControllerMapper.Instance is { } pad
        && (pad.ControllerConnected ? pad.GetButtonDown("BUTTON_R1") : pad.RemoteConnected && IsDoubleTap());

    private bool IsDoubleTap()
    {
        if (m_tapsDone > 0) m_tapsTime += Clock.RealDelta;
        if (m_tapsTime > DoubleTapSeconds) (m_tapsDone, m_tapsTime) = (0, 0);
        (m_oldTapPos, m_tapPos) = (m_tapPos, App.gameInput.GetTapPosition());
        // A held touch counts once, as the counter rises only on a new touch. Taps at 0 and 1.5
        // seconds fire; with taps at 0 and 2.5 the first has lapsed, and the second counts as a
        // new first.
        if (m_oldTapPos || !m_tapPos || ++m_tapsDone < 2) return false;
        (m_tapsDone, m_tapsTime) = (0, 0);
        return true;
    }
}
