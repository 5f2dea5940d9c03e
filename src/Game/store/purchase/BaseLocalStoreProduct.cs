/*
 * Holds the catalogue values that paid products share and offers them through ILocalStoreProduct.
 * Subclasses add the grant, the title, the sound and the analytics values. The price and currency
 * the store charges are not catalogue data: they arrive through RemoteProductInfo.
 */
namespace ZELK.IAP;

/// <summary>What the catalogue says of coins, gems and offers alike.</summary>
public abstract class BaseLocalStoreProduct : ILocalStoreProduct
{
    public string m_analyticsName = "", m_productIdentifier = "";
    public int m_usdPriceEstimation;
    public bool m_isBestValue, m_isPromoPack;

    public string ProductIdentifier { get => m_productIdentifier; set => m_productIdentifier = value; }
    /// <summary>
    /// While it is null, HasLoaded is false and Describe leaves price, currency and identifier
    /// blank.
    /// </summary>
    public IRemoteStoreProductInfo? RemoteProductInfo { get; set; }
    public int UsdPriceEstimation => m_usdPriceEstimation;
    /// <summary>
    /// Virtual, so that a product can overrule the catalogue, as AdsFreeOfferLocalStoreProduct does
    /// with a constant false.
    /// </summary>
    public virtual bool IsBestValue => m_isBestValue;
    public virtual bool IsPromoPack => m_isPromoPack;
    public string AnalyticsName => m_analyticsName;
    public bool HasLoaded => RemoteProductInfo != null;

    public abstract string AnalyticsType { get; }
    public abstract string AnalyticsAmount { get; }
    public abstract Sfx SoundToPlayOnPurchase { get; }

    public abstract ReconcilableIAP Finalise(IIAPTransaction transaction);
    public abstract string GetPackTitle();

    /// <summary>Its line in the log.</summary>
    protected string Describe(string goods) => $"{m_analyticsName}: {goods} by {RemoteProductInfo?.FormattedPrice} "
        + $"[{RemoteProductInfo?.CurrencyCode}] (about ${m_usdPriceEstimation}) ProductID: {RemoteProductInfo?.ProductIdentifier}";
}
