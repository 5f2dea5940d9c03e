using Area = AreaTransitionManager.Area;

namespace SharkTide.GameTests;

/// <summary>The portal that one shark opens by itself.</summary>
public sealed class HyperspaceTests : WorldGame
{
    public HyperspaceTests()
    {
        Run("ruroru");
        Put(500, -40);
    }

    private static PortalController Power => PortalController.Instance!;

    private static float Jump()
    {
        Shark.healthPower = Shark.healthPowerMax;
        Power.OpenPortal();
        Frames(10);
        // A second press must not begin it anew.
        Power.OpenPortal();
        return Until(static () => !PortalController.IsTravelling) + 10 / 30f;
    }

    [Fact]
    public void A_jump_takes_two_seconds_and_ends_far_away_in_the_water_of_the_same_sea()
    {
        for (var i = 0; i < 8; i++)
        {
            var from = Shark.position;
            Assert.InRange(Jump(), 2, 2.15f);
            Assert.True(Vector3.Distance(from, Shark.position) > 85, $"{from} {Shark.position}");
            Assert.True(Content.world.SeaMap.IsWater(Shark.position.XY(), 1), $"{Shark.position}");
            Assert.False(Power.PortalIsInUse);
        }
        AssertSwims();
    }

    [Fact]
    public void Without_an_exit_the_shark_comes_out_where_it_went_in()
    {
        foreach (var exit in World.Find("RurorUxitPortals")!.GetAllBelow<PortalRuroru>()) exit.m_chance = 0;
        Jump();
        Assert.True(Vector3.Distance(new Vector3(500, -40, 0), Shark.position) < 3, $"{Shark.position}");
        AssertSwims();
    }

    [Theory]
    [InlineData(4, true), InlineData(2, false)]
    public void A_gold_rush_with_time_left_goes_on_in_hyperspace(float secondsLeft, bool getsThere)
    {
        Shark.AwardPointsHealthBoostCoinsGemsGrowth(5_000_000, 0, 0, 0, 0, 0);
        Until(() => Shark.IsGoldRush && Shark.GoldRushDuration - Shark.GoldRushTimer <= secondsLeft, 30);
        Jump();
        Assert.Equal((getsThere, getsThere), (Areas.currentArea == Area.Hyperspace, Power.PortalIsInUse));
        if (getsThere) Assert.InRange(Until(static () => !Power.PortalIsInUse), 5, 6);
        Assert.True(IsFreeIn(Area.MainMap));
        AssertSwims();
    }

    [Fact]
    public void A_stay_that_ends_during_a_jump_brings_the_shark_home_afterwards()
    {
        Areas.CreateVortexAreaTransition(Areas.GetAreaTransition(Area.Titanic), false, Shark.position, null).Begin();
        Until(static () => IsFreeIn(Area.Titanic));
        Areas.TimeRestriction = 0.3f;
        Jump();
        Until(static () => IsFreeIn(Area.MainMap));
        Assert.InRange(Shark.position.X, 490, 510);
        AssertSwims();
    }
}
