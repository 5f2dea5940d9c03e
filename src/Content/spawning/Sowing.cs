using System.Collections.Concurrent;
using SharkTide.Content.world;

namespace SharkTide.Content.spawning;

/// <summary>
/// Strews places over a region: nowhere too close together, nowhere a gap, and always the same ones. Saves name places that are
/// empty for good, so each keeps its number as long as the shape of the region does.
/// </summary>
public static class Sowing
{
    /// <summary>Free water around each place: as far as its creatures come apart.</summary>
    public const float Clearance = 3.5f;

    /// <summary>A place every so many square metres, down to a depth.</summary>
    private static readonly (float Depth, float Area)[] densities = [(50, 110), (100, 180), (150, 260), (240, 340), (float.MaxValue, 420)];

    /// <summary>How often chance is tried for each place that would fit if they stood in rows.</summary>
    private const int Tries = 25;

    private const float Deepest = 345;

    [Cache] private static readonly ConcurrentDictionary<(string, string, float, float, float), List<Vector2>> known = new();

    /// <summary>Any thread may ask; the answer is kept and must not be changed.</summary>
    public static List<Vector2> Places(SpawnRegion region) =>
        known.GetOrAdd((region.name, region.area.ToString(), region.from, region.to, region.dense), Strew);

    private static List<Vector2> Strew((string, string, float, float, float) shape)
    {
        var (name, area, from, to, dense) = shape;
        var random = new Random(SeedOf(name));
        var bottom = Land.Of(area).Bottom;
        var places = new List<Vector2>();
        var tries = (int)((to - from) * Deepest / densities[0].Area * Tries * dense);
        for (var i = 0; i < tries; i++)
        {
            var place = new Vector2(float.Lerp(from, to, random.NextSingle()), -Deepest * random.NextSingle());
            if (place.Y > bottom && SeaMap.IsWater(place, Clearance, area) && IsFree(place, places, dense)) places.Add(place);
        }
        return places;
    }

    private static bool IsFree(Vector2 place, List<Vector2> places, float dense)
    {
        // Discs thrown at random leave two fifths of the sea uncovered.
        var apart = 0.7f * AreaAt(-place.Y) / dense;
        foreach (var other in places) if (Vector2.DistanceSquared(place, other) < apart) return false;
        return true;
    }

    private static float AreaAt(float depth) => Array.Find(densities, zone => depth <= zone.Depth).Area;

    /// <summary>The same on every computer, unlike the hash code of a text.</summary>
    public static int SeedOf(string name)
    {
        var seed = 17;
        foreach (var letter in name) seed = unchecked(seed * 31 + letter);
        return seed;
    }
}
