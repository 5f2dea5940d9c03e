/*
 * Builds the shop in which a shark is fitted out, and lends out its heading, shelf, strip and
 * arrows as separate pieces. Build adds the UIMenu_Main_SharkEquip component first, fills its
 * fields with the widgets it makes, binds its handlers and returns it with the panel switched off.
 * The wares hang under a Thing of their own that carries Rising, which sinks them when they are
 * switched on and lets them climb back frame by frame. The bar of categories follows the values of
 * the Category enum.
 */
using SharkTide.Content.frontend;

namespace SharkTide.Content.menu;

/// <summary>The shop: the shark keeps the upper half of the screen, and its wares lie on a shelf below it.</summary>
internal static class EquipPanel
{
    /// <summary>Close to the edge, so that a shark's baby is seen beside them.</summary>
    public const float ArrowsX = 876;

    private const float StripY = -244, BarHeight = 90, ShelfHeight = 500, ArrowsY = 14;

    /// <summary>A chosen tile grows, and has a bright frame.</summary>
    private const float RoomForFrame = 64;

    private static readonly Vector2 tabSize = new(176, 76), arrowSize = new(138, 92);

    private static readonly Skin shelf = new()
    {
        Top = Colour.Hex("17609E"), Bottom = Colour.Hex("092549"), Rim = Colour.Hex("BFEFFF"), RimWidth = 5, Radius = 30, Shadow = 0.6f,
    };

    private static readonly Skin chosen = new()
    {
        Top = Colour.Hex("FFC94A"), Bottom = Colour.Hex("F5801E"), RimWidth = 4, Radius = 200, Gloss = 0.6f, Shadow = 0.4f,
    };

    public static UIMenu_Main_SharkEquip Build(Thing root, UIMenu_Main menu)
    {
        var shop = root.Add<UIMenu_Main_SharkEquip>();
        shop.m_menuMain = menu;
        var panel = shop.m_equipPanel = Ui.Full(root, "EquipPanel").Thing;
        Heading(panel, "FE_EQUIP_TITLE", shop.OnButton_CloseEquipPanel);
        shop.m_removeAllButton = Frames.Button(panel, Icons.Minus, "TID_UNEQUIPALL_TITLE", Skin.Danger, Side.TopRight.At(-44, -136),
            new Vector2(290, 84), shop.OnButton_UnequipAll, "BtnUnequipAll").Thing;
        // The wares get a layer of their own within the panel, so that Rising moves them while the
        // heading and the button that takes everything off stay still.
        shop.m_equipPanelTransform = Ui.Full(panel, "Wares");
        var wares = shop.m_equipPanelTransform.Thing;
        wares.Add<Rising>();
        // The panel is 528 high and starts 40 below the lower edge, so 488 of it show. The 40
        // exceed the corner radius of 30, which keeps the lower round corners out of sight.
        Shelf(wares, ShelfHeight);
        (shop.m_btnToCaptureJoypad, shop.m_scrollRect, shop.m_scrollRectPos) = Strip(wares, new Vector2(0, StripY), Interface.Size.X);
        // Strip has set the content by now; read before the line above, there would be no scroll
        // view to ask.
        shop.m_scrollViewContent = shop.m_scrollRect.Content!.Thing;
        (shop.m_arrowLeft, shop.m_iconPreviousCategory) = Arrow(wares, Icons.Left, new Vector2(-ArrowsX, ArrowsY), shop.OnButton_PreviousCategory);
        (shop.m_arrowRight, shop.m_iconNextCategory) = Arrow(wares, Icons.Right, new Vector2(ArrowsX, ArrowsY), shop.OnButton_NextCategory);
        // The third picture takes its place and size from the picture of the next category, so the
        // two cover the same spot on the right arrow.
        var next = shop.m_iconNextCategory.Area;
        shop.m_iconSameCategory = Ui.Image(shop.m_arrowRight, null, next.Offset, next.Size, "IcSameCategory");
        AddBar(shop, wares);
        SkinPalette.Build(root, shop);
        // Switched off last, once all is built. This touches the panel and not the root, which
        // holds the component.
        panel.On = false;
        return shop;
    }

    /// <summary>The way back, and the name of where one is.</summary>
    public static void Heading(Thing panel, string key, Action back)
    {
        // The button reaches from 30 to 146, so the heading at 170 keeps a gap of 24. A larger
        // button needs the heading moved too.
        Ui.IconButton(panel, Icons.Return, Skin.Back, Side.TopLeft.At(30, -24), 116, back, "BtnBack");
        Frames.Text(panel, key, 76, Side.TopLeft.At(170, -30), new Vector2(520, 100), Texts.Headline, "Heading").Align = Side.Left;
    }

    /// <summary>Wider and deeper than the screen: only its upper edge is seen.</summary>
    public static void Shelf(Thing parent, float height) =>
        Ui.Panel(parent, shelf, Side.Bottom.At(0, -40), new Vector2(Interface.Size.X + 80, height + 28), "Shelf").Alpha = 0.94f;

    /// <summary>A strip for tiles, within one large button that stands for it while keys and gamepad are elsewhere.</summary>
    public static (ButtonListener Whole, ScrollView Strip, ScrollRectPosition Follower) Strip(Thing wares, Vector2 at, float width)
    {
        // A tile is 348 high and the frame gets 64 more, which makes 412: 32 above and 32 below
        // for a chosen tile to grow into before the mask cuts it off.
        var size = new Vector2(width, ItemTile.Size.Y + RoomForFrame);
        var capture = Ui.Area(wares, "Items", at, size).Thing;
        var button = capture.Add<Button>();
        (button.Navigation, button.Moves) = (Navigation.None, false);
        var whole = capture.Add<ButtonListener>();

        var window = Ui.Area(capture, "Scroll", default, size).Thing;
        window.Add<Image>().Colour = Colour.Clear;
        window.Add<Mask>();
        // Held at the left and at first as wide as the window, so that tiles added later extend it
        // to the right.
        var content = Ui.Area(window, "Content", Side.Left.At(), size);
        var strip = window.Add<ScrollView>();
        strip.Content = content;
        strip.IsHorizontal = true;
        strip.IsVertical = false;
        strip.HasRoomForRing = true;

        var follower = window.Add<ScrollRectPosition>();
        follower.m_itemsGameObjectRoot = content.Thing;
        // The marker is a child of the content, so it scrolls along with the tiles. It has the
        // size of one tile and starts switched off.
        follower.m_selectionForJoypad = Ui.Area(content.Thing, "Selection", Side.Left.At(), ItemTile.Size);
        Ui.Panel(follower.m_selectionForJoypad.Thing, Skin.Gold, Side.Bottom.At(0, -10), new Vector2(200, 12)).IsTouchable = false;
        follower.m_selectionForJoypad.Thing.On = false;
        return (whole, strip, follower);
    }

    /// <summary>Shows the group that it leads to.</summary>
    public static (Thing, Image) Arrow(Thing wares, Sprite arrow, Vector2 at, Action handler)
    {
        // The sign mirrors the layout. At X = -876 it is -1, which puts the arrow at -38 and the
        // category's picture at 20; at 876 they stand at 38 and -20. The arrow thus points
        // outwards on either side, and the picture stays towards the middle.
        var side = MathF.Sign(at.X);
        var button = Ui.Button(wares, "", Skin.Back, at, arrowSize, handler, "Btn" + arrow.Name);
        button.Navigation = Navigation.None;
        Ui.Image(button.Thing, arrow, new Vector2(side * 38, 4), new Vector2(44));
        return (button.Thing, Ui.Image(button.Thing, Icons.Question, new Vector2(-side * 20, 5), new Vector2(60), "IcCategory"));
    }

    private static void AddBar(UIMenu_Main_SharkEquip shop, Thing wares)
    {
        var bar = Ui.Panel(wares, Skin.Pill, Side.Bottom.At(0, 8), new Vector2(1860, BarHeight), "Categories").Thing;
        shop.m_categoriesArea = bar.Get<Area>()!;
        var whole = bar.Add<Button>();
        whole.Moves = false;
        // Both neighbours of the bar are the bar itself, so moving that way with keys or pad keeps
        // the focus here, while the handler below deals with the keys.
        whole.Neighbours(whole, whole);
        whole.Clicked += shop.OnButton_BarUsingKeys;
        Ui.Arrange<Row>(bar, 6);
        shop.m_categorySelected = Ui.Panel(bar, chosen, default, tabSize, "Selected").Area;
        // Taken out of the row's arrangement, so that the marker uses up no room among the tabs
        // and can be laid on the chosen one.
        shop.m_categorySelected.Thing.Add<Cell>().IsFree = true;
        // Index and enum value are the same number, which relies on the values running from zero
        // without gaps and on Count standing last.
        shop.m_categoriesBar = new Area[(int)Category.Count];
        // Tabs of 176 with gaps of 6 take 182 each, less one gap: ten need 1814 and fit the bar of
        // 1860, eleven would need 1996.
        for (var i = 0; i < shop.m_categoriesBar.Length; i++) shop.m_categoriesBar[i] = Tab(shop, bar, (Category)i);
    }

    private static Area Tab(UIMenu_Main_SharkEquip shop, Thing bar, Category category)
    {
        var tab = Ui.Area(bar, category.ToString(), default, tabSize).Thing;
        // The clear image draws nothing, yet gives the whole tab a surface for its button.
        tab.Add<Image>().Colour = Colour.Clear;
        var button = tab.Add<Button>();
        button.Navigation = Navigation.None;
        // The lambda captures the parameter, which is separate for each call. Capturing the loop's
        // counter instead would make all tabs send its final value.
        button.Clicked += () => shop.OnButton_CategoryBar((int)category);
        Ui.Image(tab, Atlas.GetBookmarkCategoryIcon(category), new Vector2(-52, 1), new Vector2(58), "IcCategory");
        // The key is built from the enum's name, so a new category needs a matching text as well
        // as an icon. The invariant form keeps the key the same whatever language the device is
        // set to.
        Frames.Text(tab, "FE_EQUIP_CATEGORY_" + category.ToString().ToUpperInvariant(), 44, new Vector2(26, 1), new Vector2(100, 60));
        Ui.Area(tab, "AnchorNotification", new Vector2(-72, 28), new Vector2(10)).Thing.LocalScale = new Vector3(0.66f);
        return tab.Get<Area>()!;
    }

    /// <summary>Comes up from below whenever it is shown.</summary>
    internal sealed class Rising : Component
    {
        private const float From = 260, RestPerFrame = 0.5f;

        /// <summary>
        /// How far the area now lies below its place of rest; zero means at rest.
        /// </summary>
        private float sunk;

        protected override void SwitchedOn() => SinkTo(From);
        /// <summary>
        /// Halves the depth in each frame: 260, 130, 65 and so on to about 1.02, and the ninth
        /// frame sets it to 0. Without the cut below 2 it would go on creeping by ever smaller
        /// steps.
        /// </summary>
        protected override void Frame() { if (sunk > 0) SinkTo(sunk < 2 ? 0 : sunk * RestPerFrame); }

        private void SinkTo(float depth)
        {
            // Moves by the difference between old and new depth, so the place of rest need not be
            // stored. Shown again while still at 65, it goes down by 195 more and is 260 deep, not
            // 325.
            Get<Area>()!.Offset += new Vector2(0, sunk - depth);
            sunk = depth;
        }
    }
}
