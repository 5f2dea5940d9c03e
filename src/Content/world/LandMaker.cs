namespace SharkTide.Content;

/// <summary>
/// Turns a square of land into what is seen and what is touched. The edge of the land is traced once through the net of
/// <see cref="Land"/>: the cut face fills its inside at z = 0, a mantle runs from it back into the depth, and the same edge
/// stops the shark.
/// </summary>
internal sealed class LandMaker(Land land)
{
    public const int Size = 60;

    /// <summary>Deep inside the rock larger pieces will do.</summary>
    private const int Block = 4, LargeBlock = 12;
    private const float DeepInside = 5, VeryDeepInside = 13;

    /// <summary>Half the thickness of the land that one can touch.</summary>
    private const float Thickness = 5;

    /// <summary>Where the mantle has its corners.</summary>
    private static readonly float[] depths = [0, 0.5f, 1.4f, 3, 5.5f, 9, 14, 21, 30, 42];

    private readonly MeshMaker face = new(), mantle = new();
    private readonly Dictionary<int, int> nodes = new(), edges = new(), columns = new();
    private readonly List<Vector3> normals = [];
    private readonly List<(int From, int To)> rims = [];
    private readonly List<Vector2> crossings = [];

    public Mesh? Face, Mantle, Solid;

    public LandMaker Make(int column, int row)
    {
        for (var i = column; i < column + Size; i += LargeBlock)
        for (var k = row; k < row + Size; k += LargeBlock)
        {
            if (Fill(i, k, LargeBlock, VeryDeepInside)) continue;
            for (var bi = i; bi < i + LargeBlock; bi += Block)
            for (var bk = k; bk < k + LargeBlock; bk += Block)
            {
                if (Fill(bi, bk, Block, DeepInside)) continue;
                for (var ci = bi; ci < bi + Block; ci++) for (var ck = bk; ck < bk + Block; ck++) Trace(ci, ck);
            }
        }
        if (face.CornerCount > 0)
        {
            Face = face.Build("cut face");
            for (var i = 0; i < normals.Count; i++) Face.Normals[i] = normals[i];
            Face.KeepsShape = true;
        }
        if (rims.Count == 0) return this;
        foreach (var (from, to) in rims) Weave(ColumnOf(from), ColumnOf(to));
        Mantle = mantle.Build("mantle");
        Mantle.KeepsShape = true;
        Solid = MakeSolid();
        return this;
    }

    // ---- the cut face

    /// <summary>One large piece, if all of it lies deep in the rock. It overlaps its neighbours by a hair, so that nothing shines through.</summary>
    private bool Fill(int column, int row, int size, float depth)
    {
        var least = MathF.Min(MathF.Min(-land[column, row], -land[column + size, row]),
            MathF.Min(-land[column, row + size], -land[column + size, row + size]));
        if (least < depth || column >= land.Columns - 1 || row >= land.Rows - 1) return false;
        const float hair = 0.04f;
        int Corner(int i, int k, float x, float y) => FaceCorner(new Vector2(land.Left + i + x, land.Bottom + k + y), -land[i, k], Vector2.Zero);
        face.Quad(Corner(column, row, -hair, -hair), Corner(column + size, row, hair, -hair),
            Corner(column + size, row + size, hair, hair), Corner(column, row + size, -hair, hair));
        return true;
    }

    private void Trace(int column, int row)
    {
        if (column >= land.Columns - 1 || row >= land.Rows - 1) return;
        Span<(int I, int K)> corners = [(column, row), (column + 1, row), (column + 1, row + 1), (column, row + 1)];
        Span<int> shape = stackalloc int[8];
        var (count, entry, first) = (0, -1, -1);
        for (var c = 0; c < 4; c++)
        {
            var (a, b) = (corners[c], corners[(c + 1) % 4]);
            var (isSolid, isNextSolid) = (land[a.I, a.K] <= 0, land[b.I, b.K] <= 0);
            if (isSolid) shape[count++] = NodeCorner(a.I, a.K);
            if (isSolid == isNextSolid) continue;
            var crossing = Crossing(a, b);
            shape[count++] = EdgeCorner(crossing);
            // The land lies to the left while one leaves it and comes back; its rim is told the other way round.
            if (isSolid) entry = crossing;
            else if (entry < 0) first = crossing;
            else { rims.Add((crossing, entry)); entry = -1; }
        }
        if (entry >= 0 && first >= 0) rims.Add((first, entry));
        for (var i = 2; i < count; i++) face.Triangle(shape[0], shape[i - 1], shape[i]);
    }

    /// <summary>Where the edge of the land cuts a line of the net; the same for both squares beside it.</summary>
    private int Crossing((int I, int K) a, (int I, int K) b)
    {
        var isUpright = a.I == b.I;
        var (low, high) = a.I + a.K < b.I + b.K ? (a, b) : (b, a);
        var key = (low.I * (land.Rows + 1) + low.K) * 2 + (isUpright ? 1 : 0);
        if (edges.TryGetValue(key, out var known)) return known;
        var (from, to) = (land[low.I, low.K], land[high.I, high.K]);
        var share = from == to ? 0.5f : Math.Clamp(from / (from - to), 0.02f, 0.98f);
        crossings.Add(new Vector2(land.Left + low.I + (isUpright ? 0 : share), land.Bottom + low.K + (isUpright ? share : 0)));
        return edges[key] = crossings.Count - 1;
    }

    private int NodeCorner(int i, int k)
    {
        var key = i * land.Rows + k;
        if (nodes.TryGetValue(key, out var known)) return known;
        var at = new Vector2(land.Left + i, land.Bottom + k);
        return nodes[key] = FaceCorner(at, -land[i, k], land.AwayAt(at));
    }

    private int EdgeCorner(int crossing)
    {
        if (nodes.TryGetValue(-1 - crossing, out var known)) return known;
        return nodes[-1 - crossing] = FaceCorner(crossings[crossing], 0, land.AwayAt(crossings[crossing]));
    }

    /// <summary>The second coordinate tells how far the edge is, the first one how little that edge is a floor.</summary>
    private int FaceCorner(Vector2 at, float fall, Vector2 away)
    {
        fall = MathF.Max(fall, 0);
        // The rim is rounded, and the face is not quite even.
        var round = away * (1.1f * MathF.Exp(-fall * 1.1f));
        var bumps = new Vector2(Roughness.At(at.X * 0.33f, at.Y * 0.33f) - 0.5f, Roughness.At(at.X * 0.33f + 50, at.Y * 0.33f) - 0.5f) * 0.9f;
        normals.Add(new Vector3(round + bumps, -1).Unit());
        var wall = 1 - Maths.SmoothStep(0, 1, Maths.Between(0.35f, 0.75f, away.Y));
        return face.Corner(at.XY0(), land.Map.ToneAt(at.X).Rock, new Vector2(away == Vector2.Zero ? 0 : wall, fall));
    }

    // ---- the mantle

    private int ColumnOf(int crossing)
    {
        if (columns.TryGetValue(crossing, out var known)) return known;
        var at = crossings[crossing];
        var start = mantle.CornerCount;
        var shape = Slope.At(land, at);
        foreach (var z in depths) mantle.Corner(shape.Point(z), shape.ToneAt(z));
        return columns[crossing] = start;
    }

    private void Weave(int from, int to)
    {
        for (var k = 0; k + 1 < depths.Length; k++) mantle.Quad(from + k, to + k, to + k + 1, from + k + 1);
    }

    // ---- what stops the shark

    private Mesh MakeSolid()
    {
        var solid = new Mesh { Name = "land", Points = new Vector3[crossings.Count * 2], Triangles = new int[rims.Count * 6] };
        for (var i = 0; i < crossings.Count; i++)
        {
            solid.Points[i * 2] = new Vector3(crossings[i], -Thickness);
            solid.Points[i * 2 + 1] = new Vector3(crossings[i], Thickness);
        }
        for (var i = 0; i < rims.Count; i++)
        {
            var (from, to) = (rims[i].From * 2, rims[i].To * 2);
            ReadOnlySpan<int> corners = [from, to, from + 1, to, to + 1, from + 1];
            corners.CopyTo(solid.Triangles.AsSpan(i * 6));
        }
        solid.MeasureBounds();
        return solid;
    }
}
