namespace QZM;

/// <summary>Fetches the player's profile. A newcomer is registered on the way, and the next fetch finds him.</summary>
public sealed class QZMPVPGetUserDataTask : QZMPVPAPITaskBase
{
    private const int FirstHead = 1;

    protected override void SendRequest() => QZMConnectionManager.Instance.SendParamsHttpRequest(QZMProtocol.REGISTER,
        [QZMPVPManager.Instance.UserID], null, null, OnReply, QZMHttpMethod.GET);

    private void OnReply(ValueMap? request, ValueMap? reply)
    {
        // First, so that nothing below can leave somebody waiting.
        State = EState.Fail;
        if (reply == null) return;
        if (Envelope.IsSuccess(reply))
        {
            QZMPVPManager.Instance.SetPlayerInfo(Envelope.Data(reply));
            State = EState.Success;
            QZMSharkCameraManager.Instance.NotNeedResigerUser();
        }
        else if (Envelope.Data(reply) is not { Count: > 0 } || Envelope.Err(reply) == "no such user")
        {
            QZMSharkCameraManager.Instance.ResigerUser(null, FirstHead);
        }
    }
}
