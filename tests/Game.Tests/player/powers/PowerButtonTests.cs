/*
 * Checks the button of a power: which shark has one, when a press counts, and how long the power
 * then lasts. The charge in Hud.AbilityAmount is what links the tests: it is set directly or
 * through FirePower and read back to see whether a press was taken. Two further tests cover the
 * rush timer during cinematics and the object that kills on touch, which also pays into the
 * charge.
 */
using System.Linq;
using EType = UIHudAbility.EType;

namespace SharkTide.GameTests;

public sealed class PowerButtonTests : PowerGame
{
    [Theory]
    [InlineData(SharkType.reef, null)]
    [InlineData(SharkType.ruroru, EType.Portal)]
    [InlineData(SharkType.abysvaderEdulved, EType.VoidMouth)]
    public void A_shark_shows_its_own_button_alone(SharkType type, EType? own)
    {
        SwimWithHud(type);
        Hud.AbilityAmount = FullCharge;
        // SingleOrDefault throws on a second button, so this also proves that there is no more
        // than one.
        Assert.Equal(own, Hud.Thing.GetAllBelow<UIHudAbility>().SingleOrDefault()?.m_abilityType);
        Assert.Equal((own != null, own == null ? 0 : FullCharge), (Hud.IsAbilityAvailable(), Hud.AbilityAmount));
    }

    /// <summary>
    /// One point below the full 600 is not enough, and a full charge is still refused while hidden,
    /// paused or dead. A refused press must leave the charge as it was.
    /// </summary>
    [Theory]
    [InlineData(599, "", false)]
    [InlineData(600, "", true)]
    [InlineData(600, "hidden", false)]
    [InlineData(600, "paused", false)]
    [InlineData(600, "dead", false)]
    public void A_press_fires_only_what_is_ready(float charge, string state, bool fires)
    {
        var shark = SwimWithHud(SharkType.tigerEvolved);
        Hud.AbilityAmount = charge;
        Assert.Equal(charge >= FullCharge, shark.Get<ZELK.EmissionFading>()!.Blink);
        if (state == "hidden") Hud.HideAbilityButton(true);
        if (state == "paused") App.AddToPauseStack(shark);
        if (state == "dead") shark.healthPower = 0;
        Frames(2);
        Press(Key.E);
        Assert.Equal(fires ? 0 : charge, Hud.AbilityAmount);
    }

    [Theory]
    [InlineData(SharkType.vizizader), InlineData(SharkType.vudivuzed), InlineData(SharkType.kraken), InlineData(SharkType.zadirevo)]
    [InlineData(SharkType.mosasaurEvolved), InlineData(SharkType.xenoEvolved)]
    public void A_power_lasts_no_longer_for_who_keeps_pressing(SharkType type)
    {
        var shark = Hold(SwimWithHud(type));
        var (button, power) = (Hud.Thing.GetAllBelow<UIHudAbility>().Single(), ZELK.ButtonPower.Of(type)!);
        // Fires and counts game time until the power is over. The action passed in must step at
        // least a frame, or the clock stands still and the loop does not end.
        float SecondsOfPower(Action meanwhile)
        {
            FirePower();
            var began = Clock.Now;
            while (power.IsInUse(shark) && Clock.Now - began < 10) meanwhile();
            return (float)(Clock.Now - began);
        }
        var usual = SecondsOfPower(static () => Frames(1));
        // Staying below the cut-off of 10 seconds shows that the power ended by itself and that
        // the measure is a real one.
        Assert.InRange(usual, 1, 9);
        foreach (var press in (Action[])[static () => Press(Key.E), static () => Press(Key.GamepadR1), () => button.m_abilityButton.Click()])
        {
            Seconds(1);
            // The same shark is measured again with constant presses by key, pad or click; 0.12
            // seconds leave room for a few frames.
            Assert.Equal(usual, SecondsOfPower(() => { press(); Frames(1); }), 0.12f);
        }
    }

    [Theory]
    [InlineData(SharkType.zadirevo, 2.5f, true)]
    [InlineData(SharkType.xenoEvolved, 0.6f, true)]
    [InlineData(SharkType.zadirevo, 0.6f, false)]
    public void A_rush_waits_for_a_door_but_not_for_the_sharks_own_power(SharkType type, float seconds, bool isOwnPower)
    {
        var shark = SwimWithHud(type);
        StartRush(shark);
        if (isOwnPower) FirePower();
        else shark.OnPortalEnter(Door(shark.position + new Vector3(4, 0, 0)));
        // Read after the power or door has begun, so that frames spent on the press do not count.
        // The rush then advances by the full 2.5 seconds in the shark's own power, but by 0 in a
        // door.
        var before = shark.GoldRushTimer;
        Seconds(seconds);
        Assert.True(shark.isInCinematic);
        Assert.Equal(isOwnPower ? seconds : 0, shark.GoldRushTimer - before, 0.05f);
    }

    [Fact]
    public void A_kill_object_pays_for_prey_and_sets_off_mines_without_harm()
    {
        var shark = SwimWithHud(SharkType.tigerEvolved);
        // Nine below the shark, out of its jaws, so that the death has to come from the killer
        // object.
        var place = shark.position + new Vector3(0, -9, 0);
        var killer = new Thing("Saw", null, place) { Layer = GameLayers.HitAllEdibles }.Add<TriggerKillEnemies>();
        killer.causeOfDeath = Edible.DeathCause.Saw;
        killer.Thing.Add<SphereCollider>().IsTrigger = true;
        var fish = Put("Sardine", place);
        Frames(4);
        Assert.Equal(Edible.DeathCause.Saw, fish.CauseOfDeath);
        Assert.True(GameLogic.playerScore > 0 && Hud.AbilityAmount > 0);
        var mine = Put("Mine", place);
        Frames(6);
        // A spent mine may be either removed or merely switched off.
        Assert.False(mine.Alive() && mine.Thing.IsActive);
        // The 3 percent allow for hunger, while a blast would take more.
        Assert.True(shark.healthPower > 0.97f * shark.healthPowerMax);
    }
}
