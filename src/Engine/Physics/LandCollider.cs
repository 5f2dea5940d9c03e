using System.Runtime.CompilerServices;

namespace SharkTide.Engine;

/// <summary>
/// The triangles of a piece of scenery as one collider. Things rest on both sides of them; rays stop only at the front.
/// </summary>
public sealed class LandCollider : Collider
{
    [Stored] private Mesh? mesh;
    private LandMesh? land;
    private Vector3 builtScale;

    private static readonly ConditionalWeakTable<Mesh, LandMesh> prepared = new();

    /// <summary>Sorts the triangles of a mesh that will never change, once for all colliders of its own size. Any thread may ask.</summary>
    public static void Prepare(Mesh mesh) => prepared.AddOrUpdate(mesh, new LandMesh(mesh, Vector3.One));

    public Mesh? Mesh { get => mesh; set { if (mesh == value) return; mesh = value; land = null; Reshaped(); } }

    /// <summary>
    /// Makes land from a line in the plane of play, as deep as said to both sides of it. Free water is to the left of the
    /// line's direction: ground runs from left to right, the outline of an island clockwise.
    /// </summary>
    public void SetOutline(ReadOnlySpan<Vector2> line, bool closed = false, float depth = 10)
    {
        var pieces = Math.Max(0, closed ? line.Length : line.Length - 1);
        var made = new Mesh { Name = "outline", Points = new Vector3[line.Length * 2], Triangles = new int[pieces * 6] };
        for (var i = 0; i < line.Length; i++)
        {
            made.Points[i * 2] = new Vector3(line[i], -depth);
            made.Points[i * 2 + 1] = new Vector3(line[i], depth);
        }
        for (var i = 0; i < pieces; i++)
        {
            int from = i * 2, to = (i + 1) % line.Length * 2;
            ReadOnlySpan<int> corners = [from, to, from + 1, to, to + 1, from + 1];
            corners.CopyTo(made.Triangles.AsSpan(i * 6));
        }
        Mesh = made;
    }

    internal override Form Place(Vector3 at, Quaternion turn, Vector3 scale)
    {
        var signed = Thing.Scale;
        if (land == null || builtScale != signed) land = Sorted(builtScale = signed);
        return new Form { Kind = FormKind.Land, A = at, Turn = turn, Land = land };
    }

    private LandMesh Sorted(Vector3 scale) =>
        mesh != null && scale == Vector3.One && prepared.TryGetValue(mesh, out var known) ? known : new LandMesh(mesh, scale);
}
