/*
 * Registers ships, an aeroplane and a submarine, whole or in pieces, which Make builds on demand.
 * Kinds are joined as bits, and Is is true if any one asked for is set: the steamer answers to
 * closed and to ship, the liner to closed alone.
 */
using SharkTide.Content.bodies.props.wrecks;

namespace SharkTide.Content.bodies.props;

public static partial class Props
{
    private static void AddWrecks()
    {
        Worn("liner", Liners.Liner, Kind.closed);
        Worn("steamer", Liners.Steamer, Kind.closed | Kind.ship);
        Worn("steamer-sinking", Liners.SinkingSteamer, Kind.closed);
        Worn("funnel", Liners.Funnel, Kind.ship | Kind.wide);
        Worn("galleon", static () => SailingShips.Galleon(SailingShips.Striped), Kind.closed | Kind.ship);
        Worn("galleon-blue", static () => SailingShips.Galleon(SailingShips.Banded), Kind.closed | Kind.ship);
        Worn("galleon-gold", static () => SailingShips.Galleon(SailingShips.Golden), Kind.closed | Kind.ship);
        Worn("galleon-old", SailingShips.OldGalleon, Kind.closed | Kind.ship);
        Worn("junk", SailingShips.Junk, Kind.closed | Kind.ship);
        Worn("wreck-bow", SailingShips.Bow, Kind.ship);
        Worn("wreck-mast", SailingShips.Mast, Kind.ship);
        // Hide gives it a grain alone, where Worn would add rust and growth.
        Hide("aeroplane", Aeroplanes.Aeroplane, Kind.closed | Kind.feet);
        Worn("lost-submarine", Submarines.LostSubmarine, Kind.closed);
    }
}
