using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.stone;

/// <summary>Chimneys that hot water has built.</summary>
public static class Smokers
{
    /// <summary>One that hot water has built, each time it broke out a little higher.</summary>
    /// <param name="s">What it is added to.</param>
    /// <param name="foot">Its middle on the ground.</param>
    /// <param name="high">How high it is.</param>
    /// <param name="wide">How wide, near its foot.</param>
    /// <param name="brims">The way from one brim to the next.</param>
    /// <param name="around">Its sides.</param>
    /// <param name="roots">How it widens at the ground and goes on in it.</param>
    internal static void Chimney(Sculptor s, Vector3 foot, float high, float wide, float brims, int around, ReadOnlySpan<(float, float)> roots)
    {
        Colour stone = Hex("4C3848").WithAlpha(0.2f), crust = Hex("A8684C").WithAlpha(0.2f), brimstone = Hex("F0B040").WithAlpha(0.2f);
        // Each eruption has left a brim.
        var (rims, part) = ((int)(high / brims), brims / 1.9f);
        var outline = new List<(float, float)> { (0.05f, high - 0.6f), (wide * 0.3f, high - 0.3f), (wide * 0.42f, high) };
        for (var i = rims; i > 0; i--)
        {
            var (y, grown) = (high * i / (rims + 0.4f), wide * (0.45f + 0.55f * (1 - i / (float)rims)));
            outline.AddRange([(grown * 1.02f, y), (grown * (1.05f + 0.25f * Contour.Noise(i)), y - 0.5f * part), (grown * 0.86f, y - 1.1f * part)]);
        }
        var ground = outline.Count;
        outline.AddRange(roots);
        s.NewSurface();
        s.Sheet(outline.Count, around + 1, (row, column) =>
        {
            var (side, (radius, y)) = (column % around, outline[row]);
            var chance = row * 37 + side + (int)(high * 90);
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / around);
            radius *= 0.8f + 0.4f * Contour.Noise(chance);
            // The mouth glows, and so do cracks that run down from it.
            var isHot = row < 2 || row > 3 && Contour.Noise(side * 7 + (int)high) > 0.6f && Contour.Noise(chance + 900) > 0.5f;
            // What the water brings up lies round its foot, or that would be lost on dark ground.
            var dry = Lerp(stone, crust, Contour.Noise(chance + 70) * 0.8f);
            return (foot + new Vector3(cos * radius, y + 0.3f * Contour.Noise(chance + 400), -sin * radius),
                isHot ? FireMountains.Melt(row < 2 ? 0.9f : 0.3f + 0.4f * Contour.Noise(chance))
                    : row < ground ? dry : Lerp(dry, brimstone, 0.1f + 0.6f * Contour.Noise(chance + 30)));
        });
    }

    /// <summary>Black chimneys of the hot ground, 17 high, with worms that live on their warmth.</summary>
    public static Sculptor Chimneys()
    {
        var s = new Sculptor();
        foreach (var (x, z, high, wide) in ((float, float, float, float)[])
            [(0, 0.5f, 16, 2), (-3.4f, -0.2f, 10.5f, 1.6f), (3.2f, 0, 12.4f, 1.5f), (5.9f, -0.6f, 6.2f, 1.3f), (-6, 0, 5.4f, 1.2f)])
            Chimney(s, new(x, 0, z), high, wide, 1.9f, 9, [(wide * 1.7f, -0.4f)]);
        // The worms sit together in tufts, and bow away from each other.
        for (var i = 0; i < 17; i++)
        {
            var (tuft, aside) = (i % 5, 0.5f * (i / 5) - 0.7f + 0.3f * Contour.Noise(i + 20));
            var foot = new Vector3(-8.2f + 4.1f * tuft + 1.2f * Contour.Noise(tuft + 7) + 0.45f * aside, -1.3f,
                -2.9f - Contour.Noise(tuft) - 0.4f * Contour.Noise(i));
            var tip = foot + new Vector3(1.3f * aside, 2.6f + 1.9f * Contour.Noise(i + 90) - 0.8f * MathF.Abs(aside), 0);
            s.Place = Matrix4x4.Identity;
            s.Tube([foot, Vector3.Lerp(foot, tip, 0.6f) - new Vector3(0.35f * aside, 0, 0), tip], 4, static t => 0.2f - 0.07f * t,
                static t => Lerp(Hex("583A68"), Hex("F4E4E0"), 1.6f * t - 0.5f));
            s.Ball(tip, new Vector3(0.27f, 0.5f, 0.27f), 3, 5, static _ => Hex("FF4A50").WithAlpha(0.3f));
        }
        return s;
    }

    /// <summary>A chimney of the hot ground, with a glowing mouth. It reaches into the ground, for slopes.</summary>
    public static Sculptor Smoker(int seed)
    {
        var s = new Sculptor();
        for (var i = 0; i < 3; i++)
        {
            var high = (i == 0 ? 4.4f : 2.5f) * (0.8f + 0.4f * Contour.Noise(seed * 5 + i));
            Smokers.Chimney(s, new(i == 0 ? 0 : i == 1 ? 1.2f : -1.1f, 0, -i * 0.3f), high, i == 0 ? 0.85f : 0.7f, 1.3f, 6,
                [(0.95f, 0.15f), (1.2f, -0.5f), (1.25f, -1.8f)]);
        }
        return s;
    }
}
