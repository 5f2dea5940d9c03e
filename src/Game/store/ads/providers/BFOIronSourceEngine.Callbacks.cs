/*
 * Passes the events of the mediation library on to the playback logic and to the offer wall. While
 * switched on, the engine is a listener of the AdMediationEvents beside it; ends and failures of
 * ads go to NotifyPlaybackResult, whose result LogicUpdate picks up, and offer wall events go
 * straight to OfferWallManager. Window changes are turned into pauses, which the time-out of a
 * playback relies on.
 */
namespace ZELK.Ads.Providers;

/// <summary>What the library tells. Readiness is asked for instead, and a video that was closed counts as watched.</summary>
public sealed partial class BFOIronSourceEngine : IAdListener
{
    private static OfferWallManager Wall => OfferWallManager.Instance;

    protected override void SwitchedOn()
    {
        ZELKLogger.LogInfo("AdProviderIronSourceCallbacks enabled");
        Get<AdMediationEvents>()?.Listeners.Add(this);
    }

    protected override void SwitchedOff()
    {
        ZELKLogger.LogInfo("AdProviderIronSourceCallbacks disable");
        Get<AdMediationEvents>()?.Listeners.Remove(this);
    }

    protected override void WindowMinimised() => OnApplicationPause(true);
    protected override void WindowRestored() => OnApplicationPause(false);

    public void OnApplicationPause(bool isPaused)
    {
        // Or-ed so that coming back does not erase the pause: StartPlayAdTimeOut clears the flag
        // and needs to know if a pause came at all since.
        mTimeout_appWasPaused |= isPaused;
        Library.OnApplicationPause(isPaused);
    }

    public void InterstitialAdShowFailedEvent(string error) => NotifyPlaybackResult(PlaybackResult.FAILED);
    public void InterstitialAdClosedEvent() => NotifyPlaybackResult(PlaybackResult.SUCCESS);
    public void RewardedVideoAdShowFailedEvent(string error) => NotifyPlaybackResult(PlaybackResult.FAILED);
    public void RewardedVideoAdClosedEvent() => NotifyPlaybackResult(PlaybackResult.SUCCESS);

    /// <summary>An interstitial pays nothing, and the library has no such callback.</summary>
    public void InterstitialAdRewardedEvent() { }

    public void OfferwallClosedEvent() => Wall.OnOfferWallClosed(true);
    public void OfferwallShowFailedEvent(string error) => Wall.OnOfferWallClosed(false);
    public void OfferwallAdCreditedEvent(ValueMap? credits) => Wall.OnRewardUser(credits);
    public void GetOfferwallCreditsFailedEvent(string error) => Wall.OnRewardUserFailed();
    public void OfferwallAvailableEvent(bool isAvailable) => Wall.OnOfferWallAvailable(isAvailable);
}
