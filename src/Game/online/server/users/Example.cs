/*
 * Drives the users library by hand and prints what comes back. The login buttons build an
 * AuthRequest, Send turns on the spinner, notes the time and passes the request to
 * AuthManagerNorv, and the reply ends in OnAuth. A successful login leaves its ID and session
 * token in two fields, which UpdatePlayerProfile needs. The upgrades take two logins in a row: the
 * second signs in with the automatic ID and password that the first one returned.
 */
using ZELKUsersLib;

/// <summary>The users library's sample screen: every kind of login by a button, with its answer in print. The game never opens it.</summary>
public sealed class Example : Component
{
    private const string Automatic = "Automatic", Social = "Weibo", KnownSocialId = "test", KnownUser = "sample-player";

    private Label m_messageView = null!, m_zelkIDView = null!;
    private Thing m_upgradeToSocialPopup = null!, m_loadingIndicator = null!;
    private Button m_selectAutoButton = null!, m_selectSocialButton = null!;
    private string? m_zelkID, m_sessionToken;
    private DateTime m_requestStartTime;

    private static string TestToken => OutsideSettings.Text("online.sampleToken");

    protected override void Wake()
    {
        (m_messageView, m_zelkIDView) = (Thing.FindBelow("TextMessage")!.Get<Label>()!, Thing.FindBelow("TextZELKID")!.Get<Label>()!);
        (m_loadingIndicator, m_upgradeToSocialPopup) = (Thing.FindBelow("LoadingIndicator")!, Thing.FindBelow("PickAccountPopup")!);
        m_selectAutoButton = Thing.FindBelow("ButtonPickAuto")!.Get<Button>()!;
        m_selectSocialButton = Thing.FindBelow("ButtonPickSocial")!.Get<Button>()!;
        m_upgradeToSocialPopup.On = m_loadingIndicator.On = false;
        (m_messageView.Text, m_zelkIDView.Text) = ("", "ZELKID = ");
    }

    // ---- the buttons

    public void Init() => AuthManagerNorv.Instance().Initialize(ZELKServer.AUTHENTICATOR_URL, "CHINA_BFO", AuthManagerNorv.DefaultMaxConnections);

    public void AutoAuthNew()
    {
        var request = Request(Automatic, "", "");
        request.metaData = new GenericGamePlayerMetaData("profileImage", "alias");
        Send(request, OnAuth);
    }

    public void AutoAuthExisting() => Send(Request(Automatic, KnownUser, KnownUser, apiVersion: KnownUser), OnAuth);
    public void SocialAuth() => Send(Request(Social, KnownSocialId, TestToken), OnAuth);
    public void SocialAuthNew() => Send(Request(Social, Dice.NewId().ToString(), TestToken), OnAuth);

    public void UpgradeAutoToNewSocialAccount() => Send(Request(Automatic, "", ""), first =>
    {
        // If the first login failed there is nothing to upgrade, and its reply is shown. Otherwise
        // it is not printed, and the duration shown covers the second login alone, because Send
        // restarts the clock.
        if (UpgradeOf(first, Dice.NewId().ToString()) is not { } upgrade) OnAuth(first);
        else Send(upgrade, reply =>
        {
            Log.Info("Upgraded to new social user has error = " + reply.HasError());
            OnAuth(reply);
        });
    });

    public void UpgradeAutoToExistingSocialAccount() => Send(Request(Automatic, "", ""), first =>
    {
        // Shown before the upgrade is tried, so the automatic account's ID and token are already
        // kept if the upgrade is refused. A failed first login is thereby reported too, and needs
        // no branch of its own below.
        OnAuth(first);
        if (UpgradeOf(first, KnownSocialId) is { } upgrade) Send(upgrade, reply =>
        {
            m_loadingIndicator.On = false;
            // HasError looks at the error of the base class, while Reason comes from the field of
            // the same name in AuthResponse. The constructor that takes an AuthError sets both.
            Log.Info("Upgraded to new social user error = " + (reply.HasError() ? reply.error!.Reason : "none"));
            // This one refusal is left to the player, and OnAuth sees only the reply to the
            // request sent after the choice.
            if (reply.error?.Reason == AuthErrorCodes.SocialUserAlreadyExists) OfferBothAccounts(upgrade);
            else OnAuth(reply);
        });
    });

    public void UpdatePlayerProfile()
    {
        // Both values come from an earlier successful login; before one, or after a logout without
        // error, the request is not begun and the spinner stays as it was.
        if (string.IsNullOrEmpty(m_zelkID) || string.IsNullOrEmpty(m_sessionToken))
        {
            Print("Cannot send update alias request as user is not authenticated");
            return;
        }
        BeginRequest();
        AuthManagerNorv.Instance().UptadePlayerInGameProfile(m_zelkID, m_sessionToken, OnUpdateAlias, $"nickname_{Dice.Int(1, 9999)}", "");
    }

    // ---- requests

    private static AuthRequest Request(string method, string? socialID, string? accessToken, string? apiVersion = null) =>
        new(ZELKServer.PLATFORM, "2.0.0", method, socialID, accessToken, int.MaxValue, apiVersion);

    /// <summary>Null when the automatic login has failed.</summary>
    private static AuthRequest? UpgradeOf(AuthResponse automatic, string socialID)
    {
        if (automatic.response is not { } account) return null;
        // The ID and password handed out by the first login are the credentials of the second, so
        // that it concerns the same account.
        var request = Request(Automatic, account.automaticID, account.automaticPW);
        request.SetUpgradeToSocial(Social, socialID, TestToken, discardAutomaticUser: false);
        return request;
    }

    /// <summary>
    /// Both buttons reuse the refused request. The automatic choice takes the network name out of
    /// it, and the social choice sets the upgrade again with discardAutomaticUser true.
    /// </summary>
    private void OfferBothAccounts(AuthRequest request)
    {
        // Remembered before the popup takes the selection, and given back after either choice.
        var selected = Interface.Selected;
        void Offer(Button button, Action change)
        {
            // The buttons outlive one offer. Without this, handlers of an earlier offer would fire
            // as well and send their old request again.
            button.ClearHandlers();
            button.Clicked += () =>
            {
                // The change must come before Send below, because the request goes out as it then
                // stands.
                change();
                m_upgradeToSocialPopup.On = false;
                Interface.Selected = selected.OrNone();
                Send(request, OnAuth);
            };
        }
        m_upgradeToSocialPopup.On = true;
        if (UIJoystickLayer.PlaysWithButtons) Interface.Selected = m_selectAutoButton.Thing;
        Offer(m_selectAutoButton, request.ClearUpgradeToSocial);
        Offer(m_selectSocialButton, () => request.SetUpgradeToSocial(Social, KnownSocialId, TestToken, discardAutomaticUser: true));
    }

    /// <summary>
    /// There is one start time for all requests. If a second begins before the first is answered,
    /// both durations count from the later start.
    /// </summary>
    private void BeginRequest() => (m_loadingIndicator.On, m_requestStartTime) = (true, Clock.UtcNow);

    private void Send(AuthRequest request, Action<AuthResponse> answered)
    {
        BeginRequest();
        AuthManagerNorv.Instance().Authenticate(request, answered);
    }

    // ---- answers

    public void OnAuth(AuthResponse response)
    {
        var duration = (Clock.UtcNow - m_requestStartTime).TotalMilliseconds;
        // RecordJson writes null as an empty text, so the half of the reply that is absent appears
        // as a blank.
        Print($"Ping response :: Error = {RecordJson.Write(response.error)} :: Response = {RecordJson.Write(response.response)} :: duration = {duration}");
        m_loadingIndicator.On = false;
        // After a failure the ID and token of an earlier login stay in place.
        if (response.HasError() || response.response is not { } account) return;
        (m_zelkID, m_sessionToken) = (account.zelkID, account.sessionToken);
        m_zelkIDView.Text = $"UserType = {account.authType} ZELKID = {account.zelkID}";
    }

    public void OnLogout(ZELKResponse response)
    {
        Print("Logout response :: Error = " + RecordJson.Write(response.error));
        m_loadingIndicator.On = false;
        // The session is forgotten only when the logout succeeded; otherwise the profile can still
        // be updated with it.
        if (!response.HasError()) (m_zelkID, m_sessionToken, m_zelkIDView.Text) = (null, null, "ZELKID = ");
    }

    public void OnUpdateAlias(UpdateInGameProfileResponse response)
    {
        // The inner response is made together with its owner, so it is there even when the reply
        // is an error; the alias in it may be null.
        Print($"Update alias response :: Error = {(response.HasError() ? RecordJson.Write(response.error) : "none")} :: Nickname = {response.response.alias}");
        m_loadingIndicator.On = false;
    }

    /// <summary>
    /// The assignment yields the masked text, so label and log get the same words. The mask matters
    /// because the messages contain whole replies, session token and automatic password included.
    /// </summary>
    public void Print(string message) => Log.Info(m_messageView.Text = Redaction.Mask(message));
}
