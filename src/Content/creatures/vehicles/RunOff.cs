namespace SharkTide.Content.creatures.vehicles;

/// <summary>Water that runs off a craft while it leaps from wave to wave.</summary>
public sealed class RunOff : Component
{
    private const float Lowest = 0.6f;

    [Stored] internal ParticleView drops = null!;

    protected override void Frame()
    {
        var leaps = Thing.Position.Y > Lowest;
        if (leaps == drops.IsPlaying) return;
        if (leaps) drops.PlayAll(); else drops.StopAll();
    }
}
