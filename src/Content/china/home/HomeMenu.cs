/*
 * Builds the menu of the sharks' home and fills the fields of its QZMMenu_SharkHome component,
 * which takes over from there. Build lays down the cabin, then has RadioTab, PubTab and
 * SharkCameraTab make one page each, and gives the pub to PubSetup for the screen that comes
 * before a task. With the pages switched off, AddTop and AddTabs add the title and the tab bar. A
 * tab holds no state: a click only passes its page number to the menu.
 */
using QZM;
using SharkTide.Content.china.camera;
using SharkTide.Content.frontend;
using SharkTide.Content.pictures;

namespace SharkTide.Content.china.home;

/// <summary>The sharks' home: a cabin with a title above and three tabs below.</summary>
internal static class HomeMenu
{
    private static readonly Vector2 tabSize = new(330, 80);

    /// <summary>Nearly white: the menu gives a tab its colour.</summary>
    private static readonly Skin tab = new()
    {
        Top = Colour.White, Bottom = Colour.Hex("D0D8DC"), Lip = Colour.Hex("8A969C"), LipHeight = 8, RimWidth = 0, Radius = 34,
        Gloss = 0.5f,
    };

    /// <summary>
    /// Must stay below tabSize: static fields are set in the order they are written, and above it
    /// the size would still be zero.
    /// </summary>
    private static readonly Sprite rim = Easel.Picture("chosen tab", tabSize.X, tabSize.Y,
        static easel => easel.Line(Easel.Rounded(1, 1, tabSize.X - 2, tabSize.Y - 2, 40), "#FFFFFF", 7), bleed: 4);

    private static readonly Skin bar = new()
    {
        Top = Colour.Hex("0E3450"), Bottom = Colour.Hex("071E34"),
        Rim = Colour.Hex("D9AE5A"), RimWidth = 4
    };

    [Template("UIPrefabs/Menus/MenuSharkHome")]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        var menu = root.Add<QZMMenu_SharkHome>();
        menu.m_bgSharks = Ui.Image(root, HomePictures.Cabin, name: "Background").Thing;
        menu.m_SH_SharkRadio = RadioTab.Build(root);
        menu.m_SH_SharkPub = PubTab.Build(root);
        // Needs the finished pub, because PubSetup writes its buttons and labels into that same
        // component.
        menu.m_sharkPubTask = PubSetup.Build(root, menu.m_SH_SharkPub);
        menu.m_SH_SharkCamera = SharkCameraTab.Build(root);
        // No page is showing when Build ends; the menu has to turn one on.
        menu.m_SH_SharkRadio.Thing.On = menu.m_SH_SharkPub.Thing.On = menu.m_SH_SharkCamera.Thing.On = false;
        AddTop(menu, menu.m_content_Top = Ui.Full(root, "Top").Thing);
        AddTabs(menu, menu.m_content_Bottom = Ui.Panel(root, bar, Side.Bottom.At(0, -40), new Vector2(2000, 152), "Bottom").Thing);
    }

    private static void AddTop(QZMMenu_SharkHome menu, Thing top)
    {
        menu.m_btnClose = Ui.IconButton(top, Icons.Return, Skin.Back, Side.TopLeft.At(30, -20), 108, name: "BtnClose");
        // The menu measures the title's place from this point.
        var holder = Ui.Area(top, "Heading", new Vector2(-255, 478), new Vector2(10)).Thing;
        menu.m_textTitle = HomeParts.Line(holder, "MenuTitle", 72, new Vector2(-270, -5), new Vector2(520, 100), Texts.Headline);
        // Stands just right of the title: the heading at -255 plus the title's -270 gives a centre
        // of -525, so its 520 width ends at -265, and this 84 wide button begins at -256.
        menu.m_objBtnDesc = Ui.IconButton(top, Icons.Info, Skin.Back, new Vector2(-214, 472), 84, menu.OnButton_TitleInfo, "BtnInfo").Thing;
    }

    private static void AddTabs(QZMMenu_SharkHome menu, Thing bottom)
    {
        // The tabs are its rooms.
        HomeParts.Decor(bottom, MenuIcons.Home, new Vector2(-896, 23), new Vector2(84));
        Frames.Text(bottom, "QZM_HOME_TITLE01", 46, new Vector2(-716, 23), new Vector2(260, 64), Texts.Golden).Align = Side.Left;
        menu.btnLeft = Tab(menu, bottom, SharkHomeType.sharkRadio, HomePictures.Radio, "QZM_HOME_TAB_RADIO");
        menu.btnCenter = Tab(menu, bottom, SharkHomeType.sharkPub, MenuIcons.Mug, "QZM_HOME_TAB_PUB");
        menu.btnRight = Tab(menu, bottom, SharkHomeType.sharkCamera, Icons.Camera, "QZM_HOME_TAB_CAMERA");
        // Half a tab less the inset gives (151, 30), the upper right corner. Radio and pub get a
        // mark, the camera does not.
        menu.m_hintSharkRadio = HomeParts.Hint(menu.btnLeft.Thing, tabSize / 2 - new Vector2(14, 10));
        menu.m_hintSharkPub = HomeParts.Hint(menu.btnCenter.Thing, tabSize / 2 - new Vector2(14, 10));
        Ui.IconButton(bottom, Icons.Lock, Skin.Cannot, new Vector2(590, 23), 80, menu.OnButton_NotOpened, "BtnNotOpened");
        Frames.Text(bottom, "QZM_HOME_TAB_CLOSED", 34, new Vector2(712, 23), new Vector2(150, 50), Texts.Small).Align = Side.Left;
    }

    private static Button Tab(QZMMenu_SharkHome menu, Thing bottom, SharkHomeType page, Sprite icon, string key)
    {
        // The page's number sets the place: 1 lands in the middle, 2 at 354, which leaves 24
        // between tabs 330 wide. The enum's member name becomes part of the button's name, so
        // renaming a member renames the button.
        var face = Ui.Panel(bottom, tab, new Vector2(((int)page - 1) * 354, 23), tabSize, "Btn_" + page).Thing;
        var button = face.Add<Button>();
        button.ComesLast = true;
        button.Clicked += () => menu.OnButton_ChangePage((int)page);
        HomeParts.Decor(face, rim, name: "Chosen");
        HomeParts.Decor(face, icon, new Vector2(-88, 5), new Vector2(66));
        Frames.Text(face, key, 44, new Vector2(38, 4), new Vector2(180, 60));
        return button;
    }
}
