namespace SharkTide.Content;

/// <summary>Where water is in the main sea: above the floor, and outside the islands.</summary>
public static class SeaMap
{
    public const float West = -915, East = 1345;

    /// <summary>The floor from west to east.</summary>
    private static readonly Vector2[] floor =
    [
        new(-928, 20), new(-908, -58), new(-860, -70), new(-800, -62), new(-760, -95), new(-700, -108), new(-640, -88), new(-590, -110),
        new(-540, -70), new(-500, -38), new(-460, -32), new(-430, -50), new(-380, -46), new(-300, -52), new(-230, -44), new(-180, -26),
        new(-100, -30), new(-40, -27), new(20, -33), new(80, -28), new(130, -44), new(200, -56), new(290, -58), new(330, -64),
        new(380, -78), new(430, -120), new(480, -170), new(540, -205), new(600, -215), new(640, -290), new(700, -330), new(780, -338),
        new(840, -325), new(880, -230), new(905, -130), new(940, -70), new(1000, -48), new(1060, -52), new(1100, -66), new(1130, -80),
        new(1180, -118), new(1240, -130), new(1290, -110), new(1325, -60), new(1342, 20), new(1358, 20),
    ];

    /// <summary>Islands float, so that one can swim below them.</summary>
    public static readonly Vector2[][] Islands =
    [
        [new(-380, -6), new(-350, 0), new(-325, 4), new(-290, 5), new(-262, 0), new(-232, -6), new(-250, -17), new(-310, -21), new(-365, -17)],
        [new(140, -6), new(165, 0), new(185, 5), new(235, 6), new(262, 0), new(285, -7), new(268, -18), new(210, -24), new(155, -18)],
        [new(952, -5), new(972, 0), new(986, 3), new(1000, 0), new(1012, -6), new(1000, -15), new(966, -15)],
        [new(1040, -6), new(1056, 0), new(1070, 4), new(1086, 0), new(1100, -6), new(1088, -16), new(1052, -16)],
    ];

    public static float Floor(float x)
    {
        for (var i = 1; i < floor.Length; i++)
        {
            if (x > floor[i].X) continue;
            var (a, b) = (floor[i - 1], floor[i]);
            return float.Lerp(a.Y, b.Y, Maths.Between(a.X, b.X, x)) + Waves(x);
        }
        return floor[^1].Y;
    }

    /// <summary>Nothing in the sea is straight.</summary>
    private static float Waves(float x) => 1.3f * MathF.Sin(x * 0.19f + 1) + 0.6f * MathF.Sin(x * 0.53f);

    /// <summary>Water at this point, and for so far around it.</summary>
    public static bool IsWater(Vector2 point, float around = 0)
    {
        if (point.X - around < West || point.X + around > East || point.Y + around > 0) return false;
        if (point.Y - around < MathF.Max(Floor(point.X), MathF.Max(Floor(point.X - around), Floor(point.X + around)))) return false;
        foreach (var island in Islands) if (IsNear(island, point, around)) return false;
        return true;
    }

    private static bool IsNear(Vector2[] island, Vector2 point, float around)
    {
        var isInside = false;
        for (int i = 0, j = island.Length - 1; i < island.Length; j = i++)
        {
            var (a, b) = (island[i], island[j]);
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X) isInside = !isInside;
            var along = Math.Clamp(Vector2.Dot(point - a, b - a) / (b - a).LengthSquared(), 0, 1);
            if (Vector2.Distance(point, Vector2.Lerp(a, b, along)) < around) return true;
        }
        return isInside;
    }
}
