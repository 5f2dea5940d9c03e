using System.Linq;
using SharkTide.Desktop;
using SharkTide.Desktop.checking;
using SharkTide.Driver;

namespace SharkTide.GameTests;

/// <summary>Everything that can be opened by name can be played for a while without a fault.</summary>
public sealed class SceneTests : FreshGame
{
    static SceneTests()
    {
        Assembling.Start();
        // Tests bring a few of their own, whether they have come before this one or not.
        foreach (var type in (Type[])[typeof(Session), typeof(SceneTests)]) Builders.Discover(type.Assembly);
    }

    public static TheoryData<string> All => [.. Scenes.Names.Where(StandsAlone)];

    /// <summary>The others are parts of a run and need the game around them.</summary>
    private static bool StandsAlone(string name) =>
        !name.Contains('_') && name is not ("Map" or "Empty" or "HyperSpace" or "Effects");

    [Theory]
    [MemberData(nameof(All))]
    public void Every_scene_plays(string name)
    {
        bool Begins(string with) => name.StartsWith(with, StringComparison.Ordinal);
        // A run needs the managers that otherwise come with the menu, and its parts come on top of it.
        var isPart = Begins("Master_spawn") || Begins("World_") || Begins("HyperSpace");
        if (isPart || Begins("Master")) new Thing("Deza").Add<Deza>().OpensMenu = false;
        if (isPart) Scenes.LoadNow("Master_high");
        Scenes.LoadNow(name, adds: isPart);
        Frames(60);
    }

    [Fact]
    public void Nothing_is_broken_or_missing()
    {
        var faults = Check.Faults();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>This test holds one, which adds another; the rest wait for somebody.</summary>
    internal sealed class Held : Component { protected override void Wake() => Add<Added>(); }

    internal sealed class Added : Component;

    internal sealed class Forgotten : Component { protected override void Wake() => Add<Follower>(); }

    internal sealed class Follower : Component;

    [Unplaced("nobody needs it")] internal sealed class Excused : Component;

    [Unplaced("somebody did not look")] internal sealed class Accused : Component;

    [Fact]
    public void The_check_names_components_that_nobody_meets()
    {
        var (check, gaps) = (new UnplacedTypes(), new Gaps());
        var thing = new Thing("thing");
        thing.Add<Held>();
        new Thing("below", thing).Add<Accused>();
        check.See(thing);
        check.Find([typeof(SceneTests).Assembly], gaps);
        var named = gaps.Lines.ToList();
        Assert.Equal([false, false, true, true, false, true],
            new[] { nameof(Held), nameof(Added), nameof(Forgotten), nameof(Follower), nameof(Excused), nameof(Accused) }
            .Select(name => named.Exists(line => line.StartsWith($"component {name}:", StringComparison.Ordinal))));
    }
}
