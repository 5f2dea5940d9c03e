/*
 * Checks how spawners fill with creatures, fall asleep, wake and refill, and how they keep count
 * of the living, the sleeping and the eaten. The constructor puts the shark deep in the sea and
 * looks far away from the middle, where Place sets up a spawner. LookAt then carries shark and
 * camera about, which wakes the place or lets it sleep. A place must be awake but out of view
 * before it is looked at, or it stays empty. Some tests call OnActivated instead, to wake a place
 * without the camera.
 */
namespace SharkTide.GameTests;

/// <summary>Places that fill the sea, one at a time, before a camera that the test moves.</summary>
public sealed class SpawnerTests : SharkGame
{
    /// <summary>So far from a place the camera keeps it awake without showing it, and from here it does neither.</summary>
    private const float Beside = 11.5f, Far = 60, Depth = -500;

    private readonly ZELK.Player shark;

    public SpawnerTests()
    {
        // The sea here is far from the surface, so the tests have it to themselves.
        shark = Swim(y: Depth);
        // A run begins with a wide view.
        LookAt(Far, 150);
    }

    /// <summary>Moves shark and camera at once, and lets the sea answer.</summary>
    private void LookAt(float x, int frames = 8)
    {
        // The shark is put back, stopped and healed before each frame, so it can neither drift off
        // nor die however long the test looks.
        for (var i = 0; i < frames; i++)
        {
            shark.Thing.Teleport(new Vector3(x, Depth, 0));
            shark.velocity = Vector3.Zero;
            shark.healthPower = shark.healthPowerMax;
            // The camera has to follow the shark before the frame runs, since the places go by
            // what it shows.
            GameLogic.gameCamera!.Snap();
            Frames(1);
        }
    }

    private static Spawner Place(Action<Spawner>? setUp = null, Thing? template = null, float x = 0)
    {
        // The thing stays off until all is set, so the spawner starts with finished values and not
        // with its defaults.
        var thing = new Thing("SP_Test", null, new Vector3(x, Depth, 0)) { On = false };
        var place = thing.Add<Spawner>();
        place.m_spawnObject = template.OrNone() ?? Templates.Dormant("fish");
        (place.m_randomSpawnRadius, place.m_baseRespawnTime) = (1, 20);
        // This runs after the defaults above, so a test can replace any of them.
        setUp?.Invoke(place);
        thing.On = true;
        // The grid is built anew so that the manager finds the place just made.
        App.spawnerManager.CreateSpawnerGrid();
        return place;
    }

    /// <summary>
    /// Creatures on their way out are still in the world but no longer count for their place.
    /// </summary>
    private static List<SpawnedObject> Living(Spawner place) => World.FindAll<SpawnedObject>().FindAll(one => one.spawner == place && !one.IsLeaving);

    /// <summary>
    /// Living returns a new list, so killing does not disturb the loop.
    /// </summary>
    private static void Eat(Spawner place) { foreach (var one in Living(place)) SpawnerManager.KillObject(one.Thing, false); }

    [Fact]
    public void The_uneaten_are_there_again_at_once_and_the_eaten_after_their_time()
    {
        LookAt(Far);
        var place = Place(static p => (p.m_minSpawn, p.m_maxSpawn) = (3, 3));
        // Stopping beside the place wakes it out of view, so it can fill before the camera gets
        // there.
        void ComeBack() { LookAt(Beside); LookAt(0); }
        ComeBack();
        Assert.Equal((3, Spawner.State.active), (Living(place).Count, place.state));

        SpawnerManager.KillObject(Living(place)[0].Thing, false);
        LookAt(Far);
        // One of three was eaten. The other two are no longer in the sea but are remembered as
        // sleeping.
        Assert.Equal((0, 2, Spawner.State.sleeping), (Living(place).Count, place.numSleeping, place.state));
        ComeBack();
        // Both sleepers are back and none is owed. The eaten one is not replaced while others of
        // its place remain.
        Assert.Equal((2, 0), (Living(place).Count, place.numSleeping));

        // With the last one gone, the respawn time of 20 begins.
        Eat(place);
        LookAt(Far);
        ComeBack();
        Assert.Empty(Living(place));
        // These 750 frames outlast the respawn time, but the place is in view all the while and
        // may not fill before the eyes of the player.
        LookAt(0, 25 * 30);
        Assert.Empty(Living(place));
        ComeBack();
        Assert.Equal(3, Living(place).Count);
    }

    [Fact]
    public void A_place_in_view_stays_empty_until_it_has_been_out_of_view()
    {
        LookAt(0);
        // The place asks for 10 credits, which are not there yet, so it is in view both before and
        // after it opens.
        var place = Place(static p => p.m_minCredits = 10);
        LookAt(0);
        GameLogic.sessionStandardCurrency = 10;
        LookAt(0);
        Assert.Empty(Living(place));
        // One step to the side is enough: here the place is awake and out of view.
        LookAt(Beside);
        LookAt(0);
        Assert.Single(Living(place));
    }

    [Fact]
    public void However_creatures_die_each_place_knows_how_many_it_has()
    {
        LookAt(Far);
        // A fixed seed makes each run draw the same numbers, so a failure can be repeated.
        var random = new Random(4);
        var places = new List<Spawner>();
        // The places take at most 1 to 5 creatures, five places of each size. They lie far from
        // the camera, so the calls below wake them.
        for (var i = 0; i < 25; i++) places.Add(Place(p => (p.m_minSpawn, p.m_maxSpawn) = (1, 1 + i % 5), x: 1000));
        var batches = 0;
        while (batches < 1000)
        {
            foreach (var place in places)
            {
                // The pattern covers both states before the draw is joined to it, so waiting and
                // sleeping places alike wake one time in three.
                if (place.state is Spawner.State.waiting or Spawner.State.sleeping && random.Next(3) == 0)
                {
                    place.OnActivated();
                    batches++;
                }
                // One time in four the tick is left out, which gives a place the chance to fall
                // asleep, even half filled.
                if (random.Next(4) > 0) place.KeepAliveTick();
            }
            // Some die in the very frame in which they were made, and some are hit twice.
            foreach (var one in World.FindAll<SpawnedObject>())
            {
                // The draw gives -6 to 2, so seven of nine creatures are spared, one is hit once
                // and one twice. The second hit must not be counted again.
                for (var hits = random.Next(9) - 6; hits > 0; hits--) SpawnerManager.KillObject(one.Thing, random.Next(2) == 0);
            }
            // The counts are compared before the next frame, so they must be right as soon as a
            // creature is killed.
            foreach (var place in places) Assert.Equal(Living(place).Count, place.numActive);
            Frames(1);
        }
        Frames(3);
        // Nobody is forgotten: when the last one is eaten, new ones can come.
        foreach (var place in places)
        {
            // Without this the places would fall asleep again, as nothing sends them ticks any
            // more.
            place.m_neverDespawn = true;
            place.OnActivated();
        }
        Frames(10);
        foreach (var place in places)
        {
            // An active place without creatures would wait for a last death that cannot come, and
            // so stay empty.
            Assert.NotEqual((0, Spawner.State.active), (Living(place).Count, place.state));
            Eat(place);
            Assert.Equal((Spawner.State.waiting, 0), (place.state, place.numSleeping));
        }
    }

    [Fact]
    public void A_place_that_falls_asleep_half_done_owes_the_rest()
    {
        LookAt(Far);
        var place = Place(static p => (p.m_minSpawn, p.m_maxSpawn) = (9, 9));
        place.OnActivated();
        // Nothing keeps the place awake, so it falls asleep before all nine are made. Those still
        // missing count as sleeping, which keeps the sum at nine.
        Frames(4);
        // A shoal measures by this how many of it are left.
        Assert.Equal((Spawner.State.sleeping, 9, 9), (place.state, place.numActive + place.numSleeping, place.numSpawned));
    }

    [Fact]
    public void A_crew_shares_the_fate_of_its_boat_and_the_eaten_stay_eaten()
    {
        LookAt(Far);
        var boat = Templates.Dormant("boat");
        // The seats are found by their path below the boat, so these names must match those given
        // to the child spawners.
        var seats = new Thing("Seats", boat);
        new Thing("Bow", seats, new Vector3(1, 0, 0));
        new Thing("Stern", seats, new Vector3(-1, 0, 0));
        var place = Place(static p =>
        {
            p.m_destroyWhenAttachedChildrenDead = true;
            foreach (var seat in new[] { "Seats/Bow", "Seats/Stern" })
            {
                // The slice drops the six characters of "Seats/", so the creature for "Seats/Bow"
                // is named "Bow".
                var child = p.Add<AttachedChildSpawner>();
                (child.m_parentAttachPointName, child.m_childObject) = (seat, Templates.Dormant(seat[6..]));
            }
        }, boat);
        // Only the crew has a child spawner, which tells it from the boat.
        List<string> Crew() => World.FindAll<SpawnedObject>().FindAll(static one => one.childSpawner.Alive()).ConvertAll(static one => one.Thing.Name);
        LookAt(Beside);
        LookAt(0);
        Assert.Equal(["Bow(Clone)", "Stern(Clone)"], Crew());

        SpawnerManager.KillObject(World.FindAll<SpawnedObject>().Find(static one => one.Thing.Name == "Bow(Clone)")!.Thing, false);
        LookAt(Far);
        Assert.Empty(Crew());
        // The boat was not eaten, so it returns without waiting, and with it only the one who was
        // left.
        LookAt(Beside);
        LookAt(0);
        Assert.Equal(["Stern(Clone)"], Crew());

        SpawnerManager.KillObject(World.FindAll<SpawnedObject>().Find(static one => one.Thing.Name == "Stern(Clone)")!.Thing, false);
        LookAt(Far);
        // An empty boat is worth nothing: it counts as eaten, and comes back with a new crew.
        Assert.Equal((Spawner.State.waiting, 0), (place.state, place.numSleeping));
        // The boat now has to wait its 20 seconds like anything eaten, and 25 are enough.
        Seconds(25);
        LookAt(Beside);
        LookAt(0);
        Assert.Equal(2, Crew().Count);
    }

    [Fact]
    public void What_was_made_on_its_own_outlives_what_it_hangs_on()
    {
        var whale = SpawnerManager.Spawn(Templates.Dormant("whale"), null, new Vector3(3, 4, 0), Quaternion.Identity, 2, -1);
        var harpoon = SpawnerManager.Spawn(Templates.Dormant("harpoon"), null, whale.Position, Quaternion.Identity, 1, -1);
        // The harpoon keeps its place in the world when it is hung on the whale, so the same
        // position can be expected after the whale is gone.
        harpoon.SetParent(whale, keepWorldPose: true);
        SpawnerManager.KillObject(whale, false);
        Frames(1);
        Assert.Equal((false, true, new Vector3(3, 4, 0)), (whale.Alive(), harpoon.Alive(), harpoon.Position));
    }

    [Fact]
    public void What_falls_into_the_sea_and_changes_keeps_its_place_in_the_count()
    {
        LookAt(Far);
        var egg = Templates.Dormant("egg");
        // The swapper is put on the template, so each egg made from it carries one. The place lies
        // under water, so the egg changes without a fall.
        egg.Add<SpawnedObjectSwapper>().m_swapObject = Templates.Dormant("turtle");
        var place = Place(static p => p.m_neverDespawn = true, egg);
        place.OnActivated();
        Frames(2);
        // The turtle takes over the egg's place in the count: still one active, none sleeping.
        Assert.Equal(("turtle(Clone)", 1, 0), (Assert.Single(Living(place)).Thing.Name, place.numActive, place.numSleeping));
        Assert.Empty(World.FindAll<SpawnedObjectSwapper>());
    }

    /// <summary>
    /// What each place asks for, and the state it begins in for a reef shark. Null means that the
    /// place is taken away altogether, while a dead one remains but makes nothing.
    /// </summary>
    private static readonly Dictionary<string, (Action<Spawner> SetUp, Spawner.State? Begins)> gates = new()
    {
        ["anybody"] = (static p => p.m_randomSpawnPercent = 100, Spawner.State.waiting),
        ["larger sharks"] = (static p => p.m_minSharkType = SharkType.mako, null),
        ["another shark"] = (static p => p.m_exclusiveSharkType = SharkType.tiger, null),
        ["this shark"] = (static p => p.m_exclusiveSharkType = SharkType.reef, Spawner.State.waiting),
        ["all but this shark"] = (static p => p.m_dontSpawnWithShark = [SharkType.reef], null),
        ["nobody"] = (static p => p.m_randomSpawnPercent = 0, Spawner.State.dead),
    };

    [Theory]
    [InlineData("anybody")]
    [InlineData("larger sharks")]
    [InlineData("another shark")]
    [InlineData("this shark")]
    [InlineData("all but this shark")]
    [InlineData("nobody")]
    public void A_place_exists_for(string whom)
    {
        var (setUp, begins) = gates[whom];
        var place = Place(setUp);
        // A frame passes first, so that a place that is not wanted has time to go.
        Frames(1);
        Assert.Equal(begins, place.Alive() ? place.state : null);
        // A dead place is still on the manager's list. Only those taken away are missing from it.
        Assert.Equal(begins != null, App.spawnerManager.allSpawners.Contains(place));
    }

    [Fact]
    public void Creatures_stay_behind_in_their_area()
    {
        var areas = new Thing("areas").Add<AreaTransitionManager>();
        LookAt(Far);
        var place = Place(static p => p.m_neverDespawn = true);
        place.OnActivated();
        Frames(2);
        // The first area is set while the creature is there and leaves it alone. Only the change
        // to another area sends it to sleep, even though it never despawns otherwise.
        areas.CurrentAreaSubject.SetValue(AreaTransitionManager.Area.MainMap).Begin();
        Assert.Single(Living(place));
        areas.CurrentAreaSubject.SetValue(AreaTransitionManager.Area.Titanic).Begin();
        Assert.Equal((0, 1), (Living(place).Count, place.numSleeping));
    }

    [Fact]
    public void All_creatures_of_a_place_have_the_same_look()
    {
        LookAt(Far);
        var crab = Templates.Dormant("crab");
        crab.Add<Variant>().m_pickType = Variant.PickType.fromSpawner;
        crab.Get<Variant>()!.m_variants = [Templates.Dormant("red"), Templates.Dormant("blue"), Templates.Dormant("green")];
        // Both ends of the scale are 2, so the size is certain and only the colour is drawn.
        var place = Place(static p => (p.m_minSpawn, p.m_maxSpawn, p.m_scaleMin, p.m_scaleMax, p.m_neverDespawn) = (6, 6, 2, 2, true), crab);
        place.OnActivated();
        Frames(9);
        var looks = Living(place).ConvertAll(static one => (one.Thing.Children[0].Name, one.Thing.Children[0].Scale.X));
        Assert.Equal(6, looks.Count);
        // Which colour comes is left to chance, so all are compared with the first and not with a
        // fixed name.
        Assert.All(looks, look => Assert.Equal((looks[0].Name, 2), look));
    }

    [Fact]
    public void Who_belongs_to_the_night_fades_away_in_the_morning()
    {
        LookAt(Far);
        var day = new Thing("day").Add<NightDatEffect>();
        var ghost = Templates.Dormant("ghost");
        ghost.Add<SpawnedObjectPhaseDayController>().m_phaseDayNeeded = NightDatEffect.Environment.DayState.Night;
        // The fading shows in this number of the material, which starts at 1, fully visible.
        ghost.Add<MeshView>().Material = new Material("creature_Alpha").Set("_Alpha", 1);
        var place = Place(static p => p.m_neverDespawn = true, ghost);
        place.OnActivated();
        Frames(2);
        // The change of day is announced by hand, so the test need not wait for a night.
        day.OnPhaseDayChanged!(NightDatEffect.Environment.DayState.Night);
        Frames(8);
        var view = Living(place)[0].Get<MeshView>()!;
        Assert.Equal(1, view.Material!.GetNumber("_Alpha"));
        day.OnPhaseDayChanged!(NightDatEffect.Environment.DayState.Morning);
        Frames(8);
        // Eight frames are about half of the fading. After eight more the ghost is gone.
        Assert.InRange(view.Material!.GetNumber("_Alpha"), 0.3f, 0.6f);
        Frames(8);
        // A ghost that faded is not owed as a sleeper: the place waits as if it had been eaten.
        Assert.Equal((0, 0, Spawner.State.waiting), (Living(place).Count, place.numSleeping, place.state));
    }

    [Theory]
    [InlineData("A|B", "A|B")]
    [InlineData("A||B", "A||B")]
    [InlineData("", "old")]
    [InlineData("SP_REZ_4|SP_Chest|SP_SpillMonster2|SP_GXGJ_1", "SP_Chest")]
    public void The_list_of_places_that_are_empty_for_good_can_be_saved(string saved, string loaded)
    {
        // Named twice, but the row with nothing to load expects it once, so repeats are dropped.
        SpawnerManager.SetSpawnerPermanentlyDeleted("old");
        SpawnerManager.SetSpawnerPermanentlyDeleted("old");
        // Loading replaces the list, unless the text is empty: then "old" stays. An empty name
        // between two bars is kept, and in the last row only the chest gets through.
        SpawnerManager.LoadPermanentDeletedSpawners(saved);
        Assert.Equal(loaded, SpawnerManager.GetPermanentDeletedSpawners());
    }

    [Fact]
    public void A_place_that_is_empty_for_good_is_so_in_the_next_run_too()
    {
        LookAt(Far);
        var place = Place(static p => p.m_permanentDelete = true);
        place.OnActivated();
        Eat(place);
        Assert.Equal((Spawner.State.dead, "SP_Test"), (place.state, SpawnerManager.GetPermanentDeletedSpawners()));
        // This place has the same name as the eaten one, and so begins dead.
        Assert.Equal(Spawner.State.dead, Place(static p => p.m_permanentDelete = true).state);
        // The name alone is not enough: without the flag the place begins as usual.
        Assert.Equal(Spawner.State.waiting, Place().state);
    }
}
