using static System.Globalization.CultureInfo;
using static QZM.QZMPopupMessage;

namespace QZM;

/// <summary>Signs in with the partner, asks the edition's server whether the account may play, and then the partner who it is.</summary>
public sealed class SandrelLogin : AutonymInfo
{
    private const string MethodLogin = "kidsPolicyLogin", MethodGetInfo = "kidsPolicyGetIdCardInfo";

    /// <summary>The server neither lets him in nor refuses him: he stays unregistered for now.</summary>
    private const int PutOff = 0;

    /// <summary>The partner's id of the player. Never log it.</summary>
    public static string openidStr = "";

    private Plugin? m_activity;
    private string sandrelLoginInfo = "";
    private Action? callbacks;
    private Popup_Message? question;

    protected override void FirstFrame() => m_activity = Plugins.Get(Plugins.ActivityName);

    public override void login(Action? callback, bool silent)
    {
        callbacks = callback;
        callMethod(sandrelLoginInfo == "" ? MethodLogin : MethodGetInfo);
    }

    public void callMethod(string methodName) => (m_activity ??= Plugins.Get(Plugins.ActivityName)).Call(methodName);

    // ---- the partner's messages

    public void onLoginCallback(string openid)
    {
        if (string.IsNullOrEmpty(openid)) onDone();
        else onCheckRestrict(sandrelLoginInfo = openid);
    }

    /// <summary>"registered;adult;age", such as "1;0;12".</summary>
    public void onFetchInfoCallback(string text)
    {
        if (TakeInfo(text.Split(';'))) QZMTracking.Instance.playerInfo(IAPCNManager.Instance.GetChannelName(), Age);
        onDone();
    }

    public void onDone()
    {
        question.OrNone()?.Withdraw();
        (var callback, callbacks) = (callbacks, null);
        callback?.Invoke();
    }

    /// <summary>False when it says that the player is not registered.</summary>
    private bool TakeInfo(string[] fields)
    {
        int? Field(int index) => index < fields.Length && int.TryParse(fields[index], InvariantCulture, out var value) ? value : null;
        if (Field(0) is { } registered && !(IsAutonym = registered == 1)) return false;
        if (Field(1) is { } adult) IsAdult = adult == 1;
        Age = Field(2) ?? Age;
        return true;
    }

    // ---- the server's word

    public void onCheckRestrict(string openid)
    {
        if (openid != "") openidStr = openid;
        QZMConnectionManager.Instance.SendParamsHttpRequest(QZMProtocol.RESTRICTCHECK,
            [QZMConfigValues.gameName, QZMPVPManager.Instance.UserID, openid], null, null, (_, reply) => Judge(reply, openid), QZMHttpMethod.POST);
    }

    private void Judge(ValueMap? reply, string openid)
    {
        var (error, code) = (Envelope.Err(reply), Envelope.ErrCode(reply));
        if (error == null && code == Envelope.Fine)
        {
            onLoginSuccess();
            return;
        }
        BFOAPI.isSpinnerRunning = false;
        if (error == "restricted user") Block();
        else if (error != null || code != PutOff) onRequestLoginAgain(openid);
        else TakeLostOrders();
    }

    public void onLoginSuccess()
    {
        callMethod(MethodGetInfo);
        TakeLostOrders();
    }

    /// <summary>A visitor may have paid, too.</summary>
    private void TakeLostOrders()
    {
        if (!ZELKAnalytics.m_IsUserInFirstTimeFunnel || ZELKAnalytics.m_GameLoopCount != 0) IAPCNManager.Instance.SpreadsInquire();
        else StartRoutine(InquireAfterFirstRun());
    }

    /// <summary>Nothing holds a newcomer up before the sea. What he has paid for all the same comes when he is back.</summary>
    private static IEnumerator InquireAfterFirstRun()
    {
        while (ZELKAnalytics.m_GameLoopDone == 0 || Deza._FlowManager.State != FlowManager.EState.InFrontEnd) yield return null;
        IAPCNManager.Instance.SpreadsInquire();
    }

    /// <summary>The check begins when the window has gone: it can fail at once, and ask again.</summary>
    public void onRequestLoginAgain(string openid) => PopupManager.Instance.OpenUnasked(() => question = show(TextKey.accountbandtip,
        TextKey.accountbanddesc2, ContentIconType.Fault, TextKey.accountbandbtn2, TextKey.accountbandbtn1, onCloseCallback: action =>
        {
            if (action != UIPopup.ECloseAction.AcceptButton)
            {
                Deza.quitGame();
                return;
            }
            BFOAPI.isSpinnerRunning = true;
            onCheckRestrict(openid);
        }));

    private static void Block() => PopupManager.Instance.OpenUnasked(static () => show(TextKey.accountbandtip, TextKey.accountbanddesc1,
        ContentIconType.Fault, TextKey.accountbandbtn1, onCloseCallback: static _ => Deza.quitGame()));
}
