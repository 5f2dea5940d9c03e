/*
 * Lets a seeded random player loose on a game in a process of its own, with a temporary folder for
 * its orders and profile, and reads its report line by line from the output. It needs no
 * FreshGame, as no game runs in this process.
 */
using System.IO;
using System.Linq;
using SharkTide.Driver;

namespace SharkTide.GameTests;

/// <summary>A small part of ./soak stroll: players whose every press is known beforehand.</summary>
public sealed class StrollTests
{
    [Theory]
    [InlineData(Life.Wealth.Rich, 2)]
    [InlineData(Life.Wealth.Veteran, 2)]
    public void A_random_player_finds_no_promise_broken(Life.Wealth means, int seed)
    {
        var folder = Directory.CreateTempSubdirectory("stroll-").FullName;
        try
        {
            var file = Path.Combine(folder, "life.json");
            new Life { Means = means, Seed = seed, Date = new DateTime(2026, 6, 10, 12, 0, 0), Presses = 25, Outside = ["partner.identity=adult"] }.Write(file);
            using var game = Life.Start(file, Path.Combine(folder, "profile"));
            game.BeginErrorReadLine();
            var told = game.StandardOutput.ReadToEnd().Split('\n');
            game.WaitForExit();
            var faults = told.Where(static line => line.StartsWith(Life.Fault, StringComparison.Ordinal)).ToList();
            Assert.Empty(faults);
            // No faults would mean little if nothing had been played, so the report must also
            // count runs.
            Assert.Contains($"{Life.Count}\truns", told);
        }
        finally { Directory.Delete(folder, recursive: true); }
    }
}
