/*
 * Runs the screen on which a head is raised by using up copies of it. InitPanel is the hub: it
 * reads m_upgradeHeadsStat, shows one of two roots, fills the list and then shows it. For the
 * choice of a head, ListHeads sorts the heads into groups and cuts the filtered ones into pages;
 * for the choice of copies, ListMaterials fills the list instead. The filter is read from the
 * stored preferences on entry and written back whenever the heads are listed.
 */
using System.Linq;
using QZM;
using static QZM.QZMSharkCameraManager;

/// <summary>The darkroom: the player picks one of his heads from a filtered list, and then the copies that raise it.</summary>
public sealed partial class QZMSharkCamera_UpgradeHeads : HeadListScreen<UpgradeHeadNeedConfig, QZMMI_CameraUpgrade_Item>
{
    public enum UpgradeHeadsStat { showHeads, upgradeHeads }

    /// <summary>The first eight are numbers of stars.</summary>
    public enum HeadSelectStat { material, oneStar, twoStar, threeStar, fourStar, fiveStar, sixStar, sevenStar, canUp, cant, all }

    public const string PATH = "prefabs/QZMSharkCamera_UpgradeHeads";

    /// <summary>The columns that an arrow passes.</summary>
    private const int ONCESCROLL_X_NUM = 2;

    [Stored] public Thing m_rootShowHead = null!, m_rootUpgradeHead = null!, m_objUpgradeReturn = null!;
    [Stored] public Thing m_objScrollView = null!, m_objNoItemToShow = null!, m_objSelectStat = null!;
    [Stored] public Thing m_tranBtnShowAll = null!, m_tranBtnSelectShow = null!, m_tranImgSelectStarNum = null!;
    [Stored] public Label m_labSelect = null!, m_labSelectStarNum = null!, m_labUpgradeCost = null!;
    [Stored] public Image m_imgChoose = null!, m_imgSelfItem = null!, m_imgOtherItem = null!, m_imgTargetItem = null!;
    [Stored] public UIColorFX m_fxBtnUpgrade = null!;
    [Stored] public Thing m_ObjUpCoin = null!, m_ObjUpGem = null!;

    public UpgradeHeadsStat m_upgradeHeadsStat;

    /// <summary>The head to be raised, and the two materials that are chosen for it.</summary>
    public UpgradeHeadNeedConfig? m_upUsedItem, m_upUseSelfItem, m_upUseOtherItem;

    /// <summary>
    /// Saved as its integer and also used as a number of stars, so a new order of the enum would
    /// change what saved filters mean.
    /// </summary>
    private HeadSelectStat m_headSelectStat;
    /// <summary>
    /// Null until AddShopItemsCategoryAdCalOther has run; the narrower filters read it.
    /// </summary>
    private HeadGroups groups = null!;

    public QZMSharkCamera_UpgradeHeads() => (MAX_POOL_ITEM_VIEW, m_numberOfLine) = (22, 2);

    public HeadSelectStat headSelectStat => m_headSelectStat;

    private bool PicksMaterial => m_upgradeHeadsStat == UpgradeHeadsStat.upgradeHeads;

    protected override string ItemTemplate => "Nested_cameraupgrade_show_scroll";
    protected override float TopRowY => 123;

    protected override void Introduce(QZMMI_CameraUpgrade_Item view) =>
        (view.m_upgradeHeadsStat, view.m_menuUpgardeHeads) = (m_upgradeHeadsStat, this);

    protected override void Wake()
    {
        base.Wake();
        m_fxBtnUpgrade.Get<Button>()!.Clicked += OnButton_ClickUpgrade;
    }

    /// <summary>
    /// Steps back one level at a time: from the copies to the heads, from the open filter choice to
    /// the stored filter, and only then out of the screen.
    /// </summary>
    protected override void GoBack()
    {
        if (PicksMaterial) OnButton_ReturnFromUpgrade();
        else if (m_objSelectStat.On) InitPanelFromSharkCamera();
        else base.GoBack();
    }

    public void InitPanelFromSharkCamera()
    {
        var stored = (HeadSelectStat)QZMPlayerPrefHelper.getUserDataByKey(ID_SHARKCAMERA_UPGRADEHEADSELECTSTAT, (int)HeadSelectStat.all);
        // A stored number that no longer names a filter, such as 11, falls back to all.
        m_headSelectStat = Enum.IsDefined(stored) ? stored : HeadSelectStat.all;
        InitPanel();
    }

    public override void InitPanel()
    {
        AllowSwipes(false);
        // The chosen copies are dropped at each rebuild, but m_upUsedItem is cleared only in
        // ListHeads, so the head is still known while its copies are listed.
        m_upUseSelfItem = m_upUseOtherItem = null;
        m_rootShowHead.On = !PicksMaterial;
        m_rootUpgradeHead.On = PicksMaterial;
        m_objUpgradeReturn.On = PicksMaterial;
        if (PicksMaterial) ListMaterials();
        else ListHeads();
        ShowList();
        m_objScrollView.On = m_allItems.Count > 0;
        m_objNoItemToShow.On = m_allItems.Count == 0;
        m_objSelectStat.On = false;
    }

    private void ListHeads()
    {
        InitHeadSelectStatUI();
        m_upUsedItem = null;
        // Always afresh: radio and pub may have given heads since the screen was last open.
        AddShopItemsCategoryAdCalOther();
        // For the filter "all" nothing more is needed, since the call above has already listed
        // every head. The others replace that list: fourStar is 4, so it keeps the entries whose
        // m_starNum is 4.
        if (m_headSelectStat == HeadSelectStat.canUp) AddShopItemsWithCanUP();
        else if (m_headSelectStat == HeadSelectStat.cant) AddShopItemsWithCant();
        else if (m_headSelectStat != HeadSelectStat.all) AddShopItemsWithStarNum((int)m_headSelectStat);
        QZMPlayerPrefHelper.setUserDataByKey(ID_SHARKCAMERA_UPGRADEHEADSELECTSTAT, (int)m_headSelectStat);
    }

    public void AddShopItemsCategoryAdCalOther() => CutIntoPages((groups = new HeadGroups(Heads)).All);

    private void AddShopItemsWithStarNum(int starNum) => CutIntoPages(groups.All.Where(entry => entry.m_starNum == starNum));
    private void AddShopItemsWithCanUP() => CutIntoPages(groups.Upgradable);
    private void AddShopItemsWithCant() => CutIntoPages(groups.Others);

    private void CutIntoPages(IEnumerable<UpgradeHeadNeedConfig> entries)
    {
        // Without this a narrower filter would add its pages behind those of the full list.
        ClearList();
        // A page holds 2 * 2 = 4 entries, so ten heads give pages of 4, 4 and 2, and no heads give
        // no page.
        foreach (var page in entries.Chunk(m_numberOfLine * ONCESCROLL_X_NUM)) AddCategory(page);
    }

    // ---- the filter

    public void InitHeadSelectStatUI()
    {
        PageButton.Mark(m_tranBtnShowAll, m_headSelectStat == HeadSelectStat.all);
        PageButton.Mark(m_tranBtnSelectShow, m_headSelectStat != HeadSelectStat.all);
        m_labSelectStarNum.Text = $"{(int)m_headSelectStat}";
        // Only oneStar to sevenStar reach the last case and show their number; material has a
        // caption of its own although it is 0.
        ShowCaption(m_headSelectStat switch
        {
            HeadSelectStat.all => TextKey.sharkPhotoBtn7,
            HeadSelectStat.material => TextKey.sharkPhotoBtn11,
            HeadSelectStat.canUp => TextKey.sharkPhotoBtn9,
            HeadSelectStat.cant => TextKey.sharkPhotoBtn10,
            _ => null,
        });
    }

    /// <summary>Without a key the button shows the number of stars.</summary>
    private void ShowCaption(string? key)
    {
        m_labSelect.Thing.On = key != null;
        m_labSelectStarNum.Thing.On = key == null;
        m_tranImgSelectStarNum.On = key == null;
        if (key != null) m_labSelect.Text = Localization.Get(key);
    }

    /// <summary>Nothing is stored until a choice is made.</summary>
    public void OnButton_SelectHeadToShow()
    {
        // Any value but "all" would mark the filter button. It also lets OnButton_ShowAllHead work
        // from here, which does nothing while the filter is "all".
        m_headSelectStat = HeadSelectStat.material;
        m_objScrollView.On = m_objNoItemToShow.On = false;
        m_objSelectStat.On = true;
        InitHeadSelectStatUI();
        // Must follow InitHeadSelectStatUI, which has just set the caption for material.
        ShowCaption(TextKey.sharkPhotoBtn7);
        ButtonSelectedForJoystick = m_objSelectStat;
    }

    public void OnButton_ChooseConditionShowHead(int selectIndex)
    {
        // The index a button passes must be the value of a HeadSelectStat: 3 lists heads of three
        // stars, 8 those that can be raised.
        m_headSelectStat = (HeadSelectStat)selectIndex;
        InitPanel();
    }

    public void OnButton_ShowAllHead()
    {
        if (m_headSelectStat != HeadSelectStat.all) OnButton_ChooseConditionShowHead((int)HeadSelectStat.all);
    }

    /// <summary>
    /// Names that contain MaterialSku share the one entry under nHead; any other name is itself the
    /// key.
    /// </summary>
    public CameraHeadConfig GetCameraHeadConfigByName(string nameTemp) =>
        Heads.m_sharkCameraConfig[nameTemp.Contains(MaterialSku) ? nameof(AllHeadNameCate.nHead) : nameTemp];
}
