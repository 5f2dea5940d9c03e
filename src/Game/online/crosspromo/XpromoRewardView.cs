/*
 * Fills one reward cell with a picture, a text and an optional currency icon, for the calendar as
 * well as for the reward popup. Setup chooses between ShowOwn, which looks the sku up in this
 * game's data, and ShowSiblings, which goes mainly by the reward's type; both draw through
 * Present. ShowOwn also remembers the shark or shop item it found, and the popups rely on that:
 * IsOwned decides whether an alternative is offered, and GetSharkReward whether a shark is
 * presented afterwards.
 */
using static Atlas;

/// <summary>What one day of the calendar gives, here or in the sibling game.</summary>
public sealed class XpromoRewardView : Component
{
    private const float GivenScale = 0.8f;

    [Stored] public Image m_ImgReward = null!, m_currencyReward = null!, m_logo = null!;
    [Stored] public Label m_txtReward = null!;
    [Stored] public Thing m_tick = null!;

    private XpromoManager.Reward? m_reward;
    /// <summary>
    /// The value none tells the popups that there is no shark to present. ShowSiblings does not set
    /// it, so a sibling reward leaves it as it was.
    /// </summary>
    private SharkType m_sharkReward = SharkType.none;
    private ShopManager.ShopItem? m_shopItem;

    public XpromoManager.Reward? GetReward() => m_reward;
    public SharkType GetSharkReward() => m_sharkReward;
    public ShopManager.ShopItem? GetShopItem() => m_shopItem;

    /// <summary>It shows a shark or an item that the player has already.</summary>
    public bool IsOwned => Deza._Instance._SharkStats.GetStats(m_sharkReward) is { progress.playLocked: false }
        || m_shopItem != null && Deza._Instance._InventoryManager.GetItemQuantity(m_shopItem.id) >= 1;

    public void Setup(XpromoManager.Reward reward, bool given)
    {
        (m_reward, m_tick.On) = (reward, false);
        if (reward.IsForBFO()) ShowOwn(reward); else ShowSiblings(reward);
        if (given) ShowTick();
    }

    /// <summary>
    /// Besides showing the tick, this shrinks the whole cell to 0.8 of its size. Popup_Xpromo calls
    /// it again right after collecting.
    /// </summary>
    public void ShowTick() => (m_tick.On, Thing.LocalScale) = (true, new Vector3(GivenScale));

    private void ShowOwn(XpromoManager.Reward reward)
    {
        var sku = reward.rewardSku;
        // The sku is tried in a fixed order: currency, shark, shop item. The shop is asked only if
        // no shark has that name, so m_shopItem stays null for sharks and currencies.
        m_sharkReward = SharkStats.ParseSharkType(sku);
        if (sku is "Coins" or "Gems")
        {
            // Parsing relies on the names in ECurrencyType being spelled exactly like the two
            // skus; otherwise Enum.Parse throws.
            var currency = Enum.Parse<CurrencyManager.ECurrencyType>(sku);
            Present(GetCurrencyIconByAmount(reward.amount, currency), Amounts.Of(reward.amount), GetCurrencySprite(sku == "Gems"));
            m_ImgReward.Area.Offset = Vector2.Zero;
        }
        else if (Deza._Instance._SharkStats.GetStats(m_sharkReward) is { } shark) Present(GetSharkDiscount(m_sharkReward), shark.LocalisedShortName);
        else if ((m_shopItem = Deza._Instance._ShopManager.GetItemFromName(sku)) is { } item) Present(Atlas.GetShopItem(item), item.LocalisedName);
        else
        {
            // An unknown sku is logged and leaves a cell without picture or text, so the other
            // days can still be built.
            ZELK.ZELKLogger.LogError($"XPromoRewardView: ShopItem {sku} doesn't exsit");
            Present(null, "");
        }
    }

    private void ShowSiblings(XpromoManager.Reward reward)
    {
        // For other languages the logo keeps the sprite it already has.
        if (Localization.instance.IsLanguage_TraditionalChinese()) m_logo.Sprite = GetEWSprite(EEWSprite.Logo);
        if (reward.rewardSku is "Coins" or "Gems")
        {
            var money = GetEWSprite(reward.rewardSku == "Gems" ? EEWSprite.Gem : EEWSprite.Coin);
            // The same sprite serves as the large picture and as the small icon beside the amount.
            Present(money, Amounts.Of(reward.amount), money);
        }
        else if (reward.type == "dragon") Present(GetEWSprite(EEWSprite.Dragon), Localization.Get("TID_XPROMO_REWARD_DRAGON_REPTILE"));
        else if (reward.type == "pet") Present(GetEWSprite(EEWSprite.Pet), Localization.Get("TID_XPROMO_REWARD_PET_33"));
        else if (reward.type == "egg") Present(GetEWSprite(EEWSprite.Egg), StoreWords.Format("TID_XPROMO_REWARD_EGG_BETTER", reward.amount));
    }

    private void Present(Sprite? picture, string text, Sprite? currency = null)
    {
        m_ImgReward.Sprite = picture;
        // A missing picture switches its object off, and a missing currency does the same for the
        // small icon.
        m_ImgReward.Thing.On = picture != null;
        m_txtReward.Text = text;
        (m_currencyReward.Sprite, m_currencyReward.Thing.On) = (currency, currency != null);
    }
}
