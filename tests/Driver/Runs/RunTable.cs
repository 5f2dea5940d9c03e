/*
 * Turns the tab-separated lines of many runs into Markdown tables on the console. Print shows how
 * each column spreads for one shark, while Compare gives each shark one row. Both draw on Column,
 * which finds numbers by their name in RunNotes.Columns, and on At, which picks a value from the
 * sorted runs. At least one run is needed, as At has nothing to pick from an empty list.
 */
using System.Globalization;
using System.Linq;

namespace SharkTide.Driver;

/// <summary>The runs of one shark, from the lines of a <see cref="RunNotes"/>, summed up for "docs/balance.md".</summary>
public sealed class RunTable(string shark, IEnumerable<string> lines)
{
    /// <summary>
    /// Copied into a list at once, so a lazy sequence of lines is run through only one time.
    /// </summary>
    private readonly List<string[]> runs = [.. lines.Select(static line => line.Split('\t'))];

    public int Count => runs.Count;

    /// <summary>
    /// The last field of a run is its cause of death. Gives text such as "mine 3, nothing 1", the
    /// most frequent first.
    /// </summary>
    private string Deaths => string.Join(", ", runs.GroupBy(static run => run[^1]).OrderByDescending(static cause => cause.Count())
        .Select(static cause => $"{cause.Key} {cause.Count()}"));

    public void Print()
    {
        Console.WriteLine($"{shark}: {Count} runs, {Earnings()} coins a minute");
        Console.WriteLine("| | lowest | quarter | middle | three quarters | highest |\n| --- | --- | --- | --- | --- | --- |");
        foreach (var column in RunNotes.Columns)
        {
            // Steps 0 to 4 become the shares 0, 0.25, 0.5, 0.75 and 1, matching the five headings.
            Console.WriteLine($"| {column} | {string.Join(" | ", Enumerable.Range(0, 5).Select(step => Text(At(column, step / 4f), "0.#")))} |");
        }
        Console.WriteLine("died of " + Deaths);
    }

    public static void Compare(List<RunTable> tables)
    {
        Console.WriteLine("| shark | minutes | first rush, s | coins a minute | with missions | score, thousands | minutes a gem | died of |");
        Console.WriteLine("| --- | --- | --- | --- | --- | --- | --- | --- |");
        foreach (var table in tables) Console.WriteLine(table.Row());
    }

    private string Row()
    {
        var (minutes, gems) = (Column("seconds").Sum() / 60, Column("gems").Sum());
        var withMissions = (Column("coins").Sum() + Column("mission coins").Sum()) / minutes;
        // Minutes, first rush and score are medians, while the coin rates and minutes a gem come
        // from sums over all runs. Without gems a dash avoids dividing by zero.
        return $"| {shark} | {Text(At("seconds", 0.5f) / 60, "0.0")} | {Text(At("rush after", 0.5f))} | {Earnings()} | {Text(withMissions)} "
            + $"| {Text(At("score", 0.5f) / 1000)} | {(gems > 0 ? Text(minutes / gems) : "-")} | {Deaths} |";
    }

    /// <summary>All coins by all minutes, and the standard error of that.</summary>
    private string Earnings()
    {
        var (coins, minutes) = (Column("coins"), Column("seconds").Select(static seconds => seconds / 60).ToList());
        // Dividing sum by sum lets long runs weigh more than an average of each run's rate would.
        var rate = coins.Sum() / minutes.Sum();
        // A single run has no spread, and Count - 1 would be zero below.
        if (Count < 2) return Text(rate);
        // Measures how far each run lies from what the common rate predicts. Runs of 100 coins in
        // 1 minute and 500 in 4 give a rate of 120, misses of -20 and 20, squares of 800, and so
        // "120 ± 8".
        var squares = coins.Zip(minutes, (earned, time) => MathF.Pow(earned - rate * time, 2)).Sum();
        return $"{Text(rate)} ± {Text(MathF.Sqrt(squares / (Count * (Count - 1))) / minutes.Average())}";
    }

    private List<float> Column(string name) =>
        runs.ConvertAll(run => float.Parse(run[Array.IndexOf(RunNotes.Columns, name)], CultureInfo.InvariantCulture));

    /// <summary>The value below which this share of the runs lies. A gold rush that never came counts as the latest.</summary>
    private float At(string column, float share)
    {
        var values = Column(column).Select(value => column.EndsWith("after") && value < 0 ? float.PositiveInfinity : value).Order().ToList();
        // Often falls between two runs, and then their plain mean is taken: with 4 runs the median
        // is at 1.5, halfway between the second and third values. If either is infinite, so is the
        // result, and Text prints "never".
        var place = (Count - 1) * share;
        return (values[(int)MathF.Floor(place)] + values[(int)MathF.Ceiling(place)]) / 2;
    }

    private static string Text(float value, string format = "0") =>
        float.IsFinite(value) ? value.ToString(format, CultureInfo.InvariantCulture) : "never";
}
