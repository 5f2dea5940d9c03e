/*
 * Runs logins to the studio's server one at a time and holds the resulting token and its expiry. A
 * derived class puts its caller's callback into pendingLoginCallbacks and calls doLogin; the reply
 * passes through OnLoggedIn, and onLoginFinished tells all who wait. Name changes take another
 * way, through the text checker first.
 */
using ZELK;
using ZELK.Server;
using ZELKUsersLib;

namespace QZM;

/// <summary>An account on the studio's own server, in the place of a social network.</summary>
public abstract class SocailPlatformQZM : SocialPlatform
{
    private const string ExpiryKey = "SocialTokenExpireTime";

    protected bool loginInProcess;
    /// <summary>
    /// A caller who comes while a login runs is answered by that login's end, as doLogin itself
    /// returns without a word.
    /// </summary>
    protected readonly List<Action<bool>> pendingLoginCallbacks = [];
    protected string socialToken = "";
    protected int socialTokenExpireTime = Preferences.Number(ExpiryKey);

    private readonly SensitiveTextChecker checker = new();

    public override string VYN_PROVIDER_AUTH_NAME => "ZELK";
    public override bool isAuthenticating => loginInProcess;

    /// <summary>
    /// Answers at once with what is held now, and asks no server; the token is empty until one was
    /// loaded or received.
    /// </summary>
    public override void GetCredentials(Action<bool, SocialPlatformCredentials?> callback, bool silent) =>
        callback(true, new SocialPlatformCredentials(mSocialUserID, socialToken, socialTokenExpireTime));

    /// <summary>A name that the partner refuses never reaches the server.</summary>
    public override void UpdatePlayerProfile(string username, string profileImage, Action<Error?, string> callback) =>
        checker.check(username, refusal =>
        {
            // The callback's text is the alias from the reply, and empty after a refusal, an error
            // or a reply without an alias.
            if (refusal != null) callback(refusal, "");
            else ZELKServer.Instance.UpdatePlayerProfile(username, profileImage,
                (error, reply) => callback(error, error == null ? Envelope.Text(reply, "alias") ?? "" : ""));
        });

    /// <summary>Does nothing while another login runs. Whoever gives a step for failures has to finish the login there.</summary>
    public void doLogin(string authMethod, string socialID, string accessToken, bool silent, Action<AuthResponseInternal>? callbackOK,
        Action<AuthError>? callbackFail, string? socialNetwork, string? upgradeToSocialID, string? upgradeToSocialPW)
    {
        if (loginInProcess) return;
        loginInProcess = true;
        if (!ZELKUtilities.InternetReachable(false))
        {
            onLoginFinished(false);
            return;
        }
        // The default failure step frees loginInProcess; a callbackFail that does not call
        // onLoginFinished would block later logins.
        ZELKServer.Instance.auth(authMethod, socialID, accessToken, socialTokenExpireTime, reply => OnLoggedIn(reply, callbackOK),
            callbackFail ?? (_ => onLoginFinished(false)), silent, socialNetwork, upgradeToSocialID, upgradeToSocialPW);
    }

    private void OnLoggedIn(AuthResponseInternal reply, Action<AuthResponseInternal>? callbackOK)
    {
        Preferences.Set(ExpiryKey, socialTokenExpireTime = reply.socialExpiry);
        (mSocialUserName, mSocialUserImage) = (reply.alias ?? "", reply.profileImage ?? "");
        // Comes before onLoginFinished, so that those who wait find the new id and token already
        // kept, as SocialPlatformZELK does in KeepAccount.
        callbackOK?.Invoke(reply);
        onLoginFinished(true);
    }

    public virtual void onLoginFinished(bool success)
    {
        // Cleared before the callbacks run, or a login started by one of them would be turned away
        // in doLogin.
        loginInProcess = false;
        // Taken off first: one of them may log in again.
        var waiting = pendingLoginCallbacks.ToArray();
        pendingLoginCallbacks.Clear();
        foreach (var callback in waiting) callback(success);
    }
}
