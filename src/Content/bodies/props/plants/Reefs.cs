using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.plants;

/// <summary>What a reef is built of where one sees it from afar: large shapes in clear colours.</summary>
public static class Reefs
{
    /// <summary>The domes of a head: where they sit, and how large they are.</summary>
    private static readonly (Vector3 At, float Size)[] domes =
        [(new(0, 0.5f, 0.2f), 1.35f), (new(-1.25f, 0.15f, -0.1f), 0.95f), (new(1.25f, 0.05f, 0), 1), (new(-0.45f, 0.2f, -0.9f), 0.75f),
            (new(0.75f, 0.3f, -0.75f), 0.7f), (new(0.1f, 1.2f, 0.1f), 0.85f)];

    /// <summary>How deep the middle one and those around it go into the ground, and how much wider they are there. One foot carries them all.</summary>
    private const float Root = 3, ShortRoot = 2.2f, Spread = 1.05f;

    /// <summary>
    /// A head of a reef, 4 wide, which reaches 3 into the ground: domes that have grown into each other, each in a colour of its own, with shelves
    /// and sponges on them.
    /// </summary>
    public static Sculptor Head(int seed, params Colour[] tones)
    {
        var s = new Sculptor();
        float Chance(int of) => Contour.Noise(seed * 43 + of);
        for (var i = 0; i < domes.Length; i++)
        {
            var (at, size, tone) = (domes[i].At, domes[i].Size * (0.85f + 0.3f * Chance(i)), tones[(i + seed) % tones.Length]);
            // Below its middle it goes on into the ground, ever wider: seen from its round underside, it would hang before a slope.
            var end = (at.Y + (i == 0 ? Root : ShortRoot)) / size;
            s.Place = Matrix4x4.CreateScale(size, size * 0.95f, size * 0.85f) * Matrix4x4.CreateTranslation(at);
            // In the folds between them it is dark. Ribs run down from the top: of one tone a large dome would be a smooth stump.
            s.Lathe([(0, 1), (0.71f, 0.71f), (1, 0), (Spread, -end)], 8,
                p => Lerp(Lerp(tone, Hex("30285C"), 0.75f), Lerp(tone, White, 0.25f * MathF.Max(0, p.Y)), Maths.SmoothStep(0, 1, 0.3f + 0.9f * p.Y))
                    * (MathF.Cos(4 * MathF.Atan2(p.Z, p.X)) > 0 ? 1.08f : 0.74f));
        }
        for (var i = 0; i < 3; i++)
        {
            var (side, tone, wide) = (i % 2 == 0 ? 1 : -1, tones[(i + seed + 1) % tones.Length], 0.5f + 0.3f * Chance(i + 9));
            s.Place = Matrix4x4.CreateRotationZ(-0.1f * side) * Matrix4x4.CreateTranslation(side * (1.5f - 0.3f * i), 0.75f + 0.42f * i, -0.7f + 0.15f * i);
            // They grow out of a dome like brackets.
            s.Lathe([(0, 0.08f), (wide, 0.14f), (0.55f * wide, -0.25f), (0.2f, -0.7f)], 8,
                p => p.Y > 0.12f ? Lerp(tone, White, 0.5f) : p.Y > 0.05f ? tone : tone * 0.6f);
        }
        for (var i = 0; i < 4; i++)
        {
            var (high, tone) = (0.75f + 0.6f * Chance(i + 20), tones[(seed + 2) % tones.Length]);
            var foot = new Vector3((Chance(1) < 0.5f ? -0.85f : 0.15f) + 0.21f * i, 1.55f, -0.2f + 0.25f * (i % 2));
            s.Place = Matrix4x4.CreateRotationZ(-0.17f * (i - 1.5f)) * Matrix4x4.CreateTranslation(foot);
            s.Lathe([(0, high * 0.9f), (0.12f, high), (0.09f, -0.3f)], 5,
                p => new Vector2(p.X, p.Z).Length() < 0.05f ? tone * 0.25f : Lerp(tone * 0.6f, Lerp(tone, White, 0.35f), p.Y / high));
        }
        s.Place = Matrix4x4.Identity;
        return s.Sway(static _ => 0);
    }
}
