namespace KelServices;

/// <summary>Work that the library has begun: poll it, or wait for it.</summary>
public abstract class AsyncResultBase : RootObject
{
    private protected AsyncResultBase(Handle handle) : base(handle) { }

    public bool isProcessing() => Call<bool>("AsyncResult_isProcessing");
    public bool hasSucceeded() => Call<bool>("AsyncResult_hasSucceeded");
    public bool hasFailed() => Call<bool>("AsyncResult_hasFailed");

    /// <summary>Blocks until it is over; true when it has succeeded.</summary>
    public bool wait() => Call<bool>("AsyncResult_wait");

    public string getDescription() => Call<string>("AsyncResult_getDescription");
}
