using SharkTide.Content.player.powers;

namespace SharkTide.Content.world.ways;

/// <summary>The whirl in the chimney of the trench, which lifts a shark out of the deep.</summary>
internal static class Elevator
{
    private const float Width = 14, Height = 80;

    /// <summary>Just below what a shark can brake, so that it is lifted and still steers.</summary>
    private const float Push = 2900;

    [Scene("Master_low"), Scene("Master_medium"), Scene("Master_high")]
    private static void Build()
    {
        var root = new Thing("ElevatorVortex", null, new Vector3(980, -215, 0)) { Layer = GameLayers.Volume };
        var volume = root.Add<BoxCollider>();
        (volume.IsTrigger, volume.Size) = (true, new Vector3(Width, Height, 6));
        root.Add<ExternalBoostTrigger>().m_boostMagnitude = Push;
        var funnel = new Thing("Funnel", root, new Vector3(0, 0, 1)).Add<MeshView>();
        // Where a band turns its edge to the player it fades, or it would end there in a straight line.
        (funnel.Mesh, funnel.Material) = (bodies.Bodies.Once("elevator", Ribbons), Energy.Of("78E8FF08", "90F0FF18", "ACF6FF30").Round(-0.5f));
        funnel.Add<SpinTransform>().spinAmount = new Vector3(0, 300, 0);
        ParticleView.AddTo(new Thing("Bubbles", root), "vortexBubbles")!.PlaysAtOnce = true;
    }

    /// <summary>Bands that wind upwards, bright in their middle and fading at both ends.</summary>
    private static Mesh Ribbons()
    {
        const int steps = 120;
        var maker = new MeshMaker();
        for (var band = 0; band < 2; band++)
        {
            for (var i = 0; i <= steps; i++)
            {
                var share = i / (float)steps;
                var (angle, radius) = (share * MathF.Tau * 5 + band * MathF.PI, 3 + 2 * share + band * 0.4f);
                var at = new Vector3(MathF.Cos(angle) * radius, (share - 0.5f) * Height, MathF.Sin(angle) * radius);
                var light = new Colour(MathF.Min(1, 4 * MathF.Sin(share * MathF.PI)), 0, 0, 1);
                var low = maker.Corner(at - Vector3.UnitY * 0.7f, light.WithAlpha(0));
                maker.Corner(at, light);
                maker.Corner(at + Vector3.UnitY * 0.3f, light.WithAlpha(0));
                for (var k = 0; i > 0 && k < 2; k++) maker.Quad(low - 3 + k, low + k, low + k + 1, low - 2 + k);
            }
        }
        var mesh = maker.Build("elevator");
        mesh.KeepsShape = true;
        return mesh;
    }
}
