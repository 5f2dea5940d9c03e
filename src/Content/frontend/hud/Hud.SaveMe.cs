/*
 * Builds the panel that offers to go on after death and hands its parts to the SharkDeath
 * component on the same thing. Backing, clock, gem button, video button and cheer are made in
 * turn, and the fields of SharkDeath are filled along the way, while its two click handlers go to
 * the two buttons. Hud.Build calls SaveMe with a layer of its own as root and keeps the returned
 * thing in UIHudManager.m_saveMe.
 */
namespace SharkTide.Content.frontend.hud;

/// <summary>The offer to go on after death grows up from the lower edge, and is whole at every moment.</summary>
internal static partial class Hud
{
    private static readonly Vector2 buttonSize = new(440, 132);

    private static Thing SaveMe(Thing root)
    {
        var panel = Ui.Area(root, "SaveMe", default, new Vector2(1000, 188));
        // It hangs by its upper edge, which rises just as fast as the panel grows: so its foot stays where it is, a little above the screen's edge.
        panel.AnchorLow = panel.AnchorHigh = new Vector2(0.5f, 0.035f);
        panel.Pivot = Side.Top;
        panel.Offset = Vector2.Zero;
        var thing = panel.Thing;
        var offer = thing.Add<SharkDeath>();
        offer.m_buttons = thing.Add<Group>();
        var back = Ui.Panel(thing, Skin.Panel, default, default, "Back");
        back.Area.Stretch(0, -16, 0, 0);

        var clock = Ui.Panel(thing, Skin.Pill.Round, Side.Left.At(34), new Vector2(132), "Clock").Thing;
        offer.m_clock = Ui.Image(clock, levelRing, default, new Vector2(132), "Ring");
        offer.m_clock.Filling = Filling.Clockwise;
        offer.m_seconds = Ui.Label(clock, "3", 64, default, new Vector2(90, 80), Engine.Texts.Plain, "Seconds");

        var gems = offer.m_gemsButton = Ui.Button(thing, "", Skin.Buy, new Vector2(-70, 0), buttonSize, offer.OnClickBuyWithGems, "BtnGems").Thing;
        offer.m_gemsButtonLabel = Ui.Label(gems, "", 52, new Vector2(-50, 5), new Vector2(270, 80), Skin.Buy.Text, "Caption");
        offer.m_gemsButtonLabel.Fits = true;
        var price = offer.m_gemsMultiplierGO = Ui.Area(gems, "Price", Side.Right.At(-26, 5), new Vector2(130, 90)).Thing;
        Ui.Image(price, Icons.Gem, Side.Left.At(), new Vector2(66), "Gem");
        offer.m_gemsAmountLabel = Ui.Label(price, "1", 52, Side.Right.At(), new Vector2(62, 80), Skin.Buy.Text, "Amount");
        offer.m_gemsAmountLabel.Fits = true;
        // The heart lies over the same right end of the button as the price, so the two would
        // cover each other if both were shown.
        offer.m_gemsFreeLiveGO = Ui.Image(gems, Icons.Heart, Side.Right.At(-40, 5), new Vector2(84), "FreeLife").Thing;
        var key = Ui.Panel(gems, Skin.Knob, Side.Top.At(0, 40), new Vector2(170, 58), "Key");
        key.Add<Group>();
        offer.m_key = Ui.Label(key.Thing, "", 34, new Vector2(0, 3), new Vector2(150, 48), Engine.Texts.Dark, "Name");
        offer.m_key.IsBold = true;

        // The gem button reaches from x = -290 to 150 and this one from 170 to 470, which leaves a
        // gap of 20 inside a panel that ends at 500.
        var video = offer.m_saveMeVideoButton = Frames.Button(thing, "IG_SAVEME_VIDEO", Skin.Go, new Vector2(320, 0), new Vector2(300, 132),
            offer.OnClickSaveMeVideo, "BtnVideo").Thing;
        var cheer = offer.m_cheer = Frames.Text(thing, "IG_SAVEME_QUESTION", 44, new Vector2(365, 0), new Vector2(270, 80), Engine.Texts.Golden, "Cheer").Thing;
        cheer.LocalAngles = new Vector3(0, 0, 6);
        // The cheer covers x = 230 to 500 and so shares its place with the video button. The
        // button takes over the index of the cheer, which was made after it, and so changes its
        // rank among the siblings.
        video.SiblingIndex = cheer.SiblingIndex;
        gems.Get<Button>()!.IsSigned = video.Get<Button>()!.IsSigned = true;

        var slide = offer.m_tweenPos = thing.Add<Tween>();
        (slide.m_tweentype, slide.m_tweenDuration) = (Tween.TweenType.AnchoredPostion, 0.3f);
        return thing;
    }
}
