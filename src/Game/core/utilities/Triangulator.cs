/// <summary>Cuts the outline of an area into triangles by clipping its ears.</summary>
public class Triangulator
{
    private readonly List<Vector2> m_points;

    /// <summary>The corners in order, the first one not repeated.</summary>
    public Triangulator(Vector2[] points) => m_points = [.. points];

    /// <summary>Three indices a triangle; fewer triangles than expected when the outline crosses itself.</summary>
    public int[] Triangulate()
    {
        var n = m_points.Count;
        if (n < 3) return [];
        var V = new int[n];
        var isForward = Area() > 0;
        for (var i = 0; i < n; i++) V[i] = isForward ? i : n - 1 - i;

        var triangles = new List<int>();
        var nv = n;
        var attempts = 2 * nv;
        for (var v = nv - 1; nv > 2;)
        {
            if (attempts-- <= 0) return [.. triangles];
            var u = v >= nv ? 0 : v;
            v = u + 1 >= nv ? 0 : u + 1;
            var w = v + 1 >= nv ? 0 : v + 1;
            if (!Snip(u, v, w, nv, V)) continue;
            triangles.AddRange([V[u], V[v], V[w]]);
            for (int s = v, t = v + 1; t < nv; s++, t++) V[s] = V[t];
            nv--;
            attempts = 2 * nv;
        }
        triangles.Reverse();
        return [.. triangles];
    }

    /// <summary>Above 0 when the corners go counter-clockwise.</summary>
    public float Area()
    {
        var sum = 0f;
        for (int p = m_points.Count - 1, q = 0; q < m_points.Count; p = q++)
        {
            sum += m_points[p].X * m_points[q].Y - m_points[q].X * m_points[p].Y;
        }
        return sum * 0.5f;
    }

    /// <summary>Whether the corner v is an ear: it points outwards, and no other corner lies in its triangle.</summary>
    public bool Snip(int u, int v, int w, int n, int[] V)
    {
        var (A, B, C) = (m_points[V[u]], m_points[V[v]], m_points[V[w]]);
        if ((B.X - A.X) * (C.Y - A.Y) - (B.Y - A.Y) * (C.X - A.X) < float.Epsilon) return false;
        for (var p = 0; p < n; p++)
        {
            if (p != u && p != v && p != w && InsideTriangle(A, B, C, m_points[V[p]])) return false;
        }
        return true;
    }

    public bool InsideTriangle(Vector2 A, Vector2 B, Vector2 C, Vector2 P) =>
        Side(B, C, P) >= 0 && Side(A, B, P) >= 0 && Side(C, A, P) >= 0;

    private static float Side(Vector2 from, Vector2 to, Vector2 p) =>
        (to.X - from.X) * (p.Y - from.Y) - (to.Y - from.Y) * (p.X - from.X);
}
