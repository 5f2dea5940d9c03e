/*
 * Builds the screen that advertises other games, the menu button for it, and the two templates
 * that the screen needs, a page and a dot. Screen makes only the empty strip, the row for the dots
 * and the arrows, and gives its component the page and dot templates along with the parents to
 * fill. Presses and scrolling go back to the components through the handlers attached here.
 */
using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.menu;
using SharkTide.Content.pictures;

namespace SharkTide.Content.china;

/// <summary>The screen of the sister games, and the button that leads there.</summary>
internal static class PromotionMenu
{
    private const string PagePath = "prefabs/CrossPromotionView", DotPath = "prefabs/CrossPromotionDot";

    private static readonly Vector2 cardSize = new(1400, 250), buttonSize = new(330, 128);

    [Template("prefabs/BFOCrossPromotionButton")]
    private static void Entry(Thing root)
    {
        var place = MenuPlaces.CrossPromotion;
        place.Put(root);
        var entry = root.Add<BFOCrossPromotionButton>();
        // The root already stands at its place in the menu, so the button gets a default position
        // inside it; the full place would shift it twice.
        entry.enableGO = MenuEntries.Round(root, new MenuPlace(default, place.Size), SisterGames.Lighthouse, "QZM_CROSSPROMO_TITLE",
            entry.clicked, "BtnCrossPromotion").Thing;
        // Only the child is switched off. The component sits on the root, which stays on, and
        // holds the child in enableGO to show it.
        entry.enableGO.On = false;
    }

    [Template("UIPrefabs/Menus/MenuCrossPromotion")]
    private static void Screen(Thing root)
    {
        root.Add<Area>().Stretch();
        // The lookups that follow need both templates to exist under their paths: a missing one
        // fails at once, while one without the expected component on its root leaves null in the
        // field.
        var menu = root.Add<MenuCrossPromotion>();
        (menu.crossPromotionView, menu.prefabSelectable) = (Templates.Get(PagePath)!.Get<CrossPromotionView>()!, Templates.Get(DotPath)!.Get<Selectable>()!);
        var window = Ui.Area(root, "Pages", default, Interface.Size).Thing;
        Ui.Veil(window, 1);
        // Cuts the strip to one screen, so pages to the left and right of the current one stay
        // hidden.
        window.Add<Mask>();
        var scroll = menu.scrollView = window.Add<QZM.ScrollView>();
        scroll.IsHorizontal = true;
        scroll.IsVertical = scroll.FollowsSelection = false;
        // Begins one screen wide and is held at its left end, so added width extends to the right.
        scroll.Content = Ui.Area(window, "Content", Side.Left.At(0, 0), Interface.Size);
        scroll.Moved += _ => menu.onValueChanged();
        menu.left = Ui.IconButton(root, Icons.Left, Skin.Back, Side.Left.At(36, 0), 116, menu.moveLeft, "Left").Thing;
        menu.right = Ui.IconButton(root, Icons.Right, Skin.Back, Side.Right.At(-36, 0), 116, menu.moveRigth, "Right").Thing;
        menu.parentSelectable = Ui.Area(root, "Dots", Side.Bottom.At(0, 14), new Vector2(400, 48)).Thing;
        // With dots of 32 and gaps of 28, seven take 392 of the 400 units; an eighth would stick
        // out.
        Ui.Arrange<Row>(menu.parentSelectable, 28).Align = Side.Centre;
    }

    [Template(DotPath)]
    private static void Dot(Thing root)
    {
        root.Add<Area>().Size = new Vector2(32);
        var image = root.Add<Image>();
        (image.Skin, image.Colour) = (Skin.Knob, Colour.Hex("7FA6C8"));
        // The component has a colour and a scale of its own beside those of the image. At 1.3 the
        // dot measures 41.6, which still fits the row's height of 48.
        var dot = root.Add<Selectable>();
        (dot.color, dot.localScale) = (Colour.Hex("FFC23C"), new Vector2(1.3f));
        root.Add<Button>().Clicked += dot.onClicked;
    }

    [Template(PagePath)]
    private static void Page(Thing root)
    {
        root.Add<Area>().Size = Interface.Size;
        var page = root.Add<CrossPromotionView>();
        page.bg = Ui.Image(root, null, default, Interface.Size, "Background");
        var mark = Ui.Panel(root, Skin.Pill, Side.Top.At(-390, -56), new Vector2(760, 60), "Simulation").Thing;
        Frames.Text(mark, "QZM_CROSSPROMO_SIMULATION", 30, default, new Vector2(700, 50), Texts.Small);
        var card = Ui.Panel(root, Skin.Panel, Side.Bottom.At(0, 76), cardSize, "Card").Thing;
        // Higher than the card and raised by 44, so it stands out 47 above the card's upper edge.
        // It ends at 296, before the texts at 334.
        page.icon = Ui.Image(card, null, Side.Left.At(40, 44), new Vector2(256), "Icon");
        page.appName = Line(card, "", 76, 52, Texts.Golden).Get<UILocalizePro>()!;
        page.tipInfo = Line(card, "", 38, -52, Texts.Small).Get<UILocalizePro>()!;
        var reward = Ui.Area(card, "Reward", Side.Left.At(334, -52), new Vector2(640, 80)).Thing;
        Frames.Text(reward, "QZM_CROSSPROMO_REWARD", 38, Side.Left.At(0, 0), new Vector2(260, 60), Texts.Small).Align = Side.Left;
        page.reward = EditionWidgets.Price(reward, Side.Left.At(280, 0));
        // Shares its place with the claim button, as the tip shares its with the reward, so just
        // one of each pair should be on.
        page.play = Frames.Button(card, "QZM_CROSSPROMO_GO", Skin.Go, Side.Right.At(-50, 0), buttonSize, page.clicked, "BtnPlay").Thing;
        page.claim = Frames.Button(card, TextKey.realNameClaim, Skin.Buy, Side.Right.At(-50, 0), buttonSize, page.clickedClaim, "BtnClaim").Thing;
        root.Add<Group>();
        page.play.Get<Button>()!.LooksDisabled = page.claim.Get<Button>()!.LooksDisabled = false;
        // A page starts with the play button and the reward; the claim button and the tip wait
        // until they are switched on.
        page.claim.On = page.tipInfo.Thing.On = false;
    }

    private static Label Line(Thing card, string key, float size, float y, TextStyle style)
    {
        var label = Frames.Text(card, key, size, Side.Left.At(334, y), new Vector2(660, size * 1.4f), style, "Line");
        label.Align = Side.Left;
        return label;
    }
}
