using SharkTide.Content.bodies.props.plants;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies;

/// <summary>Stone that was cut, and what time does to it.</summary>
internal static partial class Fittings
{
    private static readonly Colour moss = Hex("7CA074");

    /// <summary>So far off on the pattern of stone lies what has none of its cracks and grain, such as bone, marble and gold.</summary>
    public const float WithoutGrain = 60;

    /// <summary>Alpha of what is pale and would be grey in dim water: it shines a little by itself.</summary>
    public const float OfItself = 0.055f;

    /// <summary>Old stone is green where the light falls on it, and darker towards the ground.</summary>
    public static Colour Weathered(Colour stone, float height, int chance) =>
        Lerp(stone * (0.72f + 0.28f * Maths.Clamp01(height)), moss, 0.45f * Contour.Noise(chance));

    /// <summary>A corner of a turned body whose corners stray from their circles; (radius, height) from the top down.</summary>
    public static Vector3 Rough((float Radius, float Height)[] outline, int row, int column, int around, int seed, float strays)
    {
        var chance = seed * 131 + row * 17 + column % around;
        var (radius, height) = outline[row];
        return Contour.Round(column % around / (float)around, radius * (1 + strays * (Contour.Noise(chance) - 0.5f)),
            height + radius * strays * 0.5f * (Contour.Noise(chance + 977) - 0.5f));
    }

    /// <summary>Such a body. Every face has its own light and colour, which fades towards its lower right: a large one would look like paper.</summary>
    public static void Cut(this Sculptor s, (float, float)[] outline, int around, int seed, float strays, Func<int, int, Colour> colour)
    {
        for (var r = 0; r + 1 < outline.Length; r++)
            for (var c = 0; c < around; c++)
            {
                s.NewSurface();
                var tone = colour(r, c);
                int At(int row, int column) => s.Corner(Rough(outline, row, column, around, seed, strays),
                    tone * ((row == r ? 1 : 0.86f) * (column == c ? 1 : 0.76f)));
                s.Quad(At(r, c), At(r, c + 1), At(r + 1, c + 1), At(r + 1, c));
            }
    }

    /// <summary>Corals that have settled on it.</summary>
    public static void Corals(this Sculptor s, params ReadOnlySpan<(Vector3 At, float Size, string Low, string High)> all)
    {
        foreach (var (at, size, low, high) in all)
        {
            s.Place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(at);
            s.Add(Plants.Fingers((int)(size * 10), 3, Hex(low).WithAlpha(0.04f), Hex(high).WithAlpha(0.04f)));
        }
        s.Place = Matrix4x4.Identity;
    }
}
