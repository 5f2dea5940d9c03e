using System.Linq;
using SharkTide.Content;

namespace SharkTide.GameTests;

/// <summary>Everything that can be opened by name can be played for a while without a fault.</summary>
public sealed class SceneTests : FreshGame
{
    public static TheoryData<string> All
    {
        get
        {
            Program.Start();
            return [.. Scenes.Names.Where(StandsAlone)];
        }
    }

    /// <summary>The others are parts of a run and need the game around them.</summary>
    private static bool StandsAlone(string name) =>
        !name.Contains('_') && name is not ("Map" or "Empty" or "HyperSpace" or "Effects");

    [Theory]
    [MemberData(nameof(All))]
    public void Every_scene_plays(string name)
    {
        var faults = new List<string>();
        Log.Written += line => { if (line.Kind == LogKind.Exception) faults.Add(line.Text + line.Stack); };
        bool Begins(string with) => name.StartsWith(with, StringComparison.Ordinal);
        // A run needs the managers that otherwise come with the menu, and its parts come on top of it.
        var isPart = Begins("Master_spawn") || Begins("World_") || Begins("HyperSpace");
        if (isPart || Begins("Master")) new Thing("Deza").Add<Deza>().OpensMenu = false;
        if (isPart) Scenes.LoadNow("Master_high");
        Scenes.LoadNow(name, adds: isPart);
        Frames(60);
        Assert.Empty(faults);
    }

    [Fact]
    public void Every_template_can_be_built() => Assert.Empty(Check.Faults());
}
