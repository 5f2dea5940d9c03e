using State = SecretSharkVisibility;

/// <summary>What the menu shows for the shark in the middle.</summary>
public partial class UIMenu_Main
{
    /// <summary>Reads all anew: after every scroll, purchase and change of form.</summary>
    public void OnSharkChanged()
    {
        OnSharkChangedZELK();
        ShowEdition();
    }

    private void OnSharkChangedZELK()
    {
        TakeShark();
        ShowEvolvedLook();
        Deza._Instance._InventoryManager.SetCurrentMenuShark(m_currentShark);
        if (m_sharkProgress.Alive()) m_sharkProgress.Setup(m_currentShark);
        ButtonPhotoActive(false);
        UpdateItemsNewCount();
        ShowArrows();
        SharkDiscountSetup(enable: true, checkEvolution: false);
        ShowPrices();
        var running = ZELK.LiveEvents.LiveEventsManager.Instance.CurrentLiveEvent;
        ShowGroups();
        var isOffered = ShowOffer();
        if (m_sharkNavigator.Alive()) m_sharkNavigator.CheckEvolution();
        if (!isOffered && Row() is { } row && CheckUnlockedSecretShark(row.ActiveSharkIndex)) OnFinishScrollUnlockNextShark();
        ShowLiveEvent(running);
    }

    private void TakeShark()
    {
        if (Row() is { SharksAreLoaded: true } row && row.ActiveSharkIndex >= 0) m_currentShark = row.ActiveShark;
        m_currentSharkStats = m_sharkStats.GetStats(m_currentShark)!;
        isShownLocked = m_currentSharkStats.progress.playLocked;
        if (m_currentMenuShark.Alive()) m_currentMenuShark.ActivateSecretSharkBrain(false);
        m_currentMenuShark = Row()?.GetMenuShark(m_currentShark);
        if (!m_currentMenuShark.Alive()) return;
        // Its first frame, which may still be to come, would undo what the menu does with it now.
        m_currentMenuShark.init(enableAttachaccessories: true);
        m_currentMenuShark.ActivateSecretSharkBrain(true);
    }

    private void ShowEvolvedLook()
    {
        var stats = m_currentSharkStats;
        Show(m_evolvedLook, stats.isEvolution || m_sharkStats.GetStats(stats.evolvedSharkType) is { progress.playLocked: false });
        SwitchEvolvedLook(stats.isEvolution);
    }

    private void SwitchEvolvedLook(bool isEvolved)
    {
        Show(m_evolvedLook!.FindBelow("BgSwitchOn"), isEvolved);
        Show(m_evolvedLook.FindBelow("BgSwitchOff"), !isEvolved);
    }

    /// <summary>To ask for news makes this the selected shark, also when the player does not own it: the menu opens on it again.</summary>
    public void UpdateItemsNewCount()
    {
        newsCountedIn = Present;
        m_sharkStats.currentShark = m_currentShark;
        var count = m_sharkEquip.Alive() ? m_sharkEquip.GetItemsNewCount(m_currentShark) : 0;
        Show(m_newItemsNotification, count > 0);
        Write(m_newItemsNotificationLabel, Amounts.Of(count));
    }

    /// <summary>This edition takes no photos.</summary>
    public void ButtonPhotoActive(bool value) => Show(m_buttonPhoto, false);

    private void ShowArrows()
    {
        if (Row() is not { } row) return;
        var arrow = Interface.Selected.OrNone() is { } chosen && (chosen == m_btnSharkArrowLeft || chosen == m_btnSharkArrowRight) ? chosen : null;
        Show(m_btnSharkArrowLeft, row.ActiveSharkIndex >= 1);
        Show(m_btnSharkArrowRight, row.ActiveSharkIndex < row.GetSharksCount() - 1);
        if (!Interface.IsByKeys || arrow is not { IsActive: false }) return;
        // At the end of the row the way back is left.
        Interface.Selected = arrow == m_btnSharkArrowLeft ? m_btnSharkArrowRight : m_btnSharkArrowLeft;
    }

    private void ShowPrices()
    {
        Write(m_buttonCoinsAmount, Amounts.Of(BuyingProgress.PriceInCoins(m_currentSharkStats, mCurrentSharkDiscount)));
        Write(m_buttonGemsAmount, Amounts.Of(BuyingProgress.PriceInGems(m_currentSharkStats, mCurrentSharkDiscount)));
        MarkPrices();
    }

    /// <summary>Who has asked not to be asked any more buys with one press: keys and gamepad are not led to it.</summary>
    private void MarkPrices()
    {
        foreach (var price in (Button?[])[m_buttonBuyWithCoins, m_buttonBuyWithGems])
            if (price.Alive()) price.IsCostly = BuyingProgress.m_dontAskConfirmBuy;
    }

    // ---- what can be done with it

    private void ShowGroups()
    {
        var progress = m_currentSharkStats.progress;
        if (!progress.playLocked) { ShowOwned(); LeadKeysTo(m_buttonPlay); return; }
        var isSecret = progress.buyLocked && m_currentSharkStats.isSecretShark
            && m_currentSharkStats.m_lastVisibility != State.shark;
        ShowOnly(isSecret ? m_buttonLockedAnchor : m_buttonsCostBox);
        if (isSecret) Write(m_secretHint, m_sharkStats.WhatReveals(m_currentShark));
        else RenderCoins();
        LeadKeysTo(isSecret ? m_buttonLockedAnchor.OrNone()?.GetBelow<Button>(withInactive: true) : m_buttonBuyWithCoins);
    }

    /// <summary>On the strip left and right belong to the sharks; up leads to what can be done with the one in the middle.</summary>
    private void LeadKeysTo(Button? above)
    {
        Remember(above.OrNone()?.Thing);
        aboveStrip = above;
        LeadArrowsTo(above == m_buttonPlay ? null : above);
        // A held key that has just brought the last shark does not lead on.
        LeadAlongStrip(HeldWay == 0 ? Row()?.ActiveSharkIndex : null);
    }

    /// <summary>The prices lie too low to be beside the arrows.</summary>
    private void LeadArrowsTo(Button? price)
    {
        m_btnSharkArrowLeft.OrNone()?.Get<Button>()?.Neighbours(right: price);
        m_btnSharkArrowRight.OrNone()?.Get<Button>()?.Neighbours(left: price == m_buttonBuyWithCoins ? m_buttonBuyWithGems : price);
    }

    /// <summary>Down leads to the settings from every shark, and so does left from the first; right from the last goes on to what stands there.</summary>
    private void LeadAlongStrip(int? index)
    {
        if (!m_btnSharkSelectedDot.Alive()) return;
        var isLast = index == Row()?.GetSharksCount() - 1;
        m_btnSharkSelectedDot.Neighbours(index == 0 ? m_buttonOptions : m_btnSharkSelectedDot, isLast ? null : m_btnSharkSelectedDot,
            aboveStrip, m_buttonOptions);
    }

    /// <summary>The player has found his shark; a press there with a mouse only begins to drag the frame.</summary>
    public void OnButton_SharkChosen() { if (Interface.IsByKeys && aboveStrip.Alive()) Interface.Selected = aboveStrip.Thing; }

    /// <summary>Coins do not count for a shark that is not open yet; the player reads what would open it.</summary>
    private void RenderCoins()
    {
        var isLocked = m_currentSharkStats.IsBuyLocked();
        Show(m_growFirst.OrNone()?.Thing.Parent, isLocked);
        Write(m_growFirst, SharkStats.IsNoveltyShark(m_currentShark)
            ? string.Format(Localization.Get("FE_MENU_SCORE_FIRST"), Amounts.Of(m_currentSharkStats.ScoreCost))
            : m_sharkStats.WhatIsMissingFor(m_currentShark));
        if (m_buttonBuyWithCoins.Alive()) m_buttonBuyWithCoins.LooksDisabled = isLocked ? true : null;
        if (!m_buttonBuyWithCoinsAddOns.Alive()) return;
        if (isLocked) m_buttonBuyWithCoinsAddOns.RenderAs_Disabled(); else m_buttonBuyWithCoinsAddOns.RenderAs_Normal();
    }

    private void ShowOnly(Thing? group)
    {
        mMustShowREzPlayButton = false;
        foreach (var one in (Thing?[])[m_buttonPlayAnchor, m_buttonEquipAnchor, m_buttonsCostBox, m_buttonLockedAnchor, m_buttonEvolveAnchor])
            Show(one, one == group);
    }

    private void ShowOwned()
    {
        ShowOnly(m_buttonPlayAnchor);
        var isNovelty = m_currentMenuShark.Alive() ? m_currentMenuShark.IsNoveltyShark
            : SharkStats.IsNoveltyShark(m_currentShark);
        Show(m_buttonEquipAnchor, !isNovelty);
        mMustShowREzPlayButton = !isNovelty;
        ShowEvolution();
        // Enter begins a run at once, whatever the player used before.
        if (!HasPlaceOfHisOwn && m_buttonPlay.Alive()) ButtonSelectedByDefault = m_buttonPlay.Thing;
    }

    /// <summary>
    /// The player stands on a button that has stayed through the change, such as an arrow or the switch between two forms. His next press
    /// is meant for that one too.
    /// </summary>
    private bool HasPlaceOfHisOwn => Interface.Selected.OrNone()?.Get<Control>() is { CanUse: true } chosen
        && (chosen == m_btnSharkSelectedDot || Interface.IsByKeys && !chosen.Thing.GetAbove<UIPopup>().Alive());

    private void ShowEvolution()
    {
        if (m_currentSharkStats.IsEvolved
            || m_sharkStats.GetStats(m_currentSharkStats.evolvedSharkType) is not { progress.playLocked: true } evolved) return;
        Show(m_buttonEvolveAnchor, true);
        SharkDiscountSetup(enable: true, checkEvolution: true);
        ShowEvolvePrices(evolved);
        if (!m_sharkDiscountViewEvolved.Alive()) return;
        m_sharkDiscountViewEvolved.Setup(mCurrentSharkDiscount, evolved.PremiumCost >= 1);
    }

    private void ShowEvolvePrices(SharkStats.Stats evolved)
    {
        var gems = BuyingProgress.PriceInGems(evolved, mCurrentSharkDiscount);
        Show(m_evolveGems, gems >= 1);
        Show(m_evolveCoins, gems < 1);
        Write(m_evolvePriceGems, Amounts.Of(gems));
        Write(m_evolvePriceCoins, Amounts.Of(BuyingProgress.PriceInCoins(evolved, mCurrentSharkDiscount)));
    }

    public void OnHideMenuButtons()
    {
        OnHideMenuButtonsZELK();
        if (qzmMenu.Alive()) Show(qzmMenu.btnGetSharkViaRecharge, false);
    }

    private void OnHideMenuButtonsZELK() => ShowOnly(null);

    private void OnLocalise(Localization language)
    {
        ShowPrices();
        if (m_sharkStats.GetStats(m_currentSharkStats.evolvedSharkType) is { } evolved) ShowEvolvePrices(evolved);
    }

    // ---- discounts

    private void SharkDiscountSetup(bool enable, bool checkEvolution)
    {
        (mCurrentSharkDiscount, pricedShark) = (null, SharkType.none);
        foreach (var view in (SharkDiscountView?[])[m_sharkDiscountViewForGems, m_sharkDiscountViewForCoins]) if (view.Alive()) view.Setup(null, false);
        if (!On) CoverLapsedOffer();
        if (!enable) return;
        var shark = checkEvolution && m_currentSharkStats.evolvedSharkType != SharkType.none
            ? m_currentSharkStats.evolvedSharkType : m_currentShark;
        pricedShark = shark;
        if (SharkDiscountsManager.Instance.GetSharkDiscountIfExists(shark) is not { } discount) return;
        mCurrentSharkDiscount = discount;
        if (m_sharkDiscountViewForGems.Alive()) m_sharkDiscountViewForGems.Setup(discount, true);
        if (m_sharkDiscountViewForCoins.Alive()) m_sharkDiscountViewForCoins.Setup(discount, false);
        UncoverOffer();
    }

    /// <summary>A secret that only an offer had shown goes back into the dark.</summary>
    private void CoverLapsedOffer()
    {
        if (!m_currentSharkStats.isSecretShark || !m_currentMenuShark.Alive() || Row() is not { ActiveSharkIndex: >= 0 } row) return;
        if (m_sharkStats.GetSharkVisibility(m_currentShark, false) == State.relic
            && SharkDiscountsManager.SharkOffersAlreadyDiscovered[row.ActiveSharkIndex]
            && !SharkDiscountsManager.Instance.HasDiscountAlive(m_currentShark, false)) m_currentMenuShark.SetSharkSiluette(true);
    }

    /// <summary>Nobody buys a shape in the dark: an offer shows the shark, the first time with a burst.</summary>
    private void UncoverOffer()
    {
        if (m_currentSharkStats is not { isSecretShark: true, m_lastVisibility: State.relic } || Row() is not { } row) return;
        if (m_currentMenuShark.Alive()) m_currentMenuShark.SetSharkSiluette(false);
        ref var isKnown = ref SharkDiscountsManager.SharkOffersAlreadyDiscovered[Math.Max(0, row.ActiveSharkIndex)];
        if (!isKnown) row.PlaySharkUnlocked(m_currentShark);
        isKnown = true;
    }

    /// <summary>A shark with a discount can be bought whatever else holds.</summary>
    private bool ShowOffer()
    {
        if (mCurrentSharkDiscount?.sharkType != m_currentShark || !m_currentSharkStats.progress.playLocked) return false;
        ShowOnly(m_buttonsCostBox);
        RenderCoins();
        return true;
    }
}
