/*
 * Builds the windows for the progress of a cloud save, the choice between two saves and the choice
 * of an account, and one for debugging. Each method gets the popup and its content area from
 * Frames.Popup, stores in the popup's fields the parts it has to change later, and ties most
 * buttons to the popup's own handlers. Line, Button and Turning are shared helpers; CloudIcon uses
 * Turning too.
 */
using SharkTide.Content.pictures;

namespace SharkTide.Content.frontend;

/// <summary>The windows of the cloud save.</summary>
internal static class CloudPopups
{
    private const float TurnsASecond = 0.6f;

    [Template("UIPrefabs/Popups/Popup_CloudSaveLogin")]
    private static void Progress(Thing root)
    {
        // There is no close button, so the one made at the end of this method is the only one it
        // adds.
        var (popup, content) = Frames.Popup<Popup_CloudSaveLogin>(root, "FE_SCREEN_CloudSaveLogin", new Vector2(1080, 820), hasClose: false);
        Frames.ShortenRibbon(root);
        popup.m_cloudIconGO = Ui.Image(content, CloudPictures.Cloud, new Vector2(0, 185), new Vector2(300), "Cloud").Thing;
        // The four marks lie on the same spot at the cloud's lower right, so the popup has to show
        // one at a time.
        Thing Mark(Sprite picture, string name) => Ui.Image(content, picture, new Vector2(125, 125), new Vector2(120), name).Thing;
        popup.m_cloudIconDownloadingGO = Mark(CloudPictures.Downloading, "Downloading");
        popup.m_cloudIconSynchronizingGO = Turning(Mark(CloudPictures.Synchronizing, "Synchronizing"));
        popup.m_cloudIconSuccessGO = Mark(CloudPictures.Success, "Success");
        popup.m_cloudIconFailedGO = Mark(CloudPictures.Failed, "Failed");
        popup.m_actionLabel = Line(content, 58, new Vector2(0, 5), new Vector2(920, 80), Texts.Headline, "Action");
        popup.m_messageLabel = Line(content, 40, new Vector2(0, -100), new Vector2(920, 120), Texts.Small, "Message");
        // Only the message may run over several lines; the action above it has to fit in one.
        popup.m_messageLabel.Wraps = true;
        popup.m_spinnerGO = Turning(Ui.Image(content, Icons.Wait, new Vector2(0, -160), new Vector2(130), "Wheel").Thing);
        popup.m_buttonLabel = Button(content, Skin.Go, new Vector2(0, -240), popup.OnButtonClicked, "Button");
    }

    [Template("UIPrefabs/Popups/Popup_CloudSaveOrLocalSave")]
    private static void Conflict(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_CloudSaveOrLocalSave>(root, "FE_SCREEN_CloudSaveOrLocalSave", new Vector2(1240, 860));
        Frames.ShortenRibbon(root);
        Frames.Text(content, "FE_CLOUDSAVE_CONFLICT_DESC", 42, new Vector2(0, 295), new Vector2(1060, 60), Texts.Small);
        (popup.m_localBGImage, popup.m_localMessageLabel, popup.m_localDeviceLabel, popup.m_localSavedDateLabel, popup.m_localButtonLabel) =
            Card(content, -275, CloudPictures.Computer, popup.OnUseLocalClicked, "Local");
        (popup.m_cloudBGImage, popup.m_cloudMessageLabel, popup.m_cloudDeviceLabel, popup.m_cloudSavedDateLabel, popup.m_cloudButtonLabel) =
            Card(content, 275, CloudPictures.Cloud, popup.OnUseCloudClicked, "Cloud");
    }

    /// <summary>
    /// Makes one side of the choice and returns its parts in the order in which Conflict takes them
    /// apart. Four of them are labels, so a swapped pair would still compile but put texts in the
    /// wrong places. The cards are 500 wide and centred at -275 and 275, which leaves a gap of 50
    /// between them.
    /// </summary>
    private static (Image, Label Message, Label Device, Label Date, Label Button) Card(Thing content, float x, Sprite picture, Action choose, string name)
    {
        var card = Ui.Panel(content, Skin.Paper, new Vector2(x, -45), new Vector2(500, 570), name);
        Ui.Image(card.Thing, picture, new Vector2(0, 118), new Vector2(200));
        var device = Line(card.Thing, 40, new Vector2(0, -12), new Vector2(440, 56), Texts.Dark, "Device");
        // Whoever wrote the save has chosen this text.
        device.IsRich = false;
        return (card, Line(card.Thing, 50, new Vector2(0, 238), new Vector2(440, 66), Texts.Golden, "Message"), device,
            Line(card.Thing, 34, new Vector2(0, -64), new Vector2(440, 48), Texts.Dark, "Date"),
            Button(card.Thing, Skin.Go, new Vector2(0, -195), choose, "Use" + name));
    }

    [Template("UIPrefabs/Popups/Popup_CloudSavePlatformSelection")]
    private static void Platforms(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_CloudSavePlatformSelection>(root, "FE_SCREEN_CloudSavePlatformSelection", new Vector2(1040, 820));
        Frames.ShortenRibbon(root);
        // The cloud would promise more than these accounts hold.
        Ui.Image(content, CloudPictures.Computer, new Vector2(0, 200), new Vector2(260));
        Frames.Text(content, "FE_CLOUDSAVE_PLATFORM_DESC", 42, new Vector2(0, 45), new Vector2(880, 60), Texts.Small);
        Thing Account(Sprite picture, string key, float y, Action press, string name) =>
            Frames.Button(content, picture, key, Skin.Back, new Vector2(0, y), new Vector2(680, 124), press, name).Thing;
        // The first account's button also serves as the popup's default one. The second is not
        // stored, since its press action is all it needs.
        popup.m_showDefaultButtonForConsole = Account(CloudPictures.AccountA, "FE_CLOUDSAVE_PLATFORM_A", -85, popup.OnButton_FacebookLogin, "AccountA");
        Account(CloudPictures.AccountB, "FE_CLOUDSAVE_PLATFORM_B", -230, popup.OnButton_AppleSignIn, "AccountB");
    }

    [Template("UIPrefabs/Popups/DEBUG/Debug_Popup_AskUserToLogin")]
    private static void DebugUsers(Thing root)
    {
        var (popup, content) = Frames.Popup<Debug_Popup_AskUserToLogin>(root, "FE_SCREEN_DebugAskUserToLogin", new Vector2(1100, 580));
        string[] users = ["A", "B", "C"];
        // Made before the loop, with one place for each user, so that index i means the same user
        // in both arrays.
        popup.m_buttons = new Button[users.Length];
        for (var i = 0; i < users.Length; i++)
        {
            // With i - 1 as the factor, the three columns stand at -310, 0 and 310. The middle one
            // gets the other account's picture.
            Ui.Image(content, i == 1 ? CloudPictures.AccountB : CloudPictures.AccountA, new Vector2((i - 1) * 310, 85), new Vector2(190));
            // No press action is passed here; the buttons are only handed over, in the order of
            // users.
            popup.m_buttons[i] = Ui.Button(content, users[i], Skin.Back, new Vector2((i - 1) * 310, -105), new Vector2(250, 124), name: users[i]);
        }
    }

    /// <summary>
    /// Spins the picture at 0.6 turns, or 216 degrees, a second. It returns its argument, so a call
    /// can wrap a picture right where it is stored.
    /// </summary>
    public static Thing Turning(Thing picture)
    {
        picture.Add<SpinTransform>().spinAmount = new Vector3(0, 0, -360 * TurnsASecond);
        return picture;
    }

    /// <summary>
    /// Starts empty, for the popup to fill. The text may shrink to fit its box, but not below 24,
    /// so a long translation can still need more room.
    /// </summary>
    private static Label Line(Thing parent, float textSize, Vector2 at, Vector2 size, TextStyle style, string name)
    {
        var label = Ui.Label(parent, "", textSize, at, size, style, name);
        (label.Fits, label.LeastSize) = (true, 24);
        return label;
    }

    /// <summary>
    /// The name serves as the first caption as well, for example "UseLocal". The label is returned,
    /// not the button, because the popup writes the caption while the press action is already tied.
    /// </summary>
    private static Label Button(Thing parent, Skin skin, Vector2 at, Action press, string name) =>
        Ui.Button(parent, name, skin, at, new Vector2(420, 124), press, name).Thing.GetBelow<Label>(withInactive: true)!;
}
