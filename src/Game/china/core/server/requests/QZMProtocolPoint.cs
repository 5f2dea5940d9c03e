/*
 * Gets the points with the player's id as the single argument, without auth.
 */
namespace QZM;

/// <summary>Asks for the player's points.</summary>
public sealed class QZMProtocolPoint() : QZMProtocolBase(QZMProtocol.PVP_POINT)
{
    public void request(string userID, QZMConnectionManager.ResponseCallBack? callback) =>
        Send(callback, QZMHttpMethod.GET, [userID]);
}
