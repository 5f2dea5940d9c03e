namespace QZM;

/// <summary>The edition's own shop items and its changes to the others. "data/economy/items.json" already holds both.</summary>
public partial class QZMShopManager : Component
{
    public virtual void addShopItemsFromQZM(ShopManager sm) { }
    public virtual void modifyOldItems(ShopManager sm) { }
}
