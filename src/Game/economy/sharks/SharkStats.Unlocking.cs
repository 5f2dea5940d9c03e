using System.Linq;

/// <summary>Which sharks may be bought, which may be chosen, and what opens the next one.</summary>
public partial class SharkStats
{
    private const int SizeLevelToUnlock = 10, PowerLevelToUnlock = 5;

    // Saves of early versions kept these apart from the records.
    public SecretSharkVisibility m_lastMegalodonVisibility = SecretSharkVisibility.relic,
        m_lastAlienVisibility = SecretSharkVisibility.relic;
    public SecretSharkVisibility m_lastMosasaurVisibility = SecretSharkVisibility.relic,
        m_lastXenoVisibility = SecretSharkVisibility.relic;
    public SecretSharkVisibility m_lastMobyVisibility = SecretSharkVisibility.relic,
        m_lastDinoVisibility = SecretSharkVisibility.relic;
    public SecretSharkVisibility m_lastRuroruVisibility = SecretSharkVisibility.relic,
        m_lastDadodizoviVisibility = SecretSharkVisibility.relic;

    public SecretSharkVisibility GetLastVisibility(SharkType shark) => shark switch
    {
        SharkType.megalodon => m_lastMegalodonVisibility,
        SharkType.alien => m_lastAlienVisibility,
        SharkType.mosasaur => m_lastMosasaurVisibility,
        SharkType.xeno => m_lastXenoVisibility,
        SharkType.moby => m_lastMobyVisibility,
        SharkType.dino => m_lastDinoVisibility,
        SharkType.ruroru => m_lastRuroruVisibility,
        SharkType.vizizader => m_lastDadodizoviVisibility,
        _ => SecretSharkVisibility.relic,
    };

    // ---- locks

    /// <summary>Full-grown, and bite, speed and boost at five: the next shark opens.</summary>
    public static bool canUnlockBuyNextShark(SharkProgress progress) =>
        progress.sizeLevel >= SizeLevelToUnlock && progress.biteLevel >= PowerLevelToUnlock
        && progress.speedLevel >= PowerLevelToUnlock && progress.boostLevel >= PowerLevelToUnlock;

    public void checkUnlockBuyNextShark(Stats stats)
    {
        if (canUnlockBuyNextShark(stats.progress)) RemoveBuyLockFromNextShark(stats.sharkType);
    }

    public void RemoveBuyLockFromNextShark(SharkType current) =>
        RemoveBuyLockFromNextSharkZELK(current, () => nextSharkToUnlockBuy(current));

    public void RemoveBuyLockFromNextSharkZELK(SharkType current, Func<SharkType> findNext)
    {
        var place = Array.IndexOf(m_basicSharksOrder, current);
        if (IsNoveltyShark(current) || place < 0 || place == m_basicSharksOrder.Length - 1) return;
        var next = findNext();
        if (GetStats(next) is not { progress.buyLocked: true } stats) return;
        stats.progress.buyLocked = false;
        stats.progress.hasBeenUnlocked = true;
        ZELKAnalytics.ReportSharkUnlocked(next);
    }

    /// <summary>The shark that opens this one when it is grown and upgraded far enough; none for the first.</summary>
    public SharkType WhoOpens(SharkType shark)
    {
        for (var i = Array.IndexOf(m_basicSharksOrder, shark) - 1; i >= 0; i--)
            if (nextSharkToUnlockBuy(m_basicSharksOrder[i]) == shark && isSelectable(m_basicSharksOrder[i])) return m_basicSharksOrder[i];
        return SharkType.none;
    }

    /// <summary>What the player still has to do until coins count for a locked shark.</summary>
    public string WhatIsMissingFor(SharkType locked)
    {
        if (GetStats(WhoOpens(locked)) is not { progress: var progress } opener || canUnlockBuyNextShark(progress))
            return Localization.Get("FE_MENU_GROW_FIRST");
        if (progress.playLocked) return string.Format(Localization.Get("FE_MENU_OWN_FIRST"), opener.LocalisedShortName);
        var powers = Math.Min(progress.biteLevel, PowerLevelToUnlock) + Math.Min(progress.speedLevel, PowerLevelToUnlock)
            + Math.Min(progress.boostLevel, PowerLevelToUnlock);
        List<string> missing = [];
        if (progress.sizeLevel < SizeLevelToUnlock) missing.Add(Part("FE_MENU_MISSING_LEVEL", progress.sizeLevel, SizeLevelToUnlock));
        if (powers < 3 * PowerLevelToUnlock) missing.Add(Part("FE_MENU_MISSING_POWERS", powers, 3 * PowerLevelToUnlock));
        return string.Format(Localization.Get("FE_MENU_MISSING"), opener.LocalisedShortName, string.Join(" · ", missing));

        static string Part(string key, int has, int needs) => string.Format(Localization.Get(key), has, needs);
    }

    public SharkType nextSharkToUnlockBuy(SharkType current) => NextInOrder(current, static shark => !IsHeldAsReward(shark));

    /// <summary>After a save is loaded: whoever earned the next shark has it open, also when the rules changed since.</summary>
    public void RefreshLocks()
    {
        MendProgress();
        RefreshLocksZELK(canUnlockBuyNextShark, static shark => !IsHeldAsReward(shark));
    }

    public void RefreshLocksZELK(Func<SharkProgress, bool> unlocksNext, Func<SharkType, bool> mayOpen)
    {
        for (var i = 1; i < m_basicTypes.Length; i++)
        {
            var before = m_allStats[(int)m_basicTypes[i - 1]].progress;
            var progress = m_allStats[(int)m_basicTypes[i]].progress;
            if (!before.playLocked && mayOpen(m_basicTypes[i]) && unlocksNext(before)) progress.buyLocked = false;
        }
    }

    private static bool IsHeldAsReward(SharkType shark) => QZMApp.Instance.qzmIAPRechargeReward.isLocked(shark);

    // ---- choice

    /// <summary>Whether the menu offers this shark. An evolved form takes the place of its base, and only then.</summary>
    public static bool isSelectable(Stats stats)
    {
        var sharks = Deza._Instance._SharkStats;
        if (stats.IsEvolved || stats.isEvolution && sharks.GetStats(stats.baseSharkType) is not { IsEvolved: true }) return false;
        if (!stats.progress.playLocked) return true;
        return QZM.QZMPointShopManager.Instance.isItem(stats.sharkType.ToString())
            ? QZM.PVPUIManager.isEnablePVPMode() : !stats.isEvolution;
    }

    public static bool isSelectable(SharkType shark) =>
        Deza._Instance._SharkStats.GetStats(shark) is { } stats && isSelectable(stats);

    public SharkType GetNextBasicSharkType(SharkType current) => NextInOrder(current, static _ => true);

    /// <summary>The next one of the fixed list, whatever may be chosen.</summary>
    public SharkType GetNextBasicSharkTypeZELK(SharkType current)
    {
        var place = IsNoveltyShark(current) ? -1 : GetBasicIndex(current);
        return place >= 0 && place < m_basicTypes.Length - 1 ? m_basicTypes[place + 1] : SharkType.none;
    }

    private SharkType NextInOrder(SharkType current, Func<SharkType, bool> isWanted)
    {
        var place = Array.IndexOf(m_basicSharksOrder, current);
        if (place < 0 || IsNoveltyShark(current)) return SharkType.none;
        for (var i = place + 1; i < m_basicSharksOrder.Length; i++)
        {
            if (isSelectable(m_basicSharksOrder[i]) && isWanted(m_basicSharksOrder[i])) return m_basicSharksOrder[i];
        }
        return SharkType.none;
    }

    public SharkType maxSelectableBasicShark
    {
        get
        {
            for (var i = m_basicSharksOrder.Length - 1; i >= 0; i--) if (isSelectable(m_basicSharksOrder[i])) return m_basicSharksOrder[i];
            return SharkType.none;
        }
    }

    // ---- owned

    public bool IsSharkUnlocked(SharkType shark) => GetStats(shark) is { progress.buyLocked: false };
    public SharkType GetHighestOwnedShark() => Highest(static progress => !progress.playLocked);
    public SharkType GetHighestUnlockedShark() => Highest(static progress => !progress.buyLocked);

    private SharkType Highest(Func<SharkProgress, bool> counts)
    {
        for (var i = m_basicTypes.Length - 1; i > 0; i--) if (counts(m_allStats[(int)m_basicTypes[i]].progress)) return m_basicTypes[i];
        return SharkType.reef;
    }

    public int GetNumOfSharksUnlocked()
    {
        var count = 0;
        foreach (var shark in m_basicTypes) if (!m_allStats[(int)shark].progress.playLocked) count++;
        return count;
    }

    public bool HasUnlockedAnyNoveltyShark() => Array.Exists(m_noveltyTypes, shark => !m_allStats[(int)shark].progress.playLocked);

    // ---- a size level as a reward

    /// <summary>Who gets it: the selected shark, else the last one of the order that still grows. None when all are grown.</summary>
    private SharkType NextToGrow => StillGrows(m_currentShark) ? m_currentShark
        : Array.FindLastIndex(m_basicSharksOrder, StillGrows) is >= 0 and var place ? m_basicSharksOrder[place] : SharkType.none;

    /// <summary>What such rewards can still add to all that the player has.</summary>
    public int LevelsToGrow =>
        Array.FindAll(m_basicSharksOrder, StillGrows).Select(GetStats).Sum(static stats => stats!.maxNumLevels - stats.progress.sizeLevel);

    private bool StillGrows(SharkType shark) => GetStats(shark) is { progress.playLocked: false } stats
        && stats.progress.sizeLevel < stats.maxNumLevels && isSelectable(stats) && !IsNoveltyShark(shark);

    /// <summary>Tells who has got it.</summary>
    public SharkType addOneLevelForPlayerMaxBasicShark()
    {
        var shark = NextToGrow;
        checkAndAddOneLevel(shark);
        return shark;
    }

    public bool checkAndAddOneLevel(SharkType shark)
    {
        if (!StillGrows(shark)) return false;
        var stats = GetStats(shark)!;
        var progress = stats.progress;
        // The little more makes sure that the end of the level is reached in spite of rounding.
        SetGrowth(stats, Math.Min(progress.growth + stats.growthPerLevel[progress.sizeLevel - 1] + 0.0000001f, growthMax));
        checkUnlockBuyNextShark(stats);
        return true;
    }

    // ---- secrets

    /// <summary>A secret shark is a relic until the one before it is owned.</summary>
    public SecretSharkVisibility GetSharkVisibility(SharkType shark, bool checkSharkOffers) =>
        IsHeldAsReward(shark) ? SecretSharkVisibility.relic : GetSharkVisibilityZELK(shark, false);

    public SecretSharkVisibility GetSharkVisibilityZELK(SharkType shark, bool checkSharkOffers)
    {
        if (GetStats(shark) is not { isSecretShark: true, progress.buyLocked: true }) return SecretSharkVisibility.shark;
        var place = Array.IndexOf(m_basicSharksOrder, shark);
        if (Array.IndexOf(m_basicSharksOrder, SharkType.greatWhite) >= place || place < 1) return SecretSharkVisibility.shark;
        return Before(place).progress.playLocked ? SecretSharkVisibility.relic : SecretSharkVisibility.shark;
    }

    /// <summary>An evolved form that the player does not own is passed over.</summary>
    private Stats Before(int place)
    {
        var before = m_allStats[(int)m_basicSharksOrder[place - 1]];
        var isPassedOver = before is { isEvolution: true, progress.playLocked: true } && place > 1;
        return isPassedOver ? m_allStats[(int)m_basicSharksOrder[place - 2]] : before;
    }

    /// <summary>How a secret shark is brought to light.</summary>
    public string WhatReveals(SharkType secret) => Array.IndexOf(m_basicSharksOrder, secret) is > 0 and var place
        ? string.Format(Localization.Get("FE_MENU_SECRET_HINT"), Before(place).LocalisedShortName)
        : Localization.Get("TID_UNLOCK_PREVIOUS_SHARK");
}
