/*
 * Fires projectiles and bullets at a shark, at fish and at land, and checks their flight, hits,
 * damage, blasts and end. A test calls Begin first, then puts things into the sea with the
 * inherited Fire, Made and Sitting or with Templates.Make. Nothing moves until Frames, Seconds or
 * Watch lets time pass. The outcome is then read from Lost, which tells the health the shark is
 * short of, from Alive, or from a search of the World. Shots meant for the shark go to Home, those
 * that must not meet it go to Afar.
 */
using System.Linq;
using SharkTide.Content.spawning;

namespace SharkTide.GameTests;

/// <summary>What flies, and what it does where it arrives.</summary>
public sealed class ShotTests : FiringRange
{
    private static readonly Vector3 above = Home + new Vector3(0, 5, 0);

    [Fact]
    public void Every_shot_that_misses_is_gone_after_a_while()
    {
        Begin();
        // The names come from the data file, so a shot added there is tested here without further
        // work.
        foreach (var entry in DataFile.Records<ShotEntry>("hazards/shots.json")) Fire(entry.name, Afar, Afar - Vector3.UnitY, entry.ofPlayer);
        // A bullet made from its template has to be given its velocity by hand, unlike what Fire
        // sends off.
        Templates.Make(Shots.Bullet, new Vector3(-30, 1, 0))!.Get<Body>()!.Velocity = new Vector3(0, -2, 0);
        // Seven seconds are the longest that a shot may last, so a longer life in the data breaks
        // this test.
        Seconds(7);
        Assert.Empty(World.FindAll<Projectile>());
        Assert.Empty(World.FindAll<Bullet>());
        Assert.Empty(World.FindAll<TrailView>().FindAll(static trail => trail.Thing.Name == "Trail"));
    }

    [Fact]
    public void A_spear_points_where_it_flies_and_tumbles_once_it_has_dropped_off()
    {
        Begin();
        // Right is the way the spear points. A dot product above 0.99 allows about 8 degrees of
        // error, the 0.9 further down about 26.
        var spear = Fire("Spear", Afar, Afar + Vector3.UnitX);
        Frames(2);
        Assert.True(Vector3.Dot(spear.Thing.Right, Vector3.UnitX) > 0.99f);
        // Only the velocity is changed here, so the spear has to turn itself to follow it.
        spear.Get<Body>()!.Velocity = new Vector3(0, -8, 0);
        Seconds(1);
        Assert.True(Vector3.Dot(spear.Thing.Right, -Vector3.UnitY) > 0.9f);

        // The dropped spear is a template of its own from the wreckage. Nobody gives it a spin, so
        // any turning is its own doing.
        var dropped = Templates.Make(Wreckage.Folder + "Spear", Afar)!;
        Frames(3);
        Assert.True(dropped.Get<Body>()!.AngularVelocity.Length() > 0.1f);
    }

    [Fact]
    public void Shots_in_flight_make_no_garbage()
    {
        Begin();
        for (var i = 0; i < 40; i++)
        {
            // Each round starts one unit lower, from -300 down to -339, and flies level, so the
            // rounds keep to separate lanes.
            var from = new Vector3(100, -300 - i, 0);
            // A life span of 9 outlasts the three seconds of settling and the thirty frames of
            // measuring, so no shot ends in between.
            Fire(i % 2 == 0 ? "Spear" : "Harpoon", from, from + Vector3.UnitX).m_lifeSpan = 9;
            Templates.Make(Shots.EnemyLaser, from)!.Get<Body>()!.Velocity = Vector3.UnitX;
        }
        // Three seconds let the cost of starting pass before the measuring. Then 80 shots over 30
        // frames make 2400 steps, and 10,000 leaves about four for each.
        Seconds(3);
        // Less than the smallest object for each shot and frame, by far.
        Assert.InRange(Garbage.Measure(static () => Frames(30)), 0, 10_000);
    }

    [Fact]
    public void A_spear_hurts_once_and_travels_with_the_shark_but_stays_where_it_hits_land()
    {
        Begin();
        var (hit, miss) = (Fire("Spear", above, Home), Fire("Spear", Afar, Afar - Vector3.UnitY));
        Seconds(0.5f);
        // The shark sets off only after half a second, when the spear is already in it, so the
        // spear has to be carried along.
        Steer(1, 0);
        Seconds(1.5f);
        // One spear takes 12, so a second hit by the same spear would show as 24.
        Assert.Equal(12, Lost, 0.01f);
        Assert.True(shark.position.X > 4 && Vector3.Distance(hit.Thing.Position, shark.position) < 0.7f);
        // What sticks draws no streak behind its victim.
        Assert.InRange(hit.Thing.GetBelow<TrailView>()!.Bounds.Extents.X, 0, 0.5f);
        // The spear fell straight down, so only X is compared: how deep it fell depends on the
        // land, but it must not drift sideways.
        Assert.Equal(Afar.X, miss.Thing.Position.X, 0.5f);
    }

    /// <summary>Places are shares of the length: across the tail fin, over the back, and behind it all. A gun is held before the plane of play.</summary>
    [Theory]
    [InlineData(SharkType.reef)]
    [InlineData(SharkType.greatWhite)]
    [InlineData(SharkType.megalodon)]
    public void What_is_seen_to_hit_a_fin_hurts(SharkType type)
    {
        Begin(type);
        // Height times scale is the length in the world, so one set of shares fits all three
        // sharks. With a length of 10, the first place is 4.2 behind the middle and 1.9 above it.
        var length = shark.Get<CapsuleCollider>()!.Height * shark.Thing.Scale.X;
        foreach (var (x, y, way, hits) in ((float, float, Vector3, bool)[])[(-0.42f, 0.19f, new(0.19f, 0.09f, 0), true),
            (0.08f, 0.265f, Vector3.UnitX, true), (-0.62f, 0, Vector3.UnitY, false)])
        {
            // Full health at the start of each round keeps the damage of the last one out of Lost.
            shark.healthPower = shark.healthPowerMax;
            var goal = shark.position + new Vector3(x * length, y * length, 0.27f);
            // The first direction is not of length one, so Unit is needed to start exactly five
            // units before the goal.
            Fire("Spear", goal - way.Unit() * 5, goal);
            Seconds(1);
            Assert.Equal(hits ? 12 : 0, Lost, 0.01f);
            // The bullet starts without the depth of 0.27 that the spear had, so it flies in the
            // plane itself.
            var bullet = Templates.Make(Shots.Bullet, (goal - way.Unit() * 5).XY0())!;
            bullet.Get<Body>()!.Velocity = way.Unit() * 20;
            Seconds(1);
            // The health was not restored after the spear, so 15 is its 12 and the 3 of the
            // bullet.
            Assert.Equal(hits ? 15 : 0, Lost, 0.01f);
        }
    }

    [Theory]
    [InlineData(SharkType.reef, 1)]
    [InlineData(SharkType.robo, 0)]
    public void A_torpedo_blows_up_on_every_shark_but_the_one_that_eats_them(SharkType type, int blasts)
    {
        Begin(type);
        Fire("Torpedo", above, Home);
        // Watch gathers the blasts while the time runs, so one that is over before the six seconds
        // end still counts.
        Assert.Equal(blasts, Watch<MineExplosion>(6).Count);
        Assert.Equal(blasts == 1, Lost > 20);
    }

    [Fact]
    public void A_shield_keeps_off_shots_and_bullets()
    {
        Begin();
        shark.ActivateMoonShield();
        var torpedo = Fire("Torpedo", above, Home);
        // Three units at a speed of 30 take a tenth of a second, so the bullet reaches the shield
        // well within the 0.6.
        var bullet = Templates.Make(Shots.Bullet, Home - Vector3.UnitY * 3)!;
        bullet.Get<Body>()!.Velocity = Vector3.UnitY * 30;
        Seconds(0.6f);
        // The shield treats the two differently: the torpedo lives on, the bullet is gone, and
        // neither hurts.
        Assert.Equal((true, false, 0f), (torpedo.Alive(), bullet.Alive(), Lost));
    }

    [Fact]
    public void A_bullet_changes_its_trail_for_bubbles_in_the_water_and_hurts_once()
    {
        Begin();
        var bullet = Templates.Make(Shots.Bullet, Home.WithY(4))!;
        bullet.Get<Body>()!.Velocity = Vector3.UnitY * -30;
        (bool, bool) Looks() => (bullet.GetBelow<TrailView>() != null, bullet.GetBelow<ParticleView>() != null);
        // Two frames leave the bullet in the air, and the six after them bring it into the water.
        Frames(2);
        Assert.Equal((true, false), Looks());
        Frames(6);
        Assert.Equal((false, true), Looks());
        Frames(15);
        Assert.Equal(3, Lost, 0.01f);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void Land_sets_off_only_the_shots_that_mind_it(bool minds, int blasts)
    {
        Begin();
        // The flag is set after firing but before any time passes, so it already holds when the
        // torpedo meets the land.
        Fire("Torpedo", Afar, Afar - Vector3.UnitY).m_collideOnEnvironment = minds;
        Assert.Equal(blasts, Watch<MineExplosion>(2).Count);
    }

    [Fact]
    public void The_sharks_own_blast_does_not_turn_a_torpedo_against_it()
    {
        Begin();
        // The torpedo flies up and away from the shark, into the blast that is set off one unit
        // above it.
        Fire("Torpedo", Home + new Vector3(3, 3, 0), Home + new Vector3(3, 9, 0));
        Templates.Make(Blasts.Folder + "RoboMissile", Home + new Vector3(3, 4, 0))!.Get<MineExplosion>()!.Configure(false, true);
        // One is the blast made here, the other that of the torpedo it sets off.
        Assert.Equal(2, Watch<MineExplosion>(1).Count);
        Assert.Equal(0, Lost);
    }

    [Fact]
    public void What_a_baby_shark_reaches_does_not_burst_there()
    {
        Begin();
        Templates.Make(Shooters.Folder + "Spikes", Afar);
        Frames(2);
        // The torpedo starts nine units to the right and flies left, two units over the spikes.
        var torpedo = Fire("Torpedo", Afar + new Vector3(9, 2, 0), Afar + Vector3.UnitY * 2);
        Assert.Empty(Watch<MineExplosion>(1));
        // Being left of the spikes after the second proves that it passed them and did not just
        // stay away.
        Assert.True(torpedo.Thing.Position.X < Afar.X);
    }

    [Fact]
    public void A_shot_explodes_once_however_often_it_is_told()
    {
        Begin();
        var shot = Fire("Torpedo", Afar, Home);
        // No frame runs between the calls or before the count, so the shot itself must remember
        // that it has exploded.
        shot.Explode(true, false);
        shot.Explode(true, false);
        Assert.Single(World.FindAll<MineExplosion>());
    }

    [Fact]
    public void A_piercing_shot_pays_the_player_and_ends_with_its_budget()
    {
        Begin();
        Edible[] row = [Sitting("Tuna", Afar), Sitting("Tuna", Afar + Vector3.UnitX * 4), Sitting("Tuna", Afar + Vector3.UnitX * 8)];
        // The three fish sit four units apart in the line of flight. A budget of two takes the
        // first two and spares the last.
        Fire("GhostSharkAbility", Afar - Vector3.UnitX * 4, Afar, byPlayer: true).SetKillCount(2);
        Seconds(1.5f);
        Assert.Equal([false, false, true], Array.ConvertAll(row, static fish => fish.Alive()));
        Assert.True(GameLogic.playerScore > 0);
    }

    [Fact]
    public void The_death_ball_pays_at_its_twenty_fifth_hit()
    {
        Begin();
        var ball = Fire("GhostSharkAbility", Afar, Home, byPlayer: true);
        (ball.m_PersistantProjectileClass, ball.m_PersistantDeathPoints) = (Projectile.PersistantProjectileClass.deathBall, 1000);
        // Each call stands for one hit, so no targets are needed.
        for (var i = 0; i < 24; i++) ball.ReduceLifeCount();
        Frames(1);
        Assert.Equal((true, 0), (ball.Alive(), GameLogic.playerScore));
        // The second call is a 26th hit before the next frame. The points must still be 1000, not
        // 2000.
        ball.ReduceLifeCount();
        ball.ReduceLifeCount();
        Frames(1);
        Assert.Equal((false, 1000), (ball.Alive(), GameLogic.playerScore));
    }

    [Fact]
    public void Accurate_shots_follow_a_fleeing_target_to_stun_or_gild_it()
    {
        Begin(SharkType.mako);
        var (stunned, gilded) = (Sitting("Tuna", Afar), Sitting("Tuna", Afar + Vector3.UnitY * 4));
        foreach (var (fish, name) in new[] { (stunned, "StunDart"), (gilded, "GoldSpell") })
        {
            var from = fish.Thing.Position + Vector3.UnitX * 10;
            Made<AIAccurateProjectile>(name, from).Init(from, fish.Thing, 0, true);
            // The fish flees after the shot was sent. In 0.8 seconds it sinks 3.2 units, so a shot
            // at its old place would miss.
            fish.Get<Body>()!.Velocity = new Vector3(0, -4, 0);
        }
        Seconds(0.8f);
        Assert.True(stunned.IsHitStunned && gilded.IsGolden);
        Assert.Single(World.FindAll<StunStars>());

        // Whatever happens to its victim, the dart stays in it.
        var dart = stunned.Thing.GetBelow<AIAccurateProjectile>()!.Thing;
        var place = dart.LocalPosition;
        // The local position is relative to the fish, so it must stay the same though the fish is
        // pushed aside.
        stunned.Thing.Position += Vector3.UnitX;
        Frames(2);
        Assert.True(Vector3.Distance(place, dart.LocalPosition) < 0.01f);
    }

    [Fact]
    public void One_ring_of_stars_speaks_for_a_stunned_school()
    {
        Begin(SharkType.mako);
        var fish = Enumerable.Range(0, 4).Select(i => Sitting("Tuna", Afar + new Vector3(i * 0.8f, 0, 0)).Thing).ToList();
        foreach (var one in fish) Templates.Make("GamePrefabs/Effects/StunStars", one.Position)!.Get<StunStars>()!.Init(5, one);
        // Counts the stars that are switched on over all the rings. One ring shows four, so the
        // sum tells how many rings speak.
        int Shown() => World.FindAll<StunStars>().Sum(static ring => ring.Thing.Children.Count(static star => star.On));
        Frames(2);
        Assert.Equal(4, Shown());
        // Whoever drifts off, or is left when the speaker is eaten, has its own.
        fish[3].Teleport(Afar + new Vector3(9, 0, 0));
        // The fourth fish is now too far off to share, so two rings show 4 each. Without the first
        // fish, the next in the group takes over.
        Frames(2);
        Assert.Equal(8, Shown());
        fish[0].RemoveNow();
        Frames(3);
        Assert.Equal(8, Shown());
    }

    [Theory]
    [InlineData(6, 7)]
    [InlineData(0, 0)]
    public void A_free_shot_ends_at_its_point_in_the_plane_of_play(float aside, float depth)
    {
        Begin();
        var shot = Made<AIAccurateProjectile>("Spike", Afar);
        // In the first case the point lies 7 deep, but the shot must end at 6 aside and no depth.
        // In the second the point is the start, so there is no direction to fly in.
        shot.Init(Afar, Afar + new Vector3(aside, 0, depth), 0, true);
        Seconds(0.5f);
        Assert.False(shot.Alive());
        Assert.True(Vector3.Distance(shot.Thing.Position, Afar + Vector3.UnitX * aside) < 0.5f, shot.Thing.Position.ToString());
    }

    [Fact]
    public void The_missile_turns_round_for_its_prey_and_spares_the_shark_and_the_rest_of_the_shoal()
    {
        Begin();
        var fish = Sitting("Tuna", Home + new Vector3(-9, 4, 0));
        var missile = Made<AIHommingProyectile>("RoboMissile", Home);
        missile.Init(10, 30);
        // The missile starts facing up and a little right, while the fish is to the left, so it
        // has to turn to get there.
        missile.Thing.Rotation = Maths.Look(new Vector3(0.3f, 1, 0));
        // Once it hunts, it keeps to its prey.
        Seconds(1);
        // The second fish comes when the missile has already chosen, three units behind the first.
        var other = Sitting("Tuna", Home + new Vector3(-12, 4, 0));
        Seconds(1.5f);
        Assert.False(fish.Alive());
        Assert.True(other.Alive());
        Assert.Equal(0, Lost);
    }
}
