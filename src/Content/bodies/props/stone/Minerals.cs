using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.stone;

/// <summary>Crystals, each with its root of rough stone.</summary>
public static class Minerals
{
    /// <summary>So many stand round the heart of a great cluster.</summary>
    private const int ShortCrystals = 11;
    private static readonly Matrix4x4 heart = Matrix4x4.CreateTranslation(0, -0.6f, 0);

    /// <summary>
    /// A sheaf that comes out of the ground side by side: grown apart there, each would lie by itself on a slope, and spread out above it, it would stand
    /// on a point. Deeper they have one root.
    /// </summary>
    public static Sculptor Crystals(Colour low, Colour high)
    {
        const float root = -0.25f;
        var s = new Sculptor();
        for (var i = 0; i < 5; i++)
        {
            s.Place = Matrix4x4.CreateScale(i == 0 ? 1 : 0.45f + 0.35f * Contour.Noise(i)) * Matrix4x4.CreateRotationZ(i == 0 ? 0.06f : 0.27f)
                * Matrix4x4.CreateTranslation(i == 0 ? 0 : -0.16f, 0, 0) * Matrix4x4.CreateRotationY(i * 1.7f) * Matrix4x4.CreateTranslation(0, root, 0);
            s.Cut([(0, 2.15f), (0.27f, 1.7f), (0.2f, -0.2f)], 5, i, 0.1f, (r, c) => Lerp(low, high, r == 0 ? 1 : c % 3 * 0.3f));
        }
        s.Place = Matrix4x4.Identity;
        s.Cut([(0, 0.24f), (0.27f, 0.1f), (0.36f, -0.2f), (0.3f, -0.6f)], 7, 5, 0.3f,
            (r, c) => Lerp(low * 0.7f, high, 0.4f * Contour.Noise(r * 7 + c)));
        return s;
    }

    /// <summary>
    /// Beams of crystal as long as a hall is high: 13 high, and 16 wide. All grow out of one heart, round which short ones stand: wherever a slope
    /// cuts them, no end of one is seen.
    /// </summary>
    public static Sculptor GreatCrystals(Colour low, Colour high)
    {
        var s = new Sculptor();
        (float Long, float Thick, float Leans, float Back)[] beams =
            [(13, 1.25f, -0.14f, 0.1f), (10.4f, 0.95f, -0.56f, 0.02f), (9.8f, 1.05f, 0.32f, -0.06f), (7.6f, 0.75f, 0.82f, -0.16f),
                (6.4f, 0.75f, -0.3f, -0.42f), (4.8f, 0.65f, 0.2f, -0.62f)];
        for (var i = 0; i < beams.Length; i++)
        {
            var (tall, thick, leans, back) = beams[i];
            s.Place = Matrix4x4.CreateRotationY(i * 1.3f) * Matrix4x4.CreateRotationZ(leans) * Matrix4x4.CreateRotationX(back) * heart;
            Beam(s, tall, thick, i + 3, low, high);
        }
        for (var i = 0; i < ShortCrystals; i++)
        {
            var (chance, other) = (Contour.Noise(i * 3 + 1), Contour.Noise(i * 5 + 2));
            s.Place = Matrix4x4.CreateRotationZ(0.85f + 0.4f * chance) * Matrix4x4.CreateRotationY((i + 0.5f * other) * MathF.Tau / ShortCrystals) * heart;
            Beam(s, 3.2f + 1.2f * other, 0.5f + 0.25f * chance, i + 20, low, high);
        }
        s.Place = heart;
        s.Cut([(0, 1.6f), (1.5f, 1.2f), (2.3f, 0), (2.6f, -2), (1.6f, -4), (0, -4.6f)], 9, 5, 0.3f, (r, c) => low * (0.35f + 0.3f * Contour.Noise(r * 9 + c)));
        return s;
    }

    /// <summary>Clear at the tip, dark where it grows out of the rock.</summary>
    private static void Beam(Sculptor s, float tall, float thick, int seed, Colour low, Colour high) =>
        s.Cut([(0, tall), (0.82f * thick, tall - 1.7f * thick), (thick, 0.35f * tall), (0.7f * thick, 0)], 6, seed, 0.08f,
            (r, c) => Lerp(low, high, r == 0 ? 0.75f + c % 2 * 0.25f : (r == 1 ? 0.42f : 0.12f) + c % 3 * 0.16f));
}
