/*
 * Plays the garbage clean-up and the season of invaders in the real sea, and checks where their
 * places lie, when these give something, what a meal changes and how the map shows it. A test
 * mostly boots to the main menu, sets the mode's switches on its manager and then calls Run,
 * because the sea is built for the mode that is on at that moment. Summon brings the shark beside
 * a spawner until its creature exists, and Eat finishes that creature off. Waits of minutes are
 * made by moving Date.Start, so timed checks depend on the order of those shifts.
 */
using System.Linq;
using SharkTide.Content.effects;
using SharkTide.Content.spawning;
using SharkTide.Content.world;

namespace SharkTide.GameTests;

/// <summary>The two modes in the real sea.</summary>
public sealed class ModeRunTests : WorldGame
{
    private static REZManager Jam => REZManager.Instance;
    private static SharkInvadersManager Season => SharkInvadersManager.Instance;

    private static void Boot()
    {
        Scenes.LoadNow("MainMenu");
        Until(static () => SharkTide.Driver.GameCommands.State == "InFrontEnd", 30);
    }

    /// <summary>
    /// Puts the shark 9 to the left of the place and at its height, then waits until something
    /// alive is linked to this very spawner. Out searches anew at each call, since nothing exists
    /// yet when the wait begins, and the five frames let the new creature get going before a test
    /// reads it.
    /// </summary>
    private static Thing Summon(Spawner place)
    {
        Thing? Out() => World.FindAll<SpawnedObject>().Find(link => link.spawner == place)?.Thing;
        // A place that was refused in view waits until it has been out of it.
        place.WaitUntilOffScreen = false;
        Put(place.Thing.Position.X - 9, place.Thing.Position.Y);
        Until(() => Out().Alive(), 3);
        Frames(5);
        return Out()!;
    }

    /// <summary>
    /// Mixes two positions and a scale in one list, so that a single comparison shows whether
    /// camera, shark sign or pins have moved or changed size between two moments.
    /// </summary>
    private static List<Vector3> PlacesOnMap() =>
        [MapCameraController.m_instance!.Thing.Position, Shark.Thing.LocalScale, .. World.FindAll<MapPin>().ConvertAll(static pin => pin.Thing.Position)];

    /// <summary>
    /// Creatures with AIEnemyPlayers are killed first and bitten after that; those without it only
    /// get the bite. The five frames let the consequences reach managers and banners before the
    /// caller checks them.
    /// </summary>
    private static void Eat(Thing prey)
    {
        prey.Get<AIEnemyPlayers>()?.Kill();
        prey.Get<Edible>()!.OnBitten(Shark.eater, Edible.KillStyle.instagibs, new KillAccumulator(prey.Position, 0, true));
        Frames(5);
    }

    [Fact]
    public void Each_zone_holds_what_the_event_counts_on_and_what_is_eaten_stays_away()
    {
        Boot();
        // Must be set before Run, as the garbage places are part of what the run builds.
        Jam.mIsREZRun = true;
        Run("mako");
        foreach (var zone in REZSpawnerManager.Instance!.m_zones)
        {
            var places = World.Find("Spawners/REZ_Spawners/" + zone.m_sku)!.GetAllBelow<Spawner>()
                .FindAll(static one => SpawnerManager.IsGGJam(one.m_spawnObject));
            // A boss weighs as much as 15 pieces: a zone with one boss and 25 pieces would have to
            // ask for 15 + 25 = 40. If places are added or taken away, the amount to collect has
            // to follow.
            Assert.Equal(Jam.GetArea(zone.m_sku)!.mAmountToCollect, places.Sum(static one => one is TrashBossSpawner ? 15 : 1));
            // Places are looked up by name further down and again in the next run, so two with one
            // name could not be told apart.
            Assert.Equal(places.Count, places.DistinctBy(static one => one.Thing.Name).Count());
            Assert.All(places.ConvertAll(static one => one.Thing.Position.XY()),
                at => Assert.True(zone.IsInArea(at) && at.Y > -45 && SeaMap.IsWater(at, 2), $"{at}"));
        }
        var (piece, boss) = (World.Find("SP_REZ_Zone5_60")!.Get<Spawner>()!, World.Find("SP_REZ_Zone5_Boss")!.Get<Spawner>()!);
        var shoal = World.Find("SP_CleanZone5_00")!.Get<Spawner>()!;
        Eat(Summon(piece));
        Eat(Summon(boss));
        // One piece and one boss make 1 + 15 = 16, the least that can be counted here; the upper
        // end leaves room for garbage met on the way.
        Assert.InRange(Jam.GetArea("Zone5")!.mGarbageCollected, 16, 30);
        // The boss is beaten and the shoal still stays shut, so beating him alone does not bring
        // the fish back; the amount collected does that two lines on.
        Assert.Equal((true, false), (Jam.GetArea("Zone5")!.mBossDefeated, shoal.CanSpawn()));
        Jam.OnGarbageCollected(null, 22);
        Assert.True(shoal.CanSpawn());

        Assert.Empty(World.FindAll<AreaTransitionPortal>());

        // Rock hides what reaches into it, whichever way the shark looks.
        foreach (var way in (int[])[1, -1])
        {
            Input.Set(Stick.LeftX, way);
            Frames(40);
            var water = World.Find<BehindTheCut>()!.Thing;
            // The right-hand side must follow the stick: above 0.5 for way 1, below -0.5 for way
            // -1. Z has to stay positive in both cases, which a plain half turn of the thing would
            // not give.
            Assert.True(water.Position.Z > 0 && water.Right.X * way > 0.5f, $"{water.Position}, {water.Right}");
        }
        Input.Set(Stick.LeftX, 0);

        Finish(quits: true);
        Assert.Equal(1, Stage.Globals.Saturation);
        // Set once more for the second run instead of relying on the switch to outlast the first.
        Jam.mIsREZRun = true;
        Run("mako");
        // What was eaten in the first run is dead from the start of the second, while place 130,
        // which nobody touched, waits as usual.
        Assert.Equal([Spawner.State.dead, Spawner.State.dead, Spawner.State.waiting],
            ((string[])["60", "Boss", "130"]).Select(static name => World.Find("SP_REZ_Zone5_" + name)!.Get<Spawner>()!.state));

        // All of it has its place from the first frame on.
        Press(Key.M, 0);
        Until(static () => World.Find<MapPin>() != null, 1);
        // Taken as soon as a pin exists, then compared with the state 60 frames later, so any
        // sliding or growing into place fails.
        var first = PlacesOnMap();
        Frames(60);
        Assert.Equal(first, PlacesOnMap());
        var pin = World.Find("MapSharkPin")!;
        // The words stand at the lower edge of their card.
        var words = pin.Position + new Vector3(0, 0.65f * pin.LocalScale.Y, 0);
        // Turned into screen coordinates so that it can be held against the OnCanvas areas of the
        // plates.
        var here = MapCameraController.m_instance!.Get<Camera>()!.WorldToScreen(words).XY();
        var plates = World.FindAll<MapPin>().ConvertAll(static zone => zone.Thing.Child("Plate")!.Get<Area>()!.OnCanvas);
        Assert.DoesNotContain(plates, plate => plate.Contains(here));
        // This query is not run here but anew at each use, so the loop below tests the displays
        // that are active at that moment, not those of now.
        var displays = UIHudManager.Instance!.ScreenMessage!.m_displays.Where(static display => display.Thing.IsActive);
        Assert.DoesNotContain(displays, display => plates.Exists(plate => plate.Touches(display.Area.OnCanvas)));

        // However near one looks, the pin is not under the score.
        for (var i = 0; i < 9; i++)
        {
            // Checked after each of the nine presses, because an overlap may occur at a middle
            // distance only.
            Press(Key.PageUp);
            Frames(2);
            var arrow = MapCameraController.m_instance!.Get<Camera>()!.WorldToScreen(pin.Child("Sign")!.Position).XY();
            Assert.DoesNotContain(displays, display => display.Area.OnCanvas.Contains(arrow));
        }
    }

    /// <summary>The vacuum doubles the reach of every bite, which in a full sea earned three times as much as any other run.</summary>
    [Fact]
    public void Among_garbage_every_start_has_some_fish_but_far_fewer_than_usual()
    {
        // Counts living shoal places within 120 of a start, leaving out garbage, so the same
        // measure serves both the ordinary and the clean-up run.
        static int FishAround(AreaMap.Start start) =>
            App.spawnerManager.allSpawners.Count(place => place.Thing.Name.StartsWith("SP_") && !SpawnerManager.IsGGJam(place.m_spawnObject)
                && place.state != Spawner.State.dead && place is ShoalSpawner && Vector3.Distance(place.Thing.Position, start.at.XY0()) < 120);
        Boot();
        Run("megalodon");
        // The ordinary sea has to be measured first and its run finished, as it is the yardstick
        // for the second one.
        var usual = AreaMap.Of("MainMap").starts.ConvertAll(FishAround);
        Finish(quits: true);
        Jam.mIsREZRun = true;
        Run("megalodon");
        // Pairs both counts start by start. With 10 places usually, 1 to 7 may remain; a start
        // with a single one could not pass, as 0.7 is less than 1.
        Assert.All(AreaMap.Of("MainMap").starts.ConvertAll(FishAround).Zip(usual), static now => Assert.InRange(now.First, 1, now.Second * 0.7f));
    }

    [Fact]
    public void An_ordinary_run_builds_neither_garbage_nor_places_of_invaders()
    {
        Run("mako");
        // Invader places are known by their type, garbage places by the prefix of their names, so
        // a renamed prefix would empty half of this check.
        Assert.DoesNotContain(App.spawnerManager.allSpawners, static one => one is SharkInvaderSpawner || one.Thing.Name.StartsWith("SP_REZ_"));
    }

    [Fact]
    public void To_both_sides_of_every_start_somebody_waits_from_the_first_seconds_on()
    {
        Boot();
        var early = InvaderPlaces.Load().groups.FindAll(static group => group.prefers == SharkInvadersManager.AI.Runaway);
        // The whole group has to lie inside the strip and above -30; one member outside rules the
        // group out.
        bool HasNear(float from, float to) => early.Exists(group => Array.TrueForAll(group.at, at => at.X > from && at.X < to && at.Y > -30));
        // For a start at X 100 one early group must lie between 40 and 85 and another between 115
        // and 160. Nearer than 15 does not count.
        Assert.All(AreaMap.Of("MainMap").starts, start =>
            Assert.True(HasNear(start.at.X - 60, start.at.X - 15) && HasNear(start.at.X + 15, start.at.X + 60), start.shark.ToString()));
        Assert.InRange(Deza._Instance.m_settingsSuperSharks.m_firstSpawnTime[0], 0, 10);
    }

    [Fact]
    public void Invaders_have_room_where_they_come()
    {
        // Needs no run, as it only holds the stored places against the map of the water; the
        // margin is 5, where garbage is content with 2.
        Assert.All(InvaderPlaces.Load().groups.SelectMany(static group => group.at), static at => Assert.True(SeaMap.IsWater(at, 5), $"{at}"));
    }

    [Fact]
    public void A_shark_that_swims_towards_the_place_of_an_invader_meets_it()
    {
        Boot();
        // The hammerhead is made available and the setting switched on before TryEnableIt, so that
        // the season finds both when it decides.
        QZM.QZMTool.sharkStats(SharkType.hammerhead).progress.playLocked = false;
        Season.mEnabledInSettings = true;
        Season.TryEnableIt();
        Run("hammerhead");
        // Moves the clock on by 121 seconds, so that the places tried below are no longer held
        // back by their first waiting time.
        Date.Start = Date.Start.AddSeconds(121);
        var met = 0;
        foreach (var position in (int[])[0, 1, 5, 6, 8, 9, 11, 20, 22, 23])
        {
            var (place, seen) = (Season.GetSuperShark(position)!.mSpawner!, 0);
            // Starts 45 to the left and a little above, then swims right past the place, as a
            // player would come by.
            Put(place.Thing.Position.X - 45, place.Thing.Position.Y + 3);
            Steer(1, 0);
            for (var frame = 0; frame < 240; frame++)
            {
                Frames(1);
                // Filled up each frame, so that a fight or hunger cannot end the swim before the
                // invader is seen.
                Shark.healthPower = Shark.healthPowerMax;
                var body = World.FindAll<AIEnemyPlayers>().Find(one => one.m_superSharkSpawner == place);
                // Only the invader of this place counts, and only while it is inside the picture;
                // a single such frame is enough for a meeting.
                if (body.Alive() && GameLogic.gameCamera!.ScreenWorldBounds.Contains(body.Thing.Position)) seen++;
            }
            if (seen > 0) met++;
        }
        Assert.InRange(met, 8, 10);
    }

    [Fact]
    public void The_players_own_sign_shines_through_the_marks_that_lie_over_it()
    {
        Boot();
        QZM.QZMTool.sharkStats(SharkType.hammerhead).progress.playLocked = false;
        Season.mEnabledInSettings = true;
        Season.TryEnableIt();
        Run("hammerhead", "BasicMap", "ZuzirUzidurizMap");
        var places = Season.SuperSharks.ConvertAll(static one => one.mSpawner!.Thing.Position);
        // Tries X from -500 to 990 in steps of 10 and takes the first that is more than 60 from
        // all places; it throws if there is none.
        var alone = Enumerable.Range(-50, 150).Select(static i => new Vector3(10 * i, -8, 0))
            .First(at => places.TrueForAll(place => MathF.Abs(place.X - at.X) > 60));
        foreach (var at in (Vector3[])[alone, places[0], places[8], places[8] + new Vector3(0, 14, 0)])
        {
            Put(at.X, at.Y);
            Press(Key.M);
            Frames(10);
            var marks = World.FindAll<UIHudMapSharkInvaderObject>();
            var shark = MapCameraController.m_instance!.Get<Camera>()!.WorldToScreen(Shark.position).XY();
            float Away(UIHudMapSharkInvaderObject mark) => Vector2.Distance(mark.Thing.Position.XY(), shark);
            var faded = marks.FindAll(static mark => mark.Get<Group>()!.Opacity < 0.5f);
            Assert.Equal(30, marks.Count);
            Assert.Equal(at != alone, faded.Count > 0);
            // Faded marks may be up to 150 away and clear ones must be at least 45 away; between
            // the two limits either is accepted, since marks differ in how far they reach.
            Assert.All(faded, mark => Assert.InRange(Away(mark), 0, 150));
            Assert.All(marks.Except(faded), mark => Assert.InRange(Away(mark), 45, float.MaxValue));
            Press(Key.M);
            Frames(10);
        }
    }

    [Fact]
    public void An_invader_comes_in_its_time_and_colour_is_celebrated_when_eaten_and_stays_away_for_two_played_minutes()
    {
        Boot();
        QZM.QZMTool.sharkStats(SharkType.tiger).progress.playLocked = false;
        Season.mEnabledInSettings = true;
        Season.TryEnableIt();
        Run("tiger", "BasicMap", "ZuzirUzidurizMap");
        Assert.All(Season.SuperSharks, static one => Assert.Equal(one.mAI, one.mSpawner!.m_archetypeToPrioritize));
        var (first, second) = (Season.GetSuperShark(1)!, Season.GetSuperShark(8)!);
        Assert.False(first.mSpawner!.CanSpawn());
        // Eleven seconds pass the first waiting time, which another test here holds to 10 at most.
        Date.Start = Date.Start.AddSeconds(11);
        var body = Summon(first.mSpawner);
        Assert.Equal(AIGenericFish.PlayerReaction.avoid, body.Get<AIEnemyPlayers>()!.m_playerReaction);
        Assert.Equal(Season.mRunawayStartColor, body.GetBelow<SkinnedView>()!.Material!.GetColour("_Tint"));
        Assert.True(body.Get<InvaderArchetypeFeedbackController>()!.m_archetypeHalo.IsPlaying);
        Eat(body);
        var banner = World.Find<UIHudSharkInvaders>()!;
        Assert.Equal((true, "x1", first.mDef!.GetName()),
            (banner.m_multikillLabel.Thing.IsActive, banner.m_invaderView.m_kills!.Text, banner.m_invaderView.m_name!.Text));

        // It is often what begins a rush.
        var (rush, plate) = (GameLogic.Messages!.m_presetBigGoldRush!, banner.m_playerView.Get<Area>()!);
        GameLogic.Messages.ShowBigGoldRush("黄金狂潮", null);
        Frames(6);
        Assert.True(rush.Thing.IsActive && rush.Thing.Position.Y + 34 < plate.OnCanvas.Y, $"{rush.Thing.Position} {plate.OnCanvas}");

        Eat(Summon(second.mSpawner!));
        // The second kill does not push the first title away; its own follows within the next
        // three seconds.
        Assert.Equal(SharkInvadersManager.TitleOfStreak(1), banner.m_multikillLabel.Text);
        Seconds(3);
        Assert.Equal((true, SharkInvadersManager.TitleOfStreak(2)), (banner.m_multikillLabel.Thing.IsActive, banner.m_multikillLabel.Text));

        Press(Key.M);
        Until(static () => World.FindAll<UIHudMapSharkInvaderObject>().Count == 30);
        Assert.Equal(2, World.FindAll<UIHudMapSharkInvaderObject>().Count(static marker => marker.ScratchAnim.On));
        Frames(2);
        Assert.InRange(World.FindAll<UIHudMapSharkInvaderObject>().Count(static marker => marker.m_name.On), 20, 30);
        // Looks only at overlaps of texts in which a marker's name takes part, and lets other
        // faults of the picture pass.
        static void NoNameLiesOnAnotherText() => Assert.DoesNotContain(Driver.WordsWatch.FaultsNow(),
            static found => found.Fault.StartsWith("Two texts") && found.Fault.Contains("MapSharkInvader/Name"));
        NoNameLiesOnAnotherText();
        var (eye, sign) = (MapCameraController.m_instance!, World.Find("BtnMap")!.FindBelow("PadSign")!.Position);
        foreach (var marker in World.FindAll<UIHudMapSharkInvaderObject>())
        {
            // Finds the point of the sea that now lies where the marker would have to be for its
            // name to cover the button sign. Moving the camera by the difference brings the marker
            // there, the worst spot for its name.
            var below = eye.Get<Camera>()!.ScreenToWorld((sign - marker.m_name.Thing.LocalPosition).WithZ(-eye.Thing.Position.Z));
            eye.Thing.Position += (marker.Get<MapPin>()!.m_point - below).XY0();
            Frames(2);
            NoNameLiesOnAnotherText();
        }
        Assert.False(banner.m_multikillLabel.Thing.IsActive);
        // Forty seconds are reported as paused and must not count: 140 - 40 = 100 is short of two
        // minutes, and 21 more make 121.
        Season.OnGamePlay_GamePlayResumed(40);
        Date.Start = Date.Start.AddSeconds(140);
        Assert.False(first.mSpawner.CanSpawn());
        Date.Start = Date.Start.AddSeconds(21);
        Assert.True(first.mSpawner.CanSpawn());

        // Poison counts like a bite.
        Press(Key.M);
        Seconds(1);
        var third = Season.GetSuperShark(9)!;
        var poisoned = Summon(third.mSpawner!);
        poisoned.Get<AIEnemyPlayers>()!.Kill();
        Assert.True(poisoned.Get<Edible>()!.OnPoisonEnemy());
        Until(() => !poisoned.Alive(), 3);
        Assert.Equal(1, third.mLastRunKills);
    }
}
