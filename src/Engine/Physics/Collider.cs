namespace SharkTide.Engine;

/// <summary>
/// A shape that others touch or, when it is a trigger, enter. It belongs to the nearest body at or above its object;
/// without one it stands still. It is scaled with its object.
/// </summary>
public abstract class Collider : Component
{
    [Stored] private bool isTrigger, isWeightless;
    [Stored] private Vector3 centre;

    // What physics keeps for it.
    internal Form form;
    internal Bounds limits;
    internal Body? owner;
    internal Collider? nextOnThing;
    internal HashSet<Collider>? ignored;
    internal Vector3 measuredScale;
    internal int place = -1, lifeStamp;
    internal bool isWide, isStale;

    /// <summary>Others enter it instead of being stopped by it.</summary>
    public bool IsTrigger
    {
        get => isTrigger;
        set { if (isTrigger == value) return; isTrigger = value; lifeStamp++; Reshaped(); }
    }

    /// <summary>In the object's own space.</summary>
    public Vector3 Centre { get => centre; set { if (centre == value) return; centre = value; Reshaped(); } }

    /// <summary>It is touched like any other, but its body moves as if it was not there.</summary>
    public bool IsWeightless { get => isWeightless; set { if (isWeightless == value) return; isWeightless = value; Reshaped(); } }

    /// <summary>
    /// How much it rubs; 0 slides. Between two bodies the smoother one decides, and scenery is rough to all that rub.
    /// </summary>
    [field: Stored] public float Friction { get; set; }

    /// <summary>Share of the speed kept in a bounce; the higher one of the two colliders counts.</summary>
    [field: Stored] public float Bounce { get; set; }

    /// <summary>The body it belongs to; null for scenery.</summary>
    public Body? Body
    {
        get
        {
            for (var t = Thing; t != null; t = t.parent) if (t.body != null) return t.body;
            return IsRunning ? null : Thing.GetAbove<Body>();
        }
    }

    /// <summary>The box around it in the world, as it stands now.</summary>
    public Bounds WorldBounds { get { Measure(); return limits; } }

    /// <summary>The point of the collider that is nearest to this one; the point itself when it lies inside.</summary>
    public Vector3 Nearest(Vector3 point)
    {
        Measure();
        if (form.Kind != FormKind.Land)
        {
            var gap = Nearness.Between(Form.Round(point, point, 0), form);
            return gap.Distance <= 0 ? point : gap.Point;
        }
        for (var radius = 1f; radius < 1e5f; radius *= 2)
        {
            var gap = Physics.GapTo(Form.Round(point, point, radius), form);
            if (gap.Distance <= 0) return gap.Point;
        }
        return point;
    }

    /// <summary>The shape in the world; the scale holds no negative numbers.</summary>
    internal abstract Form Place(Vector3 at, Quaternion turn, Vector3 scale);

    internal void Measure()
    {
        if (!isStale && place >= 0) return;
        var scale = Thing.Scale;
        form = Place(Thing.PointToWorld(centre), Thing.Rotation, Vector3.Abs(scale));
        limits = form.Limits;
        if (scale == measuredScale) return;
        measuredScale = scale;
        if (owner != null) owner.massIsOld = true;
    }

    internal void LayerChanged() => Physics.Changed(this);

    private protected void Reshaped()
    {
        if (owner != null) owner.massIsOld = true;
        Physics.Changed(this);
    }

    protected internal sealed override void SwitchedOn()
    {
        lifeStamp++;
        nextOnThing = Thing.colliders;
        Thing.colliders = this;
        Physics.Add(this);
    }

    protected internal sealed override void SwitchedOff()
    {
        lifeStamp++;
        if (Thing.colliders == this) Thing.colliders = nextOnThing;
        for (var c = Thing.colliders; c != null; c = c.nextOnThing) if (c.nextOnThing == this) c.nextOnThing = nextOnThing;
        nextOnThing = null;
        Physics.Take(this);
    }

    protected internal sealed override void Removed()
    {
        if (ignored == null) return;
        foreach (var other in ignored) other.ignored?.Remove(this);
        ignored = null;
    }
}
