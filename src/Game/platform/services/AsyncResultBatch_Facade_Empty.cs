namespace KelServices;

/// <summary>Work for all facades, as one.</summary>
public sealed class AsyncResultBatch_Facade_Empty : AsyncResult_Map_Facade_AsyncResult_Empty
{
    internal AsyncResultBatch_Facade_Empty(Handle handle) : base(handle) { }
}
