namespace KelServices;

/// <summary>A facade's knowledge of who is signed in.</summary>
public sealed class AuthenticationClient : RootObject
{
    internal AuthenticationClient(Handle handle) : base(handle) { }

    /// <summary>Null while no session is open.</summary>
    public SessionInfo? getSessionInfo() =>
        Made("AuthenticationClient_getSessionInfo", this) is { Pointer: not 0 } info ? new SessionInfo(info) : null;
}
