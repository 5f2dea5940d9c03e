/*
 * Checks the way through the portal and back: how long it takes, where it ends, and what happens
 * when a rush, a menu, death or a stay elsewhere cuts into it. The constructor starts each test
 * with the same shark at (500, -40). Jump opens the portal directly and measures the trip, while
 * Reach earns a gold rush, fires the power as a player would and stops at a chosen step. Most
 * checks then wait until the shark is free in an area and the portal is no longer in use.
 */
using SharkTide.Driver;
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
        // Until counts only from here, so the 10 frames played before are added as a third of a
        // second: a wait of 1.7 gives a jump of about 2.03 seconds.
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
    public void A_shark_that_sprints_out_of_hyperspace_is_heard_sprinting_in_the_sea()
    {
        App.soundPlayer.IsSoundMuted = false;
        Reach(PortalController.EState.None, false);
        Input.Set("Action", true);
        Frames(2);
        Assert.True(IsHeard(Sfx.sfx_BubblySurge));
        // The rush ends while Action is still held, so the shark leaves hyperspace sprinting.
        // Letting go and pressing again then shows that the sound can begin anew in the sea.
        PowerGame.EndRush(Shark);
        Until(static () => !Power.PortalIsInUse);
        Input.Set("Action", false);
        Seconds(1.5f);
        Input.Set("Action", true);
        Frames(5);
        Assert.True(IsHeard(Sfx.sfx_BubblySurge));
    }

    [Fact]
    public void Without_an_exit_the_shark_comes_out_where_it_went_in()
    {
        // With a chance of 0 no exit can be chosen, and the shark has to return to within 3 units
        // of its entrance.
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
        // Waits until at most this much of the rush is left. A jump takes a little over 2 seconds,
        // so a rush with 4 left outlasts it and one with 2 left does not.
        Until(() => Shark.IsGoldRush && Shark.GoldRushDuration - Shark.GoldRushTimer <= secondsLeft, 30);
        Jump();
        Assert.Equal((getsThere, getsThere), (Areas.currentArea == Area.Hyperspace, Power.PortalIsInUse));
        if (getsThere) Assert.InRange(Until(static () => !Power.PortalIsInUse), 5, 6);
        Assert.True(IsFreeIn(Area.MainMap));
        AssertSwims();
    }

    private static void FirePower()
    {
        UIHudManager.Instance!.AbilityAmount = PowerGame.FullCharge;
        Press(Key.E);
    }

    /// <summary>Plays until that step of the way into hyperspace or out of it.</summary>
    private static void Reach(PortalController.EState step, bool onTheWayOut)
    {
        Shark.AwardPointsHealthBoostCoinsGemsGrowth(5_000_000, 0, 0, 0, 0, 0);
        Until(static () => Shark.IsGoldRush);
        FirePower();
        Until(static () => Areas.currentArea == Area.Hyperspace);
        if (onTheWayOut)
        {
            // The area changes before the arrival is over, so this waits for the flag before it
            // ends the rush. MoveCamera and ExitPortal occur on both ways, and without this branch
            // the wait below would stop at the first.
            Until(static () => Power.m_isInHyperSpace);
            PowerGame.EndRush(Shark);
        }
        Until(() => Power.State == step, 3);
    }

    /// <summary>
    /// Keep the order, as the test of quitting and death picks steps by index: 2 is None after the
    /// way in, 3 is ExitHyperspace and 5 is OpenExitPortal.
    /// </summary>
    private static readonly (PortalController.EState Step, bool OnTheWayOut)[] steps =
    [
        (PortalController.EState.MoveCamera, false), (PortalController.EState.ExitPortal, false), (PortalController.EState.None, false),
        (PortalController.EState.ExitHyperspace, true), (PortalController.EState.MoveCamera, true),
        (PortalController.EState.OpenExitPortal, true), (PortalController.EState.ExitPortal, true),
    ];

    [Fact]
    public void The_button_jumps_only_when_it_is_full_and_fills_again_afterwards()
    {
        var hud = UIHudManager.Instance!;
        Press(Key.E);
        Assert.False(Power.PortalIsInUse);
        foreach (var byClick in (bool[])[false, true])
        {
            var from = Shark.position;
            hud.AbilityAmount = PowerGame.FullCharge;
            Frames(1);
            // The canvas and the click count height from opposite edges, so y is turned over
            // below: on a height of 100, 10 becomes 90.
            var button = World.Find<UIHudAbility>()!.m_abilityButton.Get<Engine.Area>()!.OnCanvas.Centre;
            if (byClick) Interface.ClickAt(button.X, Interface.Size.Y - button.Y); else Press(Key.E);
            Until(static () => Power.PortalIsInUse, 0.5f);
            Until(static () => !Power.PortalIsInUse, 2.2f);
            Assert.True(Vector3.Distance(from, Shark.position) > 85 && !hud.IsAbilityAvailable());
        }
        AssertSwims();
    }

    [Fact]
    public void Hyperspace_feeds_a_shark_that_only_swims_ahead()
    {
        Reach(PortalController.EState.None, false);
        var eaten = GameLogic.numEats;
        Steer(1, 0);
        Until(() => GameLogic.numEats > eaten + 2, 7);
    }

    [Fact]
    public void Map_and_pause_in_any_step_of_hyperspace_end_in_the_sea()
    {
        Deza._Instance._InventoryManager.AddItemToInventory("Basic Map", 1, false, SharkType.ruroru);
        foreach (var (step, onTheWayOut) in steps)
        {
            Reach(step, onTheWayOut);
            Press(Key.M);
            Frames(6);
            UIHudManager.Instance!.PauseGame();
            Frames(20);
            GameCommands.Close();
            Until(static () => !App.paused && !PortalController.IsTravelling);
            // A rush that is still running would keep the shark in hyperspace, and the wait for
            // the main sea would go on.
            if (Shark.IsGoldRush) PowerGame.EndRush(Shark);
            Until(static () => IsFreeIn(Area.MainMap) && !Power.PortalIsInUse);
            Put(500, -40);
            AssertSwims();
        }
    }

    [Theory]
    [InlineData(2, true), InlineData(5, true), InlineData(2, false), InlineData(3, false), InlineData(5, false)]
    public void Quitting_and_death_in_hyperspace_end_in_the_results(int step, bool quits)
    {
        Reach(steps[step].Step, steps[step].OnTheWayOut);
        Finish(quits);
    }

    [Fact]
    public void A_starving_shark_is_brought_out_of_hyperspace_before_its_stay_at_the_wreck_ends()
    {
        Areas.CreateVortexAreaTransition(Areas.GetAreaTransition(Area.Titanic), false, Shark.position, null).Begin();
        Until(static () => IsFreeIn(Area.Titanic));
        Reach(PortalController.EState.ExitHyperspace, true);
        Shark.healthPower = 0.1f;
        Until(static () => IsFreeIn(Area.MainMap) && !Power.PortalIsInUse);
        Assert.InRange(Shark.position.X, 490, 510);
        AssertSwims();
    }

    [Fact]
    public void A_stay_that_ends_during_a_jump_brings_the_shark_home_afterwards()
    {
        Areas.CreateVortexAreaTransition(Areas.GetAreaTransition(Area.Titanic), false, Shark.position, null).Begin();
        Until(static () => IsFreeIn(Area.Titanic));
        // Far shorter than the jump of 2 seconds, so the stay runs out while the shark is still
        // travelling.
        Areas.TimeRestriction = 0.3f;
        Jump();
        Until(static () => IsFreeIn(Area.MainMap));
        Assert.InRange(Shark.position.X, 490, 510);
        AssertSwims();
    }
}
