using System.Globalization;
using static QZM.QZMPopupMessage;

namespace QZM;

/// <summary>Ties a duel to a run: hands in its score, chooses the screen after it, and remembers claims that are under way.</summary>
public sealed partial class PVPUIManager : QZMMonoSingleton<PVPUIManager>
{
    private const string CountKey = "Count", MatchKey = "match", ScoreKey = "score";
    private const float SecondsUntilDecided = 1;

    /// <summary>The present run, or the one being prepared, is a duel.</summary>
    public static bool isPVP;

    /// <summary>A match stands here from before its claim is sent until its reward is in the purse.</summary>
    private readonly List<int> pending2ClaimMatchs = [];

    private bool showResultUI;

    private static QZMPVPManager Duels => QZMPVPManager.Instance;

    // ---- after the run

    /// <summary>The game may be closed before the score is handed in, so the save keeps it until then.</summary>
    public static void KeepScore() => Keep(GameLogic.playerScore);

    /// <summary>
    /// A duel without any score is called off, and its fee comes back. Whoever has seen his rival's score, or gives his own up, has lost.
    /// </summary>
    public static void KeepNought()
    {
        Keep(0);
        BFOAPI.savePlayerData();
    }

    private static void Keep(int score)
    {
        if (!isPVP) return;
        QZMTool.setUserDataDictionaryByKey(UserDataKey.pvpUnsentScore,
            new ValueMap { [MatchKey] = Duels.currentMatchId, [ScoreKey] = score });
    }

    private static void ForgetScore()
    {
        QZMTool.resetUserDataDictionaryByKey(UserDataKey.pvpUnsentScore);
        BFOAPI.savePlayerData();
    }

    /// <summary>Hands in the score of a duel whose results were never closed.</summary>
    public static IEnumerator SendKeptScore()
    {
        var kept = QZMTool.getUserDataDictionaryByKey(UserDataKey.pvpUnsentScore);
        if (Envelope.Number(kept, MatchKey) is not { } match || Envelope.Number(kept, ScoreKey) is not { } score) yield break;
        var isAnswered = false;
        QZMProtocolManager.Instance.result.request(Duels.UserID, match, score, (_, reply) =>
        {
            if (Envelope.IsSuccess(reply)) ForgetScore();
            isAnswered = true;
        });
        while (!isAnswered) yield return null;
    }

    /// <summary>Hands the score in and fetches the outcome; calls back when the results may close.</summary>
    public void checkResultPopup(Action callback)
    {
        showResultUI = false;
        if (!ZELK.ZELKUtilities.InternetReachable(false)) { showMessageOfResultUploadScore(callback); return; }
        BFOAPI.isSpinnerRunning = true;
        QZMProtocolManager.Instance.result.request(Duels.UserID, Duels.currentMatchId, GameLogic.playerScore, (_, reply) =>
        {
            if (Envelope.IsSuccess(reply))
            {
                ForgetScore();
                Duels.currentMatchVo?.SetMatchResult(Envelope.Data(reply));
                StartRoutine(SendUpdateMatchResultRequest(callback));
                return;
            }
            BFOAPI.isSpinnerRunning = false;
            showMessageOfResultUploadScore(callback);
        });
    }

    private IEnumerator SendUpdateMatchResultRequest(Action callback)
    {
        // The game's own clock may stand still behind the results.
        yield return Wait.RealSeconds(SecondsUntilDecided);
        QZMProtocolManager.Instance.matchInfo.request(Duels.UserID, Duels.currentMatchId, (_, reply) =>
        {
            if (Envelope.IsSuccess(reply)) Duels.SetMatchInfo(Envelope.Data(reply));
            showResultUI = true;
            BFOAPI.isSpinnerRunning = false;
            callback();
        });
    }

    private void showMessageOfResultUploadScore(Action callback)
    {
        var question = QZMPopupMessageCountdown.show(QZMPVPManager.secondsToUploadScore, TextKey.result, TextKey.uploadFail,
            ContentIconType.Interrupt, TextKey.giveUpResult, TextKey.onLineNow, TitleIconType.Warning, alwaysShowCloseButton: false, action =>
            {
                if (action == UIPopup.ECloseAction.CancelButton) { checkResultPopup(callback); return; }
                // Who only was away has not given up: the lobby tries once more.
                if (!showResultUI) KeepNought();
                callback();
            });
        // The key that closed the results must not give the score up when it is pressed once more.
        question.Thing.GetAbove<Popup_Message>()!.SelectsCancel = true;
        question.CountdownComplete += () =>
        {
            showResultUI = true;
            question.closeNow(UIPopup.ECloseAction.AcceptButton);
        };
    }

    public void gotoPVPFromGame()
    {
        isPVP = false;
        if (showResultUI && Duels.currentMatchVo is { } match) MenuManager.Instance.OpenPVPResult(match);
        else MenuManager.Instance.OpenPVP();
    }

    // ---- claims

    public bool hasAwaitReward(QZMMatchVO record) => record.status == MatchStatus.end && (!record.hasClaimedReward || isPendingMatch(record));
    public bool isPendingMatch(QZMMatchVO record) => pending2ClaimMatchs.Contains(record.matchId);
    public void addPendingMatch(QZMMatchVO record) { if (!isPendingMatch(record)) pending2ClaimMatchs.Add(record.matchId); }
    public void removePendingMatch(QZMMatchVO record) => pending2ClaimMatchs.Remove(record.matchId);

    /// <summary>An older version paid first, and left a mark in the save.</summary>
    public static bool hasClaimedGemAndCoinOnVersion660(long matchId) => QZMTool.getUserDataByKey(UserDataKey.pvpClaimedReward(matchId), 0) == 1;

    public ValueMap save()
    {
        var data = new ValueMap { [CountKey] = pending2ClaimMatchs.Count };
        for (var i = 0; i < pending2ClaimMatchs.Count; i++) data[Digits(i)] = Digits(pending2ClaimMatchs[i]);
        return data;
    }

    public void load(ValueMap data)
    {
        if (data.Count == 0) return;
        pending2ClaimMatchs.Clear();
        var count = Envelope.Whole(data, CountKey);
        // No sound list is longer, and a damaged count must not hold up the start.
        for (var i = 0; i < Math.Min(count, data.Count); i++)
        {
            if (int.TryParse(data.GetValueOrDefault(Digits(i)) as string, CultureInfo.InvariantCulture, out var id) && id != -1)
            {
                pending2ClaimMatchs.Add(id);
            }
        }
    }

    /// <summary>A number as duels show and store it: without separators.</summary>
    public static string Digits(int number) => number.ToString(CultureInfo.InvariantCulture);
}
