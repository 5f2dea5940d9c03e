/*
 * Tests the powers that act on everything around the shark: stunning screams and roars, a taunt
 * and a toxic cloud. Creatures are put at chosen offsets from a shark that is mostly held still,
 * and their AI state tells who was reached. Since the effects wear off, each test also steps on in
 * time and checks that they end, return or are undone.
 */
using Reaction = AIGenericFish.PlayerReaction;

namespace SharkTide.GameTests;

/// <summary>Scream, roar, taunt and cloud.</summary>
public sealed class VoiceTests : PowerGame
{
    /// <summary>
    /// The stunned tuna is about 15 degrees off the scream's axis. The others are 60 degrees below
    /// it, behind the shark, and straight ahead but 21 away, which is too far.
    /// </summary>
    [Theory]
    [InlineData(11, 3, true)]
    [InlineData(4, -7, false)]
    [InlineData(-2.5f, -2.5f, false)]
    [InlineData(21, 0, false)]
    public void The_scream_petrifies_a_cone_and_costs_the_charge_at_its_end(float x, float y, bool stuns)
    {
        var shark = Hold(SwimWithHud(SharkType.mosasaurEvolved, y: -10));
        var prey = Put("Tuna", shark.position + new Vector3(x, y, 0));
        Frames(2);
        FirePower();
        // A creature that is stunned already cannot be stunned again, hence the negation. The
        // charge is still full here and gone after the scream.
        Assert.Equal((stuns, FullCharge), (!prey.CanBeMedusaStunned(), Hud.AbilityAmount));
        Seconds(2.1f);
        Assert.Equal((false, 0f), (shark.IsSonicScreamEnabled, Hud.AbilityAmount));
    }

    private static bool IsStunned(Edible prey) => prey.AIGenericFish!.state == AI.State.laserStunned;

    [Fact]
    public void The_boost_roars_ahead_every_four_seconds_and_the_button_all_around_even_in_the_middle_of_that()
    {
        var shark = Hold(SwimWithHud(SharkType.tigerEvolved));
        var (ahead, behind) = (Put("Tuna", shark.position + new Vector3(8, 0, 0)), Put("Tuna", shark.position + new Vector3(-6, 0, 0)));
        Input.Set(Key.Space, true);
        Frames(4);
        Assert.Equal((true, false), (IsStunned(ahead), IsStunned(behind)));
        FirePower();
        Frames(1);
        Assert.True(IsStunned(behind));
        // About 108 frames without a new roar, by which time the stun has worn off, then 18 more:
        // at some 4.2 seconds the next roar has come.
        foreach (var (seconds, stunned) in new[] { (3.6f, false), (0.6f, true) })
        {
            // The boost is refilled after each frame, or it would run out before the second roar.
            for (var frame = 0; frame < seconds * 30; frame++, shark.boostPower = shark.boostPowerMax) Frames(1);
            Assert.Equal(stunned, IsStunned(ahead));
        }
    }

    [Fact]
    public void The_taunt_draws_enemies_alone_and_gives_them_their_nature_back()
    {
        var shark = Hold(SwimWithHud(SharkType.tigerEvolved));
        var enemy = Put("EnemySharkGreatWhite", shark.position + new Vector3(-25, 0, 0)).Get<AIGenericFish>()!;
        var food = Put("Tuna", shark.position + new Vector3(20, 0, 0)).Get<AIGenericFish>()!;
        // The values set next differ from those of the taunt, so it shows both that the taunt
        // replaces them and that the end of the rush brings them back.
        Frames(2);
        (enemy.m_playerReaction, enemy.m_seeVictimDistance) = (Reaction.attackFromBehind, 7);
        StartRush(shark);
        Seconds(1.5f);
        Assert.Equal((AI.State.chase, Reaction.attack, 100f), (enemy.state, enemy.m_playerReaction, enemy.m_seeVictimDistance));
        Assert.NotEqual(AI.State.chase, food.state);
        EndRush(shark);
        Assert.Equal((AI.State.evade, Reaction.attackFromBehind, 7f), (enemy.state, enemy.m_playerReaction, enemy.m_seeVictimDistance));
    }

    [Fact]
    public void One_cloud_comes_and_the_charge_waits_for_its_end()
    {
        var shark = SwimWithHud(SharkType.xenoEvolved);
        FirePower();
        Assert.False(shark.SharkCanMove);
        Seconds(1.2f);
        // The shark may move again while the cloud is still active; 5.2 seconds after the press
        // that is over too.
        Assert.Equal((1, true, true), (World.FindAll<ToxicCloudExplosion>().Count, shark.SharkCanMove, shark.IsToxicAbilityEnabled));
        Seconds(4);
        Assert.False(shark.IsToxicAbilityEnabled);
    }
}
