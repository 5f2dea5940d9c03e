namespace SharkTide.Engine;

/// <summary>Helpers for layer masks. What each layer means is the game's business.</summary>
public static class Layers
{
    public const int All = -1;
    public static int Mask(params ReadOnlySpan<int> layers) { var mask = 0; foreach (var l in layers) mask |= 1 << l; return mask; }
}
