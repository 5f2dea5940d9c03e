using System.Diagnostics;
using System.Globalization;
using System.IO;
using System.Threading;

namespace SharkTide.Driver;

/// <summary>The long checks: hours of play by somebody who presses everything, and a computer that dies while saving.</summary>
public static class Soak
{
    private const string Coins = "coins ";
    private static readonly string[] buttons = ["Action", "Power", "Map", "Cancel", "Submit", "Back", "Missions", "Pause"];

    /// <summary>Plays this many minutes of the game's time. The same seed presses the same buttons.</summary>
    public static IReadOnlyList<string> Play(string scene, int minutes, int seed, Action<string> say)
    {
        var session = new Session { Scene = scene, Seed = seed, Say = say };
        session.Play(Monkey(minutes, seed));
        return session.Faults;
    }

    private static IEnumerable<string> Monkey(int minutes, int seed)
    {
        var random = new Random(seed);
        long settled = 0;
        for (var second = 1; second <= minutes * 60; second++)
        {
            yield return Invariant($"steer {random.NextSingle() * 2 - 1} {random.NextSingle() * 2 - 1}");
            if (random.Next(3) == 0) yield return "press " + buttons[random.Next(buttons.Length)];
            if (random.Next(4) == 0) yield return Invariant($"click {random.Next(1920)} {random.Next(1080)}");
            yield return "step 30";
            if (second % 60 != 0) continue;
            yield return "print time scene objects components memory errors";
            var memory = GC.GetTotalMemory(forceFullCollection: true);
            if (second == 300) settled = memory;
            // After five minutes everything has been loaded once; what still grows is kept by mistake.
            var isGrowing = settled > 0 && memory > settled * 1.5 + 50_000_000;
            if (isGrowing) yield return Invariant($"expect memory < {settled / 1_000_000}");
        }
    }

    /// <summary>
    /// Lets another process earn a coin and save, without end, and kills it in the middle, again and again: whatever was called
    /// safe must be there the next time.
    /// </summary>
    public static IReadOnlyList<string> KillWhileSaving(int times, Func<string, Process> start)
    {
        var faults = new List<string>();
        var folder = Directory.CreateTempSubdirectory("soak-").FullName;
        var random = new Random(times);
        var safe = 0;
        for (var i = 0; i <= times; i++)
        {
            using var saver = start(folder);
            var loaded = ReadCoins(saver) ?? -1;
            if (loaded < safe) faults.Add($"{safe} coins were safe, but {loaded} are there");
            safe = loaded;
            Thread.Sleep(random.Next(120));
            saver.Kill();
            while (ReadCoins(saver) is { } coins) safe = coins;
            saver.WaitForExit();
        }
        Directory.Delete(folder, recursive: true);
        return faults;
    }

    /// <summary>The next number that the other process says; null when it has ended.</summary>
    private static int? ReadCoins(Process saver)
    {
        while (saver.StandardOutput.ReadLine() is { } line)
        {
            if (line.StartsWith(Coins, StringComparison.Ordinal)
                && int.TryParse(line[Coins.Length..], CultureInfo.InvariantCulture, out var coins)) return coins;
        }
        return null;
    }

    /// <summary>What the other process does.</summary>
    public static void SaveForEver(string folder)
    {
        Content.Program.Start();
        Loop.Reset();
        Preferences.UserFolder = folder;
        Scenes.LoadNow(Content.Program.FirstScene);
        while (GameCommands.State != nameof(FlowManager.EState.InFrontEnd)) Step();
        var purse = Deza._Instance._SharkStats;
        Console.WriteLine($"{Coins}{purse.Currency}");
        while (true)
        {
            var coins = ++purse.Currency;
            var isAnswered = false;
            Deza._PersistenceManager.SaveNow(false, isSafe =>
            {
                isAnswered = true;
                if (isSafe) Console.WriteLine($"{Coins}{coins}");
            });
            while (!isAnswered) Step();
        }
    }

    private static void Step()
    {
        Loop.Frame();
        Loop.EndFrame();
    }

    private static string Invariant(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);

    /// <summary>./soak [MINUTES] [SCENE]</summary>
    public static int Run(string[] args)
    {
        var minutes = args.Length > 0 ? int.Parse(args[0], CultureInfo.InvariantCulture) : 120;
        var scene = args.Length > 1 ? args[1] : Content.Program.FirstScene;
        Console.WriteLine("50 kills while saving ...");
        var faults = new List<string>(KillWhileSaving(50, Saver));
        Console.WriteLine($"{minutes} minutes of play ...");
        faults.AddRange(Play(scene, minutes, Environment.TickCount, Console.WriteLine));
        foreach (var fault in faults) Console.WriteLine(fault);
        Console.WriteLine(faults.Count == 0 ? "All is well" : $"{faults.Count} faults");
        return faults.Count == 0 ? 0 : 1;
    }

    /// <summary>Starts this program once more, only to save.</summary>
    public static Process Saver(string folder) =>
        Process.Start(new ProcessStartInfo("dotnet", [typeof(Soak).Assembly.Location, "--save", folder])
        {
            RedirectStandardOutput = true,
        })!;
}
