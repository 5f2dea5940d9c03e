/*
 * Registers the ice props: four shapes in three seeded variants each, then single pieces and what
 * lies frozen.
 */
using SharkTide.Content.bodies.props.ice;

namespace SharkTide.Content.bodies.props;

public static partial class Props
{
    private static void AddIce()
    {
        for (var i = 1; i <= 3; i++)
        {
            // Copied, as the lambdas would otherwise share i and read 4 once the loop is over.
            var seed = i;
            Ice($"ice-crag{i}", () => Icebergs.Peak(seed), Kind.crag | Kind.peak);
            Ice($"ice-keel{i}", () => Icebergs.Floe(seed));
            Ice($"iceberg{i}", () => Icebergs.Heap(seed), Kind.splinter);
            Ice($"iceberg-afloat{i}", () => Icebergs.Berg(seed), Kind.berg);
        }
        Ice("ice-arch", Icebergs.Arch, Kind.whole);
        Ice("icicles", Icebergs.Icicles);
        Sunk("mammoth", Frozen.Mammoth);
        Sunk("longboat", Frozen.Longboat);
        Thin("frozen-air", Frozen.FrozenAir);
    }
}
