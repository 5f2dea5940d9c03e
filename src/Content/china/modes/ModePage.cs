/*
 * Builds the menu button of the modes, the page with its three tabs, and the pieces that the
 * contents of the tabs have in common. FitButton dresses a tile that already exists, while Page is
 * tied to its template path and lays out the bar first, then the tabs, then the area for the
 * content, because later children cover earlier ones. The shared pieces keep no state: they build
 * below the thing they are given and mostly hand back the labels and buttons, which the caller
 * stores in the fields of its menu.
 */
using QZM;
using SharkTide.Content.bodies;
using SharkTide.Content.frontend;
using SharkTide.Content.frontend.store;
using SharkTide.Content.pictures;
using static SharkTide.Content.frontend.ModeParts;

namespace SharkTide.Content.china.modes;

/// <summary>The button of the modes in the main menu, and the page whose three tabs stand in a bar at the foot of the screen.</summary>
internal static class ModePage
{
    private const float BarHeight = 150;

    /// <summary>
    /// The tabs stand 400 apart, so a width of 380 leaves a gap of 20 between neighbours; a wider
    /// tab needs wider steps in Page.
    /// </summary>
    private static readonly Vector2 tabSize = new(380, 116);

    /// <summary>Turns the grey face of the button blue.</summary>
    private static Picture Ramp => Bodies.Once("mode ramp", static () => Engine.Picture.Paint(64, 1, static (x, _) =>
        Colour.Lerp(Colour.Lerp(Colour.Lerp(Skin.Back.Lip, Skin.Back.Bottom, Maths.Between(0.44f, 0.59f, x)), Skin.Back.Top, Maths.Between(0.59f, 0.82f, x)),
            Colour.White, Maths.Between(0.82f, 0.96f, x))));

    /// <summary>For a grey tile.</summary>
    public static void FitButton(Thing tile)
    {
        // The tile must already carry a Button: the exclamation mark only quiets the compiler, and
        // a missing one would be stored as null.
        var button = tile.Add<QZMModeButton>();
        (button.btnMode, button.colorFX) = (tile.Get<Button>()!, tile.Add<UIColorFX>());
        button.colorFX.colorRamp = Ramp;
        (button.locked, button.tip) = menu.MenuEntries.Padlock(tile);
        button.hintObj = Badge(tile, Side.TopRight.At(12, 12), "Hint");
        button.newHintObj = NewBadge(tile, Side.TopLeft.At(-12, 14));
    }

    [Template(QZMModeSelectPage.PATH)]
    private static void Page(Thing root)
    {
        root.Add<Area>().Stretch();
        var page = root.Add<QZMModeSelectPage>();
        var bar = Ui.Image(root, null, Side.Bottom.At(), new Vector2(Interface.Size.X, BarHeight + 2), "Tabs");
        bar.Colour = Colour.Hex("0A2444");
        (page.btnLeft, page.m_labLeftCountDownTime) = Tab(bar.Thing, -400, ModePictures.Bottle, "QZM_MOD_TITLE02", "BtnLeft");
        (page.btnCenter, page.m_labCenterCountDownTime) = Tab(bar.Thing, 0, ModePictures.Invader, "QZM_MOD_TITLE03", "BtnCenter");
        (page.btnRight, page.m_labRightCountDownTime) = Tab(bar.Thing, 400, ModePictures.Medal, "QZM_MOD_TITLE04", "BtnRight");
        page.btnLeft.ComesLast = page.btnCenter.ComesLast = page.btnRight.ComesLast = true;
        // A button above the bar may lie nearer than the next tab.
        page.btnLeft.Neighbours(right: page.btnCenter);
        // The links run both ways, so that left and right retrace the same path; the outer ends of
        // the row get no neighbour here.
        page.btnCenter.Neighbours(page.btnLeft, page.btnRight);
        page.btnRight.Neighbours(left: page.btnCenter);
        page.rezHintObj = Badge(page.btnLeft.Thing, Side.TopRight.At(8, 10), "Hint");
        page.invaderHintObj = Badge(page.btnCenter.Thing, Side.TopRight.At(8, 10), "Hint");
        page.newHintObj = Badge(page.btnRight.Thing, Side.TopRight.At(8, 10), "Hint");
        // After the tabs, so that its panels cover them.
        Ui.Full(root, "Content");
    }

    private static (Button, Label) Tab(Thing bar, float x, Sprite icon, string key, string name)
    {
        // The gold strip is a child of the face, while icon, title, countdown and lock are its
        // siblings. Whatever moves or hides the face therefore takes the strip along and leaves
        // the others alone.
        var tab = Ui.Area(bar, name, new Vector2(x, 3), tabSize).Thing;
        var face = Ui.Panel(tab, Blank, default, tabSize, "Face").Thing;
        Ui.Panel(face, Skin.Gold, Side.Bottom.At(0, -5), new Vector2(tabSize.X - 60, 12), "Chosen");
        Picture(tab, icon, Side.Left.At(18), 88);
        Frames.Text(tab, key, 40, new Vector2(48, 20), new Vector2(250, 54));
        var countdown = OfferParts.Line(tab, "CountDown", 26, new Vector2(48, -27), 250);
        Picture(tab, Icons.Lock, Side.Left.At(58, -20), 56, "Img_lock").Thing.Hidden();
        tab.Add<UIColorFX>();
        return (tab.Add<Button>(), countdown);
    }

    // ---- what the contents of all tabs have

    public static void Backdrop(Thing content, Sprite painting) => Ui.Image(content, painting, Side.Top.At(), painting.Size, "Backdrop");

    /// <summary>
    /// The handler may be null, for a menu that takes the button itself and wires it up, as the
    /// clean-up tab does.
    /// </summary>
    public static Button CloseButton(Thing content, Action? handler) =>
        Ui.IconButton(content, Icons.Return, Skin.Back, Side.TopLeft.At(36, -30), 116, handler, "BtnClose");

    public static Button InfoButton(Thing content, Action handler) =>
        Ui.IconButton(content, Icons.Question, Skin.Back, Side.TopLeft.At(690, -34), 84, handler, "BtnInfo");

    /// <summary>
    /// Starting at 196 with a width of 480, the title ends at 676, just short of the info button at
    /// 690.
    /// </summary>
    public static Label Title(Thing content) => OfferParts.Line(content, "Heading", 80, Side.TopLeft.At(196, -14), 480, Texts.Headline).LeftAligned();

    /// <summary>A pill below the title; gives back its text.</summary>
    public static Label Clock(Thing content)
    {
        var header = Ui.Area(content, "Header", Side.TopLeft.At(0, -74), new Vector2(800, 120)).Thing;
        var time = Ui.Counter(header, Icons.Clock, "", Side.TopLeft.At(196, -50), new Vector2(470, 54), "Time");
        (time.Align, time.TextSize) = (Side.Centre, 30);
        return time;
    }

    /// <summary>A hidden window within a tab; gives back its root, the room for its content and its close button.</summary>
    public static (Thing Root, Thing Content, Button Close) Panel(Thing parent, string name, string titleKey, Vector2 size, Action close)
    {
        // The veil is added before the frame, so that it darkens what lies behind without covering
        // the window.
        var root = Ui.Full(parent, name).Thing;
        Ui.Veil(root, 0.7f);
        var content = Ui.Frame(root, "", new Vector2(0, -30), size, close).Thing;
        FrameReef.Plant(root.FindBelow("Well")!, size.X);
        Frames.ShortenRibbon(root);
        // The frame is made with an empty title, and this component supplies the text.
        // RoadBoard.AddPanel looks the component up again under the name "Title" to keep it for
        // the road, so it has to stay on that thing.
        root.FindBelow("Title")!.Add<UILocalizePro>().key = titleKey;
        var button = root.FindBelow("CloseButton")!.Get<Button>()!;
        return (root.Hidden(), content, button);
    }
}
