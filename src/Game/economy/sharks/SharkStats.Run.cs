/// <summary>What the selected shark is in the water, and how it grows.</summary>
public partial class SharkStats
{
    /// <summary>
    /// Set by RefreshCurrentSharkStats and null until then. It keeps pointing at the shark of the
    /// last refresh, so sharkPrefab does not follow a new selection until the values are derived
    /// again.
    /// </summary>
    private Stats? m_preparedStats;

    public SharkType currentGameplaySharkType { get; set; }
    public SharkType currentSpawnPointType { get; set; }
    public Thing? PrimaryBabyPrefab { get; set; }
    public float sharkSize { get; set; } = 1;
    public float sharkScale { get; set; } = 1;
    /// <summary>
    /// The values with a private setter are copies derived by the two Refresh methods. Changing
    /// growth or a bought level does not touch them until one of those runs.
    /// </summary>
    public float sharkHealth { get; private set; } = 100;
    public float sharkHealthDrainRate { get; private set; } = 1;
    public float sharkHealthDrainAmpPerSecond { get; private set; }
    public float sharkHealthDrainRateGhoulRush { get; private set; } = 13;
    public float sharkSpeed { get; private set; } = 10;
    public float sharkDamage { get; private set; } = 10;
    public float sharkBitePower { get; private set; }
    public float sharkBoostDrainRate { get; set; } = 1;
    public float babySharkSize { get; private set; } = 1;
    public float babySharkScale { get; private set; } = 1;
    public float secondaryBabySharkScale { get; private set; } = 1;
    public float babyRelativeSize { get; private set; } = 1;
    /// <summary>The body of the next run; built when it is first asked for.</summary>
    public Thing? sharkPrefab => m_preparedStats?.modelPrefab;

    /// <summary>
    /// Read from the selected shark at each call, unlike the copied values above, so these two need
    /// no refresh.
    /// </summary>
    public float babySharkHomeZ => CurrentStats.m_babySharkHomeZ;
    public float babySharkAttackZ => CurrentStats.m_babySharkAttackZ;

    /// <summary>Derives all values of the next run from the selected shark's growth and bought levels.</summary>
    public void RefreshCurrentSharkStats()
    {
        var stats = CurrentStats;
        var progress = stats.progress;
        currentGameplaySharkType = stats.gameplayType;
        currentSpawnPointType = stats.spawnPointType;
        m_preparedStats = stats;
        PrimaryBabyPrefab = stats.PrimaryBabyPrefab;
        // Must come before the baby values at the end, which are computed from sharkSize and
        // sharkScale.
        SetSizeAndHealth(stats, progress.growth);
        sharkHealthDrainRate = stats.healthDrainRate;
        sharkHealthDrainAmpPerSecond = stats.healthDrainAmpPerSecond;
        sharkHealthDrainRateGhoulRush = stats.healthDrainRateGhoulRush;
        sharkDamage = Maths.Lerp(stats.invaderDamageMin, stats.invaderDamageMax, progress.growth);

        // A float of at least 1: it keeps the divisions below from cutting to whole numbers and
        // from dividing by zero when there is only one level. With 6 power-up levels it is 5, so
        // level 2 lies at 0.4 of the way from minimum to maximum.
        var highest = MathF.Max(1, m_numPowerUpLevels - 1);
        SetPowers(stats, progress.speedLevel / highest, progress.biteLevel / highest, progress.boostLevel / highest);

        babyRelativeSize = stats.babyRelativeSize;
        babySharkSize = sharkSize * babyRelativeSize;
        babySharkScale = sharkScale * babyRelativeSize;
        // The first part grows with the shark and the second shrinks. With size 2, an inherited
        // share of 0.1 and a relative size of 0.5 the result is 0.2 + 0.25 = 0.45.
        secondaryBabySharkScale = sharkSize * secondarySharkSizeInherit + babyRelativeSize / sharkSize;
    }

    /// <summary>A novelty shark grows within one run, and its powers grow with it.</summary>
    public void RefreshCurrentNoveltySharkStatsFromGrowth(float newGrowth)
    {
        // Updates only size, health and powers. Drain rates, damage, prefab and baby values stay
        // as RefreshCurrentSharkStats left them, so that has to run before the run begins.
        var stats = CurrentStats;
        var growth = Maths.Clamp01(newGrowth);
        SetGrowth(stats, growth);
        SetSizeAndHealth(stats, growth);
        // The growth itself stands in for all three power levels, so bought levels play no part
        // here.
        SetPowers(stats, growth, growth, growth);
    }

    private void SetSizeAndHealth(Stats stats, float growth)
    {
        sharkSize = Maths.Lerp(stats.sizeMetresMin, stats.sizeMetresMax, growth);
        // Scale is the wanted length over the length of the model: 3 metres from a model of 2 give
        // 1.5. A model without a positive length counts as 1 metre, which avoids dividing by zero.
        sharkScale = sharkSize / (stats.actualModelSizeMetres > 0 ? stats.actualModelSizeMetres : 1);
        sharkHealth = Maths.Lerp(stats.healthMin, stats.healthMax, growth);
    }

    private void SetPowers(Stats stats, float speed, float bite, float boost)
    {
        sharkSpeed = Maths.Lerp(stats.speedMin, stats.speedMax, speed);
        sharkBitePower = Maths.Clamp01(Maths.Lerp(stats.bitePowerMin, stats.bitePowerMax, bite));
        // The data gives how long a full boost lasts, and the drain is its inverse: 4 seconds
        // become 0.25 per second. The boost times must therefore not be zero.
        sharkBoostDrainRate = 1 / Maths.Lerp(stats.boostTimeMin, stats.boostTimeMax, boost);
    }

    // ---- growth

    /// <summary>The growth at the end of each level; the last one is always exactly 1.</summary>
    public static void GetTotal(int numLvl, float[] levelAmount, ref float[] levelBands)
    {
        // A running sum: amounts of 0.2, 0.3 and 0.5 give bands of 0.2, 0.5 and 1. Both arrays
        // must hold at least numLvl entries, because levelBands is filled in place and not
        // created.
        var sum = 0f;
        for (var i = 0; i < numLvl; i++)
        {
            sum += levelAmount[i];
            // The last band is set and not summed, so that rounding, or amounts that do not add up
            // to 1, cannot leave the end out of reach.
            levelBands[i] = i == levelAmount.Length - 1 ? 1 : sum;
        }
    }

    /// <summary>The size level, from 1, that a growth lies in, and the share of it already grown.</summary>
    public static void GetLevelAndProgress(float[] levelAmount, float totalgrowth, out float currentlevelProgress, out int level)
    {
        var bands = new float[levelAmount.Length];
        GetTotal(bands.Length, levelAmount, ref bands);
        // A growth exactly on a band still belongs to the level that ends there. With bands of
        // 0.2, 0.5 and 1, 0.2 is level 1 and 0.35 is level 2. The search stops at the last level
        // however large the growth is.
        var i = 0;
        while (i < bands.Length - 1 && bands[i] < totalgrowth) i++;
        // What is left up to the band is taken off the level's amount. For a growth of 0.35 that
        // is 0.3 - (0.5 - 0.35) = 0.15, which the next step turns into a share of 0.5.
        var grown = levelAmount[i] - (bands[i] - totalgrowth);
        // A level with an amount of 0 takes the fixed factor, because 100 / 0 would give infinity.
        currentlevelProgress = grown * (levelAmount[i] == 0 ? 1000 : 100 / levelAmount[i]) / 100;
        level = i + 1;
    }

    /// <summary>The level that the display of a run shows, and how far it is to the next.</summary>
    public int CalculateCurrentLevel(float currentGrowth, out float remainingLevelGrowth, out float liveGrowth,
        out float nextLevelGrowth, out float levelCompletionPercent)
    {
        var stats = CurrentStats;
        // Stays in force when the loop finds no band above the growth, which is so for a
        // full-grown shark.
        var level = stats.maxNumLevels;
        liveGrowth = currentGrowth;
        nextLevelGrowth = remainingLevelGrowth = 0;
        for (var i = 0; i < stats.maxNumLevels; i++)
        {
            nextLevelGrowth = stats.levelBands[i];
            remainingLevelGrowth = nextLevelGrowth - liveGrowth;
            // A band that is just reached counts as done, so with bands of 0.2, 0.5 and 1 a growth
            // of 0.2 shows level 2 here, where GetLevelAndProgress still says 1.
            if (remainingLevelGrowth <= 0) continue;
            level = i + 1;
            break;
        }
        var start = level >= 2 ? stats.levelBands[level - 2] : 0;
        // A share and not a number out of 100: at 0.35 between 0.2 and 0.5 it is 0.5. A level
        // without width gives 0 instead of dividing by zero.
        levelCompletionPercent = nextLevelGrowth > start ? (liveGrowth - start) / (nextLevelGrowth - start) : 0;
        return level;
    }

    private static void SetGrowth(Stats stats, float growth)
    {
        // Growth, size level and the share within the level must agree, so they are written
        // together here. Whoever sets growth alone has to bring the other two along.
        stats.progress.growth = growth;
        GetLevelAndProgress(stats.growthPerLevel, growth, out stats.progress.currentLevelGrowth, out stats.progress.sizeLevel);
    }

    /// <summary>Pays out a finished run. The last size level counts as full-grown from its beginning.</summary>
    public void AddToSharkStats(int coins, int gems, float growth) =>
        AddToSharkStatsZELK(coins, gems, growth, canUnlockBuyNextShark);

    /// <summary>
    /// Writes the balances directly instead of through AddCurrency, so the currency bar is not
    /// told. The caller passes the rule for unlocking the next shark and has to save.
    /// </summary>
    public void AddToSharkStatsZELK(int coins, int gems, float growth, Func<SharkProgress, bool> unlocksNext)
    {
        Currency = Sum(Currency, coins);
        ZELKAnalytics.ReportCoinsCollected(coins, false, ZELKAnalytics.CURRENCY_SOURCES.GameCoins);
        PremiumCurrency = Sum(PremiumCurrency, gems);
        ZELKAnalytics.ReportGemsCollected(gems, false, ZELKAnalytics.CURRENCY_SOURCES.GameGems);
        Grow(m_currentShark, growth, unlocksNext);
    }

    private void Grow(SharkType shark, float growth, Func<SharkProgress, bool> unlocksNext)
    {
        if (GetStats(shark) is not { } stats) return;
        // The cap comes first, so the level is worked out from a growth within bounds.
        SetGrowth(stats, Math.Min(stats.progress.growth + growth, growthMax));
        // With bands of 0.2, 0.5 and 1, a shark at 0.45 that gains 0.1 enters level 3 and its
        // growth jumps from 0.55 to growthMax.
        if (stats.progress.sizeLevel == stats.maxNumLevels) stats.progress.growth = growthMax;
        // Asked last, so that the rule sees the new level and growth.
        if (unlocksNext(stats.progress)) RemoveBuyLockFromNextShark(shark);
    }

    /// <summary>
    /// Pays for a shark that is named and need not be the selected one, and reports no coins or
    /// gems. Without growth the shark is left untouched and no unlocking is tried.
    /// </summary>
    public void PayBrokenRun(SharkType shark, int coins, int gems, float growth)
    {
        (Currency, PremiumCurrency) = (Sum(Currency, coins), Sum(PremiumCurrency, gems));
        if (growth > 0) Grow(shark, growth, canUnlockBuyNextShark);
    }

    /// <summary>Novelty sharks begin every run anew.</summary>
    public void ResetNoveltySharksProgress()
    {
        foreach (var shark in m_noveltyTypes)
        {
            var stats = m_allStats[(int)shark];
            var progress = stats.progress;
            progress.growth = 0;
            progress.currentLevelGrowth = 0;
            // Levels count from 1, and this is what GetLevelAndProgress gives for a growth of 0.
            progress.sizeLevel = 1;
            progress.speedLevel = progress.biteLevel = progress.boostLevel = 0;
            GetTotal(stats.maxNumLevels, stats.growthPerLevel, ref stats.levelBands);
        }
        // The selected shark may be one of those just reset, and its derived values would still be
        // those of the last run.
        RefreshCurrentSharkStats();
    }
}
