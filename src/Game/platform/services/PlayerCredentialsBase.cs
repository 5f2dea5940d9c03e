namespace KelServices;

/// <summary>Whatever opens a session.</summary>
public abstract class PlayerCredentialsBase : RefCountedObject
{
    private protected PlayerCredentialsBase(Handle handle) : base(handle) { }
}
