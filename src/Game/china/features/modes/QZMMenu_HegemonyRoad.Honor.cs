/*
 * Sells and grants the honor packs of the season's screen. A pack is a number from 0 to 2 that
 * picks its key, gems, honor and product alike. Opening the panel first grants paid packs whose
 * marker is still held, then draws the three. A press on a pack leads to Grant, at once for the
 * free one and through the purchase's callback for the others. Grant and RedeemLatePacks share
 * Redeem, which marks the pack as taken and adds its honor to the stored sum.
 */
using QZM;

/// <summary>Three packs of gems and honor, each to be had once a season: a free one and two for money.</summary>
public sealed partial class QZMMenu_HegemonyRoad
{
    private const int FreePack = 0, SmallPack = 1, BigPack = 2;

    /// <summary>The prices that stand struck out beside the true ones.</summary>
    private const int UsualSmallPrice = 8, UsualBigPrice = 30;

    private const float DimWhenOver = -0.2f;

    /// <summary>
    /// Indexed by pack, so the order must match FreePack, SmallPack and BigPack: the small pack
    /// gives 15 gems and 15 honor, the free one 5 gems and 2 honor.
    /// </summary>
    public static readonly int[] m_getHonorGems = [5, 15, 60], m_getAdditiveHonors = [2, 15, 60];

    /// <summary>
    /// In the order of the pack numbers as well; a swap here would mark the wrong pack as taken.
    /// </summary>
    private static readonly string[] packKeys = [INV_GETHONOR_LEFT_KEY, INV_GETHONOR_CENTER_KEY, INV_GETHONOR_RIGHT_KEY];

    private static bool IsTaken(int pack) => QZMTool.getUserDataByKey(packKeys[pack], false);
    private static string ProductId(int pack) => Season.mGetHonorPanelProductId[(REZManager.GetHonorPanelType)pack];

    private UIColorFX PictureOf(int pack) => pack switch { FreePack => m_leftUIFXShow, SmallPack => m_CenterUIFXShow, _ => m_RightUIFXShow };

    private void SetupHonorPacks()
    {
        m_CenterHonorProduct = Offer(SmallPack, m_btnSmallIap, UsualSmallPrice);
        m_RightHonorProduct = Offer(BigPack, m_btnBigIap, UsualBigPrice);
    }

    /// <summary>
    /// Returns null and hides the button when the product is not for sale. Otherwise child 0 gets
    /// the true price and child 1 the usual one, the same children that ShowPack switches by
    /// position.
    /// </summary>
    private static PackLocalStoreProduct? Offer(int pack, Button button, int usualPrice)
    {
        var product = RoadProducts.ForSale(ProductId(pack));
        Show(button, product != null);
        if (product == null) return null;
        button.Thing.Children[0].Get<Label>()!.Text = RoadProducts.PriceText(product.RemoteProductInfo!.Price);
        button.Thing.Children[1].Get<Label>()!.Text = RoadProducts.PriceText(usualPrice);
        return product;
    }

    public void OnButton_OpenGetHonor()
    {
        // A payment may have ended while the menu was closed.
        foreach (var pack in (int[])[SmallPack, BigPack]) if (!IsTaken(pack) && RoadProducts.HoldsMarker(ProductId(pack))) Grant(pack);
        InitGetHonorPanel();
        m_rootGetHonor.On = true;
        // Keys and gamepad start on the free pack while it can be had, otherwise on the panel
        // itself.
        ButtonSelectedForJoystick = IsTaken(FreePack) ? m_rootGetHonor : m_btnFreeHonor.Thing;
    }

    public void OnButton_CloseGetHonor() => m_rootGetHonor.On = false;

    private void InitGetHonorPanel()
    {
        var isFree = m_objGetHonorHint.On = !IsTaken(FreePack);
        ShowPack(FreePack, m_btnFreeHonor, m_objLeftGeted);
        m_btnFreeHonor.Thing.Child("Lab_Free")!.Get<Label>()!.Text =
            Localization.Get(isFree ? "QZM_MOD_HONORPACK01_BTN02" : "QZM_MOD_HONORPACK01_BTN03");
        ShowPack(SmallPack, m_btnSmallIap, m_objCenterGeted);
        ShowPack(BigPack, m_btnBigIap, m_objRightGeted);
    }

    private void ShowPack(int pack, Button button, Thing mark)
    {
        var (isTaken, parts) = (IsTaken(pack), button.Thing.Children);
        // The end of the sale closes the paid packs but not the free one, because && binds before
        // ||. A free pack not yet taken stays bright after the season's end.
        var isOver = isTaken || pack != FreePack && isSaleOver;
        (button.Get<UIColorFX>()!.saturation, PictureOf(pack).brightness) = isOver ? (-1, DimWhenOver) : (1, 0);
        (mark.On, parts[0].On) = (isTaken, !isOver);
        // What follows concerns the paid buttons, which swap their second price for a closing text
        // in child 2.
        if (pack == FreePack) return;
        (parts[1].On, parts[2].On) = (!isOver, isOver);
        parts[2].Get<UILocalizePro>()!.SetKey(isTaken ? "QZM_MOD_HONORPACK01_BTN03" : "TID_PVP_SEASON_END_POPUP_TITLE");
    }

    public void OnButton_GetHonor(int num)
    {
        // The range is tested before IsTaken, which would run off the end of packKeys with a 3.
        if (num is < FreePack or > BigPack || IsTaken(num) || BFOAPI.isPopupShowing) return;
        if (num == FreePack) Grant(FreePack);
        else if (!Season.IsSeasonOver()) RoadProducts.Buy(num == SmallPack ? m_CenterHonorProduct : m_RightHonorProduct, () => Grant(num));
    }

    /// <summary>The item of a pack goes in the same save that notes it, or a later season would find it.</summary>
    private void Grant(int pack)
    {
        // Without the menu the item stays, and the next visit finds it.
        if (!this.Alive()) return;
        // The order matters: Redeem raises the stored honor, the field is read again from there,
        // and the panels then draw from the field. The save comes last so that it holds all of it.
        Redeem(pack, PictureOf(pack).Thing.Position);
        mAdditiveHonor = QZMTool.getUserDataByKey(INV_ADDITIVEHONOR_KEY, 0);
        InitMenuRewardPanel();
        InitGetHonorPanel();
        Deza.SaveGame(false);
    }

    private static void Redeem(int pack, Vector3 from)
    {
        if (pack != FreePack) RoadProducts.TakeMarker(ProductId(pack));
        QZMTool.setUserDataByKey(packKeys[pack], true);
        // Adds to what other packs gave: 2 from the free pack and 15 from the small one make 17.
        QZMTool.setUserDataByKey(INV_ADDITIVEHONOR_KEY, QZMTool.getUserDataByKey(INV_ADDITIVEHONOR_KEY, 0) + m_getAdditiveHonors[pack]);
        Jam.GiveGemsBYGetHonorPanel(m_getHonorGems[pack], from, (REZManager.GetHonorPanelType)pack, m_getAdditiveHonors[pack]);
    }

    /// <summary>Packs whose payment ended while the menu was closed. Gives back their gems.</summary>
    public static int RedeemLatePacks()
    {
        var gems = 0;
        foreach (var pack in (int[])[SmallPack, BigPack])
        {
            // Redeem sets the taken mark, so a second call skips the pack and does not count its
            // gems again. Two late packs give back 15 + 60 = 75, and none gives 0.
            if (IsTaken(pack) || !RoadProducts.HoldsMarker(ProductId(pack))) continue;
            // This runs without a menu, so there is no picture whose position the gems could start
            // from.
            Redeem(pack, Vector3.Zero);
            gems += m_getHonorGems[pack];
        }
        return gems;
    }
}
