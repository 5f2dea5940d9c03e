namespace QZM;

/// <summary>The server's date. Without one it is this computer's.</summary>
public sealed partial class ServerTimeManager : QZMMonoSingleton<ServerTimeManager>
{
    public DateTime Now => Clock.LocalNow;

    /// <summary>Asking the server is not available yet.</summary>
    public IEnumerator trySyncServerTime() { yield break; }
}
