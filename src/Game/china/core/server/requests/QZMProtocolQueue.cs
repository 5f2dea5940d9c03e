namespace QZM;

/// <summary>Asks for a rival. The type is "1" for a wager of gems and "0" for one of coins.</summary>
public sealed class QZMProtocolQueue() : QZMProtocolBase(QZMProtocol.QUEUE)
{
    public void request(string userID, string pvpType, string sharkClass, SharkType selectedShark, string equipments,
        QZMConnectionManager.ResponseCallBack? callback, int avatarLevel, int propertyIndex, int propertyLevel) =>
        Send(callback, QZMHttpMethod.POST, [userID, "1", sharkClass, pvpType],
            key: ["shark", "equipment", "avatarLevel", "propertyIndex", "propertyLevel"],
            value: [selectedShark.ToString(), equipments, avatarLevel, propertyIndex, propertyLevel]);
}
