/// <summary>One item in the window of a pack.</summary>
public sealed class DiscoveryPackView : Component
{
    [Stored] public Image m_shopItemSprite = null!;
    [Stored] public Label m_shopItemNameLabel = null!, m_shopItemPropertyLabel = null!;

    /// <summary>
    /// Takes an item that is already resolved, so the caller has to drop names the shop does not
    /// know.
    /// </summary>
    public void Setup(ShopManager.ShopItem item)
    {
        (m_shopItemSprite.Instead, m_shopItemNameLabel.Text) = (Atlas.GetShopItem(item), item.LocalisedName);
        // An item without a gameplay effect gives null, and the empty text then overwrites
        // whatever the label showed.
        m_shopItemPropertyLabel.Text = Localization.WithOwnCommas(ShopManager.GetGameplayEffectsForShopItem(item)?.GetItemText() ?? "");
    }
}
