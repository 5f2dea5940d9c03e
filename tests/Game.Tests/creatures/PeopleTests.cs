/*
 * Puts people into the water, on ground, into cages and aboard boats, and checks how they meet the
 * shark, stuns and being eaten. Person, Caged, Aboard and Boat build the scenes round x = Away,
 * and let two frames pass once somebody is in place. The shark is moved and held by HoldShark, so
 * distance and height decide what people do. Cages and boats have their own component switched
 * off, which leaves the person's effect on them to be seen alone.
 */
using SharkTide.Content.creatures.people;
using Mode = AISwimmer.Mode;
using State = AI.State;

namespace SharkTide.GameTests;

/// <summary>People in the water, on the beach, on boats and in cages.</summary>
public sealed class PeopleTests : Lab
{
    /// <summary>
    /// The same x as Afar, so people put here start out of the shark's reach.
    /// </summary>
    private const float Away = -30;

    private static T Person<T>(string name, float x = Away, float y = 0) where T : AI =>
        Put(name, new Vector3(x, y, 0)).Get<T>()!;

    /// <summary>Flat ground round the place where people are put.</summary>
    private static void Ground(float height) =>
        new Thing("Sand", null, new Vector3(Away, height - 1, 0)).Add<BoxCollider>().Size = new Vector3(40, 2, 8);

    /// <summary>
    /// Kinematic, so that it neither sinks nor swims off while people react. It stays so for the
    /// rest of the test; another call just moves it.
    /// </summary>
    private void HoldShark(float x, float y)
    {
        shark.Get<Body>()!.Kinematic = true;
        shark.Thing.Teleport(new Vector3(x, y, 0));
    }

    [Fact]
    public void Everybody_gets_over_every_stun_and_leaves_nothing_when_eaten()
    {
        // Skydivers are left out because they are replaced by swimmers once they land, and their
        // Edible would be gone.
        var all = DataFile.Records<PersonEntry>("creatures/people.json").FindAll(static p => p.mind != PersonEntry.Mind.skydiver)
            .ConvertAll(static p => Templates.Make("creatures/" + p.name, new Vector3(Away, 0, 0))!.Get<Edible>()!);
        Seconds(0.5f);
        // Stuns follow three frames apart, so most strike while earlier ones still last. The
        // freeze of 9 seconds is followed by one of 0.3, and a second after the last nobody may be
        // frozen.
        foreach (var stun in (Action<Edible>[])[e => e.OnFreeze(9), e => e.OnLaserStun(0.3f, true),
            e => e.OnMedusaStun(0.3f, false),
            e => e.OnStunHitStars(0.3f), e => e.OnFreeze(0.3f)])
        {
            all.ForEach(stun);
            Frames(3);
        }
        Seconds(1);
        // States that come after evade in the enum count as being stunned. Somebody without an AI
        // yields null, and the comparison is then false.
        Assert.All(all, static e => Assert.False(e.IsFrozen || e.IsLaserStunned || e.Get<AI>()?.state > State.evade, e.Thing.Name));
        Assert.All(all, static e => Assert.InRange(e.position.Y, -15, 15));
        Assert.All(all, static e => Assert.True(Bite(e)));
        // Time for remains to go, ice included.
        Seconds(3);
        Assert.All(all, static e => Assert.False(e.Alive()));
        Assert.Empty(World.FindAll<IceCube>());
    }

    [Fact]
    public void Those_who_meet_in_the_water_are_seen_beside_each_other()
    {
        var met = Array.ConvertAll(["SwimmerMale", "SwimmerFemale", "LoversBoard", "Pelican"], static name => Put(name, new Vector3(Away, 0, 0)));
        Frames(2);
        // Reads the drawn body, which may stand off from the creature's own place in depth.
        var places = Array.ConvertAll(met, static body => body.GetBelow<SkinnedView>()!.Thing.Position.Z);
        // Sorted, because it does not matter who is in front; just the gap between neighbours
        // counts.
        Array.Sort(places);
        for (var i = 1; i < places.Length; i++) Assert.InRange(places[i] - places[i - 1], 0.25f, 2);
        // The sea has them all where they can be bitten.
        Assert.All(met, static body => Assert.Equal(0, body.Position.Z));
    }

    [Fact]
    public void The_ice_lies_round_a_swimmer_as_he_lies_in_the_water()
    {
        var swimmer = Person<AISwimmer>("SwimmerMale");
        Frames(2);
        var body = swimmer.Thing.GetBelow<SkinnedView>()!;
        // A running clip would overwrite the bone that is turned by hand below.
        swimmer.Thing.GetBelow<ClipPlayer>()!.On = false;
        // Lays the swimmer flat, so ice shaped for somebody upright would not fit him.
        body.Bones[0].LocalRotation = Maths.About(Vector3.UnitZ, 90);
        swimmer.Get<Edible>()!.OnFreeze(9);
        Seconds(1);
        var ice = World.Find<IceCube>()!.Thing;
        // The pose is measured relative to the ice, so that it can be compared with the block's
        // own corners.
        var (block, held) = (ice.Get<MeshView>()!.Mesh!, body.BoxOfPose(ice));
        // Lets the body stick out by up to three tenths of the block.
        var room = new Bounds(block.Low * 1.3f, block.High * 1.3f);
        Assert.True(room.Contains(held.Low) && room.Contains(held.High), $"{room} {held}");
        Assert.True(ice.LocalScale.X > ice.LocalScale.Y, $"{ice.LocalScale}");
    }

    [Fact]
    public void A_parachutist_is_a_swimmer_once_he_is_down()
    {
        var jumper = Put("Skydiver", new Vector3(Away, 5, 0));
        // The jumper himself goes, and a new creature takes his place, so the swimmer has to be
        // looked up afterwards.
        Until(() => !jumper.Alive(), 4);
        Frames(2);
        var swimmer = Assert.Single(World.FindAll<AISwimmer>());
        Assert.Equal((Mode.swim, 0), (swimmer.mode, MathF.Round(swimmer.Thing.Position.Y)));
    }

    // ---- bathers

    [Theory]
    [InlineData("SwimmerMale", 2, Mode.walk, 2.9f)]
    [InlineData("SwimmerMale", -0.29f, Mode.walk, 0.61f)]
    [InlineData("SwimmerMale", -0.31f, Mode.wade, 0.59f)]
    [InlineData("SwimmerMale", -0.99f, Mode.wade, -0.09f)]
    [InlineData("SwimmerMale", -1.01f, Mode.swim, 0)]
    [InlineData("Surfer", -0.99f, Mode.walk, -0.09f)]
    public void The_depth_decides_how_a_bather_moves_and_how_high(string name, float ground, Mode mode, float height)
    {
        // Rows lie close to both sides of the limits, -0.3 for wading and -1 for swimming. On foot
        // the height is the ground plus 0.9, so 2 gives 2.9 and -0.99 gives -0.09; a swimmer is at
        // 0. The surfer still walks where others wade.
        Ground(ground);
        // Starts 1.5 above the ground, so half a second must be enough to come down.
        var bather = Person<AISwimmer>(name, y: MathF.Max(ground + 1.5f, 0));
        Seconds(0.5f);
        Assert.Equal(mode, bather.mode);
        Assert.Equal(height, bather.Thing.Position.Y, 0.02f);
        // He must have moved off as well, not just settled where he was put.
        Assert.NotEqual(Away, bather.Thing.Position.X, 0.2f);
    }

    [Fact]
    public void A_swimmer_flees_for_a_while_and_then_has_a_rest_from_it()
    {
        var swimmer = Person<AISwimmer>("SwimmerFemale");
        // A shark 3.5 deep is not feared at this distance, while one 2 deep is.
        HoldShark(Away + 3, -3.5f);
        Frames(3);
        Assert.Equal(State.wander, swimmer.state);
        HoldShark(Away + 3, -2);
        Seconds(2);
        // The shark is on the right, so he has fled to the left, more than 6 in two seconds.
        Assert.True(swimmer.state == State.evade && swimmer.Thing.Position.X < Away - 6);
        Until(() => swimmer.state == State.wander, 2.2f);
        // Put beside him again, the shark is left unheeded for 1.8 seconds and feared within 0.4
        // more, so the rest lasts about two.
        HoldShark(swimmer.Thing.Position.X + 3, -2);
        Seconds(1.8f);
        Assert.Equal(State.wander, swimmer.state);
        Until(() => swimmer.state == State.evade, 0.4f);
    }

    /// <summary>
    /// The height of the shark can matter as much as who meets it: VudizMale prays to one at 3 but
    /// flees from one at -9.
    /// </summary>
    [Theory]
    [InlineData("BeachMale", 3, State.idle, Mode.walk)]
    [InlineData("SharkMan", 3, State.evade, Mode.walk)]
    [InlineData("VudizMale", 3, State.idle, Mode.pray)]
    [InlineData("VudizMale", -9, State.evade, Mode.walk)]
    [InlineData("Inuit", 3, State.shoot, Mode.walk)]
    public void People_on_land_meet_the_shark_each_in_their_way(string name, float sharkHeight, State state, Mode mode)
    {
        Ground(0.5f);
        var person = Person<AISwimmer>(name, y: 2);
        HoldShark(Away + 4, sharkHeight);
        Frames(3);
        Assert.Equal((state, mode), (person.state, person.mode));
    }

    [Fact]
    public void A_snowball_comes_down_on_the_shark()
    {
        Ground(0.5f);
        Person<AISwimmer>("Inuit", y: 2);
        HoldShark(Away + 8, 2);
        Until(() => World.FindAll<Projectile>().Count > 0, 1);
        // Picked as soon as it exists, to follow this one ball on its way.
        var ball = World.FindAll<Projectile>()[0].Thing;
        // Alive is asked first, since a ball that has gone has no place to compare. Passing within
        // 1.4 of the shark is enough.
        Until(() => ball.Alive() && Vector3.Distance(ball.Position, shark.position) < 1.4f, 1.2f);
    }

    [Fact]
    public void Who_stays_dry_stops_at_the_shore_and_strolls_back()
    {
        Ground(0.5f);
        // The shore is a trigger 3 to the left, on the side to which the man flees from a shark on
        // the right.
        var shore = new Thing("Shore", null, new Vector3(Away - 3, 1, 0)) { Tag = "Shore", Layer = GameLayers.Volume };
        shore.Add<BoxCollider>().IsTrigger = true;
        var man = Person<AISwimmer>("SharkMan", y: 2);
        HoldShark(Away + 4, 3);
        Until(() => man.mode == Mode.dance, 2);
        // Takes the shark far away, so that nothing keeps him at the shore.
        HoldShark(0, -8);
        Seconds(5.5f);
        // The shore is at Away - 3, so he has come back by more than 1.
        Assert.True(man.Thing.Position.X > Away - 2);
    }

    // ---- cages and castaways

    private static (T diver, SharkCage cage) Caged<T>(string name) where T : AICageDiver
    {
        var point = new Thing("Cage", null, new Vector3(Away, -6, 0));
        var cage = point.Add<SharkCage>();
        // Off, so that the cage does nothing by itself and breaks only when a test tells the diver
        // so.
        cage.On = false;
        var diver = Templates.Make<T>("creatures/" + name, point.Position + new Vector3(0.3f, 0, 0))!;
        // Ties him to his cage and his place in it, and must come before the first frame.
        diver.Init(cage, point);
        Frames(2);
        return (diver, cage);
    }

    [Fact]
    public void A_caged_diver_is_safe_until_a_second_after_the_cage_broke_and_then_surfaces()
    {
        var (diver, _) = Caged<AICageDiver>("SharkCageWoman");
        Assert.Equal((false, true), (diver.CanBeBitten(), diver.CanBeFrozen()));
        diver.OnCageDestroyed();
        // In between he can be neither bitten nor frozen, although the cage no longer shields him.
        Seconds(0.9f);
        Assert.Equal((false, false), (diver.CanBeBitten(), diver.CanBeFrozen()));
        Seconds(2);
        Assert.True(diver.CanBeBitten());
        Assert.Equal(0, diver.Thing.Position.Y, 0.15f);
        Assert.True(diver.Get<AnimControl>()!.IsAnimPlaying(AnimControl.AnimID.custom1));
    }

    [Theory]
    [InlineData("SharkCageSpearMan", "Spear")]
    [InlineData("SharkCagePlumber", "Plunger")]
    public void An_armed_diver_shoots_at_the_shark_also_after_a_stun(string name, string shot)
    {
        var (diver, _) = Caged<AICageDiverSpearGun>(name);
        // The stun comes first, so a shot shows that he takes aim again after it.
        diver.Get<Edible>()!.OnLaserStun(0.2f, true);
        // The cage is at -6, so the shark is 8 to the left and 4 below, the direction (-2, -1)
        // checked at the end.
        HoldShark(Away - 8, -10);
        Until(() => World.FindAll<Projectile>().Count > 0, 6);
        Assert.StartsWith(shot, World.FindAll<Projectile>()[0].Thing.Name);
        var flight = World.FindAll<Projectile>()[0].Get<Body>()!.Velocity.Unit();
        // A dot product over 0.95 allows about 18 degrees, which leaves room for the arc of the
        // shot.
        Assert.True(Vector3.Dot(flight, new Vector3(-2, -1, 0).Unit()) > 0.95f, $"{flight}");
    }

    [Fact]
    public void Gunners_who_lost_their_cage_do_not_stand_in_one_row()
    {
        var cage = Templates.Make<SharkCage>("creatures/SharkCageLarge", new Vector3(Away, -12, 0))!;
        cage.On = false;
        // One man for each place that the cage names, in that order, so neighbours in the array
        // are neighbours in the cage.
        var men = Array.ConvertAll(cage.m_manPointNames, name =>
        {
            var point = cage.Thing.FindBelow(name)!;
            var man = Templates.Make<AICageDiverSpearGun>("creatures/SharkCageSpearMan", point.Position)!;
            man.Init(cage, point);
            return man;
        });
        Frames(2);
        // Everybody is set free before the cage goes, as they are tied to it and to points below
        // it.
        foreach (var man in men) man.OnCageDestroyed();
        cage.Thing.Remove();
        Seconds(4);
        for (var i = 1; i < men.Length; i++)
        {
            // Neighbours must differ both sideways and in height; being far apart in one way alone
            // is not enough.
            var apart = Vector3.Abs(men[i].Thing.Position - men[i - 1].Thing.Position);
            Assert.True(apart.X > 2.5f && apart.Y > 1, $"{apart}");
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_castaway_sees_the_shark_on_either_side_and_swims_off_along_the_surface(int side)
    {
        var castaway = Person<AIShipwrecked>("TitanicShipwreckedFemale");
        Seconds(3);
        HoldShark(Away + 4 * side, -1);
        Until(() => castaway.state == State.evade, 1);
        Seconds(4);
        // The factor makes flight from the shark positive on both sides: with the shark on the
        // left, side is -1 and he swims to the right.
        Assert.True((Away - castaway.Thing.Position.X) * side > 3);
        Assert.Equal(0, castaway.Thing.Position.Y, 0.35f);
    }

    // ---- crews

    private static T Aboard<T>(string name, Thing boat) where T : AI
    {
        // Placed in the world first and hung on the boat afterwards, ahead of his first frame.
        var one = Templates.Make<T>("creatures/" + name, new Vector3(Away, 1.5f, 0))!;
        one.Thing.Parent = boat;
        Frames(2);
        return one;
    }

    private static T Boat<T>() where T : Component, new()
    {
        var boat = new Thing("Boat", null, new Vector3(Away, 0, 0)).Add<T>();
        // Off, so that changes in its fields come from the man and not from the boat's own
        // steering.
        boat.On = false;
        return boat;
    }

    [Fact]
    public void A_fisherman_who_was_thrown_overboard_floats_and_is_found_there_again()
    {
        var boat = new Thing("Boat");
        var man = Aboard<AIFisherman>("FishermanRegular", boat);
        // Seven seconds cover the throw, the fall and coming up again.
        man.Eject();
        Seconds(7);
        Assert.Equal((State.wander, false), (man.state, man.CanEject()));
        Assert.InRange(man.Thing.Position.Y, -1, 0.5f);
        var place = boat.Add<AttachedChildSpawner>();
        // The place keeps his state, as it would when the boat goes out of sight.
        man.Thing.Tell("SaveSpawnedState", place);
        // A new man starts under the boat. Restoring must take him off it again and put him where
        // the first one floated.
        var again = Templates.Make<AIFisherman>("creatures/FishermanRegular", under: boat)!;
        again.Thing.Tell("RestoreSpawnedState", place);
        Frames(2);
        Assert.Equal((State.wander, null), (again.state, again.Thing.Parent));
        Assert.Equal(man.Thing.Position.X, again.Thing.Position.X, 0.2f);
    }

    [Fact]
    public void A_fisherman_holds_no_rod_while_he_is_sick()
    {
        var man = Aboard<AIFisherman>("FishermanRegular", new Thing("Boat"));
        var (clips, rod) = (man.Get<FishermanAnimControl>()!, man.Thing.FindBelow("rod")!);
        Assert.True(rod.On);
        // The rod goes while this clip plays and comes back with the idle one, with no call to the
        // rod itself.
        clips.PlayThrowUp();
        Frames(2);
        Assert.False(rod.On);
        clips.PlayIdle();
        Frames(2);
        Assert.True(rod.On);
    }

    /// <summary>
    /// The boat is tried both ways round, because he must face the shark, not the bow. A shark at
    /// 0.9 is under the rail and is not struck.
    /// </summary>
    [Theory]
    // At the start of a run blows count half.
    [InlineData(0, 1.5f, 10)]
    [InlineData(180, 1.5f, 10)]
    [InlineData(0, 0.9f, 0)]
    public void A_finner_chops_once_at_a_shark_above_the_rail(float boatYaw, float sharkHeight, float damage)
    {
        var boat = Boat<AISharkFinningBoat>();
        boat.Thing.Rotation = Maths.About(Vector3.UnitY, boatYaw);
        var man = Aboard<AISharkFinner>("SharkFinningMan", boat.Thing);
        HoldShark(Away - 2, sharkHeight);
        var before = shark.healthPower;
        Seconds(0.65f);
        // The extra 5 leave room for the drain of health, but not for a second chop, which would
        // make 20.
        Assert.InRange(before - shark.healthPower, damage, damage + 5);
        // The shark is on his left, so he has turned that way when he strikes, and not when he
        // does not.
        Assert.Equal(damage > 0, man.Thing.Right.X < -0.9f);
        // Eating him raises the alarm on the boat, also in the row where he never struck.
        Bite(man.Get<Edible>()!);
        Assert.True(boat.sharkAlarm);
    }

    [Fact]
    public void A_harpoon_gun_rests_while_its_man_is_frozen_and_for_good_when_he_is_eaten()
    {
        var boat = Boat<AIHarpoonBoat>();
        var man = Aboard<AIHarpoonMan>("HarpoonMan", boat.Thing).Get<Edible>()!;
        // The gun stops with the very call, no frame in between, and starts again when the 0.5
        // seconds are over.
        man.OnFreeze(0.5f);
        Assert.False(boat.m_aiActive);
        Seconds(0.6f);
        Assert.True(boat.m_aiActive);
        Bite(man);
        // The second flag tells a dead man from a frozen one, so the gun is not started again.
        Assert.Equal((false, true), (boat.m_aiActive, boat.m_blokeDead));
    }

    [Fact]
    public void Lovers_who_are_thrown_out_panic_and_float()
    {
        var couple = Aboard<AILovers>("Lovers", new Thing("Boat"));
        couple.Eject();
        // Long enough to be thrown, to fall and to float up to the surface.
        Seconds(7);
        Assert.All(couple.Thing.GetAllBelow<StateAnimator>(), static one => Assert.Equal("panic", one.State));
        Assert.InRange(couple.Thing.Position.Y, -1, 0.5f);
    }

    // ---- the thief

    [Fact]
    public void The_thief_keeps_near_home_and_sinks_slowly_when_frozen()
    {
        var elf = Person<AIThiefElf>("ThiefElf", y: 30);
        Seconds(10);
        // The lower bound shows that he moves at all, the upper one lets him overshoot his limit
        // by 1.
        Assert.InRange(Vector3.Distance(elf.Thing.Position, new Vector3(Away, 30, 0)), 0.1f, elf.m_maxDistanceFromSpawn + 1);
        var height = elf.Thing.Position.Y;
        // Frozen for two seconds and measured after one, so he is in the ice all the while and
        // sinks 5 in that second.
        elf.OnFreeze(2);
        Seconds(1);
        Assert.Equal(height - 5, elf.Thing.Position.Y, 0.2f);
    }
}
