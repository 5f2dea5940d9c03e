namespace KelServices;

/// <summary>An event that can be pushed.</summary>
public abstract class EventInfoBase : RefCountedObject
{
    private protected EventInfoBase(Handle handle) : base(handle) { }
}
