using ZELK.Ads.Location;
using ZELK.Ads.Providers;
using ZELK.Ads.Segmentation;

namespace ZELK.Ads;

public delegate void AdManagerEvent();
public delegate void AdManagerCallback(AdLocation? location, AdProvider? provider, AdResult result);

/// <summary>
/// Ads by the name of their placement: decides whether one may be shown now, and by whom. This edition makes none; its videos come
/// from the partner, through <see cref="VideoAdsManager"/>.
/// </summary>
public class AdManager
{
    private const string TooEarly = "No AdTier found for player. Probably too early to show Ads.";

    private readonly AdSegmentationManager m_SegmentationManager = new();
    private readonly AdLocationManager m_LocationManager = new();
    private readonly AdProviderManager m_ProviderManager;
    private bool m_sessionInProgress;
    private int m_sessionsCounter;
    private DateTime m_timeOfLastAd = Clock.UtcNow;

    public AdManager()
    {
        m_ProviderManager = new AdProviderManager(this);
        UpdateDimensions(null);
    }

    public event AdManagerEvent? OnAdWillStartShowing, OnAdWillStopShowing;

    /// <summary>Sessions begun since the last ad without a reward.</summary>
    public int SessionSinceAdPlayed => m_sessionsCounter;

    /// <summary>Without a list every provider of the document is allowed.</summary>
    public void UpdateConfiguration(string jsonData, List<string>? adsProvidersAllowed)
    {
        m_ProviderManager.UpdateConfiguration(jsonData, adsProvidersAllowed);
        m_LocationManager.UpdateConfiguration(jsonData);
        m_SegmentationManager.UpdateConfiguration(jsonData);
    }

    public void UpdateMetadata(Dictionary<object, object> metadata) => m_ProviderManager.UpdateMetaData(metadata);
    public void CancelAds() => m_ProviderManager.CancelAds();
    public AdLocation? GetAdLocationData(string location) => m_LocationManager.GetLocationForName(location);
    public void TriggerAdWillStartEvent() => OnAdWillStartShowing?.Invoke();
    public void TriggerAdWillStopEvent() => OnAdWillStopShowing?.Invoke();

    // ---- what the tiers go by

    /// <summary>The manager's own two measurements are appended to the list.</summary>
    public void UpdateDimensions(List<AdDimension>? dimensions)
    {
        dimensions ??= [];
        dimensions.Add(new AdDimension("SessionsBetweenTwoAds", m_sessionsCounter));
        dimensions.Add(new AdDimension("TimeBetweenTwoAds", (int)(Clock.UtcNow - m_timeOfLastAd).TotalSeconds));
        m_SegmentationManager.UpdateDimensions(dimensions);
    }

    public void UpdatePlatformDimensions() => UpdateDimensions(null);
    public void ResetCounters() => (m_sessionsCounter, m_timeOfLastAd) = (0, Clock.UtcNow);

    public void StartSession(bool start)
    {
        if (start && !m_sessionInProgress) ZELKLogger.LogInfo("Sessions between ads " + ++m_sessionsCounter);
        m_sessionInProgress = start;
    }

    // ---- ads

    /// <summary>Asks the providers alone, not the tiers.</summary>
    public virtual void IsAdAllowed(string location, AdManagerCallback callback)
    {
        if (Find(location, nameof(IsAdAllowed), callback) is not { } place) return;
        m_ProviderManager.IsAdAllowed(place, (provider, result) => callback(place, provider, result));
    }

    /// <summary>A rewarded video is always tried; any other ad waits for the player's tier, unless it is forced.</summary>
    public virtual void ShowAd(string location, AdManagerCallback callback, bool forceShow = false)
    {
        if (Find(location, nameof(ShowAd), callback) is not { } place) return;
        var isRewarded = place.Type == AdType.V4VC;
        if (!isRewarded && !HasTier() && !forceShow)
        {
            ZELKLogger.LogInfo(TooEarly);
            callback(place, null, new AdResult(AdResultType.Failure, TooEarly));
            return;
        }
        m_ProviderManager.ShowAd(place, (provider, result) =>
        {
            if (!isRewarded && result.Type == AdResultType.Success) ResetCounters();
            callback(place, provider, result);
        });
    }

    public virtual void CacheAds(List<string> locations)
    {
        var known = new List<AdLocation>();
        foreach (var name in locations) if (GetAdLocationData(name) is { } place) known.Add(place);
        m_ProviderManager.CacheAds(known);
    }

    public bool CanShowAdNow(string location) => GetAdLocationData(location) is { } place && m_ProviderManager.CanShowAdNow(place);

    private bool HasTier()
    {
        if (m_SegmentationManager.GetPlayerTier() is not { } tier) return false;
        ZELKLogger.LogInfo($"Found player tier {tier.Name}. Trying to show the Ad...");
        return true;
    }

    /// <summary>Begins a request. One for an unknown placement is answered here.</summary>
    private AdLocation? Find(string location, string request, AdManagerCallback callback)
    {
        UpdateDimensions(null);
        if (GetAdLocationData(location) is { } place) return place;
        var complaint = $"{request}: Invalid ad location passed {location}";
        ZELKLogger.LogWarn(complaint);
        callback(null, null, new AdResult(AdResultType.Error, complaint));
        return null;
    }
}
