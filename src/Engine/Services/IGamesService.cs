namespace SharkTide.Engine;

/// <summary>The library of a store's games service. Its answers come on the main thread, never inside the call.</summary>
public interface IGamesService
{
    bool IsAuthenticated { get; }
    string PlayerId { get; }
    string DisplayName { get; }

    void EnableDebugLog();
    void SignOut();

    /// <summary>Answers whether it has worked, and a message.</summary>
    void Authenticate(bool silent, Action<bool, string> done);

    /// <summary>A code with which a game's own server can check the player, once.</summary>
    void GetAnotherServerAuthCode(Action<string?> done);

    void ShowLeaderboard(string leaderboardId);
    void ReportScore(long score, string leaderboardId, Action<bool> done);
    void ShowAchievements();
    void LoadAchievements(Action<(string Id, bool IsCompleted)[]?> done);

    /// <summary>The progress counts in percent.</summary>
    void ReportProgress(string achievementId, double progress, Action<bool> done);
}
