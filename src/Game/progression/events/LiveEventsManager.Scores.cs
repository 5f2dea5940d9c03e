/*
 * Sends scores to the server, fetches leaderboards and pays out prizes for ended events.
 * CheckForLiveEventRewardPopup posts dirty scores first and then asks for outstanding rewards,
 * which collect in mOutstandingRewards; TryDisplayLiveEventRewardPopup takes them out one at a
 * time. Server answers arrive through callbacks, so events are looked up again by id, since the
 * list may have been rebuilt meanwhile.
 */
namespace ZELK.LiveEvents;

/// <summary>Scores go to the server; boards and prizes come back.</summary>
public sealed partial class LiveEventsManager
{
    private const string NameLetters = "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";
    private const int NameLength = 8;
    private const float SecondsBeforePrizeFlies = 0.2f;

    /// <summary>
    /// The name is made on the first read and stored, so later reads give the same one.
    /// </summary>
    public string OfflineDisplayName => m_offlineDisplayName != "" ? m_offlineDisplayName : m_offlineDisplayName = GenerateRandomPlayerName();

    public string GetDisplayName() => SocialPlatform.InstanceForCloudSave.GetUserName() is { Length: > 0 } name ? name : OfflineDisplayName;

    public static string GenerateRandomPlayerName()
    {
        var chance = new Random(Dice.NewId().GetHashCode());
        return string.Format(Localization.Get("FE_GAMESPARKS_GENERIC_PLAYER"), chance.GetString(NameLetters, NameLength));
    }

    public static string GetScoreData(List<LiveEvent> events)
    {
        var scores = new ValueMap();
        foreach (var liveEvent in events) scores[liveEvent.EventId] = liveEvent.ScoreToPost;
        return Json.Write(scores);
    }

    /// <summary>What is not accepted now stays marked, and goes with the next post.</summary>
    public void PostAllDirtyScores(Action<bool> callback, bool forceToPost)
    {
        if (!mEnabled || !ZELKServer.Instance.IsLogged) { callback(false); return; }
        var events = m_liveEvents.FindAll(liveEvent => forceToPost || liveEvent.DirtyScore);
        if (events.Count == 0) { callback(true); return; }
        // Remembers what was sent, because a score may change before the answer. If 120 was posted
        // and the event now holds 150, it stays dirty and the next post takes 150.
        var posted = events.ConvertAll(static liveEvent => (liveEvent.EventId, liveEvent.ScoreToPost));
        ZELKServer.Instance.LiveEvents_SubmitScore(GetScoreData(events), GetDisplayName(), success =>
        {
            foreach (var (id, score) in posted)
                if (success && FindPersistentEvent(id) is { } liveEvent && liveEvent.ScoreToPost == score) liveEvent.OnScorePosted();
            callback(success);
        });
    }

    /// <summary>Contests that have ended, and may still have a prize for the player.</summary>
    public List<LiveEvent> Owing => m_liveEvents.FindAll(static liveEvent => liveEvent.IsOwing);

    /// <summary>Prizes of which the server has told.</summary>
    public IReadOnlyList<OutstandingReward> OutstandingRewards => mOutstandingRewards;

    /// <summary>The server has been asked how an old contest ended.</summary>
    private bool isResultAwaited;

    public void CheckForLiveEventRewardPopup()
    {
        // Set before the requests because a callback can come at once. The rewards are asked for
        // even if the post fails, and the flag is cleared whatever the answer.
        isResultAwaited = Owing.Count > 0;
        PostAllDirtyScores(_ => UpdateOutstandingRewards(_ => isResultAwaited = false), false);
    }

    public void UpdateOutstandingRewards(Action<bool> callback)
    {
        var owing = Owing;
        if (!mEnabled || owing.Count == 0) { callback(false); return; }
        ZELKServer.Instance.LiveEvents_RequestOutstandingReward(GetScoreData(owing), (success, rewards) =>
        {
            // A reward for an unknown event is dropped, and one that already waits is not added
            // twice, so repeated checks do not pile up prizes.
            foreach (var reward in success ? rewards ?? [] : [])
                if (FindPersistentEvent(reward.LiveEventID) != null && !mOutstandingRewards.Contains(reward)) mOutstandingRewards.Add(reward);
            callback(success);
        });
    }

    /// <summary>This edition has no window for an event's end.</summary>
    public bool TryDisplayLiveEventFinishedPopup() => false;

    /// <summary>Shows and pays the first prize that waits.</summary>
    public bool TryDisplayLiveEventRewardPopup()
    {
        if (mOutstandingRewards.Count == 0) return false;
        var reward = mOutstandingRewards[0];
        // The reward leaves the queue before it is checked: one whose event is unknown or already
        // claimed is discarded with false, and the next call looks at the one after it.
        mOutstandingRewards.RemoveAt(0);
        if (FindPersistentEvent(reward.LiveEventID) is not { ClaimedReward: false } won) return false;
        var prize = reward.Prize.ForPlayer();
        var popup = PopupManager.Instance.GetPopup<Popup_LiveEventReward>(PopupManager.EPopupType.LiveEventReward);
        popup.Setup(won, reward with { Prize = prize });
        popup.ShowPopup(null);
        prize.GrantReward(won.EventId, "obsolete");
        // The claim is marked right after the grant and saved below, because ClaimedReward is what
        // stops a second payment here.
        won.OnClaimedReward();
        FlyPrize(prize, popup.Thing.Position);
        Deza.SaveGame(false);
        return true;
    }

    private static void FlyPrize(PrizeTier prize, Vector3 from)
    {
        // Only one currency flies: coins when there are any, otherwise gems. A prize of 500 coins
        // and 10 gems sends the coins alone, and an item alone sends nothing.
        var (amount, currency) = prize.CoinsRewardAmount > 0 ? (prize.CoinsRewardAmount, CurrencyManager.ECurrencyType.Coins)
            : (prize.GemsRewardAmount, CurrencyManager.ECurrencyType.Gems);
        if (amount > 0) CurrencyManager.Instance.OrNone()?.PlayDelayedCurrencies(from, amount, currency, SecondsBeforePrizeFlies, null);
    }

    public void RequestLeaderboardEntries(LiveEvent liveEvent, Action<bool, Leaderboard.Entry[]?> callback)
    {
        if (!mEnabled) callback(false, []);
        else if (liveEvent is { LeaderboardIsDirty: false, CachedLeaderboardEntries: { } cached }) callback(true, cached);
        else ZELKServer.Instance.LiveEvents_RequestLeaderboardEntries(liveEvent, callback);
    }
}
