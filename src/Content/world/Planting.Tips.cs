using SharkTide.Content.bodies;

namespace SharkTide.Content.world;

/// <summary>Islands end in thin tips. Corals grow there behind the cut rock, or each would be the corner of a sheet.</summary>
internal sealed partial class Planting
{
    /// <summary>What looks out of the rock there: how far below the tip, and how large. Stones would be flat discs behind its edge.</summary>
    private static readonly (string Prop, float Below, float Size)[] onTips =
        [("fan-pink", 0.8f, 0.9f), ("branches-purple", 1.7f, 1.8f), ("fan-pink", 3.2f, 1.5f), ("branches-purple", 4.6f, 1.2f)];

    /// <summary>They stick so deep in it, for a size of 1.</summary>
    private const float RootInTip = 0.1f;

    private void ThickenTips()
    {
        foreach (var island in land.Map.islands)
        {
            if (island.isIce || land.Map.isSnowy) continue;
            foreach (var way in (int[])[-1, 1])
            {
                var corner = island.line[0];
                foreach (var at in island.line) if (at.X * way > corner.X * way) corner = at;
                var tip = corner with { X = -way * float.MaxValue };
                for (var y = corner.Y + 4; y > corner.Y - 6; y -= 0.5f)
                    if (EndAt(corner.X, y, way) is { } x && x * way > tip.X * way) tip = new Vector2(x, y);
                foreach (var (prop, below, size) in onTips)
                    if (EndAt(tip.X, tip.Y - below, way) is { } x) StickOut(prop, new Vector2(x, tip.Y - below), size);
            }
        }
    }

    /// <summary>Where an island ends at this height, near a place.</summary>
    private float? EndAt(float x, float y, int way)
    {
        for (var far = 6f; far > -16; far -= 0.25f) if (land.OpenAt(new Vector2(x + way * far, y)) <= 0) return x + way * far;
        return null;
    }

    private void StickOut(string prop, Vector2 edge, float size)
    {
        var (away, back) = (land.AwayAt(edge), -Bodies.PropMesh(prop).Low.Z * size + HalfOfShark);
        Add(prop, 0.2f, Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(MathF.Atan2(-away.X, away.Y))
            * Matrix4x4.CreateTranslation((edge - RootInTip * size * away).XY0() + new Vector3(0, 0, back)));
    }
}
