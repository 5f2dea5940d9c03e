using System.Collections.Concurrent;
using System.Threading.Tasks;

namespace SharkTide.Content.world;

/// <summary>
/// Where rock is and where water is, for one area: a net of points one metre apart that know how far it is to the edge of the
/// land. Everything that concerns the ground asks here: its picture, its colliders, plants, and places for creatures.
/// </summary>
public sealed class Land
{
    /// <summary>Further away nobody needs to know how far it is.</summary>
    private const float Farthest = 14;

    /// <summary>Land is rough, but not on beaches, where one wades.</summary>
    private const float BeachHeight = 8;

    /// <summary>Land so near to the outline of an island is its own; the floor is much further away.</summary>
    private const float IslandShore = 6;

    /// <summary>A cave becomes a hall where its middle lies so deep in the rock, beyond its own width; its hue begins sooner and changes over a longer way.</summary>
    private const float HallFrom = 3, Hall = 13, HueFrom = -2, Hue = 16;

    [Cache] private static readonly ConcurrentDictionary<string, Lazy<Land>> known = new();

    public readonly AreaMap Map;
    public readonly int Left, Bottom, Columns, Rows;

    private readonly float[] open;
    private readonly float[] floors, slopes, ceilings;
    private readonly (Vector2 Low, Vector2 High)[] islandBoxes, caveBoxes;

    private Land(AreaMap map)
    {
        Map = map;
        Left = (int)(map.from - map.beyond);
        Bottom = (int)map.bottom;
        Columns = (int)(map.to + map.beyond) - Left + 1;
        Rows = (int)map.top - Bottom + 1;
        islandBoxes = map.islands.ConvertAll(static island => BoxOf(island.line, Farthest)).ToArray();
        caveBoxes = map.caves.ConvertAll(static cave => BoxOf(cave.line, cave.radius + Farthest)).ToArray();
        floors = new float[Columns];
        slopes = new float[Columns];
        ceilings = new float[Columns];
        for (var i = 0; i < Columns; i++)
        {
            var x = Left + i;
            floors[i] = AreaMap.HeightOf(map.floor, x) + Dunes(x);
            var slope = (AreaMap.HeightOf(map.floor, x + 4) - AreaMap.HeightOf(map.floor, x - 4)) / 8;
            slopes[i] = 1 / MathF.Sqrt(1 + slope * slope);
            ceilings[i] = map.ceiling.Length == 0 ? float.MaxValue : AreaMap.HeightOf(map.ceiling, x)
                + 1.6f * Dunes(x * 1.3f + 40);
        }
        open = new float[Columns * Rows];
        Parallel.For(0, Columns, i => { for (var k = 0; k < Rows; k++) open[i * Rows + k] = Measure(i, Bottom + k); });
    }

    public static Land Of(string area) => known.GetOrAdd(area, static a => new(() => new Land(AreaMap.Of(a)))).Value;

    private static (Vector2, Vector2) BoxOf(Vector2[] line, float margin)
    {
        var (low, high) = (line[0], line[0]);
        foreach (var point in line) (low, high) = (Vector2.Min(low, point), Vector2.Max(high, point));
        return (low - new Vector2(margin), high + new Vector2(margin));
    }

    private static float Dunes(float x) => 1.3f * MathF.Sin(x * 0.19f + 1) + 0.7f * MathF.Sin(x * 0.43f)
        + 0.25f * MathF.Sin(x * 1.1f);

    // ---- measuring

    private float Measure(int column, float y)
    {
        var p = new Vector2(Left + column, y);
        var free = Solid(column, p, out var slope);
        for (var i = 0; i < caveBoxes.Length; i++)
        {
            if (IsIn(caveBoxes[i], p)) free = MathF.Max(free, Map.caves[i].radius - DistanceTo(Map.caves[i].line, p, isClosed: false));
        }
        if (MathF.Abs(free) > 5) return Math.Clamp(free, -Farthest, Farthest);
        var rough = (Roughness.At(p.X * 0.21f, p.Y * 0.24f) - 0.5f) * 3.2f
            + (Roughness.At(p.X * 0.55f, p.Y * 0.6f) - 0.5f) * 1.3f;
        return free + rough * float.Lerp(0.9f, 0.18f, slope) * Maths.Between(0, BeachHeight, -y - 2);
    }

    /// <summary>How far away land is that has no caves; negative inside it.</summary>
    private float Solid(int column, Vector2 p, out float slope)
    {
        slope = slopes[column] * slopes[column];
        var free = MathF.Min((p.Y - floors[column]) * slopes[column], ceilings[column] - p.Y);
        for (var i = 0; i < islandBoxes.Length; i++)
        {
            if (!IsIn(islandBoxes[i], p)) continue;
            var line = Map.islands[i].line;
            var away = DistanceTo(line, p, isClosed: true);
            if (IsInside(line, p)) away = -away;
            if (away < free) (free, slope) = (away, 0);
        }
        return free;
    }

    private static bool IsIn(in (Vector2 Low, Vector2 High) box, Vector2 p) =>
        p.X > box.Low.X && p.X < box.High.X && p.Y > box.Low.Y && p.Y < box.High.Y;

    private static float DistanceTo(Vector2[] line, Vector2 p, bool isClosed)
    {
        var least = float.MaxValue;
        for (var i = isClosed ? 0 : 1; i < line.Length; i++)
        {
            least = MathF.Min(least, Vector2.DistanceSquared(p, NearestOn(line[i == 0 ? line.Length - 1 : i - 1], line[i], p)));
        }
        return MathF.Sqrt(least);
    }

    private static bool IsInside(Vector2[] line, Vector2 p)
    {
        var isInside = false;
        for (int i = 0, j = line.Length - 1; i < line.Length; j = i++)
        {
            var (a, b) = (line[i], line[j]);
            if (a.Y > p.Y != b.Y > p.Y && p.X < (b.X - a.X) * (p.Y - a.Y) / (b.Y - a.Y) + a.X) isInside = !isInside;
        }
        return isInside;
    }

    // ---- answers

    /// <summary>How far a point of the net is from the edge of the land: positive in the water.</summary>
    public float this[int column, int row] => open[Math.Clamp(column, 0, Columns - 1) * Rows + Math.Clamp(row, 0, Rows - 1)];

    /// <summary>How far it is from here to the edge of the land: positive in the open, never more than 14.</summary>
    public float OpenAt(Vector2 p)
    {
        var (x, y) = (p.X - Left, p.Y - Bottom);
        var (i, k) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        return float.Lerp(float.Lerp(this[i, k], this[i + 1, k], x - i), float.Lerp(this[i, k + 1], this[i + 1, k + 1], x - i), y - k);
    }

    /// <summary>Straight away from the land.</summary>
    public Vector2 AwayAt(Vector2 p)
    {
        const float reach = 0.8f;
        return new Vector2(OpenAt(p + new Vector2(reach, 0)) - OpenAt(p - new Vector2(reach, 0)),
            OpenAt(p + new Vector2(0, reach)) - OpenAt(p - new Vector2(0, reach))).Unit();
    }

    /// <summary>The upper side of the land below a point; where there is none, the bottom.</summary>
    public float GroundBelow(Vector2 p)
    {
        var above = OpenAt(p);
        for (var y = p.Y; y > Bottom; y--)
        {
            var below = OpenAt(new Vector2(p.X, y - 1));
            if (above > 0 && below <= 0) return y - above / (above - below);
            above = below;
        }
        return Bottom;
    }

    /// <summary>The edge of the sea floor at a place, below all islands.</summary>
    public Vector2 FloorEdge(float x) => new(x, GroundBelow(new Vector2(x, MathF.Min(AreaMap.HeightOf(Map.floor, x) + 9, 0))));

    /// <summary>How deep inside the rock a point would lie if there were no caves.</summary>
    public float Buried(Vector2 p) => -Solid(Math.Clamp((int)MathF.Round(p.X) - Left, 0, Columns - 1), p, out _);

    /// <summary>Half the width of the nearest cave; 0 when none is near.</summary>
    public float CaveWidth(Vector2 p) => CaveAt(p)?.radius ?? 0;

    /// <summary>How much a cave is a hall there: not at its mouths, where one would see its haze end in the open water. One without a hue is none.</summary>
    public float HallAt(Vector2 p) => InsideCave(p, HallFrom, Hall).Share;

    /// <summary>The hue of the water at a place; alpha says how much of it. Each cave has its own.</summary>
    public Colour WaterAt(Vector2 p)
    {
        var (open, (hue, share)) = (Map.WaterAt(p.X, p.Y), InsideCave(p, HueFrom, Hue));
        return share > 0 ? Colour.Lerp(open, hue, share) : open;
    }

    private (Colour Hue, float Share) InsideCave(Vector2 p, float from, float to)
    {
        if (CaveAt(p) is not { water.A: > 0 } cave) return default;
        // The open water above its roof is no part of it, however near.
        var deep = MathF.Min(Buried(NearestOn(cave.line, p)) - cave.radius, Buried(p));
        return (cave.water, Maths.SmoothStep(0, 1, Maths.Between(from, to, deep)));
    }

    private static Vector2 NearestOn(Vector2[] line, Vector2 p)
    {
        var nearest = line[0];
        for (var i = 1; i < line.Length; i++)
        {
            var at = NearestOn(line[i - 1], line[i], p);
            if (Vector2.DistanceSquared(p, at) < Vector2.DistanceSquared(p, nearest)) nearest = at;
        }
        return nearest;
    }

    private static Vector2 NearestOn(Vector2 a, Vector2 b, Vector2 p) => a + (b - a) * Math.Clamp(Vector2.Dot(p - a, b - a) / (b - a).LengthSquared(), 0, 1);

    private AreaMap.Cave? CaveAt(Vector2 p)
    {
        var (nearest, least) = (default(AreaMap.Cave), float.MaxValue);
        for (var i = 0; i < caveBoxes.Length; i++)
        {
            if (!IsIn(caveBoxes[i], p)) continue;
            var away = DistanceTo(Map.caves[i].line, p, isClosed: false);
            if (away < least) (nearest, least) = (Map.caves[i], away);
        }
        return nearest;
    }

    /// <summary>The land here belongs to an island, not to the floor.</summary>
    public bool IsIsland(Vector2 p)
    {
        for (var i = 0; i < islandBoxes.Length; i++)
        {
            if (IsIn(islandBoxes[i], p) && (IsInside(Map.islands[i].line, p) || DistanceTo(Map.islands[i].line, p, isClosed: true) < IslandShore)) return true;
        }
        return false;
    }

    /// <summary>How far it is along an island to its nearer end, left or right.</summary>
    public float FromTip(Vector2 p)
    {
        var far = 0f;
        foreach (var box in islandBoxes) if (IsIn(box, p)) far = MathF.Max(far, MathF.Min(p.X - box.Low.X, box.High.X - p.X) - Farthest);
        return far;
    }

    /// <summary>The floor's height as seen from afar.</summary>
    public float WideFloor(float x, float reach = 40)
    {
        var sum = 0f;
        for (var i = -4; i <= 4; i++) sum += floors[Math.Clamp((int)(x + i * reach / 4) - Left, 0, Columns - 1)];
        return sum / 9;
    }
}
