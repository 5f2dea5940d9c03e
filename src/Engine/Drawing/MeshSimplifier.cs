/*
 * Thins a triangle mesh by edge collapse, with the cost of each edge taken from summed squared
 * plane distances. Corners at equal positions are joined into places, so seams in colour or normal
 * do not tear while the shape is worked on. Simplify is the way in: Measure sets the errors and
 * fills the queue, FindPieces counts the triangles of each loose piece, Collapse takes the
 * cheapest edges, and Build copies what is left into a new mesh. The steps share the instance's
 * lists and must run in that order. The given mesh is read but not written.
 */
namespace SharkTide.Engine;

/// <summary>
/// Makes a mesh with fewer triangles that looks the same from afar: again and again the edge is drawn together that
/// changes the shape least. Corners keep their colours, coordinates and bones, since none is ever moved.
/// </summary>
internal sealed class MeshSimplifier
{
    /// <summary>How much a difference of colour counts against a difference of shape.</summary>
    private const float ColourWeight = 0.02f;

    /// <summary>Loose pieces, such as eyes, keep at least so many triangles.</summary>
    private const int SmallestPiece = 8;

    private readonly Mesh mesh;
    private readonly int[] group;              // corner -> place in space; seams have several corners at one place
    private readonly List<Vector3> places = [];
    private readonly List<List<int>> corners = [];
    /// <summary>
    /// Each collapse cleans the list of the place that stays; other lists may still hold triangles
    /// that are gone, so loops over them ask isGone.
    /// </summary>
    private readonly List<List<int>> around = []; // place -> triangles
    private readonly List<Quadric> errors = [];
    /// <summary>
    /// Counts the collapses into a place, and is -1 once the place itself was merged away. A queue
    /// entry carries the sum of both stamps. Stamps of living places only grow, so an equal sum
    /// proves that neither end has changed since.
    /// </summary>
    private readonly List<int> stamps = [];
    /// <summary>
    /// A copy, because Collapse writes other corners into it.
    /// </summary>
    private readonly int[] triangles;
    private readonly bool[] isGone;
    /// <summary>
    /// Outdated entries stay in here and are passed over when they come out.
    /// </summary>
    private readonly PriorityQueue<(int from, int to, int stamp), float> queue = new();
    private readonly List<int> pieces = [];   // place -> the loose piece that it belongs to
    private readonly HashSet<int> neighbours = [];
    private int[] pieceSizes = [];
    private int left;

    private MeshSimplifier(Mesh mesh)
    {
        this.mesh = mesh;
        triangles = (int[])mesh.Triangles.Clone();
        isGone = new bool[triangles.Length / 3];
        left = isGone.Length;
        group = new int[mesh.Points.Length];
        // Only exactly equal positions are joined; points that differ by a rounding error stay
        // separate places.
        var known = new Dictionary<Vector3, int>();
        for (var i = 0; i < group.Length; i++)
        {
            if (!known.TryGetValue(mesh.Points[i], out var at))
            {
                known[mesh.Points[i]] = at = places.Count;
                places.Add(mesh.Points[i]);
                corners.Add([]);
                around.Add([]);
                errors.Add(default);
                stamps.Add(0);
            }
            group[i] = at;
            corners[at].Add(i);
        }
    }

    /// <summary>A simpler version with about this share of the triangles.</summary>
    public static Mesh Simplify(Mesh mesh, float share)
    {
        var work = new MeshSimplifier(mesh);
        work.Measure();
        work.FindPieces();
        // Measure has already taken flat triangles off left, so the share is of the rest: 1000
        // triangles with 20 flat ones and a share of 0.25 give 245.
        work.Collapse((int)(work.left * share));
        return work.Build();
    }

    private void Measure()
    {
        // In a closed mesh two triangles have three edges between them, so 100 triangles need 150
        // entries and get room for 200.
        var edges = new Dictionary<(int, int), int>(triangles.Length * 2 / 3);
        for (var t = 0; t < isGone.Length; t++)
        {
            var (a, b, c) = Of(t);
            // Such a triangle has two corners at one place, hence no area and no plane.
            if (a == b || b == c || c == a) { isGone[t] = true; left--; continue; }
            var normal = Vector3.Cross(places[b] - places[a], places[c] - places[a]);
            // The cross product is twice as long as the area is large, so half its length weighs
            // each plane by its triangle's area.
            var plane = Quadric.Plane(normal.Unit(), places[a], normal.Length() * 0.5f);
            foreach (var v in (ReadOnlySpan<int>)[a, b, c]) { errors[v] += plane; around[v].Add(t); }
            foreach (var (u, v) in (ReadOnlySpan<(int, int)>)[(a, b), (b, c), (c, a)])
            {
                // Neighbouring triangles run along their common edge in opposite directions; with
                // the smaller number first both count the same key.
                var edge = u < v ? (u, v) : (v, u);
                edges[edge] = edges.GetValueOrDefault(edge) + 1;
            }
        }
        foreach (var ((u, v), uses) in edges)
        {
            // Open rims, such as those of leaves, must not be eaten away.
            if (uses == 1)
            {
                var way = places[v] - places[u];
                // Two planes at right angles meet in the edge, so sliding along the rim is free
                // and leaving it is dear. An edge of length 2 weighs 4, and a point 0.5 beside it
                // costs 4 * 0.25 = 1. The axis is changed for steep edges, as the cross product of
                // nearly parallel vectors has no dependable direction.
                var side = Vector3.Cross(way, MathF.Abs(way.Unit().Z) < 0.9f ? Vector3.UnitZ : Vector3.UnitX).Unit();
                var rim = Quadric.Plane(side, places[u], way.LengthSquared())
                    + Quadric.Plane(Vector3.Cross(way.Unit(), side), places[u], way.LengthSquared());
                errors[u] += rim;
                errors[v] += rim;
            }
        }
        // Offer adds two entries for each edge; the other half is room for those that Collapse
        // adds.
        queue.EnsureCapacity(edges.Count * 4);
        foreach (var (u, v) in edges.Keys) Offer(u, v);
    }

    /// <summary>
    /// Floods from each place not yet reached along shared triangles. It needs the lists that
    /// Measure filled.
    /// </summary>
    private void FindPieces()
    {
        for (var i = 0; i < places.Count; i++) pieces.Add(-1);
        var sizes = new List<int>();
        var open = new Stack<int>();
        for (var start = 0; start < places.Count; start++)
        {
            if (pieces[start] >= 0) continue;
            open.Push(start);
            pieces[start] = sizes.Count;
            var ends = 0;
            while (open.TryPop(out var at))
            {
                // A triangle is listed at its three places, so the sum is three times too large: a
                // tetrahedron gives 4 * 3 = 12 ends and 4 triangles.
                ends += around[at].Count;
                // Places are marked when pushed, not when popped, so none is pushed twice.
                foreach (var next in Neighbours(at)) if (pieces[next] < 0) { pieces[next] = sizes.Count; open.Push(next); }
            }
            sizes.Add(ends / 3);
        }
        pieceSizes = sizes.ToArray();
    }

    /// <summary>
    /// Both directions are offered because the place that stays does not move, and the shape may
    /// suffer more one way than the other.
    /// </summary>
    private void Offer(int u, int v)
    {
        queue.Enqueue((u, v, stamps[u] + stamps[v]), Cost(u, v));
        queue.Enqueue((v, u, stamps[u] + stamps[v]), Cost(v, u));
    }

    /// <summary>
    /// The error of both places at the point that stays, plus a share for the worst change of
    /// colour among the corners that go. The tiny last term decides on flat ground, where the error
    /// is zero: shorter edges go first.
    /// </summary>
    private float Cost(int from, int to)
    {
        var length = Vector3.DistanceSquared(places[from], places[to]);
        var difference = 0f;
        foreach (var corner in corners[from]) difference = Math.Max(difference, Difference(corner, Twin(corner, to)));
        return (errors[from] + errors[to]).At(places[to]) + length * (difference * ColourWeight + 1e-6f);
    }

    private void Collapse(int wanted)
    {
        // The queue may run dry before the wanted number is reached, and then the mesh keeps more
        // triangles.
        while (left > wanted && queue.TryDequeue(out var next, out _))
        {
            var (from, to, stamp) = next;
            // The negative stamps are ruled out before the sum is compared. An edge refused by
            // Turns comes back when a later collapse into one of its ends offers it again.
            if (stamps[from] < 0 || stamps[to] < 0 || stamps[from] + stamps[to] != stamp
                || pieceSizes[pieces[from]] <= SmallestPiece || Turns(from, to)) continue;
            // This must be finished before the next loop, which finds vanished triangles by their
            // new corners. Each corner goes to its own twin, so the sides of a seam keep their own
            // colours.
            foreach (var corner in corners[from])
            {
                var twin = Twin(corner, to);
                foreach (var t in around[from])
                    for (var k = t * 3; k < t * 3 + 3; k++) if (triangles[k] == corner) triangles[k] = twin;
            }
            foreach (var t in around[from])
            {
                if (isGone[t]) continue;
                var (a, b, c) = Of(t);
                // Triangles that had both ends of the edge now have one place twice.
                if (a == b || b == c || c == a) { isGone[t] = true; left--; pieceSizes[pieces[to]]--; }
                else if (!around[to].Contains(t)) around[to].Add(t);
            }
            around[to].RemoveAll(t => isGone[t]);
            errors[to] += errors[from];
            stamps[from] = -1;
            // Raised before the new offers, or these would carry the old stamp and be thrown away.
            // The walk below uses the shared set of Neighbours, so nothing that Offer calls may
            // ask for neighbours.
            stamps[to]++;
            foreach (var neighbour in Neighbours(to)) Offer(to, neighbour);
        }
    }

    /// <summary>True when a triangle would turn over, or the body would lose its last volume there.</summary>
    private bool Turns(int from, int to)
    {
        foreach (var t in around[from])
        {
            if (isGone[t]) continue;
            var (a, b, c) = Of(t);
            // This one vanishes in the collapse, so its direction does not matter.
            if (a == to || b == to || c == to) continue;
            var before = Vector3.Cross(places[b] - places[a], places[c] - places[a]);
            Vector3 At(int v) => places[v == from ? to : v];
            var after = Vector3.Cross(At(b) - At(a), At(c) - At(a));
            // 0.25 is the cosine of about 75.5 degrees; a normal that would turn further forbids
            // the collapse.
            if (Vector3.Dot(before.Unit(), after.Unit()) < 0.25f) return true;
        }
        return false;
    }

    /// <summary>Good until the next question.</summary>
    private HashSet<int> Neighbours(int of)
    {
        neighbours.Clear();
        foreach (var t in around[of])
        {
            var (a, b, c) = Of(t);
            foreach (var v in (ReadOnlySpan<int>)[a, b, c]) if (v != of) neighbours.Add(v);
        }
        return neighbours;
    }

    /// <summary>The corner at another place that looks most like this one.</summary>
    private int Twin(int corner, int place)
    {
        // The constructor gives each place at least one corner, so the first exists.
        var best = corners[place][0];
        if (corners[place].Count == 1) return best;
        var least = float.MaxValue;
        foreach (var candidate in corners[place])
        {
            // Equal normals add 0, normals at right angles 1 and opposite ones 2. A candidate with
            // the same colour but a normal at right angles scores 1 and loses to one with the same
            // normal and a squared colour difference of 0.1.
            var difference = Difference(corner, candidate) + 1
                - Vector3.Dot(mesh.Normals[corner].Direction, mesh.Normals[candidate].Direction);
            if (difference < least) (best, least) = (candidate, difference);
        }
        return best;
    }

    /// <summary>
    /// Without colours the mark is not compared either.
    /// </summary>
    private float Difference(int a, int b) => mesh.Colours.Length == 0 ? 0
        : (mesh.Colours[a].Colour.AsVector - mesh.Colours[b].Colour.AsVector).LengthSquared() + (IsMarked(a) == IsMarked(b) ? 0 : 1);

    /// <summary>Shaders draw corners otherwise whose second coordinate is negative: the hull of a boat, and not what is aboard.</summary>
    private bool IsMarked(int corner) => mesh.Coordinates.Length > 0 && mesh.Coordinates[corner].Y < 0;

    /// <summary>
    /// Gives places, not corners, so two corners of one seam count as the same.
    /// </summary>
    private (int a, int b, int c) Of(int t) =>
        (group[triangles[t * 3]], group[triangles[t * 3 + 1]], group[triangles[t * 3 + 2]]);

    private Mesh Build()
    {
        // Hides the field of this name: here an old corner leads to its new number, given in the
        // order of first use.
        var places = new Dictionary<int, int>();
        var (kept, indices, parts) = (new List<int>(), new List<int>(), new List<int>());
        // Part borders are moved before gone triangles are skipped, so a border on a gone triangle
        // is kept. With a border at 6 and triangle 0 gone, triangle 1 has written three indices
        // when triangle 2 comes, and the border becomes 3.
        for (var t = 0; t < isGone.Length; t++)
        {
            while (parts.Count < mesh.Parts.Length && t * 3 >= mesh.Parts[parts.Count]) parts.Add(indices.Count);
            if (isGone[t]) continue;
            for (var k = t * 3; k < t * 3 + 3; k++)
            {
                if (!places.TryGetValue(triangles[k], out var at))
                {
                    places[triangles[k]] = at = kept.Count;
                    kept.Add(triangles[k]);
                }
                indices.Add(at);
            }
        }
        while (parts.Count < mesh.Parts.Length) parts.Add(indices.Count);
        // Missing kinds of values stay missing; an array that is too short lends its last value to
        // the corners beyond it.
        T[] Pick<T>(T[] all) => all.Length == 0 ? [] : kept.ConvertAll(i => i < all.Length ? all[i] : all[^1]).ToArray();
        return new Mesh
        {
            Name = mesh.Name, Points = Pick(mesh.Points), Normals = Pick(mesh.Normals), Colours = Pick(mesh.Colours),
            Coordinates = Pick(mesh.Coordinates),
            SecondCoordinates = Pick(mesh.SecondCoordinates), Bones = Pick(mesh.Bones), Weights = Pick(mesh.Weights),
            Triangles = indices.ToArray(), Parts = parts.ToArray(), Low = mesh.Low, High = mesh.High,
        };
    }

    /// <summary>The sum of squared distances to planes, as the upper half of a symmetric 4x4 matrix.</summary>
    private readonly record struct Quadric(float Xx, float Xy, float Xz, float Xw, float Yy, float Yz, float Yw, float Zz, float Zw, float Ww)
    {
        /// <summary>
        /// Holds weight * (n.p + d)^2 multiplied out. For a plane facing z at height 2 with weight
        /// 3, Zz is 3, Zw -6 and Ww 12; a point at height 3 then gives 27 - 36 + 12 = 3, which is 3
        /// times the squared distance 1.
        /// </summary>
        public static Quadric Plane(Vector3 n, Vector3 on, float weight)
        {
            var d = -Vector3.Dot(n, on);
            return new Quadric(n.X * n.X * weight, n.X * n.Y * weight, n.X * n.Z * weight, n.X * d * weight, n.Y * n.Y * weight,
                n.Y * n.Z * weight, n.Y * d * weight, n.Z * n.Z * weight, n.Z * d * weight, d * d * weight);
        }

        /// <summary>
        /// Adding the parts adds the errors, so a merged place needs no list of its planes.
        /// </summary>
        public static Quadric operator +(Quadric a, Quadric b) =>
            new(a.Xx + b.Xx, a.Xy + b.Xy, a.Xz + b.Xz, a.Xw + b.Xw, a.Yy + b.Yy,
            a.Yz + b.Yz, a.Yw + b.Yw, a.Zz + b.Zz, a.Zw + b.Zw, a.Ww + b.Ww);

        /// <summary>
        /// Mixed terms are stored once and so count twice. Rounding can bring the sum slightly
        /// below zero, which the bound catches.
        /// </summary>
        public float At(Vector3 p) => Math.Max(0,
            Xx * p.X * p.X + 2 * Xy * p.X * p.Y + 2 * Xz * p.X * p.Z + 2 * Xw * p.X + Yy * p.Y * p.Y
            + 2 * Yz * p.Y * p.Z + 2 * Yw * p.Y + Zz * p.Z * p.Z + 2 * Zw * p.Z + Ww);
    }
}
