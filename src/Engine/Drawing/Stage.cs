namespace SharkTide.Engine;

/// <summary>Draws the scene through its cameras.</summary>
public static class Stage
{
    internal static void Draw(float between) { }
}
