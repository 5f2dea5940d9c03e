using SharkTide.Content.frontend;
using SharkTide.Content.frontend.store;
using SharkTide.Content.pictures;

namespace SharkTide.Content.menu;

/// <summary>The kinds of button that stand around the shark. Each has a child "AnchorNotification" for a globe.</summary>
internal static class MenuEntries
{
    /// <summary>The edition turns the equip button by this many degrees; its tag leans back by most of them.</summary>
    public const float EquipTurned = -12;

    private const float Disc = 92;

    private static readonly Rect discAndCaption = new(-56, -58, 112, 110);

    public static readonly Skin Violet = Coloured("E9A6FF", "9A3FE6", "6420A8", "46147C");
    public static readonly Skin Teal = Coloured("7CF2DA", "14A9A6", "0A7379", "07545C");

    /// <summary>Dark glass: the picture on it is what one sees.</summary>
    private static readonly Skin glass = new()
    {
        Top = Colour.Hex("2678B8"), Bottom = Colour.Hex("124478"), Rim = Colour.Hex("6FB8E4"), RimWidth = 3, Radius = 200, Gloss = 0.2f,
        Shadow = 0.3f,
    };

    /// <summary>Plain dusk: under small print, and over what is locked.</summary>
    private static readonly Skin dusk = new() { Top = Colour.Hex("0C3560"), Bottom = Colour.Hex("0A2A50"), RimWidth = 0, Radius = 40, Shadow = 0 };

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
        button.Framed = discAndCaption;
        Ui.Panel(thing, glass, new Vector2(0, 12), new Vector2(Disc), "Disc");
        Ui.Image(thing, icon, new Vector2(0, 14), new Vector2(68), "Image_Icon").IsTouchable = false;
        Frames.Text(thing, key, 26, new Vector2(0, -46), new Vector2(132, 36), name: "Caption");
        Ui.Area(thing, "AnchorNotification", new Vector2(42, 48), new Vector2(10));
        return button;
    }

    /// <summary>A <see cref="Round"/> button behind which something is sold.</summary>
    public static Button Offer(Thing parent, MenuPlace place, Sprite icon, string key, Action? handler, string name)
    {
        var button = Round(parent, place, icon, key, handler, name);
        button.Thing.Add<Modest>();
        return button;
    }

    /// <summary>A countdown across the top of a round button.</summary>
    public static Label Countdown(Button round, string name = "Text_CountTime")
    {
        var plate = Ui.Panel(round.Thing, dusk, new Vector2(0, 66), new Vector2(134, 30), "Plate");
        var label = Ui.Label(round.Thing, "", 24, new Vector2(0, 66), new Vector2(128, 32), Texts.Plain, name);
        (label.Fits, plate.IsTouchable) = (true, false);
        var backing = plate.Thing.Add<ShownWithText>();
        (backing.m_picture, backing.m_texts) = (plate, [label]);
        if (round.Get<Modest>() is { } offer)
        {
            offer.KeepBack(plate.Thing);
            offer.KeepBack(label.Thing);
        }
        return label;
    }

    /// <summary>The rebate on a pack's button. Red is kept for what waits to be fetched.</summary>
    public static Label Rebate(Thing round)
    {
        var tag = Ui.Panel(round, dusk, new Vector2(40, -10), new Vector2(56, 32), "Discount");
        tag.IsTouchable = false;
        round.Get<Modest>()?.KeepBack(tag.Thing);
        return OfferParts.Line(tag.Thing, "Figure", 24, default, 54, Texts.Plain with { Colour = Colour.Hex("FFD75E") });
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

    /// <summary>Dusk and a lock on a tile, and below it a line for the shark that it takes.</summary>
    public static (Thing Locked, Label Tip) Padlock(Thing tile) => Padlock(tile, dusk, default, MenuPlaces.Pvp.Size, -92);

    public static (Thing Locked, Label Tip) PadlockOnRound(Thing round) => Padlock(round, dusk.Round, new Vector2(0, 12), new Vector2(Disc), -46);

    private static (Thing Locked, Label Tip) Padlock(Thing button, Skin cover, Vector2 at, Vector2 size, float tipY)
    {
        var locked = Ui.Full(button, "Locked").Thing;
        var shade = Ui.Panel(locked, cover, at, size + new Vector2(2), "Shade");
        var padlock = Ui.Image(locked, Icons.Lock, at + size / 2 - new Vector2(24), new Vector2(34));
        var plate = Ui.Panel(locked, Skin.Pill, new Vector2(0, tipY), new Vector2(150, 38), "Plate");
        shade.Alpha = 0.56f;
        shade.IsTouchable = padlock.IsTouchable = plate.IsTouchable = false;
        locked.Add<Padlocked>().Tip = plate.Thing.Add<Group>();
        return (locked, OfferParts.Line(plate.Thing, "Tip", 24, default, 138));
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
        var button = Frames.Button(grid, key, dusk, default, MenuPlaces.RightGridCell, handler, name);
        button.Thing.GetBelow<Label>(withInactive: true)!.TextSize = 24;
        button.Add<Faint>().Look = button.Add<Group>();
        return button;
    }

    private sealed class Faint : Component
    {
        [Stored] public Group Look = null!;

        protected override void AfterFrame() =>
            Look.Opacity = Get<Button>() is { } button && (button.IsHovered || Interface.IsByKeys && button.IsSelected) ? 1 : 0.7f;
    }

    /// <summary>The grid below the purse, for <see cref="Small"/> buttons.</summary>
    public static Grid RightGrid(Thing panel)
    {
        var grid = Ui.Arrange<Grid>(MenuPlaces.RightGrid.Make(panel, "RightGrid").Thing, 12);
        grid.CellSize = MenuPlaces.RightGridCell;
        grid.Columns = 3;
        grid.Align = Side.Right;
        return grid;
    }

    /// <summary>The face that the edition gives to the equip button.</summary>
    public static Image EquipTag(Thing panel)
    {
        var tag = Ui.Panel(panel, Skin.Buy, default, MenuPlaces.Equip.Size, "Equip");
        Ui.Image(tag.Thing, MenuIcons.Equip, new Vector2(-68, 8), new Vector2(100), "Hat").IsTouchable = false;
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
