/// <summary>
/// Gives a button its click, its look while a gamepad has selected it, and three ways to be drawn that its screen chooses.
/// They change the look alone: whether the button answers is up to the screen.
/// </summary>
public sealed class ButtonAddOns : Component, ISelected
{
    /// <summary>
    /// PingPong pulses the size, HighlightInImage brightens an image, and HighlightInRampColor
    /// raises the contrast of a UIColorFX.
    /// </summary>
    public enum ButtonAnim { None, PingPong, HighlightInImage, HighlightInRampColor }

    public enum ERenderedAs { None, Normal, Disabled, Highlighted }

    private const float ExtraContrast = 0.6f, ExtraValue = 0.4f, HighlightedScale = 1.2f, PulseSize = 0.08f, PulsesASecond = 1.5f;

    private static readonly Colour disabledFace = Colour.White, disabledOutline = Colour.Hex("76B0BF"), disabledUnderlay = Colour.Hex("413B6F"),
        disabledPlain = new(0.5f, 0.5f, 0.5f);

    /// <summary>The image on this object is a sign for those who play with a gamepad.</summary>
    [Stored] public bool m_hasImageRequiredForJoypads;
    [Stored] public ButtonAnim m_useButtonAnim;
    [Stored] public bool m_playSound = true;

    /// <summary>What lights up; the button's own image unless another one is named.</summary>
    [Stored, Optional("then the image of its own object is meant")] public Image? m_buttonImage;

    private Button? m_button;
    private UIColorFX? m_colorFx;
    /// <summary>
    /// Contrast before any highlight. Lighting up adds to this value and going dark returns to it.
    /// </summary>
    private float m_colorFxBaseContrast;
    private Colour mColorBase = Colour.White;
    private Colour m_originalFaceColor, m_originalOutlineColor, m_originalUnderlineColor;
    /// <summary>
    /// m_saveOriginalColors is true until the label's colours have been stored.
    /// m_buttonStatesAllowed stays false unless PrepareHighlight has run, and then being selected
    /// changes nothing.
    /// </summary>
    private bool m_saveOriginalColors = true, m_buttonStatesAllowed, isPulsing;
    private double pulseBegan;

    /// <summary>
    /// Starts as None, which none of the RenderAs methods asks for, so the first call of any of
    /// them takes effect.
    /// </summary>
    public ERenderedAs RenderedAs { get; private set; }

    public Button? GetButton() => m_button.OrNone();

    protected override void Wake()
    {
        if (m_hasImageRequiredForJoypads && !UIJoystickLayer.HasJoypad) HideImage();
        m_button = Get<Button>();
        // Without a button neither the highlight nor the sound is set up.
        if (!m_button.Alive()) return;
        if (!UIJoystickLayer.HasJoypad) WaitForKeys(m_button);
        m_buttonImage = m_buttonImage.OrNone() ?? Get<Image>();
        if (m_useButtonAnim != ButtonAnim.None && UIJoystickLayer.HasJoypad) PrepareHighlight();
        if (m_playSound) m_button.Clicked += PlayButtonSound;
    }

    /// <summary>Without a gamepad nothing leads to the button, until the player uses the keys in its place.</summary>
    private void WaitForKeys(Button button)
    {
        // A button that was closed to navigation on purpose must stay so; OpenToKeys would
        // otherwise open it.
        if (button.Navigation == Navigation.None) return;
        button.Navigation = Navigation.None;
        Interface.KeysUsed += OpenToKeys;
    }

    /// <summary>
    /// Takes itself off the event first, so it runs once for a button. m_button is set here, as
    /// only Wake subscribes, after its check.
    /// </summary>
    private void OpenToKeys()
    {
        Interface.KeysUsed -= OpenToKeys;
        m_button!.Navigation = Navigation.Automatic;
    }

    /// <summary>
    /// The event belongs to Interface and would go on calling a removed button if the keys were
    /// never used. Taking off a handler that is not on it does nothing.
    /// </summary>
    protected override void Removed() => Interface.KeysUsed -= OpenToKeys;

    private void HideImage()
    {
        if (Get<Image>() is { } image) image.On = false;
        else ZELK.ZELKLogger.LogError("ButtonAddOns: <Image> component not found at: " + Thing.Name, this);
    }

    /// <summary>
    /// Notes the look at rest, so it has to run before anything lights the button up. Wake calls it
    /// only with a gamepad present and an animation chosen.
    /// </summary>
    private void PrepareHighlight()
    {
        m_buttonStatesAllowed = true;
        if (m_useButtonAnim == ButtonAnim.HighlightInRampColor)
        {
            m_colorFx = Thing.GetBelow<UIColorFX>(withInactive: true);
            if (m_colorFx.Alive()) m_colorFxBaseContrast = m_colorFx.contrast;
        }
        if (m_useButtonAnim == ButtonAnim.HighlightInImage && m_buttonImage.Alive()) mColorBase = m_buttonImage.Colour;
    }

    public static void PlayButtonSound()
    {
        if (Deza._Instance.OrNone()?._SoundPlayer.OrNone() is { } sounds)
        {
            sounds.PlaySoundEffectAtPos(Sfx.sfx_button, Vector3.Zero);
        }
    }

    public void SetImageColor(Colour colour) { if (Get<Image>() is { } image) image.Colour = colour; }

    // ---- selected by a gamepad

    public void GotSelected()
    {
        if (!m_buttonStatesAllowed) return;
        LightUp();
        if (m_useButtonAnim != ButtonAnim.PingPong) return;
        (isPulsing, pulseBegan) = (true, Clock.RealNow);
    }

    /// <summary>
    /// Undoes what GotSelected did from the stored base values. The size is reset only if it was
    /// pulsing, so a scale set by other means is left alone.
    /// </summary>
    public void GotDeselected()
    {
        if (!m_buttonStatesAllowed) return;
        if (m_useButtonAnim == ButtonAnim.HighlightInRampColor && m_colorFx.Alive()) m_colorFx.contrast = m_colorFxBaseContrast;
        if (m_useButtonAnim == ButtonAnim.HighlightInImage && m_buttonImage.Alive()) m_buttonImage.Colour = mColorBase;
        if (isPulsing) Thing.LocalScale = Vector3.One;
        isPulsing = false;
    }

    protected override void Frame()
    {
        if (!isPulsing) return;
        // The difference is taken in double and only then cut to float, which keeps the swing
        // smooth after a long time of running.
        var swing = MathF.Sin((float)(Clock.RealNow - pulseBegan) * PulsesASecond * MathF.Tau);
        // The swing from -1 to 1 becomes a scale from 1 to 1.08, so the button never shrinks below
        // its own size. A pulse begins in the middle, at 1.04.
        Thing.LocalScale = new Vector3(1 + PulseSize * 0.5f * (1 + swing));
    }

    /// <summary>
    /// Works from the stored base and not from the present look, so lighting up twice adds nothing.
    /// For None and PingPong it does nothing.
    /// </summary>
    private void LightUp()
    {
        if (m_useButtonAnim == ButtonAnim.HighlightInRampColor && m_colorFx.Alive()) m_colorFx.contrast = m_colorFxBaseContrast + ExtraContrast;
        if (m_useButtonAnim == ButtonAnim.HighlightInImage && m_buttonImage.Alive()) m_buttonImage.Colour = Brighter(mColorBase);
    }

    /// <summary>Same hue and saturation, more light.</summary>
    private static Colour Brighter(Colour colour)
    {
        // The largest channel is raised by ExtraValue and the others by the same factor: (0.5,
        // 0.25, 0) has value 0.5 and factor 1.8, which gives (0.9, 0.45, 0). Black has no hue to
        // keep and would divide by zero, so it becomes a grey of 0.4.
        var value = MathF.Max(colour.R, MathF.Max(colour.G, colour.B));
        return value <= 0 ? new Colour(ExtraValue, ExtraValue, ExtraValue, colour.A) : colour * ((value + ExtraValue) / value);
    }

    // ---- drawn as the screen wants it

    public void RenderAs_Disabled()
    {
        if (!Take(ERenderedAs.Disabled)) return;
        if (Get<UIColorFX>() is { } effect) effect.saturation = -1;
        if (Label() is not { } label) return;
        // Has to come before the colours are overwritten, as RenderAs_Normal restores what is
        // stored here.
        SaveColours(label);
        if (UIColorFX.IsPlain(label)) label.Colour = disabledPlain;
        else (label.Colour, label.Outline, label.Underlay) = (disabledFace, disabledOutline, disabledUnderlay);
    }

    /// <summary>
    /// Takes back what the other two looks change: saturation, label colours, highlight and size.
    /// As the first look of all it stores the label's colours and writes the same ones back.
    /// </summary>
    public void RenderAs_Normal()
    {
        if (!Take(ERenderedAs.Normal)) return;
        if (Get<UIColorFX>() is { } effect) effect.saturation = 0;
        if (Label() is { } label)
        {
            SaveColours(label);
            label.Colour = m_originalFaceColor;
            label.Outline = m_originalOutlineColor;
            label.Underlay = m_originalUnderlineColor;
        }
        if (m_useButtonAnim == ButtonAnim.HighlightInRampColor && m_colorFx.Alive()) m_colorFx.contrast = m_colorFxBaseContrast;
        if (m_useButtonAnim == ButtonAnim.HighlightInImage && m_buttonImage.Alive()) m_buttonImage.Colour = mColorBase;
        Thing.LocalScale = Vector3.One;
    }

    public void RenderAs_Highlighted()
    {
        if (!Take(ERenderedAs.Highlighted)) return;
        LightUp();
        Thing.LocalScale = new Vector3(HighlightedScale);
    }

    /// <summary>
    /// False when the button already has this look, so a screen may ask for it again and again at
    /// little cost. Colours changed elsewhere in between are therefore not put right by a repeated
    /// call.
    /// </summary>
    private bool Take(ERenderedAs look)
    {
        if (RenderedAs == look) return false;
        RenderedAs = look;
        return true;
    }

    /// <summary>One with a line around its letters comes before plain ones.</summary>
    private Label? Label()
    {
        // Labels that are switched off count too. Without any label the result is null, and the
        // callers leave the text alone.
        var labels = Thing.GetAllBelow<Label>(withInactive: true);
        return labels.Find(static label => !UIColorFX.IsPlain(label)) ?? (labels.Count > 0 ? labels[0] : null);
    }

    private void SaveColours(Label label)
    {
        // Stores once only. A later call may find the disabled colours on the label, and storing
        // those would lose the real ones.
        if (!m_saveOriginalColors) return;
        m_saveOriginalColors = false;
        m_originalFaceColor = label.Colour;
        m_originalOutlineColor = label.Outline;
        m_originalUnderlineColor = label.Underlay;
    }
}
