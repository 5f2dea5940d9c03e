/*
 * Mixes a colour for one of three swatches at a time and writes it to the material of the view
 * given last. SetMaterialToChange comes before that: it reads the three colours, keeps them as
 * originals and chooses the first part. OnPartChanged then moves to another swatch and loads its
 * colour into the sliders through CurrentColor. OnValueChanged goes the other way, from the value
 * of one bar to swatch and material.
 */
using static ColorGrid;

/// <summary>Colours three parts of a material freely, by hue, saturation and brightness. No screen has one.</summary>
[Unplaced("skins are painted from a palette, which takes one click")]
public sealed class ColorPicker : Component
{
    public enum BarType { Hue, Saturation, Brightness }

    public delegate void OnColorChangedDelegate();

    public OnColorChangedDelegate? OnColorChanged;

    [Stored] public Image m_colorPart1 = null!, m_colorPart2 = null!, m_colorPart3 = null!;
    [Stored] public Slider m_hueSlider = null!, m_saturationSlider = null!, m_brightnessSlider = null!;
    [Stored] public Area m_selector = null!;

    private Image m_currentPart = null!;
    /// <summary>
    /// The mix of the chosen part, kept apart from its colour so that one bar can change while the
    /// other two values hold.
    /// </summary>
    private float m_hue, m_saturation, m_brightness;
    private View? m_currentRenderer;
    private Colour m_colorROriginal = new(0.5f, 0.5f, 0.5f), m_colorGOriginal = new(0.5f, 0.5f, 0.5f), m_colorBOriginal = new(0.5f, 0.5f, 0.5f);

    public float H => m_hue;
    public float S => m_saturation;
    public float V => m_brightness;

    /// <summary>Of the chosen part; the sliders follow it.</summary>
    public Colour CurrentColor
    {
        get => m_currentPart.Colour;
        set
        {
            // The swatch takes the colour in the same step that splits it into hue, saturation and
            // brightness. The material is not written here.
            var hsv = HSVUtil.ConvertRgbToHsv(m_currentPart.Colour = value);
            m_hue = hsv.normalizedH;
            m_saturation = hsv.normalizedS;
            m_brightness = hsv.normalizedV;
            m_hueSlider.Value = m_hue;
            m_saturationSlider.Value = m_saturation;
            m_brightnessSlider.Value = m_brightness;
        }
    }

    protected override void Wake()
    {
        // Marks the first part without reading its colour; the sliders follow once CurrentColor is
        // set.
        Choose(m_colorPart1);
        foreach (var part in (Image[])[m_colorPart1, m_colorPart2, m_colorPart3]) SetTrigger(part);
    }

    private void Choose(Image part) => (m_currentPart, m_selector.Thing.Position) = (part, part.Thing.Position);

    public void SetTrigger(Image part) => part.Thing.GetOrAdd<Button>().Clicked += () => OnPartChanged(part);

    public void OnPartChanged(Image part)
    {
        // A second click on the chosen part leaves its mix as it is.
        if (part == m_currentPart) return;
        Choose(part);
        CurrentColor = part.Colour;
    }

    public void OnValueChanged(BarType bar, float value)
    {
        (bar == BarType.Hue ? ref m_hue : ref bar == BarType.Saturation ? ref m_saturation : ref m_brightness) = value;
        // The hue is kept from 0 to 1 and converted in degrees, so 0.5 becomes 180. Setting
        // CurrentColor instead would work the mix out again from the colour, and a grey has no hue
        // to give back.
        m_currentPart.Colour = HSVUtil.ConvertHsvToRgb(m_hue * 360.0, m_saturation, m_brightness, 1);
        // Whatever is neither the first nor the second part counts as the third.
        var property = m_currentPart == m_colorPart1 ? ID_COLOR_R : m_currentPart == m_colorPart2 ? ID_COLOR_G : ID_COLOR_B;
        if (m_currentRenderer.Alive()) m_currentRenderer.OwnMaterial.Set(property, m_currentPart.Colour);
        OnColorChanged?.Invoke();
    }

    public void SetMaterialToChange(View renderer)
    {
        m_currentRenderer = renderer;
        m_colorPart1.Colour = m_colorROriginal = renderer.OwnMaterial.GetColour(ID_COLOR_R);
        m_colorPart2.Colour = m_colorGOriginal = renderer.OwnMaterial.GetColour(ID_COLOR_G);
        m_colorPart3.Colour = m_colorBOriginal = renderer.OwnMaterial.GetColour(ID_COLOR_B);
        // Not through OnPartChanged, which returns early if the first part is chosen already and
        // would leave the sliders on the previous material's colour.
        Choose(m_colorPart1);
        CurrentColor = m_colorPart1.Colour;
    }

    public void ResetColors()
    {
        // The originals are those read by the last SetMaterialToChange.
        if (m_currentRenderer.Alive())
            m_currentRenderer.OwnMaterial.Set(ID_COLOR_R, m_colorROriginal).Set(ID_COLOR_G, m_colorGOriginal).Set(ID_COLOR_B, m_colorBOriginal);
    }
}
