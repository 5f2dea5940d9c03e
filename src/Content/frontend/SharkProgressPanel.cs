/*
 * Builds the strip that shows a shark's progress and stores its parts in a
 * UIMenu_Main_SharkProgress, which it returns. ForMenu and ForResults both start from Build, which
 * lays out name, slots, bar and description; the first then adds the upgrade button, the second a
 * bar for the old progress and a burst. Build ends by turning off touch for what it has made, so
 * whatever must be pressed has to be added afterwards. Powers is a separate template that makes
 * three rows of five segments.
 */
namespace SharkTide.Content.frontend;

/// <summary>Name, icon, level slots and the bar to the next level, for the menu and for the results.</summary>
internal static class SharkProgressPanel
{
    /// <summary>
    /// Sets both the length of m_levelSlots and the width of a slot, since the row is shared out
    /// evenly.
    /// </summary>
    private const int Slots = 10;
    private const float Edge = 24, Gap = 6;

    /// <summary>Slots are painted grey; these give them their colours.</summary>
    private static readonly Picture normal = Ramp("C24E00", "FFC024", "FFF8C0"), overTen = Ramp("5A12A8", "C84CFF", "FFD8FF"),
        highest = Ramp("0E7A2A", "5CE04A", "E8FFC0");

    /// <summary>
    /// Pure greys, so that the hue comes from the ramp laid over them and one skin can serve the
    /// three colour sets.
    /// </summary>
    private static readonly Skin lit = new()
    {
        Top = Colour.Hex("E8E8E8"), Bottom = Colour.Hex("7C7C7C"), RimWidth = 0, Radius = 200, Shadow = 0, Gloss = 0.9f,
    };

    /// <summary>
    /// A strip 32 wide and 1 high, running from dark through middle to light, with the middle
    /// colour at 0.6. At x = 0.3 it is halfway from dark to middle, at x = 0.8 halfway from middle
    /// to light.
    /// </summary>
    private static Picture Ramp(string dark, string middle, string light) => Picture.Paint(32, 1, (x, _) =>
        x < 0.6f ? Colour.Lerp(Colour.Hex(dark), Colour.Hex(middle), x / 0.6f) : Colour.Lerp(Colour.Hex(middle), Colour.Hex(light), (x - 0.6f) / 0.4f));

    /// <summary>
    /// For the main menu: hang it on the upper edge. To the right of the shark's levels stand those of its powers, and the button to
    /// raise them.
    /// </summary>
    public static UIMenu_Main_SharkProgress ForMenu(Thing parent, Spot at, Action openUpgrades)
    {
        // The levels get 920 of the 1250, so the rest on the right stays free for the powers and
        // the button. The button spans 472 to 600, inside the panel's edge at 625.
        var panel = Build(parent, at, new Vector2(1250, 156), 920, hasIcon: true);
        // Made after Build, whose last loop would otherwise have turned off its touch as well.
        var button = Ui.Button(panel.m_panel!, "", Skin.Buy, new Vector2(536, 0), new Vector2(128, 122), openUpgrades, "BtnUpgrades").Thing;
        var arrow = Ui.Image(button, Icons.Up, new Vector2(0, 5), new Vector2(84));
        var words = Ui.Panel(button, Skin.Gold, Side.Bottom.At(0, -34), new Vector2(150, 50), "Affordable");
        Frames.Text(words.Thing, "FE_MENU_CAN_UPGRADE", 32, default, new Vector2(130, 44));
        arrow.IsTouchable = false;
        var call = button.Add<UpgradeCall>();
        call.Panel = panel;
        call.Arrow = arrow.Thing;
        call.Words = words.Thing;
        panel.m_upgradesButton = button;
        return panel;
    }

    /// <summary>For the results: what was there before the run, and what has been added to it.</summary>
    public static UIMenu_Main_SharkProgress ForResults(Thing parent, Spot at, float width)
    {
        var panel = Build(parent, at, new Vector2(width, 156), width, hasIcon: false);
        var bar = panel.m_levelBar!.Get<Area>()!;
        var (old, fill) = Bar(panel.m_panel!, "BarOld", bar.Offset, bar.Size);
        // Taking the front bar's index pushes that bar one place on, so the old bar is drawn just
        // behind it and not on top as the newest child.
        old.Thing.SiblingIndex = panel.m_levelBar.Thing.SiblingIndex;
        fill.IsAdditive = false;
        (panel.m_levelBarOld, panel.m_levelBarOldImg) = (old, fill);
        // The front bar has no frame of its own, so that the new part is seen behind it.
        panel.m_levelBar.Get<Image>()!.Colour = Colour.Clear;
        // Both fills have the same gold skin; darkening the front one lets the eye tell them
        // apart.
        panel.m_levelBarImg!.Effect = new ColourEffect { Brightness = -0.14f };
        panel.m_levelVfx = Burst(panel.m_levelsContainer!, "LevelBurst", 14);
        return panel;
    }

    /// <summary>
    /// The levelsWidth is the part of the panel, counted from its left edge, that name, slots and
    /// bar may use. Places are counted from the panel's middle, so the left edge is at -size.X / 2.
    /// </summary>
    private static UIMenu_Main_SharkProgress Build(Thing parent, Spot at, Vector2 size, float levelsWidth, bool hasIcon)
    {
        var root = Ui.Area(parent, "SharkProgress", at, size).Thing;
        var panel = root.Add<UIMenu_Main_SharkProgress>();
        var back = Ui.Panel(root, Skin.Panel, default, size, "Panel");
        back.IsTouchable = false;
        var plate = panel.m_panel = back.Thing;
        var left = -size.X / 2 + Edge;
        var right = -size.X / 2 + levelsWidth - Edge;
        if (hasIcon)
        {
            panel.m_sharkIcon = Ui.Image(plate, null, new Vector2(left + 56, 0), new Vector2(118), "Icon");
            panel.m_sharkIcon.KeepsShape = true;
            left += 128;
        }
        // For the menu, left is -625 + 24 + 128 = -473 and right is -625 + 920 - 24 = 271, which
        // gives a middle of -101 and a width of 744.
        var (middle, width) = ((left + right) / 2, right - left);
        // The name takes 60 percent of the width from the left and the level 38 percent from the
        // right, so 2 percent is left between them.
        panel.m_sharkName = Line(plate, "Name", 42, new Vector2(left + width * 0.3f, UIMenu_Main_SharkProgress.NameAboveLevels),
            new Vector2(width * 0.6f, 58), Side.Left, Texts.Headline);
        panel.m_level = Line(plate, "Level", 38, new Vector2(right - width * 0.19f, 38), new Vector2(width * 0.38f, 54), Side.Right, Texts.Golden);
        // Lies on the very spot of the bar, so just one of the two should be visible at a time.
        panel.m_maxLvlLabel = Frames.Text(plate, "FE_PROGRESS_MAX", 34, new Vector2(middle, -46), new Vector2(width, 46), Texts.Golden, "Highest").Thing;
        // It stands alone, and has the whole panel.
        var end = size.X / 2 - Edge;
        panel.m_sharkDescription = Line(plate, "Description", 32, new Vector2((left + end) / 2, -28), new Vector2(end - left, 80), Side.Left, Texts.Small);
        panel.m_sharkDescription.Wraps = true;
        Slot(panel, plate, middle, width);
        (panel.m_levelBar, panel.m_levelBarImg) = Bar(plate, "Bar", new Vector2(middle, -46), new Vector2(width, 30));
        panel.m_maxLevelVfx = Burst(plate, "HighestBurst", 26);
        panel.m_colorNormal = normal;
        panel.m_colorOverLevel10 = overTen;
        panel.m_colorMaxLevel = highest;
        panel.m_colorBarEvolved = Colour.Hex("F0A8FF");
        // Runs last, so that it reaches the slots, bar and texts made above, hidden ones too, and
        // they do not catch touches meant for something else.
        foreach (var graphic in plate.GetAllBelow<Graphic>(withInactive: true)) graphic.IsTouchable = false;
        return panel;
    }

    /// <summary>
    /// Long texts shrink to fit the room, but not below 24, so keep the given size at 24 or more.
    /// </summary>
    private static Label Line(Thing plate, string name, float size, Vector2 at, Vector2 room, Vector2 align, TextStyle style)
    {
        var label = Ui.Label(plate, "", size, at, room, style, name);
        label.Align = align;
        label.Fits = true;
        label.LeastSize = 24;
        return label;
    }

    /// <summary>
    /// Lays the slots from edge to edge of the row. The added Gap makes up for the last slot having
    /// none after it: a width of 744 gives steps of 75 and slots of 69, with centres from -337.5 to
    /// 337.5 and outer edges at -372 and 372.
    /// </summary>
    private static void Slot(UIMenu_Main_SharkProgress panel, Thing plate, float middle, float width)
    {
        var row = panel.m_levelsContainer = Ui.Area(plate, "Levels", new Vector2(middle, -6), new Vector2(width, 38)).Thing;
        var each = (width + Gap) / Slots;
        panel.m_levelSlots = new Thing[Slots];
        for (var i = 0; i < Slots; i++)
        {
            var at = new Vector2(-width / 2 + each * (i + 0.5f) - Gap / 2, 0);
            var hollow = Ui.Panel(row, Skin.Pill, at, new Vector2(each - Gap, 34), "Slot").Thing;
            var light = Ui.Panel(hollow, lit, default, default, "Lit");
            light.Area.Stretch(5, 5, 5, 5);
            var colour = light.Thing.Add<UIColorFX>();
            (colour.colorRampEnabled, colour.colorRamp) = (true, normal);
            // The lit part is stored and not the hollow around it, so that switching a level off
            // leaves an empty slot.
            panel.m_levelSlots[i] = light.Thing;
        }
    }

    /// <summary>
    /// The slider sits on the frame itself, which is why ForResults can get the frame's Area and
    /// Image from it. The fill is cut off from the left and keeps its rounded ends.
    /// </summary>
    private static (Slider Bar, Image Fill) Bar(Thing plate, string name, Vector2 at, Vector2 size)
    {
        var frame = Ui.Panel(plate, Skin.Pill, at, size, name).Thing;
        var fill = Ui.Panel(frame, Skin.Gold, default, default, "Fill");
        fill.Area.Stretch(5, 5, 5, 5);
        (fill.Filling, fill.FillKeepsEnds) = (Filling.FromLeft, true);
        var bar = frame.Add<Slider>();
        // Keeps keys and gamepads from moving the selection onto a bar that is just for show.
        bar.Navigation = Navigation.None;
        bar.Looks(null, fill);
        return (bar, fill);
    }

    /// <summary>
    /// The area gets no size; the count is all that differs between the callers, besides the parent
    /// and the name.
    /// </summary>
    private static Sparks Burst(Thing parent, string name, int count)
    {
        var burst = Ui.Area(parent, name).Thing.Add<Sparks>();
        burst.m_count = count;
        return burst;
    }

    // ---- the powers

    [Template("prefabs/EvolveAttributes")]
    private static void Powers(Thing root)
    {
        // The rows are 34 high and 38 apart, so they take up 110 of the 122.
        root.Add<Area>().Size = new Vector2(130, 122);
        var view = root.Add<QZM.EvolveAttributes>();
        view.bite = Power(root, "Bite", Icons.Fish, 38);
        view.speed = Power(root, "Speed", Icons.Fin, 0);
        view.boost = Power(root, "Boost", Icons.Bolt, -38);
    }

    /// <summary>
    /// Builds one row: an icon and five segments, stored from left to right, so index 0 is the one
    /// nearest the icon.
    /// </summary>
    private static QZM.QZMEvolveAttribute Power(Thing root, string name, Sprite icon, float y)
    {
        var row = Ui.Area(root, name, new Vector2(0, y), new Vector2(130, 34)).Thing;
        Ui.Image(row, icon, Side.Left.At(-8), new Vector2(36)).IsTouchable = false;
        var levels = row.Add<QZM.QZMEvolveAttribute>();
        levels.segments = new Image[5];
        for (var i = 0; i < 5; i++)
        {
            // Steps of 20 with segments 16 wide leave gaps of 4; the offsets run from 32 to 112.
            levels.segments[i] = Ui.Area(row, "Segment", Side.Left.At(32 + i * 20), new Vector2(16, 24)).Thing.Add<Image>();
            levels.segments[i].IsTouchable = false;
        }
        return levels;
    }
}
