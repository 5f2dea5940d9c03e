namespace SharkTide.Engine;

/// <summary>The listener and all voices.</summary>
public static class Sounds
{
    internal static void Advance() { }
    internal static void Reset() { }
}
