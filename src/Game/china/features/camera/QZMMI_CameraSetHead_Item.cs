/*
 * Fills one cell of the choosing screen, as a photo or as a bonus according to m_setHeadStat, and
 * passes a press on to m_menuSetHeads. State and entry have to be set before Init, and the screen
 * before a press. Level 0 in the entry means that the head was not collected, and such a cell
 * takes no press.
 */
using QZM;
using static QZM.QZMSharkCameraManager;
using static QZMSharkCamera_SetHead;

/// <summary>A head to choose: its photo on one side, its bonus on the other.</summary>
public sealed class QZMMI_CameraSetHead_Item : HeadItemView<CameraHeadNumAdLevel>
{
    [Stored] public Thing m_rootHead = null!, m_objHeadLock = null!, m_objChooseHead = null!, m_objRayHead = null!;
    [Stored] public UIColorFX m_fxObject3D = null!, m_fxchorObject3DFrame = null!;
    [Stored] public Thing m_rootProperty = null!, m_objPropertyLock = null!, m_objChooseProperty = null!, m_objRayProperty = null!;
    [Stored] public Label m_labTtitle = null!, m_labProperty = null!;

    public SetHeadStat m_setHeadStat;
    public QZMSharkCamera_SetHead m_menuSetHeads = null!;

    private bool IsCollected => m_ItemConfig.m_level != 0;

    public override void Init()
    {
        var head = Heads.ConfigOf(m_ItemConfig.m_nameId)!;
        (m_rootHead.On, m_rootProperty.On) = (m_setHeadStat == SetHeadStat.HeadItem, m_setHeadStat == SetHeadStat.PropertyItem);
        if (m_rootHead.On) ShowPhoto(head);
        else ShowBonus(head);
    }

    private void ShowPhoto(CameraHeadConfig head)
    {
        // A new player has a picture before he has any head.
        var isChosen = head.PictureName == Heads.userIcon;
        ShowHead(head.m_nameId, m_ItemConfig.m_level);
        // The chosen picture shows no lock and keeps its colour even at level 0, though
        // OnButton_Click still ignores it then.
        m_objHeadLock.On = !IsCollected && !isChosen;
        m_fxObject3D.saturation = m_fxchorObject3DFrame.saturation = m_objHeadLock.On ? -1 : 0;
        m_objChooseHead.On = m_objRayHead.On = isChosen;
    }

    private void ShowBonus(CameraHeadConfig head)
    {
        m_labTtitle.Text = head.m_name + " " + string.Format(Localization.Get(TextKey.sharkPhotoTip17), m_ItemConfig.m_level);
        // The bonus is read at no more than the head's highest level: 5 with a maximum of 3 gives
        // that of 3. An uncollected head gets an empty text.
        m_labProperty.Text = IsCollected ? Heads.BonusText(head.m_nameId, Math.Min(m_ItemConfig.m_level, head.m_maxLevel)) : "";
        m_objPropertyLock.On = !IsCollected;
        // userPropertyIndex holds the number of the head in AllHeadNameCate.
        m_objChooseProperty.On = m_objRayProperty.On = (int)head.m_nameId == Heads.userPropertyIndex;
    }

    public void OnButton_Click()
    {
        if (!IsCollected) return;
        if (m_setHeadStat == SetHeadStat.PropertyItem) m_menuSetHeads.ChooseOtherProperty(m_ItemConfig);
        else m_menuSetHeads.ChooseOtherHead(m_ItemConfig);
    }
}
