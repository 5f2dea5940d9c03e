/*
 * Adapts the mediation engine to the AdProvider interface. The constructor finds or makes a
 * lasting Thing that carries the event source and the engine, and keeps both in static fields, so
 * a provider made anew for the next configuration meets the same engine. IsAdAllowed and ShowAd
 * first pass IsIronSourceEngineWorking, which itself answers Failure when there is no living
 * engine.
 */
using ZELK.Ads.Location;
using static ZELK.Ads.AdDocument;

namespace ZELK.Ads.Providers;

/// <summary>Ads from the mediation library. All instances share one engine, and a weak device gets none.</summary>
public sealed class AdProviderIronSource : AdProvider
{
    public const string Name = "IronSource";

    private const string EventsObject = "IronSourceEvents";

    private static BFOIronSourceEngine? mIronSourceEngine;
    private static AdMediationEvents? mEvents;

    public AdProviderIronSource(AdManager owner, string? settings)
    {
        if (PlatformUtils.Instance.deviceType == PlatformUtils.DeviceType.low) return;
        var appId = string.IsNullOrEmpty(settings) ? null : Node(Json.ReadObject(settings)["AppIds"])["google"] as string;
        var host = World.Find(EventsObject) ?? new Thing(EventsObject);
        host.Keep();
        mEvents = host.Get<AdMediationEvents>() ?? host.Add<AdMediationEvents>();
        mIronSourceEngine = host.Get<BFOIronSourceEngine>();
        // A living engine is kept and not initialised again, so reading the configuration twice
        // does not start the library twice.
        if (mIronSourceEngine.Alive()) return;
        mIronSourceEngine = mEvents.Add<BFOIronSourceEngine>();
        mIronSourceEngine.Init(appId);
    }

    public string AnalyticsName => Name;

    public bool SupportsAdType(AdType type) => type is AdType.Interstitial or AdType.V4VC;
    /// <summary>
    /// Null is passed because this question has no callback to tell; a missing engine just means
    /// no.
    /// </summary>
    public bool CanShowAdNow(AdLocation location) => IsIronSourceEngineWorking(null) && mIronSourceEngine.CanShowAdNow(location.Type);

    public void IsAdAllowed(AdLocation location, AdProviderCallback callback)
    {
        if (!IsIronSourceEngineWorking(callback)) return;
        // Success means only that there is a network. Whether an ad is loaded is not looked at, so
        // ShowAd may still wait and end in a time-out.
        callback(Network.Probe() != Reachability.None
            ? new AdResult(AdResultType.Success, "available") : new AdResult(AdResultType.Failure, "No internet connection!"));
    }

    public void ShowAd(AdLocation location, AdProviderCallback callback)
    {
        if (IsIronSourceEngineWorking(callback)) mIronSourceEngine.TryToPlayVideoAd(location, callback);
    }

    // ---- The engine loads ahead by itself.

    public void CacheAds(List<AdLocation> locations) { }
    public void CancelAds() { }
    public void UpdateMetaData(Dictionary<object, object> metadata) { }
    public void UpdateConfiguration(string jsonData) { }

    [MemberNotNullWhen(true, nameof(mIronSourceEngine))]
    private static bool IsIronSourceEngineWorking(AdProviderCallback? callback)
    {
        if (mIronSourceEngine.Alive()) return true;
        callback?.Invoke(new AdResult(AdResultType.Failure, "IronSource Engine Disabled! (low-end device)"));
        return false;
    }
}
