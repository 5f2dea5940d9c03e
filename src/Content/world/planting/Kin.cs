using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world.planting;

/// <summary>What grows in the same colour where another plant has no hold.</summary>
internal static class Kin
{
    /// <summary>A table coral stands on a trunk that belongs into the ground. On thin stone it would be seen, like a barrel on a wall.</summary>
    public static string OnStone(string plant) => Props.Is(plant, Kind.table) ? "fingers" + HueOf(plant) : plant;

    public static string Fan(string plant) => "fan" + HueOf(plant);

    public static string ClingingFans(string plant) => "clinging-fans" + HueOf(plant);

    private static string HueOf(string plant) => Lights.Has(plant) || plant.Ends("-red") ? plant[plant.LastIndexOf('-')..] : "-teal";
}
