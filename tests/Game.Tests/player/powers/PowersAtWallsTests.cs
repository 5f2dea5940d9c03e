/*
 * Takes sharks through the real map and checks powers against its rock: walls that break, glides
 * that end in open water, dashes that stay above the floor. Run loads the shark, Put places it,
 * and Steer with the Action input drives it. Where the shark may be is judged by Land.OpenAt,
 * which is above zero in open water and below zero in rock. The last test compares how a wall
 * looks with what it allows.
 */
using SharkTide.Content.world;

namespace SharkTide.GameTests;

public sealed class PowersAtWallsTests : WorldGame
{
    [Theory]
    [InlineData("vizizader"), InlineData("hammerheadEvolved")]
    public void Beam_and_head_shield_break_a_wall_without_boost(string shark)
    {
        Run(shark);
        Put(-100, -47.5f);
        var wall = World.Find("Wall_ReefGrotto")!.Get<BreakWallController>()!;
        Steer(-1, 0.1f);
        Seconds(0.8f);
        // Swimming against the wall for 0.8 seconds must not break it, otherwise the power would
        // prove nothing.
        Assert.False(wall.IsDestroyed);
        if (Shark.IsVizizader) PowerGame.FirePower();
        else PowerGame.StartRush(Shark);
        Until(() => wall.IsDestroyed, 3);
    }

    [Theory]
    [InlineData(0), InlineData(1)]
    public void A_ghost_stays_in_the_picture_on_its_way_through_rock(float growth)
    {
        Run("ghost");
        Shark.growthFactor = growth;
        Put(-44, -14);
        Frames(20);
        Steer(0.35f, -1);
        Frames(10);
        Input.Set("Action", true);
        var glide = (ZELK.CrossWallsAbility)Shark.Ability!;
        Until(() => glide.IsCrossing, 4);
        // The condition doubles as a check: at every poll of the crossing the nose must be between
        // the lower and upper edge of the view.
        Until(() =>
        {
            var (nose, view) = (Shark.mouthPoint.Position, GameCamera.screenWorldBoundsFast!);
            Assert.InRange(nose.Y, view.y0, view.y1);
            return !glide.IsCrossing;
        }, 3);
    }

    /// <summary>Three weak walls that reach into the rock beside them, and a slanted floor.</summary>
    [Theory]
    [InlineData(1263.7f, -152.7f, 139), InlineData(369.4f, -117.9f, 108), InlineData(905.7f, -288.2f, 185), InlineData(906.7f, -307.6f, 225)]
    public void A_ghost_never_comes_out_within_rock(float x, float y, float degrees)
    {
        Run("ghost");
        Put(x, y);
        // Body and stick get the same direction, for example 139 degrees gives about (-0.75,
        // 0.66), so the glide starts without a turn.
        Shark.Thing.Teleport(new Vector3(x, y, 0), Maths.About(Vector3.UnitZ, degrees));
        Steer(MathF.Cos(degrees / Maths.ToDegrees), MathF.Sin(degrees / Maths.ToDegrees));
        Input.Set("Action", true);
        Seconds(0.4f);
        Input.Set("Action", false);
        // Also met when no crossing has begun or the ability is another one; what counts is that
        // none is under way when the place is judged.
        Until(static () => Shark.Ability is not ZELK.CrossWallsAbility { IsCrossing: true }, 3);
        Frames(5);
        Assert.True(Land.Of("MainMap").OpenAt(Shark.position.XY()) > 0, $"{Shark.position}");
    }

    /// <summary>Its nose comes to hang over a ridge, whose far slope faces away from the rest of it.</summary>
    [Fact]
    public void A_dash_never_leads_through_the_floor()
    {
        Run("zadirevo");
        Shark.growthFactor = 1;
        Put(590, -209.27f);
        Frames(10);
        Steer(0.2255f, -0.974f);
        Input.Set("Action", true);
        // Checked after each of the 150 frames, as a shark that slips through the floor could be
        // back in open water by the end.
        for (var frame = 0; frame < 150; frame++)
        {
            Frames(1);
            Assert.True(Land.Of("MainMap").OpenAt(Shark.position.XY()) > 0, $"{Shark.position}");
        }
    }

    [Fact]
    public void Whoever_lies_deep_in_rock_is_soon_back_in_the_water()
    {
        Run("reef");
        Put(590, -209);
        Seconds(1.5f);
        // 13 further down, deep in the rock; the next check makes sure of that before the rescue
        // is awaited.
        Put(590, -222);
        Assert.True(Land.Of("MainMap").OpenAt(Shark.position.XY()) < -3);
        Until(static () => Land.Of("MainMap").OpenAt(Shark.position.XY()) > 1, 5);
        AssertSwims();
    }

    [Theory]
    [InlineData("hammerheadEvolved"), InlineData("wereshark")]
    public void A_wall_looks_as_breakable_as_it_is_after_a_power(string shark)
    {
        Run(shark);
        var wall = World.Find("Wall_ReefGrotto")!.Get<BreakWallController>()!;
        var stone = wall.Thing.GetBelow<MeshView>()!;
        // Waits for the blend to settle, then compares it with the wall's own answer: 0 for
        // breakable, 1 for not. Called again after each change, so no expected value has to be
        // written down for either shark.
        void Look()
        {
            Seconds(1.2f);
            Assert.Equal(wall.CanBeDestroyed(Shark.SharkType) ? 0 : 1, stone.OwnMaterial.GetNumber("_BlendValue"));
        }
        Look();
        PowerGame.StartRush(Shark);
        Look();
        PowerGame.EndRush(Shark);
        Look();
        // Night and morning reach the wereshark alone; for the hammerhead these looks just confirm
        // that nothing changes.
        Shark.WeresharkController?.OnPhaseDayChanged(NightDatEffect.Environment.DayState.Night);
        Look();
        Shark.WeresharkController?.OnPhaseDayChanged(NightDatEffect.Environment.DayState.Morning);
        Look();
        Assert.True(wall.CanBeDestroyed(Shark.SharkType));
        wall.DestroyWall(default);
        Frames(1);
        Assert.True(ShaderManager.IsAlphaVariant(World.Find<FallingRock>()!.Thing.GetBelow<View>()!.Material));
    }
}
