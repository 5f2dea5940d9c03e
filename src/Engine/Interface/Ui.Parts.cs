/*
 * Puts together buttons, bars, switches, sliders, scroll views and framed panels from the simple
 * pieces Panel, Image, Label and Area. A builder makes a root below the parent, hangs the parts
 * into it and returns the piece the caller goes on working with, which is not always the root.
 * Toggles and sliders get their state before the handler is attached, so building one does not
 * call it. Margins given to Stretch run left, bottom, right, top.
 */
namespace SharkTide.Engine;

/// <summary>Builders for what has several parts.</summary>
public static partial class Ui
{
    /// <summary>A button with an icon; round where it is as wide as high. Keys never begin at one that only leads back.</summary>
    public static Button IconButton(Thing parent, Sprite icon, Skin skin, Spot at, float size, Action? handler = null, string? name = null)
    {
        // The empty text makes Button return before it creates a label, so the icon stands alone.
        // The name comes from the icon, since there is no text to take it from.
        var button = Button(parent, "", skin.Round, at, new Vector2(size), handler, name ?? "Button " + icon.Name);
        // Raised by half the lip, the icon sits in the middle of the face above it: a lip of 8
        // lifts it by 4.
        Image(button.Thing, icon, new Vector2(0, skin.LipHeight / 2), new Vector2(size * 0.6f)).IsTouchable = false;
        // Only these two icons are recognised; a button that leads back under another icon must
        // have this set by its caller.
        button.ComesLast = icon == Icons.Return || icon == Icons.Cross;
        return button;
    }

    /// <summary>A button with an icon before its text.</summary>
    public static Button Button(Thing parent, Sprite icon, string text, Skin skin, Spot at, Vector2 size, Action? handler = null, string? name = null)
    {
        // The text must not be empty: only then does the plain Button make the label that is
        // fetched below.
        var button = Button(parent, text, skin, at, size, handler, name);
        var edge = size.Y * 0.62f;
        Image(button.Thing, icon, size: new Vector2(edge)).Area.Pin(Side.Left, size.Y * 0.28f, skin.LipHeight / 2);
        // Replaces the margins the plain button set. At a height of 100 the icon spans 28 to 90
        // and the text begins at 94.
        button.Thing.GetBelow<Label>(withInactive: true)!.Area.Stretch(size.Y * 0.32f + edge, skin.LipHeight, size.Y * 0.3f);
        return button;
    }

    /// <summary>A bar in a dark frame; set the <see cref="Engine.Image.Filled"/> of the result.</summary>
    public static Image Bar(Thing parent, Skin filling, Spot at, Vector2 size, float filled = 1, string name = "Bar")
    {
        var frame = Panel(parent, Skin.Pill, at, size, name);
        frame.IsTouchable = false;
        // The size given here does not last, as Stretch ties the filling to the frame, 6 in from
        // each edge. The filling is what the caller gets; to move the whole bar, move its parent.
        var bar = Panel(frame.Thing, filling, default, size, "Fill");
        bar.Area.Stretch(6, 6, 6, 6);
        bar.Filling = Engine.Filling.FromLeft;
        bar.FillKeepsEnds = true;
        bar.Filled = filled;
        bar.IsTouchable = false;
        return bar;
    }

    /// <summary>A dark pill with an icon and a number; set the text of the result.</summary>
    public static Label Counter(Thing parent, Sprite icon, string text, Spot at, Vector2 size, string name = "Counter")
    {
        var pill = Panel(parent, Skin.Pill, at, size, name);
        // Slightly higher than the pill and pushed out to the left: at a height of 50 the icon is
        // 53 wide and spans -6 to 47, and the label's room begins at 53.
        var edge = size.Y * 1.06f;
        Image(pill.Thing, icon, size: new Vector2(edge)).Area.Pin(Side.Left, -size.Y * 0.12f);
        var label = Label(pill.Thing, text, size.Y * 0.6f, style: Texts.Plain, name: "Amount");
        label.Area.Stretch(edge, 0, size.Y * 0.36f);
        (label.Align, label.Fits) = (Side.Right, true);
        return label;
    }

    /// <summary>A switch that slides between off and on.</summary>
    public static Toggle Toggle(Thing parent, bool isOn, Spot at, Action<bool>? handler = null, string name = "Toggle")
    {
        // The size is fixed because the knobs are placed by number: 32 from the centre plus a
        // radius of 30 leaves 4 to the end of the pill, as much as above and below.
        var size = new Vector2(132, 68);
        var root = Area(parent, name, at, size).Thing;
        var off = Panel(root, Skin.Pill, default, size, "Off");
        Panel(off.Thing, Skin.Cannot.Round, new Vector2(-32, 0), new Vector2(60, 60), "Knob");
        var on = Panel(root, Skin.GreenPill, default, size, "On");
        Panel(on.Thing, Skin.Knob, new Vector2(32, 0), new Vector2(60, 60), "Knob");
        var toggle = root.Add<Toggle>();
        // Both states are complete pictures with a knob of their own, and the toggle shows one and
        // hides the other.
        toggle.Looks(on.Thing, off.Thing);
        toggle.ShowWithoutEvent(isOn);
        if (handler != null) toggle.Changed += handler;
        return toggle;
    }

    /// <summary>A box with a tick.</summary>
    public static Toggle TickBox(Thing parent, bool isOn, Spot at, float size = 68, Action<bool>? handler = null, string name = "Tick")
    {
        var root = Panel(parent, Skin.Box, at, new Vector2(size), name).Thing;
        var tick = Image(root, Icons.Tick, default, new Vector2(size * 0.95f));
        tick.IsTouchable = false;
        var toggle = root.Add<Toggle>();
        // There is no look for off: the box stays visible and only the tick comes and goes.
        toggle.Looks(tick.Thing, null);
        toggle.ShowWithoutEvent(isOn);
        if (handler != null) toggle.Changed += handler;
        return toggle;
    }

    /// <summary>
    /// A knob on a track for choosing a value from least to most. The handler is attached last, so
    /// it does not hear the starting value.
    /// </summary>
    public static Slider Slider(Thing parent, float least, float most, float value, Spot at, float width, Action<float>? handler = null, string name = "Slider")
    {
        var root = Area(parent, name, at, new Vector2(width, 74)).Thing;
        var track = Panel(root, Skin.Pill, default, new Vector2(width, 38), "Track");
        var filling = Panel(track.Thing, Skin.Gold, default, default, "Fill");
        filling.Area.Stretch(5, 5, 5, 5);
        (filling.Filling, filling.FillKeepsEnds) = (Engine.Filling.FromLeft, true);
        // The knob's way is 28 shorter than the track at each end. A knob centred on its end
        // reaches 36 further, and so stands 8 beyond the track.
        var room = Area(root, "Way", default, new Vector2(width - 56, 74));
        var knob = Panel(room.Thing, Skin.Knob, default, new Vector2(72), "Knob");
        var slider = root.Add<Slider>();
        slider.Least = least;
        slider.Most = most;
        slider.Value = value;
        slider.Looks(knob.Area, filling);
        if (handler != null) slider.Changed += handler;
        return slider;
    }

    /// <summary>
    /// A window to scroll in. Put elements below its content: they stand in a column that grows with them, or in a row
    /// when it scrolls sideways.
    /// </summary>
    public static ScrollView Scroll(Thing parent, Spot at, Vector2 size, float spacing = 16, bool isHorizontal = false, string name = "Scroll")
    {
        var root = Area(parent, name, at, size).Thing;
        // Invisible, but it gives the pointer something to meet in the gaps between elements too.
        root.Add<Image>().Colour = Colour.Clear;
        root.Add<Mask>();
        var content = Area(root, "Content", default, size);
        Line line = isHorizontal ? content.Thing.Add<Row>() : content.Thing.Add<Column>();
        line.Spacing = new Vector2(spacing);
        line.Align = isHorizontal ? Side.Left : Side.Top;
        // Only the direction of scrolling follows the elements; across it the content keeps the
        // window's size.
        var fit = content.Thing.Add<Fit>();
        (fit.Width, fit.Height) = (isHorizontal, !isHorizontal);
        // Holds the beginning in place, so that added elements extend the content to the right or
        // downwards.
        content.Pin(isHorizontal ? Side.Left : Side.Top);
        var scroll = root.Add<ScrollView>();
        scroll.Content = content;
        scroll.IsHorizontal = isHorizontal;
        scroll.IsVertical = !isHorizontal;
        return scroll;
    }

    /// <summary>A bar beside a scroll view; it lies along its longer side.</summary>
    public static ScrollBar ScrollBar(Thing parent, ScrollView view, Spot at, Vector2 size, string name = "ScrollBar")
    {
        var track = Image(parent, null, at, size, name);
        var knob = Image(track.Thing, null, default, size, "Knob");
        (track.Colour, knob.Colour) = (Colour.Hex("0A335F"), Colour.Hex("FFB31C"));
        // The direction comes from the bar's own size and not from the view: 20 by 400 is upright,
        // and so is a square.
        var bar = track.Thing.Add<ScrollBar>();
        (bar.View, bar.IsHorizontal, bar.Knob) = (view, size.X > size.Y, knob.Area.Stretch(4, 4, 4, 4));
        return bar;
    }

    /// <summary>A framed panel with its title on a ribbon; gives back the rectangle for its content.</summary>
    public static Area Frame(Thing parent, string title, Spot at, Vector2 size, Action? close = null, string name = "Frame")
    {
        var panel = Panel(parent, Skin.Panel, at, size, name).Thing;
        panel.Add<Cover>();
        var well = Panel(panel, Skin.Well, default, default, "Well");
        well.Area.Stretch(34, 34, 34, 84);
        // Takes 72 percent of the width up to 760: a frame of 1000 gets 720, one of 1200 gets 760
        // instead of 864.
        var ribbon = Panel(panel, Skin.Go, default, new Vector2(MathF.Min(size.X * 0.72f, 760), 108), "Ribbon");
        // Stands 40 above the panel's edge, so 68 of its 108 lie inside, and the well, which
        // begins at 84, stays clear of it.
        ribbon.Area.Pin(Side.Top, 0, 40);
        var label = Label(ribbon.Thing, title, 58, style: Skin.Go.Text, name: "Title");
        label.Area.Stretch(40, 10, 40, 2);
        label.Fits = true;
        // Pin replaces the default spot and sets the button 22 beyond the corner both ways.
        if (close != null) IconButton(panel, Icons.Cross, Skin.Danger, default, 92, close, "CloseButton").Thing.Get<Area>()!.Pin(Side.TopRight, 22, 22);
        var content = Full(panel, "Content");
        // Lies 20 inside the well on each side, though it is a child of the panel; change both
        // sets of margins together.
        content.Stretch(54, 54, 54, 104);
        return content;
    }

    /// <summary>
    /// Reuses an arrangement of this type if the thing has one, so calling it again only changes
    /// the spacing, which is the same across and down.
    /// </summary>
    public static T Arrange<T>(Thing thing, float spacing = 16) where T : Arrangement, new()
    {
        var arrangement = thing.GetOrAdd<T>();
        arrangement.Spacing = new Vector2(spacing);
        return arrangement;
    }
}
