using Reward = LiveEventCollectablesManager.LiveEventCollectables.Reward;

/// <summary>What a step of a track is shown as: what it gives, or what it gives instead to a player who has that already.</summary>
public readonly record struct RewardFace(string Sku, int Amount, ShopManager.ShopItem? Item = null)
{
    public const string Coins = "Coins", Gems = "Gems";

    public static RewardFace Of(Reward reward)
    {
        var item = Deza._Instance._ShopManager.GetItemFromName(reward.mSku);
        var isReplaced = item != null && Deza._Instance._InventoryManager.GetItemQuantity(reward.mSku) > 0 && reward.mGivenType != "FirstReward";
        return isReplaced ? new(reward.mAltSku, reward.mAltAmount) : new(reward.mSku, reward.mAmount, reward.mSku is Coins or Gems ? null : item);
    }

    public void ShowOn(Image icon, Label text)
    {
        text.Text = Item?.LocalisedName ?? Amounts.Of(Amount);
        if (Item != null) icon.Sprite = Atlas.GetShopItem(Item);
        else if (Sku == Coins) icon.Sprite = Atlas.GetCurrencyIconByAmount(Amount, CurrencyManager.ECurrencyType.Coins);
        else if (Sku == Gems) icon.Sprite = Atlas.GetCurrencyIconByAmount(Amount, CurrencyManager.ECurrencyType.Gems);
    }

    /// <summary>Opens the card of an item, which is not for sale there.</summary>
    public static void Explain(ShopManager.ShopItem? item)
    {
        if (item == null) return;
        var popup = PopupManager.Instance.GetPopup<Popup_BuyItem>(PopupManager.EPopupType.BuyItem);
        popup.Setup(item, null, true, false);
        popup.showInfoOnly();
        popup.ShowPopup(null);
    }
}
