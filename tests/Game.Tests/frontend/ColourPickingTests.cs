/*
 * Tests the conversion between RGB and HSV, and the colour picker that recolours a creature's
 * material. The first test converts each colour both ways and compares with known values. The
 * second wires a picker by hand, lets its sliders feed OnValueChanged, and reads the outcome from
 * the material.
 */
namespace SharkTide.GameTests;

public sealed class ColourPickingTests : FreshGame
{
    /// <summary>
    /// Grey 0.5 gives a V of 127/255: 0.5 * 255 = 127.5 is cut to a whole step. The way back
    /// therefore misses by about 0.0034, within the 0.005 allowed.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, 0, 1, 1)]
    [InlineData(0.5f, 0.5f, 0.5f, 0, 0, 127 / 255.0)]
    [InlineData(0, 1, 1, 180, 1, 1)]
    [InlineData(0.2f, 0.2f, 1, 240, 0.8, 1)]
    [InlineData(1, 0, 0.2f, 348, 1, 1)]
    public void Colours_go_to_hues_and_back(float r, float g, float b, double h, double s, double v)
    {
        var hsv = HSVUtil.ConvertRgbToHsv(new Colour(r, g, b));
        Assert.True(Math.Abs(hsv.H - h) + Math.Abs(hsv.S - s) + Math.Abs(hsv.V - v) < 1e-6, hsv.ToString());
        var back = HSVUtil.ConvertHsvToRgb(h == 0 ? 360 : h, s, v, 1);
        Assert.True(Vector3.Distance(new Vector3(r, g, b), new Vector3(back.R, back.G, back.B)) < 0.005f);
    }

    [Fact]
    public void Sliders_colour_the_chosen_part_alone_until_it_is_reset()
    {
        var root = Ui.Canvas("Picker");
        // Off until its parts and sliders are set, so that the picker starts with them in place.
        root.On = false;
        var picker = root.Add<ColorPicker>();
        Image Part() => Ui.Image(root, null);
        Slider Bar(ColorPicker.BarType bar) => Ui.Slider(root, 0, 1, 0, default, 300, value => picker.OnValueChanged(bar, value));
        (picker.m_colorPart1, picker.m_colorPart2, picker.m_colorPart3, picker.m_selector) = (Part(), Part(), Part(), Part().Area);
        (picker.m_hueSlider, picker.m_saturationSlider, picker.m_brightnessSlider) =
            (Bar(ColorPicker.BarType.Hue), Bar(ColorPicker.BarType.Saturation), Bar(ColorPicker.BarType.Brightness));
        root.On = true;
        var (red, cyan, view) = (new Colour(1, 0, 0), new Colour(0, 1, 1), new Thing("Body").Add<MeshView>());
        view.Material = new Material("creature").Set("_ColorR", Colour.White).Set("_ColorG", red).Set("_ColorB", red);
        picker.SetMaterialToChange(view);
        picker.m_colorPart2.Get<Button>()!.Click();
        // Half of the hue circle is 180 degrees, which turns red into cyan.
        picker.m_hueSlider.Value = 0.5f;
        Assert.Equal((Colour.White, cyan), (view.OwnMaterial.GetColour("_ColorR"), view.OwnMaterial.GetColour("_ColorG")));
        picker.ResetColors();
        // The reset gives the material its red again, while the picker keeps the cyan.
        Assert.Equal((red, cyan), (view.OwnMaterial.GetColour("_ColorG"), picker.CurrentColor));
    }
}
