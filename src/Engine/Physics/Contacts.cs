namespace SharkTide.Engine;

/// <summary>The points in which two shapes touch. Normals go from the second to the first.</summary>
internal static class Contacts
{
    private static readonly List<Gap> found = [], behind = [];

    /// <param name="reach">Gaps up to this wide still count, for those that touched before.</param>
    /// <param name="way">How the first came here, as seen from the second: from a place on its own side of the land.</param>
    /// <param name="landSide">For land: on which side of it the other one belongs; 0 until that is known.</param>
    public static void Find(in Form a, in Form b, float reach, Vector3 way, List<Gap> into, List<int> triangles, ref int landSide)
    {
        if (b.Kind == FormKind.Land) { if (a.Kind != FormKind.Land) OnLand(a, b, reach, way, into, triangles, ref landSide); }
        else if (a.Kind == FormKind.Land) { OnLand(b, a, reach, -way, into, triangles, ref landSide); Turn(into); }
        else if (a.Kind != FormKind.Round && b.Kind == FormKind.Round) { Each(b, a, reach, into); Turn(into); }
        else Each(a, b, reach, into);
    }

    private static void Turn(List<Gap> gaps) { for (var i = 0; i < gaps.Count; i++) gaps[i] = gaps[i].Turned(); }

    private static void Each(in Form a, in Form b, float reach, List<Gap> into)
    {
        if (a.Kind != FormKind.Round)
        {
            Corners(a, b, reach, into);
            return;
        }
        var nearest = Nearness.Line(a.A, a.B, b, out var share);
        nearest.Distance -= a.Radius;
        if (nearest.Distance > reach) return;
        into.Add(nearest);
        if (a.A == a.B) return;
        // A rod that lies on something rests on both ends.
        if (share > 0.05f) End(a.A, a.Radius, b, reach, into);
        if (share < 0.95f) End(a.B, a.Radius, b, reach, into);
    }

    private static void End(Vector3 end, float radius, in Form b, float reach, List<Gap> into)
    {
        var gap = Nearness.Line(end, end, b, out _);
        gap.Distance -= radius;
        if (gap.Distance <= reach) into.Add(gap);
    }

    private static void Corners(in Form a, in Form b, float reach, List<Gap> into)
    {
        var gap = Nearness.Between(a, b);
        if (gap.Distance > reach) return;
        if (gap.Distance <= 0)
        {
            Nearness.Corners(a, b, gap, into);
            return;
        }
        // Sides that face each other across a gap are compared as if it were closed.
        var closed = gap.Distance + 0.001f;
        var from = into.Count;
        Nearness.Corners(a.Moved(-gap.Normal * closed), b, gap with { Distance = -0.001f }, into);
        for (var i = from; i < into.Count; i++) into[i] = into[i] with { Distance = into[i].Distance + closed };
    }

    private static void OnLand(in Form form, in Form land, float reach, Vector3 way, List<Gap> into, List<int> triangles, ref int side)
    {
        var seen = form.SeenFrom(land.A, land.Turn);
        land.Land!.Find(seen.Limits.Grown(reach), triangles);
        if (triangles.Count == 0) return;
        found.Clear();
        behind.Clear();
        var cameFrom = seen.Middle - Vector3.Transform(way, Quaternion.Conjugate(land.Turn));
        var flat = 0;
        foreach (var i in triangles)
        {
            var from = found.Count;
            Each(seen, land.Land[i], reach, found);
            var front = Nearness.Front(land.Land[i]);
            for (var j = from; j < found.Count; j++)
            {
                var facing = Vector3.Dot(found[j].Normal, front);
                if (MathF.Abs(facing) < 0.999f) continue;
                if (side == 0) side = Vector3.Dot(cameFrom - found[j].Point, front) < 0 && !ReachesOverEdge(cameFrom, found[j].Point, land, i) ? -1 : 1;
                if (facing * side < 0)
                {
                    behind.Add(found[j]);
                    found.RemoveAt(j--);
                    continue;
                }
                (found[flat], found[j]) = (found[j], found[flat]);
                flat++;
            }
        }
        flat = BackOut(seen, flat);
        for (var i = 0; i < found.Count; i++)
        {
            if (i >= flat && IsSeam(found[i], flat)) continue;
            var gap = found[i];
            gap.Normal = Vector3.Transform(gap.Normal, land.Turn);
            gap.Point = land.A + Vector3.Transform(gap.Point, land.Turn);
            if (!IsKnown(gap, into)) into.Add(gap);
        }
    }

    /// <summary>
    /// Whoever reaches over an edge of the land touches a slope that faces away from him, as if he came out of the ground. But then he sees land on
    /// the way to what lies just below that slope.
    /// </summary>
    private static bool ReachesOverEdge(Vector3 cameFrom, Vector3 point, in Form land, int triangle)
    {
        const float inwards = 0.25f, below = 0.01f;
        ref readonly var slope = ref land.Land![triangle];
        var ground = Vector3.Lerp(point, slope.Middle, inwards) - Nearness.Front(slope) * below;
        return Physics.IsLandBetween(land.A + Vector3.Transform(cameFrom, land.Turn), land.A + Vector3.Transform(ground, land.Turn));
    }

    /// <summary>
    /// What was pressed through the ground so far that its middle is on the other side has to come back, all the way.
    /// The far side of a thin wall looks the same, but then the near side holds it already.
    /// </summary>
    private static int BackOut(in Form form, int flat)
    {
        foreach (var gap in behind)
        {
            var isHeld = false;
            for (var i = 0; i < flat; i++) isHeld |= Vector3.Dot(found[i].Normal, gap.Normal) > 0.5f;
            if (isHeld) continue;
            var reach = form.Radius;
            if (form.Kind == FormKind.Box)
            {
                var sides = Vector3.Abs(Vector3.Transform(gap.Normal, Quaternion.Conjugate(form.Turn)));
                reach = Vector3.Dot(sides, form.B);
            }
            // Edges would only push it farther down.
            found.RemoveRange(flat, found.Count - flat);
            found.Add(new Gap { Distance = -gap.Distance - reach * 2, Normal = -gap.Normal, Point = gap.Point });
            flat++;
        }
        return flat;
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

    /// <summary>Neighbours share their edges, and whatever lies exactly there.</summary>
    private static bool IsKnown(in Gap gap, List<Gap> among)
    {
        foreach (var other in among)
        {
            if (Vector3.DistanceSquared(gap.Point, other.Point) < 1e-5f && Vector3.Dot(gap.Normal, other.Normal) > 0.99f) return true;
        }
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
