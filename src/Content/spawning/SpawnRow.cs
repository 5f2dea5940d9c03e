using SharkTide.Content.world;

namespace SharkTide.Content.spawning;

/// <summary>One record of a file in "data/spawning/places", whose README says what each field means.</summary>
public sealed class SpawnRow : SpawnRegion.Inhabitant
{
    public enum Footing { water, surface, floor, land, air }

    public string name = "";
    public AreaTransitionManager.Area area = AreaTransitionManager.Area.MainMap;
    public Footing on;
    public Vector2[] at = [];
    public float from, to, y, lift;
    public int variant = -1;
    public bool once;

    public SpawnRow() => radius = 0;

    /// <summary>Its single points, which are taken at their word, and those of its row that have room.</summary>
    public IEnumerable<Vector2> Points()
    {
        var land = Land.Of(area.ToString());
        foreach (var point in at) yield return Settle(land, point, isOfRow: false);
        for (var x = from; from < to && x <= to; x += MathF.Max(every, 1))
        {
            var point = Settle(land, new Vector2(x, y), isOfRow: true);
            if (HasRoom(land, point)) yield return point;
        }
    }

    private Vector2 Settle(Land land, Vector2 point, bool isOfRow) => new(point.X, lift + on switch
    {
        Footing.surface => 0,
        Footing.land => land.GroundBelow(point with { Y = land.Map.top }),
        // A point's own height tells in which cave it lies.
        Footing.floor => isOfRow || point.Y == 0 ? land.FloorEdge(point.X).Y : land.GroundBelow(point + new Vector2(0, 4)),
        _ => point.Y,
    });

    private bool HasRoom(Land land, Vector2 point) => on switch
    {
        Footing.surface => SeaMap.IsWater(point with { Y = -Sowing.Clearance }, Sowing.Clearance, land.Map.name),
        Footing.land => point.Y - lift >= 0,
        Footing.floor => point.Y < -Sowing.Clearance && point.Y - lift > land.Bottom,
        _ => land.OpenAt(point) > Sowing.Clearance,
    };
}
