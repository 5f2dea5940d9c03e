/*
 * Shows who a player is, or that he is not known yet. reset starts a chain in which showNext draws
 * a picture and books its own next call by name; set breaks that chain and puts in the real name,
 * picture and badges. Both end in updateProfile, which turns a picture's name into a sprite.
 */
using static QZM.QZMSharkCameraManager;

namespace QZM;

/// <summary>The card of a player: name, head, the head's frame and its bonus. While he is unknown, faces flick by.</summary>
public sealed class ProfileInfo : Component
{
    private const string showNextMethod = nameof(showNext), Plain = "a plain card shows name and head alone";

    [Stored] public Label userName = null!;
    [Stored] public Image profileLoader = null!;
    [Stored, Optional(Plain)] public Image? img_frame;
    [Stored, Optional(Plain)] public Thing? obj_itemProperty;
    [Stored, Optional(Plain)] public Label? lab_property;
    [Stored, Optional(Plain)] public Button? btn_homeInfo;

    private readonly QZMIndexGenerator indexGenerator = new(Popup_UpdateName.profileAmount);

    private static QZMSharkCameraManager Heads => QZMSharkCameraManager.Instance;

    protected override void FirstFrame() { if (btn_homeInfo.Alive()) btn_homeInfo.Clicked += Heads.OnButton_ShowPVPResultHomeInfo; }

    public void reset()
    {
        userName.Text = "???";
        indexGenerator.random();
        // A second reset may come while a chain still runs; without this, two chains would change
        // the picture side by side.
        CancelCall(showNextMethod);
        showNext();
    }

    private void showNext()
    {
        // An index of 0 asks for picture 1.
        updateProfile(Popup_UpdateName.profileName(indexGenerator.next() + 1));
        CallLater(showNextMethod, 1);
    }

    /// <summary>The head's level counts from 1, that of the bonus from 0; below 0 they are not shown.</summary>
    public void set(string nickname, string picture, int avatarLevel, int propertyIndex, int propertyLevel)
    {
        ShowBadges(avatarLevel, propertyIndex, propertyLevel);
        CancelCall(showNextMethod);
        userName.Text = nickname;
        updateProfile(picture);
    }

    private void ShowBadges(int avatarLevel, int propertyIndex, int propertyLevel)
    {
        // If any one of the three is missing, none is touched.
        if (!img_frame.Alive() || !obj_itemProperty.Alive() || !lab_property.Alive()) return;
        // Both must be known: level 2 with index -1 hides the frame and the bonus alike.
        var hasBadges = avatarLevel >= 0 && propertyIndex >= 0;
        img_frame.Sprite = Heads.FramePicture(avatarLevel);
        img_frame.Thing.On = hasBadges && img_frame.Sprite != null;
        obj_itemProperty.On = hasBadges && propertyLevel >= 0;
        if (!obj_itemProperty.On) return;
        // Level 0 here asks for the bonus of level 1; where there is none, a fixed text stands in.
        lab_property.Text = Heads.BonusOf((AllHeadNameCate)propertyIndex, propertyLevel + 1) is { } bonus
            ? Heads.GetHeadPropertyDesc(bonus, needColor: true, neednewline: true) : Localization.Get("QZM_HOME_PHOTO_TIP06");
    }

    public void updateProfile(string path) =>
        profileLoader.Sprite = Heads.m_allHeadSpriteDic.GetValueOrDefault(path) ?? Popup_UpdateName.ProfilePicture(path);
}
