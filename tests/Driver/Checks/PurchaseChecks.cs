/*
 * Starts buyer processes that purchase without end in a folder of their own, kills them at random
 * moments, and then opens the folder in this process to compare the books. KillWhileBuying repeats
 * this until enough orders are paid; LiveAndDie runs one buyer, whose side is BuyForEver, and the
 * two talk only through lines on the standard output. Open, AskForLostOrders and Step serve both
 * sides. Store, Purse and Orders read the game that is open at the moment, so they mean a folder
 * only after Open and before the next reset.
 */
using System.Diagnostics;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Threading;
using QZM;
using SharkTide.Outside.partner;
using ZELK.IAP;

namespace SharkTide.Driver;

/// <summary>What paid orders have to survive: a computer that dies at any moment, and replies that come late, twice or never.</summary>
public static class PurchaseChecks
{
    private const string Paying = "paying";

    /// <summary>A shark is sold only once, so every so many purchases a new player begins.</summary>
    private const int PurchasesOfPlayer = 50, MostPurchasesOfLife = 6;
    /// <summary>
    /// After so many frames without an end the purchase is cancelled as a user would, since a reply
    /// may be silenced for good.
    /// </summary>
    private const int FramesOfPatience = 60;

    private static readonly string[] replyFaults = ["twice", "silence", "late:1", "late:3", "late:5", "missing-key", "not-json"];

    private static InAppPurchase Store => InAppPurchase.Instance;
    private static SharkStats Purse => Deza._Instance._SharkStats;
    private static List<Ledger.Order> Orders => Parties.Get<Ledger>().Orders;

    /// <summary>Lets other processes buy and kills them. Afterwards the partner's ledger, the history and the purse must agree.</summary>
    public static IReadOnlyList<string> KillWhileBuying(int purchases, Action<string> say)
    {
        // The seed is the number of purchases, so the draws repeat from run to run. The moments of
        // the kills do not, as they hang on measured time.
        var (faults, random) = (new List<string>(), new Random(purchases));
        var (paid, kills, sold) = (0, 0, new HashSet<string>());
        while (paid < purchases)
        {
            var folder = Directory.CreateTempSubdirectory("orders-").FullName;
            // Counts purchases begun, not paid: a kill may come before the payment, so the outer
            // loop goes on with new players until enough are paid. A life may add 0, if it ends
            // while lost orders are handed out.
            for (var begun = 0; begun < Math.Min(PurchasesOfPlayer, purchases - paid); kills++) begun += LiveAndDie(folder, random);
            // The list makes the audit run to its end here. Only then has it opened the folder,
            // and Orders in the next lines are those of this player.
            var found = Audit(folder).ToList();
            (paid, faults) = (paid + Orders.Count, [.. faults, .. found.Select(fault => $"{folder}: {fault}")]);
            sold.UnionWith(Orders.Select(static order => order.ProductId));
            say($"{paid} paid orders of {sold.Count} products, {kills} kills, {faults.Count} faults");
            // The game lets go of the folder before it is deleted or kept.
            Loop.Reset();
            if (found.Count == 0) Directory.Delete(folder, recursive: true);
            else Soak.Keep(folder, string.Join('\n', found));
        }
        return faults;
    }

    /// <summary>Gives how many purchases the process has begun.</summary>
    private static int LiveAndDie(string folder, Random random)
    {
        string[] arguments = [typeof(PurchaseChecks).Assembly.Location, "--buy", folder, random.Next().ToString(CultureInfo.InvariantCulture)];
        using var buyer = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        // 100 ms stands in for the length of a purchase until one has been measured.
        var (lifetime, watch, lastPurchase) = (random.Next(1, MostPurchasesOfLife + 1), new Stopwatch(), TimeSpan.FromMilliseconds(100));
        // The first line comes before the lost orders are handed out, so some die in that.
        for (var line = 0; line < lifetime; line++)
        {
            if (buyer.StandardOutput.ReadLine() != Paying) throw new InvalidOperationException("The buyer has ended by itself");
            if (line > 1) lastPurchase = watch.Elapsed;
            watch.Restart();
        }
        // Somewhere between the start of the purchase and the time that the last one took, so
        // kills spread over its steps.
        Thread.Sleep(lastPurchase * random.NextDouble());
        buyer.Kill();
        buyer.WaitForExit();
        // The first line announces no purchase.
        return lifetime - 1;
    }

    /// <summary>What the other process does.</summary>
    public static void BuyForEver(string folder, int seed)
    {
        // Taken before the console is silenced, so that nothing the game prints gets between the
        // lines the parent counts. It flushes at once, as the parent measures time by these lines.
        var output = new StreamWriter(Console.OpenStandardOutput()) { AutoFlush = true };
        Console.SetOut(TextWriter.Null);
        Console.SetError(TextWriter.Null);
        var random = new Random(seed);
        Open(folder);
        output.WriteLine(Paying);
        AskForLostOrders();
        while (true)
        {
            output.WriteLine(Paying);
            Buy(random);
            // One purchase in four is followed by a consolidation, which a kill can strike as
            // well.
            if (random.Next(4) > 0) continue;
            var isOver = false;
            Store.ConsolidatePurchases((_, _) => isOver = true);
            while (!isOver) Step(1);
        }
    }

    private static void Buy(Random random)
    {
        // None, one or two faults wait for the replies to the payment.
        for (var i = random.Next(3); i > 0; i--) Faults.Inject("partner/doPay", replyFaults[random.Next(replyFaults.Length)], 1);
        if (random.Next(8) == 0) Faults.Inject("partner/reportOrderComplete", "lost", 1);
        // Each kind as often as the others, however few products it has.
        var kinds = Store.Products.Where(static product => product is IIAPSandrel and not LocalStoreProduct { IsSoldOut: true })
            .GroupBy(static product => (product.GetType(), product is PackLocalStoreProduct { Goods.Sharks.Count: > 0 })).ToList();
        var kind = kinds[random.Next(kinds.Count)].ToList();
        var isOver = false;
        Store.MakePurchase(kind[random.Next(kind.Count)], ZELKAnalytics.EIAPOrigin.DEBUG, _ => isOver = true);
        // From frame 60 on it cancels in each frame until the callback comes; without a callback
        // this would never end.
        for (var frame = 0; !isOver; frame++)
        {
            if (frame >= FramesOfPatience) Store.userCancelled();
            Step(1);
        }
        // Faults that did not strike would otherwise hit a later purchase.
        Faults.Clear();
    }

    /// <summary>
    /// Starts the game anew on this folder, as after a restart of the computer. The folder must be
    /// set before the progress is loaded.
    /// </summary>
    private static void Open(string folder)
    {
        Loop.Reset();
        Preferences.UserFolder = folder;
        OutsideSettings.Set("partner.checkout", "pay");
        new Thing("Deza").Add<Deza>().OpensMenu = false;
        Deza._PersistenceManager.InitAndLoadPersistence(static () => { });
        Step(5);
    }

    private static void AskForLostOrders()
    {
        IAPCNManager.Instance.SpreadsInquire();
        Step(10);
        // Audit opens the folder again right after this, and must find on disk what the lost
        // orders have changed.
        FileWriter.Finish();
    }

    /// <summary>Frames take a moment, so that a kill can come between any two.</summary>
    private static void Step(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            Loop.Frame();
            Loop.EndFrame();
            Thread.Sleep(1);
        }
    }

    // ---- the books

    private static IEnumerable<string> Audit(string folder)
    {
        Open(folder);
        AskForLostOrders();
        // The second start drops what was only in memory, so what is compared below has been saved
        // and loaded.
        Open(folder);
        var history = Store.Transactions.Select(static entry => (entry.TransactionId, entry.ProductIdentifier)).Order().ToList();
        // Both sides are sorted, so the order of entries does not matter, but an order entered
        // twice does.
        if (!history.SequenceEqual(Orders.Select(static order => (order.Id, order.ProductId)).Order()))
        {
            yield return $"the history's {history.Count} orders are not the ledger's {Orders.Count}";
        }
        if (Orders.Exists(static order => order.State != Ledger.Stage.Complete)) yield return "an order is still open";
        var bought = Orders.ConvertAll(static order => Store.GetByProductId(order.ProductId)!);
        foreach (var product in bought.Where(static product => !HasArrived(product))) yield return product.AnalyticsName + " has not arrived";
        // Read before the progress is set to its default, which wipes it. The default purse plus
        // the worth of what was bought is what must be held.
        var held = (Coins: Purse.Currency, Gems: Purse.PremiumCurrency);
        Purse.SetDefaultProgress();
        var due = (Coins: Purse.Currency + Worth(bought, isGems: false), Gems: Purse.PremiumCurrency + Worth(bought, isGems: true));
        if (held != due) yield return $"the purse holds {held}, and should hold {due}";
    }

    /// <summary>
    /// Packs need their sharks owned and their items bought, a full upgrade needs its three levels
    /// at 5. The rest passes, as coins and gems are judged by the purse.
    /// </summary>
    private static bool HasArrived(ILocalStoreProduct product) => product switch
    {
        PackLocalStoreProduct { Goods: var goods } =>
            (goods.Sharks.Count == 0 || goods.AreSharksOwned) && !goods.ShopItems.Any(static item => item.needPurchase),
        OneKeyFullLocalStoreProduct full => Purse.GetStats(full.Shark)!.progress is { biteLevel: 5, speedLevel: 5, boostLevel: 5 },
        _ => true,
    };

    /// <summary>Worked out from the catalogue alone. No item stands both in a pay-back pack and in another.</summary>
    private static int Worth(List<ILocalStoreProduct> bought, bool isGems)
    {
        var packs = bought.OfType<PackLocalStoreProduct>().ToList();
        // Items of pay-back packs are added up over the packs, and those beyond what can be
        // carried count at their price: with room for 3, amounts of 2, 2 and 1 at 100 coins pay
        // back 2 * 100 = 200.
        var paidBack = packs.OfType<BackLocalStoreProduct>().SelectMany(static pack => pack.Goods.ShopItems).GroupBy(static item => item.Item!)
            .Sum(same => Math.Max(0, same.Sum(static item => item.Amount) - same.Key.MaxCarryable)
                * (isGems ? same.Key.premiumCurrencyPrice : same.Key.standardCurrencyPrice));
        return paidBack + packs.Sum(pack => isGems ? pack.Goods.Gems : pack.Goods.Coins)
            + bought.OfType<CurrencyLocalStoreProduct>().Where(pack => pack.IsGems == isGems).Sum(static pack => pack.Amount);
    }
}
