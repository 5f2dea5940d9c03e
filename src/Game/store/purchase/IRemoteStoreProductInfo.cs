namespace ZELK.IAP;

/// <summary>What the store says of a product.</summary>
public interface IRemoteStoreProductInfo
{
    string ProductIdentifier { get; }

    /// <summary>What the player reads.</summary>
    string FormattedPrice { get; }

    string? NonFormattedPrice { get; }

    /// <summary>A store may leave it at 0; then it is read from the texts.</summary>
    decimal Price { get; set; }

    string CurrencyCode { get; }
}
