namespace SharkTide.Content.world;

/// <summary>Answers about the sea for whoever puts something into it. Edges and regions are those of the main map.</summary>
public static class SeaMap
{
    /// <summary>Sharks get no further than this.</summary>
    public static float West => Edges[0];
    public static float East => Edges[1];

    private static float[] Edges => AreaMap.Of("MainMap").edges;

    public static Land Land => Land.Of("MainMap");

    /// <summary>Water at this point, and for so far around it (14 at most). Above the sea is none.</summary>
    public static bool IsWater(Vector2 point, float around = 0, string area = "MainMap")
    {
        var land = Land.Of(area);
        var (west, east) = land.Map.edges is [var first, var last] ? (first, last) : (land.Map.from, land.Map.to);
        if (point.X - around < west || point.X + around > east || point.Y + around > 0) return false;
        return land.OpenAt(point) > around;
    }

    /// <summary>The ground below a point, or the top of the island on which it stands.</summary>
    public static float Ground(float x, float from = 20) => Land.GroundBelow(new Vector2(x, from));

    /// <summary>All water of the region between two places: along the surface to the east, and back along the floor.</summary>
    public static Vector2[] RegionShape(float from, float to, float step = 5)
    {
        var shape = new List<Vector2> { new(from, 0), new(to, 0) };
        for (var x = to; x > from; x -= step) shape.Add(new Vector2(x, FloorAt(x)));
        shape.Add(new Vector2(from, FloorAt(from)));
        return [.. shape];
    }

    /// <summary>The sea floor itself, below all islands.</summary>
    private static float FloorAt(float x)
    {
        var line = AreaMap.Of("MainMap").floor;
        return MathF.Min(0, AreaMap.HeightOf(line, x));
    }
}
