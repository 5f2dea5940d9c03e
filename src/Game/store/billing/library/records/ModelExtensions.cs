/*
 * Turns the product and purchase records of three stores into the common Product and Transaction.
 * The compiler picks the overload by the type of the source. What the stores have in common goes
 * to the top level, and the rest into the one nested struct of that store; the structs of the
 * other two keep their defaults. Nothing is checked here, and values pass unchanged but for
 * Apple's receipt, so a null id stays a null id.
 */
namespace Kelvane.Vantor.MonetisationCore;

/// <summary>From what the stores report to the library's own records.</summary>
public static class ModelExtensions
{
    /// <summary>
    /// Price is the store's text; the amounts in micros, which suit arithmetic, go to the Google
    /// part only.
    /// </summary>
    public static Product ToProduct(this GoogleProduct p) => new()
    {
        ProductId = p.Sku, Title = p.Title, Description = p.Description, Price = p.Price, PriceCurrencyCode = p.PriceCurrencyCode,
        Google = new()
        {
            SubscriptionPeriod = p.SubscriptionPeriod, Type = p.Type, FreeTrialPeriod = p.FreeTrialPeriod, IconUrl = p.IconUrl,
            IntroductoryPrice = p.IntroductoryPrice, IntroductoryPriceAmountMicros = p.IntroductoryPriceAmountMicros,
            IntroductoryPriceCycles = p.IntroductoryPriceCycles, IntroductoryPricePeriod = p.IntroductoryPricePeriod,
            OriginalJson = p.OriginalJson, OriginalPrice = p.OriginalPrice, OriginalPriceAmountMicros = p.OriginalPriceAmountMicros,
            PriceAmountMicros = p.PriceAmountMicros,
        },
    };

    /// <summary>
    /// The purchase token becomes the TransactionId, so code that matches transactions compares
    /// tokens. OrderId is kept in the Google part and identifies nothing at the top level.
    /// </summary>
    public static Transaction ToTransaction(this GoogleTransaction t) => new()
    {
        TransactionId = t.PurchaseToken, ProductId = t.Sku, PurchaseTime = t.PurchaseTime, Price = t.Price,
        Google = new()
        {
            Acknowledged = t.Acknowledged, PurchaseState = t.PurchaseState, OriginalJson = t.OriginalJson,
            DeveloperPayload = t.DeveloperPayload, PackageName = t.PackageName, OrderId = t.OrderId, Signature = t.Signature,
            AutoRenewing = t.AutoRenewing, ObfuscatedProfileId = t.ObfuscatedProfileId, ObfuscatedAccountId = t.ObfuscatedAccountId,
        },
    };

    /// <summary>
    /// PriceLocale is taken over as the currency code just as it was reported, without conversion.
    /// </summary>
    public static Product ToProduct(this AppleProduct p) => new()
    {
        ProductId = p.ProductIdentifier, Title = p.LocalizedTitle, Description = p.LocalizedDescription, Price = p.Price,
        PriceCurrencyCode = p.PriceLocale,
        Apple = new()
        {
            SubscriptionGroup = p.SubscriptionGroupIdentifier, SubscriptionPeriodNumber = p.SubscriptionPeriodNumberOfUnits,
            SubscriptionPeriod = p.SubscriptionPeriodUnit,
        },
    };

    /// <summary>
    /// The receipt is escaped for use in a URL, and a null one stays null instead of reaching
    /// Escape. The int date widens to the long PurchaseTime without loss. WasRestored is not set
    /// here and so remains false.
    /// </summary>
    public static Transaction ToTransaction(this AppleTransaction t) => new()
    {
        TransactionId = t.TransactionIdentifier, ProductId = t.PaymentProductIdentifier, PurchaseTime = t.TransactionDate, Price = t.Price,
        Apple = new()
        {
            TransactionReceipt = t.TransactionReceipt == null ? null : UrlText.Escape(t.TransactionReceipt),
            TransactionState = t.TransactionState, AppStoreReceiptUrl = t.AppStoreReceiptUrl, Quantity = t.PaymentQuantity,
            OriginalTransactionIdentifier = t.OriginalTransactionIdentifier, TransactionReceiptEncodedJson = t.TransactionReceiptEncodedJson,
        },
    };

    /// <summary>
    /// There is no currency code among the source's fields, so PriceCurrencyCode stays null.
    /// </summary>
    public static Product ToProduct(this AmazonProduct p) => new()
    {
        ProductId = p.Sku, Title = p.Title, Description = p.Description, Price = p.Price,
        Amazon = new() { Type = p.Type, IconUrl = p.IconUrl },
    };

    /// <summary>
    /// A cancelled purchase is converted like any other; whoever uses the result has to look at
    /// Amazon.IsCanceled.
    /// </summary>
    public static Transaction ToTransaction(this AmazonTransaction t) => new()
    {
        TransactionId = t.PurchaseToken, ProductId = t.Sku, PurchaseTime = t.PurchaseTime, Price = t.Price,
        Amazon = new()
        {
            IsCanceled = t.IsCanceled, CancelTime = t.CancelTime, ProductType = t.ProductType, UserMarketplace = t.UserMarketplace,
            UserId = t.UserId, Receipt = t.Receipt,
        },
    };
}
