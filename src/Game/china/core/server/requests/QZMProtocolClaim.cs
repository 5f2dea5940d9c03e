/*
 * Posts the claim with the match before the player, the reverse of QZMProtocolMatchInfo's order.
 */
namespace QZM;

/// <summary>Claims a match's reward.</summary>
public sealed class QZMProtocolClaim() : QZMProtocolBase(QZMProtocol.WITHDRAW)
{
    public void request(string userID, long matchID, QZMConnectionManager.ResponseCallBack? callback) =>
        Send(callback, QZMHttpMethod.POST, [Digits(matchID), userID]);
}
