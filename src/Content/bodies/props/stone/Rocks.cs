using SharkTide.Content.world;
using static SharkTide.Content.bodies.Fittings;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.stone;

/// <summary>Boulders, arches and bridges of rock, and an island that floats.</summary>
public static class Rocks
{
    /// <summary>A weathered boulder with ledges; weed gives its top a green tone.</summary>
    public static Sculptor Rock(int seed, Vector3 size, int rows = 8)
    {
        var s = new Sculptor();
        var around = rows + 5;
        Colour stone = Colour.Lerp(Colour.Hex("9C90A8"), Colour.Hex("A89684"), Contour.Noise(seed * 3)), weed = Colour.Hex("A4B487");
        s.NewSurface();
        s.Sheet(rows + 1, around + 1, (r, c) =>
        {
            var (down, angle) = (r * MathF.PI * 0.72f / rows, c % around * MathF.Tau / around);
            var unit = new Vector3(MathF.Sin(down) * MathF.Cos(angle), MathF.Cos(down), -MathF.Sin(down) * MathF.Sin(angle));
            var wide = 0.72f + 0.55f * Smooth(unit * 1.5f, seed) + 0.22f * Smooth(unit * 3.7f, seed + 5);
            // Layers of stone stand out like steps.
            var ledge = 0.08f * MathF.Sin(unit.Y * 9 + seed);
            var at = new Vector3(unit.X * (wide + ledge), unit.Y * wide + 0.1f, unit.Z * (wide + ledge)) * size;
            return (at, Colour.Lerp(stone, weed, unit.Y * 1.2f - 0.1f) * (0.9f + 0.2f * Smooth(unit * 3, seed + 9)));
        });
        return s;
    }

    /// <summary>Chance that changes softly over a body.</summary>
    private static float Smooth(Vector3 p, int seed) =>
        (Roughness.At(p.X + seed * 7.3f, p.Y + 3) + Roughness.At(p.Y * 1.1f + seed * 3.1f, p.Z)
            + Roughness.At(p.Z + 20, p.X - seed)) / 3;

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
            // The sand slopes down from it: where the ground falls away, an even heap would end in a wall.
            if (!isRoot) middle.Y -= 1.8f * foot * foot * foot * foot;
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

    /// <summary>A bridge from x -1 to 1. Its ends are slimmer than the towers in which they vanish.</summary>
    public static Sculptor Span()
    {
        var s = new Sculptor();
        var path = new Vector3[9];
        for (var i = 0; i < path.Length; i++) path[i] = new(i / 4f - 1, 0.3f * MathF.Sin(i * MathF.PI / 8) + 0.05f * Contour.Noise(i), 0);
        s.Tube(path, 7, static t => 0.12f - 0.03f * MathF.Sin(t * MathF.PI) + 0.03f * Contour.Noise((int)(t * 8.01f)),
            static _ => Hex("C4BCC4"));
        return s;
    }

    /// <summary>A small island, 16 wide, which floats on a rounded root of stone; the surface of the sea is at 0.</summary>
    public static Sculptor Islet()
    {
        var s = new Sculptor();
        const int around = 15;
        // Its beds stand out one below the other. The lowest closes it: an open foot, or a thin one, would be seen to end in the water.
        (float Radius, float Height)[] outline =
            [(0, 3.3f), (2.4f, 2.9f), (4.9f, 1.7f), (6.9f, 0.5f), (7.4f, -0.5f), (6.9f, -1.7f), (5.9f, -2.6f), (6.1f, -4), (4.9f, -5), (5, -6.3f),
                (3.7f, -7.4f), (3.3f, -8.4f), (1.7f, -9.4f), (0, -9.7f)];
        s.NewSurface();
        s.Sheet(outline.Length, around + 1, (r, c) =>
        {
            var chance = r * 31 + c % around;
            var (sin, cos) = MathF.SinCos(c % around * MathF.Tau / around);
            // Its bays and noses go on down to its root: a corner of one row alone would stick out as a sharp plate.
            var radius = outline[r].Radius * (0.84f + 0.24f * Contour.Noise(c % around) + 0.08f * Contour.Noise(chance));
            var lower = r > 4 && r < outline.Length - 1 ? 0.7f * (Contour.Noise(chance + 500) - 0.5f) : 0;
            return (new Vector3(cos * radius, outline[r].Height + lower, -sin * radius * 0.75f),
                r < 2 ? Hex("B4E070") : r < 4 ? Hex("FFE0A0") : Hex("D0C0B8") * ((r % 2 == 1 ? 1 : 0.85f) - 0.02f * r));
        });
        return s;
    }

    /// <summary>
    /// A low hill for something that lies in a cave, whose floor is too steep for that: its flat top is 2 wide. It is less deep, or its foot would
    /// come out of the cut rock.
    /// </summary>
    public static Sculptor Knoll()
    {
        var s = new Sculptor { IsFarBehind = true };
        (float Radius, float Height)[] outline =
            [(0, 0.02f), (0.4f, 0.02f), (0.75f, 0.015f), (0.98f, -0.03f), (1.08f, -0.09f), (1.17f, -0.18f), (1.26f, -0.3f), (1.37f, -0.46f),
                (1.46f, -0.66f), (1.57f, -1), (1.65f, -1.8f)];
        const int around = 26;
        // Moss grows on it in patches: of one tone its flat top would be haze, and no ground.
        s.Sheet(outline.Length, around + 1, (r, c) => (Rough(outline, r, c, around, 7, r < 3 ? 0 : 0.07f) * new Vector3(1, 1, 0.38f),
            r < 4 ? Lerp(Hex("C4BCD4"), Hex("74D2B4"), Contour.Noise(r * 31 + c % around)) * (0.8f + 0.7f * Contour.Noise(r * 17 + c % around + 200))
                : Hex("C4BCD4") * (r % 2 == 1 ? 1.1f : 0.8f)));
        return s;
    }
}
