namespace SharkTide.Content.world;

/// <summary>Smooth chance over a plane: the same everywhere, on every computer.</summary>
internal static class Roughness
{
    /// <summary>From 0 to 1, changing over a distance of about 1.</summary>
    public static float At(float x, float y)
    {
        var (left, low) = (MathF.Floor(x), MathF.Floor(y));
        var (u, v) = (x - left, y - low);
        (u, v) = (u * u * (3 - 2 * u), v * v * (3 - 2 * v));
        var (i, k) = ((int)left, (int)low);
        return float.Lerp(float.Lerp(Chance(i, k), Chance(i + 1, k), u), float.Lerp(Chance(i, k + 1), Chance(i + 1, k + 1), u), v);
    }

    public static float Chance(int i, int k)
    {
        var h = unchecked((uint)(i * 374761393 + k * 668265263));
        h = unchecked((h ^ h >> 13) * 1274126177u);
        return ((h ^ h >> 16) & 0xFFFFFF) / 16777216f;
    }
}
