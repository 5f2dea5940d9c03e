/*
 * Builds small popups, one for each template method. Each method first calls Frames.Popup, which
 * gives the popup component and the room for its content, then adds pictures, words and buttons to
 * that room. Presses go to the popup's own methods, and labels or pictures that it has to change
 * are stored in its fields. Words, Choice and Bubbles keep text, buttons and background alike in
 * all of them.
 */
using SharkTide.Content.frontend.store;

namespace SharkTide.Content.frontend;

/// <summary>The small windows that come up between two runs.</summary>
internal static class Interstitials
{
    /// <summary>
    /// Height of the row of buttons, measured from the middle of the content, where y grows
    /// upwards.
    /// </summary>
    private const float ButtonsAt = -215;

    /// <summary>
    /// The height stays just below the 770 at which Frames.Popup shortens the ribbon, and the width
    /// also sets the size of the reef. A change here touches each of these windows.
    /// </summary>
    private static readonly Vector2 size = new(1160, 760), buttonSize = new(320, 124);

    [Template("UIPrefabs/Popups/Popup_GameInterstitial_RateMe")]
    private static void RateMe(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_GameInterstitial_RateMe>(root, "FE_SCREEN_GameInterstitial_RateMe", size);
        for (var i = -2; i <= 2; i++)
        {
            // Five stars in an arch: from the middle outwards the height falls from 180 over 169
            // to 136 and the size from 170 over 152 to 134, while the outer ones tilt by 9 and 18
            // degrees, away from the middle.
            Ui.Image(content, Icons.Star, new Vector2(i * 165, 180 - i * i * 11), new Vector2(170 - Math.Abs(i) * 18))
                .Thing.LocalAngles = new Vector3(0, 0, -i * 9);
        }
        Words(content, "FE_RATE_ME_TEXT", -30);
        // With buttons 320 wide, steps of 350 leave gaps of 30, and the row of three takes 1020 of
        // the window's 1160.
        Choice(content, "FE_RATE_ME_NEVER", Skin.Back, -350, popup.OnButtonCancelClicked, "CancelButton");
        Choice(content, "FE_RATE_ME_LATER", Skin.Back, 0, popup.OnButtonLaterClicked, "LaterButton");
        popup.m_showDefaultButtonForConsole = Choice(content, "FE_RATE_ME_NOW", Skin.Go, 350, popup.OnButtonAcceptClicked, "AcceptButton");
    }

    [Template("UIPrefabs/Popups/Popup_AdsTargeted")]
    private static void AdsTargeted(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_AdsTargeted>(root, "FE_SCREEN_AdsTargeted", size);
        Bubbles(content, new Vector2(0, 70), new Vector2(800, 60));
        Ui.Image(content, Icons.Fish, new Vector2(-245, 150), new Vector2(150)).Thing.LocalAngles = new Vector3(0, 0, 10);
        Ui.Image(content, Icons.Shield, new Vector2(0, 165), new Vector2(230));
        Ui.Image(content, Icons.Heart, new Vector2(245, 150), new Vector2(140)).Thing.LocalAngles = new Vector3(0, 0, -10);
        Words(content, "FE_ADS_TARGETED_TEXT", -40);
        // Two buttons at 190 to either side leave a gap of 60 between them.
        Choice(content, "FE_ADS_TARGETED_DECLINE", Skin.Back, -190, popup.OnButtonDeclineClicked, "CancelButton");
        popup.m_showDefaultButtonForConsole =
            Choice(content, "FE_ADS_TARGETED_ACCEPT", Skin.Go, 190, popup.OnButtonAcceptClicked, "AcceptButton");
    }

    [Template("UIPrefabs/Popups/Popup_GameInterstitial_SpecialSharkUnlocked")]
    private static void SpecialShark(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_GameInterstitial_SpecialSharkUnlocked>(root,
            "FE_SCREEN_GameInterstitial_SpecialSharkUnlocked", size);
        Bubbles(content, new Vector2(0, 60), new Vector2(900, 80));
        Ui.Image(content, menu.ItemTile.Rays, new Vector2(0, 120), new Vector2(560, 360), "Rays").IsTouchable = false;
        // The fin is what the picture starts with. The popup holds the image and the text, so it
        // can put in others, and KeepsShape is there for pictures that are not 600 by 320.
        popup.m_sharkSprite = Ui.Image(content, Icons.Fin, new Vector2(0, 130), new Vector2(600, 320), "Shark");
        popup.m_sharkSprite.KeepsShape = true;
        popup.m_text = OfferParts.Lines(content, "Text", 44, new Vector2(0, -80), new Vector2(980, 124));
        // Shares its key with the rating window, so new words for one change the other too.
        Choice(content, "FE_RATE_ME_LATER", Skin.Back, -190, popup.OnButtonCancelClicked, "CancelButton");
        popup.m_showDefaultButtonForConsole =
            Choice(content, "FE_SPECIAL_SHARK_SHOW", Skin.Go, 190, popup.OnButtonAcceptClicked, "AcceptButton");
    }

    [Template("UIPrefabs/Popups/Popup_GameInterstitial_EnableCloudSave")]
    private static void CloudSave(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_GameInterstitial_EnableCloudSave>(root, "FE_SCREEN_GameInterstitial_EnableCloudSave", size);
        Bubbles(content, new Vector2(0, 60), new Vector2(900, 80));
        // The picture is drawn from two outlines, the white one first and the blue one over it,
        // each with a pair of colours.
        Ui.Image(content, pictures.Drawn.Picture("cloud save",
            new("M26 78A20 20 0 0 1 22 39A27 27 0 0 1 73 33A23 23 0 0 1 76 78Z", "#FFFFFF", "#BFDDF5"),
            new("M32 70C44 67 47 46 66 40C61 51 63 62 70 70Z", "#5CC0FF", "#1C6AD0")), new Vector2(0, 150), new Vector2(300));
        // No key here, unlike Words: the text is reached through the popup's field.
        popup.m_messageLabel = OfferParts.Lines(content, "Message", 44, new Vector2(0, -60), new Vector2(980, 124));
        popup.m_showDefaultButtonForConsole = Choice(content, "FE_CLOUDSAVE_ENABLE_BUTTON", Skin.Go, 0, popup.OnButtonEnable, "EnableButton");
    }

    [Template("UIPrefabs/Popups/Popup_GrowthWeekendInterstitial")]
    private static void GrowthWeekend(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_GrowthWeekendInterstitial>(root, "FE_SCREEN_GrowthWeekendInterstitial", size);
        Bubbles(content, new Vector2(0, 60), new Vector2(900, 80));
        // A small fin, a large one and the factor beside them tell of the growth without words.
        Ui.Image(content, Icons.Fin, new Vector2(-290, 95), new Vector2(130));
        Ui.Image(content, Icons.Fin, new Vector2(-90, 140), new Vector2(250));
        Ui.Label(content, "×2", 190, new Vector2(210, 140), new Vector2(340, 240), Texts.Golden, "Factor");
        Words(content, "FE_GROWTH_WEEKEND_TEXT", -60);
        // The clock takes the place where other windows have their buttons, so this one is left by
        // the close button of the frame, which Frames.Popup shows unless told otherwise. The label
        // starts empty.
        popup.m_clockLabel = Ui.Counter(content, Icons.Clock, "", new Vector2(0, -205), new Vector2(620, 90), "Clock");
        popup.m_clockLabel.Align = Side.Centre;
    }

    /// <summary>
    /// Frames.Text lets the words shrink from 44 to no less than 24; wrapping is added here, so
    /// that a long translation can use the height of 124 for more than one line.
    /// </summary>
    private static void Words(Thing content, string key, float y) =>
        Frames.Text(content, key, 44, new Vector2(0, y), new Vector2(980, 124), Texts.Small).Wraps = true;

    /// <summary>
    /// Gives back the Thing and not the Button, because that is what m_showDefaultButtonForConsole
    /// takes.
    /// </summary>
    private static Thing Choice(Thing content, string key, Skin skin, float x, Action press, string name) =>
        Frames.Button(content, key, skin, new Vector2(x, ButtonsAt), buttonSize, press, name).Thing;

    /// <summary>
    /// The field is the size of the rectangle the bubbles come from, with at as its place in the
    /// content.
    /// </summary>
    private static void Bubbles(Thing content, Vector2 at, Vector2 field)
    {
        var bubbles = Ui.Area(content, "Bubbles", at).Thing.Add<UIParticlesSystem>();
        bubbles.m_currentShapeType = UIParticlesSystem.ShapeType.Rectangle;
        bubbles.m_rectWidth = field.X;
        bubbles.m_rectHeight = field.Y;
        bubbles.m_sprite = Icons.Bubble;
        bubbles.m_numParticles = 20;
        // Eight a second with a life of 1.5 seconds make about 12 at a time, below the 20 set
        // above.
        bubbles.m_emissionOverTime = 8;
        bubbles.m_lifeTime = 1.5f;
        // Speed and size are both drawn between two values, which is why each has a least and a
        // greatest one below.
        bubbles.m_speedEmission = bubbles.m_sizeEmission = UIParticlesSystem.EmissionType.RandomTwoValues;
        bubbles.m_speedMin = 80;
        bubbles.m_speedMax = 160;
        // The curve scales this size over the life of a bubble: from 0 to 0.8 in the first
        // quarter, to full size at 0.85, then back to 0, so that none appears or goes with a jump.
        bubbles.m_sizeMin = 2.5f;
        bubbles.m_sizeMax = 6;
        (bubbles.m_sizeOverTime, bubbles.m_sizeOverTimeCurve) = (true, Curve.Straight((0, 0), (0.25f, 0.8f), (0.85f, 1), (1, 0)));
    }
}
