/*
 * Runs a chain of replies from a queue ticket to a finished match. The queue's reply brings a
 * ticket number, doCheckMatchID asks about it after a pause and repeats until a match number
 * comes, and that number fetches the match. Ticket, match number and match are kept in
 * QZMPVPManager, not here. Every end passes through matchSuccess or matchFail, except removal,
 * which is silent.
 */
namespace QZM;

/// <summary>Finds an opponent: joins the queue, asks every second, and fetches the match. It calls back once at most.</summary>
public sealed class QZMPVPMatching : Component
{
    private const float checkMatchIDAfterSecond = 1;

    private Action<QZMPlayerVO, QZMPlayerVO>? matchMakingSuccess;
    private Action? matchMakingFailed;

    private static QZMPVPManager Duels => QZMPVPManager.Instance;
    private static QZMProtocolManager Requests => QZMProtocolManager.Instance;

    public void startMatchingRequest(bool isGem, string sharkClass, SharkType selectedShark, Action<QZMPlayerVO, QZMPlayerVO>? success,
        Action? failed, int avatarLevel, int propertyIndex, int propertyLevel)
    {
        (matchMakingSuccess, matchMakingFailed) = (success, failed);
        // Both callbacks are stored by now, so even a reply that came at once would find them.
        Requests.queue.request(Duels.UserID, isGem ? "1" : "0", sharkClass, selectedShark, PVPUIManager.serializeEquipmentsOn(selectedShark),
            OnGetQueueResponse, avatarLevel, propertyIndex, propertyLevel);
    }

    /// <summary>The server is not told: its ticket lapses.</summary>
    public void cancelMatching()
    {
        // Routine and requests are stopped before the failure is reported, since a cancelled
        // search counts as a failed one.
        StopListening();
        matchFail();
    }

    protected override void Removed() => StopListening();

    private void StopListening()
    {
        StopRoutines();
        // Each handler must be the same method that its request was given.
        Requests.queue.cancelRequest(OnGetQueueResponse);
        Requests.queueInfo.cancelRequest(OnGetMatchMakingResponse);
        Requests.matchInfo.cancelRequest(OnGetMatchInfoResponse);
    }

    private void OnGetQueueResponse(ValueMap? request, ValueMap? reply)
    {
        var data = Envelope.Data(reply);
        // A missing number fails this test just as 0 does.
        if (Envelope.Number(data, "queue_id") is not > 0) { matchFail(); return; }
        Duels.SetQueueId(Envelope.Text(data, "queue_id"));
        StartRoutine(doCheckMatchID());
    }

    private IEnumerator doCheckMatchID()
    {
        yield return Wait.Seconds(checkMatchIDAfterSecond);
        // A ticket text that could not be parsed was stored as -1 and ends the search here.
        if (Duels.currentQueueId < 1) matchFail();
        else Requests.queueInfo.request(Duels.currentQueueId, OnGetMatchMakingResponse);
    }

    private void OnGetMatchMakingResponse(ValueMap? request, ValueMap? reply)
    {
        var data = Envelope.Data(reply);
        // Only an unsuccessful reply ends the search; a successful one without a match number
        // means waiting on, so another round begins.
        if (!Envelope.IsSuccess(reply)) matchFail();
        else if (Envelope.Number(data, "match_id") is not > 0) StartRoutine(doCheckMatchID());
        else
        {
            Duels.SetMatchId(Envelope.Text(data, "match_id"));
            Requests.matchInfo.request(Duels.UserID, Duels.currentMatchId, OnGetMatchInfoResponse);
        }
    }

    private void OnGetMatchInfoResponse(ValueMap? request, ValueMap? reply)
    {
        if (!Envelope.IsSuccess(reply)) { matchFail(); return; }
        Duels.SetMatchInfo(Envelope.Data(reply));
        matchSuccess(Duels.currentMatchVo!.player, Duels.currentMatchVo.opponent);
    }

    private void matchSuccess(QZMPlayerVO player, QZMPlayerVO opponent)
    {
        (var success, matchMakingSuccess, matchMakingFailed) = (matchMakingSuccess, null, null);
        // Both callbacks are already cleared, so this one may start a new search without its
        // callbacks being wiped afterwards.
        success?.Invoke(player, opponent);
    }

    private void matchFail()
    {
        (var failed, matchMakingSuccess, matchMakingFailed) = (matchMakingFailed, null, null);
        failed?.Invoke();
    }
}
