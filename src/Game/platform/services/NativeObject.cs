using System.Threading;

namespace KelServices;

/// <summary>A handle to one object of the native library. An owner releases it once: when disposed, or else when finalised.</summary>
public abstract class NativeObject : IDisposable
{
    private readonly Lock gate = new();
    private readonly Plugin? library;
    private bool isOwner;

    /// <summary>A view keeps its owner from being finalised under it.</summary>
    private readonly NativeObject? viewed;

    private protected NativeObject(Handle handle) =>
        (Pointer, viewed, isOwner, library) = (handle.Pointer, handle.Owner, handle.Owner is null, kelservices.Library);

    // One whose making has failed is finalised too, and has not even its lock.
    ~NativeObject() { if (isOwner) Release(); }

    /// <summary>0 once it is disposed.</summary>
    public long Pointer { get; private set; }

    public void Dispose()
    {
        Release();
        GC.SuppressFinalize(this);
    }

    /// <summary>Calls a native function that takes this object first.</summary>
    private protected T Call<T>(string function, params object?[] arguments) => kelservices.Call<T>(function, [this, .. arguments]);

    /// <summary>A new native object, which the caller owns.</summary>
    private protected static Handle Made(string function, params object?[] arguments) => new(kelservices.Call<long>(function, arguments));

    /// <summary>Something that belongs to this object; null when there is none.</summary>
    private protected Handle? View(string function, params object?[] arguments) =>
        Call<long>(function, arguments) is not 0 and var pointer ? new Handle(pointer, this) : null;

    private void Release()
    {
        lock (gate)
        {
            var (pointer, wasOwner) = (Pointer, isOwner);
            (Pointer, isOwner) = (0, false);
            if (wasOwner && pointer != 0) library!.CallUnheard("delete", pointer);
        }
        GC.KeepAlive(viewed);
    }

    /// <summary>A native pointer, and the object that owns it when the wrapper does not.</summary>
    internal readonly record struct Handle(long Pointer, NativeObject? Owner = null);
}
