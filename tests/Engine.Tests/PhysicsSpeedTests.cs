/*
 * Compares the bytes that a frame allocates among resting, touching balls with those of an empty
 * scene, so that the cost common to both drops out.
 */
namespace SharkTide.EngineTests;

public sealed class PhysicsSpeedTests : PhysicsGame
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
            // Each nose lies where the next ball is, so triggers have something to touch.
            Ball("nose", Vector3.UnitX, 0.4f, body: false, trigger: true, under: ball);
        }
        Assert.InRange(BytesOfAFrame() - empty, -100, 100);
    }

    private static long BytesOfAFrame()
    {
        // Sixty frames pass unmeasured while the balls settle.
        Frames(60);
        return Garbage.Measure(static () => Frames(60)) / 60;
    }
}
