using static SharkTide.Content.bodies.Fittings;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.buildings;

/// <summary>A road on arches.</summary>
public static class Viaducts
{
    private static readonly Colour rust = Hex("B0663C"), spirit = Hex("70FFE0").WithAlpha(0);

    /// <summary>So far below the road its piers have shelves on which things grow.</summary>
    private static readonly float[] ViaductShelves = [26, 37];

    /// <summary>So high are the stones that carry an arch.</summary>
    private const float RingOfArch = 0.8f;

    /// <summary>A bay of a road on high arches, 12 wide; the road lies at 0.</summary>
    public static Sculptor Viaduct()
    {
        var s = new Sculptor();
        var (stone, wall) = (Hex("C8BEB0"), Hex("6A6478"));
        s.Slab(new(0, -0.5f, 0), new(6.05f, 0.5f, 2.6f), stone);
        s.Slab(new(0, 0.3f, -2.4f), new(6.05f, 0.3f, 0.2f), stone * 1.1f);
        // Two storeys of arches, each stone cut by itself.
        foreach (var (top, radius, pier) in ((float, float, float)[])[(-1, 4.4f, 9), (-16, 4.2f, 42)])
        {
            for (var i = 0; i < 10; i++)
            {
                var (from, to) = (i * MathF.PI / 10, (i + 1) * MathF.PI / 10);
                Vector3 In(float angle, float z) => new(MathF.Cos(angle) * radius, top - radius - 0.9f + MathF.Sin(angle) * radius, z);
                Vector3 Above(float angle) => In(angle, -2.2f) with { Y = top };
                Vector3 Ring(float angle) => In(angle, -2.35f) + new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0) * RingOfArch;
                var tone = Weathered(stone, 0.8f, i + (int)top * 30);
                // The wall lies in the shade of its arch and piers, or all of them would be one grey sheet.
                s.NewSurface();
                s.Quad(s.Corner(Above(from), wall), s.Corner(Above(to), wall), s.Corner(In(to, -2.2f), wall), s.Corner(In(from, -2.2f), wall));
                s.NewSurface();
                s.Quad(s.Corner(Ring(from), tone), s.Corner(Ring(to), tone), s.Corner(In(to, -2.35f), tone), s.Corner(In(from, -2.35f), tone));
                s.NewSurface();
                s.Quad(s.Corner(In(from, 2.2f), tone * 0.6f), s.Corner(In(to, 2.2f), tone * 0.6f), s.Corner(In(to, -2.2f), tone * 0.6f),
                    s.Corner(In(from, -2.2f), tone * 0.6f));
            }
            foreach (var x in (int[])[-1, 1])
                s.Slab(new(x * (6 + radius) / 2, top - (radius + 0.9f + pier) / 2, 0), new((6 - radius) / 2, (radius + 0.9f + pier) / 2, 2.2f), stone * 0.85f);
            // Each bay clothes the pier to its right in stones that the sea has shifted. Two of them are as high as the arch, which springs from
            // behind them: before a plain pier its ring would seem to shine through that.
            for (var (y, i) = (top - radius - 0.9f + 2 * 2.6f, (int)-top - 2); y > top - radius - 0.9f - pier; y -= 2.6f, i++)
            {
                var half = new Vector3(6 - radius + 0.4f + 0.25f * Contour.Noise(i), 1.3f, 2.75f + 0.1f * Contour.Noise(i + 50));
                var tone = Weathered(stone, 0.85f, i);
                s.Hewn(new(6 + 0.3f * (Contour.Noise(i + 90) - 0.5f), y - 1.3f, 0), half, i, _ => tone);
            }
        }
        foreach (var down in ViaductShelves) s.Hewn(new(6, -down - 0.35f, -1.2f), new(2.7f, 0.35f, 2.6f), (int)down, _ => stone);
        s.Slab(new(0, -15.6f, 0), new(6.05f, 0.4f, 2.5f), stone);
        // A lamp with a roof, whose glass narrows towards its post.
        s.Place = Matrix4x4.CreateTranslation(-5.9f, 0.5f, -2.4f);
        s.Lathe([(0.09f, 1.95f), (0.09f, 0.7f), (0.2f, 0.5f), (0.3f, 0.1f), (0.34f, 0)], 8, static _ => rust);
        s.Lathe([(0, 3.45f), (0.08f, 3.2f), (0.26f, 2.98f), (0.6f, 2.76f), (0.5f, 2.7f)], 6, static _ => rust);
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 3);
            s.Rod(new(cos * 0.22f, 1.95f, sin * 0.22f), new(cos * 0.49f, 2.76f, sin * 0.49f), 0.035f, rust, 3);
        }
        s.Place = Matrix4x4.Identity;
        return s;
    }

    /// <summary>The pier at the end of such a road, on which its last lamp stands. To the left, stones of the next arch still hold, which fell long ago.</summary>
    public static Sculptor EndOfViaduct()
    {
        var s = new Sculptor();
        var stone = Hex("C8BEB0");
        for (var (y, i) = (0.6f, 0); y > -58; y -= 2.2f, i++)
        {
            // The stones of the arch reach out furthest below the road, and less and less down to where it sprang from.
            var stump = i < 4 ? 2.2f - 0.65f * i : 0;
            var half = new Vector3(1.9f + stump / 2 + 0.4f * Contour.Noise(i + 20), 1.15f, 2.9f + 0.4f * Contour.Noise(i + 70));
            var tone = Weathered(stone, 0.95f, i + 7);
            s.Hewn(new(-stump / 2 + 0.4f * (Contour.Noise(i + 40) - 0.5f), y - 1.15f, 0), half, i + 11, _ => tone);
        }
        return s;
    }

    /// <summary>What carries a pier: two steps of large stones, which lie in the ground up to the height 0 and go on below it.</summary>
    public static Sculptor FootOfViaduct()
    {
        var (s, stone) = (new Sculptor(), Hex("B8AEA4"));
        foreach (var (half, top, high) in ((float, float, float)[])[(2.9f, 0.7f, 1.3f), (3.7f, -0.5f, 9)])
            for (var i = -1; i <= 1; i++)
            {
                var tone = Weathered(stone, 0.7f, (int)(half * 10) + i);
                s.Hewn(new(i * half * 0.66f, top - high / 2, 0), new(half * 0.345f, high / 2, half + 0.3f), i + (int)high * 7, _ => tone);
            }
        return s;
    }

    /// <summary>The glass of its lamp, which shines.</summary>
    public static Sculptor LampOfViaduct()
    {
        var s = new Sculptor { Place = Matrix4x4.CreateTranslation(-5.9f, 0.5f, -2.4f) };
        s.Lathe([(0.46f, 2.75f), (0.45f, 2.6f), (0.33f, 2.3f), (0.2f, 1.95f)], 6,
            static p => Lerp(spirit, White, Maths.Between(1.95f, 2.6f, p.Y) * 0.7f).WithAlpha(0));
        return s;
    }
}
