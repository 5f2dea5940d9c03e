/// <summary>Filling the tables, a new profile, and settings from outside.</summary>
public partial class SharkStats
{
    /// <summary>
    /// The numbers are what the remote setting sends, so the members must keep their order: A is 0,
    /// B is 1 and C is 2.
    /// </summary>
    public enum EABTestSharkUnlockType { Control = -1, A, B, C }

    private const int GemsOfNewProfile = 5;

    private EABTestSharkUnlockType m_abtestSharkUnlockValue = EABTestSharkUnlockType.Control;

    /// <summary>
    /// The order matters: the tables supply the records, the loop gives each an array for its
    /// bands, and SetDefaultProgress fills those arrays and derives the first values from them.
    /// </summary>
    protected override void Wake()
    {
        InitStatsTables();
        foreach (var stats in m_allStats)
        {
            stats.maxNumLevels = stats.growthPerLevel.Length;
            stats.levelBands = new float[stats.maxNumLevels];
        }
        SetDefaultProgress();
    }

    public void InitStatsTables() => InitStatsTablesZELK();

    /// <summary>Every shark gets a record: one that the data leaves out, a plain one.</summary>
    public void InitStatsTablesZELK()
    {
        Array.Clear(m_allStats);
        // A record with a negative type is skipped, since the type serves as the index. When two
        // records share a type, the later one wins.
        foreach (var stats in m_catalogue) if (stats.sharkType >= 0) m_allStats[(int)stats.sharkType] = stats;
        // Leaves no gap, so that other methods can index by shark type without checking for null.
        for (var i = 0; i < m_allStats.Length; i++) m_allStats[i] ??= new Stats { sharkType = (SharkType)i };
    }

    /// <summary>A new player: the reef shark, five gems, and everything else ahead.</summary>
    public void SetDefaultProgress()
    {
        Currency = 0;
        PremiumCurrency = GemsOfNewProfile;
        foreach (var stats in m_allStats)
        {
            var isFirst = stats.sharkType == SharkType.reef;
            stats.m_progress = new SharkProgress { buyLocked = !isFirst, playLocked = !isFirst };
            stats.IsEvolved = false;
            // Only fills the array that Wake has made, so the defaults cannot be set before that.
            GetTotal(stats.maxNumLevels, stats.growthPerLevel, ref stats.levelBands);
        }
        m_currentShark = SharkType.reef;
        RefreshCurrentSharkStats();
        // Comes last, because the debug values are meant to overwrite the fresh profile.
        if (m_useDebugStats) SetDebugStats();
    }

    public void SetDebugStats()
    {
        SetDebugStats(m_debugTestShark, m_debugGrowth, m_debugSpeedLevel, m_debugBiteLevel, m_debugBoostLevel);
        Currency = m_debugCurrency;
        PremiumCurrency = m_debugPremiumCurrency;
    }

    public void SetDebugStats(SharkType setType, float setGrowth, int setSpeedLevel, int setBiteLevel, int setBoostLevel)
    {
        currentShark = setType;
        var progress = CurrentStats.progress;
        progress.buyLocked = progress.playLocked = false;
        progress.growth = setGrowth;
        progress.speedLevel = setSpeedLevel;
        progress.biteLevel = setBiteLevel;
        progress.boostLevel = setBoostLevel;
        // The run's values are copies and would otherwise still describe the shark as it was
        // before.
        RefreshCurrentSharkStats();
    }

    /// <summary>
    /// A save may be damaged or come from elsewhere: levels and growth outside the tables are brought back into them.
    /// </summary>
    private void MendProgress()
    {
        foreach (var stats in m_allStats)
        {
            var p = stats.m_progress;
            // One price per step, so the highest level equals the number of prices: with 5 prices,
            // levels 0 to 5 are valid.
            var levels = stats.costPerLevel.Length;
            bool Fits(int level) => level >= 0 && level <= levels;
            // The comparison with 0 is false for NaN too, so such a growth counts as damaged and
            // restarts at 0. One bad number is enough to have the size worked out anew from the
            // growth.
            var isSound = p.sizeLevel >= 1 && p.sizeLevel <= stats.maxNumLevels && p.growth >= 0
                && float.IsFinite(p.currentLevelGrowth) && Fits(p.speedLevel) && Fits(p.biteLevel) && Fits(p.boostLevel);
            if (isSound) continue;
            ZELK.ZELKLogger.LogError($"The saved progress of {stats.sharkType} was out of range");
            // The size follows from the growth: a number that is only cut down to the table would make a grown-up of a baby.
            SetGrowth(stats, p.growth >= 0 ? p.growth : 0);
            // With 5 prices, a saved 9 becomes 5 and a saved -2 becomes 0.
            p.speedLevel = Math.Clamp(p.speedLevel, 0, levels);
            p.biteLevel = Math.Clamp(p.biteLevel, 0, levels);
            p.boostLevel = Math.Clamp(p.boostLevel, 0, levels);
        }
    }

    // ---- settings from outside

    public void LoadRemoteConfiguration(RemoteConfigManager provider)
    {
        // Walks the enum itself and not m_basicTypes, so every number from reef to the last basic
        // shark must be a valid index into m_allStats.
        for (var shark = SharkType.reef; shark <= m_basicTypes[^1]; shark++)
        {
            m_allStats[(int)shark].LoadRemoteConfiguration(provider, $"Sharks.{shark}.");
        }
        var order = provider.GetVariableString("Sharks.SpecialSharksOrder", "");
        // Without a text the order in force stays.
        if (order != "") mSpecialSharkOrder = ReadSpecialOrder(order);
        LoadRemoteConfigSharkUnlock(provider);
    }

    private static SharkType[] ReadSpecialOrder(string text)
    {
        var order = new List<SharkType>();
        foreach (var name in text.Split(','))
        {
            var shark = MyUtils.ParseEnum(name, SharkType.none);
            // An unknown name has become none and is dropped like a shark that is no novelty. Of a
            // name given twice, the first place counts.
            if (IsNoveltyShark(shark) && !order.Contains(shark)) order.Add(shark);
        }
        // Sharks the text leaves out follow in their usual order, so none gets lost. With novelty
        // sharks x, y and z, the text "z,z" gives z, x, y.
        foreach (var shark in m_noveltyTypes) if (!order.Contains(shark)) order.Add(shark);
        return [.. order];
    }

    /// <summary>A test among players may uncover secret sharks early.</summary>
    public void LoadRemoteConfigSharkUnlock(RemoteConfigManager provider)
    {
        // The cast accepts any number. One that matches no group ends up at none below, just like
        // the fallback of -1.
        m_abtestSharkUnlockValue = (EABTestSharkUnlockType)provider.GetVariableInt("Sharks.ABSharkUnlockTestValue", -1);
        var last = m_abtestSharkUnlockValue switch
        {
            EABTestSharkUnlockType.A => m_basicTypes[^1],
            EABTestSharkUnlockType.B => SharkType.alien,
            EABTestSharkUnlockType.C => SharkType.ruroru,
            _ => SharkType.none,
        };
        // IndexOf gives -1 for a shark that is not in the list, as with none, and then the loop
        // does not run at all. Otherwise the named shark is included.
        for (var i = 0; i <= Array.IndexOf(m_basicTypes, last); i++)
        {
            var stats = m_allStats[(int)m_basicTypes[i]];
            if (!stats.isSecretShark) continue;
            // This only uncovers. A later load with another group does not make the shark secret
            // again.
            stats.isSecretShark = false;
            stats.m_lastVisibility = SecretSharkVisibility.shark;
        }
    }
}
