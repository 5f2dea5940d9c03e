namespace SharkTide.GameTests;

public sealed class PowerGarbageTests : PowerGame
{
    /// <summary>The fish are out of the jaws' reach, and all that happens to them happens before the counting begins.</summary>
    [Theory]
    [InlineData(SharkType.vudivuzed)]
    [InlineData(SharkType.tigerEvolved)]
    [InlineData(SharkType.mosasaurEvolved)]
    [InlineData(SharkType.zadirevo)]
    [InlineData(SharkType.kraken)]
    public void A_power_that_searches_in_every_frame_makes_no_garbage(SharkType type)
    {
        var shark = Hold(SwimWithHud(type, y: -12));
        for (var i = 0; i < 20; i++) Put("Tuna", shark.position + new Vector3(-9 - i % 4, i / 4 - 2, 0));
        StartRush(shark);
        Seconds(2);
        if (type is SharkType.vudivuzed or SharkType.mosasaurEvolved) FirePower();
        Frames(15);
        // A server may answer meanwhile, and its words take room once. What is thrown away in every frame is there each time.
        Assert.InRange(Garbage.Measure(static () => Frames(10)), 0, 200);
    }
}
