/*
 * Puts samples of the interface's elements on one canvas, with fixed positions and made-up values.
 * Build makes the main camera and the canvas, then calls one Add method for each group; the groups
 * share nothing but the canvas. Most samples stand still, while the link, the slider and the quest
 * button react: the last calls OpenPopup, which builds its window on the popup layer instead.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.sharks;

namespace SharkTide.Shows;

/// <summary>Every element of the interface in every state.</summary>
public static class InterfaceShow
{
    [Scene("InterfaceShow")]
    public static void Build()
    {
        var eye = new Thing("Camera") { Tag = "MainCamera" };
        eye.Add<Camera>().Background = Colour.Hex("2FA6C8");
        var canvas = Ui.Canvas("Show");
        Ui.Label(canvas, "鲨潮", 130, Side.TopLeft.At(-110, -20), style: Texts.Headline);
        AddHud(canvas);
        AddIcons(canvas);
        AddTexts(canvas);
        AddControls(canvas);
        AddButtons(canvas);
        AddPictures(canvas);
        AddShark(canvas);
    }

    /// <summary>A camera of its own draws the shark into the canvas.</summary>
    private static void AddShark(Thing canvas)
    {
        // The shark is put on this layer and its camera draws no other, so nothing else gets into
        // the portrait. Both stand at x = 100, well away from the origin.
        const int layer = 29;
        var surface = Picture.Surface(480, 270);
        // The clear background lets the canvas show around the shark.
        var eye = new Thing("Portrait", null, new Vector3(100, -6, -2.4f)).Add<Camera>();
        (eye.Target, eye.Clearing, eye.Background, eye.LayerMask, eye.Depth) = (surface, Clearing.Colour, Colour.Clear, Layers.Mask(layer), -1);
        var shark = new Thing("shark", null, new Vector3(100, -6, 0));
        Bodies.Shark(shark, new SharkLook());
        // Comes after Bodies.Shark, so that the parts it has built get the layer too.
        shark.SetLayerBelow(layer);
        // 260 by 146 is nearly the 16:9 of the 480 by 270 surface, so the shark isn't stretched.
        Ui.Area(canvas, "Portrait", new Vector2(160, 88), new Vector2(260, 146)).Thing.Add<RawPicture>().Picture = surface;
    }

    private static void AddHud(Thing canvas)
    {
        // The last number is the filled share, from 0 to 1.
        Ui.Bar(canvas, Skin.Green, Side.TopLeft.At(470, -40), new Vector2(470, 52), 0.72f);
        Ui.Bar(canvas, Skin.Blue, Side.TopLeft.At(470, -100), new Vector2(360, 40), 0.45f);
        Ui.Image(canvas, Icons.Heart, Side.TopLeft.At(384, -28), new Vector2(118));
        Ui.Counter(canvas, Icons.Coin, "2,315", Side.TopRight.At(-420, -34), new Vector2(250, 66));
        Ui.Counter(canvas, Icons.Gem, "12", Side.TopRight.At(-170, -34), new Vector2(200, 66));
        Ui.IconButton(canvas, Icons.Pause, Skin.Back, Side.TopRight.At(-36, -20), 96);
        Ui.Label(canvas, "连环大餐！", 84, new Vector2(130, 360), style: Texts.Golden);
        Ui.Label(canvas, "小心水雷", 54, new Vector2(640, -330), style: Texts.Alarm);
    }

    private static void AddIcons(Thing canvas)
    {
        var well = Ui.Panel(canvas, Skin.Panel, new Vector2(-610, 95), new Vector2(620, 470), "Icons").Thing;
        // Eight cells of 60 with gaps of 10 take 550 of the panel's 620. The 38 icons make five
        // rows, 340 high; six rows would still fit into the 470, seven would not.
        var grid = well.Add<Grid>();
        (grid.CellSize, grid.Columns, grid.Spacing) = (new Vector2(60), 8, new Vector2(10, 10));
        Sprite[] all =
        [
            Icons.Coin, Icons.Gem, Icons.Heart, Icons.Bolt, Icons.Star, Icons.Crown, Icons.Fin, Icons.Fish, Icons.Shield, Icons.Drop, Icons.Lock, Icons.Map,
            Icons.Clock, Icons.Gift, Icons.Bubble, Icons.Pause, Icons.Play, Icons.Cross, Icons.Tick, Icons.Plus, Icons.Minus, Icons.Left, Icons.Right,
            Icons.Up, Icons.Down, Icons.Return, Icons.Home, Icons.Gear, Icons.Music, Icons.MusicOff, Icons.Sound, Icons.SoundOff, Icons.List,
            Icons.Question, Icons.Info, Icons.Camera, Icons.Bag, Icons.Wait,
        ];
        // No position is given, since the grid sets it.
        foreach (var icon in all) Ui.Image(well, icon);
    }

    private static void AddTexts(Thing canvas)
    {
        var paper = Ui.Panel(canvas, Skin.Paper, new Vector2(20, 160), new Vector2(560, 250), "Texts").Thing;
        // Mixes the two kinds of markup on purpose of comparison: colour in square brackets,
        // closed by [-], and tags in angle brackets for colour, weight, size, underline and link.
        var text = Ui.Label(paper, "大白鲨最爱[e2382f]红鲷鱼[-]，也吃<color=#1583ea>蓝色小鱼</color>。<b>黄金狂潮</b>时一切都是<size=44>金子</size>！"
            + "Great white, 1234567890。<link=rules><u>查看规则</u></link>", 30, style: Texts.Dark);
        text.Area.Stretch(28, 20, 28, 20);
        (text.Wraps, text.Align) = (true, Side.TopLeft);
        // A click replaces the whole text, here with the link's name \"rules\" at its end, so the
        // link itself is gone afterwards.
        text.LinkClicked += link => text.Text = "点了：" + link;
    }

    private static void AddControls(Thing canvas)
    {
        Ui.Toggle(canvas, true, new Vector2(-180, -20));
        Ui.Toggle(canvas, false, new Vector2(-20, -20));
        Ui.TickBox(canvas, true, new Vector2(110, -20));
        Ui.TickBox(canvas, false, new Vector2(200, -20));
        // Made before the slider because the slider's handler writes to it. Its 40 is typed in to
        // agree with the slider's starting value; change both together.
        var number = Ui.Label(canvas, "40", 44, new Vector2(250, -110));
        Ui.Slider(canvas, 0, 100, 40, new Vector2(-20, -110), 440, value => number.Text = $"{value:0}").IsWhole = true;
        // The close action is empty, so this frame stays open.
        var content = Ui.Frame(canvas, "排行榜", new Vector2(640, 10), new Vector2(560, 600), () => { });
        var scroll = Ui.Scroll(content.Thing, default, new Vector2(450, 440), 12);
        for (var i = 1; i <= 12; i++)
        {
            // Twelve rows of 88 need far more than the 440 in view, which gives the list something
            // to scroll. Every third row has a gem and every fourth the Buy skin, so row 12 has
            // both.
            var row = Ui.Button(scroll.Content!.Thing, i % 3 == 0 ? Icons.Gem : Icons.Coin, $"第{i}名 小鲨鱼", i % 4 == 0 ? Skin.Buy : Skin.Back,
                default, new Vector2(430, 88));
            // One row is disabled to show that state inside a list.
            if (i == 3) row.IsInteractable = false;
        }
    }

    private static void AddButtons(Thing canvas)
    {
        Ui.Button(canvas, "开始", Skin.Go, new Vector2(0, -420), new Vector2(460, 160));
        Ui.Button(canvas, "装备", Skin.Buy, new Vector2(-420, -430), new Vector2(300, 116));
        Ui.Button(canvas, "任务", Skin.Back, new Vector2(420, -430), new Vector2(300, 116), OpenPopup);
        Ui.Button(canvas, "删除存档", Skin.Danger, new Vector2(-760, -430), new Vector2(280, 96));
        // The skin gives the look alone; that the button can't be pressed is set separately.
        Ui.Button(canvas, "不能", Skin.Cannot, new Vector2(760, -430), new Vector2(220, 96)).IsInteractable = false;
        Ui.Button(canvas, Icons.Gem, "150", Skin.Buy, new Vector2(-420, -290), new Vector2(240, 92));
    }

    private static void OpenPopup()
    {
        // Each click builds a new popup. Veil and frame hang under this one thing, so closing
        // removes them together.
        var popup = Ui.Area(Interface.Popups, "Popup", size: Interface.Size).Thing;
        Ui.Veil(popup);
        var content = Ui.Frame(popup, "今日任务", default, new Vector2(1240, 800), () => popup.Remove()).Thing;
        string[] tasks = ["吃掉[ffd45c]50[-]条红鲷鱼", "在深海停留[ffd45c]60[-]秒", "触发[ffd45c]2[-]次黄金狂潮"];
        // The three rows sit at y = 190, 10 and -170 with bars filled to 0.3, 0.65 and 1. The
        // last, being full, is the one whose reward button can be pressed.
        for (var i = 0; i < tasks.Length; i++)
        {
            var row = Ui.Panel(content, Skin.Panel, new Vector2(0, 190 - i * 180), new Vector2(1080, 160), "Row").Thing;
            Ui.Image(row, i switch { 0 => Icons.Fish, 1 => Icons.Clock, _ => Icons.Crown }, Side.Left.At(30), new Vector2(104));
            var text = Ui.Label(row, tasks[i], 40, new Vector2(-70, 28), new Vector2(620, 60));
            text.Align = Side.Left;
            Ui.Bar(row, Skin.Gold, new Vector2(-70, -34), new Vector2(620, 38), 0.3f + i * 0.35f);
            Ui.Button(row, Icons.Gem, $"{i + 1}", i == 2 ? Skin.Buy : Skin.Cannot, Side.Right.At(-34), new Vector2(210, 96)).IsInteractable = i == 2;
        }
    }

    private static void AddPictures(Thing canvas)
    {
        // The colour follows the position and the alpha is 0 or 1, which makes diagonal stripes: x
        // = y = 0.1 sums to 1.6, cut to 1, and is opaque; x = y = 0.15 sums to 2.4, cut to 2, and
        // is clear.
        var painted = Picture.Paint(64, 64, static (x, y) => new Colour(x, y, 1, (int)(x * 8 + y * 8) % 2));
        var raw = Ui.Area(canvas, "Picture", new Vector2(-180, -290), new Vector2(110)).Thing.Add<RawPicture>();
        raw.Picture = painted;
        var clock = Ui.Image(canvas, Icons.Clock, new Vector2(-50, -290), new Vector2(110));
        (clock.Filling, clock.Filled) = (Filling.Clockwise, 0.7f);
        Ui.Image(canvas, Icons.Star, new Vector2(70, -290), new Vector2(110)).IsAdditive = true;
        // A strip one pixel high, running from violet to pale green, that the fish's colour effect
        // uses as its ramp.
        var ramp = Picture.Paint(16, 1, static (x, _) => Colour.Lerp(Colour.Hex("40107A"), Colour.Hex("7CFFB0"), x));
        Ui.Image(canvas, Icons.Fish, new Vector2(-610, -290), new Vector2(110)).Effect = new ColourEffect { Ramp = ramp };
        var turned = Ui.Panel(canvas, Skin.Go, new Vector2(220, -280), new Vector2(190, 80));
        turned.Thing.LocalAngles = new Vector3(0, 0, 12);
        // A child of the turned panel, so it tilts along with it.
        Ui.Label(turned.Thing, "新！", 44, new Vector2(0, 4), style: Skin.Go.Text);
    }
}
