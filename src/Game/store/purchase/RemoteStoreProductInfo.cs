/*
 * Holds what the store reports of one product; Price can be set later because a price of 0 is
 * replaced by one parsed from the texts or by an estimate.
 */
namespace ZELK.IAP;

public sealed class RemoteStoreProductInfo(string productIdentifier, string formattedPrice, string? nonFormattedPrice, decimal price,
    string currencyCode) : IRemoteStoreProductInfo
{
    public string ProductIdentifier => productIdentifier;
    public string FormattedPrice => formattedPrice;
    public string? NonFormattedPrice => nonFormattedPrice;
    public decimal Price { get; set; } = price;
    public string CurrencyCode => currencyCode;
    public bool IsBestValue { get; set; }

    public override string ToString() => $"{GetType().Name}: {ProductIdentifier}, {FormattedPrice}, {Price}, {CurrencyCode}";
}
