namespace SharkTide.EngineTests;

public sealed class ContactTests : PhysicsGame
{
    [Fact]
    public void A_ball_falls_onto_the_ground_and_rests_there()
    {
        Ground();
        var ball = Ball("ball", new Vector3(0.3f, 2, 0));
        ball.Get<Body>()!.OwnGravity = true;
        var scribe = ball.Add<Scribe>();
        Frames(60);
        Assert.InRange(ball.Position.Y, 0.47f, 0.51f);
        Assert.Equal("ball began ground", said[0]);
        Assert.Single(said, "ball began ground");
        Assert.True(scribe.Last!.Normal.Y > 0.99f);
    }
}
