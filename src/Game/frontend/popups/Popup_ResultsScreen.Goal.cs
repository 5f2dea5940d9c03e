/// <summary>The player leaves with something to look forward to.</summary>
public partial class Popup_ResultsScreen
{
    private static string FindNextGoal()
    {
        var shark = Sharks.currentShark;
        while ((shark = Sharks.GetNextBasicSharkType(shark)) != SharkType.none)
        {
            if (Sharks.GetStats(shark) is not { progress.playLocked: true } next) continue;
            if (next.IsBuyLocked()) return string.Format(Localization.Get("FE_RESULTS_GOAL_OPEN"), Sharks.WhatIsMissingFor(shark));
            var missing = next.Cost - Sharks.Currency;
            return missing <= 0 ? string.Format(Localization.CurrentCultureInfo, Localization.Get("FE_RESULTS_GOAL_BUY"), next.LocalisedShortName)
                : string.Format(Localization.CurrentCultureInfo, Localization.Get("FE_RESULTS_GOAL_SAVE"), Number(missing), next.LocalisedShortName);
        }
        return "";
    }
}
