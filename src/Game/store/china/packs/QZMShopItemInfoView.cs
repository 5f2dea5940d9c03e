namespace QZM;

/// <summary>One item on the screen of a pack, with what it does.</summary>
public sealed class QZMShopItemInfoView : Component
{
    [Stored] public Image icon = null!;
    [Stored] public Label localName = null!, description = null!;

    public void setup(ShopManager.ShopItem shopItem)
    {
        (localName.Text, icon.Sprite) = (shopItem.LocalisedName, Atlas.GetShopItem(shopItem));
        if (ShopManager.GetGameplayEffectsForShopItem(shopItem) is { } effects && !effects.IsAllZero())
            description.Text = Localization.WithOwnCommas(effects.GetItemText());
        else description.Thing.Parent!.On = false;
    }
}
