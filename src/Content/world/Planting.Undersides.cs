using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world;

/// <summary>Soft corals hang from islands. Who swims below one would see nothing there but the edge of bare rock.</summary>
internal sealed partial class Planting
{
    /// <summary>How many metres apart their tufts are, how many hang in one, and how deep their foot is in the rock, for a size of 1.</summary>
    private const float TuftsBelow = 7, FootInRock = 0.12f;
    private const int InHangingTuft = 3;

    /// <summary>Over a foot there must be so much rock, for a size of 1: from the thin end of an island things would dangle into the open water.</summary>
    private const float RockAbove = 1.2f, LeastRock = 0.75f;

    /// <summary>These hold on to a face, would be pipes or loose arms that come out of it, or seem to stab what stands below.</summary>
    private static readonly string[] neverHanging = ["starfish", "rock", Pipe, "crystals", "anemone"];

    private void HangBelow(Garden garden)
    {
        var plants = Array.FindAll(garden.face, static plant => !Array.Exists(neverHanging, plant.Begins));
        // From ice there hang icicles.
        if (plants.Length == 0 || land.Map.islands.Count == 0 || land.Map.isSnowy) return;
        // It takes no part in chance, so all the rest stands where it always did.
        var others = random;
        random = new Random((int)garden.from);
        for (var x = garden.from; x < garden.to; x += TuftsBelow * Between(0.6f, 1.4f))
        {
            var plant = Pick(plants);
            for (var i = 0; i < InHangingTuft; i++)
            {
                var (size, aside) = (garden.size * (i == 0 ? Between(1.7f, 2.3f) : Between(0.8f, 1.4f)), i == 0 ? 0 : Between(-1.8f, 1.8f) * garden.size);
                if (UndersideAt(x + aside) is not { } edge || land.OpenAt(edge + new Vector2(0, RockAbove * size)) > -LeastRock * size) continue;
                var at = shore.Behind(edge, NearestFor(plant, size) + Between(0, 1.2f));
                isSpare = i > 1;
                Add(plant, garden.glow, Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(Between(0, MathF.Tau))
                    * Matrix4x4.CreateRotationZ(MathF.PI + Between(-0.35f, 0.35f)) * Matrix4x4.CreateTranslation(at + new Vector3(0, FootInRock * size, 0)));
            }
        }
        (random, isSpare) = (others, false);
    }

    /// <summary>Where an island ends above the water below it.</summary>
    private Vector2? UndersideAt(float x)
    {
        for (var at = land.FloorEdge(x) + Vector2.UnitY; at.Y < 0; at.Y += 0.25f)
            if (land.OpenAt(at) <= 0) return land.IsIsland(at) ? at : null;
        return null;
    }
}
