using SharkTide.Content.bodies.props.wrecks;

namespace SharkTide.Content.bodies.props;

public static partial class Props
{
    private static void AddWrecks()
    {
        Solid("liner", Liners.Liner);
        Solid("steamer", Liners.Steamer);
        Solid("funnel", Liners.Funnel);
        Solid("galleon", static () => SailingShips.Galleon(SailingShips.Striped));
        Solid("galleon-blue", static () => SailingShips.Galleon(SailingShips.Banded));
        Solid("galleon-gold", static () => SailingShips.Galleon(SailingShips.Golden));
        Solid("galleon-old", SailingShips.OldGalleon);
        Solid("junk", SailingShips.Junk);
        Solid("wreck-bow", SailingShips.Bow);
        Solid("wreck-mast", SailingShips.Mast);
        Solid("aeroplane", Aeroplanes.Aeroplane);
        Solid("lost-submarine", Submarines.LostSubmarine);
    }
}
