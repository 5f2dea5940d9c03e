using System.Linq;
using System.Text.Json;
using SharkTide.Outside.partner;
using ZELK.IAP;

namespace SharkTide.Driver;

/// <summary>
/// Keeps a list of all that could be taken, over closings and kills too. What leaves it must have come into the purse or the bag at about
/// the same time, or have reached an end that was shown beside it.
/// </summary>
public sealed class OwedWatch : Watch
{
    /// <summary>What was due at one save, and what the player had.</summary>
    public sealed record Book(long Coins, long Gems, long Goods, Dictionary<string, List<OwedReward>> Rewards);

    private readonly record struct Income(int Frame, long Coins, long Gems, long Things);

    private const int FramesBetween = 5, Patience = 60, FramesToDeliver = 3000;

    private const string OfRun = "of a run";

    private static Book? kept;
    private static OwedWatch? living;

    /// <summary>What an earlier start has missed.</summary>
    private static HashSet<string>? ordered;

    private readonly Dictionary<string, Dictionary<string, OwedReward>> books = [];
    private readonly List<(int Frame, string Place, OwedReward Reward)> missing = [];

    /// <summary>The first one is what the player had when his book was written: the new start may have paid before it is looked at.</summary>
    private readonly Queue<Income> incomes = new([default]);

    private (int Coins, int Gems) purse;
    private long goods;
    private long? household;
    private int openFor;
    private Income income;

    private static long Goods => (PurseWatch.Bag() * 31 + InAppPurchase.Instance.Transactions.Count) * 31
        + (long)QZM.QZMManager.Instance.pointController.pointAmount;

    /// <summary>For the next start, which may find this save.</summary>
    public static string Note() => living == null ? "" : JsonSerializer.Serialize(new Book(PurseWatch.Purse.Coins, PurseWatch.Purse.Gems, Goods,
        OwedRewards.Places.Where(static place => place.Place != OfRun && living.books.ContainsKey(place.Place)).ToDictionary(static place => place.Place,
            static place => place.CanTell() ? living.StillDue(place.Place, place.All()) : [.. living.books[place.Place].Values])));

    /// <summary>Before the first frame: what was due when the save was written from which the player goes on.</summary>
    public static void Recall(string? note) => kept = string.IsNullOrEmpty(note) ? null : JsonSerializer.Deserialize<Book>(note);

    public OwedWatch()
    {
        living = this;
        ordered ??= [.. OwedRewards.Undelivered.Select(static order => order.Id)];
        (purse, goods) = (PurseWatch.Purse, Goods);
        if (kept == null) return;
        income = new Income(0, Math.Max(0, purse.Coins - kept.Coins), Math.Max(0, purse.Gems - kept.Gems), kept.Goods == goods ? 0 : 1);
        foreach (var (place, dues) in kept.Rewards) books[place] = dues.ToDictionary(static due => due.Name);
    }

    private List<OwedReward> StillDue(string place, IEnumerable<OwedReward> now) =>
        [.. now.Where(due => due.IsReady || books.TryGetValue(place, out var book) && book.ContainsKey(due.Name))];

    public override void Look()
    {
        var now = PurseWatch.Purse;
        income = new Income(income.Frame + 1, income.Coins + Math.Max(0, now.Coins - purse.Coins), income.Gems + Math.Max(0, now.Gems - purse.Gems),
            income.Things);
        purse = now;
        if (income.Frame % FramesBetween != 0) return;
        var (things, home) = (Goods, OwedRewards.Household());
        if (things != goods || household != null && home != household) income = income with { Things = income.Things + 1 };
        (goods, household) = (things, home);
        var isBlind = false;
        foreach (var (place, canTell, all) in OwedRewards.Places)
        {
            if (canTell()) Compare(place, StillDue(place, all()));
            else isBlind |= books.GetValueOrDefault(place) is { Count: > 0 };
        }
        CheckOrders();
        incomes.Enqueue(income);
        // What has come in while a place could not tell may have been its own.
        while (!isBlind && missing.Count == 0 && incomes.Peek().Frame < income.Frame - 2 * Patience) incomes.Dequeue();
        if (missing.Count > 0 && missing[0].Frame <= income.Frame - Patience) Judge();
    }

    /// <summary>The partner hands out again what an earlier start has missed, until the game says that it is safe.</summary>
    private void CheckOrders()
    {
        var orders = OwedRewards.Undelivered.ToList();
        string Names() => string.Join(", ", orders.Select(static order => $"{order.ProductId} {order.Id} {order.State}"));
        Expect("What was paid for is given up", !orders.Exists(static order => order.State == Ledger.Stage.Complete), found: Names);
        // Nobody holds up a newcomer before he is back from his first run, and behind the window that asks for a network nobody can deliver.
        if (ZELKAnalytics.m_GameLoopDone > 0 && Moment.IsUncovered) openFor += FramesBetween;
        var mayWait = openFor < FramesToDeliver;
        Expect("What was paid for does not come", mayWait || !orders.Exists(static order => ordered!.Contains(order.Id)), found: Names);
    }

    private void Compare(string place, List<OwedReward> now)
    {
        var (before, after) = (books.GetValueOrDefault(place) ?? [], now.ToDictionary(static due => due.Name));
        books[place] = after;
        // What is back was not lost: after a new start the server tells again.
        missing.RemoveAll(one => one.Place == place && one.Reward.Less(after.GetValueOrDefault(one.Reward.Name)) == null);
        foreach (var due in after.Keys.Except(before.Keys)) Count("dues " + place);
        foreach (var (name, due) in before)
        {
            if (due.Less(after.GetValueOrDefault(name)) is not { } lost) continue;
            if (due.HasEnded()) Count("dues that ended as shown");
            else if (due.IsToCome()) Count("dues that have not begun again");
            else if (due is { MayBeGivenUp: true, IsReady: false }) Count("dues given up under way");
            else missing.Add((income.Frame, place, lost));
        }
    }

    /// <summary>What came in shortly before and after counts, but no coin counts twice: the largest sums are looked for first.</summary>
    private void Judge()
    {
        var gone = missing.FindAll(one => one.Frame <= income.Frame - Patience / 2);
        missing.RemoveAll(gone.Contains);
        var before = incomes.Peek();
        var (coins, gems, hasIncome) = (income.Coins - before.Coins, income.Gems - before.Gems, income != before with { Frame = income.Frame });
        foreach (var (_, place, due) in gone.OrderByDescending(static one => one.Reward.Coins + one.Reward.Gems))
        {
            // A rescue is paid from what the run has brought.
            var isSpent = place == OfRun && income.Things > before.Things;
            if (isSpent || due.Coins <= coins && due.Gems <= gems && (due.Things == 0 || hasIncome))
            {
                (coins, gems) = (coins - due.Coins, gems - due.Gems);
                Count("dues taken");
            }
            else Complain($"What waited {place} is lost\n{due}");
        }
    }
}
