/*
 * Measures how much of the picture is ground when a shark feeds at the floor, and compares the
 * real camera with its straight view. Both shares are averages of the last 30 of 90 frames, after
 * the camera has had 60 to settle.
 */
using SharkTide.Content.world;

namespace SharkTide.GameTests;

/// <summary>What the picture shows of the ground.</summary>
public sealed class OpenViewTests : WorldGame
{
    private readonly Land land = Land.Of("MainMap");

    [Fact]
    public void Whoever_feeds_at_the_floor_still_sees_more_water_than_cut_ground()
    {
        Run("reef");
        foreach (var x in new[] { 100, -220, 225 })
        {
            Put(x, land.FloorEdge(x).Y + 2);
            Steer(0.4f, -1);
            var (straight, real) = (0f, 0f);
            for (var i = 0; i < 90; i++)
            {
                Frames(1);
                if (i < 60) continue;
                straight += GroundAround(GameLogic.gameCamera!.StraightView) / 30;
                real += GroundAround(GameCamera.position.XY()) / 30;
            }
            Assert.True(real < 0.45f && straight > real + 0.05f, $"At {x} it is {real:0.00}, and would be {straight:0.00}");
        }
    }

    private float GroundAround(Vector2 middle)
    {
        var (solid, view) = (0, GameCamera.screenWorldBoundsFast!);
        // Samples the centres of a grid of 20 by 20 fields over the view, from -0.475 to 0.475 of
        // its width and height, and gives back the share that lies in rock.
        for (var i = 0; i < 400; i++)
        {
            var at = new Vector2((i % 20 + 0.5f) / 20 - 0.5f, (i / 20 + 0.5f) / 20 - 0.5f);
            if (land.OpenAt(middle + at * new Vector2(view.w, view.h)) < 0) solid++;
        }
        return solid / 400f;
    }
}
