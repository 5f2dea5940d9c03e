namespace ZELK;

/// <summary>Finding the wall ahead, and the way out of it.</summary>
public sealed partial class CrossWallsAbility
{
    private const int Land = GameLogic.layerBitDefault, Obstacles = Land | GameLogic.layerBitSolidEnemy | GameLogic.layerBitWorldBounds;

    /// <summary>Rays start so far off a surface.</summary>
    private const float Gap = 0.2f;
    private const float LeastAhead = 0.01f;

    /// <summary>Room is looked for in steps of so many times the shark's radius.</summary>
    private const float StepAside = 0.3f;

    private static readonly List<Hit> hits = [];

    private void CheckTeleport()
    {
        var (here, way) = (Thing.Position.XY0(), Thing.Right.XY0().Unit());
        if (way == Vector3.Zero || !Physics.Ray(here, way, out var front, m_distanceToStartCrossing, Obstacles, triggers: false)) return;
        if (front.Thing.Tag == "BreakOnCrossThrough") CrossObject(front, here, way);
        else if (front.Thing.Layer == GameLayers.SolidEnemy) return;
        else if (Cast(here, way, GameLogic.layerBitWorldBounds) != null) Refuse("IG_TEXTPULSE_TP_PLAYER_DEADEND");
        else CrossWall(here, front.Point.XY0(), way);
    }

    private void CrossObject(Hit front, Vector3 here, Vector3 way)
    {
        if (front.Thing.GetBelow<View>() is not { } view) return;
        var extent = view.Bounds.Extents.X;
        if (FindRoom(here, front.Point.XY0() + way * extent * m_sharkSize, way, -way) is { } exit) StartCrossing(exit, extent);
        if (IsCrossing) m_sharkCage = front.Thing.Get<SharkCage>();
    }

    /// <summary>Rays see only the front of land, so the far side of a wall is looked for from behind.</summary>
    private void CrossWall(Vector3 here, Vector3 front, Vector3 way)
    {
        var nextWall = Cast(front + way * Gap, way, Land)?.Point.XY0();
        if (Cast(nextWall - way * Gap ?? here + way * m_maxDistanceJump, -way, Land) is not { } back)
        {
            Refuse("IG_TEXTPULSE_TP_PLAYER_FAR");
            return;
        }
        var (halfLength, farSide) = (m_sharkSize * Grown, back.Point.XY0());
        if (Vector3.Dot((farSide - here).Unit(), Thing.Right) < LeastAhead || Vector3.Distance(farSide, nextWall ?? front) <= halfLength) return;
        if (FindRoom(here, farSide + way * halfLength, way, back.Normal.XY0().Unit()) is { } exit) StartCrossing(exit, Vector3.Distance(here, exit));
    }

    /// <summary>
    /// Beside a slanted wall the shark would come out with its flank in the rock, and be pushed into it for good. So it comes out a little
    /// aside. Null if it has no room there either.
    /// </summary>
    private Vector3? FindRoom(Vector3 here, Vector3 exit, Vector3 way, Vector3 aside)
    {
        var (halfLength, radius) = (m_sharkSize * Grown, m_capsuleCollider.Radius * Thing.LocalScale.X);
        var nose = way * (halfLength - radius);
        for (var shift = 0f; shift <= halfLength; shift += radius * StepAside)
        {
            var place = exit + aside * shift;
            if (Physics.SweepCapsule(place - nose, place + nose, radius, way, 0, hits, Land, triggers: false) == 0 && IsInWater(place, here)) return place;
        }
        return null;
    }

    /// <summary>Weak walls reach into the rock around them: behind one may be more rock, in which nothing is touched.</summary>
    internal static bool IsInWater(Vector3 place, Vector3 here) => FindRock(FindRock(place, here) ?? here, place) == null;

    /// <summary>The first surface of rock on the way that is seen from outside.</summary>
    private static Vector3? FindRock(Vector3 from, Vector3 to)
    {
        Physics.RayAll(from, to - from, hits, Vector3.Distance(from, to), Land, triggers: false);
        foreach (var hit in hits) if (hit.Collider is LandCollider) return hit.Point;
        return null;
    }

    private Hit? Cast(Vector3 from, Vector3 way, int layers) =>
        Physics.Ray(from, way, out var hit, m_maxDistanceJump, layers, triggers: false) ? hit : null;

    private void Refuse(string key)
    {
        if (m_canShowQuip) Powers.SayAt(Thing.Position, key);
        m_canShowQuip = false;
    }
}
