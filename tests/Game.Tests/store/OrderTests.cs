/*
 * Follows an order from payment through grant and save to completion, and breaks the chain at each
 * of these steps. Buy waits for a purchase, whereas Begin leaves it under way so that a test can
 * step in. Results gathers what the callers hear, and Books compares gems, history and open orders
 * in one value. Consolidate and Restart are the two ways in which an open order is taken up again:
 * the first names the products it granted, the second tells whether it granted any. A new game has
 * 5 gems, and gems1 adds 60.
 */
using System.IO;
using System.Linq;
using QZM;
using ZELK.IAP;
using static ZELK.IAP.IAPResult.Code;

namespace SharkTide.GameTests;

/// <summary>Every paid order is granted exactly once, whatever happens to the game, the disk and the replies.</summary>
public sealed class OrderTests : StoreGame
{
    /// <summary>
    /// Declared in the order in which they happen. Dies compares with &lt;= to decide whether a
    /// restart has to grant, so a new value must go in its proper place.
    /// </summary>
    public enum Death { Paid, GrantedOnly, Saved, Completed }

    private static (int Gems, int History, int Open) Books => (Purse.PremiumCurrency, Store.Transactions.Count, OpenOrders);

    /// <summary>A folder where the save's first copy is written.</summary>
    private static DirectoryInfo BlockSaving()
    {
        // A write under way may have its file at this path, and a folder cannot be created where a
        // file exists.
        FileWriter.Finish();
        return Directory.CreateDirectory(PersistenceUtils.GetSavePath("local") + ".temp.new");
    }

    [Fact]
    public void A_purchase_is_paid_in_fen_granted_saved_and_completed()
    {
        Buy("gems1");
        // 600 fen are the 6 yuan that the month's spending shows below.
        Assert.Equal(("107", 600, Success), (Orders[0].PropId, Orders[0].Fen, Results.Single().MyCode));
        Assert.Equal(((65, 1, 0), 6, Prefix + "gems1"), (Books, QZMKidsRecordManager.MonthSpending, InAppPurchase.mLastIapDone));
        Assert.False(Restart());
        Assert.Equal(((65, 1, 0), Orders[0].Id, true), (Books, Store.Transactions[0].TransactionId, Store.isPurchased(Prefix + "gems1")));
        Assert.Equal("6", Store.Transactions[0].PrePurchaseData!["DollarPrice"]);
    }

    [Theory, LogsFault("not written")]
    [InlineData(Death.GrantedOnly, "gems1", 65)]
    [InlineData(Death.GrantedOnly, "cardWeek", 65)]
    [InlineData(Death.GrantedOnly, "weekend1", 5)]
    public void Goods_that_were_not_saved_come_back(Death death, string product, int gems) => Dies(death, product, gems);

    [Theory]
    [InlineData(Death.Paid, "gems1", 65)]
    [InlineData(Death.Saved, "gems1", 65)]
    [InlineData(Death.Completed, "gems1", 65)]
    [InlineData(Death.Paid, "cardWeek", 65)]
    [InlineData(Death.Saved, "cardWeek", 65)]
    [InlineData(Death.Completed, "cardWeek", 65)]
    [InlineData(Death.Paid, "weekend1", 5)]
    [InlineData(Death.Saved, "weekend1", 5)]
    [InlineData(Death.Completed, "weekend1", 5)]
    public void Wherever_the_game_dies_the_order_is_granted_once(Death death, string product, int gems) => Dies(death, product, gems);

    /// <summary>
    /// Ends the game at the given step and starts it twice: the first start grants what was not
    /// saved, the second must find nothing to do.
    /// </summary>
    private void Dies(Death death, string product, int gems)
    {
        // Two weekends share one product, so the order has to be booked on the right one. This is
        // saved before saving is blocked, or the restart would not know it.
        foreach (var weekend in (string[])["20260529", "20260522"]) QZMTool.setUserDataByKey(UserDataKey.randomPackPID(weekend), Prefix + "weekend1");
        Deza.SaveGame();
        var obstacle = death == Death.GrantedOnly ? BlockSaving() : null;
        Begin(product);
        // GrantedOnly waits for the result like Completed; its blocked save is what keeps the
        // order open.
        Until(() => death switch { Death.Paid => Orders.Count > 0, Death.Saved => !Store.isNeverPurchased(), _ => Results.Count > 0 });
        Assert.Equal(death == Death.Completed ? 0 : 1, OpenOrders);
        // Saving must work again before the restart, which has to keep what it grants.
        obstacle?.Delete();
        Assert.Equal((death <= Death.GrantedOnly, false), (Restart(), Restart()));
        Assert.Equal((gems, 1, 0), Books);
        static bool IsBought(string weekend) => QZMTool.getUserDataByKey(UserDataKey.randomPackPurchaseDateTime(weekend), DateTime.MinValue) != default;
        var isWeekend = product == "weekend1";
        Assert.Equal((isWeekend, isWeekend, false), (!Purse.GetStats(SharkType.ice)!.progress.playLocked, IsBought("20260529"), IsBought("20260522")));
    }

    [Fact, LogsFault("not written", "already finalised")]
    public void After_a_failed_save_the_next_consolidation_saves_again()
    {
        var obstacle = BlockSaving();
        Buy("gems1");
        Assert.Equal((Success, (65, 1, 1)), (Results.Single().MyCode, Books));
        obstacle.Delete();
        // Consolidate names no product because the goods are already in the purse; it writes the
        // save that failed and closes the order.
        Assert.Equal(("", false), (Consolidate(), Restart()));
        Assert.Equal((65, 1, 0), Books);
    }

    [Theory]
    [InlineData("gems2", 255, 24)]
    [InlineData("gems1", 125, 12)]
    public void Late_and_doubled_replies_grant_each_order_once(string second, int gems, int yuan)
    {
        Faults.Inject("partner/doPay", "twice");
        // The first two replies come late and doubled. The cancel frees the store for the second
        // purchase while the first reply is still on its way.
        Faults.Inject("partner/doPay", "late:2", 2);
        Buy("gems1");
        Store.userCancelled();
        Begin(second);
        Seconds(4);
        Assert.Equal([UserCancelled, Success], Results.Select(result => result.MyCode));
        // The cancelled gems1 is granted here and not by its late reply: 5 + 60 + 190 = 255 gems
        // with gems2. Both orders stay open until the restart, which closes them without granting.
        Assert.Equal(("gems1", (gems, 2, 2)), (Consolidate(), Books));
        Assert.False(Restart());
        Assert.Equal(((gems, 2, 0), yuan), (Books, QZMKidsRecordManager.MonthSpending));
    }

    [Theory, LogsFault("PurchaseSucceededCallback", "Make-Purchase... FAILED")]
    [InlineData("missing-key")]
    [InlineData("not-json")]
    public void An_unreadable_reply_ends_the_purchase_and_the_order_returns_at_the_next_login(string fault)
    {
        Faults.Inject("partner/doPay", fault, 1);
        Buy("gems1");
        // The caller hears of an error and gets no gems, but the order stays open, so the restart
        // can grant it.
        Assert.Equal((CustomError, (5, 0, 1)), (Results.Single().MyCode, Books));
        Assert.True(Restart());
        Assert.Equal((65, 1, 0), Books);
    }

    [Fact]
    public void Orders_without_an_id_are_told_apart_and_not_doubled()
    {
        Faults.Inject("partner/doPay", "empty-order");
        Faults.Inject("partner/doPay", "twice");
        Buy("gems1");
        Buy("gems1");
        Assert.Equal(("", false), (Consolidate(), Restart()));
        // Two purchases without ids must leave two entries: 5 + 60 + 60 gems. If they were taken
        // for one another, one would be missing.
        Assert.Equal((125, 2, 0), Books);
    }

    [Theory]
    [InlineData("empty-order", Death.Paid)]
    [InlineData("empty-order", Death.Saved)]
    [InlineData("numeric-order", Death.Saved)]
    public void An_order_with_an_odd_id_is_known_again_when_it_is_listed_as_lost(string fault, Death death)
    {
        Faults.Inject("partner/doPay", fault);
        Buy("gems1");
        Begin("gems1");
        // The first purchase is finished, so a count of two means that the second has just reached
        // the step in question.
        Until(() => (death == Death.Paid ? Orders.Count : Store.Transactions.Count) == 2);
        Assert.Equal((death == Death.Paid, false), (Restart(), Restart()));
        Assert.Equal((125, 2, 0), Books);
        // The history must carry the same ids as the partner's list, in the same order, or a saved
        // order would not be recognised.
        Assert.Equal(Orders.Select(order => order.Id), Store.Transactions.Select(transaction => transaction.TransactionId));
    }

    [Fact]
    public void A_reply_that_the_list_of_lost_orders_has_overtaken_still_ends_its_purchase()
    {
        Faults.Inject("partner/doPay", "late:2", 1);
        Buy("gems1");
        // The inquiry grants the order before its reply arrives. The reply then ends the purchase
        // as cancelled, without a second grant.
        IAPCNManager.Instance.SpreadsInquire();
        Seconds(3);
        Assert.Equal((UserCancelled, "", (65, 1, 0)), (Results.Single().MyCode, Consolidate(), Books));
    }

    [Fact, LogsFault("statusCode: 103 , productID: " + Prefix + "gems1", "already BUSY")]
    public void One_process_at_a_time_and_a_cancel_changes_nothing()
    {
        OutsideSettings.Set("partner.checkout", "cancel");
        Begin("gems1");
        Buy("gems2");
        // The busy answer to gems2 comes first, because gems1 is still waiting for its cancel.
        Assert.Equal(["[0-8] 商店正忙，请稍后再试。", "[3-6] 商店出了点问题，请稍后再试。"], Results.Select(result => result.GetLocalizedErrorMessage()));
        Assert.Equal(((5, 0, 0), ""), (Books, Consolidate()));
    }

    [Fact, LogsFault("FAILED")]
    public void Faults_of_others_neither_hold_the_store_nor_cost_the_order()
    {
        RecordingSender.Register().FailsAt = "ReportIAPPurchased";
        // Both callbacks and the analytics sender throw, yet the order has to be granted, saved
        // and closed.
        Store.MakePurchase(Product("gems1"), default, _ => throw new InvalidDataException(), () => throw new InvalidDataException());
        Seconds(1.5f);
        Assert.Equal(((65, 1, 0), ""), (Books, Consolidate()));
    }

    /// <summary>It saves in the middle of its grant, or breaks before it.</summary>
    private sealed class Awkward : PackLocalStoreProduct
    {
        public bool Breaks;

        protected override void addToInventory(ZELKAnalytics.CURRENCY_SOURCES source)
        {
            if (Breaks) throw new InvalidDataException("broken pack");
            base.addToInventory(source);
            // This save falls after the goods are added and before the grant returns, where goods
            // and history could be torn apart.
            Deza.SaveGame();
        }
    }

    private static Awkward AddAwkward()
    {
        var pack = new Awkward { analyticsName = "awkward", productIdentifier = "awkward", usdPriceEstimation = 6, goods = new() { gems = 60 } };
        Store.AddProducts([pack]);
        return pack;
    }

    [Fact]
    public void No_save_sees_the_goods_without_their_history()
    {
        var reply = new ValueMap { ["statusCode"] = 0, ["orderID"] = "A1", ["customizID"] = "" };
        Assert.True(Store.reissue(AddAwkward(), new PurchaseCallbackData(reply, "awkward")));
        Restart();
        // One history entry next to the 60 gems shows that the save inside the grant did not keep
        // the goods alone.
        Assert.Equal((65, 1, 0), Books);
    }

    [Fact, LogsFault("broken pack")]
    public void An_order_whose_grant_breaks_stays_open()
    {
        var pack = AddAwkward();
        pack.Breaks = true;
        Buy("awkward");
        // Consolidate meets the same broken pack and grants nothing, but the order remains open
        // for the attempt below.
        Assert.Equal((CustomError, "", (5, 0, 1)), (Results.Single().MyCode, Consolidate(), Books));
        pack.Breaks = false;
        Assert.Equal(("awkward", 65), (Consolidate(), Purse.PremiumCurrency));
    }

    [Theory]
    [InlineData("starter")]
    [InlineData("full_reef")]
    public void Nobody_pays_again_for_what_he_has(string product)
    {
        Buy(product);
        Buy(product);
        // The second attempt ends before payment, so the partner has a single order.
        Assert.Equal((1, Success, UserCancelled), (Orders.Count, Results[0].MyCode, Results[1].MyCode));
    }
}
