/*
 * Plays on the real maps where land, water and air meet, and checks that a shark is neither stuck,
 * thrown about nor lost from the picture. Each test starts a run with a shark and what it wears,
 * puts it in a difficult spot, steers it and compares positions or speeds. Until repeats its
 * condition, and some conditions also steer and refill health, so they act on the game as well as
 * ask it.
 */
using SharkTide.Driver;

namespace SharkTide.GameTests;

/// <summary>Between beach, water and sky the shark goes where it is steered, calmly and in the picture.</summary>
public sealed class ShoreTests : WorldGame
{
    /// <summary>Waterlines of the main map, and on which side of them the sea is.</summary>
    private static readonly (float X, int Sea)[] shores = [(263, 1), (165, -1), (1001, 1), (-350, -1), (1056, -1)];

    [Theory]
    [InlineData("mako")]
    [InlineData("megalodon")]
    public void Who_is_rescued_at_the_waterline_lies_still_and_gets_away(string shark)
    {
        Run(shark);
        var needless = 0f;
        foreach (var (shore, sea) in shores)
        {
            DieOnBeach(shore, sea);
            Shark.ComeBackToLife(false);
            Steer(0, 0);
            // The shark lies for 75 frames, 2.5 seconds, without steering. Its superfluous turning
            // is summed over the shores, and only the average must stay within 45 degrees.
            needless += NeedlessTurning(75);
            var from = Shark.position;
            Steer(sea, 0);
            Seconds(1);
            // Multiplying by the side makes seaward movement positive on both kinds of shore: from
            // 165 to 160 with the sea at -1 gives 5, which is enough.
            Assert.True((Shark.position.X - from.X) * sea > 3, $"from {from} to {Shark.position}");
        }
        Assert.InRange(needless / shores.Length, 0, 45);
    }

    private static void DieOnBeach(float shore, int sea)
    {
        // Starts 10 units out in the sea and swims at the land. For the shore at 165 with the sea
        // at -1 that is x = 155, steering to the right.
        Put(shore + 10 * sea, -1);
        Steer(-sea, 0.4f);
        Until(static () => Shark.isBeached);
        // Lets the beached shark come to rest, so that it dies lying there and not while still
        // sliding.
        Seconds(1);
        Steer(0, 0);
        Shark.healthPower = 0;
        Seconds(0.7f);
        Assert.True(Shark.isDead);
    }

    /// <summary>Degrees by which the nose turns more than it would have to.</summary>
    private static float NeedlessTurning(int frames)
    {
        var (first, nose, turned) = (Shark.Thing.Right, Shark.Thing.Right, 0f);
        for (var i = 0; i < frames; i++)
        {
            Frames(1);
            turned += Maths.AngleBetween(nose, Shark.Thing.Right);
            nose = Shark.Thing.Right;
        }
        // The whole way turned less the angle between start and end. Turning 90 degrees straight
        // round gives 0, while 30 there and 30 back gives 60.
        return turned - Maths.AngleBetween(first, nose);
    }

    /// <summary>The smallest batters its way out.</summary>
    [Fact]
    public void Who_leaps_between_the_houses_of_the_strange_sea_gets_back_into_the_water()
    {
        Run("reef");
        GameCommands.Area("AlienWorld", Frames);
        Put(-2429.5f, 8);
        Until(static () => Shark.isBeached);
        Until(static () =>
        {
            // Refilled whenever the condition is asked, so that hunger does not end the run before
            // the shark has worked itself free.
            Shark.healthPower = Shark.healthPowerMax;
            Steer(-1, -0.5f);
            return Shark.position.Y < -2;
        });
    }

    /// <summary>Snowmen, houses or towers stand in its way, and a swim ring bounces off what is hard.</summary>
    [Theory]
    [InlineData("Arctic", -1386, "reef")]
    [InlineData("Arctic", -1386, "reef", "Donut Float")]
    [InlineData("Arctic", -1386, "kraken", "Donut Float")]
    [InlineData("AlienWorld", -2633, "reef")]
    public void Who_is_stranded_between_obstacles_gets_back_into_the_water(string area, float x, string shark, params string[] wears)
    {
        Run(shark, wears);
        GameCommands.Area(area, Frames);
        Put(x, 9);
        Until(static () => Shark.isBeached);
        Until(static () =>
        {
            Shark.healthPower = Shark.healthPowerMax;
            Steer(1, -0.3f);
            // Two units below the surface counts as back in the water; a splash at the edge does
            // not.
            return Shark.position.Y < -2;
        }, 25);
    }

    [Fact]
    public void A_swim_ring_lets_go_of_the_rock_that_it_was_driven_against()
    {
        Run("reef", "Donut Float");
        // Not each way of touching it holds.
        foreach (var way in new[] { 0.3f, 0.5f, 0.7f, 0.9f })
        {
            Put(-266, -22);
            Frames(6);
            Input.Set("Action", true);
            Steer(-0.9f, way);
            Seconds(3);
            Input.Set("Action", false);
            var from = Shark.position;
            // Exactly the opposite of the way in, and without the action key: the shark must come
            // away by more than 3 units in a second by swimming alone.
            Steer(0.9f, -way);
            Seconds(1);
            Assert.True(Vector3.Distance(from, Shark.position) > 3, $"{way}: from {from} to {Shark.position}");
        }
    }

    [Fact]
    public void A_ball_on_the_beach_does_not_throw_a_stranded_shark_back()
    {
        Run("reef");
        Put(-298, 6);
        Until(static () => Shark.isBeached);
        // The ball lies just ahead of the mouth, in the direction in which the shark is then
        // steered, so the two are bound to touch.
        Templates.Make("creatures/Football", Shark.mouthPoint!.Position.XY0() + new Vector3(1.5f, 0.5f, 0), Quaternion.Identity);
        Steer(1, 0);
        for (var frame = 0; frame < 90; frame++)
        {
            Frames(1);
            // Checked in each of the 90 frames, as a throw back may be brief; a slight recoil of
            // up to 0.5 is allowed.
            Assert.True(Shark.velocity.X > -0.5f, $"{frame} {Shark.velocity}");
        }
    }

    [Theory]
    [InlineData("reef")]
    [InlineData("kraken")]
    public void Who_flies_as_high_as_he_can_stays_in_the_picture(string shark)
    {
        Run(shark, "JetPack");
        Put(0, -6);
        var eye = World.FindByTag("MainCamera")!.Get<Camera>()!;
        Steer(0.1f, 1);
        Input.Set("Action", true);
        for (var i = 0; i < 300; i++)
        {
            (Shark.boostPower, Shark.healthPower) = (100, Shark.healthPowerMax);
            Frames(1);
            // The upper bound below 1 keeps the mouth a little away from the edge, and the check
            // runs throughout the climb because the camera could lag behind at any point.
            Assert.InRange(eye.WorldToView(Shark.mouthPoint!.Position).Y, 0, 0.95f);
        }
        // Boost and health were refilled in each frame, so it is the ceiling of the sky that ends
        // the climb and not an empty bar.
        Assert.InRange(Shark.position.Y, 90, 93);
    }
}
