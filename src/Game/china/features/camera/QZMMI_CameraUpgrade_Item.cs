/*
 * Draws one pile of copies and decides where a press on it goes, from the entry's m_showStat
 * together with the darkroom's own state. Before a head is chosen, a press offers this one to be
 * raised; once materials are picked, it goes to the method that handles them. The marks compare
 * the entry with the screen's chosen ones, so Init has to run again when those change.
 */
using static QZM.QZMSharkCameraManager;
using static QZM.QZMSharkCameraManager.Upgrade_ShowItemsStat;
using static QZMSharkCamera_UpgradeHeads;

/// <summary>Copies of a head in the darkroom: to be raised, or to be used up for another.</summary>
public sealed class QZMMI_CameraUpgrade_Item : HeadItemView<UpgradeHeadNeedConfig>
{
    [Stored] public Label m_labName = null!;

    /// <summary>Holds the four marks that lie over the photo: top level, lock, being raised, being used.</summary>
    [Stored] public Thing m_objCenter = null!;
    [Stored] public Thing m_objMaxLevel = null!, m_objLock = null!, m_objChoosed = null!, m_objUseChoose = null!;
    [Stored] public Thing m_objHint = null!, m_objCanUse = null!;

    public UpgradeHeadsStat m_upgradeHeadsStat;
    public QZMSharkCamera_UpgradeHeads m_menuUpgardeHeads = null!;

    private bool PicksMaterial => m_upgradeHeadsStat == UpgradeHeadsStat.upgradeHeads;

    public override void Init()
    {
        var (entry, state, screen) = (m_ItemConfig, m_ItemConfig.m_showStat, m_menuUpgardeHeads);
        ShowHead(entry.m_nameId, entry.m_level);
        m_labName.Text = CountText(entry.m_num);

        var isRaised = PicksMaterial && state == upgradeObject && entry == screen.m_upUsedItem;
        var isUsed = PicksMaterial && state == canUp && (entry == screen.m_upUseSelfItem || entry == screen.m_upUseOtherItem);
        var isLocked = PicksMaterial && state == lockCantUp;
        // A state other than canUp and lockCantUp counts as top level, except for the entry being
        // raised, whose state is upgradeObject.
        var isAtTop = !isRaised && state is not (canUp or lockCantUp);
        m_objChoosed.On = isRaised;
        m_objUseChoose.On = isUsed;
        m_objLock.On = isLocked;
        m_objMaxLevel.On = isAtTop;
        m_objCenter.On = isRaised || isUsed || isLocked || isAtTop;
        (m_objHint.On, m_objCanUse.On) = (state == canUp && !PicksMaterial, state == canUp && PicksMaterial && !isUsed);
        m_AnchorObject3D.Colour = m_AnchorObject3DFrame.Colour = isLocked || isAtTop ? HeadSlot.Dim : Colour.White;
    }

    public void OnButton_Click()
    {
        if (m_ItemConfig.m_showStat == maxLevel) return;
        // lockCantUp stops a press only while materials are picked; before that it shows no mark
        // and the press goes on.
        if (!PicksMaterial) m_menuUpgardeHeads.OnButton_ClickToUpgrade(m_ItemConfig);
        else if (m_ItemConfig.m_showStat != lockCantUp) m_menuUpgardeHeads.OnButton_ClickUpgradeHead(m_ItemConfig);
    }
}
