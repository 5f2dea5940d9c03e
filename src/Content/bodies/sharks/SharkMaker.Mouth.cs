namespace SharkTide.Content.bodies.sharks;

/// <summary>The mouth: palate, lower jaw, throat, tongue and teeth.</summary>
public sealed partial class SharkMaker
{
    private const float Corner = SharkShape.MouthCorner;

    /// <summary>How wide the mouth is at a place, as part of the head's width there: a horseshoe seen from below.</summary>
    private float Horseshoe(float x)
    {
        var t = Maths.Clamp01((x - 1.08f) / (Shape.Chin - 1.08f));
        return MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(t, 2.3f)));
    }

    /// <summary>
    /// The lower jaw is the shorter one: from below, a crescent of gums and teeth stays in sight. A chin that closes flush looks like the
    /// end of a pipe.
    /// </summary>
    private float Underbite(float x) => x - 0.13f * Ease((x - 1.1f) / (Shape.Chin - 1.1f));

    private Vector3 LipEdge(float x) => Shape.Point(x, Shape.LipLine(x), 1);

    private void Mouth()
    {
        var head = HeadRings;
        var jaw = Array.FindAll(head, x => x <= Shape.Chin + 0.001f);
        Palate(head);
        LowerJaw(jaw);
        Throat();
        if (Look.IsDrawn) FarCheek(jaw);
        if (Look.Detail > 0) Tongue();
        Teeth();
    }

    // From the near lip over the palate to the far lip; before the chin it is the white underside of the snout.
    private void Palate(float[] head)
    {
        Mesh.Region = Own;
        (float wide, float up)[] arch = [(1, 0), (0.9f, 0.012f), (0.6f, 0.085f), (0, 0.12f), (-0.6f, 0.085f), (-0.9f, 0.012f), (-1, 0)];
        Vector3 At(float x, int c)
        {
            var edge = LipEdge(x);
            var open = Horseshoe(x);
            var z = MathF.Abs(arch[c].wide) == 1 ? arch[c].wide * edge.Z : arch[c].wide * edge.Z * open;
            return new Vector3(x, edge.Y + arch[c].up * open, -z);
        }
        Mesh.NewSurface();
        Mesh.Region = Belly;
        for (var side = 0; side < 2; side++)
        {
            var first = side * 5;
            Mesh.Sheet(head.Length, 2,
                (r, c) => (At(head[r], first + c), BellyColour(LipRows) * 0.97f, Pull.One(SharkBones.Neck)));
        }
        Mesh.Region = Own;
        Mesh.NewSurface();
        Mesh.Sheet(head.Length, 5, (r, c) => (At(head[r], c + 1), InMouth(head[r], c is 0 or 4), Pull.One(SharkBones.Neck)));
    }

    /// <summary>Bright gums in front, dark towards the throat.</summary>
    private Colour InMouth(float x, bool isGum) =>
        Colour.Lerp(Look.Throat, Look.Gums,
            Maths.Clamp01((x - Corner) / 0.5f) * (isGum ? 1 : 0.75f) + (isGum ? 0.35f : 0)).WithAlpha(0.5f);

    /// <summary>The lip of the lower jaw, a little inside the upper one.</summary>
    private Vector3 JawEdge(float x)
    {
        var edge = LipEdge(x);
        var inside = Maths.LerpFree(1, 0.95f, Ease((x - Corner) / 0.2f));
        return edge with { X = Underbite(x), Z = edge.Z * inside * Horseshoe(x), Y = edge.Y - 0.012f * Ease((x - Corner) / 0.15f) };
    }

    private Vector3 JawSkin(float x, int row, int side)
    {
        var skin = Under(x, row + LipRows, side);
        var (edge, outer) = (JawEdge(x), LipEdge(x));
        var shrink = outer.Z > 0.001f ? edge.Z / outer.Z : 0;
        // The chin rounds up towards the lip.
        var depth = MathF.Pow(Horseshoe(x), 0.8f);
        return new Vector3(edge.X, edge.Y + (skin.Y - outer.Y) * depth, skin.Z * shrink);
    }

    private void LowerJaw(float[] rings)
    {
        Mesh.ContinueSurface(skin);
        Mesh.Region = Belly;
        Mesh.Sheet(rings.Length, BellyRows * 2 + 1, (r, c) =>
        {
            var row = BellyRows - Math.Abs(c - BellyRows);
            var pull = Pull.One(SharkBones.Neck).With(SharkBones.Jaw, JawPart(rings[r], row / (float)BellyRows));
            // A dark lip draws the mouth for those who see the shark from below.
            var colour = Colour.Lerp(BellyColour(LipRows + row), Lip, row > 0 && r < rings.Length - 1 ? 0 : Look.Detail == 2 ? 1 : 0.4f);
            return (JawSkin(rings[r], row, c < BellyRows ? -1 : 1), colour, pull);
        });
        Mesh.NewSurface();
        Mesh.Region = Own;
        (float wide, float down)[] floor = [(1, 0), (0.88f, 0.01f), (0.5f, 0.075f), (0, 0.095f), (-0.5f, 0.075f), (-0.88f, 0.01f), (-1, 0)];
        Mesh.Sheet(rings.Length, floor.Length, (r, c) =>
        {
            var x = rings[r];
            var edge = JawEdge(x);
            var at = new Vector3(edge.X, edge.Y - floor[c].down * Horseshoe(x), floor[c].wide * edge.Z);
            return (at, InMouth(x, MathF.Abs(floor[c].wide) > 0.8f),
                Pull.One(SharkBones.Neck).With(SharkBones.Jaw, JawPart(x, 1 - MathF.Abs(floor[c].wide))));
        });
    }

    private Colour Lip => Colour.Lerp(Look.Belly * new Colour(0.36f, 0.42f, 0.52f), Look.Throat, 0.4f).WithAlpha(Look.Gloss * 0.6f);

    // A funnel from the back of the mouth into the dark.
    private void Throat()
    {
        Mesh.NewSurface();
        const int Around = 12;
        var edge = LipEdge(Corner);
        Mesh.Sheet(4, Around + 1, (r, c) =>
        {
            var angle = c % Around * MathF.Tau / Around;
            var size = r switch { 0 => 1.02f, 1 => 0.85f, 2 => 0.55f, _ => 0 };
            var up = MathF.Sin(angle);
            var at = new Vector3(Corner + 0.03f - r * 0.16f, edge.Y + up * (up > 0 ? 0.13f : 0.16f) * size,
                MathF.Cos(angle) * edge.Z * size * 0.97f);
            var pull = Pull.One(SharkBones.Neck).With(SharkBones.Jaw, up < 0 ? -up * 0.6f * size : 0);
            return (at, Colour.Lerp(Look.Throat, Look.Throat * 0.25f, r / 2f).WithAlpha(0.1f), pull);
        });
    }

    /// <summary>A dark curtain behind the far teeth, from jaw to jaw.</summary>
    private void FarCheek(float[] rings)
    {
        Mesh.NewSurface();
        Mesh.Sheet(rings.Length, 2, (r, c) =>
        {
            var (x, edge) = (rings[r], LipEdge(rings[r]));
            var colour = (Look.Throat * 0.7f).WithAlpha(0.1f);
            return c == 0 ? (edge with { Z = edge.Z * Horseshoe(x) }, colour, Pull.One(SharkBones.Neck))
                : (JawEdge(x), colour, Pull.One(SharkBones.Neck).With(SharkBones.Jaw, JawPart(x, 0)));
        });
    }

    private void Tongue()
    {
        var z = JawEdge(1.2f).Z;
        var y = Shape.LipHeight(1.2f) - 0.075f;
        Mesh.Bones = p => Pull.One(SharkBones.Jaw).With(SharkBones.Tongue, Ease((p.X - 0.95f) / 0.25f));
        Mesh.Loft(Sculptor.Sections(Look.Detail == 2 ? 8 : 5,
                new Section(0.80f, y - 0.02f, y - 0.06f, z * 0.4f), new Section(1.05f, y + 0.035f, y - 0.05f, z * 0.56f),
                new Section(1.23f, y + 0.07f, y - 0.015f, z * 0.48f), new Section(1.33f, y + 0.075f, y + 0.03f, z * 0.26f),
                new Section(1.36f, y + 0.06f, y + 0.055f, 0.01f)),
            Look.Detail == 2 ? 10 : 6,
            (p, up) =>
                Colour.Lerp(Look.Tongue * 0.7f, Look.Tongue, up * 0.6f + 0.5f - 0.3f * Contour.Bump(p.Z, 0, 0.03f)).WithAlpha(0.9f));
        Mesh.Bones = AlongSpine;
    }

    // Rows of teeth along the horseshoe, largest in front.
    private void Teeth()
    {
        if (Look.Teeth <= 0) return;
        var detail = Look.IsDrawn ? Math.Min(1, Look.Detail) : Look.Detail;
        var count = detail switch { 2 => 11, 1 => 6, _ => 3 };
        var size = 0.115f * Look.Teeth;
        Row(count, 0.93f, size, isUpper: true, 0);
        Row(count, 0.85f, size * 0.85f, isUpper: false, 0.5f);
        if (detail < 2) return;
        Row(count - 2, 0.80f, size * 0.6f, isUpper: true, 0.5f);
        Row(count - 2, 0.72f, size * 0.55f, isUpper: false, 0);
    }

    private void Row(int count, float inside, float size, bool isUpper, float offset)
    {
        // Walk the horseshoe from the corner of the mouth to the front, and set teeth at equal distances.
        var path = new List<Vector3>();
        for (var i = 0; i <= 60; i++)
        {
            var x = Maths.LerpFree(Corner + 0.10f, Shape.Chin - (isUpper ? 0.004f : 0.03f), 1 - MathF.Pow(1 - i / 60f, 2));
            var edge = isUpper ? LipEdge(x) with { Z = LipEdge(x).Z * Horseshoe(x) } : JawEdge(x);
            path.Add(edge with { Z = edge.Z * inside });
        }
        path.Add(path[^1] with { Z = 0 });
        var length = 0f;
        for (var i = 1; i < path.Count; i++) length += (path[i] - path[i - 1]).Length();
        for (var n = 0; n < count; n++)
        {
            var (at, way) = Along(path, length * (n + 0.5f + offset * 0.4f) / count);
            var front = (n + 1f) / count;
            var tall = size * (0.5f + 0.5f * front);
            foreach (var side in new[] { -1, 1 }) Tooth(at with { Z = at.Z * side }, way with { Z = way.Z * side }, tall, length / count * 0.46f, isUpper);
        }
    }

    private static (Vector3 at, Vector3 way) Along(List<Vector3> path, float distance)
    {
        for (var i = 1; i < path.Count; i++)
        {
            var step = path[i] - path[i - 1];
            var length = step.Length();
            if (distance <= length) return (path[i - 1] + step * (distance / MathF.Max(length, 1e-5f)), step.Unit());
            distance -= length;
        }
        return (path[^1], Vector3.UnitZ);
    }

    private void Tooth(Vector3 at, Vector3 way, float tall, float wide, bool isUpper)
    {
        var up = isUpper ? -1 : 1;
        var pull = isUpper ? Pull.One(SharkBones.Neck) : Pull.One(SharkBones.Neck).With(SharkBones.Jaw, JawPart(at.X, 0));
        var foot = at + new Vector3(0, -up * 0.012f, 0);
        // Those of the upper jaw lean back, and so are seen from below as well.
        var tip = at + new Vector3(isUpper ? -0.018f - 0.06f * Ease((at.X - 1.3f) / 0.3f) : -0.018f, up * tall, -at.Z * 0.10f);
        Mesh.Spike(foot, tip, way, wide, wide * 0.45f, (Look.Tooth * 0.92f).WithAlpha(0.9f), Look.Tooth.WithAlpha(0.95f), pull);
    }
}
