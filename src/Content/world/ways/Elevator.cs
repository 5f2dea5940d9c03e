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
        // Bubbles alone: bands of light across the chimney would look like scratches on the glass.
        ParticleView.AddTo(new Thing("Bubbles", root), "vortexBubbles")!.PlaysAtOnce = true;
    }
}
