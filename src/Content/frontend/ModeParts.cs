/*
 * Holds the skins and small building blocks that several mode screens share, so that these look
 * alike. Most blocks wrap a call to Ui, set what the screens have in common and return the part
 * that the caller will change later. LeftAligned and Hidden return what they were given, so they
 * can end a chain. Rules and Gauge are larger pieces that work out the places of their parts
 * themselves.
 */
using SharkTide.Content.frontend.store;
using SharkTide.Content.pictures;

namespace SharkTide.Content.frontend;

/// <summary>What the screens of the clean-up and of the invaders are made of.</summary>
internal static class ModeParts
{
    /// <summary>Dark glass, through which the painting behind is still seen.</summary>
    public static readonly Skin Glass = new()
    {
        Top = Colour.Hex("06183099"), Bottom = Colour.Hex("061830B8"), RimWidth = 0, Radius = 36, Shadow = 0,
    };

    /// <summary>To be tinted.</summary>
    public static readonly Skin Blank = new() { Top = Colour.White, Bottom = Colour.Hex("D0D0D0"), RimWidth = 0, Radius = 22, Shadow = 0 };

    /// <summary>What can be collected.</summary>
    public static readonly Skin Lit = Card("B4F878", "2CA040", "FFF09A");

    /// <summary>
    /// The rim is white unless a colour is given; width, rounding and gloss are the same for all
    /// cards.
    /// </summary>
    public static Skin Card(string top, string bottom, string rim = "FFFFFF") =>
        new() { Top = Colour.Hex(top), Bottom = Colour.Hex(bottom), Rim = Colour.Hex(rim), RimWidth = 4, Radius = 26, Gloss = 0.2f };

    /// <summary>A picture that lets the pointer through.</summary>
    public static Image Picture(Thing parent, Sprite? sprite, Spot at, float size, string? name = null)
    {
        var image = Ui.Image(parent, sprite, at, new Vector2(size), name);
        (image.IsTouchable, image.KeepsShape) = (false, true);
        return image;
    }

    public static Label LeftAligned(this Label label)
    {
        label.Align = Side.Left;
        return label;
    }

    /// <summary>
    /// Switches the Thing off at once and returns it, so a part can be made, hidden and stored in
    /// one expression.
    /// </summary>
    public static Thing Hidden(this Thing thing)
    {
        thing.On = false;
        return thing;
    }

    /// <summary>A bar that only shows.</summary>
    public static Slider Bar(Thing parent, Skin filling, Spot at, Vector2 size)
    {
        var fill = Ui.Bar(parent, filling, at, size, 0);
        // The slider goes on the parent of the filling, which is the whole bar; the filling alone
        // is what it resizes.
        var slider = fill.Thing.Parent!.Add<Slider>();
        slider.Navigation = Navigation.None;
        slider.IsInteractable = slider.Moves = false;
        // Without this the bar would look greyed out, as it takes no input.
        slider.LooksDisabled = false;
        slider.Looks(null, fill);
        return slider;
    }

    /// <summary>A red dot that says that something waits; hidden.</summary>
    public static Thing Badge(Thing parent, Spot at, string name)
    {
        var dot = Ui.Panel(parent, Skin.Danger.Round, at, new Vector2(48), name);
        dot.IsTouchable = false;
        Ui.Label(dot.Thing, "!", 30, new Vector2(0, 3), new Vector2(40));
        return dot.Thing.Hidden();
    }

    public static Thing NewBadge(Thing parent, Spot at)
    {
        var tag = Ui.Panel(parent, Skin.Danger.Round, at, new Vector2(68, 48), "NewHint");
        tag.IsTouchable = false;
        Frames.Text(tag.Thing, "QZM_MOD_NEW", 26, new Vector2(0, 4), new Vector2(58, 36), Skin.Danger.Text);
        return tag.Thing.Hidden();
    }

    public static Thing Tick(Thing parent, Spot at, float size)
    {
        var tick = Picture(parent, Icons.Tick, at, size, "Tick");
        tick.Colour = OfferParts.TickGreen;
        return tick.Thing.Hidden();
    }

    /// <summary>Rules below each other, each with a picture.</summary>
    public static void Rules(Thing parent, Vector2 first, float width, params (Sprite Picture, string Key)[] rules)
    {
        // Rules are 140 apart and their texts 124 high. With a width of 800 the picture covers
        // -400 to -300 from the middle, and the text -270 to 400.
        for (var i = 0; i < rules.Length; i++)
        {
            var at = first - new Vector2(0, 140 * i);
            Picture(parent, rules[i].Picture, at - new Vector2(width / 2 - 50, 0), 100);
            Frames.Text(parent, rules[i].Key, 36, at + new Vector2(65, 0), new Vector2(width - 130, 124), Texts.Small).LeftAligned().Wraps = true;
        }
    }

    /// <summary>A tube that fills from below and an arrow ("Amount") that wanders from one height to another, three times enlarged.</summary>
    public static (Area Arrow, Thing[] Parts) Gauge(Thing parent, Vector2 at, float low, float high)
    {
        const int count = 10;
        const float zoom = 3;
        // The parts include both ends, so ten parts have nine steps between them: from -45 to 45
        // the step is 10 and the middle 0.
        var (middle, step) = ((low + high) / 2, (high - low) / (count - 1));
        Ui.Panel(parent, Skin.Box, at, new Vector2(110, step * count * zoom + 26), "Tube");
        Picture(parent, ModePictures.TrashKing, at + new Vector2(0, step * count * zoom / 2 + 50), 100);
        // Low and high are in units before enlarging and need not lie around zero. Moving the
        // gauge down by the enlarged middle puts the centre of the range exactly at the given
        // place, inside the tube.
        var gauge = Ui.Area(parent, "Gauge", at - new Vector2(0, middle * zoom)).Thing;
        gauge.LocalScale = new Vector3(zoom);
        var tube = Ui.Area(gauge, "VacuumIcon").Thing;
        for (var i = 0; i < count; i++)
        {
            // Part i stands at low + i * step, coloured from green at the bottom to yellow at the
            // top. The 1f makes the division a fractional one; with whole numbers all but the last
            // part would be green.
            Ui.Image(tube, null, new Vector2(0, low + i * step), new Vector2(27, step - 2), "Part").Colour =
                Colour.Lerp(Colour.Hex("5CE070"), Colour.Hex("FFD040"), i / (count - 1f));
        }
        // The arrow hangs on the gauge and not on the tube, so the children of the tube are just
        // the ten parts, from the lowest up. It starts at low, and whoever moves it works in the
        // units of low and high.
        return (Picture(gauge, ModePictures.Arrow, new Vector2(32, low), 22, "Amount").Area, [.. tube.Children]);
    }
}
