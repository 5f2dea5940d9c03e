using System.Linq;

namespace SharkTide.Driver;

/// <summary>
/// Four times the creatures in the same water, up to a full sea: the cost must not grow faster than they do. Four full seas are
/// only shown: packed so tightly, each fish touches four times as many others.
/// </summary>
internal static class Crowds
{
    public const string Name = "crowds";
    private const double Limit = 4.5;
    private const int Rounds = 4, Seconds = 8, SecondsToSettle = 3, SecondsDrawn = 1;

    private static readonly int[] sizes = [BenchSea.Creatures / 4, BenchSea.Creatures, BenchSea.Creatures * 4];

    public static bool Run(Action<int> play, Action<int> show)
    {
        // The best of several rounds: in the others code was still being compiled, or the machine had other work.
        var rounds = Enumerable.Range(0, Rounds).Select(_ => Round(play, show)).ToList();
        var (isLinear, last) = (true, (Rules: double.NaN, Whole: double.NaN));
        for (var i = 0; i < sizes.Length; i++)
        {
            var (rules, whole) = (rounds.Min(round => round[i].Rules), rounds.Min(round => round[i].Whole));
            var isTooDear = sizes[i] <= BenchSea.Creatures && (rules / last.Rules > Limit || whole / last.Whole > Limit);
            Console.WriteLine($"{sizes[i],4} more fish {rules,6:0.00} ms of logic and physics{Times(rules / last.Rules)}, "
                + $"{whole,6:0.00} with the picture{Times(whole / last.Whole)}{(isTooDear ? "  TOO SLOW" : "")}");
            (isLinear, last) = (isLinear && !isTooDear, (rules, whole));
        }
        return isLinear;
    }

    private static (double Rules, double Whole)[] Round(Action<int> play, Action<int> show)
    {
        var crowd = new List<Thing>();
        var costs = Array.ConvertAll(sizes, size =>
        {
            Measure(crowd, size, SecondsToSettle, play);
            return (Measure(crowd, size, Seconds, play), Measure(crowd, size, SecondsDrawn, show));
        });
        foreach (var fish in crowd) SpawnerManager.KillObject(fish, true);
        play(1);
        return costs;
    }

    /// <summary>Fish of every kind around the shark, numbered from one count up to the other.</summary>
    public static List<Thing> Add(int from, int to)
    {
        const string folder = Content.creatures.FishTemplates.Folder;
        var kinds = Templates.Paths.Where(static path => path.StartsWith(folder, StringComparison.Ordinal)).ToList();
        // A volcano is nothing without the place that says how it erupts.
        kinds.RemoveAll(static path => Templates.Get(path)!.GetBelow<Volcano>(withInactive: true) != null);
        kinds.Sort(StringComparer.Ordinal);
        var shark = GameLogic.player!.position;
        var made = new List<Thing>();
        for (var i = from; i < to; i++)
        {
            made.Add(Templates.Make(kinds[i % kinds.Count], new Vector3(shark.X + Dice.Between(-90, 90), Dice.Between(-30, -1), 0))!);
        }
        return made;
    }

    private static string Times(double ratio) => double.IsNaN(ratio) ? "" : $" ({ratio:0.0} times)";

    /// <summary>Milliseconds that this thread works for a frame. They eat each other, so the sea is filled up every second.</summary>
    private static double Measure(List<Thing> crowd, int size, int seconds, Action<int> play)
    {
        var cost = 0.0;
        for (var i = 0; i < seconds; i++)
        {
            crowd.RemoveAll(static fish => !fish.Alive());
            crowd.AddRange(Add(crowd.Count, size));
            var start = WorstFrames.Worked();
            play(30);
            cost += WorstFrames.Worked() - start;
        }
        return cost / (seconds * 30);
    }
}
