using System.Diagnostics;
using System.Linq;
using System.Threading.Tasks;
using SharkTide.Desktop;

namespace SharkTide.Driver;

/// <summary>
/// A hungry shark eats: whatever the player holds, whatever it wears and whatever has befallen it, food before its mouth is gone within two
/// seconds. And what can be eaten does not hurt. A table over all sharks, each in a game of its own.
/// </summary>
public static class MealChecks
{
    private const int AtOnce = 2;
    private const char Between = '\t', Break = '\v';
    private const string Mark = "MEAL";

    /// <summary>These sharks, or all.</summary>
    public static IReadOnlyList<string> Feed(string[] sharks, Action<string> say)
    {
        if (sharks.Length == 0) sharks = [.. SharkTable.Load().Select(static shark => shark.sharkType.ToString())];
        var found = new List<(string Fault, string Shark)>();
        Parallel.ForEach(sharks, new() { MaxDegreeOfParallelism = AtOnce }, shark =>
        {
            var meals = Lines(shark);
            lock (found)
            {
                found.AddRange(meals.Where(static meal => meal != "").Select(meal => (meal, shark)));
                say($"{shark}: {meals.Count} courses, {meals.Count(static meal => meal != "")} complaints");
            }
        });
        return [.. found.GroupBy(static one => one.Fault.Split('\n')[0]).OrderByDescending(static fault => fault.Count())
            .Select(static fault => $"{fault.Key}: {string.Join(", ", fault.Select(static one => one.Shark + Detail(one.Fault)))}")];
    }

    private static string Detail(string fault) => fault.Split('\n') is [_, var more] ? $" ({more})" : "";

    private static List<string> Lines(string shark)
    {
        using var game =
            Process.Start(new ProcessStartInfo("dotnet", [typeof(MealChecks).Assembly.Location, "--eat", shark]) { RedirectStandardOutput = true })!;
        var lines = game.StandardOutput.ReadToEnd().Split('\n').Where(static line => line.StartsWith(Mark, StringComparison.Ordinal))
            .Select(static line => line.Split(Between)[1].Replace(Break, '\n')).ToList();
        game.WaitForExit();
        if (game.ExitCode != 0) lines.Add("The game did not last until the end of the table");
        return lines;
    }

    /// <summary>In this process; each course has its line.</summary>
    public static int Eat(string shark)
    {
        static void Tell(string complaint) => Console.WriteLine($"{Mark}{Between}{complaint.Replace('\n', Break)}");
        var session = new Session { Scene = Assembling.FirstScene };
        session.Play(new Feast(SharkStats.ParseSharkType(shark), Tell).AllCourses());
        foreach (var fault in session.Faults) Tell(fault.Split('\n')[0]);
        return 0;
    }
}
