/*
 * Carries one product of the Google store as plain fields, which ToProduct later copies into the
 * library's Product.
 */
namespace Kelvane.Vantor.MonetisationCore;

/// <summary>A product as the plug-in's JSON has it.</summary>
public struct GoogleProduct
{
    public string? Sku, Title, Description, Price, PriceCurrencyCode, SubscriptionPeriod, Type, FreeTrialPeriod, IconUrl;
    public string? IntroductoryPrice, IntroductoryPricePeriod, OriginalJson, OriginalPrice;

    /// <summary>Millionths of the currency's unit.</summary>
    public long IntroductoryPriceAmountMicros, OriginalPriceAmountMicros, PriceAmountMicros;

    public int IntroductoryPriceCycles;

    /// <summary>
    /// OriginalJson is left out. A null text leaves nothing between its commas, and commas inside a
    /// title are not escaped, so the line is for reading, not for parsing.
    /// </summary>
    public override readonly string ToString() => string.Join<object?>(',', [Type, Sku, Title, Description, FreeTrialPeriod, IconUrl,
        IntroductoryPrice, IntroductoryPriceAmountMicros, IntroductoryPriceCycles, IntroductoryPricePeriod, OriginalPrice,
        OriginalPriceAmountMicros, Price, PriceAmountMicros, PriceCurrencyCode, SubscriptionPeriod]);
}
