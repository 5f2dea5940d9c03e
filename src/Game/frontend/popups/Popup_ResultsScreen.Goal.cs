/// <summary>The player leaves with something to look forward to.</summary>
public partial class Popup_ResultsScreen
{
    /// <summary>A shark that only wants coins comes before one that another has to open first.</summary>
    private static string FindNextGoal()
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
            : string.Format(Localization.CurrentCultureInfo, Localization.Get("FE_RESULTS_GOAL_SAVE"), Number(missing), next.LocalisedShortName);
    }
}
