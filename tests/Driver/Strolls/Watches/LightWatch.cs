namespace SharkTide.Driver;

/// <summary>Water and light change little by little, unless the camera leaps.</summary>
public sealed class LightWatch : Watch
{
    /// <summary>So much more than in the frame before is seen as a flicker. The light of a gold rush, which comes the fastest, gathers a third of it.</summary>
    private const float Leap = 0.1f;

    private readonly Dictionary<string, (Vector4 Colour, float Change)> last = [];
    private (Camera?, int) eye;

    public override void Look()
    {
        var here = Camera.Main.OrNone() is { } camera ? (camera, camera.Thing.TeleportStamp) : default;
        // A script turns the day at once, and may put the shark far from the portal that is about to swallow it.
        var mayLeap = here != eye || GameCommands.State.StartsWith("Loading", StringComparison.Ordinal) || NightDatEffect.Instance is { m_transitionDuration: 0 }
            || GameLogic.gameCamera is { OverrideDesiredPosition: not null };
        eye = here;
        if (!mayLeap) Count("frames of light");
        var light = Stage.Globals;
        foreach (var (name, colour) in new[]
        {
            ("water", light.WaterAbove.AsVector), ("sun", light.SunColour.AsVector), ("sky", light.SkyTop.AsVector),
            ("gloom", Vector4.UnitX * light.Gloom), ("line of hills", Vector4.UnitX * (light.HillsAt ?? 0) / 100),
        })
        {
            var before = last.GetValueOrDefault(name, (colour, 0));
            var change = mayLeap ? float.MaxValue : Vector4.Distance(colour, before.Colour);
            Expect($"The {name} leaps", mayLeap || change <= before.Change + Leap,
                found: () => $"from {before.Colour} to {colour} at {GameCamera.position}, {App.sharkStats.OrNone()?.currentShark}");
            last[name] = (colour, change);
        }
    }
}
