namespace ZELK.IAP;

/// <summary>What the store says of a product.</summary>
public partial interface IRemoteStoreProductInfo
{
    string ProductIdentifier { get; }
    decimal Price { get; }
    string CurrencyCode { get; }

    /// <summary>What the player reads.</summary>
    string FormattedPrice => $"{Price:0.00} {CurrencyCode}";
}
