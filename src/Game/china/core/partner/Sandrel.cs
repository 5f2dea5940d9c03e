namespace QZM;

/// <summary>What the partner knows of one product of the catalogue.</summary>
[Record]
public sealed class Sandrel
{
    public string propID = "", propName = "", propDes = "", packageId = "";

    public string PropID => propID;

    /// <summary>Keys of the texts that the checkout shows.</summary>
    public string PropName => propName;
    public string PropDes => propDes;

    /// <summary>The gift package that redeems the product.</summary>
    public string PackageId => packageId;

    /// <summary>An empty id names no product.</summary>
    public bool IsProp(string? id) => !string.IsNullOrEmpty(id) && id == propID;
    public bool IsPackage(string? id) => !string.IsNullOrEmpty(id) && id == packageId;

    public PurchaseData Describe(string productId, int yuan) =>
        new(productId, yuan, Localization.Get(propName), Localization.Get(propDes), propID);
}
