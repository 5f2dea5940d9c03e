/*
 * Checks where particles start, how fast they fly and how an emitter shares out its pool. Emitter
 * builds one at a known point of the canvas, set up before it wakes, and the tests then launch by
 * hand or let it play.
 */
using Shape = UIParticlesSystem.ShapeType;

namespace SharkTide.GameTests;

public sealed class UIParticleTests : FreshGame
{
    private static readonly Vector3 at = new(1500, 800, 0);

    private static UIParticlesSystem Emitter(Action<UIParticlesSystem> setUp)
    {
        // The area is placed from the middle of the canvas, so half the size is taken off to bring
        // it to the wanted point.
        var thing = Ui.Area(Ui.Canvas("Canvas"), "Emitter", at.XY() - Interface.Size / 2).Thing;
        // Switched off while it is set up, so that the component wakes with its final values.
        thing.On = false;
        setUp(thing.Add<UIParticlesSystem>());
        thing.On = true;
        return thing.Get<UIParticlesSystem>()!;
    }

    [Theory]
    [InlineData(Shape.Circle, 50, -50, 50)]
    [InlineData(Shape.Rectangle, 50, -50, 50)]
    [InlineData(Shape.Cone, 50, -50, -50)]
    public void They_start_around_their_emitter_and_fly_at_their_speed(Shape shape, float aside, float lowest, float highest)
    {
        var emitter = Emitter(e => (e.m_currentShapeType, e.m_circleRadius, e.m_speed) = (shape, 100, 90));
        for (var i = 0; i < 12; i++) emitter.LaunchPartile();
        var flying = emitter.Thing.GetAllBelow<UIParticle>();
        var starts = flying.ConvertAll(static particle => particle.Thing.Position);
        // Twelve launches give ten particles, as the pool holds no more.
        Assert.Equal(10, flying.Count);
        Assert.All(starts, start => Assert.True(MathF.Abs(start.X - at.X) <= aside && start.Y - at.Y >= lowest && start.Y - at.Y <= highest));
        Frames(10);
        // Ten frames are a third of a second, which at a speed of 90 makes 30 units.
        for (var i = 0; i < flying.Count; i++) Assert.Equal(30, Vector3.Distance(starts[i], flying[i].Thing.Position), 0.1f);
    }

    [Fact]
    public void An_emitter_waits_for_play_and_uses_its_pool_again()
    {
        var emitter = Emitter(static e => e.m_playOnAwake = false);
        Seconds(1);
        Assert.False(emitter.Thing.On);
        emitter.Play();
        Seconds(10);
        // Only active particles are counted here. The ten children are the whole pool, which must
        // not have grown in ten seconds of play.
        Assert.InRange(emitter.Thing.GetAllBelow<UIParticle>().Count, 6, 7);
        Assert.Equal(10, emitter.Thing.Children.Count);
    }
}
