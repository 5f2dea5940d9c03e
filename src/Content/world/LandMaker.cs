namespace SharkTide.Content.world;

/// <summary>
/// Turns a square of land into what is seen and what is touched: the cut face fills its inside at z = 0, a mantle runs from its
/// edge back into the depth, and the same edge stops the shark.
/// </summary>
internal sealed class LandMaker(Land land)
{
    public const int Size = 60;

    /// <summary>Deep inside the rock larger pieces will do.</summary>
    private const int Block = 4, LargeBlock = 12;
    private const float DeepInside = 5, VeryDeepInside = 13;

    /// <summary>Half the thickness of the land that one can touch.</summary>
    private const float Thickness = 5;

    /// <summary>Down to here one may see the surface from below behind an island.</summary>
    private const float SurfaceSeen = -16, Gone = 0.99f;

    private readonly Shore shore = Shore.Of(land);
    private readonly MeshMaker face = new(), mantle = new();
    private readonly Dictionary<int, int> corners = new(), columns = new();
    private readonly List<CornerNormal> normals = [];
    private readonly List<Vector2> lost = [];
    private readonly List<(int From, int To)> rims = [];
    private readonly int[] shape = new int[8];

    /// <summary>Null for open water.</summary>
    public LandSquare? Make(int column, int row)
    {
        for (var i = column; i < column + Size; i += LargeBlock)
            for (var k = row; k < row + Size; k += LargeBlock)
            {
                if (Fill(i, k, LargeBlock, VeryDeepInside)) continue;
                for (var bi = i; bi < i + LargeBlock; bi += Block)
                    for (var bk = k; bk < k + LargeBlock; bk += Block)
                    {
                        if (Fill(bi, bk, Block, DeepInside)) continue;
                        for (var ci = bi; ci < bi + Block; ci++) for (var ck = bk; ck < bk + Block; ck++) FillSquare(ci, ck);
                    }
            }
        if (face.CornerCount == 0) return null;
        return rims.Count == 0 ? new LandSquare(MakeFace(), null, null) : new LandSquare(MakeFace(), MakeMantle(), MakeSolid());
    }

    // ---- the cut face

    private Mesh MakeFace()
    {
        var mesh = face.Build("cut face");
        normals.CopyTo(mesh.Normals);
        mesh.KeepsShape = true;
        return mesh;
    }

    /// <summary>One large piece, if all of it lies deep in the rock. It overlaps its neighbours by a hair, so that nothing
    /// shines through.</summary>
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

    private void FillSquare(int column, int row)
    {
        if (column >= land.Columns - 1 || row >= land.Rows - 1) return;
        var count = shore.Trace(column, row, shape, rims);
        for (var i = 2; i < count; i++) face.Triangle(CornerOf(shape[0]), CornerOf(shape[i - 1]), CornerOf(shape[i]));
    }

    private int CornerOf(int key)
    {
        if (corners.TryGetValue(key, out var known)) return known;
        var at = key < 0 ? shore[-1 - key] : new Vector2(land.Left + key / land.Rows, land.Bottom + key % land.Rows);
        return corners[key] = FaceCorner(at, key < 0 ? 0 : -land[key / land.Rows, key % land.Rows], land.AwayAt(at));
    }

    /// <summary>The second coordinate tells how far the edge is, the first one how little that edge is a floor.</summary>
    private int FaceCorner(Vector2 at, float fall, Vector2 away)
    {
        fall = MathF.Max(fall, 0);
        // The rim is rounded, and the face is not quite even.
        var round = away * (1.1f * MathF.Exp(-fall * 1.1f));
        var bumps = new Vector2(Roughness.At(at.X * 0.33f, at.Y * 0.33f) - 0.5f,
            Roughness.At(at.X * 0.33f + 50, at.Y * 0.33f) - 0.5f) * 0.9f;
        normals.Add(new Vector3(round + bumps, -1).Unit());
        var wall = 1 - Maths.SmoothStep(0, 1, Maths.Between(0.35f, 0.75f, away.Y));
        return face.Corner(at.XY0(), land.Map.ToneAt(at.X).Rock, new Vector2(away == Vector2.Zero ? 0 : wall, fall));
    }

    // ---- the mantle

    private Mesh MakeMantle()
    {
        foreach (var (from, to) in rims) Weave(from, to, Math.Max(EndOf(from), EndOf(to)));
        var mesh = mantle.Build("mantle");
        // What two squares share, or two corners almost in one place, has the same light on both sides, or there would be a seam.
        foreach (var (point, start) in columns) for (var k = 0; k < Shore.Depths.Length; k++) mesh.Normals[start + k] = shore.Facing(point, k);
        mesh.SecondCoordinates = lost.ToArray();
        mesh.KeepsShape = true;
        return mesh;
    }

    private int ColumnOf(int point)
    {
        if (columns.TryGetValue(point, out var known)) return known;
        var start = mantle.CornerCount;
        var slope = new Slope(land, shore[point]);
        for (var k = 0; k < Shore.Depths.Length; k++)
        {
            mantle.Corner(shore.Corner(point, k), slope.ToneAt(Shore.Depths[k], shore.WideUp(point)), shore.Pattern(point, k));
            var hall = slope.NextHallAt(Shore.Depths[k]);
            lost.Add(new Vector2(slope.LostAt(Shore.Depths[k]), hall > 0 ? hall : -shore.DrawnOut(point, k)));
        }
        return columns[point] = start;
    }

    /// <summary>The last row that is seen: a cave is closed before the others.</summary>
    private int EndOf(int point)
    {
        var row = Shore.Depths.Length - 1;
        if (!land.IsIsland(shore[point])) while (row > 1 && shore.Corner(point, row).Z - shore.Corner(point, row - 1).Z < 0.01f) row--;
        return row;
    }

    private void Weave(int left, int right, int end)
    {
        var (from, to) = (ColumnOf(left), ColumnOf(right));
        for (var k = 0; k < end; k++)
            if (!IsGone(left, k) || !IsGone(right, k)) mantle.Quad(from + k, to + k, to + k + 1, from + k + 1);
    }

    /// <summary>What is wholly lost has the colour of the water behind it. Near the surface one sees that there instead, with all its waves.</summary>
    private bool IsGone(int point, int row) => shore.Corner(point, row).Y > SurfaceSeen && land.IsIsland(shore[point])
        && lost[columns[point] + row].X > Gone && lost[columns[point] + row + 1].X > Gone;

    // ---- what stops the shark

    private Mesh MakeSolid()
    {
        var solid = new Mesh { Name = "land", Points = new Vector3[rims.Count * 4], Triangles = new int[rims.Count * 6] };
        for (var i = 0; i < rims.Count; i++)
        {
            var (from, to) = (shore[rims[i].From], shore[rims[i].To]);
            solid.Points[i * 4] = new Vector3(from, -Thickness);
            solid.Points[i * 4 + 1] = new Vector3(from, Thickness);
            solid.Points[i * 4 + 2] = new Vector3(to, -Thickness);
            solid.Points[i * 4 + 3] = new Vector3(to, Thickness);
            ReadOnlySpan<int> pieces = [0, 2, 1, 2, 3, 1];
            for (var k = 0; k < 6; k++) solid.Triangles[i * 6 + k] = i * 4 + pieces[k];
        }
        solid.MeasureBounds();
        return solid;
    }
}
