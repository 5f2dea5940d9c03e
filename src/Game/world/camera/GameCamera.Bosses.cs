/// <summary>Large enemies and open portals are shown together with the shark.</summary>
public sealed partial class GameCamera
{
    private const float MostDistance = 50, ClearlyAhead = 3;

    /// <summary>
    /// For somebody who wants to be shown while he is near; called every frame. Both distances are squares: from the first one on
    /// he counts a little, from the second one on in full.
    /// </summary>
    public void CheckBossCam(Thing boss, float sqrStartDistance, float sqrEndDistance)
    {
        if (IsInHyperspace || !m_target.Alive()) return;
        var distance = Vector3.DistanceSquared(boss.Position, m_target.Position);
        var weight = Maths.Between(sqrStartDistance, sqrEndDistance, distance);
        if (weight > 0) NotifyBoss(boss, weight);
    }

    /// <summary>Shows this one too, in this frame. There is room for a few.</summary>
    public void NotifyBoss(Thing obj, float weight)
    {
        if (m_numBosses >= m_bossList.Length) return;
        m_bossList[m_numBosses] = obj;
        m_bossWeightsList[m_numBosses++] = weight;
    }

    public void NotifySplineRoot(Thing obj)
    {
        if (m_numSplines < m_splineRootList.Length) m_splineRootList[m_numSplines++] = obj;
    }

    private void FrameBosses()
    {
        if (!m_target.Alive()) return;
        var target = m_target.Position;
        var zoom = CameraZoom;
        var box = new Bounds(target, target);
        for (var i = 0; i < m_numBosses; i++)
        {
            var boss = m_bossList[i].Alive() ? m_bossList[i].Position : target;
            box = box.With(Maths.Lerp(target, boss, m_bossWeightsList[i]));
        }
        var margin = m_bossCamBoundsMargin * zoom;
        var offset = (box.Centre - target).XY0();
        if (offset.Length() > m_maxBossCamRange) offset = offset.Unit() * m_maxBossCamRange;
        if (m_targetRigidbody.Alive()) TrackAhead(m_targetRigidbody.Velocity);
        var centre = new Vector3(LeaveViewAhead(offset.X, m_trackAhead.X), LeaveViewAhead(offset.Y, m_trackAhead.Y), 0);
        // Looking further ahead, it has to step back for who is behind.
        var size = box.Size + 2 * Vector3.Abs(centre - offset);
        var needed = MathF.Max((size.X + margin) / m_fovFracX, (size.Y + margin) / m_fovFracY);
        var nearest = target.Z - m_defaultDistance;
        m_desiredPosition = (target + centre).WithZ(Math.Clamp(-needed, nearest - MostDistance * zoom * zoom, nearest));
    }

    /// <summary>Whoever is shown beside the shark never costs it the view of where it swims. The slower it is, the less that counts.</summary>
    private static float LeaveViewAhead(float offset, float ahead)
    {
        var needed = ahead > 0 ? MathF.Max(offset, ahead) : MathF.Min(offset, ahead);
        return Maths.Lerp(offset, needed, MathF.Min(MathF.Abs(ahead) / ClearlyAhead, 1));
    }
}
