namespace QZM;

/// <summary>Asks whether a rival has been found.</summary>
public sealed class QZMProtocolQueueInfo() : QZMProtocolBase(QZMProtocol.QUEUEINFO)
{
    public void request(long queueID, QZMConnectionManager.ResponseCallBack? callback) =>
        Send(callback, QZMHttpMethod.GET, [Digits(queueID)]);
}
