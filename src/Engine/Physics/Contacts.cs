namespace SharkTide.Engine;

/// <summary>The points in which two shapes touch. Normals go from the second to the first.</summary>
internal static class Contacts
{
    private static readonly List<Gap> found = [];

    public static void Find(in Form a, in Form b, List<Gap> into, List<int> triangles)
    {
        if (b.Kind == FormKind.Land) { if (a.Kind != FormKind.Land) OnLand(a, b, into, triangles); }
        else if (a.Kind == FormKind.Land) { OnLand(b, a, into, triangles); Turn(into); }
        else if (a.Kind != FormKind.Round && b.Kind == FormKind.Round) { Each(b, a, into); Turn(into); }
        else Each(a, b, into);
    }

    private static void Turn(List<Gap> gaps) { for (var i = 0; i < gaps.Count; i++) gaps[i] = gaps[i].Turned(); }

    private static void Each(in Form a, in Form b, List<Gap> into)
    {
        if (a.Kind != FormKind.Round)
        {
            var gap = Nearness.Between(a, b);
            if (gap.Distance <= 0) Nearness.Corners(a, b, gap, into);
            return;
        }
        var nearest = Nearness.Line(a.A, a.B, b, out var share);
        nearest.Distance -= a.Radius;
        if (nearest.Distance > 0) return;
        into.Add(nearest);
        if (a.A == a.B) return;
        // A rod that lies on something rests on both ends.
        if (share > 0.05f) End(a.A, a.Radius, b, into);
        if (share < 0.95f) End(a.B, a.Radius, b, into);
    }

    private static void End(Vector3 end, float radius, in Form b, List<Gap> into)
    {
        var gap = Nearness.Line(end, end, b, out _);
        gap.Distance -= radius;
        if (gap.Distance <= 0) into.Add(gap);
    }

    private static void OnLand(in Form form, in Form land, List<Gap> into, List<int> triangles)
    {
        var seen = form.SeenFrom(land.A, land.Turn);
        land.Land!.Find(seen.Limits, triangles);
        if (triangles.Count == 0) return;
        found.Clear();
        var flat = 0;
        foreach (var i in triangles)
        {
            var from = found.Count;
            Each(seen, land.Land[i], found);
            var front = Nearness.Front(land.Land[i]);
            for (var j = from; j < found.Count; j++)
            {
                if (MathF.Abs(Vector3.Dot(found[j].Normal, front)) < 0.999f) continue;
                (found[flat], found[j]) = (found[j], found[flat]);
                flat++;
            }
        }
        for (var i = 0; i < found.Count; i++)
        {
            if (i >= flat && IsSeam(found[i], flat)) continue;
            var gap = found[i];
            gap.Normal = Vector3.Transform(gap.Normal, land.Turn);
            gap.Point = land.A + Vector3.Transform(gap.Point, land.Turn);
            into.Add(gap);
        }
    }

    /// <summary>
    /// The edge of a triangle beside the one that something rests on must not trip it: whatever does not stick out of
    /// the ground is no obstacle.
    /// </summary>
    private static bool IsSeam(in Gap edge, int flat)
    {
        for (var i = 0; i < flat; i++) if (Vector3.Dot(edge.Point - found[i].Point, found[i].Normal) < 0.005f) return true;
        return false;
    }

    /// <summary>Keeps the deepest point and those farthest from the ones kept.</summary>
    public static void Thin(List<Gap> gaps, int most)
    {
        if (gaps.Count <= most) return;
        for (var kept = 0; kept < most; kept++)
        {
            var best = kept;
            var bestScore = float.MinValue;
            for (var i = kept; i < gaps.Count; i++)
            {
                var score = kept == 0 ? -gaps[i].Distance : float.MaxValue;
                for (var j = 0; j < kept; j++) score = MathF.Min(score, Vector3.DistanceSquared(gaps[i].Point, gaps[j].Point));
                if (score > bestScore) (best, bestScore) = (i, score);
            }
            (gaps[kept], gaps[best]) = (gaps[best], gaps[kept]);
        }
        gaps.RemoveRange(most, gaps.Count - most);
    }

    /// <summary>Where a moving shape will run into a resting one on its way, as gaps still open along their normals.</summary>
    public static void Foresee(in Form a, in Form b, Vector3 way, List<Gap> into, List<int> triangles)
    {
        if (b.Kind != FormKind.Land)
        {
            if (Meeting(a, b, way, 1, out var gap) <= 1) into.Add(gap);
            return;
        }
        var seen = a.SeenFrom(b.A, b.Turn);
        way = Vector3.Transform(way, Quaternion.Conjugate(b.Turn));
        b.Land!.Find(seen.Limits.With(seen.Moved(way).Limits), triangles);
        // The first wall, and the first one that stands across it: corners.
        for (var round = 0; round < 2; round++)
        {
            var first = 1f;
            var best = new Gap();
            foreach (var i in triangles)
            {
                var when = Meeting(seen, b.Land[i], way, first, out var gap);
                if (when > first || round == 1 && Vector3.Dot(gap.Normal, into[0].Normal) > 0.9f) continue;
                if (when == first && best.Normal != default && gap.Distance >= best.Distance) continue;
                first = when;
                best = gap;
            }
            if (best.Normal == default) break;
            into.Add(best);
        }
        for (var i = 0; i < into.Count; i++)
        {
            var gap = into[i];
            gap.Normal = Vector3.Transform(gap.Normal, b.Turn);
            gap.Point = b.A + Vector3.Transform(gap.Point, b.Turn);
            into[i] = gap;
        }
    }

    /// <summary>
    /// The share of the way after which a touches b, or more than the limit. The gap is the one left at the start,
    /// measured along the normal of the meeting.
    /// </summary>
    public static float Meeting(in Form a, in Form b, Vector3 way, float limit, out Gap gap)
    {
        const float close = 0.001f;
        var done = 0f;
        gap = Nearness.Between(a, b);
        for (var i = 0; i < 24; i++)
        {
            var speed = -Vector3.Dot(way, gap.Normal);
            if (speed <= 1e-7f) return float.MaxValue;
            if (gap.Distance <= close)
            {
                gap.Distance += speed * done;
                return done;
            }
            done += gap.Distance / speed;
            if (done > limit) return float.MaxValue;
            gap = Nearness.Between(a.Moved(way * done), b);
        }
        return float.MaxValue;
    }
}
