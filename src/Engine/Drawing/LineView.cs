namespace SharkTide.Engine;

/// <summary>A band through points that always turns its broad side to the camera: bolts, ropes, laser lines.</summary>
public sealed class LineView : SketchView
{
    [Stored] private Vector3[] points = [];

    [Stored] public float StartWidth = 0.1f, EndWidth = 0.1f;
    [Stored] public Colour StartColour = Colour.White, EndColour = Colour.White;

    /// <summary>False: the points are relative to the object and move with it.</summary>
    [Stored] public bool InWorld = true;

    /// <summary>Joins the last point with the first.</summary>
    [Stored] public bool IsClosed;

    public int PointCount
    {
        get => points.Length;
        set { if (value != points.Length) Array.Resize(ref points, Math.Max(0, value)); }
    }

    public Vector3 this[int index]
    {
        get => points[index];
        set => points[index] = value;
    }

    public void SetPoints(params ReadOnlySpan<Vector3> all)
    {
        PointCount = all.Length;
        all.CopyTo(points);
    }

    public void SetWidth(float width) => StartWidth = EndWidth = width;

    public override Bounds Bounds
    {
        get
        {
            if (points.Length == 0) return new Bounds(Thing.Position, Thing.Position);
            var box = new Bounds(points[0], points[0]);
            foreach (var point in points) box = box.With(point);
            if (!InWorld) box = BoxOf(Thing.ToWorld, box.Low, box.High);
            return box.Grown(Math.Max(StartWidth, EndWidth));
        }
    }

    protected internal override void Wake() => Material ??= Ribbon.Plain;

    // Points may change at any time, so its place is looked up in every frame.
    internal override bool Remember() { base.Remember(); return true; }

    internal override void Write(Eye eye, Pencil pencil)
    {
        var count = points.Length;
        if (count < 2) return;
        var pose = InWorld ? Matrix4x4.Identity : PoseAt(eye.Between);
        var ribbon = new Ribbon(eye, pencil);
        var last = IsClosed ? count : count - 1;
        for (var i = 0; i <= last; i++)
        {
            var share = (float)i / last;
            var before = points[IsClosed ? (i + count - 1) % count : Math.Max(0, i - 1)];
            var after = points[IsClosed ? (i + 1) % count : Math.Min(count - 1, i + 1)];
            ribbon.Add(Vector3.Transform(points[i % count], pose), Vector3.TransformNormal(after - before, pose),
                float.Lerp(StartWidth, EndWidth, share), Colour.Lerp(StartColour, EndColour, share), share);
        }
    }
}

/// <summary>Writes the pieces of one band that faces the camera.</summary>
internal ref struct Ribbon(Eye eye, Pencil pencil)
{
    /// <summary>For bands without a material of their own; as with particles, alpha is multiplied in.</summary>
    public static readonly Material Plain = new("line");

    private int last = -1;

    public void Add(Vector3 at, Vector3 way, float width, in Colour colour, float along)
    {
        var side = Vector3.Cross(eye.IsPerspective ? at - eye.Position : eye.Forward, way).Unit() * (width * 0.5f);
        var packed = Corner.Pack(new Colour(colour.R * colour.A, colour.G * colour.A, colour.B * colour.A, colour.A));
        var a = pencil.Add(at + side, packed, along, 0);
        pencil.Add(at - side, packed, along, 1);
        if (last >= 0)
        {
            pencil.Triangle(last, last + 1, a + 1);
            pencil.Triangle(last, a + 1, a);
        }
        last = a;
    }
}
