namespace SharkTide.Engine;

/// <summary>The library of a social network. Its answers come on the main thread, never inside the call.</summary>
public interface ISocialNetwork
{
    /// <summary>A login that the player has cancelled has no error.</summary>
    sealed record LoginResult(string? Error);

    bool IsInitialized { get; }
    bool IsLoggedIn { get; }
    (string UserId, string Text) CurrentAccessToken { get; }

    void Init(Action done);
    void ActivateApp();
    void LogInWithReadPermissions(string[] permissions, Action<LoginResult?> done);
    void LogOut();

    /// <summary>A request to the network's graph.</summary>
    void Api(string path, string method, Action<Dictionary<string, object?>?> done);
}
