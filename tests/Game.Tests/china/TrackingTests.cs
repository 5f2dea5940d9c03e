/*
 * Feeds currency changes, purchases and unlocks to the tracking code and compares the exact text
 * that comes out. The constructor sets fixed balances, one tiger and a recording tracker, so that
 * expected strings can hold plain numbers. Two ways out are watched: Telemetry collects the events
 * handed to the trackers, and Incomes reads back the partner's sendGameInfoLog calls from
 * PartnerSpy. Both lists grow during a test, so an assertion sees everything the test has caused
 * so far.
 */
using QZM;
using ZELK.IAP;
using Mode = SharkStats.EAddCurrencyMode;
using Source = ZELKAnalytics.CURRENCY_SOURCES;

namespace SharkTide.GameTests;

public sealed class TrackingTests : GameWithManagers
{
    private sealed class Telemetry : QZMTrackerVYN
    {
        public List<string> Sent { get; } = [];

        /// <summary>
        /// Double quotes become single ones, so that expected JSON needs no escapes: {"Amount":10}
        /// is kept as {'Amount':10} behind the event's name and a space.
        /// </summary>
        public override void sendEvent(string eventID, ValueMap optParams) => Sent.Add($"{eventID} {Json.Write(optParams)}".Replace('"', '\''));
    }

    private readonly Telemetry telemetry = new();
    private readonly PartnerSpy partner;

    public TrackingTests()
    {
        partner = PartnerSpy.Listen();
        (Sharks.Currency, Sharks.PremiumCurrency) = (700, 50);
        QZMManager.Instance.pointController.pointAmount = 12.5;
        Own(SharkType.tiger, size: 4);
        // The same tracker goes in twice, and null after it. A test that expects an event once
        // therefore also shows that a duplicate does not double it and that null does not stop it.
        Tracking.addTracker(telemetry);
        Tracking.addTracker(telemetry);
        Tracking.addTracker(null);
    }

    private static QZMTracking Tracking => QZMTracking.Instance;

    /// <summary>Each log of the partner as "updateType itemId isPrecious itemCount remains custom".</summary>
    private List<string> Incomes => partner.Of("sendGameInfoLog").ConvertAll(text =>
    {
        // The spy keeps a call's arguments as bare text with commas, so brackets make it a JSON
        // array: two fixed strings, then the log object.
        var call = (List<object?>)Json.Read($"[{text}]")!;
        Assert.Equal(["91", "role-income-update"], call[..2]);
        var log = (ValueMap)call[2]!;
        return $"{log["updateType"]} {log["itemName"]} {log["isPrecious"]} {log["itemCount"]} {log["remains"]} {log["custom"]}";
    });

    [Fact]
    public void Spent_gems_are_logged_as_a_loss()
    {
        Currency.minusGems(10, Source.shark_trial, "tiger", 1, Mode.None);
        Assert.Equal(["0 宝石 1 10 40 shark_trial"], Incomes);
        Assert.Equal(["Economies.Currencies.Sink {'Sink':'shark_trial','VirtualGood':'tiger','Currency':'Gems','BuyNumber':1,'Amount':10,"
            + "'PostPurchaseFlag':'False','GemsBalance':40,'CoinsBalance':700}"], telemetry.Sent);
    }

    [Fact]
    public void Every_change_of_a_purse_reaches_the_partner_once_with_the_balance_of_its_currency()
    {
        // With this sender registered beside the tracker, a change that reached the partner by two
        // ways would appear twice in the exact list below.
        ZELKAnalytics.m_analyticsSenders.Add(new QZMTrackerSandrel.QZMZELKAnalyticsSandrel());
        // A change of zero leaves no line. The next one, -250, is logged as type 0 with a positive
        // count and the balance after it, 700 - 250 = 450.
        Currency.addCoins(0, Source.Mission, Mode.None);
        Currency.addCoins(-250, Source.Mission, Mode.None);
        Currency.addGems(30, Source.Reward, Mode.None);
        // This call only reports: the points stay at 12.5, logged as 12, and do not become 32.
        Tracking.currency(Currency.Type.Points, 20, Source.DailyShark);
        ZELKAnalytics.ReportBoughtAttribute(SharkType.reef, "Bite", 3, 1200);
        Assert.Equal(["0 金币 0 250 450 Mission", "1 宝石 1 30 80 Reward", "1 珍珠 1 20 12 DailyShark"], Incomes[..3]);
        Assert.Matches("^0 金币 0 1200 450 [A-Za-z]+Bite3$", Assert.Single(Incomes[3..]));
    }

    [Fact]
    public void Events_carry_the_best_shark_and_the_balances()
    {
        Own((SharkType)25);
        Tracking.earnPoint(0);
        Tracking.earnPoint(-5);
        Tracking.authFail("exit");
        Tracking.evolutionClick("mako");
        Tracking.purchasedRandomPack("RandomPack", 120);
        // No event answers this call, nor earnPoint(0), so six calls leave four events.
        Tracking.saveMe(3);
        Assert.Equal(
        [
            "Economies.Currencies.Source {'Source':'PVP','Currency':'Points','Amount':-5,'GemsBalance':50,'CoinsBalance':700,'PointsBalance':12.5}",
            "identity.authentication.fail {'max_shark':'tiger','max_shark_level':4,'ID_fail_type':'exit'}",
            "game.evolution.click {'shark':'mako','coinsbalance':700,'gemsbalance':50,'max_shark':'tiger','max_shark_level':4}",
            "General.countEvent {'eventName':'RandomPack_120'}",
        ], telemetry.Sent);
    }

    [Fact]
    public void Without_any_shark_the_first_one_counts_as_the_best()
    {
        foreach (var stats in Sharks.AllStats) stats.progress.playLocked = true;
        Assert.Same(Sharks.GetStats(SharkType.reef), QZMTracking.maxShark);
    }

    [Fact]
    public void Only_purchases_of_the_editions_own_products_are_told()
    {
        // Neither null nor the coins product leaves an event; the transaction "3" below shows that
        // the pack alone did.
        Tracking.IAPPurchased(null, new IAPTransaction("", "1"));
        Tracking.IAPPurchased(new CoinsLocalStoreProduct(), new IAPTransaction("", "2"));
        Tracking.IAPPurchased(new PackLocalStoreProduct { analyticsName = "P", usdPriceEstimation = 6 }, new IAPTransaction("", "3"));
        Assert.Equal(["Monetisation.IAP.PurchasedIAP {'SpenderType':'Krill','IAPResult':'Succeeded','IAP':'P','DollarPrice':6,'PurchaseNumber':0,"
            + "'CurrencyIssued':'Pack','Amount':1,'CoinsBalance':700,'GemsBalance':50,'TransactionID':'3'}"], telemetry.Sent);
    }

    [Fact]
    public void A_shark_is_given_and_told_of_once()
    {
        var reports = RecordingSender.Register();
        // A tuple is evaluated from left to right, so the first call unlocks the shark and returns
        // true, and the second finds it owned.
        Assert.Equal((true, false), (QZMTool.UnlockShark(SharkType.greatWhite, "Pack"), QZMTool.UnlockShark(SharkType.greatWhite, "Pack")));
        Assert.True(Of(SharkType.greatWhite) is { buyLocked: false, playLocked: false });
        Assert.Equal(["gameplay.sharkobtained {'obtaintype':'Pack','shark':'greatWhite'}"], telemetry.Sent);
        Assert.Single(reports.Of("ReportSharkProgressionJump"));
    }
}
