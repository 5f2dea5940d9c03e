/*
 * Builds the whole display of a run below one root, as the template for HUD_ingame. Build goes
 * from region to region; each helper makes its things and writes them into the components that
 * hold them, chiefly UIHud, UIHudManager and UICurrency. The order counts, because the last steps
 * look up things by name or type and pass over the widgets made before them. Two small components
 * then work in each frame: Afterglow keeps the blinking score readable, and MapHinted puts a hint
 * in the score's place while the map is open.
 */
using SkiaSharp;

namespace SharkTide.Content.frontend.hud;

/// <summary>
/// The display of a run. What keeps the shark alive stands at the upper left, the score in the middle and the purse at the upper right,
/// where the coins fly.
/// </summary>
internal static partial class Hud
{
    /// <summary>
    /// SizeOfLife shrinks the whole group at the upper left, so the numbers in Life are larger than
    /// what is seen: a bar of 520 shows as about 433.
    /// </summary>
    private const float Margin = 28, SizeOfLife = 5 / 6f;

    /// <summary>
    /// The circle has a radius of 140 / 2 - 14 = 56 and a stroke of 15, so the band lies between
    /// 48.5 and 63.5 from the middle. The disc of the level badge, with a radius of 49, just meets
    /// its inner edge. The clock of the offer after death uses the same sprite, so a change shows
    /// there too.
    /// </summary>
    private static readonly Sprite levelRing = new("level ring", 140, 140, static (canvas, r) =>
    {
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 15 };
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, r.Height), [new SKColor(255, 246, 150), new SKColor(255, 160, 20)],
            SKShaderTileMode.Clamp);
        canvas.DrawCircle(r.MidX, r.MidY, r.Width / 2 - 14, paint);
    });

    [Template("UIPrefabs/HUD/HUD_ingame")]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        var hud = root.Add<UIHudManager>();
        hud.m_moonRushEffect = Overlay(root, "MoonRush", new Colour(0.42f, 0.2f, 0.9f, 0.16f));
        // One call fills two fields: the mark itself, and its thing as the effect of the zone.
        hud.m_REZAreaEffect = (hud.m_rezMark = ZoneFade(root)).Thing;
        Texts(root);
        var widgets = Ui.Full(root, "Widgets").Thing;
        var view = widgets.Add<UIHud>();
        Life(widgets, view);
        Score(widgets, view);
        Purse(root);
        Time(widgets, view);
        Buttons(widgets, view, hud);
        Invaders(widgets, view);
        LiveEvent(widgets, view);
        CleanUp(widgets, view);
        Recording(widgets, view);
        Powers(widgets, hud);
        // The offer hangs on the root and not on the widgets, so the two loops at the end of this
        // method leave its buttons touchable and open to selection.
        hud.m_saveMe = SaveMe(Whole(root, "Offer"));
        hud.m_editableVisualiserPrefab = Templates.Get("prefabs/EdibleVisualiser");
        // All three kinds of mission share one template, so a change to it shows in each of them.
        hud.m_missionVisualiserPrefab = hud.m_superMissionVisualiserPrefab = hud.m_superMissionVisualiserPrefabGold =
            Templates.Get("prefabs/MissionVisualiser");
        // This must come after the calls that make the invader banner and the zone info, since
        // both are looked up here. The banner with GivesWay is switched off by now, hence the
        // search among inactive things. Face is watched instead of the root of the invader banner,
        // because Face is the part that gets hidden.
        root.GetBelow<GivesWay>(withInactive: true)!.Others = [widgets.Child("InvaderBanner/Face")!, view.m_rezZoneInfo!];
        var messages = root.GetBelow<ScreenMessage>(withInactive: true)!;
        messages.KeepClearOf(widgets);
        messages.KeepClearOf(root.Child("Purse")!);
        // Only buttons take the pointer: everywhere else it steers.
        foreach (var graphic in widgets.GetAllBelow<Graphic>(withInactive: true)) if (!graphic.Thing.Has<Button>()) graphic.IsTouchable = false;
        // Nor may the keys that steer select any of them.
        foreach (var button in widgets.GetAllBelow<Button>(withInactive: true)) button.Navigation = Navigation.None;
    }

    /// <summary>A layer that reaches the lower edge of the screen, which the display keeps free.</summary>
    private static Thing Whole(Thing root, string name) => Ui.Area(root, name).Stretch(bottom: -UIHudManager.Foot).Thing;

    /// <summary>
    /// It starts switched off, and it takes no pointer, so that it cannot block the steering while
    /// it covers the screen.
    /// </summary>
    private static Thing Overlay(Thing root, string name, Colour colour)
    {
        var image = Whole(root, name).Add<Image>();
        (image.Colour, image.IsTouchable) = (colour, false);
        image.Thing.On = false;
        return image.Thing;
    }

    // ---- upper left: level, health, boost

    private static void Life(Thing root, UIHud view)
    {
        // The area has no size and sits in the corner, so it is scaled about that corner, and the
        // offsets below shrink along with the sizes: 172 from the left becomes about 143.
        var widgets = Ui.Area(root, "Life", Side.TopLeft.At(), Vector2.Zero).Thing;
        widgets.LocalScale = new Vector3(SizeOfLife);
        view.m_health = Bar(widgets, "Health", Side.TopLeft.At(172, -34), 50, Skin.Green, Icons.Heart, 82, 0.3f);
        view.m_health.m_minWidth = 250;
        view.m_health.m_maxWidth = 520;
        view.m_health.m_maxValue = 600;
        view.m_boost = Bar(widgets, "Boost", Side.TopLeft.At(172, -98), 38, Skin.Blue, Icons.Bolt, 62, 0);
        view.m_boost.m_minWidth = 150;
        view.m_boost.m_maxWidth = 380;
        view.m_boost.m_maxValue = 10;

        var badge = Ui.Panel(widgets, Skin.Pill.Round, Side.TopLeft.At(Margin - 4, -18), new Vector2(140), "Level");
        // The ring starts empty and is filled clockwise. It is made before the disc, which then
        // takes the middle.
        view.m_levelRing = Ui.Image(badge.Thing, levelRing, default, new Vector2(140), "Ring");
        (view.m_levelRing.Filling, view.m_levelRing.Filled) = (Filling.Clockwise, 0);
        var disc = Ui.Panel(badge.Thing, Skin.Go.Round, default, new Vector2(98), "Disc").Thing;
        var stage = Ui.Area(disc, "Stage", new Vector2(0, 7), new Vector2(84, 64)).Thing;
        view.m_level = Ui.Label(stage, "1", 62, default, new Vector2(84, 64), Skin.Go.Text, "Number");
        view.m_level.Fits = true;
        var punch = stage.Add<Punch>();
        (punch.m_label, punch.m_size) = (view.m_level, 0.9f);
        Frames.Text(badge.Thing, "IG_HUD_LVL", 26, new Vector2(0, -62), new Vector2(120, 34), Engine.Texts.Plain);
        view.m_levelUpParticle = badge.Thing.Add<Sparks>();
        (view.m_levelUpParticle.m_count, view.m_levelUpParticle.m_size) = (18, 56);
    }

    /// <summary>
    /// The share of the icon that stands out to the left of the bar; the rest lies over the bar and
    /// hides its beginning.
    /// </summary>
    private const float IconBeforeBar = 0.42f;

    /// <summary>A bar that grows longer with what it can hold, its icon over its left end.</summary>
    private static UIFillBarSlider Bar(Thing parent, string name, Spot at, float height, Skin filling, Sprite icon, float iconSize, float alarmBelow)
    {
        var frame = Ui.Panel(parent, Skin.Pill, at, new Vector2(300, height), name);
        // All of it is seen: what lay behind the icon would look like nothing.
        var hidden = iconSize * (1 - IconBeforeBar) - 6;
        // The trail is made before the fill and has the same borders, so the fill lies over it and
        // the trail shows only where it is longer.
        var trail = Fill(frame.Thing, Skin.Gold, "Trail", hidden);
        trail.Alpha = 0.8f;
        var fill = Fill(frame.Thing, filling, "Fill", hidden);
        // The slider gets no fill of its own here. SmoothFill receives it together with fill and
        // trail, and UIFillBarSlider gets the same slider.
        var slider = frame.Thing.Add<Slider>();
        // Needed here, because the last loop in Build frees only buttons from navigation, and a
        // slider is none.
        slider.Navigation = Navigation.None;
        var bar = frame.Thing.Add<UIFillBarSlider>();
        bar.m_slider = slider;
        var smooth = frame.Thing.Add<SmoothFill>();
        smooth.m_slider = slider;
        smooth.m_fill = fill;
        smooth.m_trail = trail;
        smooth.m_normal = filling;
        smooth.m_alarmBelow = alarmBelow;
        smooth.m_icon = Ui.Image(frame.Thing, icon, Side.Left.At(-iconSize * IconBeforeBar), new Vector2(iconSize), "Icon").Thing;
        return bar;
    }

    private static Image Fill(Thing frame, Skin filling, string name, float hidden)
    {
        // The name matters: Score finds the fill of the gold rush bar by it.
        var fill = Ui.Panel(frame, filling, default, default, name);
        // The left border leaves out what the icon hides; the 6 on the other sides lets the rim of
        // the pill show.
        fill.Area.Stretch(hidden, 6, 6, 6);
        (fill.Filling, fill.FillKeepsEnds) = (Filling.FromLeft, true);
        return fill;
    }

    // ---- upper middle: score and the way to the next rush

    private static void Score(Thing widgets, UIHud view)
    {
        // MapHinted hides the score by switching off its parent, so the label must stay directly
        // below this stage, and whatever else is put on the stage disappears with it.
        var stage = Ui.Area(widgets, "ScoreStage", Side.Top.At(0, -6), new Vector2(560, 80)).Thing;
        view.m_score = Ui.Label(stage, "0", 60, default, new Vector2(440, 80), Lettering("Score", "FFE6DC", "0A2444"), "Score");
        view.m_score.Fits = true;
        stage.Add<Punch>().m_label = view.m_score;
        // The copy hangs below the score's own thing and so shares its place and scale. This works
        // as long as the blinking switches the label and not the thing, which would take the copy
        // with it.
        var glow = view.m_score.Thing.Add<Afterglow>();
        (glow.Score, glow.Copy) = (view.m_score,
            Ui.Label(view.m_score.Thing, "", 60, default, new Vector2(440, 80), Lettering("Score", "FFE6DC", "0A2444"), "Afterglow"));
        glow.Copy.Fits = true;
        view.m_goldRush = Bar(widgets, "GoldRush", Side.Top.At(18, -102), 28, Skin.Gold, Icons.Crown, 46, 0);
        // Bar makes its frame 300 wide; this one is set to 330 and, unlike health and boost, gets
        // no least and greatest width.
        view.m_goldRush.Get<Area>()!.Width = 330;
        // The colour effect goes on the fill alone, found by the name that Bar gives it, so that
        // trail and frame keep their colours.
        view.m_goldRushFill = view.m_goldRush.Thing.FindBelow("Fill")!.Add<UIColorFX>();
    }

    /// <summary>In a gold rush the score blinks. In its dark moments it glows on in another colour, so that it can always be read.</summary>
    private sealed class Afterglow : Component
    {
        [Stored] public Label Score = null!, Copy = null!;

        protected override void AfterFrame()
        {
            // Exactly one of the two labels is on after this step. The text is copied only while
            // the copy shows, which is enough for it to be current in each dark moment.
            Copy.On = !Score.On;
            if (Copy.On) Copy.Text = Score.Text;
        }
    }

    // ---- upper right: purse

    private static void Purse(Thing root)
    {
        var size = new Vector2(236, 50);
        // The height holds two counters of 50 with 9 between them, gems at the top and coins at
        // the foot. The right edge lies 168 from the border, which leaves 40 beside the pause
        // button, whose left edge is at 128.
        var purse = Ui.Area(root, "Purse", Side.TopRight.At(-Margin - 140, -Margin + 4), new Vector2(size.X, 109)).Thing;
        var view = purse.Add<UICurrency>();
        (view.m_goldLabel, view.m_coinsPosition, view.m_goldTween) = Counter(purse, Icons.Coin, Side.BottomLeft.At(), size, "Coins");
        view.m_goldBlink = view.m_goldLabel.Thing.Add<UIBlink>();
        view.m_goldBlink.m_to = new Vector3(1.15f);
        (view.m_gemsLabel, view.m_gemsPosition, view.m_gemsTween) = Counter(purse, Icons.Gem, Side.TopLeft.At(), size, "Gems");
        // The loop in Build covers only the widgets, and the purse hangs on the root, so it has to
        // let the pointer through by itself.
        foreach (var graphic in purse.GetAllBelow<Graphic>(withInactive: true)) graphic.IsTouchable = false;
    }

    /// <summary>
    /// Returns the label for the amount, the icon, whose thing also serves as the position of the
    /// coins or gems, and the tween that makes the icon pulse.
    /// </summary>
    private static (Label Label, Thing Icon, Tween Pulse) Counter(Thing parent, Sprite icon, Spot at, Vector2 size, string name)
    {
        var label = Ui.Counter(parent, icon, "0", at, size, name);
        // It grows while it counts, and must not grow over the border.
        label.Area.Pivot = Side.Right;
        // At a height of 50 this leaves 53 free for the icon on the left and 18 on the right, so
        // 165 of the 236 remain for the digits.
        label.Area.Stretch(size.Y * 1.06f, 0, size.Y * 0.36f);
        // Relies on Ui.Counter making the icon as the first child beside the label. With another
        // order the pulse, and the position handed to the purse, would belong to the wrong thing.
        var sign = label.Thing.Parent!.Children[0];
        var pulse = sign.Add<Tween>();
        (pulse.m_tweentype, pulse.m_tweenEffect) = (Tween.TweenType.Scale, Tween.TweenEffect.PingPong);
        pulse.m_from = Vector3.One;
        pulse.m_to = new Vector3(1.2f);
        pulse.m_tweenDuration = 0.24f;
        return (label, sign, pulse);
    }

    // ---- lower left: time

    private static void Time(Thing widgets, UIHud view)
    {
        var clock = Ui.Area(widgets, "Time", Side.BottomLeft.At(Margin + 6, Margin - 4), new Vector2(176, 56)).Thing;
        Ui.Image(clock, Icons.Clock, Side.Left.At(), new Vector2(50));
        view.m_time = Ui.Label(clock, "00:00", 38, Side.Right.At(), new Vector2(122, 56), Engine.Texts.Plain, "Amount");
        // It has no plate, and often stands before white clouds.
        view.m_time.OutlineWidth = 0.12f;
        view.m_timeBlink = view.m_time.Thing.Add<UIBlink>();
        view.m_timeBlink.m_to = new Vector3(1.2f);
        // This one stands at the upper right: its top is 28 + 122 = 150 below the border, and so
        // clear of the purse, which ends at 24 + 109 = 133.
        view.m_specialWorldTime = Ui.Label(widgets, "", 56, Side.TopRight.At(-146, -Margin - 122), new Vector2(240, 66), Engine.Texts.Alarm, "TimeLeft");
        view.m_specialWorldTime.Align = Side.Right;
    }

    // ---- upper right: buttons

    private static void Buttons(Thing widgets, UIHud view, UIHudManager hud)
    {
        // The three buttons form a column: pause from 22 to 122 below the border, missions from
        // 146 to 234 and the map from 246 to 334. Moving or enlarging one means checking the next.
        Ui.IconButton(widgets, Icons.Pause, Skin.Back, Side.TopRight.At(-Margin, -Margin + 6), 100, hud.PauseGame, "BtnPause");
        var missions = Ui.IconButton(widgets, Icons.List, Skin.Go, Side.TopRight.At(-Margin - 6, -146), 88, hud.OnMissionsClicked, "BtnMissions").Thing;
        view.m_missionsButton = missions;
        view.m_missionsParticle = missions.Add<Sparks>();
        view.m_missionsParticle.m_loops = true;
        view.m_missionsParticle.m_count = 6;
        view.m_missionsParticle.m_speed = 200;
        view.m_mapButton = Ui.IconButton(widgets, Icons.Map, Skin.Buy, Side.TopRight.At(-Margin - 6, -246), 88, hud.OnMapButtonClicked, "BtnMap").Thing;
        PadSign.Put(missions, "X", new Vector2(-42, -28), key: "Q");
        PadSign.Put(view.m_mapButton, "Y", new Vector2(-42, -28), key: "M");
        MapHint(widgets, hud);
    }

    /// <summary>In the score's place: how to leave the map, and how to see more of it.</summary>
    private static void MapHint(Thing widgets, UIHudManager hud)
    {
        var pill = Ui.Panel(widgets, Skin.Pill, Side.Top.At(0, -Margin), new Vector2(740, 62), "MapHint").Thing;
        // The component sits on the widgets and not on the pill it switches, so it goes on working
        // while the pill is off and can bring it back.
        var hint = widgets.Add<MapHinted>();
        (hint.Hud, hint.Pill, hint.Words) = (hud, pill, Ui.Label(pill, "", 34, new Vector2(0, 2), new Vector2(690, 50), Engine.Texts.Plain));
        hint.Words.Fits = true;
        pill.On = false;
        widgets.Add<ClearsPlaces>();
    }

    private sealed class MapHinted : Component
    {
        [Stored] public UIHudManager Hud = null!;
        [Stored] public Thing Pill = null!;
        [Stored] public Label Words = null!;

        protected override void Frame()
        {
            // The state is worked out anew in each frame, so nothing has to report that the map
            // opens or closes. It also means that score and rush bar cannot be hidden by other
            // code for longer than a frame while the map is closed.
            Pill.On = Hud.IsMapOpened;
            // The score tells nothing of the sea, and would lie on it.
            Hud.Hud.m_score!.Thing.Parent!.On = Hud.Hud.m_goldRush!.Thing.On = !Pill.On;
            // With the map closed the name of the zone is left alone. It is only switched off
            // here, not on again.
            if (!Pill.On) return;
            // The name of a zone stands in the same place, and the map has it too.
            Hud.Hud.m_rezZoneInfo!.On = false;
            // Chosen in each frame, so the words change at once when a gamepad is connected or
            // removed while the map is open.
            Words.Text = Localization.Get(UIJoystickLayer.HasJoypad ? "IG_MAP_GAMEPAD" : "IG_MAP_KEYS");
        }
    }

    private static void Recording(Thing widgets, UIHud view)
    {
        var place = Ui.Area(widgets, "Recording", Side.TopRight.At(-Margin, -240), new Vector2(120, 44)).Thing;
        view.m_recordingGameObject = place;
        view.m_recordingLed = Ui.Panel(place, Skin.Danger.Round, Side.Left.At(), new Vector2(32), "Led");
        view.m_recLabel = Ui.Label(place, "●", 28, Side.Right.At(), new Vector2(70, 40));
    }
}
