namespace KelServices;

/// <summary>The root of the objects that the library may hold on to after their wrapper is gone.</summary>
public abstract class RefCountedObject : NativeObject
{
    private protected RefCountedObject(Handle handle) : base(handle) { }
}
