namespace SharkTide.Content.bodies;

/// <summary>A cross-section of a body that lies along x.</summary>
public readonly record struct Section(float X, float Top, float Bottom, float HalfWidth);

/// <summary>The outline of a fin: it stands on a root along x (front at 0, back at -Root) and rises along y.</summary>
public readonly record struct FinShape(float Root, float Span, float Sweep, float Tip = 0.2f, float Thickness = 0.1f)
{
    /// <summary>How strongly the front edge curves back, 1 = straight.</summary>
    public float Bow { get; init; } = 1.5f;

    /// <summary>How deep the back edge is hollowed, 1 = straight.</summary>
    public float Hollow { get; init; } = 1.9f;
}

public sealed partial class Sculptor
{
    /// <summary>
    /// A surface of rows and columns. Its outside is where rows x columns (right-hand rule of the written numbers) points:
    /// for a body along +x whose columns run over the back towards the camera, that is outward.
    /// </summary>
    public void Sheet(int rows, int columns, Func<int, int, (Vector3 at, Colour colour, Pull? pull)> corner)
    {
        var first = points.Count;
        for (var r = 0; r < rows; r++)
            for (var c = 0; c < columns; c++)
            {
                var (at, colour, pull) = corner(r, c);
                Corner(at, colour, pull);
            }
        for (var r = 0; r + 1 < rows; r++)
            for (var c = 0; c + 1 < columns; c++)
            {
                var a = first + r * columns + c;
                Quad(a, a + 1, a + columns + 1, a + columns);
            }
    }

    public void Sheet(int rows, int columns, Func<int, int, (Vector3 at, Colour colour)> corner) =>
        Sheet(rows, columns, (r, c) => { var (at, colour) = corner(r, c); return (at, colour, null); });

    /// <summary>
    /// A closed body along x, from the tail's section to the nose's. The colour is asked with the place and the height
    /// on the section, 1 at the top and -1 at the bottom. Below 1, squareness makes it boxy; above, a lens.
    /// </summary>
    public void Loft(Section[] sections, int around, Func<Vector3, float, Colour> colour, float squareness = 1)
    {
        NewSurface();
        Sheet(sections.Length, around + 1, (r, c) =>
        {
            var s = sections[r];
            var angle = (c % around) * MathF.Tau / around;
            var (up, side) = (Soften(MathF.Cos(angle), squareness), Soften(MathF.Sin(angle), squareness));
            var at = new Vector3(s.X, (s.Top + s.Bottom) / 2 + (s.Top - s.Bottom) / 2 * up, -s.HalfWidth * side);
            return (at, colour(at, up));
        });
    }

    /// <summary>Sections through smooth lines, evenly spaced: the quickest way to a rounded body.</summary>
    public static Section[] Sections(int count, params Section[] knots)
    {
        Curve Of(Func<Section, float> value) => Contour.Through(Array.ConvertAll(knots, k => (k.X, value(k))));
        var (top, bottom, width) = (Of(static s => s.Top), Of(static s => s.Bottom), Of(static s => s.HalfWidth));
        var (from, to) = (knots[0].X, knots[^1].X);
        var made = new Section[count];
        for (var i = 0; i < count; i++)
        {
            // Closer together at both ends, where a body rounds off.
            var t = i / (count - 1f);
            var x = from + (to - from) * Maths.LerpFree(t, 0.5f - 0.5f * MathF.Cos(t * MathF.PI), 0.6f);
            made[i] = new Section(x, top.At(x), bottom.At(x), width.At(x));
        }
        return made;
    }

    /// <summary>
    /// A body as <see cref="Loft"/> makes it, but every field between two sections has one colour, with clean borders:
    /// stripes and pale bellies stay sharp on bodies of few triangles. The colour is asked with the field's middle.
    /// </summary>
    public void Patchwork(Section[] sections, int around, Func<Vector3, float, Colour> colour, float squareness = 1)
    {
        NewSurface();
        Vector3 At(int r, int c)
        {
            var s = sections[r];
            var angle = (c % around) * MathF.Tau / around;
            return new Vector3(s.X, (s.Top + s.Bottom) / 2 + (s.Top - s.Bottom) / 2 * Soften(MathF.Cos(angle), squareness),
                -s.HalfWidth * Soften(MathF.Sin(angle), squareness));
        }
        var known = new Dictionary<(int, int, Colour), int>();
        int Shared(int r, int c, Colour tone)
        {
            if (!known.TryGetValue((r, c % around, tone), out var corner)) known[(r, c % around, tone)] = corner = Corner(At(r, c), tone);
            return corner;
        }
        for (var r = 0; r + 1 < sections.Length; r++)
            for (var c = 0; c < around; c++)
            {
                var middle = (At(r, c) + At(r, c + 1) + At(r + 1, c + 1) + At(r + 1, c)) / 4;
                var tone = colour(middle, MathF.Cos((c + 0.5f) * MathF.Tau / around));
                Quad(Shared(r, c, tone), Shared(r, c + 1, tone), Shared(r + 1, c + 1, tone), Shared(r + 1, c, tone));
            }
    }

    /// <summary>A flat leaf that is seen from both sides. The outline runs round it; the first corner is its root.</summary>
    public void Leaf(Colour root, Colour rim, params ReadOnlySpan<Vector3> outline)
    {
        for (var side = 0; side < 2; side++)
        {
            NewSurface();
            var first = CornerCount;
            for (var i = 0; i < outline.Length; i++) Corner(outline[i], i == 0 ? root : rim);
            for (var i = 1; i + 1 < outline.Length; i++) if (side == 0) Triangle(first, first + i, first + i + 1);
            else Triangle(first, first + i + 1, first + i);
        }
    }

    /// <summary>
    /// A long leaf along a path, with a pointed tip, for what is drawn from both sides. Its rims lie to both sides of the path, and one of them is
    /// darker, so that it seems to be folded.
    /// </summary>
    public void Ribbon(ReadOnlySpan<(Vector3 At, float Half)> rows, Vector3 aside, Func<float, Colour> colour)
    {
        NewSurface();
        var first = points.Count;
        for (var r = 0; r < rows.Length; r++)
        {
            var ((at, half), tone) = (rows[r], colour(r / (rows.Length - 1f)));
            Corner(at + aside * half, tone);
            if (r < rows.Length - 1) Corner(at - aside * half, tone * 0.7f);
        }
        for (var r = 0; r + 2 < rows.Length; r++) Quad(first + 2 * r, first + 2 * r + 1, first + 2 * r + 3, first + 2 * r + 2);
        Triangle(points.Count - 3, points.Count - 2, points.Count - 1);
    }

    private static float Soften(float v, float squareness) =>
        squareness == 1 ? v : MathF.Sign(v) * MathF.Pow(MathF.Abs(v), squareness);

    /// <summary>A fin with a round front edge and a thin back edge, coloured from root (0) to tip (1).</summary>
    public void Fin(FinShape shape, int steps, Func<float, Colour> colour, Func<float, Pull>? pull = null)
    {
        NewSurface();
        // Corners of a section: place along the chord from the front edge, and thickness to one side.
        // The two sides do not meet at the back edge, so that it stays sharp in the light.
        (float along, float side)[] ring = steps >= 5
            ? [(1, -0.04f), (0.55f, -0.7f), (0.2f, -0.8f), (0, 0), (0.2f, 0.8f), (0.55f, 0.7f), (1, 0.04f)]
            : [(1, -0.04f), (0.35f, -0.9f), (0, 0), (0.35f, 0.9f), (1, 0.04f)];
        Sheet(steps + 1, ring.Length, (r, c) =>
        {
            var t = r / (float)steps;
            var height = MathF.Sin(t * MathF.PI / 2 * 0.999f);
            var rounding = MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(height, 9)));
            var chord = (shape.Tip + (1 - shape.Tip) * MathF.Pow(1 - height, shape.Hollow)) * shape.Root * rounding;
            var front = -shape.Sweep * MathF.Pow(height, shape.Bow) - (1 - rounding) * shape.Tip * shape.Root * 0.45f;
            var thick = shape.Thickness * (1 - 0.85f * height) * rounding;
            var at = new Vector3(front - ring[c].along * chord, height * shape.Span, ring[c].side * thick);
            return (at, colour(height), pull?.Invoke(height));
        });
    }

    /// <summary>A ball or an egg. Rows run from the top to the bottom.</summary>
    public void Ball(Vector3 middle, Vector3 radius, int rows, int around, Func<Vector3, Colour> colour, Pull? pull = null)
    {
        NewSurface();
        Sheet(rows + 1, around + 1, (r, c) =>
        {
            var (down, angle) = (r * MathF.PI / rows, (c % around) * MathF.Tau / around);
            var unit = new Vector3(MathF.Sin(down) * MathF.Cos(angle), MathF.Cos(down), -MathF.Sin(down) * MathF.Sin(angle));
            return (middle + unit * radius, colour(unit), pull);
        });
    }

    public void Ball(Vector3 middle, float radius, int rows, Colour colour, Pull? pull = null) =>
        Ball(middle, new Vector3(radius), rows, rows + 1, _ => colour, pull);

    /// <summary>A body turned on a lathe about y: (radius, height) from the top down.</summary>
    public void Lathe((float radius, float height)[] outline, int around, Func<Vector3, Colour> colour, Pull? pull = null)
    {
        NewSurface();
        Sheet(outline.Length, around + 1, (r, c) =>
        {
            var angle = (c % around) * MathF.Tau / around;
            var at = new Vector3(outline[r].radius * MathF.Cos(angle), outline[r].height, -outline[r].radius * MathF.Sin(angle));
            return (at, colour(at), pull);
        });
    }

    /// <summary>
    /// A tube along a path; colour and radius are asked with the way gone, 0 to 1. Ends are closed when the radius is 0 there.
    /// A path that ends where it began makes a ring.
    /// </summary>
    public void Tube(Vector3[] path, int around, Func<float, float> radius, Func<float, Colour> colour,
        Func<float, Pull>? pull = null)
    {
        NewSurface();
        var side = Vector3.Zero;
        var (last, isRing) = (path.Length - 1, path.Length > 3 && (path[^1] - path[0]).Length() < SamePlace);
        Sheet(path.Length, around + 1, (r, c) =>
        {
            // Both ends of a ring look the same way, or a gap would stand open between them.
            var way = (path[r < last ? r + 1 : isRing ? 1 : last] - path[r > 0 ? r - 1 : isRing ? last - 1 : 0]).Unit();
            if (c == 0)
            {
                // Carry the side along the path, so that the tube does not twist.
                if (side == Vector3.Zero) side = MathF.Abs(way.Z) < 0.9f ? Vector3.UnitZ : Vector3.UnitX;
                side = (side - way * Vector3.Dot(side, way)).Unit();
            }
            var t = r / (path.Length - 1f);
            var angle = (c % around) * MathF.Tau / around;
            var at = path[r] + (side * MathF.Cos(angle) + Vector3.Cross(side, way) * MathF.Sin(angle)) * radius(t);
            return (at, colour(t), pull?.Invoke(t));
        });
    }

    /// <summary>A round patch of a ball's surface that looks in a direction: iris, pupil, glint, helmet window.</summary>
    public void Cap(Vector3 middle, float radius, Vector3 towards, float degrees, int around, Colour inside, Colour rim,
        Pull? pull = null, int rings = 1)
    {
        NewSurface();
        towards = towards.Unit();
        var side = Vector3.Cross(MathF.Abs(towards.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX, towards).Unit();
        var up = Vector3.Cross(towards, side);
        Sheet(rings + 1, around + 1, (r, c) =>
        {
            var open = r / (float)rings * degrees * Maths.ToRadians;
            var angle = (c % around) * MathF.Tau / around;
            var away = side * MathF.Cos(angle) + up * MathF.Sin(angle);
            return (middle + (towards * MathF.Cos(open) + away * MathF.Sin(open)) * radius, r == rings ? rim : inside, pull);
        });
    }

    /// <summary>A pointed tooth or spike with a triangular foot, bent by nothing.</summary>
    public void Spike(Vector3 foot, Vector3 tip, Vector3 along, float width, float depth, Colour colour, Colour atTip, Pull? pull = null)
    {
        NewSurface();
        var way = (tip - foot).Unit();
        along = (along - way * Vector3.Dot(along, way)).Unit();
        var outward = Vector3.Cross(along, way);
        var a = Corner(foot + along * width, colour, pull);
        var b = Corner(foot + outward * depth, colour, pull);
        var c = Corner(foot - along * width, colour, pull);
        var d = Corner(foot - outward * depth, colour, pull);
        var top = Corner(tip, atTip, pull);
        Triangle(a, b, top);
        Triangle(b, c, top);
        Triangle(c, d, top);
        Triangle(d, a, top);
    }

    /// <summary>A box with softened light on its edges left hard: planks, crates, machines.</summary>
    public void Box(Vector3 middle, Vector3 half, Func<Vector3, Colour> colour, Pull? pull = null)
    {
        Span<Vector3> faces = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ];
        foreach (var normal in faces)
        {
            NewSurface();
            var u = MathF.Abs(normal.Y) > 0.5f ? Vector3.UnitX : Vector3.UnitY;
            var v = Vector3.Cross(u, normal);
            int At(float a, float b) { var p = middle + (normal + u * a + v * b) * half; return Corner(p, colour(p), pull); }
            Quad(At(-1, -1), At(1, -1), At(1, 1), At(-1, 1));
        }
    }

    /// <summary>A block of hewn stone: its edges are worn, and no two of a wall are quite alike.</summary>
    public void Hewn(Vector3 middle, Vector3 half, int seed, Func<Vector3, Colour> colour)
    {
        const int around = 8;
        var worn = 0.24f * MathF.Min(half.X, MathF.Min(half.Y, half.Z));
        (float Up, float In)[] rows = [(half.Y, 1), (half.Y, worn), (half.Y - worn, 0), (worn - half.Y, 0), (-half.Y, worn), (-half.Y, 1)];
        NewSurface();
        Sheet(rows.Length, around + 1, (r, c) =>
        {
            var (up, inside) = rows[r];
            if (inside == 1) return (middle + new Vector3(0, up, 0), colour(middle + new Vector3(0, up, 0)));
            var (sin, cos) = MathF.SinCos((c % around + 0.5f) * MathF.Tau / around);
            var isSide = MathF.Abs(cos) > MathF.Abs(sin);
            var chance = seed * 61 + r * around + c % around;
            var stray = new Vector3(Contour.Noise(chance), Contour.Noise(chance + 307), Contour.Noise(chance + 811)) * worn * 0.7f;
            var at = middle + new Vector3(MathF.Sign(cos) * (half.X - inside - (isSide ? 0 : worn) - stray.X), up - MathF.Sign(up) * stray.Y,
                -MathF.Sign(sin) * (half.Z - inside - (isSide ? worn : 0) - stray.Z));
            return (at, colour(at));
        });
    }
}
