/*
 * Tries the kraken's whip, drill, saw, boat crushing and colour change, alone and on top of one
 * another. Most tests pin the shark with Hold, so that distances to prey stay as set up; those
 * about the saw over land and the boat let it swim. Effects are read from the trigger, the drill
 * objects and the animation state after a set number of frames, so the frame counts are part of
 * what is checked.
 */
using State = AnimControl.State;

namespace SharkTide.GameTests;

public sealed class KrakenTests : PowerGame
{
    [Theory]
    [InlineData(false, State.swim)]
    [InlineData(true, State.saw)]
    public void The_whip_strikes_in_strokes_for_four_seconds(bool rushes, State afterwards)
    {
        var shark = Hold(SwimWithHud(SharkType.kraken, y: -12));
        // The tuna is 7 behind the shark, so the whip has to reach backwards, away from the jaws.
        var (prey, trigger) = (Put("Tuna", shark.position + new Vector3(-7, 0, 0)), shark.WhipOfChaos!.m_whipKillTrigger);
        FirePower();
        if (rushes) StartRush(shark);
        var strokes = 0;
        // Counts the moments at which the trigger goes from off to on. The old value is stored
        // before the frame is stepped, so a trigger that stays on for several frames counts once.
        // 125 frames are a little over four seconds.
        for (var (frame, was) = (0, false); frame < 125; frame++, was = trigger.On, Frames(1)) if (trigger.On && !was) strokes++;
        Assert.InRange(strokes, 7, 9);
        Assert.Equal((Edible.DeathCause.Whip, false, afterwards), (prey.CauseOfDeath, trigger.On, shark.animControl!.state));
    }

    [Fact]
    public void The_drill_comes_and_goes_with_the_boost()
    {
        var shark = Hold(SwimWithHud(SharkType.kraken));
        var tools = shark.Get<KrakenVFXController>()!;
        // The second boost follows 14 frames after a release and is then held for 20 more frames,
        // so the drill must come back and also stay. After a release both collision and mesh must
        // be gone within 14 frames.
        foreach (var (boosts, frames) in new[] { (true, 3), (false, 14), (true, 3), (true, 20), (false, 14) })
        {
            Input.Set(Key.Space, boosts);
            Frames(frames);
            Assert.Equal((boosts, boosts), (tools.m_drillCollision.On, tools.m_drillVfx.GetBelow<MeshView>() != null));
        }
    }

    [Fact]
    public void The_drill_turns_before_the_face()
    {
        var shark = Hold(SwimWithHud(SharkType.kraken));
        Input.Set(Key.Space, true);
        Frames(20);
        foreach (var arm in shark.Get<KrakenVFXController>()!.m_drillVfx.GetAllBelow<MeshView>())
        {
            if (arm.Material == Content.bodies.Bodies.Skin)
                Assert.True(arm.Thing.Position.X + arm.Mesh!.Low.X * arm.Thing.Scale.X > shark.mouthPoint.Position.X);
        }
    }

    [Fact]
    public void The_saw_goes_on_through_prey_and_over_land()
    {
        var shark = SwimWithHud(SharkType.kraken);
        StartRush(shark);
        var prey = Put("Tuna", shark.mouthPoint.Position.XY0());
        Seconds(1);
        Assert.Equal((false, State.saw), (prey.Alive(), shark.animControl!.state));
        // High over the land, where the shark strands; the rush and its saw must outlast that as
        // well as the return to the water.
        shark.Thing.Teleport(new Vector3(60, 7, 0), Quaternion.Identity);
        Seconds(2);
        Assert.True(shark.isBeached);
        shark.Thing.Teleport(new Vector3(0, -8, 0), Quaternion.Identity);
        Seconds(1);
        Assert.Equal((true, State.saw), (shark.IsGoldRush, shark.animControl.state));
    }

    [Theory]
    [InlineData("", false, State.swim)]
    [InlineData("whip", false, State.whip)]
    [InlineData("rush", false, State.saw)]
    [InlineData("vanishes", false, State.swim)]
    [InlineData("drills", true, State.swim)]
    [InlineData("has no room below", true, State.swim)]
    public void A_boat_ahead_is_crushed_and_the_kraken_comes_free(string meanwhile, bool survives, State afterwards)
    {
        // The other start, at X = 33, is the place where the crush is refused for lack of depth.
        var shark = SwimWithHud(SharkType.kraken, meanwhile == "has no room below" ? 33 : -20, -3.5f);
        if (meanwhile == "drills") Input.Set(Key.Space, true);
        Frames(2);
        var boat = Templates.Make("creatures/FishingBoat", shark.position.WithY(0) + new Vector3(11, 0, 0))!;
        // The boost began two frames before the boat came, so three frames suffice to see that
        // drilling rules out the crush; otherwise 18 frames bring the shark into it.
        Frames(meanwhile == "drills" ? 3 : 18);
        Assert.Equal(!survives, shark.animControl!.state == State.boatCrush);
        if (meanwhile == "whip") FirePower();
        if (meanwhile == "rush") StartRush(shark);
        if (meanwhile == "vanishes") boat.RemoveNow();
        // An undisturbed crush gets 26 more frames to finish, while a disturbed one must let go
        // within three.
        Frames(meanwhile == "" ? 26 : 3);
        // Checked in all rows: the shark can be steered, its collider is on and it is back at
        // depth Z = 0.
        Assert.Equal((survives, true, true, 0f), (boat.Alive(), shark.SharkCanMove, shark.CachedCollider!.On, shark.position.Z));
        if (meanwhile != "") Assert.Equal(afterwards, shark.animControl.state);
    }

    [Fact]
    public void Who_makes_it_blush_counts_also_when_eaten_at_once()
    {
        var shark = Hold(SwimWithHud(SharkType.kraken));
        var mission = Deza._Instance._MissionAchievementsManager.SetOf(SharkType.kraken)[2];
        Put("EnemySharkReef", shark.mouthPoint.Position.XY0());
        Seconds(0.3f);
        // One shark out of three gives a third, though it was put right at the mouth and may be
        // eaten before the blush is complete.
        Assert.Equal(1 / 3f, mission.GetPercentageOfCompletionNormalized(), 0.01f);
    }

    [Fact]
    public void It_changes_colour_for_sharks_alone()
    {
        var shark = Hold(SwimWithHud(SharkType.kraken));
        var skin = shark.Get<ChangeSkin>()!;
        // Tuna and enemy are put at the same distance, 5 below and 5 above, so the kind of
        // creature decides and not how near it is.
        Put("Tuna", shark.position + new Vector3(0, -5, 0));
        Seconds(1);
        Assert.True(skin.BlendTextureFinished(0));
        var enemy = Put("EnemySharkReef", shark.position + new Vector3(0, 5, 0));
        Seconds(1);
        Assert.True(skin.BlendTextureFinished(1));
        enemy.Thing.Remove();
        Seconds(1);
        Assert.True(skin.BlendTextureFinished(0));
    }
}
