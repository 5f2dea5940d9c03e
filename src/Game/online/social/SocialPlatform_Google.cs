/// <summary>The store's games service: sign-in, one leaderboard, and achievements. This edition never makes one.</summary>
public sealed class SocialPlatform_Google : SocialPlatform
{
    /// <summary>Whether the last sign-in has worked.</summary>
    public const string SignedInKey = "GOOGLE_PLUS_SIGNED_IN";

    private const int TOKEN_EXPIRATION = 900;
    private const string LeaderboardId = "best_run";
    private const double Completed = 100;

    /// <summary>
    /// Filled by position in Achievements.Ids: the first id becomes achievement_01 and the tenth
    /// achievement_10. Moving or inserting an id there would shift the numbers of those behind it.
    /// </summary>
    private readonly Dictionary<string, string> mAchievementIdToGoogleAchievementId = [];
    /// <summary>
    /// Everyone who waits for the sign-in that is running; OnAuthenticated answers them all with
    /// the same result.
    /// </summary>
    private readonly List<Action<bool>> mPendingLoginCallbacks = [];
    private bool mLoginInProccess;

    public SocialPlatform_Google()
    {
        // The service has numbered them in the order in which they were registered.
        foreach (var id in Achievements.Ids) mAchievementIdToGoogleAchievementId[id] = $"achievement_{mAchievementIdToGoogleAchievementId.Count + 1:00}";
        mSocialPlatform = ESocialPlatform.GooglePlay;
        // A failure here is logged and goes no further, so the platform object is still made.
        try { Service.EnableDebugLog(); }
        catch (Exception e) { ZELK.ZELKLogger.LogError($"{DEBUG_TAG}Caught an exception while attempt PlayGames Initialization: {e}"); }
    }

    private static IGamesService Service => Plugins.Library<IGamesService>();

    public override string VYN_PROVIDER_AUTH_NAME => "GooglePlay";

    public override bool IsLogged() => Service.IsAuthenticated;
    public override void Logout() => Service.SignOut();

    /// <summary>Who asks while a sign-in runs gets its answer.</summary>
    public override void Login(Action<bool>? callback, bool silent)
    {
        // Added before the check below, so a second caller joins the running sign-in instead of
        // starting another.
        if (callback != null) mPendingLoginCallbacks.Add(callback);
        if (mLoginInProccess) return;
        mLoginInProccess = true;
        // Ends any present session first. Callers who want to keep one ask IsLogged before they
        // call, as GetCredentials does.
        Service.SignOut();
        Service.Authenticate(silent, (success, _) => OnAuthenticated(success));
    }

    private void OnAuthenticated(bool success)
    {
        if (success)
        {
            (mSocialUserID, mSocialUserName) = (Service.PlayerId, Service.DisplayName);
            ZELKAnalytics.ReportSocialPlatformLoggin(VYN_PROVIDER_AUTH_NAME, 0, "");
            ZELKAnalyticsVYN.SetSocialPlatformPlayerID(mSocialUserID);
        }
        // SocialFeatures reads this at the next start: 1 lets it sign in silently, 0 does not.
        Preferences.Set(SignedInKey, success ? 1 : 0);
        Preferences.Flush();
        // Taken off first: one of them may sign in again.
        var waiting = mPendingLoginCallbacks.ToArray();
        mPendingLoginCallbacks.Clear();
        // Must be lowered before the callbacks run. If one of them called Login while it was still
        // set, that call would only join the list and no new sign-in would start.
        mLoginInProccess = false;
        foreach (var callback in waiting) callback(success);
    }

    public override void GetCredentials(Action<bool, SocialPlatformCredentials?> callback, bool silent)
    {
        if (IsLogged()) Refresh(true);
        else Login(Refresh, silent);

        void Refresh(bool isSignedIn)
        {
            // Even a player who is signed in gets a new code for each request, which arrives later
            // through a coroutine.
            if (isSignedIn) CoroutineUtils.StartOnRoot(RefreshCredentials(callback));
            else callback(false, null);
        }
    }

    private IEnumerator RefreshCredentials(Action<bool, SocialPlatformCredentials?> callback)
    {
        string? code = null;
        // Null means that the answer is still to come, and an empty code that it came without one.
        // Silence is given as null and turned into an empty code here, so the loop below ends and
        // the caller gets false.
        Answers.Ask<string?>(Service.GetAnotherServerAuthCode, answer => code = answer ?? "", onSilence: null);
        while (code == null) yield return null;
        callback(code != "", code == "" ? null : new SocialPlatformCredentials(mSocialUserID, code, TOKEN_EXPIRATION));
    }

    public override void ShowLeaderboard() { if (IsLogged()) Service.ShowLeaderboard(LeaderboardId); }

    public override void PostScore(int score, Action<bool> callback)
    {
        if (IsLogged()) Service.ReportScore(score, LeaderboardId, callback);
        else callback(false);
    }

    public override void ShowAchievements() { if (IsLogged()) Service.ShowAchievements(); }

    public override void ObtainAchievementsStatus(Action<Dictionary<string, bool>?> callback)
    {
        // No list or an empty one is passed on as null, which tells the caller that the status is
        // unknown, not that nothing is completed.
        if (IsLogged()) Service.LoadAchievements(loaded => callback(loaded is { Length: > 0 } ? ByOurIds(loaded) : null));
        else callback(null);
    }

    private Dictionary<string, bool> ByOurIds((string Id, bool IsCompleted)[] loaded)
    {
        var status = new Dictionary<string, bool>();
        foreach (var (id, isCompleted) in loaded)
        {
            // The map leads from our ids to theirs, so it is searched backwards: achievement_02
            // finds the second id of Achievements.Ids. An id that the map does not hold is left
            // out of the result.
            foreach (var (ours, theirs) in mAchievementIdToGoogleAchievementId) if (theirs == id) status[ours] = isCompleted;
        }
        return status;
    }

    public override void PostAchievement(string achievementId, Action<bool> callback)
    {
        // An achievement is reported as completed in one step. Signed out, or with an id missing
        // from the map, the answer is false and nothing is sent.
        if (IsLogged() && mAchievementIdToGoogleAchievementId.TryGetValue(achievementId, out var id)) Service.ReportProgress(id, Completed, callback);
        else callback(false);
    }
}
