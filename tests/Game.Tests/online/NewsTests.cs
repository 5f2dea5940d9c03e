/*
 * Covers the news feed from its XML to the promotions and picture pages made of it, and on to
 * their display, purchase and reports. Request loads the feed for both managers, while Parse skips
 * the download and hands one entry straight to ParseJson. The outcome is read through Listed, an
 * entry's availableState, the purse or the recorded reports. The managers are singletons, so what
 * one step loads or shows counts for the next step of the same test.
 */
using System.IO;
using System.Linq;
using SharkTide.Outside.publisher;
using static NewsPromoManager;
using Pages = NewsInterstitialManager;

namespace SharkTide.GameTests;

public sealed class NewsTests : NewsGame
{
    private const ZELKAnalytics.EOfferPromoOrigin Origin = ZELKAnalytics.EOfferPromoOrigin.GiftBox;
    private const string GemsId = Prefix + "gemspromo1";

    private static NewsPromoManager Promos => NewsPromoManager.Instance;
    /// <summary>
    /// Gives the keys of a zone separated by spaces, and an empty string when the zone has none.
    /// </summary>
    private static string Listed(Zones zone) => string.Join(' ', Promos.GetAllNewsPromos(zone, false)!.Select(static promo => promo.promoKey));

    private static void Request()
    {
        Promos.RequestPromoOffersZELK();
        Pages.Instance.RequestNewsZELK();
        // Twelve frames are enough for both downloads; the assertion stops a test from reading
        // half-loaded lists.
        Frames(12);
        Assert.False(Promos.mRequestInProgress || Pages.Instance.mRequestInProgress);
    }

    /// <summary>Reads a plain entry with these members in place of its own.</summary>
    private static NewsPromo? Parse(string changes)
    {
        var entry = Json.ReadObject("""{"PromotionKey":"p","IAPPackID":"PromoGems1","Display":{"Zone":"items_shop"},"Rewards":[]}""");
        // Single quotes become double ones, so the changes cannot contain an apostrophe. A member
        // is replaced whole: a changed Display has to name its Zone again.
        foreach (var (name, value) in Json.ReadObject("{" + changes.Replace('\'', '"') + "}")) entry[name] = value;
        Promos.ParseJson($$"""{"list":[{{Json.Write(entry)}}]}""", "2020-01-01", "2099-01-01T00:00:00Z");
        // Null means that the entry was dropped, as opposed to kept in a Pending state.
        return Promos.m_currentPromos.GetValueOrDefault("p");
    }

    /// <summary>
    /// In the first row the item without a title and date and the commented-out tag are skipped,
    /// &amp;amp; stays escaped, CDATA gives its bare content, and the start is that of the last
    /// item, 2. A feed without items still calls back, with nothing on either side of the space.
    /// </summary>
    [Theory]
    [InlineData("<rss a='>'><channel><item><title/><pubDate>1</pubDate><json>&amp;</json></item><item><json>no</json></item><!-- <item> -->"
        + "<item><title>t</title><pubDate>2</pubDate><json><![CDATA[<b>]]></json></item></channel></rss>", "&amp;|<b> 2")]
    [InlineData("<?xml version='1.0'?><rss><channel/></rss>", " ")]
    public void The_feed_hands_over_texts_as_they_are_written(string document, string expected)
    {
        var heard = "";
        // Appending makes a second callback visible in the result.
        KelvaneNewsManager.Instance.ParseXML(document, (texts, start, _) => heard += $"{string.Join('|', texts!)} {start}");
        Assert.Equal(expected, heard);
    }

    [Fact, LogsFault("ParseXML", "it is no object")]
    public void A_bad_feed_does_not_block_the_next_request()
    {
        foreach (var fault in (string[])["status:500", "empty", "body:<rss><channel>", "body:<rss/>", "body:" + NewsFeed.Document("[")])
        {
            // Two, because Request downloads the feed once for each manager. Both faults are then
            // used up before the next round and before the good request at the end.
            Faults.Inject("news", fault, 2);
            Request();
            Assert.Equal("", Listed(Zones.any));
        }
        Request();
        Assert.Equal("treasure tiger", Listed(Zones.any));
    }

    /// <summary>
    /// An empty state means that the entry was dropped: a version, country or product that does not
    /// fit removes it. Segmentation that does not fit only leaves it Pending. The coin range
    /// includes its ends, so with 200 coins 100:200 is Active and 201:500 is not. In the AB-Test
    /// row both groups raise JSONVersion above 5, so the result does not depend on the group drawn.
    /// </summary>
    [Theory]
    [InlineData("'JSONVersion':'5','CountriesAllowed':'GB,XX','MinDeviceType':'HIGH','MinAppVersion':'1.0'", "Active")]
    [InlineData("'JSONVersion':6", "")]
    [InlineData("'MinAppVersion':'1.0.1'", "")]
    [InlineData("'CountriesExcluded':'XX'", "")]
    [InlineData("'IAPPackID':'promogems2'", "")]
    [InlineData("'IAPPackID':'sharkoffer1','SharkOfferedForIAP':'reef'", "")]
    [InlineData("'IAPPackID':'sharkoffer1','SharkOfferedForIAP':'hammerheadEvolved'", "")]
    [InlineData("'AB-Test':{'Enabled':true,'Experiment':'e','Groups':'a,b','GroupDefinitions':{'a':{'JSONVersion':6},'b':{'JSONVersion':7}}}", "")]
    [InlineData("'Segmentation':{'CoinsBalanceRange':'100:200','SharksOwned':['reef'],'ItemsOwned':['nothing'],'PayingUser':'NotPaid'}", "Active")]
    [InlineData("'Segmentation':{'CoinsBalanceRange':'201:500'}", "Pending")]
    [InlineData("'Segmentation':{'PayingUser':'Paid'}", "Pending")]
    [InlineData("'Segmentation':{'SharksNotOwned':['reef']}", "Pending")]
    [InlineData("'Segmentation':{'ItemsOwned':['Basic Map']}", "Pending")]
    [InlineData("'Segmentation':{'DaysSinceLastIAP':1}", "Pending")]
    public void An_entry_reaches_only_its_players(string changes, string state) => Assert.Equal(state, $"{Parse(changes)?.availableState}");

    [Fact, LogsFault("Something is wrong with the json")]
    public void A_wrong_entry_is_dropped_and_spending_is_not_asked_without_consent()
    {
        // Shark names are case-sensitive: "reef" is known in the table above, while "Reef" spoils
        // the whole entry.
        Assert.Null(Parse("'Segmentation':{'SharksOwned':['Reef']}"));
        Assert.Null(Parse("'HiddenForChildren':'no'"));
        Assert.Null(Parse("'Rewards':[{'ItemKey':'Coins','Quantity':-5,'Type':'Coins'}]"));
        // Without the analytics consent even a minimum spending of 0 drops the entry.
        AgeGateManager.Instance.AnalyticsTickState = false;
        Assert.Null(Parse("'Segmentation':{'MinIAP':0}"));
        var later = Parse("")!;
        // Set after parsing, so the unknown name reaches the availability check itself, which must
        // answer Pending.
        later.sharksLocked = ["nobody"];
        Assert.Equal(AvailabilityState.Pending, Promos.GetAvailabilityState(later));
    }

    /// <summary>
    /// Frequency counts minutes: after a view the promotion rests for 120 seconds. At 100 it is
    /// missing from its zone but still listed under any, and 20 seconds later it is back. The
    /// second view reaches MaxViews and expires it.
    /// </summary>
    [Fact]
    public void Views_rest_a_promotion_and_use_it_up()
    {
        var promo = Parse("'Display':{'Zone':'items_shop','MaxViews':2,'Frequency':2}")!;
        Promos.SetPromoHasBeenShown("p");
        Travel(100);
        Assert.Equal(("", "p", 1), (Listed(Zones.items_shop), Listed(Zones.any), Preferences.Number("pNumViews")));
        Travel(20);
        Assert.Equal("p", Listed(Zones.items_shop));
        Promos.SetPromoHasBeenShown("p");
        Assert.Equal(AvailabilityState.Expired, promo.availableState);
    }

    [Fact, LogsFault("Make-Purchase... FAILED")]
    public void Buying_a_promotion_gives_all_of_it_once()
    {
        Request();
        Assert.True(Promos.TryDisplayPopup(Zones.currency_shop, Origin, false, null));
        var popup = Window<Popup_NewsPromotion>()!;
        Frames(2);
        Assert.Equal("¥18", popup.m_priceLabel.Text);
        Press(popup.m_arrowRight);
        // A cancelled payment must leave the 200 coins alone, show the message and turn the price
        // label into a retry.
        OutsideSettings.Set("partner.checkout", "cancel");
        Press(popup.m_purchaseButtonGo);
        Seconds(1.5f);
        Assert.Equal(("重试", true, (200, 0)), (popup.m_priceLabel.Text, popup.m_panelInstance.m_messageLabel.Thing.IsActive, Money));
        OutsideSettings.Set("partner.checkout", "pay");
        Press(popup.m_purchaseButtonGo);
        // The second press comes half a second after the first, with the button still active. The
        // purse must nevertheless grow only once, to 1200 coins and 60 gems.
        Press(popup.m_purchaseButtonGo);
        Seconds(1.5f);
        Assert.Equal(((1200, 60), true, true), (Money, Inventory.HasBoughtItem("Basic Map"), Inventory.HasBoughtItem("Treasure Map")));
        // Once bought, the promotion leaves the list, its button is off and the PPPInfo note of
        // the purchase is gone.
        Assert.Equal(("tiger", false, false), (Listed(Zones.any), popup.m_purchaseButtonGo.On, Preferences.Has("PPPInfo" + GemsId)));
    }

    [Fact]
    public void A_promotion_is_reported_with_its_product_and_the_way_to_it()
    {
        Request();
        var promos = Promos.GetAllNewsPromos(Zones.any, false)!.ToDictionary(static promo => promo.promoKey);
        var (first, all) = (mAnaltyics_firstPromosId, mAnaltyics_allPromosIds);
        // The order of the ids is not fixed, so they are sorted here, and the reports below are
        // compared with whichever came first.
        Assert.Equal(["tiger", "treasure"], all!.Split(',').Order());
        // The report must show 33: the fraction is cut off, not rounded.
        promos["treasure"].discount = 33.9f;
        // The default action is reported as View.
        ZELKAnalytics.ReportOfferPromoAction(promos["treasure"], ZELKAnalytics.EOfferPromoOrigin.MainMenuIcon, default);
        ZELKAnalytics.ReportOfferPromoAction(promos["tiger"], Origin, ZELKAnalytics.EOfferPromoAction.Click);
        var heard = Reports.Of("ReportOfferPromoAction");
        Assert.StartsWith("treasure, button_at_mainMenu, View, ", heard[0]);
        Assert.EndsWith($"{GemsId}, {Product("promogems1").UsdPriceEstimation}, 33, {first == "treasure"}, {all}, MainMenuIcon", heard[0]);
        Assert.StartsWith("tiger, currency_shop, Click, SharkPack, ", heard[1]);
        Assert.EndsWith($"{first == "tiger"}, {all}, GiftBox", heard[1]);
    }

    [Fact]
    public void A_late_payment_brings_the_promotion_but_the_next_one_does_not()
    {
        Request();
        var store = ScriptedStore.Install();
        store.Payment = new(ZELK.IAP.IAPResult.Code.UserCancelled);
        var id = Product("promogems1").ProductIdentifier;
        // The purchase is cancelled, yet its PPPInfo note stays behind, so that a payment arriving
        // later can still be matched to the promotion.
        Promos.PurchasePromo("treasure", Origin, static _ => { });
        // Two payments for one product: the first brings the promotion's 1000 coins and 60 gems,
        // the second only the plain pack's 60 gems. From 200 and 0 that makes 1200 and 120.
        store.Unconsumed.AddRange([new ZELK.IAP.IAPTransaction(id, "one"), new ZELK.IAP.IAPTransaction(id, "two")]);
        Consolidate();
        Until(() => !Preferences.Has("PPPInfo" + id));
        Assert.Equal((1200, 120), Money);
    }

    [Theory]
    [InlineData("'SharkOfferedForIAP':'tiger'", 5, false, "虎鲨, 5 宝石")]
    [InlineData("'GemsOfferedForIAP':300", 305, true, "300 宝石, 5 宝石")]
    public void A_shark_offer_gives_its_shark_or_its_gems(string goods, int gems, bool isLocked, string title)
    {
        var promo = Parse(goods + ",'IAPPackID':'sharkoffer1','Rewards':[{'ItemKey':'Gems','Quantity':5,'Type':'Gems'}]")!;
        var tiger = Purse.GetStats(SharkType.tiger)!;
        // The original cost prices all goods in gems. A shark counts with its PremiumCost plus the
        // 5 gems of the reward; the gem offer counts 300 + 5 = 305.
        Assert.Equal((isLocked ? gems : tiger.PremiumCost + gems) * Store.singleGemPrice, promo.originalCost, 0.01f);
        var offer = new PromoOfferProduct(Product("sharkoffer1"), "p", new() { ["Gems"] = 5 }, promo.sharkOfferedForIAP, promo.gemsOfferedForIAP);
        // Finalising by hand hands out the goods without a payment. The tiger is unlocked only in
        // the row that offers it.
        offer.Finalise(new ZELK.IAP.IAPTransaction(offer.ProductIdentifier, "one"));
        Assert.Equal((gems, isLocked, title), (Money.Gems, tiger.progress.playLocked, offer.GetPackTitle()));
    }

    [Fact]
    public void A_picture_is_fetched_shown_twice_and_cleared_away_with_its_entry()
    {
        var (stale, fresh) = (Path.Combine(ZELKNativeBinding.PersistentDataPath, "newsImgold"), "newsImgeveningtide");
        Directory.CreateDirectory(ZELKNativeBinding.PersistentDataPath);
        File.WriteAllText(stale, "x");
        // The stored key "o ld" belongs to the file newsImgold, since file names leave out the
        // space. The feed no longer has this entry, so its picture must go.
        Preferences.Set("ActiveNews", "o ld");
        Request();
        Assert.False(Pages.Instance.TryDisplayPopup(Pages.Zones.start_session, false));
        // One view ends with a click on the picture, the other with the close button. After these
        // two the page is used up and the next attempt must fail.
        foreach (var button in (string[])["Picture", "ImageClose"])
        {
            Assert.True(Pages.Instance.TryDisplayPopup(Pages.Zones.gameplay_to_menu, false));
            Frames(2);
            Press(Window<Popup_NewsInterstitial>()!.Thing.FindBelow(button)!);
        }
        Assert.False(Pages.Instance.TryDisplayPopup(Pages.Zones.gameplay_to_menu, false));
        Assert.Matches("Shown.*Clicked.*Shown.*Closed", string.Join(' ', Reports.Of("ReportNewsPopupAction")));
        // File work may still be pending, so it is finished before the folder is listed.
        FileWriter.Finish();
        Assert.Equal([fresh], Directory.GetFiles(ZELKNativeBinding.PersistentDataPath, "newsImg*").Select(Path.GetFileName));
    }

    [Fact, LogsFault("a key may hold only")]
    public void The_feed_can_name_no_file_and_add_no_parameter()
    {
        // The key of the first entry would lead out of the picture folder, and the entry must be
        // dropped for it. In the second, a parameter value tries to bring in a parameter of its
        // own.
        Parties.Get<NewsFeed>().Modules["Interstitial"] = Json.Read("""
            {"a":[{"InterstitialKey":"/../save","Interstitial":{"DefaultImageURL":"$PICTURE$"},"Display":{"Zone":"start_session"}},
              {"InterstitialKey":"b","Display":{"Zone":"start_session"},"Interstitial":{"DefaultImageURL":"$PICTURE$",
                "TargetURL":"page?x","TargetURLParams":{"n":"1&admin=2","m":"3"}}}]}
            """);
        Request();
        // The page already has a question mark, so parameters are joined with &. The value's own &
        // and = arrive as %26 and %3d and stay part of n.
        Assert.Equal("page?x&n=1%26admin%3d2&m=3", Assert.Single(Pages.Instance.m_currentNews.Values).GetWebPageURL());
    }
}
