/*
 * Builds small meshes, one per public method. Each method starts a fresh Sculptor, adds
 * overlapping primitives to it and hands it to the caller, so no call touches another's mesh.
 * Bodies turned on the lathe are written upright along y and laid down by a shared matrix given as
 * Place before the first shape is added. Shapes are hard-coded, save where colours, size or an
 * angle come in as arguments.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

/// <summary>What is shot, thrown and torn off; the middle is the origin, and what flies points to +x.</summary>
public static class Weapons
{
    /// <summary>
    /// Turns +y to +x, so the upper end of a lathe outline becomes the front.
    /// </summary>
    private static readonly Matrix4x4 lying = Matrix4x4.CreateRotationZ(-MathF.PI / 2);

    public static Sculptor DepthCharge()
    {
        var s = new Sculptor { Place = lying };
        s.Lathe([(0.005f, 0.44f), (0.27f, 0.43f), (0.31f, 0.38f), (0.31f, -0.38f), (0.27f, -0.43f), (0.005f, -0.44f)], 12, _ => Hex("3E5A4A"));
        // The bands reach out to 0.32, still on the straight wall that ends at 0.38; further out
        // they would hang free of the narrowing ends.
        foreach (var y in new[] { -0.26f, 0.26f }) Band(s, 0.31f, y, 0.06f, Hex("FFC21E"));
        Band(s, 0.31f, 0, 0.04f, Hex("E8402E"));
        s.Ball(new(0, 0.46f, 0), 0.09f, 4, Hex("FF4A2E"));
        return s;
    }

    /// <summary>A hoop round something that was turned on the lathe.</summary>
    internal static void Band(Sculptor s, float radius, float y, float half, Colour colour) =>
        s.Lathe([(radius, y + half), (radius + 0.025f, y + half * 0.7f), (radius + 0.025f, y - half * 0.7f), (radius, y - half)], 12, _ => colour);

    public static Sculptor Snowball()
    {
        var s = new Sculptor();
        s.Ball(Vector3.Zero, new Vector3(0.22f), 6, 9, p => p.Y < -0.05f ? Hex("CFEAFF") : White);
        // Each lump reaches 0.23 to 0.24 from the middle, just past the ball's 0.22, which makes
        // the outline uneven.
        for (var i = 0; i < 5; i++) s.Ball(new Vector3(MathF.Cos(i * 1.3f), MathF.Sin(i * 1.3f), MathF.Sin(i * 2.9f) * 0.6f) * 0.12f, 0.11f, 4, White);
        return s;
    }

    public static Sculptor Plunger()
    {
        var s = new Sculptor { Place = lying };
        // The outline starts 0.12 behind the rim, which leaves the cup hollow towards +x.
        s.Lathe([(0.005f, 0.3f), (0.19f, 0.42f), (0.21f, 0.4f), (0.17f, 0.27f), (0.05f, 0.18f), (0.04f, 0.12f)], 10, _ => Hex("E8402E"));
        s.Lathe([(0.035f, 0.14f), (0.035f, -0.42f), (0.005f, -0.45f)], 6, _ => Hex("E2B070"));
        return s;
    }

    public static Sculptor Quill(Colour root, Colour tip)
    {
        var s = new Sculptor();
        // The width follows the point's number, not its distance: the four points have t = 0, 1/3,
        // 2/3 and 1, hence radii 0, 0.075, 0.055 and 0. Another point would shift them all.
        s.Tube([new(-0.3f, 0, 0), new(-0.24f, 0, 0), new(0, 0, 0), new(0.35f, 0, 0)], 6,
            t => t switch { < 0.1f => 0, < 0.5f => 0.075f, < 0.8f => 0.055f, _ => 0 }, t => Lerp(root, tip, t));
        return s;
    }

    public static Sculptor GoldSpark()
    {
        var s = new Sculptor();
        s.Ball(Vector3.Zero, 0.13f, 5, Hex("FFF3B0"));
        for (var i = 0; i < 5; i++)
        {
            var way = new Vector3(MathF.Cos(i * MathF.Tau / 5), MathF.Sin(i * MathF.Tau / 5), 0);
            // Rays start at 0.05, inside the ball of 0.13, so their blunt feet stay hidden.
            s.Tube([way * 0.05f, way * 0.3f], 4, t => 0.1f * (1 - t), _ => Hex("FFC21E"));
        }
        return s;
    }

    public static Sculptor Shard(float size, Colour paint, float turn = 0)
    {
        // One number tumbles the piece about three axes at unequal rates; 0 leaves it unturned.
        var s = new Sculptor { Place = Matrix4x4.CreateFromYawPitchRoll(turn * 0.7f, turn * 0.4f, turn * 2.1f) };
        // A ragged plate with glowing edges: long pieces with one tip look like darts.
        var (bright, hot) = (Lerp(paint, White, 0.35f), Hex("FF8A3C"));
        s.Spike(new(-size * 0.3f, -size * 0.1f, 0), new(size * 0.7f, size * 0.45f, size * 0.1f), Vector3.UnitY, size * 0.5f, size * 0.08f, paint, bright);
        s.Spike(new(size * 0.3f, size * 0.1f, 0), new(-size * 0.75f, size * 0.3f, -size * 0.15f), Vector3.UnitY, size * 0.45f, size * 0.08f, paint, hot);
        s.Spike(new(0, size * 0.3f, 0), new(size * 0.15f, -size * 0.7f, size * 0.2f), Vector3.UnitX, size * 0.5f, size * 0.08f, paint * 0.85f, bright);
        return s;
    }

    /// <summary>
    /// The angle also seeds the breaks, cut to a whole number: 30.2 and 30.9 both give 35 and the
    /// same board.
    /// </summary>
    public static Sculptor Plank(float degrees)
    {
        // A board that broke along its fibres: each ends at another place, and is pale where it broke.
        var (s, seed) = (new Sculptor { Place = Matrix4x4.CreateRotationZ(degrees * Maths.ToRadians) }, (int)degrees + 5);
        const int fibres = 5;
        // Depends only on row and side, so neighbouring fibres and both faces meet at the same
        // ends.
        float End(int i, int side) => side * (0.36f + 0.1f * (i % 2) + 0.28f * Contour.Noise(seed + i * 2 + side));
        foreach (var z in (int[])[-1, 1])
        {
            s.NewSurface();
            for (var i = 0; i < fibres; i++)
            {
                // Halving i as a whole number gives fibres 0 and 1 one tone, 2 and 3 another, and
                // 4 its own.
                var tone = Hex("A8683C") * (0.75f + 0.45f * Contour.Noise(seed + i / 2 + 70));
                int At(int row, float x, Colour colour) => s.Corner(new(x, 0.075f * (row - 0.5f * fibres), 0.05f * z), colour);
                Vector2 left = new(End(i, -1), End(i + 1, -1)), right = new(End(i, 1), End(i + 1, 1));
                int[] corners = [At(i, left.X, Hex("F0CC98")), At(i, 0.7f * left.X, tone), At(i, 0.7f * right.X, tone), At(i, right.X, Hex("F0CC98")),
                    At(i + 1, right.Y, Hex("F0CC98")), At(i + 1, 0.7f * right.Y, tone), At(i + 1, 0.7f * left.Y, tone), At(i + 1, left.Y, Hex("F0CC98"))];
                // Reversing keeps the same three quads but flips their winding, so this face looks
                // the other way.
                if (z > 0) Array.Reverse(corners);
                // Corners run out along the lower row and back along the upper, so k = 0 joins 0,
                // 1, 6 and 7, the pale left end.
                for (var k = 0; k < 3; k++) s.Quad(corners[k], corners[k + 1], corners[6 - k], corners[7 - k]);
            }
        }
        // Closes the long edges at about 0.1875; a half length of 0.33 stays short of the nearest
        // break, 0.36.
        foreach (var y in (int[])[-1, 1]) s.Box(new(0, 0.18f * y, 0), new(0.33f, 0.012f, 0.05f), static _ => Hex("7C4828"));
        return s;
    }
}
