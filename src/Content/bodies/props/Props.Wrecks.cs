using SharkTide.Content.bodies.props.wrecks;

namespace SharkTide.Content.bodies.props;

public static partial class Props
{
    private static void AddWrecks()
    {
        Worn("liner", Liners.Liner);
        Worn("steamer", Liners.Steamer);
        Worn("steamer-sinking", Liners.SinkingSteamer);
        Worn("funnel", Liners.Funnel);
        Worn("galleon", static () => SailingShips.Galleon(SailingShips.Striped));
        Worn("galleon-blue", static () => SailingShips.Galleon(SailingShips.Banded));
        Worn("galleon-gold", static () => SailingShips.Galleon(SailingShips.Golden));
        Worn("galleon-old", SailingShips.OldGalleon);
        Worn("junk", SailingShips.Junk);
        Worn("wreck-bow", SailingShips.Bow);
        Worn("wreck-mast", SailingShips.Mast);
        Hide("aeroplane", Aeroplanes.Aeroplane);
        Worn("lost-submarine", Submarines.LostSubmarine);
    }
}
