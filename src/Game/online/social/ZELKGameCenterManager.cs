/// <summary>The way to a store's game centre. This edition has none, so nothing comes of any call.</summary>
[Unplaced("the store of this edition has no game centre")]
public sealed class ZELKGameCenterManager : Component
{
    public static ZELKGameCenterManager? Instance { get; private set; }

    public static void Initialise()
    {
        Instance = new Thing("QZMGameCenter").Add<ZELKGameCenterManager>();
        Instance.Thing.Keep();
    }

    public static void AttemptAutoLogin() { }
    public static void GoogleSignOut() { }
    public static void GooglePlaySignIn(bool silent, bool showError, Action<bool>? callback) { }
    public static bool IsGooglePlaySignedIn() => false;

    public void PostScore(int score) { }
    public void PostAchievement(string achievementId) { }
    public void ShowLeaderboard() { }
    public void ShowAchievements() { }
}
