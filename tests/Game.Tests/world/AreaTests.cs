/*
 * Plays a real run and checks travel between areas, the time limit on a stay, the rescue by
 * portal, the round of the day and the colours of the fog. The constructor starts the run and
 * keeps its area manager and shark in two fields, so a test begins in the middle of a game. Travel
 * makes the whole journey through a vortex, while EnterArea changes the area at once, for tests
 * that look at light or water. Tests move the game on with Frames and then read the state it left,
 * so the frame counts are part of what they check.
 */
using SharkTide.Content.world;
using SharkTide.Driver;
using Area = AreaTransitionManager.Area;
using DayState = NightDatEffect.Environment.DayState;

namespace SharkTide.GameTests;

/// <summary>Areas, their light, and the ways between them, in a real run.</summary>
public sealed class AreaTests : FreshGame
{
    private readonly AreaTransitionManager areas;
    private readonly ZELK.Player shark;

    public AreaTests()
    {
        Input.IsScripted = true;
        GameCommands.Run("reef", [], Frames);
        if (App.paused) GameCommands.Close();
        // The manager and the player are fetched after the run has had 90 frames to start. Both
        // are taken with "!", so a run that failed to start shows up as a null reference here or
        // in the first test step.
        Frames(90);
        (areas, shark) = (AreaTransitionManager.Instance!, GameLogic.player!);
        // Keeps stray damage from ending a test. A test about dying has to switch this off first.
        shark.IsGodMode = true;
    }

    /// <summary>
    /// Opens the vortex at the shark's own position and steps frame by frame until the transition
    /// is gone. The final check makes a journey of more than 90 frames fail here, not in some later
    /// assertion of the caller.
    /// </summary>
    private void Travel(Area to)
    {
        areas.CreateVortexAreaTransition(areas.GetAreaTransition(to), false, shark.position, null).Begin();
        for (var i = 0; i < 90 && areas.currentTransition != null; i++) Frames(1);
        Assert.Null(areas.currentTransition);
    }

    [Fact]
    public void A_visit_that_may_last_only_so_long_ends_where_it_began()
    {
        var left = shark.position;
        Travel(Area.Titanic);
        Assert.Equal(Area.Titanic, areas.currentArea);
        Assert.True(Vector3.Distance(shark.position, areas.GetAreaTransition(Area.Titanic).targetPos) < 3, $"{shark.position}");
        // Equal X and Y scale shows that the journey has not left the shark stretched.
        Assert.Equal(1, shark.Thing.LocalScale.X / shark.Thing.LocalScale.Y, 0.01f);
        // The limit is cut off at 120: 100 + 30 would be 130, yet 120 is read back.
        areas.TimeRestriction = 100;
        areas.TimeRestriction += 30;
        Assert.Equal(120, areas.TimeRestriction);

        // With 0.2 left, the stay runs out early in the 100 frames, and the rest must be enough
        // for the journey home. Health is set low beforehand, so the later check on 80 percent can
        // pass only if the shark was healed.
        areas.TimeRestriction = 0.2f;
        shark.healthPower = 5;
        Frames(100);
        Assert.Equal((Area.MainMap, null), (areas.currentArea, areas.currentTransition));
        Assert.True(Vector3.Distance(shark.position, left) < 4, $"{left} {shark.position}");
        Assert.True(shark.healthPower > shark.healthPowerMax * 0.8f);
        // From home nobody is brought back.
        Assert.False(areas.TryGoBack());
        Assert.Equal(0, Log.ErrorCount);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Whoever_is_saved_by_a_portal_reads_so_and_not_that_he_was_eaten(bool isBitten)
    {
        Travel(Area.VolcanoIsland);
        shark.IsGodMode = false;
        var said = new List<string>();
        // The listener is added after Travel, so that messages of the journey do not count. The
        // list must then hold exactly one text, which also rules out a second message about being
        // eaten.
        GameLogic.Messages!.Announced += said.Add;
        var enemy = Templates.Make("creatures/EnemySharkMegalodon", shark.position + new Vector3(5, 0, 0))!;
        // Two ways to die: a bite far stronger than the shark's health, or health so near zero
        // that it runs out during the next five frames.
        if (isBitten) shark.OnAttackDamage(10000, enemy, default, countBitten: true);
        else shark.healthPower = 0.001f;
        Frames(5);
        Assert.False(shark.isDead);
        Assert.Equal([Localization.Get("IG_TEXTPULSE_SENT_HOME")], said);
    }

    private void EatClockFish()
    {
        // The fish gets one frame in the world before it is bitten. The bite is called directly,
        // so the result does not depend on the shark swimming there.
        var fish = Templates.Make("creatures/ClockFish", shark.position + new Vector3(6, 0, 0))!;
        Frames(1);
        Assert.True(fish.Get<Edible>()!.OnBitten(shark.eater, Edible.KillStyle.instakill, null));
    }

    [Fact]
    public void A_clock_fish_lengthens_a_limited_stay_up_to_its_limit()
    {
        // This way of entering the area leaves no time limit, which reads as 0. The fish must not
        // turn that 0 into a limit.
        GameCommands.Area("VolcanoIsland", Frames);
        EatClockFish();
        Assert.Equal(0, areas.TimeRestriction);
        Travel(Area.VolcanoIsland);
        areas.TimeRestriction = 60;
        EatClockFish();
        // 60 + 10 gives 70, less the one frame that passes before the bite.
        Assert.InRange(areas.TimeRestriction, 69, 70);
        // 85 + 10 would be 95, but the limit here ends at 90. The bite comes after the frame, so
        // the value is exact.
        areas.TimeRestriction = 85;
        EatClockFish();
        Assert.Equal(90, areas.TimeRestriction);
    }

    /// <summary>
    /// Looks up the land by the name of the area and measures at the X and Y of the arrival point.
    /// More than 5 must be open there, for each transition the manager knows.
    /// </summary>
    [Fact]
    public void Whoever_arrives_is_in_open_water() => Assert.All(areas.m_areaTransitions,
        static way => Assert.True(Land.Of(way.area.ToString()).OpenAt(new Vector2(way.targetPos.X, way.targetPos.Y)) > 5, $"{way.area}"));

    [Fact]
    public void What_belongs_to_several_areas_is_there_in_each_of_them()
    {
        var gulls = new Thing("Gulls");
        gulls.Add<AreasTransitionListener>().m_enabledAreas = [Area.Titanic, Area.Arctic];
        // The run is still in the main map, which is not in the list, so the listener has to
        // switch the gulls off before the journey switches them on.
        Frames(2);
        Assert.False(gulls.On);
        Travel(Area.Titanic);
        Assert.True(gulls.On);
    }

    [Fact]
    public void On_the_way_nothing_is_won_and_nobody_dies()
    {
        var size = shark.Thing.LocalScale;
        // The vortex lies 12 deeper in Z than the shark. Thirty frames later the shark must
        // therefore have left the plane Z = 0 and be smaller than before.
        areas.CreateVortexAreaTransition(areas.GetAreaTransition(Area.Titanic), true, shark.position + new Vector3(4, 1, 12), null).Begin();
        Frames(30);
        Assert.True(shark.position.Z > 1 && shark.Thing.LocalScale.X < size.X, $"{shark.position} {shark.Thing.LocalScale}");
        // Stops at the change of area and not at the end of the transition, so that time is added
        // as early as possible. Even then the limit stays at 120.
        for (var i = 0; i < 90 && areas.currentArea != Area.Titanic; i++) Frames(1);
        areas.TimeRestriction += 30;
        Assert.Equal(120, areas.TimeRestriction);
        for (var i = 0; i < 90 && areas.currentTransition != null; i++) Frames(1);
        // Exact equality: depth and size must be put back, not merely come close.
        Assert.Equal((0f, size), (shark.position.Z, shark.Thing.LocalScale));

        Assert.True(areas.TryGoBack());
        Frames(5);
        // Health falls to zero while the way home is already under way. A second TryGoBack must
        // again return true, fill the health up and leave the transition leading to the main map.
        shark.healthPower = 0;
        Assert.True(areas.TryGoBack());
        Assert.Equal((shark.healthPowerMax, Area.MainMap), (shark.healthPower, areas.currentTransition!.area));
        Assert.Equal(0, Log.ErrorCount);
    }

    [Fact]
    public void In_the_first_pictures_of_a_run_the_shark_does_not_fly_in()
    {
        var way = 0f;
        // Keeps the largest lag of the skin over all pictures of the new run; pictures without a
        // player count as 0. The lower bound of 0.01 below proves that something was measured,
        // since a view that was not found would give 0.
        Stage.Remembered += _ => way = MathF.Max(way, GameLogic.player?.Thing.GetBelow<SkinnedView>()?.LagAt(0).Length() ?? 0);
        GameCommands.Run("mako", [], Frames);
        Assert.InRange(way, 0.01f, 1);
    }

    [Fact]
    public void Behind_the_results_the_camera_arrives_with_the_shark()
    {
        areas.CreateVortexAreaTransition(areas.GetAreaTransition(Area.Titanic), false, shark.position, null).Begin();
        Frames(5);
        // The run is quit five frames into the journey. The transition has to go on behind the
        // results screen and take the camera along.
        UIHudManager.Instance!.QuitRun();
        for (var i = 0; i < 90 && areas.currentArea != Area.Titanic; i++) Frames(1);
        Assert.Equal("ResultsScreen", GameCommands.State);
        Assert.InRange(GameCamera.positionX - shark.position.X, -15, 15);
    }

    [Fact]
    public void A_few_shafts_of_light_fill_the_whole_sea()
    {
        shark.Thing.Teleport(new Vector3(-60, -8, 0));
        GameLogic.gameCamera!.Snap();
        Frames(10);
        shark.Thing.Teleport(new Vector3(60, -8, 0));
        GameLogic.gameCamera.Snap();
        Frames(10);
        // Counts the shafts between the left and right edge of the keep-alive bounds after a move
        // of 120. Too few would leave gaps, too many would mean that they gather in one place.
        var near = GameLogic.gameCamera.KeepAliveWorldBounds;
        // Those that were never seen wait where they are.
        var follow = World.FindAll<GodRay>().FindAll(ray => ray.Thing.Position.X >= near.x0 && ray.Thing.Position.X <= near.x1);
        Assert.InRange(follow.Count, 9, 16);
    }

    [Fact]
    public void Days_pass_and_other_areas_have_their_own()
    {
        var days = NightDatEffect.Instance!;
        var told = new List<DayState>();
        days.OnPhaseDayChanged += told.Add;
        days.ChangeStateDay(DayState.Morning);
        // Transition and periods are made so short that a whole round fits into the 60 frames
        // below.
        days.m_transitionDuration = 0.2f;
        for (var i = 0; i < 4; i++) days.m_environments[0].m_dayPeriods[i].m_duration = 0.2f;
        Frames(8);
        days.ChangeStateDay(DayState.Evening);
        // Evening is expected first although the list is emptied after the call, so the event has
        // to come from the frames that follow.
        told.Clear();
        Frames(60);
        Assert.Equal([DayState.Evening, DayState.Night, DayState.Sunrise, DayState.Morning], told.GetRange(0, 4));

        // Holds the phase of the day. The 20 frames let a change that has begun come to its end,
        // so that the picture taken as "at home" stays the same.
        days.m_permanent = true;
        Frames(20);
        var surface = World.Find("Water")!.Get<View>()!.Material!;
        var atHome = surface.GetPicture("_MainTex");
        told.Clear();
        areas.EnterArea(Area.Titanic);
        Assert.NotEqual(atHome, surface.GetPicture("_MainTex"));
        areas.EnterArea(Area.VolcanoIsland);
        areas.EnterArea(Area.MainMap);
        // One message for each area entered: Night for the Titanic, Morning for the volcano, and
        // at home the phase that was held.
        Assert.Equal([DayState.Night, DayState.Morning, days.DayPhase()], told);
        Assert.Equal(atHome, surface.GetPicture("_MainTex"));
    }

    /// <summary>
    /// The rows stand at the edges of the periods: 17 is still Morning and 18 already Evening, 5 is
    /// still Night and 6 already Sunrise.
    /// </summary>
    [Theory]
    [InlineData(5, DayState.Night)]
    [InlineData(6, DayState.Sunrise)]
    [InlineData(8, DayState.Morning)]
    [InlineData(17, DayState.Morning)]
    [InlineData(18, DayState.Evening)]
    [InlineData(20, DayState.Night)]
    public void A_run_begins_at_the_hour_outside(int hour, DayState phase) =>
        Assert.Equal((int)phase, NightDatEffect.PeriodAt(hour));

    [Fact]
    public void Water_darkens_in_four_bands()
    {
        var fog = World.Find<FogController>()!;
        var info = fog.GetCurrentAreaFogInfo()!;
        // Moves just the camera and updates the fog by hand, without a frame that could move the
        // camera again. The 15 added to the fog's start equals the camera's distance from the
        // plane Z = 0.
        void Check(float height, Colour wanted)
        {
            GameLogic.gameCamera!.Thing.Position = new Vector3(0, height, -15);
            fog.ForceUpdate();
            Assert.Equal(wanted, Stage.Globals.FogColour);
            Assert.Equal((info.m_fogStart + 15, 175f), (Stage.Globals.FogStart, Stage.Globals.FogEnd));
        }
        Check(3, info.m_waterLevelFogColor);
        Check(-50, info.m_waterMediumFogColor);
        Check(-100, info.m_waterDeeperFogColor);
        // Half way between two bands the colour is an even mix of both; at -300 it has fully
        // become that of the deep sea.
        Check(-170, Colour.Lerp(info.m_waterDeeperFogColor, info.m_deepSeaFogColor, 0.5f));
        Check(-300, info.m_deepSeaFogColor);
    }

    [Fact]
    public void However_soon_a_ghosts_rushes_follow_each_other_water_and_sky_change_smoothly()
    {
        GameCommands.Run("ghost", [], Frames);
        Frames(30);
        var sky = World.Find<SkyPlane>()!;
        // The rushes of 4 frames turn the change round half way. Alpha may move by 0.1 a frame, so
        // 4 frames reach 0.4 at most, while 20 are enough for the full way and must end at exactly
        // 1 or 0.
        foreach (var (isRush, frames) in new[] { (true, 20), (false, 4), (true, 4), (false, 20) })
        {
            GameLogic.player!.IsGoldRush = isRush;
            for (var frame = 0; frame < frames; frame++)
            {
                var (water, veil) = (Stage.Globals.FogColour, sky.m_ghoulRushColor.A);
                Frames(1);
                var now = Stage.Globals.FogColour;
                Assert.InRange(MathF.Abs(now.R - water.R) + MathF.Abs(now.G - water.G) + MathF.Abs(now.B - water.B), 0, 0.2f);
                Assert.InRange(MathF.Abs(sky.m_ghoulRushColor.A - veil), 0, 0.1f);
            }
            if (frames == 20) Assert.Equal(isRush ? 1 : 0, sky.m_ghoulRushColor.A, 3);
        }
    }

    [Fact]
    public void A_shark_that_colours_its_water_does_so_in_every_area()
    {
        var fog = World.Find<FogController>()!;
        Members.Write("Player.m_canTintWater", "true");
        foreach (var (area, height) in new[] { (Area.Arctic, -10f), (Area.MainMap, 6f), (Area.MainMap, -10f) })
        {
            // A kinematic body stays at the height it is put at, so the 12 frames see the intended
            // side of the surface.
            shark.Get<Body>()!.Kinematic = true;
            shark.Thing.Teleport(new Vector3(-70, height, 0));
            areas.EnterArea(area);
            Frames(12);
            var info = fog.GetCurrentAreaFogInfo()!;
            Assert.Equal((area, height > 0), (info.m_area, fog.m_isOutOfWater));
            // The fog has the shark's colour below the surface and not above it. The last row goes
            // back down in the same area, so the tint must also return.
            Assert.Equal(height < 0, info.m_waterLevelFogColor == shark.SurfaceWaterColor);
        }
    }
}
