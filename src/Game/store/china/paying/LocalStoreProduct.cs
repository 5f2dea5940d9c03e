using ZELK.IAP;
using Source = ZELKAnalytics.CURRENCY_SOURCES;

namespace QZM;

/// <summary>A product of this edition's store.</summary>
public abstract class LocalStoreProduct : ILocalStoreProduct, IIAPSandrel
{
    public string analyticsName = "", productIdentifier = "";

    /// <summary>Whole yuan.</summary>
    public int usdPriceEstimation;

    /// <summary>The price before the discount as it is shown, and the discount's figure; both empty without one.</summary>
    public string originalPrice = "", discount = "";

    /// <summary>Keys of its texts.</summary>
    public string packName = "", description = "";

    public Sandrel sandrel = new();
    public bool needCountTowardsRecharge = true;

    public string ProductIdentifier { get => productIdentifier; set => productIdentifier = value; }
    public IRemoteStoreProductInfo? RemoteProductInfo { get; set; }
    public int UsdPriceEstimation => usdPriceEstimation;
    public bool IsBestValue => false;
    public bool IsPromoPack => false;
    public string AnalyticsName => analyticsName;
    public string AnalyticsType => "Pack";
    public string AnalyticsAmount => "1";
    public string OriginalPrice => originalPrice;
    public bool NeedCountTowardsRecharge => needCountTowardsRecharge;
    public Sandrel SandrelSettings => sandrel;
    public string PackName => Localization.Get(packName);
    public string Description => Localization.Get(description);
    public string Discount => discount == "" ? "" : StoreWords.Format("X_DISCOUNT", discount);

    /// <summary>The player has what it is bought for, and must not pay for it again.</summary>
    public abstract bool IsSoldOut { get; }

    public abstract Sfx SoundToPlayOnPurchase { get; }

    public abstract string GetPackTitle();
    protected abstract void addToInventory(Source source);
    protected abstract ReconcilableIAP doFinalise(IIAPTransaction transaction);

    public ReconcilableIAP Finalise(IIAPTransaction transaction)
    {
        addToInventory(Source.IAP);
        return doFinalise(transaction);
    }

    public PurchaseData generatePurchaseData() => sandrel.Describe(productIdentifier, usdPriceEstimation);
    public bool canReissue(string? propID) => sandrel.IsProp(propID);

    public bool redeem(string? redeemCode)
    {
        if (!sandrel.IsPackage(redeemCode)) return false;
        addToInventory(Source.Redeem);
        return true;
    }
}
