/*
 * Guards the cost of copying a creature from a template and of running many of them. Fish builds
 * the dormant template that both tests copy with Templates.Make; Part gives the frame and physics
 * callbacks some plain work.
 */
namespace SharkTide.EngineTests;

public sealed class SpeedTests : FreshGame
{
    private sealed class Part : Component
    {
        [Stored] public float Speed = 2;
        [Stored] public Thing? Tail;
        [Stored] public List<Thing> Bones = [];
        public float Way;
        protected override void Frame() => Way += Speed * Clock.Delta;
        protected override void PhysicsStep() => Way += Clock.Delta;
        protected override void AfterFrame() => Thing.LocalPosition = new Vector3(Way, 0, 0);
    }

    /// <summary>8 components and 12 bones, like a creature of the sea.</summary>
    private static Thing Fish()
    {
        var fish = Templates.Dormant("fish");
        var bone = new Thing("bone", fish);
        for (var i = 0; i < 8; i++) fish.Add<Part>().Tail = bone;
        // The twelve bones form a chain, each under the one before, and all go into the list of
        // one Part. The bone that the Tails point to stands above them and is not in the list.
        for (var i = 0; i < 12; i++) fish.Get<Part>()!.Bones.Add(bone = new Thing("bone", bone));
        return fish;
    }

    [Fact]
    public void A_fish_is_copied_in_no_time()
    {
        var fish = Fish();
        // Copies are removed at once so that they do not pile up and slow the later ones; dividing
        // by 50 gives the cost of one.
        var copy = Yardstick.Measure(() => { for (var i = 0; i < 50; i++) Templates.Make(fish).RemoveNow(); }, turns: 40) / 50;
        Assert.True(copy < 0.01, $"a copy takes {copy:0.0000} yardsticks");
    }

    [Fact]
    public void A_quiet_frame_leaves_no_garbage()
    {
        for (var i = 0; i < 200; i++) Templates.Make(Fish());
        // Lets start-up work pass before measuring, as the demand is zero for 1600 running Parts.
        Frames(30);
        Assert.Equal(0, Garbage.Measure(static () => Frames(100)));
    }
}
