namespace KelServices;

/// <summary>Work whose result is a text.</summary>
public sealed class AsyncResult_String : AsyncResultBase
{
    internal AsyncResult_String(Handle handle) : base(handle) { }

    /// <summary>Read it before this result is released.</summary>
    public String getResult() => new(View("AsyncResult_getResult")!.Value);
}
