/*
 * Signs the player in when the game boots, posts scores and opens the leaderboard, working through
 * whichever platform Account returns. Auth_InBootTime either answers its caller at once or starts
 * a login, whose result goes to OnBootSignIn; that answers the caller first, then sends the
 * waiting score and flushes the achievements. The leaderboard window takes its own way: it needs a
 * connection and signs the player in under a spinner if necessary.
 */
using static AgeGateManager;
using Platform = SocialPlatform.ESocialPlatform;

/// <summary>The sign-in at the start, and the platform's leaderboard. What cannot be posted waits in the save.</summary>
public static partial class SocialFeatures
{
    public const string DEBUG_TAG = "[SocialFeatures] ";

    private const string PromptedKey = "PROMPTED_FTE_GPG_SIGN_IN";

    /// <summary>The platform's own screen takes a moment to cover the game.</summary>
    private const float SecondsOfSpinner = 3;

    public static int m_bestScore, m_unpostedScore;

    private static List<string> m_achievementsArray = [];
    private static bool mFlushTaskRunning, mFlushTaskHasQueue;

    private static SocialPlatform Account => SocialPlatform.InstanceForFeatures;

    public static void Auth_InBootTime(Action<bool>? callback)
    {
        var isGamesService = Account.mSocialPlatform == Platform.GooglePlay;
        // A value of 1 means that the last sign-in worked, so the player is signed in again
        // without a dialog. On the games service the dialog comes only while neither key is 1;
        // with PromptedKey at 1 and SignedInKey at 0 the answer is false and nobody is asked.
        var silent = isGamesService && Preferences.Number(SocialPlatform_Google.SignedInKey) == 1;
        if (IsTooYoung()) callback?.Invoke(false);
        else if (Account.IsLogged()) callback?.Invoke(true);
        else if (isGamesService && !silent && Preferences.Number(PromptedKey) == 1) callback?.Invoke(false);
        else Account.Login(success => OnBootSignIn(success, callback), silent);
    }

    private static bool IsTooYoung()
    {
        var company = Account.mSocialPlatform switch
        {
            Platform.GooglePlay => EngineParam.Google,
            Platform.AmazonCircle => EngineParam.Amazon,
            Platform.AppleGameCenter => EngineParam.Apple,
            _ => EngineParam.None,
        };
        return AgeGateManager.Instance.IsUserAChild(EngineName.StoreFeature, company);
    }

    private static void OnBootSignIn(bool success, Action<bool>? callback)
    {
        if (Account.mSocialPlatform == Platform.GooglePlay)
        {
            // Kept whether the sign-in worked or not, so a player who refuses is not asked again
            // at the next start.
            Preferences.Set(PromptedKey, 1);
            Preferences.Flush();
        }
        callback?.Invoke(success);
        if (m_unpostedScore > 0) Leaderboard_UpdateScore(m_unpostedScore);
        Achievements_FlushAll(null);
    }

    public static void Leaderboard_UpdateScore(int score)
    {
        m_bestScore = Math.Max(m_bestScore, score);
        // Zero means that nothing waits. A failed post keeps the score here until a later post
        // works; OnBootSignIn tries it again.
        Account.PostScore(score, success => m_unpostedScore = success ? 0 : score);
    }

    public static void Leaderboard_OpenWindow()
    {
        if (ZELK.ZELKUtilities.InternetReachable(false)) SignInUnderSpinner(static () => ShowScreen(Account.ShowLeaderboard));
        else PopupManager.Instance.OpenShowMessage("", Localization.Get("MGS_ERROR_NO_INTERNET"), null);
    }

    private static void SignInUnderSpinner(Action signedIn)
    {
        GUIRoot.Instance.SetSpinner(true);
        // The spinner comes down on both ways: signedIn leads to ShowScreen, whose timer hides it,
        // and a failed or unanswered sign-in calls HideSpinner.
        if (Account.IsLogged()) signedIn();
        else Answers.Ask<bool>(done => Account.Login(done, silent: false), success => (success ? signedIn : HideSpinner)(), onSilence: false);
    }

    /// <summary>In real time, because the game may be paused behind it.</summary>
    private static void ShowScreen(Action show)
    {
        // Set before the screen is asked for, so the spinner goes even if show does nothing.
        Deza.Wait(SecondsOfSpinner, HideSpinner, ignoreTimescale: true);
        show();
    }

    private static void HideSpinner() => GUIRoot.Instance.SetSpinner(false);
}
