/*
 * Fills one row of an offer with the name, quantity and picture of a single reward. The overload
 * that takes a store product turns it into a reward and hands that to the other one, which looks
 * the key up as a shark and as a shop item, and treats it as currency when neither is found.
 */
using ZELK.IAP;

/// <summary>One thing that a promotion gives. Its worth and the button for more about it are not available yet.</summary>
public partial class NewsPromotionItemRewardView : Component
{
    [Stored] public Label m_itemNameLabel = null!, m_itemQuantityLabel = null!;
    [Stored] public Image m_itemSprite = null!;

    public void Setup(ILocalStoreProduct iapProduct, NewsPromo promo, ZELKAnalytics.EOfferPromoOrigin origin) => Setup(iapProduct switch
    {
        CoinsLocalStoreProduct => new NewsPromo.Reward { itemKey = "Coins", quantity = promo.iapProductAmount },
        GemsLocalStoreProduct => new NewsPromo.Reward { itemKey = "Gems", quantity = promo.iapProductAmount },
        _ => new NewsPromo.Reward { itemKey = promo.sharkOfferedForIAP.ToString(), quantity = 1 },
    });

    public void Setup(NewsPromo.Reward reward)
    {
        var shark = Deza._Instance._SharkStats.GetStats(SharkStats.ParseSharkType(reward.itemKey));
        var item = Deza._Instance._ShopManager.GetItemFromName(reward.itemKey);
        m_itemNameLabel.Text = shark?.LocalisedShortName ?? item?.LocalisedName ?? "";
        // The amount appears only when there is no name: 5000 "Coins" give "x" and the grouped
        // number, while a shark shows its name alone.
        m_itemQuantityLabel.Text = m_itemNameLabel.Text == "" ? $"x{reward.quantity:N0}" : "";
        m_itemSprite.Sprite = shark != null ? Atlas.GetSharkMuseum(shark.sharkType) : item != null ? Atlas.GetShopItem(item)
            : Atlas.GetCurrencyIconByAmount(reward.quantity, MyUtils.ParseEnum(reward.itemKey, CurrencyManager.ECurrencyType.Coins));
    }
}
