/*
 * Builds the popups of radio and pub: level and odds, the upgrade notice, the choice of tiers to
 * refresh, and the pub's messages. Register ties six prefab paths to three builders, each used
 * twice with a Place that holds what differs. Info and Upgrade share AddLevel for the level and
 * the table of odds, while Messages has a template of its own. Most labels start empty and most
 * buttons have no handler here, so names, nesting and the order of children must be kept when the
 * layout changes.
 */
using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.menu;
using SharkTide.Content.pictures;
using static SharkTide.Content.china.home.HomeParts;

namespace SharkTide.Content.china.home;

/// <summary>
/// What the windows of radio and pub show. Their classes find the parts by name, and the cells of a row by place.
/// </summary>
internal static class HomePopups
{
    /// <summary>
    /// The left column's centre. Its widest labels, 520, reach from -580 to -60, and the table of
    /// 620 around 270 from -40 to 580, so both fit a window 1200 wide.
    /// </summary>
    private const float LeftX = -320, TableHeight = 540;

    private static readonly Vector2 size = new(1200, 560), buttonSize = new(360, 100);

    /// <summary>What differs between the two.</summary>
    private sealed record Place(Sprite Icon, int Tiers, bool HasHeader, string RulesKey);

    /// <summary>
    /// Made anew at each read, so pictures and tier counts are fetched when a window is built, not
    /// when this class is first used.
    /// </summary>
    private static Place Radio => new(HomePictures.Radio, QZMSharkHomeManager.RadioTiers, false, "QZM_HOME_RADIO_RULES");
    private static Place Pub => new(MenuIcons.Mug, QZMSharkHomeManager.PubTiers, true, "QZM_HOME_BAR_RULES");

    /// <summary>
    /// Builds nothing yet: each function runs later, with the root that it is to fill.
    /// </summary>
    [Registers]
    private static void Register()
    {
        Templates.Register(Popup_Additive_SharkRadioInfo.prefabPath, static root => Info(root, Radio));
        Templates.Register(Popup_Additive_SharkPubInfo.prefabPath, static root => Info(root, Pub));
        Templates.Register(Popup_Additive_SharkRadioUpgrade.prefabPath, static root => Upgrade(root, Radio));
        Templates.Register(Popup_Additive_SharkPubUpgrade.prefabPath, static root => Upgrade(root, Pub));
        Templates.Register(Popup_Additive_SharkRadioRefresh.prefabPath, static root => Choices(root, Radio));
        Templates.Register(Popup_Additive_SharkPubRefresh.prefabPath, static root => Choices(root, Pub));
    }

    /// <summary>
    /// Two full pages lie in the same window: the level with its odds, and the rules. Each has a
    /// button meant to lead to the other.
    /// </summary>
    private static void Info(Thing root, Place place)
    {
        root.Add<Area>().Size = size;
        var level = Ui.Full(root, "Root_SRI_Level").Thing;
        AddLevel(level, place, "Img_SRI_BG", 70);
        Line(level, "Lab_UpgradeDesc", 30, new Vector2(LeftX, -98), new Vector2(500, 100), Texts.Small).Wraps = true;
        Frames.Button(level, Icons.Question, "QZM_HOME_TO_RULES", Skin.Back, new Vector2(LeftX, -220), buttonSize, name: "Btn_ToDesc");

        var rules = Ui.Full(root, "Root_SRI_Desc").Thing;
        // Reaches from -154 to 270, which leaves 16 above the button, whose top is at -170.
        var sheet = Ui.Panel(rules, Skin.Paper, new Vector2(0, 58), new Vector2(1160, 424)).Thing;
        var text = Frames.Text(sheet, place.RulesKey, 34, default, new Vector2(1080, 390), Texts.Dark);
        text.Wraps = true;
        text.Align = Side.Left;
        text.LineSpacing = 1.15f;
        Frames.Button(rules, Icons.List, "QZM_HOME_TO_LEVEL", Skin.Back, new Vector2(0, -220), buttonSize, name: "Btn_ToLevel");
        // The window opens on the level; the rules wait for Btn_ToDesc.
        rules.On = false;
    }

    private static void Upgrade(Thing root, Place place)
    {
        root.Add<Area>().Size = size;
        var page = Ui.Full(root, "Root_SRU_Upgrade").Thing;
        // The level's lines start at -28 instead of 70, because the title at 56 takes the room
        // above them, down to 16.
        AddLevel(page, place, "Img_SRU_BG", -28);
        Line(page, "Lab_Title", 60, new Vector2(LeftX, 56), new Vector2(520, 80), Texts.Golden);
        Frames.Button(page, "QZM_HOME_GREAT", Skin.Go, new Vector2(LeftX, -220), buttonSize, name: "Btn_Close");
    }

    /// <summary>On the left the level and its daily claims, on the right the odds.</summary>
    private static void AddLevel(Thing page, Place place, string table, float y)
    {
        Decor(page, ItemTile.Rays, new Vector2(LeftX, 186), new Vector2(300, 220)).Alpha = 0.6f;
        Decor(page, place.Icon, new Vector2(LeftX, 190), new Vector2(140));
        Line(page, "Lab_RadioLevel", 42, new Vector2(LeftX, y), new Vector2(520, 56), Texts.Plain);
        Line(page, "Lab_RadioNum", 36, new Vector2(LeftX, y - 64), new Vector2(520, 50), Texts.Plain);
        var sheet = Ui.Panel(page, Skin.Well, new Vector2(270, 0), new Vector2(620, TableHeight), table).Thing;
        var rows = Ui.Full(sheet, "Root_Center").Thing;
        // One share more than there are tiers, for the header. Four tiers would give 520 / 5 = 104
        // a row.
        var height = (TableHeight - 20) / (place.Tiers + 1);
        Thing Row(Thing parent, int line) =>
            Ui.Area(parent, "Row", new Vector2(0, (place.Tiers / 2f - line) * height), new Vector2(600, height)).Thing;
        // Decides at which place the tiers begin in Root_Center. For the pub the header is its
        // first child and tier 0 its second; for the radio the header hangs on the sheet, and tier
        // 0 comes first. Moving it shifts every row that is looked up by place.
        AddHeader(Row(place.HasHeader ? rows : sheet, 0));
        for (var tier = 0; tier < place.Tiers; tier++) AddOdds(Row(rows, tier + 1), tier);
    }

    private static void AddHeader(Thing row)
    {
        Frames.Text(row, "QZM_HOME_TIER", 32, new Vector2(-130, 0), new Vector2(240, 46), Texts.Golden);
        Frames.Text(row, "QZM_HOME_ODDS", 32, new Vector2(160, 0), new Vector2(240, 46), Texts.Golden);
    }

    private static void AddOdds(Thing row, int tier)
    {
        // Tints tiers 0, 2, 4 and so on. The image sits on the row itself, not on a child, so the
        // cells keep the same places in tinted and plain rows.
        if (tier % 2 == 0) row.Add<Image>().Colour = Colour.White.WithAlpha(0.07f);
        Line(row, "Tier", 34, new Vector2(-262, 0), new Vector2(50, 46), Texts.Plain);
        // There must be a picture of stars for each tier, or the index runs past the end.
        Decor(row, HeadPictures.Stars[tier], new Vector2(-110, 0), new Vector2(230, 46));
        Line(row, "Odds", 34, new Vector2(160, 0), new Vector2(260, 46), Texts.Plain);
    }

    /// <summary>
    /// The window grows with the number of tiers: four would make rows of 4 * 74 = 296 and a window
    /// of 356, where the extra 60 holds the line of text at the top.
    /// </summary>
    private static void Choices(Thing root, Place place)
    {
        const float rowHeight = 74;
        var height = place.Tiers * rowHeight;
        root.Add<Area>().Size = new Vector2(860, height + 60);
        var page = Ui.Full(root, "Root_SRU_Upgrade").Thing;
        Frames.Text(page, "QZM_HOME_REFRESH_ABOUT", 30, Side.Top.At(), new Vector2(840, 44), Texts.Small);
        var rows = Ui.Area(page, "Root_Center", Side.Bottom.At(), new Vector2(860, height)).Thing;
        for (var tier = 0; tier < place.Tiers; tier++)
        {
            // Rows hang from the top, 74 apart and 66 high, which leaves a gap of 8.
            var row = Ui.Panel(rows, Skin.Paper, Side.Top.At(0, -tier * rowHeight), new Vector2(780, rowHeight - 8), "Choice").Thing;
            row.Add<Button>();
            Line(row, "Text", 34, Side.Left.At(96, 0), new Vector2(400, 48), Inked).Align = Side.Left;
            Decor(row, HeadPictures.Stars[tier], new Vector2(250, 0), new Vector2(230, 46));
            Ui.Panel(row, Skin.Box, Side.Left.At(24, 0), new Vector2(48), "Box");
            // The plate is 8 wider than the box and starts 4 further left, so both share a centre
            // and the plate hides the box while it is on.
            Decor(Ui.Panel(row, Skin.Buy, Side.Left.At(20, 0), new Vector2(56), "Img_Choose").Thing, Icons.Tick,
                new Vector2(0, 3), new Vector2(36));
        }
    }

    [Template(Popup_Additive_SharkPubWnds.prefabPath)]
    private static void Messages(Thing root)
    {
        root.Add<Area>().Size = new Vector2(920, 380);
        var centre = Ui.Full(root, "Root_Center").Thing;
        // The two questions sit at 70 rather than 10: their text then ends at -40, clear of the
        // buttons, whose tops are at -66.
        Question(Message(centre, "Root_StopTask", MenuIcons.Mug, "QZM_HOME_BAR_ASK_STOP", y: 70));
        Question(Message(centre, "Root_StopDiscovery", MenuIcons.Compass, "QZM_HOME_BAR_ASK_RECALL", y: 70));
        Message(centre, "Root_InDiscovery", MenuIcons.Compass, "QZM_HOME_BAR_IS_AWAY");
        Message(centre, "Root_InPubTasked", MenuIcons.Mug, "QZM_HOME_BAR_IS_BUSY");
        Message(centre, "Root_NothaveShark", Icons.Lock, "QZM_HOME_BAR_NOT_OWNED");
        Message(centre, "Root_NeedNotEvolution", MenuIcons.Evolve, "QZM_HOME_BAR_NEEDS_BASE");
        Message(centre, "Root_NeedEvolution", MenuIcons.Evolve, "QZM_HOME_BAR_NEEDS_EVOLVED");
    }

    /// <summary>
    /// Each message fills the whole window and starts switched off, since they all lie in the same
    /// place. The page is returned so that Question can add its buttons.
    /// </summary>
    private static Thing Message(Thing centre, string name, Sprite icon, string key, float y = 10)
    {
        var page = Ui.Full(centre, name).Thing;
        Decor(page, icon, new Vector2(-330, y), new Vector2(170));
        var text = Frames.Text(page, key, 42, new Vector2(110, y), new Vector2(640, 220), Texts.Small);
        text.Wraps = true;
        text.Align = Side.Left;
        page.On = false;
        return page;
    }

    /// <summary>
    /// Both questions get buttons of the same names, so a search for one has to start from its own
    /// page.
    /// </summary>
    private static void Question(Thing page)
    {
        Frames.Button(page, "QZM_HOME_BAR_GO_ON", Skin.Back, new Vector2(-200, -124), new Vector2(340, 116), name: "Btn_Cancel");
        Frames.Button(page, "QZM_HOME_BAR_CALL_BACK", Skin.Danger, new Vector2(200, -124), new Vector2(340, 116), name: "Btn_Ok");
    }
}
