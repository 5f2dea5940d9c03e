/*
 * Simulates the partner's payments on top of the Ledger, which keeps the orders, while this class
 * decides the outcome and sends the replies. A payment starts in doPay, which pays, fails, cancels
 * or asks the player as a setting says, and each of these ways ends in Answer. The game then
 * confirms with reportOrderComplete. Orders that were paid but not confirmed come back through
 * spreadsInquire, and confirming those relies on the list which that inquiry has stored.
 */
using SharkTide.Outside.edition;
using static System.Globalization.CultureInfo;

namespace SharkTide.Outside.partner;

/// <summary>
/// Takes make-believe payments and tells of earlier ones. Faults: "empty-order" and "numeric-order" at "partner/doPay",
/// "lost" at "partner/reportOrderComplete", "unknown-prop" at "partner/spreadsInquire".
/// </summary>
[Plugin(Plugins.ActivityName)]
public sealed class Checkout
{
    private const string Paid = "0", Failed = "1", Cancelled = "103";

    /// <summary>An id that is sent as a number has to fit into one.</summary>
    private const int DigitsOfNumber = 18;

    private Ledger.Order? latest;
    /// <summary>
    /// Replaced by each inquiry. Before the first one it is empty, so a reissue report then
    /// completes nothing.
    /// </summary>
    private List<Ledger.Order> reportedLost = [];

    private static Ledger Book => Parties.Get<Ledger>();

    public void doPay(string propId, string name, string description, string fen, string productId, bool isSubscription)
    {
        // The price has to be a whole number in text form, or int.Parse throws before any order
        // exists.
        var order = latest = new Ledger.Order { Id = Ledger.NewId(), PropId = propId, ProductId = productId, Fen = int.Parse(fen, InvariantCulture) };
        // Leading zeros go because a number cannot carry them: an id ending in "…007" must be
        // stored just as the game will send it back.
        if (Replies.Strikes(nameof(doPay), "numeric-order")) order.Id = order.Id[^DigitsOfNumber..].TrimStart('0');
        switch (OutsideSettings.Text("partner.checkout"))
        {
            case "pay": Pay(order); break;
            case "fail": Answer(order, Failed); break;
            case "cancel": Answer(order, Cancelled); break;
            // The description is added only when it says more than the name.
            default: Ask(order, description is "" || description == name ? name : $"{name}\n{description}"); break;
        }
    }

    private static void Ask(Ledger.Order order, string goods)
    {
        var sheet = Sheet.Show("确认购买", goods, 200, new Choice("支付", () => Pay(order)) { IsCostly = true }, Choice.WayOut("取消", () => Answer(order, Cancelled)));
        sheet.Mark.Text = "模拟支付，不会扣费";
        // Dividing by a decimal keeps the fractions, and the format drops idle zeros: 600 shows as
        // ¥6 and 1250 as ¥12.5.
        Ui.Label(sheet.Stage.Thing, string.Create(InvariantCulture, $"¥{order.Fen / 100m:0.##}"), 84, Side.Top.At(0, -4),
            new Vector2(600, 110), Texts.Golden, "Price");
        // It costs nothing here, so this is all that speaks against it.
        Ui.Label(sheet.Stage.Thing, "会跳过一大段冒险，自己吃出来的更香！", 40, Side.Bottom.At(0, 14), new Vector2(980, 60), Texts.Small, "Regret").Fits = true;
    }

    private static void Pay(Ledger.Order order)
    {
        // The time is set on payment, not when the sheet opens, and before the order is entered,
        // since getOrderInfo selects by it.
        order.Time = EditionClock.UnixNow;
        // The game gets its answer only when the ledger calls back, and an order that was not
        // safely kept is reported as failed.
        Book.Enter(order, isSafe => Answer(order, isSafe ? Paid : Failed));
    }

    private static void Answer(Ledger.Order order, string status)
    {
        // A long holds any number of 18 digits, but not all of 19, so longer ids go out as text.
        object id = Replies.Strikes(nameof(doPay), "empty-order") ? ""
            : order.Id.Length <= DigitsOfNumber ? long.Parse(order.Id, InvariantCulture) : order.Id;
        var reply = new ValueMap { ["statusCode"] = status, ["orderID"] = id, ["customizID"] = order.ProductId };
        if (status == Paid) Replies.Send(nameof(doPay), "PurchaseSucceededCallback", reply);
        else Replies.Send(nameof(doPay), "PurchaseFailedCallback", reply);
    }

    /// <summary>It names no order: it means the latest payment, or all that the latest inquiry has listed.</summary>
    public void reportOrderComplete(bool isReissue)
    {
        // When the report is lost the book stays untouched, so a paid order turns up again in the
        // next inquiry.
        if (!Replies.Strikes(nameof(reportOrderComplete), "lost")) Book.Complete(isReissue ? reportedLost : Book.Orders.FindAll(order => order == latest));
    }

    public void spreadsInquire(string reason, bool isQuiet)
    {
        // This list is kept for reportOrderComplete, which gets no ids and completes what was
        // listed here, not what has been paid since.
        reportedLost = Book.Orders.FindAll(static order => order.State == Ledger.Stage.Paid);
        Replies.Send(nameof(spreadsInquire), "SpreadsInquireCallback", Json.Write(reportedLost.ConvertAll<object?>(static order => new ValueMap
        {
            ["orderId"] = order.Id,
            ["propId"] = Replies.Strikes(nameof(spreadsInquire), "unknown-prop") ? "0" : order.PropId,
        })));
    }

    /// <summary>Both days count.</summary>
    public void getOrderInfo(string firstDay, string lastDay)
    {
        static DateTime Day(string text) => DateTime.ParseExact(text, "yyyy-MM-dd", InvariantCulture);
        // The end is the start of the day after the last one and is itself excluded, so the same
        // day given twice covers that whole local day.
        var (from, until) = (EditionClock.UnixOfLocal(Day(firstDay)), EditionClock.UnixOfLocal(Day(lastDay).AddDays(1)));
        var result = Book.Orders.FindAll(order => order.Time >= from && order.Time < until).ConvertAll<object?>(static order => new ValueMap
        {
            ["timeStamp"] = order.Time.ToString(InvariantCulture),
            ["actualcost"] = order.Fen.ToString(InvariantCulture),
            ["propid"] = order.PropId,
        });
        Replies.Send(nameof(getOrderInfo), "GetOrderInfoCallback", new ValueMap { ["result"] = result });
    }
}
