namespace KelServices;

/// <summary>The ids of an open session; they are valid while this lives.</summary>
public sealed class SessionInfo : RefCountedObject
{
    internal SessionInfo(Handle handle) : base(handle) { }

    public SessionId? getSessionId() => View("SessionInfo_getSessionId") is { } id ? new SessionId(id) : null;
    public ProfileId? getProfileId() => View("SessionInfo_getProfileId") is { } id ? new ProfileId(id) : null;
}
