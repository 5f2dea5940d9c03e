namespace SharkTide.Content.world.ways;

/// <summary>One record of "data/world/walls.json", which says what each field means.</summary>
public sealed class WallRecord
{
    /// <summary>How far it reaches along the way through it, and away from the player.</summary>
    public const float Thickness = 4, Depth = 12;

    public string name = "";
    public AreaTransitionManager.Area area = AreaTransitionManager.Area.MainMap;
    public Vector2 at;
    public float width = 16;
    public SharkType shark = SharkType.dino;
    public bool ice;

    public static List<WallRecord> All => DataFile.Records<WallRecord>("world/walls.json");

    public bool Covers(Vector2 point, float around) =>
        Vector2.Distance(point, at) < width / 2 + around && MathF.Abs(Vector2.Dot(point - at, Through())) < Thickness / 2 + around;

    /// <summary>The way through it: that of its cave, averaged over a bend.</summary>
    public Vector2 Through()
    {
        var way = Vector2.Zero;
        foreach (var cave in AreaMap.Of(area.ToString()).caves)
        {
            for (var i = 1; i < cave.line.Length; i++)
            {
                var (from, step) = (cave.line[i - 1], cave.line[i] - cave.line[i - 1]);
                var nearest = from + step * Maths.Clamp01(Vector2.Dot(at - from, step) / step.LengthSquared());
                if (Vector2.Distance(nearest, at) < cave.radius) way += step.Unit();
            }
        }
        return way == Vector2.Zero ? Vector2.UnitX : way.Unit();
    }
}
