/*
 * Fills one shelf entry from a shop item and passes clicks on to the menu above it. Wake finds
 * that menu and the info panel, so it has to run before Step shows an item. Step may be called
 * again with another item, or with none to hide the entry.
 */
namespace QZM;

/// <summary>One thing on the shelves of the point shop.</summary>
public sealed class QZMPVPPointShopView : Component
{
    private const float SharkEdge = 120, EquipmentEdge = 100, EquipmentRaised = 10;

    [Stored] public Label m_textName = null!, m_textItemInfo = null!, m_textAmount = null!;

    /// <summary>What sells it, and what says that it is owned.</summary>
    [Stored] public Thing m_shop = null!, m_owen = null!;

    [Stored] public Image icon = null!;
    [Stored] public Button m_btnInfo = null!;

    private Thing itemInfo = null!;
    private Menu_PVPPointShop? menu;

    public QZMPointShopManager.PointShopItem? Item { get; private set; }

    protected override void Wake() => (itemInfo, menu) = (m_textItemInfo.Thing.Parent!, Thing.GetAbove<Menu_PVPPointShop>());

    public void Step(QZMPointShopManager.PointShopItem? item)
    {
        // Kept even if the item is not ready and the entry is hidden.
        Item = item;
        Thing.On = item is { isReady: true };
        if (item is not { isReady: true }) return;
        (m_textAmount.Text, m_textName.Text, m_textItemInfo.Text) = (item.priceFormat, item.nameLocalized, Localization.WithOwnCommas(item.attributeLocalized));
        m_shop.On = !item.isOwned;
        m_owen.On = item.isOwned;
        // The whole panel around the info text is switched, and sharks go without it.
        itemInfo.On = !item.isShark;
        (icon.Sprite, icon.Area.Size) = (item.iconSprite, new Vector2(item.isShark ? SharkEdge : EquipmentEdge));
        // Set for both kinds, so a reused entry drops from 10 back to 0 for a shark.
        icon.Thing.LocalPosition = icon.Thing.LocalPosition with { Y = item.isShark ? 0 : EquipmentRaised };
    }

    public void OnInfoClick() { if (menu.Alive() && Item != null) menu.OnItemInfoClick(Item); }
    public void OnBuyClick() { if (menu.Alive() && Item != null) menu.OnItemBuyClick(Item); }
}
