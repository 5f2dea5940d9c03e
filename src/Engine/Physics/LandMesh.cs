/*
 * Filters a mesh's triangles once, in the constructor, and sorts them into a binary tree that
 * stays unchanged afterwards. Build lays the tree out in one array: a node's left child comes
 * right behind it, and Right holds the place of the other. Find and Ray walk it with a small stack
 * of open nodes instead of recursion. Both expect their input in the land's own scaled space, so
 * position and turn have to be undone first.
 */
namespace SharkTide.Engine;

/// <summary>
/// Triangles in a tree of boxes, so that a small shape meets only the few around it. They are stored in their scaled
/// size; turning and moving them is the asker's business.
/// </summary>
internal sealed class LandMesh
{
    private const int LeafSize = 4;

    /// <summary>
    /// In a finished tree an inner node has Count 0 and uses Right; a leaf covers the triangles
    /// from First to First + Count - 1.
    /// </summary>
    private struct Node
    {
        public Vector3 Low, High;
        public int First, Count, Right;
    }

    private readonly Form[] triangles;
    private readonly Node[] nodes;
    private int nodeCount;

    public int Count => triangles.Length;
    public Bounds Limits => new(nodes[0].Low, nodes[0].High);
    public ref readonly Form this[int index] => ref triangles[index];

    public LandMesh(Mesh? mesh, Vector3 scale)
    {
        var list = new List<Form>();
        for (var i = 0; mesh != null && i + 2 < mesh.Triangles.Length; i += 3)
        {
            var t = Form.Triangle(mesh.Points[mesh.Triangles[i]] * scale, mesh.Points[mesh.Triangles[i + 1]] * scale,
                mesh.Points[mesh.Triangles[i + 2]] * scale);
            // A mirrored scale turns the corners the other way round.
            if (scale.X * scale.Y * scale.Z < 0) (t.B, t.C) = (t.C, t.B);
            // Corners that are not finite and triangles without area are dropped, so Count can be
            // lower than in the mesh and the numbers are not the mesh's own.
            if (t.A.IsFinite() && t.B.IsFinite() && t.C.IsFinite() && Nearness.Front(t) != Vector3.Zero) list.Add(t);
        }
        triangles = [.. list];
        // Leaves of a split hold at least two triangles, so the nodes stay below twice their
        // number. Empty land keeps one node because Limits reads nodes[0].
        nodes = new Node[Math.Max(1, triangles.Length * 2)];
        if (triangles.Length > 0) Build(0, triangles.Length);
    }

    private int Build(int first, int count)
    {
        var at = nodeCount++;
        var limits = triangles[first].Limits;
        var middles = new Bounds(triangles[first].Middle, triangles[first].Middle);
        for (var i = first + 1; i < first + count; i++)
        {
            limits = limits.With(triangles[i].Limits);
            middles = middles.With(triangles[i].Middle);
        }
        nodes[at] = new Node { Low = limits.Low, High = limits.High, First = first, Count = count };
        if (count <= LeafSize) return at;
        var size = middles.Size;
        var axis = size.X >= size.Y && size.X >= size.Z ? 0 : size.Y >= size.Z ? 1 : 2;
        // Sorts only this node's range, which leaves finished neighbours valid. Halving by count
        // ends even when all middles coincide: 9 triangles become 4 and 5, then 5 become 2 and 3.
        Array.Sort(triangles, first, count, Comparer<Form>.Create((a, b) => a.Middle[axis].CompareTo(b.Middle[axis])));
        Build(first, count / 2);
        nodes[at].Right = Build(first + count / 2, count - count / 2);
        nodes[at].Count = 0;
        return at;
    }

    /// <summary>Collects the numbers of all triangles whose boxes touch this one.</summary>
    public void Find(in Bounds box, List<int> into)
    {
        into.Clear();
        // The lone node of empty land has Count 0 and would pass for an inner one.
        if (Count == 0) return;
        // The stack grows by at most one entry per level, and halving an int count gives about 30
        // levels, so 64 places are enough.
        Span<int> open = stackalloc int[64];
        var depth = 0;
        open[depth++] = 0;
        while (depth > 0)
        {
            var at = open[--depth];
            ref readonly var node = ref nodes[at];
            if (!box.Overlaps(new Bounds(node.Low, node.High))) continue;
            if (node.Count == 0)
            {
                open[depth++] = node.Right;
                open[depth++] = at + 1;
                continue;
            }
            for (var i = node.First; i < node.First + node.Count; i++)
            {
                if (box.Overlaps(triangles[i].Limits)) into.Add(i);
            }
        }
    }

    /// <summary>The first front face on the way; back faces let a ray out.</summary>
    public bool Ray(Vector3 from, Vector3 direction, ref float length, out Vector3 normal)
    {
        normal = default;
        if (Count == 0) return false;
        var found = false;
        var inverse = Vector3.One / direction;
        Span<int> open = stackalloc int[64];
        var depth = 0;
        open[depth++] = 0;
        while (depth > 0)
        {
            var at = open[--depth];
            ref readonly var node = ref nodes[at];
            if (!Rays.Slabs(from, inverse, node.Low, node.High, length)) continue;
            if (node.Count == 0)
            {
                open[depth++] = node.Right;
                open[depth++] = at + 1;
                continue;
            }
            for (var i = node.First; i < node.First + node.Count; i++)
            {
                // Length goes in by ref, so a hit that shortens it also narrows the box tests that
                // follow.
                if (!Rays.Triangle(from, direction, triangles[i], ref length)) continue;
                normal = Nearness.Front(triangles[i]);
                found = true;
            }
        }
        return found;
    }
}
