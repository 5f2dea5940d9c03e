/*
 * Runs the whole world to check where boats are moored and whether alien birds arrive. The first
 * test works on spawn places and not on living boats; the second keeps the shark in one spot until
 * a bird is on screen.
 */
using SharkTide.Driver;

namespace SharkTide.GameTests;

/// <summary>Boats and birds in the whole world.</summary>
public sealed class SurfaceTests : WorldGame
{
    private static bool IsBoat(Spawner place) =>
        place.TypeAttributes is { } type && type.OwnsToSpecie(TypeAttributes.Species.boat);

    [Fact]
    public void No_two_boats_share_a_mooring_and_none_is_aground()
    {
        Run("tiger");
        var boats = World.FindAll<Spawner>().FindAll(IsBoat).ConvertAll(static place => place.Thing);
        bool IsCrowded(Thing boat) =>
            boats.Exists(other => other != boat && Vector3.Distance(boat.Position, other.Position) < 16);
        static bool IsAground(Thing boat) =>
            Physics.Segment(boat.Position + new Vector3(-5, -1.2f, 0), boat.Position + new Vector3(5, -1.2f, 0),
                GameLogic.layerBitDefault, false);
        // Without a minimum, a world that has no boat places would pass.
        Assert.True(boats.Count > 15);
        Assert.Empty(boats.FindAll(boat => IsCrowded(boat) || IsAground(boat)).ConvertAll(static boat => $"{boat.Name} {boat.Position.X:0}"));
    }

    [Fact]
    public void Waves_of_alien_birds_come_by_themselves_and_are_seen()
    {
        Run("tiger");
        GameCommands.Area("AlienWorld", Frames);
        // They come on the side that it swims to, and fly east.
        Steer(-1, 0);
        Until(() =>
        {
            // Repeated at each poll, as steering would carry the shark off and harm could kill it
            // during the wait.
            Shark.Thing.Teleport(new Vector3(-2480, -1, 0));
            Shark.healthPower = Shark.healthPowerMax;
            return World.FindAll<AIAlienPelican>().Exists(static bird => GameLogic.gameCamera!.IsOnScreen2D(bird.Thing.Position));
        }, 60);
    }
}
