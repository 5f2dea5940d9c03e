namespace SharkTide.Engine;

/// <summary>Bodies, contacts and queries.</summary>
public static partial class Physics
{
    internal static void Step() { }
    internal static void Reset() { }
}
