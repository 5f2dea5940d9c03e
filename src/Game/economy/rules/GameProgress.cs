/// <summary>
/// Rules that offers, settings, events and portals share: to whom something applies, and what a reward is.
/// </summary>
public static partial class GameProgress
{
    public const int JSONVersion = 3;
    public const string DATE_FORMAT = "yyyy-MM-dd";

    public enum EHiddenFor
    {
        Unknown, Children, Adults, Adults_AnalyticsIN, Adults_AnalyticsOUT, Adults_MarketingIN, Adults_MarketingOUT,
    }

    private static SharkStats Sharks => Deza._Instance._SharkStats;

    /// <summary>Whether a set of conditions applies to this player. A malformed one is logged with the tag and does not apply.</summary>
    public static bool MeetsCriteria(ValueMap dict, string DEBUG_TAG)
    {
        try { return new Criteria(dict, DEBUG_TAG).AreMet(); }
        catch (Exception e)
        {
            ZELK.ZELKLogger.LogError($"{DEBUG_TAG} PARSING Criteria values FAILED: '{e.Message}'");
            return false;
        }
    }

    /// <summary>Whether the player is one of the audiences in a list parted by commas.</summary>
    public static bool MustBeHiddenFor(string? commaValues)
    {
        var age = AgeGateManager.Instance;
        foreach (var part in (commaValues ?? "").Split(','))
        {
            var isHidden = MyUtils.ParseEnum(part, EHiddenFor.Unknown) switch
            {
                EHiddenFor.Children => age.IsUserAChild(),
                EHiddenFor.Adults => age.IsUserAnAdult(),
                EHiddenFor.Adults_AnalyticsIN => age.IsAdultWithAnalyticsAllowed(),
                EHiddenFor.Adults_AnalyticsOUT => age.IsAdultWithAnalyticsOUT(),
                EHiddenFor.Adults_MarketingIN => age.IsAdultWithMarketingAllowed(),
                EHiddenFor.Adults_MarketingOUT => age.IsAdultWithMarketingOUT(),
                _ => false,
            };
            if (isHidden) return true;
        }
        return false;
    }

    /// <summary>The player has paid money at least once.</summary>
    public static bool IAP_IsPayer() => ZELKAnalytics.HasPaidUserStatus();

    // ---- rewards: a shark's name, "Coins", "Gems", or the id of a shop item

    public static bool OwnsReward(string rewardSku)
    {
        if (Sharks.GetSharkNames().Contains(rewardSku))
        {
            return Sharks.GetStats(SharkStats.ParseSharkType(rewardSku)) is { progress.playLocked: false };
        }
        return rewardSku is not (Payout.Coins or Payout.Gems) && Deza._Instance._InventoryManager.HasBoughtItem(rewardSku);
    }

    /// <summary>Grants a reward. Coins and gems fly from the object, if there is one, to the currency bar.</summary>
    public static void ApplyReward(string rewardSku, int amount, Thing? transform) =>
        Payout.Give(rewardSku, amount, from: transform.OrNone()?.Position);

    /// <summary>The laboratory is open to everyone; whoever asks has seen it.</summary>
    public static bool IsLaboratoyAvailable() => BizLogic.m_hasEverUnlockedPimboLab = true;
}
