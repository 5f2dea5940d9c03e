/*
 * Fills a tile from its shop item: name, icon, effect text, the buttons that use it and those that
 * buy it. UpdateButton runs UpdateButtonZELK for the ordinary look and then overwrites the price
 * label of items that are sold in other ways. UpdateButtonZELK turns the parts on again with
 * ResetButton and stores the carried amount in m_itemsAmount before ShowEffect, ShowUse and
 * ShowBuying, which depend on it. Tiles are reused for different items, so a part that depends on
 * the item has to be settled anew in each fill. A tile without an item is left as it is.
 */
using ShopItem = ShopManager.ShopItem;

/// <summary>What the tile shows for its item.</summary>
public sealed partial class MenuEdit_ItemView
{
    private const string Free = "FE_LABEL_FREE", NoPrice = "???";

    private static InventoryManager Owned => Deza._Instance._InventoryManager;

    /// <summary>Reads all anew from the item, the inventory and the selected shark. It never asks for the focus.</summary>
    public bool UpdateButton(ShopItem? setFocusOnthisItem)
    {
        if (m_shopItem is not { } item) return false;
        // This has to come first, since it writes a price or label that the cases below replace.
        // Of those cases the first that matches wins.
        UpdateButtonZELK(setFocusOnthisItem);
        if (Deza._Instance._ShopManager.purchaseItemInIAP(item.id)) showFreeLabel(Localization.Get("QZM_BUTTON_GOT"));
        else if (UIMenu_Main_SharkEquip.shopItemPIDs.TryGetValue(item.id, out var id))
        {
            // The estimate loses its fraction, so 6.99 is shown as 6. A product that the store
            // does not know is shown with the sign for no price.
            showFreeLabel(ZELK.IAP.InAppPurchase.Instance.GetByProductId(id) is { } product
                ? string.Format(Localization.Get("QZM_IAP_PRICE_RMB"), (int)product.UsdPriceEstimation) : NoPrice);
        }
        else if (item.id == UIMenu_Main_SharkEquip.ExchangeBox)
        {
            // ShowBuying has hidden the buy button if the carried amount has reached the limit.
            // This item stays open for another try, and OnButton_Buy exempts it from the limit
            // too.
            if (!m_buttonBuy.On) (m_buttonBuy.On, m_equipedLabel.Thing.On) = (true, false);
            showFreeLabel(Localization.Get(Free));
        }
        else if (QZM.QZMPointShopManager.Instance.isItem(item.id)) showFreeLabel(Localization.Get("QZM_PVP_SHOP"));
        return false;
    }

    public bool UpdateButtonZELK(ShopItem? setFocusOnthisItem)
    {
        if (m_shopItem is not { } item) return false;
        ResetButton();
        // Set only from the first fill on, so ResetButton leaves a tile that has never been filled
        // as its template made it.
        m_needReset = true;
        (m_item, m_itemsAmount) = (Owned.TheInventory.FindItemByName(item.id), Owned.GetItemQuantity(item.id));
        (m_itemName.Text, m_itemIcon.Sprite) = (item.LocalisedName, Atlas.GetShopItem(item));
        // A visibly locked item keeps its name and effect, but its icon is grey and it can be
        // neither used nor bought.
        var isAvailable = item.IsLocked != ShopItem.LockState.lockedVisible;
        m_itemIcon.Effect = isAvailable ? null : ColourEffect.Grey;
        ShowEffect(item);
        ShowUse(item, isAvailable);
        ShowBuying(item, isAvailable && m_itemsAmount < item.MaxCarryable);
        // The state is kept in WasNew as well, because the purchase code needs it after the item
        // has been marked as read.
        m_newTag.On = WasNew = UIMenu_Main_SharkEquip.ShopItemIsNew(item);
        return false;
    }

    /// <summary>Nothing that was hidden for the last item stays hidden for the next.</summary>
    public void ResetButton()
    {
        if (!m_needReset) return;
        foreach (var part in (ReadOnlySpan<Thing>)[m_description, m_buttonEquip, m_buttonEditSkin, m_buttonEquipShort, m_costGems,
            m_costGold, m_freeLabel.Thing, m_equipedLabel.Thing, m_newTag, m_costGemsGrey, m_costGoldGrey, m_freeLabelGrey.Thing]) part.On = true;
    }

    private void ShowEffect(ShopItem item)
    {
        var held = m_itemsAmount > 0 ? string.Format(Localization.Get("TID_GAMEPLAY_EFFECT_OWNED"), m_itemsAmount) : null;
        // The ticket tells only how many are held. Other items without effects get no text, even
        // if some are held, and the count is added only where more than one can be carried.
        var text = item.id == "Titanic Ticket" ? held
            : ShopManager.GetGameplayEffectsForShopItem(item) is not { } effects || effects.IsAllZero() ? null
            : item.MaxCarryable > 1 && held != null ? $"{effects.GetItemText()}, {held}" : effects.GetItemText();
        // The last one stands below the others: a line that is full would break within a word.
        if (text?.LastIndexOf(", ") is > 0 and var comma) text = $"{text[..comma]}\n{text[(comma + 2)..]}";
        (m_description.On, m_descriptionLabel.Text) = (text != null, Localization.WithOwnCommas(text ?? ""));
    }

    // ---- using it

    private void ShowUse(ShopItem item, bool isAvailable)
    {
        // A baby shark counts as something to equip whatever IsEquipable says, and it never gets a
        // switch.
        var (isOwned, isBaby) = (isAvailable && m_itemsAmount >= 1, item.itemtype == ItemType.BabyShark);
        // If an item can be both switched and equipped, switching decides the mark and the words
        // on the button.
        var (switches, equips) = (isOwned && item.IsSwitchable && !isBaby, isOwned && (item.IsEquipable || isBaby));
        (m_buttonUpgrade.On, m_buttonEditSkin.On) = (equips && item.m_updateTo != "", equips && item.m_isEditableSkin);
        // The short button is used when an upgrade or edit button needs the space beside it. Its
        // label, not the long one's, then gets the words below.
        m_buttonEquipShort.On = m_buttonUpgrade.On || m_buttonEditSkin.On;
        m_buttonEquip.On = switches || equips && !m_buttonEquipShort.On;
        var isInUse = m_inUseMark.On = switches ? Owned.IsEnabled(item.id)
            : equips && Owned.IsEquipped(Deza._Instance._SharkStats.currentShark, item.id);
        var key = switches ? isInUse ? "FE_STORE_OFF" : "FE_STORE_ON" : isInUse ? "FE_STORE_UNEQUIP" : "FE_STORE_EQUIP";
        Say(m_buttonEquipShort.On ? m_buttonEquipShortLabel : m_buttonEquipLabel, key, isInUse ? m_unequipColor : m_equipColor);
        // "Purchased" is left for single items with nothing to press, neither switch nor equip. A
        // locked item uses the same label for its lock.
        m_equipedLabel.Thing.On = !isAvailable || isOwned && item.MaxCarryable == 1 && !switches && !equips;
        Say(m_equipedLabel, isAvailable ? "FE_STORE_PURCHASED" : "FE_STORE_LOCKED", isAvailable ? m_equipColor : m_lockedColor);
        // A press on the tile equips; "up" leads to its other button.
        m_btnUsedByJoypad.Neighbours(above: (m_buttonUpgrade.On ? m_buttonUpgrade : m_buttonEditSkin).Get<Button>());
    }

    private static void Say(Label label, string key, Colour colour) => (label.Text, label.Colour) = (Localization.Get(key), colour);

    // ---- buying it

    private void ShowBuying(ShopItem item, bool isBuyable)
    {
        var stacks = item.MaxCarryable > 1;
        m_buttonBuy.On = isBuyable;
        // The grey button appears only for items carried in numbers: with a limit of 5 it shows at
        // 5, while a single item that is owned shows no buy button.
        m_buttonBuyGray.On = stacks && m_itemsAmount >= item.MaxCarryable;
        var isFree = item.DiscountedPrice == 0 && !item.IsDonationIAPItem;
        var special = isBuyable ? SpecialLabelOf(item) : null;
        if (special != null) showFreeLabel(Localization.Get(special));
        // Goes on only if some button needs a price. With a limit of 5 and 5 carried, the item is
        // not buyable but stacks, so the grey button still gets its price. A single item with a
        // special label and a price of 0 stops here and keeps that label.
        if (!(isBuyable && (special == null || !isFree) || item.IsDonationIAPItem && !item.IsPurchased || stacks)) return;
        // Special words do not outlast this step: a special item that costs something gets its
        // price in their place through ShowPrice.
        if (item.freeAfterCompletedMissions > 0 || item.IsDonationIAPItem || UIMenu_Main_SharkEquip.IsDiscoveryPack(item.id))
            ShowInsteadOfPrice(NoPrice);
        else if (isBuyable && special == null && isFree) ShowInsteadOfPrice(Localization.Get(Free));
        else ShowPrice(item);
    }

    private static string? SpecialLabelOf(ShopItem item) => item.id switch
    {
        "Facebook" or "Twitter" => "FE_SHOP_VISIT_SOCIAL_PAGE",
        "Plush Toy" or "Amazon T Shirt" => "FE_STORE_VIEW",
        "Newspaper" => "FE_STORE_READ",
        "Sleigh" or "Baby Snowshark" when !item.IsPurchased => "FE_LIVE_EVENT_PRIZE",
        _ => item.IsEventPrize ? "FE_LIVE_EVENT_PRIZE" : null,
    };

    /// <summary>Words on the buy button, in place of a price.</summary>
    public void showFreeLabel(string text)
    {
        // Words and price share the button, so both costs go off. The grey button is left alone
        // here; ShowInsteadOfPrice changes it as well.
        m_costGems.On = m_costGold.On = false;
        m_freeLabel.Thing.On = true;
        m_freeLabel.Text = text;
    }

    private void ShowInsteadOfPrice(string text)
    {
        showFreeLabel(text);
        m_costGemsGrey.On = m_costGoldGrey.On = false;
        m_freeLabelGrey.Text = text;
    }

    private void ShowPrice(ShopItem item)
    {
        // The premium price only picks the currency. The number shown is the discounted price in
        // either case, and it is written to the normal and the grey button alike, so that they
        // cannot differ.
        var inGems = item.premiumCurrencyPrice >= 1;
        m_freeLabel.Thing.On = m_freeLabelGrey.Thing.On = false;
        m_costGems.On = m_costGemsGrey.On = inGems;
        m_costGold.On = m_costGoldGrey.On = !inGems;
        var (label, grey) = inGems ? (m_gemsAmount, m_gemsAmountGrey) : (m_coinsAmount, m_coinsAmountGrey);
        label.Text = grey.Text = Amounts.Of(item.DiscountedPrice);
    }
}
