namespace KelServices;

/// <summary>The root of the library's plain objects.</summary>
public abstract class RootObject : NativeObject
{
    private protected RootObject(Handle handle) : base(handle) { }
}
