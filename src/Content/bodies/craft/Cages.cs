using static SharkTide.Content.bodies.Fittings;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.craft;

/// <summary>A diving cage: a frame that keeps its shape, and bars that do not.</summary>
internal static class Cages
{
    public const float HalfHeight = 1.35f, HalfDepth = 0.9f, Hook = 2.3f;

    private static readonly Colour orange = Hex("FF8A1F");

    public static Sculptor Frame(float halfWidth)
    {
        var s = new Sculptor();
        foreach (var y in (float[])[-HalfHeight, HalfHeight])
        {
            s.Slab(new(0, y, 0), new(halfWidth + 0.08f, 0.09f, HalfDepth + 0.08f), orange);
        }
        foreach (var x in (float[])[-halfWidth, halfWidth])
        {
            foreach (var z in (float[])[-HalfDepth, HalfDepth])
            {
                s.Rod(new(x, -HalfHeight, z), new(x, HalfHeight, z), 0.09f, orange);
            }
            s.Rod(new(x * 0.6f, HalfHeight, 0), new(0, Hook, 0), 0.04f, Iron);
            s.Egg(new(x * 0.8f, HalfHeight + 0.3f, 0), new(0.36f, 0.26f, 0.8f), Hex("FFE24A"));
        }
        s.Ring(new(0, Hook, 0), 0.16f, 0.05f, Steel, Steel);
        return s;
    }

    /// <summary>The more damage, from 0 to 2, the more they are bent; at last some have snapped.</summary>
    public static Sculptor Bars(float halfWidth, int damage)
    {
        var s = new Sculptor();
        var (count, number) = ((int)(halfWidth * 4), 0);
        void Bar(float x, float z)
        {
            var luck = Contour.Noise(++number + 40) * 2 - 1;
            Vector3 foot = new(x, -HalfHeight, z), bend = new(x + luck * 0.24f * damage, luck * 0.4f, z);
            var head = damage == 2 && number % 3 == 0 ? bend + new Vector3(luck * 0.5f, 0.35f, 0) : foot with { Y = HalfHeight };
            s.Tube([foot, bend, head], 4, static _ => 0.04f, _ => Lerp(Hex("E8F0F6"), Hex("B5763A"), 0.3f * damage));
        }
        for (var i = 1; i < count; i++)
        {
            foreach (var z in (float[])[-HalfDepth, HalfDepth]) Bar((2f * i / count - 1) * halfWidth, z);
        }
        foreach (var x in (float[])[-halfWidth, halfWidth]) foreach (var z in (float[])[-0.3f, 0.3f]) Bar(x, z);
        return s;
    }

    public static Sculptor LooseBar(float length)
    {
        var s = new Sculptor();
        s.Tube([new(-length / 2, 0, 0), new(0, length * 0.12f, 0), new(length / 2, 0, 0)], 4, static _ => 0.05f, static _ => Steel);
        // Clamps in the colour of the frame tell where it comes from.
        foreach (var side in (int[])[-1, 1])
            s.Tube([new(side * length * 0.36f, length * 0.034f, 0), new(side * length * 0.5f, 0, 0)], 5, static _ => 0.09f, static _ => orange);
        return s;
    }
}
