/*
 * Plays one creature at a time against the shark and checks its special trick. A test calls Begin,
 * puts the creature near Home or at Afar, lets frames or seconds run, and then reads its state or
 * what the shark has lost. Most of the tricks run by a clock, so many checks come in pairs, just
 * before and just after the moment of change. Several checks bite inside a tuple and read the loss
 * after it, which works because tuples are evaluated from left to right.
 */
using Reaction = AIGenericFish.PlayerReaction;

namespace SharkTide.GameTests;

/// <summary>The tricks of single creatures.</summary>
public sealed class SeaLifeTests : FiringRange
{
    private static readonly Vector3 Beside = Home + new Vector3(-4, 0, 0);

    /// <summary>
    /// True means the prey was eaten. The kills are not processed, so only the direct effects of
    /// the bite count.
    /// </summary>
    private bool Bite(Edible prey) => prey.OnBitten(shark.eater, Edible.KillStyle.normal, new KillAccumulator(prey.position, 0, true));

    /// <summary>
    /// The creature is kept from swimming while its mind goes on, so its distance to the shark
    /// stays as the test set it.
    /// </summary>
    private static T Still<T>(string name, Vector3 at) where T : AIGenericFish
    {
        var mind = Put(name, at).Get<T>()!;
        mind.m_disableMovement = true;
        return mind;
    }

    [Fact]
    public void A_round_puffer_pricks_a_small_shark_and_a_thin_one_is_eaten()
    {
        Begin();
        var puffer = Put("PufferFish", Afar).Get<Edible>()!;
        Seconds(2.8f);
        Assert.Equal(1, puffer.Thing.LocalScale.X);
        Seconds(1);
        // After 3.8 seconds it is round. The bite has to come before Lost in the tuple, as the
        // bite is what costs the 8 points.
        Assert.Equal((1.3f, false, 8), (puffer.Thing.LocalScale.X, Bite(puffer), MathF.Round(Lost)));
        Seconds(2.1f);
        // At 5.9 seconds it is thin again and the same bite succeeds.
        Assert.Equal((1, true), (puffer.Thing.LocalScale.X, Bite(puffer)));
    }

    [Fact]
    public void A_lionfish_flares_for_two_seconds_after_a_bite_that_failed()
    {
        Begin();
        var fish = Sitting("Lionfish", Afar);
        fish.Get<AI>()!.On = true;
        // The failed bite brings the spikes out and costs 10, so it must stand first here as well.
        Assert.Equal((false, true, 10), (Bite(fish), fish.Get<LionfishAnimControl>()!.spikesOut, MathF.Round(Lost)));
        Seconds(2.1f);
        Assert.False(fish.Get<LionfishAnimControl>()!.spikesOut);
    }

    [Theory]
    [InlineData(SharkType.reef, true)]
    [InlineData(SharkType.hammerhead, false)]
    public void A_jellyfish_stings_only_who_cannot_eat_it(SharkType type, bool stings)
    {
        Begin(type);
        Still<AIJellyfish>("Jellyfish1", Home - new Vector3(0.4f, 0, 0));
        Seconds(1);
        Assert.Equal(stings, Lost > 3);
    }

    [Theory]
    [InlineData("TurkeyFish")]
    [InlineData("PF_BabySealEnemy")]
    public void A_biter_hangs_on_for_three_seconds_and_drains_twenty(string name)
    {
        Begin();
        var biter = Put(name, Beside).Get<AI>()!;
        // A biter turns idle once it hangs on; the three seconds are counted from here.
        Until(() => biter.state == AI.State.idle, 6);
        // Whatever was lost before it took hold must not count towards the twenty.
        var lost = Lost;
        Seconds(2.8f);
        Assert.False(biter.CanBeBitten());
        // On the shark's skin, where it can be seen.
        var (body, at) = (shark.CachedCollider!.WorldBounds, biter.Thing.Position);
        // Depth is left out: seen from the side, a biter within the shark's bounds in x and y
        // would be hidden.
        Assert.False(at.X > body.Low.X && at.X < body.High.X && at.Y > body.Low.Y && at.Y < body.High.Y);
        // Now 3.1 seconds have passed, just over the time it hangs on.
        Seconds(0.3f);
        Assert.True(biter.CanBeBitten());
        Assert.Equal(20, Lost - lost, 1f);
    }

    [Fact]
    public void A_frozen_fish_rises_in_its_ice_without_turning()
    {
        Begin();
        var fish = Put("Tuna", Afar);
        Seconds(1);
        var (before, depth) = (fish.Rotation, fish.Position.Y);
        fish.Get<Edible>()!.OnFreeze(5);
        Seconds(2);
        // It must have risen by at least 1 and must not have left the water, whose surface is at
        // 0.
        Assert.InRange(fish.Position.Y, depth + 1, 0);
        Assert.InRange(Maths.AngleBetween(before, fish.Rotation), 0, 8);
    }

    [Fact]
    public void A_biter_that_is_turned_to_stone_lets_go()
    {
        Begin();
        var biter = Put("TurkeyFish", Beside).Get<AI>()!;
        Until(() => biter.state == AI.State.idle, 6);
        biter.Get<Edible>()!.OnMedusaStun(2, false);
        // Two frames are far less than the three seconds it would hang on otherwise, so only the
        // stun can have freed it.
        Frames(2);
        Assert.True(biter.CanBeBitten());
    }

    [Fact]
    public void A_sailfish_stabs_once_in_two_seconds()
    {
        Begin();
        // The stab is recognised by its sound, which has to be on for that.
        App.soundPlayer.IsSoundMuted = false;
        Still<AISailfish>("Sailfish", Home - new Vector3(1.5f, 0, 0));
        Until(() => IsHeard(Sfx.sfx_scuba_knife_attack), 1);
        // Just short of two seconds after the first stab there must be one hit of 10; at 2.5
        // seconds there must be two.
        Seconds(1.9f);
        Assert.Equal(10, Lost, 0.1f);
        Seconds(0.6f);
        Assert.Equal(20, Lost, 0.1f);
    }

    [Fact]
    public void A_flying_fish_flees_into_the_air_and_spreads_its_wings()
    {
        Begin();
        shark.Thing.Teleport(new Vector3(0, -3, 0));
        var fish = Put("FlyingFish", new Vector3(-3, -2, 0));
        Frames(2);
        Assert.False(fish.Child("Wings")!.On);
        // Fleeing from the shark below, it must be above the surface with its swimming model off
        // and its wings on.
        Until(() => fish.Child("Wings")!.On && !fish.Child("Model")!.On && fish.Position.Y > 0, 6);
    }

    [Theory]
    [InlineData("DiverKnife")]
    [InlineData("DiverSpearGun")]
    public void Divers_hurt_the_shark(string name)
    {
        Begin();
        // Only the lookup of Still is wanted here; the diver must be free to come closer.
        Still<AIDiver>(name, Beside).m_disableMovement = false;
        Until(() => Lost >= 8, 6);
    }

    [Fact]
    public void The_octopus_squirts_once_and_calms_down()
    {
        Begin();
        var octopus = Put("Giftopus", Beside).Get<AI>()!;
        // Watching for 1.5 seconds shows that no second cloud follows the first.
        Assert.Single(Watch<InkController>(1.5f));
        Assert.Equal(AI.State.wander, octopus.state);
    }

    [Fact]
    public void An_invader_loses_hit_points_once_a_second_and_is_eaten_at_none()
    {
        Begin();
        var invader = Still<AIEnemyPlayers>("SharkInvaderReef", Afar);
        // Enough for two bites that count.
        invader.m_maxHealthPoint = 2 * shark.SharkDamage;
        var prey = invader.Get<Edible>()!;
        Seconds(1.1f);
        // The second bite follows at once and must not count, or it would use up the last hit
        // points and return true.
        Assert.Equal((false, false), (Bite(prey), Bite(prey)));
        Seconds(1.1f);
        Assert.True(Bite(prey));
    }

    [Theory]
    [InlineData(Reaction.attack, 6, AI.State.chase)]
    [InlineData(Reaction.avoid, 6, AI.State.evade)]
    [InlineData(Reaction.attackFromBehind, 6, AI.State.evade)]
    [InlineData(Reaction.attackFromBehind, -6, AI.State.chase)]
    public void An_invader_sees_the_shark_in_open_water_and_acts_by_its_kind(Reaction kind, float ahead, AI.State state)
    {
        Begin();
        var invader = Still<AIEnemyPlayers>("SharkInvaderReef", Home + new Vector3(ahead, 0, 0));
        invader.m_playerReaction = kind;
        // The invader is turned towards the shark from either side. The shark looks to the right,
        // so one at 6 is before it and one at -6 is behind it, which decides for attackFromBehind.
        invader.Thing.Rotation = Maths.About(Vector3.UnitY, ahead > 0 ? 180 : 0);
        Frames(2);
        Assert.Equal(state, invader.state);
    }

    [Theory]
    [InlineData("CrabSmall", false)]
    [InlineData("CrabNormal", true)]
    public void A_crab_paces_the_floor_and_only_a_grown_one_pinches(string name, bool pinches)
    {
        Begin();
        // The top of the ledge is 1.3 below Home, and it is wide enough that its ends do not limit
        // the crab.
        new Thing("Ledge", null, Home - new Vector3(0, 2.3f, 0)).Add<BoxCollider>().Size = new Vector3(30, 2, 4);
        var crab = Put(name, Home + new Vector3(-2, 0, 0));
        // Each limit starts on the far side of what is expected, so the crab's own path has to
        // move it: left goes down to -7, right goes up to 3.
        var (left, right) = (0f, -9f);
        for (var i = 0; i < 20 * 30; i++)
        {
            Frames(1);
            (left, right) = (MathF.Min(left, crab.Position.X), MathF.Max(right, crab.Position.X));
            // Put back each frame, so that neither drift nor a pinch takes the shark out of the
            // crab's way.
            shark.Thing.Teleport(Home + new Vector3(0, -0.2f, 0), Maths.About(Vector3.UnitZ, 90));
        }
        // The crab started at -2, so -7 and 3 are five to each side of it.
        Assert.Equal((-7, 3, pinches), (MathF.Round(left), MathF.Round(right), Lost > 0));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(6, false)]
    public void A_snowman_keeps_hitting_a_shark_at_his_height(float higher, bool throws)
    {
        Begin();
        // The floe's top is 1 below the given height and the snowman starts 2 above that, so he
        // has ground to stand on.
        new Thing("Floe", null, Home + new Vector3(8, higher - 2, 0)).Add<BoxCollider>().Size = new Vector3(2, 2, 2);
        Put("Snowman", Home + new Vector3(8, higher + 1, 0));
        // Watch lets the 5.8 seconds pass and so has to come before Lost is read.
        Assert.Equal((throws ? 6 : 0, throws), (Watch<Projectile>(5.8f).Count, Lost >= 10));
    }

    [Fact]
    public void The_trash_boss_shrinks_with_each_boosted_ram_and_dies_at_the_fifth()
    {
        Begin();
        var boss = Still<AITrashBoss>("Rez_TrashBoss", Afar);
        // A boss that ignores the shark stays where Ram puts it until it is hit.
        boss.m_playerReaction = Reaction.ignore;
        void Ram(bool boosts)
        {
            // Places, speed and boost are set anew, so every ram has the same run-up whatever the
            // last one did.
            boss.Thing.Teleport(Home + new Vector3(6, 0, 0));
            boss.Get<Body>()!.Velocity = Vector3.Zero;
            shark.Thing.Teleport(Home, Quaternion.Identity);
            shark.boostPower = 100;
            var hits = boss.m_hitsToKillIt;
            Input.Set(Stick.LeftX, 1);
            Input.Set("Action", boosts);
            // Stops at the first hit, so one ram cannot count twice, and gives up after 45 frames
            // if nothing is hit.
            for (var i = 0; i < 45 && boss.m_hitsToKillIt == hits; i++) Frames(1);
            Input.Set(Stick.LeftX, 0);
            Input.Set("Action", false);
            Seconds(1.1f);
        }
        // The first ram is not boosted and leaves the size at 1. Four boosted ones follow, each
        // taking off 0.14, down to 0.44.
        foreach (var size in (float[])[1, 0.86f, 0.72f, 0.58f, 0.44f])
        {
            Ram(size < 1);
            Assert.Equal(size, boss.Thing.LocalScale.X, 0.001f);
        }
        Ram(true);
        Assert.False(boss.Alive());
    }

    [Fact]
    public void Litter_that_the_vortex_does_not_swallow_is_let_go()
    {
        Begin();
        var can = Put("Rez_Can", Afar).Get<Edible>()!;
        Frames(2);
        Assert.False(can.CanBeBitten());
        can.OnVortexStun(false);
        // The vortex still holds the can after 2.8 seconds; at 3.2 seconds it must be free and
        // back on its own layer.
        Seconds(2.8f);
        Assert.False(can.CanBeVortexStunned());
        Seconds(0.4f);
        Assert.Equal((true, GameLayers.Garbage), (can.CanBeVortexStunned(), can.Thing.Layer));
    }

    [Theory]
    [InlineData(-0.7f, true)]
    [InlineData(-5, false)]
    public void The_summer_boss_bites_a_shark_at_the_surface(float height, bool bites)
    {
        Begin();
        Put("DezaOfSummer", new Vector3(-8, 0, 0));
        // Ends with the first loss, so the 20 is that of a single bite. A shark that is too deep
        // has to get through all 300 frames unhurt.
        for (var i = 0; i < 10 * 30 && Lost == 0; i++)
        {
            shark.Thing.Teleport(new Vector3(0, height, 0));
            Frames(1);
        }
        Assert.Equal(bites ? 20 : 0, Lost, 0.1f);
    }

    [Fact]
    public void A_football_juggled_five_times_brings_a_gem_once_in_a_run()
    {
        Begin();
        var ball = Put("Football", Afar);
        // Shark and ball are set together in the air without speed, and after two frames the ball
        // is taken far off, so each call is one touch followed by a rest.
        void Touch(float restsFor)
        {
            shark.Thing.Teleport(new Vector3(0, 8, 0), Quaternion.Identity);
            ball.Teleport(new Vector3(0, 8.5f, 0));
            (shark.velocity, ball.Get<Body>()!.Velocity) = (Vector3.Zero, Vector3.Zero);
            Frames(2);
            ball.Teleport(new Vector3(10, 30, 0));
            Seconds(restsFor);
        }
        Touch(0.1f);
        // Only 0.1 seconds after the first touch, this one comes too soon to count as a juggle.
        Touch(0.6f);
        Assert.Equal(0, GameLogic.sessionStandardCurrency);
        for (var juggle = 0; juggle < 2; juggle++)
        {
            // In the first round the opening touch was made above, so five more are enough. The
            // second round starts afresh and needs six.
            for (var i = 0; i < 5 + juggle; i++) Touch(0.6f);
            // Each round pays 5 coins, so there are 5 and then 10, but the gem stays at one.
            Assert.Equal((5 + 5 * juggle, 1), (GameLogic.sessionStandardCurrency, GameLogic.sessionPremiumCurrency));
            // Taking the ball away from the shark ends the series, so the next round counts from
            // nothing.
            ball.Teleport(Afar);
            Frames(2);
        }
    }
}
