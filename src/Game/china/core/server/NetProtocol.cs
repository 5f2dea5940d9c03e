namespace QZM;

/// <summary>A request that a routine can wait for. Whoever derives from it sends, and sets the state from the reply.</summary>
public abstract class NetProtocol(string protocol) : Awaitable
{
    public enum EState { Init, Start, Success, Fail }

    public EState State { get; protected set; }

    /// <summary>Its path's name.</summary>
    public string protocol { get; } = protocol;

    public override bool keepWaiting => State == EState.Start;

    /// <summary>Sends unless it waits already, and ends when the reply is there.</summary>
    public IEnumerator running()
    {
        if (!keepWaiting)
        {
            State = EState.Start;
            sendRequest();
        }
        yield return this;
    }

    /// <summary>What it has told may have changed since.</summary>
    public void Expire() { if (!keepWaiting) State = EState.Init; }

    protected abstract void sendRequest();
}
