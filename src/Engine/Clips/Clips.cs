namespace SharkTide.Engine;

/// <summary>Advances and poses all clip players once a frame.</summary>
public static class Clips
{
    internal static void Sample() { }
    internal static void Reset() { }
}
