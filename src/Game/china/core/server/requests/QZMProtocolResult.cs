/*
 * Posts the score as a text of digits under "score", with auth, the match standing before the
 * player.
 */
namespace QZM;

/// <summary>Hands in the player's score.</summary>
public sealed class QZMProtocolResult() : QZMProtocolBase(QZMProtocol.SCORE)
{
    public void request(string userID, long matchID, long score, QZMConnectionManager.ResponseCallBack? callback) =>
        Send(callback, QZMHttpMethod.POST, [Digits(matchID), userID], withAuth: true, ["score"], [Digits(score)]);
}
