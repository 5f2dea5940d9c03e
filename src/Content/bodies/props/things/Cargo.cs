/*
 * Builds lost cargo from tubes, boxes and turned outlines. Each method fills a new Sculptor and
 * returns it, in colours that the caller gives and that are lightened or darkened from part to
 * part. Parts are pushed into each other or stand out by a hair, so a changed measure often needs
 * its neighbour changed too. The crate has its middle on 0, while the chest and the barrel stand
 * on it.
 */
namespace SharkTide.Content.bodies.props.things;

/// <summary>What ships have lost.</summary>
public static class Cargo
{
    public static Sculptor Anchor(Colour iron)
    {
        var s = new Sculptor { Place = Matrix4x4.CreateTranslation(0, -0.08f, 0) };
        // It stands with its shank in the ground: sunk deeper, its arms would lie apart in the sand like things of their own.
        s.Tube([new(0, -0.5f, 0), new(0, 1.45f, 0)], 6, _ => 0.065f, _ => iron);
        s.Tube([new(-0.32f, 1.2f, 0), new(0.32f, 1.2f, 0)], 6, _ => 0.05f, _ => iron);
        var arc = new Vector3[9];
        for (var i = 0; i < 9; i++)
        {
            // Runs from -1.2 to 1.2 radians, so the arms end near x 0.58 and y 0.5, where the
            // flukes begin.
            var a = (i / 8f * 2 - 1) * 1.2f;
            arc[i] = new Vector3(MathF.Sin(a) * 0.62f, 0.72f - MathF.Cos(a) * 0.62f, 0);
        }
        s.Tube(arc, 6, t => 0.07f * (0.6f + 0.4f * MathF.Sin(t * MathF.PI)), _ => iron * 0.9f);
        foreach (var side in new[] { -1, 1 }) s.Spike(new(side * 0.55f, 0.44f, 0), new(side * 0.66f, 0.78f, 0), Vector3.UnitX, 0.15f, 0.04f, iron, iron * 1.2f);
        var ring = new Vector3[9];
        for (var i = 0; i < 9; i++)
        {
            var a = i / 8f * MathF.Tau;
            // The ninth point falls on the first and closes the ring. Its lowest point, 1.58 -
            // 0.13, is the top of the shank at 1.45.
            ring[i] = new Vector3(MathF.Cos(a) * 0.13f, 1.58f + MathF.Sin(a) * 0.13f, 0);
        }
        s.Tube(ring, 4, _ => 0.03f, _ => iron);
        return s;
    }

    /// <summary>A chest full of gold that nobody closed.</summary>
    public static Sculptor Chest(Colour wood, Colour metal, Colour gold)
    {
        var s = new Sculptor();
        // Three planks high, with iron corners and a lock.
        for (var i = 0; i < 3; i++) s.Box(new(0, 0.065f + 0.125f * i, 0), new(0.36f - 0.008f * (i % 2), 0.063f, 0.24f),
            p => wood * (p.Y < 0.065f + 0.125f * i ? 0.7f : 1.05f));
        // They reach 0.255 deep where the planks reach 0.24, and the outer ones end at x 0.365,
        // past the planks at 0.36: so they cover the corners.
        foreach (var x in new[] { -0.33f, -0.16f, 0.16f, 0.33f }) s.Box(new(x, 0.195f, 0), new(0.035f, 0.2f, 0.255f), p => metal * (p.Y > 0.2f ? 1.1f : 0.75f));
        s.Box(new(0, 0.31f, -0.25f), new(0.07f, 0.08f, 0.03f), _ => metal * 1.2f);
        s.Box(new(0, 0.3f, -0.285f), new(0.015f, 0.03f, 0.005f), _ => wood * 0.3f);
        s.Ball(new(0, 0.36f, 0), new Vector3(0.30f, 0.1f, 0.19f), 4, 9, _ => gold * 0.75f);
        // Coins on edge and a few stones lie on the heap.
        for (var i = 0; i < 12; i++)
        {
            var (x, z) = (-0.25f + 0.5f * Contour.Noise(i + 4), -0.15f + 0.2f * Contour.Noise(i + 60));
            // Follows the heap's outline along x, 0.09 being its half width 0.3 squared: at x 0.15
            // the height is 0.36 + 0.087. The Max keeps the root from a negative number, and i % 3
            // lifts some a little so that they don't all lie level.
            var at = new Vector3(x, 0.36f + 0.1f * MathF.Sqrt(MathF.Max(0, 1 - x * x / 0.09f)) + 0.012f * (i % 3), z);
            if (i % 4 == 3) s.Ball(at, new Vector3(0.045f), 3, 5,
                p => (i == 3 ? Colour.Hex("F03858") : i == 7 ? Colour.Hex("38C8F0") : Colour.Hex("48E078")) * (0.8f + 0.4f * p.Y));
            else s.Cap(at, 0.06f, new(Contour.Noise(i) - 0.5f, 0.5f + 0.4f * Contour.Noise(i + 9), -0.9f), 70, 8, Colour.Lerp(gold, Colour.White, 0.45f), gold);
        }
        // The lid turns about its own lower middle line first and then moves to the back edge. In
        // the other order the shift would be turned as well.
        s.Place = Matrix4x4.CreateRotationX(-0.95f) * Matrix4x4.CreateTranslation(0, 0.38f, 0.24f);
        s.Loft([new(-0.36f, 0.2f, 0, 0.22f), new(0.36f, 0.2f, 0, 0.22f)], 9, (_, up) => up > 0.9f ? metal : wood * 1.1f);
        s.Place = Matrix4x4.Identity;
        return s;
    }

    /// <summary>A barrel, a pot or a drum on its side or upright.</summary>
    public static Sculptor Barrel(Colour body, Colour hoop, float size = 1)
    {
        var s = new Sculptor();
        (float r, float y)[] outline = [(0, 0.9f), (0.24f, 0.9f), (0.305f, 0.7f), (0.325f, 0.45f), (0.305f, 0.2f), (0.24f, 0), (0, 0)];
        // Both ends of the outline have radius 0, which closes top and bottom. Every measure takes
        // the size, so the foot stays on 0. The barrel is built upright.
        s.Lathe(Array.ConvertAll(outline, o => (o.r * size, o.y * size)), 10, _ => body);
        // The hoops' edges at 0.31 clear the body by as little as 0.001, at 0.65 high: a fatter
        // body would swallow them. They have ten sides like the body, so that their flats match.
        foreach (var y in new[] { 0.72f, 0.24f })
            s.Lathe([(0.31f * size, y * size), (0.325f * size, (y - 0.01f) * size), (0.325f * size, (y - 0.06f) * size), (0.31f * size, (y - 0.07f) * size)],
                10, _ => hoop);
        return s;
    }

    public static Sculptor Crate(Colour wood, Colour edge)
    {
        var s = new Sculptor();
        s.Box(Vector3.Zero, new(0.36f, 0.36f, 0.36f), _ => wood);
        foreach (var a in new[] { -0.33f, 0.33f })
            foreach (var b in new[] { -0.33f, 0.33f })
            {
                // Four pairs of signs times three directions give the twelve edges. Each beam
                // reaches 0.395, so they end flush at the corners and stand 0.035 out of the
                // walls.
                s.Box(new(a, b, 0), new(0.065f, 0.065f, 0.395f), _ => edge);
                s.Box(new(a, 0, b), new(0.065f, 0.395f, 0.065f), _ => edge);
                s.Box(new(0, a, b), new(0.395f, 0.065f, 0.065f), _ => edge);
            }
        foreach (var z in new[] { -0.365f, 0.365f })
        {
            // Turned first, then moved out to the wall. The slanting board's ends run in under the
            // frame, and its face at 0.385 stays behind the frame's 0.395.
            s.Place = Matrix4x4.CreateRotationZ(MathF.PI / 4) * Matrix4x4.CreateTranslation(0, 0, z);
            s.Box(Vector3.Zero, new(0.42f, 0.055f, 0.02f), _ => edge * 0.95f);
        }
        s.Place = Matrix4x4.Identity;
        return s;
    }
}
