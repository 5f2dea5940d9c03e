/*
 * Checks what the player sees of an ailment, not what it costs in health: the shape of the ice
 * block around a large shark, and the skin tint when frost and poison overlap.
 */
namespace SharkTide.GameTests;

/// <summary>How one sees that the shark is frozen or poisoned.</summary>
public sealed class AilmentTests : SharkGame
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_ice_lies_along_the_shark(bool hasBubble)
    {
        var shark = Swim(SharkType.greatWhite);
        if (hasBubble) shark.InstantiateFireShield();
        Assert.True(shark.OnIceTouch(1, 5, Colour.White, null, true, ""));
        Seconds(1);
        var block = shark.Thing.GetBelow<IceCubeScaler>()!.Thing.LocalScale;
        Assert.True(block.X > 1.5f * block.Y, $"{block}");
    }

    [Fact]
    public void Poison_keeps_its_colour_through_a_frost()
    {
        var shark = Swim();
        var green = new Colour(0.2f, 0.9f, 0.1f);
        shark.OnPoisonTouch(0.1f, 9, green, null);
        shark.OnIceTouch(1, 1, Colour.White, null, false, "");
        Seconds(0.5f);
        var skin = shark.BodyViews[0].OwnMaterial;
        Assert.NotEqual(green, skin.GetColour("_Tint"));
        // Two seconds have now passed: the frost of 1 second is over, while the poison of 9 still
        // runs and must show its green again.
        Seconds(1.5f);
        Assert.Equal((green, true), (skin.GetColour("_Tint"), skin.HasKeyword("TINT_ON")));
    }
}
