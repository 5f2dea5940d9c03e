namespace QZM;

/// <summary>Tells the server of a card that was paid for.</summary>
public sealed class ProtocolCardBuy() : QZMProtocolBase(QZMProtocol.PURCHASECARD)
{
    public void request(string userID, string transactionID, string cardType, QZMConnectionManager.ResponseCallBack? callback) =>
        Send(callback, QZMHttpMethod.POST, [userID, transactionID, cardType], withAuth: true);
}
