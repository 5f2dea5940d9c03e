/*
 * Runs the edition's share of the game on one lasting component. Wake registers the instance and
 * hooks the recharge and purchase events, while init sets up the trackers and makes the
 * controllers, so the properties that give these out are null until it has run. Frame does two
 * jobs: it tells the listeners about a new screen size, and it starts a sign-in while no user ID
 * is known. The fields _hasReAuthZELKServer, failedSignIns and nextSignInAt together decide when
 * the next attempt may start.
 */
using ZELK;
using ZELK.EventSystem;

namespace QZM;

/// <summary>Starts what belongs to the edition, and keeps trying to sign in while there is no account.</summary>
public sealed partial class QZMManager : QZMMonoSingleton<QZMManager>
{
    /// <summary>Hears, with an empty text, that the screen has another size.</summary>
    public interface ResolutionChangedEvent : IEventListener<string>;

    public const string APP_STORE_ID = "shark-tide";

    private const int QuickSignIns = 3;
    private const float SecondsBetweenSignIns = 5;

    /// <summary>The partner's reply sets this preference when it has taken the first score.</summary>
    private const string ScoreSubmitted = "SubmitScore";

    /// <summary>
    /// The template must carry a DailySharkController, because init takes that component from the
    /// copy and uses it without a check.
    /// </summary>
    [Stored] public Thing dailySharkControllerPrefab = null!;

    private readonly ListEventListener<string> resolutionListeners = new();
    private int screenWidth, screenHeight, failedSignIns;
    /// <summary>
    /// True while an attempt is running and after one has succeeded; a failure clears it, which
    /// lets Frame try again.
    /// </summary>
    private bool _hasReAuthZELKServer;
    private double nextSignInAt;

    public QZMPointController pointController { get; private set; } = null!;
    public DailySharkController DailySharkController { get; private set; } = null!;

    /// <summary>The sharks' expeditions.</summary>
    public BFOMissionDiscovery missionDiscovery { get; private set; } = null!;

    public MenuManager.EMenuType menuType { get; } = MenuManager.EMenuType.Main;

    private static QZMEventManager<QZMEvents> Bus => QZMEventManager<QZMEvents>.Instance;

    public void init()
    {
        QZMTrackerUmeng.init();
        QZMTrackerVYN.init();
        QZMTrackerSandrel.init();
        pointController = new QZMPointController(-1);
        RequestRechargeConfig();
        Debug.Log("SendHttpRequest ::: " + QZMConnectionManager.Instance.getServerURL());
        DailySharkController = Templates.Make(dailySharkControllerPrefab).Get<DailySharkController>()!;
        DailySharkController.Thing.Keep();
        UIUnderShark.Instance.init(GUIRoot.Instance.Thing);
        missionDiscovery = Add<BFOMissionDiscovery>();
    }

    public void onPersistenceLoadDone() { }
    public void authWeibo() { }
    public void share(int score) => KelSHANativeRegister.share(score, null, 0);

    public void registerResolutionChanged(ResolutionChangedEvent listener) => resolutionListeners.AddListener(listener);
    public void removeResolutionChanged(ResolutionChangedEvent listener) => resolutionListeners.RemoveListener(listener);

    protected override void Wake()
    {
        // Makes this object the instance, or removes it when another one is already alive.
        base.Wake();
        (screenWidth, screenHeight) = Display.Size;
        Bus.RegisterEvent(QZMEvents.UpdateTotalRechargeCount, OnUpdateTotalRechargeCount);
        Bus.RegisterEvent(QZMEvents.PurchaseSuccessful, OnPurchase);
    }

    /// <summary>
    /// The preference stays missing until a reply has set it, so a start without a reply is
    /// followed by another try at the next start.
    /// </summary>
    protected override void FirstFrame() { if (!Preferences.Has(ScoreSubmitted)) IAPCNManager.Instance.SubmitRankScore("1", ""); }

    protected override void Removed()
    {
        // Undoes the registrations of Wake. An event added there needs its counterpart here, or
        // the bus would still hold a handler of a removed object.
        Bus.DeregisterEvent(QZMEvents.UpdateTotalRechargeCount, OnUpdateTotalRechargeCount);
        Bus.DeregisterEvent(QZMEvents.PurchaseSuccessful, OnPurchase);
    }

    /// <summary>Called by the root after its own last report, which would be lost otherwise.</summary>
    public void onApplicationQuit() => ZELKAnalyticsVYN.writeUnsentEventsToCache();

    protected override void Frame()
    {
        if (Display.Size != (screenWidth, screenHeight))
        {
            (screenWidth, screenHeight) = Display.Size;
            // The new size is stored before this call, so one change is reported once and not
            // again in the next frame.
            resolutionListeners.EventFired("");
        }
        if (_hasReAuthZELKServer || Clock.RealNow < nextSignInAt) return;
        if (!QZMPVPManager.Instance.HasUserID && ZELKUtilities.InternetReachable(false)) SignIn();
    }

    private void SignIn()
    {
        // Set before the request goes out, because Frame may run again before the answer comes and
        // would then start a second sign-in.
        _hasReAuthZELKServer = true;
        SocialFeatures.Auth_InBootTime(success =>
        {
            // The first two failures leave nextSignInAt alone, so the next frame may try again.
            // From the third on, each failure sets a wait of 5 seconds.
            _hasReAuthZELKServer = success;
            // A server that is down must not be asked in every frame.
            if (!success && ++failedSignIns >= QuickSignIns) nextSignInAt = Clock.RealNow + SecondsBetweenSignIns;
        });
        RequestRechargeConfig();
    }
}
