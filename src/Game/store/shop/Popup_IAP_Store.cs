/*
 * Builds the shop's rows of packs and keeps them usable while it is open. Wake makes the tiles of
 * both rows once, Setup then picks a tab, and from there Frame updates the arrows, the ads-free
 * countdown and the gamepad's tab changes. The arrow buttons move the current row through Slide,
 * which shares m_itemIndex and the tweens with RewindRows. Wake subscribes to the ads-free manager
 * and Removed takes that back.
 */
using ZELK.IAP;
using static ZELKAnalytics;
using Tab = PopupManager.EIAPTab;

/// <summary>The shop for coins and gems: a row of packs for each. The edition hides its two tabs for ads.</summary>
public sealed partial class Popup_IAP_Store : UIPopup
{
    public const string TilePath = "UIPrefabs/Nested/Nested_shop_buy_currency";

    /// <summary>A row counts as at its end within this share: rounding must not keep an arrow.</summary>
    private const float RowStart = 0.01f, RowEnd = 0.999f;
    private const float SelectedScale = 1.2f, SelectedSaturation = 0.9f, SelectedBrightness = 0.32f;

    [Stored] public ButtonAddOns m_tabCoinsButtonAddon = null!, m_tabGemsButtonAddon = null!;
    [Stored] public ButtonAddOns m_tabVideoAdsButtonAddon = null!, m_tabNoAdsButtonAddon = null!;
    [Stored] public Thing m_areaIapCoins = null!, m_areaIapGems = null!, m_areaVideoAds = null!, m_areaNoAds = null!;
    [Stored] public Thing m_IAPCoinsContainer = null!, m_IAPGemsContainer = null!, m_arrowLeft = null!, m_arrowRight = null!;
    [Stored] public ScrollView m_coinsScroll = null!, m_gemsScroll = null!;
    [Stored] public Tween m_coinsTween = null!, m_gemsTween = null!;
    [Stored] public PopupBounce m_popupOpeningAnim = null!;

    // The tabs for ads.
    [Stored] public Thing m_coinsVideoButton = null!, m_gemsVideoButton = null!;
    [Stored] public Thing m_areaNoAdsButtonBuy = null!, m_areaNoAdsLeftSide = null!, m_areaNoAdsButtonClaim = null!, m_plus = null!;
    [Stored] public Thing m_coinsReward = null!, m_coinsIcon = null!, m_gemsReward = null!, m_gemsIcon = null!;
    [Stored] public Thing[] m_ticks = [];
    [Stored] public Label m_adsFreeButtonPrice = null!, m_clockLabel = null!, m_claimText = null!;
    [Stored] public ButtonAddOns m_claimAdsFreeButton = null!;
    [Stored] public Pulse m_claimButtonAnimator = null!;

    /// <summary>Why the shop has opened by itself.</summary>
    [Stored] public Label m_missing = null!;

    /// <summary>Set by whoever waits for the player to buy gems here.</summary>
    public Action? OnGemsPurchased;

    /// <summary>
    /// Starting on a tab without packs keeps Frame away from m_currentScrollRect, which is null
    /// until Setup has chosen a row.
    /// </summary>
    private Tab m_currentTab = Tab.Ads;
    private bool m_showOneTabOnly, wasLastRewardClaimable;
    private Button m_tabCoins = null!, m_tabGems = null!;
    /// <summary>
    /// Null until a pack tab is highlighted for a gamepad; until then neither comparison in Frame
    /// can match.
    /// </summary>
    private Button? m_currentTabBtn;
    private ScrollView? m_currentScrollRect;
    private Tween? m_currenTween;
    private Thing? m_iapPrefab, mFirstIAPCoinsButton, mFirstIAPGemsButton;
    /// <summary>
    /// Width of a row's first tile, which Slide uses as its step. Both rows write it, so their
    /// tiles must be equally wide; they come from one template.
    /// </summary>
    private float m_pillWidth;
    private int m_itemIndex, m_adsFreeTimer;

    private bool ShowsPacks => m_currentTab is Tab.Coins or Tab.Gems;

    protected override void Wake()
    {
        AwakeZELK();
        QZM.PopupIAP.createOn(mPopupContent!).Tip.Parent = m_tabVideoAdsButtonAddon.Thing.Parent;
        foreach (var pill in (string[])["LeftPill", "RightPill"])
        {
            Write(m_areaVideoAds.FindBelow(pill)?.FindBelow("TxtWatch")?.Get<Label>(), Localization.Get("TID_SHOP_WATCH_AD"));
        }
    }

    private void AwakeZELK()
    {
        base.Wake();
        (m_tabCoins, m_tabGems) = (m_tabCoinsButtonAddon.Get<Button>()!, m_tabGemsButtonAddon.Get<Button>()!);
        // Needed before the SetIAPPanel calls, which make each tile from it.
        m_iapPrefab = Templates.Get(TilePath);
        var settings = Deza._Instance.m_settingsIAP;
        mFirstIAPGemsButton = SetIAPPanel(m_IAPGemsContainer, settings.m_gemsProducts, EIAPStoreKey.Gems);
        mFirstIAPCoinsButton = SetIAPPanel(m_IAPCoinsContainer, settings.m_coinsProducts, EIAPStoreKey.Coins);
        AdsFree.OnRefreshReward += OnRefreshAdsFreeReward;
        m_arrowLeft.On = m_arrowRight.On = false;
        RewindRows();
        if (Deza._FlowManager.State == FlowManager.EState.InGame) m_popupOpeningAnim.Skip();
    }

    protected override void Removed()
    {
        base.Removed();
        // The manager outlives the popup, and without this its event would go on calling a removed
        // shop.
        AdsFree.OnRefreshReward -= OnRefreshAdsFreeReward;
        if (Deza._Instance.Alive()) QZM.QZMManager.Instance.RefreshTotalRechargeCount();
    }

    /// <summary>Gives the first tile. Who has paid before sees the largest pack first.</summary>
    private Thing? SetIAPPanel(Thing container, string[] products, EIAPStoreKey analyticsKey)
    {
        Thing? first = null;
        for (var place = 0; place < products.Length; place++)
        {
            // With five products a payer gets indices 4, 3, 2, 1, 0 and others 0 to 4. The tile
            // receives the index rather than the place, so its picture and "popular" sign stay
            // with the product. An empty list gives a null first tile.
            var index = GameProgress.IAP_IsPayer() ? products.Length - 1 - place : place;
            var tile = Templates.Make(m_iapPrefab!, under: container);
            tile.Get<UIIAPInfoView>()!.Setup(InAppPurchase.Instance.GetByProductId(products[index])!, this, index);
            if (place == 0) (first, m_pillWidth) = (tile, tile.Get<Area>()!.Width);
            ReportIAPStoreProductAdded(analyticsKey, place + 1, products[index], products[index]);
        }
        return first;
    }

    protected override void Frame()
    {
        base.Frame();
        if (State is EState.Closing or EState.Over) return;
        if (GameProgress.BizLogic.IsAdsFree) FollowAdsFreeReward();
        if (ShowsPacks)
        {
            // The share runs from 0 at the start to 1 at the end. At 0 only the right arrow can
            // show, and only if the row is wider than its view.
            var along = m_currentScrollRect!.Part.X;
            (m_arrowLeft.On, m_arrowRight.On) = (along > RowStart, along < RowEnd && IsRowLonger);
        }
        if (!HasJoypad) return;
        // Moving the gamepad's selection onto the other tab opens it without a press. The switch
        // updates m_currentTabBtn, which ends the condition.
        if (m_tabCoins.IsSelected && m_currentTabBtn == m_tabGems) OnButton_TabCoins();
        else if (m_tabGems.IsSelected && m_currentTabBtn == m_tabCoins) OnButton_TabGems();
    }

    // ---- moving along a row

    private bool IsRowLonger => m_currentScrollRect!.Content!.Width > m_currentScrollRect.Get<Area>()!.Width + 1;

    private void RewindRows()
    {
        // The tweens go off first, since a running one would move its row away from the start
        // again. m_itemIndex serves both rows and so restarts too.
        m_coinsTween.On = m_gemsTween.On = false;
        m_coinsScroll.Part = m_gemsScroll.Part = Vector2.Zero;
        m_itemIndex = 0;
    }

    public void OnButton_ArrowLeft() => Slide(-1);
    public void OnButton_ArrowRight() => Slide(1);

    private void Slide(int way)
    {
        var (row, along) = (m_currentScrollRect!.Content!, m_currentScrollRect.Part.X);
        // While a slide runs, m_itemIndex already holds its target, so quick presses add up;
        // otherwise it is taken from where the row stands. With tiles 200 wide and an offset of
        // -430, 2.15 rounds to 2, and a step right aims at index 3, offset -600.
        if (way < 0 ? along <= RowStart : along >= RowEnd) return;
        // Wheel, dragging and keys move the row too.
        if (!m_currenTween!.IsRunning()) m_itemIndex = (int)MathF.Round(-row.Offset.X / m_pillWidth);
        // Rounded up so that the last step reaches the end: a row of 1600 in a view of 900 leaves
        // 700, or 3.5 tiles of 200, giving 4. A row shorter than its view gives zero or less,
        // hence the Max below: Clamp throws when its upper bound is under the lower.
        var last = (int)MathF.Ceiling((row.Width - m_currentScrollRect.Get<Area>()!.Width) / m_pillWidth);
        m_itemIndex = Math.Clamp(m_itemIndex + way, 0, Math.Max(0, last));
        (m_currenTween.m_from, m_currenTween.m_to) = (row.Offset.XY0(), new Vector3(-m_pillWidth * m_itemIndex, row.Offset.Y, 0));
        m_currenTween.Play();
    }
}
