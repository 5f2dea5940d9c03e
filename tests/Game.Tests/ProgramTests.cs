/*
 * Starts the built program as a process of its own, in surroundings where it cannot open a window,
 * and judges it by its exit code and error output. One test gives it bad or hopeless command
 * lines, the other a profile whose lock this process holds.
 */
using System.Diagnostics;
using System.IO;

namespace SharkTide.GameTests;

/// <summary>The program, where it must not begin.</summary>
public sealed class ProgramTests : FreshGame
{
    private static (int Code, string Said) Start(params string[] words)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(Desktop.Program).Assembly.Location, .. words]) { RedirectStandardError = true };
        (start.Environment["DISPLAY"], start.Environment["HOME"]) = (":987", "/dev/null/home");
        // Otherwise the tester's own data folder could serve in place of the home, which cannot
        // exist below /dev/null.
        start.Environment.Remove("XDG_DATA_HOME");
        using var game = Process.Start(start)!;
        // Read before waiting: a game that had filled the pipe would never exit.
        var said = game.StandardError.ReadToEnd();
        game.WaitForExit();
        return (game.ExitCode, said);
    }

    [Theory]
    [InlineData("--tier banana", 2, "--tier lacks")]
    [InlineData("--profile", 2, "--profile lacks")]
    [InlineData("--profile --seed 3", 2, "--profile lacks")]
    [InlineData("--seed 3", 1, "with --profile DIR")]
    [InlineData("--profile PROFILE", 1, "screen cannot be reached")]
    public void It_says_in_a_line_what_is_wrong(string words, int code, string complaint)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Other systems always have a screen and a home");
        // Attributes take only constants, so the word PROFILE stands for the folder until here.
        var ended = Start(Array.ConvertAll(words.Split(' '), static word => word == "PROFILE" ? Profile : word));
        Assert.Contains(complaint, ended.Said);
        // The first line must be a Chinese sentence, though the complaint looked for is English:
        // both have to be there.
        Assert.Matches("^[一-龥].*。\n", ended.Said);
        Assert.Equal(code, ended.Code);
    }

    [Fact]
    public void A_second_copy_leaves_the_profile_alone_and_calls_the_first()
    {
        using (ProfileLock.Take(Profile))
        {
            var before = Directory.GetFileSystemEntries(Profile);
            Assert.Contains("already running", Start("--profile", Profile).Said);
            Assert.Equal(before, Directory.GetFileSystemEntries(Profile));
            // Asking uses the knock up, so the second answer is false.
            Assert.Equal((true, false), (ProfileLock.HasKnocked(), ProfileLock.HasKnocked()));
        }
        // The file that stays is no lock.
        ProfileLock.Take(Profile).Dispose();
    }
}
