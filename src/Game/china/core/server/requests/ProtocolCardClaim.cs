namespace QZM;

/// <summary>Claims a card's reward of the day.</summary>
public sealed class ProtocolCardClaim() : QZMProtocolBase(QZMProtocol.WITHDRAWCARDREWARD)
{
    public void request(string userID, string cardType, QZMConnectionManager.ResponseCallBack? callback) =>
        Send(callback, QZMHttpMethod.POST, [userID, cardType]);
}
