/*
 * Drives the bridge to the partner from both ends: operations go out through IAPCNManager, and
 * replies come in through QZMNorvPlayerReceiver, which raises QZMEvents. The constructor starts a
 * game, puts a small order book in place of the real one and notes the events in a list that most
 * checks read. A paid order stays open in the partner's Ledger until the game reports it complete,
 * and an inquiry hands open orders to the book again. Several tests break one step of that round
 * and check that nothing is lost or granted twice.
 */
using System.IO;
using System.Linq;
using QZM;
using SharkTide.Outside.common;
using SharkTide.Outside.partner;
using ZELK.Ads;
using ZELK.IAP;
using static QZMEvents;

namespace SharkTide.GameTests;

public sealed class PartnerBridgeTests : PartnerGame
{
    /// <summary>A store that sells prop 107, and breaks on 666.</summary>
    private sealed class Book : IOrderBook
    {
        private readonly GemsLocalStoreProduct gems = new() { m_productIdentifier = "gems1", m_numGems = 60 };

        /// <summary>
        /// Ids of the orders handed out. It lives in the test, so it survives a reset of the game
        /// and can show a double grant.
        /// </summary>
        public List<string> History { get; } = [];

        /// <summary>
        /// Three outcomes for the receiver to cope with: an exception for 666, a product for 107
        /// and null for any other prop.
        /// </summary>
        public ILocalStoreProduct? getByPropID(string id) => id == "666" ? throw new InvalidDataException("broken") : id == "107" ? gems : null;
        public bool HasOrder(string orderId) => History.Contains(orderId);
        public bool NeedCountTowardsRecharge(string propId) => propId == "107";

        public bool reissue(ILocalStoreProduct product, PurchaseCallbackData order)
        {
            // An order is granted once by its id; a repeat returns false and leaves the history as
            // it was.
            if (HasOrder(order.orderId!)) return false;
            History.Add(order.orderId!);
            return true;
        }
    }

    private readonly Book book = new();
    private readonly List<(QZMEvents Kind, object? Told)> heard = [];

    public PartnerBridgeTests()
    {
        Start();
        // This must follow Start, and again follow any new start that is to use the book, because
        // the receiver is reached through its current instance.
        Receiver.Orders = book;
        foreach (var kind in Enum.GetValues<QZMEvents>())
        {
            // The handler reads the first argument, so it suits only events that are raised with
            // one.
            if (kind != RefreshRechargeUI) QZMEventManager<QZMEvents>.Instance.RegisterEvent(kind, (_, told) => heard.Add((kind, told![0])));
        }
    }

    /// <summary>
    /// Looked up at each use, so a test that replaces m_implementation reaches the new one through
    /// the same name.
    /// </summary>
    private static INativeImplementation Bridge => IAPCNManager.Instance;
    private static QZMNorvPlayerReceiver Receiver => QZMNorvPlayerReceiver.Instance;
    private static List<Ledger.Order> Orders => Parties.Get<Ledger>().Orders;
    /// <summary>
    /// Paid but not yet reported complete by the game.
    /// </summary>
    private static int OpenOrders => Orders.Count(order => order.State == Ledger.Stage.Paid);
    private PurchaseCallbackData Payment => heard.Select(static news => news.Told).OfType<PurchaseCallbackData>().Last();

    private static void Pay(string product = "gems1", string prop = "107", string choice = "支付")
    {
        Bridge.DoPurchase(new PurchaseData(product, 6, "宝石", "60", prop));
        // No sheet appears when the checkout is set to fail by itself; the frames let that answer
        // arrive.
        if (!Sheet.Current.Alive()) { Frames(10); return; }
        // Whoever presses on without looking pays nothing.
        Interface.SelectFirst();
        Assert.Equal("取消", Interface.Selected!.GetBelow<Label>()!.Text);
        Choose(choice);
    }

    private static void Inquire()
    {
        Bridge.SpreadsInquire();
        Frames(10);
    }

    [Fact]
    public void The_partner_has_a_method_for_every_operation()
    {
        var calls = new List<string>();
        Plugins.Called += call => calls.Add($"{call.Method}({string.Join(',', call.Arguments)})");
        foreach (var operation in typeof(INativeImplementation).GetMethods())
        {
            // Arguments are made up by type; whatever is not listed gets its default, such as 0 or
            // false, so a new operation with a reference type that has no parameterless
            // constructor needs its own case here.
            operation.Invoke(Bridge, Array.ConvertAll(operation.GetParameters(), object? (taken) => taken.ParameterType switch
            {
                var type when type == typeof(string) => "2026-06-01",
                var type when type == typeof(byte[]) => new byte[1],
                var type when type == typeof(PurchaseData) => new PurchaseData("p", 6, "n", "d", "107"),
                var type => Activator.CreateInstance(type),
            }));
        }
        // The price of 6 yuan goes out as 600, and the prop comes first while the product comes
        // fifth. Except only asks that these calls are among those made; others may be there too.
        string[] exact = ["doPay(107,n,d,600,p,False)", "UUMEvent(2026-06-01,2026-06-01)", "UMEvent(2026-06-01,{})", "showInsertAD(1)",
            "showVideoAD(2)", "giftExchange(2026-06-01,,False)", "spreadsInquire(ReissueOrder,False)"];
        Assert.Empty(exact.Except(calls));
        Assert.Matches("/photos/Android/data/shark-tide/shark_[0-9]{14}(_2)?.png$", Bridge.GetPicFileName());
        Assert.True(Directory.Exists(Path.GetDirectoryName(Bridge.GetPicFileName())));
    }

    [Theory]
    [InlineData("支付", false, PurchaseSuccessful, 0, 1)]
    [InlineData("支付", true, PurchaseFailed, 1, 0)]
    [InlineData("fail", false, PurchaseFailed, 1, 0)]
    [InlineData("取消", false, PurchaseFailed, 103, 0)]
    public void A_payment_ends_as_it_was_chosen(string choice, bool isDiskFull, QZMEvents end, int status, int open)
    {
        // If the order cannot be written down, the payment has to fail, even though it was
        // confirmed on the sheet.
        if (isDiskFull) Faults.Inject("outside/ledger.json", "unwritable");
        OutsideSettings.Set("partner.checkout", choice == "fail" ? "fail" : "ask");
        Pay(choice: choice);
        // The count of the recharge total is set aside, since it may follow a payment; exactly one
        // other event must remain. Failed and cancelled payments carry an order id of 23
        // characters as well.
        Assert.Equal((end, status, "gems1", 23, ""), (heard.Single(static news => news.Kind != UpdateTotalRechargeCount).Kind,
            Payment.statusCode, Payment.productId, Payment.orderId!.Length, Bridge.GetPurchaseProductID()));
        Assert.Equal(open, OpenOrders);
        Bridge.reportOrderComplete(false);
        Restart();
        // After the restart the paid order is still listed but closed, and a payment that failed
        // has left no order at all.
        Assert.Equal((open, 0), (Orders.Count, OpenOrders));
    }

    [Theory]
    [InlineData("""{"statusCode":0,"orderID":17,"customizID":"late"}""", PurchaseSuccessful, "17", "late")]
    [InlineData("""{"statusCode":"0","orderID":"","customizID":""}""", PurchaseSuccessful, null, "now")]
    [InlineData("""{"statusCode":"5","orderID":"A1","customizID":"now"}""", PurchaseFailed, "A1", "now")]
    [InlineData("""{"statusCode":"0","customizID":"now"}""", PurchaseFailed, null, "now")]
    [InlineData("""{"statusCode":0.5,"orderID":"A1","customizID":"now"}""", PurchaseFailed, null, "now")]
    [InlineData("<html>", PurchaseFailed, null, "now")]
    [LogsFault("PurchaseSucceededCallback")]
    public void An_odd_reply_ends_the_payment_and_grants_only_what_was_paid(string reply, QZMEvents end, string? order, string product)
    {
        // Stands in when the reply names no product; a customizID in the reply, such as "late",
        // goes before it. Success needs a status of 0 and an orderID key, though its value may be
        // empty, and a numeric id like 17 is taken as text.
        Bridge.SetPurchaseProductID("now");
        Receiver.PurchaseSucceededCallback(reply);
        Assert.Equal((end, order, product), (heard.Single().Kind, Payment.orderId, Payment.productId));
    }

    [Fact]
    public void A_lost_order_comes_back_at_the_next_start_and_is_granted_once()
    {
        // Both payments are booked, but the game never hears of them.
        Faults.Inject("partner/doPay", "silence");
        Pay();
        Pay();
        Assert.Empty(heard);
        // Pending writes must reach the disk first, because the reset below drops the game without
        // an orderly end.
        FileWriter.Finish();
        Loop.Reset();
        (Clock.Source, Preferences.UserFolder) = (Date, Profile);
        // One lost report leaves both orders open, so a single report stands for all that were
        // granted.
        Faults.Inject("partner/reportOrderComplete", "lost", 1);
        // The reset brings a new receiver, and open orders are reissued during Start. The login
        // call is a moment early enough to put the book in.
        Plugins.Called += call => { if (call.Method == "kidsPolicyLogin") Receiver.Orders = book; };
        Start();
        Assert.Equal(("未到账的商品已补发，60 宝石，60 宝石", 2), (Message!.m_messageLabel!.Text, OpenOrders));
        Click("CloseButton");
        Inquire();
        // The second inquiry finds both ids in the history, so it grants nothing, shows no message
        // and only closes the orders.
        Assert.Equal((2, 0, null), (book.History.Count, OpenOrders, Message));
    }

    [Theory]
    [InlineData("999")]
    [InlineData("666")]
    [LogsFault("was not handed out")]
    public void An_order_that_cannot_be_granted_is_not_closed_and_stops_no_other(string prop)
    {
        Pay(prop: prop);
        Pay();
        Inquire();
        // The good order is granted but stays open beside the bad one: the report covers them
        // together and is withheld while one has not been handed out.
        Assert.Equal((1, 2), (book.History.Count, OpenOrders));
    }

    [Fact]
    [LogsFault("local.sav")]
    public void Orders_stay_open_while_the_save_is_not_safe()
    {
        Pay();
        // Directories with the names of the save's temporary files make writing it fail.
        Directory.CreateDirectory(Path.Combine(Profile, "local.sav.temp.new"));
        Directory.CreateDirectory(Path.Combine(Profile, "local.sav.new"));
        Inquire();
        // Granted in memory, yet not reported: if the game died now, the partner would still offer
        // the order again.
        Assert.Equal((1, 1), (book.History.Count, OpenOrders));
    }

    [Fact]
    public void The_recharge_total_counts_whole_yuan_inside_the_window()
    {
        var (start, end) = (QZMManager.Instance.rechargeStartTime, QZMManager.Instance.rechargeEndTime);
        static string Order(long time, int fen, string prop = "107") => $$"""{"timeStamp":"{{time}}","actualcost":"{{fen}}","propid":"{{prop}}"}""";
        // Each order is rounded down by itself: 199 gives 1 and 601 gives 6, so 7 and not 8. The
        // end of the window is excluded, prop 1 does not count, and entries that are no orders are
        // skipped.
        Receiver.GetOrderInfoCallback($$"""{"result":[{{Order(start, 199)}},7,{{Order(end - 1, 601)}},{{Order(end, 900)}},{{Order(start, 900, "1")}},{}]}""");
        Receiver.GetOrderInfoCallback("False");
        Pay();
        Frames(5);
        // "False" in place of a list gives 0. The last 6 comes from the payment and replaces the
        // earlier total instead of adding to it.
        Assert.Equal([7, 0, 6], heard.Where(news => news.Kind == UpdateTotalRechargeCount).Select(news => (int)news.Told!));
    }

    [Fact]
    public void A_gift_code_is_answered_until_the_game_has_paid_it()
    {
        foreach (var code in (string[])["SHARK2026", "SHARK2026", "EXPIRED", "NOTHING"])
        {
            Bridge.GiftExchange(code);
            Frames(8);
        }
        Assert.Equal(
            [(GiftExchangeSucceeded, "welcome"), (GiftExchangeSucceeded, "welcome"), (GiftExchangeFailed, "21188"), (GiftExchangeFailed, "21187")], heard);
    }

    [Fact]
    public void A_video_pays_only_at_its_end_also_while_time_stands()
    {
        Clock.Scale = 0;
        Bridge.ShowVideoAD();
        Seconds(4.5f);
        Choose("提前关闭");
        Bridge.ShowVideoAD();
        Seconds(5.5f);
        // No video is running any more; the two replies together bring just one further event.
        Receiver.ShowVideoADCallback("0");
        Receiver.ShowVideoADCallback("9");
        Assert.Equal(["Error", "Success", "Failure"], heard.Select(news => ((AdResult)news.Told!).Type.ToString()));
        Assert.Null(Sheet.Current);
    }

    [Fact]
    public void The_developers_bridge_drops_every_second_payment_where_the_channel_would()
    {
        Restart("partner.channel=5928888902357927");
        var answered = new List<string>();
        // Registered anew, after the restart and before the first payment.
        QZMEventManager<QZMEvents>.Instance.RegisterEvent(PurchaseSuccessful, (_, told) => answered.Add(((PurchaseCallbackData)told![0]!).productId));
        IAPCNManager.m_implementation = new NativeImplementation_Editor();
        foreach (var product in "abcd") Bridge.DoPurchase(new PurchaseData(product.ToString(), 6, "", "", ""));
        // No frames pass in between, so this implementation answers within the call itself.
        Assert.Equal(["a", "c"], answered);
    }
}
