namespace SharkTide.Engine;

/// <summary>A band along the way that the object took in the last seconds.</summary>
public sealed class TrailView : SketchView
{
    private const int Most = 64;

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
        if (count < 1) return;
        var head = PoseAt(eye.Between).Translation;
        var ribbon = new Ribbon(eye, pencil);
        // From the oldest place to the object itself.
        for (var i = 0; i <= count; i++)
        {
            var at = i < count ? places[(first + i) % Most].at : head;
            // A last piece that is too short would point anywhere.
            if (i == count - 1 && i > 0 && Vector3.DistanceSquared(at, head) < Step * Step) continue;
            var before = i > 0 ? places[(first + i - 1) % Most].at : at;
            var after = i + 1 < count ? places[(first + i + 1) % Most].at : head;
            var age = i < count ? Maths.Clamp01((float)(eye.Time - places[(first + i) % Most].when) / Life) : 0;
            ribbon.Add(at, after - before, float.Lerp(StartWidth, EndWidth, age), Colour.Lerp(StartColour, EndColour, age), age);
        }
    }
}
