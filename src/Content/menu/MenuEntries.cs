using SharkTide.Content.frontend;

namespace SharkTide.Content.menu;

/// <summary>The kinds of button that stand around the shark. Each has a child "AnchorNotification" for a globe.</summary>
internal static class MenuEntries
{
    /// <summary>The edition turns the equip button by this many degrees; its tag leans back by most of them.</summary>
    public const float EquipTurned = -12;

    public static readonly Skin Violet = Coloured("E9A6FF", "9A3FE6", "6420A8", "46147C");
    public static readonly Skin Teal = Coloured("7CF2DA", "14A9A6", "0A7379", "07545C");

    /// <summary>Dark glass: the picture on it is what one sees.</summary>
    private static readonly Skin glass = new()
    {
        Top = Colour.Hex("3C9BD8"), Bottom = Colour.Hex("16528F"), RimWidth = 4, Radius = 200, Gloss = 0.35f, Shadow = 0.4f,
    };

    private static Skin Coloured(string top, string bottom, string lip, string line) => new()
    {
        Top = Colour.Hex(top), Bottom = Colour.Hex(bottom), Lip = Colour.Hex(lip), LipHeight = 9, Gloss = 0.8f, Radius = 40,
        Text = Texts.Plain with { Outline = Colour.Hex(line), Underlay = Colour.Hex(line), OutlineWidth = 0.08f },
    };

    /// <summary>A picture ("Image_Icon") on a disc, with its name below: for the two sides.</summary>
    public static Button Round(Thing parent, MenuPlace place, Sprite icon, string key, Action? handler, string name)
    {
        var thing = place.Make(parent, name).Thing;
        var button = thing.Add<Button>();
        if (handler != null) button.Clicked += handler;
        Ui.Panel(thing, glass, new Vector2(0, 12), new Vector2(102), "Disc");
        Ui.Image(thing, icon, new Vector2(0, 16), new Vector2(80), "Image_Icon").IsTouchable = false;
        Frames.Text(thing, key, 28, new Vector2(0, -46), new Vector2(132, 38), name: "Caption");
        Ui.Area(thing, "AnchorNotification", new Vector2(42, 48), new Vector2(10));
        return button;
    }

    /// <summary>A countdown across the top of a round button.</summary>
    public static Label Countdown(Button round, string name = "Text_CountTime")
    {
        var label = Ui.Label(round.Thing, "", 24, new Vector2(0, 60), new Vector2(132, 32), Texts.Golden, name);
        label.Fits = true;
        return label;
    }

    /// <summary>A square with a picture ("Image_Icon") and a name: for the other ways to play.</summary>
    public static Button Tile(Thing parent, MenuPlace place, Sprite icon, string key, Skin skin, Action? handler, string name)
    {
        var button = Ui.Button(parent, "", skin, place.Offset, place.Size, handler, name);
        Ui.Image(button.Thing, icon, new Vector2(0, 22), new Vector2(88), "Image_Icon").IsTouchable = false;
        Frames.Text(button.Thing, key, 30, new Vector2(0, -38), new Vector2(124, 40), skin.Text, "Caption");
        Ui.Area(button.Thing, "AnchorNotification", place.Size / 2 - new Vector2(14), new Vector2(10));
        return button;
    }

    /// <summary>A lock on a tile's corner, and below the tile a line for the shark that it takes.</summary>
    public static (Thing Locked, Label Tip) Padlock(Thing tile) => Padlock(tile, new Vector2(56, 55), -92);

    public static (Thing Locked, Label Tip) Padlock(Thing button, Vector2 at, float tipY)
    {
        var locked = Ui.Full(button, "Locked").Thing;
        var disc = Ui.Panel(locked, Skin.Cannot, at, new Vector2(64));
        disc.IsTouchable = Ui.Image(disc.Thing, Icons.Lock, new Vector2(0, 3), new Vector2(42)).IsTouchable = false;
        var plate = Ui.Panel(locked, Skin.Pill, new Vector2(0, tipY), new Vector2(150, 38), "Plate");
        plate.IsTouchable = false;
        return (locked, economy.OfferParts.Line(plate.Thing, "Tip", 24, default, 138));
    }

    /// <summary>A wide button with a picture before its name.</summary>
    public static Button Wide(Thing parent, MenuPlace place, Sprite icon, string key, Skin skin, Action? handler, string name)
    {
        var button = Frames.Button(parent, icon, key, skin, place.Offset, place.Size, handler, name);
        button.Thing.GetBelow<Label>(withInactive: true)!.TextSize = 56;
        Ui.Area(button.Thing, "AnchorNotification", place.Size / 2 - new Vector2(18), new Vector2(10));
        return button;
    }

    /// <summary>A cell of the grid below the purse.</summary>
    public static Button Small(Thing grid, string key, Action? handler, string name)
    {
        var button = Frames.Button(grid, key, glass, default, MenuPlaces.RightGridCell, handler, name);
        button.Thing.GetBelow<Label>(withInactive: true)!.TextSize = 26;
        return button;
    }

    /// <summary>The grid below the purse, for <see cref="Small"/> buttons.</summary>
    public static Grid RightGrid(Thing panel)
    {
        var grid = Ui.Arrange<Grid>(MenuPlaces.RightGrid.Make(panel, "RightGrid").Thing, 12);
        (grid.CellSize, grid.Columns, grid.Align) = (MenuPlaces.RightGridCell, 3, Side.Right);
        return grid;
    }

    /// <summary>The face that the edition gives to the equip button.</summary>
    public static Image EquipTag(Thing panel)
    {
        var tag = Ui.Panel(panel, Skin.Buy, default, MenuPlaces.Equip.Size, "Equip");
        Ui.Image(tag.Thing, MenuIcons.Equip, new Vector2(-72, 14), new Vector2(128), "Hat").IsTouchable = false;
        return tag;
    }

    /// <summary>A red disc that tells by how much a shark is cheaper, with its countdown below.</summary>
    public static SharkDiscountView DiscountBadge(Thing parent, Spot at)
    {
        var disc = Ui.Panel(parent, Skin.Danger.Round, at, new Vector2(110), "Discount");
        disc.IsTouchable = false;
        var view = disc.Thing.Add<SharkDiscountView>();
        view.m_discountLabel = Ui.Label(disc.Thing, "", 36, new Vector2(0, 5), new Vector2(94, 50), Skin.Danger.Text, "Percentage");
        view.m_discountLabel.Fits = true;
        var plate = Ui.Panel(disc.Thing, Skin.Pill, new Vector2(0, -52), new Vector2(150, 36), "Plate");
        plate.IsTouchable = false;
        view.m_TimeLeftLabel = Ui.Label(plate.Thing, "", 24, default, new Vector2(136, 34), Texts.Plain, "TimeLeft");
        view.m_TimeLeftLabel.Fits = true;
        disc.Thing.On = false;
        return view;
    }
}
