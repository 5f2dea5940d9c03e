/*
 * Builds the cloud button as five complete buttons in the same place, one for each state, and
 * stores them in the view that Build returns. All five run the same press action, so what a press
 * means in each state is left to the caller.
 */
using SharkTide.Content.pictures;

namespace SharkTide.Content.frontend;

/// <summary>The cloud's button of the menus: one for each state, of which its view shows one.</summary>
internal static class CloudIcon
{
    private const float Edge = 92;

    private static readonly Vector2 corner = new(34, 30), captionSize = new(130, 40);
    private static readonly Vector2 captionAt = new(0, -42);

    public static CloudSaveIconView Build(Thing parent, Spot at, CloudSaveIconView.EPlace place, Action press)
    {
        // The outer area holds the place in the menu and is given to the view as its parent; the
        // view itself sits on the child.
        var room = Ui.Area(parent, "CloudSave", at, new Vector2(100));
        var root = Ui.Area(room.Thing, "CloudSaveIcon").Thing;
        var view = root.Add<CloudSaveIconView>();
        (view.m_place, view.rectTransformParent) = (place, room);
        Thing State(string name) => Ui.IconButton(root, CloudPictures.Cloud, Skin.Back, default, Edge, press, name).Thing;

        var enable = view.m_button_enableCloudSave = State("Enable");
        view.m_button_enableCloudSave_recover = Frames.Text(enable, "FE_CLOUDSAVE_ICON_RECOVER", 30, captionAt, captionSize, Texts.Plain).Thing;
        view.m_button_enableCloudSave_sync = Frames.Text(enable, "FE_CLOUDSAVE_ICON_SYNC", 30, captionAt, captionSize, Texts.Plain).Thing;
        // Both account marks share one corner, as the two captions above share one place, so they
        // would cover each other if shown together.
        view.m_socialPlatform_Facebook = Mark(enable, CloudPictures.AccountA);
        view.m_socialPlatform_GooglePlay = Mark(enable, CloudPictures.AccountB);
        // Only the small mark turns; the button beneath it stays still.
        CloudPopups.Turning(Mark(view.m_button_synchronizing = State("Synchronizing"), CloudPictures.Synchronizing));
        Mark(view.m_button_syncOk = State("SyncOk"), CloudPictures.Success);
        Mark(view.m_button_syncFailed = State("SyncFailed"), CloudPictures.Failed);
        // Conflict and failure share a picture, so the caption below is what tells them apart.
        Mark(view.m_button_syncConflict = State("SyncConflict"), CloudPictures.Failed);
        view.m_text_syncRetryOrReSign = Ui.Label(view.m_button_syncConflict, "", 30, captionAt, captionSize, Texts.Plain, "Caption");
        return view;
    }

    private static Thing Mark(Thing button, Sprite picture) => Ui.Image(button, picture, corner, new Vector2(46)).Thing;
}
