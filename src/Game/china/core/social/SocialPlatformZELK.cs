using ZELKUsersLib;

namespace QZM;

/// <summary>The account that the server makes for this computer at its first start.</summary>
public sealed class SocialPlatformZELK : SocailPlatformQZM
{
    private const string IdKey = "SocialID", TokenKey = "SocialToken";

    public SocialPlatformZELK()
    {
        mSocialPlatform = ESocialPlatform.ZELK;
        (mSocialUserID, socialToken) = (Stored(IdKey), Stored(TokenKey));
        // The two are written one after the other. An id whose password never reached the disk would be refused for ever.
        if (socialToken == "") mSocialUserID = "";
    }

    public override void Login(Action<bool>? callback, bool silent)
    {
        if (callback != null) pendingLoginCallbacks.Add(callback);
        doLogin("AUTOMATIC", mSocialUserID, socialToken, silent, KeepAccount, null, null, null, null);
    }

    public override void onLoginFinished(bool success)
    {
        base.onLoginFinished(success);
        SplashLoader.onLoginDone();
    }

    /// <summary>A reply that is no login, or does not repeat the account, leaves it as it is.</summary>
    public void KeepAccount(AuthResponseInternal reply)
    {
        if (reply.authState is nameof(ZELKServer.AuthState.Unknown) or nameof(ZELKServer.AuthState.Error)) return;
        if (!string.IsNullOrEmpty(reply.automaticID)) Secrets.Set(IdKey, mSocialUserID = reply.automaticID);
        if (!string.IsNullOrEmpty(reply.automaticPW)) Secrets.Set(TokenKey, socialToken = reply.automaticPW);
    }

    /// <summary>What stands in the clear among the preferences moves to the credential file.</summary>
    private static string Stored(string key)
    {
        if (!Preferences.Has(key)) return Secrets.Text(key);
        if (Preferences.Text(key) != "") Secrets.Set(key, Preferences.Text(key));
        Preferences.Remove(key);
        Preferences.Flush();
        return Secrets.Text(key);
    }
}
