using ZELK;

/// <summary>What reports say of the sharks and the purse.</summary>
public static partial class ZELKAnalytics
{
    private const int FullGrownLevel = 10;

    /// <summary>By the number of the shark. Some reports use these names, others those of <see cref="SharkType"/>.</summary>
    public static readonly IReadOnlyList<string> SHARK_NAME =
    [
        "Reef", "Mako", "Hammerhead", "Tiger", "GreatWhite", "Megalodon", "Horror", "Ice", "Robo", "Alien", "Mosasaur",
        "XenoShark", "Pyro", "Box", "Narwhal", "MobyDick", "Ghost", "Dino", "Sharkeleon", "Wereshark", "Ruroru", "Vizizader",
        "Vudivuzed", "Kraken", "Zadirevo", "HammerheadEvolved", "MosasaurEvolved", "VizizaderEvolved", "TigerEvolved",
        "XenoVaderEdulved", "AbysvaderEdulved",
    ];

    /// <summary>The selected shark; none before the sharks are loaded.</summary>
    public static SharkType ActiveShark => Deza._Instance.Alive() && Catalogue.Alive() ? Catalogue.currentShark : SharkType.none;

    public static SharkType UpgradableShark => ActiveShark;

    /// <summary>The size level of the selected shark.</summary>
    public static int SharkGrowthLevel
    {
        get
        {
            try
            {
                return Catalogue.GetStats(ActiveShark)!.progress.sizeLevel;
            }
            catch (Exception e)
            {
                ZELKLogger.LogError("Detected Exception while calculating SharkGrowthLevel: " + e);
                return 0;
            }
        }
    }

    private static SharkStats Catalogue => Deza._Instance._SharkStats;
    private static int CoinBalance => Catalogue.Currency;
    private static int GemBalance => Catalogue.PremiumCurrency;
    private static string ActiveSharkName => NameOf(ActiveShark);

    private static bool HasTotals(SharkType shark) => (uint)shark < SharkCount;

    private static string NameOf(SharkType shark) => (uint)shark < SHARK_NAME.Count ? SHARK_NAME[(int)shark] : shark.ToString();

    private static string BalanceLine(string what) => $"BALANCE: C:{CoinBalance} G:{GemBalance} | {what}";
    private static string BalanceLine(string label, int amount, string source) =>
        BalanceLine($"{label}: {amount} | source: {source}");

    // ---- progression

    /// <summary>Levels that the shark has finished, 0 to 10.</summary>
    public static int GetProgressForSharkAbsolute(SharkType shark) => FinishedLevels(shark) ?? 0;

    /// <summary>The shark and its size as one number, by the number of its type; 0 for one that cannot be played.</summary>
    public static int GetProgressForShark(SharkType shark) =>
        FinishedLevels(shark) is { } levels ? levels + Levels * (int)shark : 0;

    /// <summary>None stands for the selected shark.</summary>
    public static int GetSharkProgressionInt(SharkType shark) => GetProgressForShark(OrActive(shark));

    public static int GetSharkProgressionAbsoluteInt(SharkType shark) => GetProgressForSharkAbsolute(OrActive(shark));
    public static string GetSharkProgression() => Digits(GetSharkProgressionInt(SharkType.none));

    /// <summary>How far the player has come: the best owned shark and its size as one number.</summary>
    public static int GetMaxSharkProgression()
    {
        var best = 0;
        foreach (var shark in SharkStats.basicTypes) best = Math.Max(best, GetProgressForShark(shark));
        return best;
    }

    private static SharkType OrActive(SharkType shark) => shark == SharkType.none ? ActiveShark : shark;

    private static int? FinishedLevels(SharkType shark)
    {
        try
        {
            var progress = Catalogue.GetStats(shark)!.progress;
            if (progress.playLocked) return null;
            return progress.sizeLevel == FullGrownLevel && progress.growth >= 1 ? FullGrownLevel : progress.sizeLevel - 1;
        }
        catch (Exception e)
        {
            ZELKLogger.LogError("Detected Exception while calculating GetProgressForShark " + e);
            return null;
        }
    }

    // ---- the totals of the selected shark; a shark or a level beyond the tables has none

    private static int Total(int[] byShark) => HasTotals(ActiveShark) ? byShark[(int)ActiveShark] : 0;

    private static void AddToTotal(int[] byShark, int amount)
    {
        if (HasTotals(ActiveShark)) byShark[(int)ActiveShark] += amount;
    }

    private static int Cell(int[,] byLevel, int level) =>
        HasTotals(ActiveShark) && level is >= 0 and < Levels ? byLevel[(int)ActiveShark, level] : 0;

    private static void AddToCell(int[,] byLevel, int amount)
    {
        if (HasTotals(ActiveShark) && SharkGrowthLevel is >= 0 and < Levels and var level)
            byLevel[(int)ActiveShark, level] += amount;
    }
}
