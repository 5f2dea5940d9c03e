namespace QZM;

/// <summary>Fetches the player's last matches. After a failure the old list stays.</summary>
public sealed class PVPFetchRecordsTask() : NetProtocol(QZMProtocol.MATCHLIST)
{
    protected override void sendRequest() => QZMConnectionManager.Instance.SendParamsHttpRequest(protocol,
        [QZMPVPManager.Instance.UserID], null, null, OnReply, QZMHttpMethod.GET);

    private void OnReply(ValueMap? request, ValueMap? reply)
    {
        State = EState.Fail;
        if (!Envelope.IsSuccess(reply)) return;
        QZMPVPManager.Instance.SetMatchList(reply["data"] as List<object?> ?? []);
        State = EState.Success;
    }
}
