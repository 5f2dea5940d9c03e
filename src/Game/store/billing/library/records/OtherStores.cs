/*
 * Holds what is reported of Apple and Amazon products and purchases as plain fields, which the
 * overloads in ModelExtensions copy into Product and Transaction.
 */
namespace Kelvane.Vantor.MonetisationCore;

// What the plug-ins of other stores report. No back-end of this build reads them.

public struct AppleProduct
{
    public string? LocalizedDescription, LocalizedTitle, Price, PriceLocale, ProductIdentifier, SubscriptionGroupIdentifier;
    public string? SubscriptionPeriodUnit;
    public int SubscriptionPeriodNumberOfUnits;
}

public struct AppleTransaction
{
    /// <summary>
    /// The date has 32 bits here, unlike the long times of the other stores' purchases.
    /// </summary>
    public int TransactionDate, PaymentQuantity;
    public string? TransactionIdentifier, TransactionReceipt, TransactionState, PaymentProductIdentifier, AppStoreReceiptUrl, Price;
    public string? OriginalTransactionIdentifier, TransactionReceiptEncodedJson;
}

public struct AmazonProduct
{
    public string? Type, Sku, Title, Description, IconUrl, Price;
}

public struct AmazonTransaction
{
    /// <summary>
    /// PurchaseToken, not Sku, becomes the TransactionId; Sku becomes the ProductId.
    /// </summary>
    public string? Sku, PurchaseToken, ProductType, UserMarketplace, UserId, Price, Receipt;
    public long PurchaseTime, CancelTime;
    public bool IsCanceled;
}
