/// <summary>A castaway: bobs at the surface until the shark comes, and from then on swims away from it.</summary>
public class AIShipwrecked : AIAdrift
{
    /// <summary>Facing the camera he has the shark at 90 degrees, on whichever side it comes.</summary>
    private const float m_anglePlayerFacing = -0.01f;

    private const float TooClose = 5, FarAway = 10000;

    /// <summary>How far it sees the shark.</summary>
    [Stored] public float m_checkEvadeDistance = 20;

    protected override bool BlowsBubbles => Thing.Position.Y < 0;

    protected override void FirstFrame() => SetUp(Thing.Position.WithY(0));

    protected override void UpdateIdle()
    {
        KeepPlace(m_safePosition);
        if (Shark.OrNone() is not { } shark || Vector3.Distance(shark.Position, Thing.Position) > m_checkEvadeDistance) return;
        if (ZELK.ZELKUtilities.isFacing(Thing, shark, m_anglePlayerFacing)) SetStateEvade(shark);
    }

    protected override void UpdateEvade()
    {
        MoveTo(m_desiredSurfacePos);
        if (!m_atSurface) { ComeUp(); return; }
        if (!m_targetObject.Alive()) return;
        var away = (Thing.Position - m_targetObject.Position).WithY(0);
        if (MathF.Abs(away.X) < TooClose) m_desiredSurfacePos.X = Thing.Position.X + FarAway * away.Unit().X;
    }

    private void ComeUp()
    {
        if (m_targetObject.Alive())
        {
            ShrinkFrom(m_targetObject, m_safePosition);
            if (m_stateTime > PanicTime) SetStateIdle();
        }
        if (!TouchesSurface) return;
        m_atSurface = true;
        FaceCamera();
    }
}
