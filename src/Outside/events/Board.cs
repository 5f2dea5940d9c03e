using System.Linq;

namespace SharkTide.Outside.events;

/// <summary>The ranking of one contest at one instant: 99 rivals that the computer plays, and the player if he has a score.</summary>
public sealed class Board
{
    public const int Size = 100;

    /// <summary>The rival in the middle scores par; so many places higher a score is twice as good.</summary>
    private const double Middle = 50, PlacesToDouble = 30;

    /// <summary>How many of the player's runs the rival in the middle is worth when the week is over.</summary>
    private const double RunsOfAWeek = 12, RunsOfTheBest = 0.6;

    /// <summary>What rivals reach at once where only the best run counts; the rest comes with the week.</summary>
    private const double AtOnce = 0.6;

    /// <summary>In seconds: nobody wins before he has set out.</summary>
    private const double QuickestRace = 1;

    /// <param name="Form">The most that one run brought on the player's first day; 0 when it is not known.</param>
    public readonly record struct Row(string Id, string Name, long Score, long Form = 0);

    /// <summary>The best first.</summary>
    public List<Row> Rows { get; } = [];

    /// <summary>The player's, counted from 1; 0 when he is not on the board.</summary>
    public int Position { get; }

    public Board(Calendar calendar, long week, long now, Row? player)
    {
        var (contest, names) = (calendar.ScoredAs(week), Names(calendar.Rules, week));
        var passed = Math.Clamp((now - Calendar.StartOf(week)) / (double)Calendar.Week, 0, 1);
        var (par, grown) = (ParFor(contest, player?.Form ?? 0), contest.IsSum ? passed : AtOnce + (1 - AtOnce) * passed);
        for (var k = 1; k < Size; k++)
        {
            var factor = Math.Pow(2, (Middle - k) / PlacesToDouble) * grown;
            var score = contest.IsRace ? Math.Max(QuickestRace, Math.Floor(par / factor)) : Math.Ceiling(par * factor);
            Rows.Add(new Row("rival" + k, names.ElementAtOrDefault(k - 1) + calendar.Rules.rivalMark, (long)score));
        }
        if (player is not { } own) return;
        Position = 1 + Rows.Count(rival => contest.IsBetter(rival.Score, own.Score));
        Rows.Insert(Position - 1, own);
    }

    /// <summary>Whoever can do more than a beginner meets rivals of his own kind.</summary>
    private static double ParFor(CalendarRules.Contest contest, long form) =>
        form <= 0 ? contest.par
        : contest.IsRace ? Math.Min(contest.par, form / RunsOfTheBest)
        : Math.Max(contest.par, form * (contest.IsSum ? RunsOfAWeek : RunsOfTheBest));

    /// <summary>The game rounds it up to a whole percent, which makes it the position again.</summary>
    public static double Percentile(int position) => (position - 0.5) / Size;

    private static string[] Names(CalendarRules rules, long week)
    {
        string[] names = [.. from first in rules.rivalsFirst from second in rules.rivalsSecond select first + second];
        new Random((int)week).Shuffle(names);
        return names;
    }
}
