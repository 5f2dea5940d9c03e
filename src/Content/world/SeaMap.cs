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
}
