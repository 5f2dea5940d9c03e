/// <summary>A social network: it signs the player in and knows his name, no more. This edition never makes one.</summary>
public sealed class SocialPlatform_Facebook : SocialPlatform
{
    private const int TOKEN_EXPIRATION = 900;

    /// <summary>
    /// Spares the request for the name at later logins. Logout clears it, or the next account would
    /// get the name of the last one.
    /// </summary>
    private string? mUserNameCached;

    public SocialPlatform_Facebook() => mSocialPlatform = ESocialPlatform.Facebook;

    private static ISocialNetwork Network => Plugins.Library<ISocialNetwork>();

    public override string VYN_PROVIDER_AUTH_NAME => "Facebook";

    /// <summary>
    /// The order matters: the network is asked about the login only once it is initialised.
    /// </summary>
    public override bool IsLogged() => Network.IsInitialized && Network.IsLoggedIn;

    public void Init(Action<bool> callback)
    {
        // Answers at once when the network is ready, so every login can pass through here without
        // starting it twice.
        if (Network.IsInitialized) callback(true);
        else Network.Init(() =>
        {
            if (Network.IsInitialized) Network.ActivateApp();
            else mLastErrorMessage = "FB.Init() FAILED!";
            callback(Network.IsInitialized);
        });
    }

    /// <summary>The network has no silent sign-in.</summary>
    public override void Login(Action<bool>? callback, bool silent) => LoginTask(success =>
    {
        callback?.Invoke(success);
        ZELKAnalytics.ReportFacebookLogin(success);
    });

    /// <summary>
    /// Three ways lead on from here: a failed start answers false, a player who is already signed
    /// in skips the dialog, and anyone else gets it with an empty list of permissions.
    /// </summary>
    private void LoginTask(Action<bool> callback) => Init(isReady =>
    {
        if (!isReady) callback(false);
        else if (IsLogged()) UpdateSocialVariablesAfterLogin(callback);
        else Network.LogInWithReadPermissions([], result => OnLoggedIn(result, callback));
    });

    private void OnLoggedIn(ISocialNetwork.LoginResult? result, Action<bool> callback)
    {
        // A result without an error is not enough; the network itself must also report the login.
        // Without that the attempt counts as failed and leaves "Login Failed!" as its reason.
        if (result != null && string.IsNullOrEmpty(result.Error) && IsLogged())
        {
            UpdateSocialVariablesAfterLogin(callback);
            return;
        }
        mLastErrorMessage = result == null ? "result is null" : string.IsNullOrEmpty(result.Error) ? "Login Failed!" : result.Error;
        callback(false);
    }

    private void UpdateSocialVariablesAfterLogin(Action<bool> callback)
    {
        mSocialUserID = Network.CurrentAccessToken.UserId;
        ZELKAnalytics.ReportSocialPlatformLoggin(VYN_PROVIDER_AUTH_NAME, 0, "");
        // The caller hears of success only when a name is there, at once from the cache or after
        // the request. A reply without a name gives "noname" and still counts as signed in.
        if (mUserNameCached != null) TakeName(mUserNameCached);
        else Network.Api("me?fields=name", "GET", result => TakeName(result?.GetValueOrDefault("name") as string ?? "noname"));

        void TakeName(string name)
        {
            mSocialUserName = mUserNameCached = name;
            callback(true);
        }
    }

    public override void Logout()
    {
        if (!IsLogged()) return;
        Network.LogOut();
        mUserNameCached = null;
    }

    public override void GetCredentials(Action<bool, SocialPlatformCredentials?> callback, bool silent)
    {
        if (IsLogged()) Answer(true);
        else Login(Answer, silent);

        // The token is read when the answer is given, after any login, and is handed out with a
        // lifetime of 900 seconds.
        void Answer(bool isSignedIn) => callback(isSignedIn,
            isSignedIn ? new SocialPlatformCredentials(Network.CurrentAccessToken.UserId, Network.CurrentAccessToken.Text, TOKEN_EXPIRATION) : null);
    }

    public override void ShowLeaderboard() => Refuse("Leaderboard");
    public override void PostScore(int score, Action<bool> callback) => Refuse("Leaderboard");
    public override void ShowAchievements() => Refuse("Achievements");
    public override void PostAchievement(string achievementId, Action<bool> callback) => Refuse("Achievements");

    /// <summary>
    /// Only logs. The callbacks of PostScore and PostAchievement are not invoked on this platform,
    /// so a caller must not wait for them.
    /// </summary>
    private static void Refuse(string feature) => ZELK.ZELKLogger.LogError($"SocialPlatform FACEBOOK doesn't support {feature}!");
}
