using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world;

/// <summary>Islands end in thin tips. Boulders stick there behind the cut rock, or each would be the corner of a sheet.</summary>
internal sealed partial class Planting
{
    /// <summary>What looks out of the rock there: how far below the tip, and how large. Higher up stones would come through the sand.</summary>
    private static readonly (string Prop, float Below, float Size)[] onTips =
    [
        ("rock3", 1, 0.8f), ("branches-purple", 1.7f, 1.8f), ("rock2", 2.3f, 1), ("fan-pink", 3.2f, 1.5f), ("rock1", 3.7f, 0.9f),
        ("rock3", 5, 0.7f),
    ];

    /// <summary>The hue of the cut rock before it.</summary>
    private static readonly Colour stoneOfTips = new(0.80f, 0.78f, 1.16f), lavaOfTips = new(0.95f, 0.5f, 0.92f), lightOfTips = Colour.Hex("304060");

    /// <summary>Stones and plants stick so deep in it, for a size of 1.</summary>
    private const float StoneInTip = 0.65f, PlantInTip = 0.1f;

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
        var hue = land.Map.name == "VolcanoIsland" ? lavaOfTips : stoneOfTips;
        var look = Props.IsStone(prop)
            ? Bodies.Once("tip " + land.Map.name, () => Bodies.Stone.OwnCopy().Set("_Color", land.Map.OnStone(hue)).Set("_Left", lightOfTips))
            : Bodies.PropLook(prop, 0.2f);
        Add(Bodies.PropMesh(prop), look, Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(MathF.Atan2(-away.X, away.Y))
            * Matrix4x4.CreateTranslation((edge - (Props.IsStone(prop) ? StoneInTip : PlantInTip) * size * away).XY0() + new Vector3(0, 0, back)));
    }
}
