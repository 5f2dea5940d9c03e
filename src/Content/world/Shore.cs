using System.Threading.Tasks;

namespace SharkTide.Content.world;

/// <summary>
/// The whole edge of an area's land, and the ground that goes on from it into the depth. Each point of the edge carries a row of
/// corners; rows next to each other are made alike, so that caves, floors and islands flow into one another.
/// </summary>
internal sealed class Shore
{
    /// <summary>Where the rows have their corners.</summary>
    public static readonly float[] Depths = [0, 0.5f, 1.4f, 3, 5.5f, 9, 14, 21, 30, 42];

    /// <summary>Crags begin at this height, and so far from the tip of an island. The steepness is taken over so many points to either side.</summary>
    private const float CragsFrom = -5, CragsAside = 8;
    private const int Around = 8;

    /// <summary>So deep inside the rock a cave is nothing but bare stone.</summary>
    private const float MostBuried = 6;

    private const int MostRounds = 44;
    private const float RoundsPerMetre = 3.5f;

    /// <summary>Rows across half a disc: how much nearer to the player, and how wide.</summary>
    private static readonly (float Nearer, float Share)[] discRows = [(0, 1), (0.7f, 0.7f), (1, 0.2f)];

    private const int MostSteps = 40;

    /// <summary>No ground lies further to the side than this of the edge from which it goes on.</summary>
    private const float FurthestAside = 30;

    /// <summary>So far behind the play only the wide shape of the edge is left; the rounds make it as wide.</summary>
    private const float EvenFrom = 10, Evened = 0.8f;
    private const int EvenRounds = 30;

    /// <summary>Points of the edge that are no further apart lie almost in one place, and so many of them at most.</summary>
    private const float Together = 0.2f;
    private const int MostTogether = 3;

    /// <summary>Ground is seen almost along its way back: a pattern that is longer in that direction looks right.</summary>
    private const float Foreshortened = 0.6f;

    /// <summary>An eye lies so far before the play, and mostly so far aside of the ground that it sees. The rounds make one for each bay.</summary>
    private const float BeforePlay = 20, AsideOfWall = 9, BelowBottom = 40;
    private const int EyeRounds = 160;

    /// <summary>So much of the pattern lies on a square metre as one sees it where nothing but streaks is left of it, and where it is whole.</summary>
    private const float Streaks = 0.2f, Whole = 0.6f;

    [Cache] private static readonly Dictionary<string, Shore> known = new();

    private readonly Land land;
    private readonly Dictionary<int, int> byEdge = new();
    private readonly List<Vector2> points = [];
    private readonly int[] next, previous;
    private readonly Vector3[] ways;
    private readonly Vector2[] patterns;

    /// <summary>The edge without its steps, and the place from which each point of it is seen.</summary>
    private readonly Vector2[] evened, eyes;

    private Shore(Land land)
    {
        this.land = land;
        var rims = new List<(int, int)>();
        for (var i = 0; i + 1 < land.Columns; i++)
            for (var k = 0; k + 1 < land.Rows; k++)
            {
                if (HasEdge(i, k)) Trace(i, k, null, rims);
            }
        (next, previous) = (new int[points.Count], new int[points.Count]);
        for (var i = 0; i < points.Count; i++) next[i] = previous[i] = i;
        foreach (var (from, to) in rims) (next[from], previous[to]) = (to, from);
        ways = new Vector3[points.Count * Depths.Length];
        Parallel.For(0, points.Count, i =>
        {
            var slope = new Slope(land, points[i]);
            for (var k = 0; k < Depths.Length; k++) ways[i * Depths.Length + k] = slope.Point(Depths[k]) - points[i].XY0();
        });
        Parallel.For(1, Depths.Length, Smooth);
        evened = Evenly(points.ToArray(), EvenRounds);
        Even();
        Parallel.For(0, points.Count, Roughen);
        Join();
        patterns = new Vector2[ways.Length];
        eyes = PlaceEyes();
        Parallel.For(0, points.Count, LayPattern);
    }

    public static Shore Of(Land land)
    {
        lock (known)
        {
            if (!known.TryGetValue(land.Map.name, out var shore)) known[land.Map.name] = shore = new Shore(land);
            return shore;
        }
    }

    private bool HasEdge(int i, int k)
    {
        var isSolid = land[i, k] <= 0;
        return land[i + 1, k] <= 0 != isSolid || land[i, k + 1] <= 0 != isSolid || land[i + 1, k + 1] <= 0 != isSolid;
    }

    /// <summary>The deeper, the longer the way on which one row may differ from another.</summary>
    private void Smooth(int row)
    {
        var (now, then) = (new Vector3[points.Count], new Vector3[points.Count]);
        for (var i = 0; i < now.Length; i++) now[i] = ways[i * Depths.Length + row];
        var rounds = (int)MathF.Min(MostRounds, Depths[row] * RoundsPerMetre);
        for (var round = 0; round < rounds; round++)
        {
            for (var i = 0; i < now.Length; i++) then[i] = now[i] * 0.4f + (now[next[i]] + now[previous[i]]) * 0.3f;
            (now, then) = (then, now);
        }
        for (var i = 0; i < now.Length; i++) ways[i * Depths.Length + row] = now[i];
    }

    private Vector2[] Evenly(Vector2[] now, int rounds)
    {
        var then = new Vector2[now.Length];
        for (var round = 0; round < rounds; round++)
        {
            for (var i = 0; i < now.Length; i++) then[i] = now[i] * 0.4f + (now[next[i]] + now[previous[i]]) * 0.3f;
            (now, then) = (then, now);
        }
        return now;
    }

    /// <summary>
    /// Every step of the edge would go straight back as a plank or a gutter. Behind the play they fade, but not on beaches, where people stand.
    /// </summary>
    private void Even()
    {
        for (var i = 0; i < points.Count; i++)
        {
            var shift = Evened * (evened[i] - points[i]).XY0() * Maths.Between(CragsFrom, CragsFrom - 5, points[i].Y);
            for (var row = 1; row < Depths.Length; row++) ways[i * Depths.Length + row] += shift * Maths.Between(0, EvenFrom, Depths[row]);
        }
    }

    /// <summary>Two points almost in one place go back to the same places, or a hair of a wall would stand between them, right across a beach.</summary>
    private void Join()
    {
        for (var i = 0; i < points.Count; i++)
        {
            var apart = (points[i] - points[next[i]]).XY0();
            if (apart.Length() > Together) continue;
            for (var row = 1; row < Depths.Length; row++) ways[next[i] * Depths.Length + row] = ways[i * Depths.Length + row] + apart;
        }
    }

    private void Roughen(int point)
    {
        var (at, away) = (points[point], land.AwayAt(points[point]));
        if (!land.IsIsland(at))
        {
            Break(at, away, MathF.Max(Maths.Between(0.5f, MostBuried, land.Buried(at)), Maths.Between(0.6f, 0.2f, away.Y)), point);
            return;
        }
        RaiseCrags(point);
        // Only its rock is rough: steps in a beach would be torn sand. One of ice is thin, and would be torn, too.
        if (land.Map.isSnowy) return;
        var bare = Maths.Between(CragsFrom + 4, CragsFrom + 1, at.Y) * Maths.Between(0.3f, -0.2f, away.Y);
        Break(at, away, bare * Maths.Between(0, 3 * CragsAside, land.FromTip(at)), point);
    }

    /// <summary>Walls step out and back, and so do floor and roof of a cave, or they would meet in one smooth line.</summary>
    private void Break(Vector2 at, Vector2 away, float bare, int point)
    {
        if (bare == 0) return;
        var hall = land.HallAt(at);
        for (var row = 1; row < Depths.Length; row++)
        {
            ref var way = ref ways[point * Depths.Length + row];
            var steps = (Roughness.At(at.X * 0.21f + way.Z * 0.1f, at.Y * 0.27f + way.Z * 0.19f) - 0.5f) * 3.4f
                + (Roughness.At(at.X * 0.53f + 7, at.Y * 0.6f + way.Z * 0.4f) - 0.5f) * 1.5f;
            // Where a hall is lost in the haze, a step back would be seen as a line before that.
            way += (away * steps * bare * MathF.Min(1, way.Z / 6) * (1 - hall * Maths.Between(3, 9, Depths[row]))).XY0();
        }
    }

    /// <summary>
    /// Where an island rises steeply out of the sea, crags stand on its slope: with nothing on it that is one flat, tilted sheet. Snow lies smoothly:
    /// white crags would be spikes without any form.
    /// </summary>
    private void RaiseCrags(int point)
    {
        if (land.Map.isSnowy || points[point].Y < CragsFrom || land.AwayAt(points[point]).Y < 0.3f) return;
        var (from, to) = (point, point);
        for (var i = 0; i < Around; i++) (from, to) = (previous[from], next[to]);
        var along = (points[to] - points[from]).Unit();
        var steep = Maths.Between(0.3f, 0.5f, MathF.Abs(along.Y)) * Maths.Between(CragsFrom, CragsFrom + 4, points[point].Y)
            * Maths.Between(CragsAside, 3 * CragsAside, land.FromTip(points[point]));
        if (steep == 0) return;
        for (var row = 1; row < Depths.Length; row++)
        {
            ref var way = ref ways[point * Depths.Length + row];
            var (x, z) = (points[point].X + way.X, Depths[row]);
            var crags = (Roughness.At(x * 0.11f, z * 0.12f) - 0.42f) * 13 + (Roughness.At(x * 0.31f + 7, z * 0.3f) - 0.5f) * 4;
            way.Y += steep * crags * MathF.Min(1, z / 9);
        }
    }

    /// <summary>From where one sees each part of the ground. Neighbours in a bay are seen from one place; round an island one swims.</summary>
    private Vector2[] PlaceEyes()
    {
        var beside = new Vector2[points.Count];
        for (var i = 0; i < beside.Length; i++) beside[i] = evened[i] + AsideOfWall * UpAt(i);
        var eyes = Evenly((Vector2[])beside.Clone(), EyeRounds);
        for (var i = 0; i < eyes.Length; i++) if (land.IsIsland(points[i])) eyes[i] = beside[i];
        return eyes;
    }

    /// <summary>How much closer to the middle of the picture ground comes on its way into the depth, in shares of its distance to that.</summary>
    public static float SeenBetween(float near, float far) => MathF.Log((far + BeforePlay) / (near + BeforePlay));

    /// <summary>
    /// Lays the pattern on the ground as an eye before the play sees it: whatever leads away from that comes closer to the middle of the picture, and the
    /// less so the further back it is. With as much of the pattern on each metre of a wall, that would be squeezed to streaks.
    /// </summary>
    private void LayPattern(int point)
    {
        var eye = eyes[point];
        var (at, toEye) = (evened[point], (eye - evened[point]).Unit());
        var (pattern, z, wall) = (at, 0f, Maths.Between(0.2f, 0.6f, MathF.Abs(toEye.X)));
        for (var row = 0; row < Depths.Length; row++)
        {
            var next = Corner(point, row);
            var deeper = MathF.Max(next.Z - z, 0);
            pattern += next.XY() - at + Vector2.Lerp(Foreshortened * deeper * toEye, (eye - (next.XY() + at) / 2) * SeenBetween(z, z + deeper), wall);
            (at, z) = (next.XY(), z + deeper);
            patterns[point * Depths.Length + row] = pattern;
        }
    }

    // ---- tracing

    /// <summary>
    /// Walks round one square of the net. Gives the corners of the land in it, anticlockwise: points of the net as they are,
    /// points of the edge as -1 - number. The pieces of the edge itself run with the water to their left.
    /// </summary>
    public int Trace(int column, int row, int[]? shape, List<(int From, int To)> rims)
    {
        Span<(int I, int K)> corners = [(column, row), (column + 1, row), (column + 1, row + 1), (column, row + 1)];
        var (count, left, first) = (0, -1, -1);
        for (var c = 0; c < 4; c++)
        {
            var (a, b) = (corners[c], corners[(c + 1) % 4]);
            var (isSolid, isNextSolid) = (land[a.I, a.K] <= 0, land[b.I, b.K] <= 0);
            if (isSolid && shape != null) shape[count++] = a.I * land.Rows + a.K;
            if (isSolid == isNextSolid) continue;
            var crossing = Crossing(a, b);
            if (shape != null) shape[count++] = -1 - crossing;
            if (isSolid) left = crossing;
            else if (left < 0) first = crossing;
            else { rims.Add((crossing, left)); left = -1; }
        }
        if (left >= 0 && first >= 0) rims.Add((first, left));
        return count;
    }

    /// <summary>Where the edge of the land cuts a line of the net; the same for both squares beside it.</summary>
    private int Crossing((int I, int K) a, (int I, int K) b)
    {
        var isUpright = a.I == b.I;
        var (low, high) = a.I + a.K < b.I + b.K ? (a, b) : (b, a);
        var key = KeyOf(low.I, low.K, isUpright);
        if (byEdge.TryGetValue(key, out var found)) return found;
        var (from, to) = (land[low.I, low.K], land[high.I, high.K]);
        var share = from == to ? 0.5f : Math.Clamp(from / (from - to), 0.02f, 0.98f);
        points.Add(new Vector2(land.Left + low.I + (isUpright ? 0 : share), land.Bottom + low.K + (isUpright ? share : 0)));
        return byEdge[key] = points.Count - 1;
    }

    private int KeyOf(int i, int k, bool isUpright) => (i * (land.Rows + 1) + k) * 2 + (isUpright ? 1 : 0);

    // ---- answers

    public Vector2 this[int point] => points[point];

    public Vector3 Corner(int point, int row) => points[point].XY0() + ways[point * Depths.Length + row];

    /// <summary>Where the ground faces at a corner, from all that meets there.</summary>
    public Vector3 Facing(int point, int row)
    {
        Vector3 Between(int from, int to, int k) => Vector3.Cross(Corner(to, k + 1) - Corner(from, k), Corner(to, k) - Corner(from, k + 1));
        var (before, after, sum) = (Beside(previous, point), Beside(next, point), Vector3.Zero);
        for (var k = Math.Max(row - 1, 0); k <= row && k + 1 < Depths.Length; k++) sum += Between(before, point, k) + Between(point, after, k);
        return sum.Unit();
    }

    /// <summary>The next point that does not lie almost in the same place.</summary>
    private int Beside(int[] way, int point)
    {
        for (var (i, from) = (0, point); i < MostTogether; i++, from = point)
        {
            point = way[from];
            if (Vector2.Distance(points[from], points[point]) > Together) break;
        }
        return point;
    }

    /// <summary>Where its pattern lies on a corner; above 0, which stands for no place at all.</summary>
    public Vector2 Pattern(int point, int row) => patterns[point * Depths.Length + row] - new Vector2(land.Left, land.Bottom - BelowBottom);

    /// <summary>Where the wide shape of the edge has the water.</summary>
    private Vector2 UpAt(int point)
    {
        var line = (evened[next[point]] - evened[previous[point]]).Unit();
        return new Vector2(-line.Y, line.X);
    }

    /// <summary>How much the wide shape of the edge is a floor: 1 for a level one, and -1 for a roof.</summary>
    public float WideUp(int point) => UpAt(point).Y;

    /// <summary>
    /// How much of its pattern a corner must do without, from 0 to 1: where the ground is folded or opens like a fan, that would be drawn out to streaks.
    /// </summary>
    public float DrawnOut(int point, int row)
    {
        var (from, to) = (previous[previous[point]], next[next[point]]);
        var (near, far) = (Math.Max(row - 1, 0), Math.Min(row + 1, Depths.Length - 1));
        var (along, back) = (Pattern(to, row) - Pattern(from, row), Pattern(point, far) - Pattern(point, near));
        var (eye, distance) = (eyes[point], Corner(point, row).Z + BeforePlay);
        Vector2 Seen(int p, int k) => (Corner(p, k).XY() - eye) * (distance / (Corner(p, k).Z + BeforePlay));
        var (across, deeper) = (Seen(to, row) - Seen(from, row), Seen(point, far) - Seen(point, near));
        var area = MathF.Abs(across.X * deeper.Y - across.Y * deeper.X);
        return area == 0 ? 0 : 1 - Maths.SmoothStep(0, 1, Maths.Between(Streaks, Whole, MathF.Abs(along.X * back.Y - along.Y * back.X) / area));
    }

    /// <summary>The ground so far behind a place on the edge.</summary>
    public Vector3 Behind(Vector2 edge, float z)
    {
        var (x, i) = (edge.X - land.Left, (int)MathF.Floor(edge.X - land.Left));
        var (a, b) = (Near(i, edge.Y), Near(i + 1, edge.Y));
        if (a < 0 && b < 0) return new Slope(land, edge).Point(z);
        if (a < 0) a = b;
        if (b < 0) b = a;
        return edge.XY0() + Vector3.Lerp(WayOf(a, z), WayOf(b, z), x - i);
    }

    /// <summary>Whether a place lies inside the land that goes on behind its edge, such as in a cliff that leans out over it.</summary>
    public bool Covers(Vector3 at)
    {
        var (lowest, isLand) = (float.MaxValue, false);
        for (var i = 0; i < points.Count; i++)
        {
            if (MathF.Abs(points[i].X - at.X) > FurthestAside) continue;
            var (from, to) = (points[i].XY0() + WayOf(i, at.Z), points[next[i]].XY0() + WayOf(next[i], at.Z));
            if (from.X <= at.X == to.X <= at.X) continue;
            var y = float.Lerp(from.Y, to.Y, (at.X - from.X) / (to.X - from.X));
            // The water is to the left of the edge: one that runs east has the land below it.
            if (y > at.Y && y < lowest) (lowest, isLand) = (y, to.X > from.X);
        }
        return isLand;
    }

    /// <summary>The lowest ground under a disc round a place behind the edge, on the half that the player sees.</summary>
    public float LowestAround(Vector2 edge, Vector3 at, float radius)
    {
        var (low, column) = (at.Y, (int)MathF.Floor(edge.X - land.Left));
        var (a, b) = (Near(column, edge.Y), Near(column + 1, edge.Y));
        foreach (var (nearer, share) in discRows)
        {
            var z = MathF.Max(0, at.Z - nearer * radius);
            var from = Behind(edge, z);
            low = MathF.Min(low, from.Y);
            if (a >= 0) low = MathF.Min(low, LowestAlong(previous, a, from, at.X, share * radius));
            if (b >= 0) low = MathF.Min(low, LowestAlong(next, b, from, at.X, share * radius));
        }
        return low;
    }

    /// <summary>Follows the ground one way until it is so far aside, also down a cliff.</summary>
    private float LowestAlong(int[] way, int point, Vector3 from, float x, float far)
    {
        var low = from.Y;
        for (var i = 0; i < MostSteps; i++, point = way[point])
        {
            var to = points[point].XY0() + WayOf(point, from.Z);
            var (before, after) = (MathF.Abs(from.X - x), MathF.Abs(to.X - x));
            if (after > far) return MathF.Min(low, before >= far ? low : float.Lerp(from.Y, to.Y, (far - before) / (after - before)));
            low = MathF.Min(low, to.Y);
            from = to;
        }
        return low;
    }

    /// <summary>The point on an upright line of the net that is nearest to a height; -1 if there is none at hand.</summary>
    private int Near(int column, float y)
    {
        var row = (int)MathF.Floor(y - land.Bottom);
        for (var away = 0; away <= 4; away++)
        {
            if (byEdge.TryGetValue(KeyOf(column, row + away, true), out var found)) return found;
            if (byEdge.TryGetValue(KeyOf(column, row - away, true), out found)) return found;
        }
        return -1;
    }

    private Vector3 WayOf(int point, float z)
    {
        var k = 1;
        while (k < Depths.Length - 1 && Depths[k] < z) k++;
        var at = point * Depths.Length + k;
        return Vector3.Lerp(ways[at - 1], ways[at], Maths.Between(Depths[k - 1], Depths[k], z));
    }
}
