using System.Diagnostics;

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
        for (var i = 0; i < 12; i++) fish.Get<Part>()!.Bones.Add(bone = new Thing("bone", bone));
        return fish;
    }

    [Fact]
    public void A_fish_is_copied_in_a_tenth_of_a_millisecond()
    {
        var fish = Fish();
        var best = double.MaxValue;
        // The best of many batches: other programs on this machine do not count.
        for (var batch = 0; batch < 40; batch++)
        {
            var watch = Stopwatch.StartNew();
            for (var i = 0; i < 50; i++) Templates.Make(fish).RemoveNow();
            best = Math.Min(best, watch.Elapsed.TotalMilliseconds / 50);
        }
        TestContext.Current.SendDiagnosticMessage($"copy: {best:0.0000} ms");
        Assert.True(best < 0.1, $"{best:0.000} ms");
    }

    [Fact]
    public void A_quiet_frame_leaves_no_garbage()
    {
        for (var i = 0; i < 200; i++) Templates.Make(Fish());
        Frames(30);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Frames(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
