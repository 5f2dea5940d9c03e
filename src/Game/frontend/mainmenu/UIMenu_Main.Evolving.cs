using Currency = CurrencyManager.ECurrencyType;
using Stats = SharkStats.Stats;

/// <summary>A shark changes between its two forms, and takes levels and clothes along.</summary>
public partial class UIMenu_Main
{
    private const int MostSizeOfBase = 10, MostPowerOfBase = 5;

    public void OnButton_Evolve()
    {
        if (IsMenuTouchBlocked() || m_sharkStats.GetStats(m_currentSharkStats.evolvedSharkType) is not { } evolved) return;
        var (shark, discount, currency) = (m_currentShark, mCurrentSharkDiscount, evolved.PremiumCost > 0 ? Currency.Gems : Currency.Coins);
        void Tell(string what) => ZELKAnalytics.ReportBuySharkPopup(evolved.sharkType, discount, currency, what);
        PopupManager.Instance.OpenPopup<Popup_SharkInfo>(PopupManager.EPopupType.SharkInfo, action =>
        {
            if (action == UIPopup.ECloseAction.AcceptButton)
            {
                if (this.Alive()) EvolveShark(shark, isBuying: true);
                Tell("Confirmation");
            }
            Tell("Close");
        }).SetShark(evolved.sharkType, discount, true, false, false);
        Tell("View");
        Report(ZELKAnalytics.EUIButton.Evolve_Shark);
    }

    /// <summary>The switch shows at once where the shark is going.</summary>
    public void OnEvolvedLook_Switch()
    {
        // The switch stays on the screen while the row glides on to another shark.
        if (mIsVaderEdulving || Row()?.ActiveShark != m_currentShark) return;
        var wasEvolved = m_currentSharkStats.isEvolution;
        if (wasEvolved) UnevolveShark(); else EvolveShark(m_currentShark, isBuying: false);
        SwitchEvolvedLook(!wasEvolved);
    }

    public void EvolveShark(SharkType shark, bool isBuying) => StartRoutine(EvolveSharkWithDelay(shark, isBuying));
    public void UnevolveShark() => StartRoutine(UnevolveSharkWithDelay(m_currentShark));

    /// <summary>A form that was bought elsewhere is put on when the menu opens, but not one that the player has switched off.</summary>
    private void checkEvolutionShark()
    {
        foreach (var (evolved, basic) in SharkStats.m_evolvedToBase)
        {
            if (m_sharkStats.GetStats(evolved) is not { progress.playLocked: false, ShowEvolved: true }) continue;
            if (m_sharkStats.GetStats(basic)!.IsEvolved) continue;
            StartRoutine(doEvolveShark(basic));
            return;
        }
    }

    private IEnumerator doEvolveShark(SharkType sharkType)
    {
        yield return null;
        while (m_playUnlockSecretShark) yield return Wait.EndOfFrame;
        EvolveShark(sharkType, isBuying: false);
    }

    // ---- the two ways

    public IEnumerator EvolveSharkWithDelay(SharkType shark, bool isBuying)
    {
        var (row, strip, basic) = (Row()!, m_sharkNavigator!, m_sharkStats.GetStats(shark)!);
        if (m_sharkStats.GetStats(basic.evolvedSharkType) is not { } evolved) yield break;
        mIsVaderEdulving = true;
        try
        {
            var from = row.GetBasicSharkIndex(shark);
            if (isBuying)
            {
                strip.RemoveEvolvedShark(from);
                evolved.progress.buyLocked = evolved.progress.playLocked = false;
            }
            basic.IsEvolved = basic.ShowEvolved = evolved.ShowEvolved = true;
            // A form that was tried before it was bought may have grown further by itself.
            var hadGrown = evolved.progress.sizeLevel >= basic.progress.sizeLevel ? evolved.progress.currentLevelGrowth : 0;
            RaiseLevels(basic.progress, evolved.progress);
            HandOver(basic, evolved, Math.Max(basic.progress.currentLevelGrowth, hadGrown));
            // Stepped from here, so that a fault in it passes the "finally".
            var glide = strip.PlayEvolveAnimation(from, row.GetEvolvedSharkIndex(evolved.sharkType));
            while (glide.MoveNext()) yield return glide.Current;
            var isInTheMiddle = row.ActiveShark == shark;
            row.LoadEvolvedShark(basic, isInTheMiddle);
            PresentForm(row, evolved.sharkType, isInTheMiddle);
        }
        finally { EndSwitch(); }
    }

    public IEnumerator UnevolveSharkWithDelay(SharkType shark)
    {
        var (row, strip, evolved) = (Row()!, m_sharkNavigator!, m_sharkStats.GetStats(shark)!);
        if (m_sharkStats.GetStats(evolved.baseSharkType) is not { } basic) yield break;
        mIsVaderEdulving = true;
        try
        {
            var from = row.GetEvolvedSharkIndex(shark);
            // The player's wish: the menu does not evolve it again by itself.
            basic.ShowEvolved = evolved.ShowEvolved = false;
            TakeFirstForm(evolved, basic);
            var glide = strip.PlayUnevolveAnimation(from, SharkStats.GetBasicIndex(basic.sharkType));
            while (glide.MoveNext()) yield return glide.Current;
            var isInTheMiddle = row.ActiveShark == shark;
            row.LoadUnevolveShark(evolved, isInTheMiddle);
            PresentForm(row, basic.sharkType, isInTheMiddle);
        }
        finally { EndSwitch(); }
    }

    /// <summary>All of it but the look of the row. Unless the player has switched it off, the menu evolves the shark again.</summary>
    public static void TakeFirstForm(Stats evolved, Stats basic)
    {
        basic.IsEvolved = false;
        LimitLevels(evolved.progress, basic.progress);
        HandOver(evolved, basic, evolved.progress.currentLevelGrowth);
    }

    private static void RaiseLevels(SharkStats.SharkProgress from, SharkStats.SharkProgress to)
    {
        to.sizeLevel = Math.Max(to.sizeLevel, from.sizeLevel);
        to.speedLevel = Math.Max(to.speedLevel, from.speedLevel);
        to.biteLevel = Math.Max(to.biteLevel, from.biteLevel);
        to.boostLevel = Math.Max(to.boostLevel, from.boostLevel);
    }

    private static void LimitLevels(SharkStats.SharkProgress from, SharkStats.SharkProgress to)
    {
        to.sizeLevel = Math.Min(from.sizeLevel, MostSizeOfBase);
        to.speedLevel = Math.Min(from.speedLevel, MostPowerOfBase);
        to.biteLevel = Math.Min(from.biteLevel, MostPowerOfBase);
        to.boostLevel = Math.Min(from.boostLevel, MostPowerOfBase);
    }

    /// <summary>Growth and clothes. It is saved before anything is shown, so that leaving the menu loses nothing.</summary>
    private static void HandOver(Stats from, Stats to, float share)
    {
        var levels = to.growthPerLevel;
        to.progress.growth = 0;
        for (var i = 0; i < Math.Min(to.progress.sizeLevel, levels.Length); i++)
            to.progress.growth += i < to.progress.sizeLevel - 1 ? levels[i] : levels[i] * share;
        to.progress.currentLevelGrowth = share;
        MoveClothes(from.sharkType, to.sharkType);
        Deza.SaveGame();
    }

    private static void MoveClothes(SharkType from, SharkType to)
    {
        var inventory = Deza._Instance._InventoryManager;
        // Both forms share one squad of babies: all come off before any goes on.
        var worn = inventory.GetEquippedItems(from);
        foreach (var item in inventory.GetEquippedItems(to)) inventory.SetEquipped(to, item.name, false);
        foreach (var item in worn) inventory.SetEquipped(from, item.name, false);
        foreach (var item in worn) inventory.SetEquipped(to, item.name, true);
    }

    /// <summary>Whoever looks at another shark by now goes on looking at that one.</summary>
    private void PresentForm(SharksCarouselManager row, SharkType form, bool isInTheMiddle)
    {
        var shown = isInTheMiddle ? form : row.ActiveShark;
        row.SetShark(shown);
        m_sharkNavigator!.RepaintSharks();
        m_sharkNavigator.SetInitShark(shown);
        m_sharkNavigator.EndEvolveAnimation();
        if (isInTheMiddle)
        {
            Deza._Instance._SoundPlayer.PlaySoundEffectAtPos(Sfx.sfx_shark_vur, Vector3.Zero);
            row.PlaySharkUnlocked(form);
        }
        OnSharkChanged();
    }

    /// <summary>Whatever has gone wrong on the way, the menu answers again.</summary>
    private void EndSwitch()
    {
        mIsVaderEdulving = false;
        if (m_sharkNavigator.Alive()) m_sharkNavigator.EndEvolveAnimation();
    }
}
