using System.Diagnostics;

namespace SharkTide.EngineTests;

public sealed class PhysicsSpeedTests(ITestOutputHelper output) : PhysicsGame
{
    private sealed class Listener : Component
    {
        protected override void ContactStays(Contact contact) { }
        protected override void TriggerStays(Collider other) { }
    }

    [Fact]
    public void Resting_and_touching_makes_no_garbage()
    {
        var empty = BytesOfAFrame();
        Ground(pieces: 60);
        for (var i = 0; i < 50; i++)
        {
            var ball = Ball("ball", new Vector3(i - 25, 0.49f, 0), 0.4f);
            ball.Get<Body>()!.OwnGravity = true;
            ball.Add<Listener>();
            Ball("nose", Vector3.UnitX, 0.4f, body: false, trigger: true, under: ball);
        }
        Assert.InRange(BytesOfAFrame() - empty, -100, 100);
    }

    private static long BytesOfAFrame()
    {
        Frames(60);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Frames(60);
        return (GC.GetAllocatedBytesForCurrentThread() - before) / 60;
    }

    [Theory(Skip = "A measurement. Take this away to see the milliseconds of a step.")]
    [InlineData(false)]
    [InlineData(true)]
    public void Six_hundred_swimmers_over_four_thousand_triangles(bool fast)
    {
        Ground(pieces: 2000, height: static x => MathF.Abs(x) > 110 ? 40 : MathF.Sin(x * 0.3f) * 2);
        var bodies = new List<Body>();
        for (var i = 0; i < 600; i++)
        {
            var thing = new Thing("fish", null, new Vector3(Dice.Between(-100, 100), Dice.Between(3, 25), 0)) { Layer = 18 };
            var body = thing.Add<Body>();
            (body.OwnGravity, body.FastCollisions, body.FreezePosition, body.FreezeRotation) = (true, fast, Axes.Z, Axes.XY);
            var capsule = thing.Add<CapsuleCollider>();
            (capsule.Axis, capsule.Radius, capsule.Height) = (Axis.X, 0.3f, 1.4f);
            bodies.Add(body);
        }
        for (var round = 0; round < 8; round++)
        {
            var watch = Stopwatch.StartNew();
            for (var i = 0; i < 100; i++)
            {
                foreach (var body in bodies) body.Velocity = body.Velocity.WithX(MathF.Sin(body.Id + round) * 4);
                Steps(1);
            }
            output.WriteLine($"{watch.Elapsed.TotalMilliseconds / 100:0.00} ms a step");
        }
    }
}
