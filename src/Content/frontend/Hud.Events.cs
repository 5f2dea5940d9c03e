/*
 * Builds the parts of the display that belong to events: a count of fins, a line for the live
 * event and a panel with a zone and its boss. Each builder puts its things below the widgets and
 * stores in the view, or in the manager, those that change during play. Texts that only follow the
 * language get a key instead. KillIcon stands apart as a template with a root of its own.
 */
using SharkTide.Content.bodies;

namespace SharkTide.Content.frontend;

/// <summary>What the display shows of events; each part appears only when its event is on.</summary>
internal static partial class Hud
{
    private const float LeftEdge = 34;

    private static void Invaders(Thing widgets, UIHud view)
    {
        // CleanUp puts its panel at this same offset, and LiveEvent begins 80 further down, so
        // moving one means looking at the others.
        var place = Ui.Area(widgets, "SuperSharks", Side.TopLeft.At(LeftEdge, -176), new Vector2(180, 70)).Thing;
        Ui.Image(place, Icons.Fin, Side.Left.At(), new Vector2(64), "IconScore");
        view.m_superSharksKilled = Ui.Label(place, "0", 46, Side.Right.At(), new Vector2(100, 60), name: "ScoreAmount");
        place.Add<ShownWithInvaders>();
    }

    [Template("prefabs/SuperSharkKillIcon")]
    private static void KillIcon(Thing root)
    {
        root.Add<Area>().Size = new Vector2(180, 70);
        Ui.Panel(root, Skin.Pill, default, new Vector2(170, 56), "Pill");
        // The fin is 72 high on a pill of 56, so it stands out by 8 above and below.
        Ui.Image(root, Icons.Fin, Side.Left.At(-8), new Vector2(72), "Icon");
        Ui.Label(root, "0", 40, new Vector2(24, 0), new Vector2(90, 50), name: "KilledText");
        foreach (var graphic in root.GetAllBelow<Graphic>(withInactive: true)) graphic.IsTouchable = false;
    }

    /// <summary>
    /// On and Off both fill the whole section and lie over each other; the view holds both, so that
    /// it can show the one that fits.
    /// </summary>
    private static void LiveEvent(Thing widgets, UIHud view)
    {
        var section = Ui.Area(widgets, "LiveEvent", Side.TopLeft.At(LeftEdge, -256), new Vector2(420, 64)).Thing;
        view.m_liveEventOn = Ui.Full(section, "On").Thing;
        Ui.Image(view.m_liveEventOn, Icons.Star, Side.Left.At(), new Vector2(60)).Thing.Add<EventPopups.SignOfEvent>();
        view.m_liveEventScoreLabel = Line(view.m_liveEventOn, "Score", Engine.Texts.Plain);
        // Lies in the same place as Score, so only one of the two can be read at a time. Its words
        // come from the key, while Score starts empty.
        view.m_liveEventActiveLabel = Line(view.m_liveEventOn, "Active", Engine.Texts.Golden);
        view.m_liveEventActiveLabel.Thing.Add<UILocalizePro>().key = "IG_EVENT_COUNTS";
        view.m_liveEventOff = Ui.Full(section, "Off").Thing;
        var star = Ui.Image(view.m_liveEventOff, Icons.Star, Side.Left.At(), new Vector2(60));
        star.Effect = ColourEffect.Grey;
        star.Thing.Add<EventPopups.SignOfEvent>();
        var excuse = Line(view.m_liveEventOff, "Excuse", Engine.Texts.Small);
        (excuse.TextSize, excuse.Thing.Add<UILocalizePro>().key) = (28, "IG_EVENT_DOES_NOT_COUNT");
    }

    private static Label Line(Thing parent, string name, TextStyle style)
    {
        // The text begins at 76, which leaves 16 beside a star 60 wide, and ends at 406 within the
        // section's 420.
        var label = Ui.Label(parent, "", 36, Side.Left.At(76), new Vector2(330, 56), style, name);
        (label.Align, label.Fits, label.LeastSize) = (Side.Left, true, 24);
        return label;
    }

    /// <summary>
    /// Clears nothing, whatever its name says: it builds the panel. The mark goes to the manager,
    /// all else to the view.
    /// </summary>
    private static void CleanUp(Thing widgets, UIHud view, UIHudManager hud)
    {
        var panel = view.m_rezHud = Ui.Area(widgets, "Jam", Side.TopLeft.At(LeftEdge, -176), new Vector2(420, 150)).Thing;
        hud.m_rezMark = Ui.Image(panel, Icons.Drop, Side.TopLeft.At(), new Vector2(64), "Mark");
        view.m_rezZoneAmountLabel = Ui.Label(panel, "", 36, Side.TopLeft.At(76), new Vector2(330, 60), name: "Amount");
        view.m_rezZoneAmountLabel.Align = Side.Left;
        view.m_rezZoneInfo = Ui.Panel(panel, Skin.Pill, Side.BottomLeft.At(), new Vector2(400, 64), "Zone").Thing;
        view.m_rezZoneLabel = Ui.Label(view.m_rezZoneInfo, "", 36, default, new Vector2(360, 56), name: "Name");
        // Alive and defeated share one corner, so the two pictures are meant to take turns.
        view.m_rezBossAlive = Ui.Image(panel, Icons.Fish, Side.TopRight.At(), new Vector2(60), "BossAlive").Thing;
        view.m_rezBossDefeated = Ui.Image(panel, Icons.Tick, Side.TopRight.At(), new Vector2(60), "BossDefeated").Thing;
    }
}
