/*
 * Adds ready shapes to the mesh being built, by appending to the lists that the rest of MeshMaker
 * holds. Loft, Ball and Rod note the current corner count, write rows of sides + 1 corners and let
 * Sew join them; Box, Card and Fin lay their own quads. Each Quad adds its face normals to its
 * corners, so shared corners look smooth and separate ones leave a sharp edge. Build later brings
 * the sums to unit length.
 */
namespace SharkTide.Engine;

/// <summary>Ready shapes.</summary>
public sealed partial class MeshMaker
{
    /// <summary>
    /// A body along x through rings, from the tail (small x) to the nose; the colour may depend on how far up (-1 to 1) a
    /// corner lies.
    /// </summary>
    /// <param name="roundness">1 for ellipses, smaller for boxier ones.</param>
    public void Loft(ReadOnlySpan<Ring> rings, int sides, Func<Vector3, float, Colour> colour, float roundness = 1)
    {
        // Rings must follow one another with growing x, or Sew turns the faces inwards. The ends
        // get no caps; a ring without height and width closes one.
        var start = points.Count;
        foreach (var ring in rings)
        {
            // Runs to sides inclusive, so the last corner repeats the place of the first and Sew
            // can treat every row alike.
            for (var s = 0; s <= sides; s++)
            {
                var (sin, cos) = MathF.SinCos(s * MathF.Tau / sides);
                // A smaller exponent pushes values towards 1: at 45 degrees 0.707 becomes 0.841
                // with a roundness of 0.5, in y and z alike, which moves the corner outwards.
                var y = MathF.Sign(cos) * MathF.Pow(MathF.Abs(cos), roundness);
                var z = MathF.Sign(sin) * MathF.Pow(MathF.Abs(sin), roundness);
                // The ring's middle plus half its height times y: Top 3 and Bottom -1 give 1 + 2y,
                // so the first corner lies at 3.
                var point = new Vector3(ring.X, (ring.Top + ring.Bottom) / 2 + (ring.Top - ring.Bottom) / 2 * y, ring.HalfWidth * z);
                Corner(point, colour(point, cos));
            }
        }
        Sew(start, rings.Length, sides);
    }

    /// <summary>A ball, or an ellipsoid when stretched.</summary>
    public void Ball(Vector3 centre, float radius, Colour colour, int sides = 12, Vector3? stretch = null)
    {
        var start = points.Count;
        // 12 sides give 6 bands and therefore 7 rows of corners, poles included; hence the rows +
        // 1 for Sew.
        var rows = Math.Max(3, sides / 2);
        for (var r = 0; r <= rows; r++)
        {
            // Begins at the pole on the negative x side, so that rows advance along x as in Loft
            // and the faces turn outwards.
            var (across, along) = MathF.SinCos(MathF.PI * r / rows);
            for (var s = 0; s <= sides; s++)
            {
                var (sin, cos) = MathF.SinCos(s * MathF.Tau / sides);
                Corner(centre + new Vector3(-along, across * cos, across * sin) * radius * (stretch ?? Vector3.One), colour);
            }
        }
        Sew(start, rows + 1, sides);
    }

    /// <summary>A round rod, thinner or thicker towards its end.</summary>
    public void Rod(Vector3 from, Vector3 to, float radius, float endRadius, Colour colour, Colour endColour, int sides = 8,
        Vector2? coordinate = null, Vector2? endCoordinate = null)
    {
        var way = (to - from).Unit();
        // Near the vertical the cross product with y would shrink towards zero, so x takes its
        // place there.
        var side = Vector3.Cross(way, MathF.Abs(way.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX).Unit();
        // Way and side are perpendicular unit vectors, so this has length 1 already. The order of
        // the factors makes the circle turn the way Sew needs.
        var other = Vector3.Cross(way, side);
        var start = points.Count;
        for (var r = 0; r < 2; r++)
            for (var s = 0; s <= sides; s++)
            {
                var (sin, cos) = MathF.SinCos(s * MathF.Tau / sides);
                Corner((r == 0 ? from : to) + (side * cos + other * sin) * (r == 0 ? radius : endRadius), r == 0 ? colour
                    : endColour, r == 0 ? coordinate : endCoordinate);
            }
        Sew(start, 2, sides);
    }

    public void Box(Vector3 centre, Vector3 size, Colour colour)
    {
        // Every face gets four corners of its own, 24 in all, so normals are not smoothed across
        // the edges.
        foreach (var axis in (ReadOnlySpan<Vector3>)[Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitX, -Vector3.UnitY, -Vector3.UnitZ])
        {
            // u must not be parallel to the axis, or v would be zero.
            var u = MathF.Abs(axis.Y) > 0.5f ? Vector3.UnitX : Vector3.UnitY;
            var v = Vector3.Cross(axis, u);
            int At(float a, float b) => Corner(centre + (axis + u * a + v * b) * size * 0.5f, colour);
            Quad(At(-1, -1), At(-1, 1), At(1, 1), At(1, -1));
        }
    }

    /// <summary>A flat rectangle that faces the camera, with picture coordinates from its upper left corner.</summary>
    public void Card(Vector3 centre, float width, float height, Colour colour)
    {
        // Picture y runs downwards: the upper left corner (-0.5, 0.5) gets (0, 0), the lower left
        // one (0, 1).
        int At(float x, float y) => Corner(centre + new Vector3(width * x, height * y, 0), colour,
            new Vector2(x + 0.5f, 0.5f - y));
        Quad(At(-0.5f, -0.5f), At(0.5f, -0.5f), At(0.5f, 0.5f), At(-0.5f, 0.5f));
    }

    /// <summary>A thin fin with two sides, from its root (front, back) to its tip (front, back).</summary>
    public void Fin(Vector3 rootFront, Vector3 rootBack, Vector3 tipFront, Vector3 tipBack, Vector3 halfThickness, Colour root,
        Colour tip, int steps = 6)
    {
        // Each side has steps + 1 rows of three corners: front, middle, back. The sides share no
        // corners, which keeps the rim sharp. steps must be at least 1, since t divides by it.
        var start = points.Count;
        for (var side = -1; side <= 1; side += 2)
            for (var i = 0; i <= steps; i++)
            {
                var t = (float)i / steps;
                // The leading edge curves back, the trailing edge is hollow.
                var front = Vector3.Lerp(rootFront, tipFront, t) + (tipBack - rootBack).Length() * 0.10f * MathF.Sin(t * MathF.PI) * Vector3.UnitX;
                // The sine is 0 at root and tip, so both stay as given. Halfway, with a tip 2
                // long, the front edge moves 0.2 along x and the back edge 0.24.
                var back = Vector3.Lerp(rootBack, tipBack, t) + (tipBack - rootBack).Length() * 0.12f * MathF.Sin(t * MathF.PI) * Vector3.UnitX;
                var colour = Colour.Lerp(root, tip, t);
                // The thickest line lies 35 percent of the way from front to back and thins to a
                // fifth at the tip.
                var middle = Vector3.Lerp(front, back, 0.35f) + halfThickness * side * (1 - t * 0.8f);
                Corner(front, colour);
                Corner(middle, colour);
                Corner(back, colour);
            }
        for (var side = 0; side < 2; side++)
        {
            var first = start + side * (steps + 1) * 3;
            // The normal that the first order of corners below would give. Comparing it with
            // halfThickness shows which side it suits; the other side takes the reverse order, so
            // callers may pass the thickness with either sign.
            var outwards = Vector3.Cross(tipBack - rootFront, rootBack - rootFront);
            var turns = Vector3.Dot(outwards, halfThickness) > 0 == (side == 1);
            for (var i = 0; i < steps; i++)
                for (var k = 0; k < 2; k++)
                {
                    var a = first + i * 3 + k;
                    if (turns) Quad(a, a + 1, a + 4, a + 3); else Quad(a, a + 3, a + 4, a + 1);
                }
        }
    }

    /// <summary>Joins rows of corners whose first and last lie on one another.</summary>
    private void Sew(int start, int rows, int sides)
    {
        var row = sides + 1;
        for (var r = 0; r + 1 < rows; r++)
            for (var s = 0; s < sides; s++)
            {
                var a = start + r * row + s;
                Quad(a, a + row, a + row + 1, a + 1);
            }
        // The seam's two corners share a place but no triangles, so each holds only part of the
        // normal. Both get the sum, which needs all quads laid first; otherwise a crease would
        // show along the seam.
        for (var r = 0; r < rows; r++)
        {
            var (a, b) = (start + r * row, start + r * row + sides);
            normals[a] = normals[b] = normals[a] + normals[b];
        }
    }
}
