/// <summary>The items of the shop as "data/economy/items.json" lists them.</summary>
public sealed class Settings_ShopItems
{
    public const string File = "economy/items.json";

    public ShopManager.ShopItem[] mShopItems = [];

    /// <summary>Items without a name, or named like an earlier one, are left out and logged.</summary>
    public static Settings_ShopItems Load()
    {
        var items = new List<ShopManager.ShopItem>();
        var names = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        foreach (var item in DataFile.Records<ShopManager.ShopItem>(File))
        {
            if (item.id != "" && names.Add(item.id)) items.Add(item);
            else ZELK.ZELKLogger.LogError(item.id == ""
                ? $"data/{File}: an item has no id"
                : $"data/{File}: \"{item.id}\" stands there twice; the first one counts");
        }
        return new Settings_ShopItems { mShopItems = [.. items] };
    }
}
