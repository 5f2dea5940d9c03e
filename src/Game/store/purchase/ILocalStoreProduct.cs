namespace ZELK.IAP;

/// <summary>Something the store sells for money.</summary>
public interface ILocalStoreProduct
{
    string ProductIdentifier { get; set; }

    /// <summary>None until the store has told its price.</summary>
    IRemoteStoreProductInfo? RemoteProductInfo { get; set; }

    /// <summary>In this edition: the price in whole yuan.</summary>
    int UsdPriceEstimation { get; }

    bool IsBestValue { get; }
    bool IsPromoPack { get; }
    string AnalyticsName { get; }
    string AnalyticsType { get; }
    string AnalyticsAmount { get; }

    /// <summary>Grants it, and tells what was granted.</summary>
    ReconcilableIAP? Finalise(IIAPTransaction transaction);

    /// <summary>What the player reads.</summary>
    string GetPackTitle();

    Sfx SoundToPlayOnPurchase { get; }
}
