/*
 * Gives products of different stores one shape: common fields in the class, and one nested struct
 * for each store, filled by ModelExtensions.
 */
namespace Kelvane.Vantor.MonetisationCore;

/// <summary>A product of any store; the parts of the other stores stay empty.</summary>
public sealed class Product
{
    public string? ProductId, Title, Description, Price, PriceCurrencyCode;
    /// <summary>
    /// The three parts are structs, so reading the part of another store yields nulls and zeros
    /// rather than a null reference. A part copied to a local is separate: changing it leaves the
    /// product as it was.
    /// </summary>
    public ProductGoogle Google;
    public ProductApple Apple;
    public ProductAmazon Amazon;
}

public struct ProductGoogle
{
    public string? Type, FreeTrialPeriod, IconUrl, IntroductoryPrice, IntroductoryPricePeriod, OriginalJson, OriginalPrice;
    public string? SubscriptionPeriod;
    public long IntroductoryPriceAmountMicros, OriginalPriceAmountMicros, PriceAmountMicros;
    public int IntroductoryPriceCycles;

    /// <summary>
    /// OriginalJson is left out of the text.
    /// </summary>
    public override readonly string ToString() => string.Join<object?>(',', [Type, FreeTrialPeriod, IconUrl, IntroductoryPrice,
        IntroductoryPriceAmountMicros, IntroductoryPriceCycles, IntroductoryPricePeriod, OriginalPrice, OriginalPriceAmountMicros,
        PriceAmountMicros, SubscriptionPeriod]);
}

public struct ProductApple
{
    public string? SubscriptionGroup, SubscriptionPeriod;
    public int SubscriptionPeriodNumber;
}

public struct ProductAmazon
{
    public string? Type, IconUrl;
}
