/*
 * Checks the wereshark's change between shark and wolf, and what health, size, rush and death do
 * around it. The tests do not wait for a real night: they call OnPhaseDayChanged on the controller
 * and let time run, 0.7 seconds being enough for one change to finish. Checks made sooner, after a
 * few frames, meet the change half done, and several tests interrupt it there on purpose.
 */
using System.Linq;
using SharkTide.Content.spawning;
using DayState = NightDatEffect.Environment.DayState;

namespace SharkTide.GameTests;

public sealed class WeresharkTests : PowerGame
{
    [Fact]
    public void Night_brings_the_wolf_with_the_health_it_had_and_morning_the_shark()
    {
        var shark = Hold(SwimWithHud(SharkType.wereshark));
        var forms = shark.WeresharkController!;
        var changes = 0;
        forms.OnFinishTransformation += () => changes++;
        // The rows run in order on one shark and the last number adds up. The second Night finds a
        // wolf already, so the count stays at 1 until Morning makes it 2.
        foreach (var (phase, wolf, playsAs, most, count) in new[]
        {
            (DayState.Evening, false, SharkType.tiger, 125, 0), (DayState.Night, true, SharkType.megalodon, 170, 1),
            (DayState.Night, true, SharkType.megalodon, 170, 1), (DayState.Morning, false, SharkType.tiger, 125, 2),
        })
        {
            // Set again before each phase. Health must carry over as a number and not as a share:
            // 100 of 125 would otherwise become 136 of 170 at night.
            shark.healthPower = 100;
            forms.OnPhaseDayChanged(phase);
            Seconds(0.7f);
            Assert.Equal((wolf, wolf, !wolf), (shark.IsWolf, forms.m_wereshark_wolf.On, forms.m_wereshark_shark.On));
            Assert.Equal((playsAs, most, count), (App.sharkStats.currentGameplaySharkType, (int)shark.healthPowerMax, changes));
            Assert.InRange(shark.healthPower, 90, 100);
        }
    }

    [Fact]
    public void An_hour_that_changes_again_during_the_change_still_has_its_shape()
    {
        var forms = SwimWithHud(SharkType.wereshark).WeresharkController!;
        foreach (var (phase, next) in new[] { (DayState.Morning, DayState.Night), (DayState.Night, DayState.Morning) })
        {
            forms.OnPhaseDayChanged(phase);
            Seconds(0.7f);
            // Two reversals within one change: for the night row the calls are Night, Morning,
            // Night, and the last one has to win.
            forms.OnPhaseDayChanged(next);
            Frames(5);
            forms.OnPhaseDayChanged(phase);
            Seconds(1.2f);
            Assert.Equal(phase == DayState.Night, forms.IsWolf);
        }
    }

    /// <summary>
    /// With 0 the rush is running before dawn comes; with 0.3 it starts while the wolf is still
    /// changing back.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.3f)]
    public void The_slow_moon_rush_ends_at_dawn_also_when_it_begins_during_the_change(float beginsAfterDawn)
    {
        var shark = SwimWithHud(SharkType.wereshark);
        shark.WeresharkController!.OnPhaseDayChanged(DayState.Night);
        Seconds(0.7f);
        if (beginsAfterDawn == 0) StartRush(shark);
        shark.WeresharkController!.OnPhaseDayChanged(DayState.Morning);
        Seconds(beginsAfterDawn);
        if (beginsAfterDawn > 0) StartRush(shark);
        Seconds(1.5f);
        Assert.False(shark.IsWolf);
        Assert.True(shark.IsGoldRush);
        // Only the slow motion ends with the wolf. The rush itself goes on, as the line above
        // shows, but at normal speed.
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void The_wolf_eats_grows_as_a_wolf_and_dies()
    {
        var shark = Hold(SwimWithHud(SharkType.wereshark));
        shark.WeresharkController!.OnPhaseDayChanged(DayState.Night);
        Seconds(0.7f);
        var prey = Put("Tuna", shark.mouthPoint.Position.XY0() + new Vector3(0.8f, 0, 0));
        Seconds(2);
        Assert.False(prey.Alive());
        shark.growthFactor = 1;
        Frames(2);
        // These are the figures of the fully grown wolf, so growth must be applied to the form
        // that is worn at the moment.
        Assert.Equal((10f, 400f), (App.sharkStats.sharkSize, shark.healthPowerMax));
        shark.healthPower = 0;
        Seconds(2.5f);
        Assert.Equal(ZELK.Player.DeathState.waiting, shark.deathState);
    }

    [Fact]
    public void A_grown_wolf_can_leap_to_the_moon_which_shields_it()
    {
        // Read from the game's own spawn data, so the test fails if the moon is moved out of the
        // wolf's reach.
        var height = DataFile.RecordsBelow<SpawnRow>("spawning/places").First(static row => row.creature == "SkyMoon").Points().First().Y;
        var shark = SwimWithHud(SharkType.wereshark, y: -20);
        shark.WeresharkController!.OnPhaseDayChanged(DayState.Night);
        Seconds(0.7f);
        shark.growthFactor = 1;
        Steer(0, 1);
        Input.Set(Key.Space, true);
        // Waits until the leap has passed a height of 5, so that the moon is put above the place
        // where the wolf really comes up. The limit of 150 frames ends a failed leap.
        for (var i = 0; i < 150 && shark.position.Y < 5; i++) Frames(1);
        Put("SkyMoon", new Vector3(shark.position.X, height, 0));
        var highest = 0f;
        for (var i = 0; i < 120 && !shark.MoonShieldActive; i++)
        {
            Frames(1);
            highest = MathF.Max(highest, shark.position.Y);
        }
        Assert.True(shark.MoonShieldActive, $"The moon hangs at {height}, and the wolf came up to {highest}");
    }

    [Fact]
    public void Who_dies_in_the_change_stays_a_shark()
    {
        var shark = SwimWithHud(SharkType.wereshark);
        shark.WeresharkController!.OnPhaseDayChanged(DayState.Night);
        Frames(5);
        // Dies five frames into the change. By 0.7 seconds a living shark would be a wolf; this
        // one must keep its shape and its death animation.
        shark.healthPower = 0;
        Seconds(0.7f);
        Assert.Equal((false, AnimControl.State.die), (shark.IsWolf, shark.animControl!.state));
    }
}
