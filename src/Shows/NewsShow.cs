/*
 * Puts the game into a state in which promotions, news and gifts from sibling games can appear,
 * then steps through them on key presses. Build prepares the menu's stage but leaves the menu
 * shut; FirstFrame supplies settings and products, requests the offers and then launches the front
 * end. Frame moves the index, and GoTo clears away what the last stop left before it runs the next
 * one. The stops use names and days that the settings define, so the two must change together.
 */
using SharkTide.Content.frontend;
using ZELK.IAP;

namespace SharkTide.Shows;

/// <summary>The news and the sibling games, which this edition never asks for, over the main menu. N shows the next, B the one before.</summary>
public sealed class NewsShow : Component
{
    /// <summary>A calendar of three days, two rewards from the sibling's, its pet, and the banner.</summary>
    public const string Settings = """
        {
          "Xpromo": { "Enabled": true,
            "xPromoSettings": { "experiment": "show", "CycleSize": 3, "minRuns": 0,
              "startDate": "2020-01-01", "endDate": 2100000000, "recruitingLimitDate": "2036-01-01" },
            "xPromoRewardsDefinitions": {
              "one": { "ABgroup": "A", "day": 1, "origin": "bfo", "destination": "bfo", "rewardSku": "Coins", "amount": 300 },
              "two": { "ABgroup": "A", "day": 2, "origin": "bfo", "destination": "ew", "rewardSku": "egg", "type": "egg", "amount": 1 },
              "three": { "ABgroup": "A", "day": 3, "origin": "bfo", "destination": "bfo", "rewardSku": "mako", "amount": 1, "altPC": 30 },
              "gems": { "ABgroup": "A", "day": 1, "origin": "ew", "destination": "bfo", "rewardSku": "Gems", "amount": 10 },
              "shark": { "ABgroup": "A", "day": 2, "origin": "ew", "destination": "bfo", "rewardSku": "reef", "amount": 1, "altSC": 500 } } },
          "SM": { "Emberwyrm": { "Enabled": true, "MaxPopupReminders": 2, "FrequencyOfRemindersHours": 2 } },
          "NewGamePromo": { "Enabled": true, "ShowAdLabel": true, "ActivePromosIds": "Other , BrinefangExpanse",
            "BrinefangExpanse": { "MaxSessions": 2, "MinDeviceType": "HIGH" } }
        }
        """;

    /// <summary>
    /// The first entry does nothing, so the round of seven includes the bare menu. The index starts
    /// there, and the first N therefore runs the second entry.
    /// </summary>
    private static readonly Action[] stops =
    [
        static () => { },
        static () => NewsPromoManager.Instance.TryDisplayPopup(NewsPromoManager.Zones.any, ZELKAnalytics.EOfferPromoOrigin.MainMenuIcon, false, null),
        static () => NewsInterstitialManager.Instance.TryDisplayPopup(NewsInterstitialManager.Zones.gameplay_to_menu, false),
        static () => PopupManager.Instance.OpenPopup<Popup_Xpromo>(PopupManager.EPopupType.Xpromo).Setup(),
        ShowIncoming, ShowPet, static () => Banner(),
    ];

    private int stop;

    [Scene("NewsShow")]
    public static void Build()
    {
        new Thing("Localization").Add<Localization>();
        // The menu has to wait until FirstFrame has the settings in place and calls
        // LaunchFrontEnd.
        new Thing("Deza").Add<Deza>().OpensMenu = false;
        Content.menu.MenuStage.Build();
        new Thing("Show").Add<NewsShow>();
    }

    protected override void FirstFrame()
    {
        Localization.instance.currentLanguage = Localization.Chinese;
        (ZELKAnalytics.m_GameLoopCount, Deza._Instance._SharkStats.Currency, Deza._Instance._SharkStats.PremiumCurrency) = (3, 2000, 500);
        // The data must be there before ApplyRemoteConfigZELK reads it, and the products are
        // supplied before the promotions are requested.
        RemoteConfigManager.Instance.GetMasterRemoteConfig().Data = Json.ReadObject(Settings);
        Deza._FlowManager.ApplyRemoteConfigZELK();
        SupplyProducts();
        NewsPromoManager.Instance.RequestPromoOffersZELK();
        NewsInterstitialManager.Instance.RequestNewsZELK();
        Deza._FlowManager.LaunchFrontEnd(false);
    }

    /// <summary>The two products that the feed promotes, which the edition's store does not have.</summary>
    public static void SupplyProducts()
    {
        static T Priced<T>(T product, string pack, int yuan) where T : BaseLocalStoreProduct
        {
            // The id derived from the pack's name goes into both the product and its store record,
            // so the two match. A price of 6 becomes the text ¥6 with the amount 6 in CNY.
            var id = NewsPromoManager.GetProductIDfromPlatformID(pack);
            (product.m_analyticsName, product.m_productIdentifier, product.m_usdPriceEstimation) = (pack, id, yuan);
            product.RemoteProductInfo = new RemoteStoreProductInfo(id, $"¥{yuan}", null, yuan, "CNY");
            return product;
        }
        var gems = new GemsLocalStoreProduct { m_numGems = 60, m_isPromoPack = true };
        (gems.sandrel.propID, gems.sandrel.propName, gems.sandrel.propDes) = ("901", "QZM_PRODUCT_GEMS1", "QZM_PRODUCT_GEMS1_DESC");
        // Pricing and adding both happen inside the callback, so not before EnsureReady calls
        // back.
        InAppPurchase.Instance.EnsureReady(_ =>
            InAppPurchase.Instance.AddProducts([Priced(gems, "promogems1", 6), Priced(new SharkOfferLocalStoreProduct(), "sharkoffer1", 18)]));
    }

    protected override void Frame()
    {
        var way = Input.IsDown(Key.N) ? 1 : Input.IsDown(Key.B) ? -1 : 0;
        // Adding the length keeps the remainder from going negative: B at 0 gives (0 - 1 + 7) % 7
        // = 6, the banner.
        if (way != 0) StartRoutine(GoTo(stop = (stop + way + stops.Length) % stops.Length));
    }

    private static IEnumerator GoTo(int stop)
    {
        PopupManager.Instance.GetCurrentPopup<UIPopup>()?.Close(UIPopup.ECloseAction.PopupXButton, false);
        // ShowIncoming asks at its next visit whether day 1 was given, so leaving a stop settles
        // the reward first.
        XpromoManager.Instance.SetIncomingRewardAsGiven();
        World.Find("Banner")?.Remove();
        yield return Wait.RealSeconds(0.1f);
        stops[stop]();
    }

    private static void ShowIncoming()
    {
        // The link matches the settings in origin ew, group A and experiment show. Day 1 is the
        // entry with 10 gems; once that counts as given, day 2 is the one with the shark reef.
        XpromoManager.Instance.OnDeepLinkReceived("ew", XpromoManager.Instance.IsIncomingRewardAlreadyGiven(1) ? 2 : 1, "A", "show");
        XpromoManager.Instance.TryDisplayIncomingRewardPopup();
    }

    private static void ShowPet()
    {
        const string pet = "Baby Wyrmling";
        // The popup opens before the arguments are worked out, so the pet is awarded with its
        // window already open.
        PopupManager.Instance.OpenPopup<Popup_BuyItem>(PopupManager.EPopupType.BuyItem)
            .Setup(Deza._Instance._ShopManager.GetItemFromName(pet)!, GameCrossPromoManager.Instance.TryAwardCrossPromo(pet), false, false);
    }

    /// <summary>Its own object switches itself off, so the banner is taken out of it and started by hand.</summary>
    public static NewGamePromo Banner()
    {
        var promo = Templates.Make(NewGameBanner.Path, under: Interface.Top)!.Get<NewGamePromo>()!;
        promo.m_root.Parent = Interface.Top;
        promo.SetPromo();
        return promo;
    }
}
