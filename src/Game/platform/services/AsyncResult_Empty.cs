namespace KelServices;

/// <summary>Work that has no value as its result.</summary>
public sealed class AsyncResult_Empty : AsyncResultBase
{
    internal AsyncResult_Empty(Handle handle) : base(handle) { }
}
