/*
 * Talks to the events service about running events, scores, the server's time, prizes and the
 * leaderboard. Every request goes through AskEvents, which adds its fields to the common form and
 * runs a command; the handler given to it checks the reply and calls the caller back. A failure
 * shows there as false, null or an empty list, while the error itself goes to the log or, for the
 * running events, to the qzm callback.
 */
using System.Globalization;
using System.Linq;
using ZELK;
using ZELK.LiveEvents;
using ZELK.Server;
using OutstandingReward = ZELK.LiveEvents.LiveEventsManager.OutstandingReward;

/// <summary>The events service.</summary>
public sealed partial class ZELKServer
{
    private const string ClaimTag = DEBUG_TAG + "Claim-Any-Reward-To-Server...", TimeTag = DEBUG_TAG + "Refresh-Server-Time request...";

    /// <summary>The list is empty after any failure; <see cref="ErrorGetRunningEventsCommand"/> tells that from a quiet week.</summary>
    public void LiveEvents_DownloadLiveEvents(Action<List<ValueMap>> callback) =>
        LiveEvents_DownloadLiveEventsZELK(callback, error => ErrorGetRunningEventsCommand = error);

    public void LiveEvents_DownloadLiveEventsZELK(Action<List<ValueMap>> callback, Action<Error?>? qzm) =>
        AskEvents(mRunningEventsCommand, [("gameDataID", "-1")], (error, result) =>
        {
            // This comes before the list, so the callback already finds
            // ErrorGetRunningEventsCommand set for this request; a null error clears the former
            // one.
            qzm?.Invoke(error);
            callback(error == null && result!.GetValueOrDefault("runningEvents") is List<object?> events ? [.. events.OfType<ValueMap>()] : []);
        });

    /// <summary>
    /// True needs both a command without error and a success flag in the reply that reads as true;
    /// a missing flag gives false.
    /// </summary>
    public void LiveEvents_SubmitScore(string scoreData, string displayName, Action<bool>? callback) =>
        AskEvents(mSubmitScore, [("network", "BFO"), ("eventScoreData", scoreData), ("name", displayName)], (error, result) =>
        {
            if (error != null) ZELKLogger.LogError($"{DEBUG_TAG}Submit Scores ERROR: {error}");
            callback?.Invoke(error == null && Members.AsFlag(result!.GetValueOrDefault("success")) == true);
        });

    /// <summary>
    /// A field replaces a common parameter of the same name.
    /// </summary>
    private void AskEvents(Command command, (string Name, string? Value)[] fields, Commander.OnCompleteDG callback)
    {
        var form = GetCommonRequestParameters();
        foreach (var (name, value) in fields) form[name] = value;
        Commander.Instance.RunCommand(command, form, callback);
    }

    // ---- the time

    /// <summary>How far this computer's wall clock is ahead of the server's UTC: its zone and its error together.</summary>
    public void LiveEvents_GetServerTimeOffset(Action<bool, TimeSpan> callback) => AskEvents(mGetLiveEventsServerTime, [], (error, result) =>
    {
        // Every failure is logged as a warning; one that is unlikely to pass by itself is logged
        // as an error too.
        if (error != null) ZELKLogger.LogWarn($"{TimeTag} FAILED: {error}");
        if (error != null && !Error.IsInnocuousError(error)) NoTime(error.ToString());
        // The error is tested first, since the result may be null beside one. The zero offset that
        // goes with false is no measurement.
        if (error != null || ServerTimeIn(result!) is not { } serverTime)
        {
            callback(false, TimeSpan.Zero);
            return;
        }
        ZELKLogger.LogInfo(TimeTag + " SUCCESS");
        // With 12:00 UTC on the server and 14:01 on this clock the offset is 2:01, and local time
        // minus the offset gives server time. The reply's travelling time is included.
        callback(true, Clock.LocalNow - serverTime);
    });

    /// <summary>
    /// The instant comes from unixTimestamp alone; dateTime must merely be present and not empty.
    /// </summary>
    private static DateTime? ServerTimeIn(ValueMap result)
    {
        if (!Commander.IsValidResponse(result, "dateTime", "unixTimestamp")) return NoTime("No date time or utcTime");
        var stamp = Members.AsText(result["unixTimestamp"]);
        if (string.IsNullOrEmpty(Members.Text(result, "dateTime")) || string.IsNullOrEmpty(stamp))
            return NoTime("Got empty or null dateTime or unixTimestamp");
        // FromUnixTimeSeconds throws outside the years 1 to 9999, so the range is checked before
        // the call.
        var isInstant = long.TryParse(stamp, CultureInfo.InvariantCulture, out var seconds)
            && seconds >= DateTimeOffset.MinValue.ToUnixTimeSeconds() && seconds <= DateTimeOffset.MaxValue.ToUnixTimeSeconds();
        return isInstant ? DateTimeOffset.FromUnixTimeSeconds(seconds).UtcDateTime : NoTime("The unixTimestamp is no instant");
    }

    /// <summary>
    /// The result is always null, which lets a failing branch log and return in one expression.
    /// </summary>
    private static DateTime? NoTime(string why)
    {
        ZELKLogger.LogError($"{DEBUG_TAG}RefreshServerTime Error: {why}");
        return null;
    }

    // ---- prizes

    public void LiveEvents_RequestOutstandingReward(string scoreData, Action<bool, OutstandingReward[]?> callback) =>
        LiveEvents_RequestOutstandingRewardZELK(scoreData, callback, "totalEntries", 0);

    /// <summary>
    /// onTierIndexKey names the member that is read as the total, and fakeTierIndex is copied into
    /// each reward without a look at the reply.
    /// </summary>
    public void LiveEvents_RequestOutstandingRewardZELK(string scoreData, Action<bool, OutstandingReward[]?> callback, string onTierIndexKey, int fakeTierIndex)
    {
        ZELKLogger.LogInfo(ClaimTag);
        AskEvents(mClaimEventRewards, [("userScoreData", scoreData)], (error, result) =>
        {
            List<OutstandingReward> rewards = [];
            // The first error wins: that of the command, then a missing rewardData, then an
            // unreadable one. The indexer is reached only when the member exists.
            error ??= MissingParameterError.Construct(result!, "rewardData") ?? ReadRewards(result!["rewardData"], onTierIndexKey, fakeTierIndex, rewards);
            ZELKLogger.LogInfo(error == null ? $"{ClaimTag} SUCCESS ({rewards.Count} liveEvents to reward)" : $"{ClaimTag} ERROR: {error}");
            if (error != null) LogClaimError(error);
            // Rewards read before a failure are dropped with it. Null therefore means failure, and
            // an empty array means that nothing is due.
            callback(error == null, error == null ? [.. rewards] : null);
        });
    }

    /// <summary>An incomplete reward is skipped; one whose numbers are none fails the whole reply.</summary>
    private static Error? ReadRewards(object? rewardData, string totalKey, int tierIndex, List<OutstandingReward> rewards)
    {
        if (rewardData is not ValueMap byEvent) return new InvalidServerResponseError("rewardData is no object");
        foreach (var (eventId, value) in byEvent)
        {
            // A value that is no object counts as an empty one, so the next check logs what it
            // lacks and skips it.
            var reward = value as ValueMap ?? [];
            // Holds has to come before the indexer, which would throw on an absent member. A prize
            // that cannot be parsed is skipped as well.
            if (!Holds(reward, "DailyEventRewardData") || PrizeTier.Parse(reward["DailyEventRewardData"] as ValueMap) is not { } prize) continue;
            if (!Holds(reward, "score", "position", totalKey)) continue;
            if ((Members.AsInt(reward["score"]), Members.AsInt(reward["position"]), Members.AsInt(reward[totalKey]))
                is not ({ } score, { } position, { } total)) return new InvalidServerResponseError($"The rank in {eventId} is no number");
            rewards.Add(new OutstandingReward(eventId, prize, score, position, total, tierIndex));
        }
        return null;
    }

    /// <summary>
    /// Besides answering, this logs the missing names, so a reward skipped for them leaves a trace.
    /// </summary>
    private static bool Holds(ValueMap reward, params string[] names)
    {
        if (MissingParameterError.Construct(reward, names) is not { } missing) return true;
        LogClaimError(missing);
        return false;
    }

    private static void LogClaimError(Error error) => ZELKLogger.LogError($"{DEBUG_TAG}claimEventRewards ERROR: {error}");

    // ---- the board

    /// <summary>The rows are handed to the event first, and the answer is what it keeps of them.</summary>
    public void LiveEvents_RequestLeaderboardEntries(LiveEvent liveEvent, Action<bool, Leaderboard.Entry[]?> callback)
    {
        // Scores below 1 are sent as -1: 0 becomes "-1", while 250 stays "250".
        var score = (liveEvent.ScoreToPost >= 1 ? liveEvent.ScoreToPost : -1).ToString(CultureInfo.InvariantCulture);
        AskEvents(mGetLeaderboard, [("eventID", liveEvent.EventId), ("score", score)], (error, result) =>
        {
            if (error != null || result!.GetValueOrDefault("leaderboard") is not List<object?> rows)
            {
                ZELKLogger.LogError(DEBUG_TAG + (error?.ToString() ?? "Malformed response data!"));
                callback(false, null);
                return;
            }
            // Rows that are no objects are dropped, and the last OfType removes the nulls that
            // Parse gives, so the event receives only real entries.
            liveEvent.OnLeaderboardRetrieved([.. rows.OfType<ValueMap>().Select(row => Leaderboard.Entry.Parse(liveEvent, row)).OfType<Leaderboard.Entry>()]);
            callback(true, liveEvent.CachedLeaderboardEntries);
        });
    }
}
