/*
 * Builds torn scraps, each in a new Sculptor whose Place is set at once and stays set. Shard
 * crosses three spikes near the origin and scales them all by size. Plank builds a broken board
 * from strips whose ragged ends come from a seed.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.things;

/// <summary>What is torn off. The middle is the origin.</summary>
public static class Shards
{
    public static Sculptor Shard(float size, Colour paint, float turn = 0)
    {
        var s = new Sculptor { Place = Matrix4x4.CreateFromYawPitchRoll(turn * 0.7f, turn * 0.4f, turn * 2.1f) };
        // A ragged plate with glowing edges: long pieces with one tip look like darts.
        var (bright, hot) = (Lerp(paint, White, 0.35f), Hex("FF8A3C"));
        s.Spike(new(-size * 0.3f, -size * 0.1f, 0), new(size * 0.7f, size * 0.45f, size * 0.1f), Vector3.UnitY, size * 0.5f, size * 0.08f, paint, bright);
        s.Spike(new(size * 0.3f, size * 0.1f, 0), new(-size * 0.75f, size * 0.3f, -size * 0.15f), Vector3.UnitY, size * 0.45f, size * 0.08f, paint, hot);
        s.Spike(new(0, size * 0.3f, 0), new(size * 0.15f, -size * 0.7f, size * 0.2f), Vector3.UnitX, size * 0.5f, size * 0.08f, paint * 0.85f, bright);
        return s;
    }

    public static Sculptor Plank(float degrees)
    {
        // A board that broke along its fibres: each ends at another place, and is pale where it broke.
        var (s, seed) = (new Sculptor { Place = Matrix4x4.CreateRotationZ(degrees * Maths.ToRadians) }, (int)degrees + 5);
        const int fibres = 5;
        // It depends only on the line and the side, so neighbouring strips meet on the same end,
        // and the front and back faces match.
        float End(int i, int side) => side * (0.36f + 0.1f * (i % 2) + 0.28f * Contour.Noise(seed + i * 2 + side));
        foreach (var z in (int[])[-1, 1])
        {
            s.NewSurface();
            for (var i = 0; i < fibres; i++)
            {
                var tone = Hex("A8683C") * (0.75f + 0.45f * Contour.Noise(seed + i / 2 + 70));
                int At(int row, float x, Colour colour) => s.Corner(new(x, 0.075f * (row - 0.5f * fibres), 0.05f * z), colour);
                Vector2 left = new(End(i, -1), End(i + 1, -1)), right = new(End(i, 1), End(i + 1, 1));
                int[] corners = [At(i, left.X, Hex("F0CC98")), At(i, 0.7f * left.X, tone), At(i, 0.7f * right.X, tone), At(i, right.X, Hex("F0CC98")),
                    At(i + 1, right.Y, Hex("F0CC98")), At(i + 1, 0.7f * right.Y, tone), At(i + 1, 0.7f * left.Y, tone), At(i + 1, left.Y, Hex("F0CC98"))];
                // The back face needs its corners in the opposite order to face the other way. The
                // pairing below still finds the same three quads: 0-1-6-7, 1-2-5-6 and 2-3-4-5.
                if (z > 0) Array.Reverse(corners);
                for (var k = 0; k < 3; k++) s.Quad(corners[k], corners[k + 1], corners[6 - k], corners[7 - k]);
            }
        }
        // These close the long edges at 0.1875. They stop at 0.33, short of the least end, 0.36.
        foreach (var y in (int[])[-1, 1]) s.Box(new(0, 0.18f * y, 0), new(0.33f, 0.012f, 0.05f), static _ => Hex("7C4828"));
        return s;
    }
}
