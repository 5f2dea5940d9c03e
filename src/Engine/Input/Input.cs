namespace SharkTide.Engine;

/// <summary>Mouse, keys and gamepad, as the game sees them in this frame.</summary>
public static class Input
{
    internal static void Poll() { }
    internal static void Reset() { }
}
