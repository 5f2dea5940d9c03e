namespace KelServices;

/// <summary>Names this start of the game.</summary>
public sealed class SessionId : Guid
{
    internal SessionId(Handle handle) : base(handle) { }
}
