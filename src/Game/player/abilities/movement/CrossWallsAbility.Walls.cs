namespace ZELK;

/// <summary>Finding the wall ahead, and the way out of it.</summary>
public sealed partial class CrossWallsAbility
{
    private const int Land = GameLogic.layerBitDefault, Obstacles = Land | GameLogic.layerBitSolidEnemy | GameLogic.layerBitWorldBounds;

    /// <summary>Rays start so far off a surface.</summary>
    private const float Gap = 0.2f;
    private const float LeastAhead = 0.01f;

    private void CheckTeleport()
    {
        var (here, way) = (Thing.Position.XY0(), Thing.Right.XY0().Unit());
        if (way == Vector3.Zero || !Physics.Ray(here, way, out var front, m_distanceToStartCrossing, Obstacles, triggers: false)) return;
        if (front.Thing.Tag == "BreakOnCrossThrough") CrossObject(front, way);
        else if (front.Thing.Layer == GameLayers.SolidEnemy) return;
        else if (Cast(here, way, GameLogic.layerBitWorldBounds) != null) Refuse("IG_TEXTPULSE_TP_PLAYER_DEADEND");
        else CrossWall(here, front.Point.XY0(), way);
    }

    private void CrossObject(Hit front, Vector3 way)
    {
        if (front.Thing.GetBelow<View>() is not { } view) return;
        var extent = view.Bounds.Extents.X;
        StartCrossing(front.Point.XY0() + way * extent * m_sharkSize, extent);
        if (IsCrossing) m_sharkCage = front.Thing.Get<SharkCage>();
    }

    /// <summary>Rays see only the front of land, so the far side of a wall is looked for from behind.</summary>
    private void CrossWall(Vector3 here, Vector3 front, Vector3 way)
    {
        var nextWall = Cast(front + way * Gap, way, Land);
        if (Cast(nextWall - way * Gap ?? here + way * m_maxDistanceJump, -way, Land) is not { } back)
        {
            Refuse("IG_TEXTPULSE_TP_PLAYER_FAR");
            return;
        }
        var halfLength = m_sharkSize * Grown;
        if (Vector3.Dot((back - here).Unit(), Thing.Right) < LeastAhead || Vector3.Distance(back, nextWall ?? front) <= halfLength) return;
        var exit = back + way * halfLength;
        // Beside a slanted wall it would come out with its flank in the rock, and be pushed into it for good.
        if (Physics.Touches(exit, m_capsuleCollider.Radius * Thing.LocalScale.X, Land, triggers: false)) return;
        StartCrossing(exit, Vector3.Distance(here, exit));
    }

    private Vector3? Cast(Vector3 from, Vector3 way, int layers) =>
        Physics.Ray(from, way, out var hit, m_maxDistanceJump, layers, triggers: false) ? hit.Point.XY0() : null;

    private void Refuse(string key)
    {
        if (m_canShowQuip) Powers.SayAt(Thing.Position, key);
        m_canShowQuip = false;
    }
}
