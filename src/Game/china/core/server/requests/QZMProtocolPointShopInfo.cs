namespace QZM;

/// <summary>Asks what the point shop sells.</summary>
public sealed class QZMProtocolPointShopInfo() : QZMProtocolBase(QZMProtocol.POINT_SHOP_INFO)
{
    public void request(string userID, QZMConnectionManager.ResponseCallBack? callback) =>
        Send(callback, QZMHttpMethod.GET, [userID]);
}
