/*
 * Checks the game's own clock when the computer's date is wrong. DaysAhead acts out one start of
 * the game in a temporary folder, and the tests change the dates of the files it leaves to pretend
 * earlier starts happened at other times.
 */
using System.IO;
using System.Threading;

namespace SharkTide.EngineTests;

public sealed class TimeTests : FreshGame, IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("time-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>A start of the game, which writes at its end. Gives how far its date was from the computer's.</summary>
    private double DaysAhead()
    {
        using var held = ProfileLock.Take(folder);
        Preferences.UserFolder = folder;
        // The lock must be held and the folder set by now, since both dates come from them.
        var ahead = new SystemTime(ProfileLock.FirstHeld, Preferences.LastWritten).UtcNow - new SystemTime().UtcNow;
        Preferences.Set("volume", 7);
        Preferences.Flush();
        // The file has to be written before the lock is given up, as the next start reads its
        // date.
        FileWriter.Finish();
        return ahead.TotalDays;
    }

    /// <summary>Days from now, by the computer's clock.</summary>
    [Theory]
    [InlineData(-30, -1, 0)]
    [InlineData(10, 30, 30)]
    [InlineData(-30, 365, 0)]
    public void A_date_before_the_first_start_is_lost_and_the_game_goes_on_from_when_it_was_last_played_for_one_start(int first, int last, int expected)
    {
        Assert.Equal(0, DaysAhead(), 0.1);
        File.SetLastWriteTimeUtc(Path.Combine(folder, "running"), new SystemTime().UtcNow.AddDays(first));
        File.SetLastWriteTimeUtc(Path.Combine(folder, "preferences.json"), new SystemTime().UtcNow.AddDays(last));
        Assert.Equal(expected, DaysAhead(), 0.1);
        Assert.Equal(0, DaysAhead(), 0.1);
    }

    [Fact]
    public void Its_time_does_not_fall_back_when_the_computer_reaches_that_date()
    {
        const int milliseconds = 600;
        var written = new SystemTime().UtcNow.AddMilliseconds(milliseconds);
        var game = new SystemTime(written, written);
        Thread.Sleep(milliseconds);
        // A clock that fell back to the computer's would show about the written date; this one
        // must be 600 ms past it, and half of that is left as room.
        Assert.True(game.UtcNow > written.AddMilliseconds(milliseconds / 2));
    }
}
