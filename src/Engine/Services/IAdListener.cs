namespace SharkTide.Engine;

/// <summary>The ad library's callbacks; a listener writes those that it cares for.</summary>
public interface IAdListener
{
    /// <summary>An ad has taken the screen from the game, or given it back.</summary>
    void OnApplicationPause(bool isPaused);

    void InterstitialAdReadyEvent() { }
    void InterstitialAdLoadFailedEvent(string error) { }
    void InterstitialAdShowSucceededEvent() { }
    void InterstitialAdShowFailedEvent(string error) { }
    void InterstitialAdClickedEvent() { }
    void InterstitialAdOpenedEvent() { }
    void InterstitialAdClosedEvent() { }

    void RewardedVideoAdOpenedEvent() { }
    void RewardedVideoAdClosedEvent() { }
    void RewardedVideoAvailabilityChangedEvent(bool isAvailable) { }
    void RewardedVideoAdStartedEvent() { }
    void RewardedVideoAdEndedEvent() { }
    void RewardedVideoAdRewardedEvent(string placement) { }
    void RewardedVideoAdShowFailedEvent(string error) { }
    void RewardedVideoAdClickedEvent(string placement) { }

    void OfferwallClosedEvent() { }
    void OfferwallOpenedEvent() { }
    void OfferwallShowFailedEvent(string error) { }
    void OfferwallAdCreditedEvent(Dictionary<string, object?>? credits) { }
    void GetOfferwallCreditsFailedEvent(string error) { }
    void OfferwallAvailableEvent(bool isAvailable) { }
}
