/*
 * Checks single interface components on a bare canvas, without starting a run. The constructor
 * makes the sheet on which most tests build their widgets; a test then changes the widget, lets
 * frames or seconds pass where the result needs an update, and compares sizes, offsets, colours or
 * state. The two bar tests configure a template first and then examine the copy made from it. The
 * last test needs no widget and calls the native binding directly.
 */
namespace SharkTide.GameTests;

public sealed class WidgetTests : Screens
{
    private readonly Thing sheet;

    public WidgetTests() => sheet = Ui.Canvas("Sheet");

    /// <summary>
    /// The width grows in a straight line from 279 at health 0 to 964 at 650, and stays there
    /// beyond it. Half of 650 gives 279 + 685 / 2 = 621.5.
    /// </summary>
    [Theory]
    [InlineData(0, 279)]
    [InlineData(325, 621.5f)]
    [InlineData(650, 964)]
    [InlineData(2000, 964)]
    public void A_large_shark_has_a_long_bar(float health, float width)
    {
        var slider = Ui.Slider(sheet, 0, 1, 0, default, 500);
        var bar = slider.Thing.Add<UIFillBarSlider>();
        bar.m_slider = slider;
        // From here on bar is the copy, so m_slider has to be set on the template before this
        // line.
        bar = Templates.Make(slider.Thing, under: sheet).Get<UIFillBarSlider>()!;
        bar.SetSize(health);
        bar.SetMaxValue(health);
        bar.Value = health / 2;
        Assert.Equal((width, health / 2), (bar.Get<Area>()!.Width, bar.Value));
    }

    [Fact]
    public void A_bar_without_a_maximum_is_empty()
    {
        var fill = Ui.Panel(sheet, Skin.Gold, default, new Vector2(300, 40));
        var bar = fill.Thing.Add<UIFillBar>();
        (bar.m_fill, bar.m_background) = (fill, Ui.Panel(sheet, Skin.Pill, default, new Vector2(313, 50)));
        bar = Templates.Make(fill.Thing, under: sheet).Get<UIFillBar>()!;
        // With no maximum set, a value of 5 must give a fill of 0 and not the result of a division
        // by zero. Once MaxValue is 20 the same value fills 5 / 20 = 0.25.
        bar.Value = 5;
        Assert.Equal(0, bar.m_fill!.Filled);
        bar.MaxValue = 20;
        bar.Value = 5;
        Assert.Equal(0.25f, bar.m_fill.Filled);
        // A maximum of 20 must not shrink the bar: fill and background keep the 300 and 313 they
        // were built with. A maximum of 900 widens the fill to 900.
        bar.CalculateWidth();
        Assert.Equal((300f, 313f), (bar.m_fill.Area.Width, bar.m_background!.Area.Width));
        bar.MaxValue = 900;
        bar.CalculateWidth();
        Assert.Equal(900, bar.m_fill.Area.Width);
    }

    /// <summary>
    /// Four of the five items are placed, going down from 450 degrees. Without skipMaxAngle both
    /// ends of the circle are used, so the step is 360 / 3 = 120 and the last item, at 90, lands on
    /// the first. With it the step is 360 / 4 = 90 and the end stays free.
    /// </summary>
    [Theory]
    [InlineData(false, "450 330 210 90")]
    [InlineData(true, "450 360 270 180")]
    public void Things_stand_in_a_circle(bool skipsLast, string angles)
    {
        var circle = Ui.Area(sheet, "Circle").Thing.Add<CircularLayout>();
        for (var i = 0; i < 5; i++) Ui.Area(circle.Thing, "Item");
        circle.Thing.Children[2].On = false;
        (circle.radius, circle.skipMaxAngle) = (100, skipsLast);
        var wanted = Array.ConvertAll(angles.Split(' '), static text => float.Parse(text, System.Globalization.CultureInfo.InvariantCulture) * MathF.PI / 180);
        var n = 0;
        foreach (var child in circle.Thing.Children)
        {
            // A child that is off keeps a zero offset and takes up no angle, so n must not advance
            // for it.
            if (!child.On) { Assert.Equal(Vector2.Zero, child.Get<Area>()!.Offset); continue; }
            var at = child.Get<Area>()!.Offset;
            Assert.Equal((MathF.Round(100 * MathF.Cos(wanted[n])), MathF.Round(100 * MathF.Sin(wanted[n]))), (MathF.Round(at.X), MathF.Round(at.Y)));
            n++;
        }
    }

    [Fact]
    public void A_strip_rests_on_an_element()
    {
        var content = Ui.Area(sheet, "Content");
        for (var i = 0; i < 4; i++) Ui.Area(content.Thing, "Element", new Vector2(i * 300, 0));
        var strip = Ui.Area(sheet, "Strip").Thing.Add<ScrollSnapContent>();
        (strip.m_content, strip.m_center) = (content, Ui.Area(sheet, "Centre"));
        strip.Setup();
        strip.SetCurrentElement(2, false);
        Seconds(3);
        // The elements stand 300 apart, so resting on index 2 puts the content at -2 * 300 = -600.
        Assert.Equal((-600f, 2, false), (content.Offset.X, strip.GetCurrendIndex(), strip.IsScrolling));
        strip.StartDrag();
        // At -340 element 1 is 40 away and element 2 is 260 away, so the index changes to 1 during
        // the drag. The content itself must stay where the drag put it until EndDrag, and then
        // settle at -300.
        content.Offset = new Vector2(-340, 0);
        Frames(5);
        Assert.Equal((-340f, 1), (content.Offset.X, strip.GetCurrendIndex()));
        strip.EndDrag();
        Seconds(2);
        Assert.Equal(-300, content.Offset.X, 0.5f);
    }

    [Fact]
    public void Without_a_gamepad_a_button_is_reached_only_once_the_keys_are_used()
    {
        var button = Ui.Button(Root.m_topLayer, "开始", Skin.Go, default, new Vector2(900, 400));
        button.Thing.Add<ButtonAddOns>();
        Frames(1);
        Assert.Equal(Navigation.None, button.Navigation);
        // A direction given by key must reach the button although its Navigation was None a frame
        // earlier.
        Interface.Go(Vector2.UnitX);
        Assert.True(button.IsSelected);
    }

    [Fact]
    public void A_button_gets_its_colours_back()
    {
        var button = Ui.Button(sheet, "开始", Skin.Go, default, new Vector2(300, 100));
        var looks = button.Thing.Add<ButtonAddOns>();
        var effect = button.Thing.Add<UIColorFX>();
        var label = button.Thing.GetBelow<Label>()!;
        // The label's three colours are read before the first change, since they are the measure
        // for what RenderAs_Normal must restore.
        var before = (label.Colour, label.Outline, label.Underlay);
        looks.RenderAs_Disabled();
        Frames(2);
        Assert.Equal(-1, button.Get<Image>()!.Effect!.Saturation);
        Assert.NotEqual(before, (label.Colour, label.Outline, label.Underlay));
        looks.RenderAs_Highlighted();
        Assert.Equal(1.2f, button.Thing.LocalScale.X);
        looks.RenderAs_Normal();
        Frames(2);
        Assert.Equal((0f, before, 1f), (effect.saturation, (label.Colour, label.Outline, label.Underlay), button.Thing.LocalScale.X));
        Assert.Equal(0, button.Get<Image>()!.Effect!.Saturation);
    }

    [Fact]
    public void An_effect_reaches_what_is_added_and_ends_with_its_owner()
    {
        var panel = Ui.Panel(sheet, Skin.Panel, default, new Vector2(300));
        var effect = panel.Thing.Add<UIColorFX>();
        effect.brightness = 0.3f;
        // The image is added after the effect was set up, so it can get its brightness only if the
        // effect looks for new children later on.
        var late = Ui.Image(panel.Thing, Icons.Coin);
        Frames(2);
        Assert.Equal(0.3f, late.Effect!.Brightness);
        // The ramp is for the object's own picture alone.
        effect.colorRampEnabled = true;
        Assert.Equal(0, late.Effect.Brightness);
        // Switching the ramp on has just reset the child's brightness to 0. After SetMaterialDirty
        // and two frames it is 0.3 again, and panel and child no longer share one effect object.
        effect.SetMaterialDirty();
        Frames(2);
        Assert.Equal((0.3f, true), (late.Effect!.Brightness, panel.Effect != late.Effect));
        // Keeps hold of the effect object, so that the last check reads the one that was in use
        // whatever the image refers to after the removal.
        var worn = late.Effect;
        effect.RemoveNow();
        Assert.Equal(0, worn.Brightness);
    }

    [Fact]
    public void A_panel_fades_in_game_time_and_leaves()
    {
        var panel = Ui.Full(sheet, "Fade").Thing.Add<Image>().Thing.Add<FadePanel>();
        panel.FadeIn(0.5f);
        Seconds(0.25f);
        App.paused = true;
        var alpha = panel.Get<Image>()!.Colour.A;
        Seconds(1);
        // A whole second passes in the pause, twice the length of the fade, yet the alpha must not
        // move and the fade must still count as running.
        Assert.Equal((true, alpha), (panel.IsFading(), panel.Get<Image>()!.Colour.A));
        Assert.Equal(0.5f, alpha, 0.1f);
        App.paused = false;
        // 0.25 seconds before the pause and 0.3 after it exceed the fade's 0.5, so it has ended
        // and the panel has switched itself off.
        Seconds(0.3f);
        Assert.Equal((false, false), (panel.IsFading(), panel.Thing.On));
    }

    /// <summary>
    /// {0} and {1} mark the ends of the link and vanish from the visible text, while {2} and {x}
    /// are no such marks and stay as written.
    /// </summary>
    [Theory]
    [InlineData("看{0}规则{1}，{2}和{x}都留着", "看规则，{2}和{x}都留着", true)]
    [InlineData("没有链接", "没有链接", false)]
    public void Words_lead_to_a_page(string text, string seen, bool hasLink)
    {
        var label = Ui.Label(sheet, text, 40, default, new Vector2(900, 60));
        label.Thing.Add<Vexa_OpenLink>().url = "https://example.org/rules";
        Frames(1);
        Assert.Equal(seen, System.Text.RegularExpressions.Regex.Replace(label.Text, "<[^>]*>", ""));
        var found = false;
        // Probes the line in steps of 10 instead of computing where the linked words stand; one
        // hit is enough.
        for (var x = 500; x < 1400; x += 10) found |= label.LinkAt(new Vector2(x, 540)) == "https://example.org/rules";
        Assert.Equal(hasLink, found);
    }

    [Theory]
    [InlineData("file:///etc/passwd")]
    [InlineData("javascript:alert(1)")]
    [InlineData("--help")]
    [InlineData("")]
    public void Only_pages_of_the_web_are_opened(string address) => Assert.False(ZELKNativeBinding.OpenURL(address));
}
