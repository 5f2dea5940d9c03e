/*
 * Fills the purchase window for one item and keeps the state that its buttons act on. Setup passes
 * through SetupZELK, which stores the item, works out from the inventory and the wallet whether it
 * is already bought or needs a top-up, and then sets texts, price and buttons. After each piece
 * bought in the window the same path runs again, so its steps have to bear repeating.
 */
using CrossPromo = GameCrossPromoManager.CrossPromo;
using ShopItem = ShopManager.ShopItem;

/// <summary>
/// Tells of one item and asks whether to buy it. What is carried by the piece is paid here, one with each press; for all else the window
/// only says yes, and whoever opened it charges and grants.
/// </summary>
public sealed partial class Popup_BuyItem : UIPopup
{
    [Stored] public Label m_itemName = null!, m_description = null!, m_priceLabel = null!, m_buyButtonLabel = null!;
    [Stored] public Label m_itemsAmountLabel = null!, m_propertiesLabel = null!;
    [Stored] public Thing m_propertiesIcon = null!, m_propertiesBox = null!, m_iconAmount = null!;
    [Stored] public Image m_icon = null!, m_currencyIcon = null!;
    [Stored] public Sprite m_gem = null!;
    [Stored] public Tween m_itemsAmountTween = null!;
    [Stored] public Button m_buyButton = null!;
    [Stored] public Colour m_maxCarriableColor = new(0.5f, 0.5f, 0.5f);

    /// <summary>
    /// Null until Setup or SetupZELK has run; Held, Stacks, CostsGems and CanPay all read it.
    /// </summary>
    private ShopItem m_shopItem = null!;
    /// <summary>
    /// At most one of the two top-up flags is set, by the currency of the price. mTopUpMetricSent
    /// is not reset by Setup, so the first shortfall is reported once for each window.
    /// </summary>
    private bool m_isTopupPremium, m_isTopupSoft, m_itemIsBought, mTopUpMetricSent;
    private int m_itemsAmount, m_itemsAmountBegining;

    /// <summary>The flak jackets that the player had at first.</summary>
    private int? initAmount;

    /// <summary>The first flak jacket was bought here: the shark has to put it on.</summary>
    public bool needAttachAccessories => initAmount == 0 && Held > 0;

    private int Held => Deza._Instance._InventoryManager.GetItemQuantity(m_shopItem.id);
    private bool Stacks => m_shopItem.MaxCarryable > 1;
    private bool NeedsTopUp => m_isTopupPremium || m_isTopupSoft;
    private Thing PriceArea => m_priceLabel.Thing.Parent!;

    protected override void SwitchedOn() => m_itemsAmountLabel.Area.Size = new Vector2(150, 100);

    public void Setup(ShopItem shopItem, CrossPromo? crossPromo, bool fromOffersPopup, bool buyingSkin)
    {
        SetupZELK(shopItem, crossPromo, fromOffersPopup, buyingSkin, "FE_STORE_BUY");
        // Only the first count is kept. Starting with 0 jackets and buying one, Setup runs again
        // with 1 held, but initAmount stays 0 and needAttachAccessories turns true.
        if (shopItem.itemtype == ItemType.FlakJacket) initAmount ??= Held;
    }

    public void SetupZELK(ShopItem shopItem, CrossPromo? crossPromo, bool onlyInfo, bool buyingSkin, string? buyKey)
    {
        // The item comes first because everything below reads it through the properties.
        m_shopItem = shopItem;
        m_itemName.Text = shopItem.LocalisedName;
        m_icon.Sprite = Atlas.GetShopItem(shopItem);
        m_itemsAmount = Held;
        // A skin being bought never counts as bought already, even if it is held.
        m_itemIsBought = m_itemsAmount >= shopItem.MaxCarryable && !buyingSkin;
        ShowPrice(crossPromo);
        ShowDescription();
        // This has to follow ShowDescription, whose text it replaces.
        if (crossPromo is { mUserHasBeenAwarded: true }) ShowAward(crossPromo);
        (m_isTopupPremium, m_isTopupSoft) = (!CanPay && CostsGems, !CanPay && !CostsGems);
        // ChooseButton reads the top-up flags, so they are set just before. When it has no key of
        // its own, the caller's buyKey counts, and after that the plain confirmation.
        m_buyButtonLabel.Text = Localization.Get(ChooseButton(crossPromo) ?? buyKey ?? "FE_POPUP_CONFIRM");
        if (m_itemIsBought || shopItem.liveEventOnly) PriceArea.On = false;
        // An item that stacks keeps its button even at the limit; UpdateMaxCarriable greys it out
        // instead.
        if (m_itemIsBought && !Stacks || shopItem.IsLocked == ShopItem.LockState.lockedVisible) hideBuyButton();
        if (onlyInfo) showInfoOnly();
        UpdateMaxCarriable();
        m_itemsAmountBegining = m_itemsAmount;
        ButtonSelectedForJoystick = m_buyButton.Thing;
    }

    public void hideBuyButton() => m_buyButton.Thing.On = false;
    public void showInfoOnly() => m_buyButton.Thing.On = PriceArea.On = false;

    private void ShowPrice(CrossPromo? crossPromo)
    {
        // A price of 0 is shown as free, except for a donation item, which keeps its currency icon
        // and amount.
        var hasPrice = crossPromo == null && !m_shopItem.liveEventOnly && (m_shopItem.DiscountedPrice != 0 || m_shopItem.IsDonationIAPItem);
        m_currencyIcon.Thing.On = hasPrice;
        if (hasPrice && CostsGems) m_currencyIcon.Sprite = m_gem;
        m_priceLabel.Text = hasPrice ? Amounts.Of(m_shopItem.DiscountedPrice) : Localization.Get("FE_POPUP_IAP_FREE");
    }

    private void ShowDescription()
    {
        var effects = ShopManager.GetGameplayEffectsForShopItem(m_shopItem);
        if (effects != null && !effects.IsAllZero()) m_propertiesLabel.Text = Localization.WithOwnCommas(effects.GetItemText());
        var value = effects?.GetItemValue() ?? "";
        m_propertiesBox.On = m_propertiesIcon.On = value != "";
        var text = m_shopItem.LocalisedDescription;
        // Plain replacement lets other braces in a translation pass, where string.Format could
        // throw. With the value "12", "{0} and {1}" becomes "12 and 5"; without a value the text
        // stays untouched.
        m_description.Text = value == "" ? text : text.Replace("{0}", value).Replace("{1}", "5");
        // There is no button to buy it: so what has to come first?
        if (m_shopItem.IsLocked == ShopItem.LockState.lockedVisible) m_description.Text += "\n" + m_shopItem.LocalisedUnlockDescription;
    }

    private void ShowAward(CrossPromo promotion)
    {
        SetTitleId(promotion.mTID_UnlockedTargetGame_Title);
        m_description.Text = Localization.Get(promotion.mTID_UnlockedTargetGame_Descr) + "\n\n"
            + Localization.Get(promotion.mTID_UnlockedTargetGame_Refered);
    }

    /// <summary>The key of the button's text where the press does something other than buy.</summary>
    private string? ChooseButton(CrossPromo? crossPromo)
    {
        // The cases follow the order in which OnBuyItemClicked tests them, with the promotion put
        // in between, so that the text fits what the press does. Change both together.
        if (m_itemIsBought) return null;
        if (crossPromo != null) return crossPromo.mUserHasBeenAwarded ? null : crossPromo.mTID_InstallTargetGame_Button;
        if (m_shopItem.liveEventOnly) return "FE_EVENT_VIEW_EVENT";
        if (m_shopItem.isCollectablesReward) return "IG_POPUP_RESULTSCREEN_GET";
        if (!NeedsTopUp) return null;
        // The assignment inside the argument passes true and marks the report as sent in one step.
        if (!Stacks && !mTopUpMetricSent) ReportShortfall(isFirst: mTopUpMetricSent = true);
        return "FE_POPUP_ITEM_TOPUP";
    }

    /// <summary>
    /// This runs after the description is set, because at the limit it replaces that text. With a
    /// limit of 5, holding 3 shows the count and plays the tween, while holding 5 disables the
    /// button; items that do not stack leave at the first return.
    /// </summary>
    public void UpdateMaxCarriable()
    {
        m_itemsAmount = Held;
        m_iconAmount.On = m_itemsAmountLabel.Thing.On = Stacks && m_itemsAmount > 0;
        if (!m_iconAmount.On) return;
        m_itemsAmountLabel.Text = Amounts.Times(m_itemsAmount);
        if (m_itemsAmount < m_shopItem.MaxCarryable) { m_itemsAmountTween.Play(); return; }
        m_buyButton.IsInteractable = false;
        (m_description.Text, m_description.Colour) = (Localization.Get("FE_POPUP_STOREITEM_MAX"), m_maxCarriableColor);
    }
}
