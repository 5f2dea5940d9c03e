/*
 * Pays reward steps and reports them. Grant does the paying for them: it chooses between the main
 * and the alternative reward, marks the step and returns what was given as a Granted. GiveReward
 * then starts the flight of the money itself, while the REZ and invader variants add to sums owned
 * by the caller. No method here asks whether mGiven is already set, so a caller must pass a step
 * only once.
 */
using Reward = LiveEventCollectablesManager.LiveEventCollectables.Reward;

/// <summary>Pays the steps of all roads: the campaign's, the clean-up's and the invaders'.</summary>
public sealed partial class LiveEventCollectablesManager
{
    private const string PaidPrefix = "Extra-";

    /// <summary>What a step has really given.</summary>
    private readonly record struct Granted(string Sku, int Amount, bool IsAlternative)
    {
        public bool IsCoins => Sku == Payout.Coins;
        public bool IsMoney => IsCoins || IsGems;
        /// <summary>
        /// An alternative that is not coins counts as gems whatever its sku, so it is never paid as
        /// an item. An AltAmount of 20 then gives 20 gems.
        /// </summary>
        public bool IsGems => !IsCoins && (IsAlternative || Sku == Payout.Gems);
    }

    public void GiveReward(Reward reward, Vector3 pos, bool isGGJam)
    {
        // Grant pays without showing anything, so the flight has to be started separately.
        var granted = Grant(reward);
        if (granted.IsMoney) Payout.Fly(granted.IsGems, granted.Amount, pos);
        // The flag changes only the report, not the payment. With no current campaign, a step
        // outside the clean-up is paid but not reported.
        if (isGGJam) ReportCleanUpStep(granted, "");
        else if (m_currentLiveEvent is { } campaign)
        {
            ZELKAnalytics.ReportTrophyRoadRewardCollected(campaign.m_sku, campaign.m_totalItemsCollected, granted.Sku, granted.Amount, campaign.RunNumber);
        }
    }

    /// <summary>Adds what it gave to the two sums, which the caller lets fly. A flight of its own would count twice on the bar.</summary>
    public void GiveRewardREZ(Reward reward, Vector3 pos, bool normalReward, ref int coinAmount, ref int gemAmount)
    {
        var granted = Grant(reward);
        var source = normalReward ? "REZ7Days_normal" : "REZ7Days_extra";
        // CountCurrency reports coins and gems itself, so only an item is left to report here. The
        // step's own report follows in both cases.
        if (!CountCurrency(granted, source, ref coinAmount, ref gemAmount)) ZELKAnalytics.ReportOtherCollectedWithStrSource(1, granted.Sku, source);
        ReportCleanUpStep(granted, normalReward ? "" : PaidPrefix);
    }

    public void GiveRewardBYInvader(Reward reward, Vector3 pos, bool normalReward, ref int coinAmount, ref int gemAmount)
    {
        var granted = Grant(reward);
        // The answer is not needed: an item gets only the invader report below.
        CountCurrency(granted, normalReward ? "invader_normal" : "invader_extra", ref coinAmount, ref gemAmount);
        ZELKAnalytics.ReportInvadersRewards(SharkInvadersManager.EChallenge.Season, (normalReward ? "" : PaidPrefix) + granted.Sku, granted.Amount);
    }

    /// <summary>
    /// These gems belong to no Reward, so nothing is marked as given here.
    /// </summary>
    public void GiveGemsBYGetHonorPanel(int gemNum, Vector3 pos, REZManager.GetHonorPanelType getHonorPanelType, int honorNum)
    {
        Payout.Money(true, gemNum, from: pos);
        var source = getHonorPanelType == REZManager.GetHonorPanelType.domiRoad_1 ? "Points_normal" : "Points_extra";
        ZELKAnalytics.ReportHonorsCollected(honorNum, source);
        ZELKAnalytics.ReportGemsCollectedWithStrSource(gemNum, source);
    }

    private static Granted Grant(Reward reward)
    {
        // Ownership must be asked before the payout, or an item just given would count as owned
        // already and turn into its alternative.
        var granted = GameProgress.OwnsReward(reward.mSku) ? new Granted(reward.mAltSku, reward.mAltAmount, true)
            : new Granted(reward.mSku, reward.mAmount, false);
        (reward.mGiven, reward.mGivenType) = (true, granted.IsAlternative ? "AltReward" : "FirstReward");
        // An item is paid once whatever its Amount, though the Granted still carries that number
        // to the reports.
        if (granted.IsMoney) Payout.Money(granted.IsGems, granted.Amount, shown: SharkStats.EAddCurrencyMode.None);
        else Payout.Item(granted.Sku, 1);
        return granted;
    }

    /// <summary>False for an item.</summary>
    private static bool CountCurrency(Granted granted, string source, ref int coins, ref int gems)
    {
        // Amounts are added, not set, so one pair of sums can run through several steps; the
        // caller sets their start.
        if (granted.IsCoins)
        {
            coins += granted.Amount;
            ZELKAnalytics.ReportCoinsCollectedWithStrSource(granted.Amount, source);
        }
        else if (granted.IsGems)
        {
            gems += granted.Amount;
            ZELKAnalytics.ReportGemsCollectedWithStrSource(granted.Amount, source);
        }
        return granted.IsMoney;
    }

    private static void ReportCleanUpStep(Granted granted, string prefix)
    {
        var cleanUp = REZManager.Instance;
        // The first of the two run counts is what has passed since the last counted runs: with 20
        // loops done, a start at 12 and 5 runs counted, it is 3.
        ZELKAnalytics.ReportREZRewardsCollected((int)cleanUp.GarbageCollected, prefix + granted.Sku, granted.Amount,
            ZELKAnalytics.m_GameLoopDone - cleanUp.StartedAtRun - cleanUp.GameRunsDone, cleanUp.GameRunsDone);
    }
}
