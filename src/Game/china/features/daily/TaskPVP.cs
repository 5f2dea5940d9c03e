using Result = QZM.TaskRewardType.Result;

namespace QZM;

/// <summary>So many duels, won or lost. Its pearls come from the server.</summary>
public sealed class TaskPVP : Task
{
    private const int ClaimedBefore = 80;

    public override string TID => "9";

    protected override TaskRewardType.Claimer rewardClaimer => AskServer;

    public override bool fireEvent(QZMTaskEvent taskEvent) => taskEvent.gameMode == GameMode.PVP && AddUp(1);

    /// <summary>The lobby itself offers no wager to a shark that is busy.</summary>
    public override void doing() => QZMKidsValidate.checkAutonym(static () =>
    {
        QZMTracking.Instance.entrancePVP(nameof(TaskPVP));
        QZMPVPManager.Instance.TryOpenPVPMenu();
    });

    private void AskServer(Action<Result> callback)
    {
        var duels = QZMPVPManager.Instance;
        if (!duels.HasUserID || !duels.hasQZMProfile) { callback(Result.Fail); return; }
        BFOAPI.isSpinnerRunning = true;
        QZMConnectionManager.Instance.SendParamsHttpRequest(QZMProtocol.DAILY_EVENT, [duels.UserID, TID, DailySharkController.StoredDay],
            null, null, (_, reply) =>
            {
                BFOAPI.isSpinnerRunning = false;
                callback(Read(reply));
            }, QZMHttpMethod.POST, withAuth: true);
    }

    /// <summary>When an earlier reply was lost, the server has paid already.</summary>
    private static Result Read(ValueMap? reply)
    {
        if (!Envelope.IsSuccess(reply)) return Envelope.Err(reply) != null && Envelope.ErrCode(reply) == ClaimedBefore ? Result.Success : Result.Fail;
        QZMManager.Instance.pointController.parsePoint(Envelope.Data(reply), "pvppoint");
        return Result.Success;
    }
}
