namespace SharkTide.Engine;

internal enum FormKind : byte { Round, Box, Triangle, Land }

/// <summary>
/// A shape placed in the world. Round ones are a line from A to B with a thickness: a sphere when A is B. A box has its
/// centre in A and half its size in B. Land keeps its triangles in its own space, which begins at A.
/// </summary>
internal struct Form
{
    public FormKind Kind;
    public float Radius;
    public Vector3 A, B, C;
    public Quaternion Turn;
    public LandMesh? Land;

    public static Form Round(Vector3 a, Vector3 b, float radius) => new() { A = a, B = b, Radius = radius };

    public static Form Box(Vector3 centre, Vector3 half, Quaternion turn) =>
        new() { Kind = FormKind.Box, A = centre, B = half, Turn = turn };

    public static Form Triangle(Vector3 a, Vector3 b, Vector3 c) => new() { Kind = FormKind.Triangle, A = a, B = b, C = c };

    public readonly Vector3 Middle => Kind switch
    {
        FormKind.Round => (A + B) * 0.5f,
        FormKind.Triangle => (A + B + C) / 3,
        FormKind.Land => (Limits.Low + Limits.High) * 0.5f,
        _ => A,
    };

    public readonly Bounds Limits
    {
        get
        {
            switch (Kind)
            {
                case FormKind.Round:
                    var r = new Vector3(Radius);
                    return new Bounds(Vector3.Min(A, B) - r, Vector3.Max(A, B) + r);
                case FormKind.Triangle:
                    return new Bounds(Vector3.Min(Vector3.Min(A, B), C), Vector3.Max(Vector3.Max(A, B), C));
                case FormKind.Land when Land!.Count == 0:
                    return new Bounds(A, A);
                case FormKind.Land:
                    return Turned(A + Vector3.Transform(Land.Limits.Centre, Turn), Land.Limits.Extents, Turn);
                default:
                    return Turned(A, B, Turn);
            }
        }
    }

    public readonly Form Moved(Vector3 by)
    {
        var moved = this;
        moved.A += by;
        if (Kind is FormKind.Round or FormKind.Triangle) moved.B += by;
        moved.C += by;
        return moved;
    }

    /// <summary>The same shape as seen from a turned and moved space.</summary>
    public readonly Form SeenFrom(Vector3 origin, Quaternion turn)
    {
        var back = Quaternion.Conjugate(turn);
        var seen = this;
        seen.A = Vector3.Transform(A - origin, back);
        if (Kind == FormKind.Round) seen.B = A == B ? seen.A : Vector3.Transform(B - origin, back);
        else seen.Turn = back * Turn;
        return seen;
    }

    private static Bounds Turned(Vector3 centre, Vector3 half, Quaternion turn)
    {
        var x = Vector3.Abs(Vector3.Transform(new Vector3(half.X, 0, 0), turn));
        var y = Vector3.Abs(Vector3.Transform(new Vector3(0, half.Y, 0), turn));
        var z = Vector3.Abs(Vector3.Transform(new Vector3(0, 0, half.Z), turn));
        return Bounds.Around(centre, x + y + z);
    }
}
