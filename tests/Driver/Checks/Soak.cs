using System.Globalization;
using System.IO;
using System.Linq;
using SharkTide.Desktop;

namespace SharkTide.Driver;

/// <summary>The long checks: hours of play, by somebody who presses everything and by one who plays well, and a computer that dies while saving.</summary>
public static class Soak
{
    private const int SecondsOfPatience = 3, Replies = 100_000, LeastPresses = 20_000, MostPresses = 200_000;

    private static readonly string[] buttons = ["Action", "Power", "Map", "Cancel", "Submit", "Back", "Missions", "Pause"];

    /// <summary>What happens to a computer while somebody plays.</summary>
    private static readonly string[] mishaps = ["window minimise", "window restore", "date -90000", "date 86400"];

    /// <summary>Plays this many minutes of the game's time. The same seed presses the same buttons.</summary>
    public static IReadOnlyList<string> Play(string scene, int minutes, int seed, Action<string> say)
    {
        var session = new Session { Scene = scene, Seed = seed, Say = say, ComesBack = true };
        session.Play(Monkey(minutes, seed, say));
        return session.Faults;
    }

    private static IEnumerable<string> Monkey(int minutes, int seed, Action<string> say)
    {
        var random = new Random(seed);
        long settled = 0;
        var (places, secondsAway) = (new SortedDictionary<string, int>(), 0);
        for (var second = 1; second <= minutes * 60; second++)
        {
            yield return Invariant($"steer {random.NextSingle() * 2 - 1} {random.NextSingle() * 2 - 1}");
            if (random.Next(3) == 0) yield return "press " + buttons[random.Next(buttons.Length)];
            if (random.Next(4) == 0) yield return Invariant($"click {random.Next(1920)} {random.Next(1080)}");
            if (random.Next(15) == 0) yield return mishaps[random.Next(mishaps.Length)];
            // A cat on the keyboard.
            var cat = random.Next(12) == 0;
            if (cat) foreach (var button in buttons) yield return "hold " + button;
            yield return "step 30";
            if (cat) foreach (var button in buttons) yield return "let " + button;
            places[Moment.Place] = places.GetValueOrDefault(Moment.Place) + 1;
            secondsAway = Moment.Place == Moment.InRun ? 0 : secondsAway + 1;
            if (secondsAway >= SecondsOfPatience) foreach (var line in BackToTheSea()) yield return line;
            if (second % 60 != 0) continue;
            say("seconds in: " + string.Join(", ", places.Select(static place => $"{place.Key} {place.Value}")));
            yield return "print time scene objects components memory errors";
            var memory = GC.GetTotalMemory(forceFullCollection: true);
            if (second == 300) settled = memory;
            // After five minutes everything has been loaded once; what still grows is kept by mistake.
            var isGrowing = settled > 0 && memory > settled * 1.5 + 50_000_000;
            if (isGrowing) yield return Invariant($"expect memory < {settled / 1_000_000}");
        }
    }

    /// <summary>Chance alone seldom finds the way out of a menu.</summary>
    private static IEnumerable<string> BackToTheSea()
    {
        if (GameCommands.HasWindow) yield return "close";
        else if (GameCommands.State == "InFrontEnd") yield return "run " + Deza._Instance._SharkStats.currentShark;
        else if (App.paused) yield return "press Cancel";
    }

    /// <summary>Run after run by somebody who can play: he gets further, and stays longer, than chance does.</summary>
    public static IReadOnlyList<string> PlayWell(string scene, int minutes, int seed, Action<string> say)
    {
        var session = new Session { Scene = scene, Seed = seed, Say = say, ComesBack = true };
        session.Play(Enumerable.Repeat<string[]>(["play 300", "print time runs purse objects components memory resident errors", "expect resident < 600"],
            (minutes + 4) / 5).SelectMany(static lines => lines).Prepend("run reef"));
        return session.Faults;
    }

    private static string Invariant(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);

    /// <summary>All checks, or the one that the first word names; ./soak --help lists them.</summary>
    public static int Run(string[] args) => args switch
    {
        ["life", var record] => Biography.Repeat(record),
        ["stroll", .. var wishes] => Verdict(Stroll([.. wishes.Select(Number)])),
        ["clothes", .. var sharks] => Verdict(Fitting.Run(Console.WriteLine, sharks)),
        ["saves", var kills, var files] => Verdict(HarmSaves(Number(kills), Number(files))),
        ["eat", .. var sharks] => Verdict(MealChecks.Feed(sharks, Console.WriteLine)),
        ["replies", .. var rest] => Verdict(FeedReplies(rest is [var times] ? Number(times) : Replies)),
        ["purchases", var count] => Verdict(Buy(Number(count))),
        ["play", .. var rest] => Verdict(PlayLong(rest)),
        [var word, ..] when !int.TryParse(word, out _) => Refuse(word),
        _ => Verdict([.. HarmSaves(300, 100_000), .. FeedReplies(Replies), .. Buy(1000), .. Stroll([]), .. PlayLong(args)]),
    };

    /// <summary>Before hours of checks, at whose end it would be read.</summary>
    private static int Refuse(string word)
    {
        Console.Error.WriteLine($"What does '{word}' mean? ./soak --help");
        return 2;
    }

    private static IReadOnlyList<string> HarmSaves(int kills, int files)
    {
        Console.WriteLine(Invariant($"{kills:N0} kills while saving, and {files:N0} damaged saves ..."));
        return [.. SaveChecks.KillWhileSaving(kills), .. SaveChecks.Damage(files, Environment.TickCount)];
    }

    private static IReadOnlyList<string> Buy(int purchases)
    {
        Console.WriteLine(Invariant($"Kills during {purchases:N0} purchases ..."));
        return PurchaseChecks.KillWhileBuying(purchases, Console.WriteLine);
    }

    private static IReadOnlyList<string> PlayLong(string[] args)
    {
        var (minutes, scene) = (args.Length > 0 ? Number(args[0]) : 120, args.Length > 1 ? args[1] : Assembling.FirstScene);
        Console.WriteLine($"{minutes} minutes of play, and as many of good play ...");
        return [.. Play(scene, minutes, Environment.TickCount, Console.WriteLine), .. PlayWell(scene, minutes, Environment.TickCount, Console.WriteLine)];
    }

    /// <summary>Without a number of presses it goes on until it has been everywhere.</summary>
    private static IReadOnlyList<string> Stroll(int[] wishes)
    {
        var (least, most) = wishes is [> 0 and var presses, ..] ? (presses, presses) : (LeastPresses, MostPresses);
        var seed = wishes is [_, var given, ..] ? given : Environment.TickCount % 100_000;
        var players = wishes is [_, _, var together, ..] ? together : IdleCores;
        Console.WriteLine($"Through every menu, mode and area, with seed {seed} and {players} players at a time ...");
        // An earlier check may have left its game behind.
        Loop.Reset();
        Preferences.UserFolder = null;
        return new Strolls(Console.WriteLine, players).Run(least, most, seed);
    }

    /// <summary>Others may be at work on this computer.</summary>
    private static int IdleCores
    {
        get
        {
            const string load = "/proc/loadavg";
            var busy = File.Exists(load) ? double.Parse(File.ReadAllText(load).Split(' ')[0], CultureInfo.InvariantCulture) : 0;
            return Math.Max(2, Environment.ProcessorCount - (int)busy);
        }
    }

    private static IReadOnlyList<string> FeedReplies(int times)
    {
        Console.WriteLine(Invariant($"{times:N0} spoilt replies and documents ..."));
        return ReplyChecks.Feed(times, Environment.TickCount);
    }

    /// <summary>./soak removes the folders of its checks in the end, but for those that hold this file.</summary>
    internal static void Keep(string folder, string fault) => File.WriteAllText(Path.Combine(folder, "fault.txt"), fault);

    private static int Number(string word) => int.Parse(word, CultureInfo.InvariantCulture);

    private static int Verdict(IReadOnlyList<string> faults)
    {
        foreach (var fault in faults) Console.WriteLine(fault);
        Console.WriteLine(faults.Count == 0 ? "All is well" : $"{faults.Count} faults");
        return faults.Count == 0 ? 0 : 1;
    }
}
