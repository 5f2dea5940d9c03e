using ZELK;
using static QZM.QZMKidsRewardPopup;
using static UIPopup.ECloseAction;

namespace QZM;

/// <summary>The gate: it knows who the player is, and lets nobody into the sea who has neither given his name nor may visit.</summary>
public sealed class QZMKidsValidate : Component
{
    /// <summary>The partner addresses its messages to this name.</summary>
    private const string ObjectName = "KidsPolicyGameObject";

    private static QZMKidsValidate? instance;

    /// <summary>What registering pays. The second entry is the skin.</summary>
    [Stored] public IAPRechargeRewards_CN.RechargeRewardInfo[] m_antiAddictionRewardList = [];

    private readonly SandrelGuest sandrelGuest = new();
    private AutonymInfo sandrelLogin = null!;

    /// <summary>Grows when a login begins and when it ends.</summary>
    private int logins;

    /// <summary>Asked when the partner keeps silent. He may answer after all.</summary>
    private UIPopup? question;

    /// <summary>None until the edition has started.</summary>
    public static QZMKidsValidate Instance => instance.OrNone()!;

    public static bool DisableOrAutonym => Instance.isValidated;
    public static bool RewardEnable => ChannelFeatureManager.isActive(ChannelFeature.noForceAutonym);

    public bool isValidated => sandrelLogin.IsAutonym;
    public bool isRealNamed => sandrelLogin.IsAutonym;
    public bool isAdult => sandrelLogin.IsAdult;
    public int age => sandrelLogin.Age;

    public static Thing initGameObjects()
    {
        QZMKidsRecordManager.setupKeysIfKeysNotExist();
        KidsPolicyHolidayUtil.loadHolidyConfig();
        var gate = Templates.Make("prefabs/" + ObjectName)!;
        gate.Name = ObjectName;
        gate.Keep();
        instance = gate.Get<QZMKidsValidate>()!;
        instance.sandrelLogin = AutonymInfo.addTo(gate);
        return gate;
    }

    public static void QuitGame() => Deza.quitGame();

    // ---- logging in

    public void StartFlow(bool silent)
    {
        if (ZELKUtilities.InternetReachable(false) && ServerTimeManager.Instance.isReady) startLoginFlow(silent);
        else showPopupInternetNotReachable(() => StartFlow(silent));
    }

    private void startLoginFlow(bool silent)
    {
        if (!ZELKUtilities.InternetReachable(false))
        {
            showPopupInternetNotReachable(() => startLoginFlow(silent));
            return;
        }
        BFOAPI.isSpinnerRunning = true;
        var login = ++logins;
        StartRoutine(PartnerPatience.Await(() => login == logins, () =>
        {
            BFOAPI.isSpinnerRunning = false;
            question = showPopupInternetNotReachable(() => startLoginFlow(silent));
        }));
        sandrelLogin.login(() =>
        {
            logins++;
            question.OrNone()?.Withdraw();
            BFOAPI.isSpinnerRunning = false;
            if (isValidated) sandrelGuest.onAutonym();
            else if (!RewardEnable) startLoginFlow(silent);
        }, silent);
    }

    public static UIPopup showPopupInternetNotReachable(Action retry)
    {
        void Closed(UIPopup.ECloseAction action)
        {
            if (action != AcceptButton)
            {
                GiveUp();
                return;
            }
            QZMTracking.Instance.kitOfflineRetry();
            retry();
        }
        return RewardEnable
            ? BFOAPI.getUIPopup(show(TextKey.noNet, TextKey.noNetKid, TextKey.retry, TextKey.quitGameQ, null,
                TitleIconType.NetNotReachable, Closed, false, false).Thing)!
            : QZMPopupMessage.show(TextKey.noNet, TextKey.noNetKid, QZMPopupMessage.ContentIconType.Interrupt, TextKey.retry,
                TextKey.quitGameQ, QZMPopupMessage.TitleIconType.NetNotReachable, false, Closed);
    }

    private static void GiveUp()
    {
        QZMTracking.Instance.kitOfflineExit();
        QZMTracking.Instance.authFail("exit");
        Deza.quitGame();
    }

    // ---- before and after a run

    /// <summary>Goes on when the player may play.</summary>
    public static void checkAutonym(Action goContinue)
    {
        var gate = Instance;
        void Closed(UIPopup.ECloseAction action)
        {
            if (action == AcceptButton) gate.StartFlow(true);
            if (action != CancelButton) return;
            gate.sandrelGuest.onButtonClick();
            goContinue();
        }
        if (gate.isValidated) goContinue();
        else if (gate.sandrelGuest.IsTimeOver || SandrelGuest.DisableGuest) AskForName(null, TextKey.autonymTip, Closed);
        else AskForName(TextKey.guestMode, TextKey.guestTip, Closed);
    }

    /// <summary>True when a visitor has played for as long as he may; he is told.</summary>
    public static bool checkGuestTimeOver()
    {
        if (Instance.isValidated || !Instance.sandrelGuest.IsTimeOver) return false;
        AskForName(TextKey.quitGame, TextKey.autonymTip, static action =>
        {
            if (action == AcceptButton) Instance.StartFlow(true);
            if (action == CancelButton) Deza.quitGame();
        });
        return true;
    }

    /// <summary>Without a second button the window can be closed.</summary>
    private static void AskForName(string? secondButton, string messageDown, Action<UIPopup.ECloseAction> closed) =>
        show(TextKey.notAutonym, RewardEnable ? TextKey.notAutonymTip : TextKey.notAutonymTipWithoutReward, TextKey.autonymAuthentication, secondButton,
            messageDown, TitleIconType.Autonym, closed, alwaysShowCloseButton: secondButton == null, showTimeTip: false);
}
