/*
 * Tries the elements that sharks and enemies use: shock, ice, fire, water jet, copying and the
 * change of skin in the deep. The shark's own strikes follow the boost key and boostPower, whereas
 * an enemy strikes on a timed cycle. Tests that walk through several steps use one shark
 * throughout, so each step starts from the state the last one left and the order of steps counts.
 * Loss measures harm as health lost from full, and it moves time on as well.
 */
using ZELK;

namespace SharkTide.GameTests;

public sealed class ElementTests : PowerGame
{
    /// <summary>
    /// Each element leaves a different mark, so any of them counts, and so does being gone; one
    /// theory can then serve all the sharks.
    /// </summary>
    private static bool IsStruck(Edible prey) => !prey.Alive() || prey.IsLaserStunned || prey.IsFrozen || prey.IsIgnited || prey.IsHitStunned;

    /// <summary>Places count from the mouth. The shark is held still, so that it eats nothing.</summary>
    [Theory]
    [InlineData(SharkType.horror, -3, 0, true)]
    [InlineData(SharkType.horror, 4, 0, false)]
    [InlineData(SharkType.ice, 5.5f, 0, true)]
    [InlineData(SharkType.ice, 7.5f, 0, false)]
    [InlineData(SharkType.ice, 5, 3, false)]
    [InlineData(SharkType.pyro, 6, 0, true)]
    [InlineData(SharkType.pyro, 5, 3, false)]
    [InlineData(SharkType.moby, 8, 0, true)]
    public void A_boost_strikes_within_reach_unless_land_is_between(SharkType type, float ahead, float wallAt, bool strikes)
    {
        var shark = Hold(Swim(type));
        var mouth = shark.mouthPoint.Position.XY0();
        if (wallAt > 0) Wall(mouth + new Vector3(wallAt, 0, 0), 0.5f);
        Input.Set(Key.Space, true);
        Frames(3);
        // The prey arrives when the boost has already run for three frames, so it meets a power in
        // progress.
        var prey = Put("Sardine", mouth + new Vector3(ahead, type == SharkType.moby ? 1.5f : 0, 0));
        Frames(4);
        Assert.Equal(strikes, IsStruck(prey));
    }

    [Fact]
    public void The_blow_needs_a_full_breath_to_start_but_not_to_go_on()
    {
        var shark = Hold(Swim(SharkType.moby));
        var jet = (BlowholeAbility)shark.Ability!;
        // The steps build on one another: 85 is too little to start, 100 starts, 40 keeps the jet
        // going, and letting go stops it even at 100.
        foreach (var (boost, held, blows) in new[] { (85f, true, false), (100, true, true), (40, true, true), (100, false, false) })
        {
            shark.boostPower = boost;
            Input.Set(Key.Space, held);
            Frames(2);
            Assert.Equal(blows, jet.IsFiring);
        }
    }

    [Theory]
    [InlineData("EnemySharkPyro")]
    [InlineData("EnemySharkIce")]
    [InlineData("EnemySharkHorror")]
    public void An_enemy_strikes_after_four_seconds_and_not_when_it_is_stunned(string name)
    {
        var shark = Hold(Swim(SharkType.greatWhite));
        var enemy = Put(name, shark.position - new Vector3(name == "EnemySharkHorror" ? 4.5f : 6.5f, 0, 0));
        Frames(1);
        // With its AI and movement off, a kinematic body and no rotation, the enemy stays where it
        // was put, and only its ability acts.
        enemy.Get<AI>()!.On = enemy.Get<MovementControl>()!.On = false;
        enemy.Get<Body>()!.Kinematic = true;
        enemy.Thing.Rotation = Quaternion.Identity;
        // The first second gives the loss by hunger alone. After 2.8 more, the next measured
        // second spans the four-second mark, and must cost over 1 more.
        var hunger = Loss(shark, 1);
        Seconds(2.8f);
        Assert.True(Loss(shark, 1) > hunger + 1);
        var ability = enemy.Thing.GetBelow<AbilityControl>()!;
        // The cycle starts anew with 10 seconds, and the nine checks a second apart stay inside
        // them.
        enemy.Get<AbilityControlAI>()!.RestartCycle(10);
        for (var second = 0; second < 9; second++)
        {
            Assert.False(ability is DinamicColliderAbility jet ? jet.IsFiring : ability.On);
            Loss(shark, 1);
        }
    }

    private static float Loss(Player shark, float seconds)
    {
        // Filling up first gives each measurement the same start and keeps repeated ones from
        // wearing the shark down.
        shark.healthPower = shark.healthPowerMax;
        Seconds(seconds);
        return shark.healthPowerMax - shark.healthPower;
    }

    [Theory]
    [InlineData(SharkType.xeno, true)]
    [InlineData(SharkType.megalodon, false)]
    public void Only_charged_sharks_bite_a_horror_that_shocks(SharkType type, bool bites)
    {
        Swim(type);
        var horror = Put("EnemySharkHorror", new Vector3(-20, -8, 0));
        Frames(2);
        // The horror can be bitten by either shark at first, so the difference afterwards comes
        // from the shock.
        Assert.True(horror.CanBeBitten());
        horror.Thing.GetBelow<ShockAbility>()!.SetAbility(true);
        Assert.Equal(bites, horror.CanBeBitten());
    }

    [Fact]
    public void The_sharkeleon_hides_copies_and_becomes_itself_again()
    {
        var shark = Hold(Swim(SharkType.sharkeleon));
        var (near, other) = (Put("EnemySharkGreatWhite", new Vector3(-9, -8, 0)), Put("EnemySharkIce", new Vector3(9, -8, 0)));
        Frames(4);
        near.Thing.Remove();
        Frames(2);
        Assert.True(shark.IsCloaking);
        // The ice shark is only switched off, not removed, because it is needed again below as the
        // one that gets eaten.
        other.Thing.On = false;
        Frames(2);
        Assert.False(shark.IsCloaking);
        foreach (var enemy in new[] { "EnemySharkMegalodon", "EnemyJetShark", "EnemyMosasaurus" })
        {
            var hunter = Put(enemy, new Vector3(-9, -8, 0));
            Frames(4);
            Assert.True(shark.IsCloaking, enemy);
            hunter.Thing.Remove();
            Frames(3);
            Assert.False(shark.IsCloaking);
        }

        other.Thing.On = true;
        // Eating the ice shark gives the sharkeleon its freeze, which two seconds of held boost
        // must then show firing.
        shark.RemoteKillGameObject(other.Thing, new KillAccumulator(default, 0, false), false, Edible.DeathCause.Eaten);
        Input.Set(Key.Space, true);
        Seconds(2);
        var ice = Assert.IsType<FreezeAbility>(shark.Ability);
        Assert.True(ice.IsFiring);
        shark.boostPower = 100;
        shark.Get<ChangeAbility>()!.OnEnemyBitten(TypeAttributes.TypeID.enemySharkPyro);
        Seconds(4.8f);
        Assert.True(shark.canFlamethrow && shark.FireImmunity && !ice.IsFiring);
        // Boost is filled up again so that an empty bar cannot be what ends the fire: it still
        // burns after 4.8 seconds and must be over by 5.2.
        shark.boostPower = 100;
        Seconds(0.4f);
        Assert.False(shark.canFlamethrow || shark.FireImmunity || shark.animControl!.state == AnimControl.State.shoot);
    }

    [Fact]
    public void A_change_of_skin_in_the_deep_waits_for_the_last_one()
    {
        var shark = Hold(Swim(SharkType.abysvaderEdulved));
        var deep = shark.Get<AbyssalChangeSkin>()!;
        // The threshold moves and the shark stays. Recruiting starts soon after it rises to -5;
        // once it is back at -20, recruiting lasts past 1.5 seconds and ends by 2.1.
        foreach (var (depth, seconds, recruits) in new[] { (-20f, 0.2f, false), (-5, 0.2f, true), (-20, 1.5f, true), (-20, 0.6f, false) })
        {
            deep.m_abyssStartDepth = depth;
            Seconds(seconds);
            Assert.Equal(recruits, deep.m_recruitment.Thing.On);
        }
    }
}
