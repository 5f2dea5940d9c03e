/*
 * Checks what worn things do for a shark: weapons, cloaks, shields, magnets, vehicles and skins. A
 * test usually dresses the shark through SwimWith, puts creatures at chosen distances or teleports
 * the shark, lets game time pass with Seconds, Frames, Boost or Within, and then reads the state
 * of shark, prey or score. Since time moves on only through such calls, their order and lengths
 * are part of what is tested. Where two sharks are compared, Restart clears the first game before
 * the second. The harms table pairs a name with an attack, and two theories look their attacks up
 * there by that name.
 */
using SharkTide.Content.spawning;
using Player = ZELK.Player;

namespace SharkTide.GameTests;

public class WornGearTests : GearGame
{
    [Fact]
    public void The_laser_stuns_what_the_shark_could_eat_with_a_burst_and_leaves_no_bolts_behind()
    {
        var shark = SwimWith(SharkType.reef, "Laser");
        var tooLarge = Put("Turtle", shark.position + new Vector3(-3, 0, 0));
        // The turtle is alone with the shark for a whole second and must draw no bolt, so the
        // bolts counted later are owed to the cod.
        Assert.False(Within(1, static () => World.Find<LaserBolt>() != null));
        var cod = Put("Cod", shark.position + new Vector3(6, 2, 0));
        var bolts = new HashSet<LaserBolt>();
        // The condition returns false on purpose, so that Within runs its full second and serves
        // as a collector. The set counts a bolt once, however many times it is seen.
        Within(1, () => { bolts.UnionWith(World.FindAll<LaserBolt>()); return false; });
        Assert.Equal((3, true, false), (bolts.Count, cod.IsLaserStunned, tooLarge.IsLaserStunned));
        cod.Thing.Remove();
        // With the cod gone only the turtle is left, which drew no fire before, so the bolts
        // already out have to vanish by themselves.
        Assert.True(Within(5.1f, static () => World.Find<LaserBolt>() == null));
    }

    [Fact]
    public void The_missile_hat_kills_for_the_player_and_spares_him()
    {
        var shark = SwimWith(SharkType.reef, "Missile Hat");
        shark.IsGodMode = true;
        var cod = Put("Cod", shark.position + new Vector3(8, 0, 0));
        Assert.True(Within(10, () => !cod.Alive()));
        // A dead cod alone would not tell who killed it; the score ties the kill to the player.
        Assert.True(GameLogic.playerScore > 0);
    }

    [Fact]
    public void The_cloak_comes_after_five_quiet_seconds_and_goes_with_an_attack_or_with_the_device()
    {
        var shark = SwimWith(SharkType.reef, "Cloak");
        var skin = shark.Thing.GetBelow<SkinnedView>()!;
        // The wait is split to pin the moment down: at 4.5 seconds the shark can still be
        // attacked, at 5 it is cloaked.
        Seconds(4.5f);
        Assert.True(shark.CanBeAttacked());
        Seconds(0.5f);
        Assert.Equal((false, 1, "cloaked"), (shark.CanBeAttacked(), shark.NotAttackableStack, skin.Cover?[0].Name));
        shark.OnAttackOther();
        // The second attack finds the cloak already gone and must not count down again, or the
        // stack would fall below 0.
        shark.OnAttackOther();
        Assert.Equal((true, 0, null), (shark.CanBeAttacked(), shark.NotAttackableStack, skin.Cover));
        Seconds(5.1f);
        // No frame runs between the removal and the check, so taking the device away has to lift
        // the cloak at once.
        shark.CloakingDev!.Thing.RemoveNow();
        Assert.Equal((true, null), (shark.CanBeAttacked(), skin.Cover));
    }

    /// <summary>In the deep, or before enemies, some sharks blend into a second picture.</summary>
    [Theory]
    [InlineData(SharkType.kraken, "MossyDick")]
    [InlineData(SharkType.abysvaderEdulved, "Harlequin")]
    public void What_a_power_paints_over_the_shark_goes_over_its_skin_as_well(SharkType type, string skin)
    {
        // The expected picture comes from the type's own template, where no skin is worn. The
        // check for null below matters, because two missing pictures would also count as equal.
        var paint = Templates.Get("Prefabs/Sharks/PF_PlayerShark" + type)!.GetBelow<SkinnedView>(withInactive: true)!.Material!.GetPicture("_NewTex");
        var worn = SwimWith(type, skin).Thing.GetBelow<SkinnedView>()!.Material!;
        Assert.NotNull(paint);
        Assert.Equal((paint, true), (worn.GetPicture("_NewTex"), worn.HasKeyword("PAINTED_OVER")));
    }

    /// <summary>
    /// The rows sample one cycle: the hit lands at 3 seconds, is stopped at 8 and lands again at
    /// 13, so the spikes must come out and go back in between.
    /// </summary>
    [Theory]
    [InlineData(3, true)]
    [InlineData(8, false)]
    [InlineData(13, true)]
    public void The_mail_stops_a_large_enemy_only_while_its_spikes_are_out(float second, bool hurts)
    {
        var shark = SwimWith(SharkType.reef, "Spike Mail");
        Seconds(second);
        // Health is read after the wait, so that what hunger took in the meantime does not pass
        // for a wound.
        var before = shark.healthPower;
        shark.OnAttackDamage(10, Put("EnemySharkReef", shark.position + new Vector3(9, 0, 0)).Thing, Player.DamageBlood.none, true);
        Assert.Equal(hurts, shark.healthPower < before);
    }

    [Fact]
    public void A_firework_pays_once_and_three_seconds_later_only_crackles()
    {
        SwimWith(SharkType.reef, "Fireworks Accessory");
        // Both currencies are added up, so the count holds whichever of the two a firework pays
        // in.
        static int Paid() => GameLogic.sessionStandardCurrency + GameLogic.sessionPremiumCurrency;
        Boost(0.3f);
        Assert.Equal(1, Paid());
        // Counted from the start of the first boost, the second starts a little after 3.3 seconds
        // and pays nothing, while the third starts a little after 8.6 and pays again.
        Seconds(3);
        Boost(0.3f);
        Assert.Equal(1, Paid());
        Seconds(5);
        Boost(0.3f);
        Assert.Equal(2, Paid());
    }

    /// <summary>
    /// In both rows the jump drains the boost below 10, but only the one from 100 earns a coin;
    /// from 60 it earns none.
    /// </summary>
    [Theory]
    [InlineData(100, 1)]
    [InlineData(60, 0)]
    public void The_board_unfolds_on_land_and_a_strong_jump_pays_a_coin(float boost, int coins)
    {
        var shark = SwimWith(SharkType.reef, "Skateboard");
        Assert.False(shark.isSkateBoardInUse);
        // The height is taken from the ground at x = 70 plus 1.5, so the shark starts just above
        // land and not inside it.
        shark.Thing.Teleport(new Vector3(70, Shows.SwimLab.Ground(70) + 1.5f, 0));
        Assert.True(Within(2, () => shark.isSkateBoardInUse));
        Seconds(1.1f);
        shark.boostPower = boost;
        Press(Key.Space);
        Assert.Equal((coins, true), (GameLogic.sessionStandardCurrency, shark.boostPower < 10));
        shark.Thing.Teleport(new Vector3(0, -8, 0));
        Assert.True(Within(0.5f, () => !shark.isSkateBoardInUse));
    }

    [Fact]
    public void A_kraken_on_its_board_drills_no_longer_than_it_boosts()
    {
        var shark = SwimWith(SharkType.kraken, "Skateboard");
        // The key stays down through the teleport, so the drilling begun in the water could go on
        // over land. Letting go must then end it within 0.2 seconds, board or no board.
        Input.Set(Key.Space, true);
        Assert.True(Within(0.5f, () => shark.IsDrilling));
        shark.Thing.Teleport(new Vector3(70, Shows.SwimLab.Ground(70) + 1.5f, 0));
        Assert.True(Within(2, () => shark.isSkateBoardInUse));
        Input.Set(Key.Space, false);
        Assert.True(Within(0.2f, () => !shark.IsDrilling));
    }

    [Fact]
    public void The_jet_pack_burns_only_above_the_water_and_carries_higher_than_a_leap()
    {
        var shark = SwimWith(SharkType.reef, "Jet Pack");
        Steer(0, 1);
        Input.Set(Key.Space, true);
        // After five frames of rising the jets must still be off; they may light only later in the
        // climb, which gets two seconds.
        Frames(5);
        Assert.False(shark.isJetPackBoosting);
        Assert.True(Within(2, () => shark.isJetPackBoosting));
        Assert.Equal(2, shark.Thing.GetBelow<JetPack>()!.Thing.GetAllBelow<Emitter>()
            .FindAll(static e => e is { id: ParticleManager.ID.rocketJet, isPlaying: true }).Count);
        Assert.True(Within(2, () => shark.position.Y > 12));
        Input.Set(Key.Space, false);
        Frames(3);
        Assert.False(shark.isJetPackBoosting);
    }

    /// <summary>What hurts a bare shark, and whether it did.</summary>
    private static readonly Dictionary<string, Func<Player, bool>> harms = new()
    {
        ["an ice shark"] = static shark => shark.OnIceTouch(2, 3, Colour.White, null, false, "EnemySharkIce"),
        ["a shock"] = static shark =>
        {
            shark.TryShockForSeconds("EnemyHorrorShock", 5, 3);
            return shark.ShockStackingDamage.IsUnderAttack;
        },
        ["a spear"] = static shark =>
        {
            var from = shark.position + new Vector3(0, 6, 0);
            var spear = SpawnerManager.Spawn(Shots.Get("Spear"), null, from, Shooting.Along(-Vector3.UnitY), 1, -1).Get<Projectile>()!;
            // The spear starts 6 above the shark with a downward speed of 15, so it needs about
            // 0.4 seconds, well within the second that LosesHealth watches.
            spear.Init(new Vector3(0, -15, 0), 12, false);
            return LosesHealth(shark);
        },
        ["a robot's missile"] = static shark =>
        {
            Blasts.Get("EnemyRoboMissile").SetOff(shark.position + new Vector3(0, 1, 0), true, false);
            return LosesHealth(shark);
        },
        ["the deep"] = static shark =>
        {
            shark.Thing.Teleport(new Vector3(0, -200, 0));
            return LosesHealth(shark);
        },
        ["the beach"] = static shark =>
        {
            shark.Thing.Teleport(new Vector3(70, Shows.SwimLab.Ground(70) + 1, 0));
            // Health is measured only once the shark has beached. One that does not beach within
            // two seconds counts as unharmed, without a look at its health.
            return Within(2, () => shark.isBeached) && LosesHealth(shark);
        },
    };

    /// <summary>More than hunger takes in a second.</summary>
    private static bool LosesHealth(Player shark)
    {
        // Asking takes a second of game time, and a loss of up to 2 is put down to hunger: 1.5
        // gives false, 3 gives true.
        var before = shark.healthPower;
        Seconds(1);
        return before - shark.healthPower > 2;
    }

    [Theory]
    [InlineData("Horned Helmet", SharkType.reef, "an ice shark")]
    [InlineData("Donut Float", SharkType.reef, "a shock")]
    [InlineData("Commando", SharkType.reef, "a spear")]
    [InlineData("Diving Armour", SharkType.reef, "a spear")]
    [InlineData("Diving Armour", SharkType.reef, "the deep")]
    [InlineData("Chelonoid", SharkType.hammerhead, "the beach")]
    [InlineData("Sharkinator", SharkType.mako, "a robot's missile")]
    public void Some_things_keep_harm_off(string item, SharkType type, string harm)
    {
        // The bare shark comes first to prove that the attack does hurt; without that, an attack
        // that misses would pass for protection.
        Assert.True(harms[harm](Swim(type)));
        Restart();
        Assert.False(harms[harm](SwimWith(type, item)));
    }

    [Theory]
    [InlineData("Horned Helmet", "an ice shark")]
    [InlineData("Donut Float", "a shock")]
    public void What_keeps_harm_off_shines_up_along_the_body_even_in_the_middle_of_a_bite(string item, string harm)
    {
        var shark = SwimWith(SharkType.reef, item);
        Seconds(0.5f);
        // Turns a part inside the body by 50 degrees, as a bite would, to show that the bubble
        // does not take up that turn.
        shark.Thing.FindBelow(shark.m_shakePointParentName)!.LocalRotation *= Maths.About(Vector3.UnitZ, 50);
        harms[harm](shark);
        var bubble = shark.Thing.FindBelow("Shield(Clone)")!;
        Assert.True(bubble.IsActive);
        Frames(3);
        // The absolute value accepts either end of the bubble as its top, and 0.9 allows a tilt of
        // about 25 degrees from the body's axis.
        Assert.InRange(MathF.Abs(Vector3.Dot(bubble.Up, shark.Thing.Right)), 0.9f, 1);
        Assert.InRange(Vector3.Distance(bubble.Position, shark.Thing.PointToWorld(((CapsuleCollider)shark.CachedCollider!).Centre)), 0, 0.3f);
    }

    [Theory]
    [InlineData("Sharkinator", true)]
    [InlineData("Horned Helmet", false)]
    public void Jaws_of_steel_eat_mines(string item, bool isEaten)
    {
        var shark = SwimWith(SharkType.mako, item);
        var mine = Put("Mine", shark.position + new Vector3(5, 0, 0));
        Steer(1, 0);
        Assert.True(Within(3, () => !mine.Alive() || mine.isDying));
        Seconds(0.5f);
        // Both flags must agree with the row: steel jaws score and stay within 10 of full health,
        // while the helmet brings no score and costs at least 10.
        Assert.Equal((isEaten, isEaten), (GameLogic.playerScore > 0, shark.healthPower > shark.healthPowerMax - 10));
    }

    [Fact]
    public void A_hero_flies_without_jets_and_stars_fall_from_his_cape()
    {
        var shark = SwimWith(SharkType.megalodon, "Skin Megalodon Darkalodon");
        Deza._FlowManager.State = FlowManager.EState.InGame;
        Steer(0.2f, 1);
        Input.Set(Key.Space, true);
        Assert.True(Within(4, () => shark.position.Y > 40));
        Assert.Empty(shark.Thing.GetAllBelow<Emitter>().FindAll(static e => e.id is ParticleManager.ID.rocketJet or ParticleManager.ID.rocketJetLarge));
        Assert.True(shark.Thing.GetBelow<AttachedChildDecoration>()!.Thing.GetBelow<ParticleView>()!.IsPlaying);
    }

    [Fact]
    public void Scars_keep_half_of_the_mines_away_and_no_fish()
    {
        var shark = SwimWith(SharkType.greatWhite, "Skin GreatWhite Scarfin");
        List<Spawner> Sow(string creature)
        {
            // A place looks at what it gives when it wakes.
            var sea = new Thing("sea") { On = false };
            for (var i = 0; i < 60; i++) SpawnPlaces.Place(creature + i, new Vector2(500 + 9 * i, -60), new() { creature = creature }, under: sea);
            // The places are filled while their parent is off and wake together here, when their
            // creature is already set.
            sea.On = true;
            return sea.GetAllBelow<Spawner>(withInactive: true);
        }
        var (mines, fish) = (Sow("Mine"), Sow("Cod"));
        shark.ApplyAccessoryGameplayEffects();
        // At even odds 30 of 60 mines go. The bounds lie 12 to either side, about three standard
        // deviations, so chance alone seldom fails the test.
        Assert.InRange(mines.FindAll(static place => place.state == Spawner.State.dead).Count, 18, 42);
        Assert.DoesNotContain(fish, static place => place.state == Spawner.State.dead);
    }

    [Fact]
    public void A_mask_brings_a_second_life_and_a_wreath_makes_the_shark_grow_faster()
    {
        Assert.Equal(1, SwimWith(SharkType.reef, "Venetian Mask").ExtraLifes);
        Restart();
        var shark = SwimWith(SharkType.reef, "Laurel Wreath");
        var before = shark.growthFactor;
        shark.AwardPointsHealthBoostCoinsGemsGrowth(0, 0, 0, 0, 0, 0.04f);
        // The wreath adds a quarter: 0.04 awarded arrives as 0.05.
        Assert.Equal(0.05f, shark.growthFactor - before, 0.0001f);
    }

    [Fact]
    public void The_worn_vortex_sucks_a_fish_into_the_mouth_once_it_is_charged()
    {
        var shark = SwimWith(SharkType.reef, "Vortex250");
        Seconds(10.1f);
        var cod = Put("Cod", shark.position + new Vector3(4.5f, 0.5f, 0), moves: true);
        Boost(0.1f);
        // Boost has already let go of the key and run three more frames, so the suction must
        // outlast the boost that set it off.
        Assert.True(shark.isVortexSuctionActive);
        Assert.True(Within(3, () => !cod.Alive() || cod.isDying));
    }

    [Fact]
    public void The_magnet_draws_what_is_golden_and_gold_fireworks_wait_four_seconds_of_a_rush()
    {
        var shark = SwimWith(SharkType.reef, "Magnet");
        var plain = Put("Cod", shark.position + new Vector3(-4, 0, 0));
        var purse = Put("RewardFish", shark.position + new Vector3(0, -4, 0));
        Seconds(0.5f);
        // Without a rush the cod is not drawn, but the reward fish is already eaten or dying, so
        // it counts as golden by itself.
        Assert.Equal((false, false), (plain.Thing.Has<MoveToTarget>(), purse.Alive() && !purse.isDying));
        StartRush(shark);
        var golden = Put("Cod", shark.position + new Vector3(0, -9, 0));
        // The cod spends ten frames of the rush at 9 below before it is moved to 5 below, so the
        // pull is tried on a fish the rush has had time to change.
        Frames(10);
        golden.Thing.Teleport(shark.position + new Vector3(0, -5, 0));
        Assert.True(Within(2, () => !golden.Alive() || golden.isDying));

        Restart();
        shark = SwimWith(SharkType.reef, "Gold Fireworks");
        var show = shark.Thing.GetBelow<FireworkLooper>()!.m_fireworkGO;
        StartRush(shark);
        // The tuple is worked out from left to right, so the second wait starts where the first
        // ends: the show must begin between 3.7 and 4.2 seconds into the rush.
        Assert.Equal((false, true), (Within(3.7f, () => show.On), Within(0.5f, () => show.On)));
    }

    [Fact]
    public void The_magnet_reaches_beyond_the_bite_of_the_largest_shark()
    {
        var shark = SwimWith(SharkType.zadirevo, "Magnet");
        StartRush(shark);
        var golden = Put("Cod", shark.position + new Vector3(0, -16, 0));
        Frames(10);
        // The same steps as for the reef shark, but with the cod brought in at 10.5 instead of 5,
        // because a larger mouth would eat a nearer one without any pull.
        golden.Thing.Teleport(shark.position + new Vector3(0, -10.5f, 0));
        Assert.True(Within(2, () => !golden.Alive() || golden.isDying));
    }

    [Fact]
    public void A_burning_step_kills_and_charges_and_goes_out()
    {
        var shark = SwimWithHud(SharkType.vizizaderEvolved);
        var cod = Put("Cod", shark.position + new Vector3(-9, -5, 0));
        Frames(2);
        var patch = Templates.Make(shark.m_fx_fireTrail!.Thing, cod.position);
        Frames(3);
        // The patch was laid right on the cod, away from the shark's mouth, so the cause of death
        // and the charge on the bar both come from the fire.
        Assert.Equal((Edible.DeathCause.Stomped, true), (cod.CauseOfDeath, Hud.AbilityAmount >= cod.m_healthForKilling));
        Assert.True(Within(4, () => !patch.Alive()));
    }
}
