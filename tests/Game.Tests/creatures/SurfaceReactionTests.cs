/*
 * Plays out encounters at the surface between the shark and people, riders, birds and boats, and
 * asks what has become of them within a time limit. Survivors runs one kind of harm over the prey
 * list, one creature after another, and returns those that IsEaten does not report in time. The
 * remaining tests place a single creature or boat and watch it.
 */
namespace SharkTide.GameTests;

/// <summary>People, riders and birds under the shark's vortex, lure and fire.</summary>
public sealed class SurfaceReactionTests : GearGame
{
    private static readonly string[] prey =
    [
        "SwimmerMale", "Surfer", "TubeMan", "FishermanRegular", "HarpoonMan", "SharkFinningMan", "Penguin",
        "TitanicShipwreckedMale", "ThiefElf", "JetSki", "Paraglider", "Helicopter", "Pelican",
    ];

    private static bool IsEaten(Edible one) => !one.Alive() || one.isDying;

    private static List<string> Survivors(Action<Edible> harm, float x)
    {
        var survivors = new List<string>();
        foreach (var name in prey)
        {
            var one = Put(name, new Vector3(x, 0, 0), moves: true);
            Frames(4);
            harm(one);
            if (Within(4, () => IsEaten(one))) continue;
            // The text names the creature and its place, which a failed assertion then prints. The
            // survivor is removed so that it cannot get in the way of the next one.
            survivors.Add($"{name} at {one.position}");
            one.Thing.Remove();
        }
        return survivors;
    }

    [Fact]
    public void The_void_mouth_swallows_whoever_it_has_caught()
    {
        var shark = Hold(SwimWithHud(SharkType.vudivuzed, y: -3));
        Assert.Equal("", string.Join("; ", Survivors(one =>
        {
            // Health is topped up for each victim, so that the shark lasts through the whole list.
            shark.healthPower = 1000;
            if (one.CanBeVortexStunned()) one.OnVortexStun(true);
        }, 14)));
    }

    [Fact]
    public void Fire_kills_whoever_it_has_lit()
    {
        var shark = Hold(SwimWithHud(SharkType.vudivuzed, y: -6));
        Assert.Equal("", string.Join("; ", Survivors(one =>
        {
            shark.healthPower = 1000;
            one.OnIgnite(1, new KillAccumulator(one.position, 0, false));
        }, -14)));
    }

    [Fact]
    public void The_helicopter_bombs_only_a_cloaked_shark()
    {
        var shark = Hold(SwimWith(SharkType.reef, "Cloak"));
        Put("Helicopter", new Vector3(0, 5, 0), moves: true);
        Assert.False(Within(4, static () => World.Find<Projectile>().Alive()));
        // After four seconds without any projectile, one has to sink below y 0 within fifteen
        // more. The cloak is read only after that.
        Assert.True(Within(15, static () => World.Find<Projectile>() is { Thing.Position.Y: < 0 }));
        Assert.True(shark.IsCloaking);
    }

    [Theory]
    [InlineData("HarpoonBoat", SharkType.megalodon, true)]
    [InlineData("HarpoonBoat", SharkType.reef, false)]
    [InlineData("FishingBoat", SharkType.megalodon, true)]
    public void Only_a_large_shark_sinks_a_boat_that_falls_on_its_back(string name, SharkType type, bool sinks)
    {
        var shark = Hold(Swim(type, 0, -0.5f));
        var boat = Put(name, shark.position + new Vector3(-2, 4, 0), moves: true);
        Assert.Equal(sinks, Within(2, () => IsEaten(boat)));
    }

    [Theory]
    [InlineData("SwimmerMale")]
    [InlineData("TitanicShipwreckedMale")]
    [InlineData("Pelican")]
    [InlineData("ThiefElf")]
    public void A_lure_draws_but_letting_go_frees_nobody_from_the_vortex(string name)
    {
        Hold(SwimWithHud(SharkType.vudivuzed));
        var one = Put(name, new Vector3(-20, 0, 0), moves: true);
        Frames(4);
        var from = one.position.X;
        one.OnLured(new Thing("Bait", null, new Vector3(-30, 0, 0)), true);
        Seconds(1);
        Assert.True(one.position.X < from - 1);
        one.OnVortexStun(true);
        // The lure is released after the vortex has taken hold, and the state is read with no
        // frame between. Ending a lure must not reset a state that another effect has set since.
        one.OnLured(null, false);
        Assert.Equal(AI.State.vortexStunned, one.Get<AI>()!.state);
    }
}
