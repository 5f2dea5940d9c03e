/*
 * Builds small scenes from the static methods of SampleScenes and checks in what order their
 * objects wake and how scenes replace, join and leave one another. The components write what they
 * see into the shared list said, which the tests compare. The constructor empties that list and
 * has Builders search this assembly, which must come before a scene is loaded by name.
 */
namespace SharkTide.EngineTests;

public sealed class SceneTests : FreshGame
{
    /// <summary>
    /// Static because the builders are static and have no test instance to hand to their
    /// components.
    /// </summary>
    private static List<string> said = [];

    private sealed class Sayer : Component
    {
        public int FrameCount;
        protected override void Wake() => said.Add($"{Thing.Name} sees {World.FindAll<Sayer>().Count}");
        protected override void Frame() => FrameCount++;
        protected override void Removed() => said.Add($"{Thing.Name} goes {World.IsUnloading}");
    }

    [WakesFirst]
    private sealed class Manager : Component
    {
        protected override void Wake() => said.Add($"manager sees {World.FindAll<Sayer>().Count}");
    }

    public static class SampleScenes
    {
        [Scene("Reef", 2)] public static void Late() { new Thing("late").Add<Sayer>(); new Thing("manager").Add<Manager>(); }

        [Scene("Reef", 1)]
        public static void Early()
        {
            new Thing("early").Add<Sayer>();
            new Thing("child", new Thing("off") { On = false }).Add<Sayer>();
        }

        [Scene("Reef", 3)] public static void Broken() => throw new InvalidOperationException("on purpose");
        [Scene("Hud")] public static void Hud() => new Thing("hud").Add<Sayer>();
    }

    public SceneTests()
    {
        said = [];
        Builders.Discover(typeof(SampleScenes).Assembly);
    }

    [Fact]
    [LogsFault("on purpose")]
    public void A_scene_stands_whole_before_anything_wakes_and_managers_come_first()
    {
        Scenes.LoadNow("Reef");
        // The numbers in the attributes put early before late, against their order in the class.
        // The count is 2 because child still hangs under a thing that is off.
        Assert.Equal(["manager sees 2", "early sees 2", "late sees 2"], said);
        // The second root is "off"; switching it on wakes child, which then counts itself as the
        // third.
        World.Roots[1].On = true;
        Assert.Equal("child sees 3", said[^1]);
    }

    [Fact]
    [LogsFault("on purpose")]
    public void Scenes_replace_or_add_and_what_is_kept_stays()
    {
        new Thing("old");
        new Thing("kept").Keep();
        var loading = Scenes.Load("reef");
        Assert.False(loading.IsDone);
        Frames(1);
        Assert.InRange(loading.Progress, 0.1f, 0.99f);
        Frames(1);
        Assert.True(loading.IsDone);
        Assert.Null(World.Find("old"));
        Assert.NotNull(World.Find("kept"));

        Scenes.Add("Hud");
        Frames(2);
        // Made outside the builder of Hud, so it must outlive the unloading of Hud.
        var later = new Thing("bubble");
        Assert.Equal(["Reef", "Hud"], Scenes.Loaded);
        Scenes.Unload("hud");
        Assert.Null(World.Find("hud"));
        Assert.True(later.Alive());
        Assert.Contains("hud goes True", said);
        Assert.Equal("Reef", Scenes.Current);
    }
}
