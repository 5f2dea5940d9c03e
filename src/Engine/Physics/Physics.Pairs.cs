using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace SharkTide.Engine;

/// <summary>Finds which colliders touch or overlap, and hands touching bodies to the solver.</summary>
public static partial class Physics
{
    private const int MostPoints = 4;

    /// <summary>A touch ends when the gap is wider than this: what slides along does not touch anew all the time.</summary>
    private const float Clinging = 0.02f;

    private static readonly Dictionary<long, Pair> pairs = new();
    private static readonly List<Pair> together = [];
    private static readonly Stack<Pair> sparePairs = new();
    private static readonly List<Gap> points = [];
    private static readonly List<int> triangles = [];
    private static readonly List<Collider> near = [];
    private static int stepStamp;

    private static void FindPairs()
    {
        stepStamp++;
        for (var i = 0; i < slim.Count; i++)
        {
            ref readonly var a = ref slim.Slots[i];
            if (a.Meets == 0) continue;
            Consider(a, slim, i + 1);
        }
        for (var i = 0; i < wide.Count; i++)
        {
            ref readonly var a = ref wide.Slots[i];
            if (a.Meets == 0) continue;
            Consider(a, wide, i + 1);
            Consider(a, slim, slim.FirstFrom(a.Low.X - WideFrom));
        }
        foreach (var body in bodies) if (body.FastCollisions && body.HasJoined && !body.Kinematic) LookAhead(body);
        foreach (var pair in together) if (pair.Stamp != stepStamp && !pair.IsTrigger) Part(pair);
    }

    private static void Consider(in Slot a, Shelf others, int from)
    {
        for (var i = from; (i = others.Next(i, a.High.X, a.Low.Y, a.High.Y, a.Meets)) < others.Count; i++) Consider(a, others.Slots[i]);
    }

    private static void Consider(in Slot a, in Slot b)
    {
        if (a.Low.Z > b.High.Z || b.Low.Z > a.High.Z) return;
        var isTrigger = a.IsTrigger || b.IsTrigger;
        if (!isTrigger && !a.IsMoving && !b.IsMoving) return;
        if (!CanMeet(a.It, b.It)) return;
        var (first, second) = a.It.Id < b.It.Id ? (a.It, b.It) : (b.It, a.It);
        if (isTrigger)
        {
            if (Overlap(first.form, second.form)) Join(first, second, true);
            return;
        }
        if (IsPushed(first) || IsPushed(second)) Touch(first, second);
    }

    private static bool IsPushed(Collider c) => c.owner is { Kinematic: false };

    private static bool CanMeet(Collider a, Collider b)
    {
        if (a.owner == b.owner && (a.owner != null || IsOneThing(a.Thing, b.Thing))) return false;
        if (!a.HasStarted || !b.HasStarted || a.owner is { HasJoined: false } || b.owner is { HasJoined: false }) return false;
        return a.ignored == null || !a.ignored.Contains(b);
    }

    /// <summary>Parts of one piece of scenery do not trigger each other.</summary>
    private static bool IsOneThing(Thing a, Thing b)
    {
        for (var t = a; t != null; t = t.parent) if (t == b) return true;
        for (var t = b; t != null; t = t.parent) if (t == a) return true;
        return false;
    }

    private static Pair Join(Collider first, Collider second, bool isTrigger)
    {
        var key = Pair.KeyOf(first, second);
        if (!pairs.TryGetValue(key, out var pair))
        {
            if (!sparePairs.TryPop(out pair)) pair = new Pair();
            pair.First = first;
            pair.Second = second;
            pair.Key = key;
            pair.IsTrigger = isTrigger;
            (pair.FirstLife, pair.SecondLife) = (first.lifeStamp, second.lifeStamp);
            pairs[key] = pair;
            together.Add(pair);
        }
        pair.Stamp = stepStamp;
        return pair;
    }

    private static Vector3 SpeedOf(Collider c) => c.owner != null ? c.owner.Velocity : Vector3.Zero;

    /// <summary>
    /// How a collider came here, from where the middle of its body was a step ago. All parts of a body belong on one side of the land: a nose
    /// that is turned deep into the ground at once would be held there if it were asked alone.
    /// </summary>
    private static Vector3 WayOf(Collider c) =>
        c.owner != null && c.form.Kind != FormKind.Land ? c.form.Middle - c.owner.MiddleBefore : Vector3.Zero;

    private static float RubOf(Collider c) => c.owner != null ? c.Friction : float.MaxValue;

    private static void Touch(Collider first, Collider second)
    {
        points.Clear();
        pairs.TryGetValue(Pair.KeyOf(first, second), out var known);
        var side = known?.LandSide ?? 0;
        var reach = known is { HasBegun: true } ? Clinging : 0;
        Contacts.Find(first.form, second.form, reach, WayOf(first) - WayOf(second), points, triangles, ref side);
        if (points.Count == 0) return;
        Contacts.Thin(points, MostPoints);
        Touch(first, second, false).LandSide = side;
    }

    private static Pair Touch(Collider first, Collider second, bool isPredicted)
    {
        var pair = Join(first, second, false);
        pair.IsPredicted = isPredicted;
        pair.FirstVelocity = SpeedOf(first);
        pair.SecondVelocity = SpeedOf(second);
        pair.Points.Clear();
        pair.Points.AddRange(points);
        RigidBody one = first.owner?.rigid ?? Solver.NullBody, two = second.owner?.rigid ?? Solver.NullBody;
        Solver.GetOrCreateArbiter((ulong)first.Id, (ulong)second.Id, one, two, out var arbiter);
        if (arbiter.Body1 != one || arbiter.Body2 != two)
        {
            // A collider went over to another body.
            Solver.Remove(arbiter);
            Solver.GetOrCreateArbiter((ulong)first.Id, (ulong)second.Id, one, two, out arbiter);
        }
        ref var data = ref arbiter.Handle.Data;
        // Real contacts are carried over from step to step, which lets things rest; foreseen ones are made anew.
        if (isPredicted) data.UsageMask = 0;
        // The solver reads a little of what lies in a fresh one's memory.
        if (data.UsageMask == 0) data.Contact0 = data.Contact1 = data.Contact2 = data.Contact3 = default;
        data.Friction = MathF.Max(0, MathF.Min(RubOf(first), RubOf(second)));
        data.Restitution = MathF.Max(first.Bounce, second.Bounce);
        data.ResetMode();
        foreach (var gap in points)
        {
            // A bounce needs its whole speed: it happens a little early rather than after a soft landing.
            var distance = isPredicted && data.Restitution > 0 ? 0 : gap.Distance;
            JVector onSecond = gap.Point, onFirst = gap.Point + gap.Normal * distance, normal = -gap.Normal;
            data.AddContact(onFirst, onSecond, normal);
        }
        return pair;
    }

    /// <summary>The solver keeps contacts for a while; this one is over now.</summary>
    private static void Part(Pair pair)
    {
        if (Solver.GetArbiter((ulong)pair.First.Id, (ulong)pair.Second.Id, out var arbiter)) arbiter.Handle.Data.UsageMask = 0;
    }

    /// <summary>What a fast body will run into before the step is over.</summary>
    private static void LookAhead(Body body)
    {
        var way = body.Velocity * Clock.StepSeconds;
        if (way.LengthSquared() < 1e-8f) return;
        LookAhead(body, body.Thing, way);
    }

    private static void LookAhead(Body body, Thing thing, Vector3 way)
    {
        for (var c = thing.colliders; c != null; c = c.nextOnThing)
        {
            if (c.owner != body || c.place < 0 || c.form.Kind == FormKind.Land) continue;
            Find(c.limits.With(new Bounds(c.limits.Low + way, c.limits.High + way)), meets[thing.Layer], true, near);
            foreach (var other in near) if (other != c && CanMeet(c, other)) LookAhead(c, other, way);
        }
        foreach (var child in thing.children) LookAhead(body, child, way);
    }

    private static void LookAhead(Collider c, Collider other, Vector3 way)
    {
        if (pairs.TryGetValue(c.Id < other.Id ? Pair.KeyOf(c, other) : Pair.KeyOf(other, c), out var pair) && pair.Stamp == stepStamp) return;
        way -= SpeedOf(other) * Clock.StepSeconds;
        points.Clear();
        Contacts.Foresee(c.form, other.form, way, points, triangles);
        if (points.Count == 0) return;
        if (c.IsTrigger || other.IsTrigger)
        {
            // A fast shot must not skip what it flies through.
            if (c.Id < other.Id) Join(c, other, true); else Join(other, c, true);
            return;
        }
        if (c.Id < other.Id)
        {
            Touch(c, other, true);
            return;
        }
        for (var i = 0; i < points.Count; i++) points[i] = points[i].Turned();
        Touch(other, c, true);
    }

    private static void ForgetPairs()
    {
        pairs.Clear();
        together.Clear();
        sparePairs.Clear();
        near.Clear();
        stepStamp = 0;
    }
}
