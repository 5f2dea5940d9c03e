/*
 * Lets a Pilot play the game and prints what its runs brought in. For a table, Many starts one
 * process per seed, a few at a time; each plays through One and prints a line beginning with RUN,
 * which Start picks out and Print turns into quartiles. Road stays in this process and plays run
 * after run with one pilot, buying upgrades in between, until the next shark can be paid for or
 * the time is up. Both ways play a run through UntilItDies, which yields commands for a Session
 * and steers between them.
 */
using System.Diagnostics;
using System.Globalization;
using System.Linq;
using System.Threading;
using SharkTide.Desktop;

namespace SharkTide.Driver;

/// <summary>
/// Plays many runs and tells what came of them, to see whether the numbers in "data" make a good game.
/// <c>./drive --runs SHARK SKILL COUNT</c> prints a table, <c>./drive --road SKILL</c> how long the way to the second shark is.
/// </summary>
public static class Evening
{
    /// <summary>
    /// The most game processes that run at the same time.
    /// </summary>
    private const int AtOnce = 3;

    // What one run is worth, in the order of the columns.
    private static readonly string[] columns = ["seconds", "rush after", "score", "coins", "gems", "eaten", "growth %", "hits", "food at"];

    /// <summary>
    /// The result is an exit code: 0 when all went well, 1 when a run failed, 2 for words that fit
    /// no pattern. A count or seed that is not a number throws.
    /// </summary>
    public static int Run(string[] words) => words switch
    {
        ["--run", var shark, var skill, var seed] => One(shark, skill, int.Parse(seed, CultureInfo.InvariantCulture)),
        ["--runs", var shark, var skill, var count] => Many(shark, skill, int.Parse(count, CultureInfo.InvariantCulture)),
        ["--road", var skill, ..] => Road(skill, words.Length > 2 ? int.Parse(words[2], CultureInfo.InvariantCulture) : 1),
        _ => 2,
    };

    // ---- one run, in its own process

    private static int One(string shark, string skill, int seed)
    {
        var session = new Session { Scene = Assembling.FirstScene, Seed = seed };
        return session.Play(OneRun(shark, skill, seed)) ? 0 : 1;
    }

    /// <summary>
    /// The code between two yields runs only when the session asks for its next line, so the watch
    /// is made after the run command has been handed over.
    /// </summary>
    private static IEnumerable<string> OneRun(string shark, string skill, int seed)
    {
        yield return $"run {shark}";
        var watch = new RunWatch();
        foreach (var line in UntilItDies(new Pilot(Pilot.Find(skill), seed), watch)) yield return line;
        Console.WriteLine("RUN " + watch.Line);
    }

    /// <summary>An hour is enough for anybody.</summary>
    private static IEnumerable<string> UntilItDies(Pilot pilot, RunWatch watch)
    {
        while (GameLogic.player.OrNone() is { isDead: false } && !GameLogic.IsGameOver && GameLogic.GameTime < 3600)
        {
            // Steering comes before the step, so that the step plays what the pilot has just
            // chosen.
            pilot.Steer();
            watch.Look();
            yield return "step";
        }
        Pilot.LetGo();
        watch.End();
    }

    // ---- many, side by side

    private static int Many(string shark, string skill, int count)
    {
        var lines = new string[count];
        // Each thread draws the next index until they run out. Starting at -1 makes the first draw
        // 0, which is played with seed 1. No two threads get the same index, so they fill lines
        // without a lock.
        var next = -1;
        var players = Enumerable.Range(0, Math.Min(AtOnce, count)).Select(_ => new Thread(() =>
        {
            for (var i = Interlocked.Increment(ref next); i < count; i = Interlocked.Increment(ref next)) lines[i] = Start(shark, skill, i + 1);
        })).ToList();
        players.ForEach(static player => player.Start());
        players.ForEach(static player => player.Join());
        // A run without a RUN line has left an empty string. It is missing from the table and
        // turns the exit code into 1.
        var runs = lines.Where(static line => line != "").Select(static line => line.Split('\t')).ToList();
        if (runs.Count > 0) Print($"{shark}, {skill}", runs);
        return runs.Count == count ? 0 : 1;
    }

    private static string Start(string shark, string skill, int seed)
    {
        var order = new ProcessStartInfo(Environment.ProcessPath!)
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
            ArgumentList = { typeof(Evening).Assembly.Location, "--run", shark, skill, seed.ToString(CultureInfo.InvariantCulture) },
        };
        using var game = Process.Start(order)!;
        // Errors are read alongside the output. Read one after the other, a game with much to
        // complain about could fill the error pipe and wait for ever, while this side waits for
        // its output to end.
        var complaints = game.StandardError.ReadToEndAsync();
        var said = game.StandardOutput.ReadToEnd().Split('\n');
        game.WaitForExit();
        if (game.ExitCode != 0) Console.Error.WriteLine($"seed {seed}: {complaints.Result}");
        // Cuts off the four characters of the mark, leaving the fields with tabs between them.
        return Array.Find(said, static line => line.StartsWith("RUN ", StringComparison.Ordinal))?[4..] ?? "";
    }

    /// <summary>
    /// Fields are found by their place: columns must keep the order of RunWatch.Line, whose last
    /// field is the cause of death.
    /// </summary>
    private static void Print(string title, List<string[]> runs)
    {
        Console.WriteLine($"{title}: {runs.Count} runs");
        Console.WriteLine("| | lowest | quarter | middle | three quarters | highest |\n| --- | --- | --- | --- | --- | --- |");
        for (var i = 0; i < columns.Length; i++)
        {
            var column = i;
            // Negative values are left out, so a column may rest on fewer runs than the title
            // says, and one with no values left gets no row.
            var values = runs.Select(run => float.Parse(run[column], CultureInfo.InvariantCulture)).Where(static value => value >= 0).Order().ToList();
            if (values.Count == 0) continue;
            // Takes the nearest value that occurred, without averaging. Of ten values, a quarter
            // is 9 * 0.25 = 2.25, so index 2, the third lowest; the middle is 4.5, which rounds to
            // the even 4, the fifth lowest.
            string At(float share) => values[(int)MathF.Round((values.Count - 1) * share)].ToString("0.#", CultureInfo.InvariantCulture);
            Console.WriteLine($"| {columns[i]} | {At(0)} | {At(0.25f)} | {At(0.5f)} | {At(0.75f)} | {At(1)} |");
        }
        var causes = runs.GroupBy(static run => run[^1]).OrderByDescending(static cause => cause.Count());
        Console.WriteLine("died of " + string.Join(", ", causes.Select(static cause => $"{cause.Key} {cause.Count()}")));
    }

    // ---- the way to the second shark

    private static int Road(string skill, int seed)
    {
        var session = new Session { Scene = Assembling.FirstScene, Seed = seed, Say = static _ => { } };
        return session.Play(RoadTo(SharkType.mako, skill, seed)) ? 0 : 1;
    }

    private static IEnumerable<string> RoadTo(SharkType wanted, string skill, int seed)
    {
        // One pilot plays all the runs, while each run gets a watch of its own.
        var pilot = new Pilot(Pilot.Find(skill), seed);
        var minutes = 0f;
        // The time is looked at only before a run, so the last one may end beyond 120 minutes.
        for (var run = 1; minutes < 120; run++)
        {
            yield return "run reef";
            var watch = new RunWatch();
            foreach (var line in UntilItDies(pilot, watch)) yield return line;
            minutes += GameLogic.GameTime / 60;
            // The next run command must wait for the front end, and any window that opens on the
            // way there is closed.
            while (GameCommands.State != "InFrontEnd")
            {
                yield return "step 30";
                if (GameCommands.HasWindow) GameCommands.Close();
            }
            yield return "step 60";
            BuyUpgrades();
            var (sharks, now) = (App.sharkStats, App.sharkStats.GetStats(SharkType.reef)!.progress);
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"run {run}, {minutes:0.0} minutes: size {now.sizeLevel}, "
                + $"upgrades {now.biteLevel}/{now.speedLevel}/{now.boostLevel}, purse {sharks.Currency}, {sharks.PremiumCurrency} gems; {watch.Line}"));
            // Upgrades have been paid for by now, so the price must be covered by what is left. A
            // shark still locked for buying keeps the road going however full the purse is.
            if (sharks.GetStats(wanted) is { progress.buyLocked: false } next && sharks.Currency >= next.cost) break;
        }
    }

    /// <summary>The cheapest first, as long as there is money.</summary>
    private static void BuyUpgrades()
    {
        var stats = App.sharkStats.GetStats(SharkType.reef)!;
        // Goes by level first and kind second, so no kind gets ahead while a lower one can be paid
        // for. From 2/0/1 the pass for level 0 buys speed only, and the pass for level 1 then
        // speed and boost. This is cheapest first as long as prices rise with the level; a kind
        // past the last price matches no pass.
        for (var level = 0; level < stats.costPerLevel.Length; level++)
        {
            for (var kind = 0; kind < 3; kind++)
            {
                // Read afresh each time, since a purchase changes both level and purse. The
                // numbers 0, 1 and 2 must mean the same kinds here as in BuySharkUpgrade.
                var now = kind switch { 0 => stats.progress.biteLevel, 1 => stats.progress.speedLevel, _ => stats.progress.boostLevel };
                if (now == level && App.sharkStats.Currency >= stats.costPerLevel[level])
                {
                    BuyingProgress.Instance.BuySharkUpgrade(SharkType.reef, kind, null);
                }
            }
        }
    }
}
