using SharkTide.Content.world;

namespace SharkTide.Content.creatures.people;

/// <summary>Marks where beaches end, for those who turn round there.</summary>
internal static class ShoreMarks
{
    /// <summary>
    /// How high the sand is at the mark: who stays dry turns before the water, the atolls' people with wet feet.
    /// </summary>
    private const float Dry = 0.35f, Wet = -0.2f, Step = 0.25f;

    [Scene("Master_spawn_low"), Scene("Master_spawn_medium"), Scene("Master_spawn_high")]
    private static void Build()
    {
        foreach (var land in (Land[])[Land.Of("MainMap"), Land.Of("Arctic")])
        {
            foreach (var island in land.Map.islands)
            {
                var (west, east) = (float.MaxValue, float.MinValue);
                foreach (var point in island.line) (west, east) = (MathF.Min(west, point.X), MathF.Max(east, point.X));
                MarkEnds(land, west, east, "Shore", Dry);
                if (island.name.EndsWith("Atoll", StringComparison.Ordinal)) MarkEnds(land, west, east, "VudizTrigger", Wet);
            }
        }
    }

    private static void MarkEnds(Land land, float west, float east, string tag, float height)
    {
        bool IsLow(float x) => land.GroundBelow(new Vector2(x, land.Map.top)) < height;
        while (west < east && IsLow(west)) west += Step;
        while (east > west && IsLow(east)) east -= Step;
        foreach (var x in (float[])[west, east])
        {
            var mark = new Thing(tag, null, new Vector3(x, 1, 0)) { Tag = tag, Layer = GameLayers.Volume }.Add<BoxCollider>();
            (mark.IsTrigger, mark.Size) = (true, new Vector3(0.5f, 6, 4));
        }
    }
}
