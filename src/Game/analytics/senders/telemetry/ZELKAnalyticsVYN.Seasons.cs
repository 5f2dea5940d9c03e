/*
 * Reports contests, daily and incoming rewards, and seasonal modes from the winter event to the
 * invaders. Each method hands Report an ID and a lambda, which mixes the arguments with progress,
 * balances, the loop counter or the season ID read at that moment. The methods ending in ZELK are
 * not overrides, so they have to be called on this class itself and not through the base type.
 * Progress is sent as MaxSharkProgression in some events and as maxSharkProgress in others, and
 * queries have to know both keys.
 */
using static ZELKAnalytics;

/// <summary>Events of contests, rewards and seasons.</summary>
public sealed partial class ZELKAnalyticsVYN
{
    /// <summary>
    /// The tier passes through Digits while the amount stays a number. The trial flag is read from
    /// DataVaderEdu, so a prize taken in a trial can be told apart.
    /// </summary>
    public override void ReportLiveEventPrizeCollected(string? eventID, string? messageID, string? currencyType,
        int currencyAmount, string? virtualGood, int rewardTier) => Report("Gameplay.Event.PrizeCollected", () => new()
        {
            ["LiveEventID"] = eventID,
            ["MessageID"] = messageID,
            ["CurrencyType"] = currencyType,
            ["CurrencyAmount"] = currencyAmount,
            ["VirtualGood"] = virtualGood,
            ["RewardTier"] = Digits(rewardTier),
            ["is_trial"] = QZM.DataVaderEdu.isTrial,
        });

    /// <summary>
    /// The score is sent as given. The method does not compare it with an earlier one, so a caller
    /// that reports without a change produces a further event.
    /// </summary>
    public override void ReportLiveEventScoreUpdated(string? eventID, string? eventType, int score) =>
        Report("Gameplay.Event.LiveEventScoreUpdated", () => new()
        {
            ["LiveEventID"] = eventID,
            ["LiveEventType"] = eventType,
            ["Score"] = score,
        });

    /// <summary>
    /// The contest ID goes under Event here and in the leaderboard event, but under LiveEventID in
    /// the prize and score events, so joining them needs both keys.
    /// </summary>
    public override void ReportViewedLiveEventInfo(string? eventId, string? context) =>
        Report("Gameplay.Event.InfoViewed", () => new() { ["Event"] = eventId, ["Referrer"] = context });

    public override void ReportViewedLiveEventLeaderboard(string? eventId) =>
        Report("Gameplay.Event.LeaderboardViewed", () => new() { ["Event"] = eventId });

    /// <summary>
    /// The event type is sent as sourceEvent, not as LiveEventType as in the score event.
    /// </summary>
    public override void ReportLiveOpsCalendar(string? eventType, string? nameKey) =>
        Report("General.LiveOpsCalendar", () => new() { ["sourceEvent"] = eventType, ["nameKey"] = nameKey });

    /// <summary>
    /// currenty goes out as virtualGood, next to its amount. The two day numbers and the cycle
    /// length are forwarded without a check that they fit together.
    /// </summary>
    public override void ReportDailyRewardCollected(string? rewardsCycle, int day, int overallDay, int cycleLength,
        string? currenty, int amount, string? origin) => Report("Gameplay.DailyRewardCollected", () => new()
        {
            ["rewardsCycle"] = rewardsCycle,
            ["day"] = day,
            ["overallDay"] = overallDay,
            ["cycleLength"] = cycleLength,
            ["virtualGood"] = currenty,
            ["amount"] = amount,
            ["origin"] = origin,
            ["MaxSharkProgression"] = MaxProgression,
        });

    /// <summary>
    /// Holds the caller's values alone, with no balance or progress, so the state of the player has
    /// to come from other events.
    /// </summary>
    public override void ReportIncomingReward(string? rewardCode, string? rewardSku, int rewardAmount) =>
        Report("General.IncomingRewardsCollected", () => new()
        {
            ["rewardCode"] = rewardCode,
            ["rewardSku"] = rewardSku,
            ["rewardAmount"] = rewardAmount,
        });

    // ---- winter

    public override void ReportXmasPinataShown(string? action) =>
        Report("game.xmas.pinata", () => new() { ["action"] = action, ["gameLoopXmas"] = m_GameLoopCount });

    /// <summary>
    /// gameLoopXmas is the ordinary m_GameLoopCount under another key, as in the other winter
    /// events, so it can be matched with GameLoop of the run events. It does not count winter runs
    /// separately.
    /// </summary>
    public override void ReportXmasPinataReward(string? itemType) =>
        Report("game.xmas.pinata.reward", () => new() { ["itemType"] = itemType, ["gameLoopXmas"] = m_GameLoopCount });

    public override void ReportXmasTreePartCollected(string? partName) =>
        Report("game.xmas.part.collect", () => new() { ["partName"] = partName, ["gameLoopXmas"] = m_GameLoopCount });

    /// <summary>
    /// giftCount is the total that the caller passes; nothing is added up here, so reporting the
    /// same total twice must not be read as two sums.
    /// </summary>
    public override void ReportXmasTotalGiftsCollected(int giftsCollected, bool sleighUsed) =>
        Report("game.xmas.gift.collect", () => new()
        {
            ["giftCount"] = giftsCollected,
            ["gameLoopXmas"] = m_GameLoopCount,
            ["sleighUsed"] = sleighUsed,
        });

    // ---- the trophy road and the clean-up

    public override void ReportTrophyRoadPopup(string? eventSku, string? origin) => Report("game.trophyRoadPopup", () => new()
    {
        ["eventSku"] = eventSku,
        ["origin"] = origin,
        ["coinsBalance"] = Sharks.Currency,
        ["gemsBalance"] = Sharks.PremiumCurrency,
        ["maxSharkProgress"] = MaxProgression,
    });

    /// <summary>
    /// Describes the map pieces alone. Progress is not part of this record, though the reward event
    /// below has it.
    /// </summary>
    public override void ReportTrophyRoadMapFragments(string? eventSku, int mapFragmentCounter, string? mapFragmentPosition,
        int numRuns) => Report("game.trophyRoadMapFragments", () => new()
        {
            ["eventSku"] = eventSku,
            ["mapFragmentCounter"] = mapFragmentCounter,
            ["mapFragmentPosition"] = mapFragmentPosition,
            ["numRuns"] = numRuns,
        });

    /// <summary>
    /// Tells which reward was paid and after how many pieces and runs; the caller counts both, and
    /// progress is added from shared state.
    /// </summary>
    public override void ReportTrophyRoadRewardCollected(string? eventSku, int numMapPieces, string? rewardSku, int rewardAmount,
        int numRuns) => Report("game.trophyRoadRewardCollected", () => new()
        {
            ["eventSku"] = eventSku,
            ["numMapPieces"] = numMapPieces,
            ["rewardSku"] = rewardSku,
            ["rewardAmount"] = rewardAmount,
            ["numRuns"] = numRuns,
            ["maxSharkProgress"] = MaxProgression,
        });

    /// <summary>
    /// Has the same context as the trophy road popup but no eventSku, so it cannot be tied to one
    /// event by its SKU.
    /// </summary>
    public override void ReportREZPopup(string? origin) => Report("game.REZPopup", () => new()
    {
        ["origin"] = origin,
        ["coinsBalance"] = Sharks.Currency,
        ["gemsBalance"] = Sharks.PremiumCurrency,
        ["maxSharkProgress"] = MaxProgression,
    });

    /// <summary>
    /// The record describes the meeting by zone, shark and progress, so two bosses met in one zone
    /// by the same shark give equal records.
    /// </summary>
    public override void ReportREZBoss(string? sharkName, string? trashBossName, string? mapZone) =>
        Report("gameplay.REZBoss", () => new()
        {
            ["mapZoneName"] = mapZone,
            ["sharkName"] = sharkName,
            ["maxSharkProgress"] = MaxProgression,
        });

    /// <summary>
    /// GameLoop is sent here and in the end event, which lets a start be paired with its end. The
    /// counter must therefore not move between the two calls.
    /// </summary>
    public override void ReportREZStart(string? sharkName) => Report("gameplay.REZStart", () => new()
    {
        ["sharkName"] = sharkName,
        ["GameLoop"] = m_GameLoopCount,
        ["maxSharkProgress"] = MaxProgression,
    });

    /// <summary>
    /// The totals for bosses, zones and trash come from the caller, who has to gather them before
    /// the run's counters are reset.
    /// </summary>
    public override void ReportREZEnd(string? sharkName, int trashBossNb, int mapZoneNb, int trashCollected) =>
        Report("gameplay.REZEnd", () => new()
        {
            ["trashBossNb"] = trashBossNb,
            ["mapZoneNb"] = mapZoneNb,
            ["trashCollected"] = trashCollected,
            ["sharkName"] = sharkName,
            ["GameLoop"] = m_GameLoopCount,
            ["maxSharkProgress"] = MaxProgression,
        });

    // ---- invaders

    public override void ReportInvadersPopups(string? popUpName, string? action) => Report("Gameplay.InvadersPopups", () => new()
    {
        ["seasonID"] = mInvadersSessionId,
        ["popupName"] = popUpName,
        ["action"] = action,
        ["MaxSharkProgression"] = MaxProgression,
    });

    // ---- not sent in this edition

    public void ReportREZRewardsCollectedZELK(int trashCollected, string? rewardSku, int rewardAmount, int numRuns,
        int numRunsREZ, string? rewardType) => Report("game.REZRewardsCollected", () => new()
        {
            ["trashCollected"] = trashCollected,
            ["rewardSku"] = rewardSku,
            ["rewardAmount"] = rewardAmount,
            ["maxSharkProgress"] = MaxProgression,
            ["numRuns"] = numRuns,
            ["numRunsREZ"] = numRunsREZ,
        });

    /// <summary>
    /// The time left is held at 0 or above: 120 seconds stay 120, while a season that ended 30
    /// seconds ago gives 0 and not -30. SharkInvadersManager is asked when the record is built, so
    /// its instance has to exist by then.
    /// </summary>
    public void ReportInvadersBattleResultZELK(string? invaderIA, string? sharkName, string? result, string? killStreak,
        string? spawnerSku, string? coordinates) => Report("Gameplay.InvadersResults", () => new()
        {
            ["seasonID"] = mInvadersSessionId,
            ["seasonTimeLeft"] = Math.Max(0, SharkInvadersManager.Instance.GetSeasonSecondsLeft()),
            ["invaderIA"] = invaderIA,
            ["sharkName"] = sharkName,
            ["result"] = result,
            ["killStreak"] = killStreak,
            ["spawnerSku"] = spawnerSku,
            ["coordinates"] = coordinates,
            ["MaxSharkProgression"] = MaxProgression,
        });

    /// <summary>
    /// seasonID comes from mInvadersSessionId, as in the popup and battle events, so the three can
    /// be grouped by season. That field must be set before the reward is reported.
    /// </summary>
    public void ReportInvadersRewardsZELK(string? challengeID, string? rewardType, int quantity) =>
        Report("Gameplay.InvadersRewards", () => new()
        {
            ["seasonID"] = mInvadersSessionId,
            ["challengeID"] = challengeID,
            ["rewardType"] = rewardType,
            ["quantity"] = quantity,
            ["MaxSharkProgression"] = MaxProgression,
        });
}
