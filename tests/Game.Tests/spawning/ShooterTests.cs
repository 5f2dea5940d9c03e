/*
 * Puts turrets, a robot and the guns of small sharks in front of targets and checks whom they hit,
 * when they hold fire and how they reload. Turrets stand near Home and shoot at the player's
 * shark. The carried guns are made at Afar by Carrier, with sitting fish from Target placed
 * relative to the same point. The babies are switched off, so that a gun stays put while it picks
 * its targets.
 */
using SharkTide.Content.spawning;
using TypeID = TypeAttributes.TypeID;

namespace SharkTide.GameTests;

/// <summary>Turrets, and the guns of small sharks.</summary>
public sealed class ShooterTests : FiringRange
{
    private static readonly Vector3 post = Home + new Vector3(-9, -4, 0);

    /// <summary>
    /// The baby is added to the root before any frame runs, while the gun that is returned may sit
    /// on a part below it.
    /// </summary>
    private static T Carrier<T>(string name, bool isBaby = true) where T : Component
    {
        var made = Templates.Make(Shooters.Folder + name, Afar)!;
        if (isBaby) HoldStill(made.Add<BabyShark>());
        return made.GetBelow<T>()!;
    }

    /// <summary>Free to shoot, but without a will to swim off.</summary>
    private static void HoldStill(BabyShark baby)
    {
        (baby.On, baby.m_eatebleTypes) = (false, [TypeID.tuna, TypeID.enemySharkReef]);
        // The field is not public, so it is set by name; if it is renamed, GetField gives null and
        // the tests fail here.
        typeof(BabyShark).GetField("m_state", System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic)!
            .SetValue(baby, BabyShark.State.wander);
    }

    private static Edible Target(float x, float y = 0, string name = "Tuna") => Sitting(name, Afar + new Vector3(x, y, 0));

    [Theory]
    [InlineData("TurretPylon", SharkType.reef, 4)]
    [InlineData("TurretBall", SharkType.tiger, 10)]
    [InlineData("TurretCannon", SharkType.moby, 14)]
    public void A_turret_fires_bursts_of_three_that_hurt_by_the_size_of_the_shark(string name, SharkType type, float damage)
    {
        Begin(type);
        var turret = Put(name, post).Get<LaserShooter>()!;
        Seconds(1.1f);
        // One burst fits into the 1.1 seconds: three bolts of 4, 10 or 14 make 12, 30 or 42.
        Assert.Equal(3 * damage, Lost, 0.01f);
        // The muzzle must have turned to within about 49 degrees of the X axis; the pylon is
        // exempt.
        if (name != "TurretPylon") Assert.True(Vector3.Dot(turret.m_transMuzzlePoint.Forward, Vector3.UnitX) > 0.65f);
    }

    [Fact]
    public void The_enemy_robot_fires_missiles_with_pauses_and_drops_its_spare_when_eaten()
    {
        Begin(SharkType.tiger);
        var robot = Put("EnemyRoboShark", Home - new Vector3(9.5f, 0, 0));
        var missiles = Watch<Projectile>(4);
        Assert.Equal(("EnemyRoboMissile(Clone)", true), (Assert.Single(missiles).Thing.Name, Lost > 0));
        robot.Get<AI>()!.OnBitten(shark.eater, null);
        Assert.Single(Watch<ScubaTank>(1));
    }

    [Fact]
    public void A_turret_leads_a_moving_shark()
    {
        Begin();
        var turret = Put("TurretPylon", Home + new Vector3(0, -10, 0)).Get<LaserShooter>()!;
        shark.velocity = new Vector3(20, 0, 0);
        // The shark is 10 above and moves sideways at 20. After half a second it is 10 to the
        // side, so the right aim is 45 degrees, whose X share is the root of 0.5.
        Assert.Equal(MathF.Sqrt(0.5f), turret.GetInterceptDirection().X, 0.02f);
    }

    [Theory]
    [InlineData("TurretPylon", -27, 0, "", false)]
    [InlineData("TurretBall", -9, 1, "", false)]
    [InlineData("TurretPylon", -9, -4, "body", false)]
    [InlineData("TurretPylon", -9, -4, "wall", true)]
    public void A_turret_holds_its_fire_out_of_range_below_its_mount_and_behind_a_still_body(string name, float x, float y, string cover, bool fires)
    {
        Begin();
        if (cover != "")
        {
            var block = new Thing(cover, null, post + Vector3.UnitX * 4) { Layer = GameLayers.SolidEnemy };
            block.Add<SphereCollider>().Radius = 1.5f;
            // The two covers differ only in this: with a Body the block stops the turret from
            // firing, without one it doesn't.
            if (cover == "body") block.Add<Body>();
        }
        Put(name, Home + new Vector3(x, y, 0));
        Assert.Equal(fires, Watch<EnemyLaserBolt>(0.5f).Count > 0);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_a_baby_fires_by_itself_and_at_the_nearest(bool isBaby)
    {
        Begin();
        // The fish are 8 and 5 away, on opposite sides, so the order of creation can't pass for
        // nearness.
        var (far, near) = (Target(8), Target(-5));
        Carrier<AIShooter>("Darts", isBaby);
        Seconds(4.5f);
        Assert.Equal((isBaby, false), (near.IsHitStunned, far.IsHitStunned));
    }

    [Theory]
    [InlineData(AIShooterBurst.ShotBy.Distance, false, true)]
    [InlineData(AIShooterBurst.ShotBy.EnemyDangerPriority, true, false)]
    public void A_burst_picks_by_distance_or_by_danger_among_what_the_baby_may_shoot(AIShooterBurst.ShotBy by, bool tunaLives, bool sharkLives)
    {
        Begin();
        // The turtle is nearest at about 3.6 but not among the baby's edible types, so it must
        // survive both rows. By distance the tuna goes first, at 5 against 10; by danger the shark
        // does.
        var (turtle, tuna, enemy) = (Target(2, -3, "Turtle"), Target(4, 3), Target(10, 0, "EnemySharkReef"));
        var gun = Carrier<AIShooterBurst>("Burst");
        (gun.m_shotBy, gun.m_numShoots, gun.m_burstCoolDownTime) = (by, 1, 0.1f);
        Seconds(1.1f);
        Assert.Equal((true, tunaLives, sharkLives), (turtle.Alive(), tuna.Alive(), enemy.Alive()));
    }

    [Fact]
    public void Spare_shots_of_a_burst_fan_out_and_its_texts_have_their_shares()
    {
        Begin();
        Target(6);
        var gun = Carrier<AIShooterBurst>("Burst");
        gun.m_burstCoolDownTime = 0.1f;
        // DeltaAngle turns 345 into -15, and rounding to steps of 5 hides small deviations. With
        // one target, the first shot goes straight and the spare ones to either side.
        var angles = Watch<Projectile>(0.5f).ConvertAll(static shot => (int)MathF.Round(Maths.DeltaAngle(0, Util.ToAngleDegreesXY(shot.Thing.Right)) / 5) * 5);
        Assert.Equal([0, -15, 15], angles);
        // 30 still falls into the first share, 31 into the second, and 61 into none.
        Assert.Equal(("IG_TEXTPULSE_BURST_1", "IG_TEXTPULSE_BURST_2", null), (gun.TextFor(30), gun.TextFor(31), gun.TextFor(61)));
    }

    [Fact]
    public void A_horn_flies_only_ahead_and_grows_again()
    {
        Begin(SharkType.mako);
        // The fish behind is nearer, so its survival shows that direction counts before distance.
        var (behind, ahead) = (Target(-3), Target(6));
        var gun = Carrier<AIShooterBodyPart>("Horn", isBaby: false);
        Seconds(1.25f);
        Assert.Equal((true, false), (behind.Alive(), ahead.Alive()));
        // Measured halfway through growing back: the new horn has about half its full size.
        Assert.Equal(0.5f, gun.Thing.GetBelow<Projectile>()!.Thing.LocalScale.X, 0.1f);
    }

    [Fact]
    public void Spikes_go_one_by_one_and_all_come_back_with_the_last()
    {
        Begin();
        var thrower = Carrier<SpikeThrower>("Spikes");
        Frames(2);
        // Three spikes: two are left after the first kill, one after the second, and the third
        // throw brings back all 3.
        foreach (var left in new[] { 2, 1, 3 })
        {
            var fish = Target(3);
            Seconds(0.7f);
            Assert.Equal((false, left), (fish.Alive(), thrower.Thing.GetAllBelow<Projectile>().Count));
        }
        // Though all the spikes are back, the thrower pauses first, so a fish that arrives now
        // outlives the 0.7 seconds that killed the others.
        var duringRest = Target(3);
        Seconds(0.7f);
        Assert.True(duringRest.Alive());
    }
}
