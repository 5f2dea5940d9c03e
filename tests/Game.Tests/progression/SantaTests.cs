/*
 * Checks the flying Santa, from his bombs, worth and rocket to the count of Santas in the scene,
 * and the cannon that is named after him. Most tests let Hovering make one above the shark who
 * does not wander, then step the frames by hand, so their numbers depend on how many frames have
 * passed since he was made. The count m_santasInScene is shared by all of them and has to return
 * to 0 when he goes.
 */
namespace SharkTide.GameTests;

public sealed class SantaTests : Lab
{
    /// <summary>
    /// Five above the surface and without any wandering, so he stays over the shark and his bombs
    /// fall near it.
    /// </summary>
    private AIRocketSanta Hovering()
    {
        var santa = Templates.Make("creatures/RocketSanta", shark.position.WithY(5))!.Get<AIRocketSanta>()!;
        santa.m_wanderRangeX = 0;
        return santa;
    }

    [Fact]
    public void His_first_bomb_falls_a_second_after_the_doors_open_and_hurts_a_shark_at_the_surface()
    {
        Hovering();
        // No bomb after 28 frames and exactly one after 34, which pins the first drop to those
        // six.
        Frames(28);
        Assert.Empty(World.FindAll<AIRocketSanta_Bomb>());
        Frames(6);
        var bomb = Assert.Single(World.FindAll<AIRocketSanta_Bomb>());
        Seconds(3);
        Assert.InRange(bomb.Thing.Position.Y, -4, 0);
        var health = shark.healthPower;
        // Half a unit below the bomb, near enough for it to go off.
        shark.Thing.Teleport(bomb.Thing.Position - Vector3.UnitY * 0.5f);
        Frames(10);
        Assert.True(!bomb.Alive() && shark.healthPower < health - 5, $"{shark.healthPower} of {health}");
    }

    [Theory]
    [InlineData(2, 50)]
    [InlineData(5.5f, 75)]
    [InlineData(9, 100)]
    public void He_is_worth_more_the_higher_he_is_and_his_rocket_explodes(float height, int points)
    {
        var santa = Hovering().Get<Edible>()!;
        Frames(3);
        santa.Thing.Teleport(santa.position.WithY(height));
        Assert.Equal((points, 1), (santa.GetPointsForKillingInCurrentState(), AIRocketSanta.m_santasInScene));
        // The sound has to be on before the bite, as IsHeard is asked about it afterwards.
        App.soundPlayer.IsSoundMuted = false;
        Assert.True(Bite(santa, Edible.KillStyle.instagibs));
        Frames(3);
        Assert.True(IsHeard(Sfx.sfx_SantaDeath));
        Assert.Equal((0, 0), (World.FindAll<AIRocketSanta_Rocket>().Count, AIRocketSanta.m_santasInScene));
        Assert.NotEmpty(World.FindAll<Exploder>());
    }

    [Fact]
    public void A_reef_shark_that_leaps_at_him_gets_him_within_a_few_tries()
    {
        var santa = Templates.Make("creatures/RocketSanta", shark.position.WithY(5))!.Get<Edible>()!;
        var (tries, isRising, highest) = (0, false, 0f);
        for (var i = 0; i < 60 * 30 && santa.Alive() && !santa.isDying; i++)
        {
            shark.healthPower = shark.healthPowerMax;
            highest = MathF.Max(highest, shark.position.Y);
            // A leap begins below -7 with more than 80 boost and ends above the surface; until
            // then the shark dives towards -8 and drifts under him.
            if (shark.position.Y > 0) isRising = false;
            else if (!isRising && shark.position.Y < -7 && shark.boostPower > 80) (isRising, tries) = (true, tries + 1);
            var toHim = (santa.position - shark.position).XY();
            var way = isRising ? toHim.Unit() : new Vector2(MathF.Sign(toHim.X) * 0.5f, shark.position.Y > -8 ? -1 : 0);
            Input.Set(Stick.LeftX, way.X);
            Input.Set(Stick.LeftY, way.Y);
            Input.Set("Action", isRising);
            Frames(1);
        }
        Assert.True(!santa.Alive() || santa.isDying, $"{tries} leaps of up to {highest} metres");
    }

    [Fact]
    public void One_who_is_removed_before_his_first_frame_was_never_counted()
    {
        Hovering().Thing.RemoveNow();
        Assert.Equal(0, AIRocketSanta.m_santasInScene);
    }

    [Fact]
    public void The_cannon_shoots_what_swims_ahead_after_its_pause()
    {
        Templates.Make("Prefabs/Accessories/PF_SantaCannon", shark.position + Vector3.UnitY);
        var prey = Prey("XmasPresent", shark.position + new Vector3(10 * shark.Thing.LocalScale.X, 1, 0));
        Seconds(4.5f);
        // Still alive after 4.5 seconds and gone after 8, so the cannon waits before it fires.
        Assert.True(prey.Alive());
        Seconds(3.5f);
        Assert.False(prey.Alive());
    }
}
