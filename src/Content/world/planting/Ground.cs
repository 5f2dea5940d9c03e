using System.IO;

namespace SharkTide.Content.world.planting;

/// <summary>
/// Answers all questions about the ground: where it lies behind the play, where it faces, what closes the water above it, and what is rock. Its shape is
/// known at once. What is drawn of it is exact, and has on it the rock that was planted.
/// </summary>
internal sealed class Ground(Land land)
{
    /// <summary>So near to its place a thing has its ground, and so near to its shape that is drawn.</summary>
    private const float Near = 2.5f, NearShape = 8;

    /// <summary>What is nearer to the play grows on the cut rock, not on the ground behind it.</summary>
    public const float BehindPlay = 0.15f;

    /// <summary>In a cave there is water so high above the floor, and none is wider than this.</summary>
    private const float AboveFloor = 4, WidestCave = 14;

    /// <summary>The ground is looked at here and beside a thing.</summary>
    private static readonly Vector3[] around = [default, new(-1.5f, 0, 0), new(1.5f, 0, 0), new(0, 0, -1.5f), new(0, 0, 1.5f)];

    public Land Land => land;

    private readonly Shore shore = Shore.Of(land);
    private readonly SolidRock drawn = SolidRock.LandOf(land.Map.name), planted = new();

    // ---- the floor

    /// <summary>The sea floor so far behind the play, up to the hills in the haze, as it is seen.</summary>
    public Vector3 At(float x, float z) => z > Shore.Depths[^1] ? HillAt(x, z) : SmoothAt(x, z);

    /// <summary>The same without bumps. Towers take this shape: on the number of their drums hangs all chance after them.</summary>
    public Vector3 SmoothAt(float x, float z) => z > Shore.Depths[^1] ? new FarGround(land, x).Point(z) : Behind(land.FloorEdge(x), z);

    /// <summary>The sea floor above or below a place.</summary>
    public Vector3 At(Vector3 place) => At(place.X, MathF.Max(place.Z, 0));

    /// <summary>So far behind a place on the edge of the land.</summary>
    public Vector3 Behind(Vector2 edge, float z) => shore.Behind(edge, z);

    /// <summary>The hills in the haze, also where the floor before them hides their foot.</summary>
    public Vector3 HillAt(float x, float z) => FarGround.Seen(land, x, z);

    public bool IsMouth(float x) => FarGround.IsMouth(land, x);

    /// <summary>The edges of the land on which a garden lies, at a place.</summary>
    public IEnumerable<Vector2> SoilAt(Garden garden, float x)
    {
        switch (garden.on)
        {
            case Garden.Soil.island:
                var top = new Vector2(x, land.GroundBelow(new Vector2(x, land.Map.top - 1)));
                if (land.IsIsland(top)) yield return top;
                break;
            case Garden.Soil.floor:
                yield return land.FloorEdge(x);
                break;
            default:
                foreach (var middle in CavesAt(x)) yield return new Vector2(x, land.GroundBelow(middle));
                break;
        }
    }

    // ---- its slope

    /// <summary>Where the ground faces behind a place on its edge.</summary>
    public Vector3 OutOf(Vector3 at, Vector2 soil) => at.Z > Shore.Depths[^1] ? OutOfHill(at) : OutOfShore(soil, MathF.Max(at.Z, 1));

    private Vector3 OutOfShore(Vector2 soil, float z)
    {
        var away = land.AwayAt(soil);
        return Vector3.Cross(Behind(soil, z + 1) - Behind(soil, z - 1), new Vector3(away.Y, -away.X, 0)).Unit();
    }

    private Vector3 OutOfHill(Vector3 at)
    {
        Vector3 Hill(float aside, float back) => HillAt(at.X + aside, at.Z + back);
        var here = Hill(0, 0);
        return Vector3.Cross(Hill(0, 1) - here, Hill(1, 0) - here).Unit();
    }

    /// <summary>How far the ground falls from a place to the lowest that is so near.</summary>
    public float FallAround(Vector2 soil, Vector3 at, float radius) =>
        at.Z > Shore.Depths[^1] ? FallOfHill(at, radius) : at.Y - shore.LowestAround(soil, at, radius);

    public float FallOfHill(Vector3 at, float radius)
    {
        float Hill(float aside, float nearer) => HillAt(at.X + aside, at.Z - nearer).Y;
        var here = Hill(0, 0);
        return new Vector2(MathF.Max(0, here - MathF.Min(Hill(radius, 0), Hill(-radius, 0))), MathF.Max(0, here - Hill(0, radius))).Length();
    }

    /// <summary>How much the ground rises or falls to both sides.</summary>
    public float Slant(Vector3 at, float reach)
    {
        var (left, here, right) = (At(at.X - reach, at.Z).Y, At(at).Y, At(at.X + reach, at.Z).Y);
        return MathF.Max(MathF.Abs(left - here), MathF.Abs(right - here)) / reach;
    }

    public float LowestRound(Vector3 at, float reach)
    {
        var lowest = at.Y;
        foreach (var way in Poses.Around(8)) lowest = MathF.Min(lowest, At(at.X + way.X * reach, MathF.Max(0, at.Z + way.Y * reach)).Y);
        return lowest;
    }

    // ---- caves

    /// <summary>The middles of all caves at a place.</summary>
    private IEnumerable<Vector2> CavesAt(float x)
    {
        foreach (var cave in land.Map.caves)
        {
            for (var i = 1; i < cave.line.Length; i++)
            {
                var (a, b) = (cave.line[i - 1], cave.line[i]);
                if (x < MathF.Min(a.X, b.X) || x >= MathF.Max(a.X, b.X)) continue;
                yield return new Vector2(x, float.Lerp(a.Y, b.Y, (x - a.X) / (b.X - a.X)));
            }
        }
    }

    /// <summary>All pieces of caves that belong to a garden: where they begin, how they run, and how wide they are.</summary>
    public IEnumerable<(Vector2 From, Vector2 Way, float Radius)> CavesOf(Garden garden)
    {
        foreach (var cave in land.Map.caves)
            for (var i = 1; i < cave.line.Length; i++)
                if (cave.line[i - 1] is var from && from.X >= garden.from && from.X <= garden.to) yield return (from, cave.line[i] - from, cave.radius);
    }

    /// <summary>The middle of a cave, of the lower one where two lie above each other.</summary>
    public Vector2 LowestCaveAt(float x)
    {
        var lowest = land.FloorEdge(x);
        foreach (var middle in CavesAt(x)) if (middle.Y < lowest.Y) lowest = middle;
        return lowest;
    }

    public Vector3 FloorOfCave(float x, float z) => Behind(new Vector2(x, land.GroundBelow(LowestCaveAt(x))), z);

    /// <summary>Behind the play a floor goes on aside as well: what is below a place there began elsewhere at the cut face.</summary>
    public Vector3 FloorOfCaveBelow(Vector3 at)
    {
        var (x, floor) = (at.X, FloorOfCave(at.X, at.Z));
        for (var i = 0; i < 4; i++) floor = FloorOfCave(x += (at.X - floor.X) / 2, at.Z);
        return floor;
    }

    /// <summary>So deep in the nearest wall of a cave beside a place, which may lie in the rock itself.</summary>
    public Vector2 WallOfCave(Vector2 at, float deep)
    {
        var (left, right) = WallsOfCave(at);
        var edge = at with { X = at.X - left < right - at.X ? left : right };
        return edge - deep * land.AwayAt(edge);
    }

    /// <summary>Where the cave ends on both sides of a place.</summary>
    public (float Left, float Right) WallsOfCave(Vector2 at)
    {
        var isOpen = land.OpenAt(at) > 0;
        float Wall(int side)
        {
            for (var far = 0f; far < 2 * WidestCave; far += 0.25f) if (land.OpenAt(at + new Vector2(side * far, 0)) > 0 != isOpen) return at.X + side * far;
            return side * float.PositiveInfinity;
        }
        var (left, right) = (Wall(-1), Wall(1));
        return float.IsFinite(left) || float.IsFinite(right) ? (left, right)
            : throw new InvalidDataException(FormattableString.Invariant($"No wall of a cave is near {at}."));
    }

    /// <summary>What closes the water above the floor, so far behind the play.</summary>
    public Vector3 RoofAt(float x, float z) => RoofAbove(land.FloorEdge(x) + new Vector2(0, AboveFloor), z);

    public Vector3 RoofOfCave(float x, float z) => RoofAbove(LowestCaveAt(x), z);

    private Vector3 RoofAbove(Vector2 edge, float z)
    {
        while (edge.Y < land.Map.top && land.OpenAt(edge) > 0) edge.Y += 0.25f;
        return Behind(edge, z);
    }

    // ---- as it is drawn

    /// <summary>Whatever grows on a rock has that for its ground.</summary>
    public void AddRock(Mesh rock, in Matrix4x4 pose) => planted.Add(rock, pose);

    public bool IsRock(Vector3 at) => drawn.Holds(at) || planted.Holds(at);

    public bool IsLand(Vector3 at) => drawn.Holds(at);

    /// <summary>Whether a planted rock is near.</summary>
    public bool HasRock(Vector3 at) => planted.Nearest(at, Near) != null;

    /// <summary>The land that the player sees behind a place in the plane of play.</summary>
    public (Vector3 At, Vector3 Facing, bool IsLost)? SeenBehind(Vector2 place) => drawn.Behind(place);

    /// <summary>The height of the first land below a place, down to another height.</summary>
    public float? Below(Vector3 at, float low) => drawn.Below(at, low);

    /// <summary>The land that is so near.</summary>
    public (Vector3 Facing, float Away, bool IsLost)? Nearest(Vector3 at, float within) => drawn.Nearest(at, within);

    /// <summary>The height of the land, near to where it should be.</summary>
    public float HeightAt(Vector3 at)
    {
        at = At(at) with { X = at.X, Z = MathF.Max(at.Z, 0) };
        return drawn.Below(at with { Y = at.Y + NearShape }, at.Y - NearShape) ?? at.Y;
    }

    /// <summary>Where the land faces.</summary>
    public Vector3 OutOfSeen(Vector3 at) => new Vector3(HeightAt(at - Vector3.UnitX) - HeightAt(at + Vector3.UnitX), 2,
        HeightAt(at - Vector3.UnitZ) - HeightAt(at + Vector3.UnitZ)).Unit();

    /// <summary>The direction of the nearest ground, unless the water hides that.</summary>
    public Vector3? FacingAround(Vector3 at)
    {
        var (land, rock) = (drawn.Nearest(at, Near), planted.Nearest(at, Near));
        var nearest = rock is { } nearer && !(land?.Away < nearer.Away) ? nearer : land;
        return nearest?.IsLost == true ? null : nearest?.Facing;
    }

    /// <summary>
    /// How much upwards the land faces as a whole, 1 where there is none: on a steep slope there are level spots, but what stands there seems to hang.
    /// </summary>
    public float SlopeAround(Vector3 at)
    {
        var (sum, count) = (0f, 0);
        foreach (var aside in around)
        {
            if (drawn.Nearest(at + aside, Near) is not { } land) continue;
            sum += land.Facing.Y;
            count++;
        }
        return count == 0 ? 1 : sum / count;
    }
}
