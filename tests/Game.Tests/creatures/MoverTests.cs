/*
 * Drives movement controls on bare things that have a body, a collider and an AnimControl but no
 * mind. The tests therefore give the orders themselves, and repeat them before every frame. Rock
 * lays the ground for the crabs, while bather and jet ski need just the water, whose surface is
 * near height 0.
 */
namespace SharkTide.GameTests;

/// <summary>Creatures that do not swim like fish: crabs, bathers, and what rides on the waves.</summary>
public sealed class MoverTests : FreshGame
{
    /// <summary>
    /// Switched on last, so that the mover finds its body, collider and AnimControl when it starts;
    /// two frames then let it find its ground.
    /// </summary>
    private static T Make<T>(Vector3 at) where T : MovementControl, new()
    {
        var thing = new Thing(typeof(T).Name, null, at) { On = false, Layer = GameLayers.PassableEnemy };
        thing.Add<Body>().FreezePosition = Axes.Z;
        thing.Add<SphereCollider>().Radius = 0.4f;
        thing.Add<AnimControl>();
        var mover = thing.Add<T>();
        thing.On = true;
        Frames(2);
        return mover;
    }

    /// <summary>
    /// The height is that of the middle: top and bottom lie 1 above and below it.
    /// </summary>
    private static void Rock(float y)
    {
        var rock = new Thing("rock", null, new Vector3(0, y, 0)).Add<BoxCollider>();
        rock.Size = new Vector3(40, 2, 4);
    }

    [Theory]
    [InlineData(-12, -10.6f, CrabMovementControl.GroundState.floor)]
    [InlineData(-4, -5.4f, CrabMovementControl.GroundState.ceiling)]
    public void Crabs_walk_on_floors_and_under_ceilings(float rock, float height, CrabMovementControl.GroundState ground)
    {
        Rock(rock);
        // The rock's face is 3 away in both rows. The crab rests its radius of 0.4 from it: -11 +
        // 0.4 = -10.6 on the floor, -5 - 0.4 = -5.4 under the ceiling.
        var crab = Make<CrabMovementControl>(new Vector3(0, -8, 0));
        Assert.Equal(ground, crab.groundState);
        for (var i = 0; i < 90; i++)
        {
            crab.MoveTowardsPointX(6);
            Frames(1);
            Assert.Equal(height, crab.Thing.Position.Y, 1);
        }
        Assert.True(crab.atTargetPoint);
        Assert.Equal(6, crab.Thing.Position.X, 0.2f);
        // Under a ceiling it hangs upside down.
        Assert.Equal(ground == CrabMovementControl.GroundState.floor ? 1 : -1, crab.Thing.Up.Y, 2);
    }

    [Fact]
    public void A_crab_over_the_edge_falls_to_the_next_floor()
    {
        Rock(-20);
        var crab = Make<CrabMovementControl>(new Vector3(0, -12, 0));
        // Put back, as the frames in Make may have moved it. The floor's top at -19 is now 7 away,
        // and it falls to -19 + 0.4 = -18.6.
        crab.Thing.Position = new Vector3(0, -12, 0);
        Frames(2);
        Assert.Equal(CrabMovementControl.GroundState.fall, crab.groundState);
        Seconds(3);
        Assert.Equal((CrabMovementControl.GroundState.floor, -18.6f), (crab.groundState, MathF.Round(crab.Thing.Position.Y, 1)));
    }

    [Fact]
    public void A_bather_swims_there_and_keeps_to_the_surface()
    {
        var bather = Make<SwimmerMovementControl>(new Vector3(0, 2, 0));
        for (var i = 0; i < 150; i++)
        {
            bather.MoveTowardsXPos(-5);
            bather.MoveTowardsYPos(-0.3f, false);
            Frames(1);
            // By then it has turned to face left, long before it arrives.
            if (i == 20) Assert.Equal(-1, bather.Thing.Right.X, 1);
        }
        Assert.Equal(-0.3f, bather.Thing.Position.Y, 1);
        Assert.Equal(-5, bather.Thing.Position.X, 0.2f);
    }

    [Fact]
    public void What_rides_on_the_waves_bobs_drives_and_turns()
    {
        var ski = Make<JetSkiMovementControl>(new Vector3(0, 3, 0));
        ski.Get<Body>()!.Drag = 1;
        // Lets the ski drop from 3 and get up speed, so that the fall does not count as bobbing
        // below.
        for (var i = 0; i < 150; i++) { ski.MoveTowardsVelocityX(-6); Frames(1); }
        // Both start beyond the far end of the other, so the first height replaces them.
        var (least, most) = (9f, -9f);
        for (var i = 0; i < 90; i++)
        {
            ski.MoveTowardsVelocityX(-6);
            Frames(1);
            (least, most) = (MathF.Min(least, ski.Thing.Position.Y), MathF.Max(most, ski.Thing.Position.Y));
        }
        Assert.InRange(most - least, 0.2f, 4);
        Assert.InRange(least, -2, 0.5f);
        // Drag holds it below the speed asked for, so the range is wide on that side.
        Assert.InRange(ski.Get<Body>()!.Velocity.X, -7, -2);
        Assert.Equal(-1, ski.Thing.Right.X, 2);
    }
}
