/*
 * Raises one copy of a head by a level, in exchange for a price and for copies used as material.
 * The opener sets the head, its materials and the darkroom screen before the first frame; the
 * popup then shows one of two views, before and after, both drawn by ShowView. A press goes
 * through the payment check to Upgrade, which tests the bag, pays, books the changes and switches
 * the view. The upgrade leaves m_upUsedItem at its old level, from which both views reckon the old
 * and the new side.
 */
using QZM;
using static QZM.QZMSharkCameraManager;

/// <summary>Shows a head before and after, takes price and materials, and shows what has come of it.</summary>
public sealed class Popup_Additive_SharkCamera_Upgrade : Popup_Additive_Base_SharkRadio
{
    public const string Path = "GUIPrefabs/Popup_Additive_SharkCamera_Upgrade";

    private const string Sink = "SharkHead";
    private const float OtherItemAlone = -134, OtherItemBeside = -31;
    /// <summary>
    /// A head with 1 star is shown without stars, since HeadSlot.Show gets 0 for it.
    /// </summary>
    private const int LeastStarsShown = 2;

    public UpgradeHeadNeedConfig m_upUsedItem = null!, m_upUseOtherItem = null!;
    /// <summary>
    /// May be null when the rule needs no copies of the head itself; with m_needSelf.m_needNum
    /// above 0 it must be set.
    /// </summary>
    public UpgradeHeadNeedConfig? m_upUseSelfItem;
    public QZMSharkCamera_UpgradeHeads m_SharkCameraUpgradeHeads = null!;

    private Thing m_objRootSCUUpgrade = null!, m_objRootSCUFinish = null!;
    /// <summary>
    /// Set just before payment, so that one popup pays only once.
    /// </summary>
    private bool isDone;

    private static QZMSharkCameraManager Heads => QZMSharkCameraManager.Instance;
    /// <summary>
    /// The rule is found by the level the head has now: raising from 2 to 3 uses the entry for 2.
    /// </summary>
    private CameraHeadUpgradeConfig Rule => Heads.m_sharkCamUpgradeConfig[m_upUsedItem.m_level];

    private static T Part<T>(Thing root, string name) where T : Component => root.FindBelow(name)!.Get<T>()!;

    protected override void FirstFrame()
    {
        var content = AddContent(Path);
        (m_objRootSCUUpgrade, m_objRootSCUFinish) = (content.FindBelow("Root_SCU_Upgrade")!, content.FindBelow("Root_SCU_Finish")!);
        Part<Button>(content, "Btn_Upgrade").Clicked += OnButton_Upgrade;
        Part<Button>(content, "Btn_OK").Clicked += OnButton_SuccessClose;
        InitBeforeUpgradeUI();
        Popup.KeepPurseBright();
    }

    public void InitBeforeUpgradeUI()
    {
        var (view, rule) = (m_objRootSCUUpgrade, Rule);
        ShowView(view, "Btn_Upgrade");
        Part<Label>(view, "Lab_Cost").Text = Amounts.Of(rule.m_amount);
        (view.FindBelow("Img_Coin")!.On, view.FindBelow("Img_Gem")!.On) = (!rule.CostsGems, rule.CostsGems);

        var (self, other) = (Part<Image>(view, "Img_SelfItem"), Part<Image>(view, "Img_OtherItem"));
        self.Thing.On = rule.m_needSelf.m_needNum > 0;
        if (self.Thing.On) ShowMaterial(new HeadSlot(self), m_upUseSelfItem!, rule.m_needSelf);
        ShowMaterial(new HeadSlot(other), m_upUseOtherItem, rule.m_needOther!);
        new HeadSlot(other).MoveTo(self.Thing.On ? OtherItemBeside : OtherItemAlone);
    }

    private static void ShowMaterial(HeadSlot slot, UpgradeHeadNeedConfig material, UpgradeObj need)
    {
        slot.Show(material.m_nameId, need.m_needLevel, material.m_starNum);
        // Both arguments are the needed number, so a need of 3 reads as 3 chosen out of 3.
        slot.Count(TextKey.sharkPhotoTip14, need.m_needNum, need.m_needNum);
    }

    public void InitUpgradeSuccessUI()
    {
        Popup.ShowClosePopupButton = false;
        // With the close button hidden, Back presses Btn_OK, so leaving goes through
        // OnButton_SuccessClose and the darkroom is told.
        Popup.PressedByBack = Part<Button>(m_objRootSCUFinish, "Btn_OK");
        ShowView(m_objRootSCUFinish, "Btn_OK");
        Deza._Instance._SoundPlayer.PlaySoundEffectAtPos(Sfx.sfx_level_up, Vector3.Zero);
    }

    private void ShowView(Thing view, string button)
    {
        (m_objRootSCUUpgrade.On, m_objRootSCUFinish.On) = (view == m_objRootSCUUpgrade, view == m_objRootSCUFinish);
        ShowSide(view.FindBelow("Root_Left")!, m_upUsedItem.m_level, isNew: false);
        ShowSide(view.FindBelow("Root_Right")!, m_upUsedItem.m_level + 1, isNew: true);
        Popup.ButtonSelectedForJoystick = view.FindBelow(button);
    }

    private void ShowSide(Thing side, int level, bool isNew)
    {
        var (head, stars) = (m_upUsedItem.m_nameId, m_upUsedItem.m_starNum);
        new HeadSlot(Part<Image>(side, "Img_Choose")).Show(head, level, stars >= LeastStarsShown ? stars : 0);
        Part<Image>(side, "Img_Level").Sprite = Heads.LevelPicture(level);
        Part<Label>(side, "Lab_Level").Text = string.Format(Localization.Get(TextKey.sharkPhotoTip17), level);
        Part<Label>(side, "Lab_Property").Text = Heads.BonusText(head, level, needColor: isNew);
    }

    public void OnButton_Upgrade()
    {
        if (isDone) return;
        // The answer may come later, so the callback checks again that the popup lives and that no
        // earlier press has already paid.
        BuyingProgress.Instance.UpsellWithX(Rule.CostsGems, Rule.m_amount, ZELKAnalytics.ETopUpOrigin.BuyItem,
            canPay => { if (canPay && !isDone && this.Alive()) Upgrade(); });
    }

    private void Upgrade()
    {
        var (rule, raised) = (Rule, m_upUsedItem);
        List<(UpgradeHeadNeedConfig Record, int Copies)> used = [(raised, 1), (m_upUseOtherItem, rule.m_needOther!.m_needNum)];
        if (m_upUseSelfItem != null) used.Insert(1, (m_upUseSelfItem, rule.m_needSelf.m_needNum));
        // All takings are tested together before payment. If the raised head and a material share
        // a pile, 1 and 2 copies need 3 in it; with 2 the method ends and nothing is paid.
        if (!Heads.CanApply(used.ConvertAll(static use => Change(use.Record, -use.Copies, use.Record.m_level)))) return;

        isDone = true;
        Payment.Take(rule.CostsGems, rule.m_amount);
        ZELKAnalytics.ReportSinkWithStrSource(rule.m_amount, rule.CostsGems ? "Gems" : "Coins", Sink);
        var changes = new List<UpgradeHeadChangeConfig>();
        foreach (var (record, copies) in used) SetAddHeadChangeConfig(record, -copies, changes);
        // The raised copy left its old pile with -1 and comes back as +1 one level higher.
        changes.Add(Change(raised, 1, raised.m_level + 1));
        Heads.SetHeadUpgradeSuccess(changes);
        InitUpgradeSuccessUI();
        ZELKAnalytics.ReportNewsPopupActionWithSharkHomeRadio($"{Sink}_{raised.m_nameId}_{raised.m_level + 1}", "", "");
    }

    public void SetAddHeadChangeConfig(UpgradeHeadNeedConfig record, int addNum, List<UpgradeHeadChangeConfig> list)
    {
        list.Add(Change(record, addNum, record.m_level));
        var item = record.m_nameId == AllHeadNameCate.nHead ? $"MaterialHead{record.m_level}" : $"{Sink}_{record.m_nameId}_{record.m_level}";
        // addNum is negative for what is used up, so the report turns the sign: -2 is reported as
        // 2.
        ZELKAnalytics.ReportSinkWithStrSource(-addNum, item, Sink);
    }

    /// <summary>
    /// Star number and index go along because the bag finds the album entry by them.
    /// </summary>
    private static UpgradeHeadChangeConfig Change(UpgradeHeadNeedConfig record, int addNum, int level) =>
        new() { m_nameId = record.m_nameId, m_addNum = addNum, m_level = level, m_starNum = record.m_starNum, m_index = record.m_index };

    /// <summary>The darkroom sorts its heads anew as it returns, under every filter.</summary>
    public void OnButton_SuccessClose()
    {
        m_SharkCameraUpgradeHeads.OnButton_ReturnFromUpgrade();
        Popup.OnButtonClose();
    }
}
