namespace QZM;

/// <summary>Asks how a card stands: "w" is the weekly one, "m" the monthly one.</summary>
public sealed class ProtocolCardInfo() : QZMProtocolBase(QZMProtocol.QUERYCARDINFO)
{
    public void request(string userID, string cardType, QZMConnectionManager.ResponseCallBack? callback) =>
        Send(callback, QZMHttpMethod.GET, [userID, cardType]);
}
