using SharkTide.Content.world;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

/// <summary>Large things on the sea floor that one sees from afar.</summary>
public static class Wrecks
{
    /// <summary>The skeleton of a whale, 16 long.</summary>
    public static Sculptor WhaleBones()
    {
        var s = new Sculptor { IsFarBehind = true, Region = Wonders.WithoutGrain };
        Colour bone = Hex("FFF0D4"), old = Hex("C8B0D0"), hollow = Hex("2C2450");
        var back = Contour.Through((-9, 0.3f), (-5.5f, 1.9f), (-1, 3.1f), (3, 3), (5.4f, 2.4f));
        Vector3 Spine(float x) => new(x, back.At(x), 0);
        // Spools with dark gaps between them. The middle ones bear a pair of ribs each.
        const int bones = 11;
        var spools = new Vector3[3 * bones + 1];
        for (var i = 0; i < spools.Length; i++) spools[i] = Spine(-9 + 14.4f * (i / 3 + (i % 3) switch { 0 => 0.05f, 1 => 0.25f, _ => 0.8f }) / bones);
        s.Tube(spools, 6, t => (int)MathF.Round(t * 3 * bones) % 3 == 0 ? 0.12f : 0.2f + 0.16f * Contour.Bump(t, 0.7f, 0.9f),
            t => (int)MathF.Round(t * 3 * bones) % 3 == 0 ? old * 0.6f : bone);
        for (var i = 4; i < bones; i++)
            foreach (var z in (int[])[-1, 1])
            {
                var (root, reach) = (spools[3 * i + 1], 1 + 1.1f * Contour.Bump(i, 7, 6));
                var path = new Vector3[6];
                for (var k = 0; k < path.Length; k++)
                {
                    var t = k / 5f;
                    path[k] = new Vector3(root.X + 0.5f * MathF.Sin(t * 2.6f), root.Y * (1 - 0.95f * t) + 0.5f * MathF.Sin(t * MathF.PI),
                        z * reach * MathF.Sin(MathF.Pow(t, 0.7f) * 2.5f));
                }
                s.Tube(path, 4, static t => t < 1 ? 0.19f - 0.06f * t : 0, t => Lerp(bone, old, 0.7f * t));
            }
        // A long skull with hollow eyes over two bowed jaws.
        s.Loft([new(5, 2.3f, 1.9f, 0.2f), new(5.3f, 3, 1.4f, 0.8f), new(6.2f, 3.25f, 1.4f, 1.05f), new(7.2f, 2.75f, 1.5f, 0.75f), new(8.6f, 2, 1.25f, 0.5f),
            new(10.3f, 1.1f, 0.8f, 0.1f)], 9, (_, up) => Lerp(old, bone, 0.7f + 0.4f * up));
        foreach (var z in (int[])[-1, 1])
        {
            s.Ball(new(6.5f, 2.35f, 0.93f * z), new Vector3(0.42f, 0.36f, 0.16f), 4, 9, _ => hollow);
            s.Tube([new(5.5f, 1.5f, z * 0.9f), new(6.8f, 0.75f, z * 1.15f), new(8.6f, 0.4f, z * 0.9f), new(10.2f, 0.45f, z * 0.15f)], 5,
                static t => 0.26f - 0.14f * t, _ => bone);
        }
        s.Shade(static (_, way, colour) =>
            (colour * Lerp(Hex("98A8E8"), White, Maths.Clamp01(0.75f + 0.5f * way.Y - 0.3f * way.X))).WithAlpha(Wonders.OfItself));
        return s;
    }

    /// <summary>A chimney of the hot ground, with a glowing mouth. It reaches into the ground, for slopes.</summary>
    public static Sculptor Smoker(int seed)
    {
        var s = new Sculptor();
        for (var i = 0; i < 3; i++)
        {
            var high = (i == 0 ? 4.4f : 2.5f) * (0.8f + 0.4f * Contour.Noise(seed * 5 + i));
            Wonders.Chimney(s, new(i == 0 ? 0 : i == 1 ? 1.2f : -1.1f, 0, -i * 0.3f), high, i == 0 ? 0.85f : 0.7f, 1.3f, 6,
                [(0.95f, 0.35f), (1.15f, -0.5f), (1.3f, -1.8f)]);
        }
        return s;
    }

    /// <summary>The middle of an arch, so high above the ground on average: there something can stand on it.</summary>
    public const float HeightOfArch = 5.4f;

    /// <summary>
    /// An arch of rock, 9 wide, that one can look through. The sea has worn its beds round, and sand has piled up at its feet, which go so deep
    /// that no slope falls away under them.
    /// </summary>
    public static Sculptor Arch(int seed)
    {
        var s = new Sculptor();
        const int rings = 25, around = 12;
        var corners = new int[rings * (around + 1)];
        var along = 0.01f;
        s.NewSurface();
        for (var r = 0; r < rings; r++)
        {
            // The first and the last ring are its roots.
            var angle = Math.Clamp((r - 1) / (rings - 3f), 0, 1) * MathF.PI;
            var (sin, cos) = MathF.SinCos(angle);
            var isRoot = r is 0 or rings - 1;
            var middle = new Vector3(-4.1f * cos * (isRoot ? 1.1f : 1), isRoot ? -6 : sin * 5 - 0.6f, 0.7f * (Contour.Noise(seed * 3 + r / 5) - 0.5f));
            var (foot, bed) = (isRoot ? 1 : Maths.Between(2.2f, -0.6f, middle.Y), Contour.Noise(seed * 7 + r));
            if (r > 0) along += isRoot ? 5 : 0.72f;
            for (var c = 0; c <= around; c++)
            {
                var (side, up) = MathF.SinCos(c % around * MathF.Tau / around);
                // Upwards is away from the middle of the arch. Its feet stand upright.
                var way = new Vector3(-cos * up, sin * up, -side);
                var lump = Roughness.At(middle.X * 0.5f + up * 1.3f + seed * 9, middle.Y * 0.6f + side * 1.3f);
                var wide = 0.85f + 0.2f * bed + 0.75f * lump + 2.6f * foot * foot * foot;
                var at = middle + way * wide * new Vector3(1, 0.9f, 1.1f);
                var tone = Lerp(Lerp(Hex("9890B8"), Hex("C8A8A0"), lump), Hex("B0D08C"), MathF.Max(0, way.Y) * (0.5f + 0.5f * lump));
                tone = Lerp(tone * (0.8f + 0.35f * bed), Hex("FFDC90"), Maths.Between(0.5f, 0.9f, foot));
                corners[r * (around + 1) + c] = s.Corner(at, tone, new Vector2(c * MathF.Tau * 1.25f / around, along));
                if (r > 0 && c > 0)
                {
                    var last = r * (around + 1) + c;
                    s.Quad(corners[last - around - 2], corners[last - around - 1], corners[last], corners[last - 1]);
                }
            }
        }
        return s;
    }
}
