namespace SharkTide.Engine;

public enum AdUnit { RewardedVideo, Interstitial, OfferWall }

/// <summary>A library that gathers ads from several networks. It answers through the scene's <see cref="AdMediationEvents"/>.</summary>
public interface IAdMediation
{
    void SetClientSideCallbacks(bool isOn);
    void SetConsent(bool isGiven);
    void SetSegment(int age);
    void SetMetaData(string key, string value);
    void Init(string applicationKey, params AdUnit[] units);
    void OnApplicationPause(bool isPaused);

    bool IsRewardedVideoAvailable();
    void ShowRewardedVideo();

    void LoadInterstitial();
    bool IsInterstitialReady();
    void ShowInterstitial();

    bool IsOfferWallAvailable();
    void ShowOfferWall();
    void GetOfferWallCredits();
}
