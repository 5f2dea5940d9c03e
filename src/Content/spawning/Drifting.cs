namespace SharkTide.Content.spawning;

/// <summary>Rocks a model gently about its place, each in its own time.</summary>
public sealed class Drifting : Component
{
    protected override void Frame()
    {
        var time = (float)Clock.Now + Thing.Parent!.Position.X;
        Thing.LocalPosition = new Vector3(0, 0.08f * MathF.Sin(time * 1.7f), 0);
        Thing.LocalAngles = new Vector3(8 * MathF.Sin(time * 0.9f), 25 + 12 * MathF.Sin(time * 0.5f), 10 * MathF.Sin(time * 1.3f));
    }
}
