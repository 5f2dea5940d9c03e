using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world.planting;

/// <summary>Soft corals on islands. Who swims below one would see nothing there but the edge of bare rock, and at its thin tip the corner of a sheet.</summary>
internal sealed class Undersides(Ground ground, Scenery scenery)
{
    private readonly Land land = ground.Land;

    /// <summary>How many metres apart their tufts are, how many hang in one, and how deep their foot is in the rock, for a size of 1.</summary>
    private const float TuftsBelow = 7, FootInRock = 0.12f;
    private const int InHangingTuft = 3;

    /// <summary>Over a foot there must be so much rock, for a size of 1: from the thin end of an island things would dangle into the open water.</summary>
    private const float RockAbove = 1.2f, LeastRock = 0.75f;

    /// <summary>These hold on to a face, would be pipes or loose arms that come out of it, or seem to stab what stands below.</summary>
    private const Kind neverHanging = Kind.starfish | Kind.boulder | Kind.pipes | Kind.crystal | Kind.anemone;

    /// <summary>It takes no part in the chance of its garden.</summary>
    public void Hang(Garden garden)
    {
        var plants = Array.FindAll(garden.face, static plant => !Props.Is(plant, neverHanging));
        // From ice there hang icicles.
        if (garden.on != Garden.Soil.floor || plants.Length == 0 || land.Map.isSnowy) return;
        var chance = new Random((int)garden.from);
        for (var x = garden.from; x < garden.to; x += TuftsBelow * chance.Between(0.6f, 1.4f))
        {
            var plant = chance.Pick(plants);
            for (var i = 0; i < InHangingTuft; i++)
            {
                var (size, aside) = (garden.size * (i == 0 ? chance.Between(1.7f, 2.3f) : chance.Between(0.8f, 1.4f)),
                    i == 0 ? 0 : chance.Between(-1.8f, 1.8f) * garden.size);
                if (UndersideAt(x + aside) is not { } edge || land.OpenAt(edge + new Vector2(0, RockAbove * size)) > -LeastRock * size) continue;
                var at = ground.Behind(edge, Roots.NearestFor(plant, size) + chance.Between(0, 1.2f));
                var pose = Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(chance.Between(0, MathF.Tau))
                    * Matrix4x4.CreateRotationZ(MathF.PI + chance.Between(-0.35f, 0.35f));
                scenery.Add(plant, garden.glow, pose * Matrix4x4.CreateTranslation(at + new Vector3(0, FootInRock * size, 0)), new(IsSpare: i > 1));
            }
        }
    }

    /// <summary>Where an island ends above the water below it.</summary>
    private Vector2? UndersideAt(float x)
    {
        for (var at = land.FloorEdge(x) + Vector2.UnitY; at.Y < 0; at.Y += 0.25f)
            if (land.OpenAt(at) <= 0) return land.IsIsland(at) ? at : null;
        return null;
    }

    /// <summary>What looks out of the rock of a tip: how far below that, and how large. Stones would be flat discs behind its edge.</summary>
    private static readonly (string Prop, float Below, float Size)[] onTips =
        [("fan-pink", 0.8f, 0.9f), ("branches-purple", 1.7f, 1.8f), ("fan-pink", 3.2f, 1.5f), ("branches-purple", 4.6f, 1.2f)];

    /// <summary>They stick so deep in it, for a size of 1.</summary>
    private const float RootInTip = 0.1f;

    public void ThickenTips()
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
        var (away, back) = (land.AwayAt(edge), -Bodies.PropMesh(prop).Low.Z * size + Roots.HalfOfShark);
        scenery.Add(prop, 0.2f, Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(MathF.Atan2(-away.X, away.Y))
            * Matrix4x4.CreateTranslation((edge - RootInTip * size * away).XY0() + new Vector3(0, 0, back)));
    }
}
