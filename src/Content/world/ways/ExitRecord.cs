/*
 * Ties an area to the points of its exits, as the data file lists them.
 */
namespace SharkTide.Content.world.ways;

/// <summary>One record of "data/world/exits.json".</summary>
public sealed class ExitRecord
{
    public AreaTransitionManager.Area area;
    public Vector2[] at = [];

    public static List<ExitRecord> All => DataFile.Records<ExitRecord>("world/exits.json");
}
