/*
 * Lists what the game owes the player at this moment, read anew from its managers at each call.
 * Places pairs each place with a test, CanTell, and a lister, All; the test has to pass first,
 * since a lister goes straight to managers that may not be ready. OwedWatch keys the dues of a
 * place by name and compares them from look to look, so a name must be unique within its place and
 * stay the same while the reward waits. Undelivered and Household stand beside the table: one
 * finds paid orders that the store lacks, the other gives a number that is only compared for
 * change.
 */
using System.Linq;
using QZM;
using SharkTide.Outside.edition.duels;
using SharkTide.Outside.partner;
using ZELK.IAP;
using ZELK.LiveEvents;
using Step = LiveEventCollectablesManager.LiveEventCollectables.Reward;

namespace SharkTide.Driver;

/// <summary>Asks all who may owe the player something.</summary>
public static class OwedRewards
{
    /// <summary>Paid orders that the game has never handed out.</summary>
    public static IEnumerable<Ledger.Order> Undelivered => Parties.Get<Ledger>().Orders.ToArray().Where(static order => !Store.HasOrder(order.Id));

    /// <summary>Changes with what only the sharks' home knows: its heads, and who is on his way.</summary>
    public static long? Household() => !Home.Enabled || !QZMManager.Instance.missionDiscovery.Alive() ? null
        : QZMSharkCameraManager.Instance.HeldHeads().Sum(static head => (long)head.m_num * head.m_level * (1 + (int)head.m_nameId))
            + 1_000_000_007L * QZMManager.Instance.missionDiscovery.missions.Count(static mission => mission.hasExplorer)
            + 10_000_000_019L * Home.m_pubReward.Count(static slot => slot.IsOccupied);

    /// <summary>
    /// These are properties, so each read fetches the present instance and none is held on to here.
    /// </summary>
    private static QZMSharkHomeManager Home => QZMSharkHomeManager.Instance;
    private static REZManager Jam => REZManager.Instance;
    private static SharkInvadersManager Invaders => SharkInvadersManager.Instance;
    private static InAppPurchase Store => InAppPurchase.Instance;
    private static QZMPVPManager Duels => QZMPVPManager.Instance;

    /// <summary>One that is over still pays, until the next one begins.</summary>
    private static bool HadSeason => Invaders.GetMissions().Length > 0;

    /// <summary>
    /// The server's time, by which pub tasks, expeditions and the end of the daily tasks are
    /// reckoned; the weekend's pack goes by Clock instead.
    /// </summary>
    private static DateTime Now => ServerTimeManager.Instance.Now;

    /// <summary>
    /// Who has not read his part of the save yet, or has not heard from his server, cannot tell. Nor can a copy from a shop that does
    /// not give the reward: a visitor's is one.
    /// </summary>
    public static readonly (string Place, Func<bool> CanTell, Func<IEnumerable<OwedReward>> All)[] Places =
    [
        ("in the radio", static () => Home.Enabled, Radio),
        ("in the pub", static () => Home.Enabled, Pub),
        ("at the expeditions", static () => QZMManager.Instance.missionDiscovery.Alive(), Expeditions),
        ("of a video that was watched", static () => Home.Enabled && QZMManager.Instance.missionDiscovery.Alive(), Videos),
        ("among the daily tasks", static () => QZMManager.Instance.DailySharkController.OrNone() is { isActive: true }, Tasks),
        ("in the daily chest", static () => ServerTimeManager.Instance.isReady, Chest),
        ("in the clean-up", static () => Jam.Enabled, CleanUp),
        ("on the road of honor", static () => Jam.Enabled && HadSeason, Road),
        ("at the invaders' challenges", static () => true, Challenges),
        ("for those who have paid", static () => QZMManager.Instance.totalRechargeCount > 0, Recharge),
        ("of the weekend's pack", static () => true, WeekendGems),
        ("of a contest", static () => LiveEventsManager.Instance.HasPopulated, Contests),
        ("of a duel", static () => Duels.IsAllPrepareTaskSuccessed(), Matches),
        ("of a privilege card", static () => CardManager.Instance is var cards && (cards.cardWeekly.hasCard || cards.cardMonthly.hasCard), Cards),
        ("for a real name", static () => QZMKidsValidate.RewardEnable, RealName),
        ("of a run", static () => true, Run),
    ];

    /// <summary>
    /// The index of the slot is part of the name, so two slots with the same reward stay two dues.
    /// A slot whose reward has no configuration is left out.
    /// </summary>
    private static IEnumerable<OwedReward> Radio() =>
        from slot in Home.m_sharkReward.Index()
        where slot.Item.mComplete && Home.GetRadioRedwardConfig(slot.Item.mName) != null
        let reward = Home.GetRadioRedwardConfig(slot.Item.mName)!
        select OwedReward.Of($"{slot.Index} {reward.mName}", reward.mSku, reward.mAmount);

    /// <summary>
    /// Lists tasks under way too. The multiplier counts only for money: 200 coins times 3 are owed
    /// as 600, while any other reward stays one thing.
    /// </summary>
    private static IEnumerable<OwedReward> Pub() =>
        from slot in Home.m_pubReward.Index()
        where slot.Item.IsOccupied && Home.GetPubRedwardConfig(slot.Item.mName) != null
        let task = Home.GetPubRedwardConfig(slot.Item.mName)!
        select OwedReward.Of($"{slot.Index} {task.mName}", task.mSku, task.mAmount * slot.Item.mMulNum) with
        {
            // Time that has run out is enough, even if the slot is not marked complete yet.
            // OwedWatch books a due only once it is ready, and keeps it from then on.
            IsReady = slot.Item.mComplete || slot.Item.IsTimeUp(Now),
            MayBeGivenUp = true,
        };

    /// <summary>
    /// The explorer belongs to the name, so the same mission with another explorer is a new due and
    /// does not hide the loss of the old one.
    /// </summary>
    private static IEnumerable<OwedReward> Expeditions() =>
        from mission in QZMManager.Instance.missionDiscovery.missions
        where mission.hasExplorer
        select OwedReward.Of($"{mission.id} {mission.explorer}", mission.rewardBase.type, mission.rewardBase.amount) with
        {
            // A card that says so stays, and pays, while the server cannot be asked.
            IsReady = ServerTimeManager.Instance.isReady && mission.hasCompleted(Now),
            MayBeGivenUp = true,
        };

    /// <summary>For a task or a journey that has not begun.</summary>
    private static IEnumerable<OwedReward> Videos() =>
        from video in ((string Name, bool IsPaid)[])[("pub task", Home.isPubTaskPaid), ("seat", QZMManager.Instance.missionDiscovery.isSeatPaid)]
        where video.IsPaid
        select new OwedReward(video.Name, 0, 0, 1);

    private static IEnumerable<OwedReward> Tasks() =>
        from task in QZMManager.Instance.DailySharkController.Tasks
        where task.canClaim && !DailySharkController.IsOver
        select OwedReward.Of(task.TID, task.reward.key, task.RewardAmount) with
        {
            // The time left is measured on one clock and added to UTC, because HasEnded compares
            // with the server's UTC. If it is 21:00 by Now and the day ends at 24:00, three hours
            // are left, and at 13:00 UTC the end is 16:00 UTC.
            End = ServerTimeManager.Instance.UtcNow + (DailySharkController.EndOfDay(Now) - Now),
            EndsByServer = true,
        };

    /// <summary>
    /// Its days are those since the last one that was paid. A later stamp takes some away, which only a payment may do; an earlier one,
    /// after a clock was set back, takes none.
    /// </summary>
    private static IEnumerable<OwedReward> Chest()
    {
        // Asked first, since it may correct the stamp.
        var isReady = DailyRewardManager.Instance.CalcDailyRewardDaysPassed() >= 1;
        // Counted back from the last moment of the calendar, so that a later stamp gives fewer
        // things, which Less reports as a loss. The number changes when the stamp passes midnight:
        // moved from 10:00 to 22:00 of one day it stays, moved to 01:00 of the next it is one
        // less.
        return [new OwedReward("days", 0, 0, (DateTime.MaxValue - GameProgress.BizLogic.m_dailyRewardLastCollected).Days) { IsReady = isReady }];
    }

    private static IEnumerable<OwedReward> CleanUp()
    {
        // Either proof of the pass will do. Without one the paid track counts as reached up to
        // step 0 and yields nothing.
        var hasPass = Store.isPurchased(QZMMenu_SevenDChallenge.PassId) || RoadProducts.HoldsMarker(QZMMenu_SevenDChallenge.PassId);
        // The prefix keeps the tracks apart: the first steps are "1" and "paid 1". Equal names
        // would make OwedWatch's dictionary throw.
        return Steps(Jam.GetRewards(), Jam.GetRewardIndex(), "").Concat(Steps(Jam.GetIAPRewards(), hasPass ? Jam.GetIAPRewardIndex() : 0, "paid "));
    }

    private static IEnumerable<OwedReward> Road()
    {
        // Saved honor and the kills counted by the invaders' manager together decide how far both
        // tracks are reached. A missing key counts as 0.
        var honor = QZMTool.getUserDataByKey(QZMMenu_HegemonyRoad.INV_ADDITIVEHONOR_KEY, 0) + Invaders.GetTotalKillsAmount();
        var hasPass = QZMTool.getUserDataByKey(QZMMenu_HegemonyRoad.INV_PURCHASED_KEY, false);
        return Steps(Jam.GetInvaderRewards(), Jam.GetInvaderRewardIndex(honor), "")
            .Concat(Steps(Jam.GetInvaderIapRewards(), hasPass ? Jam.GetInvaderIAPRewardIndex(honor) : 0, "paid "));
    }

    /// <summary>
    /// The number reached is a count, not an index: 3 takes the steps at 0 to 2. Steps are numbered
    /// before the given ones are dropped, so with 1 and 3 given the one left is still "2". For a
    /// reward that the player owns already, the alternative is owed.
    /// </summary>
    private static IEnumerable<OwedReward> Steps(IReadOnlyList<Step> track, int reached, string kind) =>
        from step in track.Take(reached).Index()
        where !step.Item.mGiven
        let isOwned = GameProgress.OwnsReward(step.Item.mSku)
        select OwedReward.Of($"{kind}{step.Index + 1}", isOwned ? step.Item.mAltSku : step.Item.mSku, isOwned ? step.Item.mAltAmount : step.Item.mAmount);

    private static IEnumerable<OwedReward> Challenges() =>
        from mission in Invaders.GetMissions() where mission.IsComplete select new OwedReward($"{mission.mChallenge}", mission.mCoinsToRerward, 0, 0);

    /// <summary>Whoever has opened the campaign takes from it, also while the server's time is not known.</summary>
    private static IEnumerable<OwedReward> Recharge() => QZMApp.Instance.qzmIAPRechargeReward is var campaign
        && campaign.getRechargeActivityType(out _) is ActivityType.ComingSoon or ActivityType.Over ? []
        : from tier in campaign.iapRechargeRewardsList
          where !tier.isClaimed && QZMManager.Instance.totalRechargeCount >= tier.rechargeCount
          select OwedReward.Of(tier.rewardsID, tier.itemKey, tier.itemCount) with
          {
              // Both moments are saved as seconds since 1970 in UTC, so 86400 is the second of
              // January 1970. EndsByServer makes the start, too, be compared with the server's
              // clock.
              Start = DateTime.UnixEpoch.AddSeconds(QZMManager.Instance.rechargeStartTime),
              End = DateTime.UnixEpoch.AddSeconds(QZMManager.Instance.rechargeCloseTime),
              EndsByServer = true,
          };

    /// <summary>
    /// The purchase is stamped in local time, so the time left is taken against LocalNow and then
    /// added to UTC, by which HasEnded judges. If 48 hours were allowed and 20 have passed, the end
    /// is 28 hours from now. An offer at its end is no longer listed, and at that same moment
    /// HasEnded turns true for the copy in the book. MinValue stands for a pack that was not
    /// bought.
    /// </summary>
    private static IEnumerable<OwedReward> WeekendGems() =>
        from friday in QZMTool.getUserDataDictionaryByKey(UserDataKey.randomPackRoot)?.Keys ?? Enumerable.Empty<string>()
        let bought = QZMTool.getUserDataByKey(UserDataKey.randomPackPurchaseDateTime(friday), DateTime.MinValue)
        where bought != DateTime.MinValue && !QZMTool.getUserDataByKey(UserDataKey.randomPackGemsClaimed(friday), false)
        let end = Clock.UtcNow + (bought + QZMConfigValues.randomPackClaimGemsTimeSpan - Clock.LocalNow)
        where end > Clock.UtcNow
        select new OwedReward(friday, 0, QZMTool.getUserDataByKey(UserDataKey.randomPackGems(friday), 0), 0) { End = end };

    /// <summary>
    /// The one thing is there even while the prize is unknown and its sums are 0, so that the due
    /// is never empty.
    /// </summary>
    private static IEnumerable<OwedReward> Contests() =>
        from contest in LiveEventsManager.Instance.Owing
        let prize = LiveEventsManager.Instance.OutstandingRewards.FirstOrDefault(won => won.LiveEventID == contest.EventId).Prize
        select new OwedReward(contest.EventId, prize?.CoinsRewardAmount ?? 0, prize?.GemsRewardAmount ?? 0, 1)
        {
            // The reward begins when the contest's time is up. Kept as a moment rather than a
            // span, it lets IsToCome excuse a booked due after the clock was set back.
            Start = Clock.UtcNow + contest.TimeLeft,
            IsReady = prize != null,
        };

    private static IEnumerable<OwedReward> Matches()
    {
        // A player without a book has no matches. The copy keeps the loop apart from changes to
        // the book while the caller is still taking results.
        foreach (var told in DuelBook.Open.Find(Duels.UserID)?.Matches.ToArray() ?? [])
        {
            // What the book tells is put into the game's own kind of match first, so that the
            // game's own rules decide whether a reward waits and how much.
            var match = new QZMMatchVO();
            match.SetMatchInfo(told.Told());
            if (!PVPUIManager.Instance.hasAwaitReward(match)) continue;
            PVPUIManager.rewardQuantities(match, out var amount, out _);
            // A match that cost gems pays in gems, any other in coins. One that pays nothing is
            // left out, as Less could never find anything missing from it.
            if (amount > 0) yield return new OwedReward($"{match.matchId}", match.isPlayerCostGem ? 0 : amount, match.isPlayerCostGem ? amount : 0, 0);
        }
    }

    /// <summary>One thing for each of its days.</summary>
    private static IEnumerable<OwedReward> Cards() =>
        from card in (CardType[])[CardManager.Instance.cardWeekly, CardManager.Instance.cardMonthly]
        where card is { hasCard: true, remainingDays: > 0 }
        select new OwedReward($"{card.totalDays} days", 0, 0, card.remainingDays);

    /// <summary>
    /// Listed until it is claimed, but ready only when the validation allows it; before that
    /// OwedWatch does not book it.
    /// </summary>
    private static IEnumerable<OwedReward> RealName() =>
        !QZMTool.getUserDataByKey(UserDataKey.ANTIADDICTION_CLAIMED, false)
            ? [new OwedReward("gift", 0, 0, 1) { IsReady = QZMKidsValidate.DisableOrAutonym }] : [];

    /// <summary>
    /// Left out only when coins and gems are both 0, so 0 coins and 5 gems are still owed. The name
    /// is the constant below, the same for each look, so a fall from 300 coins to 100 shows as 200
    /// missing.
    /// </summary>
    private static IEnumerable<OwedReward> Run() => GameLogic.Unpaid is not (0, 0, _) and var (coins, gems, _) ? [new OwedReward(Of, coins, gems, 0)] : [];

    /// <summary>What a run has brought so far is saved with the purse.</summary>
    public const string Of = "what it has brought";
}
