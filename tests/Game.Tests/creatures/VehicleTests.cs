/*
 * Checks how vehicles and their crews move, shoot, get over stuns and are destroyed, and what that
 * pays. Begin comes first, as it picks the shark. A test then places a craft with Put, or with
 * Launch when it needs the crew or cage that a spawn place brings, and moves the shark with Hold,
 * which fixes it, or Hurl, which rams. Frames and Seconds advance the game, and Times notes when
 * new objects appear. Score, lost health and what is still in the World are then compared.
 */
using SharkTide.Content.creatures.vehicles;
using SharkTide.Content.spawning;
using State = AI.State;

namespace SharkTide.GameTests;

/// <summary>Boats, cages, submarines, riders, birds and flyers.</summary>
public sealed class VehicleTests : FiringRange
{
    /// <summary>
    /// Things with an Emitter are left out, as particle effects may outlast what they came from.
    /// </summary>
    private static List<string> Leftovers =>
        World.FindAll<PrefabInstance>().FindAll(static one => !one.Thing.Has<Emitter>()).ConvertAll(static one => one.Thing.Name);

    private void Hold(float x, float y)
    {
        // A kinematic body is not moved by collisions or gravity, so the shark stays where it is
        // put.
        shark.Get<Body>()!.Kinematic = true;
        shark.Thing.Teleport(new Vector3(x, y, 0));
    }

    /// <summary>Puts the shark somewhere and keeps it at a speed for some frames.</summary>
    private void Hurl(Vector3 from, Vector3 velocity, int frames = 12)
    {
        shark.Thing.Teleport(from, Shooting.Along(velocity));
        shark.velocity = velocity;
        for (var i = 0; i < frames; i++)
        {
            // The jolt is repeated before each frame so that the ram keeps its speed. At 30 frames
            // a second, 12 frames at speed 12 cover 4.8 units if nothing is in the way.
            shark.ApplyJolt(velocity, 1);
            Frames(1);
        }
    }

    /// <summary>From a place, which brings the crew.</summary>
    private static T Launch<T>(string name, out Spawner place) where T : Component
    {
        // Radius 0 fixes the spot at x 6, which the ramming tests aim at. The place is handed out
        // so that a test can deactivate it and activate it again.
        place = SpawnPlaces.Place("SP_Test", new Vector2(6, 0), new SpawnRegion.Inhabitant { creature = name, radius = 0 });
        place.m_neverDespawn = true;
        place.OnActivated();
        Frames(3);
        return World.Find<T>()!;
    }

    /// <summary>
    /// Bites through the edible directly, so the distance to the mouth does not matter, and returns
    /// what OnBitten answers.
    /// </summary>
    private bool Smash(Thing one) => one.Get<Edible>()!.OnBitten(shark.eater, Edible.KillStyle.instagibs, null);

    /// <summary>The seconds at which new ones appear.</summary>
    private static List<float> Times<T>(float seconds, Action<T>? look = null) where T : Component
    {
        // It looks once a frame, so times are exact to a thirtieth of a second. Whatever exists
        // before the call is noted at 0.
        var (seen, times) = (new List<T>(), new List<float>());
        for (var i = 0; i < seconds * 30; i++)
        {
            Frames(1);
            foreach (var one in World.FindAll<T>().FindAll(one => !seen.Contains(one)))
            {
                seen.Add(one);
                times.Add(i / 30f);
                look?.Invoke(one);
            }
        }
        return times;
    }

    [Fact]
    public void A_piece_of_a_submarine_can_wreck_the_whole()
    {
        Begin();
        var sub = Put("Sub", Afar);
        Frames(2);
        // The part is a child of the submarine and is the only thing told to destruct, so the loss
        // has to reach the whole from there.
        sub.Child("sub")!.Add<SelfDestruct>().OnDestruct(new KillAccumulator(Afar, 0, false));
        Frames(1);
        Assert.False(sub.Alive());
    }

    [Fact]
    public void The_evil_ball_grumbles_when_bumped_but_not_at_first()
    {
        Begin();
        Templates.Make("UIPrefabs/HUD/HUD_ingame", under: Ui.Canvas("Hud"));
        // The shark is fixed so that the ball cannot knock it away and both tries meet it in the
        // same spot.
        shark.cachedRigidbody!.FreezePosition = Axes.XY | Axes.Z;
        var ball = Put("FootballEvil", Home + new Vector3(0, 4, 0));
        // With a single phrase to choose from, the label to look for is known.
        ball.Get<OnCollisionObjectString>()!.m_collisionStrings = ["IG_TEXTPULSE_EVIL_BALL_1"];
        bool Grumbles()
        {
            // Sends the ball up from just below Home, then takes it to the surface so that contact
            // does not go on between the two tries.
            ball.Teleport(Home + new Vector3(0, -0.8f, 0));
            ball.Get<Body>()!.Velocity = new Vector3(0, 3, 0);
            Frames(10);
            ball.Teleport(Home.WithY(0));
            return World.FindAll<Label>().Exists(static label => label.Text == Localization.Get("IG_TEXTPULSE_EVIL_BALL_1"));
        }
        Seconds(2);
        Assert.False(Grumbles());
        Seconds(30);
        Assert.True(Grumbles());
    }

    [Fact]
    public void The_evil_ball_lies_on_the_land_from_the_first()
    {
        Begin();
        // The box is 4 high and centred on y 0, so its top is at 2. The ball must neither sink
        // into it nor roll off.
        new Thing("Island", null, Afar.WithY(0)).Add<BoxCollider>().Size = new Vector3(10, 4, 8);
        var ball = Put("FootballEvil", Afar.WithY(2.5f));
        Seconds(3);
        Assert.InRange(ball.Position.Y, 2.3f, 2.6f);
    }

    [Fact]
    public void Each_gets_over_every_stun_and_leaves_nothing_when_it_is_destroyed()
    {
        Begin();
        Hold(0, -60);
        var x = 0;
        // The vehicles stand 40 units apart and far above the shark, so that neither a neighbour
        // nor the shark interferes.
        var all = DataFile.Records<VehicleEntry>("creatures/vehicles.json").ConvertAll(e =>
            Put(e.name, new Vector3(x += 40, 20, 0)));
        Seconds(0.5f);
        var edibles = all.FindAll(static one => one.Has<Edible>()).ConvertAll(static one => one.Get<Edible>()!);
        foreach (var stun in (Action<Edible>[])[e => { if (e.CanBeFrozen()) e.OnFreeze(0.2f); },
            e => { if (e.CanBeLaserStunned(true)) e.OnLaserStun(0.2f, true); }, e =>
                { if (e.CanBeMedusaStunned()) e.OnMedusaStun(0.2f, false); }])
        {
            edibles.ForEach(stun);
            Seconds(0.35f);
            // Relies on the order of State: whatever comes after evade counts as not yet
            // recovered. Without an AI the left side is null, and a comparison with null is false,
            // so such an edible passes.
            Assert.All(edibles, static e =>
                Assert.False(e.IsFrozen || e.IsLaserStunned || e.Get<AI>()?.state > State.evade, e.Thing.Name));
        }
        edibles.ForEach(e => Assert.True(Smash(e.Thing)));
        World.FindAll<AISub>().ForEach(static sub => sub.BlowUp());
        Seconds(7);
        Assert.Empty(Leftovers);
        Assert.Empty(World.FindAll<AutoDeleter>());
        Assert.Equal(0, AIParaglider.m_parasInScene);
    }

    // ---- boats

    [Theory]
    [InlineData(SharkType.greatWhite, false)]
    [InlineData(SharkType.megalodon, true)]
    public void A_large_shark_smashes_a_boat_with_all_who_are_aboard(SharkType type, bool smashes)
    {
        Begin(type);
        var boat = Launch<Boat>("FishingBoat", out _);
        var crew = World.FindAll<AIFisherman>();
        // The first fisherman is put 18 units away from the boat. He must outlive it, while the
        // two still aboard go down with it.
        crew[0].Eject();
        crew[0].Thing.Teleport(new Vector3(-12, 0, 0));
        // With the eater off, only the ram can break the boat, not a bite.
        shark.eater!.On = false;
        Hurl(new Vector3(6.5f, -7, 0), new Vector3(0, 12, 0));
        Assert.Equal((3, !smashes, true), (crew.Count, boat.Alive(), crew[0].Alive()));
        if (smashes) Assert.False(crew[1].Alive() || crew[2].Alive());
    }

    [Theory]
    [InlineData("FishingBoat"), InlineData("SharkCageBoat")]
    public void A_smashed_boat_shows_its_points_and_has_one_word(string name)
    {
        Begin(SharkType.megalodon);
        Templates.Make("UIPrefabs/HUD/HUD_ingame", under: Ui.Canvas("Hud"));
        var boat = Launch<Boat>(name, out _);
        shark.eater!.On = false;
        Hurl(new Vector3(6.5f, -7, 0), new Vector3(0, 12, 0));
        Assert.False(boat.Alive());
        var texts = World.FindAll<TextPreset>().FindAll(static text => text.IsActive()).ConvertAll(static text => text.Label!.Text);
        // The points are a number of at least 500, thousands separators allowed. Exactly one
        // active text may be free of digits, and that is the word.
        Assert.Contains(texts, static text => int.TryParse(text, System.Globalization.NumberStyles.AllowThousands, null, out var points) && points >= 500);
        Assert.Single(texts, static text => !text.AsSpan().ContainsAnyInRange('0', '9'));
    }

    [Fact]
    public void A_boat_that_destroys_itself_pays_nothing_for_its_crew()
    {
        Begin();
        Launch<Boat>("Yacht", out _).Thing.Tell("OnSelfDestruct", new KillAccumulator(default, 0, false));
        Frames(2);
        Assert.Empty(World.FindAll<AIPerson>());
        Assert.Equal((0, null), (GameLogic.playerScore, World.Find<Boat>()));
    }

    [Fact]
    public void A_harpoon_boat_fires_bursts_of_three_and_never_flatter_than_its_arc()
    {
        Begin();
        var boat = Launch<AIHarpoonBoat>("HarpoonBoat", out _);
        // A boat that stands still keeps the same angle to the held shark from shot to shot.
        boat.m_wanderSpeed = 0;
        Hold(boat.Thing.Position.X + 15, 1);
        var flattest = 0f;
        // With 90 added, straight down gives 0 and level to the right gives 90, so 66 to 74 means
        // 16 to 24 degrees below level.
        var times = Times<Projectile>(6, shot => flattest = MathF.Max(flattest, Util.ToAngleDegreesXY(shot.Thing.Right) + 90));
        // The fourth shot opens the next burst, three seconds after the third.
        Assert.Equal([1, 1, 3], [MathF.Round(times[1] - times[0]), MathF.Round(times[2] - times[1]), MathF.Round(times[3] - times[2])]);
        Assert.InRange(flattest, 66, 74);
    }

    // ---- cages

    [Fact]
    public void Rams_dent_a_cage_and_then_break_it()
    {
        Begin(SharkType.tiger);
        shark.Thing.Teleport(Home - new Vector3(6, 0, 0));
        var cage = Launch<SharkCage>("SharkCageBoat", out _);
        var divers = World.FindAll<AICageDiver>().ConvertAll(static diver => diver.Get<Edible>()!);
        Seconds(1);
        Assert.Equal(-10, cage.Thing.Position.Y, 0.5f);
        // The first ram brings the damage to 1 and the second to 2. The third breaks the cage,
        // whose damageState then stays at 2, and the pause after a ram is skipped.
        foreach (var look in (int[])[1, 2, 2])
        {
            Hurl(cage.Thing.Position - new Vector3(6, 0, 0), new Vector3(14, 0, 0), 12);
            Assert.Equal(0, cage.Thing.Position.Z, 0.1f);
            Assert.Equal(look, cage.damageState);
            shark.Thing.Teleport(Home + new Vector3(-9, 0, 0));
            if (cage.Alive()) Seconds(1.6f);
        }
        // Freed divers cannot be bitten at once, only about a second later.
        Assert.False(cage.Alive() || divers[0].CanBeBitten());
        Seconds(1.1f);
        Assert.Equal([true, true], divers.ConvertAll(static diver => diver.CanBeBitten()));
        Assert.Null(World.Find<GenericRope>());
    }

    [Theory]
    [InlineData(5)]
    [InlineData(-5)]
    public void Frightened_from_above_or_below_a_diver_stays_behind_the_bars(float height)
    {
        Begin(SharkType.tiger);
        shark.Thing.Teleport(Home - new Vector3(6, 0, 0));
        var cage = Launch<SharkCage>("SharkCageBoat", out _);
        Seconds(1);
        var place = cage.Thing.FindBelow("Man0")!;
        var diver = Templates.Make<AICageDiver>("creatures/SharkCageWoman", place.Position)!;
        diver.Init(cage, place);
        Hold(cage.Thing.Position.X, cage.Thing.Position.Y + height);
        Frames(1);
        cage.OnRammed(3);
        Frames(2);
        Assert.Equal(State.evade, diver.state);
        // Half the cage's height plus 0.15 of slack. The diver's box is measured in the cage's own
        // space, so the swinging of the cage does not count.
        var (body, bars) = (diver.Thing.GetBelow<SkinnedView>()!, cage.Get<BoxCollider>()!.Size.Y / 2 + 0.15f);
        for (var i = 0; i < 60; i++)
        {
            Frames(1);
            var box = body.BoxOfPose(cage.Thing);
            Assert.True(box.Low.Y > -bars && box.High.Y < bars, $"{i}: {box}");
        }
    }

    [Fact]
    public void Divers_whose_cage_broke_come_up_beside_their_boat()
    {
        Begin(SharkType.tiger);
        var cage = Launch<SharkCage>("SharkCageBoat", out _);
        var place = cage.Thing.FindBelow("Man0")!;
        var divers = new List<AICageDiver>();
        while (divers.Count < 12) divers.Add(Templates.Make<AICageDiver>("creatures/SharkCageWoman", place.Position)!);
        divers.ForEach(diver => diver.Init(cage, place));
        divers.ForEach(static diver => diver.OnCageDestroyed());
        Seconds(5);
        var hull = World.Find<Boat>()!.Get<Collider>()!.WorldBounds;
        Assert.All(divers, diver => Assert.Equal(0, diver.Thing.Position.Y, 0.1f));
        // A diver inside the hull's box would be at distance 0, so at least 1 means that he came
        // up clear of it.
        Assert.All(divers, diver => Assert.InRange(Vector3.Distance(hull.Nearest(diver.Thing.Position), diver.Thing.Position), 1, 8));
    }

    [Fact]
    public void Divers_in_ice_swing_with_their_cage()
    {
        Begin(SharkType.tiger);
        shark.Thing.Teleport(Home - new Vector3(6, 0, 0));
        var cage = Launch<SharkCage>("SharkCageBoat", out _);
        Seconds(1);
        var divers = World.FindAll<AICageDiver>();
        divers.ForEach(static diver => diver.Get<Edible>()!.OnFreeze(9));
        Frames(1);
        List<Vector3> Places() => divers.ConvertAll(diver => cage.Thing.PointToLocal(diver.Thing.Position));
        var (hung, before) = (cage.Thing.Position, Places());
        for (var i = 0; i < 20; i++)
        {
            // The speed is set anew before each frame so that the cage keeps moving. Twenty frames
            // at 4 make up to 2.7 units, and the check for more than 1 ensures that there was a
            // swing to compare.
            cage.Get<Body>()!.Velocity = new Vector3(4, 0, 0);
            Frames(1);
        }
        Assert.True(Vector3.Distance(hung, cage.Thing.Position) > 1);
        var after = Places();
        for (var i = 0; i < 2; i++) Assert.Equal(0, Vector3.Distance(before[i], after[i]), 0.01f);
    }

    [Fact]
    public void A_cage_that_left_the_view_comes_back_with_its_damage()
    {
        Begin(SharkType.tiger);
        shark.Thing.Teleport(Home - new Vector3(6, 0, 0));
        var cage = Launch<SharkCage>("SharkCageBoat", out var place);
        cage.OnRammed(10);
        place.OnDeactivated();
        // The boat is removed as if it had left the view. The old cage goes with it, so the damage
        // of 1 on the new cage has to be remembered outside the cage itself.
        SpawnerManager.KillObject(World.Find<AISharkCageBoat>()!.Thing, true);
        Frames(2);
        place.OnActivated();
        Frames(3);
        Assert.False(cage.Alive());
        Assert.Equal((1, 2), (World.Find<SharkCage>()!.damageState, World.FindAll<AICageDiver>().Count));
    }

    // ---- submarines

    [Fact]
    public void A_submarine_fires_three_torpedoes_and_rests()
    {
        Begin();
        Hold(Home.X, Home.Y);
        var sub = Put("Sub", Home - new Vector3(9.5f, 0, 0)).Get<AISub>()!;
        App.soundPlayer.IsSoundMuted = false;
        var alarms = 0;
        var times = Times<Projectile>(4, shot =>
        {
            // A torpedo is destroyed as soon as it is seen, so that it does not hit the shark. The
            // alarm has to be heard at two of the three shots.
            shot.DestroyProjectile();
            if (IsHeard(Sfx.sfx_SubAlarm)) alarms++;
        });
        Assert.Equal((3, 2, State.wander), (times.Count, alarms, sub.state));
        Assert.Equal(0.7f, times[2] - times[1], 0.1f);
    }

    [Theory]
    [InlineData("Sub", -4, true, true)]
    [InlineData("Sub", 3, true, false)]
    [InlineData("Sub", -4, false, false)]
    [InlineData("AlienSub", 2, false, true)]
    public void Only_a_sprint_into_its_stern_sinks_a_submarine_but_any_touch_an_alien_one(string name, float x, bool sprints, bool sinks)
    {
        Begin(SharkType.tiger);
        var sub = Put(name, Afar);
        Frames(1);
        // With AI and movement off and its rotation reset, the submarine lies still along x, so an
        // x of -4 is at its stern and 3 is ahead of the middle.
        sub.Get<AI>()!.On = sub.Get<MovementControl>()!.On = false;
        sub.Teleport(Afar, Quaternion.Identity);
        Input.Set("Action", sprints);
        Hurl(Afar + new Vector3(x, -6, 0), new Vector3(0, 12, 0));
        Assert.Equal((!sinks, sinks), (sub.Alive(), GameLogic.playerScore >= 500));
    }

    [Fact]
    public void The_alien_sharks_inner_mouth_opens_a_submarine()
    {
        Begin(SharkType.alien);
        var sub = Put("Sub", Afar);
        Frames(1);
        sub.Get<AI>()!.On = sub.Get<MovementControl>()!.On = false;
        sub.Teleport(Afar, Quaternion.Identity);
        Steer(1, 0);
        // Unlike in the ramming test, no sprint is set and the shark swims in from 11 units away.
        shark.Thing.Teleport(Afar - new Vector3(11, 0, 0));
        Seconds(2);
        Assert.False(sub.Alive());
    }

    // ---- riders

    [Theory]
    [InlineData(0, 25)]
    [InlineData(3.2f, 62)]
    [InlineData(9, 100)]
    public void A_paraglider_is_worth_more_the_higher_he_hangs(float height, int points)
    {
        Begin();
        var glider = Put("Paraglider", Vector3.Zero);
        Frames(2);
        // The points are asked for straight after the move, so they have to follow his present
        // height and not the one he started at.
        glider.Teleport(new Vector3(0, height, 0));
        Assert.Equal(points, glider.Get<Edible>()!.GetPointsForKillingInCurrentState());
    }

    [Fact]
    public void A_paraglider_who_dies_unbitten_frees_his_rig()
    {
        Begin();
        var glider = Put("Paraglider", new Vector3(200, 0, 0));
        Frames(3);
        // The rig has to be there first, or finding nothing left over afterwards would prove
        // little.
        Assert.Equal((1, 8), (AIParaglider.m_parasInScene, World.FindAll<LineCube>().Count));
        SpawnerManager.KillObject(glider, false);
        Frames(5);
        Assert.Empty(Leftovers);
        Assert.Equal(0, AIParaglider.m_parasInScene);
    }

    [Fact]
    public void A_jet_ski_races_between_its_turning_points_and_coasts_while_frozen()
    {
        Begin();
        var ski = Put("JetSki", Vector3.Zero);
        var (west, east, fastest) = (0f, 0f, 0f);
        // Ten seconds at about 8 units a second make some 80 units: one round from 0 to 20, on to
        // -20 and back.
        for (var i = 0; i < 300; i++)
        {
            Frames(1);
            (west, east) = (MathF.Min(west, ski.Position.X), MathF.Max(east, ski.Position.X));
            fastest = MathF.Max(fastest, MathF.Abs(ski.Get<Body>()!.Velocity.X));
        }
        Assert.All([-west, east], static far => Assert.InRange(far, 18, 22));
        Assert.InRange(fastest, 7.5f, 9.5f);
        ski.Get<Edible>()!.OnFreeze(4);
        // Half a second before the ice ends, the craft must have come nearly to rest.
        Seconds(3.5f);
        Assert.Equal(0, ski.Get<Body>()!.Velocity.X, 0.5f);
    }

    [Theory]
    [InlineData("JetSki"), InlineData("DezaOfSummer")]
    public void In_its_ice_a_craft_stays_in_the_water_whatever_bumps_it(string name)
    {
        Begin();
        var craft = Put(name, Vector3.Zero);
        Seconds(1);
        craft.Get<Edible>()!.OnFreeze(8);
        Seconds(1);
        // The upward speed plays the part of the bump. The four seconds of watching end before the
        // eight seconds of ice do.
        craft.Get<Body>()!.Velocity = Vector3.UnitY * 4;
        for (var i = 0; i < 120; i++)
        {
            Frames(1);
            Assert.InRange(craft.Position.Y, -0.8f, 0.4f);
        }
    }

    [Theory]
    [InlineData("JetSki", -0.2f, 0.9f), InlineData("DezaOfSummer", -0.2f, 1.5f), InlineData("Surfer", 0.1f, 1.8f)]
    public void Ice_lies_round_who_rides_and_what_he_rides_on(string name, float low, float high)
    {
        Begin();
        var craft = Put(name, Vector3.Zero);
        Frames(2);
        craft.Get<Edible>()!.OnFreeze(4);
        Seconds(1);
        // Some are seen a little behind where they are bitten.
        var (ice, at) = (World.Find<IceCube>()!.Get<MeshView>()!.Bounds, (craft.FindBelow("Craft") ?? craft).Position);
        // The offsets count from the Craft child, or from the thing itself where there is none.
        // Both the low and the high point must lie in the ice.
        Assert.True(ice.Contains(at + new Vector3(0, low, 0)) && ice.Contains(at + new Vector3(0, high, 0)), $"{ice} {at}");
        // A hull that is wider than its ice hides it.
        if (craft.FindBelow("Craft") is { } hull) Assert.True(ice.Size.Z > hull.GetBelow<MeshView>()!.Bounds.Size.Z, $"{ice}");
    }

    [Theory]
    [InlineData("JetSki"), InlineData("DezaOfSummer")]
    public void A_craft_is_not_held_up_by_bathers_a_boat_or_its_like(string name)
    {
        Begin();
        Put("FishingBoat", new Vector3(-19, 0, 0));
        for (var x = -8; x <= 8; x += 4) Put("SwimmerMale", new Vector3(x, 0, 0));
        var crafts = new[] { Put(name, Vector3.Zero), Put(name, new Vector3(12, 0, 0)) };
        for (var i = 0; i < 10; i++)
        {
            // Ten rounds of five seconds, measured afresh from where the craft then are, so one
            // that gets stuck late fails too.
            var before = Array.ConvertAll(crafts, static craft => craft.Position.X);
            var furthest = new float[crafts.Length];
            for (var frame = 0; frame < 150; frame++)
            {
                Frames(1);
                for (var n = 0; n < crafts.Length; n++) furthest[n] = MathF.Max(furthest[n], MathF.Abs(crafts[n].Position.X - before[n]));
            }
            Assert.All(furthest, static far => Assert.InRange(far, 3, 50));
        }
    }

    [Fact]
    public void A_helicopter_follows_the_shark_cuts_it_and_goes_with_its_pilot()
    {
        Begin();
        var pilot = Put("Helicopter", new Vector3(25, 5, 0));
        Seconds(5);
        Assert.InRange(pilot.Position.X, -9, 9);
        // The helicopter is stopped and turned to a known heading, so that the dive meets it in
        // the same way on each run.
        pilot.Get<AI>()!.On = false;
        pilot.Get<Body>()!.Kinematic = true;
        pilot.Rotation = Maths.About(Vector3.UnitY, 90);
        Hurl(pilot.Position + new Vector3(-2.6f, 4, 0), new Vector3(0, -8, 0), 6);
        Assert.InRange(Lost, 14, 16);
        World.Find<AIHelicopter>()!.Kill(shark.eater, null, Edible.DeathCause.BlownUp);
        Frames(2);
        Assert.Equal((false, null), (pilot.Alive(), World.Find<AIHelicopter>()));
        Assert.NotNull(World.Find<Exploder>());
    }

    // ---- in the air

    [Theory]
    [InlineData(4, -2, State.evade)]
    [InlineData(5, -2, State.idle)]
    [InlineData(1, -3, State.idle)]
    public void A_pelican_flaps_and_then_flies_from_a_shark_that_is_near(float x, float y, State state)
    {
        Begin();
        // At (1, -3) the shark is nearer than at (4, -2) and yet the bird stays idle, so distance
        // alone does not decide: depth counts as well.
        Hold(x, y);
        var bird = Put("Pelican", Vector3.Zero);
        Seconds(0.45f);
        // After 0.45 seconds the state is chosen but x is still 0, as the flapping comes before
        // the flight.
        Assert.Equal((state, 0), (bird.Get<AI>()!.state, bird.Position.X));
        Seconds(1);
        Assert.Equal(state == State.evade, bird.Position.Y > 2);
    }

    [Fact]
    public void A_stunned_pelican_falls_floats_and_takes_off()
    {
        Begin();
        var bird = Put("Pelican", new Vector3(-30, 4, 0));
        Frames(2);
        bird.Get<Edible>()!.OnLaserStun(4, true);
        // This stops 0.1 seconds before the stun ends, when the bird must have dropped from 4 to
        // the surface.
        Seconds(3.9f);
        Assert.InRange(bird.Position.Y, -1.5f, 0.5f);
        Seconds(2);
        Assert.True(bird.Position.Y > 2);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(180)]
    public void A_plane_turns_before_a_wall_and_returns_to_the_plane_of_play_without_a_jump(float yaw)
    {
        Begin();
        var plane = Put("BannerPlane", new Vector3(0, 30, 0));
        Frames(1);
        (plane.Get<AIDiscoveryPlane>()!.m_flyingRight, plane.Rotation) = (yaw == 0, Maths.About(Vector3.UnitY, yaw));
        // The first heading is kept because plane.Right changes with the turn. A dot product of -1
        // at the end means that it flies exactly the other way.
        var ahead = plane.Right;
        new Thing("Wall", null, plane.Position + ahead * 14) { Tag = "WorldCollider" }.Add<BoxCollider>().Size = new Vector3(1, 9, 9);
        for (var i = 0; i < 300; i++)
        {
            var before = plane.Position;
            Frames(1);
            // Half a unit a frame is 15 units a second; a longer step counts as a jump.
            Assert.True(Vector3.Distance(before, plane.Position) < 0.5f);
        }
        Assert.Equal((-1, 0), (MathF.Round(Vector3.Dot(ahead, plane.Right), 3), MathF.Round(plane.Position.Z, 3)));
    }

    [Fact]
    public void A_biplane_dives_at_a_shark_in_the_sky_and_hits_it()
    {
        Begin();
        Hold(0, 30);
        shark.Get<Body>()!.Kinematic = true;
        Put("BiPlane", new Vector3(-20, 35, 0));
        // Bullets have to appear within eight seconds, and the loss of health shows that at least
        // something struck.
        Assert.NotEmpty(Times<Bullet>(8));
        Assert.True(Lost > 0);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void A_machine_outlives_as_many_points_of_damage_as_it_has_fires(int damage, bool lives)
    {
        Begin();
        var ship = Put("AlienCargo", new Vector3(0, 30, 0));
        Seconds(1);
        // Being at x 4 after one second shows that the ship is under way before it is hit.
        Assert.Equal(4, ship.Position.X, 0.4f);
        ship.Get<AICollisionBasedEntity>()!.HandleDealDamage(damage, shark.Thing);
        Frames(2);
        // The 500 points must come with the kill and not with damage that the ship survives.
        Assert.Equal((lives, !lives), (ship.Alive(), GameLogic.playerScore >= 500));
    }
}
