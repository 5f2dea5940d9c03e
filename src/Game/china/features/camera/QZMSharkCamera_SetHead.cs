/*
 * Lets the player try on heads, which are kept in the manager's m_tempChooseIconIndex and
 * m_tempChoosePropertyIndex, so that userIcon and userPropertyIndex give them at once. InitPanel
 * builds the list for the page in m_setHeadStat; a choice only redraws views and card through
 * RefreshAllItem. A new name lives in the label, marked by m_changedName. OnButton_SaveReturn
 * passes all three on: picture and name to the server, the bonus into the saved game.
 */
using QZM;
using static QZM.QZMSharkCameraManager;

/// <summary>The player's card: he tries on a picture, a bonus and a name. Nothing counts until he saves.</summary>
public sealed class QZMSharkCamera_SetHead : HeadListScreen<CameraHeadNumAdLevel, QZMMI_CameraSetHead_Item>
{
    public enum SetHeadStat { HeadItem, PropertyItem }

    public const string PATH = "prefabs/QZMSharkCamera_SetHead";

    [Stored] public Thing m_objScrollView = null!, m_objTopContent = null!;
    [Stored] public Label m_labShowInfo = null!, m_labProperty = null!, m_labUserName = null!;
    [Stored] public Image m_imgChooseHead = null!, m_imgChooseProperty = null!, m_imgHeadRay = null!, m_imgProertyRay = null!;
    [Stored] public Image m_imgHead3D = null!, m_imgHead3DFrame = null!;

    public SetHeadStat m_setHeadStat;

    private string m_oldName = "";
    private bool m_changedName;

    public QZMSharkCamera_SetHead() => (MAX_POOL_ITEM_VIEW, m_numberOfLine) = (20, 2);

    protected override string ItemTemplate => "Nested_cameraupgrade_sethead_scroll";
    protected override float TopRowY => 123;

    /// <summary>What is worn, or else the first that could be: a locked one does not answer.</summary>
    protected override int FirstEntry => m_allItems.FindIndex(IsWorn) is >= 0 and var worn ? worn : m_allItems.FindIndex(static head => head.m_level > 0);

    /// <summary>
    /// Both values include what is tried on, so the mark follows a choice before it is saved.
    /// ConfigOf cannot be null here, because StarRuns leaves out heads without configuration.
    /// </summary>
    private bool IsWorn(CameraHeadNumAdLevel head) => m_setHeadStat == SetHeadStat.HeadItem
        ? Heads.ConfigOf(head.m_nameId)!.PictureName == Heads.userIcon : (int)head.m_nameId == Heads.userPropertyIndex;

    protected override void Introduce(QZMMI_CameraSetHead_Item view) => (view.m_setHeadStat, view.m_menuSetHeads) = (m_setHeadStat, this);

    public override void InitPanel()
    {
        // While the player signs in or is being fetched, only the message is shown and no list is
        // built; InitPanel has to run again once the data is there.
        var isWaiting = SocialPlatform.InstanceForFeatures.isAuthenticating || QZMPVPManager.Instance.hasSendGetPlayerRequest;
        m_labShowInfo.Thing.On = isWaiting;
        m_objScrollView.On = !isWaiting;
        m_objTopContent.On = !isWaiting;
        if (isWaiting)
        {
            m_labShowInfo.Text = Localization.Get(TextKey.gettingPlayerData);
            return;
        }
        AllowSwipes(false);
        InitUIByStat();
        ClearList();
        foreach (var run in QZMSharkCamera_ShowHeads.StarRuns()) AddCategory(run);
        ShowList();
    }

    public override void ClosePanel()
    {
        base.ClosePanel();
        // Forgets an unsaved name, so that the next opening fills the label from userName again.
        m_changedName = false;
    }

    public void InitUIByStat()
    {
        var isPicture = m_setHeadStat == SetHeadStat.HeadItem;
        (m_imgChooseHead.Colour, m_imgChooseProperty.Colour) = (PageButton.Tint(isPicture), PageButton.Tint(!isPicture));
        (m_imgHeadRay.Thing.On, m_imgProertyRay.Thing.On) = (isPicture, !isPicture);
        Heads.ShowProfileHead(m_imgHead3D, m_imgHead3DFrame);
        m_labProperty.Text = Heads.BonusText((AllHeadNameCate)Heads.userPropertyIndex, GetHeadMaxLevel(Heads.userPropertyIndex));
        // A new name stands only in the label until it is saved.
        if (!m_changedName) m_labUserName.Text = Heads.userName;
    }

    public int GetHeadMaxLevel(int index) => Heads.HighestLevel((AllHeadNameCate)index);

    public void OnButton_ChooseHead() => TurnTo(SetHeadStat.HeadItem);
    public void OnButton_ChooseProperty() => TurnTo(SetHeadStat.PropertyItem);

    private void TurnTo(SetHeadStat page)
    {
        if (page == m_setHeadStat) return;
        // Set before InitPanel, since IsWorn, Introduce and InitUIByStat read it to build and draw
        // the page.
        m_setHeadStat = page;
        InitPanel();
    }

    public void ChooseOtherHead(CameraHeadNumAdLevel record)
    {
        Heads.m_tempChooseIconIndex = (int)record.m_nameId;
        RefreshAllItem();
    }

    public void ChooseOtherProperty(CameraHeadNumAdLevel record)
    {
        Heads.m_tempChoosePropertyIndex = (int)record.m_nameId;
        RefreshAllItem();
    }

    public void RefreshAllItem()
    {
        foreach (var view in m_poolItemView) view.Init();
        InitUIByStat();
    }

    public void OnButton_ChangeName()
    {
        if (QZMMenu_SharkHome.IsPressIgnored()) return;
        var popup = QZMMenu_SharkHome.ShowPopWnd<Popup_Additive_SharkCamera_ChangeName>(Localization.Get(TextKey.sharkPhotoTitle12));
        (popup.m_labSetHeadUserName, popup.m_onPopupChangedName) = (m_labUserName, OnPopupChangedName);
        // Kept from the first change on, so that the comparison is with the saved name: going from
        // A to B and back to A counts as no change.
        if (!m_changedName) m_oldName = m_labUserName.Text;
    }

    public void OnPopupChangedName() => m_changedName = m_labUserName.Text != m_oldName;

    public void OnButton_SaveReturn()
    {
        // With head 5 tried on, userIconIndex is 5, so a rename carries the new picture too;
        // without one it is the profile's number. The bonus is 0 if none was tried on, which
        // leaves the stored one as it is.
        var (hasNewHead, icon, property) = (Heads.m_tempChooseIconIndex > 0, Heads.userIconIndex, Heads.m_tempChoosePropertyIndex);
        if (hasNewHead) Heads.SavePlayerChooseHeadTrue();
        if (property > 0)
        {
            // The bonus is kept in the game's own save; neither request below carries it.
            Heads.playerChoosePropertyIndex = property;
            Deza.SaveGame(false);
        }
        if (m_changedName) Heads.SendRenameRequest(m_labUserName.Text, icon);
        if (hasNewHead) Heads.SendSetIconRequest(icon);
        m_btnClose.Click();
    }
}
