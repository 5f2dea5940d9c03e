/*
 * Switches the shop between its tabs. Openers call Setup, and the tab buttons reach it through
 * SwitchTo; SetupZELK then stores the tab and redraws areas, buttons, row and key navigation from
 * it. m_currentTab and m_showOneTabOnly are the state that nearly every method here reads, so they
 * are written before anything is drawn.
 */
using static ZELKAnalytics;
using Tab = PopupManager.EIAPTab;

/// <summary>Showing a tab.</summary>
public sealed partial class Popup_IAP_Store
{
    public void Setup(Tab tab, bool showThisTabOnly, EIAPStoreOrigin origin)
    {
        SetupZELK(tab, showThisTabOnly, origin);
        // ShowsPacks reads m_currentTab, so this has to follow SetupZELK. So does hiding the ad
        // tabs below, because ShowTabButtons may have turned them on.
        if (ShowsPacks) ReportUpsellAction("TopUp");
        m_tabNoAdsButtonAddon.Thing.On = m_tabVideoAdsButtonAddon.Thing.On = false;
    }

    public void SetupZELK(Tab tab, bool showThisTabOnly, EIAPStoreOrigin origin)
    {
        m_currentTab = tab;
        m_showOneTabOnly = showThisTabOnly;
        mIAPStoreOrigin = origin;
        mIAPStoreOpennedCount++;
        m_missing.Thing.On = false;
        ShowTabButtons();
        (m_areaIapCoins.On, m_areaIapGems.On) = (tab == Tab.Coins, tab == Tab.Gems);
        (m_areaVideoAds.On, m_areaNoAds.On) = (tab == Tab.Ads, tab == Tab.AdsFree);
        if (ShowsPacks)
        {
            // Stops and rewinds both rows before the current one is exchanged, so no slide goes on
            // in the row that is left.
            RewindRows();
            (m_currentScrollRect, m_currenTween) = tab == Tab.Gems ? (m_gemsScroll, m_gemsTween) : (m_coinsScroll, m_coinsTween);
        }
        else m_arrowLeft.On = m_arrowRight.On = false;
        if (!HasJoypad) DrawTabButtons();
        else if (ShowsPacks) HighlightTabButton();
        if (ShowsPacks) ChainTiles();
        OnRefreshAdsFreeReward();
    }

    /// <summary>The player wanted something else, and is told what he lacks for it.</summary>
    public void TellMissing(int amountNeeded)
    {
        // The open tab names the currency, and SetupZELK hides this label, so call this after
        // Setup. Needing 500 with 320 held shows 180; with 500 held the difference is 0 and the
        // label stays off.
        var isGems = m_currentTab == Tab.Gems;
        var missing = amountNeeded - Payment.Held(isGems);
        m_missing.Thing.On = missing > 0;
        m_missing.Text = string.Format(Localization.CurrentCultureInfo,
            Localization.Get(isGems ? "FE_POPUP_IAP_MISSING_GEMS" : "FE_POPUP_IAP_MISSING_COINS"), missing);
    }

    private void ShowTabButtons()
    {
        // With one tab only, an ad button shows just for its own tab. Otherwise the offer must be
        // enabled and the platform no console, while videos need a supported platform and a player
        // who still has ads.
        m_tabNoAdsButtonAddon.Thing.On = m_showOneTabOnly ? m_currentTab == Tab.AdsFree : AdsFree.Enabled && !PlatformUtils.Instance.IsConsole;
        m_tabVideoAdsButtonAddon.Thing.On = m_showOneTabOnly ? m_currentTab == Tab.Ads
            : VideoAdsManager.Instance.IsAvailableForThisPlatform() && !GameProgress.BizLogic.IsAdsFree;
        // Where coins are sold for gems, each of the two tabs needs the other.
        var showsBoth = !m_showOneTabOnly || UIIAPInfoView.Exchange.GetABTestCase() != GemsToCoinsManager.AB_TEST_GROUP_CONTROL;
        (m_tabCoins.Thing.On, m_tabGems.Thing.On) = (showsBoth || m_currentTab == Tab.Coins, showsBoth || m_currentTab == Tab.Gems);
    }

    private void DrawTabButtons()
    {
        Draw(m_tabCoinsButtonAddon, m_currentTab == Tab.Coins);
        Draw(m_tabGemsButtonAddon, m_currentTab == Tab.Gems);
        Draw(m_tabVideoAdsButtonAddon, m_currentTab == Tab.Ads);
        Draw(m_tabNoAdsButtonAddon, m_currentTab == Tab.AdsFree);
    }

    private static void Draw(ButtonAddOns button, bool isSelected)
    {
        var colours = button.Get<UIColorFX>()!;
        button.Thing.LocalScale = new Vector3(isSelected ? SelectedScale : 1);
        (colours.saturation, colours.brightness) = isSelected ? (SelectedSaturation, SelectedBrightness) : (0, 0);
    }

    private void HighlightTabButton()
    {
        var isGems = m_currentTab == Tab.Gems;
        (isGems ? m_tabGemsButtonAddon : m_tabCoinsButtonAddon).RenderAs_Highlighted();
        (isGems ? m_tabCoinsButtonAddon : m_tabGemsButtonAddon).RenderAs_Normal();
        // Frame compares this with the selected button to see that a gamepad has moved to the
        // other tab. Left stale, it would make Frame switch again and again.
        m_currentTabBtn = isGems ? m_tabGems : m_tabCoins;
    }

    private void ChainTiles()
    {
        var isGems = m_currentTab == Tab.Gems;
        var tiles = (isGems ? m_IAPGemsContainer : m_IAPCoinsContainer).GetAllBelow<UIIAPInfoView>().ConvertAll(static tile => tile.m_button);
        var tab = isGems ? m_tabGems : m_tabCoins;
        // A gamepad is given the short way back to the tabs; on a keyboard "up" leads up, as everywhere.
        var above = HasJoypad ? tab : null;
        for (var i = 0; i < tiles.Count; i++)
        {
            // With three tiles, the first leads back to the tab and on to the second, and the last
            // leads on to itself. A single tile does the same, and an empty row skips the loop.
            tiles[i].Neighbours(i > 0 ? tiles[i - 1] : tab, tiles[Math.Min(tiles.Count - 1, i + 1)], above);
        }
        ButtonSelectedForJoystick = tab.Thing;
    }

    private UIIAPInfoView? FirstTile => (m_currentTab == Tab.Gems ? mFirstIAPGemsButton : mFirstIAPCoinsButton).OrNone()?.Get<UIIAPInfoView>();

    public void OnButton_TabCoins() => SwitchTo(Tab.Coins);
    public void OnButton_TabGems() => SwitchTo(Tab.Gems);
    /// <summary>
    /// The ad tabs do not answer in a one-tab shop. Coins and gems do, since both may be shown
    /// there for the exchange.
    /// </summary>
    public void OnButton_TabVideoAds() { if (!m_showOneTabOnly) SwitchTo(Tab.Ads); }
    public void OnButton_TabNoAds() { if (!m_showOneTabOnly) SwitchTo(Tab.AdsFree); }

    private void SwitchTo(Tab tab)
    {
        // Enter on the open tab leads to its packs.
        if (tab == m_currentTab && Interface.IsByKeys && ShowsPacks && FirstTile.OrNone() is { } first) { Interface.Selected = first.m_button.Thing; return; }
        if (Deza.ShouldIgnoreButtonClick()) return;
        // Passes m_showOneTabOnly on unchanged, so switching never widens a restricted shop. A
        // click on the open tab also comes here and rewinds its row.
        Setup(tab, m_showOneTabOnly, EIAPStoreOrigin.StoreTabButton);
        ReportIAPStoreEntry(EIAPStoreOrigin.StoreTabButton, tab.ToString());
    }
}
