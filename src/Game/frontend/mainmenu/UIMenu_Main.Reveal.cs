/// <summary>The moments for which the player has worked: a secret shark comes out of the dark, and the next one opens.</summary>
public partial class UIMenu_Main
{
    private const float SecondsBeforeReveal = 0.5f, SecondsOfApplause = 1, SecondsBeforePopups = 2, SecondsOfWay = 2, SecondsToLook = 5;

    /// <summary>Long enough to read its name and price. Whoever presses something means to go on.</summary>
    private const float SecondsOfSecret = 3, LeastSecondsOfSecret = 1.5f;

    private bool CheckUnlockedSecretShark(int index) =>
        Row() is { } row && row.GetSharkType(index) is var shark and not SharkType.none
        && m_sharkStats.GetStats(shark) is { isSecretShark: true, m_lastVisibility: SecretSharkVisibility.relic }
        && m_sharkStats.GetSharkVisibility(shark, true) == SecretSharkVisibility.shark;

    /// <summary>Looks for a shark that is no secret any more and has not been shown yet.</summary>
    private bool UnlockPendingSharkInSecretState()
    {
        // Behind the game's first picture nobody would see it: it waits until the menu opens anew.
        if (SplashLoader.IsSeen || Row() is not { } row) return false;
        for (var i = 0; i < row.GetBasicSharksCount(); i++)
        {
            if (!CheckUnlockedSecretShark(i)) continue;
            m_playUnlockSecretShark = true;
            GUIRoot.Instance.InteractableUI = false;
            m_secretSharkIndex = i;
            m_scrollState = ScrollAnimState.Init;
            m_animTime = 0;
            return true;
        }
        return false;
    }

    private void UpdateUnlockSecretShark()
    {
        m_animTime += Clock.Delta;
        if (m_animTime <= SecondsBeforeReveal || m_scrollState != ScrollAnimState.Init) return;
        m_animTime = 0;
        m_scrollState = ScrollAnimState.Wait;
        if (Row() is not { } row) { OnFinishUnlockSecretShark(); return; }
        var isUnderWay = false;
        try
        {
            row.OnScrollFinished += OnFinishUnlockSecretShark;
            row.OnScrollFinished += OnFinishScrollUnlockNextShark;
            StartRoutine(ShowSecret(m_currentShark));
            row.ScrollToShark(m_secretSharkIndex);
            if (m_sharkNavigator.Alive()) m_sharkNavigator.SetShark(m_secretSharkIndex);
            isUnderWay = true;
        }
        finally { if (!isUnderWay) OnFinishUnlockSecretShark(); }
    }

    /// <summary>
    /// The player has not asked for it, and may have come to play: the menu answers only when his own shark is back, and with it the button
    /// in whose place the secret has its price.
    /// </summary>
    private IEnumerator ShowSecret(SharkType own)
    {
        isSecretInView = true;
        while (m_playUnlockSecretShark) yield return null;
        var secret = m_currentShark;
        yield return Wait.Seconds(LeastSecondsOfSecret);
        for (var seconds = LeastSecondsOfSecret; seconds < SecondsOfSecret && !IsPressed; seconds += Clock.Delta) yield return null;
        while (Input.IsHeld(Key.MouseLeft)) yield return null;
        isSecretInView = false;
        if (Row()?.ActiveShark == secret) ScrollTo(OwnedOr(own));
    }

    private static bool IsPressed => Input.IsDown("Submit") || Input.IsDown(Key.Space) || Input.IsDown(Key.MouseLeft);

    public override bool IsMenuTouchBlocked() => isSecretInView || base.IsMenuTouchBlocked();

    private void OnFinishScrollUnlockNextShark()
    {
        if (Row() is not { } row) return;
        row.OnScrollFinished -= OnFinishScrollUnlockNextShark;
        // Prices stand where "play" was: who presses on through the show shall not pay for it.
        Interface.Deafen(SecondsOfApplause);
        if (m_currentSharkStats.isSecretShark && m_sharkStats.GetSharkVisibility(m_currentShark, true) == SecretSharkVisibility.shark)
        {
            m_currentSharkStats.m_lastVisibility = SecretSharkVisibility.shark;
            Deza.SaveGame();
            if (m_currentMenuShark.Alive()) m_currentMenuShark.SetSharkSiluette(false);
            if (m_sharkNavigator.Alive()) m_sharkNavigator.ShowIcon(m_currentShark);
            OnSharkChanged();
        }
        row.PlaySharkUnlocked(m_currentShark);
    }

    /// <summary>The screen answers again. A secret that was not shown yet waits until the menu opens anew.</summary>
    private void EndReveal()
    {
        if (m_playUnlockSecretShark) (m_playUnlockSecretShark, GUIRoot.Instance.InteractableUI) = (false, true);
    }

    private void OnFinishUnlockSecretShark()
    {
        if (Row() is { } row) row.OnScrollFinished -= OnFinishUnlockSecretShark;
        EndReveal();
        if (HasJoypad && m_buttonBuyWithGems.Alive()) ButtonSelectedForJoystick = m_buttonBuyWithGems.Thing;
        StartRoutine(TryOpenPopupTrophyRoad());
    }

    /// <summary>What had to wait for the secret.</summary>
    private static IEnumerator TryOpenPopupTrophyRoad()
    {
        yield return Wait.Seconds(SecondsBeforePopups);
        if (!LiveEventCollectablesManager.Instance.TryDisplayTrophyRoad()) REZManager.Instance.TryDisplayGreenGameJam();
    }

    /// <summary>The player has been told of this shark, and wants to see it.</summary>
    public void GoToSee(SharkType newcomer)
    {
        var own = m_currentShark;
        OnTryScrollToShark(newcomer);
        StartRoutine(ComeBackFrom(newcomer, own));
    }

    /// <summary>
    /// Who cannot pay the newcomer with coins yet has only looked at it: unless he begins something himself, the row goes back to the
    /// shark with which he can play. With the mouse he cannot help moving, and one that is not for sale yet holds nobody.
    /// </summary>
    private IEnumerator ComeBackFrom(SharkType newcomer, SharkType own)
    {
        for (var seconds = 0f; seconds < SecondsToLook; seconds += Clock.Delta)
        {
            // Behind a window nobody looks.
            if (PopupManager.Instance.IsPopupShowing()) seconds = 0;
            else if (seconds > SecondsOfWay && (m_currentShark != newcomer || IsBusyWithIt())) yield break;
            yield return null;
        }
        while (Input.IsHeld(Key.MouseLeft)) yield return null;
        if (m_currentShark != newcomer) yield break;
        var isOwned = !m_currentSharkStats.progress.playLocked;
        if (!isOwned && (m_currentSharkStats.IsBuyLocked() || m_sharkStats.Currency < BuyingProgress.PriceInCoins(m_currentSharkStats))) ScrollTo(OwnedOr(own));
    }

    private bool IsBusyWithIt() => Interface.IsByKeys && Input.IsAnyUsed && !m_currentSharkStats.IsBuyLocked();

    // ---- the next shark

    /// <summary>A full-grown shark opens the next one: the row goes there by itself, once.</summary>
    private void PresentNextShark(Func<SharkStats.SharkProgress, bool> opensNext)
    {
        var next = m_sharkStats.GetNextBasicSharkType(m_currentShark);
        if (m_playUnlockSecretShark
            || m_sharkStats.GetStats(next) is not { progress: { playLocked: true, hasBeenUnlocked: true } } stats) return;
        if (opensNext(m_currentSharkStats.progress)) StartRoutine(PlayMaxLevelReachedAndSwipeToNextShark(stats, next));
    }

    private IEnumerator PlayMaxLevelReachedAndSwipeToNextShark(SharkStats.Stats stats, SharkType nextSharktype)
    {
        mDontShowPopupsWhenOpened = true;
        if (m_sharkProgress.Alive()) m_sharkProgress.PlayMaxLevelReachedParticleSystem();
        yield return Wait.Seconds(SecondsOfApplause);
        // A change would end the glide to the next shark halfway, and another one would get the applause; and whoever dresses his shark keeps it.
        while (mIsVaderEdulving || IsEquipping) yield return null;
        if (Row() is not { } row) yield break;
        row.OnScrollFinished += OnFinishScrollUnlockNextShark;
        StartRoutine(ComeBackFrom(nextSharktype, m_currentShark));
        ScrollTo(nextSharktype);
        stats.progress.hasBeenUnlocked = false;
    }
}
