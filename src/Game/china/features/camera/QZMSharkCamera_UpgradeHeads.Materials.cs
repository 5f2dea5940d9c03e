/*
 * Lets the player choose what to use up for raising one head by a level. OnButton_ClickToUpgrade
 * notes the head in m_upUsedItem, ListMaterials parts the held heads into usable and locked ones
 * by the Rule for its level, and clicks fill or empty m_upUseSelfItem and m_upUseOtherItem through
 * Choose, which redraws views and slots. Once IsReady holds, OnButton_ClickUpgrade hands all three
 * to a popup; nothing is used up before that.
 */
using QZM;
using static QZM.QZMSharkCameraManager;

/// <summary>A head has been picked: the list offers what can be used up for it, and the slots show what is chosen.</summary>
public sealed partial class QZMSharkCamera_UpgradeHeads
{
    private const float OtherSlotAlone = 32.8f, OtherSlotBeside = 127.74f;

    /// <summary>
    /// Needs a picked head whose level has a rule: the indexer throws for a level that
    /// m_sharkCamUpgradeConfig lacks.
    /// </summary>
    private CameraHeadUpgradeConfig Rule => Heads.m_sharkCamUpgradeConfig[m_upUsedItem!.m_level];
    private bool NeedsSelf => Rule.m_needSelf.m_needNum > 0;
    private bool IsReady => m_upUseOtherItem != null && (m_upUseSelfItem != null || !NeedsSelf);

    public void OnButton_ClickToUpgrade(UpgradeHeadNeedConfig record)
    {
        m_upgradeHeadsStat = UpgradeHeadsStat.upgradeHeads;
        m_upUsedItem = record;
        record.m_showStat = Upgrade_ShowItemsStat.upgradeObject;
        InitPanel();
    }

    public void OnButton_ReturnFromUpgrade()
    {
        m_upgradeHeadsStat = UpgradeHeadsStat.showHeads;
        InitPanel();
    }

    private void ListMaterials()
    {
        var raised = m_upUsedItem!;
        raised.m_num = 1;
        List<UpgradeHeadNeedConfig> m_canUpUseItems = [], m_lockCantUseItems = [];
        foreach (var entry in Heads.HeldHeads())
        {
            // One copy is the head being raised and cannot be used up for itself: of three copies
            // two remain to offer, of one none. Only the matching entry is counted down, as &&
            // stops earlier for the others.
            if (entry.m_nameId == raised.m_nameId && entry.m_level == raised.m_level && --entry.m_num < 1) continue;
            var isUsable = ServesAsSelf(entry) || Meets(entry, Rule.m_needOther!);
            entry.m_showStat = isUsable ? Upgrade_ShowItemsStat.canUp : Upgrade_ShowItemsStat.lockCantUp;
            (isUsable ? m_canUpUseItems : m_lockCantUseItems).Add(entry);
        }
        // What is least worth is offered first.
        m_canUpUseItems.Sort(static (x, y) => SortByUpgradeHeadNeedConfig(y, x));
        m_lockCantUseItems.Sort(SortByUpgradeHeadNeedConfig);
        CutIntoPages([raised, .. m_canUpUseItems, .. m_lockCantUseItems]);
        ShowSlots();
    }

    private bool ServesAsSelf(UpgradeHeadNeedConfig entry) => entry.m_nameId == m_upUsedItem!.m_nameId && Meets(entry, Rule.m_needSelf);

    /// <summary>
    /// One entry has to cover the whole need: for three of level 2, two different heads with two
    /// copies each do not serve. Nothing meets a need of 0, so a rule that asks for no own copies
    /// never fills the self slot.
    /// </summary>
    private static bool Meets(UpgradeHeadNeedConfig entry, UpgradeObj need) =>
        entry.m_level == need.m_needLevel && need.m_needNum > 0 && entry.m_num >= need.m_needNum;

    /// <summary>
    /// Entries are compared by reference, so a second click on a chosen one takes it back. A head
    /// that fits both needs goes to the self slot, because ServesAsSelf is asked first.
    /// </summary>
    public void OnButton_ClickUpgradeHead(UpgradeHeadNeedConfig record)
    {
        if (record == m_upUsedItem) OnButton_ReturnFromUpgrade();
        else if (record == m_upUseSelfItem) OnButton_CancelChooseSelfItem();
        else if (record == m_upUseOtherItem) OnButton_CancelChooseOtherItem();
        else if (ServesAsSelf(record)) Choose(record, m_upUseOtherItem);
        else Choose(m_upUseSelfItem, record);
    }

    public void OnButton_CancelChooseSelfItem() => ReductionTopSprite(changeSelf: true);
    public void OnButton_CancelChooseOtherItem() => ReductionTopSprite(changeSelf: false);

    /// <summary>Empties one of the two slots for materials.</summary>
    public void ReductionTopSprite(bool changeSelf) => Choose(changeSelf ? null : m_upUseSelfItem, changeSelf ? m_upUseOtherItem : null);

    private void Choose(UpgradeHeadNeedConfig? self, UpgradeHeadNeedConfig? other)
    {
        (m_upUseSelfItem, m_upUseOtherItem) = (self, other);
        RefreshPoolItemView();
        ShowSlots();
    }

    public void RefreshPoolItemView()
    {
        foreach (var view in m_poolItemView) if (view.m_ItemConfig.m_showStat == Upgrade_ShowItemsStat.canUp) view.Init();
    }

    private void ShowSlots()
    {
        var (raised, rule) = (m_upUsedItem!, Rule);
        new HeadSlot(m_imgChoose).Show(raised.m_nameId, raised.m_level, raised.m_starNum);
        new HeadSlot(m_imgChoose).Count(TextKey.sharkPhotoTip14, 1, 1);
        new HeadSlot(m_imgTargetItem).Show(raised.m_nameId, raised.m_level + 1, raised.m_starNum, IsReady);
        m_imgSelfItem.Thing.On = NeedsSelf;
        ShowMaterial(new HeadSlot(m_imgSelfItem), m_upUseSelfItem, raised.m_nameId, rule.m_needSelf);
        ShowMaterial(new HeadSlot(m_imgOtherItem), m_upUseOtherItem, AllHeadNameCate.nHead, rule.m_needOther!);
        new HeadSlot(m_imgOtherItem).MoveTo(NeedsSelf ? OtherSlotBeside : OtherSlotAlone);
        m_ObjUpCoin.On = !rule.CostsGems;
        m_ObjUpGem.On = rule.CostsGems;
        m_labUpgradeCost.Text = Amounts.Of(rule.m_amount);
        m_fxBtnUpgrade.saturation = IsReady ? 0 : -1;
    }

    private static void ShowMaterial(HeadSlot slot, UpgradeHeadNeedConfig? chosen, AllHeadNameCate wanted, UpgradeObj need)
    {
        // An empty slot shows the wanted head instead: the raised one for self, nHead for other.
        slot.Show(chosen?.m_nameId ?? wanted, need.m_needLevel, chosen?.m_starNum ?? 0, isFilled: chosen != null);
        // Meets has made sure that a usable entry covers the need, so where three are needed the
        // count is 0 or 3, never between.
        slot.Count(TextKey.sharkPhotoTip13, chosen != null ? need.m_needNum : 0, need.m_needNum);
    }

    public void OnButton_ClickUpgrade()
    {
        if (!PicksMaterial || !IsReady || QZMMenu_SharkHome.IsPressIgnored()) return;
        var popup = QZMMenu_SharkHome.ShowPopWnd<Popup_Additive_SharkCamera_Upgrade>(Localization.Get(TextKey.sharkPhotoTitle10));
        // The popup gets the very entries chosen, and this screen. The self entry can be null
        // here, the other cannot, since IsReady has held.
        popup.m_upUsedItem = m_upUsedItem!;
        popup.m_upUseSelfItem = m_upUseSelfItem;
        popup.m_upUseOtherItem = m_upUseOtherItem!;
        popup.m_SharkCameraUpgradeHeads = this;
    }
}
