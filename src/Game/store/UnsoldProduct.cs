namespace ZELK.IAP;

/// <summary>What reports read of a product whose selling is not available yet. It goes when the last of them is built.</summary>
public abstract class UnsoldProduct : ILocalStoreProduct
{
    public string ProductIdentifier { get; set; } = "";
    public SoundPlayer.SoundEffect SoundToPlayOnPurchase { get; set; }
    public IRemoteStoreProductInfo? RemoteProductInfo { get; set; }
    public int UsdPriceEstimation { get; set; }
    public string AnalyticsName { get; set; } = "";
    public string AnalyticsType { get; set; } = "";
    public string AnalyticsAmount { get; set; } = "";
}
