/*
 * Fills three cards from the manager's data and opens a full screen from each. InitThreeItemShowUI
 * draws the cards: on Init, after the darkroom or the player's card closes, and when the manager
 * calls the delegate that FirstFrame gives it. The screens share Open and Close: Open makes a
 * screen on first use, fills it and hides the cards; Close hides the screen and brings the cards
 * back.
 */
using System.Linq;
using QZM;
using static QZM.QZMSharkCameraManager;

/// <summary>The camera's tab in the sharks' home: three cards that lead to darkroom, album and the player's own card.</summary>
public sealed class QZMMI_SH_SharkCamera : Component
{
    /// <summary>The album's card is not proud of a single star.</summary>
    private const int LeastStarsShown = 2;

    [Stored] public Thing m_root = null!;
    [Stored] public Image m_UpImgSprite3D = null!, m_UpImgSprite3DFrame = null!, m_UpImgStar = null!;
    [Stored] public Label m_UpLabProperty = null!, m_UpLabCanUpgrade = null!;
    [Stored] public Image m_SetImgSprite3D = null!, m_SetImgSprite3DFrame = null!;
    [Stored] public Label m_SetLabName = null!, m_SetLabProperty = null!;
    [Stored] public Image m_ShowImgSprite3D = null!, m_ShowImgSprite3DFrame = null!, m_ShowImgStar = null!;
    [Stored] public Label m_ShowLabProperty = null!;

    /// <summary>The menu's title, while it is lent to this tab.</summary>
    public Label? m_textTitle;

    /// <summary>One of the full screens opens, or closes.</summary>
    public Action? onSharkCameraShowMenu, onSharkCameraCloseMenu;

    public bool m_boolCanUpgrade;
    public QZMSharkCamera_UpgradeHeads? m_menu_upgradeHeads;
    public QZMSharkCamera_SetHead? m_menu_setHeads;
    public QZMSharkCamera_ShowHeads? m_menu_showHeads;

    /// <summary>
    /// Both are set in Open: the screen that Close has to hide, and the card to select again for a
    /// player with buttons.
    /// </summary>
    private Thing? openScreen, selectedCard;

    private static QZMSharkCameraManager Heads => QZMSharkCameraManager.Instance;

    /// <summary>A reply of the server may come after the menu has gone.</summary>
    protected override void FirstFrame() => Heads.sharkCameraInitThreeItemShowUI = all => { if (this.Alive()) InitThreeItemShowUI(all); };

    public void Init()
    {
        Write(m_textTitle, Localization.Get("QZM_HOME_PHOTO_TITLE04"));
        InitThreeItemShowUI(true);
        // The daily reset also comes here, and must not bring the cards back under an open screen.
        m_root.On = !openScreen.Alive();
    }

    public void InitThreeItemShowUI(bool allChange)
    {
        // With false only the player's own card is redrawn, which spares the search for the other
        // two heads.
        if (allChange)
        {
            // This call also sets m_boolCanUpgrade, which the label below reads, so it has to come
            // first.
            var raised = GetUpgradeHeadTopRight();
            ShowCard(raised?.m_nameId, raised?.m_level ?? 0, 1, m_UpImgSprite3D, m_UpImgSprite3DFrame, m_UpImgStar, m_UpLabProperty);
            m_UpLabCanUpgrade.Text = Localization.Get(m_boolCanUpgrade ? TextKey.sharkPhotoTip1 : TextKey.sharkPhotoTip2);
            var best = GetShowHeadTopRight();
            ShowCard(best?.m_nameId, best?.m_level ?? 0, LeastStarsShown, m_ShowImgSprite3D, m_ShowImgSprite3DFrame, m_ShowImgStar, m_ShowLabProperty);
        }
        Heads.ShowProfileHead(m_SetImgSprite3D, m_SetImgSprite3DFrame);
        (m_SetLabProperty.Text, m_SetLabName.Text) = (Heads.ChosenBonusText, Heads.userName);
    }

    private static void ShowCard(AllHeadNameCate? head, int level, int leastStars, Image picture, Image frame, Image stars, Label bonus)
    {
        // Without a head there is no config: the level falls to 0, picture and stars get null, and
        // the bonus line says that there is none.
        var config = head is { } held ? Heads.ConfigOf(held) : null;
        // A level above the head's highest is cut to it: 6 with a maximum of 4 gives 4.
        level = Math.Min(level, config?.m_maxLevel ?? 0);
        Put(picture, config != null ? Heads.HeadPicture(config) : null);
        Put(frame, Heads.FramePicture(level));
        // A missing config compares as false, so it gets no stars; with leastStars 2, neither does
        // a head with a single one.
        Put(stars, config?.m_starNum >= leastStars ? Heads.StarPicture(config.m_starNum) : null);
        bonus.Text = Heads.BonusText(head ?? AllHeadNameCate.nHead, level);
    }

    /// <summary>The head most worth raising.</summary>
    public UpgradeHeadNeedConfig? GetUpgradeHeadTopRight()
    {
        // One grouping serves both answers: whether something can be raised, and which head comes
        // first, which may be shown even when nothing can.
        var groups = new HeadGroups(Heads);
        m_boolCanUpgrade = groups.Upgradable.Any();
        return groups.All.FirstOrDefault();
    }

    /// <summary>The first head of the catalogue that was ever held.</summary>
    public CameraHeadNumAdLevel? GetShowHeadTopRight() =>
        QZMSharkCamera_ShowHeads.StarRuns().SelectMany(static run => run).FirstOrDefault(static head => head.m_level > 0);

    // ---- the three screens

    public void OnButton_SetHeads()
    {
        // The tries are set to 0 before InitPanel runs, so that none is left from an earlier
        // visit.
        ForgetTries();
        Open(ref m_menu_setHeads, QZMSharkCamera_SetHead.PATH, static s => s.m_btnClose, OnButton_SetHeadsClose, static s => s.InitPanel());
    }

    public void OnButton_UpgradeHeads() => Open(ref m_menu_upgradeHeads, QZMSharkCamera_UpgradeHeads.PATH, static s => s.m_btnClose,
        OnButton_UpgradeHeadsClose, static s => s.InitPanelFromSharkCamera());

    public void OnButton_ShowHeads() =>
        Open(ref m_menu_showHeads, QZMSharkCamera_ShowHeads.PATH, static s => s.m_btnClose, OnButton_ShowHeadsClose, static s => s.InitPanel());

    public void OnButton_SetHeadsClose()
    {
        ForgetTries();
        m_menu_setHeads!.ClosePanel();
        Close();
        InitThreeItemShowUI(false);
    }

    public void OnButton_UpgradeHeadsClose()
    {
        m_menu_upgradeHeads!.ClosePanel();
        Close();
        // An upgrade changes what is held, so the heads on the other cards are looked up again
        // too.
        InitThreeItemShowUI(true);
    }

    public void OnButton_ShowHeadsClose()
    {
        m_menu_showHeads!.ClosePanel();
        Close();
    }

    private static void ForgetTries() => (Heads.m_tempChooseIconIndex, Heads.m_tempChoosePropertyIndex) = (0, 0);

    private void Open<T>(ref T? screen, string path, Func<T, Button> closeButton, Action close, Action<T> prepare) where T : Component
    {
        if (QZMMenu_SharkHome.IsPressIgnored()) return;
        // A screen is made once and shown again while it lives. Its close button is wired only
        // here; wiring it at each opening would run the close method several times for one press.
        if (!screen.Alive())
        {
            screen = Templates.Make(path, under: Thing.Parent)!.Get<T>()!;
            screen.Get<Area>()!.Offset = Vector2.Zero;
            closeButton(screen).Clicked += close;
        }
        (selectedCard, openScreen) = (Interface.Selected, screen.Thing);
        prepare(screen);
        (screen.Thing.On, m_root.On) = (true, false);
        onSharkCameraShowMenu?.Invoke();
    }

    private void Close()
    {
        Show(openScreen, false);
        (openScreen, m_root.On) = (null, true);
        onSharkCameraCloseMenu?.Invoke();
        // The selection returns to the card from which the screen was opened, and only for play
        // with buttons.
        if (UIJoystickLayer.PlaysWithButtons) Interface.Selected = selectedCard.OrNone();
    }
}
