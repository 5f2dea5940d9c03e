/*
 * Builds the providers named in the configuration and sends each request to one of them. ShowAd
 * goes through IsAdAllowed to choose the provider, reports the start, and lets Show time the ad
 * and report its end before the caller hears the result. The order of Providers, taken from the
 * configuration, is the order of preference. UpdateConfiguration must run first: with an empty
 * list requests are answered with an Error and CanShowAdNow is false.
 */
using ZELK.Ads.Location;
using static ZELK.Ads.AdDocument;

namespace ZELK.Ads.Providers;

/// <summary>
/// The provider is null when none took the request; the result then says why.
/// </summary>
public delegate void AdProviderManagerCallback(AdProvider? provider, AdResult result);

/// <summary>Hands a request to the first provider that takes it, and reports every ad.</summary>
public sealed class AdProviderManager(AdManager owner)
{
    private readonly AdManager m_owner = owner;

    public List<AdProvider> Providers { get; } = [];

    /// <summary>A broken entry ends the reading; the providers before it stay.</summary>
    public void UpdateConfiguration(string jsonData, List<string>? adsProvidersAllowed)
    {
        Providers.Clear();
        try
        {
            foreach (var entry in List(jsonData, "Providers")) Add(Node(entry), adsProvidersAllowed);
            ZELKLogger.LogInfo("ADS:Engine is RUNNING...");
        }
        catch (Exception e) { ZELKLogger.LogError("ADS:Cannot update providers " + e.Message); }
    }

    private void Add(ValueMap entry, List<string>? allowed)
    {
        var name = entry["Name"] as string ?? "";
        // A null list allows every name, an empty one none.
        if (allowed != null && !allowed.Contains(name))
        {
            ZELKLogger.LogInfo($"ADS:Skipping adProvider '{name}' (It is not in the allowed list)");
            return;
        }
        var settings = Json.Write(entry["Settings"] as ValueMap);
        if (CreateProviderFromName(name, settings) is not { } provider)
        {
            ZELKLogger.LogWarn("ADS:Found unknown AdProvider " + name);
            return;
        }
        ZELKLogger.LogInfo($"ADS:USING adProvider '{name}' with configuration {settings}");
        provider.UpdateConfiguration(settings);
        Providers.Add(provider);
    }

    public AdProvider? CreateProviderFromName(string name, string providerSettings) =>
        name == AdProviderIronSource.Name ? new AdProviderIronSource(m_owner, providerSettings) : null;

    public void IsAdAllowed(AdLocation location, AdProviderManagerCallback callback)
    {
        // Find stops at the first match, so providers further down are not asked once one is
        // willing.
        var willing = Providers.Find(provider => provider.SupportsAdType(location.Type) && AllowsAtOnce(provider, location));
        callback(willing, willing != null
            ? new AdResult(AdResultType.Success, "Success")
            : new AdResult(AdResultType.Error, "No providers returned CanShowAds with success."));
    }

    private static bool AllowsAtOnce(AdProvider provider, AdLocation location)
    {
        // A provider that answers after IsAdAllowed has returned changes only this local, which
        // has been read by then, so it counts as unwilling.
        var allows = false;
        provider.IsAdAllowed(location, result => allows |= result.Type == AdResultType.Success);
        return allows;
    }

    public void ShowAd(AdLocation location, AdProviderManagerCallback callback) => IsAdAllowed(location, (provider, result) =>
    {
        // Sent for a refused request too, with false and a fixed name; such a request gets no
        // ReportAdEnd.
        ZELKAnalytics.ReportAdStart(provider != null, location.Reward!, provider?.AnalyticsName ?? "NoAdProviderAvailalbe", location.Name!);
        if (provider == null) callback(null, result);
        else Show(provider, location, callback);
    });

    private static void Show(AdProvider provider, AdLocation location, AdProviderManagerCallback callback)
    {
        // Taken before the provider is called, so the seconds include any wait for an ad to load:
        // 4 seconds of waiting and 30.7 of video are reported as 34.
        var start = Clock.UtcNow;
        provider.ShowAd(location, result =>
        {
            var seconds = (int)(Clock.UtcNow - start).TotalSeconds;
            ZELKAnalytics.ReportAdEnd(result.Type == AdResultType.Success, provider.AnalyticsName, location.Name!, seconds);
            callback(provider, result);
        });
    }

    /// <summary>The first provider of such ads decides, also when it has none.</summary>
    public bool CanShowAdNow(AdLocation location) =>
        Providers.Find(provider => provider.SupportsAdType(location.Type))?.CanShowAdNow(location) ?? false;

    public void CacheAds(List<AdLocation> locations) => Providers.ForEach(provider => provider.CacheAds(locations));
    public void CancelAds() => Providers.ForEach(static provider => provider.CancelAds());
    public void UpdateMetaData(Dictionary<object, object> metadata) => Providers.ForEach(provider => provider.UpdateMetaData(metadata));
}
