/*
 * Breaks into a running power in six ways, at chosen seconds after its start, and checks that the
 * shark recovers and can still die. For each step and break, a fresh game goes through Begin,
 * which sets the power going, then Interrupt, AssertFree and AssertDies. A death as the break
 * skips the middle two, since the dying itself is what is examined. Begin relies on Arrange for
 * the surroundings, and Kill serves both the revival and the final death.
 */
using Player = ZELK.Player;

namespace SharkTide.GameTests;

/// <summary>Whatever breaks into a power, in whichever of its steps: the shark comes free, and its run can end.</summary>
public sealed class InterruptionTests : PowerGame
{
    /// <summary>
    /// What sets the power going: the boost key, the power button, a rush, or a boat put ahead of
    /// the shark.
    /// </summary>
    public enum By { Boost, Button, Rush, Boat }

    private enum Break { Rush, EndOfRush, Pause, Portal, Death, Revival }

    /// <summary>
    /// Upper limits in game seconds for the polls below: 20 to come free, and 20 + 9 = 29 to die,
    /// as a power may have to run out first.
    /// </summary>
    private const float LongestPower = 20, LongestDeath = 9;

    /// <summary>A row: the shark, what sets its power going, and for each of its steps a second at which it is in that step.</summary>
    [Theory]
    [InlineData(SharkType.alien, By.Boost, 0.3f)]
    [InlineData(SharkType.horror, By.Boost, 0.3f)]
    [InlineData(SharkType.ice, By.Boost, 0.3f)]
    [InlineData(SharkType.pyro, By.Boost, 0.3f)]
    [InlineData(SharkType.robo, By.Boost, 0.05f)]
    [InlineData(SharkType.narwhal, By.Boost, 0.1f)]
    [InlineData(SharkType.moby, By.Boost, 0.3f)]
    [InlineData(SharkType.ghost, By.Boost, 0.2f)]
    [InlineData(SharkType.sharkeleon, By.Boost, 0.3f, 4.9f)]
    [InlineData(SharkType.zadirevo, By.Boost, 0.1f, 0.5f)]
    [InlineData(SharkType.mosasaurEvolved, By.Boost, 0.3f)]
    [InlineData(SharkType.xenoEvolved, By.Rush, 0.5f)]
    [InlineData(SharkType.dino, By.Rush, 0.5f)]
    [InlineData(SharkType.wereshark, By.Rush, 0.1f, 0.7f)]
    [InlineData(SharkType.vizizaderEvolved, By.Button, 0.3f)]
    [InlineData(SharkType.abysvaderEdulved, By.Button, 0.3f)]
    [InlineData(SharkType.kraken, By.Button, 0.3f)]
    [InlineData(SharkType.kraken, By.Boost, 0.3f)]
    [InlineData(SharkType.kraken, By.Boat, 0.05f, 0.6f)]
    [InlineData(SharkType.zadirevo, By.Button, 0.3f, 3f)]
    [InlineData(SharkType.hammerheadEvolved, By.Button, 0.3f)]
    [InlineData(SharkType.mosasaurEvolved, By.Button, 0.3f)]
    [InlineData(SharkType.tigerEvolved, By.Button, 0.1f)]
    [InlineData(SharkType.tigerEvolved, By.Rush, 0.1f)]
    [InlineData(SharkType.xenoEvolved, By.Button, 0.1f, 0.6f)]
    public void The_shark_comes_free_and_the_run_ends(SharkType type, By by, params float[] steps)
    {
        foreach (var second in steps)
        {
            // Six games for each step: a row with the seconds 0.3 and 4.9 plays twelve. The
            // restart keeps a break from leaking into the next game.
            foreach (var how in Enum.GetValues<Break>())
            {
                Restart();
                var shark = SwimWithHud(type, -30);
                var story = $"{type}, {by}, {how} after {second} s";
                Begin(shark, by, how);
                Seconds(second);
                if (how != Break.Death)
                {
                    Interrupt(shark, how);
                    Frames(5);
                    AssertFree(shark, story);
                }
                AssertDies(shark, story);
            }
        }
    }

    private static void Begin(Player shark, By by, Break how)
    {
        Arrange(shark);
        Steer(1, 0);
        Frames(3);
        // EndOfRush needs a rush that is already on when the power begins, so that Interrupt has
        // something to end.
        if (by == By.Rush || how == Break.EndOfRush) StartRush(shark);
        if (by == By.Boost) Input.Set(Key.Space, true);
        if (by == By.Button) FirePower();
        if (by != By.Boat) return;
        // Just below the surface, with the boat 11 ahead at the water line, the shark is placed
        // for its attack on boats.
        shark.Thing.Teleport(shark.position.WithY(-3.5f));
        Templates.Make("creatures/FishingBoat", shark.position.WithY(0) + new Vector3(11, 0, 0));
    }

    /// <summary>What a power needs around the shark to get going.</summary>
    private static void Arrange(Player shark)
    {
        // A full boost to begin with. The calls with a question mark do nothing for sharks without
        // that component, so one arrangement serves all rows.
        shark.boostPower = shark.boostPowerMax;
        shark.IncrementRoboMinesProjectilesStored();
        shark.Get<ChangeAbility>()?.OnEnemyBitten(TypeAttributes.TypeID.enemySharkPyro);
        shark.WeresharkController?.OnPhaseDayChanged(NightDatEffect.Environment.DayState.Night);
        // The ghost's boost needs rock to glide through: this piece begins 3 ahead of the shark
        // and is 6 thick.
        if (shark.IsGhostShark) Wall(shark.position + new Vector3(3, 0, 0), 6);
    }

    private static void Interrupt(Player shark, Break how)
    {
        switch (how)
        {
            case Break.Rush: StartRush(shark); break;
            case Break.EndOfRush: EndRush(shark); break;
            case Break.Pause:
                // The shark itself is the key on the pause stack, so the same object must be
                // passed to take the pause off again.
                App.AddToPauseStack(shark);
                Frames(10);
                App.RemoveFromPauseStack(shark);
                break;
            case Break.Portal: PassDoor(shark); break;
            case Break.Revival:
                // Before the offer comes, whose refusal would end the run.
                Kill(shark, () => shark.isDead);
                Seconds(1);
                shark.ComeBackToLife(false);
                break;
        }
    }

    private static void PassDoor(Player shark)
    {
        // A shark that may not enter now is left alone; the row then shows merely that the power
        // ends by itself.
        if (!shark.CanEnterPortal()) return;
        var door = Door(shark.position + new Vector3(3, 0, 0));
        shark.OnPortalEnter(door);
        Seconds(0.5f);
        shark.OnPortalExit(door);
    }

    /// <summary>It obeys the stick, bites again and gets hungry.</summary>
    private static void AssertFree(Player shark, string story)
    {
        // Key, stick and rush are let go first, because a held boost or a running rush would keep
        // the shark out of its plain swimming state.
        Input.Set(Key.Space, false);
        Steer(0, 0);
        if (shark.IsGoldRush) EndRush(shark);
        var isFree = Within(LongestPower, () =>
        {
            // Refilled at every poll so that hunger or harm cannot kill the shark during the wait.
            // It also leaves the health full at the end, which makes the later drop a sign of
            // hunger.
            shark.healthPower = shark.healthPowerMax;
            return shark is { On: true, isInvincible: false, IsGodMode: false, animControl.state: AnimControl.State.swim }
                && Hud.GetCurrentAbility()?.IsPlayerAbilityActivated() != true;
        });
        Assert.True(isFree, $"{story}: still in {shark.animControl!.state}, can move: {shark.SharkCanMove}");
        // A known place and heading: from X = 0, getting past 2 within three seconds proves that
        // the stick is obeyed.
        shark.Thing.Teleport(new Vector3(0, -8, 0), Quaternion.Identity);
        Steer(1, 0);
        Assert.True(Within(3, () => shark.position.X > 2 && shark.healthPower < shark.healthPowerMax), $"{story}: stiff or never hungry");
    }

    /// <summary>
    /// Waiting is the death state this test takes as the end of dying; a shark stuck in its power
    /// would not reach it before the limit.
    /// </summary>
    private static void AssertDies(Player shark, string story) => Assert.True(Kill(shark, () => shark.deathState == Player.DeathState.waiting),
        $"{story}: {shark.deathState} and {shark.animControl!.state} for ever");

    /// <summary>Some powers cannot be died in, so health is taken again and again.</summary>
    private static bool Kill(Player shark, Func<bool> isDeadEnough) => Within(LongestPower + LongestDeath, () =>
    {
        // Stops once the shark counts as dead, while the condition passed in may ask for a later
        // stage of the dying.
        if (!shark.isDead) shark.healthPower = 0;
        return isDeadEnough();
    });
}
