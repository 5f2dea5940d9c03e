/// <summary>Events: contests, the winter's gifts, invaders, the trophy road and the clean-up of the sea.</summary>
public static partial class ZELKAnalytics
{
    /// <summary>One fight of this run; the shark is the invader's.</summary>
    public readonly record struct InvadersBattleStruct(SharkInvadersManager.AI invaderIA, SharkType sharkName,
        EInvadersBattleResult result, string spawnerSku, string coordinates);

    public static int mInvadersSessionId;

    /// <summary>
    /// Kept at 0 or above by ReportXmasGiftCollected: 2 gifts followed by -5 leave 0, not -3, so
    /// the next gift counts as 1.
    /// </summary>
    private static int m_XmasGiftsCollected;
    /// <summary>
    /// Filled by ReportInvadersBattleResult in the order of the fights.
    /// ReportInvadersFlushAllBattleResults sends and empties it;
    /// ReportInvadersCleanAllBattleResults empties it without sending.
    /// </summary>
    private static List<InvadersBattleStruct> mInvadersBattleStruct = [];

    /// <summary>
    /// The texts may be null and are handed on that way, so a sender has to cope with a prize that
    /// lacks a currency or a virtual good.
    /// </summary>
    public static void ReportLiveEventPrizeCollected(string? eventID, string? messageID, string? currencyType, int currencyAmount,
        string? virtualGood, int rewardTier) =>
        Send(sender => sender.ReportLiveEventPrizeCollected(eventID, messageID, currencyType, currencyAmount, virtualGood, rewardTier));

    /// <summary>
    /// Sends whatever score it is given, even 0 or one that hasn't changed; a caller that wants
    /// only real changes must compare them itself.
    /// </summary>
    public static void ReportLiveEventScoreUpdated(string eventID, string eventType, int score) =>
        Send(sender => sender.ReportLiveEventScoreUpdated(eventID, eventType, score));

    public static void ReportViewedLiveEventInfo(string eventId, string context) =>
        Send(sender => sender.ReportViewedLiveEventInfo(eventId, context));

    public static void ReportViewedLiveEventLeaderboard(string eventId) =>
        Send(sender => sender.ReportViewedLiveEventLeaderboard(eventId));

    // ---- winter

    /// <summary>Only counts; a negative number takes gifts away.</summary>
    public static void ReportXmasGiftCollected(int giftsCollected) =>
        m_XmasGiftsCollected = Math.Max(0, m_XmasGiftsCollected + giftsCollected);

    /// <summary>
    /// Sends the count without clearing it, so a second call repeats the same gifts along with any
    /// collected since. A count of 0 is sent as well.
    /// </summary>
    public static void ReportXmasTotalGiftsCollected(bool sleighUsed) =>
        Send(sender => sender.ReportXmasTotalGiftsCollected(m_XmasGiftsCollected, sleighUsed));

    public static void ReportXmasTreePartCollected(string partName) =>
        Send(sender => sender.ReportXmasTreePartCollected(partName));

    // ---- invaders

    public static void ReportInvadersCleanAllBattleResults() => mInvadersBattleStruct.Clear();

    /// <summary>Kept until the run is over.</summary>
    public static void ReportInvadersBattleResult(SharkInvadersManager.AI invaderIA, SharkType sharkName,
        EInvadersBattleResult result,
        string spawnerSku, string coordinates) =>
        mInvadersBattleStruct.Add(new(invaderIA, sharkName, result, spawnerSku, coordinates));

    /// <summary>
    /// The kill streak is a number of the whole run and goes out with each of its fights, which is
    /// why they wait in the list until now. With no fights nothing is sent, and the streak isn't
    /// either.
    /// </summary>
    public static void ReportInvadersFlushAllBattleResults(int killStreak)
    {
        foreach (var battle in mInvadersBattleStruct)
        {
            // Each turn of the loop has its own battle variable, so every sender call gets its own
            // fight. The enum values are turned into their member names here, not when the fight
            // is stored.
            Send(sender => sender.ReportInvadersBattleResult(battle.invaderIA.ToString(), battle.sharkName.ToString(),
                battle.result.ToString(), Digits(killStreak), battle.spawnerSku, battle.coordinates));
        }
        // Without this the next flush would send these fights again, with the streak of another
        // run. It is reached only when all of them have been handed to Send.
        mInvadersBattleStruct.Clear();
    }

    public static void ReportInvadersRewards(SharkInvadersManager.EChallenge challengeID, string rewardType, int quantity) =>
        Send(sender => sender.ReportInvadersRewards(challengeID.ToString(), rewardType, quantity));

    /// <summary>
    /// Both values go out as the names of their enum members, so a renamed member reaches the
    /// receivers under its new name.
    /// </summary>
    public static void ReportInvadersPopups(EInvadersPopupName popUpName, EInvadersPopupAction action) =>
        Send(sender => sender.ReportInvadersPopups(popUpName.ToString(), action.ToString()));

    // ---- the trophy road

    public static void ReportTrophyRoadPopup(string eventSku, ETrophyRoadPopupSource source) =>
        Send(sender => sender.ReportTrophyRoadPopup(eventSku, source.ToString()));

    public static void ReportTrophyRoadMapFragments(string eventSku, int mapFragmentCounter, string mapFragmentPosition,
        int numRuns) =>
        Send(sender => sender.ReportTrophyRoadMapFragments(eventSku, mapFragmentCounter, mapFragmentPosition, numRuns));

    /// <summary>
    /// Reward and amount belong to one kind of item, so a prize of several kinds takes one call for
    /// each.
    /// </summary>
    public static void ReportTrophyRoadRewardCollected(string eventSku, int numMapPieces, string rewardSku, int rewardAmount,
        int numRuns) =>
        Send(sender => sender.ReportTrophyRoadRewardCollected(eventSku, numMapPieces, rewardSku, rewardAmount, numRuns));

    // ---- the clean-up

    public static void ReportREZPopup(EGGJPopupOrigin origin) => Send(sender => sender.ReportREZPopup(origin.ToString()));
    public static void ReportREZStart() => Send(static sender => sender.ReportREZStart(ActiveShark.ToString()));

    /// <summary>
    /// The shark isn't passed in but read from ActiveShark when the report is made, as in
    /// ReportREZStart. If it changes between the two, the start and the end carry different names.
    /// </summary>
    public static void ReportREZEnd(int trashBossNb, int mapZoneNb, int trashCollected) =>
        Send(sender => sender.ReportREZEnd(ActiveShark.ToString(), trashBossNb, mapZoneNb, trashCollected));

    /// <summary>
    /// The last three numbers are plain ints side by side, so swapped arguments still compile; all
    /// runs come before the runs of the clean-up.
    /// </summary>
    public static void ReportREZRewardsCollected(int trashCollected, string rewardSku, int rewardAmount, int numRuns,
        int numRunsREZ) =>
        Send(sender => sender.ReportREZRewardsCollected(trashCollected, rewardSku, rewardAmount, numRuns, numRunsREZ));

    /// <summary>Names the shark that is being played; silent without one.</summary>
    public static void ReportREZBoss(string trashBossName, string mapZone)
    {
        // Tests for a player and keeps it in a local, so the report names the shark found here
        // even if GameLogic.player changes before the sender reads it.
        if (GameLogic.player is not { } player) return;
        Send(sender => sender.ReportREZBoss(player.SharkType.ToString(), trashBossName, mapZone));
    }
}
