using SharkTide.Content.spawning;
using SharkTide.Content.world;

namespace SharkTide.Content.seasons;

/// <summary>One record of "data/seasons/places.json", which says what each field means.</summary>
public sealed class SeasonRow : SpawnRegion.Inhabitant
{
    private const float Room = 3, Step = 6, GoldenShare = 0.618034f;
    private const int MostSteps = 60;

    public string season = "", name = "";
    public int number = 1;
    public float from, to;
    public bool once;

    public SeasonRow() => radius = 0;

    /// <summary>Where the ground is in the way the place rises, and where that does not help it moves east.</summary>
    public Vector2 Point(int index)
    {
        var x = number > 1 ? float.Lerp(from, to, index / (number - 1f)) : from;
        var y = -float.Lerp(depth[0], depth[1], (index * GoldenShare + 0.3f) % 1);
        for (var i = 0; i < MostSteps; i++, x += Step)
        {
            var wet = new Vector2(x, MathF.Max(MathF.Min(y, -Room), SeaMap.Ground(x, SeaMap.Land.Map.top - 1) + Room + 1));
            if (wet.Y <= -Room && SeaMap.IsWater(wet, Room)) return y > 0 ? new Vector2(x, y) : wet;
        }
        Log.Error($"data/seasons/places.json: there is no water for {creature} {index + 1}");
        return new Vector2(x, y);
    }
}
