/*
 * Fires powers at machines, barrels and the giant crab, and in places where they could go wrong:
 * during the blinking after a rescue and on dry land. The beam tests hold the shark still and put
 * the target a set distance ahead of its mouth. The ghost test uses BeginGlide to start a
 * crossing, and the land test builds its own ground with Wall, then fires and tries to swim off.
 */
namespace SharkTide.GameTests;

/// <summary>Powers against what is no ordinary prey, and out of the water.</summary>
public sealed class PowersAtLargeTests : PowerGame
{
    [Theory]
    [InlineData("Sub"), InlineData("AlienSub"), InlineData("ToxicBarrel")]
    public void The_beam_blows_up_machines_and_barrels(string name)
    {
        var shark = Hold(SwimWithHud(SharkType.vizizader));
        var target = Templates.Make("creatures/" + name, shark.mouthPoint.Position.XY0() + new Vector3(11, 0, 0), Quaternion.Identity)!;
        Frames(3);
        // Alive before the shot, so that its end can be put down to the beam.
        Assert.True(target.Alive());
        FirePower();
        Seconds(1.5f);
        Assert.False(target.Alive());
    }

    [Fact]
    public void The_beam_hurts_the_giant_crab_once_a_firing()
    {
        var shark = Hold(SwimWithHud(SharkType.vizizader));
        var at = shark.mouthPoint.Position.XY0() + new Vector3(14, -1, 0);
        // Ground for the crab: it reaches 30 to either side, and being 8 high with its middle 7
        // lower, its top lies 3 below the crab's place.
        Wall(at + new Vector3(-30, -7, 0), 60);
        var crab = Templates.Make("creatures/CrabGiant", at, Quaternion.Identity)!.Get<AIGiantCrab>()!;
        Frames(2);
        var whole = crab.health;
        FirePower();
        Seconds(0.7f);
        var hurt = crab.health;
        // The crab must have been hurt by 0.7 seconds and lose nothing more in the second after,
        // though the beam may still touch it.
        Seconds(1);
        Assert.True(hurt < whole);
        Assert.Equal(hurt, crab.health);
    }

    /// <summary>It blinks ten times a second, so some of these glides begin while it is out of sight.</summary>
    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4)]
    public void A_ghost_that_blinks_after_its_rescue_is_seen_while_it_glides(int frames)
    {
        var shark = SwimWithHud(SharkType.ghost);
        // Long enough for the blinking to go on when the glide begins.
        App.sharkStats.m_respawnInvincibilityTime = 3;
        shark.ComeBackToLife(false);
        Frames(frames);
        Wall(shark.position + new Vector3(3, 0, 0), 6);
        var glide = BeginGlide(shark);
        Until(() => glide.IsCrossing, 2);
        Assert.All(shark.BodyViews, static view => Assert.True(view.Visible));
    }

    /// <summary>
    /// Swims towards the rock for three frames before the boost, so that the ghost is already
    /// heading for it. The cast fails at once if the shark's ability is another one.
    /// </summary>
    private static ZELK.CrossWallsAbility BeginGlide(ZELK.Player shark)
    {
        shark.boostPower = shark.boostPowerMax;
        Steer(1, 0);
        Frames(3);
        Input.Set(Key.Space, true);
        return (ZELK.CrossWallsAbility)shark.Ability!;
    }

    [Theory]
    [InlineData(SharkType.vizizader), InlineData(SharkType.vudivuzed), InlineData(SharkType.kraken), InlineData(SharkType.zadirevo)]
    [InlineData(SharkType.hammerheadEvolved), InlineData(SharkType.mosasaurEvolved), InlineData(SharkType.tigerEvolved)]
    [InlineData(SharkType.xenoEvolved)]
    public void A_power_fired_on_land_ends_and_the_shark_moves_on(SharkType type)
    {
        var shark = SwimWithHud(type);
        // Land from X = -100 to 100 with its top at Y = 1; the shark is dropped from 4 and has 2.5
        // seconds to strand.
        Wall(new Vector3(-100, -3, 0), 200);
        shark.Thing.Teleport(new Vector3(0, 4, 0), Quaternion.Identity);
        Seconds(2.5f);
        Assert.True(shark.isBeached);
        FirePower();
        for (var second = 0; second < 6; second++)
        {
            // Health is refilled each second, or the stranded shark could die before its power is
            // over.
            shark.healthPower = shark.healthPowerMax;
            Seconds(1);
        }
        var from = shark.position.X;
        Steer(1, 0);
        Seconds(1.5f);
        // The cast drops a fraction, so a charge that has begun to trickle in again still counts
        // as spent.
        Assert.Equal((0, true), ((int)Hud.AbilityAmount, shark.SharkCanMove));
        Assert.True(shark.position.X > from + 0.5f, $"{from} {shark.position} {shark.animControl!.state}");
    }
}
