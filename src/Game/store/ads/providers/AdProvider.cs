using ZELK.Ads.Location;

namespace ZELK.Ads.Providers;

public delegate void AdProviderCallback(AdResult result);

/// <summary>One source of ads.</summary>
public interface AdProvider
{
    bool SupportsAdType(AdType type);

    /// <summary>Only an answer that comes before the call returns is heard.</summary>
    void IsAdAllowed(AdLocation location, AdProviderCallback callback);

    void CacheAds(List<AdLocation> locations);
    bool CanShowAdNow(AdLocation location);
    void ShowAd(AdLocation location, AdProviderCallback callback);
    void CancelAds();
    void UpdateMetaData(Dictionary<object, object> metadata);
    string AnalyticsName { get; }

    /// <summary>Its own settings of the ad configuration.</summary>
    void UpdateConfiguration(string jsonData);
}
