using static SharkTide.Content.bodies.Fittings;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.craft;

/// <summary>A diving cage: a frame that keeps its shape, and bars that do not.</summary>
internal static class Cages
{
    public const float HalfHeight = 1.35f, HalfDepth = 0.9f, Hook = 2.3f;

    private const int Sides = 4;
    private const float Rail = 0.1f, Thin = 0.04f, SlatsApart = 0.55f, BarsApart = 0.5f;

    private static readonly Colour orange = Hex("FF8A1F"), yellow = Hex("FFE24A"), steel = Hex("E8F0F6"), bare = Hex("FFF0D0");
    private static readonly float[] levels = [-HalfHeight, HalfHeight], walls = [-HalfDepth, HalfDepth];

    public static Sculptor Frame(float halfWidth)
    {
        var s = new Sculptor();
        foreach (var z in walls)
        {
            foreach (var y in levels) s.Slab(new(0, y, z), new(halfWidth + 0.08f, 0.09f, 0.08f), orange);
            foreach (var x in (float[])[-halfWidth, halfWidth]) s.Rod(new(x, -HalfHeight, z), new(x, HalfHeight, z), Rail, orange, Sides);
        }
        foreach (var y in levels)
        {
            // Floor and roof are gratings, or from aslant the cage would be a crate.
            var slats = (int)(2 * halfWidth / SlatsApart);
            for (var i = 0; i <= slats; i++)
            {
                var x = (2f * i / slats - 1) * halfWidth;
                s.Rod(new(x, y, -HalfDepth), new(x, y, HalfDepth), i == 0 || i == slats ? Rail : 0.06f, orange, Sides);
            }
        }
        foreach (var x in (float[])[-halfWidth, halfWidth])
        {
            s.Rod(new(x * 0.6f, HalfHeight, 0), new(0, Hook, 0), 0.04f, Iron);
            Float(s, new(x * 0.8f, HalfHeight + 0.3f, 0));
        }
        var ring = new Vector3[9];
        for (var k = 0; k < ring.Length; k++) ring[k] = new Vector3(0, Hook, 0) + Util.RotateXYDegrees(Vector3.UnitX * 0.16f, k * 45);
        s.Tube(ring, Sides, static _ => 0.05f, static _ => Steel);
        return s;
    }

    /// <summary>
    /// What is left of one side, 1 or -1, of a burst cage, about its own middle: rails that end in the air, and a torn grille.
    /// </summary>
    public static Sculptor Half(float halfWidth, int side)
    {
        var s = new Sculptor();
        var number = side + 60;
        float Luck() => Contour.Noise(++number) * 2 - 1;
        // Counted from where the cage was torn in two.
        Vector3 At(float along, float y, float z) => new(side * (along - halfWidth / 2), y, z);
        void Torn(Vector3 from, Vector3 bend, Vector3 tip, float thick, Colour colour) =>
            s.Tube([from, bend, tip], Sides, _ => thick, t => t < 1 ? colour : bare);
        foreach (var y in levels)
        {
            foreach (var z in walls)
            {
                var luck = Luck();
                Torn(At(halfWidth, y, z), At(0.5f + 0.2f * luck, y, z), At(0.1f + 0.3f * luck, y * (1.22f + 0.1f * luck), z * 1.2f), Rail, orange);
            }
            s.Rod(At(halfWidth, y, -HalfDepth), At(halfWidth, y, HalfDepth), Rail, orange, Sides);
            for (var along = halfWidth - SlatsApart; along > 0.6f; along -= SlatsApart)
                s.Rod(At(along, y, -HalfDepth), At(along + 0.12f * Luck(), y, HalfDepth), 0.06f, orange, Sides);
        }
        foreach (var z in walls)
        {
            s.Rod(At(halfWidth, -HalfHeight, z), At(halfWidth, HalfHeight, z), Rail, orange, Sides);
            for (var along = halfWidth - BarsApart; along > 0.3f; along -= BarsApart)
            {
                // Those by the tear have lost their hold, one above and the next below.
                var (luck, isLoose) = (Luck(), along < 0.55f * halfWidth);
                var foot = isLoose && number % 2 == 0 ? HalfHeight : -HalfHeight;
                var bend = At(along - 0.22f * luck, foot * 0.1f, z * 1.08f);
                if (isLoose) Torn(At(along, foot, z), bend, At(along - 0.35f - 0.3f * luck, foot * -0.45f, z * 1.3f), 0.05f, steel);
                else s.Tube([At(along, foot, z), bend, At(along, -foot, z)], Sides, static _ => 0.05f, static _ => steel);
            }
        }
        foreach (var z in (float[])[-0.3f, 0.3f]) s.Rod(At(halfWidth, -HalfHeight, z), At(halfWidth, HalfHeight, z), 0.05f, steel, Sides);
        Float(s, At(halfWidth * 0.8f, HalfHeight + 0.3f, 0));
        return s;
    }

    private static void Float(Sculptor s, Vector3 at) => s.Ball(at, new(0.36f, 0.26f, 0.8f), 5, 8, static _ => yellow);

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
            s.Tube([foot, bend, head], Sides, static _ => Thin, _ => Lerp(steel, Hex("B5763A"), 0.3f * damage));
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
