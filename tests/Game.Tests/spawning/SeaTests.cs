using SharkTide.Driver;

namespace SharkTide.GameTests;

/// <summary>The sea of a real run, as somebody sees it who swims through it.</summary>
public sealed class SeaTests : FreshGame
{
    private readonly Lookout lookout = new();

    private void Begin(string shark)
    {
        Input.IsScripted = true;
        Dice.Seed(5);
        GameCommands.Run(shark, [], Frames);
        if (App.paused) GameCommands.Close();
        Frames(45);
    }

    private void Swim(float x, float y, int seconds, Action? also = null)
    {
        SharkGame.Steer(x, y);
        for (var i = 0; i < seconds * 30; i++)
        {
            Frames(1);
            lookout.Look();
            also?.Invoke();
        }
    }

    [Theory]
    [InlineData("reef", false)]
    [InlineData("greatWhite", true)]
    public void Nothing_appears_or_vanishes_before_the_eyes_of_the_player(string shark, bool boosts)
    {
        Begin(shark);
        lookout.Look();
        lookout.Wonders.Clear();
        Swim(1, -0.15f, 40, () => Race(boosts));
        Swim(-0.7f, 0.7f, 20, () => Race(boosts));
        Assert.True(lookout.Wonders.Count == 0, string.Join("\n", lookout.Wonders));
    }

    private static void Race(bool boosts)
    {
        Input.Set("Action", boosts);
        if (boosts) GameLogic.player!.boostPower = 100;
    }
}
