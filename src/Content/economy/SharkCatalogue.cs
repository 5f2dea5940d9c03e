namespace SharkTide.Content.economy;

/// <summary>The catalogue of sharks from its data files, and what the edition adds to the shop.</summary>
internal static class SharkCatalogue
{
    /// <summary>A shark's record as it is before anybody has played.</summary>
    public static SharkStats.Stats Of(SharkType shark) =>
        Templates.Get("Prefabs/Managers/SharkStats")!.Get<SharkStats>()!.m_catalogue.Find(stats => stats.sharkType == shark)!;

    [Template("QZMShopManager")]
    private static void Shop(Thing root) =>
        root.Add<QZM.QZMShopManager>().shopItems = [.. DataFile.Records<ShopManager.ShopItem>("store/shop-items.json")];

    [Template("Prefabs/Managers/SharkStats")]
    private static void Build(Thing root)
    {
        var sharks = root.Add<SharkStats>();
        DataFile.Fill("economy/player.json", sharks);
        sharks.m_catalogue = SharkTable.Load();
    }
}
