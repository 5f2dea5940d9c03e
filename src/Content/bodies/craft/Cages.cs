using static SharkTide.Content.bodies.Fittings;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.craft;

/// <summary>A diving cage: a frame that keeps its shape, and bars that do not.</summary>
internal static class Cages
{
    public const float HalfHeight = 1.35f, HalfDepth = 0.9f, Hook = 2.3f;

    private const int Sides = 4;
    private const float Rail = 0.1f, Thick = 0.06f, Thin = 0.04f, SlatsApart = 0.55f, BarsApart = 0.65f;

    private static readonly Colour orange = Hex("FF8A1F"), yellow = Hex("FFE24A"), steel = Hex("E8F0F6"), shade = Hex("4C7CA8"), bare = Hex("FFF0D0");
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
            s.Rod(new(x * 0.6f, HalfHeight, 0), new(0, Hook, 0), 0.04f, Iron, 4);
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

    /// <summary>
    /// Few strong ones, so that one sees who is behind them; at the back only some dark ones. The more damage, from 0 to 2, the wider the gap
    /// that a shark has bent into those in front.
    /// </summary>
    public static Sculptor Bars(float halfWidth, int damage)
    {
        var s = new Sculptor();
        // The gap is beside a diver, not before him.
        var gap = BarsApart * MathF.Floor(0.3f * halfWidth / BarsApart);
        var count = (int)(2 * halfWidth / BarsApart);
        for (var i = 0; i < count; i++)
        {
            var x = (i - (count - 1) / 2f) * BarsApart;
            var near = damage * MathF.Exp(-0.9f * MathF.Abs(x - gap) / BarsApart);
            var bend = 0.26f * near * MathF.Sign(x - gap);
            var path = new Vector3[damage == 0 ? 2 : 6];
            for (var k = 0; k < path.Length; k++)
            {
                var t = k / (path.Length - 1f);
                path[k] = new Vector3(x + bend * MathF.Sin(t * MathF.PI), HalfHeight * (2 * t - 1), -HalfDepth - 0.2f * near * MathF.Sin(t * MathF.PI));
            }
            s.Tube(path, Sides, static _ => Thick, t => Lerp(steel, bare, near * MathF.Sin(t * MathF.PI)));
            if (i % 2 == 0 || i == count - 1) continue;
            var behind = new Vector3(x + BarsApart / 2, HalfHeight, HalfDepth);
            s.Rod(behind with { Y = -HalfHeight }, behind, Thin, shade, Sides);
        }
        foreach (var x in (float[])[-halfWidth, halfWidth]) s.Rod(new(x, -HalfHeight, 0), new(x, HalfHeight, 0), Thin, shade, Sides);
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
