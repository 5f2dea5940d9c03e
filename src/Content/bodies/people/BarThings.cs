/*
 * Adds floating props to a Sculptor that the caller owns; the methods return nothing and keep no
 * state of their own. Bar is the large one and puts two layers of Thatch on its posts. The three
 * drinks shape a vessel or fruit and finish with Garnish, which leaves the Sculptor's Place
 * changed and so has to come last. Colour functions given to Ball see a point on a ball of radius
 * 1, while those given to Lathe see the height in the model.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.people;

/// <summary>What floats about where people have a good time. The water line of each is y = 0.</summary>
internal static class BarThings
{
    private static readonly Colour wood = Hex("C9935A"), leaf = Hex("3FB84A"), red = Hex("FF3F6E");

    /// <summary>A counter of bamboo with torches and a roof of straw, on a raft.</summary>
    public static void Bar(Sculptor s)
    {
        for (var i = -2; i <= 2; i++)
        {
            // The remainder of a negative odd number is -1, not 1, so the test against 0 keeps the
            // shades alternating on both sides of the middle.
            var shade = i % 2 == 0 ? wood : wood * 0.85f;
            s.Ball(new Vector3(0, 0.05f, i * 0.36f), new Vector3(2, 0.22f, 0.24f), 4, 8, _ => shade);
        }
        for (var i = -5; i <= 5; i++)
        {
            var shade = i % 2 == 0 ? Hex("F0CE7A") : Hex("D9A441");
            s.Tube([new(i * 0.2f, 0.2f, -0.5f), new(i * 0.2f, 0.95f, -0.5f)], 4, _ => 0.12f, _ => shade);
        }
        s.Box(new(0, 0.98f, -0.5f), new(1.25f, 0.05f, 0.25f), _ => Hex("8A5E38"));
        foreach (var (x, drink) in ((float, string)[])[(-0.8f, "FF3F6E"), (-0.55f, "2EC98A"), (0.7f, "2E8CFF")])
        {
            // The step at 0.7 leaves the two lower rings wide and makes only the top one narrow,
            // as the neck of a bottle.
            s.Tube([new(x, 1, -0.55f), new(x, 1.2f, -0.55f), new(x, 1.36f, -0.55f)], 5, t => t < 0.7f ? 0.075f : 0.02f, _ => Hex(drink));
        }
        foreach (var side in (int[])[-1, 1])
        {
            s.Tube([new(side * 1.1f, 0.2f, 0), new(side * 1.1f, 2.5f, 0)], 5, _ => 0.07f, _ => wood);
            s.Tube([new(side * 1.6f, 0.1f, -0.3f), new(side * 1.85f, 1.4f, -0.3f)], 4, t => 0.04f + 0.05f * t, _ => Hex("6B4226"));
            s.Ball(new Vector3(side * 1.88f, 1.58f, -0.3f), new Vector3(0.12f, 0.24f, 0.12f), 4, 5,
                static p => p.Y > 0 ? Hex("FFE24A") : Hex("FF6A1E"));
        }
        Thatch(s, 1.7f, 2.25f, 3);
        // The upper layer hangs down to 2.7, below the top of the lower one at 3, so no gap shows
        // between them.
        Thatch(s, 1, 2.7f, 3.4f);
    }

    private static void Thatch(Sculptor s, float radius, float low, float high)
    {
        s.NewSurface();
        s.Sheet(3, 21, (r, c) =>
        {
            // Column 20 falls on column 0 and closes the ring exactly. An even number of pieces
            // also lets the two colours meet properly at the seam.
            var (sin, cos) = MathF.SinCos(c % 20 * MathF.Tau / 20);
            // Row 0 is the peak, row 1 the ragged eaves with every second point 0.14 lower, and
            // row 2 draws in again to close the roof from below.
            var (far, y) = r == 1 ? (radius, low - c % 2 * 0.14f) : (0.02f, r == 0 ? high : low + 0.1f);
            return (new Vector3(cos * far, y, -sin * far * 0.65f), c % 2 == 0 ? Hex("F0CE6A") : Hex("C99A42"));
        });
    }

    public static void Coconut(Sculptor s)
    {
        s.Lathe([(0.28f, 0.42f), (0.38f, 0.2f), (0.33f, -0.05f), (0.02f, -0.2f)], 9, _ => Hex("7A4A28"));
        s.Lathe([(0.01f, 0.44f), (0.24f, 0.46f), (0.29f, 0.4f)], 9, _ => White);
        Garnish(s, 0.42f, red);
    }

    public static void Caipirinha(Sculptor s)
    {
        s.Lathe([(0.01f, 0.55f), (0.27f, 0.58f), (0.26f, 0.48f), (0.2f, -0.15f), (0.01f, -0.15f)], 9,
            static p => p.Y > 0.5f ? White : Hex("B8F05A"));
        // The slice is a ball pressed flat in z, so a large z on the unit ball means its pale
        // faces and the rest is the green peel.
        s.Ball(new Vector3(0.27f, 0.58f, -0.08f), new Vector3(0.17f, 0.17f, 0.04f), 5, 8,
            static p => MathF.Abs(p.Z) > 0.7f ? Hex("E8FFB0") : leaf);
        Garnish(s, 0.55f, Hex("2E8CFF"));
    }

    public static void Pineapple(Sculptor s)
    {
        s.NewSurface();
        s.Sheet(8, 11, static (r, c) =>
        {
            var (sin, cos) = MathF.SinCos(c % 10 * MathF.Tau / 10);
            // Abs keeps the root from a negative number, as the sine of pi comes out just below 0
            // in row 7. The ends have radius 0.01, and row 3 comes to about 0.33.
            var far = 0.01f + 0.32f * MathF.Sqrt(MathF.Abs(MathF.Sin(r * MathF.PI / 7)));
            return (new Vector3(cos * far, 0.6f - r * 0.11f, -sin * far), (r + c) % 2 == 0 ? Hex("FFD22E") : Hex("E08A1E"));
        });
        for (var i = -1; i <= 2; i++)
        {
            // The outer leaves end lower: for i = 2 the tip is at x = 0.37 and y = 0.85.
            s.Spike(new(0.05f, 0.55f, 0), new(0.05f + i * 0.16f, 1.05f - i * i * 0.05f, 0), Vector3.UnitX, 0.08f, 0.04f, leaf, leaf);
        }
        Garnish(s, 0.5f, Hex("9A5BE0"));
    }

    /// <summary>A straw and a paper umbrella.</summary>
    private static void Garnish(Sculptor s, float rim, Colour paper)
    {
        // The straw has to come before Place is set, or it would tilt with the umbrella.
        s.Tube([new(0.05f, rim - 0.1f, -0.1f), new(0.16f, rim + 0.4f, -0.1f), new(0.36f, rim + 0.48f, -0.1f)], 4, _ => 0.03f,
            t => t < 0.7f ? White : red);
        // Turning before moving makes the umbrella lean about its own foot, by about 32 degrees to
        // negative x, away from the straw.
        s.Place = Matrix4x4.CreateRotationZ(0.55f) * Matrix4x4.CreateTranslation(-0.08f, rim - 0.05f, 0);
        s.Tube([default, new(0, 0.45f, 0)], 3, _ => 0.015f, _ => wood);
        s.Lathe([(0.01f, 0.55f), (0.28f, 0.4f), (0.01f, 0.42f)], 8, _ => paper);
    }

    public static void Board(Sculptor s) =>
        s.Ball(new Vector3(0, 0.02f, 0), new Vector3(1.5f, 0.13f, 0.42f), 5, 12, static p => MathF.Abs(p.X) > 0.8f ? White : red);

    public static void Heart(Sculptor s)
    {
        foreach (var side in (int[])[-1, 1])
        {
            // Each half leans 37 degrees to its own side about the origin, so the tops part and
            // the lower ends cross into a point. Place stays turned afterwards.
            s.Place = Matrix4x4.CreateRotationZ(-side * 0.65f);
            s.Ball(new Vector3(0, 0.13f, 0), new Vector3(0.11f, 0.19f, 0.06f), 5, 7, _ => red);
        }
    }
}
