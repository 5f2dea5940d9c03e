using SharkTide.Content.world;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

/// <summary>Large things on the sea floor that one sees from afar.</summary>
public static class Wrecks
{
    /// <summary>The skeleton of a whale, 16 long.</summary>
    public static Sculptor WhaleBones()
    {
        var s = new Sculptor();
        Colour bone = Hex("EFE6CC"), old = Hex("B8AE98");
        Colour Tone(float t) => Colour.Lerp(old, bone, t);
        var spine = new Vector3[15];
        for (var i = 0; i < 15; i++) spine[i] = new Vector3(-9 + i, 2.4f + MathF.Sin(i * 0.28f) * 0.9f - (i < 4 ? (4 - i) * 0.5f : 0), 0);
        s.Tube(spine, 6, t => 0.22f + 0.08f * MathF.Cos(t * 14 * MathF.Tau), _ => bone);
        for (var i = 4; i < 13; i++)
        {
            var reach = 1.7f * MathF.Sin((i - 2.5f) / 11 * MathF.PI) + 0.4f;
            foreach (var z in new[] { -1, 1 })
            {
                var from = spine[i];
                s.Tube([from, from + new Vector3(0.1f, 0.15f, z * reach * 0.7f), from + new Vector3(0.3f, -0.9f, z * reach), from
                    + new Vector3(0.6f, -2.3f, z * reach * 0.75f)],
                    5, t => 0.14f * (1 - 0.5f * t), t => Tone(1 - 0.6f * t));
            }
        }
        s.Ball(new(6.3f, 2.4f, 0), new Vector3(1.5f, 0.95f, 1), 6, 10, p => p.Z < -0.7f && p.Y > 2.3f && p.X < 6.6f ? Hex("2A2A38") : bone);
        s.Tube([new(6.8f, 2.6f, 0), new(8.6f, 2, 0), new(10.3f, 0.9f, 0)], 7, t => 0.55f * (1 - 0.75f * t), _ => bone);
        foreach (var z in new[] { -1, 1 })
            s.Tube([new(5.6f, 1.6f, z * 0.9f), new(7.6f, 0.5f, z * 1.1f), new(10.2f, 0.35f, z * 0.25f)], 6, t => 0.24f * (1 - 0.5f * t), Tone);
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
