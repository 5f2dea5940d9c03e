/*
 * Runs as a state machine, moved once per frame by LogicUpdate. Init hands the player's consent
 * and age to the library and waits for a network; the Running step then keeps a rewarded video and
 * an interstitial loading, and switches to PlayingVideo when the ad that TryToPlayVideoAd asked
 * for is loaded. Library events or the time-out routine set the playback result, EndPlayback
 * returns to Running, and Answer tells the caller. The open request lives in mTryingToPlayAd,
 * which is null when there is none.
 */
using ZELK.Ads.Location;

namespace ZELK.Ads.Providers;

/// <summary>Drives the mediation library: keeps one ad of each kind loading, and serves one request at a time, exactly once.</summary>
public sealed partial class BFOIronSourceEngine : Component
{
    /// <summary>
    /// The engine goes from NotStarted to WaittingInternet to Running, then back and forth between
    /// Running and PlayingVideo. A lost network does not bring WaittingInternet back; it only holds
    /// up loading.
    /// </summary>
    public enum EStep { NotStarted, WaittingInternet, Running, PlayingVideo }
    public enum EState { Waitting, Caching, Loaded, Playing }
    public enum PlaybackResult { NONE, SUCCESS, FAILED }

    private const float SecondsToTakeScreen = 5, SecondsBeforeLoading = 3, LeastSecondsOfRequest = 1;
    private const float SecondsBetweenRewardedChecks = 3, SecondsBetweenInterstitialChecks = 5, MostSecondsOfLoad = 60;

    private static readonly string[] childMarks = ["is_child_directed", "AdColony_COPPA", "AdMob_TFCD", "AdMob_TFUA"];

    private EStep mStep;
    private EState mStateRewarded, mStateInterstitial;
    private DateTime mStepStartedAt = Now, mlastRewardedReadyCheckAt = Now, mlastInterstitialReadyCheckAt = Now;
    private DateTime mlastInterstitialCachingCheckAt = Now, mTryingToPlayAdStartedAt = Now;
    private AdLocation? mTryingToPlayAd;
    private AdProviderCallback? mTryingToPlayAdCallback;
    private bool mTryingToPlayAdIsPlaying, mTimeout_appWasPaused;
    private PlaybackResult mPlaybackResult;
    private int mPlayVideoAdCount;

    private static IAdMediation Library => SharkTide.Engine.Plugins.Library<IAdMediation>();
    private static DateTime Now => Clock.UtcNow;
    private static bool IsOnline => MyUtils.internetReachability != Reachability.None;

    /// <summary>The edition has a key of its own.</summary>
    public void Init(string? appId) => InitZELK(OutsideSettings.Text("ads.applicationKey"));

    public void InitZELK(string appId)
    {
        var gate = AgeGateManager.Instance;
        // Consent, age and the child marks are set before Init so that the library has them when
        // it starts.
        Library.SetClientSideCallbacks(true);
        Library.SetConsent(gate.IsAdultWithMarketingAllowed());
        Library.SetSegment(gate.GetAge());
        if (gate.IsUserAChild()) foreach (var mark in childMarks) Library.SetMetaData(mark, "true");
        Library.Init(appId, AdUnit.RewardedVideo, AdUnit.Interstitial, AdUnit.OfferWall);
        SetStep(EStep.WaittingInternet);
    }

    public bool CanShowAdNow(AdType adType) =>
        adType == AdType.Interstitial ? mStateInterstitial == EState.Loaded : adType == AdType.V4VC && mStateRewarded == EState.Loaded;

    public void TryToPlayVideoAd(AdLocation adLocation, AdProviderCallback callback)
    {
        if (mTryingToPlayAd != null)
        {
            callback(new AdResult(AdResultType.Error, "(IS) 'TryToPlayVideoAd' task is already in process, skipping this new one petition"));
            return;
        }
        (mTryingToPlayAd, mTryingToPlayAdCallback) = (adLocation, callback);
        (mTryingToPlayAdIsPlaying, mTryingToPlayAdStartedAt) = (false, Now);
    }

    /// <summary>The first result of a playback counts.</summary>
    public void NotifyPlaybackResult(PlaybackResult playbackResult)
    {
        if (mPlaybackResult == PlaybackResult.NONE && mStep == EStep.PlayingVideo) mPlaybackResult = playbackResult;
    }

    protected override void Frame() => LogicUpdate();

    private void LogicUpdate()
    {
        switch (mStep)
        {
            case EStep.PlayingVideo when mPlaybackResult != PlaybackResult.NONE:
                EndPlayback();
                return;
            // Looked at before GiveUpWaiting, so an ad that is ready in the very frame the time
            // runs out is still played.
            case EStep.Running when mTryingToPlayAd != null && CanShowAdNow(mTryingToPlayAd.Type):
                mTryingToPlayAdIsPlaying = true;
                SetStep(EStep.PlayingVideo);
                return;
            // SetStep restarts this clock, so loading also rests for 3 seconds after each
            // playback.
            case EStep.Running when HasPassed(SecondsBeforeLoading, mStepStartedAt) && IsOnline:
                CheckLoads();
                BeginLoad();
                break;
            case EStep.WaittingInternet when IsOnline:
                SetStep(EStep.Running);
                break;
        }
        // Reached in the other steps too, so a request made while offline also times out and gets
        // its answer.
        GiveUpWaiting();
    }

    private void SetStep(EStep newStep)
    {
        (mStep, mStepStartedAt) = (newStep, Now);
        if (newStep != EStep.PlayingVideo) return;
        // The step and the empty result must be in place before the Show call below, or a failure
        // reported from inside that call would be lost.
        mPlaybackResult = PlaybackResult.NONE;
        StartRoutine(StartPlayAdTimeOut());
        SetStateOfRequest(EState.Playing);
        if (mTryingToPlayAd?.Type == AdType.V4VC) Library.ShowRewardedVideo();
        else Library.ShowInterstitial();
    }

    private static bool HasPassed(float seconds, DateTime since) => (Now - since).TotalSeconds >= seconds;

    // ---- a request

    /// <summary>An ad that takes the screen sends the game to the background; one that does not has failed.</summary>
    private IEnumerator StartPlayAdTimeOut()
    {
        // Remembers which playback this routine watches. If playback 4 fails after 1 second and
        // playback 5 starts 2 seconds later, the routine of 4 wakes while 5 is running, sees 4
        // against 5 and leaves it alone.
        var playback = mPlayVideoAdCount;
        mTimeout_appWasPaused = false;
        yield return Wait.RealSeconds(SecondsToTakeScreen);
        if (!mTimeout_appWasPaused && playback == mPlayVideoAdCount) NotifyPlaybackResult(PlaybackResult.FAILED);
    }

    private void EndPlayback()
    {
        mPlayVideoAdCount++;
        // The order matters: the state is set while the request still tells its kind, and the
        // engine is back in Running before Answer calls out. SetStep leaves mPlaybackResult alone
        // here, since only PlayingVideo clears it.
        SetStateOfRequest(EState.Waitting);
        SetStep(EStep.Running);
        if (mPlaybackResult == PlaybackResult.SUCCESS) Answer(AdResultType.Success, "Playback was success");
        else Answer(AdResultType.Error, "(IS) Playback attent failed with TimeOut");
    }

    private void GiveUpWaiting()
    {
        if (mTryingToPlayAd == null || mTryingToPlayAdIsPlaying) return;
        // Counted from the request, not from the start of a load: a Timeout of 0 waits 1 second,
        // one of 10 waits 10.
        if (!HasPassed(MathF.Max(LeastSecondsOfRequest, mTryingToPlayAd.Timeout), mTryingToPlayAdStartedAt)) return;
        Answer(AdResultType.Error, "(IS) Load TimeOut... No videoAd available");
    }

    private void SetStateOfRequest(EState state)
    {
        if (mTryingToPlayAd?.Type == AdType.V4VC) mStateRewarded = state;
        else mStateInterstitial = state;
    }

    /// <summary>The request is gone before its caller hears, so that he can make the next.</summary>
    private void Answer(AdResultType type, string message)
    {
        (var callback, mTryingToPlayAdCallback, mTryingToPlayAd) = (mTryingToPlayAdCallback, null, null);
        callback?.Invoke(new AdResult(type, message));
    }

    // ---- loading ahead

    private void CheckLoads()
    {
        // At most one of the two kinds is asked about per frame; a rewarded check resets its own
        // clock, so the interstitial gets its turn in a later frame.
        if (mStateRewarded == EState.Caching && HasPassed(SecondsBetweenRewardedChecks, mlastRewardedReadyCheckAt))
        {
            mlastRewardedReadyCheckAt = Now;
            if (Library.IsRewardedVideoAvailable()) mStateRewarded = EState.Loaded;
        }
        else if (mStateInterstitial == EState.Caching && HasPassed(SecondsBetweenInterstitialChecks, mlastInterstitialReadyCheckAt))
        {
            CheckInterstitial();
        }
    }

    private void CheckInterstitial()
    {
        // After 60 seconds the load is given up and the state goes back to Waitting, from which
        // BeginLoad asks for a new one. Until then the library is asked about every 5 seconds.
        if (HasPassed(MostSecondsOfLoad, mlastInterstitialCachingCheckAt))
        {
            mStateInterstitial = EState.Waitting;
            return;
        }
        mlastInterstitialReadyCheckAt = Now;
        if (Library.IsInterstitialReady()) mStateInterstitial = EState.Loaded;
    }

    private void BeginLoad()
    {
        // The library loads rewarded videos unasked.
        if (mStateRewarded == EState.Waitting) (mStateRewarded, mlastRewardedReadyCheckAt) = (EState.Caching, Now);
        else if (mStateInterstitial == EState.Waitting)
        {
            mStateInterstitial = EState.Caching;
            mlastInterstitialReadyCheckAt = Now;
            mlastInterstitialCachingCheckAt = Now;
            Library.LoadInterstitial();
        }
    }
}
