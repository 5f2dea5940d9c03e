/*
 * Plays runs by the Pilot and turns them into tables and an exit code. "--runs" splits the sharks
 * and seeds into orders and starts this same program for each with "--run"; such a child plays its
 * seeds one after the other and prints a marked line per run, which the parent collects for
 * RunTable. "--road" goes to Career, which shares UntilItDies with the single runs. Child and
 * parent are tied together by the order of the words after "--run" and by Mark.
 */
using System.Diagnostics;
using System.Globalization;
using System.Linq;
using SharkTide.Desktop;

namespace SharkTide.Driver;

/// <summary>Plays many runs, each with a new profile, to see whether the numbers in "data" make a good game.</summary>
public static class ManyRuns
{
    private const int AtOnce = 3, LongestMinutes = 60;
    /// <summary>
    /// Mark begins each result line that OneRun prints; Start keeps only lines with it and cuts it
    /// off, so other output of the game does no harm.
    /// </summary>
    private const string Mark = "RUN ", Grown = "grown", Invaded = "invaded", CleanUp = "cleanup";

    /// <summary>
    /// Too few words or another first word give 2; a count or seed that is no whole number throws
    /// instead.
    /// </summary>
    public static int Run(string[] words) => words switch
    {
        ["--run", var shark, var skill, var seeds, .. var gear] => Play(shark, skill, seeds.Split(',').Select(Number), gear),
        ["--runs", var sharks, var skill, var count, .. var gear] => Many(SharksOf(sharks), skill, Number(count), gear),
        ["--road", var skill, .. var rest] => Career.Go(skill, rest.Length > 0 ? rest[0] : "mako", rest.Length > 1 ? Number(rest[1]) : 1),
        _ => 2,
    };

    private static int Number(string word) => int.Parse(word, CultureInfo.InvariantCulture);

    /// <summary>"all" is the ladder by price, then the special sharks, then the evolved forms.</summary>
    private static string[] SharksOf(string names) => names != "all" ? names.Split(',') :
    [
        .. SharkTable.Load().OrderBy(static shark => (shark.isEvolution, shark.scoreCost, shark.premiumCost))
            .Select(static shark => shark.sharkType.ToString()),
    ];

    // ---- one after the other, in this process

    private static int Play(string shark, string skill, IEnumerable<int> seeds, string[] gear) =>
        seeds.Count(seed => !new Session { Scene = Assembling.FirstScene, Seed = seed }.Play(OneRun(shark, skill, seed, gear))) > 0 ? 1 : 0;

    /// <summary>
    /// The words may come in any order and are told apart by their look. "AlienWorld 5 cleanup hat"
    /// gives an area, five minutes and a dive to clean up, and leaves "hat" as an item for the run.
    /// </summary>
    private static IEnumerable<string> OneRun(string shark, string skill, int seed, string[] words)
    {
        // Enum.TryParse also accepts numbers, so without the test for a digit the minutes would
        // pass as an area.
        var area = Array.Find(words, static word => Enum.TryParse<AreaTransitionManager.Area>(word, out _) && !char.IsDigit(word[0]));
        var minutes = Array.Find(words, static word => char.IsDigit(word[0]));
        // The changes below reach into the game's objects, so the menu must stand first.
        yield return "until InFrontEnd";
        if (words.Contains(Grown)) GrowUp(SharkStats.ParseSharkType(shark));
        if (words.Contains(Invaded)) BeginSeason();
        // Set to true or false before each run, as several runs share this process and the value
        // would otherwise carry over.
        REZManager.Instance.mIsREZRun = words.Contains(CleanUp);
        // Except works on sets: it takes out the words already used, and an item named twice is
        // passed on once.
        yield return $"run {shark} {string.Join(' ', words.Except([Grown, Invaded, CleanUp, area, minutes]))}";
        if (area != null)
        {
            yield return $"area {area}";
            // The player would not notice that a portal takes it home.
            foreach (var portal in World.FindAll<AreaTransitionPortal>()) portal.Thing.On = false;
        }
        var notes = new RunNotes();
        var longest = minutes == null ? LongestMinutes : Number(minutes);
        foreach (var line in UntilItDies(new Pilot(Pilot.Find(skill), seed), notes, longest)) yield return line;
        Console.WriteLine(Mark + notes.Line);
    }

    /// <summary>What the menu of the invaders' season does before its runs, for a player who has come far enough.</summary>
    public static void BeginSeason()
    {
        QZM.QZMTool.sharkStats(QZM.QZMModeSelectPage.minHegemonyRoadUnlockSharkType).progress.playLocked = false;
        SharkInvadersManager.Instance.mEnabledInSettings = true;
        SharkInvadersManager.Instance.TryEnableIt();
    }

    private static void GrowUp(SharkType shark)
    {
        // Novelty sharks and sharks without stats are left as they are.
        if (SharkStats.IsNoveltyShark(shark) || Deza._Instance._SharkStats.GetStats(shark) is not { progress: var progress } stats) return;
        (progress.growth, progress.sizeLevel) = (1, stats.maxNumLevels);
        // The level counts the upgrades paid for, so the number of prices is the highest: with
        // three prices, levels 0 to 2 can still buy and 3 is full.
        progress.biteLevel = progress.speedLevel = progress.boostLevel = stats.costPerLevel.Length;
    }

    /// <summary>
    /// Steers, notes and then yields one step, so the pilot's input is set before the frame it is
    /// meant for. The part after the loop runs only if the caller asks for lines to the end; it
    /// lets go of stick and keys, which would otherwise stay pressed, and fills notes.Line.
    /// </summary>
    public static IEnumerable<string> UntilItDies(Pilot pilot, RunNotes notes, int longest = LongestMinutes)
    {
        // Also ends when there is no player. The limit is in minutes and GameTime in seconds: 5
        // stops at 300.
        while (GameLogic.player is { isDead: false } && !GameLogic.IsGameOver && GameLogic.GameTime < longest * 60)
        {
            pilot.Steer();
            notes.Look();
            yield return "step";
        }
        Pilot.LetGo();
        notes.End();
    }

    // ---- side by side, in processes of their own

    private static int Many(string[] sharks, string skill, int count, string[] gear)
    {
        // A process is slow at first, so each plays as many runs as keeps all of them busy.
        var share = (int)MathF.Ceiling(count / (sharks.Length < 2 * AtOnce ? AtOnce : 1f));
        // One shark with 30 runs has a share of 10 and becomes three orders, seeds 1-10, 11-20 and
        // 21-30. From six sharks on, each is one order with all its seeds.
        var orders = sharks.SelectMany(shark => Enumerable.Range(1, count).Chunk(share).Select(seeds => (shark, seeds))).ToList();
        // Each order writes only its own slot, so the threads need no lock and the tables keep the
        // order asked for, whichever process ends first.
        var played = new (string shark, List<string> lines, bool isClean)[orders.Count];
        // Ranges of one make a free worker take just the next order, not a block of them that
        // would wait behind a slow one.
        var queue = System.Collections.Concurrent.Partitioner.Create(0, orders.Count, 1);
        System.Threading.Tasks.Parallel.ForEach(queue, new() { MaxDegreeOfParallelism = AtOnce },
            next => played[next.Item1] = Start(orders[next.Item1].shark, skill, orders[next.Item1].seeds, gear));
        var tables = played.GroupBy(static part => part.shark, static part => part.lines)
            .Select(static shark => new RunTable(shark.Key, shark.SelectMany(static lines => lines))).Where(static table => table.Count > 0).ToList();
        if (tables is [var only]) only.Print();
        else RunTable.Compare(tables);
        // One part that failed makes the result 1, even though its finished runs are in the table.
        return Array.TrueForAll(played, static part => part.isClean) ? 0 : 1;
    }

    private static (string shark, List<string> lines, bool isClean) Start(string shark, string skill, int[] seeds, string[] gear)
    {
        // The running executable may be the dotnet host, which needs the assembly's path as its
        // first word.
        string[] words = [typeof(ManyRuns).Assembly.Location, "--run", shark, skill, string.Join(',', seeds), .. gear];
        var order = new ProcessStartInfo(Environment.ProcessPath!, words)
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
            // Both only pay where frames must come in time.
            Environment = { ["DOTNET_TieredPGO"] = "0", ["DOTNET_gcConcurrent"] = "0" },
        };
        using var game = Process.Start(order)!;
        // Read at the same time as the output. If the errors waited their turn, a child that
        // filled that pipe would stop, and both processes would wait for each other.
        var complaints = game.StandardError.ReadToEndAsync();
        var lines = game.StandardOutput.ReadToEnd().Split('\n').Where(static line => line.StartsWith(Mark, StringComparison.Ordinal))
            .Select(static line => line[Mark.Length..]).ToList();
        game.WaitForExit();
        // Progress goes to the error stream, so the standard output holds just the tables.
        foreach (var line in lines) Console.Error.WriteLine($"{shark}\t{line}");
        if (complaints.Result != "") Console.Error.WriteLine($"{shark}: {complaints.Result}");
        // A child that ends with 0 but printed fewer results than it had seeds, say 9 of 10, does
        // not count as clean.
        return (shark, lines, game.ExitCode == 0 && lines.Count == seeds.Length);
    }
}
