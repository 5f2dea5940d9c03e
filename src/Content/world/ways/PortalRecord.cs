using Area = AreaTransitionManager.Area;

namespace SharkTide.Content.world.ways;

/// <summary>One record of "data/world/portals.json", which says what each field means.</summary>
public sealed class PortalRecord
{
    public string name = "";
    public Area area = Area.MainMap, to;
    public Vector2 at;
    public SharkType shark = SharkType.reef;
    public bool rests, crackles;
    public Colour light, deep, stone;

    public static List<PortalRecord> All => DataFile.Records<PortalRecord>("world/portals.json");
}
