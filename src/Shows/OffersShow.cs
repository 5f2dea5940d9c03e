/*
 * Prepares products, settings, discounts and a bonus event by hand, so that offers can be opened
 * one after another over the main menu. Build makes the stage with the menu held back, and
 * FirstFrame fills the managers in order and launches the front end last. Frame moves the index,
 * and GoTo closes the current popup, waits a moment and runs the chosen stop. Some stops show what
 * the settings brought in; others make their own discount or promotion on the spot. The carousel
 * and the discount panel are no popups themselves, so Host gives them a window.
 */
using SharkTide.Content.frontend;
using SharkTide.Content.frontend.store;
using ZELK.IAP;
using Popup = PopupManager.EPopupType;

namespace SharkTide.Shows;

/// <summary>
/// Offers and rewards that the shipped settings never bring, over the main menu. N shows the next one, B the one before.
/// </summary>
public sealed class OffersShow : Component
{
    /// <summary>Switches everything on. It holds no date, so it works on every day.</summary>
    public const string Settings = """
        {
          "SharkDiscounts": { "Discounts": { "default-mako": {
            "JSONVersion": 2, "Shark": "mako", "Priority": 5, "SoftCurrencyDiscount": 0.25, "HardCurrencyDiscount": 0.25 } } },
          "GemsToCoins": { "ABTestCase": 0 },
          "DailyRewards_v2": { "RewardsCycle": "ConsecutiveDays", "UseSevenDays": false },
          "Discovery": { "Explorer": { "Enabled": true, "Instertitial": { "Enabled": true, "Frequency": 1380, "ForceMaxPrio": false } } },
          "GiftBox": { "Enabled": true, "IconToUse": "GiftBox" },
          "IncomingRewards": { "Enabled": true, "Rewards": {
            "WELCOME": { "RewardSku": "Coins", "RewardAmount": 300 }, "GEMS5": { "RewardSku": "Gems", "RewardAmount": 5 } } }
        }
        """;

    /// <summary>
    /// The index starts at 0 without running that entry, so the first N opens ShowDays; the focus
    /// on the mako comes up only after stepping round. WELCOME stands twice, so the second call
    /// meets a code that was used just before.
    /// </summary>
    private static readonly Action[] stops =
    [
        static () => Deza._FlowManager.AttentToFocusOnShark(SharkType.mako), ShowDays, ShowSevenDays,
        static () => ShowDiscount(SharkType.mako), static () => ShowDiscount(SharkType.hammerheadEvolved), ShowDiscountPanel, ShowPack,
        ShowCarousel, static () => IncomingRewardsManager.Instance.GiveReward("WELCOME"),
        static () => IncomingRewardsManager.Instance.GiveReward("WELCOME"), static () => BonusEventManager.Instance.ShowInfoPopup(),
    ];

    private int stop;

    /// <summary>
    /// Offered("coins", 12) gives the price text ¥12 with the amount 12 in CNY.
    /// </summary>
    private static RemoteStoreProductInfo Offered(string product, int yuan) => new(product, $"¥{yuan}", null, yuan, "CNY");

    [Scene("OffersShow")]
    public static void Build()
    {
        new Thing("Localization").Add<Localization>();
        new Thing("Deza").Add<Deza>().OpensMenu = false;
        Content.menu.MenuStage.Build();
        new Thing("Show").Add<OffersShow>();
    }

    protected override void FirstFrame()
    {
        Localization.instance.currentLanguage = Localization.Chinese;
        var sharks = Deza._Instance._SharkStats;
        (ZELKAnalytics.m_GameLoopCount, sharks.Currency, sharks.PremiumCurrency) = (3, 2000, 500);
        // One false goes to both: the mako is no longer locked for buying, and the sound is not
        // muted.
        sharks.GetStats(SharkType.mako)!.progress.buyLocked = Deza._Instance._SoundPlayer.IsSoundMuted = false;
        SupplyProducts();
        // From here the order counts: the data first, then the general apply, then the discovery
        // packs and shark discounts, which have settings of their own in it.
        RemoteConfigManager.Instance.GetMasterRemoteConfig().Data = Json.ReadObject(Settings);
        Deza._FlowManager.ApplyRemoteConfigZELK();
        DiscoveryPackManager.Instance.Initialize();
        SharkDiscountsManager.Instance.ApplyDiscountsFromRemoteConfig();
        var now = Clock.LocalNow;
        // All three times come from one reading of the clock, so the gaps are exactly 1 and 48
        // hours.
        BonusEventManager.Instance.Schedule(BonusEventManager.EBonusType.Growth, now, now.AddHours(1), now.AddHours(49));
        NewsPromoManager.Instance.m_currentPromos[""] = Promotion(25);
        Deza._FlowManager.LaunchFrontEnd(false);
    }

    private static void SupplyProducts()
    {
        // The name Explorer also stands in the settings and in ShowPack, which looks the pack up
        // by it; rename it in all three places.
        var pack = new DiscoveryPackLocalStoreProduct
        {
            m_analyticsName = "Explorer",
            m_productIdentifier = "explorer",
            m_shopItemUsed = "Discovery Pack",
            m_title = "SHOP_ITEM_DISCOVERY_PACK",
            m_rewards = [new() { m_shopItem = "Punk Wig" }, new() { m_shopItem = "Moustache" }, new() { m_shopItem = "ZELKD Chain" }],
            RemoteProductInfo = Offered("explorer", 18),
        };
        // Replaces the whole list, so this pack is the only one there when DiscoveryPackManager is
        // initialized.
        Deza._Instance.m_settingsIAP.m_discoveryPacksIAP = [pack];
        // The identifier coins is the one that Promotion puts into iapProductID, so this product
        // must exist for the promotions to have something to sell.
        InAppPurchase.Instance.AddProducts(
            [new CoinsLocalStoreProduct { m_productIdentifier = "coins", m_numCoins = 6000, RemoteProductInfo = Offered("coins", 12) }]);
    }

    /// <summary>A pack of 6,000 coins for three hours, with 5 of each of these on top.</summary>
    public static NewsPromo Promotion(float discount, params string[] extras)
    {
        // Discounts are whole numbers here, such as 25, whereas Discount below uses fractions,
        // such as 0.25. The end is counted in seconds: 3 * 3600 = 10800 from now.
        var promo = new NewsPromo { iapProductID = "coins", discount = discount, endTimeStamp = Util.GetUnixTimestamp() + 3 * 3600 };
        (promo.availableState, promo.useItemPositions) = (NewsPromoManager.AvailabilityState.Active, false);
        // The position is worked out before the reward is added, so it counts from 1: Gems,
        // Bicorne and tiger get 1, 2 and 3. Without extras the list gains nothing.
        foreach (var key in extras) promo.rewards.Add(new NewsPromo.Reward { itemKey = key, quantity = 5, position = promo.rewards.Count + 1 });
        return promo;
    }

    protected override void Frame()
    {
        var way = Input.IsDown(Key.N) ? 1 : Input.IsDown(Key.B) ? -1 : 0;
        // With eleven stops, B at 0 gives (0 - 1 + 11) % 11 = 10, the bonus event, and N from
        // there returns to 0.
        if (way != 0) StartRoutine(GoTo(stop = (stop + way + stops.Length) % stops.Length));
    }

    private static IEnumerator GoTo(int stop)
    {
        PopupManager.Instance.GetCurrentPopup<UIPopup>()?.Close(UIPopup.ECloseAction.PopupXButton, false);
        yield return Wait.RealSeconds(0.1f);
        stops[stop]();
    }

    // ---- the stops

    private static void ShowDays() => PopupManager.Instance.OpenPopup<Popup_DailyReward>(Popup.DailyReward).Setup();

    private static void ShowSevenDays()
    {
        var rewards = DailyRewardManager.Instance;
        // FirstFrame loaded this switch as false, so the manager has to load the configuration
        // again after the change. Nothing in this class turns it back: ShowDays, visited later,
        // finds seven days too.
        RemoteConfigManager.Instance.GetMasterRemoteConfig()["DailyRewards_v2.UseSevenDays"] = true;
        rewards.LoadRemoteConfiguration(RemoteConfigManager.Instance);
        (GameProgress.BizLogic.DailyRewardCounter, GameProgress.BizLogic.m_dailyRewardLastCollected) = (4, Clock.LocalNow.Date.AddDays(-1));
        GameProgress.BizLogic.IsAdsFree = true;
        ShowDays();
    }

    /// <summary>
    /// The end is counted afresh at each call, so the offer has 30 hours left whenever its stop is
    /// opened.
    /// </summary>
    private static SharkDiscountsManager.SharkDiscount Discount(SharkType shark) =>
        new() { sharkType = shark, eventID = "show", coinsDiscount = 0.25f, gemsDiscount = 0.4f, localEndDate = Clock.LocalNow.AddHours(30) };

    public static void ShowDiscount(SharkType shark) => PopupManager.Instance.OpenPopup<Popup_SharkDiscountInfo>(Popup.SharkDiscountInfo)
        .Setup(true, Discount(shark), ZELKAnalytics.ESharkDiscountPopupPlacement.DEBUG);

    private static void ShowDiscountPanel()
    {
        var host = Host();
        Templates.Make("UIPrefabs/Nested/Nested_SharkDiscountIAPShop", under: host.Content)!.Get<SharkDiscountIAPShop>()!
            .Setup(Discount(SharkType.tiger), host);
    }

    private static void ShowPack() => PopupManager.Instance.OpenPopup<Popup_DiscoveryPack>(Popup.DiscoveryPack)
        .Setup(DiscoveryPackManager.Instance.FindPackName("Explorer")!, ZELKAnalytics.EIAPOrigin.DEBUG);

    private static void ShowCarousel() => Carousel(Promotion(150, "Gems", "Bicorne", "tiger"), Promotion(0, "Coins"),
        Promotion(40, "Gems", "Bicorne"), Promotion(20, "tiger"));

    /// <summary>A window with a carousel of those promotions that the store can sell.</summary>
    public static OffersPanelIAPShop Carousel(params NewsPromo[] promotions)
    {
        var carousel = Templates.Make(OffersCarousel.Path, under: Host().Content)!.Get<OffersPanelIAPShop>()!;
        foreach (var promotion in promotions)
        {
            var panel = Templates.Make(OffersCarousel.PanelPath, under: carousel.m_content.Thing)!.Get<OffersPanelView>()!;
            // A promotion that Setup turns down gets no discount and is not handed to AddPanel.
            if (!panel.Setup(promotion, ZELKAnalytics.EOfferPromoOrigin.GiftBox)) continue;
            panel.SetDiscount();
            carousel.AddPanel(panel.Thing, ZELKAnalytics.EIAPStoreSection.None);
        }
        // Comes after the loop, when the carousel has been given all its panels.
        carousel.InitPanels();
        return carousel;
    }

    private static UIPopup Host()
    {
        // The root stays off until Frames.Popup has built the window in it, and is switched on
        // before ShowPopup. The window is placed here directly, without PopupManager.OpenPopup.
        var root = new Thing("Host", Interface.Popups) { On = false };
        var (popup, _) = Frames.Popup<UIPopup>(root, "FE_MENU_GIFT_BOX", new Vector2(1340, 860));
        root.On = true;
        popup.ShowPopup(null);
        return popup;
    }
}
