/*
 * Sends players through the game on several threads at once and sums up what they did. Run sets
 * the goal, starts the threads, waits until they have all ended and only then reports and returns
 * the faults. Until then each thread plays one Biography after another for as long as GoesOn
 * holds. Count, Hear and Fault take in what happens, under one lock, because the threads share the
 * tallies.
 */
using System.Globalization;
using System.Linq;
using System.Text.RegularExpressions;
using System.Threading;
using System.Threading.Tasks;

namespace SharkTide.Driver;

/// <summary>Sends players of all kinds through the whole game, some at a time, and keeps the books of all their lives.</summary>
public sealed partial class Strolls(Action<string> say, int atOnce)
{
    private const int LivesOfPlayer = 5, PressesOfLife = 400;

    /// <summary>
    /// Dealt out in turn by player number: 0 and 4 are veterans, 5 is new, and 6 begins the row
    /// again, so a third of a full round are veterans.
    /// </summary>
    private static readonly Life.Wealth[] means =
        [Life.Wealth.Veteran, Life.Wealth.Heir, Life.Wealth.Rich, Life.Wealth.Middling, Life.Wealth.Veteran, Life.Wealth.New];

    private readonly Lock gate = new();
    private readonly Dictionary<string, int> habits = [];
    private readonly SortedDictionary<string, int> counts = [], errors = [];
    private readonly SortedSet<string> reached = new(StringComparer.Ordinal);
    /// <summary>
    /// The key is the fault's kind, the value the first example of it.
    /// </summary>
    private readonly Dictionary<string, string> faults = [];

    private Func<bool> goesOn = static () => false;

    /// <summary>There is more to be pressed, or to be reached.</summary>
    public bool GoesOn { get { lock (gate) return goesOn(); } }

    /// <summary>
    /// A copy, so that a caller can go through it while the threads go on counting.
    /// </summary>
    public Dictionary<string, int> Habits { get { lock (gate) return new(habits); } }

    /// <summary>Goes on for at least so many presses, and up to the most while something is not reached; then that is a fault too.</summary>
    public IReadOnlyList<string> Run(int least, int most, int seed)
    {
        var open = Places.All().Except(Places.Closed.SelectMany(static closed => closed.Names)).ToList();
        var players = 0;
        // With 1000 and 5000, play ends at 1000 presses if each open place is reached by then,
        // otherwise as soon as the last one is, or at 5000. Only what is counted as "presses"
        // moves this on.
        goesOn = () => counts.GetValueOrDefault("presses") < (reached.IsSupersetOf(open) ? least : most);
        void SendPlayers()
        {
            while (GoesOn)
            {
                var number = Interlocked.Increment(ref players) - 1;
                // Seed 7 gives player 12 the seed 7012; from player 1000 on, the numbers run into
                // those of seed 8. Below 4000 presses at least, lives are shortened to a tenth of
                // that.
                new Biography(this, means[number % means.Length], seed * 1000 + number).Live(LivesOfPlayer, Math.Min(PressesOfLife, least / 10));
                lock (gate) say($"{Figures()}; {open.Count(reached.Contains)} of {open.Count} places");
                lock (gate) if (open.Except(reached).ToList() is { Count: > 0 and < 25 } left) say("  still to reach: " + string.Join(", ", left));
            }
        }
        // A pool would begin some of them only when others have ended.
        Task.WaitAll([.. Enumerable.Range(0, atOnce).Select(_ => Task.Factory.StartNew(SendPlayers, TaskCreationOptions.LongRunning))]);
        // Comes before the faults are gathered, since it may add some.
        Report(open);
        var missed = open.Except(reached).ToList();
        if (most > least && missed.Count > 0) Fault("Not reached: " + string.Join(", ", missed), $"in {most} presses");
        return [.. faults.Values];
    }

    /// <summary>The next day with one of the things that nobody has seen yet; none when there is no such day.</summary>
    public DateTime? DayWithNews(DateTime from, Random random)
    {
        lock (gate)
        {
            // Each unreached place keeps its first day only, so the draw below is among places,
            // and a day that brings three is three times as likely.
            var news = Enumerable.Range(0, 366).Select(day => from.AddDays(day)).SelectMany(Places.On, static (day, place) => (Day: day, Place: place))
                .Where(one => !reached.Contains(one.Place)).DistinctBy(static one => one.Place).ToList();
            return news.Count > 0 ? news[random.Next(news.Count)].Day : null;
        }
    }

    // ---- the books

    public void Count(string what, int times) { lock (gate) counts[what] = counts.GetValueOrDefault(what) + times; }

    public void Hear(string[] words)
    {
        lock (gate)
        {
            if (words is [Life.Reached, var place]) reached.Add(place);
            if (words is [Life.Pressed, var name]) habits[name] = habits.GetValueOrDefault(name) + 1;
            if (words is [Life.Error, var error]) errors[Kind(error)] = errors.GetValueOrDefault(Kind(error)) + 1;
        }
    }

    /// <summary>Gives whether it is the first of its kind.</summary>
    public bool Fault(string text, string where)
    {
        lock (gate)
        {
            // A later fault of the same kind is dropped along with its whereabouts.
            var isNew = faults.TryAdd(Kind(text), $"{text.Split('\n')[0]}\n    {where}");
            if (isNew) say($"FAULT {text}\n    {where}");
            return isNew;
        }
    }

    /// <summary>
    /// "Left 3 of 12 in /saves/slot1" becomes "Left # of # in #", so faults that differ only in
    /// numbers or paths count as one.
    /// </summary>
    private static string Kind(string text) => Particulars().Replace(text.Split('\n')[0], "#");

    [GeneratedRegex(@"/\S+|\d+")]
    private static partial Regex Particulars();

    /// <summary>
    /// Reads the counts without locking: while players are about, the caller must hold the gate.
    /// </summary>
    private string Figures() => string.Join(", ", counts.Select(static count => count.Key == "seconds"
        ? string.Create(CultureInfo.InvariantCulture, $"{count.Value / 3600f:0.0} hours") : $"{count.Value} {count.Key}"));

    private void Report(List<string> open)
    {
        say("Logged in trouble:");
        foreach (var (error, times) in errors) say($"  {times} x {error}");
        say("No way leads to:");
        foreach (var (why, names) in Places.Closed)
        {
            say($"  {string.Join(", ", names)}: {why}");
            foreach (var name in names.Where(reached.Contains)) Fault($"{name} was reached", "though " + why);
        }
        List("Reached", reached);
        List("Not reached", open.Except(reached));
        say($"{Figures()}; {habits.Count} different buttons and trips");
    }

    private void List(string title, IEnumerable<string> places)
    {
        say(title + (places.Any() ? ":" : ": nothing"));
        // The first word is the kind and the rest the name, so a place needs a space in it.
        foreach (var kind in places.Select(static place => place.Split(' ', 2)).GroupBy(static words => words[0], static words => words[1]))
        {
            say($"  {kind.Count()} x {kind.Key}: {string.Join(", ", kind)}");
        }
    }
}
