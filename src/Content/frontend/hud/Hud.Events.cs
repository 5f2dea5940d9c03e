/*
 * Builds the event widgets of the display and stores their handles in the UIHud: a counter for
 * invaders, the sign and score of a live event, and the panel of the clean-up. What is seen is
 * settled by components such as ShownWithInvaders and ShownWithText, or by things that are
 * switched on and off. LiveEvent draws on Line for its labels and on Badge for the light at its
 * sign. ZoneFade returns its image to the caller instead of storing it, and KillIcon is a template
 * of its own.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.pictures;

namespace SharkTide.Content.frontend.hud;

/// <summary>What the display shows of events; each part appears only when its event is on.</summary>
internal static partial class Hud
{
    private const float LeftEdge = 34;

    /// <summary>
    /// A circle drawn as one arc of radius 36. It ends at 50.1 and not at its start of 50, because
    /// an arc whose two ends are the same point is left out altogether.
    /// </summary>
    private static readonly Sprite lamp = Drawn.Picture("counts", new Shape("M50 14A36 36 0 1 0 50.1 14Z", "#E4FF9A", "#3FC03A"));

    private static void Invaders(Thing widgets, UIHud view)
    {
        var place = Ui.Area(widgets, "SuperSharks", Side.TopLeft.At(LeftEdge, -150), new Vector2(180, 70)).Thing;
        Ui.Image(place, Icons.Fin, Side.Left.At(), new Vector2(64), "IconScore");
        view.m_superSharksKilled = Ui.Label(place, "0", 46, Side.Right.At(), new Vector2(100, 60), name: "ScoreAmount");
        place.Add<ShownWithInvaders>();
        // Hung on the widgets and not on the counter's own place, so it does not share that
        // place's parentage.
        KillBanner.AddTo(widgets);
    }

    [Template("prefabs/SuperSharkKillIcon")]
    private static void KillIcon(Thing root)
    {
        root.Add<Area>().Size = new Vector2(180, 70);
        Ui.Panel(root, Skin.Pill, default, new Vector2(170, 56), "Pill");
        Ui.Image(root, ModePictures.Invader, Side.Left.At(-8), new Vector2(72), "Icon");
        Ui.Label(root, "0", 40, new Vector2(24, 0), new Vector2(90, 50), name: "KilledText");
        // Runs after the children are built, inactive ones included, so that the icon does not
        // catch touches. A graphic added below this line would still catch them.
        foreach (var graphic in root.GetAllBelow<Graphic>(withInactive: true)) graphic.IsTouchable = false;
    }

    private static void LiveEvent(Thing widgets, UIHud view)
    {
        // Above the clock: higher up are the boats with their crews.
        var section = Ui.Area(widgets, "LiveEvent", Side.BottomLeft.At(LeftEdge, 92), new Vector2(420, 64)).Thing;
        // This half and the one named Off fill the same section. Neither is hidden here, so the
        // display must show one at a time.
        view.m_liveEventOn = Ui.Full(section, "On").Thing;
        var sign = Ui.Image(view.m_liveEventOn, Icons.Star, Side.Left.At(), new Vector2(60));
        sign.Thing.Add<EventPopups.SignOfEvent>();
        view.m_liveEventScoreLabel = Line(view.m_liveEventOn, "Score", Engine.Texts.Plain);
        view.m_liveEventActiveLabel = Line(view.m_liveEventOn, "Active", Engine.Texts.Golden);
        var shown = sign.Thing.Add<ShownWithText>();
        (shown.m_picture, shown.m_texts) = (sign, [view.m_liveEventScoreLabel, view.m_liveEventActiveLabel]);
        // Takes the array that was just given to the sign, so it must come after that assignment.
        // Sign and light then follow the same two labels.
        view.m_liveEventBadge = Badge(sign, shown.m_texts);
        view.m_liveEventOff = Ui.Full(section, "Off").Thing;
        var star = Ui.Image(view.m_liveEventOff, Icons.Star, Side.Left.At(), new Vector2(60));
        star.Effect = ColourEffect.Grey;
        star.Thing.Add<EventPopups.SignOfEvent>();
        // Line sets a size of 36; the excuse is then put at 28, which leaves it little room to
        // shrink before the least size of 24.
        var excuse = Line(view.m_liveEventOff, "Excuse", Engine.Texts.Plain);
        (excuse.TextSize, excuse.Thing.Add<UILocalizePro>().key) = (28, "IG_EVENT_DOES_NOT_COUNT");
    }

    /// <summary>A light on the contest's sign that comes on, with a chime, when what happens counts, and then breathes.</summary>
    private static ActivateBoolObserver Badge(Image sign, Label[] texts)
    {
        var light = Ui.Image(sign.Thing, lamp, Side.BottomRight.At(6, -6), new Vector2(32), "Counts");
        var breath = light.Thing.Add<AlphaPingPong>();
        (breath.m_to, breath.m_totalDuration) = (0.4f, 1.6f);
        var shown = light.Thing.Add<ShownWithText>();
        (shown.m_picture, shown.m_texts) = (light, texts);
        // The source goes on the same thing as the player of the sound below, which is given only
        // a clip.
        light.Thing.Add<SoundSource>().IsFlat = true;
        light.Thing.Add<PlaySoundAtStart>().audioClip = Sfx.sfx_portal_ready;
        // The observer sits on the light itself, and the caller keeps it as the handle that turns
        // the badge on.
        return light.Thing.Add<ActivateBoolObserver>();
    }

    /// <summary>
    /// The text starts at 76, which leaves 16 beside the sign of 60, and ends at 406, inside the
    /// section's 420. Longer text shrinks from 36, but not below 24.
    /// </summary>
    private static Label Line(Thing parent, string name, TextStyle style)
    {
        var label = Ui.Label(parent, "", 36, Side.Left.At(76), new Vector2(330, 56), style, name);
        label.Align = Side.Left;
        label.Fits = true;
        label.LeastSize = 24;
        return label;
    }

    private static void CleanUp(Thing widgets, UIHud view)
    {
        var panel = view.m_rezHud = Ui.Area(widgets, "Jam", Side.TopLeft.At(LeftEdge, -154), new Vector2(420, 64)).Thing;
        view.m_rezZoneAmountLabel = Ui.Counter(panel, ModePictures.Bottle, "", Side.Left.At(), new Vector2(320, 58), "Amount");
        var boss = Ui.Area(panel, "Boss", Side.Right.At(-14), new Vector2(70)).Thing;
        // Both pictures of the boss lie on the same spot; the beaten one is grey with a scratch
        // over it. Choosing between them is left to the display.
        view.m_rezBossAlive = Ui.Image(boss, ModePictures.TrashKing, default, new Vector2(70), "BossAlive").Thing;
        var beaten = Ui.Image(boss, ModePictures.TrashKing, default, new Vector2(70), "BossDefeated");
        (beaten.Effect, view.m_rezBossDefeated) = (ColourEffect.Grey, beaten.Thing);
        Ui.Image(beaten.Thing, ModePictures.Scratch, default, new Vector2(64));
        // A child of the widgets and not of the panel, so hiding the panel does not hide the name
        // of the zone.
        view.m_rezZoneInfo = Ui.Panel(widgets, Skin.Pill, Side.Top.At(0, -140), new Vector2(520, 88), "Zone").Thing;
        view.m_rezZoneLabel = Ui.Label(view.m_rezZoneInfo, "", 52, default, new Vector2(480, 72), name: "Name");
        view.m_rezZoneInfo.On = false;
    }

    /// <summary>The colour of the zone rises from the foot of the screen. It is clear until the shark enters one.</summary>
    private static Image ZoneFade(Thing root)
    {
        // Painted once under this key and then used again. Opacity is the square of y, so halfway
        // it is only a quarter, which makes for a soft edge. The paint is white so that the
        // image's colour alone gives the tint.
        var fade = Bodies.Once("zone fade", static () => Picture.Paint(2, 32, static (_, y) => Colour.White.WithAlpha(y * y)));
        var image = Ui.Image(root, Sprite.From(fade, 2, 32), Side.Bottom.At(0, -UIHudManager.Foot), new Vector2(Interface.Size.X, 220), "JamArea");
        (image.Colour, image.IsTouchable) = (Colour.Clear, false);
        return image;
    }
}
