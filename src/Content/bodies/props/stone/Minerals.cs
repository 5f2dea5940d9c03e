using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.stone;

/// <summary>Crystals, each with its root of rough stone.</summary>
public static class Minerals
{
    /// <summary>They come out of the ground side by side: grown apart there, each would lie by itself on a slope. Deeper they have one root.</summary>
    public static Sculptor Crystals(Colour low, Colour high)
    {
        const float root = -0.25f;
        var s = new Sculptor();
        for (var i = 0; i < 5; i++)
        {
            s.Place = Matrix4x4.CreateScale(i == 0 ? 1 : 0.55f + 0.3f * Contour.Noise(i)) * Matrix4x4.CreateRotationZ(i == 0 ? 0.08f : 0.46f)
                * Matrix4x4.CreateRotationY(i * 1.7f) * Matrix4x4.CreateTranslation(0, root, 0);
            s.Cut([(0, 2.15f), (0.27f, 1.7f), (0.2f, -0.2f)], 5, i, 0.1f, (r, c) => Lerp(low, high, r == 0 ? 1 : c % 3 * 0.3f));
        }
        s.Place = Matrix4x4.Identity;
        s.Cut([(0, 0.22f), (0.3f, 0.08f), (0.46f, -0.2f), (0.48f, -0.6f)], 7, 5, 0.3f,
            (r, c) => Lerp(low * 0.7f, high, 0.4f * Contour.Noise(r * 7 + c)));
        return s;
    }

    /// <summary>
    /// Beams of crystal as long as a hall is high, which lean on each other: 13 high, and 16 wide. They go on so far below their foot that no slope
    /// shows an end of them.
    /// </summary>
    public static Sculptor GreatCrystals(Colour low, Colour high)
    {
        var s = new Sculptor();
        (float X, float Z, float Long, float Thick, float Leans, float Back)[] beams =
            [(0, 0.6f, 13, 1.25f, -0.2f, 0.1f), (1.6f, 0.2f, 9.6f, 0.95f, -0.62f, 0), (-1.7f, 0, 9, 1.05f, 0.34f, 0.05f),
                (-2.4f, -0.8f, 6.2f, 0.7f, 0.86f, -0.1f), (2.6f, -1, 5, 0.75f, -0.25f, -0.15f), (0.2f, -1.6f, 3.6f, 0.62f, 0.2f, -0.4f),
                (3.6f, -1.2f, 3.2f, 0.5f, -0.9f, -0.3f)];
        for (var i = 0; i < beams.Length; i++)
        {
            var (x, z, tall, thick, leans, back) = beams[i];
            s.Place = Matrix4x4.CreateRotationY(i * 1.3f) * Matrix4x4.CreateRotationZ(leans) * Matrix4x4.CreateRotationX(back)
                * Matrix4x4.CreateTranslation(x, 0, z);
            // Clear at the tip, dark where it grows out of the rock. Its lower end is one too, and never looks sawn off.
            s.Cut([(0, tall), (0.82f * thick, tall - 1.7f * thick), (thick, 0.35f * tall), (0.9f * thick, -3), (0, -3 - 1.7f * thick)], 6, i + 3, 0.08f,
                (r, c) => Lerp(low, high, r == 0 ? 0.75f + c % 2 * 0.25f : (r == 1 ? 0.42f : 0.12f) + c % 3 * 0.16f));
        }
        s.Place = Matrix4x4.Identity;
        s.Cut([(0, 1), (2.2f, 0.7f), (3.3f, -0.6f), (3, -2.4f), (1.4f, -3.8f), (0, -4.2f)], 9, 5, 0.35f,
            (r, c) => Lerp(low, Hex("8090E0"), 0.2f + 0.6f * Contour.Noise(r * 9 + c)) * (r < 2 ? 1 : 0.75f));
        return s;
    }
}
