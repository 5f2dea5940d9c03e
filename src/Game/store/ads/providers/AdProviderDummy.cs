/*
 * Answers Success to every request for an ad through the shared Grant. IsAdAllowed does so before
 * it returns, as AdProviderManager needs.
 */
using ZELK.Ads.Location;

namespace ZELK.Ads.Providers;

/// <summary>Grants every request and shows nothing. No configuration can name it.</summary>
public sealed class AdProviderDummy : AdProvider
{
    private const float SecondsOfAd = 1.5f;

    public string AnalyticsName => "Dummy";

    public bool SupportsAdType(AdType type) => true;
    public bool CanShowAdNow(AdLocation location) => true;
    public void IsAdAllowed(AdLocation location, AdProviderCallback callback) => Grant(callback);
    /// <summary>
    /// The answer comes 1.5 seconds after the call, so callers must cope with a result that arrives
    /// when ShowAd has long returned.
    /// </summary>
    public void ShowAd(AdLocation location, AdProviderCallback callback) => Deza.Wait(SecondsOfAd, () => Grant(callback), true);

    public void CacheAds(List<AdLocation> locations) { }
    public void CancelAds() { }
    public void UpdateMetaData(Dictionary<object, object> metadata) { }
    public void UpdateConfiguration(string jsonData) { }

    private static void Grant(AdProviderCallback callback) => callback(new AdResult(AdResultType.Success, "Success"));
}
