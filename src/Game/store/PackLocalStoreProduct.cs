namespace QZM;

/// <summary>A pack of the store and what it holds.</summary>
public partial class PackLocalStoreProduct : LocalStoreProduct
{
    public string PackName { get; set; } = "";
    public Goods Goods { get; set; } = new();
}

/// <summary>The contents of a pack.</summary>
public partial class Goods
{
    public List<ShopItemIAP> ShopItems { get; set; } = [];
}

/// <summary>One item of the shop in a pack.</summary>
public partial class ShopItemIAP
{
    public string ID { get; set; } = "";
}
