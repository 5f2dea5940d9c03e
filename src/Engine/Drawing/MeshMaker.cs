namespace SharkTide.Engine;

/// <summary>One ring of a lofted body: where along x, its upper and lower edge, and half its width.</summary>
public readonly record struct Ring(float X, float Top, float Bottom, float HalfWidth);

/// <summary>
/// Builds a mesh from corners and triangles, with smooth normals wherever triangles share a corner. Corners are given
/// anticlockwise as seen from outside. The sound helpers below serve most bodies.
/// </summary>
public sealed partial class MeshMaker
{
    private readonly List<Vector3> points = [], normals = [];
    private readonly List<CornerColour> colours = [];
    private readonly List<Vector2> coordinates = [];
    private readonly List<(byte, byte, byte, byte)> bones = [];
    private readonly List<Vector4> weights = [];
    private readonly List<int> triangles = [], parts = [];

    public int CornerCount => points.Count;

    /// <summary>What follows goes to the next part of the mesh, which takes the next material.</summary>
    public MeshMaker NextPart() { parts.Add(triangles.Count); return this; }

    /// <summary>Adds a corner. Without coordinates, the x of the point serves the swim bend.</summary>
    public int Corner(Vector3 point, Colour colour, Vector2? coordinate = null)
    {
        points.Add(point);
        normals.Add(Vector3.Zero);
        colours.Add(colour);
        coordinates.Add(coordinate ?? new Vector2(point.X, 0));
        return points.Count - 1;
    }

    public void Triangle(int a, int b, int c)
    {
        triangles.Add(a);
        triangles.Add(b);
        triangles.Add(c);
        // z points away from the viewer, so the outward side is this way round.
        var normal = Vector3.Cross(points[c] - points[a], points[b] - points[a]);
        normals[a] += normal;
        normals[b] += normal;
        normals[c] += normal;
    }

    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>Ties all corners since <paramref name="from"/> to bones.</summary>
    public void Tie(int from, Func<Vector3, ((byte, byte, byte, byte) bones, Vector4 weights)> pull)
    {
        while (bones.Count < points.Count) { bones.Add(default); weights.Add(Vector4.UnitX); }
        for (var i = from; i < points.Count; i++) (bones[i], weights[i]) = pull(points[i]);
    }

    public Mesh Build(string name = "")
    {
        var mesh = new Mesh
        {
            Name = name,
            Points = points.ToArray(),
            Normals = normals.ConvertAll(static n => (CornerNormal)n.Unit()).ToArray(),
            Colours = colours.ToArray(),
            Coordinates = coordinates.ToArray(),
            Triangles = triangles.ToArray(),
            Parts = parts.ToArray(),
        };
        if (bones.Count > 0)
        {
            Tie(points.Count, static _ => default);
            (mesh.Bones, mesh.Weights) = (bones.ToArray(), weights.ToArray());
        }
        mesh.MeasureBounds();
        return mesh;
    }
}
