/*
 * Checks the spawners that have rules of their own, the components that change what a plain one
 * does, and the birds that come by themselves. Place sets a spawner near the shark and lets the
 * manager find it, while Sky and Wave build an air spawner whose waves a test can start itself or
 * leave to the clock. As with the shots, Begin comes first where a shark is needed, and nothing
 * happens until time passes.
 */
using SharkTide.Content.spawning;
using WaveInfo = AlienAirSpawner.SpawnWave.WaveInfo;

namespace SharkTide.GameTests;

/// <summary>Places with rules of their own, and the sky.</summary>
public sealed class SpecialSpawnerTests : FiringRange
{
    private static T Place<T>(string creature, Action<T>? setUp = null, float x = 4) where T : Spawner, new()
    {
        // Switched off until the creature and the test's own settings are in, because switching on
        // starts the spawner.
        var thing = new Thing("SP_Test", null, Home + Vector3.UnitX * x) { On = false };
        var place = thing.Add<T>();
        (place.m_spawnObject, place.m_randomSpawnRadius) = (Templates.Get("creatures/" + creature), 0);
        setUp?.Invoke(place);
        thing.On = true;
        App.spawnerManager.CreateSpawnerGrid();
        return place;
    }

    [Theory]
    [InlineData(GiantCrabType.none, GiantCrabType.small)]
    [InlineData(GiantCrabType.small, GiantCrabType.medium)]
    [InlineData(GiantCrabType.largeFinal, GiantCrabType.largeFinal)]
    public void Only_the_crab_that_is_due_has_a_place(GiantCrabType beaten, GiantCrabType due)
    {
        Begin();
        // The last crab beaten is a static value shared by all the places, so it has to be set
        // before they are made.
        GiantCrabSpawnerData.ms_lastKilledType = beaten;
        // The slice leaves out the lowest value. Each other type gets a place, and all but the one
        // that is due must vanish again.
        foreach (var type in Enum.GetValues<GiantCrabType>()[1..])
            Place<GiantCrabSpawner>("Tuna", place => place.Add<GiantCrabSpawnerData>().m_crabType = type);
        Assert.Equal(due, Assert.Single(App.spawnerManager.allSpawners).Get<GiantCrabSpawnerData>()!.m_crabType);
    }

    [Fact]
    public void The_death_ball_comes_in_plain_view_once_it_is_won_and_the_seal_mother_does_not()
    {
        Begin();
        var (ball, seal) = (Place<DeathballLockableSpawner>("Tuna"), Place<SealMomLockableSpawner>("Tuna"));
        // Both places are in view but locked, so neither makes anything.
        Frames(5);
        Assert.Equal((0, 0), (ball.numActive, seal.numActive));
        // The check is static and is asked again while the place is in view, so the ball can come
        // without the camera moving.
        DeathballLockableSpawner.UnlockCheck = static () => true;
        // Unlocking the seal mother by hand is not enough to make her appear: her place is in view
        // and keeps to the common rule.
        seal.OnActivateSpawner(true);
        Frames(5);
        Assert.Equal((1, 0, true), (ball.numActive, seal.numActive, seal.IsUnlocked));
    }

    [Fact]
    public void A_trash_boss_outside_all_zones_dies_like_anybody()
    {
        Begin();
        var place = Place<TrashBossSpawner>("Tuna");
        Frames(5);
        SpawnerManager.KillObject(World.Find<SpawnedObject>()!.Thing, false);
        // Waiting shows that the place has learned of the death.
        Assert.Equal(Spawner.State.waiting, place.state);
    }

    [Fact]
    public void A_mine_in_a_blast_is_missed_once_by_its_place()
    {
        Begin();
        var place = Place<Spawner>("Mine");
        Frames(5);
        // The blast is right on the mine, which may blow up in turn. Its place must still count it
        // once, giving 0 and not -1.
        Blasts.Get("RoboMissile").SetOff(place.Thing.Position, false, true);
        Seconds(1);
        Assert.Equal((0, Spawner.State.waiting), (place.numActive, place.state));
    }

    [Fact]
    public void A_broken_wall_pays_for_its_crates_and_hides_its_barrel_until_it_is_back()
    {
        Begin();
        // Ties a place to a wall by name only, so no wall has to be built.
        static void Hang(Spawner place) => place.Add<SpawnerOnBreakableWall>().m_breakableWallName = "wall";
        Place<Spawner>("Crate", Hang);
        Place<Spawner>("ToxicBarrel", Hang, x: -4);
        Frames(5);
        var (crate, barrel) = (World.Find<CrateEdible>()!, World.Find<ToxicBarrel>()!.Thing);
        // Names of walls are compared with their case, so this one must change nothing.
        App.spawnerManager.OnBreakWall("Wall");
        Assert.Equal(0, GameLogic.playerScore);
        App.spawnerManager.OnBreakWall("wall");
        Frames(1);
        // The crate is gone for good and pays, while the barrel is only switched off, so that it
        // can return with the wall.
        Assert.Equal((false, false, true), (crate.Alive(), barrel.On, GameLogic.playerScore > 0));
        App.spawnerManager.OnBrokenWallRespawn("wall");
        Assert.True(barrel.On);
    }

    [Theory]
    [InlineData(0.32f, 50, 0, 0)]
    [InlineData(0.33f, 0, 1, 0)]
    [InlineData(0.66f, 0, 0, 20)]
    public void A_crate_holds_one_thing(float draw, int coins, int gems, int health)
    {
        // Only gems and health are set here. The 50 coins are what a new place holds by itself.
        // The draw is split in thirds: 0.32 gives coins, 0.33 gems and 0.66 health.
        var data = new Thing("place").Add<CrateSpawnerData>();
        (data.m_gems, data.m_health) = (1, 20);
        Assert.Equal((coins, gems, health), data.RewardFor(draw));
    }

    [Theory]
    [InlineData(false, TypeAttributes.TypeID.bottle)]
    [InlineData(true, TypeAttributes.TypeID.plasticBottle)]
    public void A_switch_turns_bottles_into_plastic_and_both_can_be_eaten(bool isOn, TypeAttributes.TypeID type)
    {
        Begin();
        // Both rows set the switch, and do so before the place is made, so neither depends on what
        // another test left behind.
        RemoteConfigManager.Instance.GetMasterRemoteConfig()["RemoteConfigSwitch.UsePlasticBottle"] = isOn;
        Place<Spawner>("Bottle", static place => place.Add<AlternativeSpawner>().m_alternativePrefab = Templates.Get("creatures/PlasticBottle"));
        Frames(5);
        var bottle = World.Find<BottleEdible>()!;
        // The bottle lies four units to the right, so the shark swims into it.
        Steer(1, 0);
        Seconds(1.5f);
        Assert.Equal((type, false, true), (bottle.TypeID, bottle.Alive(), GameLogic.playerScore > 0));
    }

    // ---- the sky

    [Theory]
    [InlineData(0, -1, 14)]
    [InlineData(0, -19, 0)]
    [InlineData(40, -1, 0)]
    public void Birds_come_after_twenty_seconds_where_the_surface_is_seen_and_is_water(float x, float y, int birds)
    {
        Begin();
        // With both chances at 0 only the plain flocks come, which makes the number of birds
        // certain.
        var sky = SpawnerManager.birdSpawner!;
        (sky.m_pelicanPrefab, sky.m_rareBirdRandomChance, sky.m_flyingBirdRandomChance) = (Templates.Dormant("bird"), 0, 0);
        // A roof over the east stands for an island with nothing inside.
        new Thing("island").Add<LandCollider>().SetOutline([new(45, 9), new(200, 9)]);
        // The first row is just below the water, the second too deep to see the surface, and the
        // third beside the roof of land.
        shark.Thing.Teleport(new Vector3(x, y, 0));
        // Watching for 19.5 seconds and then for 3 more puts the twentieth second inside the
        // second watch.
        Assert.Empty(Watch<SpawnedBird>(19.5f));
        Assert.Equal(birds, Watch<SpawnedBird>(3).Count);
    }

    [Fact]
    public void Pelicans_that_come_together_keep_apart()
    {
        Begin();
        SpawnerManager.birdSpawner!.m_rareBirdRandomChance = 0;
        shark.Thing.Teleport(new Vector3(0, -1, 0));
        // Twenty seconds pass before the birds come, and three more let them settle.
        Seconds(23);
        var birds = World.FindAll<AIPelican>().FindAll(static bird => bird.state == AI.State.idle);
        // Without this the check of distances would also pass with no birds at all.
        Assert.True(birds.Count > 2);
        Assert.All(birds, bird => Assert.DoesNotContain(birds, other => other != bird && Vector3.Distance(other.Thing.Position, bird.Thing.Position) < 1.5f));
    }

    private static AlienAirSpawner Sky(WaveInfo wave)
    {
        // The waves are read when the sky is switched on, so they have to be in place before.
        var sky = new Thing("sky") { On = false }.Add<AlienAirSpawner>();
        sky.m_spawnObjectDatas = [wave];
        sky.Thing.On = true;
        return sky;
    }

    /// <summary>
    /// Both ends of the cooldown are 1, so the waves come at known times.
    /// </summary>
    private static WaveInfo Wave(int least, int most) => new()
    {
        Prefab = Templates.Dormant("bird"), NumSpawnedInWaveMin = least, NumSpawnedInWaveMax = most, WaveCooldownTimeMin = 1, WaveCooldownTimeMax = 1,
    };

    [Fact]
    public void A_wave_never_has_its_maximum_and_forgets_those_that_are_gone()
    {
        var (wave, sizes) = (Sky(Wave(2, 4)).Waves[0], new SortedSet<int>());
        // Forty waves are enough to see each size that can be drawn, so a wrong limit would show.
        for (var i = 0; i < 40; i++)
        {
            wave.SpawnAWave();
            sizes.Add(wave.NumAlive);
            // If the birds taken away were still counted, the number alive would climb past 3 with
            // the next waves.
            foreach (var bird in World.FindAll<SpawnedBird>()) bird.Thing.RemoveNow();
        }
        // The maximum itself is left out, so 2 to 4 gives 2 or 3. Equal limits, as in the tests
        // below, give just that number.
        Assert.Equal([2, 3], sizes);
    }

    [Theory]
    [InlineData(-500, 1)]
    [InlineData(500, -1)]
    public void Alien_birds_come_towards_the_shark(float x, int way)
    {
        Begin();
        shark.Thing.Teleport(new Vector3(x, -5, 0));
        GameLogic.gameCamera!.Snap();
        Frames(2);
        // The speed is set last, so no frame can change it before the wave is placed by it.
        shark.velocity = new Vector3(5 * way, 0, 0);
        Sky(Wave(3, 3) with { Prefab = Templates.Get("creatures/AlienPelican") }).Waves[0].SpawnAWave();
        var birds = World.FindAll<AIAlienPelican>();
        Assert.Equal(3, birds.Count);
        // A shark swimming right has the birds ahead of it on the right, facing left, and the
        // other way round.
        Assert.All(birds, bird => Assert.Equal((way > 0, way < 0), (bird.Thing.Position.X > x, bird.FacingRight)));
    }

    [Fact]
    public void Switched_off_and_on_again_the_sky_sends_the_wave_it_owes_and_goes_on_as_one()
    {
        var sky = Sky(Wave(1, 1));
        Assert.Empty(Watch<SpawnedBird>(0.5f));
        // Half of the cooldown is over when the sky is switched off and on within one frame.
        sky.On = false;
        sky.On = true;
        // The wave that is owed comes at once and three more follow at 1, 2 and 3 seconds. A
        // second clock running beside the first would send more than four.
        Assert.Equal(4, Watch<SpawnedBird>(3.3f).Count);
    }

    [Fact, LogsFault("failed validation for index: 0")]
    public void A_bad_wave_is_named_and_sends_nothing()
    {
        // The minimum is above the maximum, which fails the check. The log has to name the wave by
        // its index, here 0.
        Sky(Wave(3, 2));
        // Two seconds are longer than the cooldown of 1, so a wave that was let through would be
        // seen.
        Assert.Empty(Watch<SpawnedBird>(2));
    }
}
