using PointShopItem = QZM.QZMPointShopManager.PointShopItem;

namespace QZM;

/// <summary>Where points are spent.</summary>
public sealed class Menu_PVPPointShop : MenuPoint
{
    [Stored] public Thing m_shopviewParentGrid = null!;
    [Stored] public QZMPVPPointShopView m_qzmPVPPointShopView = null!;

    private readonly List<QZMPVPPointShopView> pointShopItems = [];

    protected override void Wake()
    {
        base.Wake();
        hideCurrencies();
        m_qzmPVPPointShopView.Thing.On = false;
    }

    protected override void FirstFrame()
    {
        for (var i = 0; i < QZMPointShopManager.ItemCount; i++)
        {
            pointShopItems.Add(Templates.Make(m_qzmPVPPointShopView.Thing, under: m_shopviewParentGrid).Get<QZMPVPPointShopView>()!);
        }
        Refresh();
    }

    private void Refresh()
    {
        if (!this.Alive()) return;
        ResortItems();
        pointAmount.updateAmount();
    }

    private void ResortItems()
    {
        var shop = QZMPointShopManager.Instance;
        shop.resortItems();
        for (var i = 0; i < pointShopItems.Count; i++)
        {
            pointShopItems[i].Thing.On = true;
            pointShopItems[i].Step(shop.getItemAt(i));
        }
    }

    public void OnItemInfoClick(PointShopItem item) { if (!IsMenuTouchBlocked()) item.showItemInfo(); }

    /// <summary>
    /// What is bought makes room for the next thing for sale, so that one click too many would buy that as well: each is asked for. Who has
    /// too few points hears of that at once.
    /// </summary>
    public void OnItemBuyClick(PointShopItem item)
    {
        if (IsMenuTouchBlocked()) return;
        if (item.isBroke) { Buy(item); return; }
        var words = string.Format(Localization.Get(TextKey.pointShopAsk), item.priceFormat, item.nameLocalized);
        PopupManager.Instance.AskBeforeBuying(TextKey.pointShop, words, () => { if (this.Alive()) Buy(item); });
    }

    private void Buy(PointShopItem item) => item.buy(() => OnBought(item));

    /// <summary>Who buys by keys goes with what is his.</summary>
    private void OnBought(PointShopItem item)
    {
        Refresh();
        if (this.Alive() && PlaysWithButtons && pointShopItems.Find(view => view.Item == item) is { } view) Interface.Selected = view.m_btnInfo.Thing;
    }

    public void OnGetPointClick()
    {
        if (IsMenuTouchBlocked()) return;
        QZMTracking.Instance.clickWantPoint("Shop");
        QZMKidsValidate.checkAutonym(static () => QZMPVPManager.Instance.TryOpenPVPMenu());
    }

    public override void OnBackButtonClicked()
    {
        if (IsMenuTouchBlocked()) return;
        if (MenuManager.Instance.lastMenu != MenuManager.EMenuType.Menu_PVP || !QZMPVPManager.Instance.TryOpenPVPMenu()) Menu_PVP.backMenuMain();
    }
}
