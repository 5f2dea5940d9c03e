/*
 * Fills one reward tile with picture, name, quantity and shop price. The Setup that takes a
 * product turns it into a reward key and quantity and hands over to the Setup that takes a reward,
 * which clears the tile and picks ShowShark, ShowCurrency or ShowItem by what the key names. What
 * it finds stays in m_sharkType or m_shopItem, from which OnButton_Info later decides which popup
 * to open.
 */
using ZELK.IAP;
using static ZELKAnalytics;
using Popup = PopupManager.EPopupType;

/// <summary>One thing that a promotion gives, with what it would cost in the shop.</summary>
public sealed class NewsPromotionItemRewardView : Component
{
    private const string Coins = "Coins", Gems = "Gems";

    [Stored] public Label m_itemNameLabel = null!, m_itemQuantityLabel = null!, m_currencyLabel = null!, m_discountLabel = null!;
    [Stored] public Image m_itemSprite = null!;

    /// <summary>The worth, and the coin and the gem in it.</summary>
    [Stored] public Thing m_discountPrice = null!, m_coinDiscount = null!, m_gemDiscount = null!;
    [Stored] public Thing m_buttonInfo = null!;
    [Stored] public Colour m_coinsLabelColor, m_gemsLabelColor;

    /// <summary>
    /// Set by ShowItem alone and reset on each Setup, so that a reused tile does not open the item
    /// it showed before.
    /// </summary>
    private ShopManager.ShopItem? m_shopItem;
    private SharkType m_sharkType = SharkType.none;
    /// <summary>
    /// Stays null when only the Setup for a reward has been called; the info button then opens its
    /// popup without reporting the click.
    /// </summary>
    private NewsPromo? mPromo;
    private EOfferPromoOrigin mOrigin;

    /// <summary>Shows the product itself.</summary>
    public void Setup(ILocalStoreProduct? iapProduct, NewsPromo promo, EOfferPromoOrigin origin)
    {
        (mPromo, mOrigin) = (promo, origin);
        // The amounts come from the promotion and not from the product. A shark offer without a
        // shark becomes gems: none with gemsOfferedForIAP 50 gives the key Gems and the quantity
        // 50.
        var (key, quantity) = iapProduct switch
        {
            CoinsLocalStoreProduct => (Coins, promo.iapProductAmount),
            GemsLocalStoreProduct => (Gems, promo.iapProductAmount),
            SharkOfferLocalStoreProduct when promo.sharkOfferedForIAP == SharkType.none => (Gems, promo.gemsOfferedForIAP),
            SharkOfferLocalStoreProduct => (promo.sharkOfferedForIAP.ToString(), 1),
            _ => ("", 0),
        };
        Setup(new NewsPromo.Reward { itemKey = key, quantity = quantity });
    }

    public void Setup(NewsPromo.Reward reward)
    {
        var key = reward.itemKey;
        (m_sharkType, m_shopItem) = (SharkStats.ParseSharkType(key), null);
        // Each Show method fills only the labels it needs, so the others must be emptied first or
        // they would keep the text of the previous reward.
        foreach (var label in (Label[])[m_itemNameLabel, m_itemQuantityLabel, m_currencyLabel]) Say(label, "");
        m_discountPrice.On = m_buttonInfo.On = false;
        // The order decides: a key that names a shark is never looked up as currency or as a shop
        // item.
        if (Deza._Instance._SharkStats.GetStats(m_sharkType) is { } shark) ShowShark(shark);
        else if (key is Coins or Gems) ShowCurrency(reward.quantity, key == Gems);
        else if (Deza._Instance._ShopManager.GetItemFromName(key) is { } item) ShowItem(item, reward.quantity);
        else
        {
            ZELK.ZELKLogger.LogError("Unknown shop item id: " + key);
            Say(m_itemNameLabel, $"<color=#FF0000>{key}</color>");
        }
    }

    private void ShowShark(SharkStats.Stats shark)
    {
        (m_itemSprite.Sprite, m_buttonInfo.On) = (Atlas.GetSharkMuseum(m_sharkType), true);
        Say(m_itemNameLabel, shark.LocalisedShortName);
        // An evolution is priced in gems only if it has no coin cost: Cost 0 and PremiumCost 40
        // shows 40 gems. Another shark is priced in gems as long as it is still locked for buying,
        // and in coins after that.
        var isGems = shark.isEvolution ? shark.Cost == 0 : shark.progress.buyLocked;
        ShowWorth(isGems ? shark.PremiumCost : shark.Cost, isGems);
    }

    private void ShowCurrency(int amount, bool isGems)
    {
        m_itemSprite.Sprite = Atlas.GetCurrencyIconByAmount(amount, isGems ? CurrencyManager.ECurrencyType.Gems : CurrencyManager.ECurrencyType.Coins);
        Say(m_itemQuantityLabel, "x" + Amounts.Of(amount));
        Say(m_currencyLabel, StoreWords.CurrencyName(isGems).ToLowerInvariant());
        m_currencyLabel.Colour = isGems ? m_gemsLabelColor : m_coinsLabelColor;
    }

    private void ShowItem(ShopManager.ShopItem item, int quantity)
    {
        m_shopItem = item;
        m_itemSprite.Sprite = Atlas.GetShopItem(item);
        m_buttonInfo.On = true;
        Say(m_itemNameLabel, item.LocalisedName);
        // An item with a price below 1 shows no worth; Setup has already switched that part off.
        if (item.DiscountedPrice >= 1) ShowWorth(item.DiscountedPrice, item.premiumCurrencyPrice >= 1);
        // An item of which only one can be carried shows no quantity.
        if (item.MaxCarryable > 1) Say(m_itemQuantityLabel, "x" + quantity);
    }

    /// <summary>
    /// Switches coin and gem against each other, so exactly one of them is lit beside the price.
    /// </summary>
    private void ShowWorth(int price, bool isGems)
    {
        m_discountPrice.On = true;
        m_coinDiscount.On = !isGems;
        m_gemDiscount.On = isGems;
        m_discountLabel.Text = Amounts.Of(price);
    }

    /// <summary>
    /// An empty text also hides the label, and that is how Setup clears the tile.
    /// </summary>
    private static void Say(Label label, string text) => (label.Text, label.Thing.On) = (text, text != "");

    public void OnButton_Info()
    {
        if (m_sharkType != SharkType.none)
        {
            var popup = PopupManager.Instance.GetPopup<Popup_SharkInfo>(Popup.SharkInfo);
            popup.SetShark(m_sharkType, null, isBuying: false, useGems: false, fromOffers: true);
            popup.ShowPopup(null);
            if (mPromo != null) ReportOfferPromoAction(mPromo, mOrigin, EOfferPromoAction.Click_InfoPopUp);
        }
        else if (m_shopItem != null)
        {
            var popup = PopupManager.Instance.GetPopup<Popup_BuyItem>(Popup.BuyItem);
            popup.Setup(m_shopItem, null, fromOffersPopup: true, buyingSkin: false);
            popup.ShowPopup(null);
        }
    }
}
