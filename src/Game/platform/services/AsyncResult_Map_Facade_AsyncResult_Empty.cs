namespace KelServices;

/// <summary>Work that is done for each facade.</summary>
public abstract class AsyncResult_Map_Facade_AsyncResult_Empty : AsyncResultBase
{
    private protected AsyncResult_Map_Facade_AsyncResult_Empty(Handle handle) : base(handle) { }
}
