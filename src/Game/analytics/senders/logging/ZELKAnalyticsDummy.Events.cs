public partial class ZELKAnalyticsDummy
{
    /// <summary>
    /// Note passes on the values alone, in the order of the parameters and without the name of the
    /// report. An override of LogFunctionAndParametersString therefore knows them by position:
    /// currencyAmount is at index 3, rewardTier at index 5.
    /// </summary>
    public override void ReportLiveEventPrizeCollected(string? eventID, string? messageID, string? currencyType,
        int currencyAmount, string? virtualGood, int rewardTier) =>
        Note(eventID, messageID, currencyType, currencyAmount, virtualGood, rewardTier);

    /// <summary>
    /// Numbers are boxed as they are, not turned into text: a score of 250 arrives at index 2 as an
    /// int.
    /// </summary>
    public override void ReportLiveEventScoreUpdated(string? eventID, string? eventType, int score) =>
        Note(eventID, eventType, score);

    public override void ReportViewedLiveEventInfo(string? eventId, string? context) => Note(eventId, context);

    /// <summary>
    /// A null id still gives a list with one null in it, since the string is one element of the
    /// params span and not the span itself.
    /// </summary>
    public override void ReportViewedLiveEventLeaderboard(string? eventId) => Note(eventId);

    public override void ReportXmasTreePartCollected(string? partName) => Note(partName);

    public override void ReportXmasTotalGiftsCollected(int giftsCollected, bool sleighUsed) => Note(giftsCollected, sleighUsed);

    public override void ReportLiveOpsCalendar(string? eventType, string? nameKey) => Note(eventType, nameKey);

    /// <summary>
    /// All six values are texts, so the compiler cannot notice two that are swapped; only keeping
    /// the order of the signature keeps the list readable.
    /// </summary>
    public override void ReportInvadersBattleResult(string? invaderIA, string? sharkName, string? result, string? killStreak,
        string? spawnerSku, string? coordinates) => Note(invaderIA, sharkName, result, killStreak, spawnerSku, coordinates);

    public override void ReportInvadersRewards(string? challengeID, string? rewardType, int quantity) =>
        Note(challengeID, rewardType, quantity);

    public override void ReportInvadersPopups(string? popUpName, string? action) => Note(popUpName, action);

    public override void ReportTrophyRoadPopup(string? eventSku, string? origin) => Note(eventSku, origin);

    public override void ReportTrophyRoadMapFragments(string? eventSku, int mapFragmentCounter, string? mapFragmentPosition,
        int numRuns) => Note(eventSku, mapFragmentCounter, mapFragmentPosition, numRuns);

    /// <summary>
    /// numRuns is at index 4 here, but at index 3 in ReportREZRewardsCollected, which has one value
    /// fewer before it.
    /// </summary>
    public override void ReportTrophyRoadRewardCollected(string? eventSku, int numMapPieces, string? rewardSku, int rewardAmount,
        int numRuns) => Note(eventSku, numMapPieces, rewardSku, rewardAmount, numRuns);

    public override void ReportREZPopup(string? origin) => Note(origin);

    public override void ReportREZRewardsCollected(int trashCollected, string? rewardSku, int rewardAmount, int numRuns,
        int numRunsREZ) => Note(trashCollected, rewardSku, rewardAmount, numRuns, numRunsREZ);

    public override void ReportREZBoss(string? sharkName, string? trashBossName, string? mapZone) =>
        Note(sharkName, trashBossName, mapZone);

    public override void ReportREZStart(string? sharkName) => Note(sharkName);

    /// <summary>
    /// trashCollected comes last here, at index 3, while ReportREZRewardsCollected puts it first.
    /// </summary>
    public override void ReportREZEnd(string? sharkName, int trashBossNb, int mapZoneNb, int trashCollected) =>
        Note(sharkName, trashBossNb, mapZoneNb, trashCollected);
}
