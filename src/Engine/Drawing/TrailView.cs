namespace SharkTide.Engine;

/// <summary>A band along the way that the object took in the last seconds.</summary>
public sealed class TrailView : SketchView
{
    private const int Most = 64, StepsInBend = 4;

    /// <summary>The cosine above which two directions make no corner, and the share of the band over which its end narrows.</summary>
    private const float Straight = 0.995f, Tapering = 0.6f;

    /// <summary>Seconds after which a place is forgotten.</summary>
    [Stored] public float Life = 0.6f;

    [Stored] public float StartWidth = 0.3f, EndWidth;
    [Stored] public Colour StartColour = Colour.White, EndColour = Colour.White.WithAlpha(0);

    /// <summary>Way between two kept places.</summary>
    [Stored] public float Step = 0.15f;

    /// <summary>While false no new places are added, and the rest fades.</summary>
    [Stored] public bool Grows = true;

    private readonly (Vector3 at, double when)[] places = new (Vector3, double)[Most];
    private int first, count, teleports = -1;

    public override Bounds Bounds
    {
        get
        {
            var box = new Bounds(Thing.Position, Thing.Position);
            for (var i = 0; i < count; i++) box = box.With(places[(first + i) % Most].at);
            return box.Grown(Math.Max(StartWidth, EndWidth));
        }
    }

    public void Clear() => count = 0;

    protected internal override void Wake() => Material ??= Ribbon.Plain;

    protected internal override void AfterFrame()
    {
        if (teleports != Thing.TeleportStamp) { teleports = Thing.TeleportStamp; Clear(); }
        while (count > 0 && Clock.Now - places[first].when > Life) { first = (first + 1) % Most; count--; }
        if (!Grows) return;
        var at = Thing.Position;
        if (count > 0 && Vector3.DistanceSquared(places[(first + count - 1) % Most].at, at) < Step * Step) return;
        if (count == Most) { first = (first + 1) % Most; count--; }
        places[(first + count++) % Most] = (at, Clock.Now);
    }

    internal override bool Remember() { base.Remember(); return true; }

    internal override void Write(Eye eye, Pencil pencil)
    {
        // The picture may lie before the newest place.
        var kept = count > 0 && Kept(count - 1).when > eye.Time ? count - 1 : count;
        if (kept < 1) return;
        var head = PoseAt(eye.Between).Translation;
        // A last piece that is too short would point anywhere.
        var pieces = kept > 1 && Vector3.DistanceSquared(Kept(kept - 1).at, head) < Step * Step ? kept - 1 : kept;
        var ribbon = new Ribbon(eye, pencil);
        var (at, way) = (Kept(0).at, (pieces > 1 ? Kept(1).at : head) - Kept(0).at);
        // From the oldest place to the object itself.
        for (var i = 0; i < pieces; i++)
        {
            var next = i + 1 < pieces ? Kept(i + 1).at : head;
            var nextWay = (i + 2 < pieces ? Kept(i + 2).at : head) - at;
            var steps = Vector3.Dot(way.Unit(), nextWay.Unit()) < Straight ? StepsInBend : 1;
            for (var step = 0; step < steps; step++) Add(ref ribbon, eye, i, (float)step / steps, pieces, new Bend(at, way, next, nextWay));
            (at, way) = (next, nextWay);
        }
        ribbon.Add(head, way, StartWidth, StartColour, 0);
    }

    private void Add(ref Ribbon ribbon, Eye eye, int piece, float part, int pieces, in Bend bend)
    {
        var when = Maths.Lerp((float)(eye.Time - Kept(piece).when), piece + 1 < pieces ? (float)(eye.Time - Kept(piece + 1).when) : 0, part);
        // One that has just begun is young all along, and still ends in a point.
        var age = Maths.Clamp01(MathF.Max(when / Life, 1 - (piece + part) / (pieces * Tapering)));
        ribbon.Add(bend.At(part), bend.WayAt(part), float.Lerp(StartWidth, EndWidth, age), Colour.Lerp(StartColour, EndColour, age), age);
    }

    private (Vector3 at, double when) Kept(int i) => places[(first + i) % Most];

    /// <summary>The round way between two places, in the directions that the object had there.</summary>
    private readonly struct Bend(Vector3 from, Vector3 way, Vector3 to, Vector3 wayThere)
    {
        private readonly Vector3 start = way.Unit() * Vector3.Distance(from, to), end = wayThere.Unit() * Vector3.Distance(from, to);

        public Vector3 At(float t) => from + t * t * (3 - 2 * t) * (to - from) + t * (1 - t) * ((1 - t) * start - t * end);

        public Vector3 WayAt(float t) => 6 * t * (1 - t) * (to - from) + (1 - t) * (1 - 3 * t) * start + t * (3 * t - 2) * end;
    }
}
