/*
 * Plays short scenes in the running game and checks what dangers do to the shark and what it is
 * told about them. A test usually starts with Run, which takes the shark's name, moves the shark
 * with Put, lets time pass with Frames, Seconds or Until, and then reads the state of the world.
 * IsSaid finds texts on the screen, and Drop lets meteors fall. The surface of the sea lies at y =
 * 0, and a second has 30 frames.
 */
using System.Linq;
using SharkTide.Content.world;
using SharkTide.Content.world.ways;
using SharkTide.Driver;
using Area = AreaTransitionManager.Area;

namespace SharkTide.GameTests;

/// <summary>Walls, volcanoes, meteors, totems and lightning.</summary>
public sealed class HazardTests : WorldGame
{
    private static BreakWallController Wall(string name) => World.Find(name)!.Get<BreakWallController>()!;

    /// <summary>
    /// Looks through the active texts below the message object; a label that merely contains the
    /// words is enough, and a text that is switched off does not count.
    /// </summary>
    private static bool IsSaid(string words) =>
        GameLogic.Messages!.Thing.GetAllBelow<TextPreset>().Exists(text => text.IsActive() && text.Label!.Text.Contains(words));

    /// <summary>
    /// A message may have several phrasings, the first under the key itself. With phrases = 3,
    /// IG_TEXTPULSE_PRESSURE is tried as it is, then with /2 and with /3, and one of them on the
    /// screen is enough.
    /// </summary>
    private static bool IsSaid(string key, int phrases) => Enumerable.Range(1, phrases).Any(i => IsSaid(Localization.Get(i == 1 ? key : $"{key}/{i}")));

    [Theory]
    [InlineData("reef", false), InlineData("mako", true)]
    public void A_wall_gives_way_to_a_strong_shark_that_boosts(string shark, bool breaks)
    {
        Run(shark);
        Put(-106, -47.5f);
        // At this slow pace the shark only touches the wall. The strong one is told to boost, the
        // weak one gets a text that names the mako, and the wall stands until Action is pressed.
        Steer(-1, 0.1f);
        Until(() => IsSaid(breaks ? Localization.Get("IG_WALL_BOOST") : Localization.Get("SHARK_MAKO_SHORT")), 3);
        Assert.False(Wall("Wall_ReefGrotto").IsDestroyed);
        Input.Set("Action", true);
        Seconds(1.5f);
        Assert.Equal(breaks, Wall("Wall_ReefGrotto").IsDestroyed);
        Assert.Equal(breaks, Shark.position.X < -120);
        // Its crates go with it.
        Assert.Equal(breaks, World.Find("SP_Wall_ReefGrotto_0") == null);
    }

    [Theory]
    [InlineData("Wall_ReefGrotto"), InlineData("Wall_IceWest")]
    public void A_wall_grows_back_after_its_time_when_nobody_looks(string name)
    {
        Run("mako");
        var wall = Wall(name);
        // Puts the shark back on the spot before each frame, so that it cannot drift. At 30 frames
        // a second, 1.5 seconds are 45 rounds.
        void Stay(Vector3 at, float seconds)
        {
            for (var i = 0; i < seconds * 30; i++)
            {
                Put(at.X, at.Y);
                Frames(1);
            }
        }
        // The 2 seconds run out while the shark is beside the wall, as 1.5 seconds away and 3 near
        // it make 4.5. The wall must still be down then, and return within 0.2 seconds once the
        // shark has left.
        wall.m_timeToRespawn = 2;
        wall.DestroyWall(default);
        Stay(new Vector3(0, -2, 0), 1.5f);
        Stay(wall.Thing.Position, 3);
        Assert.True(wall.IsDestroyed);
        Stay(new Vector3(0, -2, 0), 0.2f);
        Assert.False(wall.IsDestroyed);
        Assert.All(wall.Thing.Children, static piece => Assert.True(piece.On));
    }

    [Fact]
    public void The_stones_of_a_wall_leave_no_hole_between_its_ends()
    {
        Run("reef");
        foreach (var record in WallRecord.All.FindAll(static wall => wall.area == AreaTransitionManager.Area.MainMap))
        {
            var wall = Wall(record.name).Thing;
            foreach (var piece in wall.Children)
            {
                // The rays have to meet the visible stones, so the Solid piece is switched off and
                // the others get colliders made from their own meshes. The glow is no stone and
                // gets none.
                if (piece.Name == "Solid") piece.On = false;
                else if (piece.Name != "block glow") piece.Add<LandCollider>().Mesh = piece.Get<MeshView>()!.Mesh!;
            }
            // Sends a ray through the wall at each half unit, leaving out one unit at both ends. A
            // width of 10 gives y from -4 to 3.5, which is 16 rays.
            for (var y = 1 - record.width / 2; y < record.width / 2 - 1; y += 0.5f)
            {
                var before = (wall.Position + wall.Up * y + wall.Right * 1.1f) with { Z = -9 };
                Assert.True(Physics.Ray(before, Vector3.UnitZ, out var hit, layers: Layers.Mask(wall.Layer), triggers: false), $"{record.name} at {y}");
                Assert.InRange(hit.Point.Z, -1.2f, 2.8f);
            }
        }
    }

    [Fact]
    public void Walls_close_their_caves_from_rock_to_rock() => Assert.All(WallRecord.All.FindAll(static wall => !wall.ice), static wall =>
    {
        // Turns the direction through the wall by a right angle and takes half the width: (1, 0)
        // and a width of 10 give (0, 5). OpenAt is positive in water and negative in rock, so if
        // the larger value of the two ends is negative, both are buried.
        var half = new Vector2(-wall.Through().Y, wall.Through().X) * (wall.width / 2);
        Assert.True(SeaMap.Land.OpenAt(wall.at) > 4, wall.name);
        Assert.True(MathF.Max(SeaMap.Land.OpenAt(wall.at + half), SeaMap.Land.OpenAt(wall.at - half)) < 0, wall.name);
    });

    [Fact]
    public void The_ends_of_a_wall_lie_in_stones_of_the_rock_and_nothing_grows_through_it()
    {
        Run("reef");
        var plants = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray()).ToList();
        foreach (var record in WallRecord.All.FindAll(static wall => wall.area == Area.MainMap))
        {
            var ends = World.Find(record.name)!.Children.Where(static piece => piece.Name.StartsWith("bed")).ToList();
            Assert.Equal(6, ends.Count);
            Assert.All(ends, end => Assert.InRange(SeaMap.Land.OpenAt(end.Position.XY()), -0.5f, 0.5f));
            Assert.Empty(plants.Where(plant => plant.Pose.M43 < 9 && record.Covers(plant.Pose.Translation.XY(), 0))
                .Select(plant => $"{plant.Mesh.Name} at {plant.Pose.Translation} in {record.name}"));
        }
    }

    [Theory]
    [InlineData("MainMap"), InlineData("Titanic")]
    public void No_stone_of_a_wall_sticks_out_of_the_rock_beside_its_cave(string area)
    {
        Run("reef");
        if (area != "MainMap") GameCommands.Area(area, Frames);
        foreach (var record in WallRecord.All.FindAll(wall => wall.area.ToString() == area))
            foreach (var stone in World.Find(record.name)!.GetAllBelow<MeshView>())
            {
                // Mesh points are local to the stone and have to be brought into the world first.
                // There they must lie beyond z = 0, the plane in which creatures are spawned.
                var pose = stone.Thing.ToWorld;
                Assert.All(stone.Mesh!.Points, point => Assert.True(Vector3.Transform(point, pose).Z > 0, $"{record.name}: {stone.Thing.Name}"));
            }
    }

    [Fact]
    public void A_timed_volcano_keeps_its_times_and_burns_without_killing()
    {
        Run("reef");
        // Equal lower and upper bounds leave nothing to chance: 3 seconds of eruption and 5 of
        // rest. They are set before the shark is brought to the volcano.
        var data = World.Find("SP_Volcano_-477")!.Get<VolcanoData>()!;
        (data.m_eruptionDurationLower, data.m_eruptionDurationUpper, data.m_eruptionIntervalLower, data.m_eruptionIntervalUpper) = (3, 3, 5, 5);
        var above = data.Thing.Position + new Vector3(0, 6, 0);
        Put(above.X - 25, above.Y + 14);
        Frames(3);
        Put(above.X, above.Y);
        Volcano? Near() => World.FindAll<Volcano>().Find(one => MathF.Abs(one.Thing.Position.X - above.X) < 1);
        Until(() => Near() is { State: Volcano.VolcanoState.erupting }, 2);
        var volcano = Near()!;
        var burnt = false;
        // Until gives back the seconds that passed. Each check returns the shark to its spot above
        // the volcano, and burnt stays true once health was seen below 85 percent, even if it
        // recovers.
        Assert.InRange(Until(() =>
        {
            Shark.Thing.Teleport(above);
            burnt |= Shark.healthPower < Shark.healthPowerMax * 0.85f;
            return volcano.State == Volcano.VolcanoState.dormant;
        }), 2.8f, 3.1f);
        Assert.InRange(Until(() => volcano.State == Volcano.VolcanoState.erupting), 4.9f, 5.1f);
        Assert.True(burnt && !Shark.isDead, $"{Shark.healthPower}");
    }

    /// <summary>
    /// Takes a meteor from the pool, tells it which pool that was, and gives it a set scale and a
    /// fall of 40 units a second, so that its way can be reckoned in frames.
    /// </summary>
    private static ZELK.Meteor Drop(PrefabTimedMonoPooler pool, Vector3 at)
    {
        var meteor = pool.SpawnObject(at, Quaternion.Identity)!.Get<ZELK.Meteor>()!;
        (meteor.Pooler, meteor.m_rigid.Velocity, meteor.Thing.LocalScale) = (pool, new Vector3(0, -40, 0), new Vector3(3));
        return meteor;
    }

    [Fact]
    public void A_meteor_bursts_a_balloon()
    {
        Run("reef");
        Put(500, -4);
        Seconds(1);
        var balloon = SpawnerManager.Spawn(Templates.Get("creatures/WeatherBalloon")!, null, new Vector3(500, 5, 0), Quaternion.Identity, 1, -1);
        Frames(2);
        // From y = 10 at 40 units a second, 12 frames carry the meteor about 16 units, well past
        // the balloon at y = 5.
        Drop(Poolers.Instance.MeteorPooler, new Vector3(500, 10, 0));
        Frames(12);
        Assert.False(balloon.Alive());
    }

    [Fact]
    public void Meteors_slow_down_in_water_and_feed_or_hurt_the_shark()
    {
        Run("reef");
        Put(500, -4);
        Seconds(1);
        // A heavy fish that swims by would slow the meteor down too.
        foreach (var passing in World.FindAll<AIGenericFish>()) passing.Thing.Remove();
        var fish = SpawnerManager.Spawn(Templates.Get("creatures/Sardine")!, null, new Vector3(506, -1, 0), Quaternion.Identity, 1, -1);
        var prey = fish.Get<Edible>()!;
        Frames(2);
        Drop(Poolers.Instance.MeteorPooler, fish.Position.WithY(0.2f));
        // A second one meets nobody: how much a fish brakes the first depends on where it is hit.
        var free = Drop(Poolers.Instance.MeteorPooler, new Vector3(494, 0.2f, 0));
        Frames(2);
        // Starting 0.2 above the surface at -40, the meteor is under water after one frame and has
        // to lose more than two thirds of its speed within two.
        Assert.InRange(free.m_rigid.Velocity.Y, -12.1f, -8);
        Frames(6);
        Assert.Equal(Edible.DeathCause.Meteor, prey.CauseOfDeath);
        Assert.True(GameLogic.playerScore > 0);

        Put(500, -3);
        Drop(Poolers.Instance.VolcanoMeteorPooler, new Vector3(500, 2, 0)).m_damage = 40;
        Frames(12);
        Assert.True(Shark.healthPower < Shark.healthPowerMax - 15, $"{Shark.healthPower}");
    }

    /// <summary>The shower begins at the upper edge of the picture, wherever that is.</summary>
    [Fact]
    public void No_flames_fall_off_a_meteor_that_begins_under_water()
    {
        Run("reef");
        Put(500, -30);
        var meteor = Drop(Poolers.Instance.VolcanoMeteorPooler, new Vector3(490, -10, 0));
        Frames(2);
        Assert.Equal(0, meteor.m_fireEmitter.EmissionInterval);
    }

    [Fact]
    public void The_volcano_throws_meteors_only_over_its_own_zone()
    {
        Run("tiger");
        static int Falling() => World.FindAll<ZELK.Meteor>().Count;
        Areas.EnterArea(Area.VolcanoIsland);
        Put(1900, -6);
        Seconds(2);
        Assert.Equal(0, Falling());
        Put(2030, -6);
        Until(static () => Falling() > 0, 2);
    }

    [Fact]
    public void A_totem_heals_a_quarter_and_then_rests()
    {
        Run("reef");
        var totem = World.FindAll<ZELK.SharkTotemEffects>().Find(static one => one.Thing.Position.X == -30)!.Thing;
        var trigger = totem.Get<AnimationTrigger>()!;
        // Takes the shark away for three frames first, so that each call is a new arrival at the
        // totem, then sets its health and gives back the share it has three frames later.
        float Touch(float share)
        {
            Put(-45, -50);
            Frames(3);
            Put(totem.Position.X, totem.Position.Y + 3);
            Shark.healthPower = share * Shark.healthPowerMax;
            Frames(3);
            return Shark.healthPower / Shark.healthPowerMax;
        }
        // A touch adds a quarter of full health, 0.5 to 0.75. The second one meets a resting totem
        // and must leave 0.5 as it is; after about 60 seconds, 0.9 ends at 1 and not at 1.15.
        Assert.Equal(0.75f, Touch(0.5f), 0.02f);
        Assert.True(Shark.FireImmunity);
        Assert.Equal(0.5f, Touch(0.5f), 0.02f);
        Put(-60, -10);
        Shark.IsGodMode = true;
        Assert.InRange(Until(() => trigger.IsActivated, 70), 60, 61.5f);
        Assert.Equal(1, Touch(0.9f), 0.001f);
    }

    [Theory]
    [InlineData(1, 5), InlineData(0, 2)]
    public void A_bolt_reaches_from_end_to_end(float length, int points)
    {
        var line = new Thing("Bolt").Add<LineView>();
        // The line stays off while the bolt gets its line and its ends, so that they are in place
        // when it is switched on.
        line.Thing.On = false;
        var bolt = line.Add<Lightning>();
        (bolt.m_line, bolt.m_startPosition, bolt.m_endPosition) = (line, new Thing("From"), new Thing("To", null, new Vector3(length, 0, 0)));
        line.Thing.On = true;
        Frames(3);
        // With both ends on one spot only the two end points are left; a length of 1 has three
        // more between them.
        Assert.Equal((points, Vector3.Zero, new Vector3(length, 0, 0)), (line.PointCount, line[0], line[points - 1]));
        Seconds(1);
        line.Thing.On = false;
        Assert.DoesNotContain(line.Thing.GetAllBelow<LineView>(withInactive: true), static branch => branch.Visible);
    }

    [Fact]
    public void In_the_opening_shot_every_shark_falls_bites_and_is_let_go()
    {
        Scenes.LoadNow("IntroShow");
        var sharks = Array.FindAll(Enum.GetValues<SharkType>(), static type => type >= 0 && App.sharkStats.GetStats(type) != null);
        Assert.Equal(31, sharks.Length);
        Assert.All(sharks, static type => WatchOpening(type, type == SharkType.tiger ? 39 : 35));
    }

    private static void WatchOpening(SharkType type, float bitesBelow)
    {
        Deza._Instance._SharkStats.currentShark = type;
        Scenes.LoadNow("IntroShow");
        Frames(3);
        Assert.Equal(GameCamera.State.intro, GameLogic.gameCamera!.m_state);
        Until(static () => Shark.animControl!.state == AnimControl.State.attack);
        // The bite has to come at most 3.5 units below the given height: between 35.5 and 39 for
        // the tiger, between 31.5 and 35 for the others.
        Assert.InRange(Shark.position.Y, bitesBelow - 3.5f, bitesBelow);
        Until(static () => Shark.SharkCanMove);
        Frames(3);
        Assert.True(Shark.position.Y < 0 && GameLogic.gameCamera.hasInitialized);
        Assert.Equal(Clearing.Sky, GameLogic.gameCamera.NorvCamera!.Clearing);
    }

    [Theory]
    [InlineData("reef", false), InlineData("robo", true)]
    public void Sweets_come_in_a_rush_and_toys_to_the_robot_alone(string shark, bool isRobot)
    {
        Run(shark);
        Assert.Equal(isRobot, World.Find("SP_ToyHelicopter_66") != null);
        var sweets = World.Find("SP_IceCream_60")!.Get<Spawner>()!;
        Assert.False(sweets.CanSpawn());
        PowerGame.StartRush(Shark);
        Assert.True(sweets.CanSpawn());
    }

    /// <summary>Whoever sees it only when he is red has no time left to swim up.</summary>
    [Theory]
    [InlineData("the deep"), InlineData("poison"), InlineData("frost")]
    public void What_wears_a_healthy_shark_down_is_seen_at_once(string cause)
    {
        Run("reef");
        Put(300, -40);
        Seconds(1);
        var bar = UIHudManager.Instance!.Thing.FindBelow("Health")!.Child("Fill")!.Get<Image>()!;
        Assert.Equal(Skin.Green, bar.Skin);
        if (cause == "the deep") Put(300, -90);
        else if (cause == "poison") Shark.OnPoisonTouch(2, 5, Colour.White, null);
        else Shark.OnIceTouch(2, 5, Colour.White, null, false, "");
        Frames(5);
        Assert.Equal(Skin.Red, bar.Skin);
    }

    [Fact]
    public void The_first_treasure_of_a_run_tells_what_treasures_bring_and_the_last_that_it_was_the_last()
    {
        Run("reef");
        Put(0, -10);
        Seconds(1);
        foreach (var isFirst in (bool[])[true, false])
        {
            Templates.Make("creatures/" + (isFirst ? "Crate" : "Bottle"), Shark.position + new Vector3(3, 0, 0))!.Get<Edible>()!
                .OnBitten(Shark.eater, Edible.KillStyle.instakill, new KillAccumulator(Shark.position, 0, isBite: true));
            Frames(2);
            Assert.Equal(isFirst, IsSaid(Localization.Get("IG_TREASURE_FIRST")));
            // Gives the first text time to leave the screen; otherwise the check after the bottle
            // would still find it.
            Seconds(6);
        }
        // Goes by the number collected and not by the rounds, since the crate and the bottle may
        // already count. The last text must not show before the count is 15.
        for (var kind = TypeAttributes.TypeID.collectableItem1; BonusMultiplier.Instance.AmountCollected < 15; kind++)
        {
            Assert.False(IsSaid(Localization.Get("IG_TREASURE_ALL")));
            BonusMultiplier.Instance.IncreaseTimesEaten(kind, null);
        }
        Frames(2);
        Assert.True(IsSaid(Localization.Get("IG_TREASURE_ALL")));
    }

    [Fact]
    public void A_warning_comes_again_while_it_is_true_and_silences_all_chat()
    {
        Run("reef");
        Put(300, -50);
        Seconds(1);
        const string Current = "IG_TEXTPULSE_UNDERWATER", Streak = "IG_TEXTPULSE_STREAK_4";
        static bool Chat(string key)
        {
            GameLogic.Messages!.Say(ScreenMessage.EPresetStyle.BigInfo, key, Colour.White, null);
            return IsSaid(key, 6);
        }
        Until(static () => Chat(Current), 2);
        var (silent, longest) = (0, 0);
        for (var frame = 0; frame < 600; frame++)
        {
            Put(300, -90);
            Frames(1);
            // The first frame is left out, as the warning needs it to take over from the chat.
            // From then on a new message must be refused and the old one gone.
            if (frame > 0) Assert.False(Chat(Streak) || IsSaid(Current, 6), $"frame {frame}");
            // Counts the frames in a row without a warning and starts again at 0 when one is seen.
            // The longest gap may be 50 frames, which is under two seconds.
            silent = IsSaid("IG_TEXTPULSE_PRESSURE", 3) ? 0 : silent + 1;
            longest = Math.Max(longest, silent);
        }
        Assert.InRange(longest, 0, 50);
        Put(300, -50);
        Until(static () => Chat(Streak), 3);
    }

    [Theory]
    [InlineData(-138, -35), InlineData(-104, -48), InlineData(-42, -50), InlineData(14, -40), InlineData(-445, -78)]
    public void Nobody_starves_in_a_cave_that_a_small_shark_gets_into(float x, float y)
    {
        Run("reef");
        Put(x, y);
        Seconds(2);
        Assert.Contains(World.FindAll<AIGenericFish>(),
            fish => Vector2.Distance(fish.Thing.Position.XY(), new Vector2(x, y)) < 15 && SeaMap.Land.OpenAt(fish.Thing.Position.XY()) > 0);
    }

    /// <summary>Whoever runs out of strength is told why, and the results say it again. What an earlier death was is forgotten.</summary>
    [Theory]
    [InlineData("hunger", "IG_TEXTPULSE_STARVING", "败给饥饿")]
    [InlineData("pressure", "IG_TEXTPULSE_STARVING_DEEP", "败给深海水压")]
    [InlineData("a bite", "IG_TEXTPULSE_STARVING", "败给鱼类")]
    [InlineData("nothing", "IG_TEXTPULSE_STARVING", "")]
    public void The_end_of_a_run_has_a_cause(string cause, string warning, string inTheResults)
    {
        Run("reef");
        Put(300, -60);
        Seconds(1);
        // A first death and a revival leave a cause behind, which the real end of the run has to
        // replace.
        Shark.healthPower = 0;
        Frames(10);
        Shark.ComeBackToLife(false);
        Seconds(5);
        Put(300, cause == "pressure" ? -90 : -60);
        Shark.healthPower = 20;
        string[] words = [Localization.Get(warning), Localization.Get(warning + "/2"), Localization.Get(warning + "/3")];
        Until(() => GameLogic.Messages!.Thing.GetAllBelow<TextPreset>().Exists(text => text.IsActive() && words.Contains(text.Label!.Text)), 3);
        // Hunger and pressure both end by setting health to 0; only the depth chosen above, 60 or
        // 90, tells them apart.
        if (cause == "nothing") UIHudManager.Instance!.QuitRun();
        else if (cause == "a bite") Shark.OnAttackDamage(1000, Templates.Make("creatures/Tuna", new Vector3(0, -5, 0)), ZELK.Player.DamageBlood.none, false);
        else Shark.healthPower = 0;
        Until(static () => PopupManager.Instance.GetCurrentPopup<Popup_ResultsScreen>().Alive(), 40);
        Assert.Equal(inTheResults, PopupManager.Instance.GetCurrentPopup<Popup_ResultsScreen>()!.m_end!.Text);
    }
}
