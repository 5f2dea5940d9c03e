namespace SharkTide.Engine;

/// <summary>
/// Questions about what is where now. Colliders moved, resized or switched in this very moment are seen as they are.
/// Layer masks as in <see cref="Layers"/>; triggers are found too unless told otherwise.
/// </summary>
public static partial class Physics
{
    private const float Farthest = 100000;

    private static readonly List<Collider> candidates = [];
    private static readonly List<Hit> hits = [];
    private static readonly List<int> asked = [];

    /// <summary>The first collider on the way. One that the ray starts in is not hit.</summary>
    public static bool Ray(Vector3 from, Vector3 direction, out Hit hit, float length = float.MaxValue, int layers = Layers.All, bool triggers = true)
    {
        RayAll(from, direction, hits, length, layers, triggers);
        hit = hits.Count > 0 ? hits[0] : default;
        return hits.Count > 0;
    }

    /// <summary>All colliders on the way, nearest first; replaces what the list held.</summary>
    public static int RayAll(Vector3 from, Vector3 direction, List<Hit> into, float length = float.MaxValue, int layers = Layers.All, bool triggers = true)
    {
        into.Clear();
        direction = direction.Unit();
        if (direction == Vector3.Zero || !from.IsFinite() || !direction.IsFinite() || !(length >= 0)) return 0;
        length = MathF.Min(length, Farthest);
        var end = from + direction * length;
        Find(new Bounds(Vector3.Min(from, end), Vector3.Max(from, end)), layers, triggers, candidates);
        var inverse = Vector3.One / direction;
        foreach (var c in candidates)
        {
            var distance = length;
            if (!Rays.Slabs(from, inverse, c.limits.Low, c.limits.High, length)) continue;
            if (Rays.Hits(c.form, from, direction, ref distance, out var normal)) into.Add(new Hit(c, from + direction * distance, normal, distance));
        }
        into.Sort(nearestFirst);
        return into.Count;
    }

    private static readonly Comparison<Hit> nearestFirst = static (a, b) =>
        a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance) : a.Collider.Id.CompareTo(b.Collider.Id);

    private static readonly Comparison<Collider> oldestFirst = static (a, b) => a.Id.CompareTo(b.Id);

    /// <summary>The first collider between two points.</summary>
    public static bool Segment(Vector3 from, Vector3 to, out Hit hit, int layers = Layers.All, bool triggers = true) =>
        Ray(from, to - from, out hit, Vector3.Distance(from, to), layers, triggers);

    public static bool Segment(Vector3 from, Vector3 to, int layers = Layers.All, bool triggers = true) =>
        Segment(from, to, out _, layers, triggers);

    /// <summary>Colliders that touch a sphere, oldest first, as many as the buffer holds.</summary>
    public static int Overlap(Vector3 centre, float radius, Collider[] into, int layers = Layers.All, bool triggers = true)
    {
        FindTouched(centre, radius, layers, triggers);
        var count = Math.Min(into.Length, candidates.Count);
        for (var i = 0; i < count; i++) into[i] = candidates[i];
        return count;
    }

    /// <summary>All colliders that touch a sphere, oldest first; replaces what the list held.</summary>
    public static int Overlap(Vector3 centre, float radius, List<Collider> into, int layers = Layers.All, bool triggers = true)
    {
        FindTouched(centre, radius, layers, triggers);
        into.Clear();
        into.AddRange(candidates);
        return into.Count;
    }

    /// <summary>Whether anything touches a sphere.</summary>
    public static bool Touches(Vector3 centre, float radius, int layers = Layers.All, bool triggers = true)
    {
        FindTouched(centre, radius, layers, triggers);
        return candidates.Count > 0;
    }

    private static void FindTouched(Vector3 centre, float radius, int layers, bool triggers)
    {
        candidates.Clear();
        var ball = Form.Round(centre, centre, MathF.Max(0, radius));
        if (!centre.IsFinite() || !float.IsFinite(radius)) return;
        Find(ball.Limits, layers, triggers, candidates);
        var kept = 0;
        for (var i = 0; i < candidates.Count; i++) if (Overlap(ball, candidates[i].form)) candidates[kept++] = candidates[i];
        candidates.RemoveRange(kept, candidates.Count - kept);
        candidates.Sort(oldestFirst);
    }

    /// <summary>
    /// All colliders that a capsule from a to b meets on its way, nearest first; replaces what the list held.
    /// Those that it touches at its start come first, with distance 0.
    /// </summary>
    public static int SweepCapsule(Vector3 a, Vector3 b, float radius, Vector3 direction, float length, List<Hit> into,
        int layers = Layers.All, bool triggers = true)
    {
        into.Clear();
        var way = direction.Unit() * Math.Clamp(length, 0, Farthest);
        if (!a.IsFinite() || !b.IsFinite() || !way.IsFinite() || !float.IsFinite(radius)) return 0;
        var rod = Form.Round(a, b, MathF.Max(0, radius));
        Find(rod.Limits.With(rod.Moved(way).Limits), layers, triggers, candidates);
        foreach (var c in candidates)
        {
            if (Overlap(rod, c.form)) into.Add(new Hit(c, rod.Middle, -direction.Unit(), 0));
            else if (Sweep(rod, c.form, way, out var hit)) into.Add(hit with { Collider = c });
        }
        into.Sort(nearestFirst);
        return into.Count;
    }

    private static bool Sweep(in Form rod, in Form other, Vector3 way, out Hit hit)
    {
        hit = default;
        if (way == Vector3.Zero) return false;
        var when = float.MaxValue;
        Gap gap = default;
        if (other.Kind != FormKind.Land) when = Contacts.Meeting(rod, other, way, 1, out gap);
        else
        {
            var seen = rod.SeenFrom(other.A, other.Turn);
            var seenWay = Vector3.Transform(way, Quaternion.Conjugate(other.Turn));
            other.Land!.Find(seen.Limits.With(seen.Moved(seenWay).Limits), asked);
            foreach (var i in asked)
            {
                var each = Contacts.Meeting(seen, other.Land[i], seenWay, MathF.Min(when, 1), out var one);
                if (each < when) (when, gap) = (each, one);
            }
            gap.Normal = Vector3.Transform(gap.Normal, other.Turn);
            gap.Point = other.A + Vector3.Transform(gap.Point, other.Turn);
        }
        if (when > 1) return false;
        hit = new Hit(null!, gap.Point, gap.Normal, when * way.Length());
        return true;
    }

    /// <summary>Whether the front of any land is seen on the way. It may lie in another collider than what is at the end.</summary>
    internal static bool IsLandBetween(Vector3 from, Vector3 to)
    {
        var way = (to - from).Unit();
        Find(new Bounds(Vector3.Min(from, to), Vector3.Max(from, to)), Layers.All, false, candidates);
        foreach (var c in candidates)
        {
            var length = Vector3.Distance(from, to);
            if (c.form.Kind == FormKind.Land && Rays.Hits(c.form, from, way, ref length, out _)) return true;
        }
        return false;
    }

    private static bool Overlap(in Form a, in Form b)
    {
        if (a.Kind == FormKind.Land) return b.Kind != FormKind.Land && Overlap(b, a);
        return GapTo(a, b).Distance <= 0;
    }

    /// <summary>The gap between a shape and another, which may be land; a far one counts as endless.</summary>
    internal static Gap GapTo(in Form a, in Form b)
    {
        if (b.Kind != FormKind.Land) return Nearness.Between(a, b);
        var seen = a.SeenFrom(b.A, b.Turn);
        b.Land!.Find(seen.Limits, asked);
        var best = new Gap { Distance = float.MaxValue };
        foreach (var i in asked)
        {
            var gap = Nearness.Between(seen, b.Land[i]);
            if (gap.Distance < best.Distance) best = gap;
        }
        best.Normal = Vector3.Transform(best.Normal, b.Turn);
        best.Point = b.A + Vector3.Transform(best.Point, b.Turn);
        return best;
    }
}
