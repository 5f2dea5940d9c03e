/*
 * Builds a scene in which ways of moving can be compared at once: a tween for each effect, a
 * transition for each of three easers, and a stack of screens worked by buttons. Build makes the
 * camera and the canvas, and the Add methods then fill that canvas. The two small components start
 * in their first frame, after the fields they read have been set. The debris lies outside the
 * canvas and is thrown by an endless routine.
 */
using TransitionFramework;

namespace SharkTide.Shows;

/// <summary>How things move: every effect and easer side by side, screens that come and go, debris that fades.</summary>
public static class MovementShow
{
    /// <summary>
    /// At 78 high, the marks in neighbouring rows of the effects, 84 apart, keep 6 between them.
    /// </summary>
    private static readonly Vector2 chip = new(78);

    [Scene("MovementShow")]
    public static void Build()
    {
        var eye = new Thing("Camera", null, new Vector3(0, 0, -19)) { Tag = "MainCamera" };
        eye.Add<Camera>().Background = Colour.Hex("2FA6C8");
        var canvas = Ui.Canvas("Show");
        AddEffects(canvas);
        AddEasers(canvas);
        AddScreens(canvas);
        new Thing("Debris").Add<DebrisFountain>();
    }

    private static void AddEffects(Thing canvas)
    {
        var panel = Ui.Panel(canvas, Skin.Panel, new Vector2(-480, 230), new Vector2(860, 540), "Effects").Thing;
        var height = 210f;
        // The rows come from the enum, so a new effect appears by itself. Six rows fill the panel
        // evenly, from 210 down to 210 - 5 * 84 = -210; a seventh would lie at -294, past half of
        // the panel's 540.
        foreach (var effect in Enum.GetValues<Tween.TweenEffect>())
        {
            Ui.Label(panel, effect.ToString(), 34, new Vector2(-290, height), new Vector2(230, 50));
            var mark = Ui.Image(panel, Icons.Gem, new Vector2(-90, height), chip);
            var tween = mark.Thing.Add<Tween>();
            (tween.m_tweentype, tween.m_tweenEffect) = (Tween.TweenType.AnchoredPostion, effect);
            (tween.m_from, tween.m_to) = (new Vector3(-90, height, 0), new Vector3(360, height, 0));
            (tween.m_tweenDuration, tween.m_tweenTimeInterval, tween.m_loop, tween.m_playOnAwake) = (1.6f, 0.4f, true, true);
            height -= 84;
        }
    }

    private static void AddEasers(Thing canvas)
    {
        var panel = Ui.Panel(canvas, Skin.Panel, new Vector2(-480, -310), new Vector2(860, 400), "Easers").Thing;
        var height = 110f;
        foreach (var name in new[] { "Linear", "EaseIn", "EaseOut" })
        {
            Ui.Label(panel, name, 34, new Vector2(-290, height), new Vector2(230, 50));
            Ui.Image(panel, Icons.Coin, new Vector2(-90, height), chip).Thing.Add<BackAndForth>().Easer = name;
            height -= 110;
        }
    }

    private static void AddScreens(Thing canvas)
    {
        var stack = Ui.Area(canvas, "Stack", new Vector2(480, 60), new Vector2(800, 700)).Thing.Add<ScreenTransitionerStack>();
        var menu = Screen<ScaleScreenTransitioner>(stack, "鲨潮", Skin.Paper);
        var shop = Screen<MoveScreenTransitioner>(stack, "装备", Skin.Paper);
        // One offset serves both ways, so the shop leaves to the side it came from, 1200 away,
        // more than the 800 of the stack's area.
        shop.showStartOffset = shop.hideEndOffset = new Vector3(1200, 0, 0);
        (shop.ShowEaseType, shop.HideEaseType) = ("EaseOut", "EaseIn");
        StackButton(canvas, stack, "打开菜单", menu, 230);
        StackButton(canvas, stack, "打开装备", shop, 490);
        StackButton(canvas, stack, "返回", null, 750);
    }

    private static T Screen<T>(ScreenTransitionerStack stack, string title, Skin skin) where T : ScreenTransitioner, new()
    {
        var panel = Ui.Panel(stack.Thing, skin, default, new Vector2(640, 460), title);
        Ui.Label(panel.Thing, title, 90, style: Texts.Golden);
        var screen = panel.Thing.Add<T>();
        // Both screens start hidden, so the stack's area is empty until a button pushes one.
        screen.HideOnStart = true;
        return screen;
    }

    private static void StackButton(Thing canvas, ScreenTransitionerStack stack, string text, ScreenTransitioner? screen, float x)
    {
        // A null screen marks the way back: that button gets the other skin, leaves screenToPush
        // null and also carries the AndroidBackButton.
        var control = Ui.Button(canvas, text, screen.Alive() ? Skin.Go : Skin.Back, new Vector2(x, -430), new Vector2(240, 100));
        var button = control.Thing.Add<ScreenTransitionerButton>();
        control.Clicked += button.OnClick;
        var opener = control.Thing.Add<StackButton>();
        (opener.screenStack, opener.screenToPush) = (stack, screen);
        if (!screen.Alive()) control.Thing.Add<com.zelk.TransitionFramework.AndroidBackButton>();
    }
}

/// <summary>Goes to and fro with one easer.</summary>
internal sealed class BackAndForth : Component
{
    public string Easer = "Linear";

    protected override void FirstFrame()
    {
        // 450 is the distance from -90 to 360 that the effects' marks cover, also in 1.6 seconds,
        // so the two panels can be compared.
        var way = Thing.LocalPosition + new Vector3(450, 0, 0);
        TweenFactory.MoveTo(Thing, way, null, 1.6f, TweenFactory.GetEaserByName(Easer), true, TimeBasedTransition.PlaybackMode.Ping).Begin();
    }
}

/// <summary>Throws up boxes that spin, fade and vanish.</summary>
internal sealed class DebrisFountain : Component
{
    private readonly Material wood = new("creature");
    /// <summary>
    /// Built once, before Throw starts, and shared by all pieces.
    /// </summary>
    private Mesh? box;

    protected override void FirstFrame()
    {
        var maker = new MeshMaker();
        maker.Box(Vector3.Zero, new Vector3(0.7f), Colour.Hex("C98A4B"));
        box = maker.Build("box");
        StartRoutine(Throw());
    }

    private IEnumerator Throw()
    {
        while (true)
        {
            var piece = new Thing("Piece", null, new Vector3(Dice.Between(2, 8), Dice.Between(3.4f, 4.6f), 0));
            var view = piece.Add<MeshView>();
            (view.Mesh, view.Material) = (box, wood);
            piece.Add<SetRandomRotation>();
            piece.Add<SpinTransform>().SpinAmount = new Vector3(40, 70, 0);
            // The loop has no end, so each piece brings its own deleter to keep them from piling
            // up.
            piece.Add<AutoDeleter>().Initialize(new AutoDeleter.SharedData(3, 1.5f));
            yield return Wait.Seconds(0.35f);
        }
    }
}
