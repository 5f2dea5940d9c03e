using System.IO;
using SharkTide.Driver;

namespace SharkTide.GameTests;

/// <summary>Plays the scripts in tests/scripts, and a sample of the long checks.</summary>
public sealed class DriveTests : FreshGame
{
    public DriveTests() => Scenes.Cover(typeof(Session).Assembly);

    private static List<string> Play(string scene, int seed, params string[] lines)
    {
        var said = new List<string>();
        var session = new Session { Scene = scene, Seed = seed, Say = said.Add };
        session.Play(lines);
        said.AddRange(session.Faults);
        return said;
    }

    [Fact]
    public void The_same_seed_and_script_give_the_same_sea()
    {
        string[] script = ["step 100", "press Action", "steer 1 0", "at 200 click 960 900", "step 50", "print frame hash"];
        var first = Play("BenchSea", 7, script);
        Assert.StartsWith("frame 254", Assert.Single(first));
        Assert.Equal(first, Play("BenchSea", 7, script));
        Assert.NotEqual(first, Play("BenchSea", 8, script));
    }

    [Theory]
    [InlineData("until InGame", "did not come")]
    [InlineData("expect objects < 3", "it is")]
    [InlineData("dance", "no command")]
    [InlineData("press Nothing", "no button")]
    public void A_script_that_goes_wrong_says_where(string line, string complaint)
    {
        var said = Play("BenchSea", 1, "step 1", line, "print frame");
        Assert.Contains(complaint, Assert.Single(said));
        Assert.Contains("line 2", said[0]);
    }

    [Fact]
    public void A_save_survives_the_death_of_the_game() => Assert.Empty(Soak.KillWhileSaving(4, Soak.Saver));
}
