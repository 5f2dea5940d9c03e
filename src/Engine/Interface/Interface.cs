namespace SharkTide.Engine;

/// <summary>Draws the canvas of 1920x1080 over the scene, and tells what the pointer is on.</summary>
public static class Interface
{
    internal static void Draw() { }
}
