/// <summary>Events that last for a while.</summary>
public abstract partial class ZELKAnalyticsEventSender
{
    /// <summary>
    /// The empty body is the default for a sender with no use for this report, so an override need
    /// not call the base. currencyType and virtualGood may each be null, so be ready for a prize
    /// that names one, both or neither.
    /// </summary>
    public virtual void ReportLiveEventPrizeCollected(string? eventID, string? messageID, string? currencyType,
        int currencyAmount, string? virtualGood, int rewardTier)
    { }
    /// <summary>
    /// The signature does not tell whether score is a total or a gain; settle that at the caller
    /// before adding scores up.
    /// </summary>
    public virtual void ReportLiveEventScoreUpdated(string? eventID, string? eventType, int score) { }
    public virtual void ReportViewedLiveEventInfo(string? eventId, string? context) { }
    public virtual void ReportViewedLiveEventLeaderboard(string? eventId) { }
    public virtual void ReportXmasPinataShown(string? action) { }
    public virtual void ReportXmasPinataReward(string? itemType) { }
    public virtual void ReportXmasTreePartCollected(string? partName) { }
    public virtual void ReportXmasTotalGiftsCollected(int giftsCollected, bool sleighUsed) { }
    public virtual void ReportLiveOpsCalendar(string? eventType, string? nameKey) { }
    public virtual void ReportInvadersBattleResult(string? invaderIA, string? sharkName, string? result, string? killStreak,
        string? spawnerSku, string? coordinates)
    { }
    public virtual void ReportInvadersRewards(string? challengeID, string? rewardType, int quantity) { }
    public virtual void ReportInvadersPopups(string? popUpName, string? action) { }
    public virtual void ReportTrophyRoadPopup(string? eventSku, string? origin) { }
    /// <summary>
    /// The position is text, but mapFragmentCounter and numRuns are both ints, so swapping those
    /// two compiles unnoticed.
    /// </summary>
    public virtual void ReportTrophyRoadMapFragments(string? eventSku, int mapFragmentCounter, string? mapFragmentPosition, int numRuns)
    { }
    public virtual void ReportTrophyRoadRewardCollected(string? eventSku, int numMapPieces, string? rewardSku, int rewardAmount, int numRuns)
    { }
    public virtual void ReportREZPopup(string? origin) { }
    /// <summary>
    /// numRuns and numRunsREZ stand side by side as ints, so keep their order in step with the
    /// callers.
    /// </summary>
    public virtual void ReportREZRewardsCollected(int trashCollected, string? rewardSku, int rewardAmount, int numRuns, int numRunsREZ)
    { }
    public virtual void ReportREZBoss(string? sharkName, string? trashBossName, string? mapZone) { }
    public virtual void ReportREZStart(string? sharkName) { }
    /// <summary>
    /// Boss and zone come as numbers here but as text in ReportREZBoss, so the two reports cannot
    /// be matched on them directly.
    /// </summary>
    public virtual void ReportREZEnd(string? sharkName, int trashBossNb, int mapZoneNb, int trashCollected) { }
}
