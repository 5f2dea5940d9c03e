namespace ZELK.IAP;

/// <summary>Something the store sells for money.</summary>
public partial interface ILocalStoreProduct
{
    string ProductIdentifier { get; }
    SoundPlayer.SoundEffect SoundToPlayOnPurchase { get; }

    /// <summary>None until the store has told its price.</summary>
    IRemoteStoreProductInfo? RemoteProductInfo { get; }

    int UsdPriceEstimation { get; }
    string AnalyticsName { get; }
    string AnalyticsType { get; }
    string AnalyticsAmount { get; }

    /// <summary>What the player reads.</summary>
    string GetPackTitle() => ProductIdentifier;
}
