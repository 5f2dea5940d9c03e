/*
 * Builds the panel on which a player colours a skin, and hands its pieces to the shop menu and to
 * a ColorGrid. Build lays out a shelf, then AddParts, AddPaints and AddAnswers put three blocks on
 * it from left to right. They only fill fields and hook up the shop's handlers, and no colour is
 * applied to a skin here. The grid has to exist before the first two blocks, since both write into
 * it.
 */
using SharkTide.Content.frontend;

namespace SharkTide.Content.menu;

/// <summary>In place of the shelf while a skin is coloured: its three parts, the paints, and yes or no.</summary>
internal static class SkinPalette
{
    /// <summary>
    /// Middle is the height that all three blocks share. The answers stand around it, yes at -254
    /// and cancel at -422.
    /// </summary>
    private const float Middle = -330, Cell = 70, Gap = 16;
    /// <summary>
    /// The 24 paints fall into three rows of eight, one for each depth of colour, so another number
    /// here would mix the depths. Eight cells of 70 with seven gaps of 16 take 672 of the 750 that
    /// the paper is wide.
    /// </summary>
    private const int Columns = 8;

    /// <summary>Pale, strong and deep.</summary>
    private static readonly string[] paints =
    [
        "FFFFFF", "F7F3E3", "FFC2B0", "FFF08A", "B8F2A0", "A8F0F0", "A8CCFF", "F4B8F0",
        "9AA8B8", "FF7A45", "F03C3C", "FFC81E", "48C84C", "18C8C0", "3FA9F5", "E058D0",
        "222A38", "7A4620", "961830", "B07C10", "186838", "0C6878", "1C3C98", "5C28A0",
    ];

    /// <summary>White, so that it takes any colour.</summary>
    private static readonly Skin blob = new() { Top = Colour.White, Bottom = Colour.Hex("DCDCDC"), RimWidth = 0, Radius = 200, Shadow = 0.5f };

    /// <summary>
    /// Only the selector wears this skin, to mark the part that is being coloured.
    /// </summary>
    private static readonly Skin ring = new() { Top = Colour.Hex("FFE08A"), Bottom = Colour.Hex("FF9A2E"), RimWidth = 5, Radius = 200 };

    public static void Build(Thing root, UIMenu_Main_SharkEquip shop)
    {
        var panel = shop.m_palettePanel = Ui.Full(root, "Palette").Thing;
        // The heading gets the same handler as the cancel button, so both ways out drop the
        // colours alike.
        EquipPanel.Heading(panel, "FE_EQUIP_PALETTE", shop.OnButton_CancelEditedColors);
        var wares = Ui.Full(panel, "Paints").Thing;
        wares.Add<EquipPanel.Rising>();
        EquipPanel.Shelf(wares, 420);
        var grid = shop.m_colorGrid = wares.Add<ColorGrid>();
        AddParts(grid, wares);
        AddPaints(grid, wares);
        AddAnswers(shop, wares);
        // The panel starts switched off and stays unseen until other code turns it on through
        // m_palettePanel.
        panel.On = false;
    }

    private static void AddParts(ColorGrid grid, Thing wares)
    {
        var well = Ui.Panel(wares, Skin.Well, new Vector2(-640, Middle), new Vector2(540, 310), "Parts").Thing;
        // At 154 the ring stands out by 17 on each side of a swatch of 120.
        grid.m_selector = Ui.Panel(well, ring, default, new Vector2(154), "Selector").Area;
        (grid.m_color1, grid.m_color2, grid.m_color3) = (Part("BACK", -170), Part("BELLY", 0), Part("FINS", 170));

        Image Part(string name, float x)
        {
            // The name is both the end of the text key and the name of the swatch, so BACK asks
            // for FE_EQUIP_PART_BACK. Renaming a part needs a matching text.
            Frames.Text(well, "FE_EQUIP_PART_" + name, 40, new Vector2(x, -90), new Vector2(150, 54));
            var swatch = Ui.Panel(well, blob, new Vector2(x, 34), new Vector2(120), name);
            swatch.Thing.Add<Button>();
            return swatch;
        }
    }

    private static void AddPaints(ColorGrid grid, Thing wares)
    {
        grid.m_grid = Ui.Panel(wares, Skin.Paper, new Vector2(40, Middle), new Vector2(750, 310), "Grid").Thing;
        (grid.m_gridColors, grid.m_cellSize) = (Array.ConvertAll(paints, Colour.Hex), new Vector2(Cell));
        // The layout takes its cell size from the grid's own field, so that the two cannot differ.
        var cells = Ui.Arrange<Grid>(grid.m_grid, Gap);
        (cells.CellSize, cells.Columns) = (grid.m_cellSize, Columns);
    }

    private static void AddAnswers(UIMenu_Main_SharkEquip shop, Thing wares)
    {
        // The button has no caption of its own, because the word and the price are separate
        // children laid over it.
        var yes = shop.m_buyEditableSkinButton = Ui.Button(wares, "", Skin.Buy, new Vector2(680, Middle + 76), new Vector2(420, 150),
            shop.OnButton_ConfirmEditedColors, "BtnConfirm").Thing;
        Frames.Text(yes, "FE_POPUP_CONFIRM", 68, new Vector2(0, 5), new Vector2(340, 90), Skin.Buy.Text, "Text");
        var price = Ui.Full(yes, "PriceGems").Thing;
        Ui.Image(price, Icons.Gem, new Vector2(-104, 5), new Vector2(92));
        // The label starts empty, as the price is not known while the panel is built.
        Ui.Label(price, "", 72, new Vector2(50, 5), new Vector2(210, 90), Skin.Buy.Text).Fits = true;
        Frames.Button(wares, "FE_EQUIP_CANCEL", Skin.Back, new Vector2(680, Middle - 92), new Vector2(420, 120),
            shop.OnButton_CancelEditedColors, "BtnCancel");
    }
}
