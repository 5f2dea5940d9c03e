using System.Runtime.InteropServices;

namespace SharkTide.Content.bodies;

/// <summary>
/// Collects corners and triangles of a body and makes a mesh of them. Corners that stand on one place and belong to one
/// smooth surface share their normal, so two colours can meet in a clean line without a visible edge.
/// </summary>
public sealed partial class Sculptor
{
    private const float SamePlace = 1e-4f;
    private const int SmallBody = 450;

    private readonly List<Vector3> points = [];
    private readonly List<Colour> colours = [];
    private readonly List<Vector2> coordinates = [];
    private readonly List<Pull> pulls = [];
    private readonly List<int> surfaces = [];
    private readonly List<int> triangles = [];
    private int surface, lastSurface;
    private bool isMirrored;
    private Matrix4x4 place = Matrix4x4.Identity;

    /// <summary>Whether corners get bones; the rest of the mesh is the same.</summary>
    public bool HasBones { get; init; }

    /// <summary>The bones of a corner that is added without any. Asked with its final place.</summary>
    public Func<Vector3, Pull>? Bones { get; set; }

    /// <summary>Whether it stands so far behind the play that nobody ever sees its back, which is left out.</summary>
    public bool IsFarBehind { get; init; }

    /// <summary>How far the light of a surface passes into those that meet it at an edge: 0 where the edge is sharp, 1 where none is seen.</summary>
    public float Worn { get; init; }

    /// <summary>Written to the free coordinate of each corner: which colour of a skin it takes.</summary>
    public float Region { get; set; }

    /// <summary>Where the next shapes go. A mirroring matrix keeps their outside outside.</summary>
    public Matrix4x4 Place
    {
        get => place;
        set { place = value; isMirrored = value.GetDeterminant() < 0; }
    }

    /// <summary>Bends everything that is added, after it was placed.</summary>
    public Func<Vector3, Vector3>? Warp { get; set; }

    public int CornerCount => points.Count;

    /// <summary>What follows does not blend its light with what came before. Gives back the new surface's number.</summary>
    public int NewSurface() => surface = ++lastSurface;

    /// <summary>Goes on with an earlier surface.</summary>
    public void ContinueSurface(int number) => surface = number;

    public int Corner(Vector3 at, Colour colour, Pull? pull = null)
    {
        var p = Vector3.Transform(at, place);
        if (Warp != null) p = Warp(p);
        points.Add(p);
        colours.Add(colour);
        coordinates.Add(new Vector2(p.X, Region));
        pulls.Add(pull ?? Bones?.Invoke(p) ?? Pull.One(0));
        surfaces.Add(surface);
        return points.Count - 1;
    }

    /// <summary>A corner that says itself where on the pattern it lies.</summary>
    public int Corner(Vector3 at, Colour colour, Vector2 onPattern)
    {
        var corner = Corner(at, colour);
        coordinates[corner] = onPattern;
        return corner;
    }

    /// <summary>Anticlockwise for who looks at its front.</summary>
    public void Triangle(int a, int b, int c)
    {
        if (a == b || b == c || c == a) return;
        triangles.Add(a);
        triangles.Add(isMirrored ? c : b);
        triangles.Add(isMirrored ? b : c);
    }

    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>Another body, as one of the next shapes.</summary>
    public void Add(Sculptor other)
    {
        var (first, under) = (points.Count, lastSurface + 1);
        for (var i = 0; i < other.points.Count; i++)
        {
            surface = under + other.surfaces[i];
            Corner(other.points[i], other.colours[i], other.pulls[i]);
        }
        for (var i = 0; i < other.triangles.Count; i += 3)
            Triangle(first + other.triangles[i], first + other.triangles[i + 1], first + other.triangles[i + 2]);
        surface = lastSurface = under + other.lastSurface;
    }

    /// <summary>Scales and moves all that was made so far.</summary>
    public void Resize(float scale, Vector3 then)
    {
        for (var i = 0; i < points.Count; i++) points[i] = points[i] * scale + then;
    }

    /// <summary>Moves the x coordinate that the swim bend reads, so that it grows towards the nose from the tail at 0.</summary>
    public void MeasureAlong(Func<Vector3, float> along)
    {
        for (var i = 0; i < points.Count; i++) coordinates[i] = coordinates[i] with { X = along(points[i]) };
    }

    /// <summary>Says for every corner how far it swings with the water; for plants.</summary>
    public Sculptor Sway(Func<Vector3, float> far)
    {
        for (var i = 0; i < points.Count; i++) coordinates[i] = coordinates[i] with { Y = far(points[i]) };
        return this;
    }

    /// <summary>Changes colours afterwards: soft shadows in folds, a darker underside.</summary>
    public void Shade(Func<Vector3, Colour, Colour> change)
    {
        for (var i = 0; i < points.Count; i++) colours[i] = change(points[i], colours[i]);
    }

    /// <summary>The same, for who also asks where the surface looks: a side that lies in the shade.</summary>
    public void Shade(Func<Vector3, Vector3, Colour, Colour> change)
    {
        var ways = MakeNormals();
        for (var i = 0; i < points.Count; i++) colours[i] = change(points[i], ways[i], colours[i]);
    }

    public Mesh Build(string name, float roomToBend = 0)
    {
        DropUselessTriangles();
        var mesh = new Mesh
        {
            Name = name,
            Points = [.. points],
            Normals = [.. MakeNormals()],
            Colours = [.. colours],
            Coordinates = [.. coordinates],
            Triangles = [.. triangles],
            Bones = HasBones ? pulls.ConvertAll(static p => (p.A, p.B, p.C, p.D)).ToArray() : [],
            Weights = HasBones ? pulls.ConvertAll(static p => p.Weights).ToArray() : [],
        };
        // Few triangles were placed with care: stripes and eyes would be the first to go.
        mesh.KeepsShape = mesh.TriangleCount < SmallBody;
        mesh.MeasureBounds();
        mesh.Low -= new Vector3(roomToBend);
        mesh.High += new Vector3(roomToBend);
        return mesh;
    }

    /// <summary>Tips and poles of shapes leave triangles without area, which cost time and have no normal.</summary>
    private void DropUselessTriangles()
    {
        var kept = new List<int>(triangles.Count);
        for (var i = 0; i < triangles.Count; i += 3)
        {
            var (a, b, c) = (triangles[i], triangles[i + 1], triangles[i + 2]);
            var facing = Facing(a, b, c);
            if (facing.LengthSquared() < 1e-14f || IsFarBehind && LooksAway(facing)) continue;
            kept.AddRange([a, b, c]);
        }
        triangles.Clear();
        triangles.AddRange(kept);
        if (IsFarBehind) PutNearestFirst();
        DropUnusedCorners();
    }

    /// <summary>
    /// Slabs lean on what was made before them: drawn in that order, each would be painted over what is already there. The triangles of
    /// a face stay together, because they share corners.
    /// </summary>
    private void PutNearestFirst()
    {
        var order = new (float Nearest, int Place)[triangles.Count / 3];
        for (var i = 0; i < order.Length; i++)
        {
            var (a, b, c) = (triangles[3 * i], triangles[3 * i + 1], triangles[3 * i + 2]);
            var isSameFace = i > 0 && surfaces[a] == surfaces[triangles[3 * i - 3]];
            order[i] = (isSameFace ? order[i - 1].Nearest : MathF.Min(points[a].Z, MathF.Min(points[b].Z, points[c].Z)), 3 * i);
        }
        Array.Sort(order);
        var old = triangles.ToArray();
        triangles.Clear();
        foreach (var (_, at) in order) triangles.AddRange(old.AsSpan(at, 3));
    }

    /// <summary>From the player, also at the edges of the picture.</summary>
    private static bool LooksAway(Vector3 facing) => facing.Z > 0.8f * MathF.Abs(facing.X) + 0.5f * MathF.Abs(facing.Y);

    private void DropUnusedCorners()
    {
        var place = new int[points.Count];
        Array.Fill(place, -1);
        foreach (var corner in triangles) place[corner] = 0;
        var count = 0;
        for (var i = 0; i < place.Length; i++)
        {
            if (place[i] < 0) continue;
            (points[count], colours[count], coordinates[count], pulls[count], surfaces[count]) =
                (points[i], colours[i], coordinates[i], pulls[i], surfaces[i]);
            place[i] = count++;
        }
        for (var i = 0; i < triangles.Count; i++) triangles[i] = place[triangles[i]];
        CollectionsMarshal.SetCount(points, count);
        CollectionsMarshal.SetCount(colours, count);
        CollectionsMarshal.SetCount(coordinates, count);
        CollectionsMarshal.SetCount(pulls, count);
        CollectionsMarshal.SetCount(surfaces, count);
    }

    private Vector3 Facing(int a, int b, int c) => Vector3.Cross(points[c] - points[a], points[b] - points[a]);

    private Vector3[] MakeNormals()
    {
        // Corners on one place of one surface add up in the first of them.
        var places = new Dictionary<(int, int, int, int), int>(points.Count);
        var firsts = new int[points.Count];
        for (var i = 0; i < firsts.Length; i++)
        {
            var p = points[i] / SamePlace;
            var key = ((int)MathF.Round(p.X), (int)MathF.Round(p.Y), (int)MathF.Round(p.Z), surfaces[i]);
            firsts[i] = places.TryAdd(key, i) ? i : places[key];
        }
        var normals = new Vector3[points.Count];
        for (var i = 0; i < triangles.Count; i += 3)
        {
            var normal = Facing(triangles[i], triangles[i + 1], triangles[i + 2]);
            for (var k = 0; k < 3; k++) normals[firsts[triangles[i + k]]] += normal;
        }
        // From the end, so that a sum is still there for all who share it.
        for (var i = normals.Length - 1; i >= 0; i--)
        {
            var normal = normals[firsts[i]].Unit();
            normals[i] = normal == Vector3.Zero ? Vector3.UnitY : normal;
        }
        if (Worn > 0) WearEdges(normals);
        return normals;
    }

    private void WearEdges(Vector3[] normals)
    {
        var sums = new Dictionary<(int, int, int), Vector3>(points.Count);
        (int, int, int) PlaceOf(int corner)
        {
            var p = points[corner] / SamePlace;
            return ((int)MathF.Round(p.X), (int)MathF.Round(p.Y), (int)MathF.Round(p.Z));
        }
        for (var i = 0; i < normals.Length; i++) sums[PlaceOf(i)] = sums.GetValueOrDefault(PlaceOf(i)) + normals[i];
        for (var i = 0; i < normals.Length; i++)
        {
            var normal = Vector3.Lerp(normals[i], sums[PlaceOf(i)].Unit(), Worn).Unit();
            if (normal != Vector3.Zero) normals[i] = normal;
        }
    }
}
