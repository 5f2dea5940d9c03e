/*
 * Simulates rewarded videos, interstitials and an offer wall by sending the game the callbacks
 * that real ads would cause, after delays counted in frames. Each show method hands its callbacks
 * to Play, which schedules either the failure or an opening and a later closing; Later and After
 * do the waiting, and Raise delivers. Videos start loading at Init and again after each show,
 * whereas an interstitial has to be requested each time. The two readiness flags are set when a
 * load ends and cleared by a show.
 */
namespace SharkTide.Outside.mediation;

/// <summary>
/// Plays the ad library, without pictures: an ad is some seconds in which the ad engine alone is told that the game is away.
/// Faults at "ads/load": "never"; at "ads/show": "fail", "silence"; at "ads/wall": "unavailable", "fail"; at "ads/credits": "fail".
/// </summary>
[Plugin(nameof(IAdMediation))]
public sealed class AdLibrary : IAdMediation
{
    private const string Failure = "scripted failure", Placement = "default";

    private bool isStarted, hasVideo, hasInterstitial;
    /// <summary>
    /// Credit raises both numbers, but a report clears only the first. Credits of 30 and 20 are
    /// reported as "50" of "50"; 10 more then give "10" of "60".
    /// </summary>
    private int unreported, total;

    /// <summary>What the game has said about itself and its player.</summary>
    public Dictionary<string, string> Told { get; } = [];

    public bool IsPaused { get; private set; }

    /// <summary>The player has completed an offer; the game hears of it when it next asks.</summary>
    public void Credit(int gems) => (unreported, total) = (unreported + gems, total + gems);

    public void SetClientSideCallbacks(bool isOn) => Told["clientSideCallbacks"] = isOn.ToString();
    public void SetConsent(bool isGiven) => Told["consent"] = isGiven.ToString();
    public void SetSegment(int age) => Told["age"] = age.ToString();
    public void SetMetaData(string key, string value) => Told[key] = value;
    public void OnApplicationPause(bool isPaused) => IsPaused = isPaused;

    public void Init(string applicationKey, params AdUnit[] units)
    {
        (isStarted, Told["key"], Told["units"]) = (true, applicationKey, string.Join(' ', units));
        LoadVideo();
        Later(static game => game.OfferwallAvailableEvent(true));
    }

    // ---- videos, which load by themselves

    public bool IsRewardedVideoAvailable() => hasVideo;

    /// <summary>
    /// The fault is looked up when the delay is over, not when the load starts. The game is told in
    /// both cases, with false when there is no video.
    /// </summary>
    private void LoadVideo() => After("ads.loadSeconds", () =>
    {
        hasVideo = !Faults.Strikes("ads/load", "never");
        Raise(game => game.RewardedVideoAvailabilityChangedEvent(hasVideo));
    });

    public void ShowRewardedVideo()
    {
        // Play receives the flag's value here, so clearing the flag below does not turn this show
        // into a failure. The clearing and the new load follow even when the show fails or stays
        // silent.
        Play(hasVideo, static game => game.RewardedVideoAdShowFailedEvent(Failure), static game =>
        {
            game.RewardedVideoAdOpenedEvent();
            game.RewardedVideoAdStartedEvent();
        }, static game =>
        {
            game.RewardedVideoAdEndedEvent();
            game.RewardedVideoAdRewardedEvent(Placement);
            game.RewardedVideoAdClickedEvent(Placement);
            game.RewardedVideoAdClosedEvent();
        });
        hasVideo = false;
        LoadVideo();
    }

    // ---- interstitials

    public bool IsInterstitialReady() => hasInterstitial;

    public void LoadInterstitial() => After("ads.loadSeconds", () =>
    {
        hasInterstitial = !Faults.Strikes("ads/load", "never");
        if (hasInterstitial) Raise(static game => game.InterstitialAdReadyEvent());
        else Raise(static game => game.InterstitialAdLoadFailedEvent(Failure));
    });

    public void ShowInterstitial()
    {
        Play(hasInterstitial, static game => game.InterstitialAdShowFailedEvent(Failure), static game =>
        {
            game.InterstitialAdOpenedEvent();
            game.InterstitialAdShowSucceededEvent();
        }, static game =>
        {
            game.InterstitialAdClickedEvent();
            game.InterstitialAdClosedEvent();
        });
        // Nothing loads by itself here: until the game calls LoadInterstitial again, another show
        // ends in the failure callback.
        hasInterstitial = false;
    }

    // ---- the offer wall

    public bool IsOfferWallAvailable() => isStarted && !Faults.Strikes("ads/wall", "unavailable");

    /// <summary>
    /// The wall needs only Init, not a load. Closing it brings no gems; those come through Credit
    /// alone.
    /// </summary>
    public void ShowOfferWall() => Play(isStarted && !Faults.Strikes("ads/wall", "fail"),
        static game => game.OfferwallShowFailedEvent(Failure), static game => game.OfferwallOpenedEvent(), static game => game.OfferwallClosedEvent());

    /// <summary>Without new credits there is no answer.</summary>
    public void GetOfferWallCredits()
    {
        // A failure leaves the unreported credits as they are, so the next request can still
        // deliver them.
        if (Faults.Strikes("ads/credits", "fail")) Later(static game => game.GetOfferwallCreditsFailedEvent(Failure));
        else if (unreported > 0)
        {
            (var report, unreported) = (new ValueMap { ["credits"] = unreported.ToString(), ["totalCredits"] = total.ToString() }, 0);
            // The report was filled before the wait, so gems credited in the meantime are left for
            // the next one.
            Later(game => game.OfferwallAdCreditedEvent(report));
        }
    }

    private static void Play(bool isReady, Action<IAdListener> failed, Action<IAdListener> opened, Action<IAdListener> closed)
    {
        // Silence is checked first, so it suppresses the failure callback as well as the ad.
        if (Faults.Strikes("ads/show", "silence")) return;
        if (!isReady || Faults.Strikes("ads/show", "fail")) { Later(failed); return; }
        // Joined delegates run from left to right: the game hears of the opening and then of the
        // pause, and at the end it is resumed before it hears of the closing and any reward.
        Later(opened + (static game => game.OnApplicationPause(true)));
        After("ads.playSeconds", () => Raise((static game => game.OnApplicationPause(false)) + closed));
    }

    /// <summary>
    /// Turns a setting in seconds into frames: with frames of 0.02 seconds, 2 seconds become 100
    /// frames on top of the usual StandInFrames.
    /// </summary>
    private static void After(string setting, Action act) =>
        Answers.Later(act, Answers.StandInFrames + (int)MathF.Round(OutsideSettings.Number(setting) / Clock.FrameSeconds));

    private static void Later(Action<IAdListener> callback) => Answers.Later(() => Raise(callback));
    /// <summary>
    /// The receiver is looked up at delivery, not when the callback was scheduled; if there is none
    /// by then, the callback is dropped.
    /// </summary>
    private static void Raise(Action<IAdListener> callback) => World.Find<AdMediationEvents>()?.Raise(callback);
}
