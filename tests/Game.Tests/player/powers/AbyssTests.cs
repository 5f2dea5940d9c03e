/*
 * Tries powers that swallow, hold or recruit, and the way long bodies bend. The power tests hold
 * the shark in place, put fish or enemies at measured distances, set the power off and read AI
 * state, stun or cause of death some frames later. They also check the way back, since a power
 * that ends or is cut short has to let go of what it held. The tail tests read positions instead,
 * one of them on bare things without a shark.
 */
namespace SharkTide.GameTests;

/// <summary>Void mouth, mind control, recruits and the body of an eel.</summary>
public sealed class AbyssTests : PowerGame
{
    /// <summary>
    /// The two angles bracket the edge of the cone: prey at 30 degrees is taken, prey at 45 is not.
    /// </summary>
    [Theory]
    [InlineData(30, true)]
    [InlineData(45, false)]
    public void The_void_mouth_swallows_a_cone_also_after_a_rescue(float degrees, bool swallows)
    {
        var shark = SwimWithHud(SharkType.vudivuzed);
        FirePower();
        // Dying in the middle of a swallow must switch the suction off, and the second FirePower
        // shows that the power still works after the rescue.
        shark.healthPower = 0;
        Seconds(0.5f);
        Assert.False(shark.vortex!.suctionEnabled);
        shark.ComeBackToLife(false);
        Seconds(2.1f);
        shark.Thing.Teleport(new Vector3(0, -12, 0), Quaternion.Identity);
        Hold(shark);
        // Turning the offset keeps the distance at 11 and changes only the angle; at 30 degrees
        // the tuna lies about 9.5 ahead and 5.5 up.
        var prey = Put("Tuna", shark.position + Vector3.Transform(new Vector3(11, 0, 0), Maths.About(Vector3.UnitZ, degrees)), moves: true);
        FirePower();
        Assert.Equal(swallows, prey.IsVortexStunned);
        Seconds(2.1f);
        if (swallows) Assert.Equal(Edible.DeathCause.VoidMouth, prey.CauseOfDeath);
        Assert.Equal(4, shark.VoidMouthAbility!.VoidMouthMissionTimer, 0.15f);
        Assert.False(shark.vortex.suctionEnabled);
    }

    [Theory]
    [InlineData(SharkType.vudivuzed, AI.State.hitStunned, false)]
    [InlineData(SharkType.abysvaderEdulved, AI.State.lure, true)]
    public void The_radar_holds_until_the_rush_ends(SharkType type, AI.State held, bool keepsLeavers)
    {
        var shark = Hold(SwimWithHud(type));
        Edible At(float x) => Put("Tuna", shark.position + new Vector3(x, 0, 0));
        var (stays, leaves, outside) = (At(-13), At(13), At(-22));
        // A held fish carries one extra child, so the count of children shows whether its mark is
        // on or has been taken off again.
        var parts = stays.Thing.Children.Count;
        bool IsHeld(Edible prey) => prey.AIGenericFish!.state == held;
        StartRush(shark);
        Frames(2);
        Assert.Equal((true, true, false, parts + 1), (IsHeld(stays), IsHeld(leaves), IsHeld(outside), stays.Thing.Children.Count));
        // Five to the left puts one tuna 8 away and the other 18. The far one loses its mark in
        // both rows, but stays lured in the second.
        shark.Thing.Teleport(shark.position + new Vector3(-5, 0, 0));
        Frames(3);
        Assert.Equal((keepsLeavers, parts), (IsHeld(leaves), leaves.Thing.Children.Count));
        EndRush(shark);
        Frames(2);
        Assert.Equal((false, false, parts), (IsHeld(stays), IsHeld(leaves), stays.Thing.Children.Count));
    }

    [Fact]
    public void Three_enemies_change_sides_and_a_lost_one_is_replaced()
    {
        var shark = Hold(SwimWithHud(SharkType.abysvaderEdulved));
        var squad = shark.Thing.GetBelow<EnemyRecruitment>(withInactive: true)!;
        var enemies = Array.ConvertAll([-12, -16, -20, -24], x => Put("EnemySharkReef", shark.position + new Vector3(x, 0, 0)));
        // One enemy gets a second collider, so that touching it twice would show up as a wrong
        // count of recruits.
        enemies[0].Thing.Add<SphereCollider>();
        Frames(2);
        (squad.m_enemyToRecruit, squad.Thing.On) = (enemies[0].TypeID, true);
        Frames(3);
        var pets = World.FindAll<BabyShark>().FindAll(static baby => baby.Thing.Name.Contains("Recruited"));
        var left = Assert.Single(enemies, static enemy => enemy.Alive());
        Assert.Equal((3, AIGenericFish.PlayerReaction.ignore), (pets.Count, left.AIGenericFish!.m_playerReaction));
        // Losing a recruit frees a place, which the fourth enemy, ignored until now, has to fill.
        squad.BabyKilled(pets[0]);
        Frames(2);
        Assert.False(left.Alive());
    }

    [Fact]
    public void The_tail_trails_behind_a_turn_and_comes_back_at_the_distance_of_its_size()
    {
        // The follower is off until its root, part names and spring speed are set, so it does not
        // start without them.
        var (head, eel) = (new Thing("Head"), new Thing("Eel") { On = false }.Add<EelPartFollow>());
        var tail = new Thing("Tail", head, new Vector3(-2, 0, 0));
        (eel.m_root, eel.m_partsNames, eel.springSpeed, eel.Thing.On) = (head, ["Tail"], 5, true);
        Frames(2);
        (head.Rotation, head.LocalScale) = (Maths.About(Vector3.UnitZ, 90), new Vector3(2));
        Frames(1);
        // A stiff tail would be at (0, -4) at once, 2 times the scale of 2 after a quarter turn; a
        // trailing one is still out to the left.
        Assert.True(tail.Position.X < -2);
        Seconds(2);
        Assert.True(Vector3.Distance(new Vector3(0, -4, 0), tail.Position) < 0.05f);
    }

    [Fact]
    public void A_long_shark_shows_its_whole_tail_all_through_a_turn()
    {
        var shark = Swim(SharkType.vudivuzed);
        var (hips, tip) = (shark.Thing.FindBelow("Tail1")!, shark.Thing.FindBelow("TailTip")!);
        Steer(1, 0);
        Seconds(1);
        var length = Vector3.Distance(hips.Position, tip.Position);
        Steer(-1, 0);
        for (var i = 0; i < 30; i++)
        {
            Frames(1);
            // The picture's own turn is applied before depth is dropped, which leaves the length a
            // viewer sees; at least half of the straight length must show.
            var seen = Vector3.Transform(tip.Position - hips.Position, shark.Thing.GetBelow<ShownFlank>()!.PictureTurn);
            Assert.True(seen.XY().Length() > 0.5f * length, $"In frame {i} only {seen.XY().Length():0.0} of {length:0.0} are seen");
        }
    }

    [Fact]
    public void The_dinosaur_sucks_only_with_a_boosting_bite()
    {
        var shark = Hold(Swim(SharkType.dino));
        var far = Put("Tuna", shark.mouthPoint.Position.XY0() + new Vector3(11, 0, 0));
        foreach (var boosts in (bool[])[false, true])
        {
            Input.Set(Key.Space, boosts);
            // The sardine is there to be bitten in both rounds; only the boost differs, so it
            // alone decides whether the far tuna is stunned.
            Put("Sardine", shark.mouthPoint.Position.XY0() + new Vector3(1, 0, 0));
            Frames(6);
            Assert.Equal(boosts, far.IsVortexStunned);
            Seconds(1.5f);
        }
    }
}
