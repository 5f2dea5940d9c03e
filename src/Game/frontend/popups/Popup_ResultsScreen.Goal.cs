/// <summary>The player leaves with something to look forward to.</summary>
public partial class Popup_ResultsScreen
{
    private static string FindNextGoal() => REZManager.Instance.mIsREZRun ? TellOfCleanUp()
        : QZM.DataVaderEdu.isTrial ? QZM.DataVaderEdu.WhoGrows(Sharks.currentShark) : FindNextShark();

    /// <summary>What was eaten on a clean-up dive, and the reward that it brings or leads to.</summary>
    private static string TellOfCleanUp()
    {
        var jam = REZManager.Instance;
        var eaten = string.Format(Localization.Get("FE_RESULTS_CLEANED"), jam.CollectedInRun, jam.GarbageThatCounts, jam.GarbageForAll);
        if (QZMMenu_SevenDChallenge.IsAnythingWaiting) return eaten + "\n" + Localization.Get("FE_RESULTS_CLEANED_REWARD");
        // The seven days may have ended during the dive.
        return jam.MissingForNextReward is > 0 and var missing && QZMMenu_SevenDChallenge.CalCanPlaySevenDChallenge()
            ? eaten + "\n" + string.Format(Localization.Get("FE_RESULTS_CLEANED_NEXT"), missing) : eaten;
    }

    /// <summary>A shark that only wants coins comes before one that another has to open first.</summary>
    private static string FindNextShark()
    {
        var (shark, locked) = (Sharks.currentShark, SharkType.none);
        while ((shark = Sharks.GetNextBasicSharkType(shark)) != SharkType.none)
        {
            if (Sharks.GetStats(shark) is not { progress.playLocked: true } next) continue;
            if (!next.IsBuyLocked()) return PriceOf(next);
            if (locked == SharkType.none) locked = shark;
        }
        // Both are named: the shark to play with, and the one that it brings.
        return Sharks.GetStats(locked) is not { } wanted ? ""
            : string.Format(Localization.Get("FE_RESULTS_GOAL_OPEN"), wanted.LocalisedShortName, Sharks.WhatIsMissingFor(locked));
    }

    private static string PriceOf(SharkStats.Stats next)
    {
        var missing = BuyingProgress.PriceInCoins(next) - Sharks.Currency;
        return missing <= 0 ? string.Format(Localization.CurrentCultureInfo, Localization.Get("FE_RESULTS_GOAL_BUY"), next.LocalisedShortName)
            : string.Format(Localization.CurrentCultureInfo, Localization.Get("FE_RESULTS_GOAL_SAVE"), Amounts.Of(missing), next.LocalisedShortName);
    }
}
