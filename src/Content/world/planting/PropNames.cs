/*
 * Checks the prop names in six scenery data files against the props that exist, and gives one
 * message for each name that fails. Each selector flattens a record into names, and defaults such
 * as a garden's "rock4" are checked too. Names in vistas that stand for a swarm are left out
 * first, as they need no prop.
 */
using System.Linq;
using SharkTide.Content.bodies.props;
using SharkTide.Content.seasons;

namespace SharkTide.Content.world.planting;

/// <summary>The props that the data files of the scenery name.</summary>
public static class PropNames
{
    /// <summary>Those that nobody made, with their file: a single one leaves its whole area bare.</summary>
    public static IEnumerable<string> Unknown() =>
    [
        .. In<Garden>("world/gardens", static garden => [.. garden.mixtures.SelectMany(static mixture => mixture), .. garden.between, .. garden.tall,
            .. garden.hills, .. garden.face, .. garden.buried, .. garden.afar, garden.boulder, garden.crest]),
        .. In<Landmark>("world/landmarks", static mark => mark.things),
        .. In<Skyline>("world/skylines", static line => [.. line.drums, .. line.crowns, .. line.grows, line.ledge, line.foot, line.rubble]),
        .. In<Vista>("world/vistas", static vista => Array.FindAll(vista.things, static thing => Horizon.SwarmOf(thing) == null)),
        .. In<Stirring.Entry>("world/stirring", static entry => [entry.circles]),
        .. In<Trappings.Entry>("seasons/trappings", static season => [.. season.hangs, .. season.stands]),
    ];

    /// <summary>
    /// An empty name passes, since fields such as a skyline's ledge start as "" when a record
    /// leaves them out. Nothing merges repeats, so a missing prop named in two records gives two
    /// messages.
    /// </summary>
    private static IEnumerable<string> In<T>(string file, Func<T, string[]> names) where T : class, new() =>
        DataFile.Records<T>(file + ".json").SelectMany(names).Where(static name => name != "" && !Props.Exists(name))
            .Select(name => $"data/{file}.json: nobody made a '{name}'");
}
