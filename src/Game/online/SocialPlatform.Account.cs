/*
 * Gives the base behaviour of an account: nobody is logged in, and the operations have empty
 * bodies. A derived platform overrides what it supports.
 */
using ZELK.Server;

/// <summary>The account on a network. What only other networks do is not available yet.</summary>
public partial class SocialPlatform
{
    public sealed record SocialPlatformCredentials(string socialID, string accessToken, int expiry);

    protected string mSocialUserID = "", mSocialUserName = "", mSocialUserImage = "";

    public virtual string VYN_PROVIDER_AUTH_NAME => "None";
    public virtual bool isAuthenticating => false;

    public virtual void Login(Action<bool>? callback, bool silent) { }
    public virtual bool IsLogged() => false;
    public virtual void Logout() { }
    /// <summary>
    /// The callback is not called here, so an answer comes only from an override.
    /// </summary>
    public virtual void GetCredentials(Action<bool, SocialPlatformCredentials?> callback, bool silent) { }
    public virtual void UpdatePlayerProfile(string username, string profileImage, Action<Error?, string> callback) { }
}
