namespace SharkTide.GameTests;

public sealed class PowersAtWallsTests : WorldGame
{
    [Theory]
    [InlineData("vizizader"), InlineData("hammerheadEvolved")]
    public void Beam_and_head_shield_break_a_wall_without_boost(string shark)
    {
        Run(shark);
        Put(-100, -47.5f);
        var wall = World.Find("Wall_ReefGrotto")!.Get<BreakWallController>()!;
        Steer(-1, 0.1f);
        Seconds(0.8f);
        Assert.False(wall.IsDestroyed);
        if (Shark.IsVizizader) PowerGame.FirePower();
        else PowerGame.StartRush(Shark);
        Until(() => wall.IsDestroyed, 3);
    }
}
