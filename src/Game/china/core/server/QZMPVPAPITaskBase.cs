namespace QZM;

/// <summary>A request that is sent when it is made, and that a routine can wait for.</summary>
public abstract class QZMPVPAPITaskBase : Awaitable
{
    public enum EState { Start, Success, Fail }

    protected QZMPVPAPITaskBase() => SendRequest();

    public EState State { get; protected set; }

    public override bool keepWaiting => State == EState.Start;

    public static bool IsTaskSuccess(QZMPVPAPITaskBase? task) => task is { State: EState.Success };
    public static bool IsTaskFailed(QZMPVPAPITaskBase? task) => task is null or { State: EState.Fail };
    public static bool IsTaskProcessing(QZMPVPAPITaskBase? task) => task is { State: EState.Start };

    protected abstract void SendRequest();
}
