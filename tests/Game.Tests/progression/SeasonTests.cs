/*
 * Starts runs on chosen days of the calendar and checks what each season, contest and campaign
 * puts into the sea, what it pays or scores, and what the messages, the map and the loading screen
 * say of it. GoHomeOn sets the clock, returns to the main menu and lets the events settle; RunOn
 * then starts a run, since the sea is filled for the day that holds at that time. PlacesOf finds
 * the living spawners of a creature, Visit makes one of them give it, and Eat bites it. Other
 * tests read the crowds of scenery and compare meshes and poses with the rock. Progress is kept
 * from run to run, which several tests use by starting a second one.
 */
using System.Linq;
using SharkTide.Content.bodies.props;
using SharkTide.Content.creatures;
using SharkTide.Content.seasons;
using SharkTide.Content.world;
using SharkTide.Driver;
using ZELK.LiveEvents;

namespace SharkTide.GameTests;

/// <summary>The seasons in the real sea, each on a day of the calendar.</summary>
public sealed class SeasonTests : WorldGame
{
    private static void RunOn(string day, string shark = "reef", params string[] items)
    {
        GoHomeOn(day);
        Run(shark, items);
        Seconds(2);
    }

    /// <summary>
    /// The clock is set before the menu loads, so that menu and events see the same day. A run must
    /// not be under way.
    /// </summary>
    private static void GoHomeOn(string day)
    {
        // Read with the invariant culture, so the day means the same on any machine, and put at
        // noon, well away from both midnights.
        Date.Start = DateTime.Parse(day, System.Globalization.CultureInfo.InvariantCulture).AddHours(12);
        Scenes.LoadNow("MainMenu");
        Until(static () => GameCommands.State == "InFrontEnd");
        (ZELKAnalytics.m_IsUserInFirstTimeFunnel, ZELKAnalytics.m_GameLoopCount) = (false, 3);
        Frames(10);
        // Lets the events look at the new day and at the player, who has just been marked as past
        // his first run.
        LiveEventsManager.Instance.LogicUpdate();
        // The condition itself closes a window at each check, because one window may be followed
        // by the next; it ends when none is left.
        Until(static () =>
        {
            if (GameCommands.HasWindow) GameCommands.Close();
            return !GameCommands.HasWindow;
        });
    }

    /// <summary>
    /// Dead places are left out, so the count falls when something is eaten for good. The name has
    /// to match exactly: EasterEgg does not find EasterEggGolden.
    /// </summary>
    private static List<Spawner> PlacesOf(string creature) =>
        [.. App.spawnerManager.allSpawners.Where(place => place.state != Spawner.State.dead && place.m_spawnObject.OrNone()?.Name == creature)];

    /// <summary>A place gives nothing before the player's eyes, so the shark comes from the side.</summary>
    private static Edible Visit(Spawner place)
    {
        Edible? Given() => World.FindAll<SpawnedObject>().Find(made => made.spawner == place)?.Get<Edible>();
        var at = place.Thing.Position;
        // Comes from 60 to the left in steps of 0.7, at most 86 frames, and stops as soon as the
        // creature lives. If the place gives nothing, the result is null in spite of the return
        // type.
        for (var away = 60f; away > 0 && !Given().Alive(); away -= 0.7f)
        {
            // Never higher than -3, so that the shark stays in the water even for a place in the
            // air.
            Put(at.X - away, MathF.Min(at.Y, -3));
            Frames(1);
        }
        Frames(2);
        return Given()!;
    }

    /// <summary>
    /// A bite that is refused fails the test here, rather than later through a count that did not
    /// change.
    /// </summary>
    private static void Eat(Edible prey) => Assert.True(prey.OnBitten(Shark.eater, Edible.KillStyle.instagibs, new KillAccumulator(prey.position, 0, true)));

    [Theory]
    [InlineData("2026-06-01", "")]
    [InlineData("2027-04-13", "EasterEgg=20 EasterEggGolden=12")]
    [InlineData("2027-03-16", "Leprechaun=3 PF_GoldPot=46")]
    [InlineData("2026-09-22", "PF_Mooncake=46")]
    [InlineData("2026-09-29", "PF_HeartNationalDay=46")]
    [InlineData("2026-12-29", "ChristmasBauble=20 RocketSanta=3")]
    // Half of them take the places of the baby seals.
    [InlineData("2026-08-25", "PF_QZMEnemySharkZombie=20")]
    [InlineData("2026-11-24", "TurkeyRunner=1")]
    [InlineData("2027-02-09", "Envelope=37")]
    [InlineData("2027-02-12", "LoveHeart=37")]
    [InlineData("2026-07-21", "DezaOfSummer=3")]
    public void The_sea_holds_what_belongs_to_the_day(string day, string expected)
    {
        RunOn(day);
        // The order of this list is the order in the expected texts, so a new guest has to stand
        // at the same point in both.
        string[] guests = ["ChristmasBauble", "EasterEgg", "EasterEggGolden", "Leprechaun", "PF_GoldPot", "PF_HeartNationalDay", "PF_Mooncake",
            "PF_QZMEnemySharkZombie", "Pumpkin", "RocketSanta", "TreasureMapPiece", "TurkeyRunner", "HuntBell", "Envelope", "LoveHeart", "DezaOfSummer"];
        // Drops guests without a place by the last two characters: Pumpkin=0 ends in =0 and goes,
        // EasterEgg=20 ends in 20 and stays.
        Assert.Equal(expected, string.Join(' ', guests.Select(static name => $"{name}={PlacesOf(name).Count}").Where(static count => count[^2..] != "=0")));
        var rock = World.FindAll<RemoteConfigChangeSkin>()[0];
        Assert.Equal(day == "2026-12-29", rock.Get<MeshView>()!.Material == rock.m_skin);
        // The ordinary turkey fish have to be gone in the week of the race and present on the
        // other days.
        Assert.Equal(day == "2026-11-24", PlacesOf("TurkeyFish").Count == 0);
        // Holds for each day listed, also for the one on which no guest is expected: a contest
        // runs even then.
        Assert.True(GameLogic.LiveEventSession!.Active.GetValue());
    }

    [Theory]
    [InlineData("reef"), InlineData("greatWhite"), InlineData("megalodon")]
    public void What_a_contest_asks_for_lies_near_every_start(string shark)
    {
        RunOn("2026-09-29", shark);
        // Counts along X only, 150 to either side of where this shark begins; fewer than 5 would
        // mean a long search, more than 12 a heap.
        Assert.InRange(PlacesOf("PF_HeartNationalDay").Count(static place => MathF.Abs(place.Thing.Position.X - Shark.position.X) < 150), 5, 12);
    }

    [Theory]
    [InlineData(0, "FE_EVENT_RESULT_ENDED"), InlineData(3, "IG_EVENT_IS_OVER")]
    public void After_a_contest_only_those_with_a_score_are_promised_a_result(int score, string line)
    {
        GoHomeOn("2026-09-29");
        // The score has to be set while the contest still runs; the clock then moves seven days,
        // past its end, before the run begins.
        LiveEventsManager.Instance.CurrentLiveEvent!.UpdateScore(score);
        Date.Start = Date.Start.AddDays(7);
        Run("reef");
        Frames(5);
        // Exactly one label may stand there: with 0 points the plain end, with 3 the line for
        // those who took part.
        Assert.Equal(Localization.Get(line), Assert.Single(World.Find<UIHud>()!.m_liveEventOff!.GetAllBelow<Label>()).Text);
    }

    /// <summary>In the week of the longest life the contest counts what the clock would show.</summary>
    [Theory, InlineData("2027-02-10", false), InlineData("2026-09-29", true)]
    public void No_time_stands_in_the_picture_twice(string day, bool hasClock)
    {
        RunOn(day);
        var hud = World.Find<UIHud>()!;
        // The score label comes with a delay, so the clock is judged only once that label stands.
        Until(() => hud.m_liveEventScoreLabel!.On);
        Assert.Equal(hasClock, hud.m_time!.IsRunning);
    }

    /// <summary>In the week of the most bites, and in that of the longest way: sinking is no swimming.</summary>
    [Theory]
    [InlineData("2026-07-14"), InlineData("2026-12-01")]
    public void What_burns_to_death_round_a_dead_shark_counts_for_nothing(string day)
    {
        RunOn(day);
        Put(-60, -10);
        var prey = Templates.Make("creatures/Sardine", Shark.position + new Vector3(4, 0, 0))!.Get<Edible>()!;
        Frames(2);
        // Set alight while the shark still lives, so the fish dies of a fire that outlasts him.
        prey.OnIgnite(1, null);
        Shark.healthPower = 0;
        Frames(2);
        var ear = new Ear();
        ZELK.MissionSystem.MissionEventManager.Instance.AddListener(ear);
        (int, int) Counted() => (GameLogic.LiveEventSession!.CurrentScoreSubject.GetValue(), GameLogic.numEats);
        // Taken after the shark's death, so that what he earned alive does not disturb the
        // comparison over the next two seconds.
        var before = Counted();
        Seconds(2);
        // The fish has to be gone as well, otherwise the unchanged counts would prove nothing.
        Assert.Equal((true, false, before, 0), (Shark.isDead, prey.Alive(), Counted(), ear.Kills));
    }

    /// <summary>Hears of kills as the missions do.</summary>
    private sealed class Ear : ZELK.EventSystem.IEventListener<ZELK.MissionSystem.MissionEventBase>
    {
        public int Kills { get; private set; }

        /// <summary>
        /// Other mission events arrive here too and are passed over.
        /// </summary>
        public void EventFired(ZELK.MissionSystem.MissionEventBase e) { if (e is ZELK.MissionSystem.KillMissionEvent) Kills++; }
    }

    /// <summary>With the zombies of both kinds, who come with their days.</summary>
    [Theory]
    [InlineData("2026-08-18", "reef"), InlineData("2026-10-28", "hammerhead"), InlineData("2026-08-18", "tiger")]
    [InlineData("2026-10-28", "greatWhite"), InlineData("2026-10-28", "megalodon")]
    public void Nobody_hurts_a_shark_that_hangs_still_where_its_run_begins(string day, string shark)
    {
        RunOn(day, shark);
        for (var frame = 0; frame < 300; frame++)
        {
            var before = Shark.healthPower;
            Frames(1);
            // One frame may cost 1 at most, which leaves room for hunger but not for a bite: a
            // loss of 5 gives 5 and fails. Gains of up to 100 are let through.
            Assert.InRange(before - Shark.healthPower, -100, 1);
        }
    }

    /// <summary>Nobody shall bite in vain.</summary>
    [Fact]
    public void Nothing_that_dresses_the_sea_looks_like_a_treat()
    {
        // Gathers the bodies of all that can be eaten in a season, to be compared with the names
        // of what is hung up, set down or left drifting.
        HashSet<string> treats = [.. DataFile.Records<SeasonTemplates.Entry>("creatures/seasons.json").Select(static treat => treat.body),
            .. DataFile.Records<OddTemplates.Entry>("creatures/oddities.json").Select(static treat => treat.body)];
        // A look without a known drift, or one without a picture, gets a word that is no treat, so
        // the list holds no null.
        foreach (var look in DataFile.Records<Trappings.Entry>("seasons/trappings.json"))
            Assert.DoesNotContain((string[])[.. look.hangs, .. look.stands, ParticlePreset.Find(look.drifts)?.Picture ?? "nothing"], treats.Contains);
    }

    [Theory, InlineData("2026-12-26"), InlineData("2027-07-20")]
    public void No_slope_cuts_what_a_season_hangs_up(string day)
    {
        RunOn(day);
        // The scenery draws these props from meshes whose names begin with "pale ", so the names
        // are built the same way before they are compared.
        var names = DataFile.Records<Trappings.Entry>("seasons/trappings.json").SelectMany(static look => look.hangs)
            .Select(static prop => "pale " + prop).ToHashSet();
        var (land, count) = (SolidRock.LandOf("MainMap"), 0);
        foreach (var (mesh, _, pose) in World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray()))
        {
            if (!names.Contains(mesh.Name)) continue;
            count++;
            // Takes each point of the mesh through its pose into the sea, because a prop whose
            // middle is free may still reach into a slope.
            Assert.DoesNotContain(mesh.Points, point => land.Holds(Vector3.Transform(point, pose)));
        }
        // Without this the test would pass if the season hung up nothing, or if the mesh names
        // changed.
        Assert.True(count > 100, $"{count}");
    }

    [Theory, InlineData("2026-12-26", "xmas-tree"), InlineData("2027-04-01", "bunny")]
    public void What_a_season_puts_on_the_floor_stands_out_of_level_ground_and_apart(string day, string prop)
    {
        RunOn(day);
        var ground = SceneryTests.Ground("mantle");
        var all = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray())
            .Where(member => member.Mesh.Name == "pale " + prop).ToList();
        Assert.True(all.Count > 10, $"{all.Count}");
        // Heaps of stone and coral that may hide a prop, though they are not part of the ground
        // measured below.
        var heaps = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray())
            .Where(static member => member.Mesh.Name is "column-broken" or "rubble" || member.Mesh.Name.StartsWith("reef-head")).ToList();
        foreach (var (mesh, _, pose) in all)
        {
            // Measures from the middle of the heap to the foot of the prop; nearer than half the
            // prop's width is too near. M22 serves as the size here and below, which holds for
            // props that stand upright.
            Assert.DoesNotContain(heaps, heap => Vector3.Distance(Vector3.Transform((heap.Mesh.Low + heap.Mesh.High) / 2, heap.Pose), pose.Translation)
                < mesh.High.X * pose.M22);
            var (at, size) = (pose.Translation, pose.M22);
            // With a size of 2, a mesh from 0 to 1.5 high stands from at.Y to at.Y + 3.
            var (low, high, half) = (at.Y + mesh.Low.Y * size, at.Y + mesh.High.Y * size, mesh.High.X * size);
            // Looks at the left edge, the middle and the right edge, so that ground rising to one
            // side is noticed.
            for (var side = -1; side <= 1; side++)
            {
                var point = at + new Vector3(side * half, 0, 0);
                // Searches 13 columns of ground, from 6 before to 6 behind the point. Ground
                // between 30 per cent of the prop's height and its top buries it: from 0 to 3 that
                // means above 0.9. Ground that does not reach over the point gives no height and
                // is passed over.
                Assert.DoesNotContain(Enumerable.Range((int)MathF.Floor(point.X) - 6, 13).SelectMany(column => ground[column]), corners =>
                    SceneryTests.HeightOver(point, corners) is { } height && height < high && height > float.Lerp(low, high, 0.3f));
            }
            // Distance on the floor, in X and Z. Poses that are equal are taken for the prop
            // itself, so two in exactly the same place would slip through.
            Assert.DoesNotContain(all, other => other.Pose != pose && Vector2.Distance(new(other.Pose.M41, other.Pose.M43), new(at.X, at.Z)) < half);
        }
    }

    [Fact]
    public void What_a_season_hangs_below_the_rock_comes_straight_down_out_of_it()
    {
        RunOn("2027-07-20");
        var all = World.FindAll<CrowdView>(withInactive: true).SelectMany(static crowd => crowd.Members.ToArray()).ToList();
        // Sorts the stones into strips 20 wide by X, so that each rope is compared with its
        // neighbours only. A strip without stones gives an empty list, not an error.
        var stones = all.Where(static member => member.Mesh.Name is "ledge" or "terrace" or "span").ToLookup(static stone => (int)MathF.Round(stone.Pose.M41 / 20));
        // Those near the surface hang from strings of lamps.
        var ropes = all.FindAll(static member => member.Mesh.Name == "pale rope" && member.Pose.M42 < -4);
        // The lower limit keeps the checks that follow from passing over an empty list.
        Assert.InRange(ropes.Count, 50, 1000);
        Assert.All(ropes, rope =>
        {
            // The second row of the pose is the rope's own upward direction; its length is the
            // scale and is taken out before the comparison.
            Assert.Equal(Vector3.UnitY, Vector3.Normalize(new(rope.Pose.M21, rope.Pose.M22, rope.Pose.M23)));
            var hook = rope.Pose.Translation;
            // Looks in three strips: a hook at X 47 belongs to strip 2, so 1, 2 and 3 are
            // searched, which also finds a wide stone whose middle lies next door.
            Assert.Contains(Enumerable.Range((int)MathF.Round(hook.X / 20) - 1, 3).SelectMany(i => stones[i]), stone =>
                SceneryTests.HeightsAt(stone, hook) is { Count: > 1 } heights && heights.Min() < hook.Y && heights.Max() > hook.Y);
        });
        // The stone holds on to a hook on all sides: at the edge of a ledge it would hang in the water beside that.
        var rock = new SolidRock();
        // Joins all the rock into one body, because a hook may be held by two stones that meet.
        foreach (var stone in all.Where(static member => Props.IsRock(member.Mesh.Name))) rock.Add(stone.Mesh, stone.Pose);
        var hooks = all.FindAll(static member => member.Mesh.Name == "pale hook" && member.Pose.M42 < -4);
        Assert.Equal(ropes.Count, hooks.Count);
        // Four points 0.1 to each side and 0.08 below, in the hook's own directions, so turning or
        // scaling a hook moves them along with it.
        Assert.All(hooks, hook => Assert.All((Vector3[])[new(0.1f, -0.08f, 0), new(-0.1f, -0.08f, 0), new(0, -0.08f, 0.1f), new(0, -0.08f, -0.1f)],
            side => Assert.True(rock.Holds(Vector3.Transform(side, hook.Pose)), $"{hook.Pose.Translation}")));
    }

    [Fact]
    public void A_pot_of_gold_spills_its_coins_while_the_shark_boosts()
    {
        RunOn("2027-03-16");
        // Four behind the shark, which then swims off to the right.
        var coins = Templates.Make("creatures/PF_GoldPot", Shark.position - new Vector3(4, 0, 0))!.GetBelow<StateAnimator>()!;
        Steer(1, 0);
        Input.Set("Action", true);
        // The burst has to come while the boost is held, and the coins have to come to rest after
        // it is let go.
        Until(() => coins.State == "Burst", 1);
        Input.Set("Action", false);
        Until(() => coins.State == "Idle", 2);
    }

    [Fact]
    public void The_treasure_map_shows_the_pieces_of_the_statue_that_are_left()
    {
        RunOn("2026-07-21", "reef", "BasicMap", "TreasureMap");
        // Eaten before the map is opened, so the map has to show what is left and not the whole
        // statue.
        Eat(Visit(PlacesOf("SharkStatuePiece")[1]));
        Seconds(1);
        Press(Key.M);
        Until(static () => World.Find("PF_SharkOfLibertyMapItem") is { Children.Count: 4 }, 2);
    }

    [Fact]
    public void A_reef_shark_can_catch_the_turkey_and_its_time_is_the_score()
    {
        RunOn("2026-11-24");
        var turkey = Visit(PlacesOf("TurkeyRunner")[0]);
        // The condition also steers: at each check it turns the shark towards the turkey and
        // boosts only within 8 of it, to save the boost for the end.
        Until(() =>
        {
            if (!turkey.Alive()) return true;
            var way = (turkey.position - Shark.position).XY();
            Steer(way.Unit().X, way.Unit().Y);
            Input.Set("Action", way.Length() < 8);
            return false;
        }, 40);
        // The boost may still be held when the turkey is caught, and would otherwise last beyond
        // the chase.
        Input.Set("Action", false);
        Finish(quits: true);
        // The score is posted from the run that has ended, so the run is finished first.
        Assert.InRange(LiveEventsManager.Instance.CurrentLiveEvent!.ScoreToPost, 1, 40);
    }

    [Fact]
    public void The_race_tells_its_time_and_that_it_begins_anew_when_the_turkey_gets_away()
    {
        RunOn("2026-11-24");
        var said = new List<string>();
        // Has to listen before the first visit, so that nothing said about the race is missed.
        GameLogic.Messages!.Announced += said.Add;
        var place = PlacesOf("TurkeyRunner")[0];
        var turkey = Visit(place);
        Seconds(1.5f);
        // Goes far away so that the turkey is lost; this has to be announced and must end the
        // first race.
        Put(-500, -20);
        Until(() => !turkey.Alive());
        turkey = Visit(place);
        Seconds(3.5f);
        Eat(turkey);
        Seconds(2);
        Finish(quits: true);
        var contest = LiveEventsManager.Instance.CurrentLiveEvent!;
        // The second race lasts a little over the 3.5 seconds waited before the bite, and that is
        // the time posted.
        Assert.InRange(contest.ScoreToPost, 3, 5);
        string[] expected = [.. ((string[])["IG_EVENT_RACE_LOST", "IG_EVENT_RACE_WON"]).Select(key =>
            string.Format(Localization.Get(key), contest.GetLocalisedEatTarget(), contest.GetLocalisedScore(contest.ScoreToPost)))];
        // Only lines that name the turkey are compared, in the order they were said: first lost,
        // then won.
        Assert.Equal(expected, said.FindAll(text => text.Contains(contest.GetLocalisedEatTarget())));
    }

    [Fact]
    public void The_last_pumpkin_shows_the_deathball_and_none_comes_back()
    {
        RunOn("2026-10-27");
        var (hunt, places) = (World.Find<PumpkinManager>()!, PlacesOf("Pumpkin"));
        Assert.Equal(15, places.Count);
        // Numbers 1 to 14 are reported as collected; number 0 is left to be eaten for real, so
        // that the last step goes through the bite itself.
        for (var i = 1; i < 15; i++) hunt.OnPumpkinCollected(i);
        Eat(Visit(places.Find(static place => place.Get<PumpkinSpawnerData>()!.m_pumkinNumber == 0)!));
        // Until gives back how long it waited, so this checks that the camera sets off 1.5 after
        // the last pumpkin.
        Assert.Equal(1.5f, Until(() => hunt.State == PumpkinManager.RewardState.PanCamera), 0.1f);
        Seconds(2);
        Assert.Equal(hunt.m_cameraTarget.Position.X, GameLogic.gameCamera!.Thing.Position.X, 0.1f);
        // While the camera shows the ball the shark must not move, as the player cannot see him.
        Assert.True(World.Find<DeathballLockableSpawner>()!.IsUnlocked && World.Find("Deathball(Clone)") != null && !Shark.SharkCanMove);
        Assert.Equal(1.5f, Until(() => hunt.State == PumpkinManager.RewardState.Inactive), 0.1f);
        AssertSwims();

        Finish(quits: true);
        Run("reef");
        // A finished hunt is kept beyond the run, so the next one on the same day has no pumpkins.
        Assert.Empty(PlacesOf("Pumpkin"));
    }

    [Fact]
    public void The_prize_of_the_hunt_waits_for_a_dead_shark()
    {
        RunOn("2026-10-27");
        var hunt = World.Find<PumpkinManager>()!;
        // All 15 numbers are reported within one frame, which is why the message has to jump
        // straight to the last count.
        for (var i = 0; i < 15; i++) hunt.OnPumpkinCollected(i);
        // The last count is said, though the one before still stands there.
        Assert.Equal(string.Format(Localization.Get("IG_TEXTPULSE_PUMPKIN_COLLECT"), 15),
            GameLogic.Messages!.GetPreset(ScreenMessage.EPresetStyle.InfoMiddle)!.Label!.Text);
        Seconds(1);
        // He dies about one second after the last pumpkin, before the 1.5 after which the camera
        // would leave.
        Shark.healthPower = 0;
        Seconds(1);
        // By now two seconds have passed and the camera would be on its way, but it has to stay
        // with the dead shark.
        Assert.InRange(GameLogic.gameCamera!.Thing.Position.X - Shark.position.X, -15, 15);
        Shark.ComeBackToLife(false);
        // The show is only put off: once he lives again it starts and runs to its end.
        Until(() => hunt.State == PumpkinManager.RewardState.PanCamera);
        Until(() => hunt.State == PumpkinManager.RewardState.Inactive);
        AssertSwims();
    }

    [Fact]
    public void The_deathball_pays_at_its_last_kill_and_stays_away()
    {
        RunOn("2026-10-27", "mako");
        for (var i = 0; i < 15; i++) World.Find<PumpkinManager>()!.OnPumpkinCollected(i);
        var place = World.Find<DeathballLockableSpawner>()!;
        Put(place.Thing.Position.X - 4, -2);
        // Long enough for the show to end: about 1.5 before the camera moves, 2 and then 1.5 more
        // come to 5.
        Seconds(6);
        var ball = World.Find<Football_Evil>()!.Get<Projectile>()!;
        var (kills, coins) = (0, 0);
        // Counts rounds, each with a fresh sardine, and stops when the ball is gone; 30 keeps the
        // loop from running on if it never goes.
        for (; kills < 30 && ball.Alive(); kills++)
        {
            // High up, where nothing else comes in its way.
            ball.Thing.Teleport(place.Thing.Position.WithY(5));
            // Read before each sardine, so after the loop it holds the money from before the last
            // round and the difference is what the last kill paid.
            coins = GameLogic.sessionStandardCurrency;
            Templates.Make("creatures/Sardine", ball.Thing.Position + new Vector3(0.75f, 0, 0));
            Frames(4);
        }
        Assert.InRange(kills, 20, 25);
        Assert.Equal((true, Spawner.State.dead), (GameLogic.sessionStandardCurrency - coins >= 100, place.state));
    }

    [Fact]
    public void On_the_campaigns_second_day_ten_pieces_wait_and_each_pays_when_eaten()
    {
        RunOn("2027-01-12");
        var places = PlacesOf("TreasureMapPiece");
        Assert.Equal(10, places.Count);
        var piece = Visit(places[0]);
        var before = GameLogic.sessionStandardCurrency;
        Eat(piece);
        Seconds(3);
        // A piece that was eaten is counted once and its place is dead, so 10 - 1 = 9 are left.
        Assert.Equal((1, 9), (LiveEventCollectablesManager.Instance.GetCurrentLiveEvent()!.m_totalItemsCollected, PlacesOf("TreasureMapPiece").Count));
        Assert.InRange(GameLogic.sessionStandardCurrency - before, 40, 60);

        Finish(quits: true);
        LiveEventCollectablesManager.Instance.OpenPopupTrophyRoad(ZELKAnalytics.ETrophyRoadPopupSource.mainMenu, 0);
        var road = PopupManager.Instance.GetCurrentPopup<Popup_TrophyRoad>()!;
        // One piece of 25 is 1 / 25 = 0.04 of the bar, short of the first step at 5, so there is
        // nothing to collect yet.
        Assert.Equal(("1/25", 0.04f, false), (road.m_collectablesCollectedLabel.Text, road.m_progresbar.Value, road.m_buttonCollect.Thing.IsActive));
        Assert.Equal(["5", "10", "15", "20", "25"], road.m_rewardsView.Select(static step => step.m_collectablesAmountLabel.Text));
    }

    [Fact]
    public void A_campaign_hides_no_more_than_it_asks_for_promises_no_more_and_has_its_week_for_itself()
    {
        RunOn("2027-01-17");
        Assert.Equal(25, PlacesOf("TreasureMapPiece").Count);
        // Reported without eating anything; only the number matters for the next run.
        for (var i = 0; i < 5; i++) LiveEventCollectablesManager.Instance.CollectableCollected("");
        Finish(quits: true);
        RunOn("2027-01-17");
        // Of the 25 asked for, 5 are collected, so only 20 are hidden: more could never be of use.
        Assert.Equal(20, PlacesOf("TreasureMapPiece").Count);
        Finish(quits: true);
        GoHomeOn("2027-01-17");
        Assert.Equal(Localization.Get("FE_TREASURE_WEEK_TITLE"), LiveEventCollectablesManager.Instance.GetLocalizedName());
        World.Find<UIMenu_Main>()!.OnButton_LiveEvents();
        Assert.False(PopupManager.Instance.GetCurrentPopup<Popup_TrophyRoad>()!.m_morePartText.On);
        GameCommands.Close();
        Seconds(1);
        // Closing the campaign's window must not bring up another one, such as that of a contest.
        Assert.False(PopupManager.Instance.IsPopupShowing());
        Assert.Null(ZELK.LiveEvents.LiveEventsManager.Instance.CurrentLiveEvent);
    }

    [Fact]
    public void The_hunt_of_2018_gives_its_items_in_turn_and_then_its_hat()
    {
        RunOn("2018-12-14");
        // Moves the clock to the hour 13 of local time, whatever the zone: if it is 15 now, 13 -
        // 15 = -2 hours are added. The twelve hours added later start from there.
        Date.Start = Date.Start.AddHours(13 - Clock.LocalNow.Hour);
        var hunts = Deza._Instance._CollectablesManager;
        bool IsDue(string sku) => hunts.IsCollectableItemReadyToBeSpawned("Rorizuda2018", sku);
        // Reports a kind whose turn it is not. The bell stays due, and the total of 2 further down
        // shows that this was not counted.
        hunts.OnCollectableCollected(TypeAttributes.TypeID.collectableItem2);
        Assert.Equal((true, false), (IsDue("HuntBell"), IsDue("HuntShark")));
        Eat(Visit(PlacesOf("HuntBell")[0]));
        Eat(Visit(PlacesOf("HuntShark")[0]));
        // Bell and shark make two; the star is not due at once, although it is next.
        Assert.Equal((false, 2), (IsDue("HuntStar"), new NestedDictionary(hunts.Save()).GetInt("Rorizuda2018.itemsCollected", 0)));
        Date.Start = Date.Start.AddHours(12);
        Eat(Visit(PlacesOf("HuntStar")[0]));
        // The third item completes the hunt, and the hat is in the inventory exactly once.
        Assert.True(hunts.IsCollectableCompleted("Rorizuda2018") && Deza._Instance._InventoryManager.GetItemQuantity("Party hat") == 1);
    }

    [Theory]
    [InlineData("2026-06-01", false, false)]
    [InlineData("2026-12-24", true, false)]
    [InlineData("2018-12-24", true, true)]
    public void The_loading_screen_tells_only_of_what_is_in_the_sea(string day, bool hasThief, bool hasHunt)
    {
        RunOn(day);
        var screen = Templates.Make<LoadingScreenManager>("UIPrefabs/Menus/Menu_loading_screen", under: Interface.Top)!;
        HashSet<string> shown = [];
        // Tips change from call to call, so 300 calls gather what can come up; a tip that is
        // allowed but missed that often is very unlikely.
        for (var i = 0; i < 300; i++)
        {
            screen.GetNextTip();
            shown.Add(Assert.Single(screen.m_tips, static tip => tip.On).Name);
        }
        Assert.Equal((hasThief, hasHunt), (shown.Contains("LOADING_TIP_THIEF"), shown.Contains("LOADING_TIP_HUNT")));
        // No test here switches on the season of invaders, so its tip must not appear on any of
        // the days.
        Assert.DoesNotContain("LOADING_TIP_INVADERS", shown);
    }
}
