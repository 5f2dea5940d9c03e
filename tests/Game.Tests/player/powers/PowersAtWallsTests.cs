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
        Until(() =>
        {
            var (nose, view) = (Shark.mouthPoint.Position, GameCamera.screenWorldBoundsFast!);
            Assert.InRange(nose.Y, view.y0, view.y1);
            return !glide.IsCrossing;
        }, 3);
    }

    [Theory]
    [InlineData("hammerheadEvolved"), InlineData("wereshark")]
    public void A_wall_looks_as_breakable_as_it_is_after_a_power(string shark)
    {
        Run(shark);
        var wall = World.Find("Wall_ReefGrotto")!.Get<BreakWallController>()!;
        var stone = wall.Thing.GetBelow<MeshView>()!;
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
