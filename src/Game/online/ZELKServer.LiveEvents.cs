/*
 * Answers events requests without a service: callbacks go through Answers.Later and receive an
 * empty list, false or null.
 */
using ZELK.LiveEvents;

/// <summary>The events service is not available yet, so every request to it fails.</summary>
public partial class ZELKServer
{
    public bool IsLogged => false;
    public ZELK.Server.Error? ErrorGetRunningEventsCommand => null;

    public string GetUserID() => "local";
    /// <summary>
    /// There is no success flag here, so a failure looks like an empty list.
    /// </summary>
    public void LiveEvents_DownloadLiveEvents(Action<List<ValueMap>> callback) => Answers.Later(() => callback([]));
    public void LiveEvents_SubmitScore(string scoreData, string displayName, Action<bool> callback) => Answers.Later(() => callback(false));
    /// <summary>
    /// The offset is zero on failure, which is also a possible real offset, so the flag must be
    /// read first.
    /// </summary>
    public void LiveEvents_GetServerTimeOffset(Action<bool, TimeSpan> callback) => Answers.Later(() => callback(false, default));

    public void LiveEvents_RequestOutstandingReward(string scoreData, Action<bool, LiveEventsManager.OutstandingReward[]?> callback) =>
        Answers.Later(() => callback(false, null));

    public void LiveEvents_RequestLeaderboardEntries(LiveEvent liveEvent, Action<bool, Leaderboard.Entry[]?> callback) =>
        Answers.Later(() => callback(false, null));
}
