using System.Diagnostics;
using System.IO;
using System.Text.Json;

namespace SharkTide.Driver;

/// <summary>One start of the game, in a process of its own. With the same profile the same life is lived again, up to the kill.</summary>
public sealed record Life
{
    /// <summary>An heir has one shark and a full purse; a veteran nearly everything, and much that waits to be taken.</summary>
    public enum Wealth { New, Middling, Rich, Heir, Veteran }

    // The first words of the lines in which the process tells how it fares.
    public const string Reached = "reached", Pressed = "pressed", Fault = "fault", Error = "error", Count = "count", Time = "time";
    public const string Loaded = "loaded", Saving = "saving", Safe = "safe", Closed = "closed", Done = "done";

    public int Seed { get; init; }
    public DateTime Date { get; init; }
    public int Presses { get; init; }
    public Wealth Means { get; init; }

    /// <summary>Settings of the outside, each as key=value.</summary>
    public string[] Outside { get; init; } = [];

    /// <summary>How strong the computer is. On the weakest some things are shown in another way.</summary>
    public string Tier { get; init; } = "ultra";

    /// <summary>The disk fills up and servers fail, now and then.</summary>
    public bool HasTroubles { get; init; }

    public bool BeginsWithFullDisk { get; init; }

    /// <summary>The profile lies on a disk of its own, which may be filled.</summary>
    public bool HasOwnDisk { get; init; }

    /// <summary>After his presses the player plays on until the process is killed; else he closes the window.</summary>
    public bool IsKilled { get; init; }

    /// <summary>It only brings about what the next ones begin with.</summary>
    public bool IsPast { get; init; }

    /// <summary>The first lines of the faults that it is known for. When it is lived again, it ends with the last of them.</summary>
    public string[] Faults { get; init; } = [];

    /// <summary>How often each button was pressed, and each trip made, in all lives before.</summary>
    public Dictionary<string, int> Habits { get; init; } = [];

    /// <summary>What the player was owed at his last saves, by their numbers.</summary>
    public Dictionary<long, string> Owed { get; init; } = [];

    public static Life Read(string file) => JsonSerializer.Deserialize<Life>(File.ReadAllText(file))!;

    /// <summary>Both of its outputs have to be read.</summary>
    public static Process Start(string file, string profile) => Process.Start(
        new ProcessStartInfo("dotnet", [typeof(Life).Assembly.Location, "--live", file, profile])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true
        })!;

    public void Write(string file) => File.WriteAllText(file, JsonSerializer.Serialize(this));
}
