using System.Linq;

namespace SharkTide.Outside.events;

/// <summary>The ranking of one contest at one instant: 99 rivals that the computer plays, and the player if he has a score.</summary>
public sealed class Board
{
    public const int Size = 100;

    /// <summary>The rival in the middle scores par; so many places higher a score is twice as good.</summary>
    private const double Middle = 50, PlacesToDouble = 30;

    public readonly record struct Row(string Id, string Name, long Score);

    /// <summary>The best first.</summary>
    public List<Row> Rows { get; } = [];

    /// <summary>The player's, counted from 1; 0 when he is not on the board.</summary>
    public int Position { get; }

    public Board(Calendar calendar, long week, long now, Row? player)
    {
        var (contest, names) = (calendar.ContestOf(week), Names(calendar.Rules, week));
        var passed = contest.IsSum ? Math.Clamp((now - Calendar.StartOf(week)) / (double)Calendar.Week, 0, 1) : 1;
        for (var k = 1; k < Size; k++)
        {
            var factor = Math.Pow(2, (Middle - k) / PlacesToDouble);
            var score = contest.IsRace ? Math.Floor(contest.par / factor) : Math.Ceiling(contest.par * factor * passed);
            Rows.Add(new Row("rival" + k, names.ElementAtOrDefault(k - 1) + calendar.Rules.rivalMark, (long)score));
        }
        if (player is not { } own) return;
        Position = 1 + Rows.Count(rival => contest.IsBetter(rival.Score, own.Score));
        Rows.Insert(Position - 1, own);
    }

    /// <summary>The game rounds it up to a whole percent, which makes it the position again.</summary>
    public static double Percentile(int position) => (position - 0.5) / Size;

    private static string[] Names(CalendarRules rules, long week)
    {
        string[] names = [.. from first in rules.rivalsFirst from second in rules.rivalsSecond select first + second];
        new Random((int)week).Shuffle(names);
        return names;
    }
}
