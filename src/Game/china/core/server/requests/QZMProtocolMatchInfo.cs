/*
 * Gets a match's state with the player before the match, the reverse of QZMProtocolClaim's order.
 */
namespace QZM;

/// <summary>Asks how a match stands.</summary>
public sealed class QZMProtocolMatchInfo() : QZMProtocolBase(QZMProtocol.MATCHINFO)
{
    public void request(string userID, long MatchID, QZMConnectionManager.ResponseCallBack? callback) =>
        Send(callback, QZMHttpMethod.GET, [userID, Digits(MatchID)]);
}
